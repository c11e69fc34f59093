using System.Numerics;
using Framework;

namespace Game.Engine;

/// <summary>
/// Runs one delivery after another: builds the path of the ball, sends the ball along it, and hands it over to
/// bat, pad, stumps or keeper. One sits in the match scene, beside the ball.
/// </summary>
public sealed partial class BallPathController : Component
{
    public enum UserInputControlType
    {
        Swipe = -1,
        Joystick = 0,
        Swipe2 = 1,
        JoystickPro = 2,
    }

    /// <summary>How full the ball is pitched. The numbers don't follow the order along the pitch.</summary>
    public enum BallLengthEnum
    {
        eBouncer,
        eSortLength,
        eFullLength,
        eGoodLength,
        eYorker,
        eFulltos,
    }

    public enum WKMoveState
    {
        eNone,
        eCheckForMoveCompleat,
        eMoveDone,
    }

    /// <summary>The match ball.</summary>
    public ballphysicsScript ballPhysics = null!;
}
