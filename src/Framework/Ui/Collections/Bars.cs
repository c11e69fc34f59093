using System.Globalization;
using Framework.Tweens;

namespace Framework.Ui;

/// <summary>One column of a bar chart.</summary>
/// <param name="Value">How high it is; none leaves its place empty.</param>
/// <param name="Name">Stands under it.</param>
/// <param name="Marks">Dots on top of it.</param>
/// <param name="StandsOut">It has the second colour.</param>
public readonly record struct Bar(float? Value, string Name, int Marks = 0, bool StandsOut = false);

/// <summary>A bar chart with a scale of round numbers.</summary>
public sealed class Bars : Component, IShowsSamples
{
    private const float GrowSeconds = 0.6f;
    private const int ScaleLines = 4;

    /// <summary>The part of the scale that stays free over the highest bar, for its number and marks.</summary>
    private const float Headroom = 0.15f;

    public Rows _ChartBars = null!;
    public Widget _ChartAbove = null!;
    public Rows _ChartScale = null!;
    public Rows _ChartNames = null!;

    /// <summary>The value at the top of the scale.</summary>
    public float Top { get; private set; }

    /// <summary>Shows one bar in each place, on a scale that suits them.</summary>
    public void Show(IReadOnlyList<Bar> bars)
    {
        var step = RoundStep(bars.Select(static bar => bar.Value ?? 0).DefaultIfEmpty().Max() * (1 + Headroom) / ScaleLines);
        Show([.. bars.Select(static bar => new[] { bar })], step, step * ScaleLines);
    }

    /// <param name="groups">The bars that stand side by side in each place; the first one names it.</param>
    /// <param name="step">From one line of the scale to the next.</param>
    /// <param name="top">No bar goes higher.</param>
    public void Show(IReadOnlyList<Bar[]> groups, float step, float top)
    {
        Top = top;
        var lines = (int)(top / step);
        _ChartAbove.Height = new Length(LengthKind.Part, 1 - lines * step / top);
        _ChartScale.Show(Enumerable.Range(0, lines), (Label line, int down) => line.Text = ((lines - down) * step).ToString(CultureInfo.InvariantCulture));
        _ChartNames.Show(groups, static (Label name, Bar[] group) => name.Text = group[0].Name);
        var columns = new List<BarColumn>();
        _ChartBars.Show(groups, (Rows place, Bar[] group) => columns.AddRange(place.Show(group, static (BarColumn column, Bar bar) => column.Show(bar))));
        Tween.Start(Object, GrowSeconds, t => columns.ForEach(column => column.Reach(t * Math.Min(1, column.Value / top))), Clocks.Screen).Replacing("height");
    }

    void IShowsSamples.ShowSamples(int count) =>
        Show([.. Enumerable.Range(1, count).Select(static number => new Bar(3 + number * 7 % 13, number.ToString(CultureInfo.InvariantCulture), number % 4 / 3, number <= 2))]);

    /// <summary>The least of 1, 2, 3, 4, 5, 6, 8, 10, 20, 30 and so on that is enough.</summary>
    private static float RoundStep(float least)
    {
        for (var power = 1f; ; power *= 10)
            foreach (var digit in (ReadOnlySpan<int>)[1, 2, 3, 4, 5, 6, 8])
                if (!(digit * power < least))
                    return digit * power;
    }
}
