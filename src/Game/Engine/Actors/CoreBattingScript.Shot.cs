using System.Numerics;
using Framework.Physics;

namespace Game.Engine;

// The striker's shot, and how large his bat is to the ball.
public sealed partial class CoreBattingScript
{
    private const float Depth = 0.5f;

    /// <summary>A batting input below this angle is a defence without a swipe.</summary>
    private const float NoSwipe = -180;

    private readonly StrikerSwing swing = new();

    /// <summary>What the ball runs into when it meets the bat.</summary>
    public BoxCollider BatCollider => swing.Collider;

    /// <summary>The bat is still on its way to where it meets balls.</summary>
    public bool MayStillHit => swing.MayStillHit;

    public void UpdateColliderSize(float length, float width, float depth) => BatCollider.Size = new Vector3(depth, width, length);

    /// <summary>The shots that are hardest to play have the longest bat.</summary>
    public void UpdateColliderSizeForSepecificShot(int shotId) => UpdateColliderSize(
        length: shotId is 37 or 64 or 96 ? 1.95f : 1.8f,
        width: shotId is 37 or 64 or 95 or 96 ? 1.2f : 1,
        Depth);

    /// <summary>The defend button: a straight bat, whatever the other buttons say.</summary>
    /// <param name="swipeAngle">Degrees from straight up on the screen, rising towards the left.</param>
    public void PlayShot(float swipeAngle)
    {
        if (swipeAngle < NoSwipe)
            Path.TakeDefence();
    }

    public void PlayBatsmanShotAnim()
    {
        Engine.ballPhysicsScriptRef.triggerBatHit();
        swing.Begin(AnimatorOf(GetStrikerBatsman()), Path, Engine);
    }

    protected override void AfterTick()
    {
        if (swing.IsSwung)
            swing.Advance(AnimatorOf(GetStrikerBatsman()));
    }
}
