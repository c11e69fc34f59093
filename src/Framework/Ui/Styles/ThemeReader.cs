/*
 * Builds one Theme out of a folder of XML files, in a single pass with no second look at names.
 * Read puts the files in order, AddFile walks the entries of each, and Add turns an entry into a
 * record and stores it under its name in the theme that the reader holds. Names are looked up in
 * that same half-filled theme while it is read, so whatever an entry refers to must stand above it
 * or in an earlier file. An absent attribute comes back as null from the small helpers at the end,
 * and that null lets the value of the basis through.
 */
using System.Globalization;
using System.Xml.Linq;
using Framework.Graphics;

namespace Framework.Ui;

/// <summary>Reads the files of the theme. An entry that says "like" starts from an earlier one.</summary>
public sealed class ThemeReader
{
    /// <summary>The files that all others may build on, in their order.</summary>
    private static readonly string[] First = ["theme.xml", "kit.xml"];

    /// <summary>What a control's look hands on to its widget.</summary>
    private static readonly string[] OfTheWidget = ["width", "height", "padding", "layout", "content", "gap", "sound", "focus", "clips"];

    private readonly Theme theme = new();

    public static Theme Read(string folder)
    {
        var reader = new ThemeReader();
        var files = Directory.EnumerateFiles(folder, "*.xml").Select(static path => Path.GetFileName(path)).Order(StringComparer.Ordinal).ToArray();
        // Intersect keeps the order of First and skips those the folder lacks; Union then appends
        // the rest without repeating any. With arena.xml, kit.xml and theme.xml in the folder, the
        // order is theme, kit, arena.
        foreach (var file in First.Intersect(files).Union(files))
            reader.AddFile(Path.Combine(folder, file));
        return reader.theme;
    }

    private void AddFile(string path)
    {
        // The name of the root element is not looked at. Loading happens outside the try, so a
        // file that is not well-formed XML fails with the XmlException itself.
        foreach (var element in XElement.Load(path).Elements())
        {
            try
            {
                Add(element);
            }
            catch (Exception fault) when (fault is FormatException or ArgumentException or KeyNotFoundException)
            {
                // These three are what a bad entry causes: an unreadable value, a name that is
                // already taken, and a reference to something not yet read. The first one ends the
                // reading.
                throw new TemplateException($"{Path.GetFileName(path)}: {element.Name} {Text(element, "name")}: {fault.Message}");
            }
        }
    }

    private void Add(XElement element)
    {
        var name = Text(element, "name") ?? throw new FormatException("it has no name");
        switch (element.Name.LocalName)
        {
            case "colour":
                // The value is resolved before the name is added, so a colour can be made from an
                // earlier one, such as "navy 40%", but not from itself. Add throws on a name that
                // is taken, so a later file can't replace an entry.
                theme.Colours.Add(name, theme.Colour(Text(element, "is")!));
                break;
            case "text":
                theme.Texts.Add(name, TextStyle(element, Text(element, "like") is { } text ? theme.Text(text) : new TextStyle()));
                break;
            case "box":
                theme.Boxes.Add(name, BoxStyle(element, Text(element, "like") is { } box ? theme.Box(box) : new BoxStyle()));
                break;
            case "control":
                theme.Controls.Add(name, ControlStyle(element, Text(element, "like") is { } control ? theme.Control(control) : new ControlStyle()));
                // A control goes into two tables: its style, and the attributes meant for the
                // widget. Since looks are kept in Presets too, a control and a look can't share a
                // name.
                theme.Presets.Add(name, Preset(element, OfTheWidget.Contains));
                break;
            case "look":
                theme.Presets.Add(name, Preset(element, static attribute => attribute is not ("name" or "like")));
                break;
            default:
                throw new FormatException($"the theme can't hold a {element.Name}");
        }
    }

    private (string Name, string Value)[] Preset(XElement element, Func<string, bool> belongs)
    {
        var own = element.Attributes().Select(static attribute => (Name: attribute.Name.LocalName, attribute.Value)).Where(attribute => belongs(attribute.Name));
        // UnionBy keeps the first of each name, so the entry's own attributes must come before the
        // inherited ones. With width 200 of its own and a basis of width 100 and height 40, the
        // result is width 200 and height 40. The basis was merged the same way, so a chain of
        // "like" needs no further walk.
        return [.. own.UnionBy(Text(element, "like") is { } like ? theme.Preset(like) : [], static attribute => attribute.Name)];
    }

