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

    private static readonly Field NeckHole = Cone(Neck, 0.084f, Neck + new Vector3(0, 0.2f, 0), 0.11f);

    private static readonly Field Uncut = Twice(Cloth().At);

    private static readonly Lazy<Drape> Hung = new(() => new Drape(Uncut, new(-0.70f, 1.02f, -0.30f), new(0.70f, 2.16f, 0.30f), Openings, 0.014f, Hang));

    public static readonly Part Shirt = new("shirt", Sewn, new(-0.64f, 1.06f, -0.27f), new(0.64f, 2.16f, 0.27f), 0.0105f, 5200, Bones.Trunk, Map)
    {
        Softness = 0.05f,
        Carried = KeepFlanksDown,
        FarTriangles = 620,
        Seams = [Armhole, Flank],
        Surroundings = BodyShapes.Shirtless,
    };

    public static readonly Part Collar = new("shirt", Twice(FoldedBand), new(-0.2f, 1.78f, -0.2f), new(0.2f, 2.18f, 0.22f), 0.004f, 1800, Bones.Trunk, MapCollar)
    {
        FarTriangles = 90,
        Seams = [point => point.X],
    };

    /// <summary>An arm lifts its sleeve and the armpit, but not the cloth that hangs beside it on the ribs.</summary>
    private static (Bone, float)[] KeepFlanksDown(Vector3 point)
    {
        var follows = Math.Clamp(1 + Armhole(point) / 0.16f, 0, 1);
        var weights = Skinning.Weigh(point, Shirt)
            .Select(entry => (entry.Bone, Weight: entry.Weight * (entry.Bone is Bone.LeftUpperArm or Bone.RightUpperArm ? follows : 1)))
            .OrderByDescending(entry => entry.Weight).ToArray();
        var sum = weights.Sum(entry => entry.Weight);
        return [.. weights.Select(entry => (entry.Bone, entry.Weight / sum))];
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
        var edge = new Vector2(outside + rounded, beyondCuff + rounded);
        var cloth = Vector2.Max(edge, Vector2.Zero).Length() + Math.Min(Math.Max(edge.X, edge.Y), 0) - rounded;
        return Math.Max(Math.Max(cloth, Hem - point.Y), -NeckHole(point));
    }

    // A band that stands at the neck, and a leaf that falls from it onto the shirt and ends in two points in front.
    private static float FoldedBand(Vector3 point)
    {
        const float round = 0.003f;
        var up = Vector3.Normalize(new Vector3(0, 1, 0.34f));
        var p = point - Neck - new Vector3(0, 0.010f, 0.012f);
        var along = Vector3.Dot(p, up);
        var outwards = (p - up * along).Length();
        var stand = Math.Max(MathF.Abs(outwards - 0.098f - Math.Max(0, 0.030f - along) * 0.45f) - 0.006f, MathF.Abs(along - 0.012f) - 0.030f);
        var leaf = Math.Max(MathF.Abs(Uncut(point) - Hung.Value.At(point) - 0.007f) - 0.005f, Math.Max(p.Length() - 0.142f, 0.096f - outwards));
        var opening = p.Z > 0 ? 0.006f + (0.042f - along) * 0.42f - MathF.Abs(p.X) : -1;
        return Math.Max(Math.Min(stand, leaf), opening) - round;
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

    private static Vector2 MapCollar(Vector3 point, Vector3 middle) =>
        FigureMap.In(FigureMap.Collar, Round.Share(MathF.Atan2(-point.X, point.Z), -middle.X), (2.12f - point.Y) / 0.30f);
}
