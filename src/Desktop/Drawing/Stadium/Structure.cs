using System.Numerics;
using System.Runtime.InteropServices;
using Framework.Graphics;

namespace Desktop.Drawing.Stadium;

/// <summary>
/// Everything that is built and stands still, sorted by surface and by the side of the ground where it stands, so
/// that a view draws only what it can see.
/// </summary>
internal sealed class Structure
{
    public const int Sectors = 16;

    /// <summary>These shine by themselves.</summary>
    private static readonly HashSet<string> SelfLit = ["boards", "advert stand", "advert sight-screen", "ribbon", "screen", "lamps", "lamplight"];

    private readonly Dictionary<(string Surface, int Sector), MeshBuilder> parts = [];

    public IReadOnlyDictionary<(string Surface, int Sector), MeshBuilder> Parts => parts;

    /// <summary>What keeps light off other things. The lamps of a tower stand apart, and daylight gets between them.</summary>
    public IEnumerable<MeshBuilder> Opaque =>
        parts.Where(static part => !part.Key.Surface.StartsWith("lamp", StringComparison.Ordinal)).Select(static part => part.Value);

    /// <summary>A point given by its way round (degrees, 0 towards +z, 90 towards +x), its distance from the middle and its height.</summary>
    public static Vector3 At(float yaw, float distance, float height)
    {
        var (sin, cos) = MathF.SinCos(yaw * MathF.PI / 180);
        return new Vector3(sin * distance, height, cos * distance);
    }

    /// <summary>Turns the colours of the paint into how it looks in the light where it is.</summary>
    public void Bake(LightBaker baker, SceneLight light) => Parallel.ForEach(parts, part =>
    {
        if (SelfLit.Contains(part.Key.Surface))
            return;
        foreach (ref var vertex in CollectionsMarshal.AsSpan(part.Value.Vertices))
        {
            var paint = MeshBuilder.Unpack(vertex.Colour);
            var albedo = new Vector3(paint.R * paint.R, paint.G * paint.G, paint.B * paint.B);
            var seen = light.OnScreen(albedo * baker.Arriving(vertex.Position, vertex.Normal));
            vertex = vertex with { Colour = MeshBuilder.Pack(new Rgba(seen.X, seen.Y, seen.Z)) };
        }
    });

    public static int SectorOf(Vector3 place) => (int)((MathF.Atan2(place.X, place.Z) / MathF.Tau + 1) * Sectors) % Sectors;

    /// <summary>The part that something at that place belongs to.</summary>
    public MeshBuilder Part(string surface, Vector3 place)
    {
        var key = (surface, SectorOf(place));
        if (!parts.TryGetValue(key, out var part))
            parts[key] = part = new MeshBuilder();
        return part;
    }

    /// <summary>A flat piece; its front is where the corners run counter-clockwise.</summary>
    public void Quad(string surface, Vector3 a, Vector3 b, Vector3 c, Vector3 d, Rgba colour, Vector2 repeat) =>
        Part(surface, (a + c) / 2).Quad(a, b, c, d, colour, repeat);

    /// <summary>A piece of a rounded surface, whose slope is known at each corner.</summary>
    public void Smooth(string surface, ReadOnlySpan<Vector3> corners, Func<Vector3, Vector3> normal, Rgba colour)
    {
        var part = Part(surface, (corners[0] + corners[2]) / 2);
        var first = (uint)part.Vertices.Count;
        foreach (var corner in corners)
            part.Add(corner, normal(corner), new Vector2(corner.X, corner.Z) / 160, colour);
        part.Triangle(first, first + 1, first + 2);
        part.Triangle(first, first + 2, first + 3);
    }

    /// <summary>A plain box, turned by a yaw in degrees, standing on its base.</summary>
    public void Box(string surface, Vector3 middleOfBase, Vector3 size, float yaw, Rgba colour)
    {
        var part = Part(surface, middleOfBase);
        var right = At(yaw + 90, size.X / 2, 0);
        var ahead = At(yaw, size.Z / 2, 0);
        var up = new Vector3(0, size.Y, 0);
        Span<Vector3> corners = [-right - ahead, right - ahead, right + ahead, -right + ahead];
        for (var side = 0; side < 4; side++)
        {
            var (a, b) = (middleOfBase + corners[side], middleOfBase + corners[(side + 1) % 4]);
            part.Quad(a, b, b + up, a + up, colour, new Vector2((b - a).Length(), size.Y));
        }
        part.Quad(middleOfBase + corners[0] + up, middleOfBase + corners[1] + up, middleOfBase + corners[2] + up, middleOfBase + corners[3] + up, colour, new Vector2(size.X, size.Z));
    }

    /// <summary>A straight bar between two points, square across.</summary>
    public void Bar(string surface, Vector3 from, Vector3 to, float thickness, Rgba colour)
    {
        var part = Part(surface, (from + to) / 2);
        var along = Vector3.Normalize(to - from);
        var aside = Vector3.Normalize(Vector3.Cross(along, MathF.Abs(along.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY)) * (thickness / 2);
        var over = Vector3.Cross(aside, along);
        Span<Vector3> corners = [-aside - over, aside - over, aside + over, -aside + over];
        for (var side = 0; side < 4; side++)
        {
            var (a, b) = (corners[side], corners[(side + 1) % 4]);
            part.Quad(from + b, from + a, to + a, to + b, colour, Vector2.One);
        }
    }

    /// <summary>A round body between two points, closed at its ends.</summary>
    public void Tube(string surface, Vector3 from, Vector3 to, float radius, int sides, Rgba colour)
    {
        var part = Part(surface, (from + to) / 2);
        var along = Vector3.Normalize(to - from);
        var aside = Vector3.Normalize(Vector3.Cross(along, Vector3.UnitY));
        var over = Vector3.Cross(aside, along);
        var first = (uint)part.Vertices.Count;
        for (var side = 0; side <= sides; side++)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            var outwards = aside * cos - over * sin;
            part.Add(from, -along, Vector2.Zero, colour);
            part.Add(from + outwards * radius, outwards, Vector2.Zero, colour);
            part.Add(to + outwards * radius, outwards, Vector2.Zero, colour);
            part.Add(to, along, Vector2.Zero, colour);
        }
        part.Grid(first, 4, sides + 1);
    }
}
