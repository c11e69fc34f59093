/*
 * Builds the sounds of play from short bursts of filtered noise, fading sine tones and, for the
 * appeal, sung vowels. Make yields nine full hits, three pushes and three edges, then the single
 * sounds. Its helpers mix their layers into a Signal of fixed length and normalise it last, so the
 * gains inside a mix matter only beside one another. Seeds are fixed, so the same takes come out
 * on every run.
 */
namespace Sounds;

/// <summary>Willow, leather, stumps and nets, and the men who appeal around them.</summary>
public static class FieldSounds
{
    /// <summary>The tones of a struck blade: hertz, how long each lasts beside the others, and how strong it is.</summary>
    private static readonly (float Frequency, float Lasts, float Gain)[] Willow =
        [(215, 1, 0.16f), (590, 1, 0.42f), (1040, 0.9f, 0.6f), (1490, 0.7f, 0.48f), (2080, 0.5f, 0.36f), (2870, 0.35f, 0.26f)];

    /// <summary>Stumps and bails touch so often before they lie.</summary>
    private const int Knocks = 7;

    public static IEnumerable<(string Name, Signal Sound)> Make()
    {
        for (var take = 1; take <= 9; take++)
        {
            // One generator serves the whole take: the push and the edge go on where the full hit
            // left it, so another draw in Bat alters them too. The tune below steps 1, 1.08, 0.98,
            // 1.06 and so on; 4 and 9 share no factor, so each of the nine values from 0.92 to
            // 1.08 comes once.
            var chance = new Random(100 + take);
            // Neighbours lie far apart, so that hardly two hits in a row sound alike.
            var tune = 1 + (take * 4 % 9 - 4) * 0.02f;
            yield return ($"bat_middle_{take}", Bat(chance, tune, crack: 0.85f + 0.3f * chance.NextSingle(), body: 1, halfLife: 0.014f));
            if (take > 3)
                continue;
            // The same blade struck softly: lower, with half the crack, a shorter ring and the top
            // cut off.
            yield return ($"bat_push_{take}", Bat(chance, tune * 0.92f, crack: 0.45f, body: 0.9f, halfLife: 0.009f).LowPass(4200));
            yield return ($"bat_edge_{take}", Edge(chance, tune));
        }
        yield return ("stumps_hit", Stumps(new Random(120)));
        yield return ("ball_bounce", Bounce(new Random(130)));
        yield return ("ball_on_pad", Thud(new Random(131), 170, 0.03f, grit: 0.6f));
        yield return ("ball_on_body", Thud(new Random(132), 120, 0.04f, grit: 0.25f, seconds: 0.5f));
        yield return ("ball_in_net", Net(new Random(134)));
        // The syllables join without a gap, each higher than the one before.
        yield return ("appeal", Shout(new Random(140), men: 9, [new(0, 0.28f, Vowel.Ah, 1), new(0.28f, 0.22f, Vowel.Ah, 1.12f), new(0.5f, 0.85f, Vowel.At, 1.3f)]));
    }

    // A crack that is over at once, the ring of the blade, and its answer from the stands.
    private static Signal Bat(Random chance, float tune, float crack, float body, float halfLife)
    {
        var hit = new Signal((int)(0.35f * Signal.Rate));
        hit.Add(Signal.Noise(0.03f, chance).Resonate(2600, 0.7f).Decay(0.0022f, rise: 0.0002f), gain: 2.6f * crack);
        hit.Add(Signal.Noise(0.08f, chance).Resonate(1100 * tune, 1.2f).Decay(0.007f), gain: 1.6f * body);
        // Each tone strays by up to 2 % on its own, so takes differ in colour and not only in
        // pitch. The highest gets 0.35 of the lowest one's fading time, which leaves the ring
        // darker as it dies.
        foreach (var (frequency, lasts, gain) in Willow)
            hit.Add(Ring(frequency * tune * (0.98f + 0.04f * chance.NextSingle()), halfLife * lasts), gain: gain * body);
        // The echo grows with the crack. Normalising first sets how hard the saturation bites.
        return hit.Hall(0.35f, 0.22f * crack, chance).Normalise(1).Saturate(1.5f).Normalise(0.8f);
    }

    // The thump that is felt, under the scuff and knock that a small loudspeaker can play.
    private static Signal Bounce(Random chance) =>
        new Signal((int)(0.3f * Signal.Rate))
            .Add(Tone(0.3f, 130, 0.014f), gain: 0.42f)
            .Add(Ring(430, 0.009f), gain: 0.6f)
            .Add(Ring(720, 0.006f), gain: 0.45f)
            .Add(Signal.Noise(0.1f, chance).Resonate(1000, 0.8f).Decay(0.008f), gain: 1.7f)
            .Normalise(0.8f);

    private static Signal Ring(float frequency, float halfLife) =>
        Signal.Of(0.3f, t => MathF.Sin(MathF.Tau * frequency * t)).Decay(halfLife, rise: 0.0003f);

