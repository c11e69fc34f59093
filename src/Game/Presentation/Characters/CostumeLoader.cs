using System.Security.Cryptography;
using System.Text;
using Game.Presentation.Cameras;

namespace Game.Presentation.Characters;

/// <summary>How large kits are painted, where painted ones are kept, and how a kit of one's own colours is named.</summary>
public static class CostumeLoader
{
    private const string teamCostumeFolder = "TeamCostume";
    private const string teamCostumePrefix = "costume";
    private const string Custom = "custom";

    /// <summary>Pixels across a shirt.</summary>
    public static int rt_Width => QualitySettingHandler.CostumeLevel() switch { 0 => 256, 1 => 512, _ => 1024 };

    /// <summary>A kit's id may come from an opponent's record, so nothing of it gets into the path.</summary>
    public static string GetTexturePath(string kit) =>
        DataFolder.PathOf($"{teamCostumeFolder}/{teamCostumePrefix}_{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(kit)))[..16]}.jpg");

    /// <summary>Such an id goes on with its main, pad, shoulder and line colour: "custom,#102040,,#FFFFFF".</summary>
    public static bool IsCustom(string jerseyId) => jerseyId.Contains(Custom, StringComparison.Ordinal);

    public static (string Main, string Pad, string Shoulder, string Line) ColoursOf(string jerseyId)
    {
        string[] parts = [.. jerseyId.Split(','), "", "", "", ""];
        return (parts[1], parts[2], parts[3], parts[4]);
    }
}
