using Game.Match;
using static Game.Data.TournamentEconomyHandler;

namespace Game.Modes;

/// <summary>What a quick match or a tournament's match pays, line by line.</summary>
public readonly record struct MatchReward(Earnings Result, Earnings Difficulty, Earnings Overs, Earnings Autoplay)
{
    private const int TicketsInPlaceOfNone = 100;

    public Earnings Total => Result + Difficulty + Overs + Autoplay;

    /// <summary>It was given up in its first innings or came too late, and there is nothing to double.</summary>
    public bool IsForNothing => Result == default;

    /// <summary>What an advertisement adds: the same again, but never a loss.</summary>
    public Earnings Bonus => new(Math.Max(0, Total.Xp), Total.Tickets > 0 ? Total.Tickets : TicketsInPlaceOfNone);

    /// <summary>It takes no more tickets than that.</summary>
    public MatchReward Within(int tickets) => this with { Autoplay = Autoplay with { Tickets = Autoplay.Tickets - Math.Min(0, tickets + Total.Tickets) } };

    /// <summary>
    /// Giving up mustn't be the quickest way to earn: in the first innings it pays nothing, later the bare defeat. Nor does it save
    /// the tickets that an auto-played defeat takes.
    /// </summary>
    public MatchReward GivenUp(bool isFirstInnings)
    {
        var bare = this with { Difficulty = default, Overs = default };
        return isFirstInnings ? new(default, default, default, new(0, Math.Min(0, bare.Total.Tickets))) : bare;
    }

    /// <summary>Who lets the computer play for him earns XP only by the last line. It takes tickets away, but a win never costs any.</summary>
    public static MatchReward Of(IReadOnlyList<MatchRewards> rows, bool isWon, GameDifficulty difficulty, GameOvers overs, bool isAutoplayed)
    {
        var reward = new MatchReward(
            ByHand(MatchRewardsIds.MatchResult),
            difficulty is >= GameDifficulty.EASY and <= GameDifficulty.HARD ? ByHand(MatchRewardsIds.DifficultyBonusEasy + (int)difficulty) : default,
            Enum.IsDefined(overs) ? ByHand(MatchRewardsIds.OversBonus2Overs + (int)overs) : default,
            Row(isAutoplayed ? MatchRewardsIds.Autoplaybonus : MatchRewardsIds.NonAutoplaybonus));
        return isWon ? reward.Within(0) : reward;

        Earnings ByHand(MatchRewardsIds id) => isAutoplayed ? Row(id) with { Xp = 0 } : Row(id);

        Earnings Row(MatchRewardsIds id) => rows.ElementAtOrDefault((int)id) switch
        {
            null => default,
            var row when isWon => new(row.MatchWinXP, row.MatchWinTickets),
            var row => new(row.MatchLostXP, row.MatchLostTickets),
        };
    }
}
