using Framework.Audio;

namespace Game.Presentation.Sound;

/// <summary>The hand on the mixing desk that takes the crowd and the players' shouts down while the commentator speaks, and slowly brings them back.</summary>
internal sealed class CrowdFader(Voice[] crowd, Voice[] commentary)
{
    private const float RoarUnderVoice = 0.25f;

    // The murmur never stops: were it taken down as far, the ground would seem to empty whenever he speaks.
    private const float MurmurUnderVoice = 0.75f;
    private const float DownPerSecond = 12;
    private const float UpPerSecond = 1.4f;

    /// <summary>How far the hand is down: 0 not at all, 1 all the way.</summary>
    private float depth;

    public void Tick(float seconds)
    {
        var wanted = 0f;
        // For a voice that is turned down, the crowd gives way less.
        foreach (var voice in commentary)
            if (voice.IsPlaying && voice.Elapsed >= voice.Clip!.Lead)
                wanted = voice.Group.Gain;
        depth = Math.Clamp(wanted, depth - UpPerSecond * seconds, depth + DownPerSecond * seconds);
        foreach (var voice in crowd)
            voice.Room = float.Lerp(1, voice.Loops ? MurmurUnderVoice : RoarUnderVoice, depth);
    }
}
