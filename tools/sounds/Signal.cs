namespace Sounds;

/// <summary>A stretch of sound at 44,100 samples a second, and what one does to it.</summary>
public sealed class Signal(int length)
{
    public const int Rate = 44100;

    public float[] Samples { get; } = new float[length];

    /// <summary>It has hardly a tone above 9,500 hertz, so that half its samples keep all of it.</summary>
    public bool IsDull { get; private set; }

    public float Seconds => Samples.Length / (float)Rate;

    public static Signal Of(float seconds, Func<float, float> value)
    {
        var signal = new Signal((int)(seconds * Rate));
        for (var index = 0; index < signal.Samples.Length; index++)
            signal.Samples[index] = value(index / (float)Rate);
        return signal;
    }

    public static Signal Noise(float seconds, Random chance) => Of(seconds, _ => (float)(chance.NextDouble() * 2 - 1));

    /// <summary>Adds another sound from a moment on; what would run past the end is cut.</summary>
    public Signal Add(Signal other, float at = 0, float gain = 1)
    {
        var start = (int)(at * Rate);
        for (var index = Math.Max(0, -start); index < other.Samples.Length && start + index < Samples.Length; index++)
            Samples[start + index] += other.Samples[index] * gain;
        return this;
    }

    /// <summary>Adds a sound to a loop: what runs past the end goes on at the beginning.</summary>
    public Signal AddAround(Signal other, float at, float gain = 1)
    {
        var start = (int)(at * Rate);
        for (var index = 0; index < other.Samples.Length; index++)
            Samples[(start + index) % Samples.Length] += other.Samples[index] * gain;
        return this;
    }

    public Signal Shape(Func<float, float> gain)
    {
        for (var index = 0; index < Samples.Length; index++)
            Samples[index] *= gain(index / (float)Rate);
        return this;
    }

    /// <summary>Falls away by half every so many seconds, after a short rise that avoids a click.</summary>
    public Signal Decay(float halfLife, float rise = 0.0008f) =>
        Shape(t => MathF.Min(1, t / rise) * MathF.Pow(0.5f, t / halfLife));

    /// <summary>Rises over the first part and falls over the last part of the sound.</summary>
    public Signal Swell(float rise, float fall)
    {
        var end = Seconds;
        return Shape(t => Smooth(t / rise) * Smooth((end - t) / fall));

        static float Smooth(float t) => t >= 1 ? 1 : t <= 0 ? 0 : t * t * (3 - 2 * t);
    }

    /// <summary>Lets one band of tones ring; the sharper, the purer.</summary>
    public Signal Resonate(float frequency, float sharpness) => Filter(Biquad.BandPass(frequency, sharpness));

    public Signal LowPass(float frequency) => Filter(Biquad.LowPass(frequency, 0.707f));

    public Signal HighPass(float frequency) => Filter(Biquad.HighPass(frequency, 0.707f));

    public Signal AsDull()
    {
        IsDull = true;
        return this;
    }

    public Signal Copy() => new Signal(Samples.Length).Add(this);

    /// <summary>The hall around a sound: a few hundred echoes that thin out and grow dull.</summary>
    public Signal Hall(float seconds, float amount, Random chance)
    {
        var result = new Signal(Samples.Length + (int)(seconds * Rate));
        result.Add(this);
        var dull = Copy().LowPass(3500);
        for (var echo = 0; echo < 160; echo++)
        {
            var at = 0.012f + (float)Math.Pow(chance.NextDouble(), 1.5) * seconds;
            result.Add(dull, at, amount * 0.25f * MathF.Exp(-5 * at / seconds) * (chance.Next(2) * 2 - 1));
        }
        return result;
    }

    /// <summary>Soft clipping: louder and rounder, as an old loudspeaker.</summary>
    public Signal Saturate(float drive)
    {
        for (var index = 0; index < Samples.Length; index++)
            Samples[index] = MathF.Tanh(Samples[index] * drive);
        return this;
    }

    public Signal Normalise(float peak = 0.89f)
    {
        var loudest = Samples.Max(MathF.Abs);
        return loudest <= 0 ? this : Shape(_ => peak / loudest);
    }

    /// <summary>Sets its mean strength, so that the parts of a mix have known shares.</summary>
    public Signal Level(float strength)
    {
        var now = MathF.Sqrt(Samples.Average(static sample => sample * sample));
        return now <= 0 ? this : Shape(_ => strength / now);
    }

    private Signal Filter(Biquad filter)
    {
        for (var index = 0; index < Samples.Length; index++)
            Samples[index] = filter.Next(Samples[index]);
        return this;
    }
}
