using System.Numerics;
using Framework.Animation;
using SkiaSharp;

namespace Desktop.Drawing.Figures;

/// <summary>Paints on the skin picture at places of the sculpted head, given in world units: to his right and up.</summary>
internal sealed class FaceBrush(SKCanvas canvas, int size) : IDisposable
{
    private readonly SKPaint paint = new() { IsAntialias = true };

    /// <summary>Of the picture's pixels, how many cover one world unit of the face.</summary>
    public float PixelsPerUnit { get; } = (FigureMap.OnHead(new Vector3(0, 2.25f, 0.12f)).Y - FigureMap.OnHead(new Vector3(0, 2.26f, 0.12f)).Y) * size * 100;

    /// <summary>A round patch; the same on the other side of the face when it lies aside.</summary>
    public void Blob(SKColor colour, float x, float y, float radius, float blur, float flatness = 1)
    {
        Use(colour, SKPaintStyle.Fill, blur);
        Mirrored(x, side =>
        {
            var (middle, aside) = (At(x * side, y), At((x + 0.002f) * side, y));
            canvas.DrawOval(middle, new SKSize(radius * MathF.Abs(aside.X - middle.X) * 500, radius * flatness * PixelsPerUnit), paint);
        });
    }

    public void Shape(SKColor colour, float blur, params (float X, float Y)[] corners)
    {
        Use(colour, SKPaintStyle.Fill, blur);
        Mirrored(corners.Max(static corner => corner.X), side => Draw(corners, side, isClosed: true));
    }

    public void Line(SKColor colour, float width, float blur, params (float X, float Y)[] points)
    {
        Use(colour, SKPaintStyle.Stroke, blur);
        paint.StrokeWidth = width * PixelsPerUnit;
        paint.StrokeCap = SKStrokeCap.Round;
        Mirrored(points.Max(static point => point.X), side => Draw(points, side, isClosed: false));
    }

    public void Dispose() => paint.Dispose();

    private static void Mirrored(float aside, Action<float> draw)
    {
        draw(1);
        if (aside > 0)
            draw(-1);
    }

    private SKPoint At(float x, float y)
    {
        // Depth only matters beyond the cheeks.
        var map = FigureMap.OnHead(new Vector3(x, y, 0.122f * MathF.Sqrt(MathF.Max(0.02f, 1 - x * x / (0.110f * 0.110f)))));
        return new SKPoint(map.X * size, map.Y * size);
    }

    // Corners are rounded off: each becomes the turning point of a curve between the middles of its sides.
    private void Draw((float X, float Y)[] corners, float side, bool isClosed)
    {
        var points = Array.ConvertAll(corners, corner => At(corner.X * side, corner.Y));
        using var path = new SKPathBuilder();
        path.MoveTo(isClosed ? Middle(points[^1], points[0]) : points[0]);
        for (var index = isClosed ? 0 : 1; index < points.Length - (isClosed ? 0 : 1); index++)
            path.QuadTo(points[index], Middle(points[index], points[(index + 1) % points.Length]));
        if (isClosed)
            path.Close();
        else
            path.LineTo(points[^1]);
        using var drawn = path.Detach();
        canvas.DrawPath(drawn, paint);
    }

    private static SKPoint Middle(SKPoint one, SKPoint other) => new((one.X + other.X) / 2, (one.Y + other.Y) / 2);

    private void Use(SKColor colour, SKPaintStyle style, float blur)
    {
        paint.Color = colour;
        paint.Style = style;
        paint.MaskFilter = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur * PixelsPerUnit / 2) : null;
    }
}
