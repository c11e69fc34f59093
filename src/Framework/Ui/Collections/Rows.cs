namespace Framework.Ui;

/// <summary>A row, column or grid with a copy of one template for each item. That template is all that stands in it.</summary>
public class Rows : Panel, IShowsSamples
{
    private readonly List<SceneObject> rows = [];

    public Rows() => Arrangement = Arrangement.Column;

    public int Count => rows.Count;

    internal UiTemplate Row { get; set; } = null!;

    /// <summary>Behind every second row, in place of its own box.</summary>
    internal BoxStyle? SecondBox { get; set; }

    /// <summary>
    /// Shows one row for each item. Rows that are there already are filled again, so that the focus stays where it is:
    /// set all that a row shows, and let its buttons call through the template.
    /// </summary>
    /// <typeparam name="TRow">The component of a row, or its widget.</typeparam>
    /// <typeparam name="TItem">What a row shows.</typeparam>
    public IReadOnlyList<TRow> Show<TRow, TItem>(IEnumerable<TItem> items, Action<TRow, TItem> fill)
        where TRow : class
    {
        var all = items.ToArray();
        var shown = Show<TRow>(all.Length);
        for (var index = 0; index < all.Length; index++)
            fill(shown[index], all[index]);
        return shown;
    }

    /// <summary>Shows so many rows, for the caller to fill.</summary>
    public IReadOnlyList<TRow> Show<TRow>(int count)
        where TRow : class
    {
        rows.RemoveAll(static row => !row.IsAlive);
        for (; rows.Count > count; rows.RemoveAt(rows.Count - 1))
            rows[^1].Destroy();
        while (rows.Count < count)
        {
            rows.Add(Row.Create(Object));
            if (SecondBox != null && rows.Count % 2 == 0)
                rows[^1].GetComponent<Widget>()!.Box = SecondBox;
        }
        return [.. rows.Select(row => row.GetComponentInChildren<TRow>() ?? throw new TemplateException($"A row of {Object.Name} has no {typeof(TRow).Name}"))];
    }

    public void Clear() => Show<Widget>(0);

    /// <summary>Glides so far that the row is seen, where the list scrolls.</summary>
    public void ScrollTo(int index)
    {
        World.Current.Ui.UpdateLayout();
        Object.GetComponentInParents<ScrollView>()?.ScrollIntoView(rows[index].GetComponent<Widget>()!);
    }

    void IShowsSamples.ShowSamples(int count) => Show<Widget>(count);
}
