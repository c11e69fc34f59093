using System.Numerics;

namespace Framework.Ui;

/// <summary>A window onto something longer, which the wheel, a drag and the focus move on.</summary>
internal interface IScrolls
{
    bool CanScroll { get; }

    bool IsVertical { get; }

    /// <summary>Follows the pointer: x right, y up.</summary>
    void Drag(Vector2 move);

    void EndDrag()
    {
    }

    /// <summary>False when it has no use for the wheel.</summary>
    bool TurnWheel(float notches);

    void ScrollIntoView(Widget inside);
}
