using Framework.Tweens;
using Game.Fielding;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

/// <summary>While the player bowls, the computer's batsmen press the buttons that he would have.</summary>
internal sealed class ComputerRunning(MatchSituation match)
{
    // Seconds until the ball is back, less those that the batsmen take to decide.
    private const float EnoughForOne = 2.9f;
    private const float EnoughForTwo = 5.9f;
    private const float TooLongToTell = 10;
    private const float NobodyNear = 99;

    private const float Deep = 45;

    private readonly CoreEngineInterfaceScript engine = match.Engine;

    private int runsStarted;
    private bool isInAir;

    /// <summary>The runs that they go for: first what the shot was meant for, then what there is time for.</summary>
    public int Runs { get; private set; }

    public bool StaysHome { get; private set; }

    private int RunsAtAnyRisk => engine.isNoBall ? 0 : match.Chase.RunsAtAnyRisk;

    // The ball drops what waits on it when it is over.
    private ballphysicsScript Ball => engine.ballPhysicsScriptRef;

    public void Plan(int runs, bool isHitHigh) => (Runs, isInAir, runsStarted, StaysHome) = (runs, isHitHigh, 0, false);

    public void Offer(RunScript.RunButtonType button, BattingShotOutputHolder tuning)
    {
        if (Ball.totalTimeOfBallInField > NobodyNear)
            return;
        if (button == RunScript.RunButtonType.RUN_BUTTON)
            OfferRun(tuning);
        else if (button == RunScript.RunButtonType.DIVE_BUTTON && engine.currGameState is CEI_GAMESTATE.FIELDERTHROWBALL or CEI_GAMESTATE.FIDLERTHROWINPROGRESS)
            Tween.Call(Ball.Object, tuning._AIDiveDelay, engine, static engine => engine.diveButtonCallback(), Clocks.Match);
    }

    private void OfferRun(BattingShotOutputHolder tuning)
    {
        if (runsStarted == 0)
            Runs = Math.Max(RunsIn(Ball.totalTimeOfBallInField -= tuning._AIFirstRunDelay + tuning._AISecondRunDelay), RunsAtAnyRisk);
        StaysHome = Runs == 0;
        if (Runs is not (1 or 2) || runsStarted >= Runs)
            return;
        var delay = runsStarted++ == 0 ? tuning._AIFirstRunDelay : tuning._AISecondRunDelay;
        Tween.Call(Ball.Object, MathF.Max(0, delay), engine, static engine => engine.runButtonCallback(), Clocks.Match);
    }

    private int RunsIn(float seconds)
    {
        var runs = seconds switch
        {
            < EnoughForOne => 0,
            > EnoughForTwo and < TooLongToTell when engine.coreFieldingScriptRef.ballEndPos.Length() > Deep => 2,
            < TooLongToTell => 1,
            _ => Runs,
        };
        var crosses = engine.isSix || engine.isFour || (isInAir && runs != 2);
        isInAir = false;
        return crosses ? 1 : runs;
    }
}
