/*
 * Resolves the font family of a RichTextKit style to a typeface, keeping each one under the name
 * it was asked by. Only the family counts: weight and slant in a style choose nothing here.
 * Characters that the typeface lacks go to OtherScripts, which the static constructor installs for
 * the whole process.
 */
using Framework.Stores;
using SkiaSharp;
using Topten.RichTextKit;

namespace Desktop.Screens;

/// <summary>The typefaces by the names of their files: those beside the program and those of the content folder.</summary>
internal sealed class Fonts : FontMapper
{
    private const string Usual = "OpenSans-SemiBold";

    private readonly Dictionary<string, SKTypeface> loaded = [];

    static Fonts() => FontFallback.CharacterMatcher = new OtherScripts();

    public override SKTypeface TypefaceFromStyle(IStyle style, bool ignoreFontVariants) => Get(style.FontFamily);

    private SKTypeface Get(string name)
    {
        // A name without a file is stored with the usual typeface, so the disk is searched once
        // per name.
        if (!loaded.TryGetValue(name, out var typeface))
            loaded[name] = typeface = Load(name) ?? Get(Usual);
        return typeface;
    }

    public static SKTypeface? Load(string name)
    {
        // The file beside the program wins over one of the same name in the content folder.
        var beside = Path.Combine(AppContext.BaseDirectory, "fonts", name + ".ttf");
        var path = File.Exists(beside) ? beside : ContentFolder.PathOf($"fonts/{name}.ttf");
        return File.Exists(path) ? SKTypeface.FromFile(path) : null;
    }

    /// <summary>Helps out with letters that the typeface of a text doesn't have.</summary>
    private sealed class OtherScripts : ICharacterMatcher
    {
        private const int BoldFrom = 600;

        private readonly Lazy<SKFont> regular = new(static () => new SKFont(Load("NotoSansDevanagari-Regular")));
        private readonly Lazy<SKFont> bold = new(static () => new SKFont(Load("NotoSansDevanagari-Bold")));

        public SKTypeface MatchCharacter(string familyName, int weight, int width, SKFontStyleSlant slant, string[] languages, int character)
        {
            // TextShaper asks with 400 or 700, so 700 takes bold; the system's fonts come last.
            var own = (weight >= BoldFrom ? bold : regular).Value;
            return own.ContainsGlyph(character)
                ? own.Typeface
                : SKFontManager.Default.MatchCharacter(familyName, weight, width, slant, languages, character);
        }
    }
}
