using System.Numerics;

namespace Game.Engine;

// From the bowler's mark to the moment the ball leaves his hand.
public sealed partial class ballphysicsScript
{
    public string currballType = "";

    /// <summary>Where the bowler's front foot came down.</summary>
    public StateForNoBallControl mStateForNoBallControl;

    /// <summary>What the umpire thinks the delivery would have done: right seven times in ten.</summary>
    public bool willhitStumps;

    /// <summary>From −1 to 1: which stump a shy hits, where a catcher tosses the ball. It decides nothing, and a replay has the same.</summary>
    private Vector2 scatter;
    private bool doOnceBallRelease = true;
    private bool executeBallStatus = true;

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
        doonceresetballtowait = false;
        Engine.setCEIGameState(CoreEngineInterfaceScript.CEI_GAMESTATE.BOWLERRUN);
        attachedToWKHand = directHitWicket = resetAfterMiss = directHit = false;
        executeBallStatus = true;
        Engine.coreCameraScriptRef.resetCameraSystem();
        Engine.mCoreBowlingScript.triggerStartBowling();
        mBallPathController.ResetTimingMeter();
        mBallPathController.BowlerRunsIn();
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
        noLbwAppeal = oneSecDelayOn = bodyCollided = padCollided = ballHitBatBeforeLBW = lbwTest = runOut = false;
        batCollidedStatusDoOnce = doOnceBounceOnRope = doOnceFielderGiveUp = doOnceKeeperCam = true;
        isRegretted = false;
        gameResetTimer = deadFor = 0;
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
        scatter = new Vector2(World.Current.ShowRandom.Range(-1f, 1), World.Current.ShowRandom.Range(-1f, 1));
    }

    private void executeThrowBall()
    {
        _fieldingOn = false;
        throwOn = false;
        resetBall();
        Transform.Rotation = Quaternion.Identity;
        Carry(Engine.mCoreBowlingScript.handPos);
        placeBefore = Transform.Position;
        mBallPathController.ThrowBall();
        GetComponent<BallTrailColor>()?.ResetColor();
        trail.IsEmitting = true;
    }

    /// <summary>Puts the ball and the stumps back as they are before a ball is bowled.</summary>
    private void resetBall()
    {
        Transform.SetParent(null);
        ballRigidBody.IsKinematic = true;
        ballRigidBody.Velocity = default;
        startCheckForCollision = batCollidedStatus = changeStateOn = false;
        setUpPosBool = true;
        Engine.mCoreBallModule.resetOutStatus();
        Stumps?.resetWickets();
    }
}
