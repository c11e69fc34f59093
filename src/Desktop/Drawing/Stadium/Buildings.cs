using System.Numerics;
using System.Runtime.InteropServices;

namespace Desktop.Drawing.Stadium;

/// <summary>What is built, with its light already on it, ready to draw.</summary>
internal sealed class Buildings : IDisposable
{
    /// <summary>Paint holds a quarter of the light, so that sunlit white fits in too.</summary>
    private const float MostLight = 4;

    private readonly SceneShader shader = new("built.vert", "built.frag");
    private readonly Surfaces surfaces = new();
    private readonly List<(GpuMesh Mesh, uint Surface)> parts = [];

    public Buildings(Structure structure, LightBaker baker)
    {
        Parallel.ForEach(structure.Parts.Values, mesh => Bake(mesh, baker));
        foreach (var ((surface, _), mesh) in structure.Parts)
        {
            parts.Add((mesh.Upload(), surfaces.Find(surface).Texture));
        }
    }

    public void Draw(View view)
    {
        shader.Begin(view);
        foreach (var (mesh, surface) in parts)
        {
            if (!view.Sees(mesh.Centre, mesh.Radius))
                continue;
            shader.SetTexture("surface", 0, surface);
            mesh.Draw();
        }
    }

    public void Dispose()
    {
        shader.Dispose();
        surfaces.Dispose();
        foreach (var (mesh, _) in parts)
            mesh.Dispose();
    }

    private static void Bake(MeshBuilder mesh, LightBaker baker)
    {
        foreach (ref var vertex in CollectionsMarshal.AsSpan(mesh.Vertices))
        {
            var light = baker.Arriving(vertex.Position, vertex.Normal) / MostLight;
            vertex = vertex with { Colour = Dim(vertex.Colour, Vector3.SquareRoot(light)) };
        }
    }

    private static uint Dim(uint colour, Vector3 light)
    {
        return Part(0, light.X) | Part(8, light.Y) | Part(16, light.Z) | colour & 0xFF000000;

        uint Part(int shift, float share) => (uint)Math.Min(255, (colour >> shift & 255) * share) << shift;
    }
}
