using Game.Match;

namespace Game.Engine;

/// <summary>How the computer's innings stands, and what that asks of its batsmen.</summary>
public readonly record struct Chase(BattingShotOutputHolder Tuning, GameDifficulty Difficulty, int BallsToPlay)
{
    /// <summary>For a length of match that the tuning doesn't know.</summary>
    private const int AnyTarget = 100;

    /// <summary>The computer never runs a third.</summary>
    private const int MostRunsOfHit = 2;

    public Inning Innings { get; init; } = Inning.FIRST;

    /// <summary>What the other side has set.</summary>
    public int Target { get; init; }

    public int Runs { get; init; }

    public int Balls { get; init; }

    public int Wickets { get; init; }

    public int BallsLeft => Overs * CurrentOver.BallsInOver - Balls;

    /// <summary>How far ahead of the rate the computer must be to be careless (x), and how often a straight ball then gets it out (y).</summary>
    public CoustomVector Carelessness => Tuning._AIWicketRelatedPatch.WicketPatchDetails[(int)(Difficulty == GameDifficulty.NOT_DEFINED ? GameDifficulty.EASY : Difficulty)];

    /// <summary>Each quarter of the innings has its most wickets, so that the computer neither collapses nor bats through.</summary>
    public bool MayLoseWicket
    {
        get
        {
            var (most, quarter) = (Tuning._AIWicketLostDistribution, BallsToPlay / 4);
            return Wickets < (Balls < quarter ? most._NumOfAIWicketsInFirstQuarter
                : Balls < 2 * quarter ? most._NumOfAIWicketsInSecondQuarter
                : Balls < 3 * quarter ? most._NumOfAIWicketsInThirdQuarter
                : Balls < 4 * quarter ? most._NumOfAIWicketsInFourthQuarter
                : int.MaxValue);
        }
    }

    /// <summary>The last over of a chase, or less of a short one: however the side has paced itself, now only the target counts.</summary>
    public bool IsInSightOfTarget => Innings == Inning.SECOND && BallsLeft <= Math.Min(CurrentOver.BallsInOver, BallsToPlay / 4);

    /// <summary>
    /// Off the last ball a run-out costs nothing: batting first they run one whatever happens, and in a chase as many as it
    /// takes to win, or to be level.
    /// </summary>
    public int RunsAtAnyRisk => BallsLeft != 1 ? 0
        : Innings != Inning.SECOND ? 1
        : Target - Runs <= MostRunsOfHit + 1 ? Math.Min(Target - Runs, MostRunsOfHit)
        : 0;

    private int Overs => BallsToPlay / CurrentOver.BallsInOver;

    /// <summary>The score that the computer goes for. Batting first it thinks again before every ball.</summary>
    public int DrawAim() => Innings switch
    {
        Inning.FIRST => ScoresIn(Tuning._AIBatFirstInningTargetScore._AITargetScores) is { } scores ? RandomSource.Play.Pick(scores) : AnyTarget,
        Inning.SECOND when Target < Overs * CurrentOver.BallsInOver => Overs * CurrentOver.BallsInOver,
        Inning.SECOND => ScoresIn(Tuning._AIBatSecondInningTargetScore._AITargetScores) is [var most, ..] ? Math.Min(most, Target) : AnyTarget,
        _ => AnyTarget,
    };

    public float RateNeededFor(int aim) => BallsLeft < 1 ? 0 : (aim - Runs) * 6f / BallsLeft;

    public bool IsAheadOf(float rateNeeded) => Carelessness.x <= (int)((Balls < 1 ? 0 : Runs * 6f / Balls) - rateNeeded);

    /// <summary>The runs that the table wants of a ball at that rate; none where it has no row.</summary>
    public int? RunsAt(float rateNeeded) =>
        Tuning._ListAIBattingForceDataHolder.Find(rateNeeded, static (row, rate) => row._MinRunRate <= rate && rate < row._MaxRunRate)?._Score switch
        {
            1 => RandomSource.Play.Range(0, 101) < 50 ? 1 : 2,
            var runs => runs,
        };

    private int[]? ScoresIn(List<AITargetScoresAsPerOvers> levels)
    {
        foreach (var match in levels.Find((int)Difficulty, static (level, wanted) => level._difficultyAI == wanted)?._targetScore ?? [])
            if (match._overCount == Overs)
                return match._targetScores;
        return null;
    }
}
