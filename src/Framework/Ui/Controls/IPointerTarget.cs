using System.Numerics;

namespace Framework.Ui;

/// <summary>
/// A component that is told what the pointer does on its object. Points are measured from the top left corner of
/// the widget. Whoever was pressed hears of the release, wherever it happens.
/// </summary>
public interface IPointerTarget
{
    void PointerDown(Vector2 point);

    void PointerMoved(Vector2 point)
    {
    }

    void PointerUp(Vector2 point, bool inside)
    {
    }
}

/// <summary>Decides whether a point of its widget counts as hit, for controls that are no rectangles.</summary>
public interface IHitMask
{
    bool Accepts(Vector2 point);
}
