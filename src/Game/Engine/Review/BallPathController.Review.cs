using Game.Match;

namespace Game.Engine;

// The two things that the ball tracking shows: the balls of an over, and the review of a leg-before.
public sealed partial class BallPathController
{
    private readonly Signal mHowkEyeReceiver = new();
    private readonly Signal OnDrsStarted = new();
    private readonly Signal OnDrsDone = new();

    public eHawkEyeState currHawkEyeState { get; private set; }

    /// <summary>Whoever has used the finding sets it back to none.</summary>
    public eDrsState currDrsState { get; set; }

    /// <summary>What the review of this ball has found.</summary>
    public LbwFinding Finding { get; private set; }

    /// <summary>One of the two is on the screen.</summary>
    public bool IsTracking => currHawkEyeState == eHawkEyeState.InHawkEyeState || currDrsState == eDrsState.InDrsState;

    public bool mIsHowkEyeReadyToSkip => currHawkEyeState == eHawkEyeState.InHawkEyeState && HawkEye.IsReadyToSkip;

    /// <summary>A review that decides something is seen to its end; only one that is shown again can be skipped.</summary>
    public bool mIsDrsReadyToSkip => currDrsState == eDrsState.InDrsState && Engine.bIsLbwReplay && Review.HasBegun;

    private TrackingStage Stage => field ??= PitchMarks.Hidden<TrackingStage>("ball tracking", Object);

    private HawkEye HawkEye => field ??= new HawkEye(Stage, Engine.wicketsObj);

    private DecisionReview Review => field ??= new DecisionReview(Stage, Engine.wicketsObj);

    public void RegisterDrsStarted(Action callback) => OnDrsStarted.Add(callback);

    public void UnRegisterDrsStarted(Action callback) => OnDrsStarted.Remove(callback);

    public void RegisterDrsDone(Action callback) => OnDrsDone.Add(callback);

    public void UnRegisterDrsDone(Action callback) => OnDrsDone.Remove(callback);

    public void RegisterDrsPitching(Action<eDrsPitchingState> callback) => Review.OnDrsPitchingEvent.Add(callback);

    public void UnRegisterDrsPitching(Action<eDrsPitchingState> callback) => Review.OnDrsPitchingEvent.Remove(callback);

    public void RegisterDrsStumpHitEvent(Action<eDrsStumpHittingState> callback) => Review.OnDrsStumpHitEvent.Add(callback);

    public void UnRegisterDrsStumpHitEvent(Action<eDrsStumpHittingState> callback) => Review.OnDrsStumpHitEvent.Remove(callback);

    /// <summary>Whether the side that asked keeps its review.</summary>
    public void RegisterDrsRetainedCheck(Action<bool> callback) => Review.OnDrsRetainedCheck.Add(callback);

    public void UnRegisterDrsRetainedCheck(Action<bool> callback) => Review.OnDrsRetainedCheck.Remove(callback);

    /// <summary>Shows where the balls of the player's over went.</summary>
    public void TriggerHawkEye(Action done)
    {
        mHowkEyeReceiver.Add(done);
        if (StaticGameData.bSimulationState)
        {
            HawkEyeOver();
            return;
        }
        if (IsTracking)
            return;
        currHawkEyeState = eHawkEyeState.InHawkEyeState;
        ShowTracking(true);
        if (Chase.BallsLeft > 0)
            Engine.AskForCommentary(CoreEngineInterfaceScript.TriggerCommentaryType.HAWK_EYE_START);
        HawkEye.Show(StaticGameData.Instance.GetHawkeyeDataHolder()._HawkeyeSingleBallData, SkipHawkEye);
    }

    public void SkipHawkEye()
    {
        if (currHawkEyeState != eHawkEyeState.InHawkEyeState)
            return;
        HawkEye.Close();
        ShowTracking(false);
        HawkEyeOver();
    }

    /// <summary>Tracks the last ball for the third umpire.</summary>
    public void CheckForDRSReview()
    {
        if (StaticGameData.bSimulationState || IsTracking)
            return;
        (currDrsState, Finding) = (eDrsState.InDrsState, LbwFinding.Of(AtStumps));
        ShowTracking(true);
        OnDrsStarted.Raise();
        Review.Show(Delivery, Finding, Finding.IsRetained(wasGivenOut: UserBats), SkipDrs);
    }

    public void SkipDrs()
    {
        if (currDrsState != eDrsState.InDrsState)
            return;
        Review.Close();
        currDrsState = eDrsState.DrsStateFinished;
        ShowTracking(false);
        OnDrsDone.Raise();
    }

    private void SetBallHawkeyeData() =>
        StaticGameData.Instance.GetHawkeyeDataHolder()._HawkeyeSingleBallData.Add(HawkEye.Record(Delivery, CheckForBowledOutPossibility()));

    /// <summary>In the middle of an over its balls are kept for its end.</summary>
    private void HawkEyeOver()
    {
        currHawkEyeState = eHawkEyeState.HawkEyeStateFinished;
        if (Score is { } score && score.GetCurrentOver()._ValidBallCount % CurrentOver.BallsInOver == 0)
            StaticGameData.Instance.SaveHawkeyeDataHolder(null);
        mHowkEyeReceiver.RaiseAndClear();
    }

    private void ShowTracking(bool shown)
    {
        Hud.HideUI(shown);
        BallLengthShowUI.IsActive = shown && currHawkEyeState == eHawkEyeState.InHawkEyeState;
    }
}
