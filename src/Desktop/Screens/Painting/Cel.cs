using System.Numerics;
using Framework.Ui;
using SkiaSharp;

namespace Desktop.Screens;

/// <summary>A picture of one widget, for as long as it only moves or fades as a whole.</summary>
/// <param name="make">Where it is kept.</param>
/// <param name="widget">What it shows.</param>
/// <param name="painter">Draws it.</param>
/// <param name="scale">Pixels per point.</param>
internal sealed class Cel(SurfaceMaker make, Widget widget, ScreenPainter painter, float scale) : IDisposable
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private readonly long look = widget.LookRevision;
    private readonly Rect place = Extent.Of(widget);
    private readonly SKPaint paint = new();
    private SKImage? image;

    /// <summary>How far its corner lay beyond a whole pixel when it was drawn.</summary>
    private Vector2 remainder;

    /// <summary>Whether it was used since it was last asked for: what nobody moves any more can go.</summary>
    public bool IsUsed { get; set; }

    public bool IsGood(float pixelsPerPoint) => look == widget.LookRevision && scale == pixelsPerPoint;

    /// <param name="canvas">Counts in the widget's own points.</param>
    /// <param name="alpha">How much of it is seen.</param>
    public void Draw(SKCanvas canvas, float alpha)
    {
        IsUsed = true;
        paint.ColorF = new SKColorF(1, 1, 1, alpha);
        var matrix = canvas.TotalMatrix;
        var corner = matrix.MapPoint(place.X, place.Y);
        var isOnlyMoved = matrix is { SkewX: 0, SkewY: 0 } && matrix.ScaleX == scale && matrix.ScaleY == scale;
        image ??= Make(isOnlyMoved ? new Vector2(corner.X - MathF.Floor(corner.X), corner.Y - MathF.Floor(corner.Y)) : Vector2.Zero);
        if (isOnlyMoved)
        {
            // By whole pixels, so that everything in it stays as sharp as it was drawn.
            canvas.SetMatrix(SKMatrix.CreateTranslation(MathF.Round(corner.X - remainder.X), MathF.Round(corner.Y - remainder.Y)));
            canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default, paint);
        }
        else
        {
            canvas.DrawImage(image, SKRect.Create(place.X - remainder.X / scale, place.Y - remainder.Y / scale, image.Width / scale, image.Height / scale), Smooth, paint);
        }
    }

    public void Dispose()
    {
        image?.Dispose();
        paint.Dispose();
    }

    private SKImage Make(Vector2 beyondPixel)
    {
        remainder = beyondPixel;
        using var surface = make((int)MathF.Ceiling(place.Width * scale) + 1, (int)MathF.Ceiling(place.Height * scale) + 1);
        var canvas = surface.Canvas;
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(remainder.X, remainder.Y);
        canvas.Scale(scale);
        canvas.Translate(-place.X, -place.Y);
        painter.DrawInside(canvas, widget, alpha: 1);
        return surface.Snapshot();
    }
}
