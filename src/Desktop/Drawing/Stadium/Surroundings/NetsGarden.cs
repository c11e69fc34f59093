/*
 * Adds the backdrop of the nets to the given Structure: banner, fence, hedge and a row of bushes,
 * with no state kept between calls. Build is the way in and hands the same Structure to each step.
 * The rows stand one behind the other towards −z, each placed by a constant measured from the row
 * before it, so moving PracticeNets.Back moves them all. Flat things go in as quads, boxes and
 * bars; hedge and bushes are columns of vertices that Grid joins.
 */
using System.Numerics;
using Framework.Graphics;
using Game.Presentation.Stadiums;

namespace Desktop.Drawing.Stadium;

/// <summary>
/// What stands behind the nets: the club's canvas, a white fence, a border in flower and a hedge. The bowler's view
/// looks down and ends a few steps behind the back net, so this is all the distance that it has.
/// </summary>
internal static class NetsGarden
{
    private const float Reach = 34;
    private const float FenceZ = PracticeNets.Back - 1.6f;
    private const float BorderZ = FenceZ - 1.3f;
    private const float HedgeZ = BorderZ - 1.5f;
    private const float HedgeHeight = 3.3f;

    /// <summary>How much of a bush one picture of leaves covers.</summary>
    private const float Foliage = 2.4f;

    private static readonly Rgba White = Rgba.Parse("#F5F1E6");
    private static readonly Rgba Lit = Rgba.Parse("#FFFFFF");

    public static void Build(Structure structure)
    {
        BuildBanner(structure);
        BuildFence(structure);
        BuildHedge(structure);
        // The fixed seed gives the same border at each call; one more draw inside the loop would
        // change all bushes after it.
        var chance = new Random(3);
        for (var x = -Reach; x < Reach; x += 1.7f + 0.5f * chance.NextSingle())
        {
            // Half width, height and half depth. Bushes are about 2.5 wide but only 1.7 to 2.2
            // apart, so they overlap. With the shift of up to 0.4 and bumps of 7%, the back
            // reaches at most 1.42 behind BorderZ, just short of the hedge at 1.5.
            var size = new Vector3(1.25f, 1.7f + 0.7f * chance.NextSingle(), 0.95f);
            Bush(structure, chance.Next(2) == 0 ? "roses" : "hydrangeas", new Vector3(x, 0, BorderZ - 0.4f * chance.NextSingle()), size);
        }
    }

    private static void BuildBanner(Structure structure)
    {
        // The bowler looks towards −z, so his left is +x.
        var (left, right) = (new Vector3(PracticeNets.BackWidth / 2, 0, PracticeNets.Back + 0.08f), new Vector3(-PracticeNets.BackWidth / 2, 0, PracticeNets.Back + 0.08f));
        var up = new Vector3(0, 3.1f, 0);
        structure.Quad("banner", left, right, right + up, left + up, Lit, Vector2.One);
    }

    private static void BuildFence(Structure structure)
    {
        const float half = 0.065f;
        for (var x = -Reach; x < Reach; x += 0.26f)
        {
            // Between two posts the tops of the pales dip.
            var top = 1.18f - 0.2f * MathF.Abs(MathF.Sin(x * MathF.PI / 3.12f));
            structure.Quad("plain", new(x + half, 0, FenceZ), new(x - half, 0, FenceZ), new(x - half, top, FenceZ), new(x + half, top, FenceZ), White, Vector2.One);
            // The last two corners coincide, which makes the quad a pointed tip.
            structure.Quad("plain", new(x + half, top, FenceZ), new(x - half, top, FenceZ), new(x, top + 0.1f, FenceZ), new(x, top + 0.1f, FenceZ), White, Vector2.One);
        }
        // Posts stand at multiples of 3.12, where the sine above is zero and the pales are
        // highest. They run from −31.2 to 28.08, and the last rails end at 31.2.
        for (var x = -MathF.Floor(Reach / 3.12f) * 3.12f; x < Reach - 3; x += 3.12f)
        {
            structure.Box("plain", new Vector3(x, 0, FenceZ), new Vector3(0.2f, 1.4f, 0.2f), 0, White);
            foreach (var y in (ReadOnlySpan<float>)[0.28f, 0.76f])
                structure.Bar("plain", new(x, y, FenceZ - 0.06f), new(x + 3.12f, y, FenceZ - 0.06f), 0.09f, White);
        }
    }

    /// <summary>Clipped by hand: no stretch of it is quite straight.</summary>
    private static void BuildHedge(Structure structure)
    {
        // Cross-section from the front foot over the top to the back foot: X is the depth behind
        // HedgeZ, Y the share of the height.
        Vector2[] profile = [new(0, 0), new(0, 0.45f), new(-0.1f, 0.85f), new(-0.45f, 1), new(-1.3f, 1), new(-1.7f, 0.8f), new(-1.8f, 0)];
        for (var x = -Reach; x < Reach; x++)
        {
            var part = structure.Part("hedge", new Vector3(x, 0, HedgeZ));
            var first = (uint)part.Vertices.Count;
            for (var edge = x; edge <= x + 1; edge++)
            {
                // Depends on the edge alone, so neighbouring stretches meet at the same height
                // without a gap.
                var height = HedgeHeight + 0.07f * MathF.Sin(edge * 1.9f) + 0.08f * MathF.Sin(edge * 0.7f);
                foreach (var point in profile)
                {
                    // The hedge is 1.8 deep, so adding 0.9 makes the normal point forwards on the
                    // front half and backwards on the rear.
                    var normal = Vector3.Normalize(new Vector3(0.25f * MathF.Sin(edge * 2.3f + point.Y * 5), point.Y * point.Y, point.X + 0.9f));
                    // Subtracting the depth lets the leaves run on across the flat top, where the
                    // height alone would stand still and smear them.
                    part.Add(new Vector3(edge, point.Y * height, HedgeZ + point.X), normal, new Vector2(edge, point.Y * height - point.X) / Foliage, Lit);
                }
            }
            part.Grid(first, profile.Length, 2);
        }
    }

    private static void Bush(Structure structure, string surface, Vector3 foot, Vector3 size)
    {
        const int sides = 14;
        const int rings = 7;
        var part = structure.Part(surface, foot);
        var first = (uint)part.Vertices.Count;
        // The last column repeats the first to close the dome.
        for (var side = 0; side <= sides; side++)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            for (var ring = 0; ring < rings; ring++)
            {
                var (up, flat) = MathF.SinCos(ring * MathF.PI / 2 / (rings - 1));
                var outwards = new Vector3(sin * flat, up, cos * flat);
                // The bumps scale the offset from the foot, so the lowest ring stays on the
                // ground; foot.X makes bushes differ.
                var place = foot + outwards * size * (1 + 0.07f * MathF.Sin(outwards.X * 9 + foot.X) * MathF.Sin(outwards.Y * 8 + outwards.Z * 5));
                part.Add(place, outwards, new Vector2(place.X, place.Y - 0.3f * place.Z) / Foliage, Lit);
            }
        }
        part.Grid(first, rings, sides + 1);
    }
}
