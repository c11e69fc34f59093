using System.Numerics;
using System.Runtime.InteropServices;
using Framework.Graphics;

namespace Desktop.Drawing;

/// <summary>Collects corners and triangles until they are uploaded. Corners run counter-clockwise as seen from the front.</summary>
public sealed class MeshBuilder
{
    private readonly List<SceneVertex> vertices = [];
    private readonly List<uint> corners = [];

    public List<SceneVertex> Vertices => vertices;

    public List<uint> Corners => corners;

    public uint Add(Vector3 position, Vector3 normal, Vector2 texture, Rgba colour)
    {
        vertices.Add(new SceneVertex(position, normal, texture, Pack(colour)));
        return (uint)vertices.Count - 1;
    }

    public void Triangle(uint a, uint b, uint c)
    {
        corners.Add(a);
        corners.Add(b);
        corners.Add(c);
    }

    /// <summary>A flat piece with four corners; its front is where they run counter-clockwise.</summary>
    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Rgba colour) => Quad(a, b, c, d, colour, Vector2.One);

    /// <summary>Shows a picture that often, across and up.</summary>
    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Rgba colour, Vector2 repeat) => Quad(a, b, c, d, colour, Vector2.Zero, repeat);

    /// <summary>Shows a part of a picture: <paramref name="low"/> is at the first corner, <paramref name="high"/> across from it.</summary>
    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Rgba colour, Vector2 low, Vector2 high)
    {
        // In a left-handed world the cross product of such a round points to the back.
        var normal = Vector3.Normalize(Vector3.Cross(c - a, b - a));
        var first = Add(a, normal, low, colour);
        Add(b, normal, new Vector2(high.X, low.Y), colour);
        Add(c, normal, high, colour);
        Add(d, normal, new Vector2(low.X, high.Y), colour);
        Triangle(first, first + 1, first + 2);
        Triangle(first, first + 2, first + 3);
    }

    /// <summary>A coarse body in the shape of an egg.</summary>
    public void Crown(Vector3 middle, float width, float height, Rgba colour)
    {
        const int sides = 7;
        const int rings = 5;
        var first = (uint)vertices.Count;
        for (var side = 0; side <= sides; side++)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            for (var ring = 0; ring < rings; ring++)
            {
                var (flat, up) = MathF.SinCos(ring * MathF.PI / (rings - 1));
                var outwards = new Vector3(sin * flat, -up, cos * flat);
                Add(middle + outwards * new Vector3(width, height, width), outwards, Vector2.Zero, colour);
            }
        }
        Grid(first, rings, sides + 1);
    }

    /// <summary>Turns a profile of (distance from the axis, height) points round the y axis.</summary>
    public void Lathe(ReadOnlySpan<Vector2> profile, int sides, Rgba colour, Vector3 foot = default)
    {
        var first = (uint)vertices.Count;
        for (var side = 0; side <= sides; side++)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            for (var ring = 0; ring < profile.Length; ring++)
            {
                var along = profile[Math.Min(ring + 1, profile.Length - 1)] - profile[Math.Max(ring - 1, 0)];
                var out2 = Vector2.Normalize(new Vector2(along.Y, -along.X));
                Add(
                    foot + new Vector3(profile[ring].X * sin, profile[ring].Y, profile[ring].X * cos),
                    new Vector3(out2.X * sin, out2.Y, out2.X * cos),
                    new Vector2(side / (float)sides, ring / (profile.Length - 1f)),
                    colour);
            }
        }
        Grid(first, profile.Length, sides + 1);
    }

    /// <summary>Joins rows of corners that lie one after the other; the next row is to the left of the one before.</summary>
    public void Grid(uint first, int inRow, int rows)
    {
        for (var row = 0; row + 1 < rows; row++)
        {
            for (var place = 0; place + 1 < inRow; place++)
            {
                var corner = first + (uint)(row * inRow + place);
                var next = corner + (uint)inRow;
                Triangle(corner, corner + 1, next + 1);
                Triangle(corner, next + 1, next);
            }
        }
    }

    private (Vector3 Centre, float Radius) Bounds()
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var vertex in vertices)
            (low, high) = (Vector3.Min(low, vertex.Position), Vector3.Max(high, vertex.Position));
        return ((low + high) / 2, (high - low).Length() / 2);
    }

    public GpuMesh Upload()
    {
        var mesh = GpuMesh.Upload<SceneVertex>(CollectionsMarshal.AsSpan(vertices), CollectionsMarshal.AsSpan(corners), SceneVertex.Parts);
        (mesh.Centre, mesh.Radius) = Bounds();
        return mesh;
    }

    public static Rgba Unpack(uint colour) =>
        new((colour & 255) / 255f, (colour >> 8 & 255) / 255f, (colour >> 16 & 255) / 255f, (colour >> 24) / 255f);

    public static uint Pack(Rgba colour) =>
        Byte(colour.R) | Byte(colour.G) << 8 | Byte(colour.B) << 16 | Byte(colour.A) << 24;

    private static uint Byte(float part) => (uint)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
}
