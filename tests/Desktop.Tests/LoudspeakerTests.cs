/*
 * Plays good and damaged recordings through a Loudspeaker that reads from a temporary folder, and
 * counts the log lines that name each one. OpenSilently prepares a null sound device before the
 * loudspeaker is created. The test then writes a file, starts a voice on it, and lets world and
 * loudspeaker run side by side for ten ticks. Note gathers the log in a queue, which the test
 * searches afterwards.
 */
using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using Desktop.Sound;
using Framework;
using Framework.Audio;
using Framework.Stores;
using Raylib_cs;

namespace Desktop.Tests;

public sealed class LoudspeakerTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("sounds").FullName;
    /// <summary>
    /// A concurrent queue, so that Note may be called from whichever thread writes the log.
    /// </summary>
    private readonly ConcurrentQueue<string> logged = [];

    public LoudspeakerTests() => Log.Written += Note;

    public void Dispose()
    {
        // The event is static and would go on calling this instance if the handler stayed.
        Log.Written -= Note;
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_recording_that_is_missing_or_damaged_is_passed_over_with_a_line_and_the_others_play()
    {
        // Sorted, because the order of GetFiles is not guaranteed and each run should use the same
        // recording.
        var whole = File.ReadAllBytes(Directory.GetFiles(ContentFolder.PathOf("sounds"), "*.qoa").Order().First());
        (string Name, byte[]? Bytes, bool IsPassedOver)[] files =
        [
            ("missing", null, true),
            ("empty", [], true),
            ("scrambled", [.. whole.Reverse()], true),
            ("cut_short", whole[..(whole.Length / 2)], false),
            ("whole", whole, false),
        ];
        using var loudspeaker = OpenSilently();
        var world = new World();
        Directory.CreateDirectory(Path.Combine(folder, "commentary"));
        // Half a recording still counts as playable and must give no line. Five files in three
        // ways make fifteen clips.
        foreach (var (name, bytes, isPassedOver) in files)
        {
            // Effects, lines and loops are each read in their own way.
            foreach (var (clip, loops) in new[] { (name, false), ($"commentary/{name}", false), ($"{name}_loop", true) })
            {
                if (bytes != null)
                    File.WriteAllBytes(Path.Combine(folder, clip + ".qoa"), bytes);
                var voice = world.Audio.AddVoice(new MixerGroup("effects"));
                (voice.Clip, voice.Loops) = (new AudioClip(clip, 0.1f), loops);
                voice.Play();
                for (var frame = 0; frame < 10; frame++)
                {
                    world.Tick();
                    loudspeaker.Follow(world.Audio);
                }
                // The space after the clip's name keeps "missing" from also counting the line for
                // "missing_loop". After ten ticks a loop must still be playing and a single sound
                // must have ended, whether or not its file could be read. The clip stands on both
                // sides only so that a failure names it.
                Assert.Equal((clip, isPassedOver ? 1 : 0, loops), (clip, logged.Count(line => line.Contains($"sound {clip} ")), voice.IsPlaying));
            }
        }
    }

    /// <summary>On a machine without a sound card the system is given a device that swallows everything.</summary>
    private Loudspeaker OpenSilently()
    {
        var settings = Path.Combine(folder, "asound.conf");
        File.WriteAllText(settings, "pcm.default { type null }");
        // Set through libc, because .NET on Unix changes only its own copy of the environment,
        // which the native sound library does not see. It has to happen before the loudspeaker
        // opens the device.
        if (OperatingSystem.IsLinux())
            Assert.Equal(0, SetVariable("ALSA_CONFIG_PATH", settings, overwrite: 1));
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        var loudspeaker = new Loudspeaker(folder);
        Assert.SkipUnless(Raylib.IsAudioDeviceReady(), "This machine has no sound library");
        return loudspeaker;
    }

    private void Note(LogLevel level, string line) => logged.Enqueue(line);

    [DllImport("libc", EntryPoint = "setenv", BestFitMapping = false)]
    private static extern int SetVariable([MarshalAs(UnmanagedType.LPStr)] string name, [MarshalAs(UnmanagedType.LPStr)] string value, int overwrite);
}
