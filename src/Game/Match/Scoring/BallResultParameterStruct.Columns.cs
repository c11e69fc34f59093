namespace Game.Match;

/// <summary>The columns of the scorebook into which the runs of a ball go. Every figure of a match adds up these.</summary>
public partial record struct BallResultParameterStruct
{
    /// <summary>False for what the scorer enters between two balls: a penalty, a retirement.</summary>
    public readonly bool IsDelivery => _IsValidBall || _IsWide || _IsNoBall;

    public readonly bool CountsInOver => _IsValidBall && !_IsBonusBall;

    public readonly int OverLength => _BallsInOver > 0 ? _BallsInOver : CurrentOver.BallsInOver;

    /// <summary>Somebody is out; who retires hurt is not.</summary>
    public readonly bool IsWicket => _Isout && _Outresult is not (BatsMan.OutResult.RETIRED_HURT or BatsMan.OutResult.RETIRED_NOT_OUT);

    public readonly bool IsBowlersWicket => _Isout && _Outresult is BatsMan.OutResult.BOWLED or BatsMan.OutResult.CATCH
        or BatsMan.OutResult.LBW or BatsMan.OutResult.STUMPING or BatsMan.OutResult.HIT_WICKET;

    public readonly int BatRuns => _IsWide || _IsByesRun || _IsLegByeRun ? 0 : _Run;

    public readonly int WideRuns => _IsWide ? 1 + _Run : 0;

    public readonly int NoBallRuns => _IsNoBall ? 1 + _NoBallRun : 0;

    public readonly int ByeRuns => _IsByesRun && !_IsWide ? _Run : 0;

    public readonly int LegByeRuns => _IsLegByeRun && !_IsWide ? _Run : 0;

    public readonly int Extras => WideRuns + NoBallRuns + ByeRuns + LegByeRuns + _PenaltyRun;

    public readonly int Total => BatRuns + Extras;

    /// <summary>What the bowler is charged with: no byes, no penalties.</summary>
    public readonly int Conceded => BatRuns + WideRuns + NoBallRuns;
}
