/*
 * Reads the scene files into one shared reader when Scenes is first used, and finds timelines in
 * it by name. Faults in reading and unknown names end as warnings in the log.
 */
using Framework.Timelines;

namespace Game.Presentation.CutScenes;

/// <summary>Every cut-scene in content/scenes, read once.</summary>
public static class SceneLibrary
{
    private static readonly Lazy<TimelineReader> Packaged = new(static () => Read(ContentFolder.PathOf("scenes")));

    public static IReadOnlyDictionary<string, Timeline> Scenes => Packaged.Value.Timelines;

    /// <summary>One that is missing or damaged is passed over: it is empty.</summary>
    public static Timeline Find(string? name)
    {
        if (name != null && Scenes.TryGetValue(name, out var scene))
            return scene;
        Log.Warning($"The cut-scene \"{name}\" is passed over: there is none");
        return Timeline.Empty;
    }

    internal static TimelineReader Read(string folder)
    {
        // One reader takes the files in turn. False sorts before true, so backgrounds.scene leads
        // and the others follow by ordinal path.
        var reader = new TimelineReader();
        try
        {
            // Backgrounds come first: every scene may use them.
            foreach (var file in Directory.GetFiles(folder, "*.scene").OrderBy(static file => Path.GetFileName(file) != "backgrounds.scene").ThenBy(static file => file, StringComparer.Ordinal))
                reader.Read(File.ReadAllText(file), Path.GetFileName(file));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // A file that can't be opened ends the loop: scenes read before it stay, files after
            // it are not read.
            reader.Faults.Add(fault.Message);
        }
        reader.Faults.ForEach(static fault => Log.Warning($"A cut-scene is damaged: {fault}"));
        return reader;
    }
}
