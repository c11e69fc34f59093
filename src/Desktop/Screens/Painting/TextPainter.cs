/*
 * Draws a label in up to three passes, from back to front: shadow, outline, fill. They use the
 * same shaped text, so they lie on each other but for the shadow's offset. The three paints are
 * reused from label to label, so Draw sets whatever varies before each pass. Blur filters and
 * gradient shaders are made once per key and kept until Dispose.
 */
using Framework.Graphics;
using Framework.Ui;
using SkiaSharp;

namespace Desktop.Screens;

/// <summary>Draws labels with their shadow, outline and colours.</summary>
internal sealed class TextPainter(TextShaper shaper) : IDisposable
{
    private readonly SKPaint fill = new() { IsAntialias = true };
    private readonly SKPaint soft = new() { IsAntialias = true };
    private readonly SKPaint outline = new() { IsAntialias = true, IsStroke = true, StrokeJoin = SKStrokeJoin.Round };
    private readonly Dictionary<float, SKMaskFilter?> blurs = [];
    private readonly Dictionary<(Gradient Colours, float Height), SKShader> shaders = [];

    public void Draw(SKCanvas canvas, Label label, float alpha)
    {
        if (label.Text.Length == 0)
            return;
        var size = label.Bounds.Size;
        var style = label.Style;
        var text = shaper.Shape(label.Text, style, label.FittedSize, label.Wraps ? size.X : float.PositiveInfinity);
        var share = label.AlignText switch
        {
            Align.Start => 0,
            Align.Center => 0.5f,
            _ => 1,
        };
        // Centres the text from top to bottom; one taller than the label gets a negative y and
        // sticks out equally above and below.
        var y = (size.Y - text.Height) / 2;

        if (style.Shadow is { } shadow)
        {
            soft.MaskFilter = Blur(shadow.Blur);
            soft.ColorF = shadow.Colour.ToSkia(alpha);
            text.Draw(canvas, shadow.Offset.X, y + shadow.Offset.Y, size.X, share, soft);
        }
        if (style.OutlineWidth > 0)
        {
            // A stroke lies half inside the letters, where the fill is drawn over it, so a width
            // of 2 needs a stroke of 4.
            outline.StrokeWidth = style.OutlineWidth * 2;
            outline.ColorF = style.OutlineColour.ToSkia(alpha);
            text.Draw(canvas, 0, y, size.X, share, outline);
        }
        // A colour of the label's own wins over the gradient.
        var shaded = style.Fill != null && !label.HasOwnColour;
        fill.Shader = shaded ? Shader(style.Fill!, size.Y) : null;
        fill.ColorF = (shaded ? Rgba.White : label.Colour).ToSkia(alpha * label.Tint.A);
        text.Draw(canvas, 0, y, size.X, share, fill, coloursSpans: true);
    }

    public void Dispose()
    {
        fill.Dispose();
        soft.Dispose();
        outline.Dispose();
        foreach (var blur in blurs.Values)
            blur?.Dispose();
        foreach (var shader in shaders.Values)
            shader.Dispose();
    }

    private SKMaskFilter? Blur(float blur)
    {
        if (!blurs.TryGetValue(blur, out var filter))
            blurs[blur] = filter = Skia.Blur(blur);
        return filter;
    }

    private SKShader Shader(Gradient colours, float height)
    {
        // The gradient runs straight down, so a rectangle 1 wide serves labels of any width and
        // the key needs only colours and height.
        if (!shaders.TryGetValue((colours, height), out var shader))
            shaders[(colours, height)] = shader = colours.Shader(new SKRect(0, 0, 1, height));
        return shader;
    }
}
