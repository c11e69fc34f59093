namespace Game.Match;

/// <summary>
/// A race: the player bats against the clock while a rival's innings goes on beside his own. Whoever starts the match
/// says here who the rival is and with whom both sides play; the match itself asks nobody else.
/// </summary>
public abstract class VersusMatchData : MatchDataBase
{
    /// <summary>As the first entry of the power play's overs: each side calls them itself, and the second entry says how many.</summary>
    private const int OnDemand = -1;

    private const string RivalsKit = "team_RIVAL";

    /// <summary>The rival plays now, in a game of his own, and his balls come from there. Otherwise his innings is made from its three totals.</summary>
    public bool _IsRivalLive;

    /// <summary>What the two players are called.</summary>
    public string _PlayerName = "";
    public string _RivalName = "";

    /// <summary>Cricketers in batting order. Unless they are a whole eleven, the team sends its own.</summary>
    public int[] _PlayerLineUp = [];
    public int[] _RivalLineUp = [];

    /// <summary>For whoever never comes to its end: what that has cost him.</summary>
    public LocalizationKey[] CostOfDefeat { get; set; } = [];

    /// <summary>As far as it has got. It begins anew with each match.</summary>
    public RivalInnings Rival { get; private set; } = new(0);

    public bool CallsPowerPlay => _PowerPlay is [OnDemand, ..];

    /// <summary>0 when the overs of the power play are fixed.</summary>
    public int PowerPlaysToCall => _PowerPlay is [OnDemand, var overs, ..] ? overs : 0;

    public override bool HasTarget => false;

    public override int WinningTotal => Rival.Runs + 1;

    /// <summary>The mode in whose table the teams stand.</summary>
    protected abstract GameMode Mode { get; }

    /// <summary>How the player's own innings has grown.</summary>
    public Pace Pace { get; private set; } = new(0);

    public void BeginRace() => (Rival, Pace) = (new RivalInnings(LastBall), new Pace(LastBall));

    /// <summary>Against somebody who plays now each game sees only its own part at once, so neither decides: it is told from outside.</summary>
    public override GameResult ResultAfter(GameRuleStruct innings)
    {
        var own = new RaceInnings(innings._TotalRun, innings._IsLastWicket || innings._ValidBallCnt >= LastBall);
        return !_IsRivalLive ? RaceResult.Of(own, Rival.ForResult) : own.IsOver ? GameResult.INNING_COMPLETE : GameResult.IN_PROGRESS;
    }

    public override TeamDataContainer? GetUserTeamInfo() => mUserTeamContainer ??= SideOf(_PlayerTeamId, _PlayerLineUp, _PlayerName, isPlayers: true);

    public override TeamDataContainer? GetOppoTeamInfo() => mAITeamContainer ??= SideOf(_OpponentTeamId, _RivalLineUp, _RivalName, isPlayers: false);

    /// <summary>Puts the side together on a copy: the table's team stays as it is.</summary>
    protected virtual TeamDataContainer? SideOf(int id, int[] lineUp, string player, bool isPlayers)
    {
        if (TeamOf(id, Mode, isPlayers)?.Copy() is not { } team)
            return null;
        if (Elevens.IsWhole(lineUp))
            team.SetCustomCricketerList(lineUp);

        // Nobody could tell two sides of one country apart on the field.
        if (!isPlayers && id == _PlayerTeamId)
            team._JersyId = RivalsKit;
        return team;
    }
}
