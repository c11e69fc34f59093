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
    private Surface sharp;
    private Surface soft;

    public static bool Suits(float fieldOfView) => fieldOfView < WidestLens;

    public void Begin(int width, int height, int samples)
    {
        Fit(ref sharp, width / 2, height / 2);
        Fit(ref soft, width / 2, height / 2);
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
        var radius = 0.0035f * MathF.Min(3, WidestLens / fieldOfView - 0.85f);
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
        sharp.Free();
        soft.Free();
    }

    private void DrawTriangle()
    {
        Rlgl.EnableVertexArray(triangle);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.DisableVertexArray();
    }

    private static void Fit(ref Surface surface, int width, int height)
    {
        if (surface.Width == width && surface.Height == height)
            return;
        surface.Free();
        surface = Surface.Make(width, height);
    }

    private readonly unsafe record struct Surface(uint Framebuffer, uint Texture, int Width, int Height)
    {
        public static Surface Make(int width, int height)
        {
            var texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
            Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
            Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
            Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
            Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
            var framebuffer = Rlgl.LoadFramebuffer();
            Rlgl.FramebufferAttach(framebuffer, texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
            return new Surface(framebuffer, texture, width, height);
        }

        public void Free()
        {
            if (Framebuffer == 0)
                return;
            Rlgl.UnloadFramebuffer(Framebuffer);
            Rlgl.UnloadTexture(Texture);
        }
    }
}
