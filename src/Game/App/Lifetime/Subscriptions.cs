namespace Game.App.Lifetime;

/// <summary>The signals that something listens to, so that it can leave them all at once.</summary>
public sealed class Subscriptions
{
    private readonly List<Action> removals = [];

    public void To<TListener>(ListenerList<TListener> signal, TListener listener)
        where TListener : Delegate
    {
        signal.Add(listener);
        removals.Add(() => signal.Remove(listener));
    }

    public void End()
    {
        foreach (var remove in removals)
            remove();
        removals.Clear();
    }
}
