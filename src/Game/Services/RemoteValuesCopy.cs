using System.Text.Json;
using Game.Backend;

namespace Game.Services;

/// <summary>
/// The remote values as they were last fetched, at first as they were shipped. The game starts from this copy, because its
/// tables are read before any server can answer.
/// </summary>
internal static class RemoteValuesCopy
{
    private const string Name = "RemoteValues";

    public static Dictionary<string, string> Read() => SaveData.LoadLocalFile<Copy>(Name)?.Values ?? ReadShipped();

    public static void Fetch(Action<Dictionary<string, string>> arrived) => new BaseRequest(Endpoints.RemoteValues, Name).Execute(
        data =>
        {
            var values = AsTexts(data.Deserialize<Dictionary<string, JsonElement>>() ?? throw new FormatException("The reply has no values."));
            SaveData.StoreLocalFile(Name, new Copy { Values = values });
            arrived(values);
        },
        static (error, _) => Log.Info($"The remote values stay as they were: {error}"));

    private static Dictionary<string, string> ReadShipped()
    {
        try
        {
            return AsTexts(JsonHelper.RecordFromJson<Dictionary<string, JsonElement>>(File.ReadAllText(ContentFolder.PathOf($"server/{Name}.json"))));
        }
        catch (Exception fault) when (fault is IOException or JsonException)
        {
            Log.Warning($"server/{Name}.json can't be read: {fault.Message}");
            return [];
        }
    }

    // A number or a table may stand in the file as itself: its readers get its JSON.
    private static Dictionary<string, string> AsTexts(Dictionary<string, JsonElement>? values) =>
        values?.ToDictionary(static value => value.Key, static value => value.Value.ToString()) ?? [];

    [StoredRecord]
    private sealed class Copy
    {
        public Dictionary<string, string> Values = [];
    }
}
