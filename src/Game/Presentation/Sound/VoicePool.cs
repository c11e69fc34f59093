using Framework.Audio;

namespace Game.Presentation.Sound;

/// <summary>A fixed number of voices for sounds that have none of their own. A busy pool gives up its oldest sound.</summary>
public sealed class VoicePool(int size, MixerGroup group)
{
    private readonly Entry[] entries = [.. Enumerable.Range(0, size).Select(_ => new Entry(AudioScene.Current.AddVoice(group)))];

    public IEnumerable<Voice> Voices => entries.Select(static entry => entry.Voice);

    public Voice? Take()
    {
        var free = Array.Find(entries, static entry => !entry.Voice.IsPlaying) ?? entries.MinBy(static entry => entry.TakenAt);
        if (free == null)
            return null;
        free.TakenAt = Clocks.Screen.Now;
        return free.Voice;
    }

    private sealed class Entry(Voice voice)
    {
        public Voice Voice { get; } = voice;

        public double TakenAt { get; set; }
    }
}
