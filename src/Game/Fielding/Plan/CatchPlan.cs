using System.Numerics;
using Game.Engine;
using static Game.Fielding.CatchAnim;

namespace Game.Fielding;

/// <summary>
/// A catch as it will be seen. The catcher runs as far towards where the ball would come down as its time in the air
/// allows; for the rest of the way the ball is sent to him, from the bat on, so that no bend is seen.
/// </summary>
/// <param name="Seconds">From the hit to the hands.</param>
/// <param name="Hands">Where the ball meets them.</param>
/// <param name="Yaw">Which way he looks then.</param>
internal readonly record struct CatchPlan(Fielder Catcher, CatchKind Kind, float Seconds, Vector3 Hands, float Yaw)
{
    /// <summary>Units a second on average, with his eyes on the ball and a stop at the end.</summary>
    private const float Pace = 6;
    private const float SecondsToReact = 0.35f;

    /// <summary>Running in, he keeps the ball this nearly in front of him, in degrees.</summary>
    private const float RunsInWithin = 55;
    private const float LongestRunIn = 11;
    private const float ClearOfRope = 2.5f;

    private const float RiderFrom = 70;
    private const float RiderWithin = 15;
    private const float RidersPostsAt = 72;
    private const float SectorDegrees = 45;

    /// <param name="direction">Of the hit, in degrees from straight back past the bowler.</param>
    /// <param name="isEdge">It has only been snicked to the keeper.</param>
    public static CatchPlan For(FieldingSide side, Fielder catcher, Vector3 landing, Vector3 bat, float direction, bool isEdge)
    {
        var distance = Turf.Between(catcher.Place, bat);
        var attempt = CatchDraw.UpdateCatchAnimationID(distance, Turf.IsInCordon(catcher.Place));
        // In whole ticks, or the ball would be past the hands when they close.
        var seconds = MathF.Round(CatchDraw.GetTotalBallTime(distance, attempt) * World.TicksPerSecond) * World.TickSeconds;
        if (isEdge)
            (catcher, attempt) = (side.Keeper, CATCH_L_DIVE_FROM_PLACE_ATTEMPT);
        else if (catcher == side.Bowler)
            attempt = CatchDraw.ForBowler();
        else if (Turf.FromCentre(landing) > RiderFrom && CheckForBoundaryCatchAnim(side, direction) is { } rider && MayCall(rider, catcher, landing))
            (catcher, attempt) = (rider, CATCH_HIGH_ON_BOUNDARY_ATTEMPT);
        var kind = CatchKind.Of((int)attempt);
        var staysPut = catcher == side.Bowler || catcher == side.Keeper || Turf.IsInCordon(catcher.Place) && !kind.IsOnTheRun;
        return Placed(catcher, kind, seconds, staysPut ? catcher.Place : landing, bat);
    }

    /// <summary>Who rides the boundary in the eighth of the ground that the ball goes to, if anybody.</summary>
    public static Fielder? CheckForBoundaryCatchAnim(FieldingSide side, float direction)
    {
        var sector = direction == 0 ? 0 : MathF.Ceiling(direction / SectorDegrees) - 1;
        var post = Turf.Turned(new Vector3(0, 0, RidersPostsAt), (sector + 0.5f) * SectorDegrees);
        return side.All.Find(post, static (man, place) => Turf.FromCentre(man.Place) > RiderFrom && Turf.Between(man.Place, place) <= RiderWithin);
    }

    /// <summary>He leaves it to a man who is under it already.</summary>
    private static bool MayCall(Fielder rider, Fielder nearest, Vector3 landing) => rider == nearest || Turf.Between(nearest.Place, landing) > RiderWithin;

    private static CatchPlan Placed(Fielder catcher, CatchKind kind, float seconds, Vector3 landing, Vector3 bat)
    {
        var range = MathF.Max(0, seconds - SecondsToReact - CatchPlay.SecondsToSetHimself) * Pace;
        var toBat = Turf.YawOf(bat - catcher.Place);
        var lastSteps = Interception.StepsBefore(catcher, kind.StateOf(CatchStage.ATTEMPT), CatchPlay.SecondsToSetHimself);
        var yaw = toBat + Math.Clamp(Turf.TurnBetween(toBat, Turf.YawOf(landing - catcher.Place)), -RunsInWithin, RunsInWithin);
        var spot = kind.IsOnTheRun
            ? catcher.Place + Turf.Turned(Vector3.UnitZ, yaw) * MathF.Min(range, LongestRunIn)
            : Turf.MoveTowards(catcher.Place, Turf.Under(landing), range);
        if (!kind.IsOnTheRun)
            yaw = Turf.YawOf(bat - spot);
        var feet = Turf.Within(Pitch.Rope - ClearOfRope, spot + Turf.Turned(lastSteps, yaw));
        return new CatchPlan(catcher, kind, seconds, feet + Turf.Turned(catcher.HandsIn(kind), yaw), yaw);
    }
}
