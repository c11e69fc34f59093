/*
 * Turns the events of a delivery into showing and hiding controls: the prompt before the ball, the
 * batsman's controls during the run-up, the timing meter from the release. Events without a case
 * leave the screen as it is.
 */
using static Game.Match.GamePlayEventBroadcasting;

namespace Game.Hud;

// What the HUD makes of each moment of a delivery.
public abstract partial class MatchHud
{
    public virtual void GamePlayEventReceiver(Event happened)
    {
        switch (happened)
        {
            case Event.BOWLER_READYTO_BOWL:
                GetReadyForBall();
                break;
            case Event.BOWLER_RUNNING:
                // Takes down a prompt that is still open when the bowler runs without a press.
                SetContinueBtnState(false);
                ShowBatsmanMoveButton(UserBats);
                break;
            case Event.BOWLER_RELEASE_BALL:
                EnableBattingTimingMeter(UserBats);
                break;
            case Event.BALL_WENT_IN_FIELDING:
                ShowBatsmanMoveButton(false);
                break;
            case Event.UMPIRE_SIGNAL_WIDE:
                EnableBattingTimingMeter(false);
                break;
        }
    }

    private void GetReadyForBall()
    {
        Engine.mCoreBowlingScript.setBowlingSideInTrigger();
        Engine.coreCameraScriptRef.SetCamCounter();
        _ButtonPause.Object.IsActive = true;
        UpdateUIAccordingToInput();
        MakeInteractive(true);
        ShowBatsmanMoveButton(false);
        // Also stops the marker's tween, which could otherwise run on from the last ball.
        RestTimingMeter();
        SetContinueBtnState(true);
        Engine.CEI_setNoBallStatus(false);
    }
}
