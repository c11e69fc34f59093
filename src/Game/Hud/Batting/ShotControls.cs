using System.Numerics;
using Framework.Input;
using Framework.Ui;
using Game.Engine;
using static Game.Engine.BallPathController;

namespace Game.Hud;

/// <summary>Which kind of shot comes next, and for the schemes with a stick also when.</summary>
public sealed class ShotControls : HudPart
{
    private const float SwipeOfKeys = 100;

    /// <summary>Degrees; no swipe has this angle.</summary>
    private const float NoSwipe = -190;

    private static readonly Key[] ShotKeys = [Key.Digit1, Key.Digit2, Key.Digit3, Key.Digit4];
    private static readonly Key[] FootKeys = [Key.Z, Key.X];

    /// <summary>A button is about to play a shot.</summary>
    internal readonly Signal Played = new();

    /// <summary>The first swipe scheme: four switches, of which loft and charge go together.</summary>
    public Panel _SwipeControls = null!;
    public Toggle _ButtonLoft = null!;
    public Toggle _ButtonCharge = null!;
    public Toggle _ButtonGround = null!;
    public Toggle _ButtonDefend = null!;

    /// <summary>One of three, for the second swipe scheme and the stick for experts.</summary>
    public Panel _ShotChoice = null!;
    public Toggle _Swipe2ButtonGround = null!;
    public Toggle _Swipe2ButtonStroke = null!;
    public Toggle _Swipe2ButtonLoft = null!;

    public Panel _JoystickControls = null!;
    public OnScreenStick _JoystickThumb = null!;

    /// <summary>Each plays its shot at once, to where the stick points.</summary>
    public Panel _JoystickButtons = null!;
    public Button[] _StickShots = [];

    /// <summary>Each plays the chosen shot off that foot.</summary>
    public Panel goFootBtns = null!;
    public Button[] _Feet = [];

    /// <summary>Plays a straight bat at once, wherever he aims.</summary>
    public Button _ButtonBlock = null!;

    private ShotType selectedAction;
    private bool stickIsOnKeys;

    private static Vector2 ArrowKeys => new(Pushed(Key.Right) - Pushed(Key.Left), Pushed(Key.Up) - Pushed(Key.Down));

    private UserInputControlType Scheme => Path.pUserControlType;

    // A switch that was lit before has just gone out: pressed again, loft and charge want to be alone.
    public void OnClickLoft() => ClickSwipe(loft: true, charge: _ButtonCharge.IsOn && _ButtonLoft.IsOn);

    public void OnClickCharge() => ClickSwipe(loft: _ButtonLoft.IsOn && _ButtonCharge.IsOn, charge: true);

    public void OnClickGround() => ClickSwipe();

    public void OnClickDefend() => ClickSwipe(defend: true);

    /// <summary>0 along the ground, 1 with full swing, 2 in the air.</summary>
    public void OnChooseShot(int action)
    {
        Choose((ShotType)action);
        Hud._Batting.HasDone(BattingHints.Lesson.ChooseShot);
    }

    public void ActionButtonUp(int buttonId) => Play(buttonId, (int)FootType.NONE);

    public void OnFootSelected(int footType) => Play((int)selectedAction, footType);

    public void OnDefend() => Engine.mCoreBattingScript.PlayShot(NoSwipe);

    /// <summary>A new ball begins with the plain shot.</summary>
    public void UpdateUIAccordingToInput()
    {
        if (Scheme == UserInputControlType.Swipe)
            SwitchSwipe();
        else
            Choose(ShotType.PUSH);
        if (Scheme == UserInputControlType.Joystick)
            Path.mDefendStatusForBatting = false;
    }

    internal void Show(bool shown)
    {
        _SwipeControls.Object.IsActive = shown && Scheme == UserInputControlType.Swipe;
        _ShotChoice.Object.IsActive = shown && Scheme is (UserInputControlType.Swipe2 or UserInputControlType.JoystickPro);
        _JoystickControls.Object.IsActive = shown && Scheme is (UserInputControlType.Joystick or UserInputControlType.JoystickPro);
        _JoystickButtons.Object.IsActive = shown && Scheme == UserInputControlType.Joystick;
        goFootBtns.Object.IsActive = shown && Scheme == UserInputControlType.JoystickPro;
        _ButtonBlock.Object.IsActive = shown && Hud.Mode.Has(HudFeatures.DefendButton);
    }

