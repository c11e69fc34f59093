/*
 * Runs the menu of the current tournament. Fill reads the scheduler's data and sets up every
 * panel, opening on the result when the tournament is finished and on the fixtures otherwise.
 * OnPlay takes the player into his next match, while the other ways out pass through Leave, which
 * puts away a paid tournament before moving on. A shared flag blocks a second exit until Fill runs
 * again.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Home;
using Game.Match;
using Game.MatchScreens;

namespace Game.Tournaments;

/// <summary>The running tournament: the player's record and next match beside its fixtures and tables, and at last its result.</summary>
public sealed class UITournamentMainMenuScreen : ModeScreen
{
    public Label _ScreenTitle = null!;
    public UITeamDataWidget _Own = null!;
    public TeamRecordView m_UserTeamStatistics = null!;
    public NextMatchView _NextMatch = null!;

    /// <summary>In the order of <see cref="Page"/>.</summary>
    public Choices _Pages = null!;
    public UITournamentFixture _UITournamentFixture = null!;
    public UITournamentStanding _UITournamentStanding = null!;
    public UITournamentResultScreen m_TournamentResult = null!;
    public TournamentPrizePanel _Prize = null!;
    public Button PlayButton = null!;
    public Label _PlayText = null!;
    public SceneObject _WhenFinished = null!;

    /// <summary>The player's record and next match; the result needs their room.</summary>
    public SceneObject _Side = null!;
    public ResultStageView _Stage = null!;

    /// <summary>
    /// Set by OnPlay and Leave and cleared only in Fill, so a double press can't start two matches
    /// or delete twice.
    /// </summary>
    private bool isLeaving;

    public enum Page
    {
        Fixtures,
        Standings,
        Result,
    }

    protected override int Id => UiScreenID.SCREEN_TOURNAMENT_MAINMENU_SCREEN;

    private static TournamentScheduler Cup => TournamentScheduler.Instance;

    public override void OnBack()
    {
        // Read before Leave, which may delete the tournament before the callback runs.
        var isFinished = IsReady && Cup.data.isTournamentFinished;
        Leave(() =>
        {
            var list = Cup.tournamentType.ListScreen;
            if (isFinished && mUiHome.GetScren(list) is UITournamentScreenBase tournaments)
                tournaments.ComesFromTrophy = true;
            mUiHome.ShowChildScreen(list);
        });
    }

    public void OnClickExit() => Leave(mUiHome.OnClickHome);

    public void OnStartNew() => Leave(() => mUiHome.ShowChildScreen(UiScreenID.SCREEN_TOURNAMENT_TEAMSELECTION_SCREEN));

    public void OnPlay()
    {
        // Next gives null when no tournament is running or the player has no fixture left; then
        // the press does nothing.
        if (!IsReady || isLeaving || TournamentMatch.Next() is not { } match)
            return;
        isLeaving = true;
        // An active match goes straight back into play; any other is set up afresh and sent to the
        // screen where the eleven is picked.
        if (match.CanBeResumed)
        {
            match.Resume();
            return;
        }
        match.SetUp();
        mUiHome.ShowChildScreen(UiScreenID.SCREEN_QMT_PLAYING_XI_MANAGEMENT);
    }

    /// <summary>
    /// The stage and the side panel take turns: the result page shows the first, the other pages
    /// the second.
    /// </summary>
    public void OnPage(int page) => (_Stage.Object.IsActive, _Side.IsActive) = (page == (int)Page.Result, page != (int)Page.Result);

    protected override void Fill()
    {
        isLeaving = false;
        // There is no data to show without a tournament, so this must come before anything reads
        // it.
        if (!Cup.HasTournamentStarted())
        {
            mUiHome.OnClickHome();
            return;
        }
        Cup.StartTournament();
        var (cup, isFinished) = (Cup.data, Cup.data.isTournamentFinished);
        _ScreenTitle.Text = Cup.tournamentType.Product.TournamentName;
        _Own.Show(CupWords.Team(cup.userTeam)!);
        m_UserTeamStatistics.Show(Cup);
        _NextMatch.Show(Cup);
        _PlayText.Term = cup.isMatchActive ? "KEY_CUP_CONTINUE" : "KEY_CUP_PLAY";
        (PlayButton.Object.IsActive, _WhenFinished.IsActive) = (!isFinished, isFinished);
        _Pages.Toggles[(int)Page.Result].Object.IsActive = isFinished;
        var page = isFinished ? Page.Result : Page.Fixtures;
        _Pages.SetWithoutTelling((int)page);
        // The choice above is set silently, so the panels are switched by hand.
        OnPage((int)page);
        _UITournamentFixture.UpdateFixtures();
        _UITournamentStanding.UpdatePointTable();
        // The steps below need a finished tournament; for a running one the result tab was hidden
        // above.
        if (!isFinished)
            return;
        m_TournamentResult.UpdateTournamentResult();
        SetStage(cup);
        _Prize.Pay(Cup);
    }

    private void SetStage(TournamentPrefs cup)
    {
        // The first team that isn't the player's, which need not be the one that beat him.
        var other = cup.teamsInTournament.FirstOrDefault(team => team != cup.userTeam);
        // Anything but his own win or a tie counts as lost, whether he fell in the final or in the
        // groups.
        var result = cup.tournamentWinner == cup.userTeam ? GameResult.WON : cup.tournamentWinner == TournamentScheduler.MATCH_TIE ? GameResult.TIE : GameResult.LOST;
        _Stage.Show(result, CupWords.Team(cup.userTeam), CupWords.Team(other), result == GameResult.WON ? Cup.GetTrophyTexturePath() : null);
    }

    /// <summary>A finished tournament stays to be looked at until the player leaves it. Then it is put away.</summary>
    private void Leave(Action goOn)
    {
        // Also refuses while the finished panel's late buttons are still awaited.
        if (isLeaving || _WhenFinished.GetComponent<LateButtons>() is { AreAwaited: true })
            return;
        isLeaving = true;
        // A tournament whose prize isn't paid yet is kept, so leaving early doesn't lose it.
        if (IsReady && TournamentPrizePanel.IsPaid(Cup.data))
            Cup.DeleteOldTournamnet();
        // Runs after the deletion, so callbacks must not count on the old tournament's data.
        goOn();
    }
}
