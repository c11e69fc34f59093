using System.Numerics;
using Framework;
using Framework.Ui;

namespace Game.Hud;

// The batsman steps across before the ball comes: a tap is a short step, a longer press a long one.
public abstract partial class MatchHud
{
    private const float LongPress = 0.2f;

    public Panel _ButtonBatsmanMovement = null!;
    public Widget _ButtonBatsmanIcon = null!;
    public TouchArea _StepLeft = null!;
    public TouchArea _StepRight = null!;

    private double? pressedSince;
    private bool isStepToRight;

    /// <summary>Shows or hides the batsman's controls, those of the player's scheme, and what he still has to learn of them.</summary>
    public void ShowBatsmanMoveButton(bool toShow)
    {
        if (toShow)
            _Hints.Show(Scheme);
        else
            _Hints.Hide();
        _ButtonBatsmanIcon.Scale = new Vector2(Engine.isBatsmanLefty ? -1 : 1, 1);
        _ButtonBatsmanMovement.Object.IsActive = toShow;
        ShowShotControls(toShow);
    }

    protected override void Created()
    {
        base.Created();
        _StepLeft.Pressed.Add(_ => OnMovementButtonDown(toRight: false));
        _StepRight.Pressed.Add(_ => OnMovementButtonDown(toRight: true));
        _StepLeft.Released.Add(_ => OnMovementButtonUp());
        _StepRight.Released.Add(_ => OnMovementButtonUp());
    }

    private void OnMovementButtonDown(bool toRight)
    {
        if (pressedSince != null)
            return;
        pressedSince = Clocks.Match.Now;
        isStepToRight = toRight;
    }

    private void OnMovementButtonUp()
    {
        if (pressedSince != null)
            Step(isLong: false);
    }

    private void AutoMoveMax()
    {
        if (pressedSince is { } since && Clocks.Match.Now - since >= LongPress)
            Step(isLong: true);
    }

    private void Step(bool isLong)
    {
        pressedSince = null;
        _Hints.HasDone(BattingHints.Lesson.StepAcross, Scheme);
        Engine.mCoreBattingScript.MoveBatsman(isOnSide: isStepToRight, isLong);
    }
}
