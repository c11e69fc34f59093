/*
 * Writes each sound to the given folder as a file and lists all names and lengths in clips.json.
 * The families run in parallel, and as their iterators are lazy, the synthesis happens inside the
 * loop. The list is written only after every family is done; a failed export throws and leaves it
 * unwritten.
 */
using System.Globalization;
using Raylib_cs;
using Sounds;

// Makes every sound of the game anew: dotnet run --project tools/sounds -- content/sounds
// The players' calls need the Debian packages flite and sox.
if (args is not [var folder])
{
    Console.Error.WriteLine("usage: sounds FOLDER");
    return 2;
}

Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
// Sorted by name, so the list doesn't depend on which thread finishes first. The threads share it,
// hence the lock around each entry.
var clips = new SortedDictionary<string, float>(StringComparer.Ordinal);
Parallel.ForEach((IEnumerable<(string Name, Signal Sound)>[])[CallSounds.Make(), CrowdSounds.Make(), FieldSounds.Make(), InterfaceSounds.Make(), MusicSounds.Make(), NetsSounds.Make()], family =>
{
    foreach (var (name, sound) in family)
    {
        Write(Path.Combine(folder, name + ".qoa"), sound);
        lock (clips)
            clips[name] = sound.Seconds;
    }
});
var rows = clips.Select(clip => string.Create(CultureInfo.InvariantCulture, $"  {{\"Name\": \"{clip.Key}\", \"Seconds\": {clip.Value:0.000}}}"));
File.WriteAllText(Path.Combine(folder, "clips.json"), $"{{\"Items\":[\n{string.Join(",\n", rows)}\n]}}\n");
Console.WriteLine($"{clips.Count} sounds, {clips.Values.Sum():0} seconds");
return 0;

static unsafe void Write(string path, Signal sound)
{
    var step = sound.IsDull ? 2 : 1;
    // A dull sound keeps samples 0, 2, 4 and so on and is stored at 22,050 a second, so its length
    // stays the same. Without the clamp, values beyond 1 would not fit a short.
    var samples = sound.Samples.Where((_, index) => index % step == 0).Select(value => (short)(Math.Clamp(value, -1, 1) * short.MaxValue)).ToArray();
    fixed (short* data = samples)
    {
        var wave = new Wave { Data = data, SampleCount = (uint)samples.Length, SampleRate = (uint)(Signal.Rate / step), SampleSize = 16, Channels = 1 };
        if (!Raylib.ExportWave(wave, path))
            throw new IOException($"{path} could not be written");
    }
}
