using System.Numerics;
using Framework.Input;
using Game.App.Screens;

namespace Game.Engine;

// Space takes the delivery that is lit. Then the whole picture is the control; Space, Enter and the arrow keys do the same.
public sealed partial class BowlingPanel
{
    /// <summary>Units a second at which keys move the marker: across the pitch, along it.</summary>
    private static readonly Vector2 MarkerSpeed = new(1.5f, 6);

    /// <summary>A click that comes sooner is the second half of a double click, and still means the step before. No needle is in the green so early.</summary>
    private const float DoubleClickSeconds = 0.25f;

    /// <summary>Points after which it is no click: a quick hand has the marker at once.</summary>
    private const float DragFrom = 10;

    private bool isPressed;

    /// <summary>Where the mouse went down, until that counts as a press.</summary>
    private Vector2? beganAt;
    private bool isTooSoon;

    /// <summary>From where a right-arm bowler comes over the wicket, he comes round it.</summary>
    private bool IsLeftArm => controls?.currentAssignedCricketer?._BowlingHand == Cricketer.HAND.LEFT;

    public void OnOverTheWicket(bool isOn)
    {
        if (isOn)
            TakeSide(isRightArmsOver: !IsLeftArm);
    }

    public void OnRoundTheWicket(bool isOn)
    {
        if (isOn)
            TakeSide(isRightArmsOver: IsLeftArm);
    }

    public void OnLengths() => controls?.OnBallLengthButtonClink();

    // It goes by the step that is seen, so the click that chose a delivery doesn't also put the marker down.
    protected override void Tick()
    {
        if (controls != null && UiScreenManager.pInstance?.pCurrentScreen is not UiDialog { IsAlive: true })
            ReadKeysOfButtons(World.Current.Input);
        if (controls == null || !IsChosen)
        {
            (isPressed, beganAt) = (false, null);
            return;
        }
        var input = World.Current.Input;
        if (BeginsPress(input))
        {
            isPressed = true;
            controls.OnPointerDown();
        }
        if ((input.PointerWentUp && isPressed) || Strikes(Key.Space) || Strikes(Key.Enter))
        {
            isPressed = false;
            controls.OnPointerUp();
        }
        // Seen from the bowler, +x is on the left and the batsman at the top.
        var way = new Vector2(Held(Key.Left) - Held(Key.Right), Held(Key.Down) - Held(Key.Up)) * MarkerSpeed * Clocks.Match.Delta;
        if (way != default)
            controls.SteerMarker(new Vector3(way.X, 0, way.Y));
    }

    private bool BeginsPress(PlayerInput input)
    {
        if (input.PointerWentDown)
            (beganAt, isTooSoon) = (World.Current.Ui.HasPointer || controls!.IgnoresClicks ? null : input.Pointer, Clocks.Screen.Now < stepCame + DoubleClickSeconds);
        if (!input.IsPointerHeld || beganAt is not { } place || (isTooSoon && Vector2.Distance(place, input.Pointer) < DragFrom))
            return false;
        beganAt = null;
        return true;
    }

    private void TakeSide(bool isRightArmsOver)
    {
        if (isRightArmsOver)
            controls?.OnClickOverTheWicketBtn();
        else
            controls?.OnClickRoundTheWicketBtn();
    }

    private void ReadKeysOfButtons(PlayerInput input)
    {
        for (var index = 0; index < totalBallTypeBtns.Count; index++)
            if (input.WentDown(Key.Digit1 + index))
                totalBallTypeBtns[index]._Button.Submit();
        if (input.WentDown(Key.Space) && controls!.IsChoosingDelivery && !World.Current.Ui.IsFocusShown)
            ButtonOf(controls.SuggestedDelivery).Submit();
        if (input.WentDown(Key.S))
            (OverTheWicketBtn.IsOn ? RoundTheWicketBtn : OverTheWicketBtn).Submit();
        if (input.WentDown(Key.L))
            _ButtonLengths.Submit();
    }

    private bool Strikes(Key key) => World.Current.Input.WentDown(key) && !controls!.Ignores(key);

    private static int Held(Key key) => World.Current.Input.IsHeld(key) ? 1 : 0;
}
