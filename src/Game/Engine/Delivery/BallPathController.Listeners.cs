using Framework;

namespace Game.Engine;

// Who wants to know how the delivery and its reviews go. Listeners leave when they are disabled.
public sealed partial class BallPathController
{
    private readonly Signal OnHandleFinalBowlingDone = new();
    private readonly Signal OnDrsStarted = new();
    private readonly Signal OnDrsDone = new();
    private readonly Signal<eDrsPitchingState> OnDrsPitchingEvent = new();
    private readonly Signal<eDrsStumpHittingState> OnDrsStumpHitEvent = new();
    private readonly Signal<bool> OnDrsRetainedCheck = new();

    /// <summary>The delivery is worked out: the bowler may run in.</summary>
    public void RegisterFinalBowlingDone(Action callback) => OnHandleFinalBowlingDone.Add(callback);

    public void UnRegisterFinalBowlingDone(Action callback) => OnHandleFinalBowlingDone.Remove(callback);

    /// <summary>The tutorial accepts a swipe.</summary>
    public void RegisterOnValidSwipeSuccess(Action callback) => lesson.OnValidSwipeSuccess.Add(callback);

    public void UnRegisterOnValidSwipeSuccess(Action callback) => lesson.OnValidSwipeSuccess.Remove(callback);

    public void RegisterDrsStarted(Action callback) => OnDrsStarted.Add(callback);

    public void UnRegisterDrsStarted(Action callback) => OnDrsStarted.Remove(callback);

    public void RegisterDrsDone(Action callback) => OnDrsDone.Add(callback);

    public void UnRegisterDrsDone(Action callback) => OnDrsDone.Remove(callback);

    public void RegisterDrsPitching(Action<eDrsPitchingState> callback) => OnDrsPitchingEvent.Add(callback);

    public void UnRegisterDrsPitching(Action<eDrsPitchingState> callback) => OnDrsPitchingEvent.Remove(callback);

    public void RegisterDrsStumpHitEvent(Action<eDrsStumpHittingState> callback) => OnDrsStumpHitEvent.Add(callback);

    public void UnRegisterDrsStumpHitEvent(Action<eDrsStumpHittingState> callback) => OnDrsStumpHitEvent.Remove(callback);

    /// <summary>Whether the side that asked keeps its review.</summary>
    public void RegisterDrsRetainedCheck(Action<bool> callback) => OnDrsRetainedCheck.Add(callback);

    public void UnRegisterDrsRetainedCheck(Action<bool> callback) => OnDrsRetainedCheck.Remove(callback);
}
