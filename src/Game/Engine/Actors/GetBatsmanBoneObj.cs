using Framework.Physics;

namespace Game.Engine;

/// <summary>The places on a batsman's figure that the match asks for by name.</summary>
public sealed class GetBatsmanBoneObj : Component
{
    /// <summary>The bat as the ball meets it: one box, whichever hand leads.</summary>
    public BoxCollider? _RightHandCollider;
    public BoxCollider? _LeftHandCollider;

    /// <summary>Where the figure really is while a clip carries it away from its root.</summary>
    public SceneObject? _spineBonePostion => field ??= Object.FindChild("Spine_J");

    public SceneObject? _RhandBoneObj => field ??= Object.FindChild("RHand_J");

    public SceneObject? _LhandBoneObj => field ??= Object.FindChild("LHand_J");

    /// <summary>The body point of a leg-before decision: a right-hander stands with this pad in front.</summary>
    public SceneObject? LeftLegPad => field ??= Object.FindChild("LeftLegPad");

    /// <summary>The same of a left-hander.</summary>
    public SceneObject? RightLegPad => field ??= Object.FindChild("RightLegPad");
}
