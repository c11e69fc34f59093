using Framework.Animation;
using Framework.Audio;
using Framework.Graphics;
using Framework.Input;
using Framework.Tasks;
using Framework.Tweens;
using Framework.Ui;

namespace Framework;

/// <summary>
/// The whole running game: its scenes, clocks and chance, moved on in fixed ticks. It needs no window:
/// a match runs here as fast as the machine allows.
/// </summary>
public sealed class World
{
    public const int TicksPerSecond = 60;
    public const float TickSeconds = 1f / TicksPerSecond;

    private readonly List<SceneObject> leaving = [];
    private long lastAge;

    /// <summary>Begins a game, and ends the one before.</summary>
    public World()
    {
        Current?.End();
        Current = this;
        Scenes = new SceneManager();
    }

    /// <summary>The game that is running. Tests make a new one each.</summary>
    public static World Current { get; private set; } = new();

    public SceneManager Scenes { get; }

    public Drawn Drawn { get; } = new();

    /// <summary>What the player does with mouse and keys.</summary>
    public PlayerInput Input { get; } = new();

    /// <summary>What lies on the screen.</summary>
    public UiSystem Ui { get; } = new();

    public TaskRunner Tasks { get; } = new();

    public Clock MatchClock { get; } = new("match");

    public Clock ScreenClock { get; } = new("screen");

    /// <summary>A run that must be repeatable brings its own.</summary>
    public TimeProvider RealTime { get; set; } = TimeProvider.System;

    public RandomSource Random { get; } = new(seed: 1);

    /// <summary>Chance for what is only seen and heard: drawing from it never changes a match.</summary>
    public RandomSource ShowRandom { get; } = new(seed: 2);

    public AudioScene Audio { get; } = new();

    public long TickCount { get; private set; }

    /// <summary>The player asked to end the game: whoever runs it stops after this tick.</summary>
    public bool IsQuitting { get; private set; }

    /// <summary>The order of kinds of components within each step; the game sets it once.</summary>
    public TickOrder TickOrder
    {
        set => Ticks.Order = value;
    }

    /// <summary>What becomes of an exception in a component, task or tween. The rest of the tick runs on. Who expects a fault takes it here.</summary>
    public Action<string, Exception> Report { get; set; } = LogFault;

    /// <summary>What each <see cref="PerWorld{T}"/> holds here.</summary>
    internal Dictionary<object, object> Values { get; } = [];

    internal TickList Ticks { get; } = new();

    internal TweenRunner Tweens { get; } = new();

    internal AnimatorRunner Animators { get; } = new();

    /// <summary>One sixtieth of a second. The order of the steps is what the whole game relies on.</summary>
    public void Tick()
    {
        TickCount++;
        MatchClock.Advance(TickSeconds);
        ScreenClock.Advance(TickSeconds);
        Input.BeginTick();

        Scenes.RunTick();
        Ticks.Begin();
        Ui.RunTick(Input);
        Ticks.RunPhysics();
        Ticks.RunTicks();
        Tasks.RunTick();
        Tweens.RunTick();
        Animators.RunTick(MatchClock.Delta);
        Ticks.RunAfterTicks();
        Tasks.RunEndOfTick();
        RemoveDestroyed();
    }

    public void Quit() => IsQuitting = true;

    /// <summary>
    /// Everything in the game hears that it is over, as when its scene is left: matches save themselves, and nobody
    /// goes on listening.
    /// </summary>
    public void End()
    {
        Report = LogFault;
        Scenes.DisableAll();
    }

    public void Tick(int count)
    {
        for (var tick = 0; tick < count; tick++)
            Tick();
    }

    private static void LogFault(string where, Exception fault)
    {
        Log.Error($"{where} failed", fault);
        Faults.Note(where, fault);
    }

    internal long NextAge() => ++lastAge;

    internal void RemoveAtEndOfTick(SceneObject destroyed) => leaving.Add(destroyed);

    internal void Guard(Component component, Action<Component> step)
    {
        try
        {
            step(component);
        }
        catch (Exception fault)
        {
            Report(component.GetType().Name, fault);
        }
    }

    /// <summary>Runs something that may fail without harm to the rest of the tick.</summary>
    public void Guard(object place, Action step)
    {
        try
        {
            step();
        }
        catch (Exception fault)
        {
            Report(place as string ?? place.GetType().Name, fault);
        }
    }

    private void RemoveDestroyed()
    {
        for (var index = 0; index < leaving.Count; index++)
            leaving[index].LeaveScene();
        leaving.Clear();
    }
}
