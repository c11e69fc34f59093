namespace Game.Data;

/// <summary>A season or series as its file describes it. Lists in texts are separated by commas.</summary>
public sealed partial class SeasonModeData
{
    public string SeasonId = "";
    public string SeasonName = "";
    public string ParticipationStartDateTime = "";
    public string ParticipationEndDateTime = "";
    public long SeasonDurationInSeconds;
    public string ParticipationStartDateTimeForNextSeason = "";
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
    public List<MilestoneDetail> MilestoneDetails = [];
    public List<FixtureDetails> FixtureDetails = [];
}
