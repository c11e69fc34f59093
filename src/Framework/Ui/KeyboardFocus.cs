using System.Numerics;
using Framework.Input;

namespace Framework.Ui;

/// <summary>
/// Takes the keyboard from control to control. Only what the mouse could reach too can have it, so a popup keeps
/// it from everything behind.
/// </summary>
internal sealed class KeyboardFocus(UiSystem ui)
{
    private static readonly (Key Key, Vector2 Direction)[] Arrows =
    [
        (Key.Left, -Vector2.UnitX), (Key.Right, Vector2.UnitX), (Key.Up, Vector2.UnitY), (Key.Down, -Vector2.UnitY),
    ];

    /// <summary>While screens change, their main button may be the last to come within reach.</summary>
    private const int TicksToFindDefault = 2 * World.TicksPerSecond;

    private readonly List<Control> reachable = [];
    private Control? cameFrom;
    private Control? pressed;
    private int looksForDefault;

    /// <summary>Nobody chose the control that has the keyboard: there was no main button within reach.</summary>
    private bool isMakeshift;

    public Control? Current { get; private set; }

    public bool IsShown { get; private set; }

    public void Set(Control? control)
    {
        if (control == Current)
            return;
        (looksForDefault, isMakeshift) = (0, false);
        if (Current is { IsAlive: true } before)
        {
            before.ShowFocus(false);
            (before as InputField)?.EndEdit();
        }
        Current = control;
        if (IsShown)
            control?.ShowFocus(true);
    }

    public void Route(PlayerInput input)
    {
        if (Current is InputField { IsEditing: true } field)
        {
            field.Edit(input);
            input.Consume(Key.Enter);
            input.Consume(Key.Escape);
            if (input.WentDown(Key.Tab) && Current == field)
            {
                Step(input.IsHeld(Key.Shift) ? -1 : 1);
                (Current as InputField)?.Submit();
            }
            return;
        }
        if (input.WentDown(Key.Escape) && ui.Unfinished is { IsActive: true } unfinished)
        {
            unfinished.Cancel();
            input.Consume(Key.Escape);
        }
        if (input.PointerWentDown)
            Show(false);
        if (IsShown && !IsReachable(Current))
            FollowScreens();
        else if (IsShown && looksForDefault > 0 && --looksForDefault > 0)
            TakeDefault();
        if (input.WentDown(Key.Tab))
            Step(input.IsHeld(Key.Shift) ? -1 : 1);
        foreach (var (key, direction) in Arrows)
            if (input.WentDown(key))
                Move(direction);
        Press(input);
    }

    /// <summary>Enter and Space act like a finger on the middle of the control, so it looks and sounds pressed too.</summary>
    private void Press(PlayerInput input)
    {
        if (pressed != null && (input.WentUp(Key.Enter) || input.WentUp(Key.Space)))
        {
            var released = pressed;
            pressed = null;
            if (released.IsActive)
                PointerTargets.TellOfRelease(released, released.Bounds.Size / 2, inside: IsReachable(released));
            released.PointerLeft();
        }
        // With Alt they are the window's.
        var presses = (input.WentDown(Key.Enter) || (input.WentDown(Key.Space) && Current is not Button { IgnoresSpace: true })) && !input.IsHeld(Key.Alt);
        if (presses && !IsShown && input.WentDown(Key.Enter))
            TakeDefault();
        else if (presses && Current is Pager pager)
            TakeDefault(within: pager);
        if (!presses || !IsShown || Current is not (Button or Toggle or InputField) || !IsReachable(Current))
            return;
        (pressed, isMakeshift) = (Current, false);
        PointerTargets.Tell(pressed, pressed.Bounds.Size / 2, static (target, middle) => target.PointerDown(middle));
    }

    /// <param name="within">Only one on its middle page will do.</param>
    public void TakeDefault(Pager? within = null)
    {
        CollectReachable();
        if (reachable.Find(control => control is Button { IsDefault: true } && (within == null || within.ShowsInMiddle(control))) is { } button)
            Take(button);
    }

