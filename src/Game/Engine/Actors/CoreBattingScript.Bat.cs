using System.Numerics;
using Framework.Physics;

namespace Game.Engine;

// How large the striker's bat is to the ball.
public sealed partial class CoreBattingScript
{
    private const float Depth = 0.5f;

    /// <summary>What the ball runs into when it meets the bat.</summary>
    public BoxCollider BatCollider => bat.Collider;

    public void UpdateColliderSize(float length, float width, float depth) => bat.Collider.Size = new Vector3(depth, width, length);

    /// <summary>The shots that are hardest to play have the longest bat.</summary>
    public void UpdateColliderSizeForSepecificShot(int shotId) => UpdateColliderSize(
        length: shotId is 37 or 64 or 96 ? 1.95f : 1.8f,
        width: shotId is 37 or 64 or 95 or 96 ? 1.2f : 1,
        Depth);
}
