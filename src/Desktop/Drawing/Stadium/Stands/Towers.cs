/*
 * Builds the floodlight towers into a Structure: a lattice mast that leans in, with a panel of
 * lamps at its head. Build goes through Yaws and raises a mast and a head at each. Lamps gives the
 * middle of a panel, and BuildHead hangs the panel on that same point, so other code that asks for
 * it gets the spot that is drawn.
 */
using System.Numerics;
using Framework.Graphics;

namespace Desktop.Drawing.Stadium;

/// <summary>The four floodlight towers.</summary>
internal static class Towers
{
    private const float Distance = 147;
    private const float Height = 66;

    private static readonly Rgba Steel = Rgba.Parse("#D9DCDE");
    private static readonly Rgba Back = Rgba.Parse("#7C8288");

    /// <summary>
    /// Mirrored across both axes: 42, 180 - 42, 180 + 42 and 360 - 42.
    /// </summary>
    public static readonly float[] Yaws = [42, 138, 222, 318];

    /// <summary>Where the lamps of a tower are.</summary>
    public static Vector3 Lamps(float yaw) => Structure.At(yaw, Distance - 2, Height + 4.5f);

    public static void Build(Structure structure)
    {
        foreach (var yaw in Yaws)
        {
            var foot = Structure.At(yaw, Distance, 0);
            var top = Structure.At(yaw, Distance - 1, Height);
            BuildMast(structure, foot, top, yaw);
            BuildHead(structure, yaw);
        }
    }

    private static void BuildMast(Structure structure, Vector3 foot, Vector3 top, float yaw)
    {
        const int bays = 11;
        Span<Vector3> low = stackalloc Vector3[4];
        Span<Vector3> high = stackalloc Vector3[4];
        Corners(0, low);
        for (var bay = 1; bay <= bays; bay++)
        {
            Corners(bay / (float)bays, high);
            // A leg, a diagonal and a crossbar; the % 4 joins corner 3 to corner 0.
            for (var side = 0; side < 4; side++)
            {
                structure.Bar("plain", low[side], high[side], 0.34f, Steel);
                structure.Bar("plain", low[side], high[(side + 1) % 4], 0.16f, Steel);
                structure.Bar("plain", high[side], high[(side + 1) % 4], 0.16f, Steel);
            }
            // The upper ring becomes the lower one of the next bay, so the bays meet.
            high.CopyTo(low);
        }

        void Corners(float up, Span<Vector3> corners)
        {
            // From the axis to a corner: 2.6 at the foot, 1.8 halfway, 1 at the top.
            var half = float.Lerp(2.6f, 1, up);
            var middle = Vector3.Lerp(foot, top, up);
            for (var side = 0; side < 4; side++)
                corners[side] = middle + Structure.At(yaw + 45 + 90 * side, half, 0);
        }
    }

    private static void BuildHead(Structure structure, float yaw)
    {
        // Tilted down at the field.
        var middle = Lamps(yaw);
        var aside = Structure.At(yaw + 90, 7.5f, 0);
        var up = new Vector3(0, 4.8f, 0) + Structure.At(yaw, -1.8f, 0);
        structure.Quad("lamps", middle - aside - up, middle + aside - up, middle + aside + up, middle - aside + up, Rgba.White, new Vector2(8, 5));
        var back = Structure.At(yaw, 0.5f, 0);
        // The corners run the other way round, so this one faces away from the field.
        structure.Quad("lamp frame", middle + aside - up + back, middle - aside - up + back, middle - aside + up + back, middle + aside + up + back, Back, Vector2.One);
    }
}
