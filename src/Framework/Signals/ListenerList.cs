namespace Framework;

/// <summary>
/// Listeners, told in the order in which they joined. They may come and go while they are being told, and one that fails
/// is reported while the rest still hear. They end with their world, also behind a static name, and a method of a
/// destroyed component is not called any more.
/// </summary>
public abstract class ListenerList<TListener>
    where TListener : Delegate
{
    private readonly List<TListener> listeners = new(capacity: 1);
    private World? world;

    public bool HasListeners => Listeners.Count > 0;

    private List<TListener> Listeners
    {
        get
        {
            if (world != World.Current)
                listeners.Clear();
            world = World.Current;
            listeners.RemoveAll(IsGone);
            return listeners;
        }
    }

    public void Add(TListener listener) => Listeners.Add(listener);

    public void Remove(TListener listener)
    {
        for (var index = 0; index < listeners.Count; index++)
            if (listeners[index].Equals(listener))
            {
                listeners.RemoveAt(index);
                return;
            }
    }

    public void Clear() => listeners.Clear();

    protected void Tell<TNews>(TNews news, Action<TListener, TNews> tell, bool isOnce = false)
    {
        var (copy, first) = (ListenersBeingTold.All, ListenersBeingTold.All.Count);
        foreach (var listener in Listeners)
            copy.Add(listener);
        if (isOnce)
            Clear();
        try
        {
            for (int index = first, end = copy.Count; index < end; index++)
                TellOne((TListener)copy[index], news, tell);
        }
        finally
        {
            copy.RemoveRange(first, copy.Count - first);
        }
    }

    private static void TellOne<TNews>(TListener listener, TNews news, Action<TListener, TNews> tell)
    {
        try
        {
            if (!IsGone(listener))
                tell(listener, news);
        }
        catch (Exception fault)
        {
            World.Current.Report(listener.Target?.GetType().Name ?? listener.Method.Name, fault);
        }
    }

    private static bool IsGone(TListener listener) => listener.Target is Component { IsAlive: false };
}

/// <summary>The copies of all lists that are being told, one above the other. A shared pool would drop its arrays when memory is short.</summary>
file static class ListenersBeingTold
{
    [field: ThreadStatic]
    public static List<Delegate> All => field ??= new(256);
}
