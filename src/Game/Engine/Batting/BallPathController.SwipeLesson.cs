using System.Numerics;
using Game.Match;

namespace Game.Engine;

// The tutorial teaches one swipe after the other, and waits for the right one.
public sealed partial class BallPathController
{
    private (int Quarter, int FromAngle, int ToAngle)? swipeToLearn;

    /// <summary>The lesson is about something else just now: no swipe counts.</summary>
    public bool IgnoresSwipes { get; set; }

    /// <summary>Waits for a swipe into a quarter of the field, between two angles of the ground plan.</summary>
    public void SetSwipeDataForFtue(int aReqdRegionToSwipe, int aReqdAngleToSwipeMin, int aReqdAngleToSwipeMax) =>
        swipeToLearn = (aReqdRegionToSwipe, aReqdAngleToSwipeMin, aReqdAngleToSwipeMax);

    /// <summary>From now on any swipe will do.</summary>
    public void ForgetSwipeDataForFtue() => swipeToLearn = null;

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
        if (IgnoresSwipes)
            return false;
        if (swipeToLearn is not { } wanted)
            return true;
        var (quarter, angle) = QuarterOf(Vector2.Normalize(swipe));
        if (quarter != wanted.Quarter || angle < wanted.FromAngle || angle > wanted.ToAngle)
            return false;
        validSwipe.Raise();
        return true;
    }

    /// <summary>Counted as the tutorial counts: 1 and 2 towards the bowler, 3 and 4 towards the keeper.</summary>
    internal static (int Quarter, float Angle) QuarterOf(Vector2 direction) => direction switch
    {
        { X: >= 0, Y: <= 0 } => (1, 180 + 90 * direction.Y),
        { X: <= 0, Y: <= 0 } => (2, -90 * direction.Y),
        { X: <= 0 } => (3, -90 * (direction.X + 1)),
        _ => (4, 90 * (1 - direction.X) - 180),
    };
}
