using Framework.Animation;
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

    /// <summary>Kinds of face, by a name that only tells them apart here.</summary>
    public Dictionary<string, FaceShape> Shapes = [];

    /// <summary>The star's own, at each age.</summary>
    public Dictionary<Match.RavloModelType, FaceShape> StarShapes = [];

    public static IReadOnlyDictionary<Complexion, int> Faces => InUse.FaceCounts;

    public static IReadOnlyDictionary<BeardStyle, string> BeardVariations => InUse.Beards;

    private static CharacterVariationDB InUse => StaticGameData.Instance.pCharacterVariationDB;

    /// <summary>The colour of the hair, brows and beard that go with a face, such as "FaceTexture/FAIR/Face_Texture_4".</summary>
    public static Rgba HairColourOf(string face)
    {
        var colours = InUse.HairColours.FirstOrDefault(of => face.Contains(of.Key.ToString(), StringComparison.Ordinal)).Value;
        return Rgba.Parse(colours is [_, ..] ? colours[face[^1] % colours.Length] : PlainColour);
    }

    public static FaceShape StarAt(Match.RavloModelType age) => InUse.StarShapes.GetValueOrDefault(age, FaceShape.Plain);

    /// <summary>The kinds of face go round by id, so that team-mates differ; the lot, by his id too, makes one his own.</summary>
    public static FaceShape ShapeOf(int cricketerId, Complexion complexion)
    {
        if (cricketerId == Cricketer.StarId)
            return StarAt(Match.RavloModelType.Prime);
        var kind = InUse.Shapes.Count > 0 ? InUse.Shapes.Values.ElementAt((int)((uint)cricketerId % InUse.Shapes.Count)) : FaceShape.Plain;
        var lot = new RandomSource((ulong)cricketerId);
        var fuller = complexion switch { Complexion.DARK => 0.7f, Complexion.FAIR => -0.3f, _ => 0.1f };
        return kind with
        {
            Jaw = kind.Jaw + lot.Range(-0.2f, 0.2f),
            NoseWidth = kind.NoseWidth + fuller * 0.7f + lot.Range(-0.2f, 0.2f),
            NoseLength = kind.NoseLength + lot.Range(-0.3f, 0.3f),
            Lips = kind.Lips + fuller + lot.Range(-0.3f, 0.3f),
            Iris = complexion == Complexion.FAIR ? lot.Range(0f, 1f) : lot.Range(0f, 0.15f),
            Temper = lot.Range(-1f, 1f),
            Age = lot.Range(0f, 0.5f),
        };
    }

    /// <summary>The mesh of a hair cut: all of it, or what a cap leaves to be seen.</summary>
    public static string HairOf(HairStyle style, bool isUnderCap) => InUse.Cuts.GetValueOrDefault(style, PlainCut) + (isUnderCap ? "_under" : "");
}
