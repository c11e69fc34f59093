/*
 * Checks the table files that come with the game in two ways. The first test parses each file with
 * strict options, against the row type that belongs to it, so a misspelt key is found. The second
 * lets the game load them itself and expects no complaint. A new table is covered by the first if
 * it is in StaticGameData.Tables, in Packaged or in the rosters folder.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Framework.Stores;
using Game.App.Content;
using Game.Data;
using Game.Engine;
using Game.Presentation.Characters;
using Game.Presentation.CutScenes;

namespace Game.Tests.Data;

public class TableFileTests
{
    // A key that no record knows is a slip of the pen: the value would silently stay at its default.
    private static readonly JsonSerializerOptions Strict = new()
    {
        IncludeFields = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        Converters = { new JsonStringEnumConverter() },
    };

    /// <summary>
    /// Tables that need their row type named here, because it isn't taken from
    /// StaticGameData.Tables.
    /// </summary>
    private static readonly (string File, Type Row)[] Packaged =
    [
        ("PracticeModeData", typeof(PracticeModeData.BowlerData)),
        ("FieldingPresetData", typeof(FieldingPresetData)),
        ("FtueParams", typeof(FtueParams.Data)),
        ("EventSpecificFTUE", typeof(EventSpecificFTUE)),
        ("OfflineModeFixtures", typeof(OfflineModeFixtureData)),
        ("TeamCostume/pfCharacterVariationDB", typeof(CharacterVariationDB)),
        ("Timeline/pfTimelineDB", typeof(TimelineDB)),
        ("Tournaments/Economy/MatchRewards", typeof(TournamentEconomyHandler.MatchRewards)),
        ("Tournaments/Economy/TournamentInfo", typeof(TournamentEconomyHandler.TournamentProductInfo)),
        ("Tournaments/Economy/TournamentProgression", typeof(TournamentEconomyHandler.TournamentProgressionInfo)),
        ("Tournaments/TournamentSchedule", typeof(TournamentConfig)),
        ("Tournaments/TeamsData/GlobalTeamsInfo", typeof(TeamDataContainer)),
    ];

    [Fact]
    public void Every_table_is_there_and_has_no_unknown_key()
    {
        // The row type is read from the table's generic argument, so the entries must be of the
        // generic class itself: a plain class derived from it would have no argument to give.
        var fetched = StaticGameData.Tables.Select(table => (table.File, table.GetType().GetGenericArguments()[0]));
        var squads = Directory.GetFiles(ContentFolder.PathOf("tables/Tournaments/Rosters")).Select(path => (path, typeof(Cricketer)));
        foreach (var (file, row) in Packaged.Concat(fetched).Concat(squads))
        {
            // A missing file ends the test at once with its name, while a bad one is reported
            // below with the parser's message.
            var text = File.ReadAllText(ContentFiles.Find("", file) ?? throw new FileNotFoundException(file));
            // Most tables wrap their rows in "Items", but a file may also hold one bare object,
            // which is then read as the row type itself.
            var type = text.Contains("\"Items\"", StringComparison.Ordinal) ? typeof(JsonHelper.Wrapper<>).MakeGenericType(row) : row;
            var problem = Record.Exception(() => JsonSerializer.Deserialize(text, type, Strict));
            Assert.True(problem == null, $"{file}: {problem?.Message}");
        }
    }

    [Fact]
    public void The_game_reads_all_of_them_without_a_complaint()
    {
        using var tables = GameTables.WithEverythingRead();
        Assert.Empty(tables.Complaints);
    }
}
