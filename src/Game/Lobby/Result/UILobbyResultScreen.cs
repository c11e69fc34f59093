/*
 * Shows the two innings side by side, first while the opponent still bats and then with the
 * verdict. SetInfo fills in what stays the same and draws once; afterwards the rival's progress,
 * the decision of the race and changes of the room each lead to Redraw, which picks the waiting or
 * the decided view from Match.IsDecided. Until then the player can only leave through OnLeave.
 * Once it is decided he goes on through GoOn, which reports the match, ends the room and loads the
 * home scene.
 */
using Framework.Graphics;
using Framework.Ui;
using Game.App.Screens;
using Game.Match;
using Game.MatchScreens;
using Game.Modes;
using Game.Services;
using Game.VersusUi;

namespace Game.Lobby;

/// <summary>Where the player waits for his opponent once his own innings is over, and then sees how the match ended.</summary>
public sealed class UILobbyResultScreen : MatchChildScreen
{
    public Rgba _WonColour;
    public ResultStageView _Stage = null!;

    /// <summary>Keeps the players clear of him who celebrates.</summary>
    public SceneObject _StageRoom = null!;
    public ResultSide _Own = null!;
    public ResultSide _Opponent = null!;

    /// <summary>Shows his balls for as long as he bats.</summary>
    public RivalPanel _Rival = null!;
    public Label _Verdict = null!;
    public Label _Line = null!;
    public SceneObject _ManOfTheMatchTag = null!;
    public Label _ManOfTheMatchTxt = null!;
    public Button _ScoreCardBtn = null!;
    public Button _LeaveBtn = null!;
    public SceneObject _EsportsPointsPanel = null!;
    public TableView _Points = null!;
    public Label _TotalEsportsPointsVal = null!;

    private readonly Subscriptions listening = new();

    /// <summary>Whether he really wants to go before the match is decided.</summary>
    private UiDialog? question;

    protected override bool GoesOnWithBack => false;

    /// <summary>
    /// The cast throws in any other mode, so this screen can only serve a versus match.
    /// </summary>
    private GamePlayVersusMode Match => (GamePlayVersusMode)GamePlay;

    private static bool IsEsports => ProfileManager.Instance.mCurrGameMode == GameMode.PVP_ESPORTS;

    public void OnScoreCardBtnClicked()
    {
        if (IsEsports)
            AnalyticsEvent.ESportScoreCardClickEvent();
        else
            RoomReports.MatchEnded(Match, "Score_Clicked");
        GamePlay.TriggerScoreBoard(() => Root.ShowChildScreen(mID));
    }

    /// <summary>Nobody has to wait for the other one. A computer bats its last balls at once.</summary>
    public void OnLeave()
    {
        if (Match.Object.GetComponent<RivalPlayback>() is { } computer)
            computer.BatOut();
        else
            question = Dialogs.Confirm("KEY_RESULT_LEAVE_TITLE", "KEY_RESULT_LEAVE_BODY", RoomMatch.Leave);
    }

    /// <summary>
    /// Before the decision the back key does what the leave button does, so a match against a live
    /// rival isn't left without the question.
    /// </summary>
    public override void OnBack()
    {
        if (Match.IsDecided)
            base.OnBack();
        else
            OnLeave();
    }

    protected override void SetInfo()
    {
        // He may have meant the next ball.
        _btnContinue?.IgnoresSpace = true;
        // SetStage runs only while the stage is inactive, so this has to come before Redraw, which
        // may find the match decided already.
        _Stage.Object.IsActive = false;
        _Own.ShowPlayer(Match.Race._PlayerName, Match.Race.GetUserTeamInfo()!);
        _Opponent.ShowPlayer(Match.Race._RivalName, Match.Race.GetOppoTeamInfo()!, RealtimeData._opponentProfile is { isBot: true } computer ? computer.botImageUrl : "");
        Redraw();
    }

    protected override void GoOn()
    {
        SetReady(false);
        if (IsEsports)
        {
            AdsManager.Instance?.ShowInterstitial(ShowInterstitialScript.AdPlacementNames.Esports_MatchEnd);
        }
        else
        {
            RoomReports.MatchEnded(Match, "Continue_Clicked");
            RoomReports.Centuries(Match);
        }
        // The controller outlives scenes, so it has to be ended here together with the room;
        // switching the scene wouldn't do it.
        RealtimeController.End();
        ProfileManager.Instance.SetMatchFinishedFlag();
        MainContoller.pInstance.SwitchScene(SceneNames.Home);
    }

