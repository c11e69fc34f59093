using Game.Home;

namespace Game.Launch;

/// <summary>The home screen of a player who has come far enough.</summary>
/// <param name="Then">What he does there, once it is ready.</param>
internal sealed record HomeVisit(Action<UiHome>? Then = null) : IWayIn
{
    public void Enter()
    {
        if (Veteran.MayBeMade)
            Veteran.Make();
        World.Current.Scenes.Load(SceneNames.Home);
        if (Then != null)
            MainContoller.pInstance.StartTask(GoOn(Then));
    }

    private static IEnumerator<Wait> GoOn(Action<UiHome> then)
    {
        yield return Wait.For(static () => UiHome.Current is { IsReady: true });
        then(UiHome.Current!);
    }
}
