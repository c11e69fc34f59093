using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;

namespace Desktop.Drawing;

/// <summary>
/// A painted picture on its way to the graphics card, with smaller copies for when it is seen from afar. Any thread can
/// make them; a driver without a card takes longer over it than painting did, and holds the game up meanwhile.
/// </summary>
internal sealed unsafe class PictureUpload : IDisposable
{
    private readonly int width;
    private readonly int height;
    private readonly int levels;

    // The picture, then each copy of half its size, down to one pixel. So many megabytes don't wait for a collection.
    private readonly uint* pixels;

    public PictureUpload(SKBitmap picture)
    {
        using var converted = picture.ColorType == SKColorType.Rgba8888 ? null : picture.Copy(SKColorType.Rgba8888);
        (width, height) = (picture.Width, picture.Height);
        levels = BitOperations.Log2((uint)Math.Max(width, height)) + 1;
        var count = Enumerable.Range(0, levels).Sum(level => Side(width, level) * Side(height, level));
        pixels = (uint*)NativeMemory.Alloc((nuint)count, sizeof(uint));
        var rest = new Span<uint>(pixels, count);
        MemoryMarshal.Cast<byte, uint>((converted ?? picture).GetPixelSpan()).CopyTo(rest);
        for (var level = 0; level < levels - 1; level++)
        {
            var (wide, high) = (Side(width, level), Side(height, level));
            Halve(rest, wide, high, rest[(wide * high)..]);
            rest = rest[(wide * high)..];
        }
    }

    public static uint Load(SKBitmap picture)
    {
        using var upload = new PictureUpload(picture);
        return upload.Load();
    }

    /// <summary>Only the thread that draws may call it.</summary>
    public uint Load(bool repeats = false)
    {
        var texture = Rlgl.LoadTexture(pixels, width, height, PixelFormat.UncompressedR8G8B8A8, levels);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        if (repeats)
            return texture;
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        return texture;
    }

    public void Dispose() => NativeMemory.Free(pixels);

    private static int Side(int whole, int level) => Math.Max(1, whole >> level);

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Halve(ReadOnlySpan<uint> large, int wide, int high, Span<uint> small)
    {
        var (across, down, next) = (Side(wide, 1), Side(high, 1), wide > 1 ? 1 : 0);
        for (var row = 0; row < down; row++)
        {
            var upper = large.Slice(2 * row * wide, wide);
            var lower = large.Slice(Math.Min(2 * row + 1, high - 1) * wide, wide);
            for (var column = 0; column < across; column++)
                small[row * across + column] = Mean(upper[2 * column], upper[2 * column + next], lower[2 * column], lower[2 * column + next]);
        }
    }

    /// <summary>Two channels at a time, with a byte between them for the sum to grow into.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static uint Mean(uint a, uint b, uint c, uint d)
    {
        const uint two = 0x00FF00FF, rounding = 0x00020002;
        var even = (a & two) + (b & two) + (c & two) + (d & two) + rounding;
        var odd = ((a >> 8) & two) + ((b >> 8) & two) + ((c >> 8) & two) + ((d >> 8) & two) + rounding;
        return ((even >> 2) & two) | (((odd >> 2) & two) << 8);
    }
}
