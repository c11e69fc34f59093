using System.Numerics;
using Framework.Graphics;
using Framework.Ui;
using SkiaSharp;

namespace Desktop.Screens;

/// <summary>What one kind of box of one size is drawn with.</summary>
internal sealed class BoxPaints : IDisposable
{
    private readonly SKMatrix lean;
    private readonly SKRoundRect shape;
    private readonly SKRoundRect rim;
    private readonly List<(SKPaint Paint, SKRoundRect Shape, Vector2 Offset, Rgba Colour)> layers = [];

    public BoxPaints(BoxStyle style, Vector2 size)
    {
        lean = SKMatrix.CreateSkew(-style.Slant / size.Y, 0).PostConcat(SKMatrix.CreateTranslation(style.Slant / 2, 0));
        shape = Shape(style, size, inset: 0);
        rim = Shape(style, size, style.BorderWidth / 2);
        var place = SKRect.Create(size.X, size.Y);
        AddSoft(style.Shadow, SKBlurStyle.Normal);
        // Light around a see-through box must not fill it.
        AddSoft(style.Glow, SKBlurStyle.Outer);
        if (style.Fill is { } fill)
            Add(fill, place, style.FillAngle, shape, new SKPaint { IsAntialias = true });
        if (style is { Border: { } border, BorderWidth: > 0 })
            Add(border, place, 0, rim, new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = style.BorderWidth });
    }

    public void Draw(SKCanvas canvas, Rgba tint, float alpha)
    {
        if (!lean.IsIdentity)
            canvas.Concat(lean);
        foreach (var (paint, path, offset, colour) in layers)
        {
            paint.ColorF = new SKColorF(colour.R * tint.R, colour.G * tint.G, colour.B * tint.B, colour.A * tint.A * alpha);
            if (offset != Vector2.Zero)
                canvas.Translate(offset.X, offset.Y);
            canvas.DrawRoundRect(path, paint);
            if (offset != Vector2.Zero)
                canvas.Translate(-offset.X, -offset.Y);
        }
    }

    public void Dispose()
    {
        foreach (var (paint, _, _, _) in layers)
            paint.Dispose();
        shape.Dispose();
        rim.Dispose();
    }

    private static SKRoundRect Shape(BoxStyle style, Vector2 size, float inset)
    {
        var radius = Math.Max(0, Math.Min(style.Radius, Math.Min(size.X, size.Y) / 2) - inset);
        return new SKRoundRect(SKRect.Create(inset, inset, size.X - inset * 2, size.Y - inset * 2), radius);
    }

    private void AddSoft(Shadow? soft, SKBlurStyle blur)
    {
        if (soft != null)
            layers.Add((new SKPaint { IsAntialias = true, MaskFilter = Skia.Blur(soft.Blur, blur) }, shape, soft.Offset, soft.Colour));
    }

    private void Add(Gradient colours, SKRect place, float angle, SKRoundRect path, SKPaint paint)
    {
        var single = colours.Stops.Length == 1;
        if (!single)
            paint.Shader = colours.Shader(place, angle);
        layers.Add((paint, path, Vector2.Zero, single ? colours.Stops[0].Colour : Rgba.White));
    }
}
