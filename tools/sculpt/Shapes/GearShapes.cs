using System.Numerics;
using Framework;
using Framework.Animation;
using static Sculpt.Fields;

namespace Sculpt.Shapes;

/// <summary>Shoes, pads and the bat.</summary>
public static class GearShapes
{
    private const float LegX = 0.132f;

    public static readonly Part Shoes = new("shoes", Twice(ShoeShape().At), new(-0.23f, -0.02f, -0.16f), new(0.23f, 0.24f, 0.36f), 0.0095f, 1500, Bones.Feet, OnShoe)
    {
        Softness = 0.02f,
        FarTriangles = 240,
    };

    public static readonly Part Pads = new("pads", Twice(PadShape(0.97f, 0.036f).At), new(-0.33f, 0.03f, -0.12f), new(0.33f, 1.06f, 0.30f), 0.0100f, 3000, Bones.Shins, OnPad)
    {
        Softness = 0.002f,
        FarTriangles = 420,
    };

    public static readonly Part KeeperPads = new("keeper_pads", Twice(PadShape(0.80f, 0.024f).At), new(-0.33f, 0.03f, -0.12f), new(0.33f, 0.95f, 0.30f), 0.0105f, 1900, Bones.Shins, OnPad)
    {
        Softness = 0.002f,
        FarTriangles = 300,
    };

    public static readonly Part Bat = new("bat", BatShape().At, new(-0.12f, -0.10f, -0.22f), new(0.12f, 0.07f, 1.10f), 0.0075f, 1100, Bones.Prop, p => OnBat(p, isFace: false))
    {
        FarTriangles = 160,
        Seam = point => point.Y - 0.008f,
        MapBeyondSeam = p => OnBat(p, isFace: true),
    };

    private static Clay ShoeShape() => new Clay()
        .Add(0, Cone(new(0.125f, 0.062f, -0.055f), 0.050f, new(0.130f, 0.058f, 0.10f), 0.052f))
        .Add(0.03f, Egg(new(0.134f, 0.050f, 0.195f), new(0.056f, 0.044f, 0.105f)))
        .Add(0.03f, Cone(new(0.125f, 0.08f, -0.030f), 0.052f, new(0.125f, 0.155f, -0.022f), 0.050f))
        .Add(0.02f, Cone(new(0.128f, 0.10f, 0.06f), 0.030f, new(0.127f, 0.15f, 0.015f), 0.034f))
        .Cut(0.004f, Below(new(0, 0.024f, 0), Vector3.UnitY))
        .Add(0.003f, And(Cone(new(0.124f, 0.016f, -0.055f), 0.054f, new(0.134f, 0.016f, 0.215f), 0.061f), point => MathF.Abs(point.Y - 0.016f) - 0.0155f))
        .Cut(0.004f, And(Below(new(0, 0.010f, 0.03f), Vector3.UnitY), Box(new(0.128f, 0, 0.035f), new(0.08f, 0.02f, 0.04f), 0.004f)));

    /// <summary>Upright ribs in front, rolls at the knee, a flap above it, wings to the sides.</summary>
    private static Clay PadShape(float top, float thickness)
    {
        const float inner = 0.094f;
        var outer = inner + thickness;
        Field shin = Cone(new(LegX, 0.13f, 0.030f), outer - 0.006f, new(LegX, top - 0.05f, 0.040f), outer + 0.006f);
        Field ribbed = point =>
        {
            var around = MathF.Atan2(point.X - LegX, point.Z);
            var rolls = 0f;
            for (var roll = 0; roll < 3; roll++)
                rolls += MathF.Exp(-MathF.Pow((point.Y - 0.625f - roll * 0.062f) / 0.021f, 2));
            var rib = MathF.Abs(around) < 1.1f ? MathF.Pow(MathF.Abs(MathF.Sin(around * 5.2f + MathF.PI / 2)), 0.6f) * 0.009f : 0;
            return shin(point) - float.Lerp(rib, 0.018f, Math.Clamp(rolls, 0, 1));
        };
        var pad = new Clay()
            .Add(0, ribbed)
            .Add(0.02f, Cone(new(LegX - 0.05f, 0.09f, 0.125f), 0.030f, new(LegX + 0.05f, 0.09f, 0.125f), 0.030f))
            .Cut(0.012f, Below(new(LegX, 0, -0.012f), Vector3.UnitZ))
            .Cut(0.008f, Below(new(0.014f, 0, 0), Vector3.UnitX))
            .Cut(0.012f, Below(new(LegX, top, 0), -Vector3.UnitY))
            .Cut(0.012f, Below(new(LegX, 0.07f, 0), Vector3.UnitY));
        return pad
            .Cut(0.006f, Cone(new(LegX, 0.0f, 0.012f), inner - 0.004f, new(LegX, 1.1f, 0.012f), inner + 0.012f))
            .Add(0.004f, And(Ring(new(LegX, 0.30f, 0.005f), Vector3.UnitY, inner + 0.004f, 0.014f, 0.005f), Below(new(0, 0, 0.01f), Vector3.UnitZ)))
            .Add(0.004f, And(Ring(new(LegX, 0.52f, 0.005f), Vector3.UnitY, inner + 0.004f, 0.014f, 0.005f), Below(new(0, 0, 0.01f), Vector3.UnitZ)));
    }

    /// <summary>It lies along +z with its face to +y, and the hands meet at the origin.</summary>
    private static Clay BatShape() => new Clay()
        .Add(0, Cone(new(0, 0, -0.165f), 0.0235f, new(0, 0, 0.27f), 0.0205f))
        .Add(0.004f, Ball(new(0, 0, -0.172f), 0.0255f))
        .Add(0.03f, Box(new(0, -0.002f, 0.655f), new(0.0765f, 0.019f, 0.385f), 0.014f))
        .Add(0.04f, Cone(new(0, -0.010f, 0.34f), 0.020f, new(0, -0.030f, 0.78f), 0.034f))
        .Add(0.03f, Cone(new(0, -0.030f, 0.78f), 0.034f, new(0, -0.012f, 1.00f), 0.020f))
        .Cut(0.006f, And(Below(new(0, 0.018f, 0), -Vector3.UnitY), Below(new(0, 0, 0.30f), -Vector3.UnitZ)));

    private static Vector2 OnShoe(Vector3 p) => FigureMap.In(FigureMap.Shoe, (p.Z + 0.14f) / 0.45f, (0.2f - p.Y) / 0.2f);

    private static Vector2 OnPad(Vector3 p) => FigureMap.In(FigureMap.Pad, 0.5f + MathF.Atan2(MathF.Abs(p.X) - LegX, p.Z + 0.02f) / MathF.PI * 0.8f, (1.0f - p.Y) / 0.95f);

    private static Vector2 OnBat(Vector3 p, bool isFace) =>
        FigureMap.In(FigureMap.Bat, (isFace ? 0.25f : 0.75f) + p.X / 0.17f * 0.44f, (p.Z + 0.2f) / 1.25f);
}
