using System.Numerics;
using Framework.Animation;
using SkiaSharp;

namespace Desktop.Drawing.Figures;

/// <summary>Paints on the skin picture at places of the sculpted head.</summary>
internal sealed class FaceBrush(SKCanvas canvas, int size) : IDisposable
{
    private readonly SKPaint paint = new() { IsAntialias = true };

    /// <summary>A round patch of that radius in world units.</summary>
    public void Blob(SKColor colour, Vector3 place, float radius, float blur)
    {
        Use(colour, SKPaintStyle.Fill, blur);
        var middle = At(place);
        var (across, down) = Scale(place);
        canvas.DrawOval(middle, new SKSize(radius * across, radius * down), paint);
    }

    public void Shape(SKColor colour, float blur, params ReadOnlySpan<(float X, float Y)> corners)
    {
        Use(colour, SKPaintStyle.Fill, blur);
        using var path = Smooth(corners, close: true);
        canvas.DrawPath(path, paint);
    }

    public void Line(SKColor colour, float width, params ReadOnlySpan<(float X, float Y)> points)
    {
        Use(colour, SKPaintStyle.Stroke, 0);
        paint.StrokeWidth = width * 2000;
        paint.StrokeCap = SKStrokeCap.Round;
        using var path = Smooth(points, close: false);
        canvas.DrawPath(path, paint);
    }

    public void Dispose() => paint.Dispose();

    /// <summary>The front of the face is near enough to an upright egg to find the depth of a place on it.</summary>
    private static Vector3 OnFace(float x, float y) => new(x, y, 0.122f * MathF.Sqrt(MathF.Max(0.02f, 1 - x * x / (0.112f * 0.112f))));

    private static (float Across, float Down) Scale(Vector3 place)
    {
        const float step = 0.004f;
        var (here, aside, below) = (FigureMap.OnHead(place), FigureMap.OnHead(place + new Vector3(step, 0, 0)), FigureMap.OnHead(place - new Vector3(0, step, 0)));
        return (MathF.Max(MathF.Abs(aside.X - here.X), 0.004f) / step * 1024, (below.Y - here.Y) / step * 1024);
    }

    private SKPoint At(Vector3 place)
    {
        var map = FigureMap.OnHead(place);
        return new SKPoint(map.X * size, map.Y * size);
    }

    // Corners are rounded off: each becomes the turning point of a curve between the middles of its sides.
    private SKPath Smooth(ReadOnlySpan<(float X, float Y)> corners, bool close)
    {
        var points = new SKPoint[corners.Length];
        for (var index = 0; index < points.Length; index++)
            points[index] = At(OnFace(corners[index].X, corners[index].Y));
        using var path = new SKPathBuilder();
        path.MoveTo(close ? Middle(points[^1], points[0]) : points[0]);
        for (var index = close ? 0 : 1; index < points.Length - (close ? 0 : 1); index++)
            path.QuadTo(points[index], Middle(points[index], points[(index + 1) % points.Length]));
        if (close)
            path.Close();
        else
            path.LineTo(points[^1]);
        return path.Detach();
    }

    private static SKPoint Middle(SKPoint one, SKPoint other) => new((one.X + other.X) / 2, (one.Y + other.Y) / 2);

    private void Use(SKColor colour, SKPaintStyle style, float blur)
    {
        paint.Color = colour;
        paint.Style = style;
        paint.MaskFilter = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur * 2000) : null;
    }
}
