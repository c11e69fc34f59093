namespace Framework;

/// <summary>Look-ups for use during play: the key is handed to a static test, so that no closure becomes garbage.</summary>
public static class RowSearch
{
    /// <summary>The first row that fits the key, if there is one.</summary>
    public static TRow? Find<TRow, TKey>(this IReadOnlyList<TRow> rows, TKey key, Func<TRow, TKey, bool> fits)
    {
        for (var index = 0; index < rows.Count; index++)
            if (fits(rows[index], key))
                return rows[index];
        return default;
    }
}
