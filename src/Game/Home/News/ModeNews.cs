namespace Game.Home;

/// <summary>What a mode tells of itself on the home screen: an event, a fixture, a season.</summary>
/// <param name="Title">Its name.</param>
public sealed record ModeNews(string Title)
{
    /// <summary>Name of a picture. Without one the tile keeps its own.</summary>
    public string? Picture { get; init; }

    public Stage When { get; init; } = Stage.Running;

    /// <summary>Until it ends, or if it is still to come, until it begins. None for what has no end.</summary>
    public Func<TimeSpan>? TimeLeft { get; init; }

    /// <summary>What its best player wins.</summary>
    public IReadOnlyList<RewardBlock> TopRewards { get; init; } = [];

    /// <summary>The badges of the sides that play.</summary>
    public IReadOnlyList<string> FlagIds { get; init; } = [];

    public enum Stage
    {
        Running,
        ToCome,
        Over,
    }
}
