namespace Framework.Animation;

/// <summary>
/// Moves a figure: which state it is in, how far that has got, and what switches it to the next. Its time moves
/// on with every tick; bones and markers are worked out only when somebody reads them.
/// </summary>
public sealed class Animator : Component
{
    private readonly Dictionary<string, float> parameters = [];
    private AnimationState state = AnimationState.None;
    private long playedInTick = -1;

    /// <summary>Raised with the name of each event that the playing clip passes.</summary>
    public event Action<string>? ClipEvent;

    /// <summary>What this figure can do. Without it every name counts as a state of one second.</summary>
    public AnimationStates States { get; set; } = AnimationStates.Any;

    /// <summary>Name of the state that is playing.</summary>
    public string State => state.Name;

    /// <summary>0 at the start and 1 at the end. A looping state grows on beyond 1; any other stays at 1.</summary>
    public float NormalizedTime { get; private set; }

    /// <summary>Length of the playing state at speed 1.</summary>
    public float Seconds => state.Seconds;

    public float Speed { get; set; } = 1;

    /// <summary>Whether the clip's own travel moves the object.</summary>
    public bool HasRootMotion { get; set; }

    public bool IsIn(string name) => state.Name == name;

    /// <summary>Switches at once: the state and its time can be read right after the call.</summary>
    /// <param name="startTime">Where to begin, from 0 to 1.</param>
    public void Play(string name, float startTime = 0)
    {
        state = States.Find(name);
        NormalizedTime = startTime;
        playedInTick = World.Current.TickCount;
    }

    /// <summary>Like <see cref="Play"/>, while what is seen blends over within that many seconds.</summary>
    public void CrossFade(string name, float seconds, float startTime = 0) => Play(name, startTime);

    public void SetBool(string name, bool value) => parameters[name] = value ? 1 : 0;

    public bool GetBool(string name) => parameters.GetValueOrDefault(name) != 0;

    public void SetInt(string name, int value) => parameters[name] = value;

    public int GetInt(string name) => (int)parameters.GetValueOrDefault(name);

    /// <summary>A switch that the first transition using it clears.</summary>
    public void SetTrigger(string name) => SetBool(name, true);

    public void ResetTrigger(string name) => SetBool(name, false);

    /// <summary>
    /// The object that marks a place on the figure, such as "RHand_J", "bat_J" or "Spine_J". It is a child of the
    /// figure, follows the movement, and what hangs under it is carried along.
    /// </summary>
    public Transform? Marker(string name) => Object.FindChild(name)?.Transform;

    protected internal override void Enabled() => World.Current.Animators.Add(this);

    internal void Advance(float seconds)
    {
        if (playedInTick == World.Current.TickCount)
            return;
        var before = NormalizedTime;
        NormalizedTime += seconds * Speed / state.Seconds;
        if (!state.IsLooping && NormalizedTime > 1)
            NormalizedTime = Math.Max(before, 1);
        foreach (var (time, name) in state.Events)
            if (before < time && NormalizedTime >= time)
                ClipEvent?.Invoke(name);
    }
}
