using System.Numerics;

namespace Game.Presentation.Cameras;

/// <summary>Where the camera stands when a throw comes in: across the stumps from the ball, never in its way.</summary>
internal static class KeeperShot
{
    private const float FieldOfView = 35;
    private const float Stumps = 12;
    private const float Square = 5;

    private static readonly CameraPose Straight = new(new(0, 3.34f, -20), new(12, 360, 0), FieldOfView);

    public static CameraPose Of(Vector3 ball, Vector3 firstBounce, bool atKeepersEnd)
    {
        if (atKeepersEnd && CoreCameraScript.AngleToPitch(ball - firstBounce) is > 0 and < 35)
            return Straight;
        var end = atKeepersEnd ? -Stumps : Stumps;
        // A ball from straight along the pitch counts as from the right: it must be seen from somewhere.
        var side = ball.X >= 0 ? 1 : -1;
        var beyond = ball.Z - end;
        if (MathF.Abs(beyond) < Square)
            return new(new(-8.83f * side, 3.99f, atKeepersEnd ? -9.63f : 14.63f), new(16.28f, -258 * side, 0), FieldOfView);
        return beyond > 0
            ? new(new(-5.65f * side, 3.07f, end - 6.65f), new(15, 45 * side, 0), FieldOfView)
            : new(new(-5.65f * side, 3.07f, end + 5.65f), new(15, 135 * side, 0), FieldOfView);
    }
}
