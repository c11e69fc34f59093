namespace Framework.Ui;

/// <summary>Rows of cells under a head.</summary>
public sealed class TableView : Component
{
    public Rows _TableRows = null!;

    /// <summary>Shows a row for each item.</summary>
    /// <param name="items">From the top down.</param>
    /// <param name="cells">For each column its text, or the source of its picture.</param>
    /// <param name="isMarked">Which rows stand out.</param>
    /// <param name="isFaint">Which rows step back.</param>
    public IReadOnlyList<TableRow> Show<T>(IEnumerable<T> items, Func<T, string?[]> cells, Func<T, bool>? isMarked = null, Func<T, bool>? isFaint = null) =>
        _TableRows.Show(items, (TableRow row, T item) =>
        {
            row.Show(cells(item));
            row.IsMarked = isMarked?.Invoke(item) == true;
            row.IsFaint = isFaint?.Invoke(item) == true;
        });
}
