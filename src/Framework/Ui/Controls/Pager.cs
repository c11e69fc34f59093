using System.Numerics;
using Framework.Tweens;

namespace Framework.Ui;

/// <summary>
/// A window onto a row of pages, its first child. It always comes to rest on a whole page, whether the wheel, a drag,
/// the arrow keys or a click on a neighbour moved it.
/// </summary>
public sealed class Pager : Control, IScrolls
{
    private const float GlideSeconds = 0.25f;

    /// <summary>The part of a page by which a drag has to move it to turn to the next.</summary>
    private const float TurningDrag = 0.05f;

    /// <summary>Points a second beyond which a drag turns the page however short it is.</summary>
    private const float FlickSpeed = 1000;

    private float position;
    private bool isDragged;
    private bool isFlicked;
    private float restedSeconds;

    /// <summary>Is told the page as soon as another one is chosen.</summary>
    public Signal<int> PageChanged { get; } = new();

    /// <summary>Is told the page whenever it comes to rest, also on the same one.</summary>
    public Signal<int> Settled { get; } = new();

    /// <summary>The page stands in the middle; otherwise at the left, with as many after it as there is room for.</summary>
    public bool Centres { get; set; } = true;

    /// <summary>After the last page comes the first.</summary>
    public bool Loops { get; set; }

    /// <summary>Only the page in the middle takes the focus, and left and right turn the page wherever on it the focus is.</summary>
    public bool KeysTurn { get; set; }

    /// <summary>False leaves the wheel to what is on the pages.</summary>
    public bool WheelTurns { get; set; } = true;

    /// <summary>Seconds after which it turns by itself while it is left alone; 0 never does.</summary>
    public float TurnsEvery { get; set; }

    public int Page { get; private set; }

    public int PreviousPage { get; private set; }

    /// <summary>The page that a drag is pulling into sight; without one the chosen page.</summary>
    public int Incoming => isDragged ? Math.Clamp((int)(position > Page ? MathF.Ceiling(position) : MathF.Floor(position)), 0, Count - 1) : Page;

    /// <summary>How many places it can rest on.</summary>
    public int Count => Centres || Pages.Count == 0 ? Pages.Count : Math.Clamp((int)MathF.Ceiling(Overhang / Pitch - 0.01f) + 1, 1, Pages.Count);

    bool IScrolls.CanScroll => AcceptsInput && Count > 1;

    bool IScrolls.IsVertical => false;

    /// <summary>Pointer or keys are at it, or at something on its pages: what is about to be pressed stands still.</summary>
    private bool IsInUse => World.Current.Ui is var ui && (HitTest.IsPartOf(ui.Hovered, this) || (ui.IsFocusShown && HitTest.IsPartOf(ui.Focused, this)));

    private Widget? Strip => CurrentChildren.Count > 0 ? CurrentChildren[0] : null;

    private IReadOnlyList<Widget> Pages => Strip?.Children ?? [];

    private float Overhang => Math.Max(0, Strip!.Bounds.Width - Bounds.Width);

    private float Pitch => Math.Max(1, Pages.Count > 1 ? Pages[1].Bounds.X - Pages[0].Bounds.X : Bounds.Width);

    /// <summary>Glides to a page, or to the nearest that there is.</summary>
    public void GoTo(int page)
    {
        Choose(page);
        var from = position;
        Tween.Start(Object, GlideSeconds, t => Show(float.Lerp(from, Page, t)), Clocks.Screen).Replacing(nameof(position)).Then(() => Settled.Raise(Page));
    }

    /// <summary>Shows a page at once.</summary>
    public void JumpTo(int page)
    {
        Tween.Stop(Object, nameof(position));
        Choose(page);
        Show(Page);
        Settled.Raise(Page);
    }

    public bool CanTurn(int by) => Loops ? Count > 1 : Page + by >= 0 && Page + by < Count;

    public void Turn(int by)
    {
        if (CanTurn(by))
            GoTo((Page + by + Count) % Count);
    }

    public override bool Steer(Vector2 direction)
    {
        // At either end the keys go on to what lies beside it, also where the first page follows the last.
        var by = (int)direction.X;
        if (by == 0 || Page + by < 0 || Page + by >= Count)
            return false;
        Turn(by);
        return true;
    }

    public override void PointerUp(Vector2 point, bool inside)
    {
        base.PointerUp(point, inside);
        for (var page = 0; inside && Centres && page < Pages.Count; page++)
            if (page != Page && Pages[page].PlaceIn(this).Contains(point))
            {
                GoTo(page);
                return;
            }
    }

