/*
 * Puts the player's next match of a started tournament before him and lets him go on or begin
 * anew. Fill looks for that match and skips to the main menu when there is none. Both answers end
 * in another screen: Resume in the main menu, StartAnew in the team selection.
 */
using Framework.Ui;
using Game.App.Screens;

namespace Game.Tournaments;

/// <summary>Offers to go on with a tournament that is under way.</summary>
public sealed class UITournamentResumeScreen : ResumeScreen
{
    public Label _ScreenTitle = null!;
    public TeamRecordView _Record = null!;

    protected override int Id => UiScreenID.SCREEN_TOURNAMENT_RESUME_SCREEN;

    protected override (LocalizationKey Title, LocalizationKey Body) Question => ("KEY_CUP_START_NEW_TITLE", "KEY_CUP_START_NEW_BODY");

    private static TournamentScheduler Cup => TournamentScheduler.Instance;

    public override void OnBack() => mUiHome.ShowChildScreen(Cup.tournamentType.ListScreen);

    protected override void Fill()
    {
        Cup.StartTournament();
        if (Cup.GetMatchDataToPlay() is not { } match)
        {
            Resume();
            return;
        }
        _ScreenTitle.Text = Cup.tournamentType.Product.TournamentName;
        _Record.Show(Cup);
        ShowSides(CupWords.Team(Cup.data.userTeam)!, CupWords.Team(match.OpponentOf(Cup.data.userTeam))!, CupWords.Occasion(Cup.data, match));
    }

    protected override void Resume() => mUiHome.ShowChildScreen(UiScreenID.SCREEN_TOURNAMENT_MAINMENU_SCREEN);

    protected override void StartAnew()
    {
        // Checked before the deletion, so that a player whose fee isn't covered keeps the
        // tournament he has.
        if (!EntryFee.IsCovered(Cup.tournamentType))
            return;
        Cup.DeleteOldTournamnet();
        mUiHome.ShowChildScreen(UiScreenID.SCREEN_TOURNAMENT_TEAMSELECTION_SCREEN);
    }
}
