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

    /// <summary>Wides and bonus balls among them: a peer who repeats himself can't keep this game busy.</summary>
    private const int MostDeliveriesForABall = 4;

    /// <summary>Raised once for each ball, when everything here is up to date.</summary>
    public readonly Signal<RealtimeScoreData> BallIsBowled = new();

    /// <summary>Raised before that, and when the totals were put right without a ball.</summary>
    public readonly Signal Changed = new();

    /// <summary>Whoever knows of him tells here what isn't a ball: a power play, that he left or came back.</summary>
    public readonly Signal<eOpponentBroadCastState> News = new();

    private readonly List<RealtimeScoreData> over = new(2 * CurrentOver.BallsInOver);
    private int deliveries;

    public Pace Pace { get; } = new(length);

    public int Runs => Pace.Runs;

    /// <summary>Those that count.</summary>
    public int Balls => Pace.Balls;

    public int Wickets { get; private set; }

    public bool IsOver => Balls >= length || Wickets >= Matchscore.WicketsOfAnInnings;

    /// <summary>The balls of the over in progress; a complete one stays until the next begins.</summary>
    public IReadOnlyList<RealtimeScoreData> Over => over;

    public RaceInnings ForResult => new(Runs, IsOver);

    /// <returns>False when no innings can go on like that: the ball is ignored.</returns>
    public bool Add(RealtimeScoreData ball)
    {
        if (IsOver || deliveries >= MostDeliveriesForABall * length || !Follows(ball.totalRun, ball.totalBall, ball.totalWicket))
            return false;
        deliveries++;
        if (over is [.., { overEnd: true }])
            over.Clear();
        over.Add(ball);
        Reach(ball.totalRun, ball.totalBall, ball.totalWicket);
        BallIsBowled.Raise(ball);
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
        Reach(runs, balls, wickets);
        return true;
    }

    private bool Follows(int runs, int balls, int wickets) =>
        balls >= Balls && balls <= length && wickets >= Wickets && wickets <= Matchscore.WicketsOfAnInnings
        && runs >= Runs && runs - Runs <= MostRunsOfABall * (balls - Balls + 1);

    private void Reach(int runs, int balls, int wickets)
    {
        Pace.Reach(runs, balls);
        Wickets = wickets;
        Changed.Raise();
    }
}
