/*
 * Takes the largest width and height among the children, margins included, as the size of all
 * cells, then fills the cells from left to right and top to bottom in child order. Measure and
 * Arrange both start from Cell, and FreeLayout.Place positions each child within its cell. The
 * panel needs at least one column, since the code divides by that number.
 */
using System.Numerics;

namespace Framework.Ui;

/// <summary>Children lie in cells of one size, row by row.</summary>
internal static class GridLayout
{
    public static Vector2 Measure(Panel panel, Vector2 room)
    {
        var cell = Cell(panel, room);
        var columns = Math.Min(panel.Columns, panel.CurrentChildren.Count);
        return new Vector2(Together(columns, cell.X, panel.Gap), Together(Rows(panel), cell.Y, panel.Gap));
    }

    public static void Arrange(Panel panel, Rect inner)
    {
        var cell = Cell(panel, inner.Size);
        // One child that fills is enough to widen all columns, so that with their gaps they take
        // up the inner width exactly; the height of the cells stays as measured.
        if (panel.CurrentChildren.Exists(static child => child.Width.Kind == LengthKind.Fill))
            cell.X = (inner.Width + panel.Gap) / panel.Columns - panel.Gap;
        // Counts the empty columns too, so a short row starts where a full one would.
        var across = Together(panel.Columns, cell.X, panel.Gap);
        var start = panel.ContentX switch
        {
            Align.Start => 0,
            Align.Center => (inner.Width - across) / 2,
            _ => inner.Width - across,
        };
        for (var index = 0; index < panel.CurrentChildren.Count; index++)
        {
            var child = panel.CurrentChildren[index];
            var place = new Rect(
                inner.X + start + index % panel.Columns * (cell.X + panel.Gap),
                inner.Y + index / panel.Columns * (cell.Y + panel.Gap),
                cell.X,
                cell.Y);
            child.Arrange(FreeLayout.Place(child, place, child.AnchorX ?? Align.Center, child.AnchorY ?? Align.Center));
        }
    }

    /// <summary>
    /// Rounds up, so a last row that is only partly filled counts: 7 children in 3 columns give (7
    /// + 2) / 3 = 3.
    /// </summary>
    private static int Rows(Panel panel) => (panel.CurrentChildren.Count + panel.Columns - 1) / panel.Columns;

    private static float Together(int count, float size, float gap) => count == 0 ? 0 : count * (size + gap) - gap;

    private static Vector2 Cell(Panel panel, Vector2 room)
    {
        // A room 320 wide with 3 columns and a gap of 10 offers (320 + 10) / 3 - 10 = 100 to each.
        var most = new Vector2((room.X + panel.Gap) / panel.Columns - panel.Gap, room.Y);
        var cell = Vector2.Zero;
        foreach (var child in panel.CurrentChildren)
            cell = Vector2.Max(cell, child.Measure(most) + new Vector2(child.Margin.Across, child.Margin.Down));
        return cell;
    }
}
