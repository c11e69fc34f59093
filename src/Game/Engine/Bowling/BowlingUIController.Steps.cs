using System.Numerics;
using Framework.Input;

namespace Game.Engine;

// Then the marker is dragged, the dial is stopped and the speed bar is stopped; the last of them bowls the ball.
public sealed partial class BowlingUIController
{
    /// <summary>How much the no-ball zone adds to the speed bar.</summary>
    public const float NoBallZone = 0.15f;

    private readonly BowlingMeters meters = new();
    private readonly MarkerDrag drag = new();

    /// <summary>The delivery is being worked out, and is still wanted.</summary>
    private bool isHandedOver;

    /// <summary>How well the swing or spin, and the speed, were hit.</summary>
    public eBowlingSelectionType currSpinSwingSelectionType => meters.DialQuality;

    public eBowlingSelectionType currSpeedSelectionType => meters.SpeedQuality;

    /// <summary>Kilometres an hour, as the HUD shows it.</summary>
    public float currBallSpeed => meters.Kmph;

    /// <summary>The dial in percent of a quarter turn, the speed bar in percent of its height; needles beside them.</summary>
    public Meter DialMeter => meters.Dial;

    public Meter SpeedMeter => meters.SpeedBar;

    public float DialNeedle => meters.DialNeedle.Value;

    public float SpeedNeedle => meters.SpeedNeedle.Value;

    /// <summary>1 when the dial shows its left half, −1 for the right one.</summary>
    public int DialSide => Dial.Side;

    /// <summary>What this bowler reaches with this delivery.</summary>
    public Band SpeedRangeKmph => meters.RangeKmph;

    public eBowlingSelectionType GetSpeedSelectionType() => currSpeedSelectionType;

    public eBowlingSelectionType GetSpinSwingSelectionType() => currSpinSwingSelectionType;

    public float GetBallSpeed() => currBallSpeed;

    public bool IgnoresClicks => Hud.IgnoresClicks;

    public bool Ignores(Key key) => Hud.Ignores(key);

    /// <summary>The needle runs by itself, and no press stops it.</summary>
    private bool IsNeedleShown => Path.IsBowlingFTUEActive() && meters.SpeedNeedle.IsRunning;

    /// <summary>The player presses somewhere on the pitch: a needle stops there and then.</summary>
    public void OnPointerDown()
    {
        if (!IsPlayers || IsHeld)
            return;
        if (!IsNeedleShown)
            meters.Stop();
        var canGoBack = mCurrentUserControlState == UserControlState.eSpinOrSwing || (mCurrentUserControlState == UserControlState.eSpeed && !Dial.IsSet);
        if (canGoBack || mCurrentUserControlState == UserControlState.ePitchMarker)
            drag.Begin();
    }

    /// <summary>And lets go: the step he was in is done.</summary>
    public void OnPointerUp()
    {
        drag.End();
        if (IsPlayers && !IsHeld && !IsNeedleShown)
            FinishStep();
    }

    internal void SteerMarker(Vector3 offset)
    {
        if (mCurrentUserControlState == UserControlState.ePitchMarker && !IsHeld)
            Path.UpdateMarkerPosition(offset);
    }

    /// <summary>Who drags after he has gone on to the next step wants the marker back.</summary>
    private void DragMarker()
    {
        if (mCurrentUserControlState != UserControlState.ePitchMarker && drag.HasMoved)
        {
            meters.Stop();
            mCurrentUserControlState = UserControlState.ePitchMarker;
        }
        if (drag.TakeWay() is { } way)
            Path.UpdateMarkerPosition(way);
    }

    private void FinishStep()
    {
        switch (mCurrentUserControlState)
        {
            case UserControlState.ePitchMarker:
                Path.OnClickTestButton();
                Path.SetBallTrajectoryStatus(IsPlayers);
                if (IsPlayers && Dial.IsSet)
                    StartDial();
                else
                    StartSpeedBar();
                break;
            case UserControlState.eSpinOrSwing:
                meters.DialNeedle.Stop();
                SetMovement(meters.DialNeedle.Value);
                Path.OnClickTestButton();
                Path.SetBallTrajectoryStatus(true);
                TellLesson(FTUEType.eBowlingSwingSelectionWithText);
                StartSpeedBar();
                break;
            case UserControlState.eSpeed:
                Confirm();
                TellLesson(FTUEType.eBowlingSpeedSelectionWithText);
                break;
        }
    }

    private void StartDial()
    {
        mCurrentUserControlState = UserControlState.eSpinOrSwing;
        meters.SwingDial(currentAssignedCricketer?._BowlingRarity);
        TeachNextStep();
    }

    /// <summary>Where the dial stands is the swing or spin of the ball.</summary>
    private void SetMovement(float dialValue)
    {
        var movement = meters.TakeMovement(dialValue, Dial);
        if (Dial.Kind == DialKind.Swing)
            Path.OnSliderValueChangeInSwing(movement);
        else
            Path.SpineValue = movement;
    }

    /// <summary>For the computer and in the lesson the needle stops by itself.</summary>
    private void StartSpeedBar()
    {
        mCurrentUserControlState = UserControlState.eSpeed;
        if (!IsPlayers)
            meters.RunSpeedBarTo(TutorialBall?._ForceShotParam._SpeedSelectionVal ?? computer.CalculateBowlingTypeProbability(currentAssignedCricketer!, Path.Rules.ComputerOversteps));
        else if (Path.IsBowlingFTUEActive())
            meters.RunSpeedBarTo(SpeedMeter.Perfect.Draw());
        else
            meters.SwingSpeedBar(currentAssignedCricketer?._BowlingRarity);
    }

    /// <summary>The stopped speed bar bowls the ball.</summary>
    private void Confirm()
    {
        meters.SpeedNeedle.Stop();
        Path.SetBallTrajectoryStatus(false);
        if (IsPlayers)
        {
            Cameras.MoveCamToBowlerView();
            meters.JudgeSpeed();
        }
        Path.speed = meters.TakePace();
        mCurrentUserControlState = UserControlState.eNone;
        isHandedOver = true;
        Path.OnClickGoButton();
    }

    /// <summary>The ball is worked out: the bowler runs in.</summary>
    private void OnHandleFinalButtonClick()
    {
        if (!isHandedOver)
            return;
        isHandedOver = false;
        if (Path.Rules.IsTutorial)
        {
            Hud.OnStartAction(BallCount, IsForcedShot, aIsOnlyAdjustNotThrow: false);
            return;
        }
        Engine.CEI_setNoBallStatus(currSpeedSelectionType == eBowlingSelectionType.NoBall);
        Hud.BowlingStateSet();
        GetGamePlayBase()?.StartBowling();
    }
}
