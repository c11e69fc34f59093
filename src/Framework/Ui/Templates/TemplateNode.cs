using System.Xml;
using System.Xml.Linq;

namespace Framework.Ui;

/// <summary>One element of a screen template as it was written.</summary>
internal sealed class TemplateNode
{
    private TemplateNode(XElement element, string file)
    {
        Element = element.Name.LocalName;
        Place = $"{file}:{((IXmlLineInfo)element).LineNumber}";
        Attributes = [.. element.Attributes().Select(static attribute => (attribute.Name.LocalName, attribute.Value))];
        Children = [.. element.Elements().Select(child => new TemplateNode(child, file))];
    }

    public string Element { get; }

    /// <summary>File and line, for messages.</summary>
    public string Place { get; }

    public (string Name, string Value)[] Attributes { get; }

    public TemplateNode[] Children { get; }

    public static TemplateNode Read(string path)
    {
        var file = Path.GetFileName(path);
        try
        {
            return new TemplateNode(XElement.Load(path, LoadOptions.SetLineInfo), file);
        }
        catch (XmlException fault)
        {
            throw new TemplateException($"{file}:{fault.LineNumber}: {fault.Message}");
        }
    }

    public string? this[string attribute]
    {
        get
        {
            foreach (var (name, value) in Attributes)
                if (name == attribute)
                    return value;
            return null;
        }
    }
}
