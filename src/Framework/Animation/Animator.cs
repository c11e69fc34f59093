namespace Framework.Animation;

/// <summary>
/// Moves a figure: which state it is in, how far that has got, and what switches it to the next. Its time moves
/// on with every tick; bones and markers are worked out only when somebody reads them.
/// </summary>
public sealed partial class Animator : Component
{
    private readonly Dictionary<string, float> parameters = new(capacity: 17);
    private AnimationState state = AnimationState.None;
    private long playedInTick = -1;

    /// <summary>Raised with the name of each event that the playing clip passes.</summary>
    public readonly Signal<string> ClipEvent = new();

    /// <summary>What this figure can do. Without it every name counts as a state of one second.</summary>
    public AnimationStates States { get; set; } = AnimationStates.Any;

    /// <summary>Name of the state that is playing.</summary>
    public string State => state.Name;

    /// <summary>0 at the start and 1 at the end. A looping state grows on beyond 1; any other stays at 1.</summary>
    public float NormalizedTime { get; private set; }

    /// <summary>Length of the playing state at speed 1.</summary>
    public float Seconds => state.Seconds;

    public bool IsLooping => state.Clip.IsLooping;

    public Mood Mood => state.Clip.Mood;

    public float Speed { get; set; } = 1;

    /// <summary>Moves by the screen clock: a figure in a screen is no part of the match.</summary>
    public bool IgnoresPause { get; set; }

    /// <summary>Whether the clip's own travel moves the object.</summary>
    public bool HasRootMotion { get; set; }

    /// <summary>Makes the playing state's way longer or shorter than its clip's; the next state goes its own way again.</summary>
    public float Stride { get; set; } = 1;

    /// <summary>While he has a double, the figure is seen where and as that one moves. He himself goes on unseen.</summary>
    public Animator? Double { get; set; }

    private bool IsMirrored => state.IsMirrored != (States.MirroredBy.Length > 0 && GetBool(States.MirroredBy));

    public bool IsIn(string name) => state.Name == name;

    /// <summary>Goes on with that state if it is playing already, else starts it.</summary>
    public void Play(string name)
    {
        if (!IsIn(name))
            Play(name, startTime: 0);
    }

    /// <summary>Starts a state anew: it and its time can be read right after the call.</summary>
    /// <param name="startTime">Where to begin, from 0 to 1.</param>
    public void Play(string name, float startTime)
    {
        var next = States.Find(name);
        Start(next, startTime, next.BlendSeconds);
    }

    /// <summary>Like <see cref="Play(string, float)"/>, while what is seen goes over within that many seconds.</summary>
    public void CrossFade(string name, float seconds, float startTime = 0) => Start(States.Find(name), startTime, seconds);

    public void SetBool(string name, bool value) => Set(name, value ? 1 : 0);

    public bool GetBool(string name) => parameters.GetValueOrDefault(name) != 0;

    public void SetInt(string name, int value) => Set(name, value);

    /// <summary>A switch that the first transition using it clears.</summary>
    public void SetTrigger(string name) => SetBool(name, true);

    protected internal override void Enabled() => World.Current.Animators.Add(this);

    internal void Advance(float seconds)
    {
        if (playedInTick != World.Current.TickCount)
            MoveOn(seconds);
        if (KeepsFooting && seconds > 0 && World.Current.Drawn.HasViewer)
            KeepUp(seconds);
        for (var index = 0; index < state.Transitions.Count; index++)
        {
            if (!Allows(state.Transitions[index]))
                continue;
            var next = state.Transitions[index].To;
            Start(next, 0, next.BlendSeconds);
            return;
        }
    }

    private void Start(AnimationState next, float startTime, float blendSeconds)
    {
        BeginBlend(blendSeconds);
        state = next;
        NormalizedTime = timeBefore = startTime;
        restedSeconds = 0;
        Stride = 1;
        playedInTick = World.Current.TickCount;
        PoseChanged();
    }

    private void MoveOn(float seconds)
    {
        var before = timeBefore = NormalizedTime;
        if (seconds == 0 || (Speed == 0 && blendLeft == 0))
            return;
        NormalizedTime += seconds * Speed / state.Seconds;
        if (!state.Clip.IsLooping && NormalizedTime >= 1)
        {
            NormalizedTime = Math.Max(before, 1);
            restedSeconds += seconds;
        }
        blendLeft = Math.Max(0, blendLeft - seconds);
        PoseChanged();
        if (HasRootMotion)
            Travel(before, NormalizedTime);
        if (state.Clip.Events.Length > 0)
            RaiseEvents(before, NormalizedTime);
    }

    private void RaiseEvents(float before, float now)
    {
        foreach (var (seconds, name) in state.Clip.Events)
        {
            // A looping clip passes its events once a round.
            var place = seconds / state.Clip.Seconds;
            if (state.Clip.IsLooping)
                place += MathF.Floor(now - place);
            if (before < place && now >= place)
                ClipEvent.Raise(name);
        }
    }

    private bool Allows(Transition transition)
    {
        if (NormalizedTime < transition.After)
            return false;
        foreach (var (parameter, value) in transition.Conditions)
            if (parameters.GetValueOrDefault(parameter) != value)
                return false;
        return true;
    }

    private void Set(string name, float value)
    {
        parameters[name] = value;
        if (name == States.MirroredBy)
            PoseChanged();
    }
}
