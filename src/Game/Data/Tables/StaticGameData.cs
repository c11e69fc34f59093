namespace Game.Data;

/// <summary>Holds every content table of the game. Lives for the whole run; everyone reads the held records themselves, no copies.</summary>
public sealed partial class StaticGameData : Singleton<StaticGameData>
{
    internal TableReader Reader => field ??= new TableReader(this);

    /// <summary>Prepares in the background for the tables of some groups.</summary>
    public static void ReadAhead(Func<FileDownloadCheckPoint, bool> isWanted) => Task.Run(() =>
    {
        foreach (var table in Tables)
            if (isWanted(table.Group))
                table.Rehearse();
    });
}
