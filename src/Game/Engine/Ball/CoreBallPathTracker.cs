using System.Numerics;
using Game.Fielding;

namespace Game.Engine;

/// <summary>
/// Foresees the way of a hit ball with the ball's own steps, and asks the fielding side at every few yards of it
/// whether somebody gets there first. Where one does, the way ends.
/// </summary>
public sealed class CoreBallPathTracker
{
    private const int MostSteps = 2000;
    private const float SampleEvery = 2.3f;
    private const float ChasedWithin = 84;
    private const float OnTheGround = 0.1f;

    public readonly List<Vector3> mPoints = new(128);

    /// <summary>Seconds after the hit at which the ball is at each of the points.</summary>
    public readonly List<float> mTimeStamp = new(128);

    /// <returns>Who is somewhere before the ball, −1 for nobody.</returns>
    public int GetPath(BallMotion ball, CoreFieldingScript aCoreFieldingScript)
    {
        mPoints.Clear();
        mTimeStamp.Clear();
        aCoreFieldingScript.SetCatchFielderId(FirstBounceOf(ball));
        var (force, hasBounced) = (ball.Velocity.Length(), false);
        for (var step = 1; step <= MostSteps; step++)
        {
            var (before, time) = (ball.Position, step * World.TickSeconds);
            ball.Step(World.TickSeconds, BallMotion.Gravity);
            hasBounced |= ball.Position.Y <= OnTheGround;
            var hasStopped = Vector3.DistanceSquared(before, ball.Position) < 1e-8f;
            if (step > 1 && !hasStopped && Vector3.Distance(ball.Position, mPoints[^1]) <= SampleEvery)
                continue;
            mPoints.Add(ball.Position);
            mTimeStamp.Add(time);
            if (hasStopped)
                return aCoreFieldingScript.CalculateFielderIdForRestingPos(ball.Position, time);
            var found = aCoreFieldingScript.CalculateFielderIdForParticularPos(ball.Position, time, ball.Position.Length(), hasBounced, force);
            if (found >= 0 || (ball.Position with { Y = 0 }).Length() >= ChasedWithin)
                return found;
        }
        return -1;
    }

    private static Vector3 FirstBounceOf(BallMotion ball)
    {
        for (var step = 0; step < MostSteps && ball.Position.Y > OnTheGround; step++)
            ball.Step(World.TickSeconds, BallMotion.Gravity);
        return ball.Position with { Y = 0 };
    }
}
