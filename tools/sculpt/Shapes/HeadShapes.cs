using System.Numerics;
using Framework.Animation;
using static Sculpt.Fields;

namespace Sculpt.Shapes;

/// <summary>Head and neck. Sizes are a little larger than life, so that a face reads from the stands.</summary>
public static class HeadShapes
{
    private static readonly Vector3 Low = new(-0.17f, 1.93f, -0.2f);
    private static readonly Vector3 High = new(0.17f, 2.5f, 0.22f);

    public static readonly Field Head = Twice(FaceShapes.AddTo(Skull()).At);

    public static readonly Part HeadPart = new("head", Head, Low, High, 0.0050f, 6000, Bones.HeadAndNeck, Map)
    {
        FarTriangles = 420,
        Softness = 0.03f,
        Relief = Relief.Skin,
        Seams = [point => point.X],
        Gloss = FaceShapes.Gloss,
    };

    /// <summary>The shape of the scalp, a little larger: hair, caps and helmets are made from it.</summary>
    public static Field Scalp(float thickness) => new Clay()
        .Add(0, Egg(new(0, 2.335f, -0.014f), new Vector3(0.1045f, 0.1085f, 0.130f) + new Vector3(thickness)))
        .Add(0.04f, Egg(new(0, 2.342f, 0.032f), new Vector3(0.088f, 0.080f, 0.084f) + new Vector3(thickness)))
        .Add(0.03f, Cone(new(0, 2.29f, -0.045f), 0.085f + thickness, new(0, 2.235f, -0.055f), 0.064f + thickness))
        .At;

    private static Clay Skull() => new Clay()
        .Add(0, Egg(new(0, 2.335f, -0.014f), new(0.1045f, 0.1085f, 0.130f)))
        .Add(0.04f, Egg(new(0, 2.342f, 0.032f), new(0.088f, 0.080f, 0.084f)))
        .Add(0.03f, Cone(new(0, 2.29f, -0.045f), 0.083f, new(0, 2.235f, -0.050f), 0.064f))
        // Strong neck: the muscle from behind the ear to the collar bone, and the larynx.
        .Add(0.030f, Cone(new(0, 1.96f, -0.030f), 0.084f, new(0, 2.19f, -0.024f), 0.068f))
        .Add(0.02f, Cone(new(0.026f, 2.010f, 0.044f), 0.016f, new(0.068f, 2.205f, -0.036f), 0.016f))
        .Add(0.030f, Cone(new(0, 2.055f, 0.044f), 0.013f, new(0, 2.085f, 0.047f), 0.012f));

    // Behind the head both ends of the picture meet.
    private static Vector2 Map(Vector3 point, Vector3 middle) =>
        FigureMap.OnHead(MathF.Abs(point.X) < 1e-3f && point.Z < 0 ? point with { X = MathF.CopySign(1e-3f, middle.X) } : point);
}
