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

    /// <summary>How many kinds of features further the next man is. It has no divisor in common with their number.</summary>
    private const uint FeaturesStep = 4;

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

    /// <summary>
    /// One kind gives his bones, another his features. Both go round by id: team-mates differ, and the same two meet
    /// again only after as many men as there are pairs. The lot, by his id too, makes them his own.
    /// </summary>
    public static FaceShape ShapeOf(int cricketerId, Complexion complexion)
    {
        if (cricketerId == Cricketer.StarId)
            return StarAt(Match.RavloModelType.Prime);
        var id = (uint)cricketerId;
        var (bones, features) = (KindOf(id), KindOf(FeaturesStep * id + id / (uint)Math.Max(1, InUse.Shapes.Count)));
        var lot = new RandomSource((ulong)cricketerId);
        var fuller = complexion switch { Complexion.DARK => 0.7f, Complexion.FAIR => -0.3f, _ => 0.1f };
        return features with
        {
            Width = bones.Width,
            Jaw = bones.Jaw + lot.Range(-0.2f, 0.2f),
            Chin = bones.Chin,
            Cheeks = bones.Cheeks,
            NoseWidth = features.NoseWidth + fuller * 0.7f + lot.Range(-0.2f, 0.2f),
            NoseLength = features.NoseLength + lot.Range(-0.2f, 0.2f),
            Lips = features.Lips + fuller + lot.Range(-0.3f, 0.3f),
            Iris = complexion == Complexion.FAIR ? lot.Range(0f, 1f) : lot.Range(0f, 0.15f),
            Temper = lot.Range(-1f, 1f),
            Age = lot.Range(0f, 0.5f),
        };
    }

    private static FaceShape KindOf(uint turn) => InUse.Shapes.Count > 0 ? InUse.Shapes.Values.ElementAt((int)(turn % InUse.Shapes.Count)) : FaceShape.Plain;

    /// <summary>The mesh of a hair cut: all of it, or what a cap leaves to be seen.</summary>
    public static string HairOf(HairStyle style, bool isUnderCap) => InUse.Cuts.GetValueOrDefault(style, PlainCut) + (isUnderCap ? "_under" : "");
}
