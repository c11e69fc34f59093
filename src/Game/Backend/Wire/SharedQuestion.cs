namespace Game.Backend;

/// <summary>Several screens may want the same of the server at once: it is asked once, and all who are still there hear the answer.</summary>
public sealed class SharedQuestion<T>
{
    private readonly List<(Component Asker, Action<T> Answered)> waiting = [];

    /// <returns>Nobody has asked yet, so the server must be.</returns>
    public bool IsFirst(Component asker, Action<T> answered)
    {
        waiting.Add((asker, answered));
        return waiting.Count == 1;
    }

    public void Answer(T answer)
    {
        (Component Asker, Action<T> Answered)[] asked = [.. waiting];
        waiting.Clear();
        foreach (var (asker, answered) in asked)
            if (asker.IsActive)
                answered(answer);
    }
}
