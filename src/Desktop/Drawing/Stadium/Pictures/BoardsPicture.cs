/*
 * Paints all boards into one texture, a strip of 2048 by 192 for each advert. Every strip gets its
 * own shift, flip and clip, undone before the next one, so Draw can work as if its strip were the
 * whole canvas, with y downwards.
 */
using Desktop.Screens;
using Game.Data;
using SkiaSharp;

namespace Desktop.Drawing.Stadium;

/// <summary>The adverts of the boards round the rope, eight above each other, all of them for things nobody can buy.</summary>
internal static class BoardsPicture
{
    private const int Adverts = 8;
    private const int Width = 2048;
    private const int Height = 192;
    private const int MarkSize = 138;

    /// <summary>Between the writing and the ends of its board.</summary>
    private const int Air = 60;

    public static Painting Paint()
    {
        var sponsors = StaticGameData.Instance.Sponsors;
        using var marks = new PictureStore();
        using var bitmap = new SKBitmap(new SKImageInfo(Width, Height * Adverts, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Black);
            // Sponsors repeat when there are fewer than eight: three of them give 0, 1, 2, 0, 1,
            // 2, 0, 1. With none the loop doesn't start, which avoids a remainder by zero and
            // leaves the picture black.
            for (var row = 0; row < Adverts && sponsors.Count > 0; row++)
            {
                canvas.Save();
                // Pictures on walls begin at the bottom.
                canvas.Translate(0, (row + 1) * Height);
                canvas.Scale(1, -1);
                // Draw fills its ground with DrawColor, which covers the whole clip; without this
                // it would paint over the other strips.
                canvas.ClipRect(new SKRect(0, 0, Width, Height));
                Draw(canvas, sponsors[row % sponsors.Count], marks);
                canvas.Restore();
            }
        }
        return Painting.Load(bitmap);
    }

    private static void Draw(SKCanvas canvas, Sponsor sponsor, PictureStore marks)
    {
        canvas.DrawColor(SKColor.Parse(sponsor.Ground));
        using var ink = new SKPaint { IsAntialias = true, Color = SKColor.Parse(sponsor.Ink) };
        using var large = new SKFont(Fonts.Load("OpenSans_Condensed-ExtraBold"), Height * 0.92f);
        using var small = new SKFont(Fonts.Load("OpenSans_Condensed-Bold") ?? Fonts.Load("OpenSans_Condensed-ExtraBold"), Height * 0.36f);

        var width = Height + 30 + large.MeasureText(sponsor.Name) + 50 + small.MeasureText(sponsor.Line);
        // Long adverts shrink about the middle and short ones aren't enlarged. A layout 2410 wide
        // gets 1928 / 2410 = 0.8; its x is -181, which lands at 1024 - 1205 * 0.8 = 60, just the
        // air wanted.
        var scale = MathF.Min(1, (Width - 2 * Air) / width);
        canvas.Scale(scale, scale, Width / 2f, Height / 2f);
        var x = (Width - width) / 2;
        // The square for the mark is part of the width even when there is no mark, so the name
        // stays in its place.
        if (marks.Get(sponsor.Mark, MarkSize, MarkSize) is { } mark)
            canvas.DrawImage(mark, x + (Height - MarkSize) / 2f, (Height - MarkSize) / 2f, SKSamplingOptions.Default);
        canvas.DrawText(sponsor.Name, x + Height + 30, Height * 0.82f, SKTextAlign.Left, large, ink);
        canvas.DrawText(sponsor.Line, x + width, Height * 0.62f, SKTextAlign.Right, small, ink);
    }
}
