using System.Numerics;
using Raylib_cs;

namespace Desktop.Drawing;

/// <summary>
/// What lies behind the field, drawn for itself. As a long lens shows it, it is small and out of focus: that costs a
/// fraction of the whole, and whoever stands on the field stands out. In focus it has its full size, but edges that
/// aren't smoothed, since so many people would be too dear with them.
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
    private readonly FrameTarget plain = new();
    private readonly PlainSurface whole = new();
    private bool isInFocus;

    public static bool Suits(float fieldOfView) => fieldOfView < WidestLens;

    public void Begin(int width, int height, int samples)
    {
        sharp.Fit(width / 2, height / 2);
        soft.Fit(width / 2, height / 2);
        smoothed.Begin(width / 2, height / 2, samples);
        Clear();
    }

    public void BeginInFocus(int width, int height)
    {
        whole.Fit(width, height);
        plain.Begin(width, height, samples: 0);
        Clear();
    }

    public void EndInFocus()
    {
        plain.Show(whole.Framebuffer, 0, 0, whole.Width, whole.Height);
        isInFocus = true;
    }

    public void End(View view, float fieldOfView)
    {
        isInFocus = false;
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
        copy.SetTexture("picture", 0, (isInFocus ? whole : soft).Texture);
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
        plain.Dispose();
        whole.Dispose();
    }

    private static void Clear()
    {
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.DisableColorBlend();
        Rlgl.ClearColor(0, 0, 0, 255);
        Rlgl.ClearScreenBuffers();
    }

    private void DrawTriangle()
    {
        Rlgl.EnableVertexArray(triangle);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.DisableVertexArray();
    }
}
