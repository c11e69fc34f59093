using System.Numerics;
using Game.Presentation.Cameras;

namespace Game.Engine;

/// <summary>The pointer, held down, as it is dragged over the ground.</summary>
internal sealed class MarkerDrag
{
    /// <summary>A pointer that moves less than this has only clicked. In points of a screen 1080 high.</summary>
    private const float DragFrom = 10;

    private Vector3? prevMousePos;
    private Vector2 holdMousePos;

    /// <summary>It is held, and has left the place where it went down.</summary>
    public bool HasMoved => prevMousePos != null && Vector2.Distance(holdMousePos, World.Current.Input.Pointer) > DragFrom;

    public void Begin() => (holdMousePos, prevMousePos) = (World.Current.Input.Pointer, GroundUnderPointer());

    public void End() => prevMousePos = null;

    /// <summary>The way over the ground since it was last asked.</summary>
    public Vector3? TakeWay()
    {
        if (prevMousePos is not { } from || GroundUnderPointer() is not { } now)
            return null;
        prevMousePos = now;
        return now - from;
    }

    private static Vector3? GroundUnderPointer()
    {
        if (CMainCamera.Cam is not { } camera)
            return null;
        var points = World.Current.Input.Pointer / 1080;
        return camera.ViewportToRay(points with { X = points.X / camera.Aspect }).AtHeight(0);
    }
}
