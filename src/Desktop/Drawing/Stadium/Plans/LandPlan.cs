namespace Desktop.Drawing.Stadium;

/// <summary>What lies beyond the ground.</summary>
internal sealed record LandPlan
{
    /// <summary>How high the hills rise; 1 is gentle, 4 is mountains.</summary>
    public float Hills { get; init; } = 1;

    public int Houses { get; init; } = 420;

    public bool HasChurch { get; init; }

    /// <summary>Right behind the stands.</summary>
    public string Park { get; init; } = "#4C6B31";

    public string[] Fields { get; init; } = ["#5C7436", "#7C8442", "#4B6A34", "#93894E", "#3F5B33"];

    /// <summary>On the hills.</summary>
    public string Wood { get; init; } = "#2F4A2C";
}
