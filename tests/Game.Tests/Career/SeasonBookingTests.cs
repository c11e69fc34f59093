/*
 * Books match results directly on the season data, without playing, and checks which rewards and
 * points are left waiting. At places a series at a chosen fixture, and Book then passes the
 * challenges and the result to it as a finished match would. The pending rewards are read from the
 * offline profile, and the points from the series itself. One test overwrites stored points
 * instead, to see which of two copies counts.
 */
using Game.Data;
using Game.Data.Stores;
using Game.Match;

namespace Game.Tests.Career;

public class SeasonBookingTests : IDisposable
{
    private readonly CareerPlayer player = CareerPlayer.AtDoor(level: 12, isTaught: false);

    private static OfflineModeProfileData Saved => OfflineModeProfileData.Instance;

    public void Dispose() => player.Dispose();

    // The milestone gives fan points for nothing, then coins for 40, gems for 90, XP for 150 and a card for 200.
    [Theory]
    [InlineData(0, 0, 0, "x....", 0)]
    [InlineData(0, 90, 0, "xxx..", 3)]
    [InlineData(0, 89, 1, ".x...", 2)]
    [InlineData(90, 110, 1, "...xx", 5)]
    [InlineData(90, 0, 0, ".....", 0)]
    public void A_milestone_gives_what_the_new_points_have_reached(int banked, int earned, int runsWon, string claimable, int reached)
    {
        var series = At("COAST_ROAD", fixture: 3);
        series.GetSeasonModeGwData()._TotalTourWinCount = runsWon;
        series.SaveCPAfterMilestonCollect(0, banked);
        series.SaveSeasonEarnedCP(0, earned, updateOnServer: false);

        Book(series, hasWon: true);
        var milestone = Saved.GetPendingMilestoneRewardStatus<PlayoffMilestoneRewardUIData>(series.SeasonId)!;
        Assert.Equal(claimable, string.Concat(milestone.lstMilestoneRewardUIData.Select(static reward => reward.canClaim ? 'x' : '.')));
        // Booking moves the earned points into the bank, so the earned count is back at 0.
        Assert.Equal((reached, banked + earned, 0), (milestone.achievedMilestoneNo, series.GetSeasonMilestonePoints(0), series.GetSeasonEarnedMilestonePoints(0)));
        // This win leaves the fixture index at 3, unlike the win in KICKOFF, which moves it from 0
        // to 1.
        Assert.Equal(3, series.GetSeasonModeGwData()._LastUnlockMacthIndex);
    }

    /// <summary>
    /// An earlier win takes the free fan points away in a series, but not in the live season.
    /// </summary>
    [Fact]
    public void A_live_season_pays_its_first_fan_points_though_an_earlier_one_was_won()
    {
        var live = player.Live;
        live.SaveSeasonModeGwData(
            new() { _CurrentSeasonID = live.SeasonId, _LastUnlockMacthIndex = live.MilestoneDetails[0].LastMatchIndex, _TotalTourWinCount = 1 }, updateOnServer: true);
        Book(live, hasWon: true);
        Assert.True(Saved.GetPendingMilestoneRewardStatus<PlayoffMilestoneRewardUIData>(live.SeasonId)!.lstMilestoneRewardUIData[0].canClaim);
    }

