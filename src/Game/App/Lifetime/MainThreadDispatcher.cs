using System.Collections.Concurrent;

namespace Game.App.Lifetime;

/// <summary>Runs in the game what other threads ask for: scenes and screens belong to the game's own thread.</summary>
public sealed class MainThreadDispatcher : Singleton<MainThreadDispatcher>
{
    private static readonly ConcurrentQueue<Action> Actions = new();

    /// <summary>Runs the action in the next tick. Any thread may call this.</summary>
    public static void QueueOnMainThread(Action action) => Actions.Enqueue(action);

    protected override void Created()
    {
        base.Created();
        Actions.Clear();
    }

    protected override void Tick()
    {
        // What an action asks for in turn waits for the next tick.
        for (var count = Actions.Count; count > 0 && Actions.TryDequeue(out var action); count--)
            World.Current.Guard("An action of another thread", action);
    }
}
