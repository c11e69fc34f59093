namespace Game.Modes;

/// <summary>Opens the screens of a match and keeps who waits for each until it is closed.</summary>
internal sealed class ScreenHooks(Action<MatchScreen> show)
{
    private readonly List<(MatchScreen Screen, Action Closed)> waiting = [];

    /// <summary>The screen that was asked for last and isn't closed yet.</summary>
    public MatchScreen? Awaited => waiting.Count > 0 ? waiting[^1].Screen : null;

    public void Open(MatchScreen screen, Action closed)
    {
        waiting.Add((screen, closed));
        show(screen);
    }

    /// <summary>Everybody who waited for it is told once. Who asks for it again meanwhile waits for the next time.</summary>
    public void Close(MatchScreen screen)
    {
        var told = waiting.FindAll(one => one.Screen == screen);
        waiting.RemoveAll(one => one.Screen == screen);
        foreach (var (_, closed) in told)
            closed();
    }

    public void Withdraw(MatchScreen screen, Action closed) => waiting.Remove((screen, closed));
}
