/*
 * Places practice gear on the field as simple shapes added to a Structure. Tables of places at the
 * top drive both Build, which makes the shapes, and Shadows, which gives round shadows for the
 * same places, so moving an entry moves both. Build hands each kind of thing to a helper that
 * works from a foot point on the ground. The bat, helmet and bottles are placed relative to the
 * bench and have no entry in Shadows.
 */
using System.Numerics;
using Framework.Graphics;
using Game.Engine;
using Game.Presentation.Stadiums;

namespace Desktop.Drawing.Stadium;

/// <summary>What lies about where people practise: bags, bats, baskets of balls, a bench, stumps in the other lanes.</summary>
internal static class PracticeKit
{
    private static readonly Rgba Wood = Rgba.Parse("#6B5540");
    private static readonly Rgba Willow = Rgba.Parse("#D9BE8C");
    private static readonly Rgba Leather = Rgba.Parse("#8E1822");
    private static readonly Rgba Wire = Rgba.Parse("#39424A");
    private static readonly Rgba Black = Rgba.Parse("#1C1F24");
    private static readonly Rgba White = Rgba.Parse("#E4E1D8");
    private static readonly Rgba Orange = Rgba.Parse("#E0650F");
    private static readonly Rgba Navy = Rgba.Parse("#17386E");

    /// <summary>
    /// Static fields are set in the order they are written, so the colours used here must stay
    /// above this table. Yaw is in degrees.
    /// </summary>
    private static readonly (Vector3 Place, float Yaw, Rgba Colour)[] Bags =
    [
        (new(-4.4f, 0, 14.6f), -14, Navy), (new(5.2f, 0, 6.4f), 18, Rgba.Parse("#701C26")),
    ];

    private static readonly Vector3[] Baskets = [new(4.4f, 0, 15.5f)];
    private static readonly Vector3[] Cones = [new(3.2f, 0, 22), new(-3.2f, 0, 22)];
    /// <summary>
    /// Two lanes times two ends gives four wickets, one lane width to either side of the middle
    /// lane, which gets none here.
    /// </summary>
    private static readonly Vector3[] Wickets = [.. from lane in new[] { -1, 1 } from end in new[] { -1, 1 } select new Vector3(lane * PracticeNets.LaneWidth, 0, end * Pitch.StumpsZ)];
    private static readonly Vector3 BenchPlace = new(-6.1f, 0, 8.4f);

    /// <summary>What throws a small shadow: x and z, how wide and how high it is.</summary>
    public static Vector4[] Shadows =>
    [
        .. Bags.SelectMany(static bag => Along(bag.Place, bag.Yaw, 0.42f, new Vector2(0.42f, 0.5f))),
        .. Along(BenchPlace, 0, 0.85f, new Vector2(0.42f, 1.1f)),
        .. Baskets.Select(static place => new Vector4(place.X, place.Z, 0.34f, 0.6f)),
        .. Cones.Select(static place => new Vector4(place.X, place.Z, 0.13f, 0.3f)),
        .. Wickets.Select(static place => new Vector4(place.X, place.Z, 0.09f, 0.96f)),
    ];

    public static void Build(Structure structure)
    {
        foreach (var (place, yaw, colour) in Bags)
            Bag(structure, place, yaw, colour);
        foreach (var place in Baskets)
            Basket(structure, place);
        // A Lathe outline lists radius and height from the ground up. Ending at radius 0 closes
        // the top; here the first three points make the flat foot of the cone.
        foreach (var place in Cones)
            structure.Part("plain", place).Lathe([new(0.19f, 0), new(0.18f, 0.025f), new(0.12f, 0.03f), new(0.025f, 0.36f), new(0, 0.36f)], 12, Orange, place);
        foreach (var place in Wickets)
            Wicket(structure, place);
        Bench(structure, BenchPlace);
        // The toe stands on the ground in front of the bench, and the handle ends above its seat.
        Bat(structure, BenchPlace + new Vector3(1.0f, 0, 0.75f), BenchPlace + new Vector3(0.9f, 1.12f, 0.2f));
        // The height 0.62 is that of the seat slats, 0.56, plus their thickness of 0.06. The
        // bottles below use it too, so both must follow a change in Bench.
        Helmet(structure, BenchPlace + new Vector3(0.1f, 0.62f, 0.05f));
        for (var bottle = 0; bottle < 3; bottle++)
        {
            // The bottles stand at x offsets -0.55, -0.75 and -0.95, with the middle one 0.1
            // further forward.
            var foot = BenchPlace + new Vector3(-0.55f - bottle * 0.2f, 0.62f, 0.1f * (bottle % 2));
            structure.Part("plain", foot).Lathe([new(0.055f, 0), new(0.055f, 0.22f), new(0.025f, 0.27f), new(0, 0.31f)], 8, bottle == 1 ? White : Orange, foot);
        }
    }

