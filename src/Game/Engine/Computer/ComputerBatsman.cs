using Game.Match;

namespace Game.Engine;

/// <summary>What the computer's batsman will do with a ball. It is settled before the bowler runs in.</summary>
public readonly record struct Intent(BallResult Result, int Runs, OutThroughResult Out = OutThroughResult.eNone, bool OffersCatch = false)
{
    // In place of runs.
    public const int Missed = -1;
    public const int Dismissed = -3;

    public static readonly Intent Wide = new(BallResult.eWide, Missed);
}

/// <summary>The computer's batsman makes up his mind: hit or miss, out or not, and how well he meets the ball.</summary>
public static class ComputerBatsman
{
    /// <param name="chase">How the innings stands.</param>
    /// <param name="habits">How often he errs.</param>
    /// <param name="runs">What he wants of this ball.</param>
    /// <param name="isCareless">He is so far ahead of the rate that he gives a chance.</param>
    /// <param name="ball">What the ball would do if he missed it.</param>
    /// <param name="mayLoseWicket">The innings can spare a wicket.</param>
    public static Intent Decide(in Chase chase, ComputerHabits habits, int runs, bool isCareless, in BallAtStumps ball, bool mayLoseWicket)
    {
        var hit = new Intent(BallResult.eHit, runs);
        if (isCareless)
        {
            if (RandomSource.Play.Range(0, 100) >= chase.Carelessness.y || !ball.Hits)
                return hit with { OffersCatch = chase.MayLoseWicket };
            return mayLoseWicket ? Beaten(habits, ball) : hit with { Runs = 0 };
        }
        var (missing, skying) = (RandomSource.Play.Range(0f, 100), RandomSource.Play.Range(0f, 100));
        if (missing <= habits.MissesAt(chase.Difficulty))
            return new Intent(BallResult.eMiss, Intent.Missed);
        return skying <= habits.CatchDropPercentage && mayLoseWicket ? hit with { Out = OutThroughResult.eOutThroughCatch, OffersCatch = true } : hit;
    }

    /// <summary>Draws how he meets the ball from the rows for so many runs. What one row leaves open goes to the next.</summary>
    public static BatContact DrawContact(List<BatForceDataForAIBatting> rows, int runs)
    {
        var reached = 0f;
        foreach (var row in rows)
        {
            if (row._Score != runs)
                continue;
            ReadOnlySpan<float> shares =
            [
                row._TooEarlyPercentage, row._EarlyPercentage, row._PerfectPercentage, row._LatePercentage, row._TooLatePercentage,
                row._InSideEdgePercentage, row._OutSideEdgePercentage,
            ];
            var range = reached + row._InSideEdgePercentage + row._OutSideEdgePercentage;
            foreach (var share in shares)
                range += share;
            var draw = RandomSource.Play.Range(0, range);
            for (var band = 0; band < shares.Length; band++)
                if (draw < (reached += shares[band]))
                    return (BatContact)band;
        }
        return BatContact.eEarly;
    }

    /// <summary>At his guard he is beside the stumps: only a batsman who shuffles across can be leg before.</summary>
    private static Intent Beaten(ComputerHabits habits, in BallAtStumps ball)
    {
        var isBefore = RandomSource.Play.Range(0f, 100) < habits.ShufflePercentage;
        return new Intent(BallResult.eMiss, Intent.Dismissed, Dismissals.OfMiss(ball, Dismissals.MayBeLegBefore(ball, isBefore, playsAtIt: true)));
    }
}

/// <summary>How often the computer's batsmen err, in percent of balls, and how far they go for one.</summary>
public sealed class ComputerHabits
{
    public float MissBallPercentage;

    // The same in an easy match, and in a hard one.
    public float MissBallPercentageForEasy;
    public float MissBallPercentageForHard;

    /// <summary>He mishits the ball into the air.</summary>
    public float CatchDropPercentage;

    /// <summary>Of the balls that beat him, to so many he has stepped in front of his stumps.</summary>
    public float ShufflePercentage;

    /// <summary>He steps no further sideways than this; a ball that would need more is a wide.</summary>
    public float mWideBallRang = 0.68f;

    public float MissesAt(GameDifficulty difficulty) => difficulty switch
    {
        GameDifficulty.EASY => MissBallPercentageForEasy,
        GameDifficulty.HARD => MissBallPercentageForHard,
        GameDifficulty.MEDIUM or GameDifficulty.NOT_DEFINED => MissBallPercentage,
    };
}
