using Framework.Ui;

namespace Desktop.Screens;

/// <summary>
/// A part of the screens as it looks now: an outermost widget's own surface, or one of its children with all that
/// lies in it.
/// </summary>
internal readonly record struct Piece(Widget Root, Widget? Child, long RootRevision, long Revision)
{
    /// <summary>Stands while it only moves or fades as a whole.</summary>
    public long Look { get; } = (Child ?? Root).LookRevision;

    /// <summary>Nothing in it answers to mouse or keys, so it hardly ever changes.</summary>
    public bool IsScenery => Child == null || !HasControl(Child);

    private static bool HasControl(Widget widget)
    {
        if (widget is Control)
            return true;
        for (var index = 0; index < widget.Children.Count; index++)
            if (HasControl(widget.Children[index]))
                return true;
        return false;
    }
}
