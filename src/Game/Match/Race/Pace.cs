namespace Game.Match;

/// <summary>How an innings grew, so that two of them can be compared over for over.</summary>
/// <param name="length">Balls of an innings.</param>
public sealed class Pace(int length)
{
    private readonly int[] runsAfter = new int[length + 1];

    /// <summary>Balls that count.</summary>
    public int Balls { get; private set; }

    public int Runs => runsAfter[Balls];

    /// <summary>The total when so many balls had been bowled.</summary>
    public int RunsAfter(int balls) => runsAfter[Math.Clamp(balls, 0, Balls)];

    /// <summary>The innings has got so far. What came while balls were missed is spread evenly over them.</summary>
    public void Reach(int runs, int balls)
    {
        var (from, before) = (Balls, Runs);
        for (var ball = from + 1; ball < balls; ball++)
            runsAfter[ball] = before + ((runs - before) * (ball - from) / (balls - from));
        runsAfter[balls] = runs;
        Balls = balls;
    }
}
