/*
 * Turns the events of a season's match into analytics calls: points, match making, start, end,
 * tickets, wager and streak. Match number, streak and kind of match are read from the player's
 * record and current mode at the moment of the call, so it matters whether a report is sent before
 * or after the record changes. What a finished match has brought comes from its PvpMatchResult
 * instead.
 */
using Game.Match;
using Game.Services;
using static Game.Match.MatchStats.EStatType;

namespace Game.Pvp;

/// <summary>What the analytics hear of the season.</summary>
internal static class PvpReports
{
    private const string LeagueTicket = "League_ticket";
    private const string ChampionsTicket = "Champions_League_ticket";

    private static ProfileManager Player => ProfileManager.Instance;

    private static PvpModeGWData Record => StaticGameData.Instance.GetPvpModeData().GetPvpModeGwData();

    private static GamePVPMode Kind => Player.mCurrPVPGameMode;

    /// <summary>
    /// PvpMatchResult.Begin raises the count only after its PRE_RESULT report. For his first match
    /// that report carries 0, and the one at the end 1.
    /// </summary>
    private static string Match => $"{Record._CurrentMatchCount}";

    /// <summary>
    /// Empty in a match with a wager, which has no streak. The same holds for Streak.
    /// </summary>
    private static string Series => Kind == GamePVPMode.CHAMP_PVP ? "" : $"{Record.GetWinStreakSlot()}";

    private static string Streak => Kind == GamePVPMode.CHAMP_PVP ? "" : $"{Record.GetWinStreakModulus(false)}";

    public static void PointsAreCounted(PvpSeasonData season, PvpSeasonMMData rival, GameResult result, string state)
    {
        var (settings, league, own) = (StaticGameData.Instance.mPvpModeGlobalData, Record._CurrentLeague, PvpTeam.Rating);
        // The rival's result mirrors his: a win is the other's defeat, and a tie is a tie for
        // both.
        var others = result switch { GameResult.WON => GameResult.LOST, GameResult.LOST => GameResult.WON, _ => result };
        // Points are worked out for both sides, the rival's with the ratings swapped but in the
        // player's league. If he wins with 80 against 100, the second call is a defeat with 100
        // against 80. A defeat is reported with its full points, while Begin takes no more than he
        // has. Leagues count from 1, hence the index league - 1.
        AnalyticsEvent.PVP_CaculateLeaguePtsEvent(
            Match, season.mSeasonId, Series, Streak, state, settings._PvpModeScoreSpreadWin[league - 1], settings._PvpModeScoreSpreadLoss[league - 1],
            settings._PvpModeTeamRatingBracket[league - 1], settings._LPReductionFactor[league - 1], (float)own, (float)rival.team_rating, false, false,
            PvpPoints.Of(result, league, own, rival.team_rating), PvpPoints.Of(others, league, rival.team_rating, own), result, Kind);
    }

    /// <summary>
    /// The last value is the wager of his league, and 0 in a match without one.
    /// </summary>
    public static void MatchMakingBegins(PvpSeasonData season) => AnalyticsEvent.PvpMatchStartEvent(
        Match, season.mSeasonId, Series, Streak, Kind, 0, Kind == GamePVPMode.CHAMP_PVP ? StaticGameData.Instance.mPvpModeGlobalData._PvpModeWagerBase[Record._CurrentLeague - 1] : 0);

    /// <param name="spent">Gems for other opponents.</param>
    public static void MatchBegins(PvpSeasonData season, PvpSeasonMMData rival, int refreshes, int spent)
    {
        // Ids that yield no card are dropped here, so the counts below can add up to less than the
        // line-up.
        var cards = PvpTeam.LineUp.Select(Player.GetCrickterCardInfo).OfType<CricketerCard>().ToList();
        var owned = cards.Count(static card => card.IsOwnedByUser());
        // The two counts after the rarities split the same cards into those that he doesn't own
        // and those that he does.
        AnalyticsEvent.PvpMatchMakingEvent(
            Match, season.mSeasonId, $"{rival.teamId}", refreshes, Record._CurrentTeamBattingStrength, Record._CurrentTeamBowlingStrength, rival.battingStrength, rival.bowlingStrength,
            Of(Cricketer.Rarity.LEGENDARY), Of(Cricketer.Rarity.RARE), Of(Cricketer.Rarity.UNCOMMON), Of(Cricketer.Rarity.COMMON), cards.Count - owned, owned, Kind, spent, 0);
        if (spent > 0)
            AnalyticsEvent.FBSpendIngameCurrencyEvent("Pvp_Match_Start", "gems", spent);

        // Counts within the cards gathered above, and relies on each of them having its
        // pCricketer.
        int Of(Cricketer.Rarity rarity) => cards.Count(card => card.pCricketer!._Rarity == rarity);
    }

