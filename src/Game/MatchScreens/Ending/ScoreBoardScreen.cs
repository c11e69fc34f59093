/*
 * Shows the score board both during a match and after it, with IsOver deciding which. During play
 * it tells what the chase still needs and lets the player go on or forfeit. Once the match is
 * over, ReSet shows the result from the mode's ending and books it a single time, and continuing
 * leaves the match instead of returning to the HUD. A forfeit goes through Forfeit and GiveUp,
 * then back to ReSet to refresh the screen.
 */
using Framework.Graphics;
using Framework.Ui;
using Game.App.Screens;
using Game.Match;
using Game.Modes;
using Game.Presentation.Sound;

namespace Game.MatchScreens;

/// <summary>How the match stands, with a way to give it up; and when it is over, the result.</summary>
public class ScoreBoardScreen : MatchChildScreen
{
    /// <summary>Who has tapped himself through the last ball mustn't wave the result away unread.</summary>
    private const float SecondsToReadResult = 1;

    public TeamHeading _Heading = null!;
    public Label _InfoTxt = null!;
    public Button _ForfeitBtn = null!;
    public BoxStyle _GoodNews = BoxStyle.None;
    public BoxStyle _BadNews = BoxStyle.None;
    public BoxStyle _NoNews = BoxStyle.None;

    /// <summary>
    /// Held only while this screen has the camera switched off; Disabled gives it back.
    /// </summary>
    private Camera? hiddenRunCamera;
    private bool isForfeited;
    /// <summary>
    /// Keeps a repeated ReSet from booking the result and reporting the end twice.
    /// </summary>
    private bool isBooked;

    /// <summary>Whether he really gives the match away. A race may be decided before he answers.</summary>
    private UiDialog? question;

    protected virtual bool MayForfeit => !IsOver;

    /// <summary>False while the match goes on without the player.</summary>
    protected virtual bool MayGoOn => true;

    protected virtual LocalizationKey ForfeitInfo =>
        new("KEY_LEAGUE_FORFEIT_BODY", Words.NameOf(MatchData._currentGamePlayMode == GamePlayMode.BOWLING ? GamePlay.mBattingTeam : GamePlay.mBowlingTeam));

    protected bool IsOver => _RefGameManager!.pCurrGameManagerState == GameManagerStates.OVER;

    public void OnForfiet()
    {
        // Refusing leaves the match as it is and only reports that the player plays on.
        question = Dialogs.Confirm("KEY_FORFEIT_POPUP_TITLE", ForfeitInfo, Forfeit, () => Mode.Events.PlaysOn(new MatchReport(GamePlay, IsForfeited: false)));
    }

    public void ReSet()
    {
        _Heading.Show(GamePlay.mBattingTeam, Score);
        _ForfeitBtn.Object.IsActive = MayForfeit;
        if (!IsOver)
        {
            Tell(Standing(), _NoNews);
            return;
        }
        // The match may have ended while the question was open, and an answer would come too late.
        question?.HideImmediately();

        // A match can be given up in the pause as well.
        isForfeited |= GamePlay.loseReason == GamePlayBase.LOSE_REASON_FORFEITED;
        var result = GamePlay.mGameResult;
        Tell(Mode.Ending.SetResultText(GamePlay, isForfeited), result == GameResult.WON ? _GoodNews : result == GameResult.LOST ? _BadNews : _NoNews);
        if (isBooked)
            return;
        isBooked = true;
        Mode.Ending.Book(GamePlay, isForfeited);
        Mode.Events.Ended(new MatchReport(GamePlay, isForfeited));
    }

    protected override void SetInfo()
    {
        ReSet();
        // Only a camera that is on is remembered, so Disabled won't switch on one that was off
        // before.
        hiddenRunCamera = Engine.coreCameraScriptRef.runCam is { Object.IsActive: true } camera ? camera : null;
        hiddenRunCamera?.Object.IsActive = false;
        // A result waits a second. Otherwise the screen is ready at once, or stays locked while
        // MayGoOn is false.
        if (IsOver)
            ReadyAfter(SecondsToReadResult);
        else
            SetReady(MayGoOn);
    }

    protected override void GoOn()
    {
        if (IsOver)
        {
            // Locks the screen first, so a second tap can't leave the match twice.
            SetReady(false);
            Mode.Ending.Leave(GamePlay, Root);
            return;
        }
        BackToHud();
        ((IAwaitsScreens)GamePlay).ScoreBoardViewOver();
        // In a pause the HUD has just replaced this screen, so the pause is shown again over it.
        if (Engine.isPaused)
            Root.PauseGame();
    }

    /// <summary>How the match stands. Empty where there is no target.</summary>
    protected virtual string Standing()
    {
        if (!MatchData.HasTarget)
            return "";
        var needed = MatchData._TargetScore - Score.mRun;
        // The integer division drops an unfinished over: with six balls to the over, 125 to play
        // become 120, and after 30 bowled 90 remain.
        var mBallsRemaining = MatchData._BallsToPlay / CurrentOver.BallsInOver * CurrentOver.BallsInOver - Score.mBall;
        return I2Utility.Format("KEY_LEAGUE_SCORE_BOARD_GENERAL_TEXT", needed, mBallsRemaining, Words.Rate(needed, mBallsRemaining));
    }

    protected virtual void GiveUp()
    {
        Mode.Ending.Forfeit(GamePlay);
        GamePlay.DeleteSavedMatch();
        // The result is set before the state changes, so whatever reacts to the end of the game
        // already finds a loss.
        GamePlay.mGameResult = GameResult.LOST;
        GamePlay.ChangeState(GamePlayState.STATE_GAME_OVER);
    }

    protected override void Disabled()
    {
        base.Disabled();
        // The camera may have been destroyed in the meantime, and then there is nothing to switch
        // on.
        if (hiddenRunCamera is { IsAlive: true })
            hiddenRunCamera.Object.IsActive = true;
        hiddenRunCamera = null;
    }

    private void Tell(string news, BoxStyle kind)
    {
        _InfoTxt.Text = news;
        _InfoTxt.Parent!.Box = kind;
        // The box around the text goes as well when there is no news, so no empty frame is left.
        _InfoTxt.Parent.Object.IsActive = news.Length > 0;
    }

    private void Forfeit()
    {
        SoundManager.Instance?.StopCommentary();
        SoundManager.Instance?.StopAllAudio();
        // Set before ReSet, which uses it for the result text, the booking and the report.
        isForfeited = true;
        GiveUp();
        ReSet();
    }
}
