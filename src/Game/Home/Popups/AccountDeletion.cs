using Game.App.Screens;
using Game.Backend;
using Game.Services;

namespace Game.Home;

/// <summary>Has the server and this computer forget the player, after a warning.</summary>
internal static class AccountDeletion
{
    public static UiDialog Ask()
    {
        UiDialog warning = null!;
        warning = UiScreenManager.pInstance!.ShowPopup("PfGenericPopup2Btn", button =>
        {
            warning.HideImmediately();
            // The second button, so that Enter keeps the account.
            if (button == UiDialog.BTN_NO)
                Delete();
        }, aCanDissmissFromOutSide: true)!;
        warning.SetTitleText("KEY_DELETE_ACCOUNT_TITLE");
        warning.SetBodyText(I2Utility.Format("KEY_DELETE_ACCOUNT_BODY", $"{I2Utility.GetTermValue("KEY_GAME_NAME")} {I2Utility.GetTermValue("KEY_GAME_KIND")}"));
        warning.SetButtonText(0, I2Utility.GetTermValue("KEY_NO"));
        warning.SetButtonText(1, I2Utility.GetTermValue("KEY_YES"));
        return warning;
    }

    private static void Delete()
    {
        var waiting = (NotCurrencyPopup)UiScreenManager.pInstance!.ShowPopup("PfNotCurrencyPopup", null, aIsPlaySound: false)!;
        waiting.ShowSyncingOnly(isGreyedOut: true, "KEY_DELETING_ACCOUNT");
        var playerId = GWUser.GetNimboPlayerId();
        ProfileManager.Instance.mUserProfile!.pUser.DeleteUserProfile(status =>
        {
            waiting.HideImmediately();
            if (status == ResponseStatus.OK)
                Forget(playerId);
            else
                Shortfall.Tell("KEY_DELETE_ACCOUNT_TITLE", "KEY_ACCOUNT_NOT_DELETED", "KEY_OK", SetRewardType.NOTINTERNET, 0);
        });
    }

    private static void Forget(string playerId)
    {
        ProfileManager.Instance.mUserProfile?.UnRegisterUserProfileEvents();
        UiScreenManager.pInstance!.ClearStack(aIsHomeScreen: false);
        ClubAccountGWLoginManager.ForgetDeleted(playerId);
        UiHome.OnRestartAsked.Raise();
    }
}
