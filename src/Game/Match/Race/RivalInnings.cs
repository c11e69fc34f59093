namespace Game.Match;

/// <summary>
/// The innings of the other side in a race, as far as it has got. A recording, a bot or a friend's game adds its balls;
/// the rules, the HUD and the scoreboard read it here and nowhere else.
/// </summary>
/// <param name="length">Balls of an innings.</param>
public sealed class RivalInnings(int length)
{
    /// <summary>What one ball can bring at most, its booster included, so that no peer can send a nonsense total.</summary>
    private const int MostRunsOfABall = 20;

    /// <summary>Raised once for each ball, when everything here is up to date.</summary>
    public readonly Signal<RealtimeScoreData> BallIsBowled = new();

    /// <summary>Raised after a ball, and when the totals were put right without one.</summary>
    public readonly Signal Changed = new();

    private readonly List<RealtimeScoreData> over = new(2 * CurrentOver.BallsInOver);
    private readonly int[] runsAfter = new int[length + 1];

    public int Runs { get; private set; }

    /// <summary>Those that count.</summary>
    public int Balls { get; private set; }

    public int Wickets { get; private set; }

    public bool IsOver => Balls >= length || Wickets >= Matchscore.WicketsOfAnInnings;

    /// <summary>The balls of the over in progress; a complete one stays until the next begins.</summary>
    public IReadOnlyList<RealtimeScoreData> Over => over;

    public RaceInnings ForResult => new(Runs, IsOver);

    /// <summary>The total when so many balls had been bowled, so that two innings can be compared ball for ball.</summary>
    public int RunsAfter(int balls) => runsAfter[Math.Clamp(balls, 0, Balls)];

    /// <returns>False when no innings can go on like that: the ball is ignored.</returns>
    public bool Add(RealtimeScoreData ball)
    {
        if (IsOver || !Follows(ball.totalRun, ball.totalBall, ball.totalWicket))
            return false;
        if (over is [.., { overEnd: true }])
            over.Clear();
        over.Add(ball);
        Take(ball.totalRun, ball.totalBall, ball.totalWicket);
        BallIsBowled.Raise(ball);
        Changed.Raise();
        return true;
    }

    /// <summary>Balls were missed: only the totals are known.</summary>
    /// <returns>False when they can't be right.</returns>
    public bool CatchUp(int runs, int balls, int wickets)
    {
        if (!Follows(runs, balls, wickets))
            return false;
        if (balls / CurrentOver.BallsInOver != Balls / CurrentOver.BallsInOver)
            over.Clear();
        Take(runs, balls, wickets);
        Changed.Raise();
        return true;
    }

    private bool Follows(int runs, int balls, int wickets) =>
        balls >= Balls && balls <= length && wickets >= Wickets && wickets <= Matchscore.WicketsOfAnInnings
        && runs >= Runs && runs - Runs <= MostRunsOfABall * (balls - Balls + 1);

    private void Take(int runs, int balls, int wickets)
    {
        // What came while balls were missed is spread evenly over them.
        for (var ball = Balls + 1; ball < balls; ball++)
            runsAfter[ball] = Runs + ((runs - Runs) * (ball - Balls) / (balls - Balls));
        runsAfter[balls] = runs;
        (Runs, Balls, Wickets) = (runs, balls, wickets);
    }
}
