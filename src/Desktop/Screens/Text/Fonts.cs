using SkiaSharp;
using Topten.RichTextKit;

namespace Desktop.Screens;

/// <summary>The typefaces beside the program, by the names of their files.</summary>
internal sealed class Fonts : FontMapper
{
    private const string Fallback = "OpenSans-SemiBold";

    private readonly Dictionary<string, SKTypeface> loaded = [];

    public override SKTypeface TypefaceFromStyle(IStyle style, bool ignoreFontVariants) => Get(style.FontFamily);

    private SKTypeface Get(string name)
    {
        if (loaded.TryGetValue(name, out var typeface))
            return typeface;
        var path = Path.Combine(AppContext.BaseDirectory, "fonts", name + ".ttf");
        typeface = File.Exists(path) ? SKTypeface.FromFile(path) : Get(Fallback);
        loaded[name] = typeface;
        return typeface;
    }
}
