using System.Numerics;

namespace Framework.Animation;

/// <summary>Where each piece of clothing and gear lies in the kit picture, as parts of its size: left, top, width, height.</summary>
public static class FigureMap
{
    // Keeps the neighbours' colours out when the picture is seen from afar.
    private const float Margin = 0.015f;

    /// <summary>From the middle of the front (left) round to the middle of the back (right).</summary>
    public static readonly Vector4 Shirt = new(0, 0, 0.5f, 0.5f);

    /// <summary>From the outer seam (left) round to the inner one, waist to hem.</summary>
    public static readonly Vector4 Trousers = new(0, 0.5f, 0.5f, 0.5f);

    /// <summary>From the top of the arm round to below it, shoulder to cuff.</summary>
    public static readonly Vector4 Sleeve = new(0.5f, 0, 0.25f, 0.25f);
    public static readonly Vector4 Collar = new(0.75f, 0, 0.25f, 0.125f);

    /// <summary>From the front (left) round to the back, crown to rim.</summary>
    public static readonly Vector4 HeadGear = new(0.75f, 0.125f, 0.25f, 0.25f);
    public static readonly Vector4 Shoe = new(0.5f, 0.25f, 0.25f, 0.25f);

    /// <summary>The front of a pad, straight on.</summary>
    public static readonly Vector4 Pad = new(0.5f, 0.5f, 0.25f, 0.5f);
    public static readonly Vector4 Glove = new(0.75f, 0.375f, 0.25f, 0.125f);

    /// <summary>The face on the left half and the back on the right half, handle to toe.</summary>
    public static readonly Vector4 Bat = new(0.75f, 0.5f, 0.125f, 0.5f);

    /// <summary>Dark metal: grilles, spikes, buckles.</summary>
    public static readonly Vector4 Metal = new(0.875f, 0.5f, 0.125f, 0.125f);

    /// <summary>The team's badge, with clear space around it.</summary>
    public static readonly Vector4 Badge = new(0.90625f, 0.6875f, 0.0625f, 0.0625f);

    /// <summary>In the skin picture: the head from the middle of the face (left) round to the back, crown to neck.</summary>
    public static readonly Vector4 Face = new(0, 0, 1, 0.75f);

    /// <summary>In the skin picture: arms and hands, shoulder to fingertips.</summary>
    public static readonly Vector4 Skin = new(0, 0.75f, 1, 0.25f);

    /// <summary>The place of a point of the head in the skin picture. The face gets more of it than the back.</summary>
    public static Vector2 OnHead(Vector3 point)
    {
        var around = MathF.Atan2(MathF.Abs(point.X), point.Z - 0.005f) * 180 / MathF.PI;
        return In(Face, around < 60 ? around / 60 * 0.7f : 0.7f + (around - 60) / 120 * 0.3f, (2.45f - point.Y) / 0.45f);
    }

    public static Vector2 In(Vector4 place, float across, float down) => new(
        place.X + place.Z * Math.Clamp(across, Margin, 1 - Margin),
        place.Y + place.W * Math.Clamp(down, Margin, 1 - Margin));
}
