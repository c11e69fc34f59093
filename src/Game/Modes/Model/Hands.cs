using System.Numerics;
using Framework.Input;

namespace Game.Modes;

/// <summary>The model player's hands on keys and mouse. What they do arrives with the next tick, as a person's input does.</summary>
internal static class Hands
{
    private static PlayerInput Input => World.Current.Input;

    public static void Tap(Key key)
    {
        Input.Press(key);
        Input.Release(key);
    }

    public static void Hold(Key key, bool isHeld)
    {
        if (isHeld && !Input.IsHeld(key))
            Input.Press(key);
        else if (!isHeld && Input.IsHeld(key))
            Input.Release(key);
    }

    public static void Drag(Vector2 place, bool isHeld)
    {
        Input.MovePointer(place);
        Hold(Key.MouseLeft, isHeld);
    }
}
