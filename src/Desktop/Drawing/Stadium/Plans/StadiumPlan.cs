using System.Text.Json;
using System.Text.Json.Nodes;
using Framework;
using Framework.Stores;

namespace Desktop.Drawing.Stadium;

/// <summary>What a stadium is made of, as content/stadiums tells it.</summary>
internal sealed record StadiumPlan
{
    private static readonly JsonSerializerOptions Reading = new(JsonSerializerDefaults.Web);

    public SceneLight Light { get; init; } = new();

    public SkyPlan Sky { get; init; } = new();

    public LandPlan Land { get; init; } = new();

    public GroundPlan Ground { get; init; } = new();

    /// <summary>Whether there are a rope, boards and sight screens round the field.</summary>
    public bool HasRope { get; init; }

    public bool HasFloodlights { get; init; }

    /// <summary>Where the big screen stands, as a yaw in degrees.</summary>
    public float? BigScreen { get; init; }

    /// <summary>The ground's name on its big screen.</summary>
    public string Title { get; init; } = "";

    public PavilionPlan[] Pavilions { get; init; } = [];

    public StandPlan[] Stands { get; init; } = [];

    public TreesPlan[] Trees { get; init; } = [];

    /// <summary>Where a visitor may look from, by name; "first" is the one that is shown unasked.</summary>
    public Dictionary<string, EyePlan> Eyes { get; init; } = [];

    /// <summary>Light and nothing else, for looking at one thing.</summary>
    public bool IsStudio { get; init; }

    /// <summary>The lamps of the towers shine, and windows are lit.</summary>
    public bool IsNight { get; init; }

    public static StadiumPlan Read(string name)
    {
        if (ReadObject(name) is { } found)
            return found.Deserialize<StadiumPlan>(Reading)!;
        Log.Warning($"No stadium is named {name}: play goes on on a plain field");
        return new StadiumPlan();
    }

    /// <summary>A plan may say that it is like another one, and then tells only what differs.</summary>
    private static JsonObject? ReadObject(string name)
    {
        var file = ContentFolder.PathOf($"stadiums/{name}.json");
        if (!File.Exists(file))
            return null;
        var own = JsonNode.Parse(File.ReadAllText(file), documentOptions: new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip })!.AsObject();
        if (own["like"]?.GetValue<string>() is not { } model || ReadObject(model) is not { } whole)
            return own;
        // It is seen from all its model's eyes, and from its own.
        if (whole["eyes"] is JsonObject inherited && own["eyes"] is JsonObject eyes)
            foreach (var (eye, place) in inherited)
                eyes.TryAdd(eye, place?.DeepClone());
        foreach (var (key, value) in own)
            whole[key] = value?.DeepClone();
        return whole;
    }
}
