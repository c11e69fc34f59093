using Framework.Graphics;

namespace Framework.Ui;

/// <summary>How a text looks. The theme file names these; labels share them.</summary>
public sealed record TextStyle
{
    /// <summary>A font file without its ending.</summary>
    public string Font { get; init; } = "";

    public float Size { get; init; } = 32;

    public Rgba Colour { get; init; } = Rgba.White;

    /// <summary>Colours from top to bottom in place of the one colour.</summary>
    public Gradient? Fill { get; init; }

    /// <summary>Room between letters, in parts of the size.</summary>
    public float Spacing { get; init; }

    /// <summary>Height of a line, in parts of the font's own.</summary>
    public float LineHeight { get; init; } = 1;

    public bool Capitals { get; init; }

    /// <summary>Shows the marks of <see cref="TextSpans"/> as they stand: for what a player types.</summary>
    public bool IsLiteral { get; init; }

    public Shadow? Shadow { get; init; }

    public Rgba OutlineColour { get; init; }

    public float OutlineWidth { get; init; }
}
