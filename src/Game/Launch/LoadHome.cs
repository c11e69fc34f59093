namespace Game.Launch;

/// <summary>Gets a freshly started game ready for the home screen: texts, tables, the player.</summary>
public sealed class LoadHome : Component
{
    private const float ProgressWhenCreated = 0.8f;

    private LoadingBar? bar;

    protected override void Started()
    {
        bar = World.Current.Scenes.FindFirst<LoadingBar>();
        bar?.PlayProgressiveLoadingAnimation(ProgressWhenCreated);
        StartTask(InitializeGame());
    }

    private IEnumerator<Wait> InitializeGame()
    {
        yield return Wait.For(static () => I2Utility.Instance._I2Initialized);
        yield return Wait.For(StartTask(FileManager.Instance.Need(FileDownloadCheckPoint.eGameLaunchCheckPoint)));
        var tables = StaticGameData.Instance;
        tables.FetchInitiaLaunchData();
        yield return Wait.For(() => tables.FetchInitiaLaunchDataSuccess() && ProfileManager.Instance.mIsInitUserProfileResult);
        if (ProfileManager.Instance.pIsUserBlock)
            yield break;
        bar?.PlayProgressiveLoadingAnimation(1);
        MainContoller.pInstance.SwitchScene(SceneNames.Home);
    }
}
