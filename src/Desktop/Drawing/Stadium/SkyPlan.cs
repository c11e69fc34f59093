namespace Desktop.Drawing.Stadium;

internal sealed record SkyPlan
{
    public string Zenith { get; init; } = "#3F73B8";

    public string Horizon { get; init; } = "#F0C9A0";

    /// <summary>Round the sun.</summary>
    public string Glow { get; init; } = "#FFB26B";

    public string Clouds { get; init; } = "#F4E3D6";

    /// <summary>0 is a clear sky, 1 a closed one.</summary>
    public float Cloudiness { get; init; } = 0.45f;

    public float Stars { get; init; }
}
