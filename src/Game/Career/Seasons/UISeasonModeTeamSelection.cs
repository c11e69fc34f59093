using Framework.Ui;
using Game.App.Screens;
using Game.Match;
using Game.Presentation.Sound;
using Game.Services;
using static Game.Data.SeasonModeData;

namespace Game.Career;

/// <summary>The player picks the club with which he plays the live season, and so enters it.</summary>
public sealed class UISeasonModeTeamSelection : CareerScreen
{
    public Countdown _TimerText = null!;
    public Rows freeTeamParent = null!;
    public Rows premiumTeamParent = null!;
    public SceneObject premiumTeamSection = null!;
    public Label _RosterTeam = null!;
    public Rows _PlayerInfos = null!;

    private TeamDataContainer[] teams = [];
    private TeamDataContainer? selected;

    protected override int Id => UiScreenID.SCREEN_SEASON_MODE_TEAM_SELECTION_SCREEN;

    private static SeasonModeData Season => Tables.GetSeasonModeData()!;

    private static bool MayTakePremium => Player.IsUserSubscribedForFeature(ESubscriptionRewards.PLAY_OFF_TEAM_SELECTION);

    private static bool IsOpen => Season.GetUserCurrentSeasonStatus() is UserSeasonStatus.eNotEnterYet or UserSeasonStatus.ePlayingSeasonMode;

    public void OnNextClick()
    {
        if (!IsReady || selected is not { } team || Season.GetUserCurrentSeasonStatus() == UserSeasonStatus.eNone || !IsOpenOrSay())
            return;
        var body = I2Utility.Format("KEY_SEASON_SELECT_TEAM_BODY", I2Utility.GetTermValue(team._DisplayName), Season.ChangeTeamRemoveAtMatchIndex);
        Dialogs.Ask("KEY_YOUR_TEAM", body, ("KEY_NO", null), ("KEY_CONFIRM", () => OnConfirmClick(team)), suggested: 1);
    }

    protected override void Fill()
    {
        teams = [.. Season.GetTeamIds().Select(static id => Tables.GetTeamInfo(id, GameMode.SEASON)).OfType<TeamDataContainer>()];
        var kept = Season.GetSeasonModeGwData()._CurrentUserTeamID;
        Select(MayTakePremium ? Array.Find(teams, team => team._TeamId == kept) ?? teams.FirstOrDefault() : Array.Find(teams, static team => !IsPremium(team)));

        var timer = Season.pSeasonTimer;
        Season.RequestForUserSeasonStatus(StatusFor.eSeasonRelated);
        _TimerText.Follow(() => timer.Left);
        AnalyticsEvent.FBScreenEvents("PlayOff_TeamSelection_Screen", "PLAYOFFMODE");
    }

    protected override void Leave() => mUiHome.ShowChildScreen(UiScreenID.SCREEN_SEASON_MODE_MAIN_SCREEN);

    protected override void Tick()
    {
        if (IsReady)
            _TimerText.Object.IsActive = IsOpen;
    }

    private static bool IsPremium(TeamDataContainer team) => Season.GetPremiumTeamIds().Contains(team._TeamId);

    private bool IsOpenOrSay()
    {
        if (IsOpen)
            return true;
        Leave();
        Dialogs.Tell("KEY_ALERT", "KEY_SEASON_TIME_EXPIRE_DIS");
        return false;
    }

    private void Select(TeamDataContainer? team)
    {
        selected = team;
        freeTeamParent.Show<SeasonModeTeam, TeamDataContainer>(teams.Where(static club => !IsPremium(club)), ShowTile);
        premiumTeamSection.IsActive = true;
        premiumTeamSection.IsActive = premiumTeamParent.Show<SeasonModeTeam, TeamDataContainer>(teams.Where(IsPremium), ShowTile).Count > 0;
        _RosterTeam.Text = team == null ? "" : I2Utility.GetTermValue(team._DisplayName);
        _PlayerInfos.Show(team?.GetCricketerList() ?? [], static (SeasonModePlayerInfo row, Cricketer cricketer) => row.SetData(cricketer));
    }

    private void ShowTile(SeasonModeTeam tile, TeamDataContainer team) =>
        tile.SetTeamData(team, team == selected, IsPremium(team) && !MayTakePremium, () => OnClickTeam(team));

    // He asks for it himself, so the offer opens however often it has been seen: otherwise the tile would do nothing.
    private void OnClickTeam(TeamDataContainer team)
    {
        if (IsPremium(team) && !MayTakePremium)
        {
            StoreFront.OfferSubscription(ESubscriptionRewards.PLAY_OFF_TEAM_SELECTION, _ => Select(MayTakePremium ? team : selected));
            return;
        }
        if (IsPremium(team))
            SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.PREMIUM_ACTION, false, 1);
        Select(team);
    }

    private void OnConfirmClick(TeamDataContainer team)
    {
        // The question may have stood open for days.
        if (!IsOpenOrSay())
            return;
        var name = I2Utility.GetTermValue(team._DisplayName);
        Player.Together(() => LiveSeasonEntry.Enter(Season, team._TeamId));
        AnalyticsEvent.Tournament_Enter(name, Season.IsTimeBase, Season.SeasonName, 0);
        AnalyticsEvent.TournamentTeamSelectionEvent(name, IsPremium(team), Season.IsTimeBase, Season.SeasonName);
        mUiHome.ShowChildScreen(UiScreenID.SCREEN_SEASON_MODE_FIXTURE);
    }
}
