using System.Numerics;
using Framework.Physics;

namespace Game.Engine;

/// <summary>A net: it takes nearly all speed out of a ball. The box that stops the ball sits on the same object.</summary>
public sealed class NetCollider : Component
{
    private const float Keeps = 0.1f;

    public BoxCollider Box => field ??= GetComponent<BoxCollider>()!;

    public static Vector3 Slow(Vector3 velocity, Vector3 normal) => Vector3.Reflect(velocity, normal) * Keeps;
}
