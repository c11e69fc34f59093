using System.Numerics;
using Game.Match;

namespace Game.Engine;

// The tutorial teaches one swipe after the other, and waits for the right one.
public sealed partial class BallPathController
{
    /// <summary>The step that the tutorial is in.</summary>
    public FTUEType CurrFtueType = FTUEType.eNone;

    private int ReqdRegionToSwipe;
    private int ReqdAngleToSwipeMin;
    private int ReqdAngleToSwipeMax;

    public void SetFtueType(FTUEType step) => CurrFtueType = step;

    /// <summary>The swipe that is taught: into a quarter of the field, between two angles of the ground plan.</summary>
    public void SetSwipeDataForFtue(int aReqdRegionToSwipe, int aReqdAngleToSwipeMin, int aReqdAngleToSwipeMax) =>
        (ReqdRegionToSwipe, ReqdAngleToSwipeMin, ReqdAngleToSwipeMax) = (aReqdRegionToSwipe, aReqdAngleToSwipeMin, aReqdAngleToSwipeMax);

    /// <summary>While a tutorial waits for a certain shot, no other counts.</summary>
    private bool IsSwipeAskedFor(Vector2 swipe)
    {
        var fromUp = MathF.Atan2(-swipe.X, swipe.Y) * 180 / MathF.PI;
        var isInRegion = GamePlayData.Instance.GetShotData().DidSwipeInExpectedRegion(fromUp, Engine.isBatsmanLefty);
        return (isInRegion || !Engine.mCoreBattingScript._IsFTUE)
            && (mGameMode != GameMode.FTUE_LEGEND || CheckForValidSwipeInFtue(swipe));
    }

    private bool CheckForValidSwipeInFtue(Vector2 swipe)
    {
        if (CurrFtueType != FTUEType.eSpineBallSwipeShotInfo)
            return CurrFtueType is not (FTUEType.eWelcomeInfoLegendaryFTUE or FTUEType.eMoveBatsmanInfo or FTUEType.eSpineBallSwipeShotSuccess);
        var shots = mCurrentBattingAIDataHolder;
        shots.UpdateSwipReagionAndAngle(Vector2.Normalize(swipe));
        if (shots.swipReagion != ReqdRegionToSwipe || shots.swipAngle < ReqdAngleToSwipeMin || shots.swipAngle > ReqdAngleToSwipeMax)
            return false;
        OnValidSwipeSuccess.Raise();
        return true;
    }
}
