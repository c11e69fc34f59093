namespace Framework.Tasks;

/// <summary>A resumable task that has been started: ask it whether it is done, or stop it.</summary>
public sealed class RunningTask
{
    private readonly IEnumerator<Wait> steps;
    private readonly Component? owner;
    private Wait wait;
    private RunningTask? waiting;
    private long advancedInTick;

    internal RunningTask(IEnumerator<Wait> steps, Component? owner)
    {
        this.steps = steps;
        this.owner = owner;
    }

    /// <summary>True when it ran to its end, was stopped, or its component was disabled.</summary>
    public bool IsDone { get; private set; }

    internal bool WaitsForEndOfTick => wait.Kind == WaitKind.EndOfTick;

    public void Stop() => IsDone = true;

    /// <summary>Runs to the next wait if the present one is over, but never twice in one tick.</summary>
    internal void Continue()
    {
        if (IsDone || (advancedInTick == World.Current.TickCount && !WaitsForEndOfTick))
            return;
        try
        {
            if (!wait.IsOver)
                return;
        }
        catch (Exception fault)
        {
            End(fault);
            return;
        }
        Advance();
    }

    internal void Advance()
    {
        advancedInTick = World.Current.TickCount;
        try
        {
            if (steps.MoveNext())
            {
                wait = steps.Current;
                if (wait.Task is { } other)
                    other.waiting = this;
                return;
            }
        }
        catch (Exception fault)
        {
            End(fault);
            return;
        }
        End();
    }

    private void End(Exception? fault = null)
    {
        if (fault != null)
            World.Current.Report(owner?.GetType().Name ?? "a task", fault);
        IsDone = true;
        // Whoever waits for this task goes on in the same tick, wherever it stands in the list.
        if (waiting is { IsDone: false } && waiting.wait.Task == this)
            waiting.Advance();
    }
}
