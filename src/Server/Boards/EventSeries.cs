namespace Server.Boards;

/// <summary>Events that take turns. A turn tells only in what it differs from the rest of its series.</summary>
internal sealed class EventSeries(JsonNode settings)
{
    private readonly Series days = Series.From(settings);
    private readonly JsonObject[] turns =
        [.. settings["turns"]!.AsArray().Select(turn => Merge(settings["usual"]!.AsObject(), turn!.AsObject()))];

    public Crowd Crowd { get; } = Crowd.From(settings["rivals"]!);

    /// <summary>No score counts for more.</summary>
    public long MostPoints { get; } = (long)settings["most"]!;

    /// <summary>What one match can bring.</summary>
    public long MostPointsAMatch { get; } = (long?)settings["mostAMatch"] ?? long.MaxValue;

    public bool IsLive => turns[0]["config"]![Event.LiveSection] != null;

    public Event At(long time) => Of(days.At(time));

    public Event? Find(string id) => days.Find(id) is { } happening ? Of(happening) : null;

    private static JsonObject Merge(JsonObject usual, JsonObject turn)
    {
        var merged = usual.DeepClone().AsObject();
        foreach (var (name, value) in turn)
            merged[name] = value is JsonObject part && merged[name] is JsonObject whole
                ? Merge(whole, part)
                : value?.DeepClone();
        return merged;
    }

    private Event Of(Happening happening) => new(this, happening, happening.Turn(turns));
}

/// <summary>One event: a board that opens and closes, and all that the game wants to know of it.</summary>
internal sealed record Event(EventSeries Series, Happening Happening, JsonObject Settings)
{
    /// <summary>What the names of the events' scores begin with. The rest of the name is the event's id.</summary>
    public const string ScorePrefix = "EV_";

    public const string LiveSection = "LIVE_TOURNAMENT_DATA";

    public string Id => Happening.Id;

    public string ScoreName => ScorePrefix + Id;

    public Event Later(int by) => Series.At(Happening.Later(by).Start);

    public Board BoardAt(Rivals rivals, long time) =>
        new(ScoreName, rivals.On(ScoreName, Series.Crowd, Happening.Start, Happening.End, time));

    public JsonObject DescribeAt(long time) => new()
    {
        ["id"] = Id,
        ["name"] = (string)Settings["name"]!,
        ["description"] = (string)Settings["description"]!,
        ["lb_scoring_field"] = ScoreName,
        ["status"] = Happening.StatusAt(time),
        ["start_time"] = Output.Date(Happening.Start),
        ["end_time"] = Output.Date(Happening.End),
        ["league_rewards"] = Prizes.Describe(),
        ["attribs"] = new JsonObject
        {
            ["config"] = new JsonArray(
                [.. Settings["config"]!.AsObject().Select(static section => DescribeSection(section.Key, section.Value!))]),
        },
    };

    public Brackets Prizes => new(Settings["prizes"]!.AsArray());

    private static JsonObject DescribeSection(string name, JsonNode section) =>
        new()
        {
            ["config_type"] = name,
            ["config_data"] = section is JsonArray ? section.DeepClone() : new JsonArray(section.DeepClone()),
        };
}
