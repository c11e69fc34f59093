/*
 * Keeps one combined delegate for each name. RegisterEvent appends to it, UnregisterEvent takes
 * out of it, and each ExecuteEvent casts it to the Action of its own argument types, so that
 * handlers run in the order of registering. A name that is unknown, or whose delegate doesn't fit
 * the cast, is passed over silently.
 */
namespace Game.App.Developer.Trials;

/// <summary>Handlers by name, for trying something before it has a <see cref="Signal"/>. All of one name have one type; raised with another, none runs.</summary>
internal sealed class EventManager : Singleton<EventManager>
{
    private readonly Dictionary<object, Delegate?> eventDictionary = [];

    public Delegate? GetDelegate(object eventName) => eventDictionary.GetValueOrDefault(eventName);

    /// <summary>
    /// Delegate.Combine throws an ArgumentException if the new handler's type differs from that of
    /// the handlers already there.
    /// </summary>
    public void RegisterEvent(object eventName, Delegate handler) => eventDictionary[eventName] = Delegate.Combine(GetDelegate(eventName), handler);

    public void UnregisterEvent(object eventName, Delegate handler)
    {
        if (eventDictionary.TryGetValue(eventName, out var handlers))
            eventDictionary[eventName] = Delegate.Remove(handlers, handler);
    }

    public void ExecuteEvent(object eventName) => (GetDelegate(eventName) as Action)?.Invoke();

    public void ExecuteEvent<T>(object eventName, T value) => (GetDelegate(eventName) as Action<T>)?.Invoke(value);

    public void ExecuteEvent<T1, T2>(object eventName, T1 first, T2 second) => (GetDelegate(eventName) as Action<T1, T2>)?.Invoke(first, second);

    public void ExecuteEvent<T1, T2, T3>(object eventName, T1 first, T2 second, T3 third) =>
        (GetDelegate(eventName) as Action<T1, T2, T3>)?.Invoke(first, second, third);

    public void ClearTable() => eventDictionary.Clear();
}
