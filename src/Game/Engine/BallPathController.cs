using Game.Fielding;
using Game.Match;

namespace Game.Engine;

/// <summary>
/// Runs one delivery after another: works it out before it is bowled, so that keeper and batsman can be there in time,
/// and sends the ball on its way. One sits in the match scene, beside the ball. Its other files only pass on to what it owns.
/// </summary>
public sealed partial class BallPathController : Component
{
    /// <summary>The bowling controls, the player's or the computer's.</summary>
    public BowlingUIController mBowlingUIController = null!;

    private readonly Signal OnHandleFinalBowlingDone = new();
    private readonly MatchSituation match = new();
    private readonly KeeperTake keeper = new();
    private readonly BatsmanStep step = new();
    private PitchMarker marker = null!;
    private PitchMarks marks = null!;
    private BowledBall bowled = null!;
    private BallCarrier carrier = null!;
    private BallFate fate = null!;
    private PlayedShot shot = null!;
    private ShotPicker picker = null!;
    private ShotTiming timing = null!;
    private UntouchedBall untouched = null!;
    private PlayerStriker player = null!;
    private ComputerStriker computer = null!;
    private BallTracking tracking = null!;

    /// <summary>The keeper takes part in this delivery.</summary>
    private bool mIsMakeWkActive;
    private bool isWorkedOut;

    public GameMode mGameMode { get => match.mGameMode; set => match.mGameMode = value; }

    public ModeRules Rules => match.Rules;

    /// <summary>The HUD of the match, if anybody watches.</summary>
    public IEngineHud Hud { get => match.Hud; set => match.Hud = value; }

    /// <summary>The match ball.</summary>
    public ballphysicsScript ballPhysics => match.Ball;

    public BowlingUIController pBowlingUIController => mBowlingUIController;

    /// <summary>The player bats; else he bowls and the computer bats.</summary>
    internal bool UserBats => match.UserBats;

    private CoreEngineInterfaceScript Engine => match.Engine;

    /// <summary>The bowling controls report for duty, when they are made and before every ball.</summary>
    public void InitBowlingUIControllerObj(BowlingUIController controls)
    {
        mBowlingUIController = controls;
        match.aMatchDataBase = ProfileManager.Instance.mCurrPlayingMatchData;
    }

    /// <summary>The delivery is worked out: the bowler may run in.</summary>
    public void RegisterFinalBowlingDone(Action callback) => OnHandleFinalBowlingDone.Add(callback);

    public void UnRegisterFinalBowlingDone(Action callback) => OnHandleFinalBowlingDone.Remove(callback);

    public void OnClickGoButton()
    {
        OnClickTestButton();
        OnClickFinalButton();
    }

    /// <summary>Builds the path from the marker and the bowler's choices.</summary>
    public void OnClickTestButton()
    {
        ResetBall();
        untouched.Reset();
        AppointKeeper();
        bowled.Draw(mBowlingUIController.CurrentDelivery, marker.Spot, keeper.Place.Z);
        marks.Preview(bowled.Path);
    }

    /// <summary>Settles who meets the ball on that path, where and when.</summary>
    public void OnClickFinalButton()
    {
        ResetBall();
        bowled.ThrowDummyBallToGetBowledStatus();
        fate.AllowWide();
        shot.Table.mIsLeftyBatsman = Engine.isBatsmanLefty;
        mIsMakeWkActive = true;
        if (!UserBats)
        {
            Engine.coreCameraScriptRef.SetChangeForBowlingFTUE(match.TeachesBowling);
            mIsMakeWkActive = computer.WaitAndUpdateFinalBall().Runs == Intent.Missed;
            tracking.SetBallHawkeyeData();
        }
        if (mIsMakeWkActive)
            keeper.Choose(bowled.Path, bowled.mPitchLengthPercentage);
        bowled.PlanFlight();
        keeper.Time(bowled.Flight);
        shot.SetProperPosNew();
        RememberDelivery();
        isWorkedOut = true;
    }

    /// <summary>Clears what the last delivery left.</summary>
    public void ResetBall()
    {
        shot.Edge = Edge.None;
        isWorkedOut = ballPhysics.mIsLbwOutForAI = ballPhysics.mIsLbwNotOutForAI = false;
        bowled.Reset();
        carrier.Reset();
        player.Reset();
        tracking.Reset();
        fate.Reset();
    }

    /// <summary>The bowler lets go.</summary>
    public void ThrowBall()
    {
        if (ballPhysics.mStateForNoBallControl == StateForNoBallControl.eEarly)
            return;
        if (mIsMakeWkActive)
            keeper.SetOff();
        fate.Stage = BattingStats.eWaitingForInput;
        carrier.Start();
        computer.FaceBall();
    }

