using Game.Backend;
using Game.App.Screens;

namespace Game.Career;

/// <summary>A popup whose answers a task waits for. The back key doesn't dismiss it.</summary>
internal sealed class AskedPopup<T>
    where T : UiDialog
{
    private int? answer;

    public AskedPopup(string template) => Popup = UiDialog.Open<T>(template, button =>
    {
        if (button == UiDialog.BTN_BACK && !TakesBackKey)
            Notices.RefuseBackKey();
        else
            answer = button;
    });

    public T Popup { get; }

    public bool TakesBackKey { get; init; }

    public bool IsConfirmed => answer == UiDialog.BTN_OK;

    private static bool IsOnline => InternetReachabilityVerifier.IsVerified && ProfileManager.Instance.mUserProfile != null;

    /// <summary>What was pressed before now doesn't count.</summary>
    public Wait Answer()
    {
        answer = null;
        return Wait.For(() => answer != null);
    }

    /// <summary>Until its button is pressed while the server can be reached.</summary>
    public IEnumerator<Wait> ConfirmedOnline()
    {
        yield return Answer();
        while (!IsOnline)
        {
            Notices.NoInternet();
            yield return Answer();
        }
    }
}
