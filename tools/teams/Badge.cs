/*
 * Draws a side's badge as an SVG text. Of picks the outline, fills the placeholders of the
 * emblem's template with the kit's colours and clips the emblem to the outline. The border is
 * drawn last, so it covers the clipped edge.
 */
namespace Teams;

/// <summary>The emblem in the colours of the kit. Unless a side says otherwise, a country has a shield and a club a roundel.</summary>
internal static class Badge
{
    private static readonly Dictionary<string, string> Outlines = new()
    {
        ["shield"] = "M64 6c18 9 34 12 48 12v42c0 32-19 51-48 62C35 111 16 92 16 60V18c14 0 30-3 48-12Z",
        ["roundel"] = "M64 9a55 55 0 1 0 0 110a55 55 0 1 0 0-110Z",
        ["crest"] = "M16 10h96v66c0 20-26 36-48 46C42 112 16 96 16 76Z",
        ["hexagon"] = "M64 5l51 29v60l-51 29-51-29V34Z",
        ["diamond"] = "M64 4Q104 24 124 64Q104 104 64 124Q24 104 4 64Q24 24 64 4Z",
    };

    public static string Of(Side side)
    {
        // The side's own outline wins over the default. It must be one of the keys above, since an
        // unknown name throws.
        var outline = Outlines[side.Outline ?? (side.IsCountry ? "shield" : "roundel")];
        var emblem = Source.Text($"emblems/{side.Emblem}.txt").Replace("SHIRT", side.Kit.Shirt).Replace("SECOND", side.Kit.Second).Replace("TRIM", side.Kit.Trim);
        return $"""
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 128 128" width="128" height="128">
              <defs>
                <linearGradient id="field" x1="0" y1="0" x2="0" y2="1">
                  <stop offset="0" stop-color="{Shade(side.Kit.Shirt, 1.2)}"/>
                  <stop offset="1" stop-color="{Shade(side.Kit.Shirt, 0.6)}"/>
                </linearGradient>
                <clipPath id="outline"><path d="{outline}"/></clipPath>
              </defs>
              <path d="{outline}" fill="url(#field)"/>
              <g clip-path="url(#outline)">
                {emblem.TrimEnd().Replace("\n", "\n    ")}
                <path d="M0 22C44 18 84 40 128 14V0H0Z" fill="#fff" opacity="0.14"/>
              </g>
              <path d="{outline}" fill="none" stroke="{side.Kit.Trim}" stroke-width="5" stroke-linejoin="round"/>
            </svg>

            """;
    }

    /// <summary>
    /// Scales red, green and blue apart and drops fractions: #204080 times 1.2 becomes #264C99. The
    /// limit matters for bright colours, as 240 times 1.2 is 288 and must stop at 255. The colour
    /// needs its leading sign, which is cut off, and an even number of hex digits.
    /// </summary>
    private static string Shade(string colour, double factor) =>
        "#" + Convert.ToHexString([.. Convert.FromHexString(colour[1..]).Select(part => (byte)Math.Min(byte.MaxValue, part * factor))]);
}
