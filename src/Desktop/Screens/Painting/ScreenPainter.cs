/*
 * Walks a tree of widgets and paints it from back to front. Draw saves the canvas, lets Enter
 * apply the widget's transform, clip and opacity, then DrawInside paints the widget itself and
 * calls Draw for its children. DrawPiece goes the same way for one root or one child of a root, so
 * that screens can be painted in parts. Transforms and clips pile up on the canvas, while opacity
 * is handed down as a number.
 */
using System.Numerics;
using Framework.Graphics;
using Framework.Ui;
using SkiaSharp;

namespace Desktop.Screens;

/// <summary>Draws widgets, parents before children, each moved, turned, grown and faded as it is.</summary>
internal sealed class ScreenPainter : IDisposable
{
    /// <summary>
    /// Opacity at or below which a widget is skipped, along with all that lies in it.
    /// </summary>
    public const float Unseen = 0.004f;

    private readonly TextPainter texts;
    private readonly PicturePainter pictures;
    private readonly BoxPainter boxes = new();
    private readonly ControlPainter controls;

    public ScreenPainter(TextShaper shaper, PictureStore store, Func<RenderTexture, SKImage?>? views = null)
    {
        texts = new TextPainter(shaper);
        pictures = new PicturePainter(store, views);
        controls = new ControlPainter(boxes, shaper);
    }

    /// <summary>Draws a widget with all that lies in it.</summary>
    public void Draw(SKCanvas canvas, Widget widget, float alpha)
    {
        var saved = canvas.Save();
        alpha = Enter(canvas, widget, alpha);
        if (alpha > Unseen)
            DrawInside(canvas, widget, alpha);
        canvas.RestoreToCount(saved);
    }

    /// <summary>Draws a widget on a canvas that counts in the widget's own points.</summary>
    public void DrawInside(SKCanvas canvas, Widget widget, float alpha)
    {
        DrawSelf(canvas, widget, alpha);
        // The dimming of a disabled control is for its children; DrawSelf above gets the opacity
        // without it.
        alpha = InsideOf(widget, alpha);
        var children = widget.Children;
        for (var index = 0; index < children.Count; index++)
            Draw(canvas, children[index], alpha);
    }

    /// <summary>Draws a part of the screens, or a picture of it that is at hand.</summary>
    public void DrawPiece(SKCanvas canvas, in Piece piece, Cel? cel = null)
    {
        var saved = canvas.Save();
        var alpha = Enter(canvas, piece.Root, alpha: 1);
        // A root's own piece leaves out the children, which come as pieces of their own.
        if (piece.Child == null)
        {
            if (alpha > Unseen)
                DrawSelf(canvas, piece.Root, alpha);
        }
        else
        {
            alpha = Enter(canvas, piece.Child, InsideOf(piece.Root, alpha));
            if (alpha > Unseen && cel != null)
                cel.Draw(canvas, alpha);
            else if (alpha > Unseen)
                DrawInside(canvas, piece.Child, alpha);
        }
        canvas.RestoreToCount(saved);
    }

    public void Dispose()
    {
        texts.Dispose();
        pictures.Dispose();
        boxes.Dispose();
        controls.Dispose();
    }

    /// <summary>
    /// For the children of a disabled control that shows its states, 0.8 with a DisabledAlpha of
    /// 0.5 becomes 0.4.
    /// </summary>
    private static float InsideOf(Widget widget, float alpha) =>
        widget is Control { IsInteractable: false, ShowsStates: true } control ? alpha * control.Look.DisabledAlpha : alpha;

    /// <summary>Goes from the points of the parent to those of the widget, and tells how much of it is seen.</summary>
    public static float Enter(SKCanvas canvas, Widget widget, float alpha)
    {
        // The canvas is changed without being saved, so the caller has to save before and restore
        // after.
        var matrix = widget.ToParent();
        if (widget is Control { Press: > 0 } control)
        {
            var center = control.Bounds.Size / 2;
            // The left matrix works first: the widget is scaled about its own middle and only then
            // goes to its parent. Half pressed, with a PressedScale of 0.9, it is drawn at 0.95.
            matrix = Matrix3x2.CreateScale(float.Lerp(1, control.Look.PressedScale, control.Press), center) * matrix;
        }
        canvas.Concat(matrix.ToSkia());
        // Comes after Concat, because the window is given in the widget's own points.
        if (widget is Panel { Clips: true })
            Clip(canvas, WindowOf(widget), widget.Box?.Radius ?? 0);
        return widget.GetComponent<CanvasGroup>() is { } group ? alpha * group.Alpha : alpha;
    }

    /// <summary>
    /// A scroll view may show its content beyond its bounds: 200 wide with an overhang of 10 on
    /// both sides, its window runs from -10 to 210.
    /// </summary>
    private static SKRect WindowOf(Widget widget)
    {
        var beyond = widget is ScrollView view ? view.Overhang : default;
        return new SKRect(-beyond.Left, -beyond.Top, widget.Bounds.Width + beyond.Right, widget.Bounds.Height + beyond.Bottom);
    }

    private static void Clip(SKCanvas canvas, SKRect place, float radius)
    {
        if (radius <= 0)
        {
            canvas.ClipRect(place, SKClipOperation.Intersect, antialias: true);
            return;
        }
        using var rounded = new SKRoundRect(place, radius);
        canvas.ClipRoundRect(rounded, SKClipOperation.Intersect, antialias: true);
    }

    private void DrawSelf(SKCanvas canvas, Widget widget, float alpha)
    {
        // Hides only the widget's own look: DrawInside still goes on to its children.
        if (!widget.IsVisible)
            return;
        if (widget.Box is { } box)
            boxes.Draw(canvas, box, new Rect(0, 0, widget.Bounds.Width, widget.Bounds.Height), widget.Tint, alpha);
        switch (widget)
        {
            case Label label:
                texts.Draw(canvas, label, alpha);
                break;
            case Picture picture:
                pictures.Draw(canvas, picture, alpha);
                break;
            case Control control:
                controls.Draw(canvas, control, alpha);
                break;
        }
    }
}
