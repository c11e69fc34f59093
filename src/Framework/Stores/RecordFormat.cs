using System.Text.Json;

namespace Framework.Stores;

/// <summary>
/// How whole records are stored: one line that names the format, the kind of record and the checksum, then the
/// record's fields as JSON. Nothing but records marked with <see cref="StoredRecordAttribute"/>, and lists, maps and
/// plain values of them, is ever written or read back.
/// </summary>
public static class RecordFormat
{
    private const string Version = "record-1";

    private static readonly JsonSerializerOptions Options = new()
    {
        TypeInfoResolver = new RecordContract(),
        NumberHandling = System.Text.Json.Serialization.JsonNumberHandling.AllowNamedFloatingPointLiterals,
        MaxDepth = 64,
    };

    /// <exception cref="InvalidDataException">The type, or one of what it holds, isn't marked as a stored record.</exception>
    public static string Write<T>(T record)
    {
        var fields = JsonSerializer.Serialize(record, Options);
        return $"{Version} {NameOf(typeof(T))} {Checksum.Of(fields)}\n{fields}";
    }

    /// <exception cref="InvalidDataException">The text is damaged, or holds another kind of record.</exception>
    public static T Read<T>(string text)
    {
        var end = text.IndexOf('\n');
        if (end < 0 || text[..end].Split(' ') is not [Version, var name, var sum])
            throw new InvalidDataException($"It doesn't begin as a stored record does ({Version}).");
        if (name != NameOf(typeof(T)))
            throw new InvalidDataException($"It holds a {name}, not a {NameOf(typeof(T))}.");
        var fields = text[(end + 1)..];
        if (sum != Checksum.Of(fields))
            throw new InvalidDataException("Its checksum is wrong.");
        try
        {
            return JsonSerializer.Deserialize<T>(fields, Options) ?? throw new InvalidDataException("It is empty.");
        }
        catch (JsonException fault)
        {
            throw new InvalidDataException(fault.Message, fault);
        }
    }

    // Such as QuickMatchPrefs or List<Int32>: never a name from which a type is looked up.
    private static string NameOf(Type type)
    {
        if (type.IsArray)
            return NameOf(type.GetElementType()!) + "[]";
        return type.IsGenericType
            ? $"{type.Name[..type.Name.IndexOf('`')]}<{string.Join(',', type.GetGenericArguments().Select(NameOf))}>"
            : type.Name;
    }
}
