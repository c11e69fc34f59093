using Game.Match;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Tests.Modes;

/// <summary>Watches a match from the boundary: counts what the engine made of each ball, and holds the card against it.</summary>
internal sealed class BoundaryScorer
{
    private readonly ModelMatch game;
    private GamePlayBase? innings;
    private (int Runs, int Wickets, int Balls) count, beforeLastBall;

    /// <summary>The ball in play as it stood in the last tick.</summary>
    private (int Runs, int Wickets, int Balls)? live;

    public BoundaryScorer(ModelMatch game)
    {
        this.game = game;
        GamePlayBase.RegisterReviveTriggeredCallBack(() => count = beforeLastBall);
    }

    public int BallsSeen { get; private set; }

    /// <summary>After every tick.</summary>
    public void Look()
    {
        if (game.Playing is not { mGameLoading: false } now)
            return;
        if (innings != now)
            (innings, count, live) = (now, now.pCurrMatchData is LegendaryModeMatchData story ? (story._MatchStartScore, story._WicketGone, story._BallsPlayed) : default, null);
        if (game.Engine.ballPhysicsScriptRef.PhaseThatTimedOut is { } phase)
            throw new InvalidOperationException($"Nobody ended the ball after {game.Score.Overs} overs: it stayed in {phase}");
        if (now.mCurrGamePlayState is GamePlayState.STATE_IN_CORE_LOOP or GamePlayState.STATE_THIRD_UMPIRE_DISPLAY)
        {
            live = Ball(isReferred: now.mCurrGamePlayState == GamePlayState.STATE_THIRD_UMPIRE_DISPLAY);
            return;
        }
        if (live is not { } ball)
            return;
        beforeLastBall = count;
        (live, count) = (null, (count.Runs + ball.Runs, count.Wickets + ball.Wickets, count.Balls + ball.Balls));
        BallsSeen++;
        if (count != (game.Score.mRun, game.Score.mWicket, game.Score.mBall))
            throw new InvalidOperationException($"The card says {game.Score.mRun}/{game.Score.mWicket} off {game.Score.mBall}, the engine {count}");
    }

    private (int Runs, int Wickets, int Balls) Ball(bool isReferred)
    {
        var engine = game.Engine;
        if (engine.isDeadBall)
            return default;
        var isExtra = engine.isNoBall || engine.currRunState == CEI_RUNSTATE.RUNSTATE_WIDE;
        var runs = engine.currRunState switch { CEI_RUNSTATE.FOURRUNS => 4, CEI_RUNSTATE.SIXRUNS => 6, _ => engine.getThisBallRuns() };
        var isOut = engine.currOutState != CEI_OUTSTATE.NOTOUT || (isReferred && engine.mThirdUmpireDecisionOut);
        return (runs + (isExtra ? 1 : 0), isOut ? 1 : 0, isExtra ? 0 : 1);
    }
}
