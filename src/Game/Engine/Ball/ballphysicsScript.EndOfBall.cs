using Framework.Tweens;
using Game.Match;
using Game.Presentation.CutScenes;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

// Every ball ends here, whoever ends it: behind a wipe when it was an ordinary one, then the next can begin.
public sealed partial class ballphysicsScript
{
    private const float TransitionSpeed = 1.5f;

    /// <summary>Seconds after the hit in which a press is still meant for the delivery.</summary>
    private const float HitIsSeenFor = 0.7f;

    /// <summary>A wipe that was broken off never tells of its half way; the next ball comes all the same.</summary>
    private const float LongestTransition = 5;

    /// <summary>No ball has ended yet.</summary>
    private bool gameStarted = true;

    /// <summary>The end of this ball is not under way yet.</summary>
    private bool DoResetOnce = true;
    private bool resetIsDue;
    private double endsBy;
    private Action onHalfWay = null!;

    /// <summary>Nothing more can come of this ball: who doesn't care to see it fetched and thrown in may end it.</summary>
    public bool IsSettled =>
        DoResetOnce && Engine is { currOutState: CEI_OUTSTATE.NOTOUT, isNoBall: false, isReplayOn: false }
        && (IsIn(CEI_GAMESTATE.BALLRELEASE) ? Keeper.HasSeenDotBall : IsSettledInField);

    private bool IsSettledInField =>
        Engine.currGameState is >= CEI_GAMESTATE.INFIELDING and <= CEI_GAMESTATE.BALLWITHWK && Engine.mRunScript.IsOver && !Fielding.ballCanBeCaught
        && (Fielding.disappearRunCancelButton || (Fielding is { fielderId: >= 0, fieldingTimeCounter: > HitIsSeenFor } && mBallPathController.ComputerStaysHome));

    private TimeLineManager Timelines => Engine._TimeLineManager;

    /// <summary>The ball is over, says whoever notices it; it may be said twice.</summary>
    public void resetBallToWait()
    {
        if (OffersReview())
            OfferReview();
        else
            ResetState();
    }

    /// <summary>Ends the ball for good, also after a review.</summary>
    public void ResetState()
    {
        if (!DoResetOnce)
            return;
        DoResetOnce = false;
        if (IsOrdinaryEnd)
        {
            ShowTransition();
            return;
        }
        gameStarted = false;
        resetIsDue = true;
        ResetWhenDue();
    }

    private bool IsOrdinaryEnd =>
        !gameStarted && !Engine.isReplayOn && Engine.currOutState == CEI_OUTSTATE.NOTOUT && !IsIn(CEI_GAMESTATE.UMPIRE_STATE)
        && !Engine.IsGameRestartAgain && GamePlay?.mGameResult is null or GameResult.IN_PROGRESS;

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

    /// <summary>A pause may fall on the half way of the wipe; the reset then waits for the game to go on.</summary>
    private void ResetWhenDue()
    {
        if (!DoResetOnce && !resetIsDue && Clocks.Match.Now > endsBy)
            TransitionHalfComplete();
        if (!resetIsDue || Engine.isPaused)
            return;
        (resetIsDue, DoResetOnce) = (false, true);
        Engine.batHitBall = Engine.highInAir = false;
        Park();
        if (Engine.gameWon || Engine.bowlerFieldSetting)
        {
            Engine.setCEIGameState(CEI_GAMESTATE.USER_CONTROL_ON);
            Engine.overEnd = false;
        }
        else
        {
            Engine.setCEIGameState(CEI_GAMESTATE.WAITFORSTARTBOWLING);
            ResetBallPhysicsWaitStartBowling();
        }
        resetBall();
        DropWhatWasStillToCome();
        Engine.mCoreBattingScript.resetBatting(true);
        if (mBallPathController.Rules.IsInNets)
            return;
        Fielding.InitFielderPositions();
        Engine.coreCameraScriptRef.resetCameraWait();
    }

    /// <summary>A restart may end the ball in the middle of a hit, an appeal or a celebration.</summary>
    private void DropWhatWasStillToCome()
    {
        Tween.Stop(Object);
        batHitDelay = lbwTriggered = false;
        gameResetTimer = umpireLbwTimer = blowledOutTimer = 0;
        mBallPathController.DropDelivery();
    }

    private void ResetBallPhysicsWaitStartBowling()
    {
        runOut = false;
        doOnceFielderGiveUp = doOnceBallRelease = doOnceBounceOnRope = batCollidedStatusDoOnce = true;
    }
}
