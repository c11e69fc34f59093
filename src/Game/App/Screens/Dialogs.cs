using Game.Backend;
using Game.Presentation.Sound;

namespace Game.App.Screens;

/// <summary>
/// All that the game says to the player in a plain dialog, or asks him. Each closes by itself when it is answered, then
/// does what its button stands for, and stays one however often it is asked for.
/// </summary>
public static class Dialogs
{
    /// <param name="then">Follows the button, and the back key too unless its parameter says otherwise.</param>
    /// <param name="button">"OK" where none is given.</param>
    public static UiDialog? Tell(
        LocalizationKey title, LocalizationKey body, Action? then = null, LocalizationKey button = default, BackKey backKey = BackKey.PressesFirst) =>
        new DialogText("PfGenericPopup", $"{title}", $"{body}") { BackKey = backKey }.Open((button.Or("KEY_OK"), then));

    /// <summary>Each button is its text and what it does.</summary>
    /// <param name="suggested">The button that stands out and that Enter presses: 0 or 1.</param>
    public static UiDialog? Ask(
        LocalizationKey title, LocalizationKey body, (LocalizationKey Text, Action? Pressed) first, (LocalizationKey Text, Action? Pressed) second,
        int suggested = 0, BackKey backKey = BackKey.Closes) =>
        new DialogText("PfGenericPopup2Btn", $"{title}", $"{body}") { BackKey = backKey, Suggested = suggested }.Open(first, second);

    /// <summary>"Yes" or "No" before something that can't be undone. "No" stands out.</summary>
    public static UiDialog? Confirm(LocalizationKey title, LocalizationKey body, Action confirmed, Action? declined = null) =>
        Ask(title, body, ("KEY_YES", confirmed), ("KEY_NO", declined), suggested: 1);

    /// <summary>Says what the player lacks, with a picture of it. In the text "#amount#" stands for the amount.</summary>
    /// <param name="getMore">A button that leads to where he gets it; "OK" where none is given.</param>
    public static UiDialog? SayMissing(
        LocalizationKey title, LocalizationKey info, SetRewardType what, int amount = 0, (LocalizationKey Text, Action? Pressed) getMore = default)
    {
        var body = $"{info}".Replace("#amount#", amount.InFigures(), StringComparison.Ordinal);
        return new DialogText(DialogText.WithPicture, $"{title}", body) { Picture = (what, amount) }.Open((getMore.Text.Or("KEY_OK"), getMore.Pressed));
    }

    /// <summary>Lists the conditions of an event that he doesn't meet. The button leads to where he gets the first of them.</summary>
    public static void SayUnmet(IEnumerable<EligibilityData> unmet, Action<EligibilityTypeEnum> lead)
    {
        var (notice, first) = ((NotCurrencyPopup?)null, EligibilityTypeEnum.eNone);
        notice = UiScreenManager.pInstance?.ShowPopup(DialogText.WithPicture, Answered, aCanDissmissFromOutSide: true) as NotCurrencyPopup;
        first = notice?.SetIcon(unmet) ?? first;

        void Answered(int button)
        {
            notice!.HideImmediately();
            if (button == UiDialog.BTN_OK)
                lead(first);
        }
    }

    /// <summary>Covers the screen and says what is awaited. Whoever shows it hides it, also when what he waits for has failed.</summary>
    public static NotCurrencyPopup? ShowBusy(LocalizationKey caption)
    {
        var busy = UiScreenManager.pInstance?.ShowPopup(DialogText.WithPicture, RefuseBackKey, aIsPlaySound: false) as NotCurrencyPopup;
        busy?.ShowSyncingOnly(true, $"{caption}");
        return busy;

        static void RefuseBackKey(int button) => Notices.RefuseBackKeyWhileWaiting();
    }

    /// <summary>Goes on at once when the server answers. Otherwise the player has "Home" and "Retry", until it answers or he leaves.</summary>
    /// <param name="leaveText">"Home" where none is given.</param>
    public static void WhenConnected(Action goOn, Action leave, LocalizationKey leaveText = default)
    {
        if (InternetReachabilityVerifier.IsVerified)
            goOn();
        else
            AskToRetry(() => Connect(() => WhenConnected(goOn, leave, leaveText)), leave, leaveText: leaveText);
    }

    /// <summary>Something needs the server, which doesn't answer: "Home" or "Retry". The back key leaves as well.</summary>
    /// <param name="leave">Without it he can only try again.</param>
    /// <param name="leaveText">"Home" where none is given.</param>
    public static UiDialog? AskToRetry(
        Action retry, Action? leave, LocalizationKey title = default, LocalizationKey info = default, LocalizationKey leaveText = default,
        BackKey backKey = BackKey.PressesFirst)
    {
        SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.INTERNET_ERROR);
        var isDiskRefusing = InternetReachabilityVerifier.IsDiskRefusing;
        var reason = GWManager.instance.IsTurnedAway ? "KEY_TURNED_AWAY_INFO" : info.Or(isDiskRefusing ? "KEY_DISK_REFUSES_INFO" : "KEY_ERROR_NOTINTERNET_POPUP_INFO");
        var dialog = new DialogText(DialogText.WithPicture, $"{title.Or(isDiskRefusing ? "KEY_DISK_REFUSES_TITLE" : "KEY_ERROR_NOTINTERNET_POPUP_TITLE")}", $"{reason}")
        {
            Picture = (SetRewardType.NOTINTERNET, 0),
            BackKey = leave == null ? BackKey.IsRefused : backKey,
            Suggested = 1,
            IsSilent = true,
        };
        return dialog.Open(leave == null ? default : (leaveText.Or("KEY_HOME"), leave), ("KEY_RETRY", retry));
    }

    /// <summary>Asks the server anew, shows that it does, and goes on when the answer or its failure is there.</summary>
    public static void Connect(Action then)
    {
        var connection = InternetReachabilityVerifier.Instance;
        var busy = ShowBusy("KEY_CONNECTING_TEXT");
        connection.forceReverification();
        connection.StartTask(Answer());

        IEnumerator<Wait> Answer()
        {
            yield return Wait.For(() => connection.status != InternetReachabilityVerifier.Status.PendingVerification);
            busy?.HideImmediately();
            then();
        }
    }
}
