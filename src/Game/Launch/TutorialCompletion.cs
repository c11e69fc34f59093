/*
 * Ends the tutorial in a chain of tasks and callbacks that starts when Begin adds the component to
 * a new object in the popup's scene. It waits for the player's profile, then either pays the
 * reward, syncs it and lets it fly to the top, or tells why it isn't paid now. Each outcome but
 * one leads to tutorialFinish, which reports the end and loads home; when the profile couldn't be
 * fetched, the game restarts instead.
 */
using Game.App.Screens;
using Game.Backend;
using Game.Engine;
using Game.Home;
using Game.Hud;
using Game.Match;
using Game.Presentation.Sound;
using Game.Services;

namespace Game.Launch;

/// <summary>The end of the tutorial match: pays its reward, or says why not now, and takes the player home.</summary>
public sealed class TutorialCompletion(FTUEPopUp popup) : Component
{
    /// <summary>Seconds after which a profile that hasn't come counts as out of reach.</summary>
    private const float LongestWait = 10;
    private const float LastWordsStandFor = 2;

    private static ProfileManager Player => ProfileManager.Instance;

    public static void Begin(FTUEPopUp popup) => new SceneObject("Tutorial's end", scene: popup.Object.Scene).AddComponent(new TutorialCompletion(popup));

    /// <summary>Pays an account that hasn't had the reward yet, together with the mark that says so.</summary>
    internal static bool GiveFTUEReward() => !Player.IsLegendaryFtueCompleted(onlyOnServer: true) && Player.PayOnce("tutorial", static () =>
    {
        UiTopBar.SetStartAnimationScore();
        Player.AddXp(StaticGameData._FTUEXPReward);
        Player.AddReputationPoint(StaticGameData._FTUERPReward, aTag: SyncPoint.TAG_PROFILE_SCORE);
        Player.AddPremiumCurrency(StaticGameData._FTUEGemsReward, aTag: SyncPoint.TAG_WALLET);
        // The mark is saved in the same step as the amounts. The check above asks for the server's
        // copy of it, because OnStartSyncing calls SetLegendaryFtueCompleted before it tries to
        // pay.
        Player.SaveFtue(ProfileData.FTUEMode.LEGENDARY, SyncPoint.TAG_USER_ATTRIB);
        UiHome.RecommendStory();
    });

    protected override void Created() => StartTask(OnStartSyncing());

    private static void Tell(LocalizationKey title, LocalizationKey body, LocalizationKey button, Action then) =>
        Dialogs.Tell(title, body, then, button, BackKey.IsRefused);

    private IEnumerator<Wait> OnStartSyncing()
    {
        // The wait ends early once the profile's result is in and either the game is offline or
        // the full profile is there. Otherwise it gives up after 10 seconds on the screen's clock.
        var latest = Clocks.Screen.Now + LongestWait;
        while (!(Player.mIsInitUserProfileResult && (Player.isGameOffline || Player.mIsFullUserProfileInitialized)) && Clocks.Screen.Now < latest)
            yield return Wait.NextTick;
        // From here on every start leads home, and pays what is still owed.
        Player.SetLegendaryFtueCompleted();
        // The order matters: payment is tried only with a verified connection, time to spare and a
        // game that isn't offline. Reaching the limit counts as out of reach even if the profile
        // came on that very tick.
        if (!InternetReachabilityVerifier.IsVerified || Clocks.Screen.Now >= latest)
            Tell("KEY_OFFLINE_FTUE_TITLE", "KEY_OFFLINE_REWARD_INFO", "KEY_OK", tutorialFinish);
        else if (Player.isGameOffline)
            Tell("KEY_OFFLINE_FTUE_TITLE", "KEY_ONLINE_FETCH_ISSUE_REWARD_INFO", "KEY_RETRY", Restart);
        else if (GiveFTUEReward())
            SyncPoint.pInstance.ShowSyncPopup(OnSyncCompleted, aForceRetry: true);
        else
            Tell("KEY_ALREADY_CREDIT_FTUE_REWARD_TITLE", "KEY_ALREADY_CREDIT_FTUE_REWARD_INFO", "KEY_OK", tutorialFinish);
    }

    private static void Restart()
    {
        SoundManager.Instance?.StopSFXSound();
        Startup.Restart();
    }

    /// <summary>
    /// The flight plays whatever aSuccess says, and tutorialFinish is handed on as its last step.
    /// </summary>
    private void OnSyncCompleted(bool aSuccess) => RewardFlight.Play(
        [
            new(SetRewardType.XP, popup._RewardXPText.Object, StaticGameData._FTUEXPReward),
            new(SetRewardType.RP, popup._RewardRPText.Object, StaticGameData._FTUERPReward),
            new(SetRewardType.PREMIUMCURRENCY, popup._RewardCurrencyText.Object, StaticGameData._FTUEGemsReward),
        ],
        tutorialFinish);

    private void tutorialFinish()
    {
        popup.SetData(FTUEType.eHelpScreenInfoAndLoading);
        Player.mCurrGameMode = GameMode.NONE;
        SoundManager.Instance?.StopSFXSound();
        AnalyticsEvent.FtueEvent("FTUE_End", isSkipped: false, skipIndex: 0, attempts: 0);
        AnalyticsEvent.FBTutorialEndEvent();
        AnalyticsEvent.FBEarnIngameCurrencyEvent("gems", StaticGameData._FTUEGemsReward, "Tutorial_Finished");
        StartTask(GoHome());
    }

    private IEnumerator<Wait> GoHome()
    {
        // Leaves the popup's last page up for 2 seconds before it is hidden. LoadHome goes onto
        // this component's own object, not the popup's, which is inactive by then.
        yield return Wait.Seconds(LastWordsStandFor, Clocks.Screen);
        popup.Object.IsActive = false;
        Object.AddComponent(new LoadHome { IsAfterTutorial = true });
    }
}
