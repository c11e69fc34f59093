using Framework.Ui;

namespace Game.App.Screens;

/// <summary>Turns its widget without end: something is going on.</summary>
public sealed class Spinner : Component
{
    public float _TurnsPerSecond = 0.8f;

    protected override void Tick() => GetComponent<Widget>()!.Angle -= 360 * _TurnsPerSecond * Clocks.Screen.Delta;
}
