/*
 * Shows the number, style and marks of one bar, while Bars drives its height through Reach in each
 * step of its tween.
 */
using System.Globalization;
using System.Numerics;

namespace Framework.Ui;

/// <summary>What shows one <see cref="Bar"/>.</summary>
public sealed class BarColumn : Component
{
    public Widget _Bar = null!;
    public Widget _BarTop = null!;
    public Label _BarValue = null!;
    public Rows _BarMarks = null!;
    public BoxStyle _Usual = BoxStyle.None;
    public BoxStyle _StandsOut = BoxStyle.None;

    public float Value { get; private set; }

    public void Show(Bar bar)
    {
        // A missing value counts as 0 for the height but has no number, whereas a real 0 shows
        // "0".
        Value = bar.Value ?? 0;
        _Bar.Box = bar.StandsOut ? _StandsOut : _Usual;
        _BarValue.Text = bar.Value?.ToString(CultureInfo.InvariantCulture) ?? "";
        _BarMarks.Show<Widget>(bar.Marks);
        Reach(0);
    }

    /// <param name="share">Of the height of the chart.</param>
    public void Reach(float share)
    {
        _Bar.Height = new Length(LengthKind.Part, share);
        // The offset is a length, not a share: 0.5 of a column 200 high moves the top by 100.
        _BarTop.Offset = new Vector2(0, share * GetComponent<Widget>()!.Bounds.Height);
    }
}
