using Framework;

namespace Game.Engine;

// Who wants to know how the delivery and its reviews go. Listeners leave when they are disabled.
public sealed partial class BallPathController
{
    private readonly Signal readyToBowl = new();
    private readonly Signal validSwipe = new();
    private readonly Signal reviewStarted = new();
    private readonly Signal reviewDone = new();
    private readonly Signal<eDrsPitchingState> reviewPitching = new();
    private readonly Signal<eDrsStumpHittingState> reviewStumps = new();
    private readonly Signal<bool> reviewRetained = new();

    /// <summary>The delivery is worked out: the bowler may run in.</summary>
    public void RegisterFinalBowlingDone(Action callback) => readyToBowl.Add(callback);

    public void UnRegisterFinalBowlingDone(Action callback) => readyToBowl.Remove(callback);

    /// <summary>The tutorial accepts a swipe.</summary>
    public void RegisterOnValidSwipeSuccess(Action callback) => validSwipe.Add(callback);

    public void UnRegisterOnValidSwipeSuccess(Action callback) => validSwipe.Remove(callback);

    public void RegisterDrsStarted(Action callback) => reviewStarted.Add(callback);

    public void UnRegisterDrsStarted(Action callback) => reviewStarted.Remove(callback);

    public void RegisterDrsDone(Action callback) => reviewDone.Add(callback);

    public void UnRegisterDrsDone(Action callback) => reviewDone.Remove(callback);

    public void RegisterDrsPitching(Action<eDrsPitchingState> callback) => reviewPitching.Add(callback);

    public void UnRegisterDrsPitching(Action<eDrsPitchingState> callback) => reviewPitching.Remove(callback);

    public void RegisterDrsStumpHitEvent(Action<eDrsStumpHittingState> callback) => reviewStumps.Add(callback);

    public void UnRegisterDrsStumpHitEvent(Action<eDrsStumpHittingState> callback) => reviewStumps.Remove(callback);

    /// <summary>Whether the side that asked keeps its review.</summary>
    public void RegisterDrsRetainedCheck(Action<bool> callback) => reviewRetained.Add(callback);

    public void UnRegisterDrsRetainedCheck(Action<bool> callback) => reviewRetained.Remove(callback);
}
