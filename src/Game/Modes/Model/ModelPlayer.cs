namespace Game.Modes;

/// <summary>
/// Plays a match as a fair player would, with keys and mouse and nothing else: for pictures, tests and measurements.
/// He has chance of his own, so that the match draws the same whether he plays or a person.
/// </summary>
public sealed record ModelPlayer
{
    /// <summary>Seconds by which he is early or late with the bat, on the bowler's needles and under a catch: the standard deviation.</summary>
    public float TimingError { get; init; } = 0.06f;

    /// <summary>How often he goes over the top. Left out, he goes by the state of the match.</summary>
    public float? LoftShare { get; init; }

    /// <summary>Otherwise he hits anywhere, whoever stands there.</summary>
    public bool FindsGaps { get; init; } = true;

    /// <summary>He bowls without a thought of line and length, and stops the needles anywhere.</summary>
    public bool Sprays { get; init; }

    /// <summary>He skips cut-scenes, replays, signals, and throws from which nothing can come.</summary>
    public bool IsInAHurry { get; init; } = true;

    public ulong Seed { get; init; } = 1;

    /// <summary>He plays every match of this world, until what is returned is switched off.</summary>
    public Component TakeControls()
    {
        var seat = new ModelAtControls(this);
        new SceneObject("Model player", scene: World.Current.Scenes.Persistent).AddComponent(seat);
        return seat;
    }
}
