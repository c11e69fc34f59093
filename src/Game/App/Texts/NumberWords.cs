/*
 * Serves string.Format as its provider: GetFormat hands over this same object, whose Format then
 * writes the value of each placeholder.
 */
using System.Globalization;

namespace Game.App.Texts;

/// <summary>Numbers as everywhere in the game, and after a number the word that fits it: {0:ball|balls}.</summary>
internal sealed class NumberWords : IFormatProvider, ICustomFormatter
{
    public static readonly NumberWords Provider = new();

    public object? GetFormat(Type? formatType) => formatType == typeof(ICustomFormatter) ? this : CultureInfo.InvariantCulture.GetFormat(formatType);

    public string Format(string? format, object? arg, IFormatProvider? formatProvider)
    {
        // Compares the value as text: 1 gives "ball", while 0, 2 and null give "balls".
        if (format?.Split('|') is [var one, var many])
            return arg?.ToString() == "1" ? one : many;
        // A bare int or long is grouped, as 7,750; one with a format of its own follows that.
        return arg switch
        {
            int or long when string.IsNullOrEmpty(format) => ((IFormattable)arg).InFigures(),
            IFormattable number => number.ToString(format, CultureInfo.InvariantCulture),
            _ => $"{arg}",
        };
    }
}
