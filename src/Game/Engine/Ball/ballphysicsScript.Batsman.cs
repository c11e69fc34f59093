using System.Numerics;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

// What the ball can run into at the batsman's end: bat, body, pad, stumps.
public sealed partial class ballphysicsScript
{
    /// <summary>Past here nobody plays the ball any more.</summary>
    private const float RegretZ = -14.5f;

    private static readonly Vector3 OffPad = new(3, 2, -2);

    /// <summary>The ball hit the batsman's body, so it no longer comes off the bat.</summary>
    public bool bodyCollided = true;
    private bool isRegretted;
    private Vector3 placeBefore;

    /// <summary>Deflects the ball off the batsman's body. A fuller ball keeps lower.</summary>
    public void MoveBallAfterHitBody(float aPitchPercentage)
    {
        bodyCollided = true;
        LetGo(Mirrored(aPitchPercentage > 55 ? OffPad : new Vector3(4, 2.3f, -2)));
    }

    public void MoveBallAfterHitPad() => LetGo(Mirrored(OffPad));

    public void MoveBallAfterHitStumps() => LetGo(Engine.bowlerIdType.Pace() switch
    {
        BowlerPace.Spin => new Vector3(2, 2, -4),
        BowlerPace.Medium => new Vector3(2, 2, -5),
        _ => new Vector3(3, 2.5f, -6),
    });

    private Vector3 Mirrored(Vector3 velocity) => Engine.isBatsmanLefty ? velocity with { X = -velocity.X } : velocity;

    private void MeetBatsman()
    {
        if (mBallPathController.UserBats && !Engine.isReplayOn)
            MeetBat();
        TakePadHit();
        if (!isRegretted && Transform.Position.Z < RegretZ && Engine.currOutState != CEI_OUTSTATE.OUTBOWLED)
        {
            isRegretted = true;
            Engine.mCoreBowlingScript.setRegretBool();
        }
        placeBefore = Transform.Position;
    }

    /// <summary>Sweeps the ball against the swinging bat, after the figures have taken this tick's pose.</summary>
    private void MeetBat()
    {
        if (Engine.mCoreBattingScript.GetStrikerBatsman()?.GetComponent<GetBatsmanBoneObj>() is not { } batsman)
            return;
        var bat = Engine.isBatsmanLefty ? batsman._LeftHandCollider : batsman._RightHandCollider;
        if (bat == null || !bat.Sweep(placeBefore, Transform.Position, BallMotion.Radius, out var hit))
            return;
        mBallPathController.CollideWithBat(hit.Within.Y, aIsForReplay: false);
        if (!batCollidedStatus)
            return;
        Transform.Position = hit.Position;
        mBallPathController.NoteContact(hit.Position);
        NoticeBat();
    }
}
