/*
 * Chooses the camera that opens a replay, and tick by tick the moment when another camera or
 * subject takes over. ReplayDirector asks First once as the bowler sets off, and after his run
 * asks Next with the camera on air, the story and the ball's place. Nothing is remembered here:
 * progress shows in the camera's type and subject, which the last answer may have changed. An
 * empty Cut means carry on as before.
 */
using System.Numerics;
using static Game.Engine.CoreEngineInterfaceScript;
using static Game.Engine.CoreEngineInterfaceScript.CEI_OUTSTATE;
using static Game.Presentation.Cameras.CoreCameraScript;
using static Game.Presentation.Cameras.CoreCameraScript.ReplayCameraType;

namespace Game.Presentation.Cameras;

/// <summary>
/// Other stands for the rest, such as the bowler, the crease or no target. No Cut asks for it, and
/// FollowPlay would take it for the striker.
/// </summary>
internal enum Subject
{
    Other,
    Ball,
    Striker,
}

/// <summary>What the director calls out: another camera, another subject for this one, or nothing.</summary>
internal readonly record struct Cut(ReplayCameraType? To = null, Subject? LookAt = null)
{
    public static implicit operator Cut(ReplayCameraType camera) => new(To: camera);

    public static implicit operator Cut(Subject subject) => new(LookAt: subject);
}

/// <summary>The camera on air.</summary>
/// <param name="Z">Where along the pitch it stands.</param>
/// <param name="Draw">Its own bit of chance, from 0 to 1.</param>
internal readonly record struct OnAir(ReplayCameraType Type, Subject Subject, float Z, float Draw);

/// <summary>Which camera a replay opens with, and when it goes on to which.</summary>
internal static class ReplayCuts
{
    /// <summary>The ball has left the bowler behind.</summary>
    private const float OnItsWay = 12;

    /// <returns>None for a ball that the main camera shows.</returns>
    public static ReplayCameraType? First(in BallStory ball, float draw) => ball switch
    {
        { Out: OUTBOWLED } => draw < 0.3f && ball.KeeperStandsBack ? MountedCam_Bowler : draw < 0.6f ? MidPitchCamType2 : MidPitch,
        { Out: STUMPINGOUT } => ReplayDefaultCam,
        { Out: LBWOUT } => MidPitch,
        { Out: OUTCATCH } => OfCatch(ball, draw),
        { IsBoundary: false } => null,
        { IsEdged: true } => MidPitch,
        { Region: 0 or 1 or 6 } => draw < 0.5f ? MidPitch : HelvickCam,
        { Runs: CEI_RUNSTATE.SIXRUNS } => draw < 0.2f ? MidPitch : draw < 0.5f ? MidPitchCamType2 : ReplayDefaultCam,
        _ => ReplayDefaultCam,
    };

    /// <summary>Asked in every tick from the release on.</summary>
    public static Cut Next(in OnAir camera, in BallStory story, Vector3 ball)
    {
        var isDeep = MathUtils.GetDistanceExcludingYAxis(ball, default) > ReplayedBall.Ring;
        // No arm names the camera it starts from, so a cut isn't repeated in the next tick. A
        // repeated subject does no harm, as LookAt ignores one already in view.
        return camera.Type switch
        {
            StumpCamBatting when isDeep => SpiderCam,
            ReplayDefaultCam when story is { IsBoundary: true, Out: not NOTOUT } && isDeep => SpiderCam,
            ReplayDefaultCam when story is { IsBoundary: true, Out: NOTOUT } && ball.Z < 14 => ToBoundary(camera, story, ball),
            CommentatorAreaCam when story.IsBoundary && ball.Z > 20 => Subject.Ball,
            MidPitch or MidPitchCamType2 => FromMidPitch(camera, story, ball),
            MountedCam_Bowler when ball.Z < 0 => Subject.Ball,
            OnDriveCamera or OffDriveCamera when story.Region is 5 or 7 && ball.Z >= 30 => story.Region == 5 ? FenceCameraQIII : FenceCameraQIV,
            OnDriveCamera or OffDriveCamera when story.Region is not (5 or 7) && ball.Z is >= 15 or <= -25 => Subject.Ball,
            HelvickCam => Subject.Ball,
            _ => default(Cut),
        };
    }

    /// <summary>
    /// The arms run in order, so below the second the draw is at least 0.2: an unedged catch in
    /// quadrant 3 gives CommentatorAreaCam at 0.25 and HelvickCam at 0.7.
    /// </summary>
    private static ReplayCameraType OfCatch(in BallStory ball, float draw) => ball switch
    {
        { IsCaughtByBowler: true } => StumpCamBatting,
        _ when draw < 0.2f => PitchSideFacingCamera,
        { IsEdged: true } => MidPitchCamType2,
        { Quadrant: 1 } => MidPitch,
        { Quadrant: 2 } => draw < 0.5f ? MidPitch : ReplayDefaultCam,
        _ => draw < 0.3f ? CommentatorAreaCam : draw < 0.6f ? ReplayDefaultCam : HelvickCam,
    };

    private static Cut FromMidPitch(in OnAir camera, in BallStory story, Vector3 ball)
    {
        // The ball travels towards smaller Z, so a camera standing at Z −4 holds its picture until
        // the ball is past −4.
        if (story.Out != NOTOUT || !(story.IsEdged || story.IsBoundary))
            return ball.Z >= camera.Z ? default(Cut) : story.Out is LBWOUT or OUTBOWLED ? BatsmanFocusedCamera : Subject.Ball;
        // The farthest limit comes first, because a ball at −50 meets the later ones too.
        if (story.IsEdged)
            return ball.Z switch { < -45 => SpiderCam, < -15 => Subject.Ball, <= OnItsWay => Subject.Striker, _ => default(Cut) };
        if (story.Region is not (0 or 1 or 6))
            return ball.Z <= OnItsWay ? ToBoundary(camera, story, ball) : default;
        // Straight back with a draw of 0.3, the camera turns to the ball beyond 12 and stays on
        // it; with 0.7 it keeps the striker until 20, then cuts.
        return (camera.Subject, ball.Z) switch
        {
            (Subject.Other, <= OnItsWay) => Subject.Striker,
            (Subject.Striker, > OnItsWay) when camera.Draw < 0.5f => Subject.Ball,
            (Subject.Striker, > 20) => CommentatorAreaCam,
            (Subject.Striker, < -40) => HelvickCam,
            _ => default(Cut),
        };
    }

    /// <summary>
    /// The last arm swaps sides for a left-hander: region 3 gives BoundaryFourCameraQuadrantIII for
    /// a right-hander and IV for a left-hander, region 4 the reverse.
    /// </summary>
    private static Cut ToBoundary(in OnAir camera, in BallStory story, Vector3 ball) => story.Region switch
    {
        0 or 1 or 6 => default(Cut),
        5 or 7 => ball.Z > OnItsWay ? default(Cut) : story is { IsLefty: true, Region: 5 } ? OffDriveCamera : OnDriveCamera,
        _ when camera.Draw < 0.4f => camera.Draw < 0.2f ? OffDriveCamera : OnDriveCamera,
        var region => region is 2 or 3 or 8 != story.IsLefty ? BoundaryFourCameraQuadrantIII : BoundaryFourCameraQuadrantIV,
    };
}
