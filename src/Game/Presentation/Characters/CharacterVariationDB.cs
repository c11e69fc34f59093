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
        [BeardStyle.STYLE_3] = "beard_short",
        [BeardStyle.STYLE_5] = "beard_full",
        [BeardStyle.STYLE_6] = "beard_short",
    };

    private static readonly string[] Cuts =
    [
        "hair_short", "hair_wavy", "hair_short", "hair_long", "hair_short", "hair_wavy", "hair_short", "hair_long", "hair_wavy", "hair_short", "hair_long",
    ];

    private static readonly Dictionary<Complexion, Rgba> HairColours = new()
    {
        [Complexion.FAIR] = Rgba.Parse("#5A3D26"),
        [Complexion.DARK] = Rgba.Parse("#17110E"),
        [Complexion.DUSKY] = Rgba.Parse("#1C1410"),
        [Complexion.ASIAN] = Rgba.Parse("#231913"),
        [Complexion.DEFAULT] = Rgba.Parse("#2A1D15"),
    };

    public static Rgba GetPropsColor(Complexion complexion) => HairColours.GetValueOrDefault(complexion, HairColours[Complexion.DEFAULT]);

    /// <summary>The mesh of a hair cut: all of it, or what a cap leaves to be seen.</summary>
    public static string HairOf(HairStyle style, bool isUnderCap) => Cuts[(int)style % Cuts.Length] + (isUnderCap ? "_under" : "");
}
