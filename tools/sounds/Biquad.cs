/*
 * Filters a sound sample by sample, making each output from the present input and the last two
 * inputs and outputs. The factory methods only work out coefficients; Next holds the running
 * state, so one instance serves one stream, fed in order.
 */
namespace Sounds;

/// <summary>The usual second-order filter.</summary>
public sealed class Biquad
{
    private float b0, b1, b2, a1, a2;
    private float x1, x2, y1, y2;

    /// <summary>
    /// Dividing by a0 here spares Next that division at every sample.
    /// </summary>
    private Biquad(float b0, float b1, float b2, float a0, float a1, float a2) =>
        (this.b0, this.b1, this.b2, this.a1, this.a2) = (b0 / a0, b1 / a0, b2 / a0, a1 / a0, a2 / a0);

    public static Biquad LowPass(float frequency, float sharpness)
    {
        var (cos, alpha) = Angle(frequency, sharpness);
        return new Biquad((1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    /// <summary>
    /// The three input weights sum to zero, so a constant level dies away.
    /// </summary>
    public static Biquad HighPass(float frequency, float sharpness)
    {
        var (cos, alpha) = Angle(frequency, sharpness);
        return new Biquad((1 + cos) / 2, -(1 + cos), (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    /// <summary>
    /// The gain at the middle frequency is 1 whatever the sharpness, which only sets the width.
    /// </summary>
    public static Biquad BandPass(float frequency, float sharpness)
    {
        var (cos, alpha) = Angle(frequency, sharpness);
        return new Biquad(alpha, 0, -alpha, 1 + alpha, -2 * cos, 1 - alpha);
    }

    /// <summary>Takes over another tuning and goes on ringing.</summary>
    public void Retune(Biquad tuning) =>
        (b0, b1, b2, a1, a2) = (tuning.b0, tuning.b1, tuning.b2, tuning.a1, tuning.a2);

    public float Next(float x)
    {
        var y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
        (x2, x1, y2, y1) = (x1, x, y1, y);
        return y;
    }

    private static (float Cos, float Alpha) Angle(float frequency, float sharpness)
    {
        // The cap keeps the angle below half the sample rate, where the formulas hold. Sharpness
        // is a divisor and must not be zero.
        var angle = 2 * MathF.PI * MathF.Min(frequency, Signal.Rate * 0.45f) / Signal.Rate;
        return (MathF.Cos(angle), MathF.Sin(angle) / (2 * sharpness));
    }
}
