namespace Game.Data;

/// <summary>A cricketer's wickets over a series.</summary>
[StoredRecord]
public sealed class BestBowlerData
{
    public int mCricketerID;
    public int Wickets;
}
