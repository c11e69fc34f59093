using Desktop.Screens;
using SkiaSharp;

namespace Desktop.Drawing.Figures;

/// <summary>Paints on a piece of cloth or skin whose width and height both count as 1.</summary>
internal sealed class Brush(SKCanvas canvas) : IDisposable
{
    private readonly SKPaint paint = new() { IsAntialias = true };

    public SKCanvas Canvas => canvas;

    public Brush Fill(string colour) => Fill(0, 0, 1, 1, colour);

    public Brush Fill(float left, float top, float width, float height, string colour)
    {
        Use(colour, SKPaintStyle.Fill);
        canvas.DrawRect(left, top, width, height, paint);
        return this;
    }

    public Brush Disc(string colour, float x, float y, float acrossRadius, float downRadius)
    {
        Use(colour, SKPaintStyle.Fill);
        canvas.DrawOval(x, y, acrossRadius, downRadius, paint);
        return this;
    }

    public Brush Shape(string colour, params ReadOnlySpan<(float X, float Y)> corners) => Draw(colour, SKPaintStyle.Fill, 0, corners, close: true);

    public Brush Line(string colour, float width, params ReadOnlySpan<(float X, float Y)> points) => Draw(colour, SKPaintStyle.Stroke, width, points, close: false);

    /// <summary>From nothing at one height to the full colour at another.</summary>
    public Brush Fade(string colour, float from, float to)
    {
        var full = SKColor.Parse(colour);
        using var shader = SKShader.CreateLinearGradient(new SKPoint(0, from), new SKPoint(0, to), [full.WithAlpha(0), full], SKShaderTileMode.Clamp);
        Use(colour, SKPaintStyle.Fill);
        paint.Shader = shader;
        canvas.DrawRect(0, 0, 1, 1, paint);
        paint.Shader = null;
        return this;
    }

    /// <summary>Letters around a point.</summary>
    /// <param name="text">What to write.</param>
    /// <param name="colour">Of the letters.</param>
    /// <param name="x">Their middle.</param>
    /// <param name="y">Their foot.</param>
    /// <param name="size">Height of a line.</param>
    /// <param name="narrow">How wide the picture shows what is as wide as high.</param>
    /// <param name="widest">Longer words are pressed together.</param>
    public Brush Text(string text, string colour, float x, float y, float size, float narrow, float widest)
    {
        using var font = new SKFont(Fonts.Load("OpenSans_Condensed-ExtraBold"), 100);
        Use(colour, SKPaintStyle.Fill);
        var width = font.MeasureText(text) * size / 100 * narrow;
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size / 100 * narrow * Math.Min(1, widest / width), size / 100);
        canvas.DrawText(text, 0, 0, SKTextAlign.Center, font, paint);
        canvas.Restore();
        return this;
    }

    /// <summary>The same colour, see-through: 0 is nothing of it.</summary>
    public static string Thin(string colour, float share) => $"#{(int)(share * 255):X2}{colour[1..]}";

    public void Dispose() => paint.Dispose();

    private Brush Draw(string colour, SKPaintStyle style, float width, ReadOnlySpan<(float X, float Y)> points, bool close)
    {
        Use(colour, style);
        paint.StrokeWidth = width;
        using var path = new SKPathBuilder();
        path.MoveTo(points[0].X, points[0].Y);
        foreach (var (x, y) in points[1..])
            path.LineTo(x, y);
        if (close)
            path.Close();
        using var drawn = path.Detach();
        canvas.DrawPath(drawn, paint);
        return this;
    }

    private void Use(string colour, SKPaintStyle style) => (paint.Color, paint.Style) = (SKColor.Parse(colour), style);
}
