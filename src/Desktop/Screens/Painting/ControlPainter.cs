/*
 * Draws a control in its own coordinates, from (0, 0) to its size, by picking a routine for its
 * kind. Most routines begin with DrawStates, which lays the looks for hover, press and choice over
 * the normal one, and add a handle, fill or text on top. The focus ring comes last for every kind.
 * Surfaces go through BoxPainter, while typed text, its selection and the caret use the one shared
 * ink, whose colour is set before each use.
 */
using System.Numerics;
using Framework.Graphics;
using Framework.Ui;
using SkiaSharp;

namespace Desktop.Screens;

/// <summary>Draws the surfaces of buttons, toggles, sliders and the like in the state they are in.</summary>
internal sealed class ControlPainter(BoxPainter boxes, TextShaper shaper) : IDisposable
{
    private readonly SKPaint ink = new() { IsAntialias = true };

    public void Draw(SKCanvas canvas, Control control, float alpha)
    {
        var look = control.Look;
        var whole = new Rect(0, 0, control.Bounds.Width, control.Bounds.Height);
        switch (control)
        {
            case Slider slider:
                DrawSlider(canvas, slider, whole, alpha);
                break;
            case Scrollbar bar:
                DrawScrollbar(canvas, bar, whole, alpha);
                break;
            // Only a toggle whose look has a handle is drawn as a switch; the others fall through
            // to the default.
            case Toggle { Look.Handle: not null } toggle:
                DrawSwitch(canvas, toggle, whole, alpha);
                break;
            case OnScreenStick stick:
                DrawStates(canvas, stick, whole, alpha);
                // The stick's Y points up and the canvas's down, hence the -1. In a square of 100
                // with a handle of 40, the value (1, 0) puts the centre at 50 + 60 / 2 = 80, so
                // the handle just touches the edge.
                DrawHandle(canvas, stick, whole.Center + stick.Value * new Vector2(1, -1) * (whole.Size - new Vector2(look.HandleSize)) / 2, alpha);
                break;
            case InputField field:
                DrawStates(canvas, field, whole, alpha);
                DrawTyped(canvas, field, alpha);
                break;
            default:
                DrawStates(canvas, control, whole, alpha);
                break;
        }
        // A toggle that is on prefers OnFocused and falls back to Focused; with neither there is
        // no ring.
        if (control.Focus > 0 && (control is Toggle { IsOn: true } ? look.OnFocused ?? look.Focused : look.Focused) is { } ring)
            boxes.Draw(canvas, ring, Around(whole, look.FocusDistance), Rgba.White, alpha * control.Focus);
    }

    public void Dispose() => ink.Dispose();

    private static Rect Around(Rect place, float distance) =>
        new(place.X - distance, place.Y - distance, place.Width + distance * 2, place.Height + distance * 2);

    private void DrawStates(SKCanvas canvas, Control control, Rect place, float alpha)
    {
        var look = control.Look;
        // The disabled look replaces all others, even On. Without one, the control is drawn as if
        // it were enabled.
        if (!control.IsInteractable && look.Disabled is { } disabled)
        {
            boxes.Draw(canvas, disabled, place, control.Tint, alpha);
            return;
        }
        // The layers over this one fade in by their own amounts, so several can show at once
        // during a transition.
        boxes.Draw(canvas, look.Normal, place, control.Tint, alpha);
        if (control.Hover > 0 && look.Hovered is { } hovered)
            boxes.Draw(canvas, hovered, place, control.Tint, alpha * control.Hover);
        if (control.Press > 0 && look.Pressed is { } pressed)
            boxes.Draw(canvas, pressed, place, control.Tint, alpha * control.Press);
        // Last, so that a choice is seen to be made while the mouse still rests on it.
        if (control is Toggle { OnAmount: > 0 } toggle && look.On is { } on)
            boxes.Draw(canvas, on, place, control.Tint, alpha * toggle.OnAmount);
    }

    private void DrawHandle(SKCanvas canvas, Control control, Vector2 center, float alpha)
    {
        if (control.Look is not { Handle: { } handle, HandleSize: var size })
            return;
        boxes.Draw(canvas, handle, new Rect(center.X - size / 2, center.Y - size / 2, size, size), Rgba.White, alpha);
    }

