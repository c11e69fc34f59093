using Framework.Audio;
using Game.Match;
using static Game.Presentation.Sound.SoundManager;

namespace Game.Engine;

/// <summary>What is heard of the ball itself; the crowd and the players answer to the news of the match.</summary>
internal static class BallSounds
{
    /// <summary>Below this speed a net takes the ball without a sound.</summary>
    private const float HeardInNet = 3;

    private static readonly AudioClip IntoNet = new("ball_in_net", 0.8f);

    public static void Play(SFX name) => Instance?.PlaySFXSound(name);

    public static void Net(float? speed)
    {
        if (speed > HeardInNet)
            Instance?.PlaySFXClip(IntoNet);
    }

    public static void Knock(Edge edge, string shot)
    {
        if (edge != Edge.None)
            Play(SFX.HIT_EDGE);
        else if (GamePlayData.Instance._GamePlayParams.GetAudioForShot(shot) is { } clip)
            Instance?.PlaySFXClip(clip);
    }
}
