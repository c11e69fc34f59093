using System.Numerics;
using Framework.Animation;
using static Sculpt.Fields;

namespace Sculpt.Shapes;

/// <summary>Head and neck. Sizes are a little larger than life, so that a face reads from the stands.</summary>
public static class HeadShapes
{
    private static readonly Vector3 Low = new(-0.15f, 1.94f, -0.17f);
    private static readonly Vector3 High = new(0.15f, 2.47f, 0.17f);

    /// <summary>What hair and beards grow on.</summary>
    public static readonly Field Earless = WithoutCrease(FaceShapes.On(Skull()));

    public static readonly Field Head = new Clay().Add(0, Earless).Add(0.005f, Twice(FaceShapes.Ear())).At;

    public static readonly Part HeadPart = new("head", Head, Low, High, 0.0036f, 6000, Bones.HeadAndNeck, Map)
    {
        FarTriangles = 400,
        Carried = Carried,
        Plain = point => Math.Max(FaceShapes.BesideNose(point), Ease((MathF.Abs(point.X) - 0.094f) / 0.005f)),
        Relief = Relief.Skin,
        Seams = [point => point.X],
        Gloss = FaceShapes.Gloss,
    };

    /// <summary>The jaw turns with the skull as one piece; only the neck below it twists.</summary>
    public static (Bone Bone, float Weight)[] Carried(Vector3 point)
    {
        var head = Ease((point.Y - 2.150f + point.Z * 0.36f) / 0.085f + 1);
        var neck = (1 - head) * Ease((point.Y - 1.95f) / 0.10f);
        (Bone Bone, float Weight)[] all = [(Bone.Head, head), (Bone.Neck, neck), (Bone.Chest, 1 - head - neck)];
        return [.. all.Where(entry => entry.Weight > 0.002f).OrderByDescending(entry => entry.Weight)];
    }

    private static Clay Skull() => new Clay()
        .Add(0, Egg(new(0, 2.332f, -0.014f), new(0.1025f, 0.1030f, 0.128f)))
        .Add(0.03f, Egg(new(0, 2.338f, 0.036f), new(0.086f, 0.074f, 0.081f)))
        .Add(0.03f, Cone(new(0, 2.29f, -0.040f), 0.083f, new(0, 2.235f, -0.040f), 0.068f))
        // An athlete's neck, nearly as wide as his jaw, with the muscle from behind the ear to the collar bone.
        .Add(0.020f, Cone(new(0, 1.98f, -0.016f), 0.090f, new(0, 2.19f, -0.024f), 0.072f))
        .Add(0.020f, Cone(new(0.022f, 2.010f, 0.052f), 0.015f, new(0.060f, 2.200f, -0.024f), 0.016f))
        .Add(0.020f, Ball(new(0, 2.090f, 0.052f), 0.011f))
        // What the open collar shows of the chest.
        .Add(0.025f, Egg(new(0, 1.975f, 0.016f), new(0.085f, 0.070f, 0.086f)));

    // Both halves alike, and rounded where they meet.
    private static Field WithoutCrease(Field right) => point => right(point with { X = MathF.Sqrt(point.X * point.X + 0.003f * 0.003f) });

    // Behind the head both ends of the picture meet.
    private static Vector2 Map(Vector3 point, Vector3 middle) =>
        FigureMap.OnHead(MathF.Abs(point.X) < 1e-3f && point.Z < 0 ? point with { X = MathF.CopySign(1e-3f, middle.X) } : point);
}
