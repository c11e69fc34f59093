using System.Numerics;
using static Game.Data.Cricketer;

namespace Game.Engine;

/// <summary>The delivery as it is fixed before it leaves the hand: where it goes, when it is there, and whether it would hit the stumps.</summary>
internal sealed class BowledBall(MatchSituation match)
{
    /// <summary>The path ends so far behind the keeper.</summary>
    private const float PastKeeper = 2;

    /// <summary>From the stumps to the middle of the ball: there is less than half a ball between them.</summary>
    private const float MostSeenAsHitting = 2 * BallMotion.Radius;

    private float meetsPadAt;

    /// <summary>Seconds that the bowler's pace takes for a unit of the path.</summary>
    public float Speed { get; set; } = 0.025f;

    /// <summary>How far the ball swings before it pitches.</summary>
    public float SwingValue { get; set; }

    /// <summary>How far it turns after pitching.</summary>
    public float Turn { get; set; }

    public DeliveryPath Path { get; } = new();

    public DeliveryFlight Flight { get; } = new(2 * DeliveryPath.SEGMENT_COUNT);

    public Vector3 PitchesAt { get; private set; }

    /// <summary>0 is the shortest ball, 100 the fullest.</summary>
    public float mPitchLengthPercentage => Math.Clamp(PitchLength.At(PitchesAt.Z), 0, 100);

    /// <summary>Where the ball comes to the line of the stumps.</summary>
    public Vector3 StumpPoint { get; private set; }

    public bool HitsStumps { get; private set; }

    /// <summary>It would hit the stumps, and they are in play.</summary>
    public bool HitsStumpsInPlay { get; private set; }

    /// <summary>Nothing that the player bowls while he is taught gets anybody out.</summary>
    public bool CanBowlHim => HitsStumpsInPlay && !match.TeachesBowling;

    /// <summary>It goes past the stumps so closely that from where the umpire stands it may look out.</summary>
    public bool BarelyMisses => !HitsStumps && MathF.Abs(StumpPoint.X) <= Pitch.StumpsHalfWidth + MostSeenAsHitting && StumpPoint.Y <= Pitch.StumpsHeight + MostSeenAsHitting;

    public BallAtStumps AtStumps => new(CanBowlHim, PitchesAt.X * match.OffSide, StumpPoint.X * match.OffSide, meetsPadAt * match.OffSide);

    public void Reset() => HitsStumpsInPlay = false;

    /// <summary>From the bowler's hand over that spot to the keeper.</summary>
    public void Draw(BOWLING_DELIVERY_TYPE kind, Vector3 spot, float keeperZ)
    {
        PitchesAt = spot with { Y = BallMotion.Radius };
        Path.Bowl(match.Engine.mCoreBowlingScript.handPos, PitchesAt, keeperZ - PastKeeper, MovementOf(kind), mPitchLengthPercentage);
    }

    /// <summary>Due again whenever the path has been bent to a bat or to the gloves.</summary>
    public void PlanFlight() => Flight.Plan(Path.P0, Path.Points, Speed);

    /// <summary>Follows the path through the line of the stumps.</summary>
    public void ThrowDummyBallToGetBowledStatus()
    {
        PlanFlight();
        StumpPoint = Flight.PlaceAt(Flight.ArrivalAtZ(-Pitch.StumpsZ));
        meetsPadAt = Flight.PlaceAt(Flight.ArrivalAtZ(Pitch.StrikerZ + UntouchedBall.PadBefore)).X;
        HitsStumps = MathF.Abs(StumpPoint.X) <= Pitch.StumpsHalfWidth + BallMotion.Radius && StumpPoint.Y <= Pitch.StumpsHeight + BallMotion.Radius;
        HitsStumpsInPlay = HitsStumps && match.Engine.wicketsObj.CanBeHit && !match.Rules.IsInNets;
    }

    /// <summary>Backwards for pace, sideways for spin.</summary>
    public Vector3 SpinAxis(BOWLING_DELIVERY_TYPE kind) => DeliveryDial.Of(kind) is { Kind: DialKind.Spin, IsSet: true } dial
        ? new Vector3(-0.6f, 0, dial.Side)
        : new Vector3(1, 0, -SwingValue);

    /// <summary>In percent of the pitch's width.</summary>
    public float DriftAtStriker(BOWLING_DELIVERY_TYPE kind, float percentAlong, float keeperZ)
    {
        var pitched = PitchMarker.AlongPitch(percentAlong);
        var share = (pitched - Pitch.StrikerZ) / (pitched - keeperZ);
        return MathF.Max(0, share) * (MovementOf(kind).AfterPitching ?? 0) * 100 / BallPathController.mFullPitchLengthX;
    }

    private Movement MovementOf(BOWLING_DELIVERY_TYPE kind) => new(kind, match.Engine.bowlerIdType.Pace(), SwingValue, Turn);
}
