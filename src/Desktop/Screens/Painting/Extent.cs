/*
 * Finds the rectangle that a widget and its descendants can paint, by growing its bounds by the
 * reach of its effects and joining in the extents of its children. Cel sizes its picture by the
 * result, so an effect that counts too little here is cut off there.
 */
using System.Numerics;
using Framework.Ui;

namespace Desktop.Screens;

/// <summary>How much room a widget takes with all that lies in it, its shadows and its light.</summary>
internal static class Extent
{
    /// <summary>In the widget's own points.</summary>
    public static Rect Of(Widget widget)
    {
        var reach = ReachOf(widget);
        var (left, top) = (-reach, -reach);
        // A clipping panel ends with just these edges, since its children can't paint beyond it.
        var (right, bottom) = (widget.Bounds.Width + reach, widget.Bounds.Height + reach);
        if (widget is not Panel { Clips: true })
            foreach (var child in widget.Children)
            {
                var (place, toParent) = (Of(child), child.ToParent());
                // All four corners are needed, because under a turned child any of them may lie
                // outermost.
                foreach (var corner in (ReadOnlySpan<Vector2>)[new(place.X, place.Y), new(place.Right, place.Y), new(place.X, place.Bottom), new(place.Right, place.Bottom)])
                {
                    var point = Vector2.Transform(corner, toParent);
                    (left, top) = (MathF.Min(left, point.X), MathF.Min(top, point.Y));
                    (right, bottom) = (MathF.Max(right, point.X), MathF.Max(bottom, point.Y));
                }
            }
        return new Rect(left, top, right - left, bottom - top);
    }

    /// <summary>
    /// Looks count whether or not they show at the moment, so hovering or focusing doesn't alter
    /// the extent.
    /// </summary>
    private static float ReachOf(Widget widget) => MathF.Max(ReachOf(widget.Box), widget switch
    {
        Control { Look: var look } => MathF.Max(
            MathF.Max(ReachOf(look.Normal), MathF.Max(ReachOf(look.Hovered), ReachOf(look.On))),
            MathF.Max(ReachOf(look.Handle), look.FocusDistance + MathF.Max(ReachOf(look.Focused), ReachOf(look.OnFocused)))),
        ScrollView { Overhang: var beyond } => MathF.Max(MathF.Max(beyond.Left, beyond.Right), MathF.Max(beyond.Top, beyond.Bottom)),
        Label { Style: var style } => MathF.Max(style.OutlineWidth, ReachOf(style.Shadow)),
        _ => 0,
    });

    /// <summary>
    /// BoxPaints shifts top and bottom by half the slant each: slant 10 and a shadow reaching 8
    /// give 13.
    /// </summary>
    private static float ReachOf(BoxStyle? box) => box == null ? 0 : MathF.Abs(box.Slant) / 2 + MathF.Max(ReachOf(box.Shadow), ReachOf(box.Glow));

    /// <summary>
    /// The larger offset counts on all sides: (3, -5) adds 5 to the blur's reach.
    /// </summary>
    private static float ReachOf(Shadow? shadow) =>
        shadow == null ? 0 : SoftMask.Reach(shadow.Blur) + MathF.Max(MathF.Abs(shadow.Offset.X), MathF.Abs(shadow.Offset.Y));
}
