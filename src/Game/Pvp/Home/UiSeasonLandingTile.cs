/*
 * Shows one season as past, running or still to come, and picks icon, texts, countdown and frame
 * by that. Only a running season can be entered, and only a past one has no countdown.
 */
using Framework.Ui;
using Game.App.Screens;

namespace Game.Pvp;

/// <summary>A season and where it stands in time.</summary>
public sealed class UiSeasonLandingTile : Component
{
    public Picture _Icon = null!;
    public Label _Name = null!;
    public Label _State = null!;
    public Countdown _Time = null!;
    public Button _Enter = null!;

    /// <param name="changed">Is called once when it begins or ends.</param>
    public void SetSeasonTileInfo(PvpSeasonData season, Action changed)
    {
        // There is no flag for the third case: what is neither current nor past is treated as
        // still to come.
        var (isCurrent, isPast) = (season.mSeasonType == SeasonTypeEnum.eCurrent, season.mSeasonType == SeasonTypeEnum.ePast);
        _Icon.Source = isCurrent ? "versus" : isPast ? "trophy" : "clock";
        _Name.Text = season.mSeasonName;
        _State.Term = isCurrent ? "KEY_PVP_SEASON_RUNS" : isPast ? "KEY_PVP_SEASON_OVER" : "KEY_COMINGSOON";
        _Time.Object.IsActive = !isPast;
        _Time._Term = isCurrent ? "KEY_PVP_SEASON_ENDS_IN" : "KEY_PVP_SEASON_STARTS_IN";
        // A past season has nothing left to count, so its countdown is stopped as well as hidden.
        if (isPast)
            _Time.Stop();
        else
            _Time.Follow(() => season.TimeLeft, changed);
        _Enter.Object.IsActive = isCurrent;
        _Enter.Text = I2Utility.GetTermValue(season.mIsParticipated ? "KEY_CONTINUE" : "KEY_ENTER");
        GetComponent<Widget>()!.Box = World.Current.Ui.Theme.Box(isCurrent ? "card-on" : "card");
    }
}
