using Game.Engine;
using Game.Match;
using static Game.Data.Cricketer;
using static Game.Engine.BallPathController;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Presentation.Sound;

/// <summary>What a commentator sees of the ball that is being played.</summary>
internal readonly record struct BallFacts
{
    /// <summary>The last over on the card, which has this ball only when it is dead.</summary>
    public CurrentOver? Over { get; init; }

    public bool IsLastOver { get; init; }

    /// <summary>Runs still needed; none where no target is chased.</summary>
    public int? Needed { get; init; }

    public bool IsLegendMatch { get; init; }

    public bool IsReplay { get; init; }

    public bool IsFreeHit { get; init; }

    public bool IsWide { get; init; }

    public bool IsNoBall { get; init; }

    public bool IsSpinner { get; init; }

    /// <summary>By what it does to the striker: an in-swinger comes in at him, whichever hand he bats with.</summary>
    public BOWLING_DELIVERY_TYPE Delivery { get; init; }

    public BallLengthEnum Length { get; init; }

    public bool IsCharge { get; init; }

    public bool IsLofted { get; init; }

    public Edge Edge { get; init; }

    /// <summary>Degrees from straight back past the bowler, rising towards the leg side.</summary>
    public float Direction { get; init; }

    public CEI_OUTSTATE Out { get; init; }

    public bool KeeperHasIt { get; init; }

    public bool BowlerHasIt { get; init; }

    public bool IsDive { get; init; }

    public static BallFacts Of(CoreEngineInterfaceScript engine, ScoreCard card, int totalOvers, int target)
    {
        var (path, field, overs) = (engine.ballPhysicsScriptRef.mBallPathController, engine.coreFieldingScriptRef, card.mScore.mOverDataList);
        return new BallFacts
        {
            Over = overs.Count > 0 ? overs[^1] : null,
            // An over is on the card from its first ball on: before that the one before it stands there, complete.
            IsLastOver = overs is [.., var latest] && overs.Count + (latest.IsComplete ? 1 : 0) == totalOvers,
            Needed = target > 0 ? target - card.mScore.mRun : null,
            IsLegendMatch = GameManager.pGameMode == GameMode.LEGEND,
            IsReplay = engine.isReplayOn,
            IsFreeHit = engine.freeHitOn,
            IsWide = path.GetLastBallWideStatus(),
            IsNoBall = engine.isNoBall,
            IsSpinner = card.mBowlingLineup.GetAssignedCricketerForCurrBowler()._BowlingType
                is BOWLING_TYPE.LEG_SPIN or BOWLING_TYPE.OFF_SPIN or BOWLING_TYPE.LEG_SPIN_WENDROW or BOWLING_TYPE.OFF_SPIN_SCARPO,
            Delivery = DeliveryNames.SwingTo(
                engine.isBatsmanLefty ? HAND.LEFT : HAND.RIGHT, path.pBowlingUIController?.pCurrentSelectedBallType ?? BOWLING_DELIVERY_TYPE.NONE),
            Length = path.pCurrentBallLengthEnum,
            IsCharge = path.GetChargeStatusForBatting(),
            IsLofted = path.mLoftStatusForBatting,
            Edge = path.IsEdge,
            Direction = engine.isBatsmanLefty ? field.SwipeAngle : -field.SwipeAngle,
            Out = engine.currOutState,
            KeeperHasIt = field.fielderIsWicketKeeper,
            BowlerHasIt = field.fielderIsBowler,
            IsDive = field.IsCurrentCatchAnimIsDive(),
        };
    }
}
