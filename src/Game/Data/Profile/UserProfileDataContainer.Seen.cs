/*
 * Reads and writes the once-only flags directly in the preferences, so the struct holds no state
 * for them and all its copies agree. The congratulation is also mirrored to the signed-in player's
 * account.
 */
namespace Game.Data;

/// <summary>What happens to a player only once.</summary>
public partial struct UserProfileDataContainer
{
    /// <summary>
    /// ProfileManager uses the same key and attribute, so change them together.
    /// </summary>
    private const string CongratulatedKey = "KEY_CONGRATS";
    private const string CongratulatedAttribute = "Congrats";

    public readonly bool pGameInstall
    {
        get => PlayerPrefsPlus.GetBool("KEY_GAME_INSTALL");
        set => PlayerPrefsPlus.SetBool("KEY_GAME_INSTALL", value);
    }

    public readonly bool pIsEventUnlocked
    {
        get => PlayerPrefsPlus.GetBool("KEY_EVENT_UNLOCKED");
        set => PlayerPrefsPlus.SetBool("KEY_EVENT_UNLOCKED", value);
    }

    public readonly bool pIsWelComeEvent
    {
        get => PlayerPrefsPlus.GetBool("KEY_WELCOME_EVENT");
        set => PlayerPrefsPlus.SetBool("KEY_WELCOME_EVENT", value);
    }

    public readonly bool pIsUserName
    {
        get => PlayerPrefsPlus.GetBool("KEY_ENTER_NAME");
        set => PlayerPrefsPlus.SetBool("KEY_ENTER_NAME", value);
    }

    /// <summary>The star has congratulated the player, on this machine or on another.</summary>
    public readonly bool pRavloCongrats
    {
        get
        {
            // Without a signed-in player this compares null, and the local flag decides.
            if (Account?.GetAttrib(CongratulatedAttribute) == "true")
                return true;
            var isDone = PlayerPrefsPlus.GetBool(CongratulatedKey);
            if (isDone)
                Account?.UpdateUserAttribs(CongratulatedAttribute, "true");
            return isDone;
        }

        set
        {
            // False is sent too: if only the local flag were cleared, the account's "true" would
            // still win at the next read.
            Account?.UpdateUserAttribs(CongratulatedAttribute, value ? "true" : "false");
            PlayerPrefsPlus.SetBool(CongratulatedKey, value);
        }
    }

    private static ProfileData? Account => ProfileManager.Instance.mUserProfile?._ProfilData;
}
