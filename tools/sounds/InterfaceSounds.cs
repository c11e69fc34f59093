/*
 * Builds the interface sounds from decaying sine tones and from noise swept through a band filter.
 * Make yields them lazily, so a sound is computed only when the caller asks for it. Click and
 * Bells mix the raw output of Bell and then set the peak, while Glide leaves the peak to Make. The
 * Signal steps chained here change the signal itself and return it, so their order matters.
 */
namespace Sounds;

/// <summary>Clicks, glides and small bells of the screens: short, soft, of one family.</summary>
public static class InterfaceSounds
{
    private const float A5 = 880;

    public static IEnumerable<(string Name, Signal Sound)> Make()
    {
        yield return ("ui_click", Click(1));
        yield return ("ui_select", new Signal(Samples(0.3f)).Add(Click(1.5f)).Add(Bell(0.3f, A5, 0.03f), gain: 0.3f).Normalise(0.6f));
        yield return ("ui_locked", new Signal(Samples(0.4f)).Add(Bell(0.25f, 196, 0.03f)).Add(Bell(0.25f, 185, 0.03f), 0.09f).Normalise(0.6f));
        yield return ("ui_appear", Glide(new Random(201), 500, 2200).Normalise(0.45f));
        yield return ("ui_disappear", Glide(new Random(202), 2000, 450).Normalise(0.4f));
        yield return ("ui_error", Bells([330, 262], 0.13f, 0.08f));
        yield return ("ui_coins", Bells([1976, 2637, 2093, 2794], 0.055f, 0.05f));
        yield return ("ui_gem", Bells([1568, 2093, 3136], 0.07f, 0.12f));
        yield return ("ui_energy", Bells([440, 660, 880], 0.06f, 0.08f));
        yield return ("ui_points", Bells([1047, 1319, 1568], 0.06f, 0.08f));
        yield return ("ui_unlocked", Bells([784, 988, 1175, 1568], 0.09f, 0.2f));
        yield return ("ui_count", new Signal(Samples(0.3f)).Add(Click(0.7f)).Add(Bell(0.3f, 660, 0.03f), gain: 0.6f).Normalise(0.6f));
        yield return ("ui_win", Bells([523, 659, 784, 1047, 1319, 1568], 0.12f, 0.4f));
        yield return ("ui_lose", Bells([523, 466, 415, 349], 0.2f, 0.3f));
    }

    private static Signal Click(float pitch) =>
        new Signal(Samples(0.09f))
            .Add(Bell(0.08f, 1250 * pitch, 0.006f))
            .Add(Bell(0.08f, 420 * pitch, 0.01f), gain: 0.7f)
            .Normalise(0.5f);

    /// <summary>
    /// Each note rings for six half-lives, down to 1/64, and the tune has room for the last one.
    /// Two notes 0.13 apart with a half-life of 0.08 take 0.74 seconds, and the second ends at
    /// 0.61.
    /// </summary>
    private static Signal Bells(float[] notes, float apart, float halfLife)
    {
        var tune = new Signal(Samples(notes.Length * apart + halfLife * 6));
        foreach (var (place, note) in notes.Index())
            tune.Add(Bell(halfLife * 6, note, halfLife), place * apart);
        return tune.Normalise(0.55f);
    }

    /// <summary>
    /// The overtones carry a fall of their own on top of Decay, so they die first and leave a pure
    /// tone: after one half-life the note is at 0.5 and its first overtone at about 0.06.
    /// </summary>
    private static Signal Bell(float seconds, float note, float halfLife) =>
        Signal.Of(seconds, t =>
                MathF.Sin(2 * MathF.PI * note * t)
                + 0.35f * MathF.Sin(2 * MathF.PI * note * 2.01f * t) * MathF.Exp(-t / halfLife)
                + 0.15f * MathF.Sin(2 * MathF.PI * note * 3.02f * t) * MathF.Exp(-2 * t / halfLife))
            .Decay(halfLife, rise: 0.002f);

    private static Signal Glide(Random chance, float from, float to)
    {
        const float seconds = 0.22f;
        var filter = Biquad.BandPass(from, 2);
        return Signal.Of(seconds, t =>
        {
            // The pitch moves by equal ratios: from 500 to 2200 it passes about 1049 halfway. One
            // filter serves the whole sound, which works because Signal.Of asks for its samples in
            // order of time.
            filter.Retune(Biquad.BandPass(from * MathF.Pow(to / from, t / seconds), 2));
            return filter.Next((float)chance.NextDouble() * 2 - 1);
        }).Swell(0.06f, 0.14f);
    }

    private static int Samples(float seconds) => (int)(seconds * Signal.Rate);
}
