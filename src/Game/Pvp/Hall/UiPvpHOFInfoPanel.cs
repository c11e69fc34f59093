/*
 * Shows one hall of fame at a time, as UiPvpHOF hands it over. The first entries go to the podium
 * and the rest to the table, both cut at UiPvpHOFItem.Podium, so nobody is shown twice or left
 * out.
 */
using Framework.Ui;
using Game.Backend;

namespace Game.Pvp;

/// <summary>The best of one season: three with a cup, and a list of those behind them.</summary>
public sealed class UiPvpHOFInfoPanel : Component
{
    public Label _Season = null!;
    public Label _Time = null!;
    public Rows _Podium = null!;
    public TableView _Others = null!;
    public SceneObject _Own = null!;
    public Label _OwnScore = null!;

    public void SetData(GWPvpSeasonHOF hall, bool isCurrentSeason)
    {
        _Season.Text = I2Utility.Format(isCurrentSeason ? "KEY_PVP_HOF_TOP_PLAYERS_OF" : "KEY_PVP_HOF_WINNERS_OF", hall.seasonName);
        _Time.Text = TimeOf(hall.endTime - GlobalTimer.Instance.GetCurrentDateTime());
        UiPvpHOFItem.ShowPodium(_Podium, hall.hof);
        _Others.Show(hall.hof.Skip(UiPvpHOFItem.Podium), static best => [$"{best.rank}", best.displayname, best.country, best.score.InFigures()]);
        _Own.IsActive = isCurrentSeason;
        _OwnScore.Text = hall.localScore.InFigures();
    }

    /// <summary>
    /// Three cases by the time left. Ended 5 hours ago counts as today, which means less than 24
    /// hours and not the same date; 2 days and 18 hours ago is cut to 2 days.
    /// </summary>
    private static string TimeOf(TimeSpan left) => left > TimeSpan.Zero
        ? I2Utility.Format("KEY_PVP_HOF_SEASON_ENDS_IN", App.Screens.Countdown.Words(left))
        : left > -TimeSpan.FromDays(1) ? I2Utility.GetTermValue("KEY_PVP_HOF_SEASON_ENDED_TODAY")
        : I2Utility.Format("KEY_PVP_HOF_SEASON_ENDED_AGO", (int)-left.TotalDays);
}
