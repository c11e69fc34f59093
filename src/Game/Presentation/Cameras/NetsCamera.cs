using System.Numerics;
using Framework.Graphics;
using Framework.Tweens;
using Game.Engine;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Presentation.Cameras;

/// <summary>
/// In the nets the picture stays on the batsman, and most balls end in it, in the netting. One that he hits out of it
/// is looked after until the next is bowled: from behind his back when it goes forward.
/// </summary>
public sealed class NetsCamera : Component
{
    private const float WideEnoughForBatsman = 42;

    /// <summary>How much of the ground is seen from top to bottom where the ball is.</summary>
    private const float SeenAroundBall = 15;

    // Shares of the way covered in a second.
    private const float TurnsAfterBall = 5;
    private const float ClosesIn = 2;

    /// <summary>Over a right-hander's off side.</summary>
    private static readonly Vector3 BehindStumps = new(1.6f, 3.8f, -19);

    /// <summary>The batsman stands in the right half of the picture and looks into it.</summary>
    private static readonly CameraPose Portrait = new(new(-3.2f, 1.7f, -7.5f), new(4, 137, 0), 30);
    private static readonly CameraPose LeftHandedPortrait = new(new(3.2f, 1.7f, -7.5f), new(4, 202, 0), 30);

    private bool isFollowing;

    private CoreEngineInterfaceScript Engine => field ??= World.Current.Scenes.Need<CoreEngineInterfaceScript>();

    public void ShowBatsman()
    {
        if (CMainCamera.Cam is { } camera)
            Place(camera, Engine.isBatsmanLefty ? LeftHandedPortrait : Portrait);
    }

    protected override void AfterTick()
    {
        if (Engine.currGameState != CEI_GAMESTATE.INFIELDING || CMainCamera.Cam is not { } camera)
        {
            isFollowing = false;
            return;
        }
        var ball = Engine.GetBallPos().Position;
        if (isFollowing)
        {
            FollowBall(camera, ball);
            return;
        }
        isFollowing = !IsSeen(camera, ball);
        if (isFollowing && ball.Z > Pitch.StrikerZ)
            StepBehindBatsman(camera);
    }

    private static bool IsSeen(Camera camera, Vector3 ball) =>
        camera.WorldToViewport(ball) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 };

    private void StepBehindBatsman(Camera camera)
    {
        var place = Engine.isBatsmanLefty ? BehindStumps with { X = -BehindStumps.X } : BehindStumps;
        Place(camera, new CameraPose(place, default, WideEnoughForBatsman));
    }

    private static void Place(Camera camera, CameraPose pose)
    {
        Tween.Stop(camera.Object);
        camera.Transform.Place(pose.Position, pose.Turn);
        camera.FieldOfView = pose.FieldOfView;
    }

    private static void FollowBall(Camera camera, Vector3 ball)
    {
        var seconds = Clocks.Match.Delta;
        var way = ball - camera.Transform.Position;
        var close = 2 * MathF.Atan(SeenAroundBall / 2 / way.Length()) * 180 / MathF.PI;
        camera.Transform.Rotation = Quaternion.Slerp(camera.Transform.Rotation, Transform.Look(way), TurnsAfterBall * seconds);
        camera.FieldOfView += (Math.Min(close, WideEnoughForBatsman) - camera.FieldOfView) * ClosesIn * seconds;
    }
}
