using System.Numerics;
using Framework.Animation;

namespace Sculpt;

/// <summary>Says how much each bone carries a point: the nearest most, its neighbours some near the joints.</summary>
public static class Skinning
{
    public static (Bone Bone, float Weight)[] Weigh(Vector3 point, Part part)
    {
        var distances = part.Bones
            .Where(bone => IsOnSide(bone, point))
            .Select(bone => (Bone: bone, Distance: DistanceTo(bone, point))).ToArray();
        var nearest = distances.Min(entry => entry.Distance);
        var weights = distances
            .Select(entry => (entry.Bone, Weight: MathF.Exp(-(entry.Distance - nearest) / part.Softness)))
            .OrderByDescending(entry => entry.Weight).Take(4).Where(entry => entry.Weight > 0.02f).ToArray();
        var sum = weights.Sum(entry => entry.Weight);
        return [.. weights.Select(entry => (entry.Bone, entry.Weight / sum))];
    }

    // A left bone must not pull at the right side, except at the very middle.
    private static bool IsOnSide(Bone bone, Vector3 point) =>
        bone.ToString() is var name && (name.StartsWith("Left") ? point.X < 0.03f : !name.StartsWith("Right") || point.X > -0.03f);

    private static float DistanceTo(Bone bone, Vector3 point)
    {
        var (from, to) = (Body.RestOf(bone), EndOf(bone));
        var way = to - from;
        var along = Math.Clamp(Vector3.Dot(point - from, way) / way.LengthSquared(), 0, 1);
        return Vector3.Distance(point, from + way * along);
    }

    private static Vector3 EndOf(Bone bone) => bone switch
    {
        Bone.Hips => Body.RestOf(Bone.Spine),
        Bone.Head => Body.RestOf(Bone.Head) + new Vector3(0, 0.3f, 0),
        Bone.LeftFingertips or Bone.RightFingertips => Body.RestOf(bone) + (Body.RestOf(bone) - Body.RestOf(bone - 1)),
        Bone.LeftToes or Bone.RightToes => Body.RestOf(bone) + new Vector3(0, 0, 0.12f),
        Bone.Prop => Body.RestOf(bone) + Vector3.UnitZ,
        _ => Body.RestOf(bone + 1),
    };
}
