using System.Numerics;
using Framework.Animation;

namespace Sculpt;

/// <summary>Says how much each bone carries a point: the nearest most, its neighbours some near the joints.</summary>
public static class Skinning
{
    public static (Bone Bone, float Weight)[] Weigh(Vector3 point, Part part)
    {
        var distances = part.Bones
            .Select(bone => (Bone: bone, Distance: DistanceTo(bone, point), Share: ShareOfSide(bone, point, part.Middle(point))))
            .Where(entry => entry.Share > 0).ToArray();
        var nearest = distances.Min(entry => entry.Distance);
        var weights = distances
            .Select(entry => (entry.Bone, Weight: entry.Share * MathF.Exp(-(entry.Distance - nearest) / part.Softness)))
            .OrderByDescending(entry => entry.Weight).Take(4).Where(entry => entry.Weight > 0.02f).ToArray();
        var sum = weights.Sum(entry => entry.Weight);
        return [.. weights.Select(entry => (entry.Bone, entry.Weight / sum))];
    }

    // A left bone must not pull at the right side: across the middle it lets go little by little.
    private static float ShareOfSide(Bone bone, Vector3 point, float middle)
    {
        var name = bone.ToString();
        var side = name.StartsWith("Left") ? -1 : name.StartsWith("Right") ? 1 : 0;
        return side == 0 ? 1 : Fields.Ease((1 + side * point.X / middle) / 2);
    }

    private static float DistanceTo(Bone bone, Vector3 point)
    {
        var (from, to) = (StartOf(bone), EndOf(bone));
        var way = to - from;
        var along = Math.Clamp(Vector3.Dot(point - from, way) / way.LengthSquared(), 0, 1);
        return Vector3.Distance(point, from + way * along);
    }

    // The pelvis reaches lower than the joint that it turns about.
    private static Vector3 StartOf(Bone bone) => Body.RestOf(bone) - (bone == Bone.Hips ? new Vector3(0, 0.06f, 0) : Vector3.Zero);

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
