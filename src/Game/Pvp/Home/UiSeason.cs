/*
 * Lists the seasons as tiles in the order of their start. Fill requests them and Took hands each
 * to a tile, together with Fill itself, so a season that begins or ends makes the screen ask for
 * the whole list again.
 */
using Framework.Ui;
using Game.App.Screens;

namespace Game.Pvp;

/// <summary>The running season, the next and the last one, side by side.</summary>
public sealed class UiSeason : PvpScreen
{
    public Rows _Seasons = null!;

    protected override int Id => UiScreenID.SCREEN_PVP_MODE_SEASON_TILE;

    public override void OnBack() => mUiHome.OnClickPvp();

    public void OnEventTileClick() => mUiHome.OnClickPvp();

    protected override void Fill()
    {
        _LoadingBar.IsActive = true;
        Season.RequestForAllSeasons(this, Took);
    }

    private void Took(ResponseTypeEnum outcome, List<PvpSeasonData> seasons)
    {
        _LoadingBar.IsActive = false;
        if (outcome != ResponseTypeEnum.eSuccess)
            Dialogs.AskToRetry(Fill, mUiHome.OnClickHome);
        // Sorted by start time, so the order doesn't depend on that of the answer.
        _Seasons.Show(seasons.OrderBy(static season => season.mGWSeason.start_time), (UiSeasonLandingTile tile, PvpSeasonData season) => tile.SetSeasonTileInfo(season, Fill));
    }
}
