/*
 * Builds a complete figure from a template name, which serves here as a key. Create derives the
 * character type from it, and the type picks the animations, the skin and kit meshes and the extra
 * components. AddSwitchedParts then adds headgear, bats and lettering, and AddHeroLooks comes last
 * for the star because it changes parts that the earlier steps made. CharacterVariation later
 * replaces the plain looks with a cricketer's own.
 */
using Framework.Animation;
using Framework.Graphics;
using Game.Fielding;
using static Game.Presentation.Characters.CharacterVariation;

namespace Game.Presentation.Characters;

/// <summary>The general figures that every cricketer is made from: who wears what, and which parts a match can switch.</summary>
public static class CharacterTemplates
{
    public const string WicketKeeper = "Prefabs/figure_WKepper_508";
    public const string Fielder = "Prefabs/figure_Bowler_508";
    public const string PracticeFielder = "Prefabs/figure_Bowler_508_practice";
    public const string Batsman = "Prefabs/New Folder/figure_Batsman_508";
    public const string OfflineBatsman = "Prefabs/figure_Batsman_508_Offline";
    public const string PracticeBatsman = "Prefabs/figure_Batsman_508_Practice";
    public const string YoungHero = "Prefabs/figure_RavloBatsman_Young";
    public const string PrimeHero = "Prefabs/figure_RavloBatsman_Prime";
    public const string SeniorHero = "Prefabs/figure_RavloBatsman_Senior";
    public const string Umpire = "Umpire";

    /// <summary>
    /// HairColourOf reads the star's hair colour out of this path: ASIAN picks the list and the
    /// last character the entry. It goes by character code, so '4' is 52 and a list of three would
    /// give 52 % 3 = 1.
    /// </summary>
    private const string HeroFace = "FaceTexture/ASIAN/Face_Texture_4";

    /// <summary>The star through the years: as a boy he bats in a cloth cap, and at the end he is grey.</summary>
    private static readonly Dictionary<string, HeroLooks> Heroes = new()
    {
        [YoungHero] = new(Match.RavloModelType.Young, "hair_curly", null, BatsInCap: true),
        [PrimeHero] = new(Match.RavloModelType.Prime, "hair_quiff", "beard_short"),
        [SeniorHero] = new(Match.RavloModelType.Senior, "hair_short", "beard_full", Grey: "#5E5B59"),
    };

    /// <summary>
    /// Create picks by the number of the parent's children: 9 gives 9 % 7 = 2, the third face, and
    /// a figure without a parent gets the first.
    /// </summary>
    private static readonly string[] Faces =
    [
        CharacterVariationDB.DefaultFace, "FaceTexture/DUSKY/Face_Texture_2", "FaceTexture/FAIR/Face_Texture_4", "FaceTexture/DARK/Face_Texture_1",
        "FaceTexture/ASIAN/Face_Texture_6", "FaceTexture/FAIR/Face_Texture_9", "FaceTexture/DUSKY/Face_Texture_3",
    ];

    /// <summary>
    /// Create looks up the type here and would throw on one that is missing. AddSwitchedParts finds
    /// "head" and "shirt" by name, so every entry needs both.
    /// </summary>
    private static readonly Dictionary<CharacterType, (string States, string[] Skin, string[] Kit)> Outfits = new()
    {
        [CharacterType.BATSMAN] = ("batsman", ["head", "forearms"], ["shirt", "trousers", "shoes", "gloves", "pads"]),
        [CharacterType.FIELDER_BOWLER] = ("fielder", ["head", "arms"], ["shirt", "trousers", "shoes"]),
        [CharacterType.WICKET_KEEPER] = ("fielder", ["head", "forearms"], ["shirt", "trousers", "shoes", "keeper_gloves", "keeper_pads"]),
        [CharacterType.UMPIRE] = ("umpire", ["head", "arms"], ["shirt", "trousers", "shoes", "hat"]),
    };

    public static string HeroAt(Match.RavloModelType age) => age switch
    {
        Match.RavloModelType.Prime => PrimeHero,
        Match.RavloModelType.Senior => SeniorHero,
        _ => YoungHero,
    };

