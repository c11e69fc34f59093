using Game.App.Screens;
using Game.Backend;

namespace Game.Services;

/// <summary>What the player is told when his sign-in doesn't go as usual.</summary>
internal sealed class SignInNotices
{
    private bool knowsOfOffline;

    /// <summary>The server has answered the sign-in with a fault.</summary>
    public static (LocalizationKey Title, LocalizationKey Reason) WhyWithoutPlayer() => GWHelper.Instance.Failure switch
    {
        { IsOfNewerGame: true } => ("KEY_UPDATE_TITLE", "KEY_KEPT_BY_NEWER_GAME"),
        _ when ServerLink.Current is { IsOwn: true } => ("KEY_DISK_REFUSES_TITLE", "KEY_DISK_SHUTS_GAME"),
        _ => ("KEY_MAINTENANCE_TITLE", "KEY_MAINTENANCE_BODY"),
    };

    public static void TellOfNewAccount() => ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue("KEY_ACCOUNT_BEGUN_ANEW"));

    /// <summary>His club account opens nothing here any more, and the guest of this computer plays.</summary>
    public static void TellOfLostMember() => ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue("KEY_CLUB_SIGNED_OUT"));

    /// <summary>It stays until he leaves the game.</summary>
    public static void ShowBan() => Dialogs.Ask(
        "KEY_BANNED_TITLE", new("KEY_BANNED_BODY", SupportMail.Contact), ("KEY_BANNED_WRITE", Write), ("KEY_QUIT", World.Current.Quit), backKey: BackKey.PressesSecond);

    /// <summary>Once, however often the server comes and goes.</summary>
    public void TellOfOffline()
    {
        if (!knowsOfOffline)
            ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue(InternetReachabilityVerifier.IsDiskRefusing ? "KEY_NOTHING_IS_SAVED" : "KEY_PLAYING_OFFLINE"));
        knowsOfOffline = true;
    }

    public static void ShowMaintenance(Action retry) =>
        Dialogs.Tell("KEY_MAINTENANCE_BREAK_POPUP_TITLE", "KEY_MAINTENANCE_BREAK_POPUP_INFO", retry, "KEY_RETRY", BackKey.IsRefused);

    private static void Write()
    {
        GWHelper.EmailUs();
        ShowBan();
    }
}
