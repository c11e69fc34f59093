using System.Numerics;
using Framework;
using Framework.Input;

namespace Game.Hud;

// Every control on the screen has a key, for the screen is far from the fingers here.
public abstract partial class MatchHud
{
    private static readonly Key[] ShotKeys = [Key.Digit1, Key.Digit2, Key.Digit3];
    private static readonly Key[] FootKeys = [Key.Z, Key.X];

    private bool stickIsOnKeys;

    private void ReadKeys()
    {
        var input = World.Current.Input;
        if (Engine.isPaused || !_CanvasGroup.IsInteractable)
            return;
        if (input.WentDown(Key.Space) || input.WentDown(Key.Enter))
            OnContinue();
        if (_ButtonBatsmanMovement.IsActive)
            ReadBatsmanKeys(input);
    }

    private void ReadBatsmanKeys(PlayerInput input)
    {
        if (input.WentDown(Key.A) || input.WentDown(Key.D))
            OnMovementButtonDown(toLeg: input.WentDown(Key.D));
        if (input.WentUp(Key.A) || input.WentUp(Key.D))
            OnMovementButtonUp();
        for (var shot = 0; shot < ShotKeys.Length; shot++)
            if (input.WentDown(ShotKeys[shot]))
                PressShot(shot);
        for (var foot = 0; foot < FootKeys.Length && goFootBtns.IsActive; foot++)
            if (input.WentDown(FootKeys[foot]))
                OnFootSelected(foot);
        LeanStick(input);
    }

    private void PressShot(int shot)
    {
        if (_JoystickButtons.IsActive)
            OnActionButton(shot);
        else if (_ShotChoice.IsActive)
            OnChooseShot(shot);
    }

    private void LeanStick(PlayerInput input)
    {
        var direction = new Vector2(Pushed(Key.Right) - Pushed(Key.Left), Pushed(Key.Up) - Pushed(Key.Down));
        if (direction != default || stickIsOnKeys)
            _JoystickThumb.Lean(direction);
        stickIsOnKeys = direction != default;

        int Pushed(Key key) => input.IsHeld(key) ? 1 : 0;
    }
}
