namespace Game.Engine;

// What the match and its HUD ask of the ball tracking.
public sealed partial class BallPathController
{
    public eHawkEyeState currHawkEyeState => tracking.OverState;

    /// <summary>Whoever has used the finding sets it back to none.</summary>
    public eDrsState currDrsState { get => tracking.ReviewState; set => tracking.ReviewState = value; }

    /// <summary>What the review of this ball has found.</summary>
    public LbwFinding Finding => tracking.Finding;

    /// <summary>The balls of an over or a review are on the screen.</summary>
    public bool IsTracking => tracking.IsShown;

    public bool mIsHowkEyeReadyToSkip => tracking.MaySkipOver;

    public bool mIsDrsReadyToSkip => tracking.MaySkipReview;

    public void RegisterDrsStarted(Action callback) => tracking.OnDrsStarted.Add(callback);

    public void UnRegisterDrsStarted(Action callback) => tracking.OnDrsStarted.Remove(callback);

    public void RegisterDrsDone(Action callback) => tracking.OnDrsDone.Add(callback);

    public void UnRegisterDrsDone(Action callback) => tracking.OnDrsDone.Remove(callback);

    public void RegisterDrsPitching(Action<eDrsPitchingState> callback) => tracking.Review.OnDrsPitchingEvent.Add(callback);

    public void UnRegisterDrsPitching(Action<eDrsPitchingState> callback) => tracking.Review.OnDrsPitchingEvent.Remove(callback);

    public void RegisterDrsStumpHitEvent(Action<eDrsStumpHittingState> callback) => tracking.Review.OnDrsStumpHitEvent.Add(callback);

    public void UnRegisterDrsStumpHitEvent(Action<eDrsStumpHittingState> callback) => tracking.Review.OnDrsStumpHitEvent.Remove(callback);

    /// <summary>Whether the side that asked keeps its review.</summary>
    public void RegisterDrsRetainedCheck(Action<bool> callback) => tracking.Review.OnDrsRetainedCheck.Add(callback);

    public void UnRegisterDrsRetainedCheck(Action<bool> callback) => tracking.Review.OnDrsRetainedCheck.Remove(callback);

    /// <summary>Shows where the balls of the player's over went.</summary>
    public void TriggerHawkEye(Action done) => tracking.ShowOver(done);

    public void SkipHawkEye() => tracking.EndOver();

    /// <summary>Tracks the last ball for the third umpire.</summary>
    public void CheckForDRSReview() => tracking.ShowReview();

    public void SkipDrs() => tracking.EndReview();
}
