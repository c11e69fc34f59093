using System.Numerics;

namespace Framework.Ui;

/// <summary>Tells how much room a text takes. The window's fonts know it exactly.</summary>
public interface ITextMeasurer
{
    /// <param name="size">The size of the letters in points, which may differ from the style's.</param>
    /// <param name="width">Where lines break; infinite for one long line.</param>
    Vector2 Measure(string text, TextStyle style, float size, float width);
}

/// <summary>A rule of thumb for a game without a window: close enough to lay screens out and click on them.</summary>
internal sealed class RoughTextMeasurer : ITextMeasurer
{
    private const float LetterWidth = 0.52f;
    private const float LineHeight = 1.36f;

    public Vector2 Measure(string text, TextStyle style, float size, float width)
    {
        var longest = 0f;
        var lines = 0f;
        foreach (var line in TextSpans.Plain(text).AsSpan().EnumerateLines())
        {
            var across = line.Length * size * (LetterWidth + style.Spacing);
            longest = Math.Max(longest, Math.Min(across, width));
            lines += Math.Max(1, MathF.Ceiling(across / Math.Max(width, size)));
        }
        return new Vector2(longest, lines * size * LineHeight * style.LineHeight);
    }
}
