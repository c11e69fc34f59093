/*
 * Makes four short shouts by running two outside programs, which must both be installed. For each
 * one, Call has flite speak the words into a temporary file, sox trims and roughens that into a
 * second file, and Read turns the result into a Signal. The sounds are made lazily, each when the
 * caller asks for it.
 */
using System.Diagnostics;
using System.Globalization;
using Raylib_cs;

namespace Sounds;

/// <summary>What players and umpire call, in a voice that no commentator has. It is spoken by Debian's flite and shouted by sox.</summary>
public static class CallSounds
{
    public static IEnumerable<(string Name, Signal Sound)> Make()
    {
        // The keeper sees the ball go up before he calls.
        yield return ("call_catch", Call("Catch it!", hertz: 215, stretch: 0.95f, silence: 1.2f));
        yield return ("call_come_on", Call("Come on!", hertz: 195, stretch: 1));
        yield return ("call_bowling", Call("Bowling, mate!", hertz: 185, stretch: 0.9f));
        yield return ("call_umpire", Call("Wide ball!", hertz: 150, stretch: 1.1f));
    }

    /// <summary>
    /// A stretch above 1 slows the speech. The silence is in seconds and is added after sox has
    /// trimmed both ends; the end is trimmed by turning the sound round and back.
    /// </summary>
    private static Signal Call(string words, float hertz, float stretch, float silence = 0)
    {
        var folder = Directory.CreateTempSubdirectory("call");
        var (dry, shouted) = (Path.Combine(folder.FullName, "dry.wav"), Path.Combine(folder.FullName, "shouted.wav"));
        Run("flite", "-voice", "rms", "-t", words, "-o", dry,
            "--setf", Text($"int_f0_target_mean={hertz}"), "--setf", "int_f0_target_stddev=32", "--setf", Text($"duration_stretch={stretch}"));
        // No silence around it, the effort of a shout, evenly loud, and the open ground behind.
        Run("sox", [
            "-R", dry, "-b", "16", "-r", $"{Signal.Rate}", shouted,
            .. Text($"""
                gain -n -10 rate {Signal.Rate} silence 1 0.01 -45d reverse silence 1 0.01 -45d reverse
                highpass 180 equalizer 2600 0.8q 6 gain -n -3 compand 0.002,0.06 6:-70,-70,-45,-38,-26,-15,-6,-9 -6 -20 0.004
                pad {silence} 0.35 reverb 30 60 60 0 8 -4 channels 1 reverse fade t 0.1 reverse gain -n -2
                """).Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries)]);
        // The samples are copied out here, before the folder goes.
        var call = Read(shouted);
        folder.Delete(recursive: true);
        return call;
    }

    /// <summary>
    /// Both programs expect a decimal point, and a local culture might write 0.95 as 0,95.
    /// </summary>
    private static string Text(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// The cast to short relies on the 16 bits, and the plain count on the single channel, that sox
    /// was told to write. The wave's memory is unmanaged and must be released by hand.
    /// </summary>
    private static unsafe Signal Read(string path)
    {
        var wave = Raylib.LoadWave(path);
        var signal = new Signal((int)wave.SampleCount);
        for (var index = 0; index < signal.Samples.Length; index++)
            signal.Samples[index] = ((short*)wave.Data)[index] / (float)short.MaxValue;
        Raylib.UnloadWave(wave);
        return signal;
    }

    private static void Run(string program, params string[] arguments)
    {
        // Arguments go over as a list, so words with spaces stay one argument without quotes.
        using var process = Process.Start(program, arguments);
        // The next step reads the file this program writes, so it must have ended first.
        process.WaitForExit();
        if (process.ExitCode != 0)
            throw new InvalidOperationException($"This failed: {program} {string.Join(' ', arguments)}");
    }
}