    /// <summary>
    /// No ring of the blade here, only two narrow bands of noise, which makes a thin click.
    /// </summary>
    private static Signal Edge(Random chance, float tune) =>
        new Signal((int)(0.2f * Signal.Rate))
            .Add(Signal.Noise(0.08f, chance).Resonate(2600 * tune, 5).Decay(0.006f), gain: 1.6f)
            .Add(Signal.Noise(0.08f, chance).Resonate(1150 * tune, 7).Decay(0.009f))
            .Normalise(0.6f);

    /// <summary>
    /// Knocks follow at random gaps of 0.02 to 0.11 s, each at 0.75 of the last one's strength,
    /// from 5 down to about 0.89. The last starts by 0.66 s at the latest and so fits into the 0.9
    /// s.
    /// </summary>
    private static Signal Stumps(Random chance)
    {
        var fall = new Signal((int)(0.9f * Signal.Rate));
        fall.Add(Thud(chance, 240, 0.02f, grit: 0.2f), gain: 0.35f);
        var at = 0f;
        for (var knock = 0; knock < Knocks; knock++)
        {
            // The noise is cut to a tap before it meets the narrow resonance, which then rings on
            // like wood. The second fade keeps that ringing short.
            var wood = Signal.Noise(0.15f, chance).Decay(0.003f)
                .Resonate(900 + 1500 * (float)chance.NextDouble(), 16).Decay(0.028f);
            fall.Add(wood, at, 5 * MathF.Pow(0.75f, knock));
            at += 0.02f + 0.09f * (float)chance.NextDouble();
        }
        return fall.Hall(0.3f, 0.3f, chance).Normalise();
    }

    /// <summary>
    /// Grit weighs the noise against the tone: 0.6 for the pad gives a gain of 7.2, and 0.25 for
    /// the body gives 3, so the body sounds duller.
    /// </summary>
    private static Signal Thud(Random chance, float frequency, float halfLife, float grit, float seconds = 0.3f) =>
        new Signal((int)(seconds * Signal.Rate))
            .Add(Tone(seconds, frequency, halfLife))
            .Add(Signal.Noise(0.1f, chance).Resonate(600, 0.8f).Decay(0.014f), gain: 12 * grit)
            .Normalise(0.8f);

    private static Signal Net(Random chance)
    {
        var net = new Signal((int)(0.8f * Signal.Rate));
        // The slow rise makes this a swish without a blow; the small pings after it fall within
        // the first half second.
        net.Add(Signal.Noise(0.6f, chance).Resonate(1700, 0.8f).Decay(0.09f, rise: 0.02f));
        for (var ring = 0; ring < 12; ring++)
            net.Add(Signal.Noise(0.04f, chance).Resonate(3000 + 2500 * (float)chance.NextDouble(), 12).Decay(0.01f), 0.5f * (float)chance.NextDouble(), 0.8f);
        return net.Normalise(0.55f);
    }

    /// <summary>
    /// Syllables must come in order of time and there must be at least one, since the last sets the
    /// length. The extra 0.1 s takes in the latest man, who is up to 0.09 s behind.
    /// </summary>
    private static Signal Shout(Random chance, int men, Syllable[] syllables)
    {
        var shout = new Signal((int)((syllables[^1].At + syllables[^1].Seconds + 0.1f) * Signal.Rate));
        for (var man = 0; man < men; man++)
        {
            // Drawn once for each man, so he keeps his voice and his delay through all the
            // syllables. The base pitch lies between about 158 and 244 hertz.
            var size = 0.95f + 0.15f * (float)chance.NextDouble();
            var pitch = 185 * size * (0.9f + 0.3f * (float)chance.NextDouble());
            var late = 0.09f * (float)chance.NextDouble();
            foreach (var (at, seconds, vowel, rise) in syllables)
            {
                var call = Throat.Call(seconds, t => pitch * rise * (1.05f - 0.15f * t / seconds), _ => vowel, size, 0.35f, chance);
                shout.Add(call.Swell(0.04f, seconds * 0.4f), at + late);
            }
        }
        return shout.Hall(0.4f, 0.6f, chance).HighPass(150).Normalise(0.8f);
    }

    // A drum's tone: it starts a little high and sinks at once.
    private static Signal Tone(float seconds, float frequency, float halfLife)
    {
        var phase = 0f;
        return Signal.Of(seconds, t =>
        {
            // The frequency starts at 1.8 times its final value and is down to about 1.29 after 8
            // ms, so 130 hertz begins at 234. As it changes, the phase has to be summed, sample
            // after sample in order.
            phase += frequency * (1 + 0.8f * MathF.Exp(-t / 0.008f)) / Signal.Rate;
            return MathF.Sin(2 * MathF.PI * phase);
        }).Decay(halfLife);
    }

    /// <summary>
    /// At and Seconds are in seconds from the start of the shout; Pitch is a factor on the man's
    /// own pitch, not hertz.
    /// </summary>
    private sealed record Syllable(float At, float Seconds, Vowel Vowel, float Pitch);
}
