/*
 * Maps element names in templates to component types, and attribute names to their fields or
 * properties, by reflection. The table of types is gathered once, at the first Find, from the
 * assemblies loaded by then; members are looked up on demand and cached. FieldValues and
 * TemplateBuilder get a MemberInfo from Member and hand it to TypeOf, Read and Write, which hide
 * whether it is a field or a property.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Framework.Ui;

/// <summary>The kinds of components that templates can name, and their fields.</summary>
internal static class ComponentTypes
{
    private const BindingFlags Open = BindingFlags.Instance | BindingFlags.Public;

    private static readonly Lazy<Dictionary<string, Type>> ByName = new(Collect);
    /// <summary>
    /// Misses are kept too, as null, so a name that a type lacks isn't searched for again.
    /// </summary>
    private static readonly ConcurrentDictionary<(Type, string), MemberInfo?> Members = new();

    public static Type? Find(string name) => ByName.Value.GetValueOrDefault(name);

    /// <summary>A public field or settable property with that name.</summary>
    public static MemberInfo? Member(Type type, string name) => Members.GetOrAdd((type, name), static key =>
        key.Item1.GetField(key.Item2, Open) ?? (MemberInfo?)(key.Item1.GetProperty(key.Item2, Open) is { CanWrite: true } property ? property : null));

    public static Type TypeOf(MemberInfo member) => member is FieldInfo field ? field.FieldType : ((PropertyInfo)member).PropertyType;

    public static object? Read(MemberInfo member, object owner) =>
        member is FieldInfo field ? field.GetValue(owner) : ((PropertyInfo)member).GetValue(owner);

    public static void Write(MemberInfo member, object owner, object? value)
    {
        if (member is FieldInfo field)
            field.SetValue(owner, value);
        else
            ((PropertyInfo)member).SetValue(owner, value);
    }

    private static Dictionary<string, Type> Collect()
    {
        var found = new Dictionary<string, Type>();
        var framework = typeof(Component).Assembly;
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
        {
            // Only the framework and assemblies that refer to it directly are searched; the others
            // are skipped before their types are loaded.
            if (assembly != framework && !assembly.GetReferencedAssemblies().Any(reference => reference.Name == framework.GetName().Name))
                continue;
            // Types are known by their bare names, without namespace; of two with the same name
            // the first found stays.
            foreach (var type in assembly.GetExportedTypes())
                if (type is { IsAbstract: false, IsGenericTypeDefinition: false } && type.IsSubclassOf(typeof(Component)))
                    found.TryAdd(type.Name, type);
        }
        return found;
    }
}
