using Framework.Graphics;
using static Game.Presentation.Characters.CharacterVariation;

namespace Game.Presentation.Characters;

/// <summary>What makes one cricketer look unlike another: faces, hair and beards, by the names in his record.</summary>
public sealed class CharacterVariationDB
{
    public const string FaceFolder = "FaceTexture";
    public const string DefaultFace = "FaceTexture/ASIAN/Face_Texture_1";

    private const string PlainCut = "hair_short";
    private const string PlainColour = "#2A1D15";

    /// <summary>How many faces there are of each complexion, numbered from 1.</summary>
    public Dictionary<Complexion, int> FaceCounts = [];

    /// <summary>Meshes; styles that aren't here are a clean chin.</summary>
    public Dictionary<BeardStyle, string> Beards = [];
    public Dictionary<HairStyle, string> Cuts = [];

    /// <summary>Where there are several, the number of the face picks one.</summary>
    public Dictionary<Complexion, string[]> HairColours = [];

    public static IReadOnlyDictionary<Complexion, int> Faces => InUse.FaceCounts;

    public static IReadOnlyDictionary<BeardStyle, string> BeardVariations => InUse.Beards;

    private static CharacterVariationDB InUse => StaticGameData.Instance.pCharacterVariationDB;

    /// <summary>The colour of the hair, brows and beard that go with a face, such as "FaceTexture/FAIR/Face_Texture_4".</summary>
    public static Rgba HairColourOf(string face)
    {
        var colours = InUse.HairColours.FirstOrDefault(of => face.Contains(of.Key.ToString(), StringComparison.Ordinal)).Value;
        return Rgba.Parse(colours is [_, ..] ? colours[face[^1] % colours.Length] : PlainColour);
    }

    /// <summary>The mesh of a hair cut: all of it, or what a cap leaves to be seen.</summary>
    public static string HairOf(HairStyle style, bool isUnderCap) => InUse.Cuts.GetValueOrDefault(style, PlainCut) + (isUnderCap ? "_under" : "");
}
