/*
 * Stores the state of an interrupted match as integers in PlayerPrefsPlus, so that it outlasts the
 * running game. Each public getter and setter hands its mode and season id to one of the static
 * Kept records, which works out the key and then reads, writes or deletes it. Offline and
 * head-to-head matches have one slot each per value, where they have any; the other modes share a
 * family of keys told apart by season id. The object holds no values itself, so the shared
 * Instance needs no loading or saving step.
 */
namespace Game.Data;

/// <summary>
/// What a mode needs, beside the balls themselves, to go on with a match that was left: which match of the series it
/// was, the toss, the first innings, the bowlers.
/// </summary>
public sealed partial class OfflineModeProfileData
{
    /// <summary>
    /// Stands for no particular season. In season mode it selects the key without a suffix; offline
    /// and head-to-head keys ignore the season id anyway.
    /// </summary>
    private const string AnySeason = "TAG";
    /// <summary>
    /// Lies outside the valid indexes, because 0 already means the first match or bowler.
    /// </summary>
    private const int None = -1;

    /// <summary>
    /// The keys stand in the order season, offline, head-to-head. A record given only the first has
    /// no place for offline or head-to-head values: writing them does nothing.
    /// </summary>
    private static readonly Kept MatchIndex = new("KEY_SEASON_MODE_CURRENT_INDEX", "KEY_LEAGUE_CURRENT_INDEX", "KEY_PVP_MODE_CURRENT_INDEX");
    private static readonly Kept LastScore = new("KEY_SEASON_MODE_LAST_SCORE", "KEY_LEAGUE_LAST_SCORE", "KEY_PVP_MODE_LAST_SCORE");
    private static readonly Kept LastBowler = new("KEY_SEASON_MODE_LAST_BOWLER_INDEX");
    private static readonly Kept CurrentBowler = new("KEY_SEASON_MODE_CURRENT_BOWLER_INDEX");
    private static readonly Kept OverFinish = new("KEY_SEASON_MODE_CURRENT_BOWLER_OVER_FINISH");
    private static readonly Kept Toss = new("KEY_SEASON_MODE_TOSS_DECISION");
    private static readonly Kept FirstInningComplete = new("KEY_SEASON_MODE_FIRST_INNING_COMPLETE");
    private static readonly Kept FirstInningScore = new("KEY_SEASON_MODE_FIRST_INNING_SCORE");
    private static readonly Kept AIWicket = new("KEY_SEASON_MODE_TOTAL_WICKET_AI");

    public enum ProfileDataFor
    {
        eForOfflineMode,
        eForSeasonMode,
        eForPvpMode,
        eForQuickMatch,
        eForTournaments,
    }

    public static OfflineModeProfileData Instance { get; } = new();

    /// <summary>The match of the series that is being played; -1 for none.</summary>
    public int GetCurrentPlayingMatchIndex(ProfileDataFor mode, string aSeasonID) => MatchIndex.Get(mode, aSeasonID, None);

    public void SetCurrentPlayingMatchIndex(int aIndex, ProfileDataFor mode, string aSeasonID) => MatchIndex.Set(aIndex, mode, aSeasonID);

    /// <summary>
    /// Drops the saved random seed along with the index, so that a later match doesn't find the
    /// seed of this one. The seed's key carries no season id: clearing one season's match also
    /// removes the seed that other seasons, quick matches and tournaments use.
    /// </summary>
    public void ClearCurrentPlayingMatchIndex(ProfileDataFor mode, string aSeasonId)
    {
        PlayerPrefsPlus.DeleteKey(mode switch
        {
            ProfileDataFor.eForOfflineMode => "SAVED_RANDOM_SEED",
            ProfileDataFor.eForPvpMode => "KEY_SAVED_RANDOM_SEED_PVP_MODE",
            _ => "KEY_SAVED_RANDOM_SEED_SEASON_MODE",
        });
        MatchIndex.Delete(mode, aSeasonId);
    }

    public int GetLastScore(ProfileDataFor mode, string aSeasonId) => LastScore.Get(mode, aSeasonId);

    public void SetLastScore(int aScore, ProfileDataFor mode, string aSeasonId) => LastScore.Set(aScore, mode, aSeasonId);

