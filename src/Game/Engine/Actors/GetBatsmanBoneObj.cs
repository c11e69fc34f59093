using Framework;
using Framework.Physics;

namespace Game.Engine;

/// <summary>The places on a batsman's figure that the match asks for by name.</summary>
public sealed class GetBatsmanBoneObj : Component
{
    /// <summary>The bat as the ball meets it, for either hand; both are always of one size.</summary>
    public BoxCollider? _RightHandCollider;
    public BoxCollider? _LeftHandCollider;

    public SceneObject? _RhandBoneObj;
    public SceneObject? _LhandBoneObj;

    /// <summary>Where the figure really is while a clip carries it away from its root.</summary>
    public SceneObject? _spineBonePostion;

    /// <summary>The body point of a leg-before decision.</summary>
    public SceneObject? LeftLegPad;
}
