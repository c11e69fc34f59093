/*
 * Builds the noise of a crowd by laying many randomly varied voices, claps and whistles over one
 * another, then filtering the sum and setting its loudness. Make yields a looping murmur, five
 * roars that differ in length, voices and excitement, and a groan. Each sound has its own seeded
 * generator, so a run repeats the last one. The order of the draws is therefore part of the sound:
 * a draw added or moved changes all that follow it.
 */
namespace Sounds;

/// <summary>The stands: hundreds of single voices, hands and whistles, heard from the middle of the ground.</summary>
public static class CrowdSounds
{
    /// <summary>
    /// Both the length of the loop and the range of starting times, so that the voices spread over
    /// all of it.
    /// </summary>
    private const float MurmurSeconds = 16;

    public static IEnumerable<(string Name, Signal Sound)> Make()
    {
        yield return ("crowd_murmur", Murmur(new Random(11)));
        yield return ("crowd_cheer", Roar(new Random(12), seconds: 4.5f, voices: 130, excitement: 0.6f));
        yield return ("crowd_four", Roar(new Random(13), seconds: 7.5f, voices: 170, excitement: 0.8f));
        yield return ("crowd_six", Roar(new Random(14), seconds: 10, voices: 220, excitement: 1));
        yield return ("crowd_out", Roar(new Random(15), seconds: 8, voices: 190, excitement: 0.95f));
        yield return ("crowd_replay", Roar(new Random(16), seconds: 5, voices: 110, excitement: 0.45f));
        yield return ("crowd_groan", Groan(new Random(17)));
    }

    // Seamless: every voice that runs past the end goes on at the beginning.
    private static Signal Murmur(Random chance)
    {
        var murmur = new Signal((int)(MurmurSeconds * Signal.Rate));
        Vowel[] vowels = [Vowel.Ah, Vowel.Oh, Vowel.Eh, Vowel.At, Vowel.Oo];
        for (var talker = 0; talker < 420; talker++)
        {
            var size = Between(chance, 0.95f, 1.25f);
            // Speaking voices: from about 90 to 197 hertz before the glide below, which sinks from
            // 1.12 to 0.9 times that.
            var pitch = 105 * size * Between(chance, 0.9f, 1.5f);
            var seconds = Between(chance, 0.5f, 1.6f);
            var from = vowels[chance.Next(vowels.Length)];
            var to = vowels[chance.Next(vowels.Length)];
            // Syllables per second. The vowel starts afresh at each syllable, just where the
            // loudness dips to a quarter, which covers the jump: at 4 a second, every 0.25 s.
            var syllables = Between(chance, 3, 5.5f);
            var words = Throat.Call(seconds, t => pitch * (1.12f - 0.22f * t / seconds), t => from.Towards(to, t * syllables % 1), size, 0.5f, chance)
                .Shape(t => 0.25f + 0.75f * MathF.Abs(MathF.Sin(MathF.PI * syllables * t)))
                .Swell(0.08f, 0.15f);
            murmur.AddAround(words, Between(chance, 0, MurmurSeconds), Between(chance, 0.2f, 1));
        }
        for (var clap = 0; clap < 90; clap++)
            murmur.AddAround(Clap(chance), Between(chance, 0, MurmurSeconds), Between(chance, 0.1f, 0.5f));
        return murmur.Add(Air(MurmurSeconds, chance), gain: 0.5f).HighPass(120).LowPass(4200).Normalise(0.6f);
    }

