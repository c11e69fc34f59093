namespace Framework.Tasks;

/// <summary>Runs every resumable task of the game, oldest first.</summary>
public sealed class TaskRunner
{
    private readonly List<RunningTask> running = [];

    /// <summary>Starts a task that no component owns; it lives until it ends or is stopped.</summary>
    public RunningTask Start(IEnumerator<Wait> steps) => Start(steps, null);

    internal RunningTask Start(IEnumerator<Wait> steps, Component? owner)
    {
        var task = new RunningTask(steps, owner);
        owner?.Tasks.Add(task);
        task.Advance();
        if (!task.IsDone)
            running.Add(task);
        return task;
    }

    internal void RunTick() => Run(endOfTick: false);

    internal void RunEndOfTick() => Run(endOfTick: true);

    private void Run(bool endOfTick)
    {
        // Tasks started meanwhile already ran their first step; they go on in the next tick.
        var count = running.Count;
        for (var index = 0; index < count; index++)
            if (running[index].WaitsForEndOfTick == endOfTick)
                running[index].Continue();
        if (endOfTick)
            running.RemoveAll(static task => task.IsDone);
    }
}
