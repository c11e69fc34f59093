namespace Framework.Tweens;

/// <summary>Moves every running tween on, oldest first.</summary>
internal sealed class TweenRunner
{
    private readonly List<Tween> running = [];

    public Tween Add(Tween tween)
    {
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
        running.RemoveAll(static tween => tween.IsDone);
    }
}
