/*
 * Reads a table of lines and records each wording in three voices: a man, a woman and a Hindi
 * speaker. RecordAll speaks each clip dry into a scratch folder, sends it through the box, masters
 * it into a .qoa file and lists the clips in one JSON file per language. The three runs must
 * follow one another, because they reuse the same scratch file names.
 */
using System.Globalization;
using Commentary;
using Raylib_cs;

// Records the commentary anew: dotnet run --project tools/commentary -- tools/commentary/lines.txt content/sounds
// It needs the Debian packages flite, festival, festvox-us-slt-hts, festvox-hi-nsk, festival-hi, rubberband-cli and sox.
if (args is not [var table, var sounds])
{
    Console.Error.WriteLine("usage: commentary LINES FOLDER");
    return 2;
}

// Pace and pitch go to other programs as text, and seconds into JSON, where a decimal comma would
// spoil them. The thread default covers the parallel workers too.
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
var lines = Line.Read(table);
var scratch = Directory.CreateTempSubdirectory("commentary");
RecordAll("English1", static (wording, mood, wave) => Speakers.Man(wording.English, mood, wave));
RecordAll("English2", static (wording, mood, wave) => Speakers.Woman(wording.English, mood, wave));
RecordAll("Hindi", static (wording, mood, wave) => Speakers.Hindi(wording.Hindi, mood, wave));
scratch.Delete(recursive: true);
return 0;

void RecordAll(string language, Action<(string English, string Hindi), Mood, string> speak)
{
    var folder = Path.Combine(sounds, "commentary", language);
    if (Directory.Exists(folder))
        Directory.Delete(folder, recursive: true);
    Directory.CreateDirectory(folder);
    // Nothing is recorded until string.Join below walks this query; AsOrdered keeps the rows in
    // the table's order.
    var rows = lines.AsParallel().AsOrdered().WithDegreeOfParallelism(2).Select(line =>
    {
        var clips = line.Wordings.Select((wording, take) =>
        {
            // Only one row of a name may carry wordings, since a second would write over the same
            // files.
            var name = $"{line.Name.ToLowerInvariant()}_{take + 1}";
            var (dry, wave) = (Path.Combine(scratch.FullName, name + ".dry.wav"), Path.Combine(scratch.FullName, name + ".wav"));
            speak(wording, line.Mood.OnTake(take), dry);
            Speakers.ThroughTheBox(dry, line.Mood, line.Lead, wave);
            var seconds = Recording.Master(wave, line.Mood.Loudness, line.Lead, Path.Combine(folder, name + ".qoa"));
            var lead = line.Lead > 0 ? $", \"Lead\": {line.Lead}" : "";
            return $$"""{"Name": "commentary/{{language}}/{{name}}", "Seconds": {{seconds:0.000}}{{lead}}}""";
        });
        return $$"""  {"_Event": "{{line.Event}}", "_Commentary": "{{line.Name}}", "_Clips": [{{string.Join(", ", clips)}}]}""";
    });
    File.WriteAllText(folder + ".json", $"{{\"Items\":[\n{string.Join(",\n", rows)}\n]}}\n");
    Console.WriteLine($"{language}: {lines.Sum(static line => line.Wordings.Count)} wordings");
}
