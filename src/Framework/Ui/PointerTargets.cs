using System.Numerics;

namespace Framework.Ui;

/// <summary>Tells everything on a widget's object that cares what the pointer does there.</summary>
internal static class PointerTargets
{
    /// <param name="local">From the top left corner of the widget.</param>
    public static void Tell(Widget widget, Vector2 local, Action<IPointerTarget, Vector2> what)
    {
        for (var index = 0; index < widget.Object.Components.Count; index++)
            if (widget.Object.Components[index] is IPointerTarget target && widget.Object.Components[index].IsActive)
                World.Current.Guard(target, () => what(target, local));
    }

    /// <param name="inside">It is let go where it was pressed, and so a click.</param>
    public static void TellOfRelease(Widget widget, Vector2 local, bool inside) =>
        Tell(widget, local, inside ? static (target, place) => target.PointerUp(place, inside: true) : static (target, place) => target.PointerUp(place, inside: false));
}
