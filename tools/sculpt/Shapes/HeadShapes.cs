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
        .Add(0, Egg(new(0, 2.325f, -0.012f), new(0.108f, 0.118f, 0.130f)))
        .Add(0.05f, Cone(new(0.012f, 2.262f, 0.045f), 0.078f, new(0.006f, 2.168f, 0.062f), 0.046f))
        .Add(0.035f, Cone(new(0.070f, 2.235f, -0.005f), 0.028f, new(0.028f, 2.158f, 0.070f), 0.024f))
        .Add(0.03f, Egg(new(0.060f, 2.262f, 0.072f), new(0.032f, 0.026f, 0.034f)))
        .Add(0.02f, Cone(new(0.010f, 2.322f, 0.108f), 0.014f, new(0.062f, 2.322f, 0.080f), 0.014f))
        .Cut(0.022f, Egg(new(0.043f, 2.290f, 0.128f), new(0.026f, 0.017f, 0.026f)))
        .Add(0.006f, Ball(new(0.0415f, 2.2905f, 0.0865f), 0.0225f))
        .Add(0.010f, Cone(new(0.019f, 2.3035f, 0.1100f), 0.0045f, new(0.062f, 2.3000f, 0.0930f), 0.0045f))
        .Add(0.008f, Cone(new(0.022f, 2.2775f, 0.1055f), 0.0035f, new(0.060f, 2.2800f, 0.0920f), 0.0035f))
        .Add(0.022f, Cone(new(0, 2.305f, 0.112f), 0.010f, new(0, 2.246f, 0.142f), 0.0165f))
        .Add(0.010f, Ball(new(0.0175f, 2.238f, 0.126f), 0.0120f))
        .Add(0.018f, Egg(new(0, 2.200f, 0.098f), new(0.038f, 0.024f, 0.026f)))
        .Add(0.006f, Cone(new(0.006f, 2.2085f, 0.1215f), 0.0062f, new(0.028f, 2.2010f, 0.1080f), 0.0035f))
        .Add(0.006f, Cone(new(0, 2.1935f, 0.1200f), 0.0078f, new(0.024f, 2.1975f, 0.1085f), 0.0035f))
        .Cut(0.004f, Cone(new(0, 2.2015f, 0.1290f), 0.0022f, new(0.030f, 2.1995f, 0.1140f), 0.0018f))
        .Add(0.02f, Ball(new(0.004f, 2.152f, 0.090f), 0.023f))
        .Add(0.012f, Egg(new(0.114f, 2.276f, -0.014f), new(0.011f, 0.036f, 0.023f), Transform.Turn(12, -18, 0)))
        .Cut(0.006f, Egg(new(0.126f, 2.280f, -0.008f), new(0.008f, 0.022f, 0.012f)))
        .Add(0.035f, Cone(new(0.010f, 1.97f, -0.030f), 0.082f, new(0.008f, 2.20f, -0.020f), 0.070f))
        .Add(0.02f, Cone(new(0.03f, 2.02f, 0.045f), 0.020f, new(0.072f, 2.19f, -0.03f), 0.018f))
        .At);

    public static readonly Part HeadPart = new("head", Head, Low, High, 0.0065f, 3400, Bones.HeadAndNeck, FigureMap.OnHead) { FarTriangles = 420, Softness = 0.03f };

    /// <summary>The shape of the scalp, a little larger: hair, caps and helmets are made from it.</summary>
    public static Field Scalp(float thickness) => new Clay()
        .Add(0, Egg(new(0, 2.325f, -0.012f), new Vector3(0.108f, 0.118f, 0.130f) + new Vector3(thickness)))
        .Add(0.03f, Cone(new(0, 2.29f, -0.045f), 0.085f + thickness, new(0, 2.235f, -0.055f), 0.062f + thickness))
        .At;
}