    /// <summary>The ball leaves its path and is free, with the speed that it has.</summary>
    public void DoAfterBallCrossedLastPoint() => carrier.LetGo();

    /// <summary>The ball script calls this when a run-up begins. The batsman is across as the ball is let go.</summary>
    internal void BowlerRunsIn()
    {
        if (!UserBats || Engine.isReplayOn)
            step.Plan(match.Striker, UserBats ? player.StoodAt : computer.StandsAt, Engine.mCoreBowlingScript.SecondsToRelease + shot.ContactAt / 3, Engine.isBatsmanLefty);
        marker.ShrinkTo(bowled.PitchesAt);
    }

    /// <summary>The ball is over; if it was still on its way, nothing more comes of it.</summary>
    internal void DropDelivery()
    {
        fate.Stage = BattingStats.eNone;
        step.Cancel();
        carrier.Stop();
    }

    protected override void Created()
    {
        marker = new PitchMarker(Object);
        marks = new PitchMarks(Object);
        bowled = new BowledBall(match);
        carrier = new BallCarrier(match, bowled, marker, marks);
        fate = new BallFate(match, bowled);
        shot = new PlayedShot(match, bowled, carrier, fate);
        picker = new ShotPicker(match, bowled, shot.Table);
        timing = new ShotTiming(match);
        untouched = new UntouchedBall(match, bowled, carrier, fate, shot, keeper, timing);
        player = new PlayerStriker(match, carrier, fate, shot, picker, timing, untouched, step);
        computer = new ComputerStriker(match, bowled, fate, shot, untouched, step);
        tracking = new BallTracking(match, bowled, marks, Object);
    }

    protected override void Enabled()
    {
        mGameMode = ProfileManager.Instance.mCurrGameMode;
        if (Rules.TakesLoftRuleFromAfar && ProfileManager.Instance.mCurrPlayingMatchData is { } playing)
            fate._LoftShotManipulationData = LoftShotManipulation.FromAfar(match.Difficulty, playing._BallsToPlay / CurrentOver.BallsInOver);
        RunScript.OnRunButtonEvent.Add(RunButtonState);
        GamePlayEventBroadcasting.RegisterGamePlayEventCallback(GamePlayEventReceiver);
    }

    protected override void Disabled()
    {
        RunScript.OnRunButtonEvent.Remove(RunButtonState);
        GamePlayEventBroadcasting.UnRegisterGamePlayEventCallback(GamePlayEventReceiver);
    }

    protected override void Tick()
    {
        player.Swipes.NoteTouch();
        if (Engine.isPaused && !Rules.IsTutorial)
            return;
        OnHandleBallPathCreationDoneCallBack();
        carrier.FlyOn();
        if (carrier.IsOnPath && mIsMakeWkActive)
            keeper.Watch(match.BallZ);
        if (UserBats)
            player.Follow();
        else if (carrier.IsOnPath)
            computer.Follow();
        step.Tick(Clocks.Match.Delta);
    }

    private void AppointKeeper() => keeper.Appoint(Engine.coreFieldingScriptRef.fielders.ElementAtOrDefault(Engine.wicketKeeperId), Engine.bowlerIdType.Pace());

    /// <summary>Keeps count of what a bowler bowls again and again.</summary>
    private void RememberDelivery()
    {
        if (!Rules.HasTwoInnings || mBowlingUIController.mBowlerDeliveryData is not { } delivery)
            return;
        var profile = ProfileManager.Instance;
        var bowler = mBowlingUIController.currentAssignedCricketer!._CricketerId;
        var repeats = profile.GetPrevBallDeliveryIdOfBawler(bowler) == delivery._DeliveryID;
        profile.SetPrevBallCatchDropStatus(false);
        profile.SetNCountOfBowler(bowler, repeats ? profile.GetNCountOfBowler(bowler) + 1 : 1);
        profile.SetPrevBallDeliveryIdOfBawler(bowler, delivery._DeliveryID);
    }

    /// <summary>The controls hear of it in the tick after they have handed the ball over, when they are done with it.</summary>
    private void OnHandleBallPathCreationDoneCallBack()
    {
        if (!isWorkedOut)
            return;
        isWorkedOut = false;
        OnShowLenghtButton(false);
        SetBallTrajectoryStatus(false);
        OnHandleFinalBowlingDone.Raise();
    }

    private void RunButtonState(RunScript.RunButtonType type, bool shown)
    {
        if (shown && !UserBats)
            computer.Running.Offer(type, MatchSituation.Tuning);
    }

    private void GamePlayEventReceiver(GamePlayEventBroadcasting.Event happened)
    {
        if (happened == GamePlayEventBroadcasting.Event.BOWLER_READYTO_BOWL)
            step.Cancel();
    }
}
