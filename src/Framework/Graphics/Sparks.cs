namespace Framework.Graphics;

/// <summary>A firework: a fountain that sprays upwards, or a ball of stars. Whoever draws it needs only its age.</summary>
public sealed class Sparks : Drawable<Sparks>
{
    private double? litAt;

    public Rgba Colour { get; init; } = Rgba.White;

    public float Seconds { get; init; } = 1;

    /// <summary>All its sparks leave at once, in every direction.</summary>
    public bool Bursts { get; init; }

    /// <summary>Seconds of the match since it was lit; none while it is dark.</summary>
    public float? Burnt => Clocks.Match.Now - litAt is { } age && age < Seconds ? (float)age : null;

    public void Play() => litAt = Clocks.Match.Now;

    public void Stop() => litAt = null;
}
