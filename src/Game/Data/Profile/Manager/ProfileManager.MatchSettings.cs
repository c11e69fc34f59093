/*
 * Reads and writes the match choices straight in PlayerPrefs, so they stay on the device and
 * outlive a run. Difficulty, overs and stadium are kept apart by mode; a mode without a place of
 * its own reads a fixed value, and its writes are dropped. Finished matches are kept as a count
 * and a news flag in one text: a match raises both, the home screen clears the flag, and the store
 * offer depends on the two together.
 */
using System.Globalization;
using Game.Match;

namespace Game.Data;

/// <summary>What the player has chosen for his matches.</summary>
public sealed partial class ProfileManager
{
    private const string NoSeason = "TAG";
    private const string JoystickKey = "KEY_JOYSTICK_ON";
    private const string InputKey = "KEY_CURRENT_USER_INPUT";
    private const string FinishedKey = "KEY_MATCHED_FINISHED";
    private const string AttemptedKey = "KEY_LEGENDARYMODE_ATTEMPTED_MATCH";

    // The store is offered after the first match and then after every third.
    private const int MatchesBetweenOffers = 3;

    /// <summary>
    /// The last series asked for and its key, so that the text is joined again only when the series
    /// changes.
    /// </summary>
    private (string Id, string DifficultyKey) lastSeries;

    /// <summary>
    /// Stored as the enum's number, so renumbering GameDifficulty would change what players have
    /// chosen. MEDIUM answers both when nothing is stored and when the mode has no key.
    /// </summary>
    public GameDifficulty GetGameDifficulty(GameMode mode) =>
        DifficultyKey(mode) is { } key ? (GameDifficulty)PlayerPrefsPlus.GetInt(key, (int)GameDifficulty.MEDIUM) : GameDifficulty.MEDIUM;

    public void SetGameDifficulty(GameDifficulty difficulty, GameMode mode)
    {
        if (DifficultyKey(mode) is { } key)
            PlayerPrefsPlus.SetInt(key, (int)difficulty);
    }

    /// <summary>Not defined until the first historical match says it.</summary>
    public GameDifficulty GetGameDifficultyForLegendaryMode() =>
        (GameDifficulty)PlayerPrefsPlus.GetInt("KEY_LEGENDARYMODE_DIFFICULTY", (int)GameDifficulty.NOT_DEFINED);

    public void SetGameDifficultyForLegendaryMode(GameDifficulty difficulty) =>
        PlayerPrefsPlus.SetInt("KEY_LEGENDARYMODE_DIFFICULTY", (int)difficulty);

    public int GetReAttemptCountForLegendaryMode() => PlayerPrefsPlus.GetInt("KEY_REATTEMPT_LEGENDARYMODE");

    public void SetReAttemptCountForLegendaryMode(int count) => PlayerPrefsPlus.SetInt("KEY_REATTEMPT_LEGENDARYMODE", count);

    /// <summary>The defeats, and the difficulty that they have left, count for one match of the story only.</summary>
    public void ForgetDefeatsUnlessAt(LegendaryPlace match)
    {
        // The same match again keeps its defeats; a different one starts at 0 defeats with the
        // difficulty undefined.
        if (PlayerPrefsPlus.GetString(AttemptedKey) == match.Key)
            return;
        PlayerPrefsPlus.SetString(AttemptedKey, match.Key);
        SetReAttemptCountForLegendaryMode(0);
        SetGameDifficultyForLegendaryMode(GameDifficulty.NOT_DEFINED);
    }

    public int GetQMTGameOvers(GameMode mode) => GetChoice("KEY_QM_GAME_OVERS_", mode);

    public void SetQMTGameOvers(int index, GameMode mode) => SetChoice("KEY_QM_GAME_OVERS_", index, mode);

    public int GetQMTStadium(GameMode mode) => GetChoice("KEY_QM_STADIUM_", mode);

    public void SetQMTStadium(int index, GameMode mode) => SetChoice("KEY_QM_STADIUM_", index, mode);

    public void SetInputType(int input) => PlayerPrefsPlus.SetInt(InputKey, input);

