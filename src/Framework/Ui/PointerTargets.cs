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
}
