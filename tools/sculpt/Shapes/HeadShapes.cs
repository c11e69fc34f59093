using System.Numerics;
using Framework;
using Framework.Animation;
using static Sculpt.Fields;

namespace Sculpt.Shapes;

/// <summary>Head, neck and face. Sizes are a little larger than life, so that a face reads from the stands.</summary>
public static class HeadShapes
{
    private static readonly Vector3 Low = new(-0.17f, 1.93f, -0.2f);
    private static readonly Vector3 High = new(0.17f, 2.5f, 0.22f);

    public static readonly Field Head = Twice(new Clay()
        .Add(0, Egg(new(0, 2.325f, -0.012f), new(0.106f, 0.118f, 0.130f)))
        .Add(0.05f, Cone(new(0.010f, 2.262f, 0.045f), 0.078f, new(0.004f, 2.166f, 0.066f), 0.044f))
        // The jaw: from below the ear to the chin.
        .Add(0.030f, Cone(new(0.074f, 2.232f, -0.002f), 0.026f, new(0.064f, 2.190f, 0.020f), 0.026f))
        .Add(0.024f, Cone(new(0.064f, 2.188f, 0.020f), 0.024f, new(0.022f, 2.150f, 0.080f), 0.022f))
        .Add(0.02f, Ball(new(0.006f, 2.149f, 0.094f), 0.0225f))
        .Add(0.03f, Egg(new(0.062f, 2.262f, 0.072f), new(0.032f, 0.024f, 0.034f)))
        // Brow, eye and lids.
        .Add(0.018f, Cone(new(0.012f, 2.3205f, 0.1085f), 0.0135f, new(0.066f, 2.3205f, 0.0800f), 0.0135f))
        .Cut(0.020f, Egg(new(0.044f, 2.2900f, 0.130f), new(0.028f, 0.0185f, 0.026f)))
        .Add(0.005f, Ball(new(0.0425f, 2.2905f, 0.0850f), 0.0245f))
        .Add(0.008f, Cone(new(0.0185f, 2.3045f, 0.1085f), 0.0045f, new(0.0660f, 2.3005f, 0.0900f), 0.0045f))
        .Add(0.007f, Cone(new(0.0220f, 2.2760f, 0.1045f), 0.0035f, new(0.0620f, 2.2785f, 0.0910f), 0.0035f))
        // Nose, with its wings.
        .Add(0.022f, Cone(new(0, 2.303f, 0.112f), 0.0095f, new(0, 2.2490f, 0.1375f), 0.0155f))
        .Add(0.010f, Ball(new(0.0165f, 2.2410f, 0.1230f), 0.0120f))
        // The mouth stands out a little; the cut between the lips makes it one.
        .Add(0.018f, Egg(new(0, 2.202f, 0.098f), new(0.040f, 0.024f, 0.027f)))
        .Add(0.006f, Cone(new(0.006f, 2.2100f, 0.1215f), 0.0068f, new(0.0300f, 2.2025f, 0.1080f), 0.0038f))
        .Add(0.006f, Cone(new(0, 2.1940f, 0.1205f), 0.0088f, new(0.0260f, 2.1985f, 0.1085f), 0.0040f))
        .Cut(0.004f, Cone(new(0, 2.2025f, 0.1300f), 0.0024f, new(0.0320f, 2.2005f, 0.1140f), 0.0018f))
        .Add(0.012f, Egg(new(0.112f, 2.276f, -0.014f), new(0.011f, 0.036f, 0.023f), Transform.Turn(12, -18, 0)))
        .Cut(0.006f, Egg(new(0.124f, 2.280f, -0.008f), new(0.008f, 0.022f, 0.012f)))
        .Add(0.030f, Cone(new(0.006f, 1.97f, -0.026f), 0.078f, new(0.004f, 2.20f, -0.022f), 0.064f))
        .Add(0.02f, Cone(new(0.022f, 2.02f, 0.040f), 0.018f, new(0.066f, 2.19f, -0.03f), 0.016f))
        .At);

    public static readonly Part HeadPart = new("head", Head, Low, High, 0.0065f, 3400, Bones.HeadAndNeck, FigureMap.OnHead) { FarTriangles = 420, Softness = 0.03f };

    /// <summary>The shape of the scalp, a little larger: hair, caps and helmets are made from it.</summary>
    public static Field Scalp(float thickness) => new Clay()
        .Add(0, Egg(new(0, 2.325f, -0.012f), new Vector3(0.108f, 0.118f, 0.130f) + new Vector3(thickness)))
        .Add(0.03f, Cone(new(0, 2.29f, -0.045f), 0.085f + thickness, new(0, 2.235f, -0.055f), 0.062f + thickness))
        .At;
}
