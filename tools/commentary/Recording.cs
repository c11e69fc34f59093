using Raylib_cs;

namespace Commentary;

internal static class Recording
{
    /// <summary>No peak is higher, so that the crowd and the bat have room beside the voice.</summary>
    private const float Ceiling = 0.68f;

    /// <summary>Brings a wave file to its loudness, rounds its peaks and compresses it.</summary>
    /// <returns>Its length in seconds.</returns>
    public static unsafe float Master(string from, float decibels, float lead, string to)
    {
        var wave = Raylib.LoadWave(from);
        var samples = new Span<short>(wave.Data, (int)wave.SampleCount)[(int)(lead * wave.SampleRate)..];
        var gain = Math.Pow(10, decibels / 20) / Math.Sqrt(samples.ToArray().Average(static sample => (double)sample * sample));
        foreach (ref var sample in samples)
            sample = (short)(Math.Tanh(sample * gain / Ceiling) * Ceiling * short.MaxValue);
        if (!Raylib.ExportWave(wave, to))
            throw new IOException($"{to} could not be written");
        Raylib.UnloadWave(wave);
        return wave.SampleCount / (float)wave.SampleRate;
    }
}
