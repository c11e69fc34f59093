/*
 * Asks the player whether his account shall go, and on "Yes" has the server delete his profile
 * behind a busy cover. Only when the server answers OK is the account forgotten here and the
 * restart raised; on any other status a message is shown and Forget isn't run.
 */
using Game.App.Screens;
using Game.Backend;
using Game.Services;

namespace Game.Home;

/// <summary>Has the server and this computer forget the player, after a warning.</summary>
internal static class AccountDeletion
{
    // "Yes" is the second button, so that Enter keeps the account.
    public static UiDialog Ask() => Dialogs.Ask(
        "KEY_DELETE_ACCOUNT_TITLE",
        new("KEY_DELETE_ACCOUNT_BODY", $"{I2Utility.GetTermValue("KEY_GAME_NAME")} {I2Utility.GetTermValue("KEY_GAME_KIND")}"),
        ("KEY_NO", null),
        ("KEY_YES", Delete))!;

    private static void Delete()
    {
        var waiting = Dialogs.ShowBusy("KEY_DELETING_ACCOUNT");
        // Read before the request, so that Forget names the account that was deleted, whatever the
        // login says by then.
        var playerId = GWUser.GetNimboPlayerId();
        ProfileManager.Instance.mUserProfile!.pUser.DeleteUserProfile(status =>
        {
            waiting?.HideImmediately();
            if (status == ResponseStatus.OK)
                Forget(playerId);
            else
                Dialogs.SayMissing("KEY_DELETE_ACCOUNT_TITLE", "KEY_ACCOUNT_NOT_DELETED", SetRewardType.NOTINTERNET);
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
