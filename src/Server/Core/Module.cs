namespace Server.Core;

/// <summary>One subject of the server, with its tables and its routes.</summary>
/// <param name="Name">Its migrations are counted under it: no other module has it, and it never changes.</param>
/// <param name="Migrations">SQL, run once each and in order. One that has been shipped is never changed: add the next.</param>
internal sealed record Module(string Name, params string[] Migrations)
{
    public Route[] Routes { get; init; } = [];

    /// <summary>What the game's queue of writes may bring.</summary>
    public WriteKind[] Writes { get; init; } = [];

    /// <summary>Gives a new player what he starts with.</summary>
    public Action<Call>? Welcome { get; init; }

    /// <summary>Books for the caller what has ended since his last visit: once, whenever he comes.</summary>
    public Action<Call>? Settle { get; init; }

    /// <summary>The boards that it keeps, and whose scores the players send.</summary>
    public Server.Boards.BoardKind? Boards { get; init; }

    /// <summary>Tidies up what a player who is about to be deleted shares with others.</summary>
    public Action<Call>? Farewell { get; init; }

    /// <summary>Adds its members to the player's profile.</summary>
    public Action<Call, JsonObject>? Describe { get; init; }
}

/// <summary>A change that is booked once under its number, alone or together with others.</summary>
/// <param name="Path">"{target}" in it names what is changed.</param>
/// <param name="Apply">Gets the target and the body.</param>
/// <param name="Reply">Tells how things stand now; it is all that runs when a number comes again.</param>
internal sealed record WriteKind(
    string Name,
    string Method,
    string Path,
    Action<Call, string, JsonObject> Apply,
    Func<Call, string, JsonObject, JsonNode?> Reply)
{
    /// <summary>What a request without a number does under the same path.</summary>
    public Func<Call, JsonNode?>? Unnumbered { get; init; }

    /// <summary>Its reply tells only of the target; other kinds tell the same whatever it is.</summary>
    public bool TellsOfTarget { get; init; }
}
