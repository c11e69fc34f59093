/*
 * Composes two pieces from tables of chords, melodies and drum beats, and synthesises every
 * instrument in code. Menu goes through the parts bar by bar, laying accompaniment, walking
 * strings and drums, and then sings the part's melody over them; Opening does the same with a
 * plainer bar and puts a fanfare on top. Both mix into one signal with AddAround, so tails that
 * pass the end ring on at the start and the piece can loop. Only the finished mix is normalised,
 * so the gains along the way are shares of one another.
 */
namespace Sounds;

/// <summary>The tune behind the menus and the opening of a story match: strings that are struck, a reed, drums, a warm bed.</summary>
public static class MusicSounds
{
    /// <summary>
    /// 96 beats a minute make a beat of 0.625 seconds, a bar of 2.5, a part of 20 and a menu tune
    /// of 60.
    /// </summary>
    private const float Beat = 60 / 96f;
    private const int BeatsInBar = 4;
    private const int BarsInPart = 8;

    // All notes are half-tones above D3. A chord has its bass first.
    private static readonly int[] Dm = [-12, 0, 7, 12, 15];
    private static readonly int[] B = [-16, -4, 3, 8, 12];
    private static readonly int[] F = [-9, 3, 7, 10, 15];
    private static readonly int[] C = [-14, -2, 5, 10, 14];
    private static readonly int[] Gm = [-7, 5, 8, 12, 17];
    private static readonly int[] A = [-5, 2, 7, 11, 14];

    /// <summary>Strolls, then rests on a reed, then dances.</summary>
    private static readonly Part[] MenuParts =
    [
        new(
            [Dm, Dm, B, B, F, F, C, C],
            [0, 2, 1, 3, 2, 3, 1, 2],
            [
                (4, 31), (5, 29), (6, 27), (7, 24), (12, 27), (13.5f, 29), (14, 27), (15, 24), (18, 24), (19, 27), (20, 31), (21.5f, 29), (22, 27),
                (26, 26), (27, 29), (28, 31), (29.5f, 29), (30, 26), (31, 22),
            ],
            IsReed: false,
            new([0, 1.5f, 2, 3.25f], [0.5f, 1, 1.75f, 2.5f, 3, 3.5f, 3.75f], 0.5f)),
        new(
            [Gm, C, F, B, Gm, C, A, A],
            [0, 1, 2, 3],
            [(0, 29), (3, 27), (4, 26), (6, 22), (8, 27), (11, 29), (12, 27), (14, 24), (16, 20), (18, 24), (20, 26), (22, 29), (24, 31), (26, 29), (27, 27), (28, 26)],
            IsReed: true,
            new([0, 2.5f], [1, 3], 0.28f)),
        new(
            [Dm, B, F, C, Dm, B, Gm, A],
            [3, 1, 2, 0, 3, 2, 1, 2],
            [
                (0, 24), (0.5f, 27), (1, 31), (2.5f, 29), (3, 27), (4, 29), (5, 27), (5.5f, 24), (6.5f, 27), (8, 27), (8.5f, 29), (9, 31), (10.5f, 34), (11, 31),
                (12, 29), (13, 26), (13.5f, 29), (14.5f, 26), (15, 22), (16, 24), (16.5f, 27), (17, 31), (18.5f, 36), (19, 34), (20, 32), (21, 31), (21.5f, 27), (22.5f, 29),
                (24, 29), (24.5f, 31), (25, 32), (26.5f, 31), (27, 29), (28, 31), (29.5f, 29), (30, 26), (31, 23),
            ],
            IsReed: false,
            new([0, 0.75f, 2, 2.75f], [0.5f, 1, 1.25f, 1.5f, 2.5f, 3, 3.25f, 3.5f, 3.75f], 0.55f)),
    ];

    private static readonly Rhythm Roll = new([0, 2], [1, 1.5f, 2, 2.5f, 2.75f, 3, 3.25f, 3.5f, 3.75f], 0.5f);

    public static IEnumerable<(string Name, Signal Sound)> Make()
    {
        yield return ("music_menu", Menu(new Random(301)));
        yield return ("music_opening", Opening(new Random(302)));
    }

