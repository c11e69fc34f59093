/*
 * Sends key presses, clicks and drags to the current world and runs its ticks, so each call
 * returns after the game has seen both press and release.
 */
using System.Numerics;
using Framework;
using Framework.Input;
using Framework.Ui;
using Game.Tests.Account;

namespace Game.Tests.Lessons;

/// <summary>Somebody in front of the running game, with a mouse and keys.</summary>
internal static class Pupil
{
    private static World World => World.Current;

    public static void Press(params Key[] keys)
    {
        // All the keys go down in the same tick and come up together in the next, so several keys
        // make a chord and not a sequence.
        Array.ForEach(keys, World.Input.Press);
        World.Tick();
        Array.ForEach(keys, World.Input.Release);
        World.Tick();
    }

    public static void Click(Control control)
    {
        Visitor.Until(() => control.AcceptsInput);
        // Two more ticks pass after the control first accepts input.
        World.Tick(2);
        // A click is a drag of no length.
        Drag(control.ScreenPosition, by: default);
    }

    public static void Drag(Vector2 from, Vector2 by)
    {
        // A tick follows each change, so the game sees the move, the press and the release one by
        // one.
        World.Input.MovePointer(from);
        World.Tick();
        World.Input.Press(Key.MouseLeft);
        World.Tick();
        World.Input.MovePointer(from + by);
        World.Tick();
        World.Input.Release(Key.MouseLeft);
        World.Tick(2);
    }
}
