using Framework.Tweens;
using System.Numerics;

namespace Framework.Animation;

/// <summary>
/// A foot that doesn't slide. While it is down it stays on its patch of ground, whatever carries the figure or blends
/// its pose; when that has left it too far behind, it takes a step of its own.
/// </summary>
internal sealed class PlantedFoot
{
    private const float OffGroundAbove = 0.035f;
    private const float StepsFrom = 0.13f;
    private const float LegAllows = 0.55f;
    private const float StepSeconds = 0.15f;
    private const float StepHeight = 0.1f;

    /// <summary>A foot that a clip has lifted catches up by this share in a tick.</summary>
    private const float CatchesUp = 0.3f;

    /// <summary>More in one tick is no movement: the figure was put somewhere else.</summary>
    private const float Jump = 1;

    private Vector3 wanted;
    private Vector3 lag;
    private Vector3 lagBefore;
    private Vector3 stepsFrom;
    private float step = 1;

    public bool IsStepping => step < 1;

    /// <summary>From where the pose wants the foot to where it is, in the world.</summary>
    public Vector3 Lag(float blend) => Vector3.Lerp(lagBefore, lag, blend);

    /// <param name="place">Where the pose wants it now, in the world.</param>
    /// <param name="height">How high the pose holds it.</param>
    /// <param name="mayStep">The other foot is down.</param>
    public void Follow(Vector3 place, float height, bool mayStep, float seconds)
    {
        var moved = place - wanted;
        (wanted, lagBefore) = (place, lag);
        if (moved.LengthSquared() > Jump * Jump)
        {
            (lag, lagBefore, step) = (default, default, 1);
            return;
        }
        moved.Y = 0;
        if (IsStepping)
            Swing(moved / seconds, seconds);
        else if (height > OffGroundAbove)
            lag *= 1 - CatchesUp;
        else
            Stand(moved, mayStep);
    }

    private void Stand(Vector3 moved, bool mayStep)
    {
        lag -= moved;
        if (lag.Length() > (mayStep ? StepsFrom : LegAllows))
            (stepsFrom, step) = (lag, 0);
    }

    // It comes down ahead of a moving body, which then passes over it.
    private void Swing(Vector3 velocity, float seconds)
    {
        step = MathF.Min(1, step + seconds / StepSeconds);
        var ahead = velocity * (StepSeconds / 2);
        if (ahead.Length() > LegAllows / 2)
            ahead *= LegAllows / 2 / ahead.Length();
        lag = Vector3.Lerp(stepsFrom, ahead, Ease.Smooth(step));
        lag.Y = IsStepping ? MathF.Sin(step * MathF.PI) * StepHeight : 0;
    }
}
