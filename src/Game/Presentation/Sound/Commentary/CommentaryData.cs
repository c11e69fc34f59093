using System.Text.Json;
using System.Text.Json.Serialization;
using Framework.Audio;
using static Game.Match.GamePlayEventBroadcasting;

namespace Game.Presentation.Sound;

/// <summary>All that one voice has recorded, and which events of a match its lines answer.</summary>
public sealed partial class CommentaryData
{
    private static readonly JsonSerializerOptions Json = new() { IncludeFields = true, Converters = { new JsonStringEnumConverter() } };

    [JsonPropertyName("Items")]
    public Commentary[] _CommentaryList = [];

    private readonly Dictionary<Event, List<COMMENTARY_EVENT>> mMappings = [];

    /// <summary>A voice whose table can't be read says nothing.</summary>
    public static CommentaryData Read(CommentaryLanguage language)
    {
        try
        {
            var data = JsonSerializer.Deserialize<CommentaryData>(File.ReadAllText(ContentFolder.PathOf($"sounds/commentary/{language}.json")), Json) ?? new();
            // Every match begins with other wordings.
            foreach (var line in data._CommentaryList)
                World.Current.ShowRandom.Shuffle(line._Clips);
            data.Filter();
            return data;
        }
        catch (Exception fault) when (fault is IOException or JsonException)
        {
            Log.Warning($"The lines of the commentator {language} can't be read: {fault.Message}");
            return new();
        }
    }

    public void Filter()
    {
        mMappings.Clear();
        foreach (var lines in _CommentaryList.GroupBy(static line => line._Event))
            mMappings[lines.Key] = [.. lines.Select(static line => line._Commentary)];
    }

    /// <summary>Where the first line of that name stands; −1 when there is none.</summary>
    public int Get(COMMENTARY_EVENT aEvent)
    {
        for (var index = 0; index < _CommentaryList.Length; index++)
            if (_CommentaryList[index]._Commentary == aEvent)
                return index;
        return -1;
    }

    public IReadOnlyList<COMMENTARY_EVENT> LinesFor(Event happened) =>
        mMappings.TryGetValue(happened, out var lines) ? lines : Array.Empty<COMMENTARY_EVENT>();

    public sealed class Commentary
    {
        public Event _Event;
        public COMMENTARY_EVENT _Commentary;

        /// <summary>Its wordings.</summary>
        public AudioClip[] _Clips = [];
    }
}
