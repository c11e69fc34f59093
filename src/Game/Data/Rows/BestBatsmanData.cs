namespace Game.Data;

/// <summary>A cricketer's runs over a series.</summary>
[StoredRecord]
public sealed class BestBatsmanData
{
    public int mCricketerID;
    public int Runs;
}
