using System.Numerics;
using Framework;
using Framework.Animation;
using static Sculpt.Fields;

namespace Sculpt.Shapes;

/// <summary>Shirt and trousers, cut loose as cricketers wear them.</summary>
public static class ClothShapes
{
    private static readonly Vector3 Shoulder = Body.RestOf(Bone.RightUpperArm);
    private static readonly Vector3 Cuff = Shoulder + Body.ArmAtRest(1) * 0.285f;

    public static readonly Part Shirt = new("shirt", Twice(Ruffle(ShirtShape().At, ShirtFolds)), new(-0.62f, 1.1f, -0.26f), new(0.62f, 2.16f, 0.26f), 0.0115f, 4200, Bones.Trunk, OnShirt)
    {
        Softness = 0.05f,
        FarTriangles = 620,
    };

    public static readonly Part Trousers = new("trousers", Twice(Ruffle(TrouserShape().At, TrouserFolds)), new(-0.36f, 0.02f, -0.26f), new(0.36f, 1.5f, 0.26f), 0.0125f, 3600, Bones.Legs, OnTrousers)
    {
        Softness = 0.035f,
        FarTriangles = 560,
    };

    private static Clay ShirtShape() => new Clay()
        .Add(0, Cone(new(0.085f, 1.795f, 0.004f), 0.136f, new(0.072f, 1.52f, 0.004f), 0.122f))
        .Add(0.05f, Cone(new(0.072f, 1.52f, 0.004f), 0.122f, new(0.088f, 1.25f, 0.002f), 0.138f))
        .Add(0.06f, Cone(new(0.03f, 1.955f, -0.022f), 0.085f, new(0.235f, 1.925f, -0.012f), 0.078f))
        .Add(0.05f, Egg(new(0.10f, 1.80f, 0.070f), new(0.085f, 0.07f, 0.065f)))
        .Add(0.05f, Egg(new(0.11f, 1.82f, -0.075f), new(0.09f, 0.11f, 0.06f)))
        .Add(0.035f, Cone(Shoulder, 0.083f, Cuff, 0.084f))
        .Cut(0.01f, Below(Cuff + Body.ArmAtRest(1) * 0.03f, -Body.ArmAtRest(1)))
        .Cut(0.006f, Cone(Cuff, 0.070f, Cuff + Body.ArmAtRest(1) * 0.1f, 0.078f))
        .Cut(0.01f, Below(new(0, 1.165f, 0), Vector3.UnitY))
        .Cut(0.006f, Egg(new(0, 1.165f, 0), new(0.205f, 0.045f, 0.125f)))
        .Cut(0.015f, Cone(new(0, 1.99f, 0.022f), 0.076f, new(0, 2.2f, 0.02f), 0.098f))
        .Add(0.012f, Ring(new(0, 2.032f, -0.008f), new(0, 1, 0.34f), 0.098f, 0.022f, 0.011f))
        .Add(0.006f, Box(new(0.006f, 1.945f, 0.128f), new(0.016f, 0.075f, 0.008f), 0.006f, Transform.Turn(-18, 0, 0)));

    private static Clay TrouserShape() => new Clay()
        .Add(0, Cone(new(0.06f, 1.40f, 0), 0.118f, new(0.075f, 1.27f, -0.004f), 0.128f))
        .Add(0.05f, Egg(new(0.085f, 1.27f, -0.055f), new(0.09f, 0.10f, 0.085f)))
        .Add(0.05f, Cone(new(0.112f, 1.24f, 0), 0.118f, new(0.132f, 0.70f, 0.008f), 0.089f))
        .Add(0.04f, Cone(new(0.132f, 0.70f, 0.008f), 0.089f, new(0.138f, 0.16f, -0.012f), 0.083f))
        .Add(0.03f, Cone(new(0.138f, 0.14f, 0.010f), 0.082f, new(0.138f, 0.10f, 0.012f), 0.084f))
        .Cut(0.01f, Below(new(0, 0.075f, 0), Vector3.UnitY));

    // Cloth hangs from the chest in long soft folds and bunches at the waist.
    private static float ShirtFolds(Vector3 p)
    {
        var hang = Math.Clamp((1.72f - p.Y) / 0.35f, 0, 1);
        var long1 = MathF.Sin(p.X * 26 + MathF.Sin(p.Y * 7) * 1.6f + p.Z * 9);
        var bunch = MathF.Sin(p.Y * 42 + p.X * 14 + MathF.Sin(p.Z * 15) * 1.5f) * MathF.Exp(-MathF.Pow((p.Y - 1.40f) / 0.12f, 2));
        var sleeve = Math.Clamp((p.X - 0.27f) / 0.1f, 0, 1) * MathF.Sin((p.X - p.Y) * 30 + p.Z * 22);
        return hang * long1 * 0.0055f + bunch * 0.0045f + sleeve * 0.004f;
    }

    private static float TrouserFolds(Vector3 p)
    {
        var knee = MathF.Exp(-MathF.Pow((p.Y - 0.66f) / 0.12f, 2)) * MathF.Sin(p.Y * 48 + p.Z * 14 + p.X * 9);
        var ankle = MathF.Exp(-MathF.Pow((p.Y - 0.16f) / 0.12f, 2)) * MathF.Sin(p.Y * 58 + p.Z * 17 - p.X * 12);
        var crotch = MathF.Exp(-MathF.Pow((p.Y - 1.14f) / 0.10f, 2)) * MathF.Sin(p.Y * 34 + p.X * 40);
        var crease = MathF.Sin(p.Y * 6 + p.Z * 20 + p.X * 18);
        return knee * 0.0055f + ankle * 0.008f + crotch * 0.005f + crease * 0.003f;
    }

    private static Vector2 OnShirt(Vector3 point)
    {
        var p = point with { X = MathF.Abs(point.X) };
        if (p.Y > 2.0f && p.X < 0.14f)
            return FigureMap.In(FigureMap.Collar, Around(p.X, p.Z), (2.10f - p.Y) / 0.12f);
        var along = Vector3.Dot(p - Shoulder, Body.ArmAtRest(1));
        if (along > 0.015f)
            return FigureMap.In(FigureMap.Sleeve, MathF.Atan2(MathF.Abs(p.Z + 0.01f), Vector3.Dot(p - Shoulder, -Body.PalmAtRest(1))) / MathF.PI, along / 0.33f);
        return FigureMap.In(FigureMap.Shirt, Around(p.X, p.Z), (2.04f - p.Y) / 0.9f);
    }

    private static Vector2 OnTrousers(Vector3 point)
    {
        var p = point with { X = MathF.Abs(point.X) };
        var outwards = p.X - float.Lerp(0.135f, 0.05f, Math.Clamp((p.Y - 1.05f) / 0.25f, 0, 1));
        return FigureMap.In(FigureMap.Trousers, MathF.Atan2(MathF.Abs(p.Z), outwards) / MathF.PI, (1.45f - p.Y) / 1.4f);
    }

    private static float Around(float x, float z) => MathF.Atan2(x, z) / MathF.PI;
}
