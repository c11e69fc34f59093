namespace Game.Data;

/// <summary>
/// Challenge points of each milestone: those banked when it was reached, and those earned since. They are kept with the
/// account and on this machine; of two copies that differ the larger holds.
/// </summary>
public sealed partial class SeasonModeData
{
    private const string BankedKey = "KEY_SEASON_MODE_GW_CP_POINTS_DATA";
    private const string EarnedKey = "KEY_SEASON_MODE_GW_EARNED_MILESTONE_POINTS_DATA";

    private SeasonMilestoneChallengePoints StoredPoints => AccountRecords.Read<SeasonMilestoneChallengePoints>(BankedKey + SeasonId) ?? new();

    /// <summary>The banked ones.</summary>
    public int GetSeasonMilestonePoints(int milestone) => PointsOf(milestone).Banked;

    /// <summary>Those earned since.</summary>
    public int GetSeasonEarnedMilestonePoints(int milestone) => PointsOf(milestone).Current;

    public void SaveSeasonEarnedCP(int milestone, int points, bool updateOnServer) => SavePoints(milestone, PointsOf(milestone).Banked, points, updateOnServer);

    public void SaveCPAfterMilestonCollect(int milestone, int total) => SavePoints(milestone, total, 0, send: true);

    // The copies are compared as pairs: taken one by one, points that only one copy has banked would count twice.
    private (int Banked, int Current) PointsOf(int milestone)
    {
        var stored = StoredPoints.Of(milestone);
        (int Banked, int Current) local = (PlayerPrefsPlus.GetInt(BankedKey + SeasonId + milestone), PlayerPrefsPlus.GetInt(EarnedKey + SeasonId + milestone));
        if (local == stored)
            return stored;
        var isLocalAhead = local.CompareTo(stored) > 0;
        var points = isLocalAhead ? local : stored;
        SavePoints(milestone, points.Banked, points.Current, send: isLocalAhead);
        return points;
    }

    private void SavePoints(int milestone, int banked, int current, bool send)
    {
        PlayerPrefsPlus.SetInt(BankedKey + SeasonId + milestone, banked);
        PlayerPrefsPlus.SetInt(EarnedKey + SeasonId + milestone, current);
        AccountRecords.Write(BankedKey + SeasonId, StoredPoints.With(milestone, banked, current), send);
    }
}