    /// <summary>Who bowled the over before; -1 for nobody.</summary>
    public int GetLastBowlerIndex(ProfileDataFor mode, string aSeasonId) => LastBowler.Get(mode, aSeasonId, None);

    public void SetLastBowlerIndex(int index, ProfileDataFor mode, string aSeasonId) => LastBowler.Set(index, mode, aSeasonId);

    /// <summary>
    /// With nothing stored this gives 0, which is also a bowler's index; only the last bowler and
    /// the match index fall back to -1.
    /// </summary>
    public int GetCurrentBowlerIndex(ProfileDataFor mode, string aSeasonId) => CurrentBowler.Get(mode, aSeasonId);

    public void SetCurrentBowlerIndex(int index, ProfileDataFor mode, string aSeasonId) => CurrentBowler.Set(index, mode, aSeasonId);

    /// <summary>
    /// Stored as 1 or 0, so a missing entry reads as an over that isn't finished.
    /// </summary>
    public bool GetCurrentBowlerOverFinish(ProfileDataFor mode, string aSeasonId) => OverFinish.Get(mode, aSeasonId) == 1;

    public void SetCurrentBowlerOverFinish(bool isFinished, ProfileDataFor mode, string aSeasonId) => OverFinish.Set(isFinished ? 1 : 0, mode, aSeasonId);

    /// <summary>A <see cref="Game.Match.TossDecision"/>.</summary>
    public int GetTossDecision(ProfileDataFor mode, string aSeasonId) => Toss.Get(mode, aSeasonId);

    public void SetTossDecision(int decision, ProfileDataFor mode, string aSeasonId) => Toss.Set(decision, mode, aSeasonId);

    public bool GetFirstInningComplete(ProfileDataFor mode, string aSeasonId) => FirstInningComplete.Get(mode, aSeasonId) == 1;

    public void SetFirstInningComplete(bool isComplete, ProfileDataFor mode, string aSeasonId) =>
        FirstInningComplete.Set(isComplete ? 1 : 0, mode, aSeasonId);

    public int GetFirstInningScore(ProfileDataFor mode, string aSeasonId) => FirstInningScore.Get(mode, aSeasonId);

    public void SetFirstInningScore(int score, ProfileDataFor mode, string aSeasonId) => FirstInningScore.Set(score, mode, aSeasonId);

    /// <summary>
    /// The mode is fixed to the season one, so "TAG" leads to the bare key and another id to a key
    /// of its own.
    /// </summary>
    public int GetAIWicket(string aSeasonId) => AIWicket.Get(ProfileDataFor.eForSeasonMode, aSeasonId);

    public void SetAIWicket(int aWicket, string aSeasonId) => AIWicket.Set(aWicket, ProfileDataFor.eForSeasonMode, aSeasonId);

    /// <summary>A number that each mode keeps under its own key, and the season family once a season.</summary>
    private sealed record Kept(string Season, string? Offline = null, string? Pvp = null)
    {
        /// <summary>
        /// The fallback serves only a mode that has a key but no stored value. A mode without a key
        /// gives 0, whatever fallback was passed.
        /// </summary>
        public int Get(ProfileDataFor mode, string season, int otherwise = 0) =>
            KeyOf(mode, season) is { } key ? PlayerPrefsPlus.GetInt(key, otherwise) : 0;

        public void Set(int value, ProfileDataFor mode, string season)
        {
            if (KeyOf(mode, season) is { } key)
                PlayerPrefsPlus.SetInt(key, value);
        }

        public void Delete(ProfileDataFor mode, string season)
        {
            if (KeyOf(mode, season) is { } key)
                PlayerPrefsPlus.DeleteKey(key);
        }

        /// <summary>
        /// Null means that the mode doesn't keep this number. Quick matches and tournaments fall to
        /// the last case with the seasons, so equal ids share an entry: for the match index, id "7"
        /// gives KEY_SEASON_MODE_CURRENT_INDEX7 in all three. "TAG" differs: season mode uses the
        /// bare key, the other two append it.
        /// </summary>
        private string? KeyOf(ProfileDataFor mode, string season) => mode switch
        {
            ProfileDataFor.eForOfflineMode => Offline,
            ProfileDataFor.eForPvpMode => Pvp,
            ProfileDataFor.eForSeasonMode when season == AnySeason => Season,
            _ => Season + season,
        };
    }
}
