namespace Framework.Audio;

/// <summary>Every voice there is; whatever has loudspeakers plays them.</summary>
public sealed class AudioScene
{
    private readonly List<Voice> voices = [];

    public static AudioScene Current => World.Current.Audio;

    public IReadOnlyList<Voice> Voices => voices;

    /// <summary>False silences everything without stopping it.</summary>
    public bool IsListening { get; set; } = true;

    public Voice AddVoice(MixerGroup group)
    {
        var voice = new Voice(group);
        voices.Add(voice);
        return voice;
    }

    public void Remove(Voice voice)
    {
        voice.Stop();
        voices.Remove(voice);
    }
}
