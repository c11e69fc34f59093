/*
 * Divides the room along one axis, the height for a column and the width for a row. LeftOver
 * measures the children that don't fill and returns what remains with the sum of the weights;
 * Measure and Arrange both begin with it, so they share out room by the same rule. Arrange then
 * goes through the children in order, cuts a cell for each and has FreeLayout.Place position the
 * child in it. The helpers take the axis as a flag, and passing its opposite gives the other axis.
 */
using System.Numerics;

namespace Framework.Ui;

/// <summary>Children lie in a row or a column; those that fill share the room that the others leave.</summary>
internal static class LinearLayout
{
    public static Vector2 Measure(Panel panel, Vector2 room, bool vertical)
    {
        var children = panel.CurrentChildren;
        var (left, weights) = LeftOver(panel, room, vertical);
        var along = Math.Max(0, children.Count - 1) * panel.Gap;
        var across = 0f;
        foreach (var child in children)
        {
            // A filling child is measured within its share, because its size across may depend on
            // the length it gets.
            var size = child.Measure(RoomOf(child, room, left, weights, vertical));
            along += Along(size, vertical) + MarginAlong(child, vertical);
            across = Math.Max(across, Along(size, !vertical) + MarginAlong(child, !vertical));
        }
        return vertical ? new Vector2(across, along) : new Vector2(along, across);
    }

    public static void Arrange(Panel panel, Rect inner, bool vertical)
    {
        var children = panel.CurrentChildren;
        var (left, weights) = LeftOver(panel, inner.Size, vertical);
        // Children that fill use up what is left, so there is nothing to align. Otherwise, with 60
        // left, centred children start at 30. As the rest is never below 0, children that are too
        // long start at the near edge and run past the far one.
        var position = weights > 0 ? 0 : left * Share(vertical ? panel.ContentY : panel.ContentX);
        foreach (var child in children)
        {
            var margin = MarginAlong(child, vertical);
            var length = Fills(child, vertical)
                ? left * Weight(child, vertical) / weights
                : Along(child.Measure(WithoutMargin(child, inner.Size)), vertical);
            var cell = vertical
                ? new Rect(inner.X, inner.Y + position, inner.Width, length + margin)
                : new Rect(inner.X + position, inner.Y, length + margin, inner.Height);
            // Along the axis the cell is just the length plus margins, so the anchor matters
            // mainly across it. Place measures again within this cell: a child of 50% in 200
            // points has a length of 100 here, and half of that would be taken once more.
            var place = FreeLayout.Place(child, cell, child.AnchorX ?? panel.ContentX, child.AnchorY ?? panel.ContentY);
            // Its share is one of the panel, and has been taken already.
            if ((vertical ? child.Height : child.Width).Kind == LengthKind.Part)
                place = vertical ? place with { Y = cell.Y + child.Margin.Top, Height = length } : place with { X = cell.X + child.Margin.Left, Width = length };
            child.Arrange(place);
            position += length + margin + panel.Gap;
        }
    }

    /// <summary>What the children with a size of their own leave, and the weights of those that share it.</summary>
    private static (float Room, float Weights) LeftOver(Panel panel, Vector2 room, bool vertical)
    {
        // In a row 300 wide with a gap of 10, a child of 80 and two that fill with weights 1 and 3
        // leave 300 - 20 - 80 = 200, shared as 50 and 150.
        var left = Along(room, vertical) - Math.Max(0, panel.CurrentChildren.Count - 1) * panel.Gap;
        var weights = 0f;
        foreach (var child in panel.CurrentChildren)
        {
            // Margins of filling children go off here as well, so a share is the bare length and
            // Arrange adds the margin back for the cell.
            left -= MarginAlong(child, vertical);
            if (Fills(child, vertical))
                weights += Weight(child, vertical);
            else
                left -= Along(child.Measure(WithoutMargin(child, room)), vertical);
        }
        return (Math.Max(0, left), weights);
    }

    /// <summary>
    /// A child that doesn't fill is offered the whole room less its margins, not what its siblings
    /// leave.
    /// </summary>
    private static Vector2 RoomOf(Widget child, Vector2 room, float left, float weights, bool vertical)
    {
        var own = WithoutMargin(child, room);
        if (!Fills(child, vertical))
            return own;
        var share = left * Weight(child, vertical) / weights;
        return vertical ? new Vector2(own.X, share) : new Vector2(share, own.Y);
    }

    private static Vector2 WithoutMargin(Widget child, Vector2 room) =>
        Vector2.Max(Vector2.Zero, room - new Vector2(child.Margin.Across, child.Margin.Down));

    private static bool Fills(Widget child, bool vertical) => (vertical ? child.Height : child.Width).Kind == LengthKind.Fill;

    private static float Weight(Widget child, bool vertical) => (vertical ? child.Height : child.Width).Value;

    private static float Along(Vector2 size, bool vertical) => vertical ? size.Y : size.X;

    private static float MarginAlong(Widget child, bool vertical) => vertical ? child.Margin.Down : child.Margin.Across;

    private static float Share(Align align) => align switch
    {
        Align.Start => 0,
        Align.Center => 0.5f,
        _ => 1,
    };
}
