using System.Numerics;

namespace Game.Engine;

// The flight of the hit ball is foreseen, so that the fielder who can reach it sets off at once.
public sealed partial class ballphysicsScript
{
    /// <summary>Who can reach the hit ball, −1 for nobody.</summary>
    public int fielderId = -1;

    private readonly CoreBallPathTracker tracker = new();

    public List<Vector3> m_SimulatedBallPos => tracker.mPoints;

    public List<float> m_SimulatedBallTime => tracker.mTimeStamp;

    private void SimulateBallPath() => fielderId = tracker.GetPath(new BallMotion(Transform.Position, ballRigidBody.Velocity, Engine.dampFactor), Fielding);
}
