using SkiaSharp;
using Topten.RichTextKit;

namespace Desktop.Screens;

/// <summary>A text with its letters in place, ready to be drawn in any colour.</summary>
internal sealed class ShapedText : IDisposable
{
    private readonly List<(SKTextBlob Letters, float LineWidth, SKColor Colour)> runs = [];

    public ShapedText(TextBlock block)
    {
        Width = block.MeasuredWidth;
        Height = block.MeasuredHeight;
        using var builder = new SKTextBlobBuilder();
        foreach (var line in block.Lines)
        {
            var width = line.Runs.Where(static run => run.RunKind == FontRunKind.Normal).Sum(static run => run.Width);
            foreach (var run in line.Runs)
                if (run.Glyphs.Length > 0)
                    runs.Add((Letters(builder, run), width, run.Style.TextColor));
        }
    }

    public float Width { get; }

    public float Height { get; }

    /// <summary>When it was last drawn or measured, so that texts nobody shows any more can go.</summary>
    public long UsedAt { get; set; }

    /// <param name="share">How much of the room beside a line lies to its left: 0, a half or 1.</param>
    public void Draw(SKCanvas canvas, float x, float y, float room, float share, SKPaint paint, bool coloursSpans = false)
    {
        var usual = paint.ColorF;
        foreach (var (letters, width, colour) in runs)
        {
            paint.ColorF = coloursSpans && colour != SKColor.Empty ? ((SKColorF)colour).WithAlpha(usual.Alpha) : usual;
            canvas.DrawText(letters, x + (room - width) * share, y, paint);
        }
    }

    public void Dispose()
    {
        foreach (var (letters, _, _) in runs)
            letters.Dispose();
    }

    private static SKTextBlob Letters(SKTextBlobBuilder builder, FontRun run)
    {
        using var font = new SKFont(run.Typeface, run.Style.FontSize)
        {
            Subpixel = true,
            LinearMetrics = true,
            Hinting = SKFontHinting.None,
            Edging = SKFontEdging.Antialias,
        };
        var glyphs = run.Glyphs;
        var places = run.GlyphPositions;
        builder.AddPositionedRun(
            glyphs.Underlying.AsSpan(glyphs.Start, glyphs.Length),
            font,
            places.Underlying.AsSpan(places.Start, places.Length));
        return builder.Build()!;
    }
}