    /// <summary>
    /// One seeded generator runs through all the instruments in turn, so a run repeats exactly, but
    /// adding, removing or moving a call changes the noise of everything after it.
    /// </summary>
    private static Signal Menu(Random chance)
    {
        var tune = Bars(MenuParts.Length * BarsInPart);
        foreach (var (number, part) in MenuParts.Index())
        {
            var start = number * BarsInPart * BeatsInBar * Beat;
            for (var bar = 0; bar < BarsInPart; bar++)
            {
                var at = start + bar * BeatsInBar * Beat;
                Accompany(tune, part.Chords[bar], at, chance);
                // The walk spreads evenly over the bar whatever its length: eight steps are half a
                // beat apart, four a whole beat. The 1 skips the bass, so steps must lie between 0
                // and 3 for chords of five notes. The 12 lifts the string an octave above the bed,
                // and every fourth step is struck harder.
                for (var step = 0; step < part.Walk.Length; step++)
                    tune.AddAround(Plucked(Hertz(part.Chords[bar][1 + part.Walk[step]] + 12), 1.2f, 0.22f, chance), at + step * BeatsInBar * Beat / part.Walk.Length, step % 4 == 0 ? 0.2f : 0.13f);
                Drums(tune, bar == BarsInPart - 1 ? Roll : part.Drums, at, chance);
            }
            Sing(tune, part, start, chance);
        }
        return tune.Normalise(0.7f).AsDull();
    }

    /// <summary>A fanfare, and the wait for the first ball: it is heard for as long as somebody reads.</summary>
    private static Signal Opening(Random chance)
    {
        int[][] wait = [Dm, Dm, Dm, B, C, Dm, Dm, B, Gm, A];
        var heartbeat = new Rhythm([0, 0.5f, 2.5f], [1.5f, 3, 3.5f], 0.3f);
        var tune = Bars(wait.Length);
        for (var bar = 0; bar < wait.Length; bar++)
        {
            Accompany(tune, wait[bar], bar * BeatsInBar * Beat, chance);
            Drums(tune, bar == 0 ? MenuParts[0].Drums : bar == wait.Length - 1 ? Roll : heartbeat, bar * BeatsInBar * Beat, chance);
        }
        // The fanfare is built apart so that only it gets the hall. Two bars are 5 seconds, and
        // its last note starts at 1.875 and lasts 2.4, so Add cuts nothing off. Each step sounds
        // with its octave and its fourth below.
        var fanfare = Bars(2);
        int[] rise = [12, 15, 19, 24];
        for (var step = 0; step < rise.Length; step++)
            foreach (var part in (int[])[0, -12, -5])
                fanfare.Add(Brass(Hertz(rise[step] + part), step == 3 ? 2.4f : Beat * 0.9f), step * Beat, 0.17f);
        return tune.AddAround(fanfare.Hall(0.8f, 0.5f, chance), 0, 0.5f).Normalise(0.8f).AsDull();
    }

    private static Signal Bars(int count) => new((int)(count * BeatsInBar * Beat * Signal.Rate));

    private static void Accompany(Signal tune, int[] chord, float at, Random chance)
    {
        // The bed leaves out the bass, which is plucked below. Each chord lasts 1.15 bars, or
        // 2.875 seconds, so its fall overlaps the rise of the next by 0.375 seconds and no gap
        // opens at the bar line.
        foreach (var note in chord[1..])
            tune.AddAround(Bed(Hertz(note), BeatsInBar * Beat * 1.15f), at, 0.05f);
        tune.AddAround(Plucked(Hertz(chord[0]), 1.4f, 0.35f, chance), at, 0.5f);
        tune.AddAround(Plucked(Hertz(chord[0]), 0.8f, 0.25f, chance), at + 2.5f * Beat, 0.35f);
    }

    private static void Sing(Signal tune, Part part, float start, Random chance)
    {
        foreach (var (number, (beat, note)) in part.Melody.Index())
        {
            // A note reaches to the next one, or to beat 32 for the last, but no more than 3.5
            // beats. A last note on beat 28 would have 4 and gets 3.5, about 2.3 seconds with the
            // overlap of 1.05. Only the reed uses this; a string rings 1.6 seconds regardless. The
            // melody must be in order of beats, or the length turns negative.
            var beats = MathF.Min(3.5f, (number + 1 < part.Melody.Length ? part.Melody[number + 1].Beat : BarsInPart * BeatsInBar) - beat);
            var sound = part.IsReed ? Reed(Hertz(note), beats * Beat * 1.05f, chance) : Plucked(Hertz(note), 1.6f, 0.35f, chance);
            tune.AddAround(sound, start + beat * Beat, part.IsReed ? 0.09f : 0.17f);
        }
    }

    // A dholak: the deep head carries the beat, the sharp one plays between.
    private static void Drums(Signal tune, Rhythm rhythm, float start, Random chance)
    {
        foreach (var at in rhythm.Deep)
            tune.AddAround(Head(95, 0.09f, 0.15f, chance), start + at * Beat, rhythm.Gain);
        // The sharp head gets between 0.32 and 0.48 of the rhythm's gain, drawn anew for each
        // stroke so that the strokes differ.
        foreach (var at in rhythm.Sharp)
            tune.AddAround(Head(330, 0.03f, 0.5f, chance), start + at * Beat, rhythm.Gain * 0.4f * (0.8f + 0.4f * (float)chance.NextDouble()));
    }

