/*
 * Keeps three volumes from 0 to 1 in the player's preferences and turns them into decibels on the
 * mixer groups. A setter stores the value and then applies it; the getters read the preferences,
 * not the mixer, so a temporary change through Apply leaves the stored choice alone.
 * ApplyStoredVolumes brings all groups back to what is stored.
 */
using Framework.Audio;

namespace Game.Presentation.Sound;

public sealed partial class SoundManager
{
    private const float Faintest = 0.0001f;
    private const float SilenceInDecibels = -80;

    // The levels at which the game was mixed: a volume of 1 means these.
    private const float MusicDecibels = -6;
    private const float SoundDecibels = 0;
    private const float CommentaryDecibels = 0;

    /// <summary>
    /// This array, FullDecibels and groups share the order of AudioMixerGroupType, which indexes
    /// them.
    /// </summary>
    private static readonly string[] VolumeKeys = ["KEY_VOLUME_MUSIC", "KEY_VOLUME_SOUND", "KEY_VOLUME_COMMENTARY"];
    private static readonly float[] FullDecibels = [MusicDecibels, SoundDecibels, CommentaryDecibels];

    private readonly MixerGroup[] groups = [new("music"), new("sound"), new("commentary")];

    public float pMusicVolume
    {
        get => StoredVolume(AudioMixerGroupType.MIXER_MUSIC);
        set => SetVolume(AudioMixerGroupType.MIXER_MUSIC, value);
    }

    public float pSoundVolume
    {
        get => StoredVolume(AudioMixerGroupType.MIXER_SOUND);
        set => SetVolume(AudioMixerGroupType.MIXER_SOUND, value);
    }

    public float pCommentaryVolume
    {
        get => StoredVolume(AudioMixerGroupType.MIXER_COMMENTARY);
        set => SetVolume(AudioMixerGroupType.MIXER_COMMENTARY, value);
    }

    public void SetMusicVolume(float aVol) => pMusicVolume = aVol;

    public void SetSoundVolume(float aVol) => pSoundVolume = aVol;

    public void SetCommentaryVolume(float aVol) => pCommentaryVolume = aVol;

    /// <summary>Back to what the player chose, after a stretch of the tutorial without commentary.</summary>
    public void SetCommentaryVolumeMax() => Apply(AudioMixerGroupType.MIXER_COMMENTARY, pCommentaryVolume);

    /// <summary>Silences the commentary for a while; the player's own choice stays stored.</summary>
    public void SetCommentaryVolumeMin() => Apply(AudioMixerGroupType.MIXER_COMMENTARY, 0);

    public MixerGroup GetAudiioMixerGroup(AudioMixerGroupType type) => groups[(int)type];

    /// <summary>
    /// A player who has never set a volume gets 1, the full level.
    /// </summary>
    private static float StoredVolume(AudioMixerGroupType type) => PlayerPrefsPlus.GetFloat(VolumeKeys[(int)type], 1);

    private void SetVolume(AudioMixerGroupType type, float volume)
    {
        PlayerPrefsPlus.SetFloat(VolumeKeys[(int)type], Math.Clamp(volume, 0, 1));
        // The value is passed on unclamped, since Apply limits it itself.
        Apply(type, volume);
    }

    private void Apply(AudioMixerGroupType type, float volume)
    {
        var share = volume < Faintest ? Faintest : MathF.Min(volume, 1);
        // Linear in decibels between silence and the group's full level: at 0.5 sound stands at
        // -80 + 80 * 0.5 = -40, and music at -80 + 74 * 0.5 = -43.
        groups[(int)type].Decibels = SilenceInDecibels + (FullDecibels[(int)type] - SilenceInDecibels) * share;
    }

    private void ApplyStoredVolumes()
    {
        foreach (var type in Enum.GetValues<AudioMixerGroupType>())
            Apply(type, StoredVolume(type));
    }
}
