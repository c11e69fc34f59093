using System.Numerics;
using Framework.Input;

namespace Framework.Ui;

/// <summary>Takes the keyboard from control to control, and to the main button of each screen that comes.</summary>
internal sealed class KeyboardFocus(UiSystem ui)
{
    private static readonly (Key Key, Vector2 Direction)[] Arrows =
    [
        (Key.Left, -Vector2.UnitX), (Key.Right, Vector2.UnitX), (Key.Up, Vector2.UnitY), (Key.Down, -Vector2.UnitY),
    ];

    private static readonly (Key Key, float Up)[] PageKeys = [(Key.PageUp, 1), (Key.PageDown, -1), (Key.Home, Whole), (Key.End, -Whole)];

    /// <summary>Pages in more than the longest list.</summary>
    private const float Whole = 100;

    /// <summary>Points by which an arrow moves a list that is only read.</summary>
    private const float ReadingStep = 120;

    /// <summary>While screens change, their main button may be the last to come within reach.</summary>
    private const int TicksToFindDefault = 2 * World.TicksPerSecond;

    private readonly KeyboardReach reach = new(ui);
    private readonly KeyboardPlaces places = new();
    private readonly HeldKey held = new();
    private Control? pressed;
    private int looksForDefault;

    /// <summary>Nobody chose the control that has the keyboard: there was no main button within reach.</summary>
    private bool isMakeshift;

    /// <summary>Where the control that has the keyboard was last within reach.</summary>
    private (Rect Bounds, Widget? Root, SceneObject? Screen) stood;

    public Control? Current { get; private set; }

    public bool IsShown { get; private set; }

