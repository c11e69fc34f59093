/*
 * Turns a requested stretch into a number of balls and plays them in a loop: each ball is drawn at
 * random, written into the engine's fields and scored from there by the match rules. Between balls
 * the next batsman comes in and, after a complete over, another bowler; the loop ends early when
 * the innings does. The rules then finish the last ball through DoStuff. The global simulation
 * flag must be up all the while, because the rules look at it to skip their own scoring on entry,
 * the revive and the cut-scenes.
 */
using Game.Engine;
using Game.Match;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Modes;

/// <summary>
/// Plays a stretch of the innings at once, with nothing to see. Each ball is left in the engine as a played one would
/// be, and goes through the same scoring and rules.
/// </summary>
public static class SimulatorUtility
{
    /// <summary>Of the balls of auto-play, as long as the innings can spare a wicket.</summary>
    internal const int WicketPercent = 10;

    /// <summary>
    /// Lies outside the possible runs, so that one number can carry either. Math.Max(0, runs) turns
    /// it into no runs wherever an index or a score is needed.
    /// </summary>
    private const int Wicket = -1;
    private const int Quarters = 4;

    /// <summary>
    /// The index is the number of runs, so the order matters, and the length sets the most that a
    /// ball can bring.
    /// </summary>
    private static readonly CEI_RUNSTATE[] RunStates =
    [
        CEI_RUNSTATE.NORUN, CEI_RUNSTATE.ONERUN, CEI_RUNSTATE.TWORUNS, CEI_RUNSTATE.THREERUNS,
        CEI_RUNSTATE.FOURRUNS, CEI_RUNSTATE.FIVERUNSRUNNING, CEI_RUNSTATE.SIXRUNS,
    ];

    private static readonly CEI_OUTSTATE[] Dismissals = [CEI_OUTSTATE.LBWOUT, CEI_OUTSTATE.OUTBOWLED, CEI_OUTSTATE.OUTCATCH];

    public enum eSimulationType
    {
        NONE,
        ONE_OVER,
        THREE_OVER,
        FIVE_OVERS,
        TEN_OVERS,
        FULL_INNINGS,
        CUSTOM_OVERS,
    }

    /// <summary>Simulates to the end of an over. The callback always comes, also when there was nothing to simulate.</summary>
    public static void SimulateMatch(Action? callback, eSimulationType simulateType, GamePlayBase gamePlayBase, int customOvers = 0)
    {
        var balls = BallsOf(simulateType, customOvers, gamePlayBase.mScoreCard.mScore.mBall, gamePlayBase.pCurrMatchData._BallsToPlay);
        if (balls > 0 && gamePlayBase is GamePlayFullMatch { IsBetweenBallsOrBowling: true } match)
        {
            StaticGameData.bSimulationState = true;
            // If a ball throws, the flag still comes down. Left up, it would make the rules' Entry
            // return without scoring the balls played later.
            try
            {
                SimulateNow(balls, match);
            }
            finally
            {
                StaticGameData.bSimulationState = false;
            }
        }
        callback?.Invoke();
    }

    /// <summary>An over that has begun counts as the first of those asked for.</summary>
    public static int BallsOf(eSimulationType type, int customOvers, int ballsBowled, int ballsOfInnings)
    {
        // A full innings asks for as many overs as it has balls, which is more than enough; the
        // clamp below cuts it to the balls that are left. The same cap keeps a huge custom number
        // from overflowing when multiplied.
        var overs = type switch
        {
            eSimulationType.ONE_OVER => 1,
            eSimulationType.THREE_OVER => 3,
            eSimulationType.FIVE_OVERS => 5,
            eSimulationType.TEN_OVERS => 10,
            eSimulationType.FULL_INNINGS => ballsOfInnings,
            eSimulationType.CUSTOM_OVERS => Math.Min(customOvers, ballsOfInnings),
            _ => 0,
        };
        // With six balls to an over, three overs asked for after 14 of 120 balls give 18 - 2 = 16,
        // which ends the stretch at ball 30. The inner Math.Max keeps the upper bound from falling
        // below zero, where Clamp would throw.
        return Math.Clamp((overs * CurrentOver.BallsInOver) - (ballsBowled % CurrentOver.BallsInOver), 0, Math.Max(0, ballsOfInnings - ballsBowled));
    }

    /// <summary>Whether another wicket may fall: each quarter of the innings has its limit.</summary>
    public static bool CheckAndBalanceAIWickets(Matchscore score, int ballsOfInnings, AIWicketLostDistribution limits)
    {
        ReadOnlySpan<int> most =
        [
            limits._NumOfAIWicketsInFirstQuarter, limits._NumOfAIWicketsInSecondQuarter,
            limits._NumOfAIWicketsInThirdQuarter, limits._NumOfAIWicketsInFourthQuarter,
        ];
        // With 120 balls the quarters end at 30, 60, 90 and 120, and ball 30 still belongs to the
        // first. The limits are compared with all wickets of the innings so far, so each is a
        // running total.
        for (var quarter = 0; quarter < Quarters; quarter++)
            if ((quarter + 1) * (ballsOfInnings / Quarters) >= score.mBall)
                return score.mWicket < most[quarter];
        // Reached only by the balls that the division leaves over: of 122, the last two have no
        // limit.
        return true;
    }

