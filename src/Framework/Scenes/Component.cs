using Framework.Tasks;

namespace Framework;

/// <summary>
/// Something an object does. Its steps, in order: created (inside the call that adds it), enabled,
/// started (once, before its first tick), ticked, after-ticked, disabled, destroyed.
/// </summary>
public abstract class Component
{
    private readonly World world = World.Current;
    private bool isEnabled = true;
    private bool hasEnded;

    /// <summary>The object it sits on. Set before the creation step.</summary>
    public SceneObject Object { get; private set; } = null!;

    public Transform Transform => Object.Transform;

    /// <summary>False from its end on, and once another game has begun: fields may go on referring to it.</summary>
    public bool IsAlive => !hasEnded && world == World.Current;

    /// <summary>Enabled, and on an object that is active together with all its parents.</summary>
    public bool IsActive { get; private set; }

    public bool IsEnabled
    {
        get => isEnabled;
        set
        {
            isEnabled = value;
            RefreshActivity();
        }
    }

    internal bool HasStarted { get; set; }

    /// <summary>When it was added, counted over the whole run: ties in the tick order go by age.</summary>
    internal long Age { get; private set; }

    internal TickSteps Steps { get; private set; } = null!;

    internal TaskList Tasks { get; } = new();

    /// <summary>Runs inside the call that adds the component.</summary>
    protected internal virtual void Created()
    {
    }

    protected internal virtual void Enabled()
    {
    }

    /// <summary>Runs once, just before the first tick, when everything added beside it exists.</summary>
    protected internal virtual void Started()
    {
    }

    /// <summary>Bodies and balls move here, before anything else looks at them.</summary>
    protected internal virtual void PhysicsTick()
    {
    }

    protected internal virtual void Tick()
    {
    }

    /// <summary>Runs after tasks, tweens and animation: for what follows a hand, a bone or a ball.</summary>
    protected internal virtual void AfterTick()
    {
    }

    /// <summary>Also runs when the scene is unloaded, while its other objects are still there.</summary>
    protected internal virtual void Disabled()
    {
    }

    protected internal virtual void Destroyed()
    {
    }

    /// <summary>Starts a resumable task; it runs up to its first wait inside this call and ends with the component.</summary>
    public RunningTask StartTask(IEnumerator<Wait> steps) => World.Current.Tasks.Start(steps, this);

    public void StopAllTasks() => Tasks.StopAll();

    public void Destroy()
    {
        End();
        Object.Remove(this);
    }

    public T? GetComponent<T>()
        where T : class => Object.GetComponent<T>();

    internal void Attach(SceneObject owner)
    {
        Object = owner;
        Age = World.Current.NextAge();
        Steps = TickSteps.Of(GetType());
    }

    internal void Begin()
    {
        World.Current.Guard(this, static component => component.Created());
        RefreshActivity();
    }

    internal void RefreshActivity()
    {
        var active = isEnabled && IsAlive && Object.IsActiveInScene;
        if (active == IsActive)
            return;
        IsActive = active;
        if (active)
        {
            World.Current.Ticks.Add(this);
            World.Current.Guard(this, static component => component.Enabled());
        }
        else
        {
            World.Current.Guard(this, static component => component.Disabled());
            Tasks.StopAll();
        }
    }

    internal void End()
    {
        if (!IsAlive)
            return;
        isEnabled = false;
        RefreshActivity();
        World.Current.Guard(this, static component => component.Destroyed());
        Tasks.StopAll();
        hasEnded = true;
    }
}
