using System.Numerics;

namespace Framework.Ui;

/// <summary>What the keyboard can go to at the moment: only what the mouse could reach too, so a popup keeps it from everything behind.</summary>
internal sealed class KeyboardReach(UiSystem ui)
{
    /// <summary>Less is only the border of a list.</summary>
    private const float LeastToRead = 24;

    private readonly List<ScrollView> lists = [];

    /// <summary>As they were at the last look.</summary>
    public List<Control> Controls { get; } = [];

    public Control? MainButton { get; private set; }

    /// <summary>The innermost list that it stands in and that scrolls that way.</summary>
    public static ScrollView? ListOf(Control control, bool isVertical)
    {
        for (var above = control.Parent; above != null; above = above.Parent)
            if (above is ScrollView view && view.IsVertical == isVertical)
                return view;
        return null;
    }

    /// <summary>The nearest that the arrows turn: pages may lie in pages.</summary>
    public static Pager? TurnedByKeys(Widget? from)
    {
        for (; from != null; from = from.Parent)
            if (from is Pager { KeysTurn: true } pager)
                return pager;
        return null;
    }

    /// <summary>On a page that an arrow would pass on its way. A few tiles in the middle of a wide one may all stand aslant of both ends.</summary>
    public static bool IsOnPageBetween(Control control, Control from, Control next, Vector2 direction)
    {
        for (var above = control.Parent; above != null; above = above.Parent)
            if (above is Pager && Neighbours.Parts(from.ScreenBounds, above.ScreenBounds, next.ScreenBounds, direction))
                return true;
        return false;
    }

    public void Look()
    {
        Controls.Clear();
        lists.Clear();
        for (var root = 0; root < ui.Roots.Count; root++)
            Collect(ui.Roots[root]);
        MainButton = Controls.Find(static control => control is Button { IsDefault: true });
    }

    /// <summary>Where several pages are seen side by side, an arrow goes through them before it turns any.</summary>
    public bool HasPageBeside(Control control, Pager pager, Vector2 direction) =>
        !pager.Centres && Neighbours.Towards(control, direction, Controls.Where(other => HitTest.IsPartOf(other, pager)), mayBeAslant: false) != null;

    /// <summary>What lies outside the window of its list counts too: going there scrolls it in.</summary>
    public bool Has(Control? control)
    {
        if (control is not { AcceptsInput: true, TakesFocus: true })
            return false;

        // The chosen page may still be gliding in from beyond the window.
        if (TurnedByKeys(control) is { } pager)
            return IsOnShownPages(control) && (IsUncovered(control) || IsUncovered(pager));
        return IsUncovered(control) || IsScrolledAway(control);
    }

    /// <summary>The list that page keys turn over: the one that has the keyboard, or one in which there is nothing to press.</summary>
    public ScrollView? ListToTurn(Control? from) => (from == null ? null : ListOf(from, isVertical: true)) ?? lists.Find(IsOnlyRead) ?? lists.FirstOrDefault();

    public IEnumerable<Control> In(ScrollView list) => Controls.Where(control => ListOf(control, isVertical: true) == list);

    /// <summary>
    /// What an arrow scrolls before it leads on: the rest of the list that has the keyboard, or a list on its way in which
    /// there is nothing to press.
    /// </summary>
    public ScrollView? ListToRead(Control from, Control? next, Vector2 direction)
    {
        if (ListOf(from, isVertical: true) is { } own && own.RoomTowards(direction.Y) > LeastToRead)
        {
            var isNear = next != null && ListOf(next, isVertical: true) == own
                && Neighbours.Gap(own.ScreenBounds, next.ScreenBounds, direction) < own.Size.Y / 2;
            return isNear ? null : own;
        }
        var isLast = next == null || (ScreenBar.Of(next) != null && ScreenBar.Of(from) == null);
        return lists.Find(list => list.RoomTowards(direction.Y) > LeastToRead && IsOnlyRead(list)
            && (isLast || Neighbours.LiesBetween(from.ScreenBounds, list.ScreenBounds, next!.ScreenBounds, direction)));
    }

    /// <summary>Outside the window of a list that can itself be reached.</summary>
    public bool IsScrolledAway(Control control)
    {
        for (var above = control.Parent; above != null; above = above.Parent)
        {
            if (above is not ScrollView view)
                continue;
            var place = control.PlaceIn(view);
            if (new Rect(0, 0, view.Bounds.Width, view.Bounds.Height).Contains(place.Center))
                return false;
            if (IsUncovered(view))
                return true;
        }
        return false;
    }

    private static bool IsOnShownPages(Control control)
    {
        for (var above = control.Parent; above != null; above = above.Parent)
            if (above is Pager pager && !pager.ShowsAtRest(control))
                return false;
        return true;
    }

    private bool IsOnlyRead(ScrollView list) => !In(list).Any();

    private void Collect(Widget widget)
    {
        if (widget is Control control && Has(control))
            Controls.Add(control);
        if (widget is ScrollView { IsVertical: true } list && IsUncovered(list))
            lists.Add(list);
        foreach (var child in widget.CurrentChildren)
            Collect(child);
    }

    private bool IsUncovered(Widget widget) => HitTest.IsPartOf(ui.WidgetAt(widget.ScreenPosition), widget);
}
