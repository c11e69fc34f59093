namespace Game.Services;

/// <summary>The opponent of a match in a room, or the computer that took his place.</summary>
public sealed class RealtimeProfile
{
    public bool isBot;
    public string displayName = "";
    public int teamId;

    /// <summary>Cricketer ids in batting order.</summary>
    public int[] lineUp = [];
    public string botImageUrl = "";
    public int batPower;
    public int bowlPower;
    public int botRuns;
    public int botWickets;
}
