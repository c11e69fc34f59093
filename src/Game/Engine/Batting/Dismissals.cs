namespace Game.Engine;

/// <summary>What a delivery would do if nobody were in its way. Across the pitch everything counts towards the batsman's off side.</summary>
/// <param name="Hits">It would hit the stumps.</param>
/// <param name="PitchedAt">How far across it pitches.</param>
/// <param name="PassesAt">How far across it passes the stumps.</param>
/// <param name="MeetsPadAt">How far across it is when it comes to the batsman.</param>
public readonly record struct BallAtStumps(bool Hits, float PitchedAt, float PassesAt, float MeetsPadAt = 0);

/// <summary>The laws by which a ball costs the batsman his wicket, or the bowler a wide.</summary>
public static class Dismissals
{
    /// <summary>Half the width of the stumps, with half a ball on either side.</summary>
    public const float DrsPitchThrashHoldVal = 0.16f;

    /// <summary>Half the width within which a batsman stands before his stumps.</summary>
    private const float stumpXBound = 0.2f;

    /// <summary>How near to the body's middle a ball must pass to hit it.</summary>
    public const float BodyHalfWidth = 0.5f;

    private const float mMaxWideXRange = 1.3f;
    private const float mMinWideXRange = -0.15f;

    public static bool IsBeforeStumps(float batsman) => MathF.Abs(batsman) <= stumpXBound;

    /// <summary>Who plays at the ball is never leg before when it meets him outside off.</summary>
    public static bool MayBeLegBefore(in BallAtStumps ball, bool standsBeforeStumps, bool playsAtIt) =>
        standsBeforeStumps && !(playsAtIt && ball.MeetsPadAt > DrsPitchThrashHoldVal);

    public static OutThroughResult OfMiss(in BallAtStumps ball, bool mayBeLegBefore) =>
        !ball.Hits ? OutThroughResult.eNone
        : mayBeLegBefore && IsLBWOutPossible(ball.PitchedAt) ? OutThroughResult.eOutThroughLBW
        : OutThroughResult.eOutThroughBowled;

    /// <summary>Whether a lofted shot goes to hand. One that is timed perfectly never does.</summary>
    /// <param name="timing">How it was timed.</param>
    /// <param name="rule">The server's rule, if there is one: it goes by the run rate alone.</param>
    /// <param name="runRate">Of the side that bats.</param>
    public static bool IsLoftCaught(TimingStatus timing, LoftShotManipulation? rule, float runRate)
    {
        if (timing == TimingStatus.ePerfact)
            return false;
        if (rule != null)
            return runRate >= rule.CurrentRunRate && RandomSource.Play.Range(0, 100) <= rule.Probability;
        var chances = StaticGameData.Instance.pGlobalDataInstance;
        return RandomSource.Play.Range(0, 101) <= (timing is TimingStatus.eEarly or TimingStatus.eLate
            ? chances._CatchOutProbabilityForEarlyLate
            : chances._CatchOutProbabilityForTooEarlyTooLate);
    }

    /// <summary>A ball isn't wide when the batsman has stepped across to where it is.</summary>
    public static bool IsWide(in BallAtStumps ball, float batsman) =>
        ball.PassesAt > mMaxWideXRange ? batsman <= ball.PassesAt : ball.PassesAt < mMinWideXRange && batsman >= ball.PassesAt;

    /// <summary>A wide that doesn't even hit him: nobody could ask of a batsman that he gets there.</summary>
    public static bool IsOutOfReach(in BallAtStumps ball, float batsman) =>
        IsWide(ball, batsman) && MathF.Abs(ball.PassesAt - batsman) > BodyHalfWidth;

    /// <summary>Pitched outside leg never is; a ball from outside off may have turned enough.</summary>
    public static bool IsLBWOutPossible(float pitchedAt) =>
        pitchedAt >= -DrsPitchThrashHoldVal && (pitchedAt <= DrsPitchThrashHoldVal || RandomSource.Play.Range(0, 2) == 0);
}
