/*
 * Turns text into ShapedText through RichTextKit and keeps the results, so that measuring for the
 * layout and drawing share one shaping. Measure and Shape meet in the same cache, and Make runs
 * only on a miss. The cache owns its texts: ForgetOldest and Dispose free them, so a caller should
 * ask again for each use and not hold on to one.
 */
using System.Numerics;
using Framework.Ui;
using SkiaSharp;
using Topten.RichTextKit;

namespace Desktop.Screens;

/// <summary>Shapes texts, each once, and tells the layout how much room they take.</summary>
internal sealed class TextShaper : ITextMeasurer, IDisposable
{
    private const int MostKept = 3000;
    private const int UsualWeight = 400;
    private const int BoldWeight = 700;

    private readonly Dictionary<(string Text, TextStyle Style, float Size, float Width), ShapedText> shaped = [];
    private readonly Fonts fonts = new();
    private long uses;

    /// <summary>Shapes a word beside whatever else goes on, because the first one takes a hundred times as long.</summary>
    public static void ReadAhead() => Task.Run(static () =>
    {
        // A shaper of its own keeps this thread away from the cache in use. It is thrown away;
        // only what the process sets up once stays.
        using var shaper = new TextShaper();
        shaper.Shape("Cricket", new TextStyle(), size: 20, float.PositiveInfinity);
    });

    public Vector2 Measure(string text, TextStyle style, float size, float width)
    {
        var found = Shape(text, style, size, width);
        return new Vector2(found.Width, found.Height);
    }

    public ShapedText Shape(string text, TextStyle style, float size, float width)
    {
        var key = (text, style, size, width);
        if (!shaped.TryGetValue(key, out var found))
        {
            if (shaped.Count >= MostKept)
                ForgetOldest();
            shaped[key] = found = Make(text, style, size, width);
        }
        // The count rises with each request, so no two kept texts share a value and their order of
        // use is exact.
        found.UsedAt = ++uses;
        return found;
    }

    public void Dispose()
    {
        foreach (var text in shaped.Values)
            text.Dispose();
    }

    private ShapedText Make(string text, TextStyle style, float size, float width)
    {
        // An infinite width means no wrapping. Others are rounded up, 100.2 to 101, while the key
        // keeps the exact width.
        var block = new TextBlock
        {
            FontMapper = fonts,
            MaxWidth = float.IsInfinity(width) ? null : MathF.Ceiling(width),
            Alignment = TextAlignment.Left,
            BaseDirection = TextDirection.LTR,
        };
        // Spans without a colour get the empty one, which ShapedText.Draw replaces by the paint's.
        // Spacing is a share of the size: 0.05 at size 20 gives 1.
        foreach (var (span, colour) in style.IsLiteral ? [(text, null)] : TextSpans.Of(text))
            block.AddText(style.Capitals ? span.ToUpperInvariant() : span, new Style
            {
                FontFamily = style.Font,
                // Only other scripts ask for it: they have no typeface of the same name.
                FontWeight = style.Font.Contains("Bold", StringComparison.Ordinal) ? BoldWeight : UsualWeight,
                FontSize = size,
                LetterSpacing = style.Spacing * size,
                LineHeight = style.LineHeight,
                TextColor = colour is { } own ? (SKColor)own.ToSkia() : SKColor.Empty,
            });
        return new ShapedText(block);
    }

    private void ForgetOldest()
    {
        // With 3000 texts this is the 1501st oldest use; 1501 texts go and 1499 stay, so the
        // sorting is seldom repeated.
        var middle = shaped.Values.Select(static text => text.UsedAt).Order().ElementAt(shaped.Count / 2);
        foreach (var (key, text) in shaped.ToArray())
        {
            if (text.UsedAt > middle)
                continue;
            text.Dispose();
            shaped.Remove(key);
        }
    }
}
