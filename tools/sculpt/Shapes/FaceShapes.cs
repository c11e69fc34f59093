using System.Numerics;
using static Sculpt.Fields;

namespace Sculpt.Shapes;

/// <summary>Everything that makes a skull a face.</summary>
public static class FaceShapes
{
    private static readonly Vector3 Eye = new(0.0425f, 2.2875f, 0.0865f);

    public static Clay AddTo(Clay skull)
    {
        AddBones(skull);
        AddEyes(skull);
        AddNose(skull);
        AddMouth(skull);
        AddEar(skull);
        return skull;
    }

    /// <summary>Eyes are wet, lips a little.</summary>
    public static float Gloss(Vector3 point)
    {
        var p = point with { X = MathF.Abs(point.X) };
        if (Vector3.Distance(p, Eye) < 0.0194f && Opening(p) < 0)
            return 0.9f;
        return p is { Z: > 0.10f, X: < 0.032f, Y: > 2.187f and < 2.216f } ? 0.28f : 0.16f;
    }

    private static void AddBones(Clay head) => head
        .Add(0.045f, Cone(new(0, 2.262f, 0.046f), 0.071f, new(0, 2.172f, 0.064f), 0.044f))
        // Cheekbone, and the arch back to the ear.
        .Add(0.024f, Cone(new(0.056f, 2.2600f, 0.083f), 0.0185f, new(0.078f, 2.2680f, 0.042f), 0.0165f))
        .Add(0.022f, Cone(new(0.078f, 2.2680f, 0.042f), 0.0165f, new(0.090f, 2.2740f, -0.005f), 0.0125f))
        // Jaw: down from the ear, round the corner, forwards to the chin.
        .Add(0.028f, Cone(new(0.080f, 2.255f, -0.004f), 0.0160f, new(0.067f, 2.198f, 0.010f), 0.0175f))
        .Add(0.024f, Cone(new(0.067f, 2.198f, 0.010f), 0.0175f, new(0.028f, 2.151f, 0.080f), 0.0180f))
        .Add(0.024f, Egg(new(0.062f, 2.224f, 0.028f), new(0.023f, 0.038f, 0.034f)))
        .Add(0.022f, Egg(new(0, 2.1515f, 0.0945f), new(0.030f, 0.0190f, 0.0215f)))
        // Cheek beside the mouth.
        .Add(0.028f, Egg(new(0.045f, 2.220f, 0.078f), new(0.025f, 0.036f, 0.026f)));

    private static void AddEyes(Clay head) => head
        .Add(0.016f, Cone(new(0.013f, 2.3175f, 0.1085f), 0.0120f, new(0.064f, 2.3200f, 0.0830f), 0.0115f))
        .Cut(0.018f, Egg(new(0.0430f, 2.2885f, 0.1200f), new(0.0265f, 0.0165f, 0.0190f)))
        // The lids lie over the ball; between them it shows.
        .Add(0.006f, Ball(Eye, 0.0216f))
        .Cut(0.0015f, point => Math.Max(Opening(point), Vector3.Distance(point, Eye) - 0.030f))
        .Add(0, Ball(Eye, 0.0190f))
        .Cut(0.004f, Cone(new(0.0260f, 2.2990f, 0.1090f), 0.0012f, new(0.0430f, 2.3045f, 0.1075f), 0.0012f))
        .Cut(0.004f, Cone(new(0.0430f, 2.3045f, 0.1075f), 0.0012f, new(0.0620f, 2.2985f, 0.0975f), 0.0012f));

    // Between the lids: negative where the eye is open.
    private static float Opening(Vector3 p)
    {
        var across = (p.X - 0.0425f) / 0.0218f;
        var height = Math.Max(0, 1 - across * across);
        var line = 2.2868f + across * 0.0018f;
        return Math.Max(p.Y - line - 0.0080f * MathF.Pow(height, 0.75f), line - 0.0070f * MathF.Pow(height, 0.6f) - p.Y) + (height == 0 ? 0.01f : 0);
    }

