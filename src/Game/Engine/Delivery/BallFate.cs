namespace Game.Engine;

/// <summary>How far the batsman is with this ball and what comes of it, by the laws in <see cref="Dismissals"/>.</summary>
internal sealed class BallFate(MatchSituation match, BowledBall bowled)
{
    private bool isMissJudged;
    private bool mIsBallCanbeWideForBatting;

    public BattingStats Stage { get; set; }

    public BallResult Result { get; private set; } = BallResult.eHit;

    /// <summary>The fielders may call a catch off, or make one.</summary>
    public OutThroughResult Out { get; set; }

    public bool IsCatchDropped { get; set; }

    /// <summary>How often lofted shots are caught, when that is set from afar.</summary>
    public LoftShotManipulation? _LoftShotManipulationData { private get; set; }

    /// <summary>However well he times his shot, he may miss this ball, and then it is a wide.</summary>
    public bool IsOutOfReach => Dismissals.IsOutOfReach(bowled.AtStumps, match.StrikerX * match.OffSide);

    public void Reset()
    {
        IsCatchDropped = isMissJudged = false;
        Out = OutThroughResult.eNone;
        match.Engine.setCompulsaryCatch(false);
    }

    /// <summary>A new ball may be a wide until the batsman has been across to it.</summary>
    public void AllowWide() => mIsBallCanbeWideForBatting = true;

    /// <summary>What becomes of a ball to the computer is known before it is bowled.</summary>
    public void Foretell(Intent intent)
    {
        (Result, Out, IsCatchDropped) = (intent.Result, intent.Out, intent.OffersCatch);
        match.Engine.setCompulsaryCatch(intent.OffersCatch);
    }

    /// <summary>It is a miss until the bat touches the ball.</summary>
    public void ShotBegins()
    {
        UpdateWideBallResult();
        (Stage, Result) = (BattingStats.eInputTacken, BallResult.eMiss);
    }

    public void JudgeHit(bool isLofted, TimingStatus timing)
    {
        var isCaught = isLofted && Dismissals.IsLoftCaught(timing, _LoftShotManipulationData, match.GetCurrentRunRate());
        (Result, Out) = (BallResult.eHit, isCaught ? OutThroughResult.eOutThroughCatch : OutThroughResult.eNone);
        match.Engine.setCompulsaryCatch(isCaught);
    }

    /// <summary>Once a ball, and not again in its replay: the verdict has chance in it.</summary>
    public void JudgeMiss(bool playsAtIt)
    {
        if (isMissJudged || Result != BallResult.eMiss)
            return;
        isMissJudged = true;
        var mayBeLegBefore = Dismissals.MayBeLegBefore(bowled.AtStumps, Dismissals.IsBeforeStumps(match.StrikerX), playsAtIt);
        Out = mayBeLegBefore && IsWronglyGiven ? OutThroughResult.eOutThroughLBW : Dismissals.OfMiss(bowled.AtStumps, mayBeLegBefore);
    }

    /// <summary>The ball has gone past the batsman.</summary>
    public void JudgeWide()
    {
        UpdateWideBallResult();
        if (match.UserBats && Result == BallResult.eMiss && mIsBallCanbeWideForBatting)
            Result = BallResult.eWide;
    }

    /// <summary>Now and then the umpire errs, but only against a player who can still ask for a review.</summary>
    private bool IsWronglyGiven => bowled.BarelyMisses && match.Ball.willhitStumps && Dismissals.IsLBWOutPossible(bowled.AtStumps.PitchedAt)
        && match is { UserBats: true, Rules.IsInNets: false } && match.Engine.CEI_GetGamePlayBase() is IHasReviews { mDrs_Count_BattingTeam: > 0 };

    private void UpdateWideBallResult() => mIsBallCanbeWideForBatting &= Dismissals.IsWide(bowled.AtStumps, match.StrikerX * match.OffSide);
}
