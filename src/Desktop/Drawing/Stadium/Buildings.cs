using System.Numerics;
using System.Runtime.InteropServices;
using Framework.Graphics;

namespace Desktop.Drawing.Stadium;

/// <summary>What is built, with its light already on it, ready to draw.</summary>
internal sealed class Buildings : IDisposable
{
    /// <summary>These shine by themselves.</summary>
    private static readonly HashSet<string> SelfLit = ["boards", "screen", "lamps", "lamplight"];

    private readonly SceneShader shader = new("built.vert", "built.frag");
    private readonly Surfaces surfaces = new();
    private readonly List<(GpuMesh Mesh, string Surface)> parts = [];

    public Buildings(Structure structure, LightBaker baker, SceneLight light)
    {
        Parallel.ForEach(structure.Parts, part =>
        {
            if (!SelfLit.Contains(part.Key.Surface))
                Bake(part.Value, baker, light);
        });
        foreach (var ((surface, _), mesh) in structure.Parts)
            parts.Add((mesh.Upload(), surface));
        // Most cameras look outwards from the field: what stands further in hides what stands further out.
        parts.Sort(static (one, other) => Away(one.Mesh).CompareTo(Away(other.Mesh)));
    }

    /// <param name="view">Who looks.</param>
    /// <param name="boards">Where the adverts of the boards stand.</param>
    public void Draw(View view, Material boards)
    {
        shader.Begin(view);
        shader.Set("hazeOnScreen", view.Light.OnScreen(view.Light.Haze.Linear));
        foreach (var (mesh, surface) in parts)
        {
            if (!view.Sees(mesh.Centre, mesh.Radius))
                continue;
            shader.Set("move", surface == "boards" ? new Vector4(boards.TextureScale, boards.TextureOffset.X, boards.TextureOffset.Y) : new Vector4(1, 1, 0, 0));
            shader.SetTexture("surface", 0, surfaces.Find(surface).Texture);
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

    private static float Away(GpuMesh mesh) => new Vector2(mesh.Centre.X, mesh.Centre.Z).Length() + mesh.Radius;

    private static void Bake(MeshBuilder mesh, LightBaker baker, SceneLight light)
    {
        foreach (ref var vertex in CollectionsMarshal.AsSpan(mesh.Vertices))
        {
            var paint = MeshBuilder.Unpack(vertex.Colour);
            var albedo = new Vector3(paint.R * paint.R, paint.G * paint.G, paint.B * paint.B);
            var seen = light.OnScreen(albedo * baker.Arriving(vertex.Position, vertex.Normal));
            vertex = vertex with { Colour = MeshBuilder.Pack(new Rgba(seen.X, seen.Y, seen.Z)) };
        }
    }
}
