using System.Numerics;

namespace Framework.Ui;

/// <summary>Sets a value between two bounds by dragging, clicking or the arrow keys.</summary>
public sealed class Slider : Control
{
    private const float KeySteps = 10;

    private float value;

    /// <summary>Is told the new value. Others may take the whole signal away and put their own in its place.</summary>
    public Signal<float>? ValueChanged { get; set; } = new();

    public float Least { get; set; }

    public float Most { get; set; } = 1;

    /// <summary>Values in between are not taken; 0 takes all.</summary>
    public float Step { get; set; }

    public bool IsVertical { get; set; }

    public float Value
    {
        get => value;
        set
        {
            var before = this.value;
            SetWithoutTelling(value);
            if (this.value != before)
                ValueChanged?.Raise(this.value);
        }
    }

    /// <summary>0 at the left or bottom, 1 at the other end.</summary>
    public float Fraction => Most == Least ? 0 : (value - Least) / (Most - Least);

    /// <summary>Shows a value that the game knows already.</summary>
    public void SetWithoutTelling(float shown)
    {
        if (Step > 0)
            shown = Least + MathF.Round((shown - Least) / Step) * Step;
        Change(ref value, Math.Clamp(shown, Least, Most));
    }

    public override void PointerDown(Vector2 point)
    {
        base.PointerDown(point);
        Follow(point);
    }

    public override void PointerMoved(Vector2 point) => Follow(point);

    public override bool Steer(Vector2 direction)
    {
        var along = IsVertical ? direction.Y : direction.X;
        if (along == 0)
            return false;
        Value += along * (Step > 0 ? Step : (Most - Least) / KeySteps);
        return true;
    }

    private void Follow(Vector2 point)
    {
        var room = (IsVertical ? Size.Y : Size.X) - Look.HandleSize;
        var along = (IsVertical ? Size.Y - point.Y : point.X) - Look.HandleSize / 2;
        Value = Least + Math.Clamp(along / Math.Max(1, room), 0, 1) * (Most - Least);
    }
}
