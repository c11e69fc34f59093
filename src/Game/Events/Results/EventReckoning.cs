using System.Globalization;
using Framework.Ui;

namespace Game.Events;

/// <summary>A total, and the lines that add up to it.</summary>
public sealed class EventReckoning : Component
{
    public Label _Total = null!;
    public Rows _Lines = null!;

    /// <summary>Says that a booster has doubled it.</summary>
    public SceneObject _Doubled = null!;

    public void Show(int total, IReadOnlyList<Line> lines, bool isDoubled = false)
    {
        _Total.Text = total.ToString("N0", CultureInfo.InvariantCulture);
        _Doubled.IsActive = isDoubled;
        _Lines.Show(lines, static (ReckoningLine row, Line line) => row.Show(line));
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
