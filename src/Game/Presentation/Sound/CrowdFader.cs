using Framework.Audio;

namespace Game.Presentation.Sound;

/// <summary>The hand on the mixing desk that takes the crowd and the players' shouts down while the commentator speaks, and slowly brings them back.</summary>
internal sealed class CrowdFader(Voice[] crowd, Voice[] commentary)
{
    private const float UnderVoice = 0.27f;
    private const float DownPerSecond = 9;
    private const float UpPerSecond = 1;

    private float level = 1;

    public void Tick(float seconds)
    {
        var wanted = 1f;
        // For a voice that is turned down, the crowd gives way less.
        foreach (var voice in commentary)
            if (voice.IsPlaying)
                wanted = float.Lerp(1, UnderVoice, voice.Group.Gain);
        level = Math.Clamp(wanted, level - DownPerSecond * seconds, level + UpPerSecond * seconds);
        foreach (var voice in crowd)
            voice.Room = level;
    }
}
