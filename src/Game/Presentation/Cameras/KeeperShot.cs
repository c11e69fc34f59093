using System.Numerics;
using Game.Engine;

namespace Game.Presentation.Cameras;

/// <summary>
/// Where the camera stands when a throw comes in: across the stumps from the ball, never in its way, and so far round
/// them that nobody hides them.
/// </summary>
internal static class KeeperShot
{
    private const float FieldOfView = 35;
    private const float Stumps = 12;
    private const float Square = 5;
    private const float StepRound = 10;

    /// <summary>Any nearer, a batsman who dives for the line on the camera's side is lost under the score.</summary>
    private const float StandsBack = 1.3f;
    private const float Farthest = 11.8f;

    // How wide of the line of sight a man has to stand, and how wide of the pitch the batsmen run.
    private const float ClearOfTaker = 0.72f;
    private const float ClearOfUmpire = 2;
    private const float Lanes = 4;

    private static readonly Vector3 Straight = new(0, 3.34f, -20);

    /// <param name="taker">Where the man stands who takes the throw.</param>
    public static CameraPose Of(Vector3 ball, bool atKeepersEnd, Vector3 taker, Vector3 umpire)
    {
        var stumps = new Vector3(0, 0, atKeepersEnd ? -Pitch.StumpsZ : Pitch.StumpsZ);
        var across = Across(ball, atKeepersEnd) - stumps;
        across *= MathF.Min(StandsBack, Farthest / across.Length());
        var away = across;
        for (var step = 1; step < 360 / StepRound && !IsClear(away, taker - stumps, umpire - stumps); step++)
            away = Vector3.Transform(across, Transform.Turn(0, (step + 1) / 2 * StepRound * (step % 2 == 0 ? 1 : -1), 0));

        // It looks a little up the pitch, where the batsman comes from.
        var view = new Vector3(0, 0.55f, -MathF.Sign(stumps.Z) * 1.5f) - away;
        var (pitch, yaw) = (MathF.Atan2(-view.Y, (view with { Y = 0 }).Length()), MathF.Atan2(view.X, view.Z));
        return new CameraPose(stumps + away, new Vector3(float.RadiansToDegrees(pitch), float.RadiansToDegrees(yaw), 0), FieldOfView);
    }

    private static Vector3 Across(Vector3 ball, bool atKeepersEnd)
    {
        if (atKeepersEnd && CoreCameraScript.AngleToPitch(ball) is > 0 and < 35)
            return Straight;
        var end = atKeepersEnd ? -Stumps : Stumps;
        // A ball from straight along the pitch counts as from the right: it must be seen from somewhere.
        var side = ball.X >= 0 ? 1 : -1;
        var beyond = ball.Z - end;
        return MathF.Abs(beyond) < Square
            ? new(-8.83f * side, 3.99f, atKeepersEnd ? -9.63f : 14.63f)
            : new(-5.65f * side, 3.07f, end + (beyond > 0 ? -6.65f : 5.65f));
    }

    /// <summary>All places are seen from the stumps.</summary>
    private static bool IsClear(Vector3 camera, Vector3 taker, Vector3 umpire) =>
        MathF.Abs(camera.X) >= Lanes && FromLine(taker, camera) >= ClearOfTaker && FromLine(umpire, camera) >= ClearOfUmpire;

    private static float FromLine(Vector3 man, Vector3 camera) =>
        MathUtils.GetDistanceExcludingYAxis(man, MathUtils.ProjectPointOnLineSegment(default, camera with { Y = 0 }, man));
}
