using System.Numerics;

namespace Framework.Ui;

/// <summary>A place that can be pressed, held and dragged over, with no look of its own.</summary>
public sealed class TouchArea : Panel, IPointerTarget
{
    /// <summary>Points from its top left corner.</summary>
    public Signal<Vector2> Pressed { get; } = new();

    public Signal<Vector2> Dragged { get; } = new();

    public Signal<Vector2> Released { get; } = new();

    public bool IsHeld { get; private set; }

    public void PointerDown(Vector2 point)
    {
        IsHeld = true;
        Pressed.Raise(point);
    }

    public void PointerMoved(Vector2 point) => Dragged.Raise(point);

    public void PointerUp(Vector2 point, bool inside)
    {
        IsHeld = false;
        Released.Raise(point);
    }

    protected internal override void Disabled()
    {
        base.Disabled();
        IsHeld = false;
    }
}
