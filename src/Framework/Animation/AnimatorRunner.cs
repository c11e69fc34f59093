/*
 * Advances each added animator once per tick; one found inactive is dropped and has to be added
 * again to move on.
 */
namespace Framework.Animation;

/// <summary>Moves on every active animator once a tick, by the match clock.</summary>
internal sealed class AnimatorRunner
{
    private readonly List<Animator> active = [];

    public void Add(Animator animator)
    {
        if (!active.Contains(animator))
            active.Add(animator);
    }

    public void RunTick(float seconds)
    {
        // Runs backwards, so RemoveAt shifts only entries already visited.
        for (var index = active.Count - 1; index >= 0; index--)
        {
            if (active[index].IsActive)
                active[index].Advance(active[index].IgnoresPause ? Clocks.Screen.Delta : seconds);
            else
                active.RemoveAt(index);
        }
    }
}
