using System.Globalization;
using Framework.Animation;
using Framework.Graphics;

namespace Game.Presentation.Characters;

// Each part of a cricketer's looks.
public partial class CharacterVariation
{
    private const int HighestNumber = 99;
    private const string Whites = "team_white";

    /// <summary>Tournaments from before there were numbers on shirts.</summary>
    private static readonly string[] WithoutNumbers = ["wc1975", "wc1979", "wc1983", "wc1987"];

    // All figures of a side share its kit.
    private readonly Dictionary<string, Material> kits = [];

    /// <summary>Gives him his face. One that was drawn by lot is written into his record, so he keeps it.</summary>
    public void SetSkintoneMaterial(CricketCharacter character, Complexion complexion, Cricketer cricketer)
    {
        if (!cricketer._FaceTextureName.Contains(CharacterVariationDB.FaceFolder, StringComparison.Ordinal))
            cricketer._FaceTextureName = DrawFace(complexion, cricketer);
        var skin = new Material { Texture = cricketer._FaceTextureName };
        foreach (var part in character.Skin)
            part.Material = skin;
        character._Skin_MeshGO?.GetComponent<SkinnedModel>()?.Face = CharacterVariationDB.ShapeOf(cricketer._CricketerId, complexion);
    }

    public void SetBeard(CricketCharacter character, BeardStyle style)
    {
        character.SetBeardObject(CharacterVariationDB.BeardVariations.TryGetValue(style, out var beard)
            ? AttachProps(character, beard)
            : null);
    }

    public void SetHair(CricketCharacter character, HairStyle style, bool isHalf)
    {
        var hair = AttachProps(character, CharacterVariationDB.HairOf(style, isUnderCap: isHalf));
        if (isHalf)
            character.SetHalfHairObject(hair);
        else
            character.SetFullHairObject(hair);
    }

    public void SetJerseyNumber(CricketCharacter character, Cricketer cricketer, string colour, string jerseyId)
    {
        var number = cricketer._JerseyNumber > HighestNumber ? chance.Range(0, HighestNumber + 1) : cricketer._JerseyNumber;
        if (number < 0 || WithoutNumbers.Any(kit => jerseyId.Contains(kit, StringComparison.Ordinal)))
            character.DisableJerseyNumberMesh();
        else
            LetterJersey(character, jerseyId, cricketer._JerseyName, number, colour);
    }

    /// <summary>Puts him into his team's kit. Kits are known by their ids alone; an unknown one is a plain kit.</summary>
    /// <param name="isItsOwn">Not the one that his side shares.</param>
    public void SetCostumeMaterialToAllObject(CricketCharacter character, string jerseyId, bool isItsOwn)
    {
        if (isItsOwn || !kits.TryGetValue(jerseyId, out var kit))
            kit = new Material { Texture = ResourceManager.GetJerseyTexture(jerseyId) };
        if (!isItsOwn)
            kits[jerseyId] = kit;
        character.AssignMaterial(kit);
    }

    private static void LetterJersey(CricketCharacter character, string jerseyId, string name, int number, string colour)
    {
        if (jerseyId == Whites)
            character.DisableJerseyNumberMesh();
        else
            character.SetCostumeText(name, number, colour);
    }

    internal static SceneObject AttachProps(CricketCharacter character, string mesh)
    {
        var prop = new SceneObject(mesh, character.pHeadGearGO ?? character.Object);
        prop.AddComponent(new SkinnedModel { Mesh = mesh, Material = { Tint = CharacterVariationDB.HairColourOf(character.Skin.First().Material.Texture) } });
        return prop;
    }

    /// <summary>The lot goes by his id: he looks the same whenever he plays, also after a restart.</summary>
    private static string DrawFace(Complexion complexion, Cricketer cricketer)
    {
        if (!CharacterVariationDB.Faces.TryGetValue(complexion, out var count))
            return CharacterVariationDB.DefaultFace;
        var number = new RandomSource((ulong)cricketer._CricketerId).Range(1, count + 1);
        // One face of these was never good enough: the first stands in.
        if (complexion == Complexion.ASIAN && number == 3)
            number = 1;
        return string.Create(CultureInfo.InvariantCulture, $"{CharacterVariationDB.FaceFolder}/{complexion}/Face_Texture_{number}");
    }
}
