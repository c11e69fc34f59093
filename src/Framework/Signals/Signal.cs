namespace Framework;

/// <summary>Tells its listeners that something happened. <see cref="ListenerList{T}"/> has the rules.</summary>
public sealed class Signal : ListenerList<Action>
{
    public void Raise() => Tell(true, static (listener, _) => listener());

    /// <summary>Tells them for the last time. Who joins meanwhile stays for the next.</summary>
    public void RaiseAndClear() => Tell(true, static (listener, _) => listener(), isOnce: true);
}

public sealed class Signal<T> : ListenerList<Action<T>>
{
    public void Raise(T value) => Tell(value, static (listener, news) => listener(news));

    /// <summary>Tells them for the last time. Who joins meanwhile stays for the next.</summary>
    public void RaiseAndClear(T value) => Tell(value, static (listener, news) => listener(news), isOnce: true);
}

public sealed class Signal<T1, T2> : ListenerList<Action<T1, T2>>
{
    public void Raise(T1 first, T2 second) => Tell((first, second), static (listener, news) => listener(news.first, news.second));
}

public sealed class Signal<T1, T2, T3> : ListenerList<Action<T1, T2, T3>>
{
    public void Raise(T1 first, T2 second, T3 third) =>
        Tell((first, second, third), static (listener, news) => listener(news.first, news.second, news.third));
}

public sealed class Signal<T1, T2, T3, T4> : ListenerList<Action<T1, T2, T3, T4>>
{
    public void Raise(T1 first, T2 second, T3 third, T4 fourth) =>
        Tell((first, second, third, fourth), static (listener, news) => listener(news.first, news.second, news.third, news.fourth));
}

public sealed class Signal<T1, T2, T3, T4, T5> : ListenerList<Action<T1, T2, T3, T4, T5>>
{
    public void Raise(T1 first, T2 second, T3 third, T4 fourth, T5 fifth) =>
        Tell((first, second, third, fourth, fifth), static (listener, news) => listener(news.first, news.second, news.third, news.fourth, news.fifth));
}
