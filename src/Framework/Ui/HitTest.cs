using System.Numerics;

namespace Framework.Ui;

/// <summary>Finds what lies under a point, front to back.</summary>
internal static class HitTest
{
    /// <param name="point">From the top left corner of the screen.</param>
    public static Widget? Find(UiSystem ui, Vector2 point)
    {
        ui.UpdateLayout();
        for (var index = ui.Roots.Count - 1; index >= 0; index--)
            if (Find(ui.Roots[index], point) is { } found)
                return found;
        return null;
    }

    /// <summary>The same point in a widget's own points.</summary>
    public static Vector2 PointIn(Widget widget, Vector2 point) =>
        Matrix3x2.Invert(widget.ToScreen(), out var fromScreen) ? Vector2.Transform(point, fromScreen) : new Vector2(float.NaN);

    public static bool IsInside(Widget widget, Vector2 local) =>
        new Rect(0, 0, widget.Bounds.Width, widget.Bounds.Height).Contains(local) && widget.GetComponent<IHitMask>()?.Accepts(local) != false;

    /// <summary>What was found at a point is the widget or a part of it: nothing else has come in front.</summary>
    public static bool IsPartOf(Widget? found, Widget widget)
    {
        for (; found != null; found = found.Parent)
            if (found == widget)
                return true;
        return false;
    }

    private static Widget? Find(Widget widget, Vector2 pointInParent)
    {
        if (!Matrix3x2.Invert(widget.ToParent(), out var fromParent) || widget.GetComponent<CanvasGroup>() is { BlocksPointer: false })
            return null;
        var point = Vector2.Transform(pointInParent, fromParent);
        var inside = IsInside(widget, point);
        if (!inside && widget is Panel { Clips: true })
            return null;
        var children = widget.CurrentChildren;
        for (var index = children.Count - 1; index >= 0; index--)
            if (Find(children[index], point) is { } found)
                return found;
        return inside && (widget.BlocksPointer || widget.GetComponent<IPointerTarget>() != null) ? widget : null;
    }
}
