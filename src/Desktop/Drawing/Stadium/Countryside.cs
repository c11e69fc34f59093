/*
 * Builds the land as a polar grid of quads round the middle of the field and adds it to a
 * Structure. Build walks over sides and rings; On puts each corner at the height HeightAt gives,
 * Slope derives the normals from that same function, and ColourOf picks a colour for each piece.
 */
using System.Numerics;
using Framework.Graphics;

namespace Desktop.Drawing.Stadium;

/// <summary>The land round the ground: a park, fields, and hills in the haze.</summary>
internal static class Countryside
{
    private const int Sides = 120;

    private static readonly float[] Rings = [84, 150, 190, 240, 300, 370, 450, 540, 640, 750, 870, 1000, 1150, 1350];
    private static readonly Rgba Apron = Rgba.Parse("#8B877F");
    private static readonly Rgba Park = Rgba.Parse("#4C6B31");
    private static readonly Rgba[] Fields = [Rgba.Parse("#5C7436"), Rgba.Parse("#7C8442"), Rgba.Parse("#4B6A34"), Rgba.Parse("#93894E"), Rgba.Parse("#3F5B33")];
    private static readonly Rgba Wood = Rgba.Parse("#2F4A2C");

    /// <summary>Height of the land at a place.</summary>
    public static float HeightAt(Vector3 place)
    {
        var distance = new Vector2(place.X, place.Z).Length();
        // Flat up to 330 from the middle, half risen at 630 and fully at 930.
        var rise = Smooth((distance - 330) / 600);
        var (x, z) = (place.X / 1000, place.Z / 1000);
        var rolling = 0.55f + 0.3f * MathF.Sin(5.1f * x + 1.7f * z + 1.3f) + 0.25f * MathF.Sin(3.3f * z - 6.3f * x) + 0.12f * MathF.Sin(13 * x + 9 * z);
        // Rolling stays between -0.12 and 1.22, so far hills reach at most about 140. The 0.05
        // keeps the flat part just under the paths that FieldEdge lays at height 0.
        return rise * 115 * rolling - 0.05f;
    }

    /// <param name="structure">Gets the land.</param>
    /// <param name="isPaved">Stands have firm ground under them.</param>
    public static void Build(Structure structure, bool isPaved)
    {
        for (var side = 0; side < Sides; side++)
        {
            var (from, to) = (side * 360f / Sides, (side + 1) * 360f / Sides);
            for (var ring = 0; ring + 1 < Rings.Length; ring++)
            {
                var (near, far) = (Rings[ring], Rings[ring + 1]);
                structure.Smooth("land", [On(from, near), On(to, near), On(to, far), On(from, far)], Slope, ColourOf(side, ring, isPaved));
            }
        }
    }

    private static Vector3 On(float yaw, float distance)
    {
        var place = Structure.At(yaw, distance, 0);
        return place with { Y = HeightAt(place) };
    }

    private static Vector3 Slope(Vector3 place)
    {
        const float step = 12;
        // Differences over 2 * step on both axes; with that same length as Y the normal always
        // points up, and level land gives (0, 1, 0).
        var across = HeightAt(place + new Vector3(step, 0, 0)) - HeightAt(place - new Vector3(step, 0, 0));
        var along = HeightAt(place + new Vector3(0, 0, step)) - HeightAt(place - new Vector3(0, 0, step));
        return Vector3.Normalize(new Vector3(-across, 2 * step, -along));
    }

    private static Rgba ColourOf(int side, int ring, bool isPaved)
    {
        if (ring == 0 && isPaved)
            return Apron;
        if (ring < 4)
            return Park;
        // Fields run over several pieces, so that they look farmed and not tiled.
        var field = (side / 3 * 7 + ring / 2 * 13 + side / 9) % Fields.Length;
        // A field is three sides wide and two rings deep: side 10, ring 6 gives (21 + 39 + 1) % 5
        // = 1. From ring 9, at 750, two of three blocks of five sides are wood.
        return ring >= 9 && (side / 5 + ring) % 3 != 0 ? Wood : Fields[field];
    }

    private static float Smooth(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - 2 * t);
    }
}
