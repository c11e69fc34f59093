using Framework;

namespace Game.Presentation.Characters;

/// <summary>Makes the figures of a match and keeps them: batsmen, fielders, umpires.</summary>
public sealed partial class CharacterLoader : Component
{
    /// <summary>0 and 1 are the general batsmen, 2 the star when he plays.</summary>
    public List<SceneObject> mList_BatsmanGO = [];

    /// <summary>The fielding side, by place in the team.</summary>
    public SceneObject[] mList_FielderGO = [];

    public SceneObject? mUmpireGO;
    public SceneObject? mLegUmpireGO;
    public SceneObject? mTossPlayerFirst;
    public SceneObject? mTossPlayerSecond;
}
