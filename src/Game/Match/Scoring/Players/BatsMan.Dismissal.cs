namespace Game.Match;

/// <summary>How he was out, and how the scorecard writes it.</summary>
public sealed partial class BatsMan
{
    private Cricketer? secondFielder;

    public Cricketer? OutBowler { get; private set; }

    /// <summary>Who caught, threw or stumped; nobody for a substitute without a name.</summary>
    public Cricketer? OutAssociateFielder { get; private set; }

    /// <summary><see cref="YetToBat"/>, then <see cref="NotOut"/>, then how he was out.</summary>
    public string mOutStatus => HasBatted ? Describe(OutBowler?._Name, OutAssociateFielder?._Name, secondFielder?._Name) : YetToBat;

    /// <summary>Enters his dismissal, or that he retired hurt.</summary>
    /// <param name="ball">The ball that did it.</param>
    /// <param name="aOutAssociateBowlerId">Place of the bowler in his team.</param>
    /// <param name="aOutAssociateFielderId">Place of the fielder in his team; -1 for nobody or a substitute.</param>
    public void UpdateOutParameter(BallResultParameterStruct ball, int aOutAssociateBowlerId, int aOutAssociateFielderId)
    {
        mIsOut = ball.IsWicket;
        mOutresult = ball._Outresult;
        mOutBowlerId = aOutAssociateBowlerId;
        mOutAssociateFielderId = aOutAssociateFielderId;
        OutBowler = owner?.Fielder(mOutBowlerId);
        OutAssociateFielder = owner?.Fielder(mOutAssociateFielderId);
        secondFielder = owner?.Fielder(ball._SecondFielderId);
        if (!mIsOut || owner?.Card?.mScore is not { } score)
            return;
        mFallOfWicket = score.mWicket;
        mFallOfRun = score.mRun;
    }

    private string Describe(string? bowler, string? fielder, string? second) => mOutresult switch
    {
        OutResult.BOWLED => $"b {bowler}",
        OutResult.CATCH when mOutAssociateFielderId == mOutBowlerId => $"c & b {bowler}",
        OutResult.CATCH => $"c {fielder ?? "sub"} b {bowler}",
        OutResult.RUNOUT when fielder == null => "run out",
        OutResult.RUNOUT when second == null => $"run out ({fielder})",
        OutResult.RUNOUT => $"run out ({fielder}/{second})",
        OutResult.LBW => $"lbw b {bowler}",
        OutResult.STUMPING => $"st {fielder ?? "sub"} b {bowler}",
        OutResult.HIT_WICKET => $"hit wicket b {bowler}",
        OutResult.OBSTRUCTING_FIELD => "obstructing the field",
        OutResult.HIT_BALL_TWICE => "hit the ball twice",
        OutResult.HANDLED_BALL => "handled the ball",
        OutResult.TIMED_OUT => "timed out",
        OutResult.RETIRED_OUT => "retired out",
        OutResult.RETIRED_HURT => "retired hurt",
        OutResult.RETIRED_NOT_OUT => "retired not out",
        _ => NotOut,
    };
}
