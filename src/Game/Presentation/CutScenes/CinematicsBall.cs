using Game.Engine;

namespace Game.Presentation.CutScenes;

/// <summary>The ball of the cut-scenes. It is red or white as the one that the match is played with.</summary>
internal sealed class CinematicsBall : Component
{
    /// <summary>The match's ball is larger than life, so that it can be followed from afar.</summary>
    private const float TrueSize = 0.72f;

    public void LookLike(SceneObject matchBall) => EngineObjects.DyeLike(Object, matchBall);

    protected override void Created() => EngineObjects.BallModel(Object).Transform.LocalScale *= TrueSize;
}
