using System.Numerics;

namespace Sculpt.Shapes;

/// <summary>How hair is cut and combed.</summary>
/// <param name="Name">Of its mesh.</param>
/// <param name="Top">How thick it lies on the crown.</param>
/// <param name="Sides">How thick it lies above the ears.</param>
/// <param name="Length">Of a lock.</param>
/// <param name="Width">Of a lock; 0 has none.</param>
/// <param name="Lift">How steeply locks rise: 0 lies flat, 1 stands up.</param>
/// <param name="Comb">Which way hair lies at a place, seen from the middle of the head.</param>
public sealed record HairCut(string Name, float Top, float Sides, float Length, float Width, float Lift, Func<Vector3, Vector3> Comb)
{
    /// <summary>How wildly locks go their own way.</summary>
    public float Disorder { get; init; } = 0.25f;

    /// <summary>How much higher it stands above the brow.</summary>
    public float Front { get; init; }

    /// <summary>How much skin shows at the temples and the nape, from 0 to 1.</summary>
    public float Shaved { get; init; }

    /// <summary>Something besides, such as a knot at the back.</summary>
    public Field? More { get; init; }

    public static readonly HairCut[] All =
    [
        new("hair_short", 0.013f, 0.004f, 0.044f, 0.0100f, 0.24f, p => new(0.35f, -0.2f, 0.9f)) { Disorder = 0.6f, Front = 0.004f, Shaved = 0.35f },
        new("hair_cropped", 0.005f, 0.003f, 0, 0, 0, p => new(0, -0.3f, 1)) { Shaved = 0.55f },
        new("hair_parted", 0.016f, 0.007f, 0.090f, 0.0125f, 0.11f, p => new(p.X > 0.045f ? 0.9f : -0.9f, -0.25f, -0.25f)) { Disorder = 0.22f, Front = 0.008f, Shaved = 0.15f },
        new("hair_quiff", 0.013f, 0.004f, 0.070f, 0.0125f, 0.20f, p => new(-0.3f, 0.5f, -1)) { Disorder = 0.25f, Front = 0.020f, Shaved = 0.45f },
        new("hair_curly", 0.020f, 0.010f, 0.026f, 0.0110f, 0.38f, p => new(MathF.Sin(p.X * 90), MathF.Cos(p.Y * 110), MathF.Sin(p.Z * 100 + p.X * 60))) { Disorder = 1.4f, Front = 0.005f },
        new("hair_long", 0.014f, 0.011f, 0.110f, 0.0140f, 0.08f, p => new(p.X * 4, -0.9f, -0.9f)) { Disorder = 0.22f },
        new("hair_tied", 0.009f, 0.007f, 0.080f, 0.0095f, 0.01f, p => new(-p.X * 4, 0.25f, -1))
        {
            Disorder = 0.08f,
            More = new Clay()
                .Add(0, Fields.Ball(new(0, 2.395f, -0.150f), 0.036f))
                .Add(0.01f, Fields.Cone(new(0, 2.385f, -0.115f), 0.022f, new(0, 2.392f, -0.140f), 0.020f)).At,
        },
        new("hair_afro", 0.028f, 0.012f, 0.014f, 0.0115f, 0.25f, p => new(MathF.Sin(p.X * 130), MathF.Cos(p.Y * 150), MathF.Sin(p.Z * 140))) { Disorder = 2 },
    ];
}
