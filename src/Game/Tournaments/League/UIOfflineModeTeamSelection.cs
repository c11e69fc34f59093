/*
 * Holds the chosen club in one field and redraws the screen from it. Fill clears the choice, a
 * press on a tile comes back through OnSelectTeam, and Next asks first. The league profile is
 * written in OnConfirmClick, before the fixture screen that reads it opens.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Match;

namespace Game.Tournaments;

/// <summary>The player picks the club with which he plays the league.</summary>
public sealed class UIOfflineModeTeamSelection : LeagueScreen
{
    public Rows _Clubs = null!;
    public UITeamDataWidget _YourTeam = null!;
    public SceneObject _NoTeam = null!;
    public Button _Next = null!;

    private TeamDataContainer? selected;

    protected override int Id => UiScreenID.SCREEN_OFFLINE_TEAM_SELECTION_SCREEN;

    /// <summary>
    /// Null means no choice: the hint shows and Next is off.
    /// </summary>
    public void OnSelectTeam(TeamDataContainer? club)
    {
        selected = club;
        // The rows are shown again on each choice so that the border moves. Ids without a club are
        // left out.
        _Clubs.Show(Tables.GetTeamIds(GameMode.OFFLINE).Select(Club).OfType<TeamDataContainer>(), (LeagueTeamSelection tile, TeamDataContainer team) =>
            tile.SetTeamData(team, team == selected, () => OnSelectTeam(team)));
        _YourTeam.Object.IsActive = _Next.IsInteractable = club != null;
        _NoTeam.IsActive = club == null;
        if (club != null)
            _YourTeam.Show(club);
    }

    public void OnClickNextButton()
    {
        if (selected is not { } club)
            return;
        var body = I2Utility.Format("KEY_LEAGUE_SELECT_TEAM_BODY", CupWords.Name(club));
        if (ProfileManager.Instance.GetUserLevel() < LevelToChangeTeam)
            body += " " + I2Utility.Format("KEY_LEAGUE_SELECT_TEAM_LEVEL_CONDITION", LevelToChangeTeam);
        // The answer applies to the club named in the question, whatever is selected by then.
        Dialogs.Ask("KEY_YOUR_TEAM", body, ("KEY_NO", null), ("KEY_YES", () => OnConfirmClick(club)), suggested: 1);
    }

    protected override void Fill() => OnSelectTeam(null);

    private void OnConfirmClick(TeamDataContainer club)
    {
        League.SetLeagueTeamId_Fixtures(club._TeamId, Tables.GetTeamIds(GameMode.OFFLINE).Length);
        mUiHome.ShowChildScreen(UiScreenID.SCREEN_OFFLINE_FIXTURE);
    }
}
