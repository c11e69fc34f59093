using Framework.Ui;

namespace Game.App.Screens;

/// <summary>Turns its widget: something is going on, or shines.</summary>
public sealed class Spinner : Component
{
    private const float SecondsToRest = 3;

    public float _TurnsPerSecond = 0.8f;

    /// <summary>How long it turns, if not without end. Whoever leaves a popup open has seen its rays by then, and each turn makes a new picture of all that it shows.</summary>
    public float _Seconds = float.PositiveInfinity;

    protected override void Tick()
    {
        if (_Seconds <= 0)
            return;
        GetComponent<Widget>()!.Angle -= 360 * _TurnsPerSecond * MathF.Min(_Seconds / SecondsToRest, 1) * Clocks.Screen.Delta;
        _Seconds -= Clocks.Screen.Delta;
    }
}
