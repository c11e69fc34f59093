using Game.Match;
using Game.Presentation.CutScenes;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

/// <summary>Says when everything may be put back after a ball: behind a wipe when it was an ordinary one, else at once.</summary>
internal sealed class BallEnding
{
    private const float TransitionSpeed = 1.5f;

    /// <summary>Seconds after the hit in which a press is still meant for the delivery.</summary>
    private const float HitIsSeenFor = 0.7f;

    /// <summary>A wipe that was broken off never tells of its half way; the next ball comes all the same.</summary>
    private const float LongestTransition = 5;

    private readonly ballphysicsScript ball;
    private readonly Action onHalfWay;

    /// <summary>No ball has ended yet.</summary>
    private bool gameStarted = true;

    /// <summary>The end of this ball is not under way yet.</summary>
    private bool DoResetOnce = true;
    private bool resetIsDue;
    private double endsBy;

    public BallEnding(ballphysicsScript ball) => (this.ball, onHalfWay) = (ball, TransitionHalfComplete);

    public bool IsUnderWay => !DoResetOnce;

    public bool IsSettled =>
        DoResetOnce && Engine is { currOutState: CEI_OUTSTATE.NOTOUT, isNoBall: false, isReplayOn: false }
        && (ball.IsIn(CEI_GAMESTATE.BALLRELEASE) ? Engine.mWicketKeeperScript.HasSeenDotBall : IsSettledInField);

    private CoreEngineInterfaceScript Engine => ball.Engine;

    private TimeLineManager Timelines => Engine._TimeLineManager;

    private bool IsSettledInField =>
        Engine.currGameState is >= CEI_GAMESTATE.INFIELDING and <= CEI_GAMESTATE.BALLWITHWK && Engine.mRunScript.IsOver && !ball.Fielding.ballCanBeCaught
        && (ball.Fielding.disappearRunCancelButton
            || (ball.Fielding is { fielderId: >= 0, fieldingTimeCounter: > HitIsSeenFor } && ball.mBallPathController.ComputerStaysHome));

    private bool IsOrdinary =>
        !gameStarted && !Engine.isReplayOn && Engine.currOutState == CEI_OUTSTATE.NOTOUT && !ball.IsIn(CEI_GAMESTATE.UMPIRE_STATE)
        && !Engine.IsGameRestartAgain && Engine.CEI_GetGamePlayBase()?.mGameResult is null or GameResult.IN_PROGRESS;

    /// <returns>True when there is no wipe to wait for.</returns>
    public bool Begin()
    {
        if (!DoResetOnce)
            return false;
        DoResetOnce = false;
        if (IsOrdinary)
        {
            ShowTransition();
            return false;
        }
        (gameStarted, resetIsDue) = (false, true);
        return true;
    }

    /// <summary>True once for each ball. A pause may fall on the half way of the wipe; the reset then waits for the game to go on.</summary>
    public bool TakeReset()
    {
        if (!DoResetOnce && !resetIsDue && Clocks.Match.Now > endsBy)
            TransitionHalfComplete();
        if (!resetIsDue || Engine.isPaused)
            return false;
        (resetIsDue, DoResetOnce) = (false, true);
        return true;
    }

    private void ShowTransition()
    {
        endsBy = Clocks.Match.Now + LongestTransition;
        Timelines.RegisterAnimHalfComplete(onHalfWay);
        Timelines.PlayAnimation(TimelineType.eTransition, TransitionSpeed);
    }

    private void TransitionHalfComplete()
    {
        Timelines.UnRegisterAnimHalfComplete(onHalfWay);
        resetIsDue = true;
    }
}
