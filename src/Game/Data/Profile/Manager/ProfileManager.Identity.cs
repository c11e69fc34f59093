using Game.Services;

namespace Game.Data;

/// <summary>Who the player is, and what a match between friends will cost him once it starts.</summary>
public sealed partial class ProfileManager
{
    public const string HeldGemsKey = "KEY_GEMS_REFUND_HOLDER";
    public const string HeldFriendsTicketsKey = "KEY_FT_REFUND_HOLDER";

    /// <summary>He can't spend them until he leaves the room into which he brings the team.</summary>
    private static int HeldGems => RealtimeData.PLAYER_TEAM_ID > 0 ? PlayerPrefsPlus.GetInt(HeldGemsKey) : 0;

    /// <summary>Nothing when he has never chosen one.</summary>
    public string? GetDisplayName() => mUserProfile?._ProfilData.GetAttrib("displayname");

    public string GetLoggedInModeId() => mUserProfile?.pUser.mode switch
    {
        GWHelper.GuestMode => GWHelper.DeviceId,
        GWHelper.ClubMode => GWHelper.ClubAccountId,
        _ => "",
    };

    public string GetCountryNameFromGW() => Attribute("country") is { Length: > 0 } country ? country : "NA";

    /// <summary>An amount that is held already stays.</summary>
    public void AddInFTRefundHolder(int amount)
    {
        if (PlayerPrefsPlus.GetInt(HeldFriendsTicketsKey) == 0)
            PlayerPrefsPlus.SetInt(HeldFriendsTicketsKey, amount);
    }

    /// <summary>He may think better of his team: the last choice counts.</summary>
    public void AddInGemsRefundHolder(int amount) => PlayerPrefsPlus.SetInt(HeldGemsKey, amount);

    public void ClearRefundCurrency()
    {
        PlayerPrefsPlus.DeleteKey(HeldGemsKey);
        PlayerPrefsPlus.DeleteKey(HeldFriendsTicketsKey);
    }

    /// <summary>Tells the account of a trophy that was won on this machine.</summary>
    public void SetOfflineLeagueTrophyStatusToServer(string? tag)
    {
        if (OfflineModeProfileData.Instance.GetOfflineTrophyStatus() && !GetOfflineLeagueTrophyStatusFrmServer())
            mUserProfile?._ProfilData.SaveOfflineLeagueTrophyStatus(true, tag);
    }
}
