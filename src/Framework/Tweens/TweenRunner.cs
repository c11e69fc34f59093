/*
 * Holds the tweens that Tween.Start adds and advances them once in each tick. Stopping only marks
 * a tween; RunTick clears out the marked ones at its end.
 */
namespace Framework.Tweens;

/// <summary>Moves every running tween on, oldest first.</summary>
internal sealed class TweenRunner
{
    private readonly List<Tween> running = new(capacity: 64);

    public void Add(Tween tween) => running.Add(tween);

    public void Stop(SceneObject owner, object? property)
    {
        foreach (var tween in running)
            if (tween.Owner == owner && (property == null || property.Equals(tween.Property)))
                tween.Stop();
    }

    public void RunTick()
    {
        // Counts by index because a step or callback may start a tween, which would break a
        // foreach; the new one still runs in this tick.
        for (var index = 0; index < running.Count; index++)
        {
            try
            {
                running[index].Advance();
            }
            catch (Exception fault)
            {
                // Otherwise it would fail again in every tick.
                running[index].Stop();
                World.Current.Report(running[index].Owner?.Name ?? "a motion", fault);
            }
        }
        // Forget hands the tween over for reuse but leaves IsDone set, by which RemoveAll then
        // finds it.
        foreach (var tween in running)
            if (tween.IsDone)
                tween.Forget();
        running.RemoveAll(static tween => tween.IsDone);
    }
}
