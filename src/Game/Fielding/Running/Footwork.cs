using System.Numerics;

namespace Game.Fielding;

/// <summary>Takes a figure to a place as a person goes there: he gathers speed, slows down in time and needs a moment to turn.</summary>
internal sealed class Footwork
{
    private const float Gains = 20;
    private const float Brakes = 10;
    private const float DegreesASecond = 620;

    public float Speed { get; set; }

    public static float YawOf(Vector3 way) => float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));

    /// <returns>The degrees that are still to turn.</returns>
    public static float Face(Transform body, float yaw, float seconds)
    {
        var now = YawOf(body.Forward);
        var left = MathF.IEEERemainder(yaw - now, 360);
        var turn = Math.Clamp(left, -DegreesASecond * seconds, DegreesASecond * seconds);
        body.Rotation = Transform.Turn(0, now + turn, 0);
        return MathF.Abs(left - turn);
    }

    /// <param name="via">What he makes for now: the place itself, or a point on the way round something.</param>
    /// <returns>True once he is there.</returns>
    public bool Go(Transform body, Vector3 place, Vector3 via, float topSpeed, float seconds)
    {
        var left = Vector3.Distance(body.Position, place);
        Speed = MathF.Min(MathF.Min(Speed + Gains * seconds, topSpeed), MathF.Sqrt(2 * Brakes * left));
        if (left <= Speed * seconds || left < 0.01f)
        {
            body.Position = place;
            Speed = 0;
            return true;
        }
        body.Position += Vector3.Normalize(via - body.Position) * (Speed * seconds);
        return false;
    }
}
