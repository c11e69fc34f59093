/*
 * Copies the triangles on the back of a shirt into a mesh of their own, pushed out along their
 * normals so that the copy lies above the cloth. Cut picks the triangles through IsOnPatch and
 * renumbers their corners, and Lifted moves each vertex and gives it a new place in the picture.
 * The shirt itself is only read.
 */
using System.Numerics;
using Framework.Animation;

namespace Sculpt;

/// <summary>The patch on the back of a shirt that carries name and number: the shirt's own surface, a hair above it.</summary>
public static class Lettering
{
    private const float Lift = 0.004f;

    // The patch, seen from behind.
    private static readonly Vector2 Low = new(-0.185f, 1.40f);
    private static readonly Vector2 High = new(0.185f, 1.96f);

    public static FigureMesh.Detail Cut(FigureMesh.Detail shirt)
    {
        var (vertices, corners) = (new List<FigureVertex>(), new List<uint>());
        var places = new Dictionary<uint, uint>();
        for (var index = 0; index < shirt.Corners.Length; index += 3)
        {
            var triangle = shirt.Corners.AsSpan(index, 3).ToArray();
            // One corner on the patch is enough, so the copy reaches a little past the rectangle;
            // a single corner in front of the middle drops the triangle.
            if (!triangle.Any(corner => IsOnPatch(shirt.Vertices[corner])) || triangle.Any(corner => shirt.Vertices[corner].Position.Z > 0))
                continue;
            foreach (var corner in triangle)
            {
                if (!places.TryGetValue(corner, out var place))
                {
                    // The count is taken before the vertex is added, so it is the new vertex's
                    // index.
                    places[corner] = place = (uint)vertices.Count;
                    vertices.Add(Lifted(shirt.Vertices[corner]));
                }
                corners.Add(place);
            }
        }
        return new FigureMesh.Detail([.. vertices], [.. corners]);
    }

    private static bool IsOnPatch(FigureVertex vertex) =>
        vertex.Position.Z < -0.02f && vertex.Position.X > Low.X && vertex.Position.X < High.X && vertex.Position.Y > Low.Y && vertex.Position.Y < High.Y;

    private static FigureVertex Lifted(FigureVertex vertex)
    {
        // Each byte from 0 to 255 becomes a component from -1 to 1.
        var normal = new Vector3(vertex.Normal & 255, vertex.Normal >> 8 & 255, vertex.Normal >> 16 & 255) / 127.5f - Vector3.One;
        var place = vertex.Position;
        // Height is turned over, so the top edge is 0: a vertex at (0, 1.68) lands on (0.5, 0.5).
        // Corners outside the rectangle fall outside 0 to 1.
        return vertex with
        {
            Position = place + normal * Lift,
            Texture = new Vector2((place.X - Low.X) / (High.X - Low.X), (High.Y - place.Y) / (High.Y - Low.Y)),
        };
    }
}
