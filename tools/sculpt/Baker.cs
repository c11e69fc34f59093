using System.Numerics;
using Framework.Animation;

namespace Sculpt;

/// <summary>Gives each point of a finished mesh what the graphics card needs.</summary>
public static class Baker
{
    private static readonly float[] Steps = [0.015f, 0.035f, 0.07f, 0.13f, 0.22f];

    /// <param name="surroundings">Everything that may stand between the surface and the sky.</param>
    public static FigureMesh.Detail Bake(Mesh mesh, Part part, Field? normals, Field surroundings)
    {
        if (part.Seam != null)
            mesh = Slicer.Cut(mesh, part.Seam);
        var flat = normals == null ? FlatNormals(mesh) : null;
        var bare = new FigureVertex[mesh.Points.Count];
        Parallel.For(0, bare.Length, index =>
        {
            var point = mesh.Points[index];
            var normal = flat?[index] ?? Mesher.Normal(normals!, point, 0.004f);
            var (bones, weights) = Pack(Skinning.Weigh(point, part));
            bare[index] = new FigureVertex(point, default, PackNormal(normal, Openness(point, normal, surroundings)), bones, weights);
        });
        return Paint(mesh, part, bare);
    }

    // Along a seam a point has two places in the picture, so it becomes two.
    private static FigureMesh.Detail Paint(Mesh mesh, Part part, FigureVertex[] bare)
    {
        var (vertices, corners) = (new List<FigureVertex>(), new List<uint>());
        var places = new Dictionary<(int, bool), uint>();
        for (var index = 0; index < mesh.Triangles.Count; index += 3)
        {
            var triangle = mesh.Triangles.GetRange(index, 3);
            var middle = triangle.Aggregate(Vector3.Zero, (sum, corner) => sum + mesh.Points[corner]) / 3;
            var isBeyond = part.Seam?.Invoke(middle) > 0;
            foreach (var corner in triangle)
            {
                if (!places.TryGetValue((corner, isBeyond), out var place))
                {
                    places[(corner, isBeyond)] = place = (uint)vertices.Count;
                    vertices.Add(bare[corner] with { Texture = (isBeyond ? part.MapBeyondSeam! : part.Map)(mesh.Points[corner]) });
                }
                corners.Add(place);
            }
        }
        return new FigureMesh.Detail([.. vertices], [.. corners]);
    }

    private static float Openness(Vector3 point, Vector3 normal, Field surroundings)
    {
        var (hidden, total) = (0f, 0f);
        foreach (var step in Steps)
        {
            var free = surroundings(point + normal * step);
            var weight = 1 / (step + 0.02f);
            hidden += Math.Clamp((step - free) / step, 0, 1) * weight;
            total += weight;
        }
        return Math.Clamp(1 - hidden / total * 1.05f, 0.12f, 1);
    }

    private static uint PackNormal(Vector3 normal, float openness)
    {
        var parts = (normal + Vector3.One) * 127.5f;
        return (uint)parts.X | (uint)parts.Y << 8 | (uint)parts.Z << 16 | (uint)(openness * 255) << 24;
    }

    private static (uint Bones, uint Weights) Pack((Bone Bone, float Weight)[] carried)
    {
        var (bones, weights, left) = (0u, 0u, 255);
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
            var normal = Vector3.Cross(mesh.Points[b] - mesh.Points[a], mesh.Points[c] - mesh.Points[a]);
            normals[a] += normal;
            normals[b] += normal;
            normals[c] += normal;
        }
        return [.. normals.Select(Vector3.Normalize)];
    }
}
