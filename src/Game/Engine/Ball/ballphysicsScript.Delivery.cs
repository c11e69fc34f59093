using System.Numerics;
using Framework.Tweens;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

// The round of a delivery: the run-up, the release, and everything put back at its end.
public sealed partial class ballphysicsScript
{
    public string currballType = "";

    /// <summary>Where the bowler's front foot came down.</summary>
    public StateForNoBallControl mStateForNoBallControl;

    private bool doOnceBallRelease = true;
    private bool executeBallStatus = true;

    /// <summary>Nothing more can come of this ball: who doesn't care to see it fetched and thrown in may end it.</summary>
    public bool IsSettled => ending.IsSettled;

    /// <summary>Where a ball of this innings stayed until it had to be ended for it. That is always a fault.</summary>
    public CEI_GAMESTATE? PhaseThatTimedOut => phases.TimedOut;

    /// <summary>From −1 to 1: which stump a shy hits, where a catcher tosses the ball. It decides nothing, and a replay has the same.</summary>
    internal Vector2 Scatter { get; private set; }

    private wicketScript? Stumps => field ??= World.Current.Scenes.FindFirst<wicketScript>(includeInactive: true);

    public void setBallThrowType(string ballType)
    {
        currballType = ballType;
        Engine.mCoreBowlingScript.currBallType = ballType;
    }

    /// <summary>Starts a delivery: the bowler runs in.</summary>
    public void setStartBowlingStatus(bool status)
    {
        if (!status)
            return;
        phases.Rearm();
        Engine.setCEIGameState(CEI_GAMESTATE.BOWLERRUN);
        thrown.Forget();
        (resetAfterMiss, executeBallStatus) = (false, true);
        Engine.coreCameraScriptRef.resetCameraSystem();
        Engine.mCoreBowlingScript.triggerStartBowling();
        mBallPathController.ResetTimingMeter();
        mBallPathController.BowlerRunsIn();
    }

    /// <summary>The ball is dead, and the umpire has this to signal.</summary>
    public void CallUmpire(CEI_UMPIRE_GAMESTATES verdict)
    {
        Engine.setCEIGameState(CEI_GAMESTATE.UMPIRE_STATE);
        Engine.umpireInternalState = verdict;
    }

    /// <summary>The ball is over, says whoever notices it; it may be said twice.</summary>
    public void resetBallToWait()
    {
        if (!appeal.OfferReview())
            ResetState();
    }

    /// <summary>Ends the ball for good, also after a review.</summary>
    public void ResetState()
    {
        if (ending.Begin())
            ResetWhenDue();
    }

    /// <summary>The ball is over, and if it was a replay, so is that.</summary>
    internal void EndWithReplay()
    {
        resetBallToWait();
        Engine.isReplayOn = false;
    }

    private void WaitForNextBall()
    {
        if (!Engine._TimeLineManager._IsInGameCinematic)
            Park();
        boundary.Rearm();
        bat.Rearm();
        _fieldingOn = false;
    }

    /// <summary>The ball goes with the bowling hand; the first tick clears what the last delivery left.</summary>
    private void RunIn()
    {
        HideTrail();
        if (doOnceBallRelease)
        {
            ReadyForDelivery();
            doOnceBallRelease = false;
        }
        StayInHand();
    }

    private void StayInHand()
    {
        if (Engine.mCoreBowlingScript.BowlingHand is { } hand)
            PutInto(hand.Object);
        else
            Carry(Engine.mCoreBowlingScript.handPos);
    }

    private void ReadyForDelivery()
    {
        noLbwAppeal = oneSecDelayOn = bodyCollided = lbwTest = runOut = isRegretted = false;
        bat.ReadyForDelivery();
        appeal.ReadyForDelivery();
        thrown.ReadyForDelivery();
        phases.ReadyForDelivery();
        boundary.Rearm();
        ballRigidBody.Gravity = BallMotion.Gravity;
        ballRigidBody.Damping = Engine.dampFactor;
        World.Current.Scenes.FindAll(ballRigidBody.Nets);
    }

    private void Release()
    {
        if (!doOnceBallRelease)
        {
            if (!Engine.isReplayOn)
                DrawLuck();
            doOnceBallRelease = true;
        }
        if (!executeBallStatus)
        {
            if (mStateForNoBallControl == StateForNoBallControl.eEarly)
                StayInHand();
            return;
        }
        if (!Engine.mCoreBowlingScript.throwActionStatus)
        {
            StayInHand();
            return;
        }
        executeBallStatus = false;
        executeThrowBall();
    }

    private void DrawLuck()
    {
        var hits = mBallPathController.CheckForBowledOutPossibility();
        willhitStumps = RandomSource.Play.Range(0, 10) < 7 ? hits : !hits;
        Scatter = new Vector2(World.Current.ShowRandom.Range(-1f, 1), World.Current.ShowRandom.Range(-1f, 1));
    }

    private void executeThrowBall()
    {
        _fieldingOn = false;
        thrown.Drop();
        resetBall();
        Transform.Rotation = Quaternion.Identity;
        Carry(Engine.mCoreBowlingScript.handPos);
        bat.NotePlace();
        mBallPathController.ThrowBall();
        GetComponent<BallTrailColor>()?.ResetColor();
        trail.IsEmitting = true;
    }

    /// <summary>Puts the ball and the stumps back as they are before a ball is bowled.</summary>
    private void resetBall()
    {
        Transform.SetParent(null);
        Hold();
        bat.Drop();
        boundary.Drop();
        caught.Rearm();
        Engine.mCoreBallModule.resetOutStatus();
        Stumps?.resetWickets();
    }

    private void ResetWhenDue()
    {
        if (!ending.TakeReset())
            return;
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
        bat.CancelHit();
        appeal.Drop();
        phases.Drop();
        thrown.StopCounting();
        mBallPathController.DropDelivery();
    }

    private void ResetBallPhysicsWaitStartBowling()
    {
        (runOut, doOnceBallRelease) = (false, true);
        boundary.Rearm();
        bat.Rearm();
    }
}
