using Game.Match;
using Game.Presentation.Cameras;

namespace Game.Engine;

/// <summary>
/// The bowling panel without its looks: which ball, where it pitches, how much it moves and how fast it is. The
/// player sets one after the other; when he bats, the computer goes through the same steps by itself.
/// <see cref="BowlingPanel"/> draws what is here and passes on where the player presses.
/// </summary>
public sealed partial class BowlingUIController : Component
{
    /// <summary>The grid of deliveries takes this long to slide in; until then it can't be used.</summary>
    private const float GridSlidesFor = 0.5f;

    public UserControlState mCurrentUserControlState;

    /// <summary>Whose deliveries are on the panel.</summary>
    public Cricketer? currentAssignedCricketer;

    /// <summary>The chosen delivery; none between balls.</summary>
    public Cricketer.BOWLING_DELIVERY_TYPE mCurrentSelectedBallType = Cricketer.BOWLING_DELIVERY_TYPE.NONE;
    public BowlerDeliveryData? mBowlerDeliveryData;
    public int mCurrentBowlingDeliveryTypeIndex;

    /// <summary>No delivery can be picked just now.</summary>
    public bool mIsBallDeliverySelected = true;

    private GamePlayBase? gamePlaySM_Obj;
    private float gridSlidesIn;
    private bool isWanted;
    private bool offersDeliveries;

    public enum UserControlState
    {
        eNone,
        eDeliverySelection,
        ePitchMarker,
        eSpinOrSwing,
        eSpeed,
    }

    public Cricketer.BOWLING_DELIVERY_TYPE pCurrentSelectedBallType => mCurrentSelectedBallType;

    /// <summary>The player chooses among the bowler's deliveries.</summary>
    public bool IsChoosingDelivery => offersDeliveries && !mIsBallDeliverySelected;

    /// <summary>What is on the screen; it is made when the player first bowls.</summary>
    public BowlingPanel? Panel { get; private set; }

    /// <summary>The step that the player sees.</summary>
    internal UserControlState Step => !IsPlayers ? UserControlState.eNone : offersDeliveries ? UserControlState.eDeliverySelection : mCurrentUserControlState;

    /// <summary>The kind of ball that is bowled.</summary>
    internal Cricketer.BOWLING_DELIVERY_TYPE CurrentDelivery =>
        currentAssignedCricketer?.bOWLING_DELIVERY_TYPEs.ElementAtOrDefault(mCurrentBowlingDeliveryTypeIndex) ?? Cricketer.BOWLING_DELIVERY_TYPE.STRAIGHT;

    internal Cricketer.HAND StrikersHand => GetGamePlayBase()?.mBattingLineup._BatsManOnStrike.mAssignedCricketer._BattingHand ?? Cricketer.HAND.RIGHT;

    private DeliveryDial Dial => DeliveryDial.Of(mCurrentSelectedBallType);

    private bool IsPlayers => !Path.UserBats;

    private BallPathController Path => field ??= World.Current.Scenes.Need<BallPathController>();

    private CoreEngineInterfaceScript Engine => Path.ballPhysics.coreEngineInterfaceScriptRef;

    private IEngineHud Hud => Path.Hud;

    private CoreCameraScript Cameras => Engine.coreCameraScriptRef;

    public GamePlayBase? GetGamePlayBase() => gamePlaySM_Obj ?? Engine.CEI_GetGamePlayBase();

    /// <summary>What the player has just stopped slides out by itself, so that he sees where.</summary>
    public void ShowPanel(bool isShown)
    {
        if (isShown || Step != UserControlState.eNone)
            Panel?.Object.IsActive = isShown;
    }

    public void SetGameplayBaseObj(GamePlayBase match) => gamePlaySM_Obj = match;

    public Cricketer? GetAssignedCricketer() => currentAssignedCricketer;

    public BowlerDeliveryData? GetCurrentBowlerDeliveryData() => mBowlerDeliveryData;

    public int GetCurrentBowlingDeliveryTypeIndex() => mCurrentBowlingDeliveryTypeIndex;

    protected override void Enabled() => GameManager.RegisterGameManagerStateChangeCallBack(DropBall);

    protected override void Started()
    {
        Path.InitBowlingUIControllerObj(this);
        Path.RegisterFinalBowlingDone(OnHandleFinalButtonClick);
    }

    protected override void Disabled() => GameManager.UnRegisterGameManagerStateChangeCallBack(DropBall);

    /// <summary>A ball is due. While the match is paused the wish is kept.</summary>
    public void BowlingTypeLogic()
    {
        isWanted = true;
        if (Engine.isPaused)
            return;
        isWanted = false;
        Path.InitBowlingUIControllerObj(this);
        Path.SetEnableStatusForNoBallLengthObj(false);
        currentAssignedCricketer = FindBowler();
        Engine.mCoreBowlingScript.setBowlingSideInTrigger();
        mCurrentSelectedBallType = Cricketer.BOWLING_DELIVERY_TYPE.NONE;
        mCurrentUserControlState = UserControlState.eNone;
        meters.Stop();
        mIsBallDeliverySelected = true;
        offersDeliveries = IsPlayers;
        if (IsPlayers)
            OfferDeliveries(currentAssignedCricketer);
        else
            StartAutoBowlingFeature();
    }

    private void OfferDeliveries(Cricketer bowler)
    {
        gridSlidesIn = GridSlidesFor;
        Panel ??= World.Current.Ui.Templates.Get("BowlingPanel").Create<BowlingPanel>(Object);
        Panel.BallDeliveryDataFill(this, bowler, Engine.mCurrentBowlingSideType);
    }

    protected override void Tick()
    {
        if (Engine.isPaused)
            return;
        if (isWanted)
            BowlingTypeLogic();
        var seconds = Clocks.Match.Delta;
        if (gridSlidesIn > 0 && (gridSlidesIn -= seconds) <= 0)
        {
            // The lesson frees the buttons itself, once it has explained them.
            mIsBallDeliverySelected = Path.IsBowlingFTUEActive() && Hud.mCurrentBowlingFTUEType != FTUEType.eBowlingFinishFTUEText;
            TeachNextStep();
        }
        DragMarker();
        meters.DialNeedle.Advance(seconds);
        if (!meters.SpeedNeedle.Advance(seconds))
            return;
        if (IsPlayers)
            TeachNextStep();
        else
            Confirm();
    }

    /// <summary>The match begins, perhaps anew, or is over: a ball that was on its way isn't wanted any more.</summary>
    private void DropBall(GameManagerStates state)
    {
        isWanted = offersDeliveries = isHandedOver = false;
        mIsBallDeliverySelected = true;
        gridSlidesIn = 0;
        meters.Stop();
        mCurrentUserControlState = UserControlState.eNone;
    }
}
