using System.Numerics;
using static Sculpt.Fields;

namespace Sculpt.Shapes;

/// <summary>
/// Everything that makes a skull a face. It is one middling face at rest: the shaders bend it into each man's own,
/// and draw his eyes and lips on it (content/shaders/face*.glsl).
/// </summary>
public static class FaceShapes
{
    private const float EyeLine = 2.2875f;
    private const float LipLine = 2.2010f;

    public static Field On(Clay skull)
    {
        AddBones(skull);
        var face = new Clay().Add(0, point => skull.At(point) - Flesh(point));
        AddNose(face);
        return face.At;
    }

    /// <summary>A shell that stands off the head towards its rear edge, with a rim and a hollow.</summary>
    public static Field Ear()
    {
        var ear = new Clay()
            .Add(0, Egg(new(0, 0.008f, 0), new(0.0085f, 0.026f, 0.020f)))
            .Add(0.010f, Egg(new(0, -0.018f, 0.005f), new(0.0070f, 0.015f, 0.012f)))
            .Cut(0.005f, Egg(new(0.0105f, 0.010f, 0.001f), new(0.0050f, 0.017f, 0.012f)))
            .Cut(0.005f, Egg(new(0.0090f, -0.003f, 0.006f), new(0.0065f, 0.009f, 0.007f)));
        return point =>
        {
            var p = point - new Vector3(0.1045f, 2.270f, -0.012f);
            return ear.At(new Vector3(p.X + p.Z * 0.42f - p.Y * 0.14f, p.Y, p.Z + p.Y * 0.18f)) * 0.9f;
        };
    }

    /// <summary>Brow and nose shine more than cheeks.</summary>
    public static float Gloss(Vector3 point) => 0.12f + (point.Z > 0.05f ? 0.10f * (Swell(point, 0, 2.35f, 0.06f, 0.03f) + Swell(point, 0, 2.26f, 0.02f, 0.03f)) : 0);

    /// <summary>The picture sees the face from the front, and so next to nothing of the sides of the nose.</summary>
    public static float BesideNose(Vector3 point) => point.Z > 0.09f ? Math.Min(1, 1.6f * Swell(point, 0.022f, 2.244f, 0.008f, 0.020f)) : 0;

    private static void AddBones(Clay head) => head
        .Add(0.028f, Egg(new(0, 2.255f, 0.028f), new(0.090f, 0.090f, 0.084f)))
        // Jaw: down from the ear, round the corner, forwards to the chin.
        .Add(0.020f, Cone(new(0.074f, 2.255f, 0.002f), 0.018f, new(0.061f, 2.199f, 0.006f), 0.018f))
        .Add(0.022f, Cone(new(0.057f, 2.196f, 0.014f), 0.019f, new(0.017f, 2.162f, 0.084f), 0.020f))
        .Add(0.020f, Egg(new(0, 2.182f, 0.036f), new(0.052f, 0.034f, 0.060f)))
        .Add(0.016f, Egg(new(0, 2.162f, 0.096f), new(0.026f, 0.020f, 0.021f)))
        // The arch of the teeth, and the cheekbone.
        .Add(0.020f, Egg(new(0, 2.206f, 0.080f), new(0.052f, 0.040f, 0.038f)))
        .Add(0.020f, Egg(new(0.054f, 2.250f, 0.061f), new(0.028f, 0.028f, 0.030f)));

    /// <summary>How far the skin stands off the bone.</summary>
    private static float Flesh(Vector3 p)
    {
        if (p.Z < 0.04f)
            return 0;
        var brow = 0.0050f * Swell(p, 0.036f, 2.3140f, 0.036f, 0.011f);
        var eye = 0.0075f * Swell(p, 0.0445f, EyeLine, 0.017f, 0.011f) - 0.0112f * Swell(p, 0.038f, EyeLine + 0.002f, 0.027f, 0.017f);
        var lips = 0.0040f * Swell(p, 0, LipLine + 0.0055f, 0.027f, 0.0065f) + 0.0048f * Swell(p, 0, LipLine - 0.0075f, 0.023f, 0.0060f)
            - 0.0018f * Swell(p, 0, LipLine, 0.036f, 0.0026f) * Ease((0.040f - p.X) / 0.012f);
        var dents = 0.0022f * Swell(p, 0, 2.181f, 0.024f, 0.006f) + 0.0016f * Swell(p, 0.040f, LipLine, 0.008f, 0.009f)
            + 0.0010f * Swell(p, 0, 2.220f, 0.004f, 0.008f) + 0.0006f * Swell(p, 0.068f, 2.220f, 0.016f, 0.018f);
        var cheek = 0.0018f * Swell(p, 0.042f, 2.240f, 0.018f, 0.018f);
        return (brow + eye + lips + cheek - dents) * Math.Min(1, (p.Z - 0.04f) / 0.03f);
    }

    private static void AddNose(Clay head) => head
        .Add(0.012f, Cone(new(0, 2.3000f, 0.1100f), 0.0080f, new(0, 2.2520f, 0.1340f), 0.0105f))
        .Add(0.012f, Egg(new(0, 2.2560f, 0.1130f), new(0.0170f, 0.0260f, 0.0170f)))
        .Add(0.007f, Egg(new(0, 2.2460f, 0.1360f), new(0.0125f, 0.0110f, 0.0120f)))
        .Add(0.009f, Egg(new(0.0145f, 2.2410f, 0.1225f), new(0.0095f, 0.0085f, 0.0115f)));

    /// <summary>A soft hill on the face, seen from the front: 1 at its middle.</summary>
    private static float Swell(Vector3 p, float x, float y, float across, float up) =>
        MathF.Exp(-new Vector2((MathF.Abs(p.X) - x) / across, (p.Y - y) / up).LengthSquared());
}
