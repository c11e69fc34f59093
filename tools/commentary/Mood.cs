namespace Commentary;

/// <summary>How excitement changes a voice. Pace, pitch and swing are shares of the speaker's own.</summary>
/// <param name="Pace">Above 1 is faster.</param>
/// <param name="Pitch">Above 1 is higher.</param>
/// <param name="Swing">How far the melody rises and falls.</param>
/// <param name="Effort">Decibels more of the bright tones that a raised voice has.</param>
/// <param name="Loudness">Its mean strength, in decibels of full scale.</param>
internal sealed record Mood(float Pace, float Pitch, float Swing, float Effort, float Loudness)
{
    public static Mood Named(string name) => name switch
    {
        "calm" => new(1, 1, 1.1f, 2, -19.5f),
        "keen" => new(1.05f, 1.13f, 1.4f, 3.5f, -18),
        "roaring" => new(1.08f, 1.3f, 1.8f, 5, -16.5f),
        _ => throw new FormatException($"There is no mood named {name}"),
    };

    /// <summary>Nobody says two things in just the same way.</summary>
    public Mood OnTake(int take) => this with { Pace = Pace * (1 + 0.025f * (take % 3 - 1)), Pitch = Pitch * (1 + 0.03f * ((take + 1) % 4 - 1.5f)) };
}
