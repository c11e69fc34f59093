using Framework.Audio;
using Game.Match;
using static Game.Presentation.Sound.SoundManager;

namespace Game.Engine;

// What is heard of the ball itself; the crowd and the players answer to the news of the match.
public sealed partial class ballphysicsScript
{
    private const float KnockComesAfter = 0.05f;

    /// <summary>Below this speed a net takes the ball without a sound.</summary>
    private const float HeardInNet = 3;

    private static readonly AudioClip IntoNet = new("ball_in_net", 0.8f);

    internal static void SoundOf(SFX name) => Instance?.PlaySFXSound(name);

    private static void HearNet(float? speed)
    {
        if (speed > HeardInNet)
            Instance?.PlaySFXClip(IntoNet);
    }

    private void KnockOfBat()
    {
        if (mBallPathController.IsEdge != Edge.None)
            SoundOf(SFX.HIT_EDGE);
        else if (GamePlayData.Instance._GamePlayParams.GetAudioForShot(mBallPathController.GetShotName_Replay()) is { } clip)
            Instance?.PlaySFXClip(clip);
    }
}
