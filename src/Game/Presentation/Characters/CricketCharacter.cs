using Framework;
using Framework.Animation;
using Framework.Graphics;
using Game.Engine;

namespace Game.Presentation.Characters;

/// <summary>One player's figure: the parts that dressing and play touch, and the switch between cap and helmet.</summary>
public partial class CricketCharacter : Component
{
    public CharacterVariation.CharacterType _CharacterType;
    public SceneObject? _RootObject;
    public SceneObject? _Torso_MeshGO;
    public SceneObject? _Cap_MeshGO;
    public SceneObject? _Helmet_MeshGO;
    public SceneObject? _ElbowPad_MeshGO;
    public SceneObject? _Skin_MeshGO;

    /// <summary>What hair and beard hang on.</summary>
    public SceneObject? _headGearGO;
    public SceneObject? _GoProGO;
    public SceneObject? _BatRight;
    public SceneObject? _BatLeft;
    public SceneObject? _BlobShadow;
    public CoreEngineInterfaceScript? mCoreEngineRef;

    private SceneObject? mGoggleGo;
    private SceneObject? mHalfHairGo;
    private SceneObject? mFullHairGo;
    private SceneObject? mCapGo;
    private SceneObject? mHelmetGo;

    public CharacterVariation.CharacterType pCharacterType => _CharacterType;

    public SceneObject? pRootObject => _RootObject;

    public SceneObject? pTorso_MeshGO => _Torso_MeshGO;

    public SceneObject? pHelmetMeshGO => _Helmet_MeshGO;

    public SceneObject? pSkin_MeshGO => _Skin_MeshGO;

    public SceneObject? pHeadGearGO => _headGearGO;

    public SceneObject? pGoProGO => _GoProGO;

    public void Init(CoreEngineInterfaceScript engine) => mCoreEngineRef = engine;

    public void SetCapObject(SceneObject cap) => mCapGo = cap;

    public void SetGoggleObject(SceneObject goggles) => mGoggleGo = goggles;

    public void SetHalfHairObject(SceneObject hair) => mHalfHairGo = hair;

    public void SetFullHairObject(SceneObject hair) => mFullHairGo = hair;

    public void SetHelmetObject(SceneObject helmet) => mHelmetGo = helmet;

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
        foreach (var part in (SceneObject?[])[_Torso_MeshGO, _Cap_MeshGO, _Helmet_MeshGO, _ElbowPad_MeshGO])
            if (part?.GetComponent<SkinnedModel>() is { } model)
                model.Material = material;
    }

    private static void Show(SceneObject? part, bool isShown)
    {
        if (part != null)
            part.IsActive = isShown;
    }
}
