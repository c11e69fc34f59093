using System.Collections.Concurrent;

namespace Framework.Ui;

/// <summary>The templates in a folder and its subfolders, by their names. Each is read once, when it is first asked for.</summary>
public sealed class TemplateLibrary(string folder)
{
    private readonly Lazy<Dictionary<string, string>> files = new(() => folder.Length == 0 ? [] : Directory
        .EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories)
        .ToDictionary(static path => Path.GetFileNameWithoutExtension(path)));

    private readonly ConcurrentDictionary<string, UiTemplate?> read = new();

    public IEnumerable<string> Names => files.Value.Keys.Order(StringComparer.Ordinal);

    /// <summary>The template of that name, with or without its folder, or none when there is no such file.</summary>
    public UiTemplate? Find(string name) => read.GetOrAdd(Path.GetFileName(name), Read);

    public UiTemplate Get(string name) => Find(name) ?? throw new TemplateException($"No screen template is named {name}");

    private UiTemplate? Read(string name) =>
        files.Value.TryGetValue(name, out var path) ? new UiTemplate(name, TemplateNode.Read(path)) : null;
}
