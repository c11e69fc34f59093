/*
 * Makes two outdoor sounds from filtered noise, gliding sines and synthetic voices. Evening is a
 * loop of 24 seconds and places its sounds with AddAround, while Praise is played once, uses Add
 * and ends in its echo. Each gets its own seeded generator, whose draws follow the order of the
 * calls, so reordering them changes the result.
 */
namespace Sounds;

/// <summary>A summer evening behind the pavilion: birds, leaves, and the others who are waiting for their turn.</summary>
public static class NetsSounds
{
    private const float EveningSeconds = 24;
    private const int Gusts = 14;

    public static IEnumerable<(string Name, Signal Sound)> Make()
    {
        yield return ("nets_evening", Evening(new Random(301)));
        yield return ("nets_praise", Praise(new Random(302)));
    }

    // Seamless: what runs past the end goes on at the beginning.
    private static Signal Evening(Random chance)
    {
        var evening = new Signal((int)(EveningSeconds * Signal.Rate));
        // Gusts start about 1.7 seconds apart and last 5 to 8, each rising for half its length and
        // falling for the other half, so several overlap and the wind never stops.
        for (var gust = 0; gust < Gusts; gust++)
        {
            var seconds = Between(chance, 5, 8);
            evening.AddAround(Signal.Noise(seconds, chance).LowPass(900).HighPass(180).Swell(seconds / 2, seconds / 2), gust * EveningSeconds / Gusts, Between(chance, 0.17f, 0.26f));
        }
        for (var bird = 0; bird < 9; bird++)
        {
            // The upper bound of Next is excluded, so a bird sings 3 to 7 notes. Its pitch and
            // distance are drawn once and keep those notes together as one bird.
            var (pitch, far, notes) = (Between(chance, 1800, 2700), Between(chance, 0.02f, 0.055f), chance.Next(3, 8));
            var at = Between(chance, 0, EveningSeconds);
            for (var note = 0; note < notes; note++)
            {
                evening.AddAround(Chirp(pitch * Between(chance, 0.9f, 1.15f), Between(chance, 0.05f, 0.13f), Between(chance, -0.3f, 0.35f)).Hall(0.3f, 0.5f, chance), at, far);
                at += Between(chance, 0.1f, 0.24f);
            }
        }
        return evening.Normalise(0.5f).AsDull();
    }

    /// <summary>Three team-mates call "shot!", and one claps.</summary>
    private static Signal Praise(Random chance)
    {
        var praise = new Signal((int)(1.5f * Signal.Rate));
        for (var man = 0; man < 3; man++)
        {
            var (late, size) = (0.16f * man, 0.96f + 0.07f * man);
            var pitch = Between(chance, 150, 195) * size;
            // The hiss lasts 0.13 seconds and the voice enters at 0.11, so the two run into each
            // other. The voice ends at 0.41, and after a tiny gap the closing burst comes at 0.43.
            // Its pitch falls from 1.25 to 1.01 times the man's own.
            praise.Add(Signal.Noise(0.13f, chance).Resonate(2700 * size, 1.6f).Swell(0.05f, 0.03f), late, 0.5f);
            praise.Add(Throat.Call(0.3f, t => pitch * (1.25f - 0.8f * t), _ => Vowel.Oh.Towards(Vowel.Ah, 0.55f), size, 0.3f, chance).Swell(0.02f, 0.06f), late + 0.11f);
            praise.Add(Signal.Noise(0.03f, chance).HighPass(3000).Decay(0.006f), late + 0.43f, 0.35f);
        }
        for (var clap = 0; clap < 4; clap++)
            praise.Add(Signal.Noise(0.06f, chance).Resonate(Between(chance, 1000, 1500), 2).Decay(0.007f), 0.5f + 0.21f * clap, 0.9f);
        // Hall returns a new signal 0.35 seconds longer, so the echo outlasts the 1.5 seconds of
        // the mix. The peak is set last because the hall and the filter change it.
        return praise.Hall(0.35f, 0.35f, chance).HighPass(150).Normalise(0.75f);
    }

    private static Signal Chirp(float pitch, float seconds, float rise)
    {
        var phase = 0f;
        return Signal.Of(seconds, t =>
        {
            phase += pitch * (1 + rise * t / seconds) / Signal.Rate;
            return MathF.Sin(2 * MathF.PI * phase);
        }).Swell(seconds * 0.3f, seconds * 0.5f);
    }

    private static float Between(Random chance, float least, float most) => least + (most - least) * (float)chance.NextDouble();
}
