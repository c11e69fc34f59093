using System.Numerics;
using Framework.Graphics;

namespace Framework.Ui;

/// <summary>How the surface behind a widget looks. The theme file names these; widgets share them.</summary>
public sealed record BoxStyle
{
    public static readonly BoxStyle None = new();

    /// <summary>One colour fills it evenly, several run from top to bottom, or along <see cref="FillAngle"/>.</summary>
    public Gradient? Fill { get; init; }

    /// <summary>Degrees from straight down towards the right.</summary>
    public float FillAngle { get; init; }

    /// <summary>Colours of the rim from top to bottom.</summary>
    public Gradient? Border { get; init; }

    public float BorderWidth { get; init; }

    /// <summary>Of the corners; more than half the height makes a pill.</summary>
    public float Radius { get; init; }

    /// <summary>Leans the sides to the right by so many points, as sports graphics do.</summary>
    public float Slant { get; init; }

    public Shadow? Shadow { get; init; }

    /// <summary>Light around the box, in its own colour.</summary>
    public Shadow? Glow { get; init; }

    /// <summary>A picture from the icon folder that lies over the fill.</summary>
    public string? Picture { get; init; }
}

/// <summary>A soft copy below something: y runs down.</summary>
public sealed record Shadow(Vector2 Offset, float Blur, Rgba Colour);
