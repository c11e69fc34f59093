using Framework.Ui;
using Game.App.Screens;

namespace Game.Career;

/// <summary>All series, each with its trophy and its way in.</summary>
public sealed class UiSeasonAllSeasonList : CareerScreen
{
    public Rows _Series = null!;

    /// <summary>Where the ring stands when no series is suggested.</summary>
    public Button Back = null!;

    private IReadOnlyList<UISeriesTile> lstSeriesTile = [];
    private bool wasShownBefore;

    /// <summary>The player comes by his own choice, and may be offered free entry.</summary>
    public bool pIsShowSubscriptionInfoPopup { get; set; }

    /// <summary>He has just won a series: until he comes again, Enter leads into nothing that costs tokens.</summary>
    public bool ComesFromTrophy { get; set; }

    /// <summary>A tile has taken its tokens and is about to lead on.</summary>
    internal bool IsPlayingDeductionAnimation => lstSeriesTile.Any(static tile => tile.isplayingDeductionAnimation);

    protected override int Id => UiScreenID.SCREEN_SEASON_MODE_ALL_SEASON;

    private UISeriesTile? CurrentTile => lstSeriesTile.FirstOrDefault(static tile => tile.Season == Tables.GetSeasonModeData());

    public void RefreshSeriesCost()
    {
        foreach (var tile in lstSeriesTile)
            tile.Refresh();
        SuggestNext();
    }

    public void PlaySeriesCompleteAnimation() => CurrentTile?._Trophy.Unlock();

    protected override void Fill()
    {
        lstSeriesTile = _Series.Show(Tables.mSeasonModeData.Where(static season => !season.IsTimeBase), static (UISeriesTile tile, SeasonModeData season) => tile.SetInfo(season));
        SuggestNext();

        var (goesOn, mayOffer) = (!wasShownBefore, pIsShowSubscriptionInfoPopup);
        (wasShownBefore, pIsShowSubscriptionInfoPopup) = (true, false);

        // Never a run that is still to be paid: tokens are taken only when the player asks.
        if (goesOn && CurrentTile is { IsUnderWay: true } current)
            current.BtnTileClick();
        else if (IsInTutorial && lstSeriesTile is [var first, ..])
            Teach(first);
        else if (mayOffer && Player.IsSeasonFTUECompeleted() && !lstSeriesTile.Any(static tile => tile.IsOpenToHim))
            StoreFront.SuggestSubscription(ESubscriptionRewards.PLAY_OFF_UNLIMITED_ENTRY, _ => RefreshSeriesCost());
    }

    protected override void Disabled()
    {
        base.Disabled();
        ComesFromTrophy = false;
    }

    protected override void Leave()
    {
        if (!IsPlayingDeductionAnimation)
            mUiHome.ShowChildScreen(UiScreenID.SCREEN_SEASON_MODE_MAIN_SCREEN);
    }

    /// <summary>Enter leads into the run that is under way, else into the first series that is open and not won yet.</summary>
    private void SuggestNext()
    {
        var next = lstSeriesTile.LastOrDefault(static tile => tile.IsUnderWay)
            ?? lstSeriesTile.FirstOrDefault(static tile => !tile.IsLocked && !tile.WasWon)
            ?? lstSeriesTile.LastOrDefault(static tile => !tile.IsLocked);
        if (ComesFromTrophy && next is { IsFree: false })
            next = null;
        foreach (var tile in lstSeriesTile)
            tile.Button.IsDefault = tile == next;
        World.Current.Ui.SetFocus(next?.Button ?? Back);
    }

    private void Teach(UISeriesTile first)
    {
        // He has heard it, and is back before his first match.
        if (first.IsUnderWay)
            return;
        lesson = Spotlight.Show(null, I2Utility.GetTermValue("KEY_PLAY_OFF_BOWLING_FTUE_SERIES_INFO"), () =>
            lesson = Spotlight.Show(first.Button, I2Utility.GetTermValue("KEY_PLAY_OFF_BOWLING_FTUE_SERIES_START_INFO")));
    }
}
