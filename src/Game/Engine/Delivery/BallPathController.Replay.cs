using System.Numerics;

namespace Game.Engine;

// An action replay bowls the same ball along the same path. The shot begins when it did, and the bat meets the ball where it did.
public sealed partial class BallPathController
{
    /// <summary>The player played a shot to the live ball: so long after the release, and standing here across the crease.</summary>
    private bool mReadyToReplay;
    private float shotBeganAt;
    private float playerStoodAt;

    /// <summary>When and where the live ball met the player's bat.</summary>
    private (float Time, Vector3 Place) liveContact;

    /// <summary>Slow motion would judge a near thing at another moment.</summary>
    private bool struckBody;

    private bool IsReplayedContact => Engine.isReplayOn && mCurrentBallResult == BallResult.eHit && mActualBallTravelTime >= liveContact.Time;

    internal void NoteContact(Vector3 place) => liveContact = (mActualBallTravelTime, place);

    private void ReplayShot()
    {
        step.Finish();
        Engine.mCoreBattingScript.PlayBatsmanShotAnim();
        mCurrentBattingStats = BattingStats.eInputTacken;
    }
}
