namespace Game.Match;

/// <summary>A match of an event: the player's own eleven chases what the computer is said to have made.</summary>
public sealed class EventModeMatchData : MatchDataBase
{
    private const int Players = 11;

    // No side makes more than this many runs an over, give or take.
    private const float HighestRate = 30;
    private const float HighestRateMargin = 6;

    /// <summary>Matches of the event won in a row so far.</summary>
    public int _WinStreak;

    /// <summary>What the computer has made is drawn from it.</summary>
    public RandomSource Chance { get; init; } = RandomSource.Play;

    public override bool IsTestMatch() => _IsTestMatch;

    public override TeamDataContainer? GetUserTeamInfo() => mUserTeamContainer ??= PlayersTeam();

    public override TeamDataContainer? GetOppoTeamInfo() =>
        mAITeamContainer ??= TeamOf(_OpponentTeamId, GameMode.EVENT, isPlayers: false) is { } side ? WithoutOwn(side) : null;

    /// <summary>The better the computer bats against the player's bowling, and the longer his streak, the more it has made.</summary>
    public override void CalculateAIScore()
    {
        var advantage = Advantage();
        var rates = StaticGameData.Instance.GetAIScoreCalData(_WinStreak);
        var lowest = rates._MinRR * (100 + advantage) / 100;
        var highest = rates._MaxRR * (100 + advantage) / 100;
        var rate = lowest + (Chance.Unit() * (highest - lowest));
        var cap = HighestRate + (Chance.Unit() * HighestRateMargin);
        _TargetScore = (int)MathF.Round(Math.Min(rate, cap) * (_BallsToPlay / CurrentOver.BallsInOver));
    }

    // In percent of the computer's batting. A side that can't bat has the smallest one.
    private int Advantage()
    {
        var limits = StaticGameData.Instance.pEventModeGlobalData;
        var batting = (GetOppoTeamInfo()?.GetBattingStrength() ?? 0) / Players;
        var bowling = (GetUserTeamInfo()?.GetBowlingStrength() ?? 0) / Players;
        return batting == 0
            ? limits._AIScoreMinAdvantage
            : Math.Clamp((int)MathF.Round(100f * (batting - bowling) / batting), limits._AIScoreMinAdvantage, limits._AIScoreMaxAdvantage);
    }

    // Nobody bowls to himself: who plays for the player today makes room for another of the squad, of the same trade if there is one.
    private static TeamDataContainer WithoutOwn(TeamDataContainer side)
    {
        var own = ProfileManager.Instance.pUserData.pEventModeUserTeam;
        var reserves = side._TotalPlayerList.Except(side._PlayerList).Except(own).ToList();
        var others = side.Copy();
        others.SetCustomCricketerList([.. side._PlayerList.Select(InPlaceOf)]);
        return others;

        int InPlaceOf(int man)
        {
            if (!own.Contains(man) || reserves.Count == 0)
                return man;
            var reserve = reserves.OrderByDescending(one => TradeOf(one) == TradeOf(man)).First();
            reserves.Remove(reserve);
            return reserve;
        }

        static Cricketer.Mode? TradeOf(int id) => StaticGameData.Instance.GetCricketerInfo(id - 1, GameMode.EVENT)?._PlayingMode;
    }

    private static TeamDataContainer? PlayersTeam()
    {
        if (StaticGameData.Instance.GetTeamInfo(0, GameMode.EVENT) is not { } club)
            return null;
        var team = new TeamDataContainer
        {
            _TeamId = club._TeamId,
            _JersyId = club._JersyId,
            _FlagId = club._FlagId,
            _GameMode = GameMode.EVENT,
        };
        NameAfter(ProfileManager.Instance.GetUserName(), team);
        team.SetCustomCricketerList(ProfileManager.Instance.pUserData.pEventModeUserTeam);
        return team;
    }
}
