using System.Numerics;
using Framework.Ui;
using Game.Engine;
using static Game.Engine.BallPathController;

namespace Game.Hud;

// Which kind of shot comes next, and for the schemes with a stick also when.
public abstract partial class MatchHud
{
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

    /// <summary>Each plays the chosen shot off that foot.</summary>
    public Panel goFootBtns = null!;

    private ShotType selectedAction;

    public Vector2 StickDirection => _JoystickThumb.Value;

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
        _Hints.HasDone(BattingHints.Lesson.ChooseShot, Scheme);
    }

    public void ActionButtonUp(int buttonId) => Path.OnJoystickActionButtonPressed(buttonId, (int)FootType.NONE);

    public void OnFootSelected(int footType) => Path.OnJoystickActionButtonPressed((int)selectedAction, footType);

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

    private void Choose(ShotType action)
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
        _Hints.HasDone(BattingHints.Lesson.ChooseShot, Scheme);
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

    private void ShowShotControls(bool shown)
    {
        _SwipeControls.Object.IsActive = shown && Scheme == UserInputControlType.Swipe;
        _ShotChoice.Object.IsActive = shown && Scheme is (UserInputControlType.Swipe2 or UserInputControlType.JoystickPro);
        _JoystickControls.Object.IsActive = shown && Scheme is (UserInputControlType.Joystick or UserInputControlType.JoystickPro);
        _JoystickButtons.Object.IsActive = shown && Scheme == UserInputControlType.Joystick;
        goFootBtns.Object.IsActive = shown && Scheme == UserInputControlType.JoystickPro;
    }
}
