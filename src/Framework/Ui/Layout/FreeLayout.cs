/*
 * Gives each child a rectangle that doesn't depend on its siblings, so children may overlap and
 * the largest extent on each axis decides the panel's size. Measure finds that size, and Arrange
 * positions the children through Place. The grid and the linear layout call Place as well, for a
 * child within its cell, so a change to how it treats margins or alignment reaches them too.
 */
using System.Numerics;

namespace Framework.Ui;

/// <summary>Children lie one over the other, each held by its own side, corner or the middle.</summary>
internal static class FreeLayout
{
    public static Vector2 Measure(Panel panel, Vector2 room)
    {
        var size = Vector2.Zero;
        foreach (var child in panel.CurrentChildren)
            size = Vector2.Max(size, child.Measure(Inside(room, child.Margin)) + new Vector2(child.Margin.Across, child.Margin.Down));
        return size;
    }

    public static void Arrange(Panel panel, Rect inner)
    {
        foreach (var child in panel.CurrentChildren)
            child.Arrange(Place(child, inner, child.AnchorX ?? panel.ContentX, child.AnchorY ?? panel.ContentY));
    }

    /// <summary>Where a child lies in the room it is given.</summary>
    public static Rect Place(Widget child, Rect cell, Align alignX, Align alignY)
    {
        var margin = child.Margin;
        var room = Inside(cell.Size, margin);
        // Unless the child fills, this size is used as it is, even where it is larger than the
        // room.
        var wanted = child.Measure(room);
        var width = child.Width.Kind == LengthKind.Fill ? room.X : wanted.X;
        var height = child.Height.Kind == LengthKind.Fill ? room.Y : wanted.Y;
        return new Rect(
            cell.X + Start(alignX, cell.Width, width, margin.Left, margin.Right),
            cell.Y + Start(alignY, cell.Height, height, margin.Top, margin.Bottom),
            width,
            height);
    }

    private static Vector2 Inside(Vector2 room, Edges margin) =>
        Vector2.Max(Vector2.Zero, room - new Vector2(margin.Across, margin.Down));

    /// <summary>
    /// The middle is that of the room between the margins: room 100, size 20 and margins 10 and 30
    /// give (100 + 10 - 30 - 20) / 2 = 30, which leaves 20 on either side.
    /// </summary>
    private static float Start(Align align, float room, float size, float before, float after) => align switch
    {
        Align.Start => before,
        Align.End => room - after - size,
        _ => (room + before - after - size) / 2,
    };
}
