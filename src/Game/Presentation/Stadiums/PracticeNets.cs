using System.Numerics;
using Framework.Graphics;
using Framework.Physics;
using Game.Engine;

namespace Game.Presentation.Stadiums;

/// <summary>
/// Three lanes of nets, open above. The player bats in the middle one, whose nets stop the ball. It widens
/// towards the bowler, so that from his end one looks into it and not along its edges.
/// </summary>
public static class PracticeNets
{
    /// <summary>Along the pitch, the net behind the striker.</summary>
    public const float Back = -19.5f;

    public const float BackWidth = 7.2f;

    /// <summary>Along the pitch, where the nets end.</summary>
    public const float Front = 1.5f;

    /// <summary>From pitch to pitch.</summary>
    public const float LaneWidth = 11;

    private const float Height = 4.6f;
    private const float Thickness = 0.1f;
    private const int PanelsAlong = 3;

    public static void Build()
    {
        Hang(Post(-1, 0, 0), Post(1, 0, 0), stopsBall: true);
        for (var side = -1; side <= 1; side += 2)
        {
            Hang(Post(side, 0, 0), Post(side, 1, 0), stopsBall: false);
            for (var lane = 0; lane <= 1; lane++)
                for (var panel = 0; panel < PanelsAlong; panel++)
                    Hang(Post(side, lane, panel), Post(side, lane, panel + 1), stopsBall: lane == 0);
        }
    }

    /// <summary>On the outer side of a lane; lanes are counted from the middle, posts from the back.</summary>
    private static Vector3 Post(int side, int lane, int number) => Vector3.Lerp(
        new Vector3(side * (lane * LaneWidth + BackWidth / 2), 0, Back),
        new Vector3(side * (lane * LaneWidth + LaneWidth / 2), 0, Front),
        number / (float)PanelsAlong);

    private static void Hang(Vector3 from, Vector3 to, bool stopsBall)
    {
        var width = Vector3.Distance(from, to);
        var net = new SceneObject("Net");
        net.Transform.Place((from + to) / 2, Transform.Look(Vector3.Cross(to - from, Vector3.UnitY)));
        net.AddComponent(new Netting { Width = width, Height = Height });
        if (!stopsBall)
            return;
        net.AddComponent(new BoxCollider { Center = new Vector3(0, Height / 2, 0), Size = new Vector3(width, Height, Thickness) });
        net.AddComponent<NetCollider>();
    }
}
