/*
 * Splits the triangles of a mesh where a signed field changes sign, and can then drop one side.
 * Cut copies the points, adds one new point for each crossed edge and rebuilds every triangle from
 * its parts on either side. Keep judges a triangle by its middle alone, so it needs the same seam
 * cut first: a triangle astride it would stay or go whole. Both build a new mesh and only read the
 * one they are given.
 */
using System.Numerics;

namespace Sculpt;

/// <summary>Lays an edge of the mesh exactly along a seam, so that colours can change there without a ragged line.</summary>
public static class Slicer
{
    public static Mesh Cut(Mesh mesh, Field seam)
    {
        var result = new Mesh([.. mesh.Points], []);
        var sides = mesh.Points.Select(point => seam(point)).ToList();
        // A point this near counts as lying on the seam. Otherwise an edge could be crossed a hair
        // from its end and leave a sliver of a triangle.
        for (var index = 0; index < sides.Count; index++)
            if (MathF.Abs(sides[index]) < 1e-4f)
                sides[index] = 0;
        var crossings = new Dictionary<(int, int), int>();

        for (var index = 0; index < mesh.Triangles.Count; index += 3)
        {
            var corners = mesh.Triangles.GetRange(index, 3);
            var (inside, outside) = (new List<int>(), new List<int>());
            for (var side = 0; side < 3; side++)
            {
                // Corners go into both lists in their old order, which keeps the winding. With
                // sides -1, 1, 1 the inside gets three corners and the outside four, so one
                // triangle becomes three.
                var (a, b) = (corners[side], corners[(side + 1) % 3]);
                if (sides[a] <= 0)
                    inside.Add(a);
                if (sides[a] >= 0)
                    outside.Add(a);
                if (sides[a] * sides[b] >= 0)
                    continue;
                var crossing = CrossingOf(a, b);
                inside.Add(crossing);
                outside.Add(crossing);
            }
            AddFan(result, inside);
            AddFan(result, outside);
        }
        return result;

        int CrossingOf(int a, int b)
        {
            // The smaller index comes first, so both triangles at an edge find the same point and
            // no gap opens between them.
            var key = (Math.Min(a, b), Math.Max(a, b));
            if (!crossings.TryGetValue(key, out var crossing))
            {
                crossings[key] = crossing = result.Points.Count;
                // The signs differ here, so the divisor is not zero. Sides of -1 and 3 give 0.25,
                // a quarter of the way from a.
                result.Points.Add(Vector3.Lerp(mesh.Points[a], mesh.Points[b], sides[a] / (sides[a] - sides[b])));
            }
            return crossing;
        }
    }

    /// <summary>Drops every triangle on the positive side; the mesh was cut there before.</summary>
    public static Mesh Keep(Mesh mesh, Field seam)
    {
        var result = new Mesh([], []);
        var places = new Dictionary<int, int>();
        for (var index = 0; index < mesh.Triangles.Count; index += 3)
        {
            var corners = mesh.Triangles.GetRange(index, 3);
            if (seam((mesh.Points[corners[0]] + mesh.Points[corners[1]] + mesh.Points[corners[2]]) / 3) > 0)
                continue;
            foreach (var corner in corners)
            {
                if (!places.TryGetValue(corner, out var place))
                {
                    places[corner] = place = result.Points.Count;
                    result.Points.Add(mesh.Points[corner]);
                }
                result.Triangles.Add(place);
            }
        }
        return result;
    }

    /// <summary>
    /// Fewer than three corners add nothing, as when a triangle only touches the seam from the
    /// other side.
    /// </summary>
    private static void AddFan(Mesh mesh, List<int> corners)
    {
        for (var index = 2; index < corners.Count; index++)
            mesh.Triangles.AddRange([corners[0], corners[index - 1], corners[index]]);
    }
}
