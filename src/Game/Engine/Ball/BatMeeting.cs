using System.Numerics;
using Framework.Tweens;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

/// <summary>The bat meets the ball: it stays on the bat for a tick, then it is on its way.</summary>
internal sealed class BatMeeting(ballphysicsScript ball)
{
    private const float KnockComesAfter = 0.05f;

    /// <summary>After a hit the camera waits this long before it follows the ball.</summary>
    private const float CameraWaits = 0.35f;
    private const float ReplayCameraWaits = 0.5f;

    private bool startCheckForCollision;
    private bool batCollidedStatusDoOnce = true;
    private bool batHitDelay;
    private Vector3 placeBefore;

    /// <summary>The bat is at the ball, and that has yet to be noticed.</summary>
    public bool Touches { get; set; }

    /// <summary>It was noticed, in this delivery.</summary>
    public bool HasMet { get; private set; }

    private CoreEngineInterfaceScript Engine => ball.Engine;

    public void Rearm() => batCollidedStatusDoOnce = true;

    public void ReadyForDelivery() => (batCollidedStatusDoOnce, HasMet) = (true, false);

    /// <summary>From now on the bat can meet the ball.</summary>
    public void ShotBegins() => startCheckForCollision = true;

    public void Drop() => startCheckForCollision = Touches = false;

    /// <summary>A ball that lies on the bat won't be sent off.</summary>
    public void CancelHit() => batHitDelay = false;

    /// <summary>The next sweep begins where the ball is now.</summary>
    public void NotePlace() => placeBefore = ball.Transform.Position;

    /// <summary>Sweeps the ball against the player's swinging bat, after the figures have taken this tick's pose.</summary>
    public void Sweep()
    {
        if (Engine.mCoreBattingScript.GetStrikerBatsman()?.GetComponent<GetBatsmanBoneObj>() is not { } batsman)
            return;
        var bat = Engine.isBatsmanLefty ? batsman._LeftHandCollider : batsman._RightHandCollider;
        if (bat == null || !bat.Sweep(placeBefore, ball.Transform.Position, BallMotion.Radius, out var hit))
            return;
        ball.mBallPathController.CollideWithBat(hit.Within.Y, aIsForReplay: false);
        if (!Touches)
            return;
        ball.Transform.Position = hit.Position;
        ball.mBallPathController.NoteContact(hit.Position);
        Notice();
    }

    public void Notice()
    {
        if (!ball.IsIn(CEI_GAMESTATE.BALLRELEASE) || !startCheckForCollision || !Touches || !batCollidedStatusDoOnce)
            return;
        batCollidedStatusDoOnce = Touches = startCheckForCollision = false;
        HasMet = batHitDelay = true;
        ball.ballRigidBody.Velocity = default;
    }

    public void SendOff()
    {
        if (!batHitDelay)
            return;
        batHitDelay = false;
        if (ball.IsIn(CEI_GAMESTATE.BOWLEDOUT) || ball.IsIn(CEI_GAMESTATE.LBWSTATE))
            return;
        Engine._BallHitTheBatFlag = true;
        ball.trail.IsEmitting = true;
        ball.BallReactionFromBat(false, 0);
        ball.GetComponent<BallTrailColor>()?.OnBatHit(ball.ballRigidBody.Velocity.Length());
        Tween.Call(ball.Object, KnockComesAfter, ball.mBallPathController, static path => BallSounds.Knock(path.IsEdge, path.GetShotName_Replay()), Clocks.Match);
        if (Engine.isReplayOn)
            Tween.Call(ball.Object, ReplayCameraWaits, Engine.coreCameraScriptRef, static cameras => cameras.AimReplayAtBall(), Clocks.Match);
        else
            Tween.Call(ball.Object, CameraWaits, this, static meeting => meeting.ShowHitBall(), Clocks.Match);
        Clocks.Match.Scale = 1;
    }

    private void ShowHitBall()
    {
        var place = ball.Transform.Position;
        Engine.coreCameraScriptRef.triggerfollowCamStatus(place.X, place.Y, place.Z);
    }
}
