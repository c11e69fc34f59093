using System.Numerics;
using Framework.Animation;

namespace Game.Fielding;

/// <summary>What a fielder does about the ball beyond his clip: his eyes follow it, and his hands go to it at whatever height it comes.</summary>
public sealed class IKControlFielder : Component
{
    /// <summary>The other hand comes along this much, to stop a bad bounce.</summary>
    private const float OtherHand = 0.4f;

    /// <summary>What he watches. Never a ball in his own hand: where that is depends on his pose.</summary>
    public Transform? lookObj
    {
        get => Animator.Watched;
        set => Animator.Watched = value;
    }

    /// <summary>Where the ball will be, seen from his feet.</summary>
    public Vector3 HandsGoTo { get; set; }

    private Animator Animator => field ??= GetComponent<Animator>()!;

    /// <param name="weight">From 0, as the clip has them, to 1, on the ball.</param>
    public void setWeight(float weight, bool isLeftHanded = false) =>
        Animator.Grasp = new Grasp(HandsGoTo, weight * (isLeftHanded ? 1 : OtherHand), weight * (isLeftHanded ? OtherHand : 1));

    /// <summary>Leaves head and hands to the clip.</summary>
    public void Relax() => (lookObj, Animator.Grasp) = (null, default);
}
