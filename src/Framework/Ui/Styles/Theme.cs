using Framework.Graphics;

namespace Framework.Ui;

/// <summary>The look of every screen: colours, texts, surfaces and controls by name.</summary>
public sealed class Theme
{
    internal Dictionary<string, Rgba> Colours { get; } = [];

    internal Dictionary<string, TextStyle> Texts { get; } = [];

    internal Dictionary<string, BoxStyle> Boxes { get; } = [];

    internal Dictionary<string, ControlStyle> Controls { get; } = [];

    /// <summary>What a look says in the place of the template: size, layout, sound.</summary>
    internal Dictionary<string, (string Name, string Value)[]> Presets { get; } = [];

    /// <summary>A colour by name or as #RRGGBB; "navy 40%" is a see-through one.</summary>
    public Rgba Colour(string text)
    {
        if (text.Split(' ') is [var solid, var part] && part.EndsWith('%'))
            return Colour(solid).WithAlpha(Values.Number(part[..^1]) / 100);
        return text.StartsWith('#') ? Rgba.Parse(text) : Find(Colours, text, "colour");
    }

    public TextStyle Text(string name) => Find(Texts, name, "text style");

    public BoxStyle Box(string name) => Find(Boxes, name, "box");

    public ControlStyle Control(string name) => Find(Controls, name, "look");

    internal (string Name, string Value)[] Preset(string name) => Find(Presets, name, "look");

    private static T Find<T>(Dictionary<string, T> all, string name, string kind) =>
        all.TryGetValue(name, out var found) ? found : throw new KeyNotFoundException($"the theme has no {kind} named {name}");
}
