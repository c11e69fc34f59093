using System.Globalization;

namespace Framework.Ui;

public enum LengthKind
{
    /// <summary>As large as what is inside.</summary>
    Fit,

    /// <summary>So many points.</summary>
    Fixed,

    /// <summary>All the room that is left; several share it by their weights.</summary>
    Fill,

    /// <summary>A part of the room, 1 being all of it.</summary>
    Part,
}

/// <summary>How wide or how high a widget wants to be.</summary>
public readonly record struct Length(LengthKind Kind, float Value)
{
    public static readonly Length Fit = new(LengthKind.Fit, 0);
    public static readonly Length Fill = new(LengthKind.Fill, 1);

    public static implicit operator Length(float points) => new(LengthKind.Fixed, points);

    /// <summary>Reads "fit", "fill", "fill 2", "320" or "50%".</summary>
    public static Length Parse(string text) => text switch
    {
        "fit" => Fit,
        "fill" => Fill,
        _ when text.StartsWith("fill ", StringComparison.Ordinal) => new Length(LengthKind.Fill, Number(text[5..])),
        _ when text.EndsWith('%') => new Length(LengthKind.Part, Number(text[..^1]) / 100),
        _ => Number(text),
    };

    private static float Number(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);
}
