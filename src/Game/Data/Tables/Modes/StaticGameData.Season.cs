using Game.Match;

namespace Game.Data;

/// <summary>Seasons and series, and how matches of each length are played.</summary>
public sealed partial class StaticGameData
{
    public List<SeasonModeData> mSeasonModeData = [];

    /// <summary>The season that the player is in; "TAG" when he plays anything else.</summary>
    public string GetSeasonIdBasedOnType() =>
        OfPlayer.mCurrSeasonGameMode == GameSeasonMode.CLASSIC_SEASON && GetSeasonModeData() is { } season ? season.SeasonId : "TAG";

    /// <summary>The current season, the first one for the profile or when the current one is unknown; none in quick matches.</summary>
    public SeasonModeData? GetSeasonModeData(bool forProfile = false)
    {
        if (ProfileManager.Instance.mCurrGameMode.IsQuickMatch())
            return null;
        var current = forProfile ? null : mSeasonModeData.Find(OfPlayer.CurrentSeasonId, static (season, id) => season.SeasonId == id);
        return current ?? mSeasonModeData.FirstOrDefault();
    }

    /// <summary>The play-off is the first of the seasons.</summary>
    public SeasonModeData? GetPlayOffModeData() => mSeasonModeData.FirstOrDefault();

    public string GetPrefIdForBestBatsman() => GetSeasonIdBasedOnType() + "KEY_SEASON_BEST_BATSMAN_DATA";

    public string GetPrefIdForBestBowler() => GetSeasonIdBasedOnType() + "KEY_SEASON_BEST_BOWLER_DATA";

    public void SetSeasonBestBatsmanDataLocally(string json) => PlayerPrefsPlus.SetString(GetPrefIdForBestBatsman(), json);

    public void SetSeasonBestBowlerDataLocally(string json) => PlayerPrefsPlus.SetString(GetPrefIdForBestBowler(), json);
}
