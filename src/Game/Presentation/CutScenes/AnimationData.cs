namespace Game.Presentation.CutScenes;

/// <summary>A request for one cut-scene.</summary>
/// <param name="mAnimationType">Which one.</param>
/// <param name="mIsAutoDestroy">Else it holds its last frame until it is skipped.</param>
public readonly record struct AnimationData(TimelineType mAnimationType, bool mIsAutoDestroy = true);
