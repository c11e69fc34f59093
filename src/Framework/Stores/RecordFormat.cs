using System.Text.Json;

namespace Framework.Stores;

/// <summary>How whole records are written: as text that names the kind of record.</summary>
public static class RecordFormat
{
    private static readonly JsonSerializerOptions Options = new() { IncludeFields = true };

    public static string Write(object record) => JsonSerializer.Serialize(record, record.GetType(), Options);

    public static T? Read<T>(string text)
        where T : class => JsonSerializer.Deserialize<T>(text, Options);
}
