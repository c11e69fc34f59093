namespace Game.Data;

public sealed partial class ProfileManager
{
    /// <summary>The player's level, 1 for a new one.</summary>
    public int GetUserLevel() => PlayerPrefsPlus.GetInt("KEY_USER_LEVEL_LOCAL", 1);
}
