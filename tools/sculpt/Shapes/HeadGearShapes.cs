using System.Numerics;
using Framework;
using Framework.Animation;
using static Sculpt.Fields;

namespace Sculpt.Shapes;

/// <summary>What is worn on the head, and the hair under it.</summary>
public static class HeadGearShapes
{
    private static readonly Vector3 Low = new(-0.26f, 2.0f, -0.27f);
    private static readonly Vector3 High = new(0.26f, 2.56f, 0.34f);
    private static readonly Field UnderCapLine = Below(new(0, 2.338f, 0), new Vector3(0, 1, -0.10f));

    public static readonly Part[] All =
    [
        Gear("cap", CapShape(), 0.0055f, 900, 150),
        Gear("helmet", HelmetShape(), 0.0060f, 1500, 240),
        Gear("hat", HatShape(), 0.0060f, 900, 180),
        Hair("hair_short", 0.010f, 0.0025f, 0, 900),
        Hair("hair_wavy", 0.020f, 0.0065f, 0, 1300),
        Hair("hair_long", 0.018f, 0.0050f, 0.10f, 1300),
        Beard("beard_full", 0.0095f, 900),
        Beard("beard_short", 0.0050f, 500),
    ];

    private static Part Gear(string name, Clay shape, float cell, int triangles, int far) =>
        new(name, Twice(shape.At), Low, High, cell, triangles, Bones.Head, OnHeadGear) { FarTriangles = far };

    private static Clay CapShape() => new Clay()
        .Add(0, Egg(new(0, 2.330f, -0.012f), new(0.117f, 0.130f, 0.141f)))
        .Cut(0.008f, Below(new(0, 2.338f, 0), new Vector3(0, 1, -0.10f)))
        .Cut(0.004f, Egg(new(0, 2.320f, -0.012f), new(0.106f, 0.118f, 0.130f)))
        .Add(0.010f, Peak(new(0, 2.350f, 0.118f), 0.092f, 0.118f))
        .Add(0.004f, Ball(new(0, 2.460f, -0.010f), 0.010f));

    // A flat curved tongue that droops a little to the sides.
    private static Field Peak(Vector3 root, float half, float length) => point =>
    {
        var p = point - root;
        p.Y += p.X * p.X * 2.2f + Math.Max(0, p.Z) * 0.22f;
        var flat = new Vector2(p.X / half, p.Z / length);
        return Math.Max((flat.Length() - 1) * half * 0.8f, Math.Max(MathF.Abs(p.Y) - 0.0055f, -p.Z - 0.03f));
    };

    private static Clay HelmetShape() => new Clay()
        .Add(0, Egg(new(0, 2.330f, -0.012f), new(0.142f, 0.146f, 0.166f)))
        .Add(0.03f, Cone(new(0.122f, 2.30f, -0.030f), 0.026f, new(0.118f, 2.215f, -0.010f), 0.028f))
        .Add(0.03f, Cone(new(0.03f, 2.26f, -0.135f), 0.035f, new(0.08f, 2.25f, -0.105f), 0.035f))
        .Cut(0.012f, Box(new(0, 2.20f, 0.15f), new(0.104f, 0.128f, 0.165f), 0.02f))
        .Cut(0.008f, Below(new(0, 2.205f, 0), Vector3.UnitY))
        .Cut(0.005f, Egg(new(0, 2.305f, -0.010f), new(0.123f, 0.142f, 0.146f)))
        .Add(0.010f, Peak(new(0, 2.352f, 0.125f), 0.112f, 0.105f));

    private static Clay HatShape() => new Clay()
        .Add(0, Cone(new(0, 2.35f, -0.012f), 0.128f, new(0, 2.40f, -0.012f), 0.118f))
        .Cut(0.03f, Below(new(0, 2.470f, 0), -Vector3.UnitY))
        .Cut(0.01f, Below(new(0, 2.345f, 0), Vector3.UnitY))
        .Add(0.012f, point =>
        {
            var p = point - new Vector3(0, 2.352f, -0.005f);
            var out2 = new Vector2(p.X, p.Z * 0.92f).Length();
            p.Y += Math.Max(0, out2 - 0.12f) * 0.30f;
            return Math.Max(out2 - 0.225f, MathF.Abs(p.Y) - 0.006f);
        })
        .Cut(0.004f, Egg(new(0, 2.315f, -0.010f), new(0.112f, 0.120f, 0.134f)));

    private static Part Hair(string name, float thickness, float waves, float length, int triangles)
    {
        var scalp = HeadShapes.Scalp(thickness);
        var hair = new Clay()
            .Add(0, Ruffle(scalp, p => waves * (MathF.Sin(p.X * 95 + p.Z * 60) + MathF.Sin(p.Y * 85 - p.Z * 70))))
            .Cut(0.016f, Box(new(0, 2.235f, 0.155f), new(0.098f + thickness, 0.118f, 0.098f), 0.03f))
            .Cut(0.012f, Box(new(0.13f, 2.215f, 0.010f), new(0.045f, 0.075f, 0.05f), 0.02f))
            .Cut(0.012f, Below(new(0, 2.215f - length, 0), Vector3.UnitY))
            .Cut(0.002f, HeadShapes.Scalp(-0.012f));
        if (length > 0)
            hair.Add(0.03f, Cone(new(0.035f, 2.25f, -0.12f), 0.045f, new(0.05f, 2.16f, -0.10f), 0.030f));
        return new Part(name, Twice(hair.At), Low, High, 0.0095f, triangles, Bones.Head, OnHeadGear) { FarTriangles = 140 };
    }

    /// <summary>The same hair without what a cap presses down.</summary>
    public static Part UnderCap(Part hair) => hair with
    {
        Name = hair.Name + "_under",
        Shape = And(hair.Shape, UnderCapLine),
        Triangles = hair.Triangles / 2,
        FarTriangles = 80,
    };

    private static Part Beard(string name, float thickness, int triangles)
    {
        Field skin = point => HeadShapes.Head(point) - thickness - 0.0012f * MathF.Sin(point.X * 210 + point.Y * 160);
        Field jaw = new Clay()
            .Add(0, Cone(new(0.092f, 2.262f, 0.000f), 0.020f, new(0.074f, 2.195f, 0.030f), 0.030f))
            .Add(0.02f, Cone(new(0.074f, 2.195f, 0.030f), 0.032f, new(0.012f, 2.150f, 0.100f), 0.036f))
            .Add(0.01f, Cone(new(0.000f, 2.2215f, 0.128f), 0.0105f, new(0.036f, 2.2000f, 0.104f), 0.0130f))
            .Cut(0.006f, Egg(new(0, 2.2000f, 0.125f), new(0.0275f, 0.0125f, 0.03f)))
            .At;
        return new Part(name, Twice(Without(And(skin, jaw), point => HeadShapes.Head(point) + 0.004f)), Low, High, 0.0065f, triangles, Bones.Head, OnHeadGear) { FarTriangles = 0 };
    }

    private static Vector2 OnHeadGear(Vector3 p) =>
        FigureMap.In(FigureMap.HeadGear, MathF.Atan2(MathF.Abs(p.X), p.Z + 0.01f) / MathF.PI, (2.48f - p.Y) / 0.28f);
}
