using System.Numerics;
using Framework.Tweens;

namespace Framework.Ui;

/// <summary>A window onto its first child, which may be longer than there is room.</summary>
public sealed class ScrollView : Panel, IScrolls
{
    private const float PointsPerNotch = 120;
    private const float GlideSeconds = 0.18f;

    /// <summary>Points that the ring around what stands at its edge takes.</summary>
    private const float RoomForRing = 9;

    private Vector2 scrolled;
    private Vector2 target;
    private Vector2 contentSize;
    private Scrollbar? scrollbar;

    public Signal<Vector2> ValueChanged { get; } = new();

    /// <summary>False for a view that scrolls sideways.</summary>
    public bool IsVertical { get; set; } = true;

    public Widget? Content => CurrentChildren.Count > 0 ? CurrentChildren[0] : null;

    /// <summary>The bar that moves with it: one beside it belongs to it unless another is set.</summary>
    public Scrollbar? Scrollbar
    {
        get => scrollbar;
        set
        {
            scrollbar?.ValueChanged.Remove(FollowScrollbar);
            scrollbar = value;
            scrollbar?.ValueChanged.Add(FollowScrollbar);
        }
    }

    /// <summary>x from 0 (left) to 1, y from 0 (bottom) to 1 (top).</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            var most = Most;
            return new Vector2(most.X <= 0 ? 0 : scrolled.X / most.X, most.Y <= 0 ? 1 : 1 - scrolled.Y / most.Y);
        }
        set => ScrollTo(new Vector2(value.X, 1 - value.Y) * Most);
    }

    /// <summary>How far beyond its own edges its content is seen: at its sides, and at an end to which it has been scrolled.</summary>
    public Edges Overhang
    {
        get
        {
            var (before, after) = (scrolled, Most - scrolled);
            return IsVertical
                ? new Edges(RoomForRing, RoomAt(before.Y), RoomForRing, RoomAt(after.Y))
                : new Edges(RoomAt(before.X), RoomForRing, RoomAt(after.X), RoomForRing);

            static float RoomAt(float hidden) => hidden < 1 ? RoomForRing : 0;
        }
    }

    bool IScrolls.CanScroll => Most != Vector2.Zero;

    /// <summary>How far it can be scrolled, in points.</summary>
    private Vector2 Most => Vector2.Max(Vector2.Zero, contentSize - Size);

    /// <summary>Scrolls at once to so many points from the top left corner.</summary>
    public void ScrollTo(Vector2 points)
    {
        Tween.Stop(Object, nameof(scrolled));
        target = Vector2.Clamp(points, Vector2.Zero, Most);
        Show(target);
    }

    /// <summary>Glides on by some points.</summary>
    public void ScrollBy(Vector2 points)
    {
        var from = scrolled;
        target = Vector2.Clamp(target + points, Vector2.Zero, Most);
        var to = target;
        if (from == to)
            Tween.Stop(Object, nameof(scrolled));
        else
            Tween.Start(Object, GlideSeconds, t => Show(Vector2.Lerp(from, to, t)), Clocks.Screen).Replacing(nameof(scrolled));
    }

    /// <summary>Glides so far that a widget in it is seen whole.</summary>
    public void ScrollIntoView(Widget inside)
    {
        if (Content is not { } content)
            return;
        var place = inside.PlaceIn(content);
        var size = Size;
        var to = Vector2.Min(Vector2.Max(target, new Vector2(place.Right, place.Bottom) - size), new Vector2(place.X, place.Y));
        ScrollBy(to - target);
    }

    /// <summary>Points that it can still go up (above 0) or down.</summary>
    internal float RoomTowards(float up) => up > 0 ? target.Y : Most.Y - target.Y;

    void IScrolls.Drag(Vector2 move) => ScrollTo(scrolled + move * (IsVertical ? Vector2.UnitY : -Vector2.UnitX));

    bool IScrolls.TurnWheel(float notches)
    {
        if (Most == Vector2.Zero)
            return false;
        ScrollBy((IsVertical ? new Vector2(0, -1) : new Vector2(-1, 0)) * notches * PointsPerNotch);
        return true;
    }

    protected internal override void Created()
    {
        base.Created();
        Clips = true;
        BlocksPointer = true;
    }

    protected internal override void Started()
    {
        if (scrollbar == null && Parent is { } parent)
            Scrollbar = parent.Children.OfType<Scrollbar>().FirstOrDefault();
        MarkLayoutStale();
    }

    protected override void ArrangeContent(Vector2 size)
    {
        if (Content is not { } content)
            return;
        var wanted = content.Measure(size);
        contentSize = new Vector2(
            content.Width.Kind == LengthKind.Fill ? size.X : wanted.X,
            content.Height.Kind == LengthKind.Fill ? size.Y : wanted.Y);
        scrolled = Vector2.Clamp(scrolled, Vector2.Zero, Vector2.Max(Vector2.Zero, contentSize - size));
        content.Arrange(new Rect(-scrolled.X, -scrolled.Y, contentSize.X, contentSize.Y));
        if (scrollbar != null)
        {
            var seen = IsVertical ? size.Y / Math.Max(1, contentSize.Y) : size.X / Math.Max(1, contentSize.X);
            scrollbar.HandleSize = seen;
        }
    }

    private void Show(Vector2 position)
    {
        if (position == scrolled)
            return;
        scrolled = position;
        MarkLayoutStale();
        var normalized = NormalizedPosition;
        if (scrollbar != null)
            scrollbar.Value = IsVertical ? normalized.Y : normalized.X;
        ValueChanged.Raise(normalized);
    }

    private void FollowScrollbar(float value)
    {
        var position = IsVertical ? new Vector2(scrolled.X, (1 - value) * Most.Y) : new Vector2(value * Most.X, scrolled.Y);
        if (Vector2.Distance(position, scrolled) > 0.5f)
            ScrollTo(position);
    }
}
