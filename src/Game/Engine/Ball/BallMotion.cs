using System.Numerics;

namespace Game.Engine;

/// <summary>
/// A ball that nobody holds: it falls, bounces and rolls out. The flight on the screen and the flight that the
/// fielders foresee are made of the same steps.
/// </summary>
public struct BallMotion
{
    /// <summary>Half as large again as a real ball, so that it can be seen from the boundary.</summary>
    public const float Radius = 0.075f;
    public static readonly Vector3 Gravity = new(0, -9.8f, 0);

    private const float BounceDivider = 2.83f;

    /// <summary>The grass slows the ball up to here; near the rope it runs on.</summary>
    private const float SlowedWithin = 70;

    public Vector3 Position;
    public Vector3 Velocity;
    private Vector3 slowing;

    /// <param name="position">Where the ball sets out.</param>
    /// <param name="velocity">With what velocity. The grass slows it along this direction.</param>
    /// <param name="damping">By how much, in units per second squared.</param>
    public BallMotion(Vector3 position, Vector3 velocity, float damping)
    {
        Position = position;
        Velocity = velocity;
        slowing = velocity.Length() > 1e-5f ? Vector3.Normalize(velocity) * damping : default;
    }

    public readonly bool TouchesGround => Position.Y <= Radius;

    public void Step(float seconds, Vector3 gravity)
    {
        if (Position.X * Position.X + Position.Z * Position.Z < SlowedWithin * SlowedWithin)
        {
            SlowDown(ref Velocity.X, ref slowing.X, seconds);
            SlowDown(ref Velocity.Z, ref slowing.Z, seconds);
        }
        Velocity += gravity * seconds;
        Position += Velocity * seconds + gravity * (seconds * seconds / 2);
        if (Position.Y >= Radius)
            return;
        Velocity.Y = MathF.Abs(Velocity.Y) / BounceDivider;
        Position.Y = Radius;
    }

    private static void SlowDown(ref float velocity, ref float slowing, float seconds)
    {
        if (velocity * slowing <= 0)
            return;
        var slower = velocity - slowing * seconds;
        if (slower * velocity > 0)
        {
            velocity = slower;
            return;
        }
        velocity = 0;
        slowing = 0;
    }
}
