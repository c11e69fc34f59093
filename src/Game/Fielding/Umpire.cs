using Framework;

namespace Game.Fielding;

/// <summary>The two umpires and their signals.</summary>
public sealed partial class Umpire : Component
{
    public SceneObject? umpireObj;
    public SceneObject? legUmpireObj;

    /// <summary>The signal for a review has been given: now it can be shown.</summary>
    public readonly Signal OnDrsReviewState = new();

    public void RegisterDrsReviewCheck(Action callback) => OnDrsReviewState.Add(callback);

    public void UnRegisterDrsReviewCheck(Action callback) => OnDrsReviewState.Remove(callback);

    public void SetUmpireModel(SceneObject main, SceneObject leg) => (umpireObj, legUmpireObj) = (main, leg);
}
