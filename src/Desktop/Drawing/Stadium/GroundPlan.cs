namespace Desktop.Drawing.Stadium;

internal sealed record GroundPlan
{
    public string Turf { get; init; } = "#5F8A34";

    /// <summary>The pitch, where it is dry.</summary>
    public string Earth { get; init; } = "#C9AE82";

    /// <summary>In world units.</summary>
    public float StripeWidth { get; init; } = 6.75f;
}
