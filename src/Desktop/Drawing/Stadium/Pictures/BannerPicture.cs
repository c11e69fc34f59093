/*
 * Paints the club's banner into a bitmap and loads it as a texture. The canvas is turned over
 * before anything is drawn, so the drawing methods can count y down from the top of the cloth. The
 * folds come after the name because they are translucent shade that has to darken writing and
 * cloth alike.
 */
using Desktop.Screens;
using SkiaSharp;

namespace Desktop.Drawing.Stadium;

/// <summary>The club's canvas behind the batsman. He is seen against its lower part: lighter than his kit, darker than his bat.</summary>
internal static class BannerPicture
{
    private const int Width = 1024;
    private const int Height = 448;

    private static readonly SKColor Cloth = new(22, 44, 82);
    private static readonly SKColor Screen = new(118, 156, 178);
    private static readonly SKColor Cream = new(244, 234, 208);
    private static readonly SKColor Saffron = new(255, 158, 27);

    public static Painting Paint()
    {
        using var bitmap = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        using (var canvas = new SKCanvas(bitmap))
        {
            // Pictures on walls begin at the bottom.
            canvas.Translate(0, Height);
            // Together with the shift, y lands on row 448 - y: the writing's baseline at 140 ends
            // up on row 308.
            canvas.Scale(1, -1);
            canvas.Clear(Cloth);
            DrawName(canvas);
            DrawFolds(canvas);
        }
        return Painting.Load(bitmap);
    }

    private static void DrawName(SKCanvas canvas)
    {
        const float line = 140;
        const float seam = 178;
        using var paint = new SKPaint { IsAntialias = true, Color = Saffron };
        canvas.DrawRect(0, 0, Width, 14, paint);
        canvas.DrawRect(0, seam - 6, Width, 6, paint);
        canvas.DrawRect(60, line - 26, 130, 5, paint);
        canvas.DrawRect(Width - 190, line - 26, 130, 5, paint);
        paint.Color = Screen;
        // Covers the cloth from the seam down, 270 of the 448 rows, so the name has to stay above
        // 178.
        canvas.DrawRect(0, seam, Width, Height - seam, paint);
        using var font = new SKFont(Fonts.Load("OpenSans_Condensed-ExtraBold"), 60);
        paint.Color = Cream;
        canvas.DrawText("TARNWICK CRICKET CLUB", Width / 2f, line, SKTextAlign.Center, font, paint);
    }

    private static void DrawFolds(SKCanvas canvas)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 9);
        using var paint = new SKPaint { IsAntialias = true, MaskFilter = blur, Color = new SKColor(4, 8, 20, 34) };
        // Folds stand about 114 apart, each pushed up to 26 aside so that they don't look ruled.
        // The ovals reach from 0 to 717, past the lower edge, so they taper at the top and not at
        // the bottom.
        for (var fold = 0; fold < 9; fold++)
            canvas.DrawOval((fold + 0.5f) * Width / 9 + 26 * MathF.Sin(fold * 2.4f), Height * 0.8f, 13, Height * 0.8f, paint);
    }
}
