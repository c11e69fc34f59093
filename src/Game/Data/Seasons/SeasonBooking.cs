/*
 * Turns a finished match into saved progress and pending rewards. BookChallenges comes first: it
 * judges the challenges, adds their new points to the milestone and keeps the outcome in fields.
 * BookResult then updates the figures and the count of defeats, and for a win goes on to BookWin,
 * which reads those fields and empties them. A defeat's pending reward is therefore stored by
 * BookChallenges, a win's by BookWin. Outcome and Standing build what the screens receive from the
 * fields and the season's saved points.
 */
using Game.Match;

namespace Game.Data;

/// <summary>Enters the matches of one season into the player's record, and leaves what they brought for the screens that show and pay it.</summary>
internal sealed class SeasonBooking(SeasonModeData season)
{
    // What the challenges of the last match came to. Its win is booked with them.
    private List<SocialChallange_ChallangesFetch> lstChallenges = [];
    private int newlyEarnedCP;
    private bool isAnyNewChallengeCompleted;

    private static OfflineModeProfileData Saved => OfflineModeProfileData.Instance;

    public void BookChallenges(bool hasWon, ScoreCard card, List<SocialChallange_ChallangesFetch> challenges, GamePlayMode side, int fixtureIndex)
    {
        var judge = PlayoffChallenges.For(season, fixtureIndex);
        // Without challenges or saved balls, or after an automatically played match, nothing is
        // judged and the challenges go on as they came in.
        if (challenges.Count > 0 && card.mSavedBallList.Count > 0 && !season.GetMatchAutoPlayedStatus())
        {
            judge.EvaluateInnings(ref challenges, card, side);
            judge.EvaluateResult(ref challenges, hasWon);
        }
        // The list is copied, so adding to or clearing the caller's list later doesn't alter the
        // pending outcome; the challenges in it are still shared.
        lstChallenges = [.. challenges];
        judge.UpdateChallengesData(lstChallenges, 0, false);

        var before = season.GetPreviousChallengesCompletedList();
        var complete = lstChallenges.FindAll(static challenge => challenge.isChallangeComplete);
        // Only challenges not completed before bring points: if 3 was complete already and 3 and 7
        // are now, only the points of 7 count.
        var fresh = complete.FindAll(challenge => !before.Contains(challenge.Challange_ID));
        (newlyEarnedCP, isAnyNewChallengeCompleted) = (fresh.Sum(static challenge => challenge.reward.playoffChallangeRewards.ChallengePoints), fresh.Count > 0);

        // Should this match be booked again, it brings no points twice.
        season.SavePreviousChallengesCompletedList(complete.Select(static challenge => challenge.Challange_ID));

        var milestone = season.MilestoneOf(fixtureIndex);
        // The points must be saved before Outcome is built, since Standing reads them back for its
        // total.
        var totalEarnedCP = season.GetSeasonEarnedMilestonePoints(milestone) + newlyEarnedCP;
        season.SaveSeasonEarnedCP(milestone, totalEarnedCP, updateOnServer: false);
        if (!hasWon)
            Saved.SetPendingMatchRewardStatus(Outcome(fixtureIndex), season.SeasonId);
    }

    public void BookResult(bool hasWon, ScoreCard card)
    {
        var record = season.GetSeasonModeGwData();
        if (ProfileManager.Instance.mCurrPlayingMatchData is { } match)
            SeasonFigures.Add(record, match, card);
        // Counts defeats in a row: after two, another makes three, and a win sets it to 0.
        Saved.SetMatchLoseCount(hasWon ? 0 : Saved.GetMatchLoseCount(season.KeySuffix) + 1, season.KeySuffix);
        if (hasWon)
            BookWin(record);
        else
            season.SaveSeasonModeGwData(record, updateOnServer: true);
    }

