namespace Game.Data;

/// <summary>One match of the offline league: what the target may be, and from which player level on.</summary>
public sealed class OfflineModeFixtureData
{
    public int _MinScore;
    public int _MaxScore;
    public int _Overs;
    public int _RequiredLevel;
}
