using System.Text.Json;
using System.Text.Json.Serialization;
using Game.App.Content;
using Game.Data;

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

    [Fact]
    public void Every_table_is_there_and_has_no_unknown_key()
    {
        foreach (var table in StaticGameData.Tables)
        {
            var row = table.GetType().GetGenericArguments()[0];
            var text = File.ReadAllText(ContentFiles.Find("", table.File) ?? throw new FileNotFoundException(table.File));
            var type = text.Contains("\"Items\"", StringComparison.Ordinal) ? typeof(JsonHelper.Wrapper<>).MakeGenericType(row) : row;
            var problem = Record.Exception(() => JsonSerializer.Deserialize(text, type, Strict));
            Assert.True(problem == null, $"{table.File}: {problem?.Message}");
        }
    }

    [Fact]
    public void The_game_reads_all_of_them_without_a_complaint()
    {
        using var tables = GameTables.WithEverythingRead();
        Assert.Empty(tables.Complaints);
    }
}
