using Framework.Stores;

namespace Framework.Animation;

/// <summary>Every clip and every kind of figure in content/clips, read once.</summary>
public static class AnimationLibrary
{
    private static readonly Lock Gate = new();
    private static readonly Dictionary<string, AnimationStates> Kinds = [];
    private static IReadOnlyDictionary<string, Clip>? clips;

    public static IReadOnlyDictionary<string, Clip> Clips
    {
        get
        {
            lock (Gate)
                return clips ??= ReadClips();
        }
    }

    /// <summary>What a figure of that kind can do, such as "batsman".</summary>
    public static AnimationStates StatesOf(string kind)
    {
        var all = Clips;
        lock (Gate)
        {
            if (!Kinds.TryGetValue(kind, out var states))
                Kinds[kind] = states = StateReader.Read(kind, File.ReadAllText(ContentFolder.PathOf($"clips/{kind}.states")), all);
            return states;
        }
    }

    private static IReadOnlyDictionary<string, Clip> ReadClips()
    {
        var reader = new ClipReader();
        // Poses come first: every clip may use them.
        foreach (var file in Directory.GetFiles(ContentFolder.PathOf("clips"), "*.clip").OrderBy(file => Path.GetFileName(file) != "poses.clip").ThenBy(file => file, StringComparer.Ordinal))
            Read(reader, file);
        return reader.Build();
    }

    private static void Read(ClipReader reader, string path)
    {
        var file = Path.GetFileName(path);
        try
        {
            var text = File.ReadAllText(path);
            // A file that was cut off may still make sense, and then clips are missing.
            reader.Read(text.EndsWith('\n') ? text : throw new FormatException("its last line has no end"), file);
        }
        catch (Exception fault)
        {
            throw new DamagedContentException($"clips/{file}", fault);
        }
    }
}
