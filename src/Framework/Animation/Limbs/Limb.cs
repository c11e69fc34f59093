using System.Numerics;

namespace Framework.Animation;

/// <summary>Two bones and the joint between them: an arm or a leg.</summary>
internal static class Limb
{
    // A limb never locks quite straight; it would flicker between bending one way and the other.
    private const float Longest = 0.998f;

    /// <summary>Where the middle joint is when the limb reaches for a point, bent towards the given side.</summary>
    public static Vector3 Bend(Vector3 root, ref Vector3 end, float upper, float lower, Vector3 towards)
    {
        var way = end - root;
        var reach = way.Length();
        var direction = reach < 1e-5f ? -Vector3.UnitY : way / reach;
        var distance = Math.Clamp(reach, MathF.Abs(upper - lower) + 0.01f, (upper + lower) * Longest);
        end = root + direction * distance;

        var along = (upper * upper - lower * lower + distance * distance) / (2 * distance);
        var aside = MathF.Sqrt(MathF.Max(0, upper * upper - along * along));
        var side = towards - direction * Vector3.Dot(towards, direction);
        side = side.LengthSquared() < 1e-8f ? Vector3.UnitZ : Vector3.Normalize(side);
        return root + direction * along + side * aside;
    }
}
