namespace Framework.Tweens;

/// <summary>
/// A value on its way. It belongs to an object and ends with it. Give it a property name with
/// <see cref="Replacing"/> and a later motion of the same property takes its place.
/// </summary>
public sealed class Tween
{
    private readonly Clock clock;
    private readonly double seconds;
    private readonly Action<float> step;
    private double begin;
    private Func<float, float> ease = Tweens.Ease.Default;
    private Action? completed;
    private int remainingTurns;
    private bool backAndForth;
    private bool backwards;

    internal Tween(SceneObject? owner, float seconds, Action<float> step, Clock clock)
    {
        Owner = owner;
        this.seconds = seconds;
        this.step = step;
        this.clock = clock;
        begin = clock.Now;
    }

    public bool IsDone { get; private set; }

    internal SceneObject? Owner { get; }

    internal string? Property { get; private set; }

    /// <summary>Starts a motion; the step receives the eased progress, 0 to 1.</summary>
    public static Tween Start(SceneObject? owner, float seconds, Action<float> step, Clock clock) =>
        World.Current.Tweens.Add(new Tween(owner, seconds, step, clock));

    /// <summary>Ends every motion of an object, or only that of one property, where it is.</summary>
    public static void Stop(SceneObject owner, string? property = null) => World.Current.Tweens.Stop(owner, property);

    public Tween Ease(Func<float, float> easing)
    {
        ease = easing;
        return this;
    }

    public Tween After(float delay)
    {
        begin += delay;
        return this;
    }

    /// <summary>Runs once when the motion has arrived; not when it is stopped or replaced.</summary>
    public Tween Then(Action action)
    {
        completed += action;
        return this;
    }

    /// <summary>Runs to and fro without end.</summary>
    public Tween BackAndForth()
    {
        backAndForth = true;
        remainingTurns = int.MaxValue;
        return this;
    }

    /// <summary>Names what moves; an earlier motion of the same property of the same object ends here.</summary>
    public Tween Replacing(string property)
    {
        if (Owner != null)
            World.Current.Tweens.Stop(Owner, property);
        Property = property;
        IsDone = false;
        return this;
    }

    public void Stop() => IsDone = true;

    internal void Advance()
    {
        if (IsDone)
            return;
        if (Owner is { IsAlive: false })
        {
            IsDone = true;
            return;
        }
        if (clock.Now < begin)
            return;

        var progress = seconds <= 0 ? 1 : (float)Math.Min(1, (clock.Now - begin) / seconds);
        step(ease(backwards ? 1 - progress : progress));
        if (progress < 1 || IsDone)
            return;
        if (remainingTurns > 0)
        {
            remainingTurns--;
            backwards = backAndForth && !backwards;
            begin += seconds;
            return;
        }
        IsDone = true;
        completed?.Invoke();
    }
}
