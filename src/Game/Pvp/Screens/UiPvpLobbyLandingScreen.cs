/*
 * Offers the ways into PVP and shows the state of the season and of e-sports on them. Fill puts up
 * a provisional state and asks for the season; Took replaces it when the answer comes. E-sports
 * news arrives separately, through HomeNews.Told. Both listeners live only while the screen is
 * enabled, and the end of a season runs Fill again.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Home;

namespace Game.Pvp;

/// <summary>The choice between the season, a friend and e-sports.</summary>
public sealed class UiPvpLobbyLandingScreen : PvpScreen
{
    public Button _SeasonTile = null!;
    public Button _FriendTile = null!;
    public Label _TextLeagueTitle = null!;
    public Countdown _TextTimerPvp = null!;
    public SceneObject _PanelLockPvp = null!;
    public Label _TextLockPvp = null!;
    public SceneObject _PVPLoadingBar = null!;
    public SceneObject[] _PanelNotInternet = [];

    /// <summary>How long the tournament goes on, or when the next begins.</summary>
    public Countdown _TimerEsports = null!;

    private readonly Subscriptions listening = new();

    protected override int Id => UiScreenID.SCREEN_PVP_LOBBY_MODE_LANDING_SCREEN;

    /// <summary>
    /// Made once and kept, so that Disabled removes the very delegate that Enabled added.
    /// </summary>
    private Action Reload => field ??= Fill;

    public override void OnBack() => mUiHome.OnClickHome();

    public void OnClickPvpMode() => mUiHome.OnClickPvp();

    public void OnClickLobbyMode() => mUiHome.OnClickLobby();

    public void OnClickEsports() => mUiHome.OnClickEsports(true);

    protected override void Fill()
    {
        // The waiting state has to be set before the request, because Took is what ends it.
        _TextLeagueTitle.Text = "";
        (_TextTimerPvp.Object.IsActive, _PVPLoadingBar.IsActive) = (false, true);
        _PanelLockPvp.IsActive = HomeEntries.Pvp.IsLocked;
        _TextLockPvp.Text = $"{I2Utility.GetTermValue("KEY_UNLOCK_AT")} {I2Utility.GetTermValue("KEY_LVL")} {HomeEntries.Pvp.Level}";
        // A first guess from the known connection state; Took corrects it by the outcome of the
        // request.
        ShowCutOff(ProfileManager.Instance.isGameOffline);
        Season.RequestForSeason(this, Took);
        // Shows what is already known, then asks for news; the answer comes back to ShowEsports
        // through Told.
        ShowEsports(HomeEntries.Esports);
        HomeNews.Wanted.Raise(HomeEntries.Esports);
    }

    protected override void Enabled()
    {
        // A newcomer can only play a friend yet.
        (_SeasonTile.IsDefault, _FriendTile.IsDefault) = (!HomeEntries.Pvp.IsLocked, HomeEntries.Pvp.IsLocked);
        base.Enabled();
        Season.SeasonEnded.Add(Reload);
        listening.To(HomeNews.Told, ShowEsports);
    }

    protected override void Disabled()
    {
        base.Disabled();
        Season.SeasonEnded.Remove(Reload);
        listening.End();
    }

    private void ShowEsports(HomeEntry told)
    {
        // Told reports on other home entries as well.
        if (told != HomeEntries.Esports)
            return;
        var news = HomeNews.Of(told).FirstOrDefault();
        _TimerEsports.Object.IsActive = news != null;
        if (news != null)
            TimeLeft.Show(_TimerEsports, news);
    }

    private void Took(ResponseTypeEnum outcome)
    {
        _PVPLoadingBar.IsActive = false;
        ShowCutOff(outcome == ResponseTypeEnum.eNoInternet);
        // The season's name wins; without a season the outcome decides between "no season" and an
        // empty title, so a failed request isn't passed off as a missing season.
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
