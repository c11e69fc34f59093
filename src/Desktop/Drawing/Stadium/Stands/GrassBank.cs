/*
 * Builds the slope from flat quads, then scatters groups of people over it with blankets, shade
 * and sunshades. The nested Slope turns a yaw and a row into a place, and turf, people and things
 * all ask it, so they stay on one surface. Rows may be fractions and run from 0 at the kerb to 9
 * at the back. People go into the caller's list of seats, the rest into the structure.
 */
using System.Numerics;
using Framework.Graphics;

namespace Desktop.Drawing.Stadium;

/// <summary>A grassy slope without seats: families on blankets, sunshades, and room for the trees behind.</summary>
internal static class GrassBank
{
    private const float Depth = 26;
    private const float Rise = 6.5f;
    private const int Rows = 9;

    /// <summary>Degrees that one piece of the slope is wide.</summary>
    private const float Step = 2.5f;

    private static readonly Rgba Turf = Rgba.Parse("#53753C");
    private static readonly Rgba Dry = Rgba.Parse("#6E7A45");
    private static readonly Rgba Kerb = Rgba.Parse("#E9E4D8");
    private static readonly Rgba[] Shades = [Rgba.Parse("#E8E3D6"), Rgba.Parse("#C4432E"), Rgba.Parse("#2D5E9E"), Rgba.Parse("#E2A431")];
    private static readonly Rgba[] Blankets = [Rgba.Parse("#8E3B32"), Rgba.Parse("#33527C"), Rgba.Parse("#B8AE98"), Rgba.Parse("#9A7B3A")];

    public static void Build(StandPlan plan, Structure structure, List<Seat> seats)
    {
        var slope = new Slope(plan.Front);
        for (var yaw = plan.From; yaw < plan.To; yaw += Step)
        {
            // The last piece is cut short at the end of the bank: from 10 to 16 degrees the pieces
            // end at 12.5, 15 and 16.
            var to = MathF.Min(plan.To, yaw + Step);
            structure.Quad("plain", slope.At(yaw, 0, 0), slope.At(to, 0, 0), slope.At(to, 0, 0.9f), slope.At(yaw, 0, 0.9f), Kerb, Vector2.One);
            for (var row = 0; row < Rows; row++)
                Lay(structure, slope, [(yaw, row), (to, row), (to, row + 1), (yaw, row + 1)]);
        }

        // The seed comes from the plan, so a bank gets the same people on every load. Another draw
        // anywhere below shifts all that follow.
        var chance = new Random((int)plan.From + 3);
        var groups = (plan.To - plan.From) * 3.2f * plan.Full;
        for (var group = 0; group < groups; group++)
        {
            // Rows fall between 0.54 and 8.46, and friends stray by at most 0.3 of a row and 0.9
            // of a degree, so nobody leaves the slope.
            var (yaw, row) = (float.Lerp(plan.From + 1, plan.To - 1, chance.NextSingle()), Rows * (0.06f + 0.88f * chance.NextSingle()));
            if (chance.Next(3) == 0)
                Spread(structure, slope, yaw, row, Blankets[chance.Next(Blankets.Length)]);
            // The limit is drawn anew before each friend, so a group has two to five people, and
            // five are rare.
            for (var friend = 0; friend < 2 + chance.Next(4); friend++)
            {
                var (aside, up) = (yaw + chance.NextSingle() * 1.8f - 0.9f, row + chance.NextSingle() * 0.6f - 0.3f);
                seats.Add(new Seat(slope.On(aside, up), IsFree: true));
                Shade(structure, slope, aside, up);
            }
            if (chance.Next(7) == 0)
                Sunshade(structure, slope.On(yaw, row), Shades[chance.Next(Shades.Length)]);
        }
    }

    private static void Lay(Structure structure, Slope slope, ReadOnlySpan<(float Yaw, float Row)> corners)
    {
        var part = structure.Part("lawn", slope.On(corners[0].Yaw, corners[0].Row));
        // The part may already hold other pieces, so the triangles count from its present end.
        var first = (uint)part.Vertices.Count;
        foreach (var (yaw, row) in corners)
            part.Add(slope.On(yaw, row), slope.Normal(yaw), Texel(yaw, row), Tone(yaw, row));
        part.Triangle(first, first + 1, first + 2);
        part.Triangle(first, first + 2, first + 3);
    }