    /// <summary>Makes a figure that stands at ease in a plain kit.</summary>
    public static SceneObject Create(string template, SceneObject? parent = null)
    {
        // Keeps what follows the last slash. "Umpire" has none: LastIndexOf gives -1, and -1 + 1 =
        // 0 takes the whole name.
        var figure = new SceneObject(template[(template.LastIndexOf('/') + 1)..], parent);
        var character = Heroes.ContainsKey(template) ? new HeroCricketerCharacter() : new CricketCharacter();
        character._CharacterType = TypeOf(template);
        character._RootObject = figure;
        var outfit = Outfits[character._CharacterType];
        var animator = new Animator { States = AnimationLibrary.StatesOf(outfit.States), KeepsFooting = true };
        figure.AddComponent(animator);
        figure.AddComponent(character);
        // The umpire counts as a fielder here too.
        FigureMarkers.Add(animator, isFielder: character._CharacterType != CharacterType.BATSMAN);
        if (character._CharacterType is CharacterType.FIELDER_BOWLER or CharacterType.WICKET_KEEPER)
        {
            figure.AddComponent<GetFielderHandBone>();
            figure.AddComponent<IKControlFielder>();
        }

        // Where nobody is dressed as a cricketer, as in the nets, the figures still aren't twins.
        var skin = new Material { Texture = character is HeroCricketerCharacter ? HeroFace : Faces[(parent?.Transform.Children.Count ?? 0) % Faces.Length] };
        var kit = new Material { Texture = $"TeamCostume/International/{(character._CharacterType == CharacterType.UMPIRE ? "umpire" : "team_X")}" };
        // Skin goes on before any hair, since AttachProps takes the hair's tint from the texture
        // of the first skin part.
        foreach (var mesh in outfit.Skin)
            Add(figure, mesh, skin, CricketCharacter.SkinTag);
        foreach (var mesh in outfit.Kit)
            Add(figure, mesh, kit, CricketCharacter.KitTag);
        AddSwitchedParts(figure, character, kit);
        if (character is HeroCricketerCharacter hero)
            AddHeroLooks(hero, Heroes[template]);
        animator.Play("idle");
        return figure;
    }

    /// <summary>
    /// Each type leaves at the point where its parts end. The umpire gets neither cap nor helmet
    /// and the fielder only a cap; the keeper starts with the cap on and the helmet off, the
    /// batsman the other way round.
    /// </summary>
    private static void AddSwitchedParts(SceneObject figure, CricketCharacter character, Material kit)
    {
        character._Skin_MeshGO = figure.FindChild("head");
        character._Torso_MeshGO = figure.FindChild("shirt");
        // Made before the hair, because AttachProps hangs a prop on pHeadGearGO when there is one.
        character._headGearGO = new SceneObject("HeadGear", figure);
        character._LetteringGO = Add(figure, "lettering", new Material());
        character._LetteringGO.IsActive = false;
        character.SetHalfHairObject(AttachProps(character, "hair_short_under"));
        if (character._CharacterType == CharacterType.UMPIRE)
            return;

        character._Cap_MeshGO = Add(figure, "cap", kit, CricketCharacter.KitTag);
        if (character._CharacterType == CharacterType.FIELDER_BOWLER)
            return;
        character._Helmet_MeshGO = Add(figure, "helmet", kit, CricketCharacter.KitTag);
        if (character._CharacterType == CharacterType.WICKET_KEEPER)
        {
            character._Helmet_MeshGO.IsActive = false;
            return;
        }
        character._Cap_MeshGO.IsActive = false;
        // A bat for either hand exists from the start and one is shown, so changing hands only
        // takes switching IsActive.
        character._BatRight = Add(figure, "bat", kit, CricketCharacter.KitTag);
        character._BatLeft = Add(figure, "bat", kit, CricketCharacter.KitTag);
        character._BatLeft.IsActive = false;
    }

    private static void AddHeroLooks(HeroCricketerCharacter hero, HeroLooks looks)
    {
        hero._Skin_MeshGO!.GetComponent<SkinnedModel>()!.Face = CharacterVariationDB.StarAt(looks.Age);
        hero._Helmet_MeshGO!.IsActive = false;
        hero._HelmetDetail._HeadWithHelmetGO = looks.BatsInCap ? hero._Cap_MeshGO : hero._Helmet_MeshGO;
        hero.Hair = Grow(looks.Hair);
        // Every cut used in Heroes needs a second mesh for under the headgear: "hair_curly" also
        // asks for "hair_curly_under".
        hero.SetHalfHairObject(Grow(looks.Hair + "_under"));
        if (looks.Beard != null)
            hero.SetBeardObject(Grow(looks.Beard));
        hero.ActivateHelmet();

        SceneObject Grow(string mesh)
        {
            var hair = AttachProps(hero, mesh);
            // AttachProps has already tinted the mesh to go with the face; only the senior star
            // has a Grey that replaces it.
            if (looks.Grey != null)
                hair.GetComponent<SkinnedModel>()!.Material.Tint = Rgba.Parse(looks.Grey);
            return hair;
        }
    }

    /// <summary>
    /// The part is named after its mesh, which is what FindChild looks for in AddSwitchedParts.
    /// </summary>
    private static SceneObject Add(SceneObject parent, string mesh, Material material, string tag = "")
    {
        var part = new SceneObject(mesh, parent) { Tag = tag };
        part.AddComponent(new SkinnedModel { Mesh = mesh, Material = material });
        return part;
    }

    /// <summary>
    /// The star's templates reach BATSMAN through the last arm, and so does any string that isn't
    /// listed: a new template for another type needs a case here.
    /// </summary>
    private static CharacterType TypeOf(string template) => template switch
    {
        WicketKeeper => CharacterType.WICKET_KEEPER,
        Fielder or PracticeFielder => CharacterType.FIELDER_BOWLER,
        Umpire => CharacterType.UMPIRE,
        _ => CharacterType.BATSMAN,
    };

    private sealed record HeroLooks(Match.RavloModelType Age, string Hair, string? Beard, bool BatsInCap = false, string? Grey = null);
}
