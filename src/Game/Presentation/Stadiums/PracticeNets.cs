using System.Numerics;
using Framework;
using Framework.Graphics;
using Framework.Physics;
using Game.Engine;

namespace Game.Presentation.Stadiums;

/// <summary>
/// Three lanes of nets, open towards the bowler and above. The player bats in the middle one; its nets stop the
/// ball. No camera of the nets ever looks through one.
/// </summary>
public static class PracticeNets
{
    /// <summary>Along the pitch, the net behind the striker.</summary>
    public const float Back = -19.5f;

    private const float LaneWidth = 10;
    private const float Front = 5;
    private const float Height = 5;
    private const float Thickness = 0.1f;
    private const int PanelsAlong = 4;

    public static void Build()
    {
        for (var side = -1; side <= 2; side++)
        {
            var x = (side - 0.5f) * LaneWidth;
            for (var panel = 0; panel < PanelsAlong; panel++)
            {
                const float length = (Front - Back) / PanelsAlong;
                Hang(new Vector3(x, 0, Back + (panel + 0.5f) * length), yaw: 90, length, stopsBall: side is 0 or 1);
            }
        }
        for (var lane = -1; lane <= 1; lane++)
            Hang(new Vector3(lane * LaneWidth, 0, Back), yaw: 0, LaneWidth, stopsBall: lane == 0);
    }

    private static void Hang(Vector3 middle, float yaw, float width, bool stopsBall)
    {
        var net = new SceneObject("Net");
        net.Transform.Place(middle, Transform.Turn(0, yaw, 0));
        net.AddComponent(new Netting { Width = width, Height = Height });
        if (!stopsBall)
            return;
        net.AddComponent(new BoxCollider { Center = new Vector3(0, Height / 2, 0), Size = new Vector3(width, Height, Thickness) });
        net.AddComponent<NetCollider>();
    }
}