    private static void SimulateNow(int balls, GamePlayFullMatch match)
    {
        var engine = match.pGameManagerRef.mCoreEngineRef;
        BreakOffBall(match, engine);
        // Entry returns at once while the flag is up, so this scores nothing; the loop below
        // drives the rules instead.
        match.ChangeState(GamePlayState.STATE_APPLY_GAME_RULE);
        var rules = match.Rules;
        for (var left = balls - 1; left >= 0; left--)
        {
            // The player takes over with the batsmen that he sees: no stretch ends on a wicket.
            var runs = GetThisBallRuns(match);
            LeaveInEngine(engine, match, left == 0 ? Math.Max(0, runs) : runs);
            rules.ScoreBall();
            if (rules.pGameResult != GameResult.IN_PROGRESS)
                break;
            // Does nothing without a wicket. It has to come before the next ball, which is scored
            // for whoever is on strike.
            rules.LoadNextBatsman();
            // After the last ball of the stretch no bowler is chosen here; that is left to what
            // follows DoStuff.
            if (left > 0 && match.mScoreCard.mScore.GetCurrentOver().IsComplete)
                SetUniqueBowlerIndex(match);
        }
        // Clears the last result out of the engine without scoring it. The verdict that DoStuff
        // works from has been reached already.
        LeaveInEngine(engine, match, runs: 0);
        rules.DoStuff();
    }

    private static void BreakOffBall(GamePlayBase match, CoreEngineInterfaceScript engine)
    {
        if (match.pCurrGamePlayState != GamePlayState.STATE_IN_CORE_LOOP)
            return;
        engine.IsGameRestartAgain = true;
        engine.ballPhysicsScriptRef.ResetState();
        // A dead-ball mark left standing would make the rules' Entry drop a later ball unscored.
        engine.IsGameRestartAgain = engine.isDeadBall = false;
    }

    private static int GetThisBallRuns(GamePlayBase match)
    {
        // Draws of 0 to 9 try for a wicket. When a free hit is due or the quarter's limit is
        // reached, the ball brings no runs instead of being drawn again.
        if (RandomSource.Play.Range(0, 100) < WicketPercent)
        {
            if (match.mScoreCard.mScore.IsFreeHitDue)
                return 0;
            var limits = StaticGameData.Instance.GetBattingShotOutputHolderObj()._AIWicketLostDistribution;
            return CheckAndBalanceAIWickets(match.mScoreCard.mScore, match.pCurrMatchData._BallsToPlay, limits) ? Wicket : 0;
        }
        var path = match.pGameManagerRef._RefBallPathController!;
        return Math.Clamp(path.GetFinalRun(path.GetRequireRunRateForAI(), true), 0, RunStates.Length - 1);
    }

    /// <summary>
    /// Sets the whole result each time, so nothing of the ball before shows through. The out state
    /// comes first, because the lbw, catch and bat flags are derived from it.
    /// </summary>
    private static void LeaveInEngine(CoreEngineInterfaceScript engine, GamePlayBase match, int runs)
    {
        engine.CEI_setNoBallStatus(false);
        engine.CEI_SetFreeHitStatus(false);
        engine.currRunState = RunStates[Math.Max(0, runs)];
        engine.setThisBallRuns(Math.Max(0, runs));
        engine.currOutState = runs == Wicket ? RandomSource.Play.Pick(Dismissals) : CEI_OUTSTATE.NOTOUT;
        engine.lbwOut = engine.currOutState == CEI_OUTSTATE.LBWOUT;
        engine.catchOut = engine.currOutState == CEI_OUTSTATE.OUTCATCH;
        // A catch has touched the bat though it brings no runs; a batsman bowled or lbw has not.
        engine._BallHitTheBatFlag = runs > 0 || engine.catchOut;
        engine.IsBatsmanCrossed = engine.ballPhysicsScriptRef.runOut = false;
        if (engine.catchOut)
            engine.fielderId = RandomSource.Play.Range(0, match.mBowlingTeam.GetCricketerList().Length);
    }

    private static void SetUniqueBowlerIndex(GamePlayBase match)
    {
        match._SelectedBowlerIndex = BowlerChoice.InTurn(match.mBowlingLineup, last: match.mBowlingLineup._CurrBowlerIndex);
        match.LoadNextBowlerByPlayer(match._SelectedBowlerIndex);
    }
}
