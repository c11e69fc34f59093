using System.Numerics;

namespace Game.Engine;

/// <summary>The tutorial teaches one swipe after the other, and waits for the right one.</summary>
internal sealed class SwipeLesson
{
    private (int Quarter, int From, int To) taught;

    public FTUEType Step { get; set; } = FTUEType.eNone;

    public Signal OnValidSwipeSuccess { get; } = new();

    /// <summary>The swipe that is taught: into a quarter of the field, between two angles of the ground plan.</summary>
    public void Teach(int quarter, int from, int to) => taught = (quarter, from, to);

    public bool Accepts(Vector2 swipe, BattingAIDataHolder shots)
    {
        if (Step != FTUEType.eSpineBallSwipeShotInfo)
            return Step is not (FTUEType.eWelcomeInfoLegendaryFTUE or FTUEType.eMoveBatsmanInfo or FTUEType.eSpineBallSwipeShotSuccess);
        shots.UpdateSwipReagionAndAngle(Vector2.Normalize(swipe));
        if (shots.swipReagion != taught.Quarter || shots.swipAngle < taught.From || shots.swipAngle > taught.To)
            return false;
        OnValidSwipeSuccess.Raise();
        return true;
    }
}
