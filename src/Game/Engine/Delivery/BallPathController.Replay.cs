using System.Numerics;

namespace Game.Engine;

// An action replay bowls the same ball along the same path; a ball that was hit then goes straight to the bat.
public sealed partial class BallPathController
{
    /// <summary>The player played a shot to the live ball, and stood here across the crease for it.</summary>
    private bool mReadyToReplay;
    private float playerStoodAt;

    private DirectMove? directMove;

    /// <summary>The replayed batsman plays his shot again, and a ball that he hit goes to his bat.</summary>
    private void ReplayShot()
    {
        step.Finish();
        Engine.mCoreBattingScript.PlayBatsmanShotAnim();
        mCurrentBattingStats = BattingStats.eInputTacken;
        if (mCurrentBallResult == BallResult.eHit)
            MoveBallForReplay(mCurrentBattingAIDataHolder.GetPerfectShotPos() + new Vector3(StrikerX - GetBatsmanFixedPosX(), 0, 0));
    }

    private void MoveBallForReplay(Vector3 bat) =>
        directMove = new DirectMove(BallPlace, mActualPointerPos, bat, mActualBallTravelTime, mCurrentBattingAIDataHolder.GetPerfectShotTime());
}
