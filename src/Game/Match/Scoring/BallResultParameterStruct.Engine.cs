using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Match;

/// <summary>Reading a ball from what the delivery engine says of it.</summary>
public partial record struct BallResultParameterStruct
{
    public void Reset() => this = BetweenBalls;

    public void UpdateResult(
        int aThisBallRun,
        CEI_RUNSTATE aCurrRunState,
        CEI_OUTSTATE aCurrOutState,
        bool aPowerShot,
        bool aIsMissed,
        CEI_NOBALL_STATUS aCurrExtraRunState,
        int aMultiplierBoost,
        bool aIsBonusBall,
        bool IsFreeHit)
    {
        Reset();

        // A cancelled run stands at -1 until the batsmen are back.
        _ThisBallRun = Math.Max(0, aThisBallRun);
        _IsFour = aCurrRunState == CEI_RUNSTATE.FOURRUNS;
        _IsSix = aCurrRunState == CEI_RUNSTATE.SIXRUNS;
        _IsNoBall = aCurrExtraRunState == CEI_NOBALL_STATUS.NO_BALL;
        _IsWide = aCurrRunState == CEI_RUNSTATE.RUNSTATE_WIDE && !_IsNoBall;
        _IsValidBall = !_IsWide && !_IsNoBall;

        // A ball over the rope is dead, so nobody can be run out on it.
        _Outresult = (_IsFour || _IsSix) && aCurrOutState == CEI_OUTSTATE.OUTRUNOUT ? BatsMan.OutResult.NOT_OUT : KindOf(aCurrOutState);
        _Isout = _Outresult != BatsMan.OutResult.NOT_OUT;
        _Run = RunsOf(aCurrRunState, _Outresult, _ThisBallRun);

        if (!_IsValidBall)
            return;
        _IsMissed = aIsMissed;
        _IsPowerShot = aPowerShot && !aIsMissed;
        _IsBonusBall = aIsBonusBall;
        _IsFreeHit = IsFreeHit;
        _IsDoubleScore = aMultiplierBoost > 1;
        _Run *= aMultiplierBoost;
    }

    /// <summary>What the engine's run state is worth. Run out or off a wide, the runs completed count.</summary>
    internal static int RunsOf(CEI_RUNSTATE state, BatsMan.OutResult dismissal, int completed) => state switch
    {
        _ when dismissal == BatsMan.OutResult.RUNOUT => completed,
        CEI_RUNSTATE.RUNSTATE_WIDE => completed,
        CEI_RUNSTATE.ONERUN => 1,
        CEI_RUNSTATE.TWORUNS => 2,
        CEI_RUNSTATE.THREERUNS => 3,
        CEI_RUNSTATE.FOURRUNSRUNNING or CEI_RUNSTATE.FOURRUNS => 4,
        CEI_RUNSTATE.FIVERUNSRUNNING or CEI_RUNSTATE.FIVERUNS => 5,
        CEI_RUNSTATE.SIXRUNS => 6,
        _ => 0,
    };

    // The two lists of kinds begin in another order. What the engine doesn't know has one number in both.
    private static BatsMan.OutResult KindOf(CEI_OUTSTATE state) => state switch
    {
        CEI_OUTSTATE.OUTCATCH => BatsMan.OutResult.CATCH,
        CEI_OUTSTATE.OUTBOWLED => BatsMan.OutResult.BOWLED,
        _ => (BatsMan.OutResult)state,
    };
}
