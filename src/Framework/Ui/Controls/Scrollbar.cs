using System.Numerics;

namespace Framework.Ui;

/// <summary>Shows which part of a long content is seen, and moves it when its grip is dragged.</summary>
public sealed class Scrollbar : Control
{
    private float value = 1;
    private float handleSize = 1;
    private float grabbedAt;

    public Signal<float> ValueChanged { get; } = new();

    public bool IsVertical { get; set; } = true;

    /// <summary>0 at the bottom or left, 1 at the top or right.</summary>
    public float Value
    {
        get => value;
        set
        {
            var clamped = Math.Clamp(value, 0, 1);
            if (clamped == this.value)
                return;
            Change(ref this.value, clamped);
            ValueChanged.Raise(clamped);
        }
    }

    /// <summary>The part of the content that is seen at once, 0 to 1.</summary>
    public float HandleSize
    {
        get => handleSize;
        set => Change(ref handleSize, Math.Clamp(value, 0, 1));
    }

    public override void PointerDown(Vector2 point)
    {
        base.PointerDown(point);
        var onGrip = Along(point) - value * (1 - handleSize);
        grabbedAt = onGrip >= 0 && onGrip <= handleSize ? onGrip : handleSize / 2;
        Follow(point);
    }

    public override void PointerMoved(Vector2 point) => Follow(point);

    private void Follow(Vector2 point)
    {
        if (handleSize < 1)
            Value = (Along(point) - grabbedAt) / (1 - handleSize);
    }

    private float Along(Vector2 point) => IsVertical ? 1 - point.Y / Size.Y : point.X / Size.X;
}
