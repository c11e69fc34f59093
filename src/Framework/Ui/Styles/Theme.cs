using Framework.Graphics;

namespace Framework.Ui;

/// <summary>The look of every screen: colours, texts, surfaces and controls by name, from one file.</summary>
public sealed class Theme
{
    internal Dictionary<string, Rgba> Colours { get; } = [];

    internal Dictionary<string, TextStyle> Texts { get; } = [];

    internal Dictionary<string, BoxStyle> Boxes { get; } = [];

    internal Dictionary<string, ControlStyle> Controls { get; } = [];

    /// <summary>A colour by name, "name 40%" for a see-through one, or #RRGGBB.</summary>
    public Rgba Colour(string text)
    {
        if (text.StartsWith('#'))
            return Rgba.Parse(text);
        if (text.Split(' ') is [var name, var part] && part.EndsWith('%'))
            return Find(Colours, name, "colour").WithAlpha(Values.Number(part[..^1]) / 100);
        return Find(Colours, text, "colour");
    }

    public TextStyle Text(string name) => Find(Texts, name, "text style");

    public BoxStyle Box(string name) => Find(Boxes, name, "box");

    public ControlStyle Control(string name) => Find(Controls, name, "look");

    private static T Find<T>(Dictionary<string, T> all, string name, string kind) =>
        all.TryGetValue(name, out var found) ? found : throw new KeyNotFoundException($"the theme has no {kind} named {name}");
}
