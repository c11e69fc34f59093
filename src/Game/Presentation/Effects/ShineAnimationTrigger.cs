/*
 * On each enabling, the shine is put at startPosition and sent to endPosition along X; its Y and Z
 * stay.
 */
using Framework.Tweens;

namespace Game.Presentation.Effects;

/// <summary>Sweeps a shine across its widget each time that is shown.</summary>
public sealed class ShineAnimationTrigger : Component
{
    public Transform shineObject = null!;
    public float startPosition;
    public float endPosition;

    public void ResetShineObjectPosition() => shineObject.LocalPosition = shineObject.LocalPosition with { X = startPosition };

    public void PlayShineAnimation() => shineObject.MoveLocalTo(shineObject.LocalPosition with { X = endPosition }, 1, Clocks.Screen);

    protected override void Enabled()
    {
        // Comes first, or a second showing would begin where the last sweep ended.
        ResetShineObjectPosition();
        PlayShineAnimation();
    }
}