    /// <summary>
    /// The copy leaves the basis untouched. A number can be set back to 0, but leaving out an
    /// attribute such as the shadow keeps the inherited one.
    /// </summary>
    private TextStyle TextStyle(XElement element, TextStyle basis) => basis with
    {
        Font = Text(element, "font") ?? basis.Font,
        Size = Number(element, "size") ?? basis.Size,
        Colour = Colour(element, "colour") ?? basis.Colour,
        Fill = Gradient(element, "fill") ?? basis.Fill,
        Spacing = Number(element, "spacing") ?? basis.Spacing,
        LineHeight = Number(element, "line") ?? basis.LineHeight,
        Capitals = Text(element, "capitals") is { } capitals ? Values.Truth(capitals) : basis.Capitals,
        IsLiteral = Text(element, "literal") is { } literal ? Values.Truth(literal) : basis.IsLiteral,
        Shadow = Shadow(element, "shadow") ?? basis.Shadow,
        OutlineColour = Colour(element, "outline") ?? basis.OutlineColour,
        OutlineWidth = Number(element, "outline-width") ?? basis.OutlineWidth,
    };

    private BoxStyle BoxStyle(XElement element, BoxStyle basis) => basis with
    {
        Fill = Gradient(element, "fill") ?? basis.Fill,
        FillAngle = Number(element, "angle") ?? basis.FillAngle,
        Border = Gradient(element, "border") ?? basis.Border,
        BorderWidth = Number(element, "border-width") ?? basis.BorderWidth,
        Radius = Number(element, "radius") ?? basis.Radius,
        Slant = Number(element, "slant") ?? basis.Slant,
        Shadow = Shadow(element, "shadow") ?? basis.Shadow,
        Glow = Shadow(element, "glow") ?? basis.Glow,
        Picture = Text(element, "picture") ?? basis.Picture,
    };

    private ControlStyle ControlStyle(XElement element, ControlStyle basis) => basis with
    {
        Normal = Box(element, "normal") ?? basis.Normal,
        Hovered = Box(element, "hovered") ?? basis.Hovered,
        Pressed = Box(element, "pressed") ?? basis.Pressed,
        Disabled = Box(element, "disabled") ?? basis.Disabled,
        On = Box(element, "on") ?? basis.On,
        Focused = Box(element, "focused") ?? basis.Focused,
        OnFocused = Box(element, "on-focused") ?? basis.OnFocused,
        FocusDistance = Number(element, "focus-distance") ?? basis.FocusDistance,
        DisabledAlpha = Number(element, "disabled-alpha") ?? basis.DisabledAlpha,
        Fill = Box(element, "fill") ?? basis.Fill,
        Handle = Box(element, "handle") ?? basis.Handle,
        HandleSize = Number(element, "handle-size") ?? basis.HandleSize,
        TrackSize = Number(element, "track-size") ?? basis.TrackSize,
        PressedScale = Number(element, "pressed-scale") ?? basis.PressedScale,
        OnText = Text(element, "on-text") is { } onText ? theme.Text(onText) : basis.OnText,
        Text = Text(element, "text") is { } text ? theme.Text(text) : basis.Text,
    };

    /// <summary>
    /// The control holds the very record that the theme has under that name, which must have been
    /// read by now.
    /// </summary>
    private BoxStyle? Box(XElement element, string name) => Text(element, name) is { } box ? theme.Box(box) : null;

    private Rgba? Colour(XElement element, string name) => Text(element, name) is { } colour ? theme.Colour(colour) : null;

    /// <summary>Colours with commas between them, evenly spread or each with its place: "navy, sky 80% at 0.3".</summary>
    private Gradient? Gradient(XElement element, string name)
    {
        if (Text(element, name) is not { } text)
            return null;
        var parts = text.Split(',', StringSplitOptions.TrimEntries);
        // Without a place of its own, a colour gets its index divided by the last index: three
        // colours lie at 0, 0.5 and 1. Those with a place are counted too, so in "navy, sky at
        // 0.3, white" white still lies at 1. Max keeps a single colour from dividing zero by zero
        // and puts it at 0.
        return new Gradient([.. parts.Select((part, index) => part.Split(" at ") switch
        {
            [var colour, var place] => (Values.Number(place), theme.Colour(colour)),
            _ => (index / MathF.Max(1, parts.Length - 1), theme.Colour(part)),
        })]);
    }

    /// <summary>Written as "x y blur colour".</summary>
    private Shadow? Shadow(XElement element, string name)
    {
        if (Text(element, name) is not { } text)
            return null;
        // At most four pieces, so that the colour keeps its own space: "0 8 24 black 40%" gives 0,
        // 8, 24 and "black 40%", which the theme then takes apart.
        if (text.Split(' ', 4) is not [var x, var y, var blur, var colour])
            throw new FormatException($"{text} is no shadow; write it like 0 8 24 black 40%");
        return new Shadow(new(Values.Number(x), Values.Number(y)), Values.Number(blur), theme.Colour(colour));
    }

    /// <summary>
    /// Null means not given, which differs from a written 0. The invariant culture reads a point as
    /// the decimal sign whatever the language of the machine.
    /// </summary>
    private static float? Number(XElement element, string name) =>
        Text(element, name) is { } text ? float.Parse(text, CultureInfo.InvariantCulture) : null;

    private static string? Text(XElement element, string name) => element.Attribute(name)?.Value;
}