    /// <summary>How the player bats. The older switch between stick and swipe is taken over once.</summary>
    public int GetInputType()
    {
        if (PlayerPrefsPlus.HasKey(JoystickKey))
        {
            SetInputType(PlayerPrefsPlus.GetBool(JoystickKey) ? 0 : 1);
            // Without the delete, the old switch would overwrite any later choice at the next
            // read. It goes only after its value is stored: on gives 0, off gives 1.
            PlayerPrefsPlus.DeleteKey(JoystickKey);
        }
        return PlayerPrefsPlus.GetInt(InputKey, 1);
    }

    public bool HasFinishedMatch => Finished() != null;

    /// <summary>A match has been played.</summary>
    public void SetMatchFinishedFlag() => KeepFinished(Finished() is var (count, _) ? count + 1 : 0, isNews: true);

    /// <summary>The home screen has taken notice of it.</summary>
    public void UpdateMatchFinishedFlag() => KeepFinished(Finished()?.Count ?? 0, isNews: false);

    /// <summary>
    /// With nothing stored, the first match writes 0, the second 1 and the fourth 3. While the flag
    /// is set, 0 and 3 divide by 3 and the offer is due; 1 and 2 don't.
    /// </summary>
    public bool GetMatchFinishedFlag() => Finished() is (var count, true) && count % MatchesBetweenOffers == 0;

    /// <summary>
    /// Writes for example "3_True". Finished takes it apart again, so the separator and the
    /// spelling of the flag must agree in both.
    /// </summary>
    private static void KeepFinished(int count, bool isNews) =>
        PlayerPrefsPlus.SetString(FinishedKey, string.Create(CultureInfo.InvariantCulture, $"{count}_{isNews}"));

    /// <summary>
    /// Null means that no match is on record; anything but two parts with a whole number in front
    /// reads so.
    /// </summary>
    private static (int Count, bool IsNews)? Finished() =>
        PlayerPrefsPlus.GetString(FinishedKey).Split('_') is [var count, var news] && int.TryParse(count, CultureInfo.InvariantCulture, out var matches)
            ? (matches, news == bool.TrueString)
            : null;

    /// <summary>
    /// Null marks a mode whose difficulty isn't kept. A season has a key for each series, or the
    /// common one while its id is NoSeason.
    /// </summary>
    private string? DifficultyKey(GameMode mode) => mode switch
    {
        GameMode.SEASON when StaticGameData.Instance.GetSeasonIdBasedOnType() is not NoSeason and var season => DifficultyKeyOfSeries(season),
        GameMode.SEASON => "KEY_GAME_DIFFICULTY_SEASON",
        GameMode.LEGEND => "KEY_GAME_DIFFICULTY_LEGEND",
        GameMode.QUICK_MATCH => "KEY_GAME_DIFFICULTY_QUICK_MATCH",
        GameMode.TOURNAMENTS => "KEY_GAME_DIFFICULTY_TOURNAMENTS",
        GameMode.LIVETOURNAMENT_EVENT => "KEY_GAME_DIFFICULTY_LIVETOURNAMENT_EVENT",
        GameMode.NONE or GameMode.EVENT or GameMode.OFFLINE or GameMode.PRACTICE or GameMode.PVP or GameMode.LOBBY or GameMode.PVP_ESPORTS or GameMode.FTUE_LEGEND => null,
    };

    // The engine asks at every ball, and must make no garbage.
    private string DifficultyKeyOfSeries(string series) =>
        (lastSeries = lastSeries.Id == series ? lastSeries : (series, "KEY_GAME_DIFFICULTY_SEASON_" + series)).DifficultyKey;

    /// <summary>
    /// The mode's name ends the key, so renaming the enum member would lose the stored choice. A
    /// quick match without one reads 1, other modes 0.
    /// </summary>
    private static int GetChoice(string key, GameMode mode) => mode.IsQuickMatch() ? PlayerPrefsPlus.GetInt(key + mode, 1) : 0;

    private static void SetChoice(string key, int index, GameMode mode)
    {
        if (mode.IsQuickMatch())
            PlayerPrefsPlus.SetInt(key + mode, index);
    }
}
