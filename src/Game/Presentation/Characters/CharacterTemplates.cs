using Framework;
using Framework.Animation;
using Framework.Graphics;

namespace Game.Presentation.Characters;

/// <summary>The general figures that every cricketer is made from: who wears what, and which parts a match can switch.</summary>
public static class CharacterTemplates
{
    public const string WicketKeeper = "Prefabs/zr_WKepper_508";
    public const string Fielder = "Prefabs/zr_Bowler_508";
    public const string PracticeFielder = "Prefabs/zr_Bowler_508_practice";
    public const string Batsman = "Prefabs/New Folder/zr_Batsman_508";
    public const string OfflineBatsman = "Prefabs/zr_Batsman_508_Offline";
    public const string PracticeBatsman = "Prefabs/zr_Batsman_508_Practice";
    public const string YoungHero = "Prefabs/zr_RavloBatsman_Young";
    public const string PrimeHero = "Prefabs/zr_RavloBatsman_Prime";
    public const string SeniorHero = "Prefabs/zr_RavloBatsman_Senior";
    public const string Umpire = "Umpire";

    private const string DefaultKit = "TeamCostume/International/team_X";
    private const string DefaultFace = "FaceTexture/ASIAN/Face_Texture_1";

    /// <summary>Makes a figure that stands at ease in a plain kit.</summary>
    public static SceneObject Create(string template, SceneObject? parent = null)
    {
        var figure = new SceneObject(template[(template.LastIndexOf('/') + 1)..], parent);
        var character = template is YoungHero or PrimeHero or SeniorHero ? new HeroCricketerCharacter() : new CricketCharacter();
        character._CharacterType = TypeOf(template);
        var animator = new Animator { States = AnimationLibrary.StatesOf(StatesOf(character._CharacterType)) };
        figure.AddComponent(animator);
        figure.AddComponent(character);
        FigureMarkers.Add(animator, isFielder: character._CharacterType != CharacterVariation.CharacterType.BATSMAN);
        character._RootObject = figure;

        var kit = new Material { Texture = DefaultKit };
        character._Skin_MeshGO = Part(figure, "head", new Material { Texture = DefaultFace, Gloss = 0.16f });
        character._Torso_MeshGO = Part(figure, "shirt", kit);
        Part(figure, "trousers", kit);
        Part(figure, "shoes", kit);
        character._headGearGO = new SceneObject("HeadGear", figure);
        character._Cap_MeshGO = Part(figure, "cap", kit);
        character.SetHalfHairObject(Part(character._headGearGO, "hair_short_under", new Material { Tint = Rgba.Parse("#1E1612") }));
        Dress(figure, character, kit);
        return figure;
    }

    private static void Dress(SceneObject figure, CricketCharacter character, Material kit)
    {
        var skin = character._Skin_MeshGO!.GetComponent<SkinnedModel>()!.Material;
        switch (character._CharacterType)
        {
            case CharacterVariation.CharacterType.BATSMAN:
                Part(figure, "forearms", skin);
                Part(figure, "gloves", kit);
                Part(figure, "pads", kit);
                character._Cap_MeshGO!.IsActive = false;
                character._Helmet_MeshGO = Part(figure, "helmet", kit);
                character._BatRight = Part(figure, "bat", kit);
                character._BatLeft = Part(figure, "bat", kit);
                character._BatLeft.IsActive = false;
                break;
            case CharacterVariation.CharacterType.WICKET_KEEPER:
                Part(figure, "forearms", skin);
                Part(figure, "keeper_gloves", kit);
                Part(figure, "keeper_pads", kit);
                break;
            default:
                Part(figure, "arms", skin);
                break;
        }
    }

    private static SceneObject Part(SceneObject parent, string mesh, Material material)
    {
        var part = new SceneObject(mesh, parent);
        part.AddComponent(new SkinnedModel { Mesh = mesh, Material = material });
        return part;
    }

    private static CharacterVariation.CharacterType TypeOf(string template) => template switch
    {
        WicketKeeper => CharacterVariation.CharacterType.WICKET_KEEPER,
        Fielder or PracticeFielder => CharacterVariation.CharacterType.FIELDER_BOWLER,
        Umpire => CharacterVariation.CharacterType.UMPIRE,
        _ => CharacterVariation.CharacterType.BATSMAN,
    };

    private static string StatesOf(CharacterVariation.CharacterType type) => type switch
    {
        CharacterVariation.CharacterType.BATSMAN => "batsman",
        CharacterVariation.CharacterType.UMPIRE => "umpire",
        _ => "fielder",
    };
}
