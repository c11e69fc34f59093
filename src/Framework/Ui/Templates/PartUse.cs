using System.Text.RegularExpressions;

namespace Framework.Ui;

/// <summary>
/// One place where a template uses a part. The part's parameters get the values given there, all other attributes
/// and the components go onto its outermost widget, and the widgets into its slots.
/// </summary>
internal sealed partial class PartUse(TemplateNode part, TemplateNode use)
{
    private const string Slot = "Slot";
    private const string SlotName = "slot";

    private readonly HashSet<string?> slots = [];

    [GeneratedRegex(@"\{([a-z-]+)\}")]
    private static partial Regex Parameter { get; }

    /// <summary>What stands in the place of the use; it may use further parts.</summary>
    public TemplateNode Result()
    {
        if (part.Children is not [var inner] || Fill(inner).ToArray() is not [var root])
            throw new TemplateException($"{part.Place}: a part holds one widget");
        if (use.Children.FirstOrDefault(child => !GoesOnRoot(child) && !slots.Contains(child[SlotName])) is { } stray)
            throw new TemplateException($"{stray.Place}: {use.Element} has no slot {stray[SlotName] ?? "for widgets"}");
        var own = use with { Attributes = [.. use.Attributes.Where(attribute => part[attribute.Name] == null)] };
        return root with
        {
            Place = use.Place,
            Attributes = own.WithDefaults(root.Attributes).Attributes,
            Children = [.. use.Children.Where(GoesOnRoot), .. root.Children],
        };
    }

    private static bool GoesOnRoot(TemplateNode child) => !child.IsWidget && child[SlotName] == null && child.Element != Slot;

    private static bool IsSet(string value) => value is not ("" or "false");

    /// <summary>
    /// A slot's attributes are the usual ones of what goes into it. It may drop some, or make labels that keep some:
    /// so a table gets its head and its row from the same columns.
    /// </summary>
    private static TemplateNode Fit(TemplateNode child, TemplateNode slot)
    {
        if (slot["labels"]?.Split(' ') is { } kept)
            child = new TemplateNode(nameof(Label), child.Place, [.. child.Attributes.Where(attribute => kept.Contains(attribute.Name))], []);
        return child.Without(slot["drop"]?.Split(' ') ?? []).WithDefaults(slot.Without("name", "if", "unless", "labels", "drop").Attributes);
    }

    private IEnumerable<TemplateNode> Fill(TemplateNode node)
    {
        if ((node["if"] is { } wanted && !IsSet(Put(wanted))) || (node["unless"] is { } unwanted && IsSet(Put(unwanted))))
            return [];
        if (node.Element == Slot)
        {
            slots.Add(node["name"]);
            return use.Children
                .Where(child => !GoesOnRoot(child) && child[SlotName] == node["name"])
                .Select(child => Fit(child.Without(SlotName), node));
        }
        // An attribute whose parameter is empty is not said at all.
        var attributes = node.Without("if", "unless").Attributes
            .Where(attribute => attribute.Value.Length == 0 || Put(attribute.Value).Length > 0)
            .Select(attribute => (attribute.Name, Put(attribute.Value)));
        return [node with { Place = $"{use.Place} ({node.Place})", Attributes = [.. attributes], Children = [.. node.Children.SelectMany(Fill)] }];
    }

    private string Put(string text) => Parameter.Replace(text, found => found.Groups[1].Value is var name && part[name] is { } usual
        ? use[name] ?? usual
        : throw new TemplateException($"{part.Place}: the part has no parameter {name}"));
}
