namespace Game.App.Scenes;

/// <summary>
/// Every change of scene goes through here: the picture fades, the loading scene takes the place of all others and
/// brings in the wanted one.
/// </summary>
public sealed class MainContoller : Singleton<MainContoller>
{
    /// <summary>Set before a switch: the loading scene shows tips once.</summary>
    public bool _ShowLoadingTips;

    /// <summary>For development: the star bats left-handed.</summary>
    public bool _LoadLefthanded;

    private SceneTransitionHandler mHandler = null!;
    private SceneLoad? loadingScene;

    public static MainContoller pInstance => Instance;

    public string pNextSceneName { get; private set; } = "";

    public string pLastSceneName { get; private set; } = "";

    /// <summary>The screen that the home scene shows now.</summary>
    public int pCurrentScreenID { get; set; }

    /// <summary>The picture is getting darker or lighter.</summary>
    public bool IsFading => mHandler.IsFading;

    /// <summary>A switch was asked for, and the old scenes and their popups are still there.</summary>
    public bool IsLeaving => loadingScene is { IsDone: false };

    /// <summary>Leaves all scenes for another one. It happens over the next ticks; a later call takes its place.</summary>
    public void SwitchScene(string sceneName)
    {
        if (!World.Current.Scenes.IsDefined(sceneName))
            throw new ArgumentException($"There is no scene {sceneName} to switch to");
        Log.Info($"Switch from {World.Current.Scenes.Active.Name} to {sceneName}");
        StaticGameData.Instance.SetCurretnSceneAsBallphysicsStatus(sceneName == SceneNames.Match);
        pLastSceneName = World.Current.Scenes.Active.Name;
        pNextSceneName = sceneName;
        if (!IsLeaving)
            StartTask(OpenLoadingScene());
    }

    protected override void Created()
    {
        base.Created();
        mHandler = World.Current.Ui.Templates.Get("Fade").Create<SceneTransitionHandler>(Object);
        World.Current.Scenes.SceneLoaded.Add(_ => mHandler.FadeIn());
    }

    // The old picture stays until it is dark, while the loading scene gets ready behind it.
    private IEnumerator<Wait> OpenLoadingScene()
    {
        mHandler.FadeOut();
        var load = loadingScene = World.Current.Scenes.Load(SceneNames.Loading);
        load.MayActivate = false;
        yield return Wait.For(() => !mHandler.IsFading);
        load.MayActivate = true;
    }
}
