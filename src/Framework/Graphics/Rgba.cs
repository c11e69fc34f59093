/*
 * Holds a colour as four floats, reads it from hex text and blends it; only parsed colours are
 * sure to lie within 0 to 1.
 */
using System.Globalization;

namespace Framework.Graphics;

/// <summary>A colour as a designer writes it (sRGB), each part from 0 to 1.</summary>
public readonly record struct Rgba(float R, float G, float B, float A = 1)
{
    public static readonly Rgba White = new(1, 1, 1);
    public static readonly Rgba Black = new(0, 0, 0);
    public static readonly Rgba Clear = new(0, 0, 0, 0);

    /// <summary>Reads "#RRGGBB" or "#RRGGBBAA".</summary>
    public static Rgba Parse(string text)
    {
        // The length is checked first, so that text[0] exists and at most eight digits go into the
        // uint.
        if (text.Length is not (7 or 9) || text[0] != '#'
            || !uint.TryParse(text.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var value))
            throw new FormatException($"{text} is no colour; write it like #FF9E1B");
        // Six digits get a full alpha, so that both forms unpack alike: FF9E1B becomes FF9E1BFF.
        if (text.Length == 7)
            value = value << 8 | 0xFF;
        return new Rgba((value >> 24) / 255f, (value >> 16 & 255) / 255f, (value >> 8 & 255) / 255f, (value & 255) / 255f);
    }

    /// <summary>
    /// Blends the sRGB parts as they stand; t isn't clamped, so beyond 0 to 1 it overshoots.
    /// </summary>
    public static Rgba Lerp(Rgba from, Rgba to, float t) => new(
        float.Lerp(from.R, to.R, t), float.Lerp(from.G, to.G, t), float.Lerp(from.B, to.B, t), float.Lerp(from.A, to.A, t));

    public Rgba WithAlpha(float alpha) => this with { A = alpha };
}
