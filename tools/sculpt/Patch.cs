/*
 * Copies the triangles of a piece that lie under a rectangle of its picture, and lifts them along
 * their normals. Cut tests each triangle with IsUnder and shares copied vertices through a
 * dictionary from old index to new. The copies keep their texture coordinates, so they still refer
 * to the piece's own picture.
 */
using System.Numerics;
using Framework.Animation;

namespace Sculpt;

/// <summary>Something printed on a piece: the piece's own surface there, a hair above it, so that it folds along.</summary>
public static class Patch
{
    private const float Lift = 0.003f;

    /// <param name="place">Where on the picture of the piece.</param>
    public static FigureMesh.Detail Cut(FigureMesh.Detail piece, Vector4 place)
    {
        var (vertices, corners) = (new List<FigureVertex>(), new List<uint>());
        var places = new Dictionary<uint, uint>();
        for (var index = 0; index < piece.Corners.Length; index += 3)
        {
            var triangle = piece.Corners[index..(index + 3)];
            if (!IsUnder(triangle.Select(corner => piece.Vertices[corner].Texture).ToArray(), place))
                continue;
            foreach (var corner in triangle)
            {
                if (!places.TryGetValue(corner, out var copy))
                {
                    places[corner] = copy = (uint)vertices.Count;
                    var vertex = piece.Vertices[corner];
                    vertices.Add(vertex with { Position = vertex.Position + Baker.Unpack(vertex.Normal) * Lift });
                }
                corners.Add(copy);
            }
        }
        return new FigureMesh.Detail([.. vertices], [.. corners]);
    }

    /// <summary>
    /// X and Y of the place are its lowest corner, Z and W its width and height. Only the
    /// triangle's bounding box is compared, so a slanted one just beside a corner may be taken too;
    /// merely touching an edge doesn't count.
    /// </summary>
    private static bool IsUnder(Vector2[] triangle, Vector4 place) =>
        triangle.Max(corner => corner.X) > place.X && triangle.Min(corner => corner.X) < place.X + place.Z
        && triangle.Max(corner => corner.Y) > place.Y && triangle.Min(corner => corner.Y) < place.Y + place.W;
}
