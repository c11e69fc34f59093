namespace Desktop.Drawing.Stadium;

/// <summary>A group of trees, spread between two yaws and two distances from the middle of the ground.</summary>
internal sealed record TreesPlan
{
    public int Count { get; init; }

    public float From { get; init; }

    public float To { get; init; } = 360;

    public float Near { get; init; } = 150;

    public float Far { get; init; } = 230;

    public float Height { get; init; } = 15;

    public int Seed { get; init; } = 1;
}
