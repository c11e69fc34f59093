using Framework.Graphics;

namespace Game.App.Scenes;

/// <summary>Brings the stadium of the current match into the match scene. A stadium that doesn't exist gives way to the usual one.</summary>
public sealed class LoadScene : Component
{
    private const string Usual = "Tarnwick_stadium";
    private const string AtNight = "_Night";

    public string _SceneName = "";

    protected override void Created() => _SceneName = ProfileManager.Instance.mCurrPlayingMatchData?._StadiumSceneName ?? "";

    protected override void Started() => StartTask(Load());

    private IEnumerator<Wait> Load()
    {
        if (!World.Current.Scenes.IsDefined(_SceneName))
        {
            Log.Error($"There is no stadium \"{_SceneName}\"; {Usual} stands in.");
            _SceneName = _SceneName.Contains(AtNight, StringComparison.Ordinal) ? Usual + AtNight : Usual;
        }
        var load = World.Current.Scenes.Load(_SceneName, additive: true);
        yield return Wait.For(() => load.IsDone);
        var scenery = World.Current.Scenes.FindFirst<Scenery>();
        yield return Wait.For(() => scenery is not { IsAlive: true, IsReady: false });
        GetComponent<CheckStatus>()?.SetDoneStatus();
    }
}
