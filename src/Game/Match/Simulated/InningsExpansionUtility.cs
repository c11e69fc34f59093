namespace Game.Match;

/// <summary>Makes the balls of an innings of which only the totals are known.</summary>
public static class InningsExpansionUtility
{
    private const int Wicket = -1;
    private const int Six = 6;
    private const int BoosterPercent = 20;

    /// <summary>How often, in percent, a ball that scores brings so many runs.</summary>
    private static readonly (int Runs, int Percent)[] ScoringBalls = [(1, 20), (2, 30), (4, 40), (6, 10)];
    private static readonly int[] BonusRuns = [0, 1, 2, 4, 6];
    private static readonly eBoosterType[] Boosters = [eBoosterType.DOUBLE_SCORE, eBoosterType.BONUS_BALL, eBoosterType.FREE_HIT];

    /// <summary>Spreads runs, wickets and boosters over the balls by chance. The balls add up to the totals.</summary>
    public static void DistributeRunsPerBalls(Action<PlayerRunList> callBack, int balls, int runs, int wickets, int allowedBoosters)
    {
        wickets = Math.Min(wickets, balls);
        var innings = ExpandInnings(balls - wickets, runs, allowedBoosters);
        for (var wicket = 0; wicket < wickets; wicket++)
            innings.Add(new Ball(Wicket));
        RandomSource.Play.Shuffle(innings);
        if (wickets >= Matchscore.WicketsOfAnInnings)
            EndOnWicket(innings);
        callBack(new PlayerRunList(innings.ConvertAll(ball => ball.Runs), innings.ConvertAll(ball => ball.Boosters)));
    }

    private static List<Ball> ExpandInnings(int balls, int runs, int boosters)
    {
        // At more than a six a ball the boosters are needed for the rest, and none is left to chance.
        var isBeyondSixes = runs > Six * balls;
        var innings = new List<Ball>();
        for (var left = balls; left > 0; left--)
        {
            var ball = new Ball(runs > 0 ? Draw(runs, left) : 0);
            if (runs > 0 && boosters > 0 && !isBeyondSixes && RandomSource.Play.Range(0, 100) < BoosterPercent)
                BoostByChance(ball, runs);
            innings.Add(ball);
            runs -= ball.Runs.Sum();
            boosters -= ball.IsPlain ? 0 : 1;
        }
        PlaceTheRest(innings, runs, boosters);
        return innings;
    }

    // The more runs each ball has to bring, the less is left to chance.
    private static int Draw(int runs, int balls)
    {
        if (runs >= 5 * balls && runs >= 6)
            return 6;
        if (runs >= 3 * balls && runs >= 4)
            return 4;
        var possible = ScoringBalls.Count(kind => kind.Runs <= runs);
        var chance = RandomSource.Play.Range(0, ScoringBalls[..possible].Sum(kind => kind.Percent));
        return ScoringBalls[..possible].First(kind => (chance -= kind.Percent) < 0).Runs;
    }

    // A booster that brings runs comes only while there is room for two sixes.
    private static void BoostByChance(Ball ball, int runsLeft)
    {
        switch (RandomSource.Play.Pick(Boosters))
        {
            case eBoosterType.FREE_HIT:
                ball.Boosters[0] = eBoosterType.FREE_HIT;
                break;
            case eBoosterType.BONUS_BALL when runsLeft >= 2 * Six:
                ball.AddBonus(RandomSource.Play.Pick(BonusRuns));
                break;
            case eBoosterType.DOUBLE_SCORE when runsLeft >= 2 * Six:
                ball.Double();
                break;
        }
    }

    // What the draws left over goes to the lower balls, then to boosters, and at last run by run to all, as overthrows do.
    private static void PlaceTheRest(List<Ball> innings, int runs, int boosters)
    {
        foreach (var ball in innings.Where(ball => ball.Boosters[0] != eBoosterType.DOUBLE_SCORE))
        {
            var more = Math.Min(runs, Six - ball.Run);
            ball.Run += more;
            runs -= more;
        }
        foreach (var ball in innings.Where(ball => ball.IsPlain).Take(boosters).TakeWhile(_ => runs > 0))
        {
            if (runs >= Six)
                ball.Double();
            else
                ball.AddBonus(runs);
            runs -= Six;
        }
        for (var run = 0; run < runs && innings.Count > 0; run++)
            innings[run % innings.Count].Run++;
    }

    private static void EndOnWicket(List<Ball> innings)
    {
        var wicket = innings.FindLastIndex(ball => ball.Run == Wicket);
        (innings[wicket], innings[^1]) = (innings[^1], innings[wicket]);
    }

    private sealed class Ball(int run)
    {
        public List<int> Runs { get; } = [run];

        public List<eBoosterType> Boosters { get; } = [eBoosterType.NONE];

        public bool IsPlain => Boosters[0] == eBoosterType.NONE;

        public int Run
        {
            get => Runs[^1];
            set => Runs[^1] = value;
        }

        public void Double()
        {
            Run *= 2;
            Boosters[0] = eBoosterType.DOUBLE_SCORE;
        }

        // The bonus ball comes before the ball itself.
        public void AddBonus(int bonus)
        {
            Runs.Insert(0, bonus);
            Boosters.Insert(0, eBoosterType.BONUS_BALL);
        }
    }
}
