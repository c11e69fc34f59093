/*
 * Uploads ready-made card meshes once and draws those in view, relying on the order of the cards
 * inside each mesh.
 */
using Raylib_cs;

namespace Desktop.Drawing.Stadium;

/// <summary>All the trees round the ground, each a flat picture that shows the side one looks at.</summary>
internal sealed class Trees(IEnumerable<CardMesh<TreeCard>> trees, SceneLight light) : IDisposable
{
    private readonly SceneShader shader = new("tree.vert", "tree.frag");
    private readonly Painting picture = TreePicture.Paint(light);
    /// <summary>
    /// The layout must match the fields of TreeCard in order: three floats, two floats, four bytes.
    /// </summary>
    private readonly GpuMesh[] parts = [.. trees.Select(static part => part.Upload(new(3), new(2), new(4, IsBytes: true)))];

    public void Draw(View view)
    {
        shader.Begin(view);
        shader.Set("hazeOnScreen", view.Light.OnScreen(view.Light.Haze.Linear));
        shader.SetTexture("picture", 0, picture.Texture);
        Rlgl.DisableBackfaceCulling();
        // Cards test depth but don't write it, so later cards cover earlier ones; it must be
        // switched on again for what follows.
        Rlgl.DisableDepthMask();
        foreach (var part in parts)
            if (view.Sees(part.Centre, part.Radius))
                part.Draw();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        shader.Dispose();
        picture.Dispose();
        foreach (var part in parts)
            part.Dispose();
    }
}
