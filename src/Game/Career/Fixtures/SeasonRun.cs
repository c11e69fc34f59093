namespace Game.Career;

/// <summary>The player's way through the fixtures of one season.</summary>
public sealed class SeasonRun(SeasonModeData season)
{
    public SeasonModeGWData Record => season.GetSeasonModeGwData(season.SeasonId);

    /// <summary>The first that isn't won, or whose milestone isn't collected. Of the server's count and this computer's the larger holds.</summary>
    public int NextFixture
    {
        get
        {
            var (stored, local) = (Record._LastUnlockMacthIndex, season.GetLocalMatchWinCount(season.SeasonId));
            if (stored < local)
                MoveTo(local, Record);
            else if (local < stored)
                season.SaveLocalMatchWinCount(season.SeasonId, stored);
            return Math.Max(stored, local);
        }
    }

    public bool IsWon => NextFixture >= season.FixtureDetails.Count;

    public bool MayChangeTeam => season.IsTimeBase && NextFixture < season.ChangeTeamRemoveAtMatchIndex;

    /// <summary>The other teams in their order, round after round.</summary>
    public int OpponentOf(int fixture)
    {
        int[] others = [.. season.GetTeamIds().Where(team => team != Record._CurrentUserTeamID)];
        return others.Length > 0 ? others[fixture % others.Length] : -1;
    }

    public void Advance()
    {
        var (next, record) = (NextFixture + 1, Record);
        if (next >= season.FixtureDetails.Count && !(season.IsTimeBase && record._TourReplay))
            record._TotalTourWinCount++;
        MoveTo(next, record);
    }

    /// <summary>Closes a run that is won; a series can then be entered again.</summary>
    /// <returns>Whether this was the first time that the series was won.</returns>
    public bool ResetSeries()
    {
        var record = Record;
        if (record._TourComplete || !IsWon)
            return false;
        record._SeriesCompleteUserData = new();
        record._TotalRuns = record._TotalWickets = record._TotalSixes = record._TotalFours = 0;
        record._TourComplete = season.IsTimeBase;
        if (!season.IsTimeBase)
            record._TourReplay = record._IsFlagFirstEntry = true;
        MoveTo(season.IsTimeBase ? NextFixture : 0, record);
        return !season.IsTimeBase && record._TotalTourWinCount == 1;
    }

    /// <summary>Back to before the first fixture, without a team.</summary>
    public void LeaveTeam()
    {
        var record = Record;
        (record._MilestoneRewardEndDateTime, record._CurrentUserTeamID) = ("", -1);
        MoveTo(0, record);
        OfflineModeProfileData.Instance.SetMatchLoseCount(0);
        _ = new PendingRewards(season) { Match = null, Milestone = null };
        season.UpdateUserSeasonStatus();
        season.UpdateUserMileStoneRewardStatus();
    }

    private void MoveTo(int fixture, SeasonModeGWData record)
    {
        record._LastUnlockMacthIndex = fixture;
        season.SaveLocalMatchWinCount(season.SeasonId, fixture);
        season.SaveSeasonModeGwData(record, true);
    }
}
