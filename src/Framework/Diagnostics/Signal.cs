namespace Framework;

/// <summary>
/// Listeners that are told of something. They may come and go while it is being raised, and one that fails
/// doesn't keep the others from hearing.
/// </summary>
public sealed class Signal
{
    private Action[] listeners = [];

    public bool HasListeners => listeners.Length > 0;

    public void Add(Action listener) => listeners = [.. listeners, listener];

    public void Remove(Action listener) => listeners = Signals.Without(listeners, listener);

    public void Clear() => listeners = [];

    public void Raise()
    {
        foreach (var listener in listeners)
            World.Current.Guard(listener, listener);
    }
}

/// <summary>A signal that carries a value.</summary>
public sealed class Signal<T>
{
    private Action<T>[] listeners = [];

    public bool HasListeners => listeners.Length > 0;

    public void Add(Action<T> listener) => listeners = [.. listeners, listener];

    public void Remove(Action<T> listener) => listeners = Signals.Without(listeners, listener);

    public void Clear() => listeners = [];

    public void Raise(T value)
    {
        foreach (var listener in listeners)
        {
            try
            {
                listener(value);
            }
            catch (Exception fault)
            {
                World.Current.Report(Signals.NameOf(listener), fault);
            }
        }
    }
}

internal static class Signals
{
    public static string NameOf(Delegate listener) => listener.Target?.GetType().Name ?? listener.Method.Name;

    public static T[] Without<T>(T[] listeners, T gone)
        where T : Delegate
    {
        var index = Array.IndexOf(listeners, gone);
        return index < 0 ? listeners : [.. listeners[..index], .. listeners[(index + 1)..]];
    }
}
