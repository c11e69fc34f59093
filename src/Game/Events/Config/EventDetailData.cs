namespace Game.Events;

/// <summary>The matches that an event draws from, and its pictures.</summary>
public sealed record EventDetailData
{
    public string[] _StadiumNames { get; init; } = [];

    public int[] _TeamIds { get; init; } = [];

    public int[] _OverLimits { get; init; } = [];

    public string _EventDisplayURL { get; init; } = "";

    public string _EventBadgeURL { get; init; } = "";

    /// <summary>With fewer trophies a player isn't on the board.</summary>
    public int _LbMinTrophyReq { get; init; }

    /// <summary>So many rows of each bracket are shown; none stands for the usual number.</summary>
    public int TopBracketUser { get; init; }
}
