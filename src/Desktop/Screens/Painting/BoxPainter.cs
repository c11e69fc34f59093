/*
 * Draws a box by looking up, or making, the BoxPaints for its style and size, then drawing them
 * with the tint and alpha of the moment. Tint and alpha are not in the key, so fading a box makes
 * nothing new.
 */
using System.Numerics;
using Framework.Graphics;
using Framework.Ui;
using SkiaSharp;

namespace Desktop.Screens;

/// <summary>Draws the surfaces behind widgets: gradients, rims, soft shadows.</summary>
internal sealed class BoxPainter : IDisposable
{
    private const int MostKept = 1000;

    private readonly Dictionary<(BoxStyle Style, Vector2 Size), BoxPaints> paints = [];
    private readonly Dictionary<SoftMask.Key, SoftMask> masks = [];

    public void Draw(SKCanvas canvas, BoxStyle style, Rect place, Rgba tint, float alpha)
    {
        if (style == BoxStyle.None || alpha <= 0 || place.Width <= 0 || place.Height <= 0)
            return;
        if (!paints.TryGetValue((style, place.Size), out var made))
        {
            // Must come before the new BoxPaints is made, because Forget also disposes the masks
            // it would hold.
            if (paints.Count >= MostKept)
                Forget();
            paints[(style, place.Size)] = made = new BoxPaints(style, place.Size, MaskFor);
        }
        canvas.Save();
        canvas.Translate(place.X, place.Y);
        made.Draw(canvas, tint, alpha);
        canvas.Restore();
    }

    public void Dispose() => Forget();

    private SoftMask MaskFor(SoftMask.Key key)
    {
        if (!masks.TryGetValue(key, out var mask))
            masks[key] = mask = key.Make();
        return mask;
    }

    /// <summary>
    /// Boxes share masks, so masks are disposed here and not by BoxPaints, and both caches are
    /// emptied together.
    /// </summary>
    private void Forget()
    {
        foreach (var made in paints.Values)
            made.Dispose();
        paints.Clear();
        foreach (var mask in masks.Values)
            mask.Dispose();
        masks.Clear();
    }
}
