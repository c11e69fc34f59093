using Framework.Ui;

namespace Game.App.Texts;

/// <summary>Merges newer tables of texts that were downloaded, before the first screen needs them.</summary>
public sealed class ImportCSVfile : Component
{
    /// <summary>The names of the tables, in the order in which they are merged.</summary>
    public IReadOnlyList<string> WebServiceURL = CheckPointFiles.Of(FileDownloadCheckPoint.eBeforeLaunchCheckPoint);

    private bool hasNews;

    protected override void Started() => StartTask(Import());

    private IEnumerator<Wait> Import()
    {
        yield return Wait.For(StartTask(FileManager.Instance.Need(FileDownloadCheckPoint.eBeforeLaunchCheckPoint)));
        var readers = WebServiceURL.Select(name => StartTask(FileManager.Instance.GetFileData("", name, false, Merge))).ToArray();
        yield return Wait.For(() => Array.TrueForAll(readers, static reader => reader.IsDone));
        if (hasNews)
            foreach (var label in World.Current.Scenes.FindAll<Label>(includeInactive: true))
                label.Translate();
        I2Utility.Instance._I2Initialized = true;
    }

    // The tables that came with the game are known from the start.
    private void Merge(string table, bool isLocally)
    {
        if (isLocally)
            return;
        Terms.Merge(table);
        hasNews = true;
    }
}
