using System.Numerics;

namespace Game.Engine;

/// <summary>Carries the ball in an arc to a place where it has to be at a certain time: a catcher's hands, the gloves, the stumps.</summary>
internal sealed class BallArc(ballphysicsScript ball)
{
    private BallParabola parabola;

    public Vector3 To => parabola.To;

    /// <summary>In seconds.</summary>
    public float Flown => parabola.Flown;

    public bool HasArrived => parabola.HasArrived;

    public void SetUpPos1ToPos2(Vector3 target, float gravity, float seconds)
    {
        ball.Transform.SetParent(null);
        ball.ballRigidBody.IsKinematic = true;
        parabola = new BallParabola(ball.Transform.Position, target, gravity, MathF.Max(seconds, World.TickSeconds));
    }

    public void TrajectoryUpdate()
    {
        var before = ball.Transform.Position;
        parabola.Flown += Clocks.Match.Delta;
        ball.Carry(parabola.Place, (parabola.Place - before) * World.TicksPerSecond);
    }
}
