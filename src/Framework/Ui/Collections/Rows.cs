namespace Framework.Ui;

/// <summary>A row, column or grid with a copy of one template for each item. That template is all that stands in it.</summary>
public class Rows : Panel, IShowsSamples
{
    private const int BuiltPerTick = 2;

    private readonly List<SceneObject> rows = [];

    /// <summary>Numbers of the rows that only keep their place as yet; the last is built first.</summary>
    private readonly List<int> empty = [];
    private Action<int>? fillLater;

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

    /// <summary>
    /// Does the same for a long list of which only a few rows are seen. Those about the given one stand at once, the others
    /// are built over the next ticks, or when somebody asks for one.
    /// </summary>
    public void ShowAround<TRow, TItem>(int seen, IReadOnlyList<TItem> items, Action<TRow, TItem> fill)
        where TRow : class
    {
        const int beside = 2;
        fillLater = index => fill(RowOf<TRow>(rows[index]), items[index]);
        empty.RemoveAll(index => index >= items.Count);
        for (; rows.Count > items.Count; rows.RemoveAt(rows.Count - 1))
            rows[^1].Destroy();
        for (var index = 0; index < rows.Count; index++)
            if (!empty.Contains(index))
                fillLater(index);
        for (; rows.Count < items.Count; rows.Add(Row.CreateEmpty(Object)))
            empty.Add(rows.Count);
        empty.Sort((one, other) => Math.Abs(other - seen) - Math.Abs(one - seen));
        while (empty.Count > 0 && Math.Abs(empty[^1] - seen) <= beside)
            Build(empty[^1]);
    }

    /// <summary>The row with that number, built now if its turn hasn't come yet.</summary>
    public TRow At<TRow>(int index)
        where TRow : class
    {
        if (empty.Contains(index))
            Build(index);
        return RowOf<TRow>(rows[index]);
    }

    /// <summary>Shows so many rows, for the caller to fill.</summary>
    public IReadOnlyList<TRow> Show<TRow>(int count)
        where TRow : class
    {
        while (empty.Count > 0)
            Build(empty[^1]);
        rows.RemoveAll(static row => !row.IsAlive);
        for (; rows.Count > count; rows.RemoveAt(rows.Count - 1))
            rows[^1].Destroy();
        while (rows.Count < count)
        {
            rows.Add(Row.Create(Object));
            if (SecondBox != null && rows.Count % 2 == 0)
                rows[^1].GetComponent<Widget>()!.Box = SecondBox;
        }
        return [.. rows.Select(RowOf<TRow>)];
    }

    /// <summary>Glides so far that the row is seen, where the list scrolls.</summary>
    public void ScrollTo(int index)
    {
        World.Current.Ui.UpdateLayout();
        Object.GetComponentInParents<ScrollView>()?.ScrollIntoView(rows[index].GetComponent<Widget>()!);
    }

    protected internal override void Tick()
    {
        for (var built = 0; built < BuiltPerTick && empty.Count > 0; built++)
            Build(empty[^1]);
    }

    private TRow RowOf<TRow>(SceneObject row)
        where TRow : class => row.GetComponentInChildren<TRow>() ?? throw new TemplateException($"A row of {Object.Name} has no {typeof(TRow).Name}");

    private void Build(int index)
    {
        empty.Remove(index);
        var place = rows[index];
        place.IsActive = false;
        var row = Row.Create(Object);
        row.Transform.SiblingIndex = place.Transform.SiblingIndex;
        rows[index] = row;
        place.Destroy();
        fillLater!(index);
    }

    void IShowsSamples.ShowSamples(int count) => Show<Widget>(count);
}
