/*
 * Shapes and colours the land as rings of four-cornered pieces round the middle of the ground.
 * Build lays the pieces into the Structure, and HeightAt tells how high the land is at a place.
 * Both take their corners from Corner, which gets its heights from ShapeAt, so what is set down by
 * HeightAt rests on the land as drawn and not on the smoother formula.
 */
using Framework.Tweens;
using System.Numerics;
using Framework.Graphics;

namespace Desktop.Drawing.Stadium;

/// <summary>The land round the ground: a park, fields, and hills in the haze.</summary>
internal sealed class Countryside(LandPlan plan)
{
    private const int Sides = 120;

    private static readonly float[] Rings = [84, 150, 190, 240, 300, 370, 450, 540, 640, 750, 870, 1000, 1150, 1350];
    private static readonly Rgba Apron = Rgba.Parse("#8B877F");

    private readonly Rgba park = Rgba.Parse(plan.Park);
    private readonly Rgba[] fields = [.. plan.Fields.Select(Rgba.Parse)];
    private readonly Rgba wood = Rgba.Parse(plan.Wood);

    /// <summary>Height of the land at a place, as it is drawn: flat between the corners of its pieces.</summary>
    public float HeightAt(Vector3 place)
    {
        // Stopping 1 short of the last ring keeps Rings[ring + 1] within the array; places nearer
        // or further out get the height at the border.
        var distance = Math.Clamp(new Vector2(place.X, place.Z).Length(), Rings[0], Rings[^1] - 1);
        // Counts pieces from +z towards +x: a place due +x gives 0.25 * 120 = 30. Adding 1 before
        // the remainder keeps negative angles in range.
        var turn = (MathF.Atan2(place.X, place.Z) / MathF.Tau + 1) % 1 * Sides;
        var ring = Array.FindLastIndex(Rings, start => start <= distance);
        var (side, across) = ((int)turn, turn - (int)turn);
        var outwards = (distance - Rings[ring]) / (Rings[ring + 1] - Rings[ring]);
        return float.Lerp(
            float.Lerp(Corner(side, ring).Y, Corner(side + 1, ring).Y, across),
            float.Lerp(Corner(side, ring + 1).Y, Corner(side + 1, ring + 1).Y, across),
            outwards);
    }

    /// <param name="structure">Gets the land.</param>
    /// <param name="isPaved">Stands have firm ground under them.</param>
    public void Build(Structure structure, bool isPaved)
    {
        for (var side = 0; side < Sides; side++)
        {
            for (var ring = 0; ring + 1 < Rings.Length; ring++)
                structure.Smooth("land", [Corner(side, ring), Corner(side + 1, ring), Corner(side + 1, ring + 1), Corner(side, ring + 1)], Slope, ColourOf(side, ring, isPaved));
        }
    }

    private Vector3 Corner(int side, int ring)
    {
        var place = Structure.At(side * 360f / Sides, Rings[ring], 0);
        return place with { Y = ShapeAt(place) };
    }

    private float ShapeAt(Vector3 place)
    {
        var distance = new Vector2(place.X, place.Z).Length();
        // Begins to change 330 from the middle and is done at 930.
        var rise = Smooth((distance - 330) / 600);
        var (x, z) = (place.X / 1000, place.Z / 1000);
        var rolling = 0.55f + 0.3f * MathF.Sin(5.1f * x + 1.7f * z + 1.3f) + 0.25f * MathF.Sin(3.3f * z - 6.3f * x) + 0.12f * MathF.Sin(13 * x + 9 * z);
        // Mountains have ridges where hills are round.
        var ridges = MathF.Max(0, plan.Hills - 1) * MathF.Abs(MathF.Sin(9 * x + 4 * z) * MathF.Sin(7 * z - 5 * x + 1));
        return rise * 115 * (MathF.Min(plan.Hills, 1.6f) * rolling + ridges) - 0.05f;
    }

    /// <summary>
    /// Works from the formula and not from the pieces, so neighbours get the same normal at a
    /// shared corner and no edge shows.
    /// </summary>
    private Vector3 Slope(Vector3 place)
    {
        const float step = 12;
        var across = ShapeAt(place + new Vector3(step, 0, 0)) - ShapeAt(place - new Vector3(step, 0, 0));
        var along = ShapeAt(place + new Vector3(0, 0, step)) - ShapeAt(place - new Vector3(0, 0, step));
        return Vector3.Normalize(new Vector3(-across, 2 * step, -along));
    }

    private Rgba ColourOf(int side, int ring, bool isPaved)
    {
        if (ring == 0 && isPaved)
            return Apron;
        if (ring < 4)
            return park;
        // Fields run over several pieces, so that they look farmed and not tiled.
        var field = (side / 3 * 7 + ring / 2 * 13 + side / 9) % fields.Length;
        // From 750 outwards two groups of five sides in three are wood: in ring 9, sides 0 to 4
        // stay fields and 5 to 14 are wooded.
        return ring >= 9 && (side / 5 + ring) % 3 != 0 ? wood : fields[field];
    }

    private static float Smooth(float t) => Ease.Smooth(Math.Clamp(t, 0, 1));
}
