/*
 * Loads the halls of fame and lets the player leaf through them. Load makes two requests, one
 * inside the answer of the other, and Took joins both results into one list from the oldest season
 * to the running one. ShowPage is the one way to a page: it keeps the index in range, fills the
 * panel and sets the two buttons.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;

namespace Game.Pvp;

/// <summary>The hall of fame: the winners of earlier seasons, one page each, and behind them the best of the running one.</summary>
public sealed class UiPvpHOF : UiDialog
{
    public UiPvpHOFInfoPanel _Page = null!;
    public Button _Previous = null!;
    public Button _Next = null!;
    public Label _Empty = null!;

    private List<GWPvpSeasonHOF> halls = [];
    private int shown;

    private static PvpSeasonFrameworkManager Season => PvpSeasonFrameworkManager.Instance;

    public static void Open() => OpenToRead<UiPvpHOF>("PfPvpHallOfFame").Load();

    public void OnNextClicked() => ShowPage(shown + 1);

    public void OnPreviousClicked() => ShowPage(shown - 1);

    private void Load()
    {
        ShowWaiting(true);
        Season.RequestForCurrentSeasonHOF(this, running => Season.RequestForAllSeasonHOF(this, earlier => Took(running, earlier)));
    }

    private void Took(GWPvpSeasonHOF? running, List<GWPvpSeasonHOF>? earlier)
    {
        ShowWaiting(false);
        if (running == null || earlier == null)
        {
            Dialogs.AskToRetry(Load, Hide, leaveText: "KEY_CLOSE");
            return;
        }
        // The earlier seasons come newest first. With 3, 2, 1 and a running 4 the pages are 1, 2,
        // 3, 4; a season without entries gets no page.
        halls = [.. Enumerable.Reverse(earlier).Append(running.Value).Where(static hall => hall.hof.Count > 0)];
        _Empty.Object.IsActive = halls.Count == 0;
        _Page.Object.IsActive = halls.Count > 0;
        // Only who plays in the highest league can be among the best of this season.
        var isTopLeague = Season.League?.tier_id == Season.mPlayingSeason?.mMaxTier;
        // With four pages he starts on index 3 in the highest league, otherwise on 2. If the
        // running season is empty it has no page, and the last index is already the season before.
        ShowPage(isTopLeague || running.Value.hof.Count == 0 ? halls.Count - 1 : halls.Count - 2);
    }

    private void ShowPage(int page)
    {
        // Math.Clamp throws when its upper bound, here -1, is below the lower.
        if (halls.Count == 0)
            return;
        // Also catches the -1 that Took passes when the running season has the only page.
        shown = Math.Clamp(page, 0, halls.Count - 1);
        _Page.SetData(halls[shown], isCurrentSeason: halls[shown].seasonId == Season.mPlayingSeason?.mSeasonId);
        (_Previous.IsInteractable, _Next.IsInteractable) = (shown > 0, shown < halls.Count - 1);
    }

    private void ShowWaiting(bool isWaiting)
    {
        _LoadingBar!.IsActive = isWaiting;
        // Only hides. After the waiting, Took and ShowPage turn on what has something to show.
        if (isWaiting)
            _Page.Object.IsActive = _Empty.Object.IsActive = _Previous.IsInteractable = _Next.IsInteractable = false;
    }
}
