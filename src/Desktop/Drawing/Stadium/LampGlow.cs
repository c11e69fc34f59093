/*
 * Draws one additive glow per floodlight tower by moving a single two by two sheet, uploaded once,
 * through the uniform middle. Draw ends with alpha blending, depth writes and backface culling
 * switched on, whatever they were before the call.
 */
using Framework.Graphics;
using Raylib_cs;

namespace Desktop.Drawing.Stadium;

/// <summary>The dazzle round the floodlights at night.</summary>
internal sealed class LampGlow : IDisposable
{
    private readonly SceneShader shader = new("glow.vert", "glow.frag");
    private readonly GpuMesh sheet;

    public LampGlow()
    {
        var mesh = new MeshBuilder();
        mesh.Quad(new(-1, -1, 0), new(1, -1, 0), new(1, 1, 0), new(-1, 1, 0), Rgba.White);
        sheet = mesh.Upload();
    }

    public void Draw(View view)
    {
        // First of all: raylib lets go of the shader when the blending changes.
        Rlgl.SetBlendMode(BlendMode.Additive);
        shader.Begin(view);
        Rlgl.DisableBackfaceCulling();
        // Sheets that overlap must add up, and with depth writes a near one would cut off those
        // behind it.
        Rlgl.DisableDepthMask();
        foreach (var yaw in Towers.Yaws)
        {
            if (!view.Sees(Towers.Lamps(yaw), 30))
                continue;
            shader.Set("middle", Towers.Lamps(yaw));
            sheet.Draw();
        }
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        shader.Dispose();
        sheet.Dispose();
    }
}
