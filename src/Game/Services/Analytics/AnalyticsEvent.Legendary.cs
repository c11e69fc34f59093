/*
 * Reports legendary matches from entry to result, together with revives, dismissals, set rewards,
 * practice and the offline league. The legendary reports take much of their content from shared
 * state, namely the current match, the profile and the static game data, so they describe whatever
 * is current when they are called. The practice and offline league methods rely on their arguments
 * for the match details. Each method sends a line of positional fields, and a revive also goes out
 * as a currency spend.
 */
using Game.Match;
using static Game.Services.PlayerFacts;

namespace Game.Services;

/// <content>The legendary matches, the nets and the offline league.</content>
public static partial class AnalyticsEvent
{
    public static void MatchStartEvent(string difficulty, bool hasWatchedAd)
    {
        var match = LegendaryMatch;
        // Without a current match both names are null and the text shrinks to " Vs ", while the
        // target and balls below are null as well.
        var teams = $"{match?.GetUserTeamInfo()?._JsersyDisplayName} Vs {match?.GetOppoTeamInfo()?._JsersyDisplayName}";
        // Four values fill fields 1 to 4 and the difficulty goes to 7, leaving 5 and 6 without a
        // value. Gems are reported only when an ad was watched, otherwise as 0.
        Line("Legend_Match_Start", LegendaryMatchId, match?._TargetScore, match?._BallsToPlay, teams).At(7, difficulty)
            .Level().Source(hasWatchedAd).AllBalances(new(Gems: hasWatchedAd ? Global._RewardAmountAfterWatchAdLegendary : 0)).Send();
    }

    public static void MatchEndEvent(
        int runs, int balls, string lossReason, int fours, int sixes, int missed, int powerShots, string result, string difficulty)
    {
        // The winnings come from the profile's current result and not from the arguments, so those
        // values must already belong to this match when the method is called. A missing profile
        // falls back to the default value.
        var won = Profile?.pUserData ?? default;
        var revives = StaticGameData.Instance.OfPlayer.mLastLegendryModeReviveCount;
        Line("Legend_Match_End", LegendaryMatchId, runs, balls, lossReason, revives, $"{missed}.{powerShots}", $"{fours}.{sixes}.{difficulty}", result)
            .Level().Source().AllBalances(new(won.mCurrentReultXP, won.mCurrentReultRP, 0, won.mCurrentReultGrindCurrency, won.mCurrentReultPremiumCurrency)).Send();
    }

    public static void MatchReviveEvent(int runsLeft, int ballsLeft, string decision, string source, int gems)
    {
        Line("Revive_PopUp", LegendaryMatchId, runsLeft, ballsLeft, Profile?.pUserData.pReviveCount, decision, source)
            .Level().Sink().Balances(new(Gems: gems)).Send();
        // Reports the same gems a second time as a currency spend, under the same name as the line
        // above, so a rename has to cover both.
        FBSpendIngameCurrencyEvent("Revive_PopUp", "Gems", gems);
    }

    public static void PlayerOutEvent(
        string ball, string outType, string loseReason = "", string region = "", string shot = "", string timing = "", string hitZone = "") =>
        Line("Player_out", LegendaryMatchId, ball, outType, loseReason, region, shot, timing, hitZone).Level().Send();

    /// <summary>
    /// Half centuries come before centuries, so 3 halves and 1 century read 3/1. In a room the
    /// match key is left empty, and in a quick match the standing is rank and level instead of
    /// level alone.
    /// </summary>
    public static void Legendary_CenturiesEvent(
        int matchId, string leagueId, int centuries, int halfCenturies, int balls, int revives, int fours, int sixes, string modeName,
        string difficulty, int xp, int rp, int eventTickets, int coins, int gems) =>
        Line("Legendary_Centuries", IsInRoom ? "" : $"{matchId}.{leagueId}", $"{halfCenturies}/{centuries}", balls, revives, $"{fours}.{sixes}", modeName, difficulty)
            .Standing(Mode.IsQuickMatch() ? $"{Rank}.{Level}" : Level).AllBalances(new(xp, rp, eventTickets, coins, gems)).Send();

    public static void SetRewardEvent(int setIndex, string kind, string reward, int quantity)
    {
        var set = StaticGameData.Instance.mList_LegendarySetOfMatchesData.ElementAtOrDefault(setIndex);
        // An index outside the list gives no set, and each count is then 0. The balances come from
        // these counts in the set's data, whereas the quantity argument only fills a field of the
        // line.
        int Count(int item) => set?.GetRewardItemCnt(item) ?? 0;
        var earned = new Earned(
            Count(Global._StoreItemIdForXP), Count(Global._StoreItemIdForRP), Count(Global._StoreItemIdForEventTicket),
            Count(Global._StoreItemIdForGrindCurrency), Count(Global._StoreItemIdForPremiumCurrency));
        // The index counts from zero and the report from one, so index 0 is sent as set 1.
        Line("Set_Reward", setIndex + 1, kind, reward, quantity).Level().Source().Balances(earned).Send();
    }

    public static void ForFeitEvent(string choice, int rp)
    {
        var match = LegendaryMatch;
        Line("Forefit_Match_PopUp", choice, LegendaryMatchId, match?._TargetScore, match?._BallsToPlay, I2Utility.GetTermValue(match?._MatchName ?? ""))
            .Level().Balances(new(Rp: rp)).Send();
    }

    public static void MatchEnter(int matchIndex, string match, string difficulty, GameMode mode) =>
        Line("Match_Enter", matchIndex + 1, match, difficulty, mode).Level().Balances().Send();

    public static void PracticeMatchStartEvent(string hand, string bowler, string region) =>
        Line("Practice_Match_Start", hand, bowler, region).Level().Send();

    public static void OfflineLeagueMatchStart(int matchId, string ownTeam, string opponent, int target) =>
        Line("OfflineLeague_Match_Start", matchId, $"{ownTeam}.{opponent}", target).Level().Send();

    /// <summary>
    /// Five values go into the line first, so the remaining three must start at field 6, which puts
    /// the result in field 8.
    /// </summary>
    public static void OfflineLeagueMatchEnd(
        int matchId, string ownTeam, string opponent, int target, int runs, int balls, int wickets, string lossReason, int missed, int powerShots,
        int fours, int sixes, string result) =>
        Line("OfflineLeague_Match_End", matchId, $"{ownTeam}.{opponent}", $"{target}.{runs}", $"{balls}.{wickets}", lossReason)
            .From(6, [$"{missed}.{powerShots}", $"{fours}.{sixes}", result]).Level().Send();

    public static void OfflineLeagueForefitMatch_PopUp(string choice, int matchId, int target, int balls) =>
        Line("OfflineLeague_Forefit_Match_PopUp", choice, matchId, target, balls).Level().Send();
}
