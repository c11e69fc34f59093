using System.Numerics;
using Framework.Graphics;

namespace Desktop.Drawing.Stadium;

/// <summary>What is built, with its light already on it, ready to draw.</summary>
internal sealed class Buildings : IDisposable
{
    private readonly SceneShader shader = new("built.vert", "built.frag");
    private readonly Surfaces surfaces = new();
    private readonly List<(GpuMesh Mesh, string Surface)> parts = [];

    public Buildings(Structure structure)
    {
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
}
