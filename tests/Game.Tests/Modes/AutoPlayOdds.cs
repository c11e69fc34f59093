using Game.Engine;
using Game.Match;
using Game.Modes;

namespace Game.Tests.Modes;

/// <summary>How likely auto-play is to win a chase: not tried but worked out, from the last ball back to the first.</summary>
internal static class AutoPlayOdds
{
    private const double OfWicket = SimulatorUtility.WicketPercent / 100.0;

    /// <summary>In percent, before the first ball.</summary>
    public static double Of(int overs, int target, GameDifficulty difficulty = GameDifficulty.MEDIUM)
    {
        var chase = new Chase(BattingTuning.BuiltIn, difficulty, overs * CurrentOver.BallsInOver) { Innings = Inning.SECOND, Target = target };
        var aim = chase.DrawAim();
        var odds = new double[target, Matchscore.WicketsOfAnInnings];
        for (var balls = chase.BallsToPlay - 1; balls >= 0; balls--)
        {
            var before = new double[target, Matchscore.WicketsOfAnInnings];
            for (var wickets = 0; wickets < Matchscore.WicketsOfAnInnings; wickets++)
            {
                var afterWicket = MayLoseWicket(chase, balls, wickets) ? wickets + 1 : wickets;
                for (var runs = 0; runs < target; runs++)
                {
                    var drawn = BattingTuning.AutoPlay.RunsAt(Inning.SECOND, (chase with { Runs = runs, Balls = balls }).RateNeededFor(aim));
                    before[runs, wickets] = (1 - OfWicket) * drawn.Average(more => After(runs + more, wickets)) + OfWicket * After(runs, afterWicket);
                }
            }
            odds = before;
        }
        return 100 * odds[0, 0];

        double After(int runs, int wickets) => runs >= target ? 1 : wickets == Matchscore.WicketsOfAnInnings ? 0 : odds[runs, wickets];
    }

    /// <summary>No stretch of auto-play ends on a wicket.</summary>
    private static bool MayLoseWicket(in Chase chase, int balls, int wickets) => balls < chase.BallsToPlay - 1
        && SimulatorUtility.CheckAndBalanceAIWickets(new Matchscore { mBall = balls, mWicket = wickets }, chase.BallsToPlay, chase.Tuning._AIWicketLostDistribution);
}
