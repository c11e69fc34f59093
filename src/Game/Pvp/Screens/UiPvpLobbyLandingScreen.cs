using Framework.Ui;
using Game.App.Screens;
using Game.Home;

namespace Game.Pvp;

/// <summary>The choice between the season, a friend and e-sports.</summary>
public sealed class UiPvpLobbyLandingScreen : PvpScreen
{
    public Label _TextLeagueTitle = null!;
    public Countdown _TextTimerPvp = null!;
    public SceneObject _PanelLockPvp = null!;
    public Label _TextLockPvp = null!;
    public SceneObject _PVPLoadingBar = null!;
    public SceneObject[] _PanelNotInternet = [];

    protected override int Id => UiScreenID.SCREEN_PVP_LOBBY_MODE_LANDING_SCREEN;

    private Action Reload => field ??= Fill;

    public override void OnBack() => mUiHome.OnClickHome();

    public void OnClickPvpMode() => mUiHome.OnClickPvp();

    public void OnClickLobbyMode() => mUiHome.OnClickLobby();

    public void OnClickEsports() => mUiHome.OnClickEsports(true);

    protected override void Fill()
    {
        _TextLeagueTitle.Text = "";
        (_TextTimerPvp.Object.IsActive, _PVPLoadingBar.IsActive) = (false, true);
        _PanelLockPvp.IsActive = HomeEntries.Pvp.IsLocked;
        _TextLockPvp.Text = $"{I2Utility.GetTermValue("KEY_UNLOCK_AT")} {I2Utility.GetTermValue("KEY_LVL")} {HomeEntries.Pvp.Level}";
        ShowCutOff(ProfileManager.Instance.isGameOffline);
        Season.RequestForSeason(this, Took);
    }

    protected override void Enabled()
    {
        base.Enabled();
        Season.SeasonEnded.Add(Reload);
    }

    protected override void Disabled()
    {
        base.Disabled();
        Season.SeasonEnded.Remove(Reload);
    }

    private void Took(ResponseTypeEnum outcome)
    {
        _PVPLoadingBar.IsActive = false;
        ShowCutOff(outcome == ResponseTypeEnum.eNoInternet);
        _TextLeagueTitle.Text = Season.mPlayingSeason?.mSeasonName ?? (outcome == ResponseTypeEnum.eNoSeason ? I2Utility.GetTermValue("KEY_PVP_NO_SEASON") : "");
        if (Season.mPlayingSeason is not { } season)
            return;
        _TextTimerPvp.Object.IsActive = true;
        _TextTimerPvp.Follow(() => season.TimeLeft);
    }

    private void ShowCutOff(bool isCutOff)
    {
        foreach (var panel in _PanelNotInternet)
            panel.IsActive = isCutOff;
    }
}
