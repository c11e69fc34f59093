/*
 * Gives access to the player's record and to flags for things that happen once. The flags go
 * straight to the preferences, and the methods here only turn them on. The congratulation is also
 * kept as an account attribute, while the shown name and the trophy come from the account alone
 * and fall back to a guest name and false without one.
 */
using Game.Data.Stores;

namespace Game.Data;

/// <summary>The player's own record, and what he has seen once.</summary>
public sealed partial class ProfileManager
{
    private const string CongratulatedKey = "KEY_CONGRATS";
    private const string CongratulatedAttribute = "Congrats";

    public UserProfileDataContainer mUserData;

    /// <summary>
    /// Hands out a copy of the struct: result amounts changed on it don't reach mUserData.
    /// </summary>
    public UserProfileDataContainer pUserData => mUserData;

    public bool pGameInstall => PlayerPrefsPlus.GetBool("KEY_GAME_INSTALL");

    public bool pIsEventUnlocked => PlayerPrefsPlus.GetBool("KEY_EVENT_UNLOCKED");

    public bool pIsWelComeEvent => PlayerPrefsPlus.GetBool("KEY_WELCOME_EVENT");

    public bool pIsUserName => PlayerPrefsPlus.GetBool("KEY_ENTER_NAME");

    /// <summary>The star has congratulated the player, on this machine or on another.</summary>
    public bool pRavloCongrats
    {
        get
        {
            if (Attribute(CongratulatedAttribute) == Yes)
                return true;
            var isDone = PlayerPrefsPlus.GetBool(CongratulatedKey);
            // Known here but not on the account, as after a congratulation while offline, so it is
            // passed on now.
            if (isDone)
                mUserProfile?.ProfilData.UpdateUserAttribs(CongratulatedAttribute, Yes);
            return isDone;
        }
    }

    /// <summary>The name under which the player is shown.</summary>
    public string GetUserName() => Attribute("displayname") is { Length: > 0 } name ? name : "Guest User";

    /// <summary>The account has won the offline league.</summary>
    public bool GetZODTrophyStatusFrmServer() => Attribute("ZOD_TROPHY_STATUS") == bool.TrueString;

    public bool GetIsQMTWelcomPopupShown() => PlayerPrefsPlus.GetBool("QMT_WELCOME_POPUP_SHOWN");

    public void SetIsQMTWelcomPopupShown() => PlayerPrefsPlus.SetBool("QMT_WELCOME_POPUP_SHOWN", true);

    public void FirstInstall() => PlayerPrefsPlus.SetBool("KEY_GAME_INSTALL", true);

    public void EventUnlocked() => PlayerPrefsPlus.SetBool("KEY_EVENT_UNLOCKED", true);

    public void WelocmeEventCompleted() => PlayerPrefsPlus.SetBool("KEY_WELCOME_EVENT", true);

    public void UserNameCompleted() => PlayerPrefsPlus.SetBool("KEY_ENTER_NAME", true);

    public void SetRavloCongrats()
    {
        // Stored locally even with nobody signed in; the getter passes it to the account later.
        PlayerPrefsPlus.SetBool(CongratulatedKey, true);
        mUserProfile?.ProfilData.UpdateUserAttribs(CongratulatedAttribute, Yes);
    }
}
