/*
 * Loads two JSON tables, one of recordings and one of named sounds, and builds playable containers
 * from them. Read must come first, as the constructor is private; Containers is then called once
 * for each enum of names. An entry reaches the game when its Kind equals the enum's type name and
 * its Name equals a member.
 */
using System.Text.Json;
using Framework.Audio;

namespace Game.Presentation.Sound;

/// <summary>The authored sounds: which recordings a name stands for, how loud and how high.</summary>
public sealed class SoundBook
{
    private static readonly string Folder = ContentFolder.PathOf("sounds");

    private readonly Dictionary<string, AudioClip> clips;
    private readonly Entry[] entries;

    private SoundBook(Dictionary<string, AudioClip> clips, Entry[] entries) => (this.clips, this.entries) = (clips, entries);

    /// <summary>Reads the tables; without them the game is silent.</summary>
    public static SoundBook Read()
    {
        try
        {
            // Clip names must be unique, since ToDictionary throws an ArgumentException on a
            // repeat and the catch below doesn't take that kind.
            var clips = Table<AudioClip>("clips.json").ToDictionary(clip => clip.Name);
            return new SoundBook(clips, Table<Entry>("sounds.json"));
        }
        catch (Exception fault) when (fault is IOException or JsonException)
        {
            Log.Error($"The table of sounds can't be read, so the game is silent: {fault.Message}");
            // A failure in either table empties both, so Containers returns empty lists and
            // callers need no special case.
            return new SoundBook([], []);
        }

        // A file holding a JSON null, or no Items, counts as an empty table.
        static T[] Table<T>(string file) =>
            JsonSerializer.Deserialize<Rows<T>>(File.ReadAllText(Path.Combine(Folder, file)))?.Items ?? [];
    }

    /// <summary>One container, with a voice of its own, for each entry of that kind whose name the game knows.</summary>
    public List<SoundContainer> Containers<TName>(MixerGroup group)
        where TName : struct, Enum
    {
        var containers = new List<SoundContainer>();
        foreach (var entry in entries.Where(entry => entry.Kind == typeof(TName).Name))
        {
            // The match is case-sensitive, so the table must spell the member exactly.
            if (!Enum.TryParse<TName>(entry.Name, out var name))
            {
                Log.Warning($"No sound of the game is named {entry.Name}");
                continue;
            }
            // Adds a voice to the current scene at each call; whoever asks for the containers has
            // to remove them again.
            var voice = AudioScene.Current.AddVoice(group);
            voice.Volume = entry.Volume;
            // Unknown clip names are dropped without a warning. A container may end up with no
            // recordings, and SoundManager then declines to start it.
            var recordings = entry.Clips.Where(clips.ContainsKey).Select(clip => clips[clip]).ToArray();
            containers.Add(new SoundContainer(Convert.ToInt32(name), recordings, voice, entry.MinPitch, entry.MaxPitch));
        }
        return containers;
    }

    private sealed record Rows<T>(T[] Items);

    /// <summary>
    /// The defaults apply to values the JSON leaves out: full volume and unchanged pitch.
    /// </summary>
    private sealed record Entry(string Kind, string Name, string[] Clips, float Volume = 1, float MinPitch = 1, float MaxPitch = 1);
}
