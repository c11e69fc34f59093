using System.Text.RegularExpressions;
using Framework.Graphics;

namespace Framework.Ui;

/// <summary>Parts of a text in colours of their own, written &lt;color=saffron&gt;so&lt;/color&gt; with a name of the theme or #RRGGBB.</summary>
public static partial class TextSpans
{
    // Texts that come from a server may ask for bold or a size too; the style of the label decides those.
    [GeneratedRegex("<(?:color=(?<colour>[^<>]+)|(?<end>/color)|/?b|size=[^<>]+|/size)>")]
    private static partial Regex Tag { get; }

    [GeneratedRegex("^#([0-9a-fA-F]{6}|[0-9a-fA-F]{8})$")]
    private static partial Regex HexColour { get; }

    /// <summary>The text without its marks.</summary>
    public static string Plain(string text) => text.Contains('<') ? Tag.Replace(text, "") : text;

    /// <summary>Its parts in their order; those without a colour have the label's.</summary>
    public static IEnumerable<(string Text, Rgba? Colour)> Of(string text)
    {
        var colours = new Stack<Rgba?>([null]);
        var start = 0;
        foreach (Match tag in Tag.Matches(text))
        {
            if (tag.Index > start)
                yield return (text[start..tag.Index], colours.Peek());
            start = tag.Index + tag.Length;
            if (tag.Groups["colour"] is { Success: true } name)
                colours.Push(Find(name.Value));
            else if (tag.Groups["end"].Success && colours.Count > 1)
                colours.Pop();
        }
        if (start < text.Length)
            yield return (text[start..], colours.Peek());
    }

    private static Rgba? Find(string name) =>
        HexColour.IsMatch(name) ? Rgba.Parse(name) : World.Current.Ui.Theme.Colours.TryGetValue(name, out var colour) ? colour : null;
}
