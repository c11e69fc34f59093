/*
 * Drives the tournament's main screen. LoadOwnTables waits for two downloads and the manager's
 * answer, which it keeps in outcome; Fill reads that, so it has to come afterwards, and shows the
 * boards or a dialog. ShowTournament redraws everything that depends on time, energy and sign-up,
 * and is called again after registration and by the refill countdown. Play checks the tournament
 * once more and leads to the team choice, by way of a video if no energy is left. The tournament
 * itself stays with the manager and is read anew through Running.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Home;
using Game.Services;
using static Game.Data.ResponseTypeEnum;

namespace Game.Lobby;

/// <summary>The home of the weekly tournament: its boards, the energy for its matches, and the ways to a match, to the side and to the sign-up.</summary>
public sealed class UiPvpEsportsMainScreen : ModeScreen
{
    public Countdown _TournamentTimer = null!;
    public SceneObject _EnergySection = null!;
    public ProgressBar refillBar = null!;
    public Label _Energy = null!;
    public Countdown _TextTimerEsportsTournament = null!;
    public Label _TextPreQualifiersOver = null!;
    public Button _btnRegister = null!;
    public Button _PlayBtn = null!;
    public SceneObject _EsportsPointsDetailedPanel = null!;
    public TableView _Points = null!;
    public EsportsBoardPanel _Board = null!;

    /// <summary>
    /// How the fetch ended. IsOver asks the manager instead, and so also notices a tournament that
    /// runs out while the screen is open.
    /// </summary>
    private ResponseTypeEnum outcome;

    protected override int Id => UiScreenID.SCREEN_PVP_ESPORTS_MAIN_SCREEN;

    private static PvpEsportsFrameworkManager Manager => PvpEsportsFrameworkManager.Instance;

    private static PvpEsportsTournamentData? Running => Manager.mRunningPvpEsportsTournament;

    private static bool IsOver => Manager.pCurrentTournamentStatus == eEsportsTournamentFinished;

    public override void OnBack()
    {
        // Back closes the points panel first; only the next press leaves the screen.
        if (_EsportsPointsDetailedPanel.IsActive)
            _EsportsPointsDetailedPanel.IsActive = false;
        else if (mUiHome.HasComeThrough(UiScreenID.SCREEN_PVP_LOBBY_MODE_LANDING_SCREEN))
            mUiHome.GoTo(UiScreenID.SCREEN_PVP_LOBBY_MODE_LANDING_SCREEN);
        else
            mUiHome.OnClickHome();
    }

    public void OnPlayBtnClicked()
    {
        if (IsReady && !IsOver && Running != null)
            Dialogs.WhenConnected(Play, mUiHome.OnClickHome);
    }

    public void BtnCustomTeam()
    {
        AnalyticsEvent.FPVPMainMenuEvent("Click_my_team");
        mUiHome.ShowChildScreen(UiScreenID.SCREEN_PVP_ESPORTS_MODE_CRICKETER_SELECTION);
    }

    public void OnRegisterClick()
    {
        if (!IsReady || Running is not { MayRegister: true })
            return;
        AnalyticsEvent.ESportsClickRegisterEvent("Leader_Board");
        // ShowTournament is handed over so that the register button can go once MayRegister has
        // turned false.
        ESportsRegistrationPopup.Open(ShowTournament);
    }

    public void ShowRulesDialog() => TermsAndConditionPopup.Open().SetESportsRules();

    public void OnClickPointsInfo()
    {
        _EsportsPointsDetailedPanel.IsActive = !_EsportsPointsDetailedPanel.IsActive;
        _Points.Show(EsportsPoints.Rates, static rate => [I2Utility.GetTermValue(rate.Label), I2Utility.Format("KEY_ESPORTS_POINTS_TOTAL", rate.Points)]);
    }

    protected override void Created()
    {
        base.Created();
        _Board.Turned.Add(() => _EsportsPointsDetailedPanel.IsActive = false);
    }

    protected override IEnumerator<Wait> LoadOwnTables()
    {
        foreach (var wait in Need(this, FileDownloadCheckPoint.eLobbyModeCheckpoint))
            yield return wait;
        foreach (var wait in Need(this, FileDownloadCheckPoint.ePvpEsportsModeCheckpoint))
            yield return wait;
        var isAnswered = false;
        Manager.RequestForPvpEsportsTournament(this, told => (outcome, isAnswered) = (told, true));
        // Without a connection the manager answers inside the call above, and then there is
        // nothing to wait for.
        if (!isAnswered)
            yield return Wait.For(() => isAnswered);
    }

    protected override void Fill()
    {
        RealtimeController.End();
        RoomFee.GiveBack();
        ShowTournament();
        switch (outcome)
        {
            case eSuccess or eEsportsTournamentFinished:
                _Board.InitializeLB();
                Greet();
                break;
            case eNoInternet:
                // More than a lost line ends here: the manager gives eNoInternet for every error
                // except the one for no active tournament.
                Dialogs.AskToRetry(Show, mUiHome.OnClickHome);
                break;
            default:
                Dialogs.Tell("KEY_ESPORTS_NONE_TITLE", outcome == eUpcomingEsportsTournament ? "KEY_ESPORTS_UPCOMING_BODY" : "KEY_ESPORTS_NONE_BODY", mUiHome.OnClickHome);
                break;
        }
    }

    private void ShowTournament()
    {
        // Both tests are needed: a tournament that has run out stays in Running until the next
        // fetch, while one reported as past leaves Running null.
        var isRunning = Running != null && !IsOver;
        (_EnergySection.IsActive, _TextPreQualifiersOver.Object.IsActive) = (isRunning, IsOver);
        _PlayBtn.Object.IsActive = isRunning;
        _btnRegister.Object.IsActive = Running is { MayRegister: true };
        _TournamentTimer.Object.IsActive = isRunning || Manager.NextBeginsIn != null;
        _TournamentTimer._Term = isRunning ? "KEY_ESPORTS_ENDS_IN" : "KEY_ESPORTS_BEGINS_IN";
        // The times are read at each call, but isRunning is fixed at this redraw, so a change from
        // running to over shows only after another one.
        _TournamentTimer.Follow(() => (isRunning ? Running?.TimeLeft : Manager.NextBeginsIn) ?? default, Renew);
        if (!isRunning)
            return;
        CheckForUserEnergy();
    }

    private void CheckForUserEnergy()
    {
        // Needs a running tournament. Energy is read once, because it depends on the clock and
        // could jump to full between two reads, leaving bar and text at odds.
        var (running, energy) = (Running!, Running!.Energy);
        // The cast keeps the fraction: 2 of 5 gives 0.4, where whole numbers would give 0.
        refillBar.Amount = (float)energy / running.MostEnergy;
        _Energy.Text = $"{energy}/{running.MostEnergy}";
        _TextTimerEsportsTournament.Object.IsActive = energy < running.MostEnergy;
        if (energy < running.MostEnergy)
            _TextTimerEsportsTournament.Follow(() => Running?.TimeToRefill ?? default, ShowTournament);
        // With no energy, a video already watched still opens a match, so the button says
        // KEY_PLAY. Only when a video is needed does the button depend on whether one can be
        // offered.
        var needsVideo = energy == 0 && !Manager.HasMatchForVideo;
        _PlayBtn.Text = I2Utility.GetTermValue(needsVideo ? "KEY_ESPORTS_PLAY_VIDEO" : "KEY_PLAY");
        _PlayBtn.IsInteractable = !needsVideo || RewardedAd.CanBeOffered;
    }

    // Who hasn't signed up yet is asked to, once.
    private void Greet()
    {
        // isClicked has three states: null means there is nothing to greet, false only reports the
        // visit, and true may also bring the invitation. It is cleared below, so that filling the
        // screen again doesn't report twice.
        if (mUiHome.isClicked is not { } isClicked || Running == null)
            return;
        mUiHome.isClicked = null;
        AnalyticsEvent.ESportsEnterEvent(Running.mIsRegisteredUser);
        if (!isClicked || !Running.MayRegister || Manager.HasBeenInvited)
            return;
        // Set before the popup opens, so closing it without an answer counts as having been asked.
        Manager.HasBeenInvited = true;
        EsportsRegisterInfoPopup.Open(OnRegisterClick);
    }

    private void Play()
    {
        // It may have ended while he had no connection.
        if (Running is not { Energy: var energy } || IsOver)
            return;
        AnalyticsEvent.EsportsClickPlayEvent(energy);
        // No energy is taken here; the manager does that when the match begins.
        if (energy > 0 || Manager.HasMatchForVideo)
            ChooseTeam();
        else
            RewardedAd.Watch(this, AdsManager.AdsPlacementName.Pvp_Esports_Energy, wasWatched =>
            {
                if (!wasWatched)
                    return;
                // Stored before the team is chosen, so that turning back costs no second video.
                // The manager clears it when a match begins without energy.
                Manager.HasMatchForVideo = true;
                ChooseTeam();
            });
    }

    private void ChooseTeam() => mUiHome.ShowChildScreen(UiScreenID.SCREEN_PVP_ESPORTS_TEAM_SELECT);
}
