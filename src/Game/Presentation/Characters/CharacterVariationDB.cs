using Framework.Graphics;
using static Game.Presentation.Characters.CharacterVariation;

namespace Game.Presentation.Characters;

/// <summary>What makes one cricketer look unlike another: faces, hair and beards, by the names in his record.</summary>
public static class CharacterVariationDB
{
    public const string FaceFolder = "FaceTexture";
    public const string DefaultFace = "FaceTexture/ASIAN/Face_Texture_1";

    /// <summary>How many faces there are of each complexion, numbered from 1.</summary>
    public static readonly IReadOnlyDictionary<Complexion, int> Faces = new Dictionary<Complexion, int>
    {
        [Complexion.FAIR] = 13,
        [Complexion.DARK] = 5,
        [Complexion.DUSKY] = 4,
        [Complexion.ASIAN] = 9,
    };

    /// <summary>Styles that aren't here are a clean chin.</summary>
    public static readonly IReadOnlyDictionary<BeardStyle, string> BeardVariations = new Dictionary<BeardStyle, string>
    {
        [BeardStyle.STYLE_1] = "beard_short",
        [BeardStyle.STYLE_2] = "beard_full",
        [BeardStyle.STYLE_3] = "beard_goatee",
        [BeardStyle.STYLE_5] = "beard_strap",
        [BeardStyle.STYLE_6] = "beard_short",
        [BeardStyle.STYLE_7] = "beard_moustache",
    };

    private static readonly string[] Cuts =
    [
        "hair_short", "hair_quiff", "hair_parted", "hair_long", "hair_cropped", "hair_curly", "hair_short", "hair_tied", "hair_parted", "hair_afro", "hair_quiff",
    ];

    private static readonly Dictionary<Complexion, Rgba> HairColours = new()
    {
        [Complexion.DARK] = Rgba.Parse("#17110E"),
        [Complexion.DUSKY] = Rgba.Parse("#1C1410"),
        [Complexion.ASIAN] = Rgba.Parse("#231913"),
        [Complexion.DEFAULT] = Rgba.Parse("#2A1D15"),
    };

    // Fair men aren't all brown-haired.
    private static readonly Rgba[] FairHair = [Rgba.Parse("#4A3120"), Rgba.Parse("#2E1F17"), Rgba.Parse("#8A6238"), Rgba.Parse("#6B4426"), Rgba.Parse("#7A3B1E")];

    /// <summary>The colour of the hair, brows and beard that go with a face, such as "FaceTexture/FAIR/Face_Texture_4".</summary>
    public static Rgba HairColourOf(string face)
    {
        var complexion = Faces.Keys.FirstOrDefault(complexion => face.Contains(complexion.ToString(), StringComparison.Ordinal));
        return complexion == Complexion.FAIR ? FairHair[face[^1] % FairHair.Length] : HairColours[complexion];
    }

    /// <summary>The mesh of a hair cut: all of it, or what a cap leaves to be seen.</summary>
    public static string HairOf(HairStyle style, bool isUnderCap) => Cuts[(int)style % Cuts.Length] + (isUnderCap ? "_under" : "");
}
