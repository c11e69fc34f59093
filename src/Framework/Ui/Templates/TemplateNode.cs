/*
 * Holds a template as a tree of elements with their attributes, which Read and From make from an
 * XML file. WithDefaults and Without return changed copies and leave the node as it is, so a tree
 * that TemplateLibrary keeps can serve many uses and builds. The Place of a node goes into the
 * messages about faults.
 */
using System.Xml;
using System.Xml.Linq;
using Framework.Stores;

namespace Framework.Ui;

/// <summary>One element of a screen template.</summary>
/// <param name="Element">The widget, component or part that it stands for.</param>
/// <param name="Place">File and line, for messages.</param>
internal sealed record TemplateNode(string Element, string Place, (string Name, string Value)[] Attributes, TemplateNode[] Children)
{
    public bool IsWidget => ComponentTypes.Find(Element)?.IsSubclassOf(typeof(Widget)) == true;

    public string? this[string attribute]
    {
        get
        {
            // Null means that the attribute isn't there; one written as empty gives an empty text,
            // which still counts as said and keeps defaults out.
            foreach (var (name, value) in Attributes)
                if (name == attribute)
                    return value;
            return null;
        }
    }

    public static TemplateNode Read(string path)
    {
        var file = Path.GetFileName(path);
        try
        {
            // SetLineInfo keeps the line numbers; without it From would find 0 for the elements.
            return From(XElement.Load(path, LoadOptions.SetLineInfo), file);
        }
        catch (XmlException fault)
        {
            throw new TemplateException($"{file}:{fault.LineNumber}: {fault.Message}", new DamagedContentException(InContent(path), fault));
        }
    }

    /// <summary>The same node with those of the attributes that it doesn't have itself.</summary>
    public TemplateNode WithDefaults(IEnumerable<(string Name, string Value)> defaults) =>
        this with { Attributes = [.. defaults.Where(attribute => this[attribute.Name] == null), .. Attributes] };

    public TemplateNode Without(params string[] names) =>
        this with { Attributes = [.. Attributes.Where(attribute => !names.Contains(attribute.Name))] };

    private static string InContent(string path) => ContentFolder.IsThere ? Path.GetRelativePath(ContentFolder.Root, path) : path;

    /// <summary>
    /// Only elements and attributes are taken, so text between elements is dropped, and names lose
    /// their namespaces.
    /// </summary>
    private static TemplateNode From(XElement element, string file) => new(
        element.Name.LocalName,
        $"{file}:{((IXmlLineInfo)element).LineNumber}",
        [.. element.Attributes().Select(static attribute => (attribute.Name.LocalName, attribute.Value))],
        [.. element.Elements().Select(child => From(child, file))]);
}
