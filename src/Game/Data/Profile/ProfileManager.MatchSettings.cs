/*
 * Keeps the difficulty and the batting control in the preferences and caches nothing, so each read
 * sees the last write.
 */
using Game.Data.Stores;
using Game.Match;

namespace Game.Data;

/// <summary>How hard the player wants it, and how he bats.</summary>
public sealed partial class ProfileManager
{
    /// <summary>
    /// The mode's enum name follows, as in KEY_GAME_DIFFICULTY_SEASON, so renaming a member loses
    /// its saved choice.
    /// </summary>
    private const string DifficultyKey = "KEY_GAME_DIFFICULTY_";
    private const string LegendaryDifficultyKey = "KEY_LEGENDARYMODE_DIFFICULTY";
    private const string InputKey = "KEY_CURRENT_USER_INPUT";
    private const string OldJoystickKey = "KEY_JOYSTICK_ON";

    public GameDifficulty GetGameDifficulty(GameMode mode) => HasOwnDifficulty(mode)
        ? (GameDifficulty)PlayerPrefsPlus.GetInt(DifficultyKey + mode, (int)GameDifficulty.MEDIUM)
        : GameDifficulty.MEDIUM;

    public void SetGameDifficulty(GameDifficulty difficulty, GameMode mode)
    {
        // Other modes drop the choice silently, and the getter gives them MEDIUM.
        if (HasOwnDifficulty(mode))
            PlayerPrefsPlus.SetInt(DifficultyKey + mode, (int)difficulty);
    }

    /// <summary>Not defined until the first historical match has set it.</summary>
    public GameDifficulty GetGameDifficultyForLegendaryMode() =>
        (GameDifficulty)PlayerPrefsPlus.GetInt(LegendaryDifficultyKey, (int)GameDifficulty.NOT_DEFINED);

    public void SetGameDifficultyForLegendaryMode(GameDifficulty difficulty) => PlayerPrefsPlus.SetInt(LegendaryDifficultyKey, (int)difficulty);

    /// <summary>The batting control, as a <c>BallPathController.UserInputControlType</c>.</summary>
    public int GetInputType()
    {
        // The old switch is carried over once: true becomes 0, false becomes 1. Were its key not
        // deleted, each read would overwrite the player's later choice.
        if (PlayerPrefsPlus.HasKey(OldJoystickKey))
        {
            SetInputType(PlayerPrefsPlus.GetBool(OldJoystickKey) ? 0 : 1);
            PlayerPrefsPlus.DeleteKey(OldJoystickKey);
        }
        return PlayerPrefsPlus.GetInt(InputKey, 1);
    }

    public void SetInputType(int value) => PlayerPrefsPlus.SetInt(InputKey, value);

    /// <summary>
    /// The getter and the setter share this test, so they agree on which modes store a value.
    /// </summary>
    private static bool HasOwnDifficulty(GameMode mode) =>
        mode is GameMode.LEGEND or GameMode.SEASON || mode.IsQuickMatch();
}
