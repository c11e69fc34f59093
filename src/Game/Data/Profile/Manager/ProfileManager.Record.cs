namespace Game.Data;

/// <summary>The player's own record, and what he has seen once.</summary>
public sealed partial class ProfileManager
{
    private const string WelcomedScore = "QMT_WELCOME_POPUP_SHOWN";

    public UserProfileDataContainer mUserData;

    public UserProfileDataContainer pUserData => mUserData;

    /// <summary>The name under which the player is shown.</summary>
    public string GetUserName() => Attribute("displayname") is { Length: > 0 } name ? name : "Guest User";

    /// <summary>The account has won the offline league.</summary>
    public bool GetOfflineLeagueTrophyStatusFrmServer() => Attribute("OFFLINE_LEAGUE_TROPHY_STATUS") == bool.TrueString;

    /// <summary>The account has been welcomed to quick matches.</summary>
    public bool GetIsQMTWelcomPopupShown() => mUserProfile?._ProfilData.GetScore(WelcomedScore) == 1;

    public void SetIsQMTWelcomPopupShown() => mUserProfile?._ProfilData.UpdateScore(WelcomedScore, "1");

    public void FirstInstall() => mUserData.pGameInstall = true;

    public void EventUnlocked() => mUserData.pIsEventUnlocked = true;

    public void WelocmeEventCompleted() => mUserData.pIsWelComeEvent = true;

    public void UserNameCompleted() => mUserData.pIsUserName = true;

    public void SetRavloCongrats() => mUserData.pRavloCongrats = true;
}