    private static void AddNose(Clay head) => head
        .Add(0.014f, Cone(new(0, 2.3040f, 0.1065f), 0.0090f, new(0, 2.2600f, 0.1315f), 0.0100f))
        .Add(0.010f, Cone(new(0.0060f, 2.2880f, 0.1050f), 0.0085f, new(0.0100f, 2.2480f, 0.1220f), 0.0110f))
        .Add(0.008f, Ball(new(0.0030f, 2.2450f, 0.1395f), 0.0135f))
        .Add(0.007f, Egg(new(0.0165f, 2.2385f, 0.1250f), new(0.0085f, 0.0095f, 0.0125f)))
        .Cut(0.003f, Egg(new(0.0085f, 2.2290f, 0.1350f), new(0.0042f, 0.0040f, 0.0068f)));

    private static void AddMouth(Clay head) => head
        .Add(0.018f, Egg(new(0, 2.2030f, 0.0950f), new(0.0420f, 0.0300f, 0.0270f)))
        .Add(0.005f, Cone(new(0.0070f, 2.2110f, 0.1215f), 0.0058f, new(0.0320f, 2.2035f, 0.1070f), 0.0032f))
        .Add(0.004f, Ball(new(0, 2.2095f, 0.1225f), 0.0055f))
        .Add(0.006f, Cone(new(0.0020f, 2.1945f, 0.1200f), 0.0080f, new(0.0280f, 2.2005f, 0.1080f), 0.0038f))
        .Cut(0.003f, Cone(new(0, 2.2030f, 0.1295f), 0.0016f, new(0.0180f, 2.2035f, 0.1230f), 0.0014f))
        .Cut(0.003f, Cone(new(0.0180f, 2.2035f, 0.1230f), 0.0014f, new(0.0335f, 2.2015f, 0.1110f), 0.0010f))
        .Cut(0.012f, Ball(new(0.0385f, 2.2010f, 0.1100f), 0.0025f))
        // Below the nose, and between lip and chin.
        .Cut(0.006f, Cone(new(0, 2.2200f, 0.1290f), 0.0022f, new(0, 2.2300f, 0.1295f), 0.0018f))
        .Cut(0.012f, Cone(new(0, 2.1790f, 0.1260f), 0.0045f, new(0.0160f, 2.1810f, 0.1200f), 0.0035f));

    private static void AddEar(Clay head)
    {
        Vector3 On(float up, float back, float outwards = 0) => new(0.0985f + outwards + back * 0.42f, 2.2710f + up, -0.0080f - back - up * 0.18f);
        head.Add(0.008f, Cone(On(0.022f, 0.006f), 0.0125f, On(-0.026f, 0.004f), 0.0080f))
            .Add(0.006f, Cone(On(0.014f, 0.016f), 0.0120f, On(-0.008f, 0.014f), 0.0110f));
        // The rim, from above the opening over the top and down to the lobe.
        const int pieces = 12;
        Vector3 Rim(int piece)
        {
            var angle = float.Lerp(-1.15f, 2.75f, piece / (float)pieces);
            return On(0.004f + 0.040f * MathF.Cos(angle), 0.012f + 0.0195f * MathF.Sin(angle), 0.0085f - 0.004f * piece / pieces);
        }
        head.Add(0.004f, Cord([.. Enumerable.Range(0, pieces + 1).Select(Rim)], 0.0044f, 0.0062f));
        head.Cut(0.004f, Egg(On(0.020f, 0.012f, 0.015f), new(0.0060f, 0.0130f, 0.0080f)))
            .Cut(0.004f, Egg(On(-0.006f, 0.007f, 0.013f), new(0.0085f, 0.0110f, 0.0080f)))
            .Add(0.003f, Ball(On(-0.003f, -0.005f, 0.007f), 0.0048f));
    }
}
