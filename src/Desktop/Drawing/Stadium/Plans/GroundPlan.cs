namespace Desktop.Drawing.Stadium;

internal sealed record GroundPlan
{
    public string Turf { get; init; } = "#5F8A34";

    /// <summary>The pitch, where it is dry.</summary>
    public string Earth { get; init; } = "#C9AE82";

    /// <summary>In world units.</summary>
    public float StripeWidth { get; init; } = 6.75f;

    /// <summary>How strongly the stripes show, 0 to 1.</summary>
    public float Stripes { get; init; } = 1;

    /// <summary>From pitch to pitch in the nets; 0 for a ground with one pitch.</summary>
    public float LaneWidth { get; init; }
}