    private void BookWin(SeasonModeGWData record)
    {
        record._TotalTourMacthWinCount++;
        record._TotalMatchPlayCount = Math.Max(record._TotalMatchPlayCount, record._TotalTourMacthWinCount);
        // A negative index becomes 0 in the record as well, so the first win is booked for the
        // first fixture.
        var index = record._LastUnlockMacthIndex = Math.Max(0, record._LastUnlockMacthIndex);
        if (season.FixtureDetails.ElementAtOrDefault(index) is { } fixture)
        {
            var outcome = Outcome(index);
            (outcome.isMatchWon, outcome.winCount) = (true, record._TotalTourMacthWinCount);
            // Lists of unequal length give no match rewards, but the outcome is still stored.
            outcome.lstMatchRewards = PvpSingleWinstreakReward.From(fixture.RewardStoreItemIds, fixture.RewardItemCount)?.lstPvpRewards ?? [];
            Saved.SetPendingMatchRewardStatus(outcome, season.SeasonId);
        }

        // The fixture that ends a milestone doesn't advance here. The fields are emptied only
        // after both branches, because Standing still needs the new points.
        if (season.MilestoneDetails.Exists(milestone => milestone.LastMatchIndex == index))
            ReachMilestone(record, season.MilestoneOf(index));
        else
            season.AdvanceToNextFixture();
        (lstChallenges, newlyEarnedCP, isAnyNewChallengeCompleted) = ([], 0, false);

        // Whoever wins the match that teaches bowling has learnt it, whether he sat through the lesson or not.
        if (season.SeasonId == SeasonModeData.FirstSeriesId)
            ProfileManager.Instance.FinishSeasonTutorial();
    }

    /// <summary>The player stays at the fixture until he has collected what the milestone gives.</summary>
    private void ReachMilestone(SeasonModeGWData record, int milestone)
    {
        var standing = Standing(milestone);
        (standing.winCount, standing.fixtureIndex) = (record._TotalTourMacthWinCount, record._LastUnlockMacthIndex);
        var (banked, total) = (standing.prevCPPoints, standing.userCPPoints);

        // The live seasons share one record, and what was won in an earlier one doesn't count in this.
        var isFirstRun = season.IsTimeBase || record._TotalTourWinCount == 0;
        // With 40 points banked and 70 in total, a reward at 50 can be claimed, one at 40 was
        // passed earlier and one at 80 is still out of reach. Fan points are the exception: on a
        // first run with nothing banked they can be claimed whatever they require, and leave
        // achievedMilestoneNo alone.
        foreach (var (place, reward) in standing.lstMilestoneRewardUIData.Index())
        {
            if (banked == 0 && isFirstRun && StaticGameData.Instance.GetRewardType(reward.rewardId) == RewardTypeEnum.eFanPoint)
                reward.canClaim = true;
            else if (banked < reward.requiredCPPoints && reward.requiredCPPoints <= total)
                (reward.canClaim, standing.achievedMilestoneNo) = (true, place + 1);
        }
        Saved.SetPendingMilestoneRewardStatus(standing, season.SeasonId);
        season.SaveSeasonModeGwData(record, updateOnServer: false);
        season.SaveCPAfterMilestonCollect(milestone, total);
        season.UpdateUserMileStoneRewardStatus();
    }

    private PlayoffMatchRewardUIData Outcome(int fixtureIndex) => new()
    {
        milestoneRewardUIData = Standing(season.MilestoneOf(fixtureIndex)),
        matchChallenges = lstChallenges,
        isAnyNewChallengeCompleted = isAnyNewChallengeCompleted,
        matchIndex = fixtureIndex,
    };

    private PlayoffMilestoneRewardUIData Standing(int milestone)
    {
        // With 40 banked and 30 earned in this milestone, 20 of them in the last match, the three
        // figures are 40, 20 and 70. A milestone outside the table has no rewards.
        var banked = season.GetSeasonMilestonePoints(milestone);
        return new()
        {
            lstMilestoneRewardUIData = season.MilestoneDetails.ElementAtOrDefault(milestone)?.Rewards() ?? [],
            prevCPPoints = banked,
            earnedCPPoints = newlyEarnedCP,
            userCPPoints = banked + season.GetSeasonEarnedMilestonePoints(milestone),
        };
    }
}
