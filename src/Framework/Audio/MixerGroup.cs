namespace Framework.Audio;

/// <summary>Voices that share one level, in decibels as a mixing desk has it.</summary>
public sealed class MixerGroup(string name, float decibels = 0)
{
    /// <summary>A filter that lets everything pass.</summary>
    public const float OpenFilter = 22000;

    public string Name { get; } = name;

    public float Decibels { get; set; } = decibels;

    /// <summary>Nothing above this many hertz is heard.</summary>
    public float LowPass { get; set; } = OpenFilter;

    public float Gain => MathF.Pow(10, Decibels / 20);
}
