using Framework.Animation;
using Framework.Graphics;
using Game.Engine;

namespace Game.Presentation.Characters;

/// <summary>One player's figure: the parts that dressing and play touch, and the switch between cap and helmet.</summary>
public partial class CricketCharacter : Component
{
    internal const string SkinTag = "skin";
    internal const string KitTag = "kit";

    public CharacterVariation.CharacterType _CharacterType;
    public SceneObject? _RootObject;
    public SceneObject? _Torso_MeshGO;
    public SceneObject? _Cap_MeshGO;
    public SceneObject? _Helmet_MeshGO;
    public SceneObject? _ElbowPad_MeshGO;
    public SceneObject? _Skin_MeshGO;

    /// <summary>What hair and beard hang on.</summary>
    public SceneObject? _headGearGO;
    public SceneObject? _MountedGO;
    public SceneObject? _BatRight;
    public SceneObject? _BatLeft;
    public SceneObject? _BlobShadow;
    public CoreEngineInterfaceScript? mCoreEngineRef;

    /// <summary>The lettering on his back.</summary>
    public SceneObject? _LetteringGO;

    private SceneObject? mBeardGo;
    private SceneObject? mGoggleGo;
    private SceneObject? mHalfHairGo;
    private SceneObject? mFullHairGo;

    public CharacterVariation.CharacterType pCharacterType => _CharacterType;

    public SceneObject? pRootObject => _RootObject;

    public SceneObject? pTorso_MeshGO => _Torso_MeshGO;

    public SceneObject? pHelmetMeshGO => _Helmet_MeshGO;

    public SceneObject? pSkin_MeshGO => _Skin_MeshGO;

    public SceneObject? pHeadGearGO => _headGearGO;

    public SceneObject? pMountedGO => _MountedGO;

    public void Init(CoreEngineInterfaceScript engine) => mCoreEngineRef = engine;

    /// <summary>Everything that shows his skin.</summary>
    public IEnumerable<SkinnedModel> Skin => Object.GetComponentsInChildren<SkinnedModel>().Where(static part => part.Object.Tag == SkinTag);

    public void SetGoggleObject(SceneObject? goggles) => Replace(ref mGoggleGo, goggles);

    public void SetHalfHairObject(SceneObject? hair) => Replace(ref mHalfHairGo, hair);

    public void SetFullHairObject(SceneObject? hair) => Replace(ref mFullHairGo, hair);

    public void SetBeardObject(SceneObject? beard) => Replace(ref mBeardGo, beard);

    /// <summary>Hair shows short under a cap and whole without one.</summary>
    public void EnableProps(bool isCap, bool isHelmet)
    {
        Show(_Cap_MeshGO, isCap);
        Show(mHalfHairGo, isCap);
        Show(mFullHairGo, !isCap);
        Show(mGoggleGo, !isCap);
        Show(_Helmet_MeshGO, isHelmet);
    }

    /// <summary>Either a cap or a helmet.</summary>
    public void SetCap(bool isCap) => EnableProps(isCap, !isCap);

    /// <summary>Puts one kit on everything that is part of it.</summary>
    public void AssignMaterial(Material material)
    {
        foreach (var part in Object.GetComponentsInChildren<SkinnedModel>())
            if (part.Object.Tag == KitTag)
                part.Material = material;
    }

    protected override void Created()
    {
        if (GetComponent<Animator>() is { } animator)
            animator.ClipEvent.Add(HearClip);
    }

    // A cricketer who is dressed again takes off what he wore.
    private static void Replace(ref SceneObject? worn, SceneObject? prop)
    {
        worn?.Destroy();
        worn = prop;
    }

    private static void Show(SceneObject? part, bool isShown)
    {
        if (part != null)
            part.IsActive = isShown;
    }
}
