using Framework.Input;
using Framework.Ui;
using Game.App.Screens;

namespace Game.App.Scenes;

/// <summary>Stands in front while the next scene gets ready: brings in its files, then the scene itself.</summary>
public sealed class Loading : Component
{
    private const float SecondsToBeSeen = 0.1f;

    public Picture _ImageLoading = null!;
    public string _StadiumDayModeImg = "";
    public string _StadiumNightModeImg = "";

    /// <summary>Only seen on the first way home.</summary>
    public SceneObject _ImageTitle = null!;
    public SceneObject _LoadingTips = null!;

    protected override void Created()
    {
        var controller = MainContoller.pInstance;
        if (controller.pNextSceneName == SceneNames.Match)
            _ImageLoading.Source = ProfileManager.Instance.mCurrPlayingMatchData?._IsNightMode == true ? _StadiumNightModeImg : _StadiumDayModeImg;
        _ImageTitle.IsActive = controller is { pNextSceneName: SceneNames.Home, pLastSceneName: SceneNames.Bootstrapper };
        _LoadingTips.IsActive = controller._ShowLoadingTips;
        controller._ShowLoadingTips = false;
    }

    protected override void Started()
    {
        UiScreenManager.pInstance?.ClearStack(false);
        if (MainContoller.pInstance.pNextSceneName is { Length: > 0 } target)
            StartTask(LoadingNext(target));
    }

    protected override void Tick()
    {
        if (World.Current.Input.WentDown(Key.Escape))
            Notices.RefuseBackKeyWhileWaiting();
    }

    private IEnumerator<Wait> LoadingNext(string target)
    {
        if (target == SceneNames.Match)
        {
            // A new player's first match doesn't wait for a download.
            if (ProfileManager.Instance.IsLegendaryFtueCompleted())
                yield return Wait.For(StartTask(FileManager.Instance.Need(FileDownloadCheckPoint.eBallPhysicsCheckPoint)));
            // Building the ground keeps the machine busy: until then this scene must be seen, not its half-lit beginning.
            yield return Wait.For(static () => !MainContoller.pInstance.IsFading);
            yield return Wait.Seconds(SecondsToBeSeen, Clocks.Screen);
        }
        var load = World.Current.Scenes.Load(target, additive: true);
        yield return Wait.For(() => load.IsDone);
        World.Current.Scenes.SetActive(load.Scene!);
    }
}
