namespace Framework;

/// <summary>
/// Listeners, told in the order in which they joined. They may come and go while they are being told, and one that fails
/// is reported while the rest still hear. They end with their world, also behind a static name, and a method of a
/// destroyed component is not called any more.
/// </summary>
public abstract class ListenerList<TListener>
    where TListener : Delegate
{
    private TListener[] listeners = [];
    private World? world;

    public bool HasListeners => Array.Exists(Listeners, IsThere);

    private TListener[] Listeners => world == World.Current ? listeners : [];

    public void Add(TListener listener)
    {
        listeners = [.. Array.FindAll(Listeners, IsThere), listener];
        world = World.Current;
    }

    public void Remove(TListener listener)
    {
        var index = Array.IndexOf(listeners, listener);
        if (index >= 0)
            listeners = [.. listeners.AsSpan(0, index), .. listeners.AsSpan(index + 1)];
    }

    public void Clear() => listeners = [];

    protected void Tell<TNews>(TNews news, Action<TListener, TNews> tell)
    {
        foreach (var listener in Listeners)
        {
            try
            {
                if (IsThere(listener))
                    tell(listener, news);
            }
            catch (Exception fault)
            {
                World.Current.Report(listener.Target?.GetType().Name ?? listener.Method.Name, fault);
            }
        }
    }

    private static bool IsThere(TListener listener) => listener.Target is not Component { IsAlive: false };
}
