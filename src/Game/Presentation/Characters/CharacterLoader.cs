using Framework;

namespace Game.Presentation.Characters;

/// <summary>Makes every figure that a match needs, and dresses it as the cricketer it stands for.</summary>
public sealed partial class CharacterLoader : Component
{
    public const int FieldingSide = 11;

    /// <summary>0 and 1 are the general batsmen, 2 the star when he plays.</summary>
    public List<SceneObject> mList_BatsmanGO = [];

    /// <summary>The fielding side, by place in the team.</summary>
    public SceneObject[] mList_FielderGO = new SceneObject[FieldingSide];

    public List<SceneObject> mList_Shadow = [];
    public SceneObject? mUmpireGO;
    public SceneObject? mLegUmpireGO;
    public SceneObject? mTossPlayerFirst;
    public SceneObject? mTossPlayerSecond;

    private int _WicketKeeperIndex = -1;

    public List<SceneObject> List_BatsmanGO => mList_BatsmanGO;

    public SceneObject[] List_FielderGO => mList_FielderGO;

    public List<SceneObject> List_Shadow => mList_Shadow;

    public SceneObject? UmpireGO => mUmpireGO;

    public SceneObject? LegUmpireGO => mLegUmpireGO;

    public int GetWKIndex() => _WicketKeeperIndex;
}
