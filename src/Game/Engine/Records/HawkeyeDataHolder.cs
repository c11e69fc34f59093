namespace Game.Engine;

/// <summary>The paths of an over's balls, for looking at them again.</summary>
[StoredRecord]
public sealed class HawkeyeDataHolder
{
    public List<HawkeyeSingleBallData> _HawkeyeSingleBallData = [];
}

/// <summary>One ball: release, two control points, the place it pitched, and where it went past the stumps.</summary>
[StoredRecord]
public sealed class HawkeyeSingleBallData
{
    public float xP0;
    public float yP0;
    public float zP0;
    public float xP1;
    public float yP1;
    public float zP1;
    public float xP2;
    public float yP2;
    public float zP2;
    public float xP3;
    public float yP3;
    public float zP3;
    public float xE3;
    public float yE3;
    public float zE3;

    /// <summary>It would have hit the stumps.</summary>
    public bool mOutStatus;

    /// <summary>Its runs; −1 a wicket, −2 a no-ball, −3 a wide.</summary>
    public int mRunForThatBall;
}
