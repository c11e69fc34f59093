using System.Text.Json;
using Framework.Stores;

namespace Desktop.Drawing.Figures;

/// <summary>The colours of a kit and how they are cut.</summary>
/// <param name="Pattern">"sides", "chest", "shoulders", "hoops", "sash", "fade" or "plain".</param>
/// <param name="Sponsor">Written across the chest.</param>
internal sealed record KitDesign(string Id, string Shirt, string Second, string Trim, string Trousers, string Pattern, string Sponsor = "")
{
    public const string Fallback = "team_X";

    /// <summary>What can be read on the shirt.</summary>
    public string Lettering => Framework.Graphics.Rgba.Parse(Shirt) is var shirt && shirt.R * 0.3f + shirt.G * 0.6f + shirt.B * 0.1f > 0.55f ? "#16202E" : "#FFFFFF";

    /// <summary>What is no colour leaves that part as it was.</summary>
    public KitDesign WithColours((string Main, string Pad, string Shoulder, string Line) colours) => this with
    {
        Shirt = Either(colours.Main, Shirt),
        Trousers = Either(colours.Pad, Trousers),
        Second = Either(colours.Shoulder, Second),
        Trim = Either(colours.Line, Trim),
        Pattern = "shoulders",
    };

    public static IReadOnlyDictionary<string, KitDesign> Load()
    {
        using var file = File.OpenRead(ContentFolder.PathOf("figures/kits.json"));
        return JsonSerializer.Deserialize<KitTable>(file)!.Items.ToDictionary(kit => kit.Id);
    }

    private static string Either(string colour, string otherwise) => colour is ['#', _, _, _, _, _, _] && colour[1..].All(char.IsAsciiHexDigit) ? colour : otherwise;

    private sealed record KitTable(KitDesign[] Items);
}
