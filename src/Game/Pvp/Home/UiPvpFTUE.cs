/*
 * Explains the season in pages, either to a newcomer or to somebody who only reads up on it.
 * Whether done is set tells the two apart: it decides on the reports of progress, the caption of
 * the last button and what follows after closing. Open fills the dialog through SetData; BtnNext
 * turns pages, OnPage follows them, and Leave closes and then calls done.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Services;

namespace Game.Pvp;

/// <summary>What the season is about, in four pages. A newcomer reads them one after the other.</summary>
public sealed class UiPvpFTUE : UiDialog
{
    public Countdown _TextTimer = null!;
    public Pager _Pages = null!;
    public Label _Rounds = null!;
    public Label _Hiring = null!;
    public Button _BtnNext = null!;

    private static readonly string[] Steps = ["First_Botton_Clicked", "Second_Button_Clicked", "Third_Button_Clicked"];

    private Action? done;
    private int seen;

    private static PvpModeGlobalData Settings => StaticGameData.Instance.mPvpModeGlobalData;

    private int LastPage => _Pages.Count - 1;

    /// <param name="read">Is called when a newcomer goes on into the season. He need not have read all.</param>
    public static void Open(Action? read = null)
    {
        UiPvpFTUE popup = null!;
        // The callback needs the popup that this very call returns, hence the variable declared
        // before it. A newcomer can't dismiss it by touching outside, since read is set.
        popup = UiDialog.Open<UiPvpFTUE>("PfPvpIntroduction", _ => popup.Leave(), aCanDissmissFromOutSide: read == null);
        popup.SetData(read);
    }

    /// <summary>"2 days", "36 hours" or "90 minutes": the largest unit that leaves nothing over.</summary>
    public static string FormatTime(double hours) => hours switch
    {
        _ when hours >= 24 && hours % 24 == 0 => I2Utility.Format("KEY_PVP_DAYS", hours / 24),
        _ when hours % 1 == 0 => I2Utility.Format("KEY_PVP_HOURS", hours),
        _ => I2Utility.Format("KEY_PVP_MINUTES", Math.Round(hours * 60)),
    };

    public void BtnNext()
    {
        if (_Pages.Page < LastPage)
            _Pages.GoTo(_Pages.Page + 1);
        else
            Leave();
    }

    public void OnPage(int page)
    {
        // Reports a page the first time a newcomer gets beyond what he has seen: page 1 sends the
        // first step, and going back and forth sends nothing again. The start page 0 is never
        // greater than seen.
        if (done != null && page > seen && page <= Steps.Length)
            AnalyticsEvent.PVP_FTUE_event(Steps[page - 1]);
        seen = Math.Max(seen, page);
        _BtnNext.Text = I2Utility.GetTermValue(page < LastPage ? "KEY_NEXT" : done != null ? "KEY_PVP_CHOOSE_TEAM" : "KEY_CLOSE");
    }

    private void SetData(Action? read)
    {
        done = read;
        if (read != null)
            AnalyticsEvent.PVP_FTUE_event("FTUE_Start");
        // Without a running season, the timer and the text on rounds stay as they are.
        if (PvpSeasonFrameworkManager.Instance.mPlayingSeason is { } season)
        {
            _TextTimer.Follow(() => season.TimeLeft);
            _Rounds.Text = I2Utility.Format("KEY_PVP_PROMOTION_DEMOTION_EVERY_DAYS", FormatTime(season.mGWSeason.advancement_hours));
        }
        var isSubscribed = ProfileManager.Instance.IsUserSubscribedForFeature(ESubscriptionRewards.PVP_CRICKETER_HIRE);
        _Hiring.Text = I2Utility.Format(
            "KEY_PVP_HIRING_INFO", isSubscribed ? Settings._PvpModeMaxMatchCountForHireAfterSubscription : Settings._PvpModeMaxMatchCountForHire, FormatTime(Settings._PvpModeFreeHiringTime));
        OnPage(0);
    }

    /// <summary>
    /// Runs done only through Hide, so that the next step, such as choosing a team, follows the
    /// closing.
    /// </summary>
    public void Leave() => Hide(() => done?.Invoke());
}
