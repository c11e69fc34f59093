/*
 * Leads through the rules page by page: the button turns the pages, and on the last one it closes
 * the popup. Open shows it on request, OpenOnce only while the stored mark is not set.
 */
using Framework.Ui;
using Game.App.Screens;

namespace Game.Events;

/// <summary>How the live tournament goes, in three pages. It opens by itself the first time.</summary>
public sealed class LiveRulesPopup : UiDialog
{
    private const string SeenKey = "SHOW_INFO_POPUP";

    public Pager _Pages = null!;
    public Button _BtnNext = null!;

    /// <summary>
    /// Pages count from zero, so of three pages the last is 2.
    /// </summary>
    private bool IsLast => _Pages.Page == _Pages.Count - 1;

    public static void Open() => OpenToRead<LiveRulesPopup>("PfLiveRulesPopup");

    public static void OpenOnce()
    {
        if (Preferences.Store.Get(SeenKey, 0) != 0)
            return;
        // The mark is set before the popup opens, so it counts as seen even if the player closes
        // it on the first page.
        Preferences.Store.Set(SeenKey, 1);
        Open();
    }

    public void OnPage(int page) => _BtnNext.Text = I2Utility.GetTermValue(IsLast ? "KEY_OK" : "KEY_NEXT");

    public void BtnNext()
    {
        if (IsLast)
            Hide();
        else
            _Pages.Turn(1);
    }
}
