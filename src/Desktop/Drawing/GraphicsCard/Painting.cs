using Raylib_cs;
using SkiaSharp;

namespace Desktop.Drawing;

/// <summary>A picture that a shader painted once, with all its smaller copies.</summary>
public sealed unsafe class Painting : IDisposable
{
    private Painting(uint texture) => Texture = texture;

    public uint Texture { get; }

    /// <param name="fragment">File name of the fragment shader that paints.</param>
    /// <param name="width">In pixels.</param>
    /// <param name="height">In pixels.</param>
    /// <param name="light">For painters that work with light.</param>
    /// <param name="set">Tells the shader what it needs to know.</param>
    public static Painting Paint(string fragment, int width, int height, View light, Action<SceneShader> set)
    {
        using var shader = new SceneShader("whole.vert", fragment);
        return Draw(width, height, () =>
        {
            var array = Rlgl.LoadVertexArray();
            Rlgl.DisableDepthTest();
            shader.Begin(light);
            set(shader);
            Rlgl.EnableVertexArray(array);
            Rlgl.DrawVertexArray(0, 3);
            Rlgl.DisableVertexArray();
            Rlgl.UnloadVertexArray(array);
        });
    }

    /// <summary>Keeps what is drawn meanwhile.</summary>
    public static Painting Draw(int width, int height, Action draw)
    {
        var texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        var framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(framebuffer, texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.FramebufferAttach(framebuffer, Rlgl.LoadTextureDepth(width, height, true), FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);

        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableFramebuffer(framebuffer);
        Rlgl.Viewport(0, 0, width, height);
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
        draw();
        Rlgl.DisableShader();
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

        // Unloading a framebuffer takes only its depth with it; the painting stays.
        Rlgl.UnloadFramebuffer(framebuffer);
        return Finish(texture, width, height);
    }

    public static Painting Load(SKBitmap picture)
    {
        using var upload = new PictureUpload(picture);
        return new Painting(upload.Load(repeats: true));
    }

    /// <summary>A picture from memory, four bytes a pixel.</summary>
    public static Painting Load(ReadOnlySpan<byte> pixels, int width, int height)
    {
        fixed (byte* first = pixels)
            return Finish(Rlgl.LoadTexture(first, width, height, PixelFormat.UncompressedR8G8B8A8, 1), width, height);
    }

    public void Dispose() => Rlgl.UnloadTexture(Texture);

    private static Painting Finish(uint texture, int width, int height)
    {
        int copies;
        Rlgl.GenTextureMipmaps(texture, width, height, PixelFormat.UncompressedR8G8B8A8, &copies);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        return new Painting(texture);
    }
}
