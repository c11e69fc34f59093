using System.Numerics;
using Framework.Ui;

namespace Game.App.Screens;

/// <summary>Now and then sweeps its widget across the one it lies in, like light over a button.</summary>
public sealed class Glint : Component
{
    private const float SweepSeconds = 1.5f;
    private const float RestSeconds = 1;

    private Widget light = null!;
    private float seconds;

    protected override void Created() => light = GetComponent<Widget>()!;

    protected override void Tick()
    {
        seconds = (seconds + Clocks.Screen.Delta) % (SweepSeconds + RestSeconds);
        var reach = ((light.Parent?.Bounds.Width ?? 0) / 2) + light.Bounds.Width;
        light.Offset = new Vector2(float.Lerp(-reach, reach, Math.Min(1, seconds / SweepSeconds)), 0);
    }
}
