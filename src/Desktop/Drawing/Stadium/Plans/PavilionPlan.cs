namespace Desktop.Drawing.Stadium;

/// <summary>A club house with a veranda that looks at the middle of the ground.</summary>
internal sealed record PavilionPlan
{
    public float Yaw { get; init; }

    public float Distance { get; init; } = 100;

    public float Width { get; init; } = 44;

    public int Storeys { get; init; } = 1;

    public string Roof { get; init; } = "#8F4632";

    public string Walls { get; init; } = "#F3EEE2";
}
