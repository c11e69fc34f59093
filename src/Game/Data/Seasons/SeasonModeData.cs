namespace Game.Data;

/// <summary>A season or series as its file describes it. Lists in texts are separated by commas.</summary>
public sealed partial class SeasonModeData
{
    /// <summary>The series whose first match teaches bowling.</summary>
    public const string FirstSeriesId = "KICKOFF";

    public string SeasonId = "";
    public string SeasonName = "";
    public string ParticipationStartDateTime = "";
    public string ParticipationEndDateTime = "";
    public long SeasonDurationInSeconds;
    public string ParticipationStartDateTimeForNextSeason = "";

    /// <summary>The file is then the first of an endless row of seasons, each of which begins when the one before says the next does.</summary>
    public bool RenewsItself;
    public string RequiredStoreItemIdsForEntry = "";
    public string RequiredItemCountForEntry = "";
    public int RequiredLevelForEntry;
    public int ChangeTeamRemoveAtMatchIndex;
    public string RequiredStoreItemIdsForChangeTeam = "";
    public string RequiredItemCountForChangeTeam = "";
    public string TeamIds = "";
    public string PremiumTeamId = "";
    public int MaxReviveForSingleCricketer;
    public string SeriesTeamInfo = "";

    /// <summary>A season that ends by the clock; otherwise a series that waits for the player.</summary>
    public bool IsTimeBase;
    public string SeasonTilePath = "";

    /// <summary>One of the pictures in content/pictures/trophies.</summary>
    public string Trophy = "cup_gold";
    public List<MilestoneDetail> MilestoneDetails = [];
    public List<FixtureDetails> FixtureDetails = [];

    public int[] GetRequiredStoreItemIdsForEntry() => NumberList.Of(RequiredStoreItemIdsForEntry);

    public int[] GetRequiredItemCountForEntry() => NumberList.Of(RequiredItemCountForEntry);

    public int[] GetRequiredStoreItemIdsForChangeTeam() => NumberList.Of(RequiredStoreItemIdsForChangeTeam);

    public int[] GetRequiredItemCountForChangeTeam() => NumberList.Of(RequiredItemCountForChangeTeam);

    public int[] GetTeamIds() => NumberList.Of(TeamIds);

    public int[] GetPremiumTeamIds() => NumberList.Of(PremiumTeamId);

    /// <summary>The milestone that the points of a fixture count towards; the first one when none follows the fixture.</summary>
    public int MilestoneOf(int fixtureIndex) => Math.Max(0, MilestoneDetails.FindIndex(milestone => milestone.LastMatchIndex >= fixtureIndex));

    /// <summary>The points that the challenges up to a milestone can still bring. What is missed in a match that is won is gone.</summary>
    public int PointsLeft(int milestone, int nextFixture) => Enumerable.Range(0, FixtureDetails.Count)
        .Where(fixture => fixture >= nextFixture && MilestoneOf(fixture) == milestone)
        .SelectMany(fixture => PlayoffChallenges.OfFixture(this, fixture))
        .Sum(static challenge => challenge.isChallangeComplete ? 0 : challenge.reward.playoffChallangeRewards.ChallengePoints);

    /// <summary>Under this id the challenges of a fixture are kept.</summary>
    public string ChallengeRecordId(int fixtureIndex) => $"{SeasonId}_{fixtureIndex}";
}
