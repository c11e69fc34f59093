using System.Numerics;

namespace Game.Engine;

// An action replay bowls the same ball along the same path; a ball that was hit then goes straight to the bat.
public sealed partial class BallPathController
{
    /// <summary>What the live delivery left for its replay: where the batsman stood, and the ball when he began his shot.</summary>
    public Vector3 mBatsmanPosForReplay;
    public float mBallZposForReplay;
    public bool mReadyToReplay;

    private DirectMove? directMove;

    /// <summary>The way to the bat, over the pitch point when the ball has yet to bounce.</summary>
    private sealed record DirectMove(Vector3 From, Vector3 Over, Vector3 To, float OverAt, float Begin, float Seconds);

    public void MoveBallForReplay(Vector3 target, float seconds)
    {
        var from = ballPhysics.Transform.Position;
        var bounces = from.Z > mActualPointerPos.Z && mActualPointerPos.Z > target.Z;
        var over = bounces ? mActualPointerPos : from;
        var overAt = bounces ? Vector3.Distance(from, over) / Vector3.Distance(from, target) * seconds : 0;
        directMove = new DirectMove(from, over, target, MathF.Min(overAt, seconds), mActualBallTravelTime, seconds);
    }

    private void FlyDirectly(DirectMove move)
    {
        var flown = mActualBallTravelTime - move.Begin;
        ballPhysics.Carry(flown < move.OverAt
            ? Vector3.Lerp(move.From, move.Over, flown / move.OverAt)
            : Vector3.Lerp(move.Over, move.To, Math.Min(1, (flown - move.OverAt) / MathF.Max(move.Seconds - move.OverAt, 1e-4f))));
        if (flown >= move.Seconds)
            BallReachedForReplay();
    }

    private void BallReachedForReplay()
    {
        directMove = null;
        if (UserBats)
        {
            CollideWithBat(0, aIsForReplay: true);
            return;
        }
        ballPhysics.batCollidedStatus = true;
        DoAfterBallCrossedLastPoint();
    }

    /// <summary>Sends the replayed ball to the bat of the shot that the player played.</summary>
    private void AdjustTargetPointForReplay()
    {
        var contact = mCurrentBattingAIDataHolder.GetPerfectShotPos();
        var x = (Striker?.Transform.Position.X ?? 0) - GetBatsmanFixedPosX() + contact.X;
        MoveBallForReplay(contact with { X = x }, mCurrentBattingAIDataHolder.GetPerfectShotTime());
    }

    /// <summary>Where a batsman takes guard.</summary>
    public float GetBatsmanFixedPosX() => Engine.isBatsmanLefty ? 0.3f : -0.3f;
}
