namespace Game.Match;

/// <summary>One over, ball by ball.</summary>
public sealed partial class CurrentOver
{
    public List<eBoosterType> _ListBoosterBall = [];
    public List<BallResultType> _ListBall = [];
    public List<int> _ListBallRun = [];

    /// <summary>Balls that count towards the over.</summary>
    public int _ValidBallCount;

    /// <summary>The last ball.</summary>
    public BallResultParameterStruct BallStructDataObj;

    public enum BallResultType
    {
        NORMALBALL,
        LEGBYE,
        BYE,
        WIDE,
        NOBALL,
        WIDELEGBYE,
        WIDEBYE,
        NOBALLLEGBYE,
        NOBALLBYE,
        WICKET,
        NOBALLRUNOUT,
        WIDERUNOUT,
    }
}
