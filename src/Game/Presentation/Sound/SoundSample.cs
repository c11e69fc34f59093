using Framework.Audio;

namespace Game.Presentation.Sound;

/// <summary>Lets the music come in as if through a wall, and slowly opens the door.</summary>
public sealed class SoundSample : Component
{
    private const float HertzPerSecond = 800;

    public float lowPassFilterValue { get; set; } = 400;

    protected override void Tick()
    {
        if (lowPassFilterValue >= MixerGroup.OpenFilter || SoundManager.Instance is not { } sounds)
            return;
        lowPassFilterValue += HertzPerSecond * Clocks.Screen.Delta;
        sounds.GetAudiioMixerGroup(SoundManager.AudioMixerGroupType.MIXER_MUSIC).LowPass = lowPassFilterValue;
    }
}
