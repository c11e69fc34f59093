/*
 * The glide moves the runner by a fraction of time from start to end. The run first works out a
 * stopping place beside the end point, estimates how long the way takes and steps there until that
 * time is up; then the runner freezes in the pick-up pose. _lerpTimer and startRunAnim decide
 * which motion is on, and each key sets both, so that one ends as the other begins. The glide also
 * plays once without a key, as its fraction begins at 0.
 */
using System.Numerics;
using Framework.Animation;
using Framework.Input;
using Game.Presentation.Characters;

namespace Game.App.Developer.Trials;

/// <summary>Where a fielder must stand so that his hand meets the ball. A lets him glide to it, Space run; a second figure holds the pose that he should end in.</summary>
internal sealed class @temp : Trial
{
    private const float GlideSeconds = 2.33f;
    private const float RunSpeed = 4;
    private const float HandReach = 0.36f;
    private const float HandBearing = 147 + 270;
    private const float PickUpMoment = 0.41f;
    private const float LongestRun = 30;

    private static readonly Vector3 startPos = new(15, 0, 15);
    private static readonly Vector3 endPos = new(10, 0, 5);

    private Animator runner = null!;
    private Animator _filederEndPosObj = null!;
    private Vector3 newEndPos = endPos;
    private float timeToReachFielder;
    private float timeCounter;
    private float _lerpTimer;
    private bool startRunAnim;

    protected override void Created() => (runner, _filederEndPosObj) = (Fielder(), Fielder());

    protected override void Started() => Panel.AddLine("In a match: A glides, Space runs.");

    protected override void Tick()
    {
        var (input, seconds) = (World.Current.Input, Clocks.Screen.Delta);
        if (input.WentDown(Key.A))
            (_lerpTimer, startRunAnim) = (0, false);
        if (input.WentDown(Key.Space))
            SetUpThrow();
        if (_lerpTimer < 1)
            runner.Transform.Position = Vector3.Lerp(startPos, endPos, MathF.Min(1, _lerpTimer += seconds / GlideSeconds));
        if (!startRunAnim)
            return;
        runner.Transform.Position = Step(runner.Transform.Position);
        // The estimated time ends the run, not arrival; a runner who is there sooner stays on the
        // spot until then.
        startRunAnim = (timeCounter += seconds) <= timeToReachFielder;
        if (!startRunAnim)
            HoldPickUp(runner, turn: 70);
    }

    protected override void Destroyed()
    {
        runner.Object.Destroy();
        _filederEndPosObj.Object.Destroy();
    }

    private static Animator Fielder() => CharacterTemplates.Create(CharacterTemplates.Fielder).GetComponent<Animator>()!;

    /// <summary>
    /// Degrees from 0 up to 360, with 0 along +Z and 90 along +X; a raw -90 becomes 270.
    /// </summary>
    private static float Yaw(Vector3 from, Vector3 to) => (float.RadiansToDegrees(MathF.Atan2(to.X - from.X, to.Z - from.Z)) + 360) % 360;

    private void SetUpThrow()
    {
        // The yaw from end to start is about 26.6, so this gives 390.4, the same as 30.4 degrees.
        // Counted from the X axis, it puts newEndPos at about (10.31, 0, 5.18).
        var deflection = HandBearing - Yaw(endPos, startPos);
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(deflection));
        // Must be set before EstimateRun is called, whose steps lead to it.
        newEndPos = endPos + HandReach * new Vector3(cosine, 0, sine);
        (timeCounter, _lerpTimer, startRunAnim, timeToReachFielder) = (0, 1, true, EstimateRun());
        runner.Transform.Place(startPos, Transform.Look(endPos - startPos));
        // HoldPickUp left the speed at 0 if a run has ended before, so it has to be set again
        // along with this.
        runner.Play("aggressive_run", 0.26f);
        (runner.Speed, runner.HasRootMotion) = (1, false);
        _filederEndPosObj.Transform.Position = newEndPos;
        HoldPickUp(_filederEndPosObj, turn: 60);
        Log.Info($"startPos {startPos}endPos {endPos}newEndPos {newEndPos} _angleToCalculateXZDeflection {deflection}");
        Log.Info($"timeToReachFielder {timeToReachFielder} {endPos - startPos} {Yaw(endPos, startPos)}");
    }

    private void HoldPickUp(Animator figure, float turn)
    {
        figure.Play("underarm_flick", PickUpMoment);
        figure.Speed = 0;
        figure.Transform.Rotation = Transform.Turn(0, Yaw(newEndPos, endPos) - turn, 0);
    }

    // The last steps count for less: he is already bending.
    private float EstimateRun()
    {
        var (place, time, away) = (startPos, 0f, float.MaxValue);
        // The steps lead to newEndPos but the distance is taken to endPos, so the loop can end by
        // distance only while HandReach, 0.36, stays below 0.4.
        for (; away > 0.4f && time < LongestRun; away = Vector3.Distance(place, endPos))
        {
            time += Clocks.Screen.Delta * (away > 1 ? 1 : away > 0.5f ? 0.5f : 0.25f);
            place = Step(place);
        }
        return time;
    }

    private Vector3 Step(Vector3 from)
    {
        var (way, step) = (newEndPos - from, RunSpeed * Clocks.Screen.Delta);
        // Prevents overshooting, and covers a distance of zero, which Normalize would turn into
        // NaN.
        return way.Length() <= step ? newEndPos : from + Vector3.Normalize(way) * step;
    }
}