    private void DrawSlider(SKCanvas canvas, Slider slider, Rect whole, float alpha)
    {
        var look = slider.Look;
        // The handle's centre travels the length less one handle, so it never sticks out for
        // fractions from 0 to 1. With length 200, handle 20 and fraction 0.25, along is 10 + 0.25
        // * 180 = 55.
        var room = (slider.IsVertical ? whole.Height : whole.Width) - look.HandleSize;
        var along = look.HandleSize / 2 + slider.Fraction * room;
        var track = slider.IsVertical
            ? new Rect((whole.Width - look.TrackSize) / 2, 0, look.TrackSize, whole.Height)
            : new Rect(0, (whole.Height - look.TrackSize) / 2, whole.Width, look.TrackSize);
        DrawStates(canvas, slider, track, alpha);
        // The fill ends beneath the handle's centre. A vertical one grows from the bottom: at
        // height 200 and along 55 it starts at Y 145.
        if (look.Fill is { } fill)
            boxes.Draw(canvas, fill, slider.IsVertical ? track with { Y = whole.Height - along, Height = along } : track with { Width = along }, slider.Tint, alpha);
        DrawHandle(canvas, slider, slider.IsVertical ? whole.Center with { Y = whole.Height - along } : whole.Center with { X = along }, alpha);
    }

    private void DrawScrollbar(SKCanvas canvas, Scrollbar bar, Rect whole, float alpha)
    {
        // HandleSize is a share of the bar. At 1 there is nothing to scroll, so not even the track
        // is drawn.
        if (bar.HandleSize >= 1)
            return;
        DrawStates(canvas, bar, whole, alpha);
        if (bar.Look.Handle is not { } handle)
            return;
        // The grip moves only in what it leaves free. A vertical bar has value 1 at the top: with
        // height 100 and size 0.2, value 0 puts it at Y 80 and value 1 at Y 0.
        var free = 1 - bar.HandleSize;
        var grip = bar.IsVertical
            ? new Rect(0, whole.Height * free * (1 - bar.Value), whole.Width, whole.Height * bar.HandleSize)
            : new Rect(whole.Width * free * bar.Value, 0, whole.Width * bar.HandleSize, whole.Height);
        boxes.Draw(canvas, handle, grip, bar.Tint, alpha);
    }

    private void DrawSwitch(SKCanvas canvas, Toggle toggle, Rect whole, float alpha)
    {
        DrawStates(canvas, toggle, whole, alpha);
        // The gap above the handle is kept at the ends too. On a switch of 60 by 30 with a handle
        // of 24 it is 3, and the centre runs from 15 to 45.
        var margin = (whole.Height - toggle.Look.HandleSize) / 2;
        var from = margin + toggle.Look.HandleSize / 2;
        DrawHandle(canvas, toggle, whole.Center with { X = float.Lerp(from, whole.Width - from, toggle.OnAmount) }, alpha);
    }

    private void DrawTyped(SKCanvas canvas, InputField field, float alpha)
    {
        const float dimmed = 0.5f;
        const float chosen = 0.3f;
        const float caretPerSize = 0.08f;
        if (field.Look.Text is not { } style)
            return;
        var (padding, height) = (field.Padding, field.Bounds.Height);
        var empty = field.Text.Length == 0 && field.Placeholder != null;
        // Unlimited width keeps the text on one line, however long it is.
        var shown = shaper.Shape(empty ? Framework.World.Current.Ui.Translate(field.Placeholder!) : field.Shown, style, style.Size, float.PositiveInfinity);
        // Drawn before the text, so that the text stays readable on top of it.
        if (field.IsAllChosen)
        {
            ink.ColorF = style.Colour.ToSkia(alpha * chosen);
            canvas.DrawRect(padding.Left, (height - style.Size) / 2, shown.Width, style.Size, ink);
        }
        ink.ColorF = style.Colour.ToSkia(empty ? alpha * dimmed : alpha);
        shown.Draw(canvas, padding.Left, (height - shown.Height) / 2, 0, 0, ink);
        if (!field.IsEditing)
            return;
        // The caret stands after the width of the text before it, so Caret must lie between 0 and
        // the length of Shown, or the slice throws.
        var before = shaper.Measure(field.Shown[..field.Caret], style, style.Size, float.PositiveInfinity).X;
        ink.ColorF = style.Colour.ToSkia(alpha);
        canvas.DrawRect(padding.Left + before, (height - style.Size) / 2, style.Size * caretPerSize, style.Size, ink);
    }
}
