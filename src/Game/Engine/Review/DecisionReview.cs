using System.Numerics;
using Game.Presentation.CutScenes;

namespace Game.Engine;

/// <summary>Tracks a ball that hit the pad: slowly to where it pitched, on to the pad, and from there as it would have gone.</summary>
internal sealed class DecisionReview(TrackingStage stage, wicketScript wickets)
{
    private const float ToPitchSecondsPerUnit = 0.08f;
    private const float OnwardSecondsPerUnit = 0.2f;

    /// <summary>Where the front pad is.</summary>
    private const float ImpactZ = Pitch.StrikerZ + 0.3f;

    public Signal<eDrsPitchingState> OnDrsPitchingEvent { get; } = new();

    public Signal<eDrsStumpHittingState> OnDrsStumpHitEvent { get; } = new();

    public Signal<bool> OnDrsRetainedCheck { get; } = new();

    public bool HasBegun { get; private set; }

    /// <param name="ball">The delivery.</param>
    /// <param name="finding">What is found of it.</param>
    /// <param name="isRetained">Whether the side that asked keeps its review.</param>
    /// <param name="done">Called when all is shown.</param>
    public void Show(DeliveryPath ball, LbwFinding finding, bool isRetained, Action done)
    {
        stage.Open();
        stage.StartTask(ThrowBallCoroutineForDRS(ball, finding, isRetained, done));
    }

    public void Close()
    {
        HasBegun = false;
        stage.Close();
        wickets.resetWickets();
    }

    private static Wait Seconds(float seconds) => Wait.Seconds(seconds, Clocks.Screen);

    private IEnumerator<Wait> ThrowBallCoroutineForDRS(DeliveryPath ball, LbwFinding finding, bool isRetained, Action done)
    {
        var pitched = ball.PitchPoint with { Z = MathF.Max(ball.PitchPoint.Z, ImpactZ) };
        stage.Play(TimelineType.eDrs, ("bounce", Vector3.UnitZ * pitched.Z), ("stumps", Vector3.UnitZ * -Pitch.StumpsZ));
        var seen = stage.NewTrack();
        seen.Begin(ball, TrackingStage.Colour("track-seen"));
        yield return Seconds(1);
        HasBegun = true;
        yield return Fly(seen, pitched.Z, ToPitchSecondsPerUnit);
        yield return Seconds(3);
        OnDrsPitchingEvent.Raise(finding.Pitching);
        var isSettled = finding.Pitching == eDrsPitchingState.OutsideLegStump;
        yield return Seconds(isSettled ? 0.8f : 2);
        if (!isSettled)
            yield return Wait.For(stage.StartTask(GoOnToStumps(seen, finding.Wickets)));
        OnDrsRetainedCheck.Raise(isRetained);
        yield return Wait.For(stage.StartTask(stage.SignOff(isSettled ? 1 : 5)));
        done();
    }

    private IEnumerator<Wait> GoOnToStumps(BallTrack seen, eDrsStumpHittingState verdict)
    {
        stage.GoOn();
        yield return Fly(seen, ImpactZ, OnwardSecondsPerUnit);
        var foreseen = stage.NewTrack();
        foreseen.GoOnFrom(seen, TrackingStage.Colour("track-foreseen"));
        yield return Fly(foreseen, -Pitch.StumpsZ, 2 * OnwardSecondsPerUnit);
        if (verdict != eDrsStumpHittingState.Missing)
            wickets.HitStumpInDRS();
        OnDrsStumpHitEvent.Raise(verdict);
        yield return Seconds(2);

        // From the side on which the track hides least of the ball at the stumps.
        stage.GoOn(isMirrored: seen.Place.X > foreseen.Place.X);
    }

    private Wait Fly(BallTrack track, float untilZ, float secondsPerUnit) => Wait.For(stage.StartTask(TrackingStage.Fly(track, untilZ, secondsPerUnit)));
}
