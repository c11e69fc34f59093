/*
 * Turns the state of events, matches and milestones into analytics calls, and changes nothing
 * itself. FactsOf describes a live tournament for the facts that EventFrameworkManager provides;
 * the other methods each report one moment, from the start of a match to the reward of a
 * milestone. Several values often share one string, joined by dots, so their order within it is
 * part of the report's format.
 */
using Game.Match;
using Game.Services;
using static Game.Match.MatchStats.EStatType;

namespace Game.Events;

/// <summary>What the analytics hear of event matches.</summary>
internal static class EventReports
{
    private static ProfileManager Player => ProfileManager.Instance;

    /// <summary>
    /// The seconds come from TimeLeft, which adds ten seconds of grace: an event that ends in 60
    /// seconds is reported with 70. For one that is past they are negative.
    /// </summary>
    public static LiveTournamentFacts FactsOf(EventData live)
    {
        var first = live.Config.mEventRewardList.FirstOrDefault()?._RewardBlockList ?? [];
        return new(
            live.Config.liveTournamentEventData.teamType, live.mEventId, live.mEventName, [.. live.Config.mEventDetailData._TeamIds.Select(static id => $"{id}")],
            live.mEventType == EventTypeEnum.eCurrent, (long)live.TimeLeft.TotalSeconds, Share(RewardTypeEnum.eGrind), Share(RewardTypeEnum.ePremium), Share(RewardTypeEnum.eXp));

        // Adds up the blocks of one kind in the first reward entry: two coin blocks of 100 and 50
        // give 150, and no block gives 0.
        int Share(RewardTypeEnum kind) => first.Where(block => block._Type == kind).Sum(static block => block._Value);
    }

    /// <summary>
    /// Needs the decided match to be still the player's current one, since the target and the
    /// opponent are read from there and not from the result.
    /// </summary>
    public static void MatchEnded(EventMatchResult earned, string loseReason)
    {
        var (played, stats, progress) = (earned.Event, earned.Stats, earned.Event.Progress);
        var match = Player.mCurrPlayingMatchData!;
        var name = earned.Result switch { GameResult.WON => "Win", GameResult.LOST => "Lose", _ => "Draw" };
        var board = $"{played.mEventId}.{played.mEventId}";
        // The stats count the wickets that are left, the report wants those that fell: with ten in
        // an innings and 7 saved, it says 3.
        var (balls, wickets) = (stats.GetMatchStat(BALLS_PLAYED), Matchscore.WicketsOfAnInnings - stats.GetMatchStat(WICKETS_SAVED));
        AnalyticsEvent.Legendary_CenturiesEvent(
            earned.Streak, played.mEventId, stats.GetMatchStat(CENTURIES), stats.GetMatchStat(HALF_CENTURIES), balls, 0, stats.GetMatchStat(FOURRUNS), stats.GetMatchStat(SIXRUNS),
            "Live_Event", $"{GameDifficulty.NOT_DEFINED}", 0, 0, 0, 0, 0);
        AnalyticsEvent.EventModeMatchEnd(
            board, $"{match.GetOppoTeamInfo()?._TeamId}", $"{balls}.{wickets}", earned.Result == GameResult.LOST ? loseReason : "",
            $"{earned.Milestones.Total}.{earned.Milestones.IsDoubled}.{played.MilestoneAchieved}", $"{progress._WinStreakCnt}.{earned.Trophies.Total}",
            $"{earned.Trophies.Total}.{progress._TrophyCnt}", name, $"{Player.GetUserLevel()}", earned.Xp, 0, 0, 0, earned.Coins);
        AnalyticsEvent.EventModeMatchEndDetailEvent(
            board, match._TargetScore, stats.GetMatchStat(TOTAL_RUNS), balls, wickets, stats.GetMatchStat(BALL_MISSED), stats.GetMatchStat(POWER_SHOT),
            stats.GetMatchStat(FOURRUNS), stats.GetMatchStat(SIXRUNS), name, 0, 0, 0, 0, 0);
        // A match without coins sends no currency event.
        if (earned.Coins > 0)
            AnalyticsEvent.FBEarnIngameCurrencyEvent("coins", earned.Coins, earned.Result == GameResult.WON ? "LE_match_win" : "LE_match_draw");
    }

    /// <summary>
    /// Must run while the match has both its teams, as their strengths and card rarities are read
    /// without a check. A chase of 25 off 30 balls is reported as "25.30".
    /// </summary>
    public static void MatchStarts(EventData played, EventModeMatchData match, bool isVideoChosen)
    {
        var (own, other) = (match.GetUserTeamInfo()!, match.GetOppoTeamInfo()!);
        AnalyticsEvent.EventModeMatchStart(
            $"{played.mEventId}.{played.mEventId}", $"{match._OpponentTeamId}", $"{own.GetBattingStrength()}.{own.GetBowlingStrength()}", $"{other.GetBattingStrength()}.{other.GetBowlingStrength()}",
            $"{own.GetRarityCount(Cricketer.Rarity.LEGENDARY)}.{own.GetRarityCount(Cricketer.Rarity.RARE)}", $"{own.GetRarityCount(Cricketer.Rarity.UNCOMMON)}.{own.GetRarityCount(Cricketer.Rarity.COMMON)}",
            $"{played.Progress._WinStreakCnt}.{played.Booster.EBoosterState == BoosterState.ACTIVATED}", $"{match._TargetScore}.{match._BallsToPlay}", $"{Player.GetUserLevel()}", isVideoChosen);
    }

    /// <summary>
    /// The ladder knows just the event's id, so the booster is looked up among the running events.
    /// If the event isn't found there, the comparison with null gives false and the booster counts
    /// as not active.
    /// </summary>
    public static void MilestoneReached(MilestoneLadder of) => AnalyticsEvent.EventMilestoneAchieved(
        of.EventId, of.Reached, (int)of.Progress._mileStonePoints, EventFrameworkManager.Instance.GetEventDataFromId(of.EventId)?.Booster.EBoosterState == BoosterState.ACTIVATED, of.Reached);

    /// <summary>
    /// Sends two events for each reward, so a milestone that gives three things is reported six
    /// times.
    /// </summary>
    public static void MilestoneRewarded(MilestoneLadder of, List<MilestoneRewards> rewards)
    {
        foreach (var reward in rewards)
        {
            var kind = StaticGameData.Instance.GetRewardType(reward.milestoneRewards);
            // The amount goes into the column of its own currency: 200 coins give 200 and 0. A
            // reward of another kind leaves both at 0 and shows just in the general count.
            var (coins, gems) = (kind == RewardTypeEnum.eGrind ? reward.rewardCounts : 0, kind == RewardTypeEnum.ePremium ? reward.rewardCounts : 0);
            AnalyticsEvent.MilestoneRewarded(of.EventId, of.Reached, $"{kind}", $"{kind}", reward.rewardCounts, 0, 0, 0, coins, gems, 0);
            AnalyticsEvent.FBEarnIngameCurrencyEvent($"{kind}", reward.rewardCounts, "LE_Milestone_Reward");
        }
    }
}
