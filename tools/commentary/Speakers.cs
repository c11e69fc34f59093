using System.Diagnostics;

namespace Commentary;

/// <summary>The three who speak, each into a wave file, and the box that they sit in.</summary>
internal static class Speakers
{
    private const int SamplesPerSecond = 16000;

    public static void Man(string words, Mood mood, string wave) => Run(
        "flite", "-voice", "awb", "-t", words, "-o", wave,
        "--setf", $"duration_stretch={1 / mood.Pace}", "--setf", $"int_f0_target_mean={122 * mood.Pitch}", "--setf", $"int_f0_target_stddev={15 * mood.Swing}");

    /// <summary>Her pitch can't be told to her, so the recording is raised; her throat stays as long as it is.</summary>
    public static void Woman(string words, Mood mood, string wave)
    {
        var plain = wave + ".plain.wav";
        Festival($"(voice_cmu_us_slt_arctic_hts) (utt.save.wave (utt.synth (Utterance Text \"{words}\")) \"{plain}\" 'riff)", wave);
        Run("rubberband", "--quiet", "--fine", "--formant", "--tempo", $"{mood.Pace}", "--frequency", $"{mood.Pitch}", plain, wave);
    }

    public static void Hindi(string words, Mood mood, string wave) =>
        Festival($"(voice_hindi_NSK_diphone) (utt.save.wave (utt.synth (Utterance Segments ({HindiMelody.Segments(words, mood)}))) \"{wave}\" 'riff)", wave);

    /// <summary>A microphone at the lips in a small room: no rumble, bright, evenly loud, and no silence but the one that is wanted.</summary>
    public static void ThroughTheBox(string dry, Mood mood, float lead, string wave) => Run("sox", [
        "-R", dry, "-b", "16", wave,
        .. $"""
            gain -n -12 rate {SamplesPerSecond} silence 1 0.01 -52d reverse silence 1 0.01 -52d reverse
            highpass 130 equalizer 280 1q -3 equalizer 2600 0.8q {mood.Effort} allpass 400 0.7q allpass 900 0.7q gain -n -6
            compand 0.002,0.06 6:-70,-70,-45,-38,-26,-15,-6,-9 -9 -20 0.004
            pad 0.01 0.08 reverb 14 60 12 0 0 -9 channels 1 reverse fade t 0.05 reverse gain -n -3 pad {lead}
            """.Split([' ', '\n'])]);

    private static void Festival(string script, string wave)
    {
        File.WriteAllText(wave + ".scm", script);
        Run("festival", "--heap", "1000000", "-b", wave + ".scm");
    }

    private static void Run(string program, params string[] arguments)
    {
        using var process = Process.Start(program, arguments);
        process.WaitForExit();
        if (process.ExitCode != 0)
            throw new InvalidOperationException($"This failed: {program} {string.Join(' ', arguments)}");
    }
}
