using System.Text.Json;
using Framework;
using Framework.Stores;

namespace Desktop.Drawing.Stadium;

/// <summary>What a stadium is made of, as content/stadiums tells it.</summary>
internal sealed record StadiumPlan
{
    private static readonly JsonSerializerOptions Reading = new(JsonSerializerDefaults.Web) { AllowTrailingCommas = true, ReadCommentHandling = JsonCommentHandling.Skip };

    public SceneLight Light { get; init; } = new();

    public SkyPlan Sky { get; init; } = new();

    public GroundPlan Ground { get; init; } = new();

    /// <summary>Whether there are a rope, boards and sight screens round the field.</summary>
    public bool HasRope { get; init; }

    public bool HasFloodlights { get; init; }

    /// <summary>Where the big screen stands, as a yaw in degrees.</summary>
    public float? BigScreen { get; init; }

    public PavilionPlan[] Pavilions { get; init; } = [];

    public StandPlan[] Stands { get; init; } = [];

    public TreesPlan[] Trees { get; init; } = [];

    /// <summary>Where a visitor may look from, by name; "first" is the one that is shown unasked.</summary>
    public Dictionary<string, EyePlan> Eyes { get; init; } = [];

    public static StadiumPlan Read(string name)
    {
        var file = ContentFolder.PathOf($"stadiums/{name}.json");
        if (File.Exists(file))
            return JsonSerializer.Deserialize<StadiumPlan>(File.ReadAllText(file), Reading)!;
        Log.Warning($"No stadium is named {name}: play goes on on a plain field");
        return new StadiumPlan();
    }
}
