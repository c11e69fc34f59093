/*
 * Works out what an event match has earned and writes it to the player's profile. Of reads the
 * progress, booster and end of the event as they stand before the match is booked, so it has to
 * run before Book. Book then adds the result to the stored progress, wallet, XP, leaderboard and
 * profile counters inside one Player.Together. As it adds to what is stored, it must be called
 * once per match; afterwards the result only serves as data for display.
 */
using System.Globalization;
using Game.Match;
using static Game.Match.MatchStats.EStatType;

namespace Game.Events;

/// <summary>What a decided match of an event has brought. It is worked out and booked at the decision; the screens only show it.</summary>
public sealed record EventMatchResult
{
    public required GameResult Result { get; init; }

    public required EventData Event { get; init; }

    public required MatchStats Stats { get; init; }

    public required MilestonePoints Milestones { get; init; }

    /// <summary>Wins in a row, this match included.</summary>
    public required int Streak { get; init; }

    /// <summary>The event was over before the match: it brings no trophies.</summary>
    public bool IsTooLate { get; init; }

    /// <summary>How the trophies add up; only a win has any.</summary>
    public TrophyCount Trophies { get; init; }

    public int Coins => BaseCoins + StreakCoins;

    public int BaseCoins { get; init; }

    public int StreakCoins { get; init; }

    public int Xp { get; init; }

    public int BaseXp { get; init; }

    public static EventMatchResult Of(EventData played, ScoreCard card, MatchDataBase match, GameResult result)
    {
        var stats = new MatchStats(card);
        // Wins in a row before this match; the shares below are taken from it, not from the streak
        // that this win makes.
        var streak = played.Progress._WinStreakCnt;
        var (trophyShare, coinShare) = played.Multipliers(streak);
        var rewards = played.Config.mMatchRewardData;
        var hasWon = result == GameResult.WON;
        var hasLost = result == GameResult.LOST;
        // From a streak of 3, a win makes 4, a loss 0, and a tie leaves 3. Any result but a loss
        // pays coins: a base of 100 with a coin share of 0.25 gives 100 + 25. XP is for wins and
        // grows with the required run rate: 60 runs from 30 balls on a base of 50 give 60 / 30 ×
        // 50 × 6 = 600. Fractions are cut off.
        return new()
        {
            Result = result,
            Event = played,
            Stats = stats,
            Milestones = MilestonePoints.Of(stats, result, played.Milestones, played.Booster.EBoosterState == BoosterState.ACTIVATED),
            Streak = hasWon ? streak + 1 : hasLost ? 0 : streak,
            IsTooLate = played.HasEnded,
            Trophies = hasWon && !played.HasEnded ? TrophyCount.Of(card, match, rewards._BaseTrophy, stats, trophyShare) : default,
            BaseCoins = hasLost ? 0 : rewards._BaseGrind,
            StreakCoins = hasLost ? 0 : (int)(coinShare * rewards._BaseGrind),
            Xp = hasWon ? (int)((float)match._TargetScore / match._BallsToPlay * rewards._BaseXP * CurrentOver.BallsInOver) : 0,
            BaseXp = rewards._BaseXP,
        };
    }

    /// <summary>Books all of it in one piece: whatever happens next, it is there once.</summary>
    public void Book() => Player.Together(() =>
    {
        var before = Event.Progress;
        // A copy with four changed fields, so the rest of the progress, such as the index of
        // collected milestones, survives.
        var progress = before with
        {
            _Id = Event.mEventId,
            _TrophyCnt = before._TrophyCnt + Trophies.Total,
            _WinStreakCnt = Streak,
            _mileStonePoints = before._mileStonePoints + (ulong)Milestones.Total,
        };
        // Keeps the points from before this match, as the progress saved next already includes the
        // new ones.
        Player.mPrevMileStonePoints = before._mileStonePoints;
        Player.SaveEventProgression(progress, updateOnServer: true);
        // Comes after the save because the ladder reads its progress from the profile and would
        // otherwise be kept without this match's points.
        OwedMilestones.Keep(Event.Ladder);
        PlayerPrefsPlus.DeleteKey(EventFrameworkManager.UnfinishedMatchKey);
        if (Event.mIsFTUEEvent)
            EventTutorial.FinishMatch();
        Player.AddXp(Xp, aTag: SyncPoint.TAG_PROFILE_SCORE);
        Player.AddGrindCurrency(Coins, aTag: SyncPoint.TAG_WALLET);
        // Posts the new sum for the event, not the trophies of this match alone.
        Event.Board.PostScore(progress._TrophyCnt);
        CountInProfile();
        ProfileManager.CheckForSingleEventTrophyAchievement(progress._TrophyCnt);
        // Reads the number of wins after CountInProfile has added this one; without a profile it
        // counts as 0.
        ProfileManager.CheckForEventMatchWinAchievenment((int)(Player.mUserProfile?._ProfilData.GetScore("KEY_EVENT_TOTAL_MATCH_WON") ?? 0));
    });

    private static ProfileManager Player => ProfileManager.Instance;

    private void CountInProfile()
    {
        Count("KEY_EVENT_TOTAL_4S", Stats.GetMatchStat(FOURRUNS));
        Count("KEY_EVENT_TOTAL_6S", Stats.GetMatchStat(SIXRUNS));
        Count("KEY_EVENT_TOTAL_SCORE", Stats.GetMatchStat(TOTAL_RUNS));
        Count("KEY_EVENT_TOTAL_MATCH_WON", Result == GameResult.WON ? 1 : 0);
        Count("KEY_EVENT_TOTAL_TROPHY_COUNT", Trophies.Total);
    }

    /// <summary>
    /// Writes the change with its sign, 4 as "+4", and skips zero so that nothing is updated
    /// needlessly.
    /// </summary>
    private static void Count(string name, int more)
    {
        if (more != 0)
            Player.mUserProfile?._ProfilData.UpdateScore(name, more.ToString("+0;-0", CultureInfo.InvariantCulture));
    }
}
