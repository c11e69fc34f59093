namespace Game.Engine;

/// <summary>What auto-play makes of the balls of a chase, as long as the required run rate is within this row.</summary>
public sealed class AutoPlayRow
{
    /// <summary>Where the next row takes over; the last one has no end.</summary>
    public float Below = float.PositiveInfinity;

    /// <summary>One of them is drawn: the more often a number stands here, the more often it comes.</summary>
    public int[] Runs = [];

    public static AutoPlayRow At(float rateNeeded, IReadOnlyList<AutoPlayRow> rows)
    {
        var row = 0;
        while (rateNeeded >= rows[row].Below)
            row++;
        return rows[row];
    }

    /// <summary>Whether they hold a ball for every rate.</summary>
    public static bool AreSound(AutoPlayRow[] rows) =>
        rows.All(static row => row.Runs.Length > 0 && row.Runs.All(static runs => runs is >= 0 and <= 6))
        && rows.Zip(rows.Skip(1)).All(static pair => pair.First.Below < pair.Second.Below)
        && float.IsPositiveInfinity(rows[^1].Below);

    public int DrawRuns() => RandomSource.Play.Pick(Runs);
}
