namespace Framework.Tweens;

/// <summary>
/// A value on its way. It belongs to an object and ends with it. Give it a property name with
/// <see cref="Replacing"/> and a later motion of the same property takes its place. One that is done is used
/// again, so don't keep it: stop it by its object.
/// </summary>
public abstract class Tween
{
    private Clock clock = null!;
    private double seconds;
    private double begin;
    private Func<float, float> ease = Tweens.Ease.Default;
    private Action? completed;

    public bool IsDone { get; private set; }

    internal SceneObject? Owner { get; private set; }

    internal object? Property { get; private set; }

    /// <summary>Starts a motion; the step receives the eased progress, 0 to 1.</summary>
    public static Tween Start(SceneObject? owner, float seconds, Action<float> step, Clock clock) =>
        Start(owner, seconds, step, static (step, t) => step(t), clock);

    /// <summary>The same without garbage, for motions during play: all that a static step needs is in the state.</summary>
    public static Tween<TState> Start<TState>(SceneObject? owner, float seconds, TState state, Action<TState, float> step, Clock clock)
    {
        var tween = Tween<TState>.Take();
        World.Current.Tweens.Add(tween);
        (tween.State, tween.Moves) = (state, step);
        tween.Begin(owner, seconds, clock);
        return tween;
    }

    /// <summary>Does something after a while, unless it is stopped like a motion.</summary>
    public static Tween Call<TState>(SceneObject? owner, float seconds, TState state, Action<TState> action, Clock clock) =>
        Start(owner, seconds, state, static (_, _) => { }, clock).Then(action);

    /// <summary>Ends every motion of an object, or only that of one property, where it is.</summary>
    public static void Stop(SceneObject owner, object? property = null) => World.Current.Tweens.Stop(owner, property);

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

    /// <summary>Says what moves, by its name or as itself; an earlier motion of the same property of the same object ends here.</summary>
    public Tween Replacing(object property)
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
        Step(ease(progress));
        if (progress < 1 || IsDone)
            return;
        IsDone = true;
        Arrive();
    }

    /// <summary>Lets go of all it refers to, so that no old scene is kept alive, and waits to be used again.</summary>
    internal virtual void Forget() => (Owner, Property, completed, ease) = (null, null, null, Tweens.Ease.Default);

    private protected abstract void Step(float progress);

    private protected virtual void Arrive() => completed?.Invoke();

    private void Begin(SceneObject? owner, float lasts, Clock on)
    {
        (Owner, seconds, clock, begin) = (owner, lasts, on, on.Now);
        IsDone = false;
    }
}

/// <summary>A motion that carries what its step needs.</summary>
public sealed class Tween<TState> : Tween
{
    /// <summary>Those that are done. They refer to nothing, so they serve every world.</summary>
    private static readonly Stack<Tween<TState>> Spare = new(capacity: 16);

    private Action<TState>? arrived;

    private Tween()
    {
    }

    internal TState State { get; set; } = default!;

    internal Action<TState, float> Moves { get; set; } = null!;

    /// <summary>Runs once when the motion has arrived; not when it is stopped or replaced.</summary>
    public Tween Then(Action<TState> action)
    {
        arrived = action;
        return this;
    }

    internal static Tween<TState> Take() => Spare.TryPop(out var used) ? used : new();

    internal override void Forget()
    {
        base.Forget();
        (State, Moves, arrived) = (default!, null!, null);
        Spare.Push(this);
    }

    private protected override void Step(float progress) => Moves(State, progress);

    private protected override void Arrive()
    {
        arrived?.Invoke(State);
        base.Arrive();
    }
}
