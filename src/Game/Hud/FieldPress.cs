using System.Numerics;
using Framework.Input;

namespace Game.Hud;

/// <summary>What the player does to the field itself and not to a control: with the mouse, or with Space or Enter.</summary>
internal sealed class FieldPress
{
    /// <summary>A press that moves farther is a swipe.</summary>
    private const float TapMovesUpTo = 40;

    private Vector2? beganAt;

    /// <summary>When the mouse went down last.</summary>
    public double Since { get; private set; }

    private static PlayerInput Input => World.Current.Input;

    /// <summary>Space or Enter, if it went down in this tick. With Alt they are the window's.</summary>
    public Key? Struck => Input.IsHeld(Key.Alt) ? null : Input.WentDown(Key.Space) ? Key.Space : Input.WentDown(Key.Enter) ? Key.Enter : null;

    /// <summary>The same when it is let go: that is when a button acts.</summary>
    public Key? LetGo => Input.WentUp(Key.Space) ? Key.Space : Input.WentUp(Key.Enter) ? Key.Enter : null;

    public bool ByKey => Struck != null;

    /// <summary>A press has just begun: for what can't wait until it ends.</summary>
    public bool HasBegun => ByKey || (Input.PointerWentDown && beganAt != null);

    /// <summary>A press has ended where it began.</summary>
    public bool IsTap => ByKey || (Input.PointerWentUp && beganAt != null && Way.Length() < TapMovesUpTo);

    /// <summary>The way that the mouse has been dragged so far, once that is a swipe.</summary>
    public Vector2? Swipe => Input.IsPointerHeld && beganAt != null && Way.Length() > TapMovesUpTo ? Way : null;

    private Vector2 Way => Input.Pointer - beganAt.GetValueOrDefault();

    public void Read()
    {
        if (Input.PointerWentDown)
            (beganAt, Since) = (World.Current.Ui.HasPointer || Input.IgnoresSome ? null : Input.Pointer, Clocks.Screen.Now);
        else if (!Input.IsPointerHeld && !Input.PointerWentUp)
            beganAt = null; // The next one may begin where a scene takes it.
    }
}
