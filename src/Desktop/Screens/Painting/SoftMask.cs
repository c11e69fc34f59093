using System.Numerics;
using SkiaSharp;

namespace Desktop.Screens;

/// <summary>
/// The soft shadow of a box, or the light around it. Blurring it anew wherever the box moves would take longer than
/// all the rest, so a small one is blurred once and stretched in its middle.
/// </summary>
internal sealed class SoftMask : IDisposable
{
    /// <summary>Wider blurs are kept in fewer pixels: nobody sees the difference.</summary>
    private const float SharpestBlur = 16;

    private readonly SKImage image;
    private readonly SKRectI middle;
    private readonly float pixelsPerPoint;
    private readonly int margin;

    private SoftMask(Key key)
    {
        pixelsPerPoint = ScaleFor(key.Blur);
        margin = (int)MathF.Ceiling(Reach(key.Blur) * pixelsPerPoint);
        var (width, height) = ((int)MathF.Ceiling(key.Size.X * pixelsPerPoint), (int)MathF.Ceiling(key.Size.Y * pixelsPerPoint));
        middle = SKRectI.Create(margin + width / 2, margin + height / 2, 1, 1);

        using var surface = SKSurface.Create(new SKImageInfo(width + margin * 2, height + margin * 2, SKColorType.Alpha8, SKAlphaType.Premul));
        using var paint = new SKPaint { IsAntialias = true, MaskFilter = Skia.Blur(key.Blur * pixelsPerPoint) };
        var radius = key.Radius * pixelsPerPoint;
        surface.Canvas.DrawRoundRect(margin, margin, width, height, radius, radius, paint);
        // Skia's own outer blur fills the middle of a large box.
        if (key.Style == SKBlurStyle.Outer)
        {
            using var eraser = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.Clear };
            surface.Canvas.DrawRoundRect(margin, margin, width, height, radius, radius, eraser);
        }
        image = surface.Snapshot();
    }

    /// <summary>What masks differ in; boxes that differ only in the length of their sides share one.</summary>
    public readonly record struct Key(Vector2 Size, float Radius, float Blur, SKBlurStyle Style)
    {
        public static Key For(Vector2 size, float radius, float blur, SKBlurStyle style)
        {
            var corner = radius + Reach(blur) + 1 / ScaleFor(blur);
            return new Key(Vector2.Min(size, new Vector2(corner * 2)), radius, blur, style);
        }

        public SoftMask Make() => new(this);
    }

    public void Draw(SKCanvas canvas, Vector2 size, Vector2 offset, SKPaint paint)
    {
        var saved = canvas.Save();
        canvas.Translate(offset.X, offset.Y);
        canvas.Scale(1 / pixelsPerPoint);
        var place = SKRect.Create(-margin, -margin, size.X * pixelsPerPoint + margin * 2, size.Y * pixelsPerPoint + margin * 2);
        canvas.DrawImageNinePatch(image, middle, place, SKFilterMode.Linear, paint);
        canvas.RestoreToCount(saved);
    }

    public void Dispose() => image.Dispose();

    private static float ScaleFor(float blur) => MathF.Min(1, SharpestBlur / MathF.Max(1, blur));

    /// <summary>How far the softness goes beyond the shape.</summary>
    public static float Reach(float blur) => blur * 1.5f;
}
