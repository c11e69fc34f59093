namespace Desktop.Drawing.Stadium;

/// <summary>A block of seats along the rope, from one yaw to another in degrees.</summary>
internal sealed record StandPlan
{
    public float From { get; init; }

    public float To { get; init; }

    /// <summary>From the middle of the ground to the first row.</summary>
    public float Front { get; init; } = 93;

    /// <summary>Rows in the lower tier.</summary>
    public int Lower { get; init; } = 20;

    /// <summary>Rows in the upper tier; 0 for a stand with one.</summary>
    public int Upper { get; init; }

    public bool Roof { get; init; }

    public string Seats { get; init; } = "#35507A";

    /// <summary>The bands in front of the tiers and along the roof.</summary>
    public string Trim { get; init; } = "#F2EFE8";

    /// <summary>A grassy bank in place of seats.</summary>
    public bool Grass { get; init; }

    /// <summary>Share of the seats that are taken.</summary>
    public float Full { get; init; } = 0.94f;
}
