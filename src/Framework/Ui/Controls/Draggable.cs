/*
 * Tells a drag from a click on its widget and passes either to the DragAndDrop above it. A drag
 * picks up, follows and drops within one press, while a click only calls Press, so carrying that
 * way takes two clicks.
 */
using System.Numerics;

namespace Framework.Ui;

/// <summary>Lets its button be carried onto another in the same <see cref="DragAndDrop"/>.</summary>
public sealed class Draggable : Component, IPointerTarget
{
    private const float DragDistance = 14;

    /// <summary>False for a place that only takes others.</summary>
    public bool CanBeTaken = true;

    private Vector2 pressedAt;
    private bool isDragged;
    private DoubleClick doubleClick;

    internal Widget Widget => GetComponent<Widget>()!;

    private DragAndDrop Area => Object.GetComponentInParents<DragAndDrop>()!;

    public void PointerDown(Vector2 point)
    {
        (pressedAt, isDragged) = (point, false);
        doubleClick.Press();
    }

    public void PointerMoved(Vector2 point)
    {
        // Distance counts from where the press began, so exactly 14 is still a click; once beyond,
        // moving back doesn't end the drag.
        if (!isDragged && CanBeTaken && Vector2.Distance(point, pressedAt) > DragDistance)
        {
            isDragged = true;
            Area.PickUp(this);
        }
        if (isDragged)
            Area.FollowPointer();
    }

    public void PointerUp(Vector2 point, bool inside)
    {
        if (isDragged)
            Area.DropAtPointer();
        else if (inside && doubleClick.Click())
            Area.Press(this);
    }
}
