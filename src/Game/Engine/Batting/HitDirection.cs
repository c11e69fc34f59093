using System.Numerics;

namespace Game.Engine;

/// <summary>
/// Directions on the ground in degrees: 0 towards +x, 90 towards the bowler. They lie on a diamond, not on a
/// circle, so that a diagonal direction is shorter than one along an axis; the force tables allow for it.
/// </summary>
public static class HitDirection
{
    public static Vector3 Of(float degrees)
    {
        var quarters = MathF.IEEERemainder(degrees, 360) / 90;
        var z = Math.Abs(quarters) <= 1 ? quarters : (2 - Math.Abs(quarters)) * MathF.Sign(quarters);
        return new Vector3(1 - Math.Abs(quarters), 0, z);
    }
}
