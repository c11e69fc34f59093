/*
 * Renders the figures that stand in booths into a framebuffer, on a transparent ground and in the
 * light of the plan "studio". Prepare empties the shadow atlas and lets the figure layer fill in
 * for the present blend. Paint then relies on that for the booth it is given: it sets the shared
 * view, draws the shadows, then the figures on a surface of its own, and shows the result on the
 * framebuffer.
 */
using System.Numerics;
using Desktop.Drawing.Figures;
using Desktop.Drawing.Stadium;
using Framework;
using Framework.Graphics;
using Raylib_cs;

namespace Desktop.Drawing;

/// <summary>Paints the figures that screens show. It draws on surfaces of its own, for the last picture of the match may still be needed.</summary>
internal sealed class BoothPainter(Wardrobe wardrobe) : IDisposable
{
    private const int Samples = 4;
    private const float Near = 0.5f;
    private const float Far = 18;

    private readonly FigureLayer figures = new(wardrobe, inBooths: true);
    private readonly ShadowAtlas shadows = new();
    private readonly FrameTarget frame = new();
    private readonly View view = new() { Light = StadiumPlan.Read("studio").Light };

    public void Prepare(World world, float blend)
    {
        shadows.Clear();
        figures.Prepare(world, blend, shadows);
    }

    public void Paint(Booth booth, uint framebuffer)
    {
        var (width, height) = (booth.Target.Width, booth.Target.Height);
        // The field of view is in degrees, hence the factor; the cast keeps the aspect from being
        // cut to a whole number.
        view.Set(booth.Transform.World, Matrix4x4.CreatePerspectiveFieldOfView(booth.FieldOfView * MathF.PI / 180, width / (float)height, Near, Far), height);
        shadows.Draw(view);
        frame.Begin(width, height, Samples);
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.DisableColorBlend();
        // Alpha 0 leaves the ground around the figures see-through.
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        figures.DrawSolid(view);
        Rlgl.EnableColorBlend();
        Rlgl.DisableShader();
        Rlgl.DisableDepthTest();
        frame.Show(framebuffer, 0, 0, width, height);
    }

    public void Forget() => figures.Forget();

    public void Dispose()
    {
        figures.Dispose();
        shadows.Dispose();
        frame.Dispose();
    }
}
