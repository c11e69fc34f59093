namespace Server.Boards;

/// <summary>Where somebody stands on a board. Who reached a score first is ahead; no two share a rank.</summary>
/// <param name="Id">Is never sent: it only settles a draw.</param>
internal sealed record Standing(string Id, long Score, long Reached) : IComparable<Standing>
{
    public string? Name { get; init; }

    public string? Country { get; init; }

    public bool IsInvented { get; init; }

    public bool IsBehind(Standing other) => other.CompareTo(this) < 0;

    public int CompareTo(Standing? other) =>
        (-Score, Reached).CompareTo((-other!.Score, other.Reached)) is not 0 and var order
        ? order
        : string.CompareOrdinal(Id, other.Id);
}

/// <summary>A board as it is asked for: its name in the table of standings, and the rivals who fill it up.</summary>
internal sealed record Board(string Name, List<Standing> Rivals)
{
    /// <summary>It is small, and always sent from the first to the last.</summary>
    public bool IsWhole { get; init; }

    public string? Group { get; init; }
}
