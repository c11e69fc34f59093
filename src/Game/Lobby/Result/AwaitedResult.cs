namespace Game.Lobby;

/// <summary>A match in a room whose player has finished his innings while the other one still bats.</summary>
[StoredRecord]
public sealed class AwaitedResult
{
    /// <summary>The server knows the match by it.</summary>
    public string Name = "";
    public string Rival = "";

    /// <summary>Nobody bats for longer: if the server can't say by then how the match ended, it never will.</summary>
    public string Latest = "";

    public int Gems;
    public int Tickets;

    /// <summary>Of a match with a friend.</summary>
    public FriendlyInnings? Innings;

    /// <summary>Of a match for the e-sports boards: the score that counts it, and what it is worth without a win.</summary>
    public string Board = "";
    public int Points;
}
