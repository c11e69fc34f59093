using System.Numerics;
using Framework.Ui;

namespace Game.App.Screens;

/// <summary>
/// A long list of rows of one height, of which only those in sight exist, and one more at each end for the keys to step onto.
/// It stands in a scroll view whose content is a free panel with the template of a row.
/// </summary>
public sealed class PooledScrollRect : Component
{
    public UiTemplate _PooledRow = null!;
    public Panel _PooledContent = null!;
    public float _RowHeight = 1;

    /// <summary>Beyond those in sight: one that is cut off at each end, and one for the keys.</summary>
    private const int Spare = 3;

    /// <summary>Row n is always shown by the same one of these, so a row that stays in sight keeps the focus.</summary>
    private readonly List<(Widget View, int Row)> pool = [];
    private Action<SceneObject, int>? fill;
    private int count;

    public ScrollView View => field ??= GetComponent<ScrollView>()!;

    /// <summary>As many as fill the view; a screen is never higher than the window.</summary>
    private int InSight => (int)MathF.Ceiling((View.Size.Y > 0 ? View.Size.Y : World.Current.Ui.Size.Y) / _RowHeight);

    /// <summary>Fills the rows anew and stays where it is.</summary>
    /// <param name="fillRow">Gets a row and its number whenever it comes into sight, and sets all that it shows.</param>
    public void Show(int rows, Action<SceneObject, int> fillRow)
    {
        (count, fill) = (rows, fillRow);
        _PooledContent.Height = rows * _RowHeight;
        World.Current.Ui.UpdateLayout();
        Lay(anew: true);
    }

    public void ToTop() => View.ScrollTo(Vector2.Zero);

    protected override void Created() => View.ValueChanged.Add(_ => Lay(anew: false));

    /// <summary>The rows beyond the edge are made once those in sight are seen.</summary>
    protected override void Tick()
    {
        if (fill != null && pool.Count < Math.Min(count, InSight + Spare))
            Lay(AddRows(InSight + Spare));
    }

    /// <returns>True when there are more than before.</returns>
    private bool AddRows(int needed)
    {
        var before = pool.Count;
        while (pool.Count < Math.Min(count, needed))
            pool.Add((_PooledRow.Create(_PooledContent.Object).GetComponent<Widget>()!, -1));
        return pool.Count > before;
    }

    private void Lay(bool anew)
    {
        if (fill == null)
            return;
        anew |= AddRows(InSight);
        var scrolled = (1 - View.NormalizedPosition.Y) * Math.Max(0, count * _RowHeight - View.Size.Y);
        var first = Math.Clamp((int)(scrolled / _RowHeight) - 1, 0, Math.Max(0, count - pool.Count));
        for (var row = first; row < first + pool.Count; row++)
        {
            var (view, shown) = pool[row % pool.Count];
            if (shown == row && !anew)
                continue;
            pool[row % pool.Count] = (view, row);
            view.Object.IsActive = row < count;
            if (row >= count)
                continue;
            view.Margin = new Edges(0, row * _RowHeight, 0, 0);
            fill(view.Object, row);
        }
    }
}
