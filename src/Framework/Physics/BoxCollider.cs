using System.Numerics;

namespace Framework.Physics;

/// <summary>
/// A box that hangs on an object and that a ball can run into. A fast ball is swept along its way, and the box
/// along its own, so that neither passes through the other between two ticks.
/// </summary>
public sealed class BoxCollider : Component
{
    public Vector3 Center;
    public Vector3 Size = Vector3.One;

    /// <summary>Where a ball that goes from one point to another in this tick first touches the box, if it does.</summary>
    public bool Sweep(Vector3 from, Vector3 to, float radius, out BoxHit hit)
    {
        hit = default;
        if (!IsActive || !IsNear(from, to, radius))
            return false;
        if (!Matrix4x4.Invert(Transform.WorldBetweenTicks(0), out var before) || !Matrix4x4.Invert(Transform.World, out var now))
            return false;

        // Seen from the box it is the ball alone that moves.
        var start = Vector3.Transform(from, before) - Center;
        var move = Vector3.Transform(to, now) - Center - start;
        if (!FindEntry(start, move, Size / 2 + new Vector3(radius), out var share, out var normal))
            return false;
        hit = new BoxHit(share, Vector3.Lerp(from, to, share), (start + move * share) / Size, Vector3.TransformNormal(normal, Transform.World));
        return true;
    }

    private bool IsNear(Vector3 from, Vector3 to, float radius)
    {
        var reach = Size.Length() + radius + Vector3.Distance(from, to);
        return Vector3.DistanceSquared(Transform.PointToWorld(Center), to) < 4 * reach * reach;
    }

    /// <summary>The moment, from 0 to 1, at which a moving point enters a box around the origin, and the side it enters by.</summary>
    private static bool FindEntry(Vector3 start, Vector3 move, Vector3 half, out float entry, out Vector3 normal)
    {
        entry = 0;
        normal = default;
        var exit = 1f;
        for (var axis = 0; axis < 3; axis++)
        {
            if (MathF.Abs(move[axis]) < 1e-7f)
            {
                if (MathF.Abs(start[axis]) > half[axis])
                    return false;
                continue;
            }
            var side = -MathF.Sign(move[axis]);
            var enters = (side * half[axis] - start[axis]) / move[axis];
            var leaves = (-side * half[axis] - start[axis]) / move[axis];
            if (enters > entry)
            {
                entry = enters;
                normal = default;
                normal[axis] = side;
            }
            exit = MathF.Min(exit, leaves);
        }
        return entry <= exit;
    }
}

/// <summary>A ball has touched a box.</summary>
/// <param name="Share">How much of the tick's way it had gone, 0 to 1.</param>
/// <param name="Position">Where the ball was.</param>
/// <param name="Within">Where in the box that is, from −0.5 to 0.5 along each side, a little more at the surface.</param>
/// <param name="Normal">Out of the side it touched; none when it was inside already.</param>
public readonly record struct BoxHit(float Share, Vector3 Position, Vector3 Within, Vector3 Normal);
