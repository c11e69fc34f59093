namespace Game.Lobby;

/// <summary>A match in a room whose player needn't stay, or couldn't, until it is decided.</summary>
[StoredRecord]
public sealed class AwaitedResult
{
    /// <summary>The server knows the match by it.</summary>
    public string Name = "";
    public string Rival = "";

    /// <summary>No match lasts for longer: if the server can't say by then how the match ended, it never will.</summary>
    public string Latest = "";

    public int Gems;
    public int Tickets;

    /// <summary>Ids of those that he has used.</summary>
    public List<int> Boosters = [];

    /// <summary>Of a match with a friend.</summary>
    public FriendlyInnings? Innings;

    /// <summary>Of a match for the e-sports boards: the score that counts it, and what it is worth without a win.</summary>
    public string Board = "";
    public int Points;

    /// <summary>His line was down, and he went home in the middle of his innings.</summary>
    public bool IsCutShort;
}
