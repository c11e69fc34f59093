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

    public static Field And(Field a, Field b) => point => Math.Max(a(point), b(point));

    public static Field Without(Field a, Field b) => point => Math.Max(a(point), -b(point));

    /// <summary>Only the skin of a shape, that thick on the inside.</summary>
    public static Field Shell(Field shape, float thickness) => point =>
    {
        var distance = shape(point);
        return Math.Max(distance, -distance - thickness);
    };

    /// <summary>Stretches a shape sideways: a round chest becomes a broad one.</summary>
    public static Field Wide(float factor, Field shape) => point => shape(point with { X = point.X / factor });

    /// <summary>The same on both sides of the body.</summary>
    public static Field Twice(Field right) => point => right(point with { X = MathF.Abs(point.X) });

    /// <summary>Pushes the surface out and in, for folds in cloth.</summary>
    public static Field Ruffle(Field shape, Func<Vector3, float> height) => point =>
    {
        var distance = shape(point);
        return MathF.Abs(distance) > 0.06f ? distance : distance - height(point);
    };
}
