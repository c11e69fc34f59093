using System.Collections.Concurrent;

namespace Framework.Ui;

/// <summary>The templates of a folder by their names. Each is read once, when it is first asked for.</summary>
public sealed class TemplateLibrary(string folder)
{
    private readonly ConcurrentDictionary<string, UiTemplate?> read = new();

    public IEnumerable<string> Names =>
        Directory.EnumerateFiles(folder, "*.xml").Select(static path => Path.GetFileNameWithoutExtension(path)).Order(StringComparer.Ordinal);

    /// <summary>The template of that name, or none when there is no such file.</summary>
    public UiTemplate? Find(string name) => read.GetOrAdd(name, Read);

    public UiTemplate Get(string name) => Find(name) ?? throw new TemplateException($"No screen template is named {name}");

    private UiTemplate? Read(string name)
    {
        var path = Path.Combine(folder, name + ".xml");
        return File.Exists(path) ? new UiTemplate(name, TemplateNode.Read(path)) : null;
    }
}
