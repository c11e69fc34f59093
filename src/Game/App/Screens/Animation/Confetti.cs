/*
 * Creates a fixed set of scraps once, then works out each one's place, angle and scale on every
 * tick from the elapsed time and its index alone, so no scrap carries a state of its own.
 */
using System.Numerics;
using Framework.Ui;

namespace Game.App.Screens;

/// <summary>Lets scraps of paper flutter down over its widget without end.</summary>
public sealed class Confetti : Component
{
    private const float Margin = 40;
    private const float SlowestFall = 90;
    private const float FastestFall = 210;
    private const float Sway = 34;

    /// <summary>Multiples of these spread evenly over place, height and speed, however many there are.</summary>
    private static readonly Vector3 Spread = new(0.8192f, 0.6711f, 0.5497f);

    public UiTemplate _Scrap = null!;
    public BoxStyle[] _Papers = [];
    public int _Count = 44;

    private readonly List<Widget> scraps = [];
    private float seconds;

    protected override void Created()
    {
        for (var index = 0; index < _Count; index++)
        {
            var scrap = _Scrap.Create<Widget>(Object);
            // The papers are dealt out in turn, so _Papers needs at least one entry whenever
            // _Count is above zero.
            scrap.Box = _Papers[index % _Papers.Length];
            scraps.Add(scrap);
        }
    }

    protected override void Tick()
    {
        seconds += Clocks.Screen.Delta;
        var room = GetComponent<Widget>()!.Size;
        for (var index = 0; index < scraps.Count; index++)
            Place(scraps[index], index, room);
    }

    private void Place(Widget scrap, int index, Vector2 room)
    {
        // The remainder keeps only the fraction: index 2 gives 1.6384 % 1 = 0.6384 across.
        var (across, start, speed) = (index * Spread.X % 1, index * Spread.Y % 1, index * Spread.Z % 1);
        var height = room.Y + 2 * Margin;
        // The fall repeats over the widget's height plus a margin at either end: for a height of
        // 400 the offset runs from 40 to -440, then starts over.
        var fallen = (seconds * float.Lerp(SlowestFall, FastestFall, speed) + start * height) % height;
        var turn = seconds * (2 + 3 * speed) + index;
        scrap.Offset = new Vector2(across * room.X + Sway * MathF.Sin(turn * 0.5f), Margin - fallen);
        scrap.Angle = 40 * MathF.Sin(turn * 0.7f) + 90 * across;
        scrap.Scale = new Vector2(1, MathF.Cos(turn));
    }
}
