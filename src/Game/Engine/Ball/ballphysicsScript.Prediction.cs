using System.Numerics;
using Framework;

namespace Game.Engine;

// Foresees the flight of the hit ball, so that the fielder who can reach it sets off at once.
public sealed partial class ballphysicsScript
{
    private const int MostSteps = 2000;

    /// <summary>The fielders look at the flight this often, in world units.</summary>
    private const float SampleEvery = 2.3f;
    private const float LowEnoughToTake = 0.1f;
    private const float ChasedWithin = 84;

    public readonly List<Vector3> m_SimulatedBallPos = [];

    /// <summary>Seconds after the hit at which the ball is at each of the foreseen places.</summary>
    public readonly List<float> m_SimulatedBallTime = [];

    /// <summary>Who can reach the hit ball, −1 for nobody.</summary>
    public int fielderId = -1;

    private void SimulateBallPath()
    {
        m_SimulatedBallPos.Clear();
        m_SimulatedBallTime.Clear();
        fielderId = -1;
        var ball = new BallMotion(Transform.Position, ballRigidBody.Velocity, Engine.dampFactor);
        var force = ballRigidBody.Velocity.Length();
        var hasBounced = false;
        var time = 0f;
        for (var step = 0; step <= MostSteps && fielderId < 0; step++)
        {
            var before = ball.Position;
            ball.Step(World.TickSeconds, BallMotion.Gravity);
            time += World.TickSeconds;
            if (!hasBounced && ball.Position.Y <= LowEnoughToTake)
            {
                hasBounced = true;
                Engine.coreFieldingScriptRef.SetCatchFielderId(ball.Position with { Y = 0 });
            }
            if (step == 0 || Vector3.Distance(ball.Position, m_SimulatedBallPos[^1]) > SampleEvery)
                Foresee(ball.Position, time, hasBounced, force);
            if (Vector3.DistanceSquared(before, ball.Position) < 1e-8f)
                break;
        }
        if (fielderId < 0)
            ForeseeEnd(ball.Position, hasBounced, force);
        if (!hasBounced)
            Engine.coreFieldingScriptRef.SetCatchFielderId(ball.Position);
    }

    private void Foresee(Vector3 place, float time, bool hasBounced, float force)
    {
        m_SimulatedBallPos.Add(place);
        m_SimulatedBallTime.Add(time);
        if (place.Length() < ChasedWithin)
            fielderId = Engine.coreFieldingScriptRef.CalculateFielderIdForParticularPos(place, time, place.Length(), hasBounced, force);
    }

    /// <summary>A ball that was last seen in the air comes down between two looks.</summary>
    private void ForeseeEnd(Vector3 end, bool hasBounced, float force)
    {
        var (first, last) = (m_SimulatedBallPos[0], m_SimulatedBallPos[^1]);
        var way = Vector3.Distance(first, last);
        if (end.Length() >= Pitch.Rope || last.Y <= 1 || way == 0)
            return;
        Foresee(end, m_SimulatedBallTime[^1] * Vector3.Distance(first, end) / way, hasBounced, force);
    }
}
