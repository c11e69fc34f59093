using System.Numerics;
using Framework;
using Framework.Physics;

namespace Game.Engine;

/// <summary>The nets round the striker: two sides, a back and a roof, open towards the bowler. Who draws them draws these panels.</summary>
public static class NetCage
{
    private const float HalfWidth = 3.7f;
    private const float Height = 5.2f;
    public const float BackZ = -19.5f;
    private const float FrontZ = 9;
    private const float Thickness = 0.1f;
    private const float Length = FrontZ - BackZ;
    private const float MiddleZ = (FrontZ + BackZ) / 2;

    /// <summary>Middle and size of each panel.</summary>
    public static readonly (Vector3 Middle, Vector3 Size)[] Panels =
    [
        (new(-HalfWidth, Height / 2, MiddleZ), new(Thickness, Height, Length)),
        (new(HalfWidth, Height / 2, MiddleZ), new(Thickness, Height, Length)),
        (new(0, Height / 2, BackZ), new(2 * HalfWidth, Height, Thickness)),
        (new(0, Height, MiddleZ), new(2 * HalfWidth, Thickness, Length)),
    ];

    public static void Hang()
    {
        foreach (var (middle, size) in Panels)
        {
            var net = new SceneObject("net");
            net.Transform.Position = middle;
            net.AddComponent(new BoxCollider { Size = size });
            net.AddComponent<NetCollider>();
        }
    }
}