    /// <summary>Goes into a popup that came in front, and back to where it was when the popup has gone.</summary>
    private void FollowScreens()
    {
        if (IsReachable(cameFrom))
        {
            Set(cameFrom);
            cameFrom = null;
            return;
        }
        CollectReachable();
        if (reachable.Count == 0)
            return;
        if (Current is { IsAlive: true } && !isMakeshift)
            cameFrom = Current;
        Set(reachable.Find(static control => control is Button { IsDefault: true }) ?? reachable.Find(static control => control is not Button { IgnoresSpace: true }));
        isMakeshift = Current is not Button { IsDefault: true };
        looksForDefault = isMakeshift ? TicksToFindDefault : 0;
    }

    private void Show(bool shown)
    {
        if (IsShown == shown)
            return;
        IsShown = shown;
        Current?.ShowFocus(shown);
    }

    private void Step(int by)
    {
        CollectReachable();
        if (reachable.Count == 0)
            return;
        var index = Current == null ? -1 : reachable.IndexOf(Current);
        index = index < 0 ? (by > 0 ? 0 : reachable.Count - 1) : (index + by + reachable.Count) % reachable.Count;
        Take(reachable[index]);
    }

    private void Move(Vector2 direction)
    {
        // Arrow keys belong to the match until a screen has something to press.
        CollectReachable();
        if (reachable.Count == 0)
            return;
        if (Current == null || !reachable.Contains(Current))
            Take(reachable[0]);
        else if (direction.X != 0 && TurnedByKeys(Current) is { } pager)
            Turn(pager, direction);
        else if (!IsShown)
            Take(Current);
        else if (!Current.Steer(direction) && Next(Current, direction) is { } next)
            Take(next);
    }

    private static Pager? TurnedByKeys(Control control) => control.Object.GetComponentInParents<Pager>() is { KeysTurn: true } pager ? pager : null;

    private void Turn(Pager pager, Vector2 direction)
    {
        Show(true);
        if (pager.Steer(direction))
            TakeDefault();
    }

    private void Take(Control control)
    {
        Set(control);
        Show(true);
        for (var above = control.Parent; above != null; above = above.Parent)
            if (above is IScrolls view)
                view.ScrollIntoView(control);
    }

    /// <summary>The keys walk a list to its end before they leave it.</summary>
    private Control? Next(Control from, Vector2 direction)
    {
        var isDown = direction.Y != 0;
        var list = from.Object.GetComponentInParents<ScrollView>();
        return (list != null && list.IsVertical == isDown ? Nearest(from, direction, within: list) : null) ?? Nearest(from, direction);
    }

    private Control? Nearest(Control from, Vector2 direction, ScrollView? within = null)
    {
        const float sideways = 2.5f, straddling = 3;
        Control? best = null;
        var shortest = float.MaxValue;
        foreach (var candidate in reachable)
        {
            var away = candidate.ScreenPosition - from.ScreenPosition;
            var along = Vector2.Dot(away, direction);
            if (candidate == from || along <= 1 || (within != null && candidate.Object.GetComponentInParents<ScrollView>() != within))
                continue;
            var distance = along + sideways * (away - along * direction).Length();

            // A wide row above is not to the left, wherever its middle lies.
            if (along < Vector2.Dot(candidate.ScreenBounds.Size, Vector2.Abs(direction)) / 2)
                distance *= straddling;
            if (distance < shortest)
                (best, shortest) = (candidate, distance);
        }
        return best;
    }

    private void CollectReachable()
    {
        reachable.Clear();
        for (var root = 0; root < ui.Roots.Count; root++)
            Collect(ui.Roots[root]);
    }

    private void Collect(Widget widget)
    {
        if (widget is Control control && IsReachable(control))
            reachable.Add(control);
        foreach (var child in widget.CurrentChildren)
            Collect(child);
    }

    private bool IsReachable(Control? control)
    {
        if (control is not { AcceptsInput: true, TakesFocus: true })
            return false;

        // The chosen page may still be gliding in from beyond the window.
        if (TurnedByKeys(control) is { } pager)
            return !pager.IsAside(control) && IsUncovered(pager);
        return IsUncovered(control) || IsScrolledAway(control);
    }

    private bool IsUncovered(Widget widget) => HitTest.IsPartOf(ui.WidgetAt(widget.ScreenPosition), widget);

    /// <summary>Outside the window of a list that can itself be reached: going there scrolls it in.</summary>
    private bool IsScrolledAway(Control control)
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
}
