using System.Numerics;
using Framework.Animation;

namespace Sculpt;

/// <summary>Something sewn onto a shirt: the shirt's own surface there, a hair above it, with a picture of its own.</summary>
/// <param name="Low">Its lower corner, across and up.</param>
/// <param name="High">Its upper corner.</param>
/// <param name="Side">1 on the chest, -1 on the back.</param>
/// <param name="Place">Where its picture is.</param>
public sealed record Patch(Vector2 Low, Vector2 High, int Side, Vector4 Place)
{
    private const float Lift = 0.004f;

    /// <summary>Name and number.</summary>
    public static readonly Patch Lettering = new(new(-0.185f, 1.40f), new(0.185f, 1.96f), Side: -1, new(0, 0, 1, 1));

    /// <summary>The team's badge, over the heart.</summary>
    public static readonly Patch Badge = new(new(-0.150f, 1.750f), new(-0.070f, 1.846f), Side: 1, FigureMap.Badge);

    public FigureMesh.Detail CutFrom(FigureMesh.Detail shirt)
    {
        var (vertices, corners) = (new List<FigureVertex>(), new List<uint>());
        var places = new Dictionary<uint, uint>();
        for (var index = 0; index < shirt.Corners.Length; index += 3)
        {
            var triangle = shirt.Corners.AsSpan(index, 3).ToArray();
            if (!IsUnder(triangle.Select(corner => shirt.Vertices[corner].Position).ToArray()))
                continue;
            foreach (var corner in triangle)
            {
                if (!places.TryGetValue(corner, out var place))
                {
                    places[corner] = place = (uint)vertices.Count;
                    vertices.Add(Lifted(shirt.Vertices[corner]));
                }
                corners.Add(place);
            }
        }
        return new FigureMesh.Detail([.. vertices], [.. corners]);
    }

    private bool IsUnder(Vector3[] triangle) =>
        triangle.All(corner => corner.Z * Side > 0)
        && triangle.Max(corner => corner.X) > Low.X && triangle.Min(corner => corner.X) < High.X
        && triangle.Max(corner => corner.Y) > Low.Y && triangle.Min(corner => corner.Y) < High.Y;

    // Around its picture everything is clear, so it doesn't matter that triangles reach beyond its edge.
    private FigureVertex Lifted(FigureVertex vertex)
    {
        var normal = new Vector3(vertex.Normal & 255, vertex.Normal >> 8 & 255, vertex.Normal >> 16 & 255) / 127.5f - Vector3.One;
        var across = (vertex.Position.X - Low.X) / (High.X - Low.X);
        return vertex with
        {
            Position = vertex.Position + normal * Lift,
            Texture = new Vector2(
                Place.X + Place.Z * (Side > 0 ? 1 - across : across),
                Place.Y + Place.W * (High.Y - vertex.Position.Y) / (High.Y - Low.Y)),
        };
    }
}
