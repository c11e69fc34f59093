using System.Numerics;
using Framework;
using Framework.Graphics;

namespace Desktop.Drawing.Stadium;

/// <summary>What is built, with its light already on it, ready to draw.</summary>
internal sealed class Buildings : IDisposable
{
    private static readonly Material Still = new();

    private readonly SceneShader shader = new("built.vert", "built.frag");
    private readonly Surfaces surfaces;
    private readonly List<(GpuMesh Mesh, string Surface)> parts = [];

    public Buildings(Structure structure, string title)
    {
        surfaces = new Surfaces(title);
        foreach (var ((surface, _), mesh) in structure.Parts)
            parts.Add((mesh.Upload(), surface));
        // Most cameras look outwards from the field: what stands further in hides what stands further out.
        parts.Sort(static (one, other) => Away(one.Mesh).CompareTo(Away(other.Mesh)));
    }

    public void Draw(View view)
    {
        shader.Begin(view);
        shader.Set("hazeOnScreen", view.Light.OnScreen(view.Light.Haze.Linear));
        foreach (var (mesh, surface) in parts)
        {
            if (!view.Sees(mesh.Centre, mesh.Radius))
                continue;
            // The game rolls its adverts through the materials that are named like their surfaces.
            var isSlot = surface.StartsWith(AdvertPicture.Slot, StringComparison.Ordinal);
            var material = isSlot || surface == "boards" ? World.Current.Drawn.SharedMaterial(surface) : Still;
            shader.Set("move", new Vector4(material.TextureScale, material.TextureOffset.X, material.TextureOffset.Y));
            shader.SetTexture("surface", 0, (isSlot ? surfaces.FindAdvert(material.Texture) : surfaces.Find(surface)).Texture);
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
