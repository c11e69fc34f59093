/*
 * Checks the season files for the conditions that a whole season needs: known teams, pictures,
 * overs, reachable rewards and challenges that can be met. The first test goes through each season
 * by itself, and the second follows the order of the series and the tokens that lead from one to
 * the next. CanBeMet serves the first test for single challenges. A player is created for each
 * test and the tables are read through the static game data.
 */
using Game.App.Content;
using Game.App.Texts;
using Game.Data;
using Game.Match;

namespace Game.Tests.Career;

/// <summary>What the screens take for granted of the files of the seasons.</summary>
public class SeasonFileTests : IDisposable
{
    private readonly CareerPlayer player = CareerPlayer.AtDoor(level: 3);

    private static StaticGameData Tables => StaticGameData.Instance;

    public void Dispose() => player.Dispose();

    [Fact]
    public void Every_season_can_be_played_to_its_end() => Assert.All(Tables.mSeasonModeData, static season =>
    {
        var (teams, fixtures) = (season.GetTeamIds(), season.FixtureDetails);
        Assert.All(teams, static team => Assert.NotNull(Tables.GetTeamInfo(team, GameMode.SEASON)));
        // The player's own team is not an opponent, so 8 teams need 7 fixtures or a multiple of 7.
        Assert.Equal(0, fixtures.Count % (teams.Length - 1));
        // The last fixture has to close the last milestone, or some fixtures would belong to none.
        Assert.Equal(fixtures.Count - 1, season.MilestoneDetails[^1].LastMatchIndex);
        Assert.NotNull(ContentFiles.FindPicture("series", season.SeasonTilePath));
        Assert.NotNull(ContentFiles.FindPicture("trophies", season.Trophy));
        Assert.All(fixtures, static fixture =>
        {
            Assert.Contains(Tables.mList_SeasonModeOverDetails, row => row.OverLimit == fixture.OverCount);
            Assert.InRange(fixture.MinScore, 1, fixture.MaxScore);
            Assert.Equal(fixture.GetRewardStoreItemIds().Length, fixture.GetRewardItemCount().Length);
            Assert.All(Tables.ParsePlayOffChallengesData(fixture.ChallengeDetails), challenge => CanBeMet(challenge, fixture.GetMatchGamePlayMode()));
        });
        foreach (var (index, milestone) in season.MilestoneDetails.Index())
        {
            var (thresholds, kinds) = (milestone.GetRequiredRewardPoints(), milestone.GetRewardStoreItemIds().Select(Tables.GetRewardType).ToArray());
            var points = fixtures.Where((_, fixture) => season.MilestoneOf(fixture) == index).SelectMany(static fixture => fixture.ChallengeDetails).Sum(static row => row.ChallengePoints);
            Assert.Equal(thresholds.Distinct().Order(), thresholds);
            // The challenges in the fixtures of a milestone together have to bring at least the
            // points that its last reward asks for.
            Assert.InRange(thresholds[^1], 1, points);
            // Each reward needs a known kind that no other reward of the milestone has, because
            // kinds that repeat or are None lower the count.
            Assert.Equal(thresholds.Length, kinds.Distinct().Count(static kind => kind != RewardTypeEnum.None));
        }
    });

    [Fact]
    public void The_live_season_comes_first_the_first_series_is_free_and_each_pays_for_the_next()
    {
        Assert.Equal([true], Tables.mSeasonModeData.Take(1).Select(static season => season.IsTimeBase && season.RenewsItself));
        var series = Tables.mSeasonModeData[1..];
        Assert.Equal(Tables.pGlobalDataInstance._SeasonDataFileName.Length, series.DistinctBy(static season => season.SeasonId).Count());
        Assert.Equal((SeasonModeData.FirstSeriesId, GamePlayMode.BOWLING), (series[0].SeasonId, series[0].FixtureDetails[0].GetMatchGamePlayMode()));
        var tokens = 0;
        foreach (var season in series)
        {
            // The entry is paid before the tokens of the series are added. The balance starts at
            // 0, so the first series must cost nothing and each later one must be covered by those
            // before it.
            Assert.True((tokens -= season.GetRequiredItemCountForEntry()[0]) >= 0, season.SeasonName);
            tokens += season.FixtureDetails.SelectMany(static fixture => fixture.GetRewardStoreItemIds().Zip(fixture.GetRewardItemCount()))
                .Where(static reward => Tables.GetRewardType(reward.First) == RewardTypeEnum.ePlayoffToken).Sum(static reward => reward.Second);
        }
    }

    private static void CanBeMet(SocialChallange_ChallangesFetch challenge, GamePlayMode kind)
    {
        // A term without a translation comes back as its own key, so equal texts mean that the
        // wording is absent.
        Assert.NotEqual(challenge.TextID, I2Utility.GetTermValue(challenge.TextID));
        Assert.Contains(challenge.conditions, condition => (int)condition.condition == challenge.progressionMatrixId && condition.Value > 0);
        var side = (GamePlayMode)challenge.conditions.Single(static condition => condition.condition == ConditionsEnum.CHALLENGE_TYPE).Value;
        // A batting challenge fits a fixture of batting or of both kinds, but not one of bowling
        // alone.
        Assert.Contains(kind, (GamePlayMode[])[side, GamePlayMode.BOTH]);
    }
}
