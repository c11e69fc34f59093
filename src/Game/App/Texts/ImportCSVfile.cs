namespace Game.App.Texts;

/// <summary>Merges newer tables of texts that were downloaded, before the first screen needs them.</summary>
public sealed class ImportCSVfile : Component
{
    /// <summary>The names of the tables, in the order in which they are merged.</summary>
    public IReadOnlyList<string> WebServiceURL = CheckPointFiles.Of(FileDownloadCheckPoint.eBeforeLaunchCheckPoint);

    protected override void Started() => StartTask(Import());

    private IEnumerator<Wait> Import()
    {
        yield return Wait.For(StartTask(FileManager.Instance.Need(FileDownloadCheckPoint.eBeforeLaunchCheckPoint)));
        foreach (var name in WebServiceURL)
            yield return Wait.For(StartTask(FileManager.Instance.GetFileData("", name, false, Merge)));
        I2Utility.Instance._I2Initialized = true;
    }

    // The tables that came with the game are known from the start.
    private static void Merge(string table, bool isLocally)
    {
        if (!isLocally)
            Terms.Merge(table);
    }
}
