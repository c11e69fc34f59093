using System.Buffers;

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
        var count = Listeners.Count;
        if (count == 0)
            return;
        var copy = ArrayPool<Delegate>.Shared.Rent(count);
        for (var index = 0; index < count; index++)
            copy[index] = listeners[index];
        if (isOnce)
            Clear();
        for (var index = 0; index < count; index++)
            TellOne((TListener)copy[index], news, tell);
        ArrayPool<Delegate>.Shared.Return(copy, clearArray: true);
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
