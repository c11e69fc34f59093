namespace Game.Data;

/// <summary>A content table: its file, the group it is fetched with, and where its rows go.</summary>
internal abstract class ContentTable(string file, FileDownloadCheckPoint group)
{
    /// <summary>Without the ending ".json".</summary>
    public string File { get; } = file;

    public FileDownloadCheckPoint Group { get; } = group;

    /// <summary>The key under which the table may be set from afar; such a value goes before the file.</summary>
    public string? RemoteKey { get; init; }

    /// <summary>Tables whose first row answers for all that are missing need one: the game limps without them.</summary>
    public int LeastRows { get; init; }

    /// <summary>Puts the text's rows into the store. Throws when they can't be used; the store is unchanged then.</summary>
    public abstract void Fill(StaticGameData store, string text);

    public abstract void FillWithDefaults(StaticGameData store);

    /// <summary>Reads the game's own copy for nothing but the practice: the first time takes long.</summary>
    public abstract void Rehearse();
}

internal sealed class ContentTable<T>(string file, FileDownloadCheckPoint group, Action<StaticGameData, List<T>> keep) : ContentTable(file, group)
{
    public Func<string, List<T>?> Parse { get; init; } = text => JsonHelper.FromJson<T>(text)?.ToList();

    public override void Fill(StaticGameData store, string text)
    {
        if (string.IsNullOrWhiteSpace(text))
            throw new FormatException("it is missing or empty");
        var rows = Parse(text) ?? throw new FormatException("it has no \"Items\"");
        if (rows.Exists(static row => row is null))
            throw new FormatException("one of its rows holds nothing");
        if (rows.Count < LeastRows)
            throw new FormatException($"it has {rows.Count} rows, not at least {LeastRows}");
        keep(store, rows);
    }

    public override void FillWithDefaults(StaticGameData store) => keep(store, []);

    public override void Rehearse() => Parse(ContentFiles.Read("", File));
}
