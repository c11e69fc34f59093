/*
 * Turns a press of A, D or a touch area into one step of the batsman. The press only notes its
 * time and side, and letting go early gives the short step. ReadKeys must keep being called while
 * a press lasts, for touches too, since it alone notices that the time for a long step is up.
 */
using System.Numerics;
using Framework.Input;
using Framework.Ui;

namespace Game.Hud;

/// <summary>The batsman steps across before the ball comes: a short press is a short step, a longer one a long step.</summary>
public sealed class StepControls : HudPart
{
    private const float LongPress = 0.2f;

    internal readonly Signal Stepped = new();

    public Panel _ButtonBatsmanMovement = null!;
    public Widget _ButtonBatsmanIcon = null!;
    public TouchArea _StepLeft = null!;
    public TouchArea _StepRight = null!;

    private double? pressedSince;
    private bool isStepToRight;

    internal void Show(bool shown)
    {
        _ButtonBatsmanIcon.Scale = new Vector2(Engine.isBatsmanLefty ? -1 : 1, 1);
        _ButtonBatsmanMovement.Object.IsActive = shown;
        // A press cut off by hiding is forgotten, so letting go later makes no step.
        if (!shown)
            pressedSince = null;
    }

    internal void ReadKeys()
    {
        var input = World.Current.Input;
        // If both keys go down in one tick, D wins.
        if (input.WentDown(Key.A) || input.WentDown(Key.D))
            OnMovementButtonDown(toRight: input.WentDown(Key.D));
        if (input.WentUp(Key.A) || input.WentUp(Key.D))
            OnMovementButtonUp();
        if (pressedSince is { } since && Clocks.Match.Now - since >= LongPress)
            Step(isLong: true);
    }

    protected override void Created()
    {
        _StepLeft.Pressed.Add(_ => OnMovementButtonDown(toRight: false));
        _StepRight.Pressed.Add(_ => OnMovementButtonDown(toRight: true));
        _StepLeft.Released.Add(_ => OnMovementButtonUp());
        _StepRight.Released.Add(_ => OnMovementButtonUp());
    }

    private void OnMovementButtonDown(bool toRight)
    {
        // While one press runs a second is ignored, and letting go of either ends it.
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

    private void Step(bool isLong)
    {
        // Otherwise letting go after a long step would add a short one.
        pressedSince = null;
        Hud._Batting.HasDone(BattingHints.Lesson.StepAcross);
        Engine.mCoreBattingScript.MoveBatsman(isOnSide: isStepToRight, isLong);
        Stepped.Raise();
    }
}
