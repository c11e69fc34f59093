/*
 * Turns a finished mesh into packed vertices and corners for drawing. Bake cuts the mesh along the
 * part's seams, works out a normal and bone weights for each point, and hands them to Paint. Paint
 * splits the points that have more than one texel, then finds the tangents. Normals and weights
 * are indexed by the points of the cut mesh, so the cutting has to come first.
 */
using System.Numerics;
using Framework.Animation;

namespace Sculpt;

/// <summary>Gives each point of a finished mesh what the graphics card needs.</summary>
public static class Baker
{
    // The relief tells the fine shape; the mesh itself is smooth.
    private const float Smoothness = 0.010f;

    /// <param name="normals">None takes them from the triangles.</param>
    public static FigureMesh.Detail Bake(Mesh mesh, Part part, Field? normals)
    {
        foreach (var seam in part.Seams)
            mesh = Slicer.Cut(mesh, seam);
        var flat = normals == null ? FlatNormals(mesh) : null;
        var bare = new (Vector3 Normal, uint Bones, uint Weights)[mesh.Points.Count];
        // Each turn writes only its own slot, but the normals field and part.Carried are called
        // from several threads at once and must bear that.
        Parallel.For(0, bare.Length, index =>
        {
            var point = mesh.Points[index];
            var (bones, weights) = Pack(part.Carried?.Invoke(point) ?? Skinning.Weigh(point, part));
            bare[index] = (flat?[index] ?? Mesher.Normal(normals!, point, Smoothness), bones, weights);
        });
        return Paint(mesh, part, bare);
    }

    // Along a seam a point has several places in the picture, so it becomes several.
    private static FigureMesh.Detail Paint(Mesh mesh, Part part, (Vector3 Normal, uint Bones, uint Weights)[] bare)
    {
        var (sources, texels, corners) = (new List<int>(), new List<Vector2>(), new List<uint>());
        var places = new Dictionary<(int, Vector2), uint>();
        for (var index = 0; index < mesh.Triangles.Count; index += 3)
        {
            var middle = (mesh.Points[mesh.Triangles[index]] + mesh.Points[mesh.Triangles[index + 1]] + mesh.Points[mesh.Triangles[index + 2]]) / 3;
            for (var corner = 0; corner < 3; corner++)
            {
                var source = mesh.Triangles[index + corner];
                var texel = part.Map(mesh.Points[source], middle);
                // One vertex for each pair of point and texel: a point that its triangles map to
                // two texels gets two vertices, both with the normal and weights of their source.
                if (!places.TryGetValue((source, texel), out var place))
                {
                    places[(source, texel)] = place = (uint)sources.Count;
                    sources.Add(source);
                    texels.Add(texel);
                }
                corners.Add(place);
            }
        }

        var points = sources.Select(source => mesh.Points[source]).ToArray();
        var normals = sources.Select(source => bare[source].Normal).ToArray();
        var tangents = Tangents.Find(points, normals, texels, corners);
        return new FigureMesh.Detail(
            [.. sources.Select((source, index) => new FigureVertex(points[index], texels[index], Pack(normals[index], 0), tangents[index], bare[source].Bones, bare[source].Weights))],
            [.. corners]);
    }

    /// <summary>
    /// Each component from −1 to 1 becomes a byte from 0 to 255, and 0 becomes 128. A component
    /// well beyond 1 would spill into the next byte, so pass unit vectors.
    /// </summary>
    public static uint Pack(Vector3 direction, byte fourth)
    {
        var parts = (direction + Vector3.One) * 127.5f;
        return (uint)(parts.X + 0.5f) | (uint)(parts.Y + 0.5f) << 8 | (uint)(parts.Z + 0.5f) << 16 | (uint)fourth << 24;
    }

    public static Vector3 Unpack(uint direction) => new Vector3(direction & 255, direction >> 8 & 255, direction >> 16 & 255) / 127.5f - Vector3.One;

    private static (uint Bones, uint Weights) Pack((Bone Bone, float Weight)[] carried)
    {
        var (bones, weights, left) = (0u, 0u, 255);
        // The first bone comes last and takes what the others leave, so the bytes add up to 255:
        // 0.5, 0.25 and 0.25 become 127, 64 and 64, where rounding all three would give 256. There
        // is room for four bones.
        for (var index = carried.Length - 1; index >= 0; index--)
        {
            var weight = index == 0 ? left : (int)MathF.Round(carried[index].Weight * 255);
            left -= weight;
            bones |= (uint)carried[index].Bone << index * 8;
            weights |= (uint)weight << index * 8;
        }
        return (bones, weights);
    }

    private static Vector3[] FlatNormals(Mesh mesh)
    {
        var normals = new Vector3[mesh.Points.Count];
        for (var index = 0; index < mesh.Triangles.Count; index += 3)
        {
            var (a, b, c) = (mesh.Triangles[index], mesh.Triangles[index + 1], mesh.Triangles[index + 2]);
            // Its length is twice the triangle's area, so larger triangles count for more in the
            // sum at a shared point.
            var normal = Vector3.Cross(mesh.Points[c] - mesh.Points[a], mesh.Points[b] - mesh.Points[a]);
            normals[a] += normal;
            normals[b] += normal;
            normals[c] += normal;
        }
        return [.. normals.Select(Vector3.Normalize)];
    }
}
