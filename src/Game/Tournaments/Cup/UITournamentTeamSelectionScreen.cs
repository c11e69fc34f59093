/*
 * Gathers the choices for a new tournament and starts it. Fill shows prizes and fee, resets overs
 * and difficulty and gives the pickers their teams. OnClickContinue reads the pickers, refuses a
 * team picked twice and checks the fee; StartTournament then writes the choices into the shared
 * Cup.data, starts the scheduler and leaves for the main menu. The tournament type decides whether
 * one picker is used or three.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Home;
using Game.Match;
using Game.Services;

namespace Game.Tournaments;

/// <summary>Where a tournament is entered: with which team, for how many overs, how hard. Here its fee is taken.</summary>
public sealed class UITournamentTeamSelectionScreen : ModeScreen
{
    private const int FirstPage = 2;
    private const int FirstPageOfTriSeries = 5;

    public Label _ScreenTitle = null!;
    public Picture _Trophy = null!;
    public Label _PrizeXp = null!;
    public Label _PrizeTickets = null!;
    public SceneObject m_ContentSectionUniTeam = null!;
    public SceneObject m_ContentSectionTriSeries = null!;

    /// <summary>The one of a usual tournament, then the three of the series in which the player picks all sides.</summary>
    public UITeamSelectionContentSection[] m_TeamContents = [];
    public Choices _ItemOverSelection = null!;
    public Choices _ItemGameDiff = null!;
    public MessageLine _Message = null!;
    public SceneObject _Entry = null!;
    public Label _PriceText = null!;

    protected override int Id => UiScreenID.SCREEN_TOURNAMENT_TEAMSELECTION_SCREEN;

    private static TournamentScheduler Cup => TournamentScheduler.Instance;

    private static TournamentType Type => Cup.tournamentType;

    private static bool IsTriSeries => Type == TournamentType.TRI_SERIES;

    /// <summary>The player's own first.</summary>
    private UITeamSelectionContentSection[] Pickers => IsTriSeries ? m_TeamContents[1..] : m_TeamContents[..1];

    public override void OnBack() => mUiHome.ShowChildScreen(Type.ListScreen);

    public void OnClickContinue()
    {
        if (!IsReady || Cup.HasTournamentStarted())
            return;
        // In the order of Pickers, since StartTournament takes the first id as the player's team.
        List<int> chosen = [.. Pickers.Select(static picker => picker.Chosen._TeamId)];
        // Ids 3, 7 and 3 leave 2 distinct out of 3 and are refused; a single picker can't fail
        // this.
        if (chosen.Distinct().Count() < chosen.Count)
        {
            var complaint = I2Utility.Format("KEY_QM_UNIQUE_TEAMS_BODY");
            _Message.Show(complaint);
            Dialogs.Tell("KEY_QM_UNIQUE_TEAMS", complaint);
        }
        else if (EntryFee.IsCovered(Type))
        {
            StartTournament(chosen);
        }
    }

    protected override void Fill()
    {
        var product = Type.Product;
        (_ScreenTitle.Text, _Trophy.Source) = (product.TournamentName, product.TrophyPicture);
        (_PrizeXp.Text, _PrizeTickets.Text) = (product.TournamentWinXP.InFigures(), product.TournamentWinTickets.InFigures());
        (_Entry.IsActive, _PriceText.Text) = (Type.Fee > 0, Type.Fee.InFigures());
        _Message.Hide();
        _ItemOverSelection.SetWithoutTelling((int)GameOvers.Over2);
        _ItemGameDiff.SetWithoutTelling((int)GameDifficulty.MEDIUM);

        (m_ContentSectionTriSeries.IsActive, m_ContentSectionUniTeam.IsActive) = (IsTriSeries, !IsTriSeries);
        // Three sides are picked from all internationals, a single one only from the teams already
        // in the tournament's data. The order goes by the stored name, which CupWords.Name uses as
        // a translation term, so the translated names needn't appear in alphabetical order.
        TeamDataContainer[] teams =
        [
            .. StaticGameData.Instance.GetAllTeamsInfo(GameMode.TOURNAMENTS)!.Values
                .Where(static team => IsTriSeries ? team._TeamType == (int)TeamType.International : Cup.data.teamsInTournament.Contains(team._TeamId))
                .OrderBy(static team => team._DisplayName, StringComparer.Ordinal),
        ];
        // The second argument is 5, 6 and 7 for the three pickers, and 2 for the single one.
        foreach (var (index, picker) in Pickers.Index())
            picker.Show(teams, (IsTriSeries ? FirstPageOfTriSeries : FirstPage) + index);
    }

    private void StartTournament(List<int> chosen)
    {
        var cup = Cup.data;
        (cup.userTeam, cup.entryFee) = (chosen[0], Type.Fee);
        // The other types have their teams in the data already; Fill offered the choice from them.
        if (IsTriSeries)
            cup.teamsInTournament = chosen;
        // Overs are stored as the number looked up in kOvers, difficulty as the index of the
        // choice itself, which the event below casts to GameDifficulty.
        cup.tournamentSettings = new() { Overs = QuickMatchEntry.kOvers[_ItemOverSelection.Chosen], Difficulty = _ItemGameDiff.Chosen };
        Cup.StartTournament();
        mUiHome.ShowChildScreen(UiScreenID.SCREEN_TOURNAMENT_MAINMENU_SCREEN);
        AnalyticsEvent.QMTournamentTeamSelectEvent(
            Type.GetJourneyType(), "", $"{Type}", string.Join(',', cup.teamsInTournament.Select(static id => CupWords.Name(CupWords.Team(id)))),
            $"{cup.tournamentSettings.Overs}", $"{(GameDifficulty)cup.tournamentSettings.Difficulty}");
        // A free tournament has no tickets to deduct on the screen and asks for no sync here.
        if (cup.entryFee == 0)
            return;
        UiTopBar.Current?.AnimateCurrencyDeduction(RewardTypeEnum.eTournamentTickets, cup.entryFee);
        SyncPoint.pInstance.ShowSyncPopup(static _ => { }, aForceRetry: true);
    }
}
