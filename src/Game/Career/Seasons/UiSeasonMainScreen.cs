/*
 * Opens the career with a trophy cabinet, a count of series won, a notice of a new series and the
 * tile of the live season. Fill builds these and then leaves it to Welcome, through WhenConnected,
 * to send the player on or show him the lesson. Button clicks and the automatic return both end in
 * Select, which checks the level and leads to the list of series or to the live tile.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Home;
using Game.Services;

namespace Game.Career;

/// <summary>The door of the career: to the list of series, or into the live season.</summary>
public sealed class UiSeasonMainScreen : CareerScreen
{
    /// <summary>
    /// SeriesList is the index that leads to the list; Select treats every other index as the live
    /// season.
    /// </summary>
    private const int SeriesList = 0;
    private const int LiveSeason = 1;

    public Button _ClassicPlayOff = null!;
    public Rows _Cabinet = null!;
    public Label _SeriesWon = null!;
    public SceneObject newSeriesObj = null!;
    public Label txtNewSeriesName = null!;
    public UISeasonTile seasonTileRef = null!;

    /// <summary>
    /// Limits the automatic way on to one time, so a player who comes back to this screen can stay
    /// on it.
    /// </summary>
    private bool hasReturnedToFixtures;

    protected override int Id => UiScreenID.SCREEN_SEASON_MODE_MAIN_SCREEN;

    public void BtnSeasonSelection(int index) => Select(index, isAfterMatch: false);

    public static bool CheckForSeasonEligibility() => Shortfall.HasLevel(HomeEntries.Career.Level, SeasonTile.LevelInfoKey);

    protected override void Fill()
    {
        // Time-based seasons are kept out of the cabinet and the count; the first of them fills
        // the live tile below.
        var series = Tables.mSeasonModeData.FindAll(static season => !season.IsTimeBase);
        _Cabinet.Show(series, static (SeasonTrophy trophy, SeasonModeData season) => trophy.Show(season));
        _SeriesWon.Text = I2Utility.Format("KEY_CAREER_SERIES_WON", series.Count(static season => season.GetSeasonModeGwData()._TotalTourWinCount > 0), series.Count);
        ShowNewSeriesTile(Tables.pGlobalDataInstance._NewTagWorldSeries);

        var live = Tables.mSeasonModeData.Find(static season => season.IsTimeBase);
        seasonTileRef.Object.IsActive = live != null;
        if (live != null)
            seasonTileRef.SetInfo(live);
        WhenConnected(Welcome);
    }

    protected override void Leave() => mUiHome.OnClickHome();

    private void ShowNewSeriesTile(string name)
    {
        // An empty name means that there is no new series to announce.
        newSeriesObj.IsActive = name != "";
        txtNewSeriesName.Text = I2Utility.Format("KEY_CAREER_NEW_SERIES", name);
    }

    private void Welcome()
    {
        if (mUiHome.mIsDirectInSeasonMode && !hasReturnedToFixtures)
        {
            // Set before Select, so the return isn't tried again even when Select turns the player
            // away for his level.
            hasReturnedToFixtures = true;
            Select(Tables.GetSeasonModeData() is { IsTimeBase: true } ? LiveSeason : SeriesList, isAfterMatch: true);
        }
        else if (Player.IsPlayOffBowlingModeFtueCompleted() == 0)
        {
            lesson = Spotlight.Show(_ClassicPlayOff, "");
        }
    }

    private void Select(int index, bool isAfterMatch)
    {
        if (!IsReady || !CheckForSeasonEligibility())
            return;
        // The first choice ends the lesson, whichever way it leads, and Welcome then no longer
        // points at the button.
        if (Player.IsPlayOffBowlingModeFtueCompleted() == 0)
        {
            Player.SavePlayOffBowlingModeFtue(1);
            Player.SynchPlayOffBowlingModeFtue();
            AnalyticsEvent.TournamentFTUEEvent("Click_World_Series", "");
        }
        if (index != SeriesList)
        {
            seasonTileRef.BtnTileClick();
            return;
        }
        Tables.OfPlayer.mCurrSeasonGameMode = GameSeasonMode.CLASSIC_SEASON;
        ((UiSeasonAllSeasonList)mUiHome.GetScren(UiScreenID.SCREEN_SEASON_MODE_ALL_SEASON)).pIsShowSubscriptionInfoPopup = !isAfterMatch;
        // The popup flag has to be set before this call, since the list reads and clears it while
        // filling itself. It is false after a match, when the player didn't ask to come.
        mUiHome.ShowChildScreen(UiScreenID.SCREEN_SEASON_MODE_ALL_SEASON);
    }
}
