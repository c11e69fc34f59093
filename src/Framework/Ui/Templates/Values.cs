/*
 * Turns the texts of attributes into typed values. WidgetAttributes calls the single readers,
 * while FieldValues and Call go through Read, which picks the reader by the type of the field or
 * parameter. Text that doesn't fit throws, and WidgetAttributes and FieldValues add the place in
 * the template to the message. Colours, boxes and templates come from the current World, so its Ui
 * must be there before they are read.
 */
using System.Globalization;
using System.Numerics;
using Framework.Graphics;

namespace Framework.Ui;

/// <summary>Reads the values that stand in templates and in the theme.</summary>
internal static class Values
{
    /// <summary>
    /// The invariant culture keeps 0.5 readable on systems that write it as 0,5.
    /// </summary>
    public static float Number(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    public static float[] Numbers(string text) => [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Number)];

    public static Vector2 Pair(string text) => Numbers(text) switch
    {
        [var both] => new Vector2(both),
        [var x, var y] => new Vector2(x, y),
        _ => throw new FormatException($"{text} is neither one number nor two"),
    };

    /// <summary>One number for all sides, two for across and down, or left, top, right and bottom.</summary>
    public static Edges Edges(string text) => Numbers(text) switch
    {
        [var all] => new Edges(all, all, all, all),
        [var across, var down] => new Edges(across, down, across, down),
        [var left, var top, var right, var bottom] => new Edges(left, top, right, bottom),
        _ => throw new FormatException($"{text} are not the sides of a box"),
    };

    /// <summary>
    /// Only these two spellings count; True and 1 are refused.
    /// </summary>
    public static bool Truth(string text) => text switch
    {
        "true" => true,
        "false" => false,
        _ => throw new FormatException($"{text} is neither true nor false"),
    };

    /// <summary>Reads words like "left", "bottom right" or "center" as places along both axes.</summary>
    public static (Align? X, Align? Y) Anchor(string text)
    {
        (Align? X, Align? Y) anchor = (null, null);
        // Each side sets its axis and keeps the other: "bottom right" goes from (null, End) to
        // (End, End). "center" only fills axes that are still null, and a later side replaces it,
        // so "left center" and "center left" both give (Start, Center). An axis that no word names
        // stays null.
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            anchor = word switch
            {
                "left" => (Align.Start, anchor.Y),
                "right" => (Align.End, anchor.Y),
                "top" => (anchor.X, Align.Start),
                "bottom" => (anchor.X, Align.End),
                "center" => (anchor.X ?? Align.Center, anchor.Y ?? Align.Center),
                _ => throw new FormatException($"{word} is no side"),
            };
        return anchor;
    }

    public static Rgba Colour(string text) => World.Current.Ui.Theme.Colour(text);

    /// <summary>Reads a value for a field of the given type.</summary>
    public static object? Read(string text, Type type)
    {
        if (type == typeof(string))
            return text;
        if (type == typeof(float))
            return Number(text);
        // A whole number is needed here: 2.5 is refused, whereas widget attributes such as columns
        // cut it to 2.
        if (type == typeof(int))
            return int.Parse(text, CultureInfo.InvariantCulture);
        if (type == typeof(bool))
            return Truth(text);
        // Case counts here, unlike for layout and from in WidgetAttributes; an unknown name throws
        // an ArgumentException.
        if (type.IsEnum)
            return Enum.Parse(type, text);
        if (type == typeof(Vector2))
            return Pair(text);
        if (type == typeof(Rgba))
            return Colour(text);
        if (type == typeof(BoxStyle))
            return World.Current.Ui.Theme.Box(text);
        if (type == typeof(UiTemplate))
            return World.Current.Ui.Templates.Get(text);
        if (type.IsArray)
            return ReadArray(text, type.GetElementType()!);
        throw new FormatException($"a {type.Name} can't be written in a template");
    }

    private static Array ReadArray(string text, Type type)
    {
        // Commas part the elements and spaces stay within them, so "1 2, 3 4" read as an array of
        // Vector2 gives two pairs. Empty text gives an empty array.
        var parts = text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        var array = Array.CreateInstance(type, parts.Length);
        for (var index = 0; index < parts.Length; index++)
            array.SetValue(Read(parts[index], type), index);
        return array;
    }
}
