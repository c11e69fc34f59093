/*
 * Keeps a colour texture with a framebuffer round it, so that one pass can draw into it and
 * another can read the result. Fit must come before the first use and makes both anew when the
 * size changes, which also changes their names; callers should read the properties again
 * afterwards.
 */
using Raylib_cs;

namespace Desktop.Drawing;

/// <summary>A picture that can be drawn on and read from.</summary>
internal sealed unsafe class PlainSurface : IDisposable
{
    public uint Framebuffer { get; private set; }

    public uint Texture { get; private set; }

    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>Makes it that large, unless it is so already.</summary>
    public void Fit(int width, int height)
    {
        // Dispose leaves Width and Height as they were, so an equal size alone doesn't prove that
        // the surface still exists.
        if ((Width, Height) == (width, height) && Framebuffer != 0)
            return;
        Dispose();
        (Width, Height) = (width, height);
        Texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        Framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(Framebuffer, Texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
    }

    public void Dispose()
    {
        // Zero means that nothing is held, as before the first Fit.
        if (Framebuffer == 0)
            return;
        Rlgl.UnloadFramebuffer(Framebuffer);
        Rlgl.UnloadTexture(Texture);
        Framebuffer = 0;
    }
}
