using System.Numerics;

namespace Game.Fielding;

// What the fielding side and the hit ball tell each other, and what runners, keeper, cameras and HUD read of it.
public sealed partial class CoreFieldingScript
{
    /// <summary>Stands for the seconds until a ball is fielded that never will be.</summary>
    public const float NobodyCanField = 100;

    private static readonly Vector3 Nowhere = new(-99);

    // The ball says these: where and how it left the bat, and where it is now.
    public Vector3 ballInitialPos;
    public Vector3 ballDirection;
    public Vector3 ballVelocity;
    public Vector3 ballPos;

    /// <summary>Where the batsman hit the ball, in degrees: 0 back past the bowler, 90 square on a right-hander's off side.</summary>
    public float SwipeAngle;

    /// <summary>The hit ball is in the field.</summary>
    public bool fieldingOn;

    /// <summary>Seconds since the hit.</summary>
    public float fieldingTimeCounter;

    /// <summary>Who fields or catches this ball; −1 for nobody.</summary>
    public int fielderId = -1;
    public bool fielderIsBowler;
    public bool fielderIsWicketKeeper;

    /// <summary>Where the ball will be fielded or caught; −99 in each direction while nobody knows.</summary>
    public Vector3 ballEndPos = Nowhere;

    /// <summary>Seconds from the hit until then.</summary>
    public float timeRequiredToField = NobodyCanField;

    /// <summary>How it is picked up: a <see cref="FieldingAnim"/>.</summary>
    public int fieldingAnimId;
    public bool isFourOn;
    public bool isSixOn;

    /// <summary>The ball is on its way to a catcher, or in his hands for good.</summary>
    public bool ballCanBeCaught;

    /// <summary>Who has a chance off this ball; −1 for nobody.</summary>
    public int catchFielderId = -1;

    /// <summary>A <see cref="CatchAnim"/> and the <see cref="CatchStage"/> that it has come to, added up.</summary>
    public int currentCatchAnimId;

    /// <summary>Where the ball meets the catcher's hands, and how many seconds after the hit.</summary>
    public Vector3 predictedBallEndPos;
    public float totalBallTime;

    /// <summary>While the player bowls: he pressed at the right moment, so the catch is held.</summary>
    public bool UserCatchDecision;

    /// <summary>A fielder has gathered the ball: it is too late to set out for a run.</summary>
    public bool disappearRunCancelButton;

    /// <summary>The ball has been thrown in, or caught.</summary>
    public bool ballFielded;

    // Asked of the ball: leave free flight, go into this hand, fly to the stumps, go up in joy.
    public bool stopMovingBall;
    public bool attachBall;
    public SceneObject? attachObj;
    public bool triggerThrow;
    public bool throwBallInAir;

    /// <summary>In the nets, and wherever there are no figures, nobody fields.</summary>
    private FieldPlanner? Planner => Engine.mCoreBattingScript._IsPractice ? null : team?.Planner;

    /// <summary>The ball will first come down there.</summary>
    public void SetCatchFielderId(Vector3 aFirstGroundHitPoint)
    {
        if (!Engine.isReplayOn)
            Planner?.Chance.Judge(aFirstGroundHitPoint);
    }

    /// <summary>Who is at a place of the ball's way before the ball, −1 for nobody.</summary>
    /// <param name="aIsFirstBounce">It has bounced by then.</param>
    /// <param name="aMagnitude">How fast it left the bat.</param>
    public int CalculateFielderIdForParticularPos(Vector3 m_SimulatedBallPos, float m_SimulatedBallTime, float aBallDistFromZero, bool aIsFirstBounce, float aMagnitude) =>
        Planner?.Choice.Consider(m_SimulatedBallPos, m_SimulatedBallTime, aBallDistFromZero, aIsFirstBounce, aMagnitude) ?? -1;

    /// <summary>The same for the place at which the ball stops.</summary>
    public int CalculateFielderIdForRestingPos(Vector3 place, float seconds) => Planner?.Choice.ConsiderRestingPlace(place, seconds) ?? -1;

    /// <summary>Sends the fielders after the ball.</summary>
    /// <param name="aIsForStop">Nobody was anywhere before the ball.</param>
    public void proceedToField(bool aIsForStop)
    {
        if (Planner is not { } planner)
            return;
        fieldingOn = true;
        team!.Side.Watch(Engine.GetBallPos());
        planner.CalculateFielderIdNew(aIsForStop ? planner.Choice.Stop : planner.Choice.PickUp);
    }

    public void CheckForStrikerChangeWhenCatch(Vector3 _ObjPos) => Engine.IsBatsmanCrossed |= _ObjPos.Z >= 0;

    /// <summary>A dive has got a hand to it, and no more.</summary>
    public bool IsCurrentCatchAnimIsDive() => CatchKind.Of(currentCatchAnimId).IsDive && CatchKind.StageOf(currentCatchAnimId) == CatchStage.DROP;

    /// <summary>Forgets the last ball.</summary>
    public void resetVals()
    {
        (fielderId, catchFielderId, fieldingTimeCounter, ballEndPos) = (-1, -1, 0, Nowhere);
        fieldingOn = fielderIsBowler = fielderIsWicketKeeper = ballCanBeCaught = UserCatchDecision = false;
        stopMovingBall = attachBall = triggerThrow = throwBallInAir = false;
        team?.Play.Reset();
    }
}
