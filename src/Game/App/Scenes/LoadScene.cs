using Framework.Graphics;
using Game.Match;

namespace Game.App.Scenes;

/// <summary>Brings the stadium of the current match into the match scene.</summary>
public sealed class LoadScene : Component
{
    public string _SceneName = "";

    protected override void Created() => _SceneName = ProfileManager.Instance.mCurrPlayingMatchData?._StadiumSceneName ?? "";

    protected override void Started() => StartTask(Load());

    private IEnumerator<Wait> Load()
    {
        if (World.Current.Scenes.IsDefined(_SceneName))
        {
            var load = World.Current.Scenes.Load(_SceneName, additive: true);
            yield return Wait.For(() => load.IsDone);
            var scenery = World.Current.Scenes.FindFirst<Scenery>();
            yield return Wait.For(() => scenery is not { IsAlive: true, IsReady: false });
        }
        else
        {
            Log.Error($"There is no stadium {_SceneName}; the match goes on without one.");
        }
        GetComponent<CheckStatus>()?.SetDoneStatus();
    }
}
