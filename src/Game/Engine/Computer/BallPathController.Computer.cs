using System.Runtime.InteropServices;
using Game.Fielding;
using Game.Match;

namespace Game.Engine;

// While the player bowls: the computer's batsman is asked what he will do, and the delivery is made to come out so.
public sealed partial class BallPathController
{
    private const float HighLoft = 14;

    /// <summary>When he is to miss, he stops so far short of the ball's line; down the pitch he is beaten in the flight and never gets across.</summary>
    private const float MissedBy = 0.2f;

    private readonly ComputerShotChoice computerShots = new();
    private float computerStandsAt;

    /// <summary>The runs that the computer goes for; below 0 it doesn't hit the ball.</summary>
    public int pFinalRunOutput => UserBats ? 0 : Running.Runs;

    /// <summary>Its batsmen have seen where the ball went, and said no.</summary>
    public bool ComputerStaysHome => !UserBats && Running.StaysHome;

    private ComputerRunning Running => field ??= new ComputerRunning(Engine);

    private Func<int, float> StepForShot => field ??= GetBatsManMoveValueX;

    private Chase Chase => new(Tuning, Difficulty, aMatchDataBase?._BallsToPlay ?? 0)
    {
        Innings = aMatchDataBase?._matchInning ?? Inning.FIRST,
        Target = aMatchDataBase?._TargetScore ?? 0,
        Runs = Score?.mRun ?? 0,
        Balls = Score?.mBall ?? 0,
        Wickets = Score?.mWicket ?? 0,
    };

    private bool LastBallWasNoBall => Score is { mOverDataList: [.., { BallStructDataObj._IsNoBall: true }] };

    private static ReadOnlySpan<MapPoint> GapsInCircle => CollectionsMarshal.AsSpan(
        ProfileManager.Instance.GetManualFieldingData()._ManualFieldingDataForBtn
            .ElementAtOrDefault(ProfileManager.Instance.GetCurrentManualFieldingIndex())?._EmptyRectTransformPosForCircleInner);

    public float GetRequireRunRateForAI()
    {
        var chase = Chase;
        return chase.RateNeededFor(Rules.ComputerPacesItself ? chase.DrawAim() : chase.Target);
    }

    /// <summary>The runs that the computer wants of a ball; −1 when it has no plan. A beginner's first balls are only blocked.</summary>
    public int GetFinalRun(float reqRunRate, bool isSimulating)
    {
        var chase = Chase;
        var followsTable = Rules.ComputerPacesItself && (isSimulating || !IsBowlingFTUEActive());
        return (followsTable ? chase.RunsAt(reqRunRate) : null) ?? (chase.BallsLeft == 1 ? 4 : -1);
    }

    private void RunButtonState(RunScript.RunButtonType type, bool shown)
    {
        if (shown && !UserBats)
            Running.Offer(type, Tuning);
    }

    private void WaitAndUpdateFinalBall()
    {
        Engine.coreCameraScriptRef.SetChangeForBowlingFTUE(IsBowlingFTUEActive());
        var intent = UpdateCurrentBallResult();
        var contact = ComputerBatsman.DrawContact(Tuning._ListAIBattingForceDataHolder, intent.Runs);
        if (!SelectIdealShot(intent.Runs, contact))
            intent = Intent.Wide;
        (mCurrentBallResult, mCurrentOutThroughResult, mIsCatchDrop) = (intent.Result, intent.Out, intent.OffersCatch);
        mIsMakeWkActive = intent.Runs == Intent.Missed;
        Engine.setCompulsaryCatch(intent.OffersCatch);
        AdjustTargetPoint(intent);
        SetAfterHitBallDirection(intent, contact);
        SetBallHawkeyeData();
        Running.Plan(intent.Runs, isHitHigh: mFinalForceValue.Y >= HighLoft);
    }

    private Intent UpdateCurrentBallResult()
    {
        var chase = Chase;
        var rate = GetRequireRunRateForAI();
        var runs = LastBallWasNoBall ? 6 : Math.Max(0, GetFinalRun(rate, isSimulating: false));
        return ComputerBatsman.Decide(chase, BattingTuning.Habits, runs, chase.IsAheadOf(rate), AtStumps, chase.MayLoseWicket || !Rules.HasTwoInnings);
    }

    /// <returns>False when the ball is out of his reach.</returns>
    private bool SelectIdealShot(int runs, BatContact contact)
    {
        var shots = mCurrentBattingAIDataHolder;
        var type = ComputerShotChoice.TypeFor(runs, Engine.freeHitOn);
        computerShots.Consider(type, mPitchLengthPercentage, shots, Tuning, StepForShot);
        var isInReach = computerShots.LeastStep <= BattingTuning.Habits.mWideBallRang;
        shots.SetFinalBattingShotData(isInReach
            ? computerShots.Choose(contact, type == ShotType.LOFT ? [] : GapsInCircle, Engine.isBatsmanLefty, Tuning)
            : BattingAIDataHolder.NoShot);
        return isInReach;
    }

    /// <summary>How far the striker has to step sideways to play a shot to this ball.</summary>
    private float GetBatsManMoveValueX(int row)
    {
        var contact = mCurrentBattingAIDataHolder.GetPerfectShotPos(row);
        return Delivery.Nearest(contact.Z).X - (StrikerX + contact.X - GetBatsmanFixedPosX());
    }

    /// <summary>Bends the path to the bat when the ball is to be hit, and says where the batsman has to step for it.</summary>
    private void AdjustTargetPoint(Intent intent)
    {
        var shots = mCurrentBattingAIDataHolder;
        var away = GetBatsManMoveValueX(shots.mCurrentShotIndex);
        computerStandsAt = intent.Out == OutThroughResult.eOutThroughLBW ? 0 : StrikerX + intent.Result switch
        {
            BallResult.eHit => away,
            BallResult.eMiss when !GetChargeStatusForBatting() => away - MathF.CopySign(MissedBy, away),
            _ => 0,
        };
        if (intent.Result == BallResult.eHit)
            Delivery.RiseTo(shots.GetPerfectShotPos());
    }

    private void SetAfterHitBallDirection(Intent intent, BatContact contact)
    {
        mFinalForceValue = default;
        if (intent.Result == BallResult.eHit)
            Send(contact, intent.Out == OutThroughResult.eOutThroughCatch || intent.Runs == 6 || (intent.Runs == 4 && ComputerShotChoice.LoftsFour()));
    }
}
