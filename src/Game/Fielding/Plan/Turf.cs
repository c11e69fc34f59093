using System.Numerics;

namespace Game.Fielding;

/// <summary>Geometry on the ground, where heights don't count.</summary>
internal static class Turf
{
    /// <summary>What fielders look at and measure their angles from.</summary>
    public static readonly Vector3 Striker = new(0, 0, -12);

    private const float BearingsFromZ = -9.52f;

    public static Vector3 Under(Vector3 place) => place with { Y = 0 };

    public static float Between(Vector3 one, Vector3 other) => Under(one - other).Length();

    public static float FromCentre(Vector3 place) => Under(place).Length();

    /// <summary>The level direction from one place to another; none when they are the same.</summary>
    public static Vector3 Towards(Vector3 from, Vector3 to)
    {
        var way = Under(to - from);
        var length = way.Length();
        return length < 1e-5f ? default : way / length;
    }

    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float most)
    {
        var length = Vector3.Distance(from, to);
        return length <= most ? to : from + (to - from) * (most / length);
    }

    public static Vector3 Within(float radius, Vector3 place) => FromCentre(place) is var far && far > radius ? place * (radius / far) : place;

    /// <summary>Degrees: 0 towards +z, 90 towards +x.</summary>
    public static float YawOf(Vector3 direction) => float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Z));

    /// <summary>The shorter turn from one yaw to another, in degrees.</summary>
    public static float TurnBetween(float from, float to) => MathF.IEEERemainder(to - from, 360);

    /// <summary>A way that is given as seen by a figure, for a figure that looks along that yaw.</summary>
    public static Vector3 Turned(Vector3 way, float yaw)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(yaw));
        return new Vector3(way.X * cos + way.Z * sin, way.Y, way.Z * cos - way.X * sin);
    }

    public static float Angle(Vector3 one, Vector3 other) => MathF.Abs(TurnBetween(YawOf(one), YawOf(other)));

    /// <summary>How far a place lies to the right of a line; to its left the answer is negative.</summary>
    public static float RightOf(Vector3 origin, Vector3 direction, Vector3 place)
    {
        var along = Towards(default, direction);
        return (place.X - origin.X) * along.Z - (place.Z - origin.Z) * along.X;
    }

    /// <summary>Where the slips and the other close catchers stand.</summary>
    public static bool IsInCordon(Vector3 place) => place is { X: > -20 and < 20, Z: > -30 and < 0 };

    /// <summary>Degrees from square on the side of +x, as seen from just in front of the striker.</summary>
    public static float GetAngle(Vector3 point) => float.RadiansToDegrees(MathF.Atan2(point.Z - BearingsFromZ, point.X));

    /// <summary>The quarter of the ground that a bearing lies in.</summary>
    public static int GetResionBasedOnAngle(float angle) => angle switch
    {
        >= 90 => 1,
        >= 0 => 2,
        >= -90 => 3,
        _ => 4,
    };
}
