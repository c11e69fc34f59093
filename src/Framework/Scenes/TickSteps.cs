/*
 * Finds by reflection which of the three tick methods a component type overrides, and keeps the
 * answer per type so that later lookups skip the reflection.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Framework;

/// <summary>Which steps a kind of component really has, so that no tick calls an empty method.</summary>
internal sealed class TickSteps
{
    private static readonly ConcurrentDictionary<Type, TickSteps> Known = new();

    private TickSteps(Type type)
    {
        Physics = Overrides(type, nameof(Component.PhysicsTick));
        Tick = Overrides(type, nameof(Component.Tick));
        After = Overrides(type, nameof(Component.AfterTick));

        // A method inherited unchanged still names Component as its declaring type; an override in
        // a class between counts too. The empty list picks the parameterless overload.
        static bool Overrides(Type type, string step) =>
            type.GetMethod(step, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, [])!.DeclaringType != typeof(Component);
    }

    public bool Physics { get; }

    public bool Tick { get; }

    public bool After { get; }

    public static TickSteps Of(Type type) => Known.GetOrAdd(type, static key => new TickSteps(key));
}
