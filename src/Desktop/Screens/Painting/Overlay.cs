using Framework.Ui;
using SkiaSharp;

namespace Desktop.Screens;

/// <summary>
/// Draws screens over a scene that moves. They are mostly clear, and some small thing on them always changes: so each
/// part has a picture of its own, and the room between the parts costs nothing.
/// </summary>
internal sealed class Overlay(SurfaceMaker make, ScreenPainter painter) : IDisposable
{
    /// <summary>A bare panel that takes this share of the window only holds its parts in their places.</summary>
    private const float SheetShare = 0.1f;

    private readonly Dictionary<Widget, Part> parts = [];
    private float scale;
    private float sheetArea;

    public void Draw(SKCanvas canvas, UiSystem ui)
    {
        scale = ui.PixelsPerPoint;
        var window = canvas.DeviceClipBounds;
        sheetArea = SheetShare * window.Width * window.Height / (scale * scale);
        canvas.Save();
        canvas.Scale(scale);
        for (var index = 0; index < ui.Roots.Count; index++)
            Draw(canvas, ui.Roots[index], alpha: 1);
        canvas.Restore();
        ForgetUnseen();
    }

    public void Dispose()
    {
        foreach (var part in parts.Values)
            part.Cel?.Dispose();
        parts.Clear();
    }

    private void Draw(SKCanvas canvas, Widget widget, float alpha)
    {
        var saved = canvas.Save();
        alpha = ScreenPainter.Enter(canvas, widget, alpha);
        if (alpha > ScreenPainter.Unseen)
            DrawInside(canvas, widget, alpha);
        canvas.RestoreToCount(saved);
    }

    private void DrawInside(SKCanvas canvas, Widget widget, float alpha)
    {
        if (widget is Panel { Box: null } and not Control && (widget.Children.Count == 0 || widget.Bounds.Width * widget.Bounds.Height >= sheetArea))
        {
            for (var index = 0; index < widget.Children.Count; index++)
                Draw(canvas, widget.Children[index], alpha);
        }
        else if (CelOf(widget, canvas.TotalMatrix) is { } cel)
        {
            cel.Draw(canvas, alpha);
        }
        else
        {
            painter.DrawInside(canvas, widget, alpha);
        }
    }

    /// <summary>None while it changes in itself, and none while it is grown or turned: that would blur it.</summary>
    private Cel? CelOf(Widget widget, SKMatrix matrix)
    {
        var isStill = parts.TryGetValue(widget, out var part) && part.Look == widget.LookRevision && part.Cel?.IsGood(scale) != false
            && matrix is { SkewX: 0, SkewY: 0 } && matrix.ScaleX == scale && matrix.ScaleY == scale;
        if (!isStill)
            part.Cel?.Dispose();
        var cel = isStill ? part.Cel ?? new Cel(make, widget, painter, scale) : null;
        parts[widget] = new Part(widget.LookRevision, cel, IsSeen: true);
        return cel;
    }

    private void ForgetUnseen()
    {
        foreach (var (widget, part) in parts)
        {
            if (part.IsSeen)
            {
                parts[widget] = part with { IsSeen = false };
                continue;
            }
            parts.Remove(widget);
            part.Cel?.Dispose();
        }
    }

    private readonly record struct Part(long Look, Cel? Cel, bool IsSeen);
}
