/*
 * Fills the cells of a table row and marks or fades it. TableView sets all three for each item,
 * since rows are used again and must lose what the last item left.
 */
namespace Framework.Ui;

/// <summary>One row of a <see cref="TableView"/>.</summary>
public sealed class TableRow : Component
{
    private const float FaintAlpha = 0.5f;

    public Widget[] _Cells = [];
    public BoxStyle _Marked = BoxStyle.None;

    private BoxStyle? usual;

    public bool IsMarked
    {
        get => GetComponent<Widget>()!.Box == _Marked;
        set
        {
            var row = GetComponent<Widget>()!;
            // Remembered before the first marking, so that unmarking brings back the row's own
            // box, even one that Rows gave to every second row.
            usual ??= row.Box;
            row.Box = value ? _Marked : usual;
        }
    }

    public bool IsFaint
    {
        get => GetComponent<CanvasGroup>() is { Alpha: < 1 };
        set => (GetComponent<CanvasGroup>() ?? Object.AddComponent<CanvasGroup>()).Alpha = value ? FaintAlpha : 1;
    }

    /// <summary>Columns beyond the given ones stay empty.</summary>
    public void Show(string?[] cells)
    {
        // Runs over the cells, not the texts: missing texts clear old content, and surplus ones
        // are dropped.
        for (var column = 0; column < _Cells.Length; column++)
        {
            var cell = column < cells.Length ? cells[column] : null;
            if (_Cells[column] is Picture picture)
                picture.Source = cell;
            else
                _Cells[column].Object.GetComponentInChildren<Label>()?.Text = cell ?? "";
        }
    }
}
