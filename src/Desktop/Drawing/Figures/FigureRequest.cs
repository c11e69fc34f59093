using System.Globalization;
using Framework.Animation;
using Game.Presentation.Characters;

namespace Desktop.Drawing.Figures;

/// <summary>What to show of a figure: words between strokes, in any order, such as "cover_drive/20-50/off".</summary>
internal sealed record FigureRequest
{
    private static readonly Dictionary<string, (string Template, string States)> Figures = new()
    {
        ["batsman"] = (CharacterTemplates.Batsman, "batsman"),
        ["fielder"] = (CharacterTemplates.Fielder, "fielder"),
        ["keeper"] = (CharacterTemplates.WicketKeeper, "fielder"),
        ["umpire"] = (CharacterTemplates.Umpire, "umpire"),
        ["young"] = (CharacterTemplates.YoungHero, "batsman"),
        ["prime"] = (CharacterTemplates.PrimeHero, "batsman"),
        ["hero"] = (CharacterTemplates.SeniorHero, "batsman"),
    };

    private static readonly Dictionary<string, (float Yaw, float Height)> Views = new()
    {
        ["front"] = (0, 4),
        ["side"] = (90, 4),
        ["behind"] = (190, 8),
        ["off"] = (60, 8),
        ["leg"] = (-60, 8),
        ["above"] = (20, 60),
    };

    private static readonly Dictionary<string, FigureCut> Cuts = new()
    {
        ["whole"] = FigureCut.Whole,
        ["close"] = new("Head_J", 0.14f, 0.62f),
        ["chest"] = new("Spine_J", 0.34f, 1.2f),
        ["waist"] = new("Spine_J", -0.1f, 1.1f),
        ["hand"] = new("RHand_J", -0.03f, 0.55f),
        ["feet"] = new("RightLegPad", -0.2f, 0.9f),
    };

    private static readonly Lazy<IReadOnlyDictionary<string, KitDesign>> Kits = new(KitDesign.Load);

    /// <summary>"batsman", "fielder" and so on.</summary>
    public string Who { get; private init; } = "batsman";

    public string Template => Figures[Who].Template;

    /// <summary>The id of a kit; empty leaves the plain one.</summary>
    public string Kit { get; private init; } = "";

    /// <summary>Which of many men it is: "man7" has other looks than "man8".</summary>
    public int Man { get; init; } = 4;

    /// <summary>With nothing on his head.</summary>
    public bool IsBare { get; private init; }

    public string[] Clips { get; private init; } = [];

    /// <summary>From where he is seen, in degrees round him from the front and above.</summary>
    public (float Yaw, float Height) View { get; private init; } = (32, 5);

    public FigureCut Cut { get; private init; } = FigureCut.Whole;

    /// <summary>The part of the clip to show, 0 to 1: "20-50"; nothing plays it.</summary>
    public (float From, float To)? Span { get; private init; }

    /// <exception cref="ArgumentException">For a word that means nothing; it lists those that do.</exception>
    public static FigureRequest Read(string words)
    {
        var request = new FigureRequest();
        foreach (var word in words.Split('/'))
            request = request.With(word);
        var states = AnimationLibrary.StatesOf(Figures[request.Who].States);
        if (Array.Find(request.Clips, clip => !states.Has(clip)) is { } unknown)
            throw new ArgumentException($"nothing is called \"{unknown}\" among {string.Join(", ", Figures.Keys.Concat(Views.Keys).Concat(Cuts.Keys).Concat(Kits.Value.Keys).Concat(states.Names.Order()))}.");
        return request;
    }

    private FigureRequest With(string word)
    {
        if (Figures.ContainsKey(word))
            return this with { Who = word };
        if (word == "bare")
            return this with { IsBare = true };
        if (Views.TryGetValue(word, out var view))
            return this with { View = view };
        if (Cuts.TryGetValue(word, out var cut))
            return this with { Cut = cut };
        if (Kits.Value.ContainsKey(word) || CostumeLoader.IsCustom(word))
            return this with { Kit = word };
        if (word.StartsWith("man", StringComparison.Ordinal) && int.TryParse(word.AsSpan(3), NumberStyles.None, CultureInfo.InvariantCulture, out var man))
            return this with { Man = man };
        var span = word.Split('-');
        if (int.TryParse(span[0], NumberStyles.None, CultureInfo.InvariantCulture, out var from) && int.TryParse(span[^1], NumberStyles.None, CultureInfo.InvariantCulture, out var to))
            return this with { Span = (from / 100f, to / 100f) };
        return this with { Clips = word.Split('+') };
    }
}

/// <summary>How much of a figure fills the picture.</summary>
/// <param name="Marker">What stands in the middle; nothing for the place where he stands.</param>
/// <param name="Above">Height of the middle above it, in world units.</param>
/// <param name="Height">From the lower edge to the upper one.</param>
internal sealed record FigureCut(string? Marker, float Above, float Height)
{
    public static readonly FigureCut Whole = new(null, 1.24f, 2.95f);
}
