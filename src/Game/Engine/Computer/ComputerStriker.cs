using System.Runtime.InteropServices;
using Game.Fielding;
using static Game.Engine.MatchSituation;

namespace Game.Engine;

/// <summary>The computer at the crease: its batsman is asked what he will do, and the delivery is made to come out so.</summary>
internal sealed class ComputerStriker(MatchSituation match, BowledBall bowled, BallFate fate, PlayedShot shot, UntouchedBall untouched, BatsmanStep step)
{
    private const float HighLoft = 14;

    /// <summary>When he is to miss, he stops so far short of the ball's line; down the pitch he is beaten in the flight and never gets across.</summary>
    private const float MissedBy = 0.2f;

    private readonly ComputerShotChoice choice = new();

    /// <summary>The ball is on its way, and his shot has yet to begin.</summary>
    private bool mIsBallTargetReachedCheck;

    /// <summary>Across the crease, where he has to be for his shot.</summary>
    public float StandsAt { get; private set; }

    public ComputerRunning Running => field ??= new ComputerRunning(match);

    private static ReadOnlySpan<MapPoint> GapsInCircle => CollectionsMarshal.AsSpan(
        ProfileManager.Instance.GetManualFieldingData()._ManualFieldingDataForBtn
            .ElementAtOrDefault(ProfileManager.Instance.GetCurrentManualFieldingIndex())?._EmptyRectTransformPosForCircleInner);

    private Func<int, float> StepForShot => field ??= GetBatsManMoveValueX;

    public float DrawRateNeeded()
    {
        var chase = match.Chase;
        return chase.RateNeededFor(match.Rules.ComputerPacesItself ? chase.DrawAim() : chase.Target);
    }

    /// <summary>−1 when he has no plan. A beginner's first balls are only blocked, and auto-play has a table of its own.</summary>
    public int DrawRunsWanted(float rate, bool isSimulating)
    {
        var chase = match.Chase;
        if (isSimulating && match.Rules.ComputerPacesItself)
            return BattingTuning.AutoPlay.DrawRuns(chase.Innings, rate);
        var followsTable = match.Rules.ComputerPacesItself && !match.TeachesBowling;
        return (followsTable ? chase.RunsAt(rate) : null) ?? (chase.BallsLeft == 1 ? 4 : -1);
    }

    /// <summary>Settles what becomes of the ball that is about to be bowled.</summary>
    public Intent WaitAndUpdateFinalBall()
    {
        var intent = UpdateCurrentBallResult();
        var contact = ComputerBatsman.DrawContact(Tuning._ListAIBattingForceDataHolder, intent.Runs);
        if (!SelectIdealShot(intent.Runs, contact))
            intent = Intent.Wide;
        fate.Foretell(intent);
        AdjustTargetPoint(intent);
        SetAfterHitBallDirection(intent, contact);
        Running.Plan(intent.Runs, isHitHigh: shot.Velocity.Y >= HighLoft);
        return intent;
    }

    public void FaceBall() => mIsBallTargetReachedCheck = true;

    /// <summary>While the ball is on its path.</summary>
    public void Follow()
    {
        if (mIsBallTargetReachedCheck && shot.IsDue)
        {
            mIsBallTargetReachedCheck = false;
            step.Finish();
            shot.Swing();
        }
        else if (fate.Result != BallResult.eHit)
        {
            untouched.Follow();
        }
        else if (match.BallZ <= shot.Table.GetPerfectShotPos().Z)
        {
            match.Ball.Carry(bowled.Flight.PlaceAt(shot.ContactAt));
            shot.Connect();
        }
    }

    /// <summary>A batsman without a plan goes on as the last ball went: who has just hit a boundary wants another.</summary>
    private Intent UpdateCurrentBallResult()
    {
        var chase = match.Chase;
        var rate = chase.IsInSightOfTarget ? chase.RateNeededFor(chase.Target) : DrawRateNeeded();
        var wanted = DrawRunsWanted(rate, isSimulating: false);
        var runs = match.Score is { IsFreeHitDue: true } ? 6 : wanted > 0 ? wanted : Math.Max(0, Running.Runs);
        return ComputerBatsman.Decide(chase, BattingTuning.Habits, runs, chase.IsAheadOf(rate), bowled.AtStumps, chase.MayLoseWicket || !match.Rules.HasTwoInnings);
    }

    /// <returns>False when the ball is out of his reach.</returns>
    private bool SelectIdealShot(int runs, BatContact contact)
    {
        var type = ComputerShotChoice.TypeFor(runs, match.Engine.freeHitOn);
        choice.Consider(type, bowled.mPitchLengthPercentage, shot.Table, Tuning, StepForShot);
        var isInReach = choice.LeastStep <= BattingTuning.Habits.mWideBallRang;
        shot.Table.SetFinalBattingShotData(isInReach
            ? choice.Choose(contact, type == ShotType.LOFT ? [] : GapsInCircle, match.Engine.isBatsmanLefty, Tuning)
            : BattingAIDataHolder.NoShot);
        return isInReach;
    }

    /// <summary>How far he has to step sideways to play a shot to this ball.</summary>
    private float GetBatsManMoveValueX(int row)
    {
        var contact = shot.Table.GetPerfectShotPos(row);
        return bowled.Path.Nearest(contact.Z).X - (match.StrikerX + contact.X - match.GuardX);
    }

    /// <summary>Bends the path to the bat when the ball is to be hit, and says where he has to step for it.</summary>
    private void AdjustTargetPoint(Intent intent)
    {
        var away = GetBatsManMoveValueX(shot.Table.mCurrentShotIndex);
        StandsAt = intent.Out == OutThroughResult.eOutThroughLBW ? 0 : match.StrikerX + intent.Result switch
        {
            BallResult.eHit => away,
            BallResult.eMiss when !shot.IsCharge => away - MathF.CopySign(MissedBy, away),
            _ => 0,
        };
        if (intent.Result == BallResult.eHit)
            bowled.Path.RiseTo(shot.Table.GetPerfectShotPos());
    }

    private void SetAfterHitBallDirection(Intent intent, BatContact contact)
    {
        shot.Velocity = default;
        if (intent.Result == BallResult.eHit)
            shot.Send(contact, intent.Out == OutThroughResult.eOutThroughCatch || intent.Runs == 6 || (intent.Runs == 4 && ComputerShotChoice.LoftsFour()));
    }
}
