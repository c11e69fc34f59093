using System.Numerics;
using Framework.Animation;
using static Sculpt.Fields;
using static Sculpt.Shapes.ShirtCut;

namespace Sculpt.Shapes;

/// <summary>A cricket shirt: close on the shoulders, loose below, with a collar and short sleeves.</summary>
public static class ShirtShapes
{
    // Where the sleeve is sewn on: beside the shoulder, and above the flank.
    private static readonly Field Armhole = point => Math.Min(MathF.Abs(point.X) - 0.264f, MathF.Abs(point.X) - 0.264f + point.Y - 1.78f);

    private static readonly Field Flank = point => point.Z - Shoulder.Z;

    private static readonly Field NeckHole = new Clay()
        .Add(0, Cone(Neck, 0.088f, Neck + new Vector3(0, 0.2f, 0), 0.11f))
        // Open at the throat; the collar hides the edges.
        .Add(0, point => Math.Max(Math.Max((1.974f + MathF.Abs(point.X) * 0.85f - point.Y) * 0.75f, MathF.Abs(point.X) - 0.085f), -point.Z))
        .At;

    private static readonly Field Uncut = Twice(Cloth().At);

    private static readonly Lazy<Drape> Hung = new(() => new Drape(Uncut, new(-0.70f, 1.02f, -0.30f), new(0.70f, 2.16f, 0.30f), Openings, 0.014f, Hang));

    public static readonly Part Shirt = new("shirt", Sewn, new(-0.64f, 1.06f, -0.27f), new(0.64f, 2.16f, 0.27f), 0.0105f, 5200, Bones.Trunk, Map)
    {
        Softness = 0.05f,
        Middle = static _ => 0.12f,
        Carried = KeepChestDown,
        FarTriangles = 620,
        Seams = [Armhole, Flank],
        Plain = point => Ease((point.Y - 1.90f) / 0.06f),
        Surroundings = BodyShapes.Shirtless,
    };

    private static readonly Part Armless = Shirt with { Bones = [.. Bones.Trunk.Except([Bone.LeftUpperArm, Bone.RightUpperArm])] };

    /// <summary>The cloth as it hangs, before the neck is cut out.</summary>
    public static float Surface(Vector3 point) => Uncut(point) - Hung.Value.At(point);

    /// <summary>An arm lifts its sleeve, and the shoulder with it. Chest, armpit and ribs stay down.</summary>
    private static (Bone Bone, float Weight)[] KeepChestDown(Vector3 point)
    {
        var seam = 0.264f - 0.16f * Ease((point.Y - 1.78f) / 0.14f);
        var arm = point.X < 0 ? Bone.LeftUpperArm : Bone.RightUpperArm;
        var lifted = Ease((MathF.Abs(point.X) - seam) / 0.11f)
            * Skinning.Weigh(point, Shirt).Where(entry => entry.Bone == arm).Sum(entry => entry.Weight);
        // A raised shoulder takes the yoke along, and not the flanks: they hang straight from armpit to hem.
        var yoke = Math.Max(0.02f, Ease((point.Y - 1.78f) / 0.14f));
        var still = Skinning.Weigh(point, Armless)
            .Select(entry => entry.Bone is Bone.LeftShoulder or Bone.RightShoulder ? (entry.Bone, Weight: entry.Weight * yoke) : entry)
            .OrderByDescending(static entry => entry.Weight).Take(3).ToArray();
        var left = (1 - lifted) / still.Sum(entry => entry.Weight);
        return [.. still.Select(entry => (entry.Bone, Weight: entry.Weight * left)).Append((Bone: arm, Weight: lifted)).OrderByDescending(entry => entry.Weight)];
    }

    private static ClothSheet Hang(Mesh mesh)
    {
        var sheet = new ClothSheet(mesh, Pattern, point => (point.Y > 1.99f && MathF.Abs(point.X) < 0.15f) || point.Y < Hem + 0.015f, stiffness: 0.5f);
        sheet.Settle(BodyShapes.InTrousers, seconds: 1.5f);
        return sheet;
    }

    private static float Sewn(Vector3 point)
    {
        const float band = 0.13f, gathered = 0.016f, rounded = 0.012f;
        var beyondCuff = MathF.Abs(point.X) > 0.30f ? Vector3.Dot(point with { X = MathF.Abs(point.X) } - Cuff, Body.ArmAtRest(1)) : -1;
        // Towards its ribbed cuff a sleeve loses its folds and closes round the arm.
        var ribbed = Math.Clamp(1 + beyondCuff / band, 0, 1);
        var outside = Uncut(point);
        if (MathF.Abs(outside) < 0.06f)
            outside -= Hung.Value.At(point) * (1 - ribbed);
        outside += gathered * ribbed * ribbed;
        return Math.Max(Math.Max(Rounded(outside, beyondCuff, rounded), Hem - point.Y), -NeckHole(point));
    }

    private static Vector2 Map(Vector3 point, Vector3 middle)
    {
        if (Armhole(middle) > 0)
        {
            var p = point with { X = MathF.Abs(point.X) } - Shoulder;
            var round = MathF.Atan2(p.Z, Vector3.Dot(p, -Body.PalmAtRest(1)));
            return FigureMap.In(FigureMap.Sleeve, Round.Share(round, middle.Z - Shoulder.Z), (Vector3.Dot(p, Body.ArmAtRest(1)) + 0.06f) / (SleeveLength + 0.06f));
        }
        // As if he were an ellipse, so that nothing is stretched over his flanks.
        var around = MathF.Atan2(-point.X / 0.25f, (point.Z - Shoulder.Z) / 0.17f) / MathF.Tau + 0.25f;
        if (around < (middle.Z < Shoulder.Z ? 0.01f : -0.01f))
            around += 1;
        return FigureMap.In(FigureMap.Shirt, around, (2.10f - point.Y) / 1.0f);
    }
}
