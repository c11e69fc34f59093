/*
 * Turns a field, negative inside and positive outside, into triangles. Build samples it on a grid,
 * puts one point in each cell with a change of sign, joins the four cells round each crossed grid
 * edge, and lets Settle draw the points onto the surface. Points must all exist before the
 * joining, which looks them up by cell. The field is called from several threads at once, so it
 * must not depend on shared changing state.
 */
using System.Numerics;

namespace Sculpt;

/// <summary>Lays a mesh over a field: one point in each cell that the surface passes, then moved onto the surface.</summary>
public static class Mesher
{
    /// <summary>
    /// The order matters: a corner's number is X + 2Y + 4Z, and Edges refers to these numbers.
    /// </summary>
    private static readonly (int X, int Y, int Z)[] Corners = [(0, 0, 0), (1, 0, 0), (0, 1, 0), (1, 1, 0), (0, 0, 1), (1, 0, 1), (0, 1, 1), (1, 1, 1)];
    private static readonly (int A, int B)[] Edges = [(0, 1), (2, 3), (4, 5), (6, 7), (0, 2), (1, 3), (4, 6), (5, 7), (0, 4), (1, 5), (2, 6), (3, 7)];

    public static Mesh Build(Field field, Vector3 low, Vector3 high, float cell)
    {
        var size = (high - low) / cell;
        // One sample more for the far end and one for the part of a cell cut off: 2.5 cells get 4
        // samples, which reach 3 cells.
        var (nx, ny, nz) = ((int)size.X + 2, (int)size.Y + 2, (int)size.Z + 2);
        var values = new float[nx * ny * nz];
        Parallel.For(0, nz, z =>
        {
            for (var y = 0; y < ny; y++)
                for (var x = 0; x < nx; x++)
                    values[x + nx * (y + ny * z)] = field(low + new Vector3(x, y, z) * cell);
        });

        var mesh = new Mesh([], []);
        // Cells without a point keep 0, which looks like a real index; Join reads only cells round
        // a crossed edge, and those have a point.
        var pointOf = new int[values.Length];
        Span<float> corner = stackalloc float[8];
        for (var z = 0; z < nz - 1; z++)
            for (var y = 0; y < ny - 1; y++)
                for (var x = 0; x < nx - 1; x++)
                {
                    var index = x + nx * (y + ny * z);
                    for (var i = 0; i < 8; i++)
                        corner[i] = values[index + Corners[i].X + nx * (Corners[i].Y + ny * Corners[i].Z)];
                    if (PointIn(corner) is not { } inside)
                        continue;
                    pointOf[index] = mesh.Points.Count;
                    mesh.Points.Add(low + (new Vector3(x, y, z) + inside) * cell);
                }

        // Starts at 1 because Join looks one cell back. Edges on the border of the grid get no
        // faces, so the box must leave room round the shape or the mesh stays open there.
        for (var z = 1; z < nz - 1; z++)
            for (var y = 1; y < ny - 1; y++)
                for (var x = 1; x < nx - 1; x++)
                {
                    var index = x + nx * (y + ny * z);
                    Join(1, nx, nx * ny);
                    Join(nx, nx * ny, 1);
                    Join(nx * ny, 1, nx);

                    // The three calls turn the axes in a cycle, which keeps the winding alike for
                    // all directions; the sign at the start of the edge then decides which way the
                    // face looks.
                    void Join(int along, int u, int v)
                    {
                        var (here, there) = (values[index] < 0, values[index + along] < 0);
                        if (here == there)
                            return;
                        var (a, b, c, d) = (pointOf[index], pointOf[index - u], pointOf[index - u - v], pointOf[index - v]);
                        mesh.Triangles.AddRange(here ? [a, c, b, a, d, c] : [a, b, c, a, c, d]);
                    }
                }

        Settle(mesh, field, cell);
        return mesh;
    }

    /// <summary>Which way the surface looks at a point.</summary>
    public static Vector3 Normal(Field field, Vector3 point, float step = 0.002f)
    {
        var normal = new Vector3(
            field(point + new Vector3(step, 0, 0)) - field(point - new Vector3(step, 0, 0)),
            field(point + new Vector3(0, step, 0)) - field(point - new Vector3(0, step, 0)),
            field(point + new Vector3(0, 0, step)) - field(point - new Vector3(0, 0, step)));
        // Where the field is level there is no direction to normalise, so up stands in for it.
        return normal.LengthSquared() < 1e-12f ? Vector3.UnitY : Vector3.Normalize(normal);
    }

    private static Vector3? PointIn(ReadOnlySpan<float> corner)
    {
        var (sum, count) = (Vector3.Zero, 0);
        foreach (var (a, b) in Edges)
        {
            if (corner[a] < 0 == corner[b] < 0)
                continue;
            // Where the field would be zero on a straight line: -1 and 3 give 0.25. The signs
            // differ here, so the divisor isn't zero.
            var t = corner[a] / (corner[a] - corner[b]);
            var (from, to) = (Corners[a], Corners[b]);
            sum += Vector3.Lerp(new Vector3(from.X, from.Y, from.Z), new Vector3(to.X, to.Y, to.Z), t);
            count++;
        }
        return count == 0 ? null : sum / count;
    }

    private static void Settle(Mesh mesh, Field field, float cell)
    {
        Parallel.For(0, mesh.Points.Count, index =>
        {
            var point = mesh.Points[index];
            for (var round = 0; round < 3; round++)
            {
                // Takes the field's value as a distance and walks that far against the slope. The
                // limit of half a cell keeps a point from leaping to another part of the surface
                // where the value is a poor measure.
                var move = -field(point) * Normal(field, point);
                point += move.Length() > cell * 0.5f ? Vector3.Normalize(move) * cell * 0.5f : move;
            }
            mesh.Points[index] = point;
        });
    }
}
