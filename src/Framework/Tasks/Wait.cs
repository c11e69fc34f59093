namespace Framework.Tasks;

/// <summary>What a resumable task waits for before it goes on.</summary>
public readonly struct Wait
{
    private Wait(WaitKind kind) => Kind = kind;

    internal WaitKind Kind { get; }

    internal Clock? Clock { get; private init; }

    internal double Until { get; private init; }

    internal Func<bool>? Condition { get; private init; }

    internal RunningTask? Task { get; private init; }

    /// <summary>Goes on in the next tick.</summary>
    public static Wait NextTick => new(WaitKind.NextTick);

    /// <summary>Goes on when everything in this tick has run and the picture is complete.</summary>
    public static Wait EndOfTick => new(WaitKind.EndOfTick);

    /// <summary>Goes on when that much time has passed on the clock; 0 seconds is the next tick.</summary>
    public static Wait Seconds(float seconds, Clock clock) =>
        new(WaitKind.Time) { Clock = clock, Until = clock.Now + seconds };

    /// <summary>Goes on in the first tick in which the condition holds, this one not included.</summary>
    public static Wait For(Func<bool> condition) => new(WaitKind.Condition) { Condition = condition };

    /// <summary>Goes on when the other task has ended.</summary>
    public static Wait For(RunningTask task) => new(WaitKind.Task) { Task = task };

    internal bool IsOver => Kind switch
    {
        WaitKind.Time => Clock!.Now >= Until,
        WaitKind.Condition => Condition!(),
        WaitKind.Task => Task!.IsDone,
        _ => true,
    };
}

internal enum WaitKind
{
    NextTick,
    EndOfTick,
    Time,
    Condition,
    Task,
}