    /// <summary>A lesson locks all controls but those that it teaches.</summary>
    internal void AllowOnly(params Control[] allowed)
    {
        foreach (var control in (Control[])[_JoystickThumb, _Swipe2ButtonGround, _Swipe2ButtonStroke, _Swipe2ButtonLoft, .. _StickShots, .. _Feet])
            control.IsInteractable = allowed.Contains(control);
    }

    internal void ReadKeys()
    {
        var input = World.Current.Input;
        LeanByKeys();
        for (var shot = 0; shot < ShotKeys.Length; shot++)
            if (input.WentDown(ShotKeys[shot]))
                PressShot(shot);
        for (var foot = 0; foot < FootKeys.Length && goFootBtns.IsActive; foot++)
            if (input.WentDown(FootKeys[foot]) && _Feet[foot].IsInteractable)
                OnFootSelected(foot);
        if (input.WentDown(Key.B) && _ButtonBlock.IsActive)
            OnDefend();
    }

    /// <summary>Plays to where the arrow keys point, straight back past the bowler when they don't.</summary>
    internal void SwipeByKeys() => Path.TakeSwipe((ArrowKeys == default ? -Vector2.UnitY : ArrowKeys) * SwipeOfKeys);

    // The one mouse has to leave the stick for a button, so the stick keeps its aim until the ball has come.
    protected override void Created() => _JoystickThumb.Released.Add(_JoystickThumb.Lean);

    private static int Pushed(Key key) => World.Current.Input.IsHeld(key) ? 1 : 0;

    // First of all keys: an arrow that goes down together with a shot aims it.
    private void LeanByKeys()
    {
        var direction = ArrowKeys;
        if ((direction != default || stickIsOnKeys) && _JoystickThumb.IsInteractable)
            _JoystickThumb.Lean(direction);
        stickIsOnKeys = direction != default;
    }

    private void PressShot(int shot)
    {
        if (_SwipeControls.IsActive)
            (shot switch { 0 => _ButtonDefend, 1 => _ButtonGround, 2 => _ButtonCharge, _ => _ButtonLoft }).Submit();
        else if (shot > (int)ShotType.LOFT)
            return;
        else if (_JoystickButtons.IsActive && _StickShots[shot].IsInteractable)
            ActionButtonUp(shot);
        else if (_ShotChoice.IsActive && _ShotChoice.Children[shot] is Control { IsInteractable: true })
            OnChooseShot(shot);
    }

    private void Play(int action, int foot)
    {
        Played.Raise();
        Path.OnJoystickActionButtonPressed(action, foot);
    }

    internal void Choose(ShotType action)
    {
        selectedAction = action;
        _Swipe2ButtonGround.SetWithoutTelling(action == ShotType.PUSH);
        _Swipe2ButtonStroke.SetWithoutTelling(action == ShotType.STROKE);
        _Swipe2ButtonLoft.SetWithoutTelling(action == ShotType.LOFT);
        Path.mDefendStatusForBatting = action == ShotType.PUSH;
        Path.mStrokeStatusForBatting = action == ShotType.STROKE;
        Path.mLoftStatusForBatting = action == ShotType.LOFT;
    }

    private void ClickSwipe(bool loft = false, bool charge = false, bool defend = false)
    {
        SwitchSwipe(loft, charge, defend);
        Hud._Batting.HasDone(BattingHints.Lesson.ChooseShot);
    }

    private void SwitchSwipe(bool loft = false, bool charge = false, bool defend = false)
    {
        _ButtonLoft.SetWithoutTelling(loft);
        _ButtonCharge.SetWithoutTelling(charge);
        _ButtonDefend.SetWithoutTelling(defend);
        _ButtonGround.SetWithoutTelling(!loft && !charge && !defend);
        if (Path.mLoftStatusForBatting != loft)
            Path.UpdateTimingMeterInCaseOfLoft(loft);
        Path.mLoftStatusForBatting = loft;
        Path.mChargeStatusForBatting = charge;
        Path.mDefendStatusForBatting = defend;
        Path.mStrokeStatusForBatting = false;
    }
}