    /// <summary>
    /// Excitement lifts the pitch, by 35 % at 1, and sets how many claps and whistles there are.
    /// </summary>
    private static Signal Roar(Random chance, float seconds, int voices, float excitement)
    {
        var roar = new Signal((int)(seconds * Signal.Rate));
        for (var fan = 0; fan < voices; fan++)
        {
            var size = Between(chance, 0.95f, 1.3f);
            var pitch = 150 * size * Between(chance, 1, 1.6f) * (1 + 0.35f * excitement);
            var length = Between(chance, 0.35f, 0.9f) * seconds;
            // The power crowds the starts towards the beginning, with a few stragglers. In a roar
            // of 10 s a draw of 0.5 starts after about 0.92 s, and the latest after 3 s.
            var late = MathF.Pow((float)chance.NextDouble(), 1.7f) * seconds * 0.3f;
            var end = chance.Next(3) == 0 ? Vowel.Oh : Vowel.Ah;
            // The pitch leaps from 0.8 to about 1.15 within a quarter of a second, then sinks to
            // 0.95 by the end.
            var shout = Throat.Call(
                    length,
                    t => pitch * (0.8f + 0.35f * MathF.Min(1, t / 0.25f) - 0.2f * t / length),
                    t => Vowel.Eh.Towards(end, MathF.Min(1, t / 0.3f)), size, 0.9f, chance)
                .Swell(0.12f, length * 0.6f);
            roar.Add(shout, late, Between(chance, 0.3f, 1));
        }
        // Applause and whistles are gathered apart so that each can be levelled against the
        // voices. More claps then make the applause denser and not simply louder.
        var applause = new Signal(roar.Samples.Length);
        for (var clap = 0; clap < seconds * 260 * excitement; clap++)
            applause.Add(Clap(chance), seconds * (0.08f + 0.9f * (float)chance.NextDouble()), Between(chance, 0.3f, 1));
        var whistles = new Signal(roar.Samples.Length);
        // A fraction rounds up: excitement 0.45 gives 1.8 and so two whistles.
        for (var whistle = 0; whistle < 4 * excitement; whistle++)
            whistles.Add(Whistle(chance), Between(chance, 0.2f, seconds * 0.6f), Between(chance, 0.5f, 1));
        // Normalising before the saturation gives it the same drive however many voices were added
        // up.
        return roar.Level(1).Add(Air(seconds, chance).Level(0.6f)).Add(applause.Level(0.45f)).Add(whistles.Level(0.1f))
            .Swell(0.15f, seconds * 0.55f).Hall(0.5f, 0.8f, chance).HighPass(140).LowPass(6500).Normalise(1).Saturate(1.2f).Normalise().AsDull();
    }

    /// <summary>
    /// All start within 0.35 s, as one reaction, and each voice falls from 1.15 to 0.65 of its
    /// pitch. The last ends by 2.25 s, which leaves the hall time to die away.
    /// </summary>
    private static Signal Groan(Random chance)
    {
        const float seconds = 3;
        var groan = new Signal((int)(seconds * Signal.Rate));
        for (var fan = 0; fan < 130; fan++)
        {
            var size = Between(chance, 0.95f, 1.25f);
            var pitch = 190 * size * Between(chance, 0.9f, 1.25f);
            var length = Between(chance, 1, 1.9f);
            var sigh = Throat.Call(length, t => pitch * (1.15f - 0.5f * t / length), t => Vowel.Oh.Towards(Vowel.Oo, t / length), size, 0.7f, chance)
                .Swell(0.12f, length * 0.6f);
            groan.Add(sigh, Between(chance, 0, 0.35f), Between(chance, 0.3f, 1));
        }
        return groan.Hall(0.5f, 0.8f, chance).HighPass(110).LowPass(3800).Normalise(0.8f);
    }

    /// <summary>
    /// The random resonance makes each pair of hands sound different.
    /// </summary>
    private static Signal Clap(Random chance) =>
        Signal.Noise(0.05f, chance).Resonate(Between(chance, 900, 2400), 1.6f).Decay(0.006f);

    private static Signal Whistle(Random chance)
    {
        var seconds = Between(chance, 0.35f, 0.8f);
        var from = Between(chance, 1700, 2400);
        // Both run on from sample to sample, so the function must be asked for its samples in
        // order.
        float phase = 0, breath = 0;
        return Signal.Of(seconds, t =>
        {
            // Lips never hold a tone.
            breath = 0.995f * breath + Between(chance, -0.006f, 0.006f);
            // Phase counts whole turns and is summed because the frequency keeps changing. A
            // whistle from 2000 hertz bends up to about 2700 halfway and comes back.
            phase += from * (1 + breath + 0.35f * MathF.Sin(MathF.PI * t / seconds)) / Signal.Rate;
            return MathF.Sin(2 * MathF.PI * phase);
        }).Swell(0.04f, 0.1f);
    }

    /// <summary>
    /// The soft rush beneath the single voices, which fills the gaps between them.
    /// </summary>
    private static Signal Air(float seconds, Random chance) =>
        Signal.Noise(seconds, chance).Resonate(650, 0.5f).LowPass(1800);

    /// <summary>
    /// Takes exactly one draw; the upper end itself is not reached.
    /// </summary>
    private static float Between(Random chance, float from, float to) => from + (to - from) * (float)chance.NextDouble();
}
