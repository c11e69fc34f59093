using System.Globalization;

namespace Game.Match;

/// <summary>A historical match, from the moment at which the star takes over. A row of the table of such matches.</summary>
public sealed class LegendaryModeMatchData : MatchDataBase
{
    public int _LegendaryMatchID;
    public string _MatchDateTime = "";
    public string _MatchName = "";
    public string _MatchNameShort = "";
    public string _Description = "";
    public int _NonStrikerBatsMan;

    /// <summary>The cricketer who bowls first.</summary>
    public int _FirstBowlerId;
    public bool _IsBattingFirst;

    /// <summary>How old the star is.</summary>
    public RavloModelType _WhichRavlo;

    /// <summary>How the innings stands when the star takes over; what he has made already is beside it.</summary>
    public int _MatchStartScore;
    public int _WicketGone;
    public int _BallsPlayed;
    public int _RavloStartScore;
    public int _RavloStartballFaced;

    public string _OppenentTotalScore = "";
    public string _StadiumNameDisplay = "";
    public string _StadiumLocationDisplay = "";
    public string _MileStoneHighlight = "";

    /// <summary>What a win is worth.</summary>
    public int _ReputationPoint;
    public int _XP;
    public int _RewardGrindCurrency;

    /// <summary>The price in gems of each revive, and whether an advert pays for it instead.</summary>
    public int[] _ReviveGemsCount = [];
    public int[] _ReviveAdCount = [];
    public int _ReviveSubscriptionCount;
    public bool _WhiteBall;
    public int _MatchDifficulty;

    /// <summary>The target counts the runs that are still to come.</summary>
    public override int WinningTotal => _MatchStartScore + _TargetScore;

    public override int LastBall => _BallsPlayed + _BallsToPlay;

    /// <summary>Runs and balls, as in "8(12)".</summary>
    public string TargetText => string.Create(CultureInfo.InvariantCulture, $"{_TargetScore}({_BallsToPlay})");

    /// <summary>One run short is lost too.</summary>
    public override GameResult ResultAfter(GameRuleStruct innings) => base.ResultAfter(innings) is var result and not GameResult.TIE ? result : GameResult.LOST;

    public override bool IsTestMatch() => _IsTestMatch;

    public override TeamDataContainer? GetUserTeamInfo() => ProfileManager.Instance.IsLegendaryFtueCompleted()
        ? StaticGameData.Instance.GetTeamInfo(_PlayerTeamId, GameMode.LEGEND)
        : StaticGameData.Instance.GetFTUEMyTeamDataContainer();

    public override TeamDataContainer? GetOppoTeamInfo() => ProfileManager.Instance.IsLegendaryFtueCompleted()
        ? StaticGameData.Instance.GetTeamInfo(_OpponentTeamId, GameMode.LEGEND)
        : StaticGameData.Instance.GetFTUEOppTeamDataContainer();

    public DateTime GetMatchDateTimeObject() => DateTime.Parse(_MatchDateTime.Trim(), CultureInfo.InvariantCulture);
}

public enum RavloModelType
{
    Young,
    Prime,
    Senior,
    FTUE_Young,
}
