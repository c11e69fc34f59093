using Raylib_cs;

namespace Desktop.Drawing.Stadium;

/// <summary>Everybody in the stands, as flat pictures that turn to the camera, sit, clap and jump.</summary>
internal sealed class Crowd : IDisposable
{
    private readonly SceneShader shader = new("crowd.vert", "crowd.frag");
    private readonly Painting people = CrowdPicture.Paint();
    private readonly (GpuMesh Mesh, bool IsFree)[] parts;

    /// <param name="people">By the side where they sit; free are those who have nobody in front of them.</param>
    public Crowd(IEnumerable<(CardMesh<Spectator> People, bool IsFree)> people) =>
        parts = [.. people.Select(static part => (part.People.Upload(new(3), new(4, IsBytes: true), new(4, IsBytes: true)), part.IsFree))];

    /// <param name="view">Who looks.</param>
    /// <param name="state">What they do.</param>
    /// <param name="share">How many of them are drawn, 0 to 1.</param>
    public void Draw(View view, CrowdState state, float share)
    {
        if (parts.Length == 0)
            return;
        shader.Begin(view);
        shader.Set("seconds", state.Seconds);
        shader.Set("excitement", state.Excitement);
        shader.Set("rows", state.Rows);
        shader.Set("share", share);
        shader.SetTexture("people", 0, people.Texture);
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthMask();
        foreach (var (mesh, isFree) in parts)
        {
            if (!view.Sees(mesh.Centre, mesh.Radius))
                continue;
            // Knees and feet are hidden by the row in front.
            shader.Set("cut", isFree ? 0 : 0.36f);
            mesh.Draw();
        }
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        shader.Dispose();
        people.Dispose();
        foreach (var (mesh, _) in parts)
            mesh.Dispose();
    }
}
