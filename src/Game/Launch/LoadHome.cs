using Game.App.Screens;
using Game.Match;

namespace Game.Launch;

/// <summary>Takes a freshly started game to its first screen: the first match for a newcomer, else home, once tables and player are there.</summary>
public sealed class LoadHome : Component
{
    private const float ProgressWhenCreated = 0.8f;
    private const float SecondsToHitStumps = 0.2f;

    private LoadingBar? bar;

    private static ProfileManager Player => ProfileManager.Instance;

    /// <summary>The tutorial has just dealt with its reward; if that is still owed, the next start pays it.</summary>
    public bool IsAfterTutorial { get; init; }

    /// <summary>Makes the tutorial the match that is played next.</summary>
    internal static void ChooseTutorial()
    {
        Player.mCurrGameMode = GameMode.LEGEND;
        Player.SetIndex(0, 0);
        Player.mCurrPlayingMatchData = StaticGameData.Instance.GetFTUELegendaryModeMatchData();
    }

    protected override void Started()
    {
        bar = World.Current.Scenes.FindFirst<LoadingBar>();
        bar?.PlayProgressiveLoadingAnimation(ProgressWhenCreated);
        Services.GWHelper.Instance.TellAgain();
        StartTask(InitializeGame());
    }

    private static void StartWithFTUE()
    {
        ChooseTutorial();
        MainContoller.pInstance.SwitchScene(SceneNames.Match);
    }

    private static void LoadHomeScreen() => MainContoller.pInstance.SwitchScene(SceneNames.Home);

    private IEnumerator<Wait> InitializeGame()
    {
        yield return Wait.For(static () => I2Utility.Instance._I2Initialized);
        yield return Wait.For(StartTask(FileManager.Instance.Need(FileDownloadCheckPoint.eGameLaunchCheckPoint)));
        var tables = StaticGameData.Instance;
        tables.FetchInitiaLaunchData();
        yield return Wait.For(() => tables.FetchInitiaLaunchDataSuccess() && Player.mIsInitUserProfileResult);
        if (Player.pIsUserBlock)
            yield break;
        // After the tutorial he has heard it already.
        var isTold = IsAfterTutorial;
        if (!isTold)
            DamageNotice.TellThen(() => Services.JoinNotice.TellThen(() => isTold = true));
        yield return Wait.For(() => isTold);
        if (!Player.IsLegendaryFtueCompleted())
        {
            // He doesn't wait for the stumps: his first screen is the crease, which takes longest to build.
            bar?.PlayProgressiveLoadingAnimation(1);
            StartWithFTUE();
        }
        else if (Player.isServerErrorOffline && !Services.JoinNotice.IsDue)
        {
            var (title, why) = Services.SignInNotices.WhyWithoutPlayer();
            Dialogs.Tell(title, why, LoadHomeScreen);
        }
        else if (!Player.isGameOffline && !IsAfterTutorial && TutorialCompletion.GiveFTUEReward())
        {
            SyncPoint.pInstance.ShowSyncPopup(OnSyncCompleted, aForceRetry: true);
        }
        else
        {
            StartTask(ShowLogin());
        }
    }

    private void OnSyncCompleted(bool aSuccess) => StartTask(ShowLogin());

    // The popup opens the home screen itself.
    private IEnumerator<Wait> ShowLogin()
    {
        if (bar != null)
        {
            bar.PlayProgressiveLoadingAnimation(1);
            yield return Wait.Seconds(SecondsToHitStumps, Clocks.Screen);
        }
        if (!Services.LoginPopup.IsDue)
        {
            LoadHomeScreen();
            yield break;
        }
        bar?.Object.IsActive = false;
        UiScreenManager.pInstance!.ShowPopup("LoginPopup", null);
    }
}
