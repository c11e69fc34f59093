using Framework.Audio;

namespace Game.Presentation.Sound;

/// <summary>What sounds under one name: its recordings, and the voice that plays them.</summary>
public sealed class SoundContainer(int id, AudioClip[] clips, Voice voice, float minPitch, float maxPitch)
{
    public int Id { get; } = id;

    public Voice Voice { get; } = voice;

    public IReadOnlyList<AudioClip> Clips { get; } = clips;

    public AudioClip? AnyClip => Clips.Count == 0 ? null : World.Current.ShowRandom.Pick(Clips);

    public float AnyPitch => World.Current.ShowRandom.Range(minPitch, maxPitch);
}
