/*
 * Replays the stored balls of an over together as coloured tracks on the shared stage. Record
 * flattens a delivery into plain coordinates, which the show later draws again as a path. Show
 * opens the stage and starts one task that plays the first scene, starts a task for each ball,
 * then plays a second scene and calls done. Close ends it at any moment, after which done is no
 * longer called from here.
 */
using System.Numerics;
using Game.Presentation.CutScenes;

namespace Game.Engine;

/// <summary>Shows all balls of the player's over at once, each in the colour of what came of it.</summary>
internal sealed class HawkEye(TrackingStage stage, wicketScript wickets)
{
    private const float SecondsPerUnit = 0.033f;

    private const float BeforeBalls = 0.5f;
    private const float BeforeSkip = 1;

    private readonly DeliveryPath path = new();

    public bool IsReadyToSkip { get; private set; }

    /// <summary>
    /// mRunForThatBall isn't set here, yet the track's colour is chosen by it.
    /// </summary>
    public static HawkeyeSingleBallData Record(DeliveryPath ball, bool hitsStumps) => new()
    {
        xP0 = ball.P0.X,
        yP0 = ball.P0.Y,
        zP0 = ball.P0.Z,
        xP1 = ball.P1.X,
        yP1 = ball.P1.Y,
        zP1 = ball.P1.Z,
        xP2 = ball.P2.X,
        yP2 = ball.P2.Y,
        zP2 = ball.P2.Z,
        xP3 = ball.PitchPoint.X,
        yP3 = ball.PitchPoint.Y,
        zP3 = ball.PitchPoint.Z,
        xE3 = ball.E3.X,
        yE3 = ball.E3.Y,
        zE3 = ball.E3.Z,
        mOutStatus = hitsStumps,
    };

    public void Show(List<HawkeyeSingleBallData> balls, Action done)
    {
        stage.Open();
        stage.StartTask(ShowHawkeyeEffect(balls, done));
    }

    public void Close()
    {
        // Cleared so that the next show must again run 1.5 seconds (0.5 + 1) before it can be
        // skipped.
        IsReadyToSkip = false;
        stage.Close();
        wickets.resetWickets();
    }

    private static string ColourOf(int runs) => runs switch
    {
        0 => "track-dot",
        1 or 2 => "track-runs",
        4 => "track-four",
        6 => "track-six",
        -1 => "track-wicket",
        -2 => "track-no-ball",
        -3 => "track-wide",
        _ => "track-other",
    };

    private IEnumerator<Wait> ShowHawkeyeEffect(List<HawkeyeSingleBallData> balls, Action done)
    {
        var fromAfar = stage.Play(TimelineType.eHawkEyePart_1);
        yield return Wait.Seconds(BeforeBalls, Clocks.Screen);
        foreach (var ball in balls)
            stage.StartTask(ThrowBallCoroutineForHowkeye(ball));
        yield return Wait.Seconds(BeforeSkip, Clocks.Screen);
        IsReadyToSkip = true;
        // Waits out the rest of the first scene: one of 6 seconds leaves 4.5.
        yield return Wait.Seconds(fromAfar - BeforeBalls - BeforeSkip, Clocks.Screen);
        yield return Wait.For(stage.StartTask(stage.SignOff(stage.Play(TimelineType.eHawkEyePart_2))));
        done();
    }

    private IEnumerator<Wait> ThrowBallCoroutineForHowkeye(HawkeyeSingleBallData ball)
    {
        // The balls' tasks share this path, so it is drawn and given to the track with no wait
        // between.
        path.Draw(
            new Vector3(ball.xP0, ball.yP0, ball.zP0), new Vector3(ball.xP1, ball.yP1, ball.zP1), new Vector3(ball.xP2, ball.yP2, ball.zP2),
            new Vector3(ball.xP3, ball.yP3, ball.zP3), new Vector3(ball.xE3, ball.yE3, ball.zE3));
        var track = stage.NewTrack();
        track.Begin(path, TrackingStage.Colour(ColourOf(ball.mRunForThatBall)));
        yield return Wait.For(stage.StartTask(TrackingStage.Fly(track, -Pitch.StumpsZ, SecondsPerUnit)));
        if (ball.mOutStatus)
            wickets.HitStumpInDRS();
    }
}