    protected override void Enabled()
    {
        base.Enabled();
        if (_RefGamePlayAdapter == null)
            return;
        listening.To(Match.Race.Rival.Changed, Redraw);
        listening.To(VersusRules.OnRaceDecided, _ => Redraw());
        // The man of the match and the counted score are read from the room and may come after the
        // verdict, so the decision alone isn't enough to listen to.
        listening.To(RealtimeLauncher.instance.HandleRoomChange, Redraw);
    }

    protected override void Disabled()
    {
        base.Disabled();
        listening.End();
    }

    /// <summary>
    /// May run any number of times: everything is set anew from the present state, and only the
    /// stage is kept from starting twice.
    /// </summary>
    private void Redraw()
    {
        ShowInnings();
        if (Match.IsDecided)
            ShowResult();
        else
            ShowWaiting();
        if (Match.IsDecided != IsReady)
            SetReady(Match.IsDecided);
    }

    /// <summary>
    /// Switches the same objects as ShowResult, the other way round. The stage is missing here
    /// because SetInfo has put it out.
    /// </summary>
    private void ShowWaiting()
    {
        _Verdict.Term = "KEY_RESULT_WAITING";
        _Line.Text = I2Utility.Format("KEY_RESULT_STILL_BATTING", Match.Race._RivalName);
        _LeaveBtn.Object.IsActive = _Rival.Object.IsActive = true;
        _ScoreCardBtn.Object.IsActive = _StageRoom.IsActive = _ManOfTheMatchTag.IsActive = _EsportsPointsPanel.IsActive = false;
    }

    private void ShowResult()
    {
        // A confirmation still open would take him home through RoomMatch.Leave, past the reports
        // in GoOn.
        question?.HideImmediately();
        _Verdict.Term = Match.mGameResult switch
        {
            GameResult.WON => "KEY_RESULT_WON",
            GameResult.TIE => "KEY_RESULT_TIE",
            _ => "KEY_RESULT_LOST",
        };
        _Line.Text = WhyLost;
        // Without a room, or a name in it, the text is empty and the tag stays hidden.
        _ManOfTheMatchTxt.Text = IsEsports ? "" : RealtimeLauncher.instance.Room?.ManOfTheMatch ?? "";
        _ManOfTheMatchTag.IsActive = _ManOfTheMatchTxt.Text.Length > 0;
        _LeaveBtn.Object.IsActive = _Rival.Object.IsActive = false;
        _ScoreCardBtn.Object.IsActive = _StageRoom.IsActive = true;
        // Later changes of the room redraw the result too, and mustn't set the stage again.
        if (!_Stage.Object.IsActive)
            SetStage();
        _EsportsPointsPanel.IsActive = IsEsports;
        if (IsEsports)
            ShowPoints(EsportsPoints.Of(Match));
    }

    // Otherwise the scores say it.
    private string WhyLost => Match is { mGameResult: GameResult.LOST, loseReason: GamePlayBase.LOSE_REASON_INACTIVITY }
        ? I2Utility.GetTermValue("KEY_PVP_INACTIVE_LOST_REASON_SCREEN_RESULT")
        : "";

    private void SetStage()
    {
        _Stage.Object.IsActive = true;
        _Stage.Show(Match.mGameResult, Match.Race);
        if (Match.mGameResult == GameResult.WON)
            _Verdict.Colour = _WonColour;
    }

    // A ball that he played while the match was being decided isn't in what the other one sees.
    private void ShowInnings()
    {
        var rival = Match.Race.Rival;
        // Until the decision, or if the room or its score is missing, the match's own score is
        // shown.
        if (Match.IsDecided && RealtimeLauncher.instance.Room?.Me?.Score is { } counted)
            _Own.ShowInnings(counted.GetRuns(), counted.GetWickets(), $"{OverCount.Of(counted.GetBalls())}");
        else
            _Own.ShowInnings(Score.mRun, Score.mWicket, Score.Overs);
        _Opponent.ShowInnings(rival.Runs, rival.Wickets, $"{OverCount.Of(rival.Balls)}");
    }

    private void ShowPoints(EsportsPoints[] points)
    {
        // A row with count 4 and multiplier 10 reads 4, × 10, 40, and adds 40 to the total below.
        _Points.Show(points, static row => [I2Utility.GetTermValue(row.Label), $"{row.Count}", $"× {row.Multiplier}", $"{row.Points}"]);
        _TotalEsportsPointsVal.Text = I2Utility.Format("KEY_ESPORTS_POINTS_TOTAL", points.Sum(static row => row.Points));
    }
}
