/*
 * Shows the clubs of the live season, the roster of the chosen one and the time left, and enters
 * the season once the player confirms a club. Fill hands the teams to _Clubs with ShowRoster as
 * callback. OnNextClick asks, then OnConfirmClick enters, reports to analytics and opens the
 * fixtures. The season can close in the meantime, so both steps check its status, and Tick hides
 * the clock by the same test.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Match;
using Game.Services;
using static Game.Data.SeasonModeData;

namespace Game.Career;

/// <summary>The player picks the club with which he plays the live season, and so enters it.</summary>
public sealed class UISeasonModeTeamSelection : CareerScreen
{
    public Countdown _TimerText = null!;
    public TeamChooser _Clubs = null!;
    public Label _RosterTeam = null!;
    public Rows _PlayerInfos = null!;

    protected override int Id => UiScreenID.SCREEN_SEASON_MODE_TEAM_SELECTION_SCREEN;

    private static SeasonModeData Season => Tables.GetSeasonModeData()!;

    /// <summary>
    /// A player who has already entered still counts as open, so he is let through here with
    /// another choice.
    /// </summary>
    private static bool IsOpen => Season.GetUserCurrentSeasonStatus() is UserSeasonStatus.eNotEnterYet or UserSeasonStatus.ePlayingSeasonMode;

    public void OnNextClick()
    {
        // IsOpenOrSay has to come last, because it leaves the screen and opens a dialog. With no
        // club chosen, or a status of eNone, the click is dropped without a message.
        if (!IsReady || _Clubs.Chosen is not { } team || Season.GetUserCurrentSeasonStatus() == UserSeasonStatus.eNone || !IsOpenOrSay())
            return;
        var body = I2Utility.Format("KEY_SEASON_SELECT_TEAM_BODY", I2Utility.GetTermValue(team._DisplayName), Season.ChangeTeamRemoveAtMatchIndex);
        Dialogs.Ask("KEY_YOUR_TEAM", body, ("KEY_NO", null), ("KEY_YES", () => OnConfirmClick(team)), suggested: 1);
    }

    protected override void Fill()
    {
        _Clubs.Show(
            GameMode.SEASON, Season.GetTeamIds(), Season.GetPremiumTeamIds(), ESubscriptionRewards.PLAY_OFF_TEAM_SELECTION,
            Season.GetSeasonModeGwData()._CurrentUserTeamID, ShowRoster);

        var timer = Season.pSeasonTimer;
        Season.RequestForUserSeasonStatus(StatusFor.eSeasonRelated);
        _TimerText.Follow(() => timer.Left);
        AnalyticsEvent.FBScreenEvents("PlayOff_TeamSelection_Screen", "PLAYOFFMODE");
    }

    protected override void Leave() => mUiHome.ShowChildScreen(UiScreenID.SCREEN_SEASON_MODE_MAIN_SCREEN);

    protected override void Tick()
    {
        // The status can change while the screen stands open, so this is tested again on each
        // tick.
        if (IsReady)
            _TimerText.Object.IsActive = IsOpen;
    }

    private bool IsOpenOrSay()
    {
        if (IsOpen)
            return true;
        Leave();
        Dialogs.Tell("KEY_SEASON_TIME_EXPIRE_TITLE", "KEY_SEASON_TIME_EXPIRE_DIS");
        return false;
    }

    private void ShowRoster()
    {
        var team = _Clubs.Chosen;
        // With no club chosen the label and the list are emptied, so no earlier roster stays on
        // view.
        _RosterTeam.Text = team == null ? "" : I2Utility.GetTermValue(team._DisplayName);
        _PlayerInfos.Show(team?.GetCricketerList() ?? [], static (SeasonModePlayerInfo row, Cricketer cricketer) => row.SetData(cricketer));
    }

    private void OnConfirmClick(TeamDataContainer team)
    {
        // The question may have stood open for days.
        if (!IsOpenOrSay())
            return;
        var name = I2Utility.GetTermValue(team._DisplayName);
        Player.Together(() => LiveSeasonEntry.Enter(Season, team._TeamId));
        AnalyticsEvent.Tournament_Enter(name, Season.IsTimeBase, Season.SeasonName, 0);
        AnalyticsEvent.TournamentTeamSelectionEvent(name, _Clubs.IsPremium(team), Season.IsTimeBase, Season.SeasonName);
        mUiHome.ShowChildScreen(UiScreenID.SCREEN_SEASON_MODE_FIXTURE);
    }
}
