using System.Numerics;
using Framework.Animation;

namespace Game.Fielding;

/// <summary>
/// Brings a fielder's hands to a place at a given moment: he runs, and his run goes over into the clip in which he
/// takes the ball, at the spot and the time from which that clip's own steps lead there.
/// </summary>
internal sealed class Interception
{
    private const float Fastest = 10.5f;

    /// <summary>With more time than this pace needs, he watches the ball before he sets off.</summary>
    private const float SlowestRun = 4.5f;

    /// <summary>Who wants to stand still at the end has to be faster on the way.</summary>
    private const float ForTheStop = 1.35f;
    private const float Turns = 600;
    private const float Rounding = 0.001f;

    private Fielder man = null!;
    private Take take;
    private Clip clip = null!;
    private Vector3 feet;
    private Vector3 offCourse;
    private float enteredWith;

    /// <summary>Until the ball is there.</summary>
    public float SecondsLeft { get; private set; }

    /// <summary>The run is over and the clip plays.</summary>
    public bool IsInClip { get; private set; }

    /// <summary>The way that a clip goes in its last seconds, as its figure sees it.</summary>
    public static Vector3 StepsBefore(Fielder man, string state, float seconds)
    {
        var clip = man.Animator.States.Find(state).Clip;
        return Turf.Under(clip.TravelAt(clip.Seconds) - clip.TravelAt(clip.Seconds - seconds));
    }

    public void Begin(Fielder fielder, in Take how, Vector3 ball, float seconds)
    {
        (man, take, SecondsLeft, IsInClip) = (fielder, how, seconds, false);
        clip = man.Animator.States.Find(take.State).Clip;
        feet = Turf.Under(ball - Turf.Turned(take.Hands, take.Yaw));
    }

    /// <param name="ball">Where the ball is now.</param>
    /// <returns>The ball is in his hands, and from here on the clip carries him.</returns>
    public bool Tick(float seconds, Vector3 ball)
    {
        SecondsLeft -= seconds;
        if (!IsInClip)
            Run(seconds, ball);
        if (IsInClip)
            StepWithClip(seconds);
        return SecondsLeft <= Rounding;
    }

    private void Run(float seconds, Vector3 ball)
    {
        var start = FeetWith(take.Lead);
        var time = SecondsLeft - take.Lead;
        var pace = time > 0 ? Turf.Between(man.Place, start) / (time + seconds) : 0;
        if (time <= Rounding)
        {
            if (man.IsMoving)
                man.RunAt(feet, man.Speed, seconds);
            EnterClip();
        }
        else if (!take.IsOnTheRun)
        {
            if (!man.GoTo(start, Math.Clamp(MathF.Max(man.Speed, pace * ForTheStop), SlowestRun, Fastest), seconds))
                Wait(seconds, ball);
        }
        else if ((man.IsMoving || pace >= SlowestRun) && Vector3.Dot(start - man.Place, feet - start) > 0)
        {
            man.RunAt(start, MathF.Min(pace, Fastest), seconds);
        }
        else
        {
            man.Stand(ball, seconds, Fielder.Ready);
        }
    }

    private void Wait(float seconds, Vector3 ball)
    {
        if (!man.IsMoving && SecondsLeft <= take.At)
            EnterClip();
        else
            man.Stand(ball, seconds, Fielder.Ready);
    }

    private void EnterClip()
    {
        enteredWith = MathF.Max(SecondsLeft, Rounding);
        offCourse = man.Place - FeetWith(enteredWith);
        man.Act(take.State, (take.At - enteredWith) / clip.Seconds);
        man.Animator.HasRootMotion = false;
        IsInClip = true;
    }

    /// <summary>What he was early or late by is made up for on the way.</summary>
    private void StepWithClip(float seconds)
    {
        var left = MathF.Max(SecondsLeft, 0);
        man.Shift(FeetWith(left) + offCourse * (left / enteredWith));
        man.TurnTo(take.Yaw, SecondsLeft <= Rounding ? 180 : Turns * seconds);
    }

    private Vector3 FeetWith(float secondsLeft) =>
        feet - Turf.Turned(Turf.Under(clip.TravelAt(take.At) - clip.TravelAt(take.At - secondsLeft)), take.Yaw);

    /// <summary>How a ball is taken.</summary>
    /// <param name="At">The second of its clip in which the hands meet the ball.</param>
    /// <param name="Lead">So many seconds of the clip are seen at least.</param>
    /// <param name="Hands">Where they meet it, seen from his feet.</param>
    /// <param name="Yaw">Which way he looks then.</param>
    public readonly record struct Take(string State, float At, float Lead, Vector3 Hands, float Yaw, bool IsOnTheRun);
}