    /// <summary>A long thing's shadow is three round ones.</summary>
    private static IEnumerable<Vector4> Along(Vector3 middle, float yaw, float step, Vector2 size) =>
        Enumerable.Range(-1, 3).Select(number => middle + Structure.At(yaw + 90, number * step, 0)).Select(place => new Vector4(place.X, place.Z, size.X, size.Y));

    /// <summary>A wheeled holdall: a padded box with a pocket, a stripe and handles.</summary>
    private static void Bag(Structure structure, Vector3 place, float yaw, Rgba colour)
    {
        // Turns the bag's own measures into a place in the world: along its length, up from the
        // ground, and out to the front. The parts below use it, so they turn together with the
        // yaw.
        Vector3 On(float along, float up, float front) => place + Structure.At(yaw + 90, along, up) + Structure.At(yaw, front, 0);

        Cushion(structure, On(0, 0.3f, 0), new Vector3(0.74f, 0.27f, 0.27f), yaw, colour);
        Cushion(structure, On(0, 0.08f, 0), new Vector3(0.76f, 0.08f, 0.28f), yaw, Black);
        // The body reaches 0.27 to the front and this pocket 0.26 + 0.07 = 0.33, so it stands out
        // by 0.06.
        Cushion(structure, On(-0.12f, 0.31f, 0.26f), new Vector3(0.42f, 0.13f, 0.07f), yaw, Black);
        structure.Bar("plain", On(-0.46f, 0.33f, 0.32f), On(0.22f, 0.33f, 0.32f), 0.05f, Orange);
        structure.Bar("plain", On(-0.62f, 0.565f, 0), On(0.62f, 0.565f, 0), 0.03f, White);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            Vector3[] handle = [On(-0.24f, 0.52f, side * 0.2f), On(-0.14f, 0.76f, side * 0.06f), On(0.14f, 0.76f, side * 0.06f), On(0.24f, 0.52f, side * 0.2f)];
            // Four points make three bars: up, across and down again.
            for (var piece = 1; piece < handle.Length; piece++)
                structure.Bar("plain", handle[piece - 1], handle[piece], 0.04f, Black);
            // A wheel's middle is as high as its radius, 0.11, so it just touches the ground.
            structure.Tube("plain", On(0.62f, 0.11f, side * 0.24f), On(0.62f, 0.11f, side * 0.33f), 0.11f, 10, Wire);
        }
    }

    private static void Bench(Structure structure, Vector3 place)
    {
        const float half = 1.3f;
        // Each round adds one slat to the seat and one to the back. The back slats rise by 0.18
        // and recede by 0.03, following the lean of the rear posts.
        for (var slat = 0; slat < 3; slat++)
        {
            structure.Box("plain", place + new Vector3(0, 0.56f, slat * 0.2f - 0.2f), new Vector3(2 * half, 0.06f, 0.16f), 0, Wood);
            structure.Box("plain", place + new Vector3(0, 0.74f + slat * 0.18f, -0.32f - slat * 0.03f), new Vector3(2 * half, 0.13f, 0.05f), 0, Wood);
        }
        foreach (var x in (ReadOnlySpan<float>)[0.1f - half, half - 0.1f])
        {
            structure.Bar("plain", place + new Vector3(x, 0, -0.3f), place + new Vector3(x, 1.22f, -0.44f), 0.07f, Black);
            structure.Bar("plain", place + new Vector3(x, 0, 0.28f), place + new Vector3(x, 0.86f, 0.28f), 0.07f, Black);
            structure.Bar("plain", place + new Vector3(x, 0.86f, 0.32f), place + new Vector3(x, 0.86f, -0.38f), 0.07f, Black);
        }
    }

    private static void Bat(Structure structure, Vector3 toe, Vector3 top)
    {
        // The blade takes the lower 66 percent of the length and the handle the rest.
        var shoulder = Vector3.Lerp(toe, top, 0.66f);
        // Two bars side by side make the blade wider than it is thick. They are set apart along
        // the world's x, which suits a bat that leans along z, as the one at the bench does.
        foreach (var aside in (ReadOnlySpan<float>)[-0.04f, 0.04f])
            structure.Bar("plain", toe + aside * Vector3.UnitX, shoulder + aside * Vector3.UnitX, 0.08f, Willow);
        structure.Bar("plain", shoulder, top, 0.05f, Leather);
    }

    private static void Helmet(Structure structure, Vector3 foot) =>
        structure.Part("plain", foot).Lathe([new(0.25f, 0), new(0.19f, 0.04f), new(0.185f, 0.14f), new(0.12f, 0.25f), new(0, 0.29f)], 12, Navy, foot);

    private static void Basket(Structure structure, Vector3 place)
    {
        // Each of the twelve sides adds an upright and a piece of rim to the next one; the last
        // piece ends at 360 degrees and closes the ring.
        for (var side = 0; side < 12; side++)
        {
            structure.Bar("plain", place + Structure.At(side * 30, 0.28f, 0), place + Structure.At(side * 30, 0.36f, 0.58f), 0.025f, White);
            structure.Bar("plain", place + Structure.At(side * 30, 0.36f, 0.58f), place + Structure.At(side * 30 + 30, 0.36f, 0.58f), 0.04f, White);
        }
        for (var ball = 0; ball < 42; ball++)
        {
            // Turns of 137.5 degrees scatter the balls without rows. The distance repeats every
            // nine balls, from 0.077 to 0.23, while the height climbs steadily to 0.572, just
            // under the rim at 0.58.
            var at = place + Structure.At(ball * 137.5f, 0.23f * MathF.Sqrt((ball % 9 + 1) / 9f), 0.08f + ball * 0.012f);
            structure.Part("plain", at).Crown(at, 0.085f, 0.085f, Leather);
        }
    }

    private static void Wicket(Structure structure, Vector3 place)
    {
        for (var stump = -1; stump <= 1; stump++)
            structure.Part("plain", place).Lathe([new(0.03f, 0), new(0.03f, 0.94f), new(0, 0.96f)], 6, Willow, place + new Vector3(stump * 0.13f, 0, 0));
        // One bar stands for the bails; at 0.97 it lies on the stumps, which end at 0.96.
        structure.Bar("plain", place + new Vector3(-0.14f, 0.97f, 0), place + new Vector3(0.14f, 0.97f, 0), 0.025f, Willow);
    }

    /// <summary>A box whose edges are all rounded off.</summary>
    private static void Cushion(Structure structure, Vector3 middle, Vector3 half, float yaw, Rgba colour)
    {
        const int sides = 16;
        const int rings = 9;
        var part = structure.Part("plain", middle);
        var turn = Framework.Transform.Turn(0, yaw, 0);
        // The part may already hold other shapes, so the grid has to start from the count before
        // this one adds its vertices.
        var first = (uint)part.Vertices.Count;
        // The last column repeats the first, so that the grid closes without wrapping its indices:
        // 17 columns of 9 vertices.
        for (var side = 0; side <= sides; side++)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            // A column's rings must be added one after another, from bottom to top, as Grid below
            // is told to expect 9 in a run.
            for (var ring = 0; ring < rings; ring++)
            {
                var (flat, down) = MathF.SinCos(ring * MathF.PI / (rings - 1));
                var outwards = new Vector3(sin * flat, -down, cos * flat);
                // The place is pushed out towards a box while the normal stays that of a ball,
                // which makes the shading soft. Halfway between two sides, 0.71 becomes 0.9.
                var squared = new Vector3(Square(sin) * Square(flat), Square(-down), Square(cos) * Square(flat));
                part.Add(middle + Vector3.Transform(squared * half, turn), Vector3.Transform(outwards, turn), Vector2.Zero, colour);
            }
        }
        part.Grid(first, rings, sides + 1);

        // The power is taken of the absolute value, since a negative number to the power 0.3 is
        // not a number; the sign is put back afterwards.
        static float Square(float round) => MathF.CopySign(MathF.Pow(MathF.Abs(round), 0.3f), round);
    }
}
