using System.Numerics;

namespace Sculpt;

/// <summary>The simple shapes that everything is made of.</summary>
public static class Fields
{
    /// <summary>A ball that moves along a line and grows or shrinks on the way.</summary>
    public static Field Cone(Vector3 a, float radiusA, Vector3 b, float radiusB)
    {
        var way = b - a;
        var length2 = way.LengthSquared();
        var shrink = radiusA - radiusB;
        var a2 = length2 - shrink * shrink;
        var inverse = 1 / length2;
        return point =>
        {
            var pa = point - a;
            var y = Vector3.Dot(pa, way);
            var z = y - length2;
            var x2 = (pa * length2 - way * y).LengthSquared();
            var y2 = y * y * length2;
            var z2 = z * z * length2;
            var k = Math.Sign(shrink) * shrink * shrink * x2;
            if (Math.Sign(z) * a2 * z2 > k)
                return MathF.Sqrt(x2 + z2) * inverse - radiusB;
            if (Math.Sign(y) * a2 * y2 < k)
                return MathF.Sqrt(x2 + y2) * inverse - radiusA;
            return (MathF.Sqrt(x2 * a2 * inverse) + y * shrink) * inverse - radiusA;
        };
    }

    /// <summary>A round cord along a line of points, from one thickness to another.</summary>
    public static Field Cord(Vector3[] line, float radiusFrom, float radiusTo)
    {
        float Radius(int at) => float.Lerp(radiusFrom, radiusTo, at / (line.Length - 1f));
        var pieces = Enumerable.Range(1, line.Length - 1).Select(end => Cone(line[end - 1], Radius(end - 1), line[end], Radius(end))).ToArray();
        return point =>
        {
            var nearest = float.MaxValue;
            foreach (var piece in pieces)
                nearest = Math.Min(nearest, piece(point));
            return nearest;
        };
    }

    public static Field Ball(Vector3 centre, float radius) => point => Vector3.Distance(point, centre) - radius;

    public static Field Egg(Vector3 centre, Vector3 radii, Quaternion? turn = null)
    {
        var back = Quaternion.Conjugate(turn ?? Quaternion.Identity);
        return point =>
        {
            var p = turn == null ? point - centre : Vector3.Transform(point - centre, back);
            var k0 = (p / radii).Length();
            var k1 = (p / (radii * radii)).Length();
            return k1 < 1e-6f ? -Math.Min(radii.X, Math.Min(radii.Y, radii.Z)) : k0 * (k0 - 1) / k1;
        };
    }

    public static Field Box(Vector3 centre, Vector3 half, float round, Quaternion? turn = null)
    {
        var back = Quaternion.Conjugate(turn ?? Quaternion.Identity);
        return point =>
        {
            var p = turn == null ? point - centre : Vector3.Transform(point - centre, back);
            var q = Vector3.Abs(p) - half + new Vector3(round);
            return Vector3.Max(q, Vector3.Zero).Length() + Math.Min(Math.Max(q.X, Math.Max(q.Y, q.Z)), 0) - round;
        };
    }

    /// <summary>Everything on the side that the direction points to is outside.</summary>
    public static Field Below(Vector3 point, Vector3 direction)
    {
        var normal = Vector3.Normalize(direction);
        return p => Vector3.Dot(p - point, normal);
    }

    /// <summary>A ring round an axis: its radius, how far it reaches along the axis, its thickness.</summary>
    public static Field Ring(Vector3 centre, Vector3 axis, float radius, float half, float thickness, float squash = 1)
    {
        var up = Vector3.Normalize(axis);
        return point =>
        {
            var p = point - centre;
            var along = Vector3.Dot(p, up);
            var across = p - up * along;
            across.Z /= squash;
            var x = MathF.Abs(across.Length() - radius) - thickness;
            var y = MathF.Abs(along) - half;
            return new Vector2(Math.Max(x, 0), Math.Max(y, 0)).Length() + Math.Min(Math.Max(x, y), 0);
        };
    }

    /// <summary>From 0 to 1 without a corner at either end.</summary>
    public static float Ease(float share)
    {
        var t = Math.Clamp(share, 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <summary>Inside both, with a round edge where they meet.</summary>
    public static float Rounded(float a, float b, float radius)
    {
        var edge = new Vector2(a + radius, b + radius);
        return Vector2.Max(edge, Vector2.Zero).Length() + Math.Min(Math.Max(edge.X, edge.Y), 0) - radius;
    }

    public static Field And(Field a, Field b) => point => Math.Max(a(point), b(point));

    /// <summary>The same on both sides of the body.</summary>
    public static Field Twice(Field right) => point => right(point with { X = MathF.Abs(point.X) });
}
