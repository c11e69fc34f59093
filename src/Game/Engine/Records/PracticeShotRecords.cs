namespace Game.Engine;

/// <summary>Where the bat of a kind of batsman is strong, and how strong.</summary>
public sealed class BatZonePowerData
{
    public string _BatsmanType = "";
    public float _MiddleZone;
    public float _TopZone;
    public float _BottomZone;
    public float _MiddleWidth;
    public float _LeftZone;
    public float _RightZone;
    public int _BasePower;
    public float _MiddlePower;
    public float _TopPower;
    public float _BottomPower;
    public float _LeftPower;
    public float _RightPower;
}

/// <summary>The shots that practice offers for a region, by the kind of bowling.</summary>
public sealed class ShotInfoPracticeMode
{
    public string _RegionID = "";
    public string[] _ShotsForMediumDelivery = [];
    public string[] _ShotsForFastDelivery = [];
    public string[] _ShotsForLegspinDelivery = [];
    public string[] _ShotsForOffspinDelivery = [];
}
