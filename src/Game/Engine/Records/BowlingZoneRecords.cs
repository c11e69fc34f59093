namespace Game.Engine;

/// <summary>A rectangle of the pitch, in percent, and how often a delivery goes there.</summary>
public sealed class BowlingDeliveryZoneData
{
    public int _ZoneID;
    public int _Zone_X1;
    public int _Zone_X2;
    public int _Zone_Y1;
    public int _Zone_Y2;
    public int _Delivery_Probability;
}

/// <summary>What each kind of bowler bowls into a region of the pitch.</summary>
public sealed class BowlingBucketBasedOnRegion
{
    public string _RegionID = "";
    public string _Fast = "";
    public string _Medium = "";
    public string _LegSpin = "";
    public string _OffSpin = "";
}
