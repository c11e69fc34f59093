using System.Numerics;
using Framework.Tweens;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

// The bat meets the ball: one tick later it is on its way.
public sealed partial class ballphysicsScript
{
    /// <summary>After a hit the camera waits this long before it follows the ball.</summary>
    private const float CameraWaits = 0.35f;
    private const float ReplayCameraWaits = 0.5f;
    private const float HighAbove = 10;

    /// <summary>The bat met the ball.</summary>
    public bool batCollidedStatus;

    /// <summary>The bat is in the stretch of its swing that has the most power.</summary>
    public bool _InPowerFrame;

    /// <summary>The shot was played with power.</summary>
    public bool batPowerStatus;

    /// <summary>How hard and which way a live hit went; its replay goes the same way.</summary>
    public Vector3 prevVelocity;
    private Vector3 prevHitPlace;
    private bool startCheckForCollision;
    private bool batCollidedStatusDoOnce = true;
    private bool batHitDelay;

    /// <summary>A shot is played: from now on the bat can meet the ball.</summary>
    public void triggerBatHit() => startCheckForCollision = true;

    public void setBatCollision(bool met) => batCollidedStatus = met;

    public bool getBatCollision() => batCollidedStatus;

    public void SetPowerStatus(bool power) => batPowerStatus = power;

    public bool GetPowerStatus() => batPowerStatus;

    /// <summary>The ball stays on the bat until the next tick sends it off.</summary>
    private void NoticeBat()
    {
        if (!IsIn(CEI_GAMESTATE.BALLRELEASE) || !startCheckForCollision || !batCollidedStatus || !batCollidedStatusDoOnce)
            return;
        batCollidedStatusDoOnce = batCollidedStatus = startCheckForCollision = false;
        ballHitBatBeforeLBW = true;
        batHitDelay = true;
        ballRigidBody.Velocity = default;
    }

    private void ReactToBat()
    {
        if (!batHitDelay)
            return;
        batHitDelay = false;
        if (IsIn(CEI_GAMESTATE.BOWLEDOUT) || IsIn(CEI_GAMESTATE.LBWSTATE))
            return;
        Engine._BallHitTheBatFlag = true;
        trail.IsEmitting = true;
        BallReactionFromBat(false, 0);
        GetComponent<BallTrailColor>()?.OnBatHit(ballRigidBody.Velocity.Length());
        Tween.Call(Object, KnockComesAfter, this, static ball => ball.KnockOfBat(), Clocks.Match);
        if (Engine.isReplayOn)
            Tween.Call(Object, ReplayCameraWaits, Engine.coreCameraScriptRef, static cameras => cameras.AimReplayAtBall(), Clocks.Match);
        else
            Tween.Call(Object, CameraWaits, this, static ball => ball.ShowHitBall(), Clocks.Match);
        Clocks.Match.Scale = 1;
    }

    private void ShowHitBall()
    {
        var place = Transform.Position;
        Engine.coreCameraScriptRef.triggerfollowCamStatus(place.X, place.Y, place.Z);
    }

    /// <summary>Sends the ball off the bat, or off again with less force when the fielding side asks for it.</summary>
    /// <param name="aIsForRecalculate">The ball has gone already, but it shall go slower.</param>
    /// <param name="velocityReducePercentage">By so much.</param>
    public void BallReactionFromBat(bool aIsForRecalculate, float velocityReducePercentage)
    {
        if (lbwTriggered || bodyCollided)
            return;
        if (aIsForRecalculate)
            mBallPathController.ReduceAfterHitForce(velocityReducePercentage);
        var hit = Engine.isReplayOn ? prevVelocity : mBallPathController.mFinalForceValue;
        if (Engine.isReplayOn)
            Transform.Position = prevHitPlace;
        LetGo(hit);
        ballDirectionVector = hit.Length() > 1e-5f ? Vector3.Normalize(hit) : default;
        SimulateBallPath();

        Engine.highInAir = hit.Y > HighAbove;
        Engine.batHitBall = true;
        if (!Engine.isReplayOn)
        {
            (prevVelocity, prevHitPlace) = (hit, Transform.Position);
            mBallPathController.SetShotName_Replay();
        }
        _fieldingOn = true;
        Engine.setCEIGameState(CEI_GAMESTATE.INFIELDING);
        HandToFielders(hit);
    }
}
