using System.Numerics;
using Framework.Graphics;
using Framework.Ui;
using SkiaSharp;

namespace Desktop.Screens;

/// <summary>Draws widgets, parents before children, each moved, turned, grown and faded as it is.</summary>
internal sealed class ScreenPainter : IDisposable
{
    private const float Unseen = 0.004f;
    private const float DisabledAlpha = 0.45f;

    private readonly TextPainter texts;
    private readonly PicturePainter pictures;
    private readonly BoxPainter boxes = new();
    private readonly ControlPainter controls;

    public ScreenPainter(TextShaper shaper, PictureStore store)
    {
        texts = new TextPainter(shaper);
        pictures = new PicturePainter(store);
        controls = new ControlPainter(boxes, shaper);
    }

    public void Draw(SKCanvas canvas, Widget widget, float alpha)
    {
        if (widget.GetComponent<CanvasGroup>() is { } group)
            alpha *= group.Alpha;
        if (alpha <= Unseen)
            return;
        var saved = canvas.Save();
        Move(canvas, widget);
        if (widget is Panel { Clips: true })
            canvas.ClipRect(SKRect.Create(widget.Bounds.Width, widget.Bounds.Height), SKClipOperation.Intersect, antialias: true);
        if (widget.IsVisible)
            DrawSelf(canvas, widget, alpha);
        if (widget is Control { IsInteractable: false, ShowsStates: true })
            alpha *= DisabledAlpha;
        var children = widget.Children;
        for (var index = 0; index < children.Count; index++)
            Draw(canvas, children[index], alpha);
        canvas.RestoreToCount(saved);
    }

    public void Dispose()
    {
        texts.Dispose();
        pictures.Dispose();
        boxes.Dispose();
        controls.Dispose();
    }

    private static void Move(SKCanvas canvas, Widget widget)
    {
        var matrix = widget.ToParent();
        if (widget is Control { Press: > 0 } control)
        {
            var center = control.Bounds.Size / 2;
            matrix = Matrix3x2.CreateScale(float.Lerp(1, control.Look.PressedScale, control.Press), center) * matrix;
        }
        canvas.Concat(matrix.ToSkia());
    }

    private void DrawSelf(SKCanvas canvas, Widget widget, float alpha)
    {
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