    private static Signal Head(float frequency, float halfLife, float slap, Random chance)
    {
        var phase = 0f;
        return Signal.Of(halfLife * 7, t =>
            {
                // The skin starts 1.6 times too high and settles within a few hundredths of a
                // second: 95 hertz begins at 152. As the frequency changes, the phase is summed
                // sample by sample; multiplying it by t would bend the pitch wrongly.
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
        // Each sample moves only a share of the way towards fresh noise, so a lower brightness
        // gives a duller string from the start: 0.22 moves 0.42 of the way.
        for (var index = 0; index < loop.Length; index++)
            loop[index] = last += (((float)chance.NextDouble() * 2 - 1) - last) * (brightness + 0.2f);
        // A loop has whole samples, and so seldom the wanted tone: it is read a little faster or slower.
        var speed = frequency * (loop.Length + 0.5f) / Signal.Rate;
        var place = 0;
        float before = 0, after = 0, between = 0;
        return Signal.Of(seconds, _ =>
        {
            // Takes as many samples from the loop as the speed has moved past, then reads between
            // the last two. At 146.83 hertz the loop has 300 samples instead of 300.35; the
            // averaging in Swing delays by another half, so the speed is 300.5 / 300.35, about
            // 1.0005.
            for (between += speed; between >= 1; between--)
                (before, after) = (after, Swing());
            return float.Lerp(before, after, between);
        }).LowPass(7500).LowPass(7500).Swell(0.002f, seconds * 0.4f);

        // Gives out one sample and puts back the mean of it and its neighbour, times 0.997. The
        // mean wears down high tones faster than low ones, and the factor makes the whole string
        // fade. It moves the shared place, so each call advances the loop.
        float Swing()
        {
            var next = (place + 1) % loop.Length;
            var value = loop[place];
            loop[place] = 0.4985f * (loop[place] + loop[next]);
            place = next;
            return value;
        }
    }

    // A bamboo flute: hardly any overtones, breath, and a tremble that comes late.
    private static Signal Reed(float frequency, float seconds, Random chance)
    {
        var phase = 0f;
        return Signal.Of(seconds, t =>
            {
                // The tremble swings 5.2 times a second and grows over the first second to 0.6
                // percent of the pitch, so short notes stay almost straight.
                phase += frequency * (1 + 0.006f * MathF.Min(1, t) * MathF.Sin(MathF.Tau * 5.2f * t)) / Signal.Rate;
                return MathF.Sin(MathF.Tau * phase) + 0.22f * MathF.Sin(2 * MathF.Tau * phase) + 0.08f * MathF.Sin(3 * MathF.Tau * phase);
            })
            .Add(Signal.Noise(seconds, chance).Resonate(frequency * 2, 4), gain: 0.12f)
            .Swell(0.07f, 0.15f);
    }

    /// <summary>
    /// Two saws 0.3 percent below and above the note drift against each other, which makes the
    /// chord shimmer slowly; the third adds the octave.
    /// </summary>
    private static Signal Bed(float frequency, float seconds) =>
        Signal.Of(seconds, t =>
                Saw(frequency * 0.997f * t) + Saw(frequency * 1.003f * t) + 0.5f * Saw(frequency * 2 * t))
            .LowPass(900).LowPass(1400).Swell(seconds * 0.3f, seconds * 0.3f);

    private static Signal Brass(float frequency, float seconds) =>
        Signal.Of(seconds, t => Saw(frequency * t) + Saw(frequency * 1.004f * t)).LowPass(2600).Swell(0.05f, seconds * 0.5f);

    /// <summary>
    /// Takes whole swings, not radians: 0 gives -1, 0.5 gives 0, and it falls back at 1.
    /// </summary>
    private static float Saw(float turns) => 2 * (turns - MathF.Floor(turns)) - 1;

    /// <summary>
    /// Twelve half-tones double the frequency: 0 is 146.83 hertz, 12 is 293.66 and 19 is about 440.
    /// </summary>
    private static float Hertz(int halfTonesAboveD) => 146.83f * MathF.Pow(2, halfTonesAboveD / 12f);

    /// <param name="Chords">One a bar.</param>
    /// <param name="Walk">Which notes of the chord are struck one after the other, in even steps.</param>
    /// <param name="Melody">Each note sounds until the next.</param>
    private sealed record Part(int[][] Chords, int[] Walk, (float Beat, int Note)[] Melody, bool IsReed, Rhythm Drums);

    /// <summary>The beats of a bar on which each head is struck.</summary>
    private sealed record Rhythm(float[] Deep, float[] Sharp, float Gain);
}
