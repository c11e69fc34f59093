using System.Globalization;
using Framework.Tweens;
using Framework.Ui;

namespace Game.Events;

/// <summary>A total, and the lines that add up to it. They unfold one after the other.</summary>
public sealed class EventReckoning : Component
{
    private const float SecondsToDoubling = 4;
    private const float SecondsOfCount = 0.5f;

    public Label _Total = null!;
    public Rows _Lines = null!;

    /// <summary>Says that there was nothing to earn.</summary>
    public SceneObject _None = null!;

    /// <summary>Says that a booster has doubled it.</summary>
    public SceneObject _Doubled = null!;

    /// <param name="doubled">To this it counts up when all lines are there.</param>
    public void Show(int total, IReadOnlyList<Line> lines, int? doubled = null)
    {
        _Total.Text = total.InFigures();
        _None.IsActive = lines.Count == 0;
        _Doubled.IsActive = false;
        _Lines.Show(lines, static (ReckoningLine row, Line line) => row.Show(line));
        if (doubled is not { } more)
            return;
        Tween.Call(Object, SecondsToDoubling, _Doubled, static banner => banner.IsActive = true, Clocks.Screen);
        Tween.Start(Object, SecondsOfCount, t => _Total.Text = ((int)float.Lerp(total, more, t)).InFigures(), Clocks.Screen).After(SecondsToDoubling);
    }

    /// <param name="Count">How often it happened; empty where that isn't counted.</param>
    public readonly record struct Line(string Caption, string Count, int Value);
}

public sealed class ReckoningLine : Component
{
    public Label _Caption = null!;
    public Label _Count = null!;
    public Label _Value = null!;

    public void Show(EventReckoning.Line line) =>
        (_Caption.Text, _Count.Text, _Value.Text) = (line.Caption, line.Count, line.Value.ToString("+0;-0;0", CultureInfo.InvariantCulture));
}
