using Game.App.Screens;
using Game.Services;

namespace Game.Data;

/// <summary>Reads tables, each once in a run. Whatever is wrong with a file, its table ends up filled and its group ready.</summary>
internal sealed class TableReader(StaticGameData store)
{
    private readonly HashSet<ContentTable> startedTables = [];
    private readonly HashSet<ContentTable> filledTables = [];

    private LostTables Lost => field ??= new LostTables(store, ReadOrOfferRetry);

    /// <summary>Starts reading all tables of a group that aren't read yet.</summary>
    public void Fetch(FileDownloadCheckPoint group)
    {
        foreach (var table in StaticGameData.Tables)
            if (table.Group == group)
                Load(table);
    }

    /// <summary>Reads one table that will be asked for. One that may be set from afar waits until then.</summary>
    /// <returns>False when there is none left whose file is at hand.</returns>
    public bool ReadOneAhead()
    {
        var next = StaticGameData.Tables.FirstOrDefault(table =>
            table.RemoteKey == null && !startedTables.Contains(table) && FileManager.Instance.GetDownloadStatus(table.Group));
        if (next != null)
            Load(next);
        return next != null;
    }

    public bool Has(ContentTable table) => filledTables.Contains(table);

    public bool IsFetched(FileDownloadCheckPoint group)
    {
        foreach (var table in StaticGameData.Tables)
            if (table.Group == group && !filledTables.Contains(table))
                return false;
        return true;
    }

    private void Load(ContentTable table)
    {
        if (startedTables.Add(table))
            ReadOrOfferRetry(table);
    }

    public void ReadOrOfferRetry(ContentTable table) => Read(table, wasUsable =>
    {
        filledTables.Add(table);
        if (!wasUsable)
            Lost.OfferRetry(table);
    });

    /// <summary>Takes the first of these that can be used: the value from afar, the download, the game's own copy.</summary>
    /// <param name="done">Told false when none could, and the table holds its defaults.</param>
    public void Read(ContentTable table, Action<bool> done)
    {
        if (table.RemoteKey is { } key && RemoteConfigHandler.GetValue(key) is { } value && TryFill(table, value, key))
        {
            done(true);
            return;
        }
        var file = table.File + ".json";
        store.StartTask(FileManager.Instance.GetFileData("", file, isEncrypted: true, (text, isLocally) =>
        {
            var wasUsable = TryFill(table, text, file) || (!isLocally && TryFill(table, PackagedText("", table.File), $"The game's own {file}"));
            if (!wasUsable)
                table.FillWithDefaults(store);
            done(wasUsable);
        }));
    }

    /// <summary>Of a table that only comes with the game, read on the spot.</summary>
    public List<T> PackagedRows<T>(string folder, string file)
    {
        List<T> rows = [];
        var table = new ContentTable<T>(file, group: default, (_, read) => rows = read);
        var path = Path.Combine(folder, file + ".json");
        if (!TryFill(table, PackagedText(folder, file), path))
            DamageNotice.TellSoon(path);
        return rows;
    }

    private bool TryFill(ContentTable table, string text, string source)
    {
        try
        {
            table.Fill(store, text);
            return true;
        }
        catch (Exception problem)
        {
            // Whatever it is: a table that can't be used must not hold up those who wait for its group.
            Log.Error($"{source} can't be used: {problem.Message.TrimEnd('.')}.");
            return false;
        }
    }

    /// <summary>The copy of a table that came with the game.</summary>
    private static string PackagedText(string folder, string file) =>
        FileManager.Instance.GetFileDataLocalResources(folder, file, isEncrypted: true);
}
