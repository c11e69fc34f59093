using Mono.Cecil;

namespace Game.Tests.App.Flow;

/// <summary>
/// Follows the texts that stand in the compiled game to where they are used: through variables, fields, parameters and
/// results, and through the arrays and tuples that hold them. Texts that are put together are not followed.
/// </summary>
internal sealed class TextFlow
{
    /// <summary>What may arrive at each place: texts, and whatever has arrived at other places.</summary>
    private readonly Dictionary<string, HashSet<Source>> arrivals = [];

    public TextFlow(string assembly)
    {
        using var module = ModuleDefinition.ReadModule(assembly);
        foreach (var method in module.GetTypes().SelectMany(static type => type.Methods))
            if (method.HasBody)
                new MethodFlow(method, (place, sources) => At(place).UnionWith(sources)).Follow();
    }

    /// <summary>All that the game hands to these methods as their first parameter.</summary>
    /// <param name="methods">With their types, such as "UiScreenManager::ShowPopup".</param>
    public IEnumerable<Source> TextsFor(params string[] methods)
    {
        var open = new Queue<string>(arrivals.Keys.Where(place => place.EndsWith("#0", StringComparison.Ordinal) && methods.Any(method => place.Contains(method + "(", StringComparison.Ordinal))));
        Assert.NotEmpty(open);
        var seen = new HashSet<Source>();
        while (open.TryDequeue(out var place))
            foreach (var source in At(place))
                if (seen.Add(source) && !source.IsText)
                    open.Enqueue(source.Name);
        return seen.Where(static source => source.IsText);
    }

    private HashSet<Source> At(string place) => arrivals.TryGetValue(place, out var known) ? known : arrivals[place] = [];
}

/// <summary>A text with the method in which it stands, or another place.</summary>
internal readonly record struct Source(string Name, string? StandsIn = null)
{
    public bool IsText => StandsIn != null;
}
