using System.Numerics;

namespace Framework.Ui;

/// <summary>A place that can be pressed, held and dragged over, with no look of its own.</summary>
public sealed class TouchArea : Panel, IPointerTarget
{
    /// <summary>Points from its top left corner.</summary>
    public Signal<Vector2> Pressed { get; } = new();

    public Signal<Vector2> Dragged { get; } = new();

    public Signal<Vector2> Released { get; } = new();

    public void PointerDown(Vector2 point) => Pressed.Raise(point);

    public void PointerMoved(Vector2 point) => Dragged.Raise(point);

    public void PointerUp(Vector2 point, bool inside) => Released.Raise(point);
}
