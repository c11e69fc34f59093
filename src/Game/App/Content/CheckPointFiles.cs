using static Game.App.Content.FileDownloadCheckPoint;

namespace Game.App.Content;

/// <summary>Which content files belong to which checkpoint. What none needs always comes from the game itself.</summary>
public static class CheckPointFiles
{
    private const string SeasonMark = "Series_";

    // Tables say themselves where they belong.
    private static readonly Dictionary<FileDownloadCheckPoint, string[]> Listed = new()
    {
        [eBeforeLaunchCheckPoint] =
        [
            "Txt_CommonKey.csv", "Txt_EventMode_DataKey.csv", "Txt_LegendaryMode_EventDataKey.csv",
            "Txt_LegendaryMode_MatchDataKey.csv", "Txt_LeagueStadium_DataKey.csv", "Txt_PvPMode_DataKey.csv",
        ],

        // Fetched at the start, though it is read with a later group.
        [eGameLaunchCheckPoint] = ["LiveTournamentGlobalConfig.json"],
        [eBallPhysicsCheckPoint] = [GameParamsScript.File],
        [eBeforeAnyModeClickCheckPoint] = ["Badwords.txt", "LoadingTips.txt"],
    };

    private static readonly ILookup<FileDownloadCheckPoint, string> Names = Listed
        .SelectMany(static group => group.Value.Select(file => (CheckPoint: group.Key, File: file)))
        .Concat(StaticGameData.Tables.Select(static table => (CheckPoint: table.Group, File: table.File + ".json")))
        .Distinct()
        .ToLookup(static entry => entry.CheckPoint, static entry => entry.File);

    public static IReadOnlyList<string> Of(FileDownloadCheckPoint checkPoint) => [.. Names[checkPoint]];

    /// <summary>The first checkpoint that needs a file; none when the file is never downloaded.</summary>
    public static FileDownloadCheckPoint? CheckPointOf(string file)
    {
        foreach (var checkPoint in Enum.GetValues<FileDownloadCheckPoint>())
            if (checkPoint == eSeasonCheckPoint ? file.Contains(SeasonMark, StringComparison.Ordinal) : Names[checkPoint].Contains(file))
                return checkPoint;
        return null;
    }
}
