namespace Game.Engine;

// Then the marker is dragged, the dial is stopped and the speed bar is stopped; the last of them bowls the ball.
public sealed partial class BowlingUIController
{
    /// <summary>How much the no-ball zone adds to the speed bar.</summary>
    public const float NoBallZone = 0.15f;

    private const float minBowlerBallSpeedIn_Kmph = 60;
    private const float maxBowlerBallSpeedIn_Kmph = 160;

    /// <summary>Seconds that a unit of the path takes at the bottom and at the top of the speed scale.</summary>
    private static readonly Band Pace = new(0.033f, 0.018f);

    private static readonly Band PaceKmph = new(minBowlerBallSpeedIn_Kmph, maxBowlerBallSpeedIn_Kmph);

    private readonly Needle dial = new();
    private readonly Needle speedBar = new();

    /// <summary>The delivery is being worked out, and is still wanted.</summary>
    private bool isHandedOver;

    /// <summary>How well the swing or spin, and the speed, were hit.</summary>
    public eBowlingSelectionType currSpinSwingSelectionType;
    public eBowlingSelectionType currSpeedSelectionType;

    /// <summary>Kilometres an hour, as the HUD shows it.</summary>
    public float currBallSpeed;

    /// <summary>The dial in percent of a quarter turn, the speed bar in percent of its height; needles beside them.</summary>
    public Meter DialMeter { get; private set; }

    public Meter SpeedMeter { get; private set; }

    public float DialNeedle => dial.Value;

    public float SpeedNeedle => speedBar.Value;

    /// <summary>1 when the dial shows its left half, −1 for the right one.</summary>
    public int DialSide => DeliveryDial.Of(mCurrentSelectedBallType).Side;

    /// <summary>What this bowler reaches with this delivery.</summary>
    public Band SpeedRangeKmph { get; private set; }

    public eBowlingSelectionType GetSpeedSelectionType() => currSpeedSelectionType;

    public eBowlingSelectionType GetSpinSwingSelectionType() => currSpinSwingSelectionType;

    public float GetBallSpeed() => currBallSpeed;

    /// <summary>And lets go: the step he was in is done.</summary>
    public void OnPointerUp()
    {
        prevMousePos = null;
        var lessonRunsNeedle = Path.IsBowlingFTUEActive() && speedBar.IsRunning;
        if (IsPlayers && !IsHeld && !lessonRunsNeedle)
            FinishStep();
    }

    private void FinishStep()
    {
        switch (mCurrentUserControlState)
        {
            case UserControlState.ePitchMarker:
                Path.OnClickTestButton();
                Path.SetBallTrajectoryStatus(IsPlayers);
                if (IsPlayers && DeliveryDial.Of(mCurrentSelectedBallType).IsSet)
                    StartDial();
                else
                    StartSpeedBar();
                break;
            case UserControlState.eSpinOrSwing:
                dial.Stop();
                SetMovement(dial.Value);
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

    private void LayOut(BowlerDeliveryData delivery)
    {
        DialMeter = new Meter(
            DeliveryDial.Of(mCurrentSelectedBallType).Reach(delivery),
            new Band(delivery._SWING_CUT_SPIN_Good_min, delivery._SWING_CUT_SPIN_Good_max),
            new Band(delivery._SWING_CUT_SPIN_Perfect_min, delivery._SWING_CUT_SPIN_Perfect_max));
        SpeedMeter = new Meter(
            new Band(0, 100),
            new Band(delivery._SPEED_Good_min, delivery._SPEED_Good_max),
            new Band(delivery._SPEED_Perfect_min, delivery._SPEED_Perfect_max));
        SpeedRangeKmph = new Band(Share(PaceKmph, delivery._SPEED_TOTAL_min), Share(PaceKmph, delivery._SPEED_TOTAL_max));
        currSpeedSelectionType = currSpinSwingSelectionType = eBowlingSelectionType.None;
    }

    private void StartDial()
    {
        mCurrentUserControlState = UserControlState.eSpinOrSwing;
        dial.Swing(DialMeter.Whole.From, DialMeter.Whole.To, SecondsPerSweep(dial));
        TeachNextStep();
    }

    /// <summary>Where the dial stands is the swing or spin of the ball.</summary>
    private void SetMovement(float dialValue)
    {
        var kind = DeliveryDial.Of(mCurrentSelectedBallType);
        currSpinSwingSelectionType = DialMeter.Judge(dialValue);
        var reach = new Band(Share(kind.Scale, DialMeter.Whole.From), Share(kind.Scale, DialMeter.Whole.To));
        var movement = Share(reach, dialValue) * kind.Side;
        if (kind.Kind == DialKind.Swing)
            Path.OnSliderValueChangeInSwing(movement);
        else
            Path.SpineValue = movement;
    }

    private void StartSpeedBar()
    {
        mCurrentUserControlState = UserControlState.eSpeed;
        if (!IsPlayers)
            RunSpeedBar();
        else if (Path.IsBowlingFTUEActive())
            RunSpeedBarForLesson();
        else
            speedBar.Swing(0, 100 * (1 + NoBallZone), SecondsPerSweep(speedBar));
    }

    /// <summary>The stopped speed bar bowls the ball. Beyond its top the bowler oversteps.</summary>
    private void Confirm()
    {
        speedBar.Stop();
        Path.SetBallTrajectoryStatus(false);
        if (IsPlayers)
        {
            Cameras.MoveCamToBowlerView();
            currSpeedSelectionType = speedBar.Value >= 100 ? eBowlingSelectionType.NoBall : SpeedMeter.Judge(speedBar.Value);
        }
        var delivery = mBowlerDeliveryData!;
        var reach = new Band(Share(Pace, delivery._SPEED_TOTAL_min), Share(Pace, delivery._SPEED_TOTAL_max));
        Path.speed = Share(reach, speedBar.Value);
        currBallSpeed = Share(SpeedRangeKmph, speedBar.Value);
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

    /// <summary>A good bowler's needles are slower and easier to stop.</summary>
    private float SecondsPerSweep(Needle needle) => currentAssignedCricketer?._BowlingRarity switch
    {
        Cricketer.Rarity.RARE => needle == dial ? 1.5f : 1.3f,
        Cricketer.Rarity.LEGENDARY => needle == dial ? 1.6f : 1.5f,
        _ => 1,
    };

    /// <summary>What a percentage of the way from one end to the other comes to; more than 100 goes beyond.</summary>
    private static float Share(Band band, float percent) => band.From + (band.To - band.From) * percent / 100;
}
