namespace Sounds;

/// <summary>
/// A human voice made of a buzzing larynx and the resonances of a mouth. Alone it sounds like a robot;
/// a hundred of them, each with its own pitch and moment, sound like a stand.
/// </summary>
public sealed record Vowel(float First, float Second, float Third)
{
    public static readonly Vowel Ah = new(750, 1200, 2600);
    public static readonly Vowel Oh = new(480, 850, 2500);
    public static readonly Vowel Oo = new(330, 800, 2300);
    public static readonly Vowel Eh = new(560, 1800, 2600);
    public static readonly Vowel At = new(700, 1650, 2500);

    public Vowel Towards(Vowel other, float share) => new(
        First + (other.First - First) * share,
        Second + (other.Second - Second) * share,
        Third + (other.Third - Third) * share);
}

public static class Throat
{
    private const int Block = 64;

    /// <param name="pitch">Hertz of the larynx at a moment of the call.</param>
    /// <param name="vowel">The shape of the mouth at a moment of the call.</param>
    /// <param name="size">The length of the head's tubes: 1 a man, 1.17 a woman, 1.3 a child.</param>
    public static Signal Call(float seconds, Func<float, float> pitch, Func<float, Vowel> vowel, float size, float breath, Random chance)
    {
        var call = new Signal((int)(seconds * Signal.Rate));
        float phase = 0, wobble = 0;
        var (first, second, third) = (Formant(vowel(0).First, 7), Formant(vowel(0).Second, 9), Formant(vowel(0).Third, 9));
        for (var index = 0; index < call.Samples.Length; index++)
        {
            var t = index / (float)Signal.Rate;
            if (index % Block == 0)
            {
                var mouth = vowel(t);
                first.Retune(Formant(mouth.First, 7));
                second.Retune(Formant(mouth.Second, 9));
                third.Retune(Formant(mouth.Third, 9));
                wobble += ((float)chance.NextDouble() - 0.5f) * 0.012f;
                wobble *= 0.96f;
            }
            phase = (phase + pitch(t) * (1 + wobble) / Signal.Rate) % 1;
            var buzz = phase < 0.6f ? MathF.Sin(MathF.PI * phase / 0.6f) * (1 - phase) - 0.35f : -0.35f;
            var air = ((float)chance.NextDouble() - 0.5f) * breath;
            var source = buzz + air;
            call.Samples[index] = first.Next(source) + 0.55f * second.Next(source) + 0.3f * third.Next(source);
        }
        return call;

        Biquad Formant(float frequency, float sharpness) => Biquad.BandPass(frequency * size, sharpness);
    }
}
