namespace Framework.Animation;

/// <summary>What a face shows while a clip plays.</summary>
public enum Mood
{
    Calm,
    Pleased,
    Joyful,
    Shouting,
    Dejected,
}
