using System.Numerics;
using static Game.Engine.MatchSituation;

namespace Game.Engine;

/// <summary>The shot to this ball, the player's or the computer's: which it is, when it is due, and how the ball leaves the bat.</summary>
internal sealed class PlayedShot(MatchSituation match, BowledBall bowled, BallCarrier carrier, BallFate fate)
{
    /// <summary>Where the ball is when the shot has to begin.</summary>
    private float AnimStartZPosForBatsman;

    /// <summary>The shots of the batsman on strike, and which of them he plays.</summary>
    public BattingAIDataHolder Table { get; } = BattingTuning.NewShotTable();

    /// <summary>Seconds after the release at which the shot meets the ball.</summary>
    public float ContactAt { get; private set; }

    /// <summary>With which the ball leaves the bat.</summary>
    public Vector3 Velocity { get; set; }

    public Edge Edge { get; set; }

    /// <summary>Of the shot that last hit a live ball.</summary>
    public string _ShotName { get; private set; } = "";

    public bool IsOffered => Table.mCurrentShotIndex != BattingAIDataHolder.NoShot;

    public ShotType Kind => Forces._ShotType;

    /// <summary>The batsman leaves his crease for it.</summary>
    public bool IsCharge => Table.GetPerfectShotName().Contains("charge", StringComparison.OrdinalIgnoreCase);

    public bool IsDue => match.BallZ <= AnimStartZPosForBatsman;

    public float SecondsToContact => ContactAt - carrier.Seconds;

    private BattingShotOutputHolder.BattingForceDataHolder Forces => Tuning._ListBattingForceDataHolder[Table.mCurrentShotIndex];

    public void KeepName() => _ShotName = Forces._ShotName;

    /// <summary>The shot begins when the ball is as far away as the bat still needs time.</summary>
    public void SetProperPosNew()
    {
        ContactAt = bowled.Flight.ArrivalAtZ(Table.GetPerfectShotPos().Z);
        AnimStartZPosForBatsman = bowled.Flight.PlaceAt(MathF.Max(ContactAt - Table.GetPerfectShotTime(), 0)).Z;
    }

    public void Swing() => match.Engine.mCoreBattingScript.PlayBatsmanShotAnim();

    /// <summary>Draws how the ball will leave the bat after such a contact.</summary>
    public void Send(BatContact contact, bool isLofted)
    {
        Edge = contact switch
        {
            BatContact.eOutsideEdge => Edge.OutSide,
            BatContact.eInsideEdge => Edge.InSide,
            _ => Edge.None,
        };
        Velocity = Forces.For(contact).Draw(match.Engine.isBatsmanLefty, isLofted);
    }

    public void Weaken(float percentage, bool isLofted)
    {
        var patch = Tuning._CatchRelatedPatchDetails;
        var along = 1 - percentage / 100;
        var up = 1 - (isLofted ? patch._YReducePercentageForLoft : patch._YReducePercentage) / 100;
        Velocity *= new Vector3(along, up, along);
    }

    /// <summary>The bat takes the ball off its path.</summary>
    public void Connect()
    {
        fate.Stage = BattingStats.eNone;
        match.Ball.batCollidedStatus = true;
        carrier.LetGo();
    }
}
