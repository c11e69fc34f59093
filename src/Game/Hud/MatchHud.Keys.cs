/*
 * Maps keys to the same handlers that the buttons on the screen use, so both ways share their
 * rules. ReadKeys is the entry: it asks for the ball or swipes, then passes on to shots, feet and
 * stick while the batsman's controls are up.
 */
using System.Numerics;
using Framework;
using Framework.Input;
using Game.Engine;
using static Game.Engine.BallPathController;

namespace Game.Hud;

// Every control on the screen has a key, for the screen is far from the fingers here.
public abstract partial class MatchHud
{
    private const float SwipeOfKeys = 100;

    private static readonly Key[] ShotKeys = [Key.Digit1, Key.Digit2, Key.Digit3, Key.Digit4];
    private static readonly Key[] FootKeys = [Key.Z, Key.X];

    /// <summary>
    /// Remembers that the arrows held the stick in the last tick, so that letting go can centre it
    /// once.
    /// </summary>
    private bool stickIsOnKeys;

    private static Vector2 ArrowKeys
    {
        get
        {
            // Opposite keys cancel out, and Right with Up gives (1, 1), which is longer than 1.
            return new Vector2(Pushed(Key.Right) - Pushed(Key.Left), Pushed(Key.Up) - Pushed(Key.Down));

            static int Pushed(Key key) => World.Current.Input.IsHeld(key) ? 1 : 0;
        }
    }

    private void ReadKeys()
    {
        var input = World.Current.Input;
        if (Engine.isPaused || !_CanvasGroup.IsInteractable)
            return;
        // One press serves both: OnContinue ignores it unless the prompt is open, and the swipe
        // counts in the swipe schemes alone.
        if (input.WentDown(Key.Space) || input.WentDown(Key.Enter))
        {
            OnContinue();
            SwipeByKeys();
        }
        if (_ButtonBatsmanMovement.IsActive)
            ReadBatsmanKeys(input);
    }

    private void ReadBatsmanKeys(PlayerInput input)
    {
        if (input.WentDown(Key.A) || input.WentDown(Key.D))
            OnMovementButtonDown(toRight: input.WentDown(Key.D));
        // After a long press the step has already been made and pressedSince is null, so this
        // release does nothing.
        if (input.WentUp(Key.A) || input.WentUp(Key.D))
            OnMovementButtonUp();
        for (var shot = 0; shot < ShotKeys.Length; shot++)
            if (input.WentDown(ShotKeys[shot]))
                PressShot(shot);
        for (var foot = 0; foot < FootKeys.Length && goFootBtns.IsActive; foot++)
            if (input.WentDown(FootKeys[foot]))
                OnFootSelected(foot);
        LeanStick();
    }

    private void PressShot(int shot)
    {
        // Key 4 is index 3: loft with the four switches, but past LOFT (2) in the other schemes,
        // so it is dropped there.
        if (_SwipeControls.IsActive)
            (shot switch { 0 => _ButtonDefend, 1 => _ButtonGround, 2 => _ButtonCharge, _ => _ButtonLoft }).Submit();
        else if (shot > (int)ShotType.LOFT)
            return;
        else if (_JoystickButtons.IsActive)
            ActionButtonUp(shot);
        else if (_ShotChoice.IsActive)
            OnChooseShot(shot);
    }

    private void LeanStick()
    {
        var direction = ArrowKeys;
        // Leans on the tick after release too, with zero, then leaves the stick alone so that a
        // thumb on it isn't overruled.
        if (direction != default || stickIsOnKeys)
            _JoystickThumb.Lean(direction);
        stickIsOnKeys = direction != default;
    }

    /// <summary>Plays to where the arrow keys point, straight back past the bowler when they don't.</summary>
    private void SwipeByKeys()
    {
        if (Scheme is UserInputControlType.Swipe or UserInputControlType.Swipe2)
            Path.TakeSwipe((ArrowKeys == default ? -Vector2.UnitY : ArrowKeys) * SwipeOfKeys);
    }
}
