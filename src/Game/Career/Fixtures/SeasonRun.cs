using Game.App.Screens;
using Game.Modes;

namespace Game.Career;

/// <summary>The player's way through the fixtures of one season.</summary>
public sealed class SeasonRun(SeasonModeData season)
{
    /// <summary>Under this and the next lies what the match under way has cost, should it have to be given back.</summary>
    private string FeeKindKey => "KEY_SEASON_FEE_KIND" + season.SeasonId;

    private string FeeKey => "KEY_SEASON_FEE" + season.SeasonId;

    public SeasonModeGWData Record => season.GetSeasonModeGwData();

    /// <summary>The first that isn't won, or whose milestone isn't collected. Of the account's count and this computer's the larger holds.</summary>
    public int NextFixture
    {
        get
        {
            var (stored, local) = (Record._LastUnlockMacthIndex, season.GetLocalMatchWinCount());
            // A live season that he hasn't entered finds the record of the one before.
            if (stored != local && Record._CurrentSeasonID == season.SeasonId)
                MoveTo(Math.Max(stored, local), Record);
            return Math.Max(0, Record._LastUnlockMacthIndex);
        }
    }

    public bool IsWon => NextFixture >= season.FixtureDetails.Count;

    public bool IsUnderWay => SeasonSlot.Current.MatchIndex == NextFixture;

    public bool MayChangeTeam => season.IsTimeBase && NextFixture < season.ChangeTeamRemoveAtMatchIndex;

    public Cost FeeToChangeTeam => CostOf(season.GetRequiredStoreItemIdsForChangeTeam(), season.GetRequiredItemCountForChangeTeam());

    /// <summary>Only a live season charges for a match; after a defeat it has another price.</summary>
    public Cost FeeOf(int fixture)
    {
        var row = season.FixtureDetails[fixture];
        var isRetry = OfflineModeProfileData.Instance.GetMatchLoseCount(season.KeySuffix) > 0 && fixture == NextFixture && row.GetRequiredItemCountForEntryNextTime().Length > 0;
        return season.IsTimeBase
            ? CostOf(row.GetRequiredStoreItemIdsForEntry(), isRetry ? row.GetRequiredItemCountForEntryNextTime() : row.GetRequiredItemCountForEntryFirstTime())
            : default;
    }

    /// <summary>The other teams in their order, round after round.</summary>
    public int OpponentOf(int fixture)
    {
        int[] others = [.. season.GetTeamIds().Where(team => team != Record._CurrentUserTeamID)];
        return others.Length > 0 ? others[fixture % others.Length] : -1;
    }

    /// <summary>Makes the next fixture the match to be played, new or from where it was left.</summary>
    /// <param name="fee">Has been paid for it.</param>
    public void StartMatch(Cost fee)
    {
        var (record, isNew) = (Record, !IsUnderWay);
        if (isNew)
        {
            record._TotalMatchPlayCount++;
            season.SaveSeasonModeGwData(record, updateOnServer: false);
            PlayerPrefsPlus.SetInt(FeeKindKey, (int)fee.Kind);
            PlayerPrefsPlus.SetInt(FeeKey, fee.Amount);
        }
        var item = season.IsTimeBase ? season.FixtureDetails[NextFixture].GetRequiredStoreItemIdsForEntry().FirstOrDefault() : 0;
        PlayerPrefsPlus.SetString("KEY_PREF_SEASON_MATCH_FEE", $"{item}_{fee.Amount}");
        SeasonMatchEntry.SetUp(NextFixture, record._CurrentUserTeamID, OpponentOf(NextFixture), isNew);
    }

    /// <summary>
    /// A newer table may have changed the fixture since its match was begun: the player has his fee back. Of a match that another
    /// machine has left behind nothing is told.
    /// </summary>
    public void DropMatchThatNoLongerFits()
    {
        var (saved, isNext) = (SeasonSlot.Current.MatchIndex, IsUnderWay && !IsWon && SeasonMatchEntry.IsOfThisRun(season));
        if (saved < 0 || (isNext && SeasonMatchEntry.StillFits(season, saved)))
            return;
        SeasonSlot.Delete(saved);
        if (isNext)
            ReturnFee();
    }

    /// <summary>Closes a run that is won; a series can then be entered again.</summary>
    /// <returns>Whether this was the first time that the series was won.</returns>
    public bool ResetSeries()
    {
        var record = Record;
        if (record._TourComplete || !IsWon)
            return false;
        record.ForgetFiguresOfRun();
        if (season.IsTimeBase)
        {
            record._TourComplete = true;
            season.SaveSeasonModeGwData(record, updateOnServer: true);
            season.UpdateUserSeasonStatus();
            return false;
        }
        record._TourReplay = record._IsFlagFirstEntry = true;
        BeginAnew(record);
        return record._TotalTourWinCount == 1;
    }

    /// <summary>Back to before the first fixture, without a team.</summary>
    public void LeaveTeam()
    {
        SeasonSlot.Delete(NextFixture);
        var record = Record;
        (record._MilestoneRewardEndDateTime, record._CurrentUserTeamID) = ("", -1);
        BeginAnew(record);
        OfflineModeProfileData.Instance.SetMatchLoseCount(0, season.KeySuffix);
        _ = new PendingRewards(season) { Match = null, Milestone = null };
        season.UpdateUserSeasonStatus();
        season.UpdateUserMileStoneRewardStatus();
    }

    private void ReturnFee()
    {
        var (kind, fee) = ((RewardTypeEnum)PlayerPrefsPlus.GetInt(FeeKindKey), PlayerPrefsPlus.GetInt(FeeKey));
        PlayerPrefsPlus.DeleteKey(FeeKey);
        if (fee > 0)
            Gifts.Give(StoreItems.IdOf(kind), fee);
        ShowToast.Instance.ShowToastOnUiThread(
            fee > 0 ? I2Utility.Format("KEY_FIXTURE_CHANGED_FEE_BACK", fee, StoreItems.Name(kind, fee).ToLowerInvariant()) : I2Utility.GetTermValue("KEY_FIXTURE_CHANGED"));
    }

    private static Cost CostOf(int[] items, int[] counts) => (items, counts) is ([var item, ..], [var count, ..]) ? new(StoreItems.KindOf(item), count) : default;

    private void BeginAnew(SeasonModeGWData record)
    {
        record.RunsBegun++;
        MoveTo(0, record);
    }

    private void MoveTo(int fixture, SeasonModeGWData record)
    {
        record._LastUnlockMacthIndex = fixture;
        season.SaveLocalMatchWinCount(fixture);
        season.SaveSeasonModeGwData(record, updateOnServer: true);
    }
}
