namespace Game.Engine;

/// <summary>What the ball tracking finds of a ball on the pad, and what follows for the decision and the review.</summary>
public readonly record struct LbwFinding(eDrsPitchingState Pitching, eDrsStumpHittingState Wickets)
{
    /// <summary>Further from the middle stump than this, the ball only clips the wicket.</summary>
    private const float DrsStumpHitThrashHoldVal = 0.13f;

    private bool IsPitchedFairly => Pitching is eDrsPitchingState.InLine or eDrsPitchingState.OutsideOff;

    public bool IsUmpiresCall => IsPitchedFairly && Wickets == eDrsStumpHittingState.UmpireDecision;

    /// <summary>Of a ball pitched outside leg nobody asks where it would have gone.</summary>
    public static LbwFinding Of(in BallAtStumps ball) => ball.PitchedAt < -Dismissals.DrsPitchThrashHoldVal
        ? new LbwFinding(eDrsPitchingState.OutsideLegStump, eDrsStumpHittingState.None)
        : new LbwFinding(
            ball.PitchedAt <= Dismissals.DrsPitchThrashHoldVal ? eDrsPitchingState.InLine : eDrsPitchingState.OutsideOff,
            !ball.Hits ? eDrsStumpHittingState.Missing
            : MathF.Abs(ball.PassesAt) <= DrsStumpHitThrashHoldVal ? eDrsStumpHittingState.Hitting
            : eDrsStumpHittingState.UmpireDecision);

    /// <summary>Where the tracking doesn't say, the umpire's decision stands.</summary>
    public bool IsOut(bool wasGivenOut) =>
        Pitching != eDrsPitchingState.OutsideLegStump && Wickets != eDrsStumpHittingState.Missing && (Wickets == eDrsStumpHittingState.Hitting || wasGivenOut);

    /// <summary>A side keeps its review when it was right, or the ball was too close to call.</summary>
    public bool IsRetained(bool wasGivenOut) => IsUmpiresCall || IsOut(wasGivenOut) != wasGivenOut;
}
