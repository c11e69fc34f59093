namespace Desktop.Drawing.Stadium;

internal sealed record SkyPlan
{
    public string Zenith { get; init; } = "#3E78C6";

    public string Horizon { get; init; } = "#F3CFA6";

    /// <summary>Round the sun.</summary>
    public string Glow { get; init; } = "#FFB26B";

    public string Clouds { get; init; } = "#FFE9D2";

    /// <summary>0 is a clear sky, 1 a closed one.</summary>
    public float Cloudiness { get; init; } = 0.4f;

    public float Stars { get; init; }
}
