using System.Numerics;
using Game.Presentation.Cameras;

namespace Game.Engine;

// The player drags the pitch marker about, also when he had already gone on to the next step.
public sealed partial class BowlingUIController
{
    /// <summary>A pointer that moves further than this wants the marker back. In points of a screen 1080 high.</summary>
    private const float DragFrom = 10;

    private Vector3? prevMousePos;
    private Vector2 holdMousePos;

    /// <summary>The player presses somewhere on the pitch.</summary>
    public void OnPointerDown()
    {
        var canGoBack = mCurrentUserControlState == UserControlState.eSpinOrSwing
            || (mCurrentUserControlState == UserControlState.eSpeed && !DeliveryDial.Of(mCurrentSelectedBallType).IsSet);
        if (!IsPlayers || IsHeld || !(canGoBack || mCurrentUserControlState == UserControlState.ePitchMarker))
            return;
        holdMousePos = World.Current.Input.Pointer;
        prevMousePos = GroundUnderPointer();
    }

    internal void SteerMarker(Vector3 offset)
    {
        if (mCurrentUserControlState == UserControlState.ePitchMarker && !IsHeld)
            Path.UpdateMarkerPosition(offset);
    }

    private void DragMarker()
    {
        if (prevMousePos is not { } from)
            return;
        if (mCurrentUserControlState != UserControlState.ePitchMarker && Vector2.Distance(holdMousePos, World.Current.Input.Pointer) > DragFrom)
        {
            dial.Stop();
            speedBar.Stop();
            mCurrentUserControlState = UserControlState.ePitchMarker;
        }
        if (GroundUnderPointer() is not { } now)
            return;
        Path.UpdateMarkerPosition(now - from);
        prevMousePos = now;
    }

    private static Vector3? GroundUnderPointer()
    {
        if (CMainCamera.Cam is not { } camera)
            return null;
        var points = World.Current.Input.Pointer / 1080;
        return camera.ViewportToRay(points with { X = points.X / camera.Aspect }).AtHeight(0);
    }
}
