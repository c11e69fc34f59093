/*
 * Prepares all that a box of one style and size needs, so that drawing it only sets colours. The
 * constructor builds the shapes, fetches soft masks and stacks fill and border; Draw paints the
 * masks first and the layers over them. The masks come from maskFor and stay its owner's, so
 * Dispose leaves them alone.
 */
using System.Numerics;
using Framework.Graphics;
using Framework.Ui;
using SkiaSharp;

namespace Desktop.Screens;

/// <summary>What one kind of box of one size is drawn with.</summary>
internal sealed class BoxPaints : IDisposable
{
    private readonly SKMatrix lean;
    private readonly Vector2 size;
    private readonly SKRoundRect shape;
    private readonly SKRoundRect rim;
    private readonly SKPaint softness = new();
    private readonly List<(SoftMask Mask, Vector2 Offset, Rgba Colour)> soft = [];
    private readonly List<(SKPaint Paint, SKRoundRect Shape, Rgba Colour)> layers = [];

    public BoxPaints(BoxStyle style, Vector2 size, Func<SoftMask.Key, SoftMask> maskFor)
    {
        this.size = size;
        // Skews about the top edge, then shifts by half the slant to keep the box centred. With
        // slant 10 the top moves 5 to the right, the bottom 5 to the left and the middle stays.
        // Height must not be 0.
        lean = SKMatrix.CreateSkew(-style.Slant / size.Y, 0).PostConcat(SKMatrix.CreateTranslation(style.Slant / 2, 0));
        shape = Shape(style, size, inset: 0);
        // A stroke lies half on each side of its path: a border of 4 is inset by 2, so its outer
        // edge meets the box's edge.
        rim = Shape(style, size, style.BorderWidth / 2);
        var place = SKRect.Create(size.X, size.Y);
        AddSoft(style.Shadow, SKBlurStyle.Normal, maskFor);
        // Light around a see-through box must not fill it.
        AddSoft(style.Glow, SKBlurStyle.Outer, maskFor);
        if (style.Fill is { } fill)
            Add(fill, place, style.FillAngle, shape, new SKPaint { IsAntialias = true });
        if (style is { Border: { } border, BorderWidth: > 0 })
            Add(border, place, 0, rim, new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = style.BorderWidth });
    }

    public void Draw(SKCanvas canvas, Rgba tint, float alpha)
    {
        // Changes the canvas's matrix and doesn't restore it; the caller has to save and restore
        // around Draw.
        if (!lean.IsIdentity)
            canvas.Concat(lean);
        foreach (var (mask, offset, colour) in soft)
        {
            softness.ColorF = Tinted(colour, tint, alpha);
            mask.Draw(canvas, size, offset, softness);
        }
        foreach (var (paint, path, colour) in layers)
        {
            paint.ColorF = Tinted(colour, tint, alpha);
            canvas.DrawRoundRect(path, paint);
        }
    }

    public void Dispose()
    {
        softness.Dispose();
        foreach (var (paint, _, _) in layers)
            paint.Dispose();
        shape.Dispose();
        rim.Dispose();
    }

    private static SKColorF Tinted(Rgba colour, Rgba tint, float alpha) =>
        new(colour.R * tint.R, colour.G * tint.G, colour.B * tint.B, colour.A * tint.A * alpha);

    private static SKRoundRect Shape(BoxStyle style, Vector2 size, float inset)
    {
        // The radius is capped at half the shorter side before the inset is taken off. A box of
        // 100 by 20 with radius 30 and inset 2 gets 10 - 2 = 8.
        var radius = Math.Max(0, Math.Min(style.Radius, Math.Min(size.X, size.Y) / 2) - inset);
        return new SKRoundRect(SKRect.Create(inset, inset, size.X - inset * 2, size.Y - inset * 2), radius);
    }

    private void AddSoft(Shadow? shadow, SKBlurStyle blur, Func<SoftMask.Key, SoftMask> maskFor)
    {
        if (shadow != null)
            soft.Add((maskFor(SoftMask.Key.For(size, shape.GetRadii(SKRoundRectCorner.UpperLeft).X, shadow.Blur, blur)), shadow.Offset, shadow.Colour));
    }

    private void Add(Gradient colours, SKRect place, float angle, SKRoundRect path, SKPaint paint)
    {
        // One stop needs no shader: its colour is kept and multiplied at each draw. Several stops
        // go into the shader, and the white beside it leaves the paint's alpha to tint and fade.
        var single = colours.Stops.Length == 1;
        if (!single)
            paint.Shader = colours.Shader(place, angle);
        layers.Add((paint, path, single ? colours.Stops[0].Colour : Rgba.White));
    }
}