    public bool HasChoice
    {
        get
        {
            reach.Look();
            return reach.Controls.Count > 0;
        }
    }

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
        if (InputField.IsTyped(input) && Current is not InputField { IsEditing: true })
            BeginTyping();
        if (Current is InputField { IsEditing: true } field)
        {
            Type(field, input);
            return;
        }
        if (input.WentDown(Key.Escape) && ui.Unfinished is { IsActive: true } unfinished)
        {
            unfinished.Cancel();
            input.Consume(Key.Escape);
        }
        if (input.PointerWentDown)
            Show(false);
        FollowScreens();
        if (input.WentDown(Key.Tab))
            Step(input.IsHeld(Key.Shift) ? -1 : 1);
        foreach (var (key, direction) in Arrows)
            if (held.Strikes(input, key))
                Move(direction);
        foreach (var (key, up) in PageKeys)
            if (held.Strikes(input, key))
                TurnOver(up);
        Press(input);
    }

    /// <param name="within">Only one on its middle page will do.</param>
    public void TakeDefault(Pager? within = null)
    {
        reach.Look();
        if (reach.Controls.Find(control => control is Button { IsDefault: true } && (within == null || within.ShowsInMiddle(control))) is { } button)
            Take(button);
    }

    // Who types where the ring stands means it.
    private void BeginTyping()
    {
        if (IsShown && Current is InputField chosen && chosen != ui.DefaultField && reach.Has(chosen))
        {
            chosen.Submit();
        }
        else if (ui.DefaultField is { } field && reach.Has(field))
        {
            Set(field);
            field.GoOn();
        }
    }

    private void Type(InputField field, PlayerInput input)
    {
        field.Edit(input);
        input.Consume(Key.Enter);
        input.Consume(Key.Escape);
        if (Current != field)
            return;
        if (input.WentDown(Key.Tab))
            Step(input.IsHeld(Key.Shift) ? -1 : 1);
        else if (Array.Find(Arrows, arrow => input.WentDown(arrow.Key)) is { Key: not Key.None } way && (way.Direction.Y != 0 || field.Text.Length == 0))
        {
            Show(true);
            Move(way.Direction);
        }
        if (Current != field)
            (Current as InputField)?.Submit();
    }

    /// <summary>Enter and Space act like a finger on the middle of the control, so it looks and sounds pressed too.</summary>
    private void Press(PlayerInput input)
    {
        if (pressed != null && (input.WentUp(Key.Enter) || input.WentUp(Key.Space)))
        {
            var released = pressed;
            pressed = null;
            if (released.IsActive)
                PointerTargets.TellOfRelease(released, released.Bounds.Size / 2, inside: reach.Has(released));
            released.PointerLeft();
        }
        // With Alt they are the window's.
        var presses = (input.WentDown(Key.Enter) || (input.WentDown(Key.Space) && Current is not Button { IgnoresSpace: true })) && !input.IsHeld(Key.Alt);
        if (presses && Current is not Button { ActsAtOnce: true })
        {
            presses = !ui.IsJustComing;
            ui.FirstMoment.NotePress();
        }
        if (presses && !IsShown && input.WentDown(Key.Enter))
            TakeDefault();
        else if (presses && Current is Pager pager)
            TakeDefault(within: pager);
        if (!presses || !IsShown || Current is not (Button or Toggle or InputField) || !reach.Has(Current))
            return;
        (pressed, isMakeshift) = (Current, false);
        PointerTargets.Tell(pressed, pressed.Bounds.Size / 2, static (target, middle) => target.PointerDown(middle));
    }

    private void FollowScreens()
    {
        // A tab or a button of the top bar stays within reach while the screen that it has called comes. A popup covers it.
        var isCalled = ui.Screen != stood.Screen && Current is { IsAlive: true } && ScreenBar.Of(Current) != null && reach.Has(Current);
        if (!IsShown)
        {
            if (isCalled)
                Set(null);
            stood.Screen = ui.Screen;
        }
        else if (isCalled || !reach.Has(Current))
        {
            FindPlace(isCalled);
        }
        else
        {
            stood = (Current!.ScreenBounds, RootOf(Current), ui.Screen);
            if (looksForDefault > 0 && --looksForDefault > 0)
                ui.FocusMainButton();
        }
    }

    /// <summary>
    /// To the nearest neighbour on the same screen, back to where it was on one that is seen again, or to the main button
    /// of one that has come.
    /// </summary>
    private void FindPlace(bool isCalled)
    {
        held.Forget();
        ui.KeyboardCame = FirstMoment.Now;
        var mainButtonBefore = reach.MainButton;
        reach.Look();
        if (reach.Controls.Count == 0)
            return;
        var place = isCalled ? null : Current == null ? reach.MainButton : Neighbour(mainButtonBefore);
        place ??= places.Return(reach, ui.Screen);
        if (place != null)
        {
            Set(place);
            stood.Screen = ui.Screen;
            return;
        }
        var ofScreen = reach.Controls.FindAll(static control => ScreenBar.Of(control) == null);
        if (ofScreen.Count == 0)
            return;
        if (Current is { IsAlive: true } && !isMakeshift && !isCalled)
            places.Keep(Current, stood.Screen);
        Set(reach.MainButton ?? ofScreen.Find(static control => control is not Button { IgnoresSpace: true }));
        stood.Screen = ui.Screen;
        isMakeshift = Current != reach.MainButton;
        looksForDefault = isMakeshift ? TicksToFindDefault : 0;
    }

    /// <summary>Takes the place of a control that was switched off or has gone, while its screen is still there.</summary>
    private Control? Neighbour(Control? mainButtonBefore)
    {
        if (ui.Screen != stood.Screen)
            return null;
        var isInBar = Current is { IsAlive: true } && ScreenBar.Of(Current) != null;
        var beside = reach.Controls.FindAll(control =>
            RootOf(control) == stood.Root && ScreenBar.Of(control) != null == isInBar && control is not Button { IgnoresSpace: true });

        // Another page has come, with a main button of its own.
        var isOtherPage = isMakeshift || (Current is not { IsActive: true } && reach.MainButton != mainButtonBefore);
        return isOtherPage && beside.Contains(reach.MainButton!) ? reach.MainButton : Neighbours.Nearest(stood.Bounds, beside);
    }

    private static Widget RootOf(Widget widget)
    {
        while (widget.Parent is { } parent)
            widget = parent;
        return widget;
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
        reach.Look();
        var all = reach.Controls;
        if (all.Count == 0)
            return;
        var index = Current == null ? -1 : all.IndexOf(Current);
        index = index < 0 ? (by > 0 ? 0 : all.Count - 1) : (index + by + all.Count) % all.Count;
        Take(all[index]);
    }

    private void Move(Vector2 direction)
    {
        // Arrow keys belong to the match until a screen has something to press.
        reach.Look();
        if (reach.Controls.Count == 0)
            return;
        if (Current == null || !reach.Controls.Contains(Current))
        {
            Take(reach.MainButton ?? reach.Controls.Find(static control => ScreenBar.Of(control) == null) ?? reach.Controls[0]);

            // The screen is still loading if there is nothing but the bars beside it.
            if (ScreenBar.Of(Current!) != null)
                (isMakeshift, looksForDefault) = (true, TicksToFindDefault);
        }
        else if (direction.X != 0 && Turned(Current, direction) is { } pager)
            TakePage(pager, direction);
        else if (!IsShown)
            Take(Current);
        else if (!Current.Steer(direction))
            GoOn(Current, direction);
    }

    private void GoOn(Control from, Vector2 direction)
    {
        var next = Next(from, direction);
        if (direction.Y != 0 && reach.ListToRead(from, next, direction) is { } list)
            list.ScrollBy(-direction * ReadingStep);
        else if (next != null)
            Take(next);
    }

    /// <summary>The innermost pager that had a page there and has gone to it.</summary>
    private Pager? Turned(Control from, Vector2 direction)
    {
        for (var pager = KeyboardReach.TurnedByKeys(from); pager != null && !reach.HasPageBeside(from, pager, direction); pager = KeyboardReach.TurnedByKeys(pager.Parent))
            if (pager.Steer(direction))
                return pager;
        return null;
    }

    private void TakePage(Pager pager, Vector2 direction)
    {
        reach.Look();
        var onPage = reach.Controls.FindAll(pager.Centres ? pager.ShowsInMiddle : control => HitTest.IsPartOf(control, pager));
        if (!pager.Centres && direction.X > 0)
            onPage.Reverse();
        if ((onPage.Find(static control => control is Button { IsDefault: true }) ?? onPage.FirstOrDefault()) is { } control)
            Take(control);
    }

    private void TurnOver(float up)
    {
        reach.Look();
        if (reach.ListToTurn(Current) is not { } list)
            return;
        var (page, start) = (list.Size.Y * up, Current != null && KeyboardReach.ListOf(Current, isVertical: true) == list ? Current.ScreenBounds : list.ScreenBounds);
        if (MathF.Abs(up) > 1)
        {
            // A long list makes its rows only where they are seen.
            list.ScrollTo(new Vector2(0, up > 0 ? 0 : float.MaxValue));
            reach.Look();
        }
        else if (!reach.In(list).Any())
        {
            list.ScrollBy(new Vector2(0, -page));
        }
        if (Neighbours.Nearest(start with { Y = start.Y - page }, reach.In(list)) is { } control)
            Take(control);
    }

    private void Take(Control control)
    {
        Set(control);
        Show(true);
        stood.Screen = ui.Screen;
        ui.KeyboardCame = null;
        for (var above = control.Parent; above != null; above = above.Parent)
            if (above is IScrolls view)
                view.ScrollIntoView(control);
    }

    /// <summary>The keys walk a list to its end before they leave it, and a screen before they go to the bars beside it.</summary>
    private Control? Next(Control from, Vector2 direction)
    {
        var (isVertical, bar) = (direction.Y != 0, ScreenBar.Of(from));
        var list = KeyboardReach.ListOf(from, isVertical);
        var next = (list == null ? null : Towards(control => KeyboardReach.ListOf(control, isVertical) == list))
            ?? Towards(control => ScreenBar.Of(control) == (isVertical ? null : bar) && !reach.IsScrolledAway(control))
            ?? (isVertical ? Towards(static control => ScreenBar.Of(control) != null) : null);
        return (isVertical && next != null ? Towards(control => KeyboardReach.IsOnPageBetween(control, from, next, direction)) : null) ?? next;

        // Who turns pages by keys and has come to the last stays there.
        Control? Towards(Func<Control, bool> where) =>
            Neighbours.Towards(from, direction, reach.Controls.Where(where), mayBeAslant: isVertical || KeyboardReach.TurnedByKeys(from) == null);
    }
}
