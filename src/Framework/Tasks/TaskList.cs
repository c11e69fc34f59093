namespace Framework.Tasks;

/// <summary>The running tasks of one component, so that they can end together.</summary>
internal sealed class TaskList
{
    private List<RunningTask>? tasks;

    public void Add(RunningTask task)
    {
        tasks ??= [];
        tasks.RemoveAll(static running => running.IsDone);
        tasks.Add(task);
    }

    public void StopAll()
    {
        if (tasks == null)
            return;
        foreach (var task in tasks)
            task.Stop();
        tasks.Clear();
    }
}
