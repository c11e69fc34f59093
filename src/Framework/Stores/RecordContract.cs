using System.Collections.Concurrent;
using System.Numerics;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Framework.Graphics;

namespace Framework.Stores;

/// <summary>
/// What of a record is stored: every field of its own and of its bases, private ones included. Things that live
/// in a scene are left out and come back empty.
/// </summary>
internal sealed class RecordContract : DefaultJsonTypeInfoResolver
{
    private const BindingFlags OwnFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly HashSet<Type> PlainValues = [typeof(Vector2), typeof(Vector3), typeof(Quaternion), typeof(Rgba)];

    private static readonly Type[] SceneThings = [typeof(SceneObject), typeof(Component), typeof(Transform), typeof(Delegate)];

    private static readonly ConcurrentDictionary<Assembly, Type[]> Records = new();

    public override JsonTypeInfo GetTypeInfo(Type type, JsonSerializerOptions options)
    {
        if (type == typeof(object))
            throw new InvalidDataException("A stored record can't have a field that may hold anything.");
        var contract = JsonTypeInfo.CreateJsonTypeInfo(type, options);
        if (contract.Kind != JsonTypeInfoKind.Object)
            return base.GetTypeInfo(type, options);
        if (!IsRecord(type) && !PlainValues.Contains(type))
            throw new InvalidDataException($"{type.Name} isn't marked as a stored record.");

        for (var level = type; level != null; level = level.BaseType)
            foreach (var field in level.GetFields(OwnFields).Where(IsStored))
                contract.Properties.Add(Member(contract, field));
        if (!type.IsAbstract)
            contract.CreateObject = () => Activator.CreateInstance(type, nonPublic: true)!;
        contract.PolymorphismOptions = SpecialKinds(type);
        return contract;
    }

    private static bool IsRecord(Type type) => type.IsDefined(typeof(StoredRecordAttribute), inherit: false);

    private static bool IsStored(FieldInfo field) =>
        !field.IsDefined(typeof(NonSerializedAttribute)) && !Array.Exists(SceneThings, kind => kind.IsAssignableFrom(field.FieldType));

    private static JsonPropertyInfo Member(JsonTypeInfo contract, FieldInfo field)
    {
        var member = contract.CreateJsonPropertyInfo(field.FieldType, NameOf(field));
        member.Get = field.GetValue;
        member.Set = field.SetValue;
        return member;
    }

    // A property's hidden field goes by the property's name; vectors and colours are written x, y, z and r, g, b, a.
    private static string NameOf(FieldInfo field)
    {
        var name = field.Name[0] == '<' ? field.Name[1..field.Name.IndexOf('>')] : field.Name;
        return PlainValues.Contains(field.DeclaringType!) ? name.ToLowerInvariant() : name;
    }

    // A field declared as a general kind may hold any special kind that is a stored record too: the name is kept with it.
    private static JsonPolymorphismOptions? SpecialKinds(Type type)
    {
        var kinds = Records
            .GetOrAdd(type.Assembly, static assembly => [.. assembly.GetTypes().Where(other => IsRecord(other) && !other.IsAbstract)])
            .Where(type.IsAssignableFrom)
            .ToArray();
        if (kinds.All(kind => kind == type))
            return null;
        var options = new JsonPolymorphismOptions { TypeDiscriminatorPropertyName = "$kind" };
        foreach (var kind in kinds)
            options.DerivedTypes.Add(new JsonDerivedType(kind, kind.Name));
        return options;
    }
}
