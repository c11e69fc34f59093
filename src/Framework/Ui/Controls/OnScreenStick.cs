using System.Numerics;

namespace Framework.Ui;

/// <summary>A stick that is dragged on the screen and springs back when let go.</summary>
public sealed class OnScreenStick : Control
{
    /// <summary>Dragged no farther than this from its middle it stands straight; 1 is all the way.</summary>
    private const float Slack = 0.25f;

    private Vector2 value;

    /// <summary>Where it leans: x right, y up, at most 1 long.</summary>
    public Vector2 Value
    {
        get => value;
        private set => Change(ref this.value, value);
    }

    public Signal<Vector2> Moved { get; } = new();

    /// <summary>Is told where it leaned when it was let go.</summary>
    public Signal<Vector2> Released { get; } = new();

    public override void PointerDown(Vector2 point)
    {
        base.PointerDown(point);
        Follow(point);
    }

    public override void PointerMoved(Vector2 point) => Follow(point);

    public override void PointerUp(Vector2 point, bool inside)
    {
        base.PointerUp(point, inside);
        var last = Value;
        Value = Vector2.Zero;
        Released.Raise(last);
    }

    /// <summary>Leans it from elsewhere, as with keys or a game pad.</summary>
    public void Lean(Vector2 direction)
    {
        var length = direction.Length();
        Value = length > 1 ? direction / length : direction;
        Moved.Raise(Value);
    }

    protected internal override void Disabled()
    {
        base.Disabled();
        value = Vector2.Zero;
    }

    private void Follow(Vector2 point)
    {
        var radius = Math.Max(1, (MathF.Min(Size.X, Size.Y) - Look.HandleSize) / 2);
        var away = (point - Size / 2) / radius;
        Lean(away.Length() < Slack ? Vector2.Zero : away with { Y = -away.Y });
    }
}
