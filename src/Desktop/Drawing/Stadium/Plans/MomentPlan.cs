namespace Desktop.Drawing.Stadium;

/// <summary>What a visitor sees the striker do.</summary>
internal sealed record MomentPlan
{
    /// <summary>The name of his clip.</summary>
    public string Stroke { get; init; } = "cover_drive";

    /// <summary>How far it has got, 0 to 1.</summary>
    public float At { get; init; } = 0.7f;

    public float[] Ball { get; init; } = [4.6f, 0.35f, -8.4f];
}
