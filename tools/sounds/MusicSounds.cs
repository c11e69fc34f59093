namespace Sounds;

/// <summary>The tune behind the menus and the fanfares of the broadcast: strings that are struck, drums, a warm bed.</summary>
public static class MusicSounds
{
    private const float Beat = 60 / 96f;
    private const int BeatsInBar = 4;

    // Four chords in D minor, as half-tones above D3, and the bass note below each.
    private static readonly (int Bass, int[] Notes)[] Chords =
    [
        (-12, [0, 7, 12, 15]),
        (-16, [-4, 3, 8, 12]),
        (-9, [3, 7, 10, 15]),
        (-14, [-2, 5, 10, 14]),
    ];

    public static IEnumerable<(string Name, Signal Sound)> Make()
    {
        yield return ("music_menu", Menu(new Random(301)));
        yield return ("music_opening", Opening(new Random(302)));
    }

    private static Signal Menu(Random chance)
    {
        const int bars = 8;
        var tune = new Signal((int)(bars * BeatsInBar * Beat * Signal.Rate));
        int[] walk = [0, 2, 1, 3, 2, 3, 1, 2];
        int[] melody = [19, 17, 15, 12, 15, 14, 12, 10];
        for (var bar = 0; bar < bars; bar++)
        {
            var (bass, notes) = Chords[bar / 2 % Chords.Length];
            var start = bar * BeatsInBar * Beat;
            foreach (var note in notes)
                tune.AddAround(Bed(Hertz(note), BeatsInBar * Beat * 1.15f), start, 0.05f);
            tune.AddAround(Plucked(Hertz(bass), 1.4f, 0.35f, chance), start, 0.5f);
            tune.AddAround(Plucked(Hertz(bass), 0.8f, 0.25f, chance), start + 2.5f * Beat, 0.35f);
            for (var step = 0; step < 8; step++)
                tune.AddAround(Plucked(Hertz(notes[walk[step]] + 12), 1.2f, 0.22f, chance), start + step * Beat / 2, step % 4 == 0 ? 0.2f : 0.13f);
            if (bar % 2 == 1)
                for (var step = 0; step < 4; step++)
                    tune.AddAround(Plucked(Hertz(melody[(bar / 2 * 4 + step) % melody.Length] + 12), 1.6f, 0.35f, chance), start + step * Beat, 0.16f);
            Drums(tune, start, chance, gain: 0.5f);
        }
        return tune.Normalise(0.7f);
    }

    private static Signal Opening(Random chance)
    {
        var tune = new Signal((int)(9 * Beat * Signal.Rate));
        Drums(tune, 0, chance, gain: 0.9f);
        int[] rise = [12, 15, 19, 24];
        for (var step = 0; step < rise.Length; step++)
            foreach (var part in (int[])[0, -12, -5])
                tune.Add(Brass(Hertz(rise[step] + part), step == 3 ? 2.4f : Beat * 0.9f), step * Beat, 0.2f);
        return tune.Hall(0.8f, 0.5f, chance).Normalise(0.8f);
    }

    // A dholak's pattern: the deep head on the beat, the sharp one between.
    private static void Drums(Signal tune, float start, Random chance, float gain)
    {
        foreach (var at in (float[])[0, 1.5f, 2, 3.25f])
            tune.AddAround(Head(95, 0.09f, 0.15f, chance), start + at * Beat, gain);
        foreach (var at in (float[])[0.5f, 1, 1.75f, 2.5f, 3, 3.5f, 3.75f])
            tune.AddAround(Head(330, 0.03f, 0.5f, chance), start + at * Beat, gain * 0.4f * (0.8f + 0.4f * (float)chance.NextDouble()));
    }

    private static Signal Head(float frequency, float halfLife, float slap, Random chance)
    {
        var phase = 0f;
        return Signal.Of(halfLife * 7, t =>
            {
                phase += frequency * (1 + 0.6f * MathF.Exp(-t / 0.02f)) / Signal.Rate;
                return MathF.Sin(2 * MathF.PI * phase);
            })
            .Decay(halfLife)
            .Add(Signal.Noise(0.03f, chance).Resonate(frequency * 5, 1.5f).Decay(0.004f), gain: slap);
    }

    // A string: noise that runs round a loop as long as one swing and grows dull on the way.
    private static Signal Plucked(float frequency, float seconds, float brightness, Random chance)
    {
        var loop = new float[(int)(Signal.Rate / frequency)];
        var last = 0f;
        for (var index = 0; index < loop.Length; index++)
            loop[index] = last += (((float)chance.NextDouble() * 2 - 1) - last) * (brightness + 0.2f);
        var place = 0;
        return Signal.Of(seconds, _ =>
        {
            var next = (place + 1) % loop.Length;
            var value = loop[place];
            loop[place] = 0.4985f * (loop[place] + loop[next]);
            place = next;
            return value;
        }).Swell(0.002f, seconds * 0.4f);
    }

    private static Signal Bed(float frequency, float seconds) =>
        Signal.Of(seconds, t =>
                Saw(frequency * 0.997f * t) + Saw(frequency * 1.003f * t) + 0.5f * Saw(frequency * 2 * t))
            .LowPass(900).LowPass(1400).Swell(seconds * 0.3f, seconds * 0.3f);

    private static Signal Brass(float frequency, float seconds) =>
        Signal.Of(seconds, t => Saw(frequency * t) + Saw(frequency * 1.004f * t)).LowPass(2600).Swell(0.05f, seconds * 0.5f);

    private static float Saw(float turns) => 2 * (turns - MathF.Floor(turns)) - 1;

    private static float Hertz(int halfTonesAboveD) => 146.83f * MathF.Pow(2, halfTonesAboveD / 12f);
}
