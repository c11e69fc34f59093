namespace Game.Engine;

/// <summary>A stretch of a dial or bar; both ends belong to it.</summary>
public readonly record struct Band(float From, float To)
{
    public bool Holds(float value) => value >= From && value <= To;

    public float Draw() => RandomSource.Play.Range(From, To);
}

/// <summary>What a needle is judged by: a perfect band inside a good one inside everything it can reach.</summary>
public readonly record struct Meter(Band Whole, Band Good, Band Perfect)
{
    public eBowlingSelectionType Judge(float value) =>
        Perfect.Holds(value) ? eBowlingSelectionType.Perfect
        : Good.Holds(value) ? eBowlingSelectionType.Good
        : eBowlingSelectionType.Poor;

    /// <summary>A value that is judged that way, for a bowler who doesn't need to aim.</summary>
    public float Draw(eBowlingSelectionType quality) => quality switch
    {
        eBowlingSelectionType.Perfect => Perfect.Draw(),
        eBowlingSelectionType.Good => DrawAround(Good, Perfect),
        eBowlingSelectionType.Poor => DrawAround(Whole, Good),
        _ => 0,
    };

    /// <summary>Draws from the outer band without the inner one; with room on both sides, from either at even odds.</summary>
    private static float DrawAround(Band outer, Band inner)
    {
        var below = new Band(outer.From, inner.From);
        var above = new Band(inner.To, outer.To);
        if (below.From == below.To)
            return above.Draw();
        if (above.From == above.To)
            return below.Draw();
        return (RandomSource.Play.Range(0, 2) == 0 ? below : above).Draw();
    }
}
