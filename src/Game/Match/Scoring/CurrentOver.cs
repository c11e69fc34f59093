namespace Game.Match;

/// <summary>One over, ball by ball.</summary>
public sealed class CurrentOver
{
    public const int BallsInOver = 6;

    // Room for as many wides and no-balls again before the lists have to grow.
    private const int UsualLength = 2 * BallsInOver;

    public List<eBoosterType> _ListBoosterBall = new(UsualLength);
    public List<BallResultType> _ListBall = new(UsualLength);
    public List<int> _ListBallRun = new(UsualLength);

    /// <summary>Balls that count towards the over.</summary>
    public int _ValidBallCount;

    /// <summary>The last ball.</summary>
    public BallResultParameterStruct BallStructDataObj;

    private int bowlersWicketsInARow;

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

    /// <summary>After a no-ball the next ball is a free hit. A wide doesn't use it up.</summary>
    public bool IsFreeHitDue => _ListBall.FindLast(static ball => !IsWide(ball)) is
        BallResultType.NOBALL or BallResultType.NOBALLBYE or BallResultType.NOBALLLEGBYE or BallResultType.NOBALLRUNOUT;

    /// <summary>Hit off the last balls; a wide between them doesn't count.</summary>
    public int SixesInARow
    {
        get
        {
            var sixes = 0;
            for (var ball = _ListBall.Count - 1; ball >= 0 && (IsWide(_ListBall[ball]) || _ListBallRun[ball] == 6); ball--)
                if (!IsWide(_ListBall[ball]))
                    sixes++;
            return sixes;
        }
    }

    public bool IsComplete => _ValidBallCount >= BallStructDataObj.OverLength;

    public void UpdateCurrentOverParameter(BallResultParameterStruct ball)
    {
        BallStructDataObj = ball;
        if (ball.CountsInOver)
            _ValidBallCount++;
        _ListBall.Add(KindOf(ball));
        _ListBoosterBall.Add(BoosterOf(ball));
        _ListBallRun.Add(ball._Run);
        bowlersWicketsInARow = ball.IsBowlersWicket ? bowlersWicketsInARow + 1 : 0;
    }

    /// <summary>Asked while a wicket is being called, before it is entered: is it the bowler's third in a row?</summary>
    public bool OnHattrick() => !IsComplete && bowlersWicketsInARow >= 2;

    private static bool IsWide(BallResultType ball) =>
        ball is BallResultType.WIDE or BallResultType.WIDEBYE or BallResultType.WIDELEGBYE or BallResultType.WIDERUNOUT;

    private static BallResultType KindOf(in BallResultParameterStruct ball) => ball switch
    {
        { _IsNoBall: true, IsWicket: true } => BallResultType.NOBALLRUNOUT,
        { _IsNoBall: true, _IsLegByeRun: true } => BallResultType.NOBALLLEGBYE,
        { _IsNoBall: true, _IsByesRun: true } => BallResultType.NOBALLBYE,
        { _IsNoBall: true } => BallResultType.NOBALL,
        { _IsWide: true, IsWicket: true } => BallResultType.WIDERUNOUT,
        { _IsWide: true, _IsLegByeRun: true } => BallResultType.WIDELEGBYE,
        { _IsWide: true, _IsByesRun: true } => BallResultType.WIDEBYE,
        { _IsWide: true } => BallResultType.WIDE,
        { IsWicket: true } => BallResultType.WICKET,
        { _IsByesRun: true } => BallResultType.BYE,
        { _IsLegByeRun: true } => BallResultType.LEGBYE,
        _ => BallResultType.NORMALBALL,
    };

    private static eBoosterType BoosterOf(in BallResultParameterStruct ball) => ball switch
    {
        { _IsBonusBall: true } => eBoosterType.BONUS_BALL,
        { _IsFreeHit: true } => eBoosterType.FREE_HIT,
        { _IsDoubleScore: true } => eBoosterType.DOUBLE_SCORE,
        _ => eBoosterType.NONE,
    };
}
