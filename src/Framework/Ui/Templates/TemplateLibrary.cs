using System.Collections.Concurrent;

namespace Framework.Ui;

/// <summary>
/// The templates in a folder and its subfolders, by their names. Each is read once, when it is first asked for.
/// A file whose outermost element is Part is no screen: other templates use it by its name, like a widget.
/// </summary>
public sealed class TemplateLibrary(string folder)
{
    private const string Part = "Part";
    private const string Use = "Use";
    private const int DeepestNesting = 32;

    private readonly Lazy<Dictionary<string, string>> files = new(() => folder.Length == 0 ? [] : Directory
        .EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories)
        .ToDictionary(static path => Path.GetFileNameWithoutExtension(path)));

    private readonly ConcurrentDictionary<string, TemplateNode?> written = new();
    private readonly ConcurrentDictionary<string, UiTemplate?> read = new();

    /// <summary>Of all that can be opened, parts not included.</summary>
    public IEnumerable<string> Names => files.Value.Keys.Where(name => Written(name)!.Element != Part).Order(StringComparer.Ordinal);

    /// <summary>The template of that name, with or without its folder, or none when there is no such file.</summary>
    public UiTemplate? Find(string name) => read.GetOrAdd(Path.GetFileName(name), Read);

    public UiTemplate Get(string name) => Find(name) ?? throw new TemplateException($"No screen template is named {name}");

    private TemplateNode? Written(string name) =>
        written.GetOrAdd(name, name => files.Value.TryGetValue(name, out var path) ? TemplateNode.Read(path) : null);

    private UiTemplate? Read(string name) => Written(name) switch
    {
        null => null,
        { Element: Part } part => new UiTemplate(name, Resolve(new TemplateNode(name, part.Place, [], []), depth: 0)),
        var root => new UiTemplate(name, Resolve(root, depth: 0)),
    };

    /// <summary>Puts what they stand for in the place of all parts, from the inside out.</summary>
    private TemplateNode Resolve(TemplateNode node, int depth)
    {
        if (depth > DeepestNesting)
            throw new TemplateException($"{node.Place.Split(' ')[0]}: {node.Element} uses itself");
        node = node with { Children = [.. node.Children.Select(child => Resolve(child, depth))] };
        return PartFor(node) is { } part ? Resolve(new PartUse(part, node.Without("template")).Result(), depth + 1) : node;
    }

    private TemplateNode? PartFor(TemplateNode node)
    {
        if (node.Element != Use)
            return Written(node.Element) is { Element: Part } part ? part : null;
        var used = Written(node["template"] ?? "") ?? throw new TemplateException($"{node.Place}: no template is named {node["template"]}");
        return used.Element == Part ? used : new TemplateNode(Part, used.Place, [], [used]);
    }
}
