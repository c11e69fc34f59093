using System.Globalization;
using Framework;
using Framework.Animation;
using Framework.Graphics;
using Game.Economy;

namespace Game.Presentation.Characters;

// Each part of a cricketer's looks.
public partial class CharacterVariation
{
    private const int HighestNumber = 99;

    /// <summary>Kits without numbers: the white one and those of the early tournaments.</summary>
    private static readonly string[] WithoutNumbers = ["team_white", "wc1975", "wc1979", "wc1983", "wc1987"];

    // All figures of a side share its kit.
    private readonly Dictionary<string, Material> kits = [];

    /// <summary>Gives him his face. One that was drawn by lot is written into his record, so he keeps it.</summary>
    public void SetSkintoneMaterial(CricketCharacter character, Complexion complexion, Cricketer cricketer)
    {
        if (!cricketer._FaceTextureName.Contains(CharacterVariationDB.FaceFolder, StringComparison.Ordinal))
            cricketer._FaceTextureName = DrawFace(complexion, ChanceOf(cricketer));
        var skin = new Material { Texture = cricketer._FaceTextureName };
        foreach (var part in character.Skin)
            part.Material = skin;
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
        var number = cricketer._JerseyNumber > HighestNumber ? ChanceOf(cricketer).Range(0, HighestNumber + 1) : cricketer._JerseyNumber;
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
        if (number < 0 || WithoutNumbers.Any(kit => jerseyId.Contains(kit, StringComparison.Ordinal)))
            character.DisableJerseyNumberMesh();
        else
            character.SetCostumeText(name, number, colour);
    }

    private static SceneObject AttachProps(CricketCharacter character, string mesh)
    {
        var prop = new SceneObject(mesh, character.pHeadGearGO ?? character.Object);
        prop.AddComponent(new SkinnedModel { Mesh = mesh, Material = { Tint = CharacterVariationDB.HairColourOf(character.Skin.First().Material.Texture) } });
        return prop;
    }

    /// <summary>Looks don't touch play, and a cricketer should look the same whenever he plays.</summary>
    private static RandomSource ChanceOf(Cricketer cricketer) => new((ulong)cricketer._CricketerId);

    private static string DrawFace(Complexion complexion, RandomSource chance)
    {
        if (!CharacterVariationDB.Faces.TryGetValue(complexion, out var count))
            return CharacterVariationDB.DefaultFace;
        var number = chance.Range(1, count + 1);
        // One face of these was never good enough: the first stands in.
        if (complexion == Complexion.ASIAN && number == 3)
            number = 1;
        return string.Create(CultureInfo.InvariantCulture, $"{CharacterVariationDB.FaceFolder}/{complexion}/Face_Texture_{number}");
    }
}
