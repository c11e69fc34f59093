namespace Framework.Animation;

/// <summary>All that one kind of figure can do, by name.</summary>
public sealed class AnimationStates
{
    private readonly Dictionary<string, AnimationState> states = [];
    private readonly IReadOnlyDictionary<string, Clip> clips;
    private readonly HashSet<string> reported = [];
    private readonly string kind;

    internal AnimationStates(string kind, IReadOnlyDictionary<string, Clip> clips)
    {
        this.kind = kind;
        this.clips = clips;
        foreach (var (name, clip) in clips)
            states[name] = new AnimationState(name, clip);
    }

    /// <summary>For a figure that nobody gave any movements: every name counts as a state of one second.</summary>
    public static AnimationStates Any { get; } = new("", new Dictionary<string, Clip>());

    /// <summary>The bool that turns a right-hander's movements into a left-hander's.</summary>
    public string MirroredBy { get; internal set; } = "";

    /// <summary>What plays in place of a state that doesn't exist.</summary>
    internal string Fallback { get; set; } = "";

    public IEnumerable<string> Names => states.Keys.Concat(clips.Keys).Distinct();

    public bool Has(string name) => states.ContainsKey(name) || clips.ContainsKey(name);

    /// <summary>The state of that name. Every clip is one too. An unknown one looks like the plain state, after one line in the log.</summary>
    public AnimationState Find(string name)
    {
        if (states.TryGetValue(name, out var state))
            return state;
        if (!clips.TryGetValue(name, out var clip))
        {
            if (clips.Count > 0 && reported.Add(name))
                Log.Warning($"A {kind} can't play \"{name}\": \"{Fallback}\" stands in");
            clip = states.TryGetValue(Fallback, out var plain) ? plain.Clip : clips.GetValueOrDefault(Fallback, Clip.Standing);
        }
        return states[name] = new AnimationState(name, clip);
    }

    internal void Add(AnimationState state) => states[state.Name] = state;
}
