using Framework.Tweens;
using System.Numerics;

namespace Framework.Animation;

/// <summary>
/// Where each piece of clothing and gear lies in the kit picture, as parts of its size: left, top, width, height.
/// Painters and the sculptor's reliefs share it. What goes round him is unrolled as it is seen from outside.
/// </summary>
public static class FigureMap
{
    // Keeps the neighbours' colours out when the picture is seen from afar.
    private const float Margin = 0.012f;

    /// <summary>Once round him: right flank, chest (a quarter), left flank, back (three quarters); neck to hem.</summary>
    public static readonly Vector4 Shirt = new(0, 0, 0.5f, 0.5f);

    /// <summary>Name and number on the back of the shirt.</summary>
    public static readonly Vector4 Lettering = new(0.29f, 0.055f, 0.17f, 0.32f);

    /// <summary>Once round the leg: inner seam, back (a quarter), outer seam, front (three quarters); waist to hem.</summary>
    public static readonly Vector4 RightLeg = new(0, 0.5f, 0.1875f, 0.5f);

    /// <summary>The right one in a mirror.</summary>
    public static readonly Vector4 LeftLeg = new(0.1875f, 0.5f, 0.1875f, 0.5f);

    /// <summary>The face on the left half and the back on the right half, handle to toe.</summary>
    public static readonly Vector4 Bat = new(0.375f, 0.5f, 0.125f, 0.5f);

    /// <summary>Once round the arm: underside, back, outside (the middle), front; shoulder to cuff.</summary>
    public static readonly Vector4 Sleeve = new(0.5f, 0, 0.25f, 0.1875f);

    /// <summary>Round the neck, with the nape in the middle; from inside, over the fold, to the edge of the leaf.</summary>
    public static readonly Vector4 Collar = new(0.75f, 0, 0.25f, 0.125f);

    /// <summary>Once round the head, with the front in the middle; crown to rim.</summary>
    public static readonly Vector4 Cap = new(0.75f, 0.125f, 0.25f, 0.1875f);
    public static readonly Vector4 Helmet = new(0.5f, 0.1875f, 0.25f, 0.25f);
    public static readonly Vector4 Hat = new(0.75f, 0.3125f, 0.25f, 0.1875f);

    /// <summary>Heel to toe, ankle to sole; the outside of the right shoe.</summary>
    public static readonly Vector4 Shoe = new(0.5f, 0.4375f, 0.1875f, 0.125f);

    /// <summary>Dark metal: grilles, spikes, buckles.</summary>
    public static readonly Vector4 Metal = new(0.6875f, 0.4375f, 0.0625f, 0.0625f);

    /// <summary>The front of a pad, straight on.</summary>
    public static readonly Vector4 Pad = new(0.5f, 0.5625f, 0.1875f, 0.4375f);
    public static readonly Vector4 KeeperPad = new(0.6875f, 0.75f, 0.1875f, 0.25f);

    /// <summary>Cuff to fingertips, back of the hand to the palm.</summary>
    public static readonly Vector4 Glove = new(0.75f, 0.5f, 0.25f, 0.125f);
    public static readonly Vector4 KeeperGlove = new(0.75f, 0.625f, 0.25f, 0.125f);

    /// <summary>In the skin picture: once round the head, with the face in the middle; crown to neck.</summary>
    public static readonly Vector4 Face = new(0, 0, 1, 0.75f);

    /// <summary>In the skin picture: arms and hands, shoulder to fingertips.</summary>
    public static readonly Vector4 Skin = new(0, 0.75f, 1, 0.25f);

    /// <summary>
    /// The place of a point of the head in the skin picture. The face gets more of it than the back, and is seen
    /// straight on, so that a painter finds the eyes without knowing how deep they lie.
    /// </summary>
    public static Vector2 OnHead(Vector3 point)
    {
        const float faceEnds = 60, frontEnds = 35, faceRadius = 0.118f;
        var around = MathF.Atan2(-point.X, point.Z - 0.005f) * 180 / MathF.PI;
        var away = MathF.Abs(around);
        if (away < faceEnds)
        {
            var flat = MathF.Asin(Math.Min(1, MathF.Abs(point.X) / faceRadius)) * 180 / MathF.PI;
            var t = Math.Clamp((away - frontEnds) / (faceEnds - frontEnds), 0, 1);
            away = float.Lerp(flat, away, Ease.Smooth(t));
        }
        var share = away < faceEnds ? away / faceEnds * 0.7f : 0.7f + (away - faceEnds) / (180 - faceEnds) * 0.3f;
        return In(Face, 0.5f + MathF.CopySign(share / 2, around), (2.455f - point.Y) / 0.47f);
    }

    public static Vector2 In(Vector4 place, float across, float down) => new(
        place.X + place.Z * Math.Clamp(across, Margin, 1 - Margin),
        place.Y + place.W * Math.Clamp(down, Margin, 1 - Margin));
}
