namespace Game.Data;

/// <summary>A cricketer whom the player has hired for a few matches.</summary>
public sealed class HiredCricketerInfo
{
    public int _HiredCricketerId;

    /// <summary>Matches left.</summary>
    public int _HiredCricketerMatchCount;
}
