using System.Numerics;
using Raylib_cs;

namespace Desktop.Drawing;

/// <summary>
/// What lies behind the field, drawn small and out of focus, as a long lens shows it. It costs a fraction of the
/// whole, and whoever stands on the field stands out.
/// </summary>
internal sealed class FarPicture : IDisposable
{
    /// <summary>Lenses wider than this, in degrees, have everything in focus.</summary>
    private const float WidestLens = 42;

    private readonly SceneShader blur = new("whole.vert", "blur.frag");
    private readonly SceneShader copy = new("whole.vert", "picture.frag");
    private readonly uint triangle = Rlgl.LoadVertexArray();
    private readonly FrameTarget smoothed = new();
    private readonly PlainSurface sharp = new();
    private readonly PlainSurface soft = new();

    public static bool Suits(float fieldOfView) => fieldOfView < WidestLens;

    public void Begin(int width, int height, int samples)
    {
        sharp.Fit(width / 2, height / 2);
        soft.Fit(width / 2, height / 2);
        smoothed.Begin(width / 2, height / 2, samples);
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.DisableColorBlend();
        Rlgl.ClearColor(0, 0, 0, 255);
        Rlgl.ClearScreenBuffers();
    }

    public void End(View view, float fieldOfView)
    {
        smoothed.Show(sharp.Framebuffer, 0, 0, sharp.Width, sharp.Height);
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        Rlgl.EnableFramebuffer(soft.Framebuffer);
        Rlgl.Viewport(0, 0, soft.Width, soft.Height);
        blur.Begin(view);
        blur.SetTexture("picture", 0, sharp.Texture);
        // In parts of the picture's height; the longer the lens, the softer what is far.
        var radius = 0.0035f * view.Light.Defocus * MathF.Min(3, WidestLens / fieldOfView - 0.85f);
        blur.Set("radius", new Vector2(radius * sharp.Height / sharp.Width, radius));
        DrawTriangle();
    }

    /// <summary>Fills the present surface with it.</summary>
    public void Show(View view)
    {
        Rlgl.DisableDepthTest();
        copy.Begin(view);
        copy.SetTexture("picture", 0, soft.Texture);
        DrawTriangle();
        Rlgl.EnableDepthTest();
    }

    public void Dispose()
    {
        blur.Dispose();
        copy.Dispose();
        Rlgl.UnloadVertexArray(triangle);
        smoothed.Dispose();
        sharp.Dispose();
        soft.Dispose();
    }

    private void DrawTriangle()
    {
        Rlgl.EnableVertexArray(triangle);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.DisableVertexArray();
    }
}