    /// <summary>
    /// Needs the result that Book returns, with the record already booked: Series and Streak then
    /// show the state after the match, not before it.
    /// </summary>
    public static void MatchEnded(PvpSeasonData season, PvpMatchResult result, string loseReason)
    {
        var stats = result.Stats;
        var (balls, fours, sixes) = (stats.GetMatchStat(BALLS_PLAYED), stats.GetMatchStat(FOURRUNS), stats.GetMatchStat(SIXRUNS));
        var (halves, hundreds) = (stats.GetMatchStat(HALF_CENTURIES), stats.GetMatchStat(CENTURIES));
        // Points has no sign. A defeat that takes 8 of 100 is reported as 8 points with 92 left,
        // and only the result tells that they were lost.
        AnalyticsEvent.PvpMatchEndEvent(
            Match, season.mSeasonId, Series, Streak, $"{result.Rival.teamId}", balls, stats.GetMatchStat(WICKETS_SAVED), loseReason, stats.GetMatchStat(TOTAL_RUNS),
            result.Points, result.PointsAfter, result.Result, Kind, 0, result.Coins);
        AnalyticsEvent.PvpMatchEndDetailsEvent(
            Match, season.mSeasonId, Series, Streak, stats.GetMatchStat(BOOSTER_BONUS_BALL), stats.GetMatchStat(BOOSTER_DOUBLE_SCORE), stats.GetMatchStat(BOOSTER_FREE_HIT),
            halves, hundreds, stats.GetMatchStat(BALL_MISSED), stats.GetMatchStat(POWER_SHOT), fours, sixes, result.Result, Kind, 0, result.Coins);
        AnalyticsEvent.Legendary_CenturiesEvent(
            Record._CurrentMatchCount, season.mSeasonId, hundreds, halves, balls, 0, fours, sixes, $"{Kind}", $"{GameDifficulty.NOT_DEFINED}", 0, 0, 0, 0, 0);
        // A defeat and a match with a wager bring no tickets, so what isn't a win here is a tie.
        // The cost of 0 serves only to read the balance, which Book has already raised.
        if (result.ChampionTickets > 0)
            AnalyticsEvent.EarnedLeagueTicketEvent(
                Record._CurrentMatchCount, season.mSeasonId, ChampionsTicket, result.Result == GameResult.WON ? "PvpMode_Win" : "PvpMode_Draw", result.ChampionTickets,
                new Cost(RewardTypeEnum.eChampionTicket, 0).Balance);
        // One event for each reward. The list is empty unless a win without a wager has reached a
        // step that pays.
        foreach (var reward in result.StreakRewards)
            AnalyticsEvent.FBEarnIngameCurrencyEvent($"{reward.iRewardType}", reward.iRewardCnt, "Win_Streak_Reward");
        // Coins come only from a wager, and a defeat brings none, so here too the other case is a
        // tie, which returns the base wager.
        if (result.Coins > 0)
            AnalyticsEvent.FBEarnIngameCurrencyEvent("coins", result.Coins, result.Result == GameResult.WON ? "Champions_PvpMode_Win" : "Champions_PvpMode_Draw");
    }

    /// <param name="away">Seconds.</param>
    public static void AbsenceHasLost(PvpSeasonData season, double away) => AnalyticsEvent.PVP_Interruption_Event(
        Match, season.mSeasonId, Series, Streak, "POST", away, StaticGameData.Instance.mPvpModeGlobalData._PvpModeInactiveTimeAllowed, GameResult.LOST, Kind);

    /// <summary>
    /// The balance is read at the call, so it shows what is left only when the tickets are taken
    /// before.
    /// </summary>
    public static void TicketsSpent(PvpSeasonData season, int count) =>
        AnalyticsEvent.SpendLeagueTicketEvent(Record._CurrentMatchCount, season.mSeasonId, LeagueTicket, "Pvp_Match_Enter", count, new Cost(RewardTypeEnum.eLeagueTicket, 0).Balance);

    /// <summary>
    /// A wager costs two currencies and makes two events: the tickets with their remaining balance,
    /// the coins with the amount alone.
    /// </summary>
    public static void WagerPaid(PvpSeasonData season, int tickets, int coins)
    {
        AnalyticsEvent.SpendLeagueTicketEvent(
            Record._CurrentMatchCount, season.mSeasonId, ChampionsTicket, "Champions_Pvp_Match_Enter", tickets, new Cost(RewardTypeEnum.eChampionTicket, 0).Balance);
        AnalyticsEvent.FBSpendIngameCurrencyEvent("Champions_Pvp_Match_Enter", "coins", coins);
    }

    public static void TicketsWatched(PvpSeasonData season, int count)
    {
        // The advertisement itself pays no gems or coins; the tickets that it brings are told by
        // the next event.
        AnalyticsEvent.AdWatchedEvent("League_Ticket", gems: 0, coins: 0);
        AnalyticsEvent.EarnedLeagueTicketEvent(
            Record._CurrentMatchCount, season.mSeasonId, LeagueTicket, "Pvp_Winstreak_Watch_Ad", count, new Cost(RewardTypeEnum.eLeagueTicket, 0).Balance);
    }

    /// <summary>
    /// Reported twice, once as a saved streak with its price and once as gems spent. Belongs after
    /// a Secure that returned true, since a refused one costs nothing.
    /// </summary>
    public static void StreakSecured(PvpSeasonData season, int gems)
    {
        AnalyticsEvent.PvPWinstreakSecureEvent(Record._CurrentMatchCount, season.mSeasonId, gems, 0);
        AnalyticsEvent.FBSpendIngameCurrencyEvent("Win_Streak_Secure", "gems", gems);
    }
}