    /// <summary>Where somebody stands or sits the grass is dark, and less so all round.</summary>
    private static void Shade(Structure structure, Slope slope, float yaw, float row)
    {
        const int sides = 8;
        var part = structure.Part("lawn", slope.On(yaw, row));
        var above = new Vector3(0, 0.06f, 0);
        // Only the middle is darkened; the rim has the tone of the turf, so the shade fades out
        // between them. The small lift keeps it from flickering against the grass.
        var middle = part.Add(slope.On(yaw, row) + above, slope.Normal(yaw), Texel(yaw, row), Rgba.Lerp(Tone(yaw, row), Rgba.Black, 0.55f));
        for (var side = 0; side < sides; side++)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            var (aside, up) = (yaw + 0.45f * cos, row + 0.18f * sin);
            part.Add(slope.On(aside, up) + above, slope.Normal(yaw), Texel(aside, up), Tone(aside, up));
            // The remainder closes the ring: the eighth triangle goes back to the first point of
            // the rim.
            part.Triangle(middle, middle + 1 + (uint)side, middle + 1 + (uint)((side + 1) % sides));
        }
    }

    /// <summary>A blanket, within one row so that it lies flat.</summary>
    private static void Spread(Structure structure, Slope slope, float yaw, float row, Rgba colour)
    {
        var above = new Vector3(0, 0.1f, 0);
        // The slope bends at whole rows, so a blanket at row 4.7 lies from 4.15 to 4.85.
        var (left, right, low, high) = (yaw - 0.8f, yaw + 0.8f, MathF.Floor(row) + 0.15f, MathF.Floor(row) + 0.85f);
        structure.Quad("plain", slope.On(left, low) + above, slope.On(right, low) + above, slope.On(right, high) + above, slope.On(left, high) + above, colour, Vector2.One);
    }

    /// <summary>
    /// Taken from the place itself and not from the piece, so the pattern runs on across the edges
    /// of neighbours.
    /// </summary>
    private static Vector2 Texel(float yaw, float row) => new(yaw / (2 * Step), row / 3);

    /// <summary>Drier in some places than in others.</summary>
    private static Rgba Tone(float yaw, float row) => Rgba.Lerp(Turf, Dry, 0.4f + 0.25f * MathF.Sin(yaw * 0.9f + row) + 0.2f * MathF.Sin(row * 1.7f - yaw * 0.37f));

    private static void Sunshade(Structure structure, Vector3 foot, Rgba colour)
    {
        const int sides = 8;
        var tip = foot + new Vector3(0, 3.5f, 0);
        structure.Bar("plain", foot, tip, 0.08f, Kerb);
        for (var side = 0; side < sides; side++)
        {
            var a = tip + Structure.At(side * 45, 1.7f, -0.75f);
            var b = tip + Structure.At((side + 1) * 45, 1.7f, -0.75f);
            var panel = side % 2 == 0 ? colour : Kerb;
            // The tip is given twice, which turns the quad into a triangle.
            structure.Quad("plain", b, a, tip, tip, panel, Vector2.One);
        }
    }

    /// <summary>Steeper at its foot than further up. Each row of it is flat.</summary>
    private readonly record struct Slope(float Front)
    {
        public Vector3 At(float yaw, float depth, float height) => Structure.At(yaw, Front + depth, height);

        public Vector3 On(float yaw, float row)
        {
            var whole = MathF.Floor(row);
            // The height runs straight between the two edges of a row, as the quads do. Row 0.5 is
            // at 1.98, halfway between 0.9 and 3.07; the curve itself would lift feet off the
            // turf.
            return At(yaw, row / Rows * Depth, float.Lerp(HeightOf(whole), HeightOf(whole + 1), row - whole));
        }

        public Vector3 Normal(float yaw) => Vector3.Normalize(Vector3.UnitY - Structure.At(yaw, Rise / Depth, 0));

        /// <summary>
        /// The root gives the first row 2.17 of the 6.5 rise and the last only 0.37. A row below
        /// zero counts as the foot, where the root would otherwise give no number.
        /// </summary>
        private static float HeightOf(float row) => 0.9f + Rise * MathF.Sqrt(MathF.Max(0, row) / Rows);
    }
}
