/*
 * Plays a two-over match without a window and mixes, at each tick, the samples that its voices
 * would sound. The Watch callback splits the playing voices into commentary and ground, tracks the
 * highest peak and adds up the energy of both for each spoken line. Mix builds one tick of sound
 * from decoded files that Recording keeps. When the innings is over, the energies become decibels
 * and are checked against fixed limits.
 */
using Framework;
using Framework.Audio;
using Framework.Stores;
using Game.Data;
using Game.Modes;
using Game.Presentation.Sound;
using Game.Tests.Modes;
using Raylib_cs;

namespace Desktop.Tests;

/// <summary>Mixes what the voices of a match play, sample by sample, as the loudspeaker would.</summary>
public sealed class MixTests
{
    private const int Rate = 44100;
    /// <summary>
    /// Whole samples only: a remainder of the division is dropped.
    /// </summary>
    private const int SamplesATick = Rate / World.TicksPerSecond;

    private readonly Dictionary<string, float[]> recordings = [];

    [Theory]
    [InlineData(CommentaryLanguage.English1)]
    [InlineData(CommentaryLanguage.English2)]
    [InlineData(CommentaryLanguage.Hindi)]
    public void In_two_overs_nothing_clips_and_every_line_stands_clear_of_a_ground_that_goes_on(CommentaryLanguage language)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        using var match = new ModelMatch(new Friendly { Overs = 2 }, seed: 5, new ModelPlayer { Seed = 5, IsInAHurry = false });
        ProfileManager.Instance.SaveFtue(ProfileData.FTUEMode.LEGENDARY, "");
        var commentator = match.World.Scenes.FindFirst<Commentator>()!;
        commentator.IsEnabled = false;
        commentator.IsEnabled = true;
        commentator.ChangeLanguage(language);

        var peak = 0f;
        // Starts is part of the key, so a voice that speaks again opens a new entry instead of
        // adding to its last line.
        var lines = new Dictionary<(Voice, int), (double Speech, double Ground)>();
        match.Watch = () =>
        {
            // The commentary is the group under true. SingleOrDefault below throws if two of its
            // voices play at once, so the test also demands one line at a time.
            var playing = match.World.Audio.Voices.Where(static voice => voice.IsPlaying).ToLookup(static voice => voice.Group.Name == "commentary");
            var (speech, ground) = (Mix(playing[true]), Mix(playing[false]));
            // Measured on the sum of both groups and before the early return, so ticks without
            // speech count too.
            peak = MathF.Max(peak, speech.Zip(ground, static (one, other) => MathF.Abs(one + other)).Max());
            // Some lines begin with silence, in which the stumps or the umpire are heard.
            if (playing[true].SingleOrDefault() is not { } speaker || speaker.Elapsed < speaker.Clip!.Lead)
                return;
            // The first tick of a line finds nothing and starts from two zeros.
            var soFar = lines.GetValueOrDefault((speaker, speaker.Starts));
            lines[(speaker, speaker.Starts)] = (soFar.Speech + speech.Sum(static x => x * x), soFar.Ground + ground.Sum(static x => x * x));
        };
        match.PlayInnings();

        // The innings may end on a line's first breath.
        var clearances = lines.Values.SkipLast(1).Select(static line => 10 * Math.Log10(line.Speech / line.Ground)).Order().ToList();
        TestContext.Current.TestOutputHelper!.WriteLine($"{language}: peak {peak:0.00}, {clearances.Count} lines, {clearances[0]:0.0} to {clearances[^1]:0.0} dB clear");
        Assert.InRange(peak, 0.5f, 1);
        // The list is sorted, so its ends are the least and the most clear line. 6 dB means about
        // 4 times the energy of the ground, 14 dB about 25 times.
        Assert.True(clearances is { Count: >= 6 } and [>= 6, .., <= 14], string.Join(' ', clearances));
    }

    private float[] Mix(IEnumerable<Voice> voices)
    {
        // Starts as silence, which is also the result when no voice plays.
        var mixed = new float[SamplesATick];
        foreach (var voice in voices)
        {
            // The start is counted in samples at normal speed, and the pitch then stretches the
            // whole position: after 1 second at pitch 2, reading begins at sample 88200. Loops
            // wrap round at the end, while other voices add nothing beyond it.
            var (samples, level, start) = (Recording(voice.Clip!.Name), voice.Level, voice.Elapsed * Rate);
            for (var index = 0; index < mixed.Length; index++)
                if ((int)((start + index) * voice.Pitch) is var at && (voice.Loops || at < samples.Length))
                    mixed[index] += samples[at % samples.Length] * level;
        }
        return mixed;
    }

    private unsafe float[] Recording(string name)
    {
        if (recordings.TryGetValue(name, out var known))
            return known;
        var wave = Raylib.LoadWave(ContentFolder.PathOf($"sounds/{name}.qoa"));
        Raylib.WaveFormat(ref wave, Rate, 32, 1);
        // The wave is now 32-bit with one channel, so its data reads as one float per sample. It
        // must be copied before UnloadWave frees it.
        recordings[name] = new Span<float>(wave.Data, (int)wave.SampleCount).ToArray();
        Raylib.UnloadWave(wave);
        return recordings[name];
    }
}
