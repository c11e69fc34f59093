/*
 * Holds one picture in memory, where a texel of 0 means nothing has been carved there. Carve finds
 * which triangle covers each texel, with Cover, and has Look work out the colour from the part's
 * field. Load, if wanted, comes before Carve because it overwrites the texels; Save comes last, as
 * it spreads the colours outwards and fills what is still empty. Parts of one relief write to the
 * same texels, so where they overlap the later one wins.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Framework.Animation;
using SkiaSharp;

namespace Sculpt;

/// <summary>
/// A picture of the fine shape of everything that shares it: how its surface leans from the smooth mesh under it
/// (red, green), how open it lies (blue) and how it shines (alpha).
/// </summary>
public sealed class Relief(string name, int size)
{
    public const string Kit = "kit";
    public const string Skin = "skin";
    public const string Hair = "hair";

    /// <summary>Level, open and dull.</summary>
    private const uint Flat = 0x01FF8080;

    /// <summary>
    /// The openness given where a part asks to be left plain.
    /// </summary>
    private const float PlainlyOpen = 0.92f;
    private const float FineStep = 0.0012f;

    /// <summary>How far the mesh may lie from the surface that it stands for.</summary>
    private const float Furthest = 0.03f;

    /// <summary>
    /// How far out from the surface Openness looks for things in the way.
    /// </summary>
    private static readonly float[] Steps = [0.006f, 0.014f, 0.03f, 0.06f, 0.11f, 0.18f];

    private readonly uint[] texels = new uint[size * size];

    public string Name => name;

    /// <summary>Goes on with what was carved before.</summary>
    public void Load(string folder)
    {
        using var codec = SKCodec.Create(PathIn(folder));
        // Alpha holds the shine, not transparency, so the colours must come back without being
        // multiplied by it.
        using var picture = SKBitmap.Decode(codec, codec.Info.WithColorType(SKColorType.Rgba8888).WithAlphaType(SKAlphaType.Unpremul));
        MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan()).CopyTo(texels);
    }

    /// <param name="mesh">The nearest copy: it covers the places in the picture that belong to the part.</param>
    /// <param name="part">What is carved.</param>
    /// <param name="surroundings">Everything that may stand between the surface and the sky.</param>
    public void Carve(FigureMesh.Detail mesh, Part part, Field surroundings)
    {
        var covered = new Dictionary<int, (int Triangle, Vector3 Shares)>();
        // A lining shares its place with the outside, which is what is seen.
        var triangles = Enumerable.Range(0, mesh.Corners.Length / 3).Select(number => number * 3);
        // Cover keeps the first triangle to claim a texel, so those with the clearest view
        // outwards go first.
        foreach (var triangle in triangles.OrderByDescending(triangle => ClearWay(mesh, triangle, surroundings)))
            Cover(mesh, triangle, covered);
        // Each texel is a key of its own, so no two threads write the same entry. The fields and
        // the part's functions do run on many threads at once.
        Parallel.ForEach(covered, texel => texels[texel.Key] = Look(mesh, texel.Value.Triangle, texel.Value.Shares, part, surroundings));
    }

    public void Save(string folder)
    {
        // Each round carries the colours one texel further, six in all.
        for (var round = 0; round < 6; round++)
            Spread();
        using var picture = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        for (var index = 0; index < texels.Length; index++)
            MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan())[index] = texels[index] == 0 ? Flat : texels[index];
        using var file = File.Create(PathIn(folder));
        picture.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    private string PathIn(string folder) => Path.Combine(folder, name + ".png");

    /// <summary>
    /// Walks outwards from the triangle's middle in steps of 0.03 and gives the number of the first
    /// step that is blocked, or 12 if none is. Something in the way at 0.06 gives 2.
    /// </summary>
    private static int ClearWay(FigureMesh.Detail mesh, int triangle, Field surroundings)
    {
        var (place, normal) = (Vector3.Zero, Vector3.Zero);
        for (var corner = 0; corner < 3; corner++)
        {
            var vertex = mesh.Vertices[mesh.Corners[triangle + corner]];
            place += vertex.Position / 3;
            normal += Baker.Unpack(vertex.Normal);
        }
        normal = Vector3.Normalize(normal);
        var step = 1;
        while (step < 12 && surroundings(place + normal * (step * 0.03f)) > 0)
            step++;
        return step;
    }

    private void Cover(FigureMesh.Detail mesh, int triangle, Dictionary<int, (int Triangle, Vector3 Shares)> covered)
    {
        var (a, b, c) = (At(0), At(1), At(2));
        // Twice the area, with a sign for the winding. Dividing by it makes the shares positive
        // inside for either winding, so mirrored pieces are covered too.
        var area = Cross(b - a, c - a);
        if (MathF.Abs(area) < 1e-6f)
            return;
        var (low, high) = (Vector2.Min(a, Vector2.Min(b, c)), Vector2.Max(a, Vector2.Max(b, c)));
        for (var y = Math.Max(0, (int)low.Y); y <= Math.Min(size - 1, (int)high.Y); y++)
            for (var x = Math.Max(0, (int)low.X); x <= Math.Min(size - 1, (int)high.X); x++)
            {
                var p = new Vector2(x + 0.5f, y + 0.5f);
                // The weight of each corner at the texel's middle; they add up to 1. For (0,0),
                // (4,0), (0,4) and the texel at (0,0) they are 0.75, 0.125 and 0.125.
                var shares = new Vector3(Cross(b - p, c - p), Cross(c - p, a - p), Cross(a - p, b - p)) / area;
                if (shares.X >= 0 && shares.Y >= 0 && shares.Z >= 0)
                    covered.TryAdd(y * size + x, (triangle, shares));
            }

        Vector2 At(int corner) => mesh.Vertices[mesh.Corners[triangle + corner]].Texture * size;
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    private static uint Look(FigureMesh.Detail mesh, int triangle, Vector3 shares, Part part, Field surroundings)
    {
        var (a, b, c) = (mesh.Vertices[mesh.Corners[triangle]], mesh.Vertices[mesh.Corners[triangle + 1]], mesh.Vertices[mesh.Corners[triangle + 2]]);
        var normal = Vector3.Normalize(Mix(Baker.Unpack(a.Normal), Baker.Unpack(b.Normal), Baker.Unpack(c.Normal)));
        var tangent = Vector3.Normalize(Mix(Baker.Unpack(a.Tangent), Baker.Unpack(b.Tangent), Baker.Unpack(c.Tangent)));
        // The top byte of the tangent tells whether the picture is mirrored here, which turns this
        // axis round.
        var down = Vector3.Cross(normal, tangent) * (a.Tangent >> 24 == 0 ? -1 : 1);

        var place = Mix(a.Position, b.Position, c.Position);
        var point = place;
        // Walks from the smooth mesh to the true surface along the mesh normal, at most 0.01 a
        // round. A point that ends more than Furthest away has probably missed the surface, so the
        // place on the mesh is used instead.
        for (var round = 0; round < 4; round++)
            point -= normal * Math.Clamp(part.Shape(point), -0.01f, 0.01f);
        if (Vector3.Distance(point, place) > Furthest)
            point = place;
        var fine = Mesher.Normal(part.Shape, point, FineStep);
        var lean = new Vector2(Vector3.Dot(fine, tangent), Vector3.Dot(fine, down));
        // What looks away from the mesh altogether can't be told by leaning.
        if (Vector3.Dot(fine, normal) < 0.1f)
            lean = lean.LengthSquared() > 1e-6f ? Vector2.Normalize(lean) * 0.95f : Vector2.Zero;
        var plain = part.Plain(place);
        // The lean fades to level and the openness to PlainlyOpen as Plain goes to 1.
        lean *= 1 - plain;
        var open = float.Lerp(Openness(point, fine, surroundings), PlainlyOpen, plain);
        // Red is the lowest byte, alpha the highest. No lean gives 0.5, stored as 128, the same as
        // in Flat. Alpha is at least 1, so a carved texel is never 0 and can't be taken for an
        // empty one.
        return Byte(lean.X * 0.5f + 0.5f) | Byte(lean.Y * 0.5f + 0.5f) << 8 | Byte(open * part.Shade(point)) << 16 | Math.Max(1, Byte(part.Gloss(point))) << 24;

        Vector3 Mix(Vector3 one, Vector3 two, Vector3 three) => one * shares.X + two * shares.Y + three * shares.Z;
    }

    private static uint Byte(float share) => (uint)(Math.Clamp(share, 0, 1) * 255 + 0.5f);

    /// <summary>
    /// At each distance the field should be as large as the step if nothing is near; what it lacks
    /// counts as hidden. A value of 0.03 at step 0.06 hides half. Near steps weigh more, about 28
    /// for the first against 5 for the last, and the result never falls below 0.1.
    /// </summary>
    private static float Openness(Vector3 point, Vector3 normal, Field surroundings)
    {
        var (hidden, total) = (0f, 0f);
        foreach (var step in Steps)
        {
            var weight = 1 / (step + 0.03f);
            hidden += Math.Clamp((step - surroundings(point + normal * step)) / step, 0, 1) * weight;
            total += weight;
        }
        return Math.Clamp(1 - hidden / total * 1.1f, 0.1f, 1);
    }

    // Colours run on past the edge of what was carved, or the edge would show from afar.
    private void Spread()
    {
        // Reading from a copy holds the growth to one texel a round; otherwise a colour would run
        // along the whole row in the direction of the loop. The border is skipped so that all four
        // neighbours exist.
        var before = (uint[])texels.Clone();
        for (var y = 1; y < size - 1; y++)
            for (var x = 1; x < size - 1; x++)
            {
                var index = y * size + x;
                if (before[index] != 0)
                    continue;
                foreach (var other in new[] { index - 1, index + 1, index - size, index + size })
                    if (before[other] != 0)
                        texels[index] = before[other];
            }
    }
}