    [Fact]
    public void A_challenge_brings_its_points_once_and_only_a_win_leads_on()
    {
        var series = At("KICKOFF", fixture: 0);
        player.Profile.SavePlayOffBowlingModeFtue(1);
        series.SavePreviousChallengesCompletedList([0]);

        // The live season gets a loss of its own, to show that a win in the series clears only the
        // count of the series.
        Saved.SetMatchLoseCount(1, player.Live.KeySuffix);
        // Challenge 0 was met before, so only challenge 1 pays, with 20 points. The loss gives no
        // other rewards and leaves the fixture where it was.
        Book(series, hasWon: false, complete: [0, 1]);
        var lost = Saved.GetPendingMatchRewardStatus<PlayoffMatchRewardUIData>(series.SeasonId)!;
        Assert.Equal((false, 20, 0), (lost.isMatchWon, lost.milestoneRewardUIData.earnedCPPoints, lost.lstMatchRewards.Count));
        Assert.Equal((1, 0, false), (Saved.GetMatchLoseCount(series.KeySuffix), series.GetSeasonModeGwData()._LastUnlockMacthIndex, player.Profile.IsSeasonFTUECompeleted()));

        // Only challenge 2 is new this time. Its 30 points join the earlier 20 to make 50, and the
        // rewards have to outlast the restart.
        Book(series, hasWon: true, complete: [0, 1, 2]);
        player.World.Tick(5);
        player.Restart();
        var won = Saved.GetPendingMatchRewardStatus<PlayoffMatchRewardUIData>(series.SeasonId)!;
        Assert.Equal([new(5001, 100), new(5004, 20), new(5015, 1)], won.lstMatchRewards);
        Assert.Equal((30, 50), (won.milestoneRewardUIData.earnedCPPoints, won.milestoneRewardUIData.userCPPoints));
        Assert.Equal((0, 1), (Saved.GetMatchLoseCount(series.KeySuffix), Saved.GetMatchLoseCount(player.Live.KeySuffix)));
        Assert.Equal((1, true), (player.Series("KICKOFF").GetSeasonModeGwData()._LastUnlockMacthIndex, player.Profile.IsSeasonFTUECompeleted()));
    }

    /// <summary>
    /// The series first saves 50 points, then the local numbers are overwritten. A local 80 wins
    /// over 50, a local 0 loses to it, and 50 earned here are not added to the 50 banked there.
    /// </summary>
    [Theory]
    [InlineData(80, 0, 80)]
    [InlineData(0, 50, 50)]
    [InlineData(0, 0, 50)]
    public void Of_two_copies_of_the_points_the_one_that_is_further_holds(int bankedHere, int earnedHere, int total)
    {
        var series = At("KICKOFF", fixture: 0);
        series.SaveCPAfterMilestonCollect(0, 50);
        PlayerPrefsPlus.SetInt("KEY_SEASON_MODE_GW_CP_POINTS_DATAKICKOFF0", bankedHere);
        PlayerPrefsPlus.SetInt("KEY_SEASON_MODE_GW_EARNED_MILESTONE_POINTS_DATAKICKOFF0", earnedHere);
        Assert.Equal(total, series.GetSeasonMilestonePoints(0) + series.GetSeasonEarnedMilestonePoints(0));

        PlayerPrefsPlus.DeleteKey("KEY_SEASON_MODE_GW_CP_POINTS_DATAKICKOFF0");
        Assert.Equal(total, series.GetSeasonMilestonePoints(0));
    }

    private static void Book(SeasonModeData series, bool hasWon, int[]? complete = null)
    {
        // The fixture is read before the result is booked, because a win can move the index on.
        var (fixture, team) = (series.GetSeasonModeGwData()._LastUnlockMacthIndex, StaticGameData.Instance.GetTeamInfo(1, GameMode.SEASON)!);
        var card = new ScoreCard(new BattingLineup(aTeam: team), new BowlingLineup(GameMode.SEASON, team), GameMode.SEASON);
        var challenges = PlayoffChallenges.OfFixture(series, fixture);
        challenges.ForEach(challenge => challenge.isChallangeComplete = complete?.Contains(challenge.Challange_ID) == true);
        series.UpdateChallengeProgression(hasWon, card, challenges, GamePlayMode.BATTING, fixture);
        series.UpdateAfterMatchResult(hasWon, card);
    }

    private SeasonModeData At(string id, int fixture)
    {
        var series = player.Series(id);
        series.SaveSeasonModeGwData(new() { _CurrentSeasonID = id, _LastUnlockMacthIndex = fixture }, updateOnServer: true);
        return series;
    }
}
