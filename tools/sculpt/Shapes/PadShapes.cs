/*
 * Models one hollow leg pad round LegX and lets Twice supply the other, in a tall version and a
 * shorter, thinner one for the keeper. Shape swells a cone into ribs and rolls, trims it, hollows
 * it for the leg and adds straps. BentAtKnee shares each point between two bones, and Map unrolls
 * both pads onto the same picture area.
 */
using System.Numerics;
using Framework.Animation;
using static Sculpt.Fields;

namespace Sculpt.Shapes;

/// <summary>Pads for the shins: upright ribs in front, rolls at the knee, a flap above it, wings to the sides, straps behind.</summary>
public static class PadShapes
{
    private const float LegX = 0.132f;
    private const float Inner = 0.099f;

    /// <summary>
    /// The top height goes to both Shape and Map, so change the two together.
    /// </summary>
    public static readonly Part Pads = new("pads", Twice(Shape(0.99f, 0.034f).At), new(-0.33f, 0.03f, -0.14f), new(0.33f, 1.08f, 0.32f), 0.0082f, 4200, Bones.Shins, (point, _) => Map(FigureMap.Pad, point, 0.99f))
    {
        Carried = BentAtKnee,
        FarTriangles = 420,
        Gloss = static _ => 0.1f,
    };

    public static readonly Part KeeperPads = new("keeper_pads", Twice(Shape(0.80f, 0.024f).At), new(-0.33f, 0.03f, -0.14f), new(0.33f, 0.95f, 0.32f), 0.0095f, 2600, Bones.Shins, (point, _) => Map(FigureMap.KeeperPad, point, 0.80f))
    {
        Carried = BentAtKnee,
        FarTriangles = 300,
        Gloss = static _ => 0.1f,
    };

    /// <summary>A pad folds at its rolls, and the flap above them leans back towards the thigh.</summary>
    private static (Bone, float)[] BentAtKnee(Vector3 point)
    {
        // Taking shin - 1 relies on Bone listing, on each side, the bone above the knee directly
        // before the shin.
        var shin = point.X < 0 ? Bone.LeftShin : Bone.RightShin;
        // The share rises from 0 at height 0.62 to 0.8 at 0.79; at 0.705 it is 0.4, leaving 0.6 on
        // the shin.
        var onThigh = 0.8f * Math.Clamp((point.Y - 0.62f) / 0.17f, 0, 1);
        return [(shin, 1 - onThigh), (shin - 1, onThigh)];
    }

    private static Clay Shape(float top, float thickness)
    {
        var outer = Inner + thickness;
        Field shin = Cone(new(LegX, 0.13f, 0.030f), outer - 0.010f, new(LegX, top - 0.05f, 0.040f), outer + 0.006f);
        Field ribbed = point =>
        {
            var around = MathF.Atan2(point.X - LegX, point.Z + 0.01f);
            // The rolls are centred at 0.615, 0.675 and 0.735 and reach 0.030 each way, so they
            // touch without overlapping and the sum stays within 1.
            var rolls = 0f;
            for (var roll = 0; roll < 3; roll++)
                rolls += MathF.Pow(Math.Max(0, 1 - MathF.Pow((point.Y - 0.615f - roll * 0.060f) / 0.030f, 2)), 0.5f);
            // Seven canes with a stitched groove between them.
            var cane = MathF.Abs(around) < 1.25f ? MathF.Pow(MathF.Abs(MathF.Cos(around * 8.2f / 2)), 0.35f) * 0.012f : 0.004f;
            var inFront = Math.Clamp((1.35f - MathF.Abs(around)) * 4, 0, 1);
            // Subtracting swells the pad outwards: up to 0.012 on a cane, and 0.008 to 0.024
            // across the rolls.
            return shin(point) - float.Lerp(cane, 0.008f + rolls * 0.016f, point.Y is > 0.585f and < 0.765f ? inFront : 0);
        };
        // The straps come last, because the cut behind Z = -0.020 would remove them. The cut at X
        // = 0.012 leaves a gap between the mirrored pads.
        return new Clay()
            .Add(0, ribbed)
            .Add(0.02f, Cone(new(LegX - 0.05f, 0.09f, 0.125f), 0.030f, new(LegX + 0.05f, 0.09f, 0.125f), 0.030f))
            .Cut(0.010f, Below(new(LegX, 0, -0.020f), Vector3.UnitZ))
            .Cut(0.006f, Below(new(0.012f, 0, 0), Vector3.UnitX))
            .Cut(0.012f, Below(new(LegX, top, 0), new Vector3(0.12f, -1, 0)))
            .Cut(0.012f, Below(new(LegX, 0.07f, 0), Vector3.UnitY))
            .Cut(0.005f, Cone(new(LegX, 0.0f, 0.012f), Inner - 0.003f, new(LegX, 1.1f, 0.012f), Inner + 0.012f))
            .Add(0.003f, Strap(0.24f))
            .Add(0.003f, Strap(0.42f))
            .Add(0.003f, Strap(0.56f));
    }

    private static Field Strap(float height) =>
        And(Ring(new(LegX, height, -0.004f), Vector3.UnitY, Inner + 0.008f, 0.014f, 0.0045f), Below(new(0, 0, 0.01f), Vector3.UnitZ));

    /// <summary>
    /// Straight ahead maps to 0.5 and the back to 0.01 or 0.99. Height top + 0.01 maps to 0, and
    /// 0.05 to 1.
    /// </summary>
    private static Vector2 Map(Vector4 place, Vector3 p, float top) =>
        FigureMap.In(place, 0.5f + MathF.Atan2(MathF.Abs(p.X) - LegX, p.Z + 0.02f) / MathF.PI * 0.49f, (top + 0.01f - p.Y) / (top - 0.04f));
}