    /// <summary>Turns to the page on which it lies, if that isn't seen.</summary>
    public void ScrollIntoView(Widget inside)
    {
        if (IsAside(inside))
            GoTo(PageOf(inside));
        else if (!ShowsAtRest(inside))
            Turn(inside.PlaceIn(this).X < 0 ? -1 : 1);
    }

    /// <summary>Whether a widget lies on a page beside the one in the middle.</summary>
    internal bool IsAside(Widget inside) => Centres && PageOf(inside) is >= 0 and var page && page != Page;

    internal bool ShowsInMiddle(Widget inside) => PageOf(inside) == Page;

    /// <summary>Whether its page is in the window once this has come to rest.</summary>
    internal bool ShowsAtRest(Widget inside)
    {
        if (Centres || PageOf(inside) is not (>= 0 and var page))
            return !IsAside(inside);
        const float give = 1;
        var start = Math.Min(Page * Pitch, Overhang);
        return Pages[page].Bounds.X > start - give && Pages[page].Bounds.Right < start + Bounds.Width + give;
    }

    void IScrolls.Drag(Vector2 move)
    {
        const float give = 0.25f;
        Tween.Stop(Object, nameof(position));
        isFlicked = MathF.Abs(move.X) > FlickSpeed * Clocks.Screen.Delta;
        isDragged = true;
        Show(Math.Clamp(position - move.X / Pitch, -give, Count - 1 + give));
    }

    void IScrolls.EndDrag()
    {
        isDragged = false;
        var nearest = (int)MathF.Round(position);
        GoTo(nearest == Page && (isFlicked || MathF.Abs(position - Page) > TurningDrag) ? Page + MathF.Sign(position - Page) : nearest);
    }

    bool IScrolls.TurnWheel(float notches)
    {
        if (!WheelTurns)
            return false;

        // A wheel without notches sends many small turns.
        if (AcceptsInput && MathF.Abs(position - Page) < 0.5f)
            Turn(-MathF.Sign(notches));
        return Count > 1;
    }

    protected internal override void Created()
    {
        base.Created();
        Clips = true;
    }

    protected internal override void Disabled()
    {
        base.Disabled();
        (isDragged, position) = (false, Page);
    }

    protected internal override void Tick()
    {
        if (Page > 0 && Page >= Count)
            JumpTo(Page);
        restedSeconds = isDragged || IsInUse ? 0 : restedSeconds + Clocks.Screen.Delta;
        if (TurnsEvery > 0 && restedSeconds >= TurnsEvery && Count > 1)
            GoTo((Page + 1) % Count);
    }

    protected override void ArrangeContent(Vector2 size)
    {
        if (Strip is not { } strip)
            return;
        // Each page is offered the window, so that 100% is one window wide however many there are.
        var gap = (strip as Panel)?.Gap ?? 0;
        var wide = -gap;
        foreach (var page in strip.CurrentChildren)
            wide += page.Measure(size).X + gap;
        var first = Pages.Count > 0 ? Pages[0].Measure(size).X : 0;
        var moved = position * (first + gap);
        var left = Centres ? (size.X - first) / 2 - moved : -Math.Min(moved, Math.Max(0, wide - size.X));
        strip.PlaceAt(new Rect(left, 0, Math.Max(0, wide), size.Y));
        var x = 0f;
        foreach (var page in strip.CurrentChildren)
        {
            var wanted = page.Measure(size);
            var high = page.Height.Kind == LengthKind.Fill ? size.Y : wanted.Y;
            page.Arrange(new Rect(x, (size.Y - high) / 2, wanted.X, high));
            x += wanted.X + gap;
        }
    }

    private void Choose(int page)
    {
        World.Current.Ui.UpdateLayout();
        restedSeconds = 0;
        page = Math.Clamp(page, 0, Math.Max(0, CountWhenShown() - 1));
        if (page == Page)
            return;
        (PreviousPage, Page) = (Page, page);
        PageChanged.Raise(page);
    }

    /// <summary>A screen chooses its page before it is shown, when no page is active yet.</summary>
    private int CountWhenShown() => IsActive || Transform.Children.Count == 0 ? Count : Transform.Children[0].Children.Count;

    private void Show(float shown) => ChangeLayout(ref position, shown);

    private int PageOf(Widget inside)
    {
        for (var widget = inside; widget != null; widget = widget.Parent)
            if (widget.Parent == Strip && Strip != null)
                return Strip.CurrentChildren.IndexOf(widget);
        return -1;
    }
}
