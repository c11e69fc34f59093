using System.Numerics;
using Framework.Input;

namespace Framework.Ui;

/// <summary>Passes the pointer on to the widget under it, and stays with the one that was pressed.</summary>
internal sealed class PointerRouter(UiSystem ui)
{
    /// <summary>Points after which a press on a scrolling list turns into a drag of the list.</summary>
    private const float DragDistance = 14;

    private (Vector2 Point, long Revision, Widget? Widget) found = (default, -1, null);
    private Widget? pressed;
    private IScrolls? dragged;
    private Vector2 pressedAt;

    /// <summary>Of a double click on a page beside the middle: it may drag the pages, but turns no further one.</summary>
    private bool isSecondHalf;

    /// <summary>Where something else has come to lie under the pointer, and when.</summary>
    private (Vector2 Point, double? Time) came;

    public bool IsOverWidget { get; private set; }

    public Widget? Hovered { get; private set; }

    public void Route(PlayerInput input)
    {
        var point = ui.Flip(input.Pointer);
        var under = WidgetUnder(point);
        IsOverWidget = under != null || pressed != null;
        Hover(under);

        if (input.PointerWentDown)
            PressDown(under, point);
        else if ((input.IsPointerHeld || input.PointerWentUp) && input.PointerMove != Vector2.Zero)
            Move(point, input.PointerMove);
        if (input.PointerWentUp)
            LetGo(under, point);
        if (input.Wheel != 0)
            Scroll(under, input.Wheel);
    }

    /// <summary>What a pointer that stands still is over changes only with what is seen.</summary>
    private Widget? WidgetUnder(Vector2 point)
    {
        if (found.Revision != ui.Revision)
        {
            // Looked for where the pointer was: whatever is new there has come by itself.
            var (revision, there) = (ui.Revision, HitTest.Find(ui, found.Point));
            if (there != found.Widget)
                came = (found.Point, FirstMoment.Now);
            found = (found.Point, revision, there);
        }
        if (found.Point != point)
            found = (point, found.Revision, HitTest.Find(ui, point));
        return found.Widget;
    }

    private void Hover(Widget? under)
    {
        if (under == Hovered || pressed != null)
            return;
        if (Hovered is Control { IsAlive: true } before)
            before.PointerLeft();
        Hovered = under;
        if (Hovered is Control { AcceptsInput: true } control)
            control.PointerEntered();
    }

    private void PressDown(Widget? under, Vector2 point)
    {
        // A press on a page beside the chosen one brings that page, and presses nothing on it.
        if (under?.Object.GetComponentInParents<Pager>() is { } pager && pager.IsAside(under) && under is not Button { AnswersAside: true })
            under = pager;
        var isTooSoon = ui.FirstMoment.IsTooSoon((under as Control)?.Came) || (Vector2.Distance(point, came.Point) < DragDistance && ui.FirstMoment.IsTooSoon(came.Time));
        ui.FirstMoment.NotePress();
        if (isTooSoon && under is Button { ActsAtOnce: false } or Toggle)
            return;

        // Nor does it take the keys away from a line that has just been opened for him.
        if (!isTooSoon || under is Control)
        {
            ui.SetFocus(under as Control);
            ui.KeyboardCame = null;
        }
        if (under == null || !ui.IsInteractable(under) || under is Control { IsInteractable: false })
            return;
        (pressed, pressedAt, isSecondHalf) = (under, point, isTooSoon && under is Pager);
        PointerTargets.Tell(under, HitTest.PointIn(under, point), static (target, local) => target.PointerDown(local));
    }

    private void Move(Vector2 point, Vector2 move)
    {
        if (dragged != null)
        {
            dragged.Drag(move);
            return;
        }
        if (pressed == null)
            return;
        if (pressed is Button or Toggle or IScrolls && Vector2.Distance(point, pressedAt) > DragDistance && ScrollerOf(pressed, point - pressedAt) is { } view)
        {
            dragged = view;
            Release(point, mayClick: false);
            view.Drag(move);
            return;
        }
        PointerTargets.Tell(pressed, HitTest.PointIn(pressed, point), static (target, local) => target.PointerMoved(local));
    }

    private void LetGo(Widget? under, Vector2 point)
    {
        if (dragged is Widget { IsActive: true })
            dragged.EndDrag();
        dragged = null;
        Release(point, mayClick: pressed != null && !isSecondHalf && HitTest.IsPartOf(under, pressed));
    }

    private void Release(Vector2 point, bool mayClick)
    {
        var released = pressed;
        pressed = null;
        if (released is not { IsActive: true })
            return;
        var inside = mayClick && HitTest.IsInside(released, HitTest.PointIn(released, point));
        PointerTargets.TellOfRelease(released, HitTest.PointIn(released, point), inside);
    }

    private static void Scroll(Widget? under, float notches)
    {
        for (var above = under; above != null; above = above.Parent)
            if (above is IScrolls view && view.TurnWheel(notches))
                return;
    }

    /// <summary>The nearest that scrolls the way the pointer went; none for what is dragged itself.</summary>
    private static IScrolls? ScrollerOf(Widget pressed, Vector2 way)
    {
        if (pressed.GetComponent<Draggable>() != null)
            return null;
        for (var above = pressed; above != null; above = above.Parent)
            if (above is IScrolls { CanScroll: true } view && view.IsVertical == MathF.Abs(way.Y) > MathF.Abs(way.X))
                return view;
        return null;
    }
}
