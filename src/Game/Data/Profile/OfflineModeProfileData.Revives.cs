/*
 * Keeps small records in PlayerPrefsPlus under keys made of a fixed name and, as a rule, a season
 * id: revives, the run of defeats, and rewards that wait to be seen. Counts are stored as
 * integers, lists of cricketers as comma-separated text through KeepNumbers and ReadNumbers,
 * pending rewards as JSON through KeepPending and GetPending. Nothing is cached here, so a getter
 * reads the stored value anew. Writing, reading and deleting must use the same season id, or they
 * reach different entries.
 */
using System.Globalization;

namespace Game.Data;

/// <summary>Revives, rewards that wait, and texts that a mode keeps with its match.</summary>
public sealed partial class OfflineModeProfileData
{
    internal const string SeasonRevivesKey = "KEY_SEASON_MODE_REVIVE_DATA";

    private const string LoseCount = "KEY_MATCH_LOSE_COUNT";
    private const string ReviveCount = "KEY_QMT_REVIVE_COUNT";
    private const string Revived = "KEY_QMT_CRICKETERS_REVIVED_INDEX";
    private const string RevivesEach = "KEY_QMT_CRICKETERS_REVIVED_COUNT";

    public int GetQMTReviveCount(string aSeasonId) => PlayerPrefsPlus.GetInt(ReviveCount + aSeasonId);

    public void SetQMTReviveCount(int count, string aSeasonId) => PlayerPrefsPlus.SetInt(ReviveCount + aSeasonId, count);

    /// <summary>The batsmen who were revived, and how often each of them was.</summary>
    public List<int> GetQMTCricketersRevivedList(string aSeasonId) => ReadNumbers(Revived + aSeasonId);

    public void SetQMTCricketersRevivedList(List<int>? list, string aSeasonId) => KeepNumbers(Revived + aSeasonId, list);

    public List<int> GetQMTIndividualCricketerReviveCountList(string aSeasonId) => ReadNumbers(RevivesEach + aSeasonId);

    public void SetQMTIndividualCricketerReviveCountList(List<int>? list, string aSeasonId) => KeepNumbers(RevivesEach + aSeasonId, list);

    /// <summary>
    /// Removes the count and both lists together, since the list setters can't empty a list. The
    /// run of defeats and the season revive data stay.
    /// </summary>
    public void DeleteQMTReviveKeys(string aSeasonId)
    {
        PlayerPrefsPlus.DeleteKey(ReviveCount + aSeasonId);
        PlayerPrefsPlus.DeleteKey(Revived + aSeasonId);
        PlayerPrefsPlus.DeleteKey(RevivesEach + aSeasonId);
    }

    public void SetSeasonModeReviveData(string data, string aSeasonId) => PlayerPrefsPlus.SetString(SeasonRevivesKey + aSeasonId, data);

    /// <summary>Defeats in a row.</summary>
    public int GetMatchLoseCount(string aSeasonId) => PlayerPrefsPlus.GetInt(LoseCount + aSeasonId);

    public void SetMatchLoseCount(int count, string aSeasonId) => PlayerPrefsPlus.SetInt(LoseCount + aSeasonId, count);

    /// <summary>
    /// The key is used as given, without prefix or season id, so the caller must choose one that no
    /// other preference uses.
    /// </summary>
    public string GetWagonWheelData(string key) => PlayerPrefsPlus.GetString(key);

    public void SetWagonWheelData(string aValue, string key) => PlayerPrefsPlus.SetString(key, aValue);

    public void DeleteWagonWheelData(string key) => PlayerPrefsPlus.DeleteKey(key);

    /// <summary>Rewards of the play-off that the player has won but not seen yet.</summary>
    public T? GetPendingMatchRewardStatus<T>(string aSeasonId)
        where T : class => GetPending<T>("KEY_REWARD_PENDING_MATCH_IDS", aSeasonId);

    public void SetPendingMatchRewardStatus<T>(T? reward, string aSeasonId)
        where T : class => KeepPending("KEY_REWARD_PENDING_MATCH_IDS", reward, aSeasonId);

    public T? GetPendingMilestoneRewardStatus<T>(string aSeasonId)
        where T : class => GetPending<T>("KEY_REWARD_PENDING_MILESTONE_IDS", aSeasonId);

    public void SetPendingMilestoneRewardStatus<T>(T? reward, string aSeasonId)
        where T : class => KeepPending("KEY_REWARD_PENDING_MILESTONE_IDS", reward, aSeasonId);

    /// <summary>
    /// "TAG" gives the bare key, while another id is appended: "_7" turns
    /// KEY_REWARD_PENDING_MATCH_IDS into KEY_REWARD_PENDING_MATCH_IDS_7. The revive and defeat keys
    /// don't pass through here and append even "TAG".
    /// </summary>
    private static string OfSeason(string key, string season) => season == AnySeason ? key : key + season;

    private static T? GetPending<T>(string key, string season)
        where T : class => PlayerPrefsPlus.GetJson<T>(OfSeason(key, season));

    /// <summary>
    /// Null overwrites the entry with an empty text; the key itself isn't deleted.
    /// </summary>
    private static void KeepPending<T>(string key, T? reward, string season)
        where T : class => PlayerPrefsPlus.SetString(OfSeason(key, season), reward == null ? "" : JsonHelper.RecordToJson(reward));

    /// <summary>
    /// A null or empty list isn't written, so the earlier one stays until its key is deleted.
    /// </summary>
    private static void KeepNumbers(string key, List<int>? numbers)
    {
        if (numbers is { Count: > 0 })
            PlayerPrefsPlus.SetString(key, string.Join(',', numbers));
    }

    // One bad entry makes the whole list worthless.
    private static List<int> ReadNumbers(string key)
    {
        var numbers = new List<int>();
        // Empty pieces are dropped, so an empty text gives an empty list. "3,7,3" gives 3, 7, 3:
        // order and duplicates are kept.
        foreach (var text in PlayerPrefsPlus.GetString(key).Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!int.TryParse(text, CultureInfo.InvariantCulture, out var number))
                return [];
            numbers.Add(number);
        }
        return numbers;
    }
}
