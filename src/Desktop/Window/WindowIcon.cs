/*
 * Draws the "program" picture at several sizes, hands them all to Raylib in one call and then
 * frees them.
 */
using Desktop.Screens;
using Raylib_cs;
using SkiaSharp;

namespace Desktop.Window;

/// <summary>The game's own icon on its window, and wherever the system lists it.</summary>
internal static unsafe class WindowIcon
{
    private static readonly int[] Sides = [16, 24, 32, 48, 64, 128];

    public static void Show(PictureStore pictures)
    {
        var icons = Array.ConvertAll(Sides, side => Draw(pictures, side));
        fixed (Image* first = icons)
            Raylib.SetWindowIcons(first, icons.Length);
        Array.ForEach(icons, Raylib.UnloadImage);
    }

    private static Image Draw(PictureStore pictures, int side)
    {
        var icon = Raylib.GenImageColor(side, side, Color.Blank);
        // Raylib's blank image has this same layout, four bytes a pixel with plain alpha, so Skia
        // writes straight into its memory; without a picture it stays transparent.
        pictures.Get("program", side, side)?.ReadPixels(new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Unpremul), (nint)icon.Data);
        return icon;
    }
}
