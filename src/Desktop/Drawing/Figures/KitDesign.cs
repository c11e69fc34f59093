using System.Text.Json;
using Framework.Stores;

namespace Desktop.Drawing.Figures;

/// <summary>The colours of a kit and how they are cut.</summary>
/// <param name="Pattern">"sides", "chest", "shoulders", "hoops", "sash", "fade" or "plain".</param>
internal sealed record KitDesign(string Id, string Shirt, string Second, string Trim, string Trousers, string Pattern)
{
    public const string Fallback = "team_X";

    public static IReadOnlyDictionary<string, KitDesign> Load()
    {
        using var file = File.OpenRead(ContentFolder.PathOf("figures/kits.json"));
        return JsonSerializer.Deserialize<KitTable>(file)!.Items.ToDictionary(kit => kit.Id);
    }

    private sealed record KitTable(KitDesign[] Items);
}
