/*
 * Copies a bitmap into a new texture with mipmaps and returns its id, which the caller must
 * unload.
 */
using Raylib_cs;
using SkiaSharp;

namespace Desktop.Drawing.Figures;

/// <summary>Brings a painted picture onto the graphics card, with smaller copies for when it is seen from afar.</summary>
internal static unsafe class PictureUpload
{
    public static uint Load(SKBitmap picture)
    {
        // The pixels must match the format named below, so other colour types are converted; the
        // copy lives until the upload is done.
        using var readable = picture.ColorType == SKColorType.Rgba8888 ? picture.Copy() : picture.Copy(SKColorType.Rgba8888);
        var texture = Rlgl.LoadTexture((void*)readable.GetPixels(), readable.Width, readable.Height, PixelFormat.UncompressedR8G8B8A8, 1);
        int mipmaps;
        Rlgl.GenTextureMipmaps(texture, readable.Width, readable.Height, PixelFormat.UncompressedR8G8B8A8, &mipmaps);
        // Blends between mipmaps, so they must have been generated first.
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        // Clamping keeps opposite edges from bleeding into each other.
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        return texture;
    }
}
