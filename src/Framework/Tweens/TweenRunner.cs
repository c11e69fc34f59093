namespace Framework.Tweens;

/// <summary>Moves every running tween on, oldest first.</summary>
internal sealed class TweenRunner
{
    private readonly List<Tween> running = [];

    /// <summary>Those that are done, by their kind.</summary>
    private readonly Dictionary<Type, Stack<Tween>> spare = [];

    public Tween<TState> Take<TState>()
    {
        if (!spare.TryGetValue(typeof(Tween<TState>), out var done))
            spare[typeof(Tween<TState>)] = done = [];
        var tween = done.TryPop(out var used) ? (Tween<TState>)used : new Tween<TState>();
        running.Add(tween);
        return tween;
    }

    public void Stop(SceneObject owner, string? property)
    {
        foreach (var tween in running)
            if (tween.Owner == owner && (property == null || tween.Property == property))
                tween.Stop();
    }

    public void RunTick()
    {
        for (var index = 0; index < running.Count; index++)
        {
            try
            {
                running[index].Advance();
            }
            catch (Exception fault)
            {
                running[index].Stop();
                World.Current.Report(running[index].Owner?.Name ?? "a motion", fault);
            }
        }
        foreach (var tween in running)
            if (tween.IsDone)
            {
                tween.Forget();
                spare[tween.GetType()].Push(tween);
            }
        running.RemoveAll(static tween => tween.IsDone);
    }
}
