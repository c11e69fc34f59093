using Framework;

namespace Game.Match;

/// <summary>Makes the balls of an innings of which only the totals are known.</summary>
public static class InningsExpansionUtility
{
    private const int Wicket = -1;
    private const int MostOffABall = 6;
    private const int WicketsOfAnInnings = 10;

    /// <summary>How often, in percent, a ball that scores brings so many runs.</summary>
    private static readonly (int Runs, int Percent)[] ScoringBalls = [(1, 20), (2, 30), (4, 40), (6, 10)];

    /// <summary>Spreads runs, wickets and boosters over the balls by chance. The balls add up to the totals.</summary>
    public static void DistributeRunsPerBalls(Action<PlayerRunList> callBack, int balls, int runs, int wickets, int allowedBoosters)
    {
        var innings = new List<Ball>(balls);
        for (var ball = 0; ball < balls - wickets; ball++)
        {
            innings.Add(new Ball(runs > 0 ? Draw(runs, balls - wickets - ball) : 0));
            runs -= innings[^1].Run;
        }
        allowedBoosters = PlaceTheRest(innings, runs, allowedBoosters);
        SprinkleBoosters(innings, allowedBoosters);
        for (var wicket = 0; wicket < Math.Min(wickets, balls); wicket++)
            innings.Add(new Ball(Wicket));
        RandomSource.Play.Shuffle(innings);
        if (wickets >= WicketsOfAnInnings)
            EndOnWicket(innings);
        callBack(new PlayerRunList(innings.ConvertAll(ball => ball.Runs), innings.ConvertAll(ball => ball.Boosters)));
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

    // What the draws left over goes to the lower balls, and then to bonus balls. Answers the boosters still allowed.
    private static int PlaceTheRest(List<Ball> innings, int runs, int boosters)
    {
        foreach (var ball in innings)
        {
            var more = Math.Min(runs, MostOffABall - ball.Run);
            ball.Run += more;
            runs -= more;
        }
        foreach (var ball in innings.Take(boosters))
        {
            if (runs <= 0)
                break;
            ball.AddBonus(Math.Min(runs, MostOffABall));
            runs -= MostOffABall;
            boosters--;
        }
        return boosters;
    }

    // Of the others, a free hit shows without changing the runs, and a double score shows where they are even.
    private static void SprinkleBoosters(List<Ball> innings, int boosters)
    {
        foreach (var ball in innings)
        {
            if (boosters == 0)
                return;
            if (ball.Run == 0 || ball.Boosters[0] != eBoosterType.NONE || RandomSource.Play.Range(0, 10) < 8)
                continue;
            ball.Boosters[0] = int.IsEvenInteger(ball.Run) && RandomSource.Play.Range(0, 2) == 0 ? eBoosterType.DOUBLE_SCORE : eBoosterType.FREE_HIT;
            boosters--;
        }
    }

    private static void EndOnWicket(List<Ball> innings)
    {
        var wicket = innings.FindLastIndex(ball => ball.Run == Wicket);
        if (wicket >= 0)
            (innings[wicket], innings[^1]) = (innings[^1], innings[wicket]);
    }

    private sealed class Ball(int run)
    {
        public List<int> Runs { get; } = [run];

        public List<eBoosterType> Boosters { get; } = [eBoosterType.NONE];

        public int Run
        {
            get => Runs[^1];
            set => Runs[^1] = value;
        }

        // The bonus ball comes before the ball itself.
        public void AddBonus(int bonus)
        {
            Runs.Insert(0, bonus);
            Boosters.Insert(0, eBoosterType.BONUS_BALL);
        }
    }
}
