using Game.Match;

namespace Game.Engine;

/// <summary>What auto-play makes of its balls: a row for each range of the required run rate.</summary>
public sealed class AutoPlayTable
{
    public Row[] BattingFirst = [];
    public Row[] Chasing = [];

    /// <summary>Whether both hold a ball for every rate.</summary>
    public bool IsSound => IsComplete(BattingFirst) && IsComplete(Chasing);

    public int DrawRuns(Inning innings, float rateNeeded) => RandomSource.Play.Pick(RunsAt(innings, rateNeeded));

    public IReadOnlyList<int> RunsAt(Inning innings, float rateNeeded)
    {
        var rows = innings == Inning.SECOND ? Chasing : BattingFirst;
        var row = 0;
        while (rateNeeded >= rows[row].Below)
            row++;
        return rows[row].Runs;
    }

    private static bool IsComplete(Row[] rows) =>
        rows is [.., { Below: float.PositiveInfinity }]
        && rows.All(static row => row.Runs.Length > 0 && row.Runs.All(static runs => runs is >= 0 and <= 6))
        && rows.Zip(rows.Skip(1)).All(static pair => pair.First.Below < pair.Second.Below);

    public sealed class Row
    {
        /// <summary>Where the next row takes over; the last one has no end.</summary>
        public float Below = float.PositiveInfinity;

        /// <summary>One of them is drawn: the more often a number stands here, the more often it comes.</summary>
        public int[] Runs = [];
    }
}
