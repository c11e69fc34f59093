using System.Numerics;
using Game.Engine;

namespace Game.Fielding;

/// <summary>A ball that nobody will stop: those near its line dive or give chase all the same, the others watch it go.</summary>
internal sealed class BoundaryChase(FieldingSide side, CoreEngineInterfaceScript engine)
{
    // How far from the ball's line a man joins in, and how near the ball has to be for him to run.
    private const float DeepFrom = 40;
    private const float JoinsInRing = 20;
    private const float JoinsInDeep = 35;
    private const float RunsInRing = 30;
    private const float RunsInDeep = 50;
    private const float RingEnds = 38;

    private const float RiderFrom = 60;
    private const float DivesWithin = 7;
    private const float DivesFrom = 15;
    private const float HighestDive = 2.5f;
    private const float SlidesFrom = 62;
    private const float SlidesUpTo = 72;
    private const float SlidesWithin = 4;
    private const float SlideCarries = 5.5f;

    /// <summary>Degrees between the way of the ball and the way from him to it: it has just got past him.</summary>
    private const float SlidesAside = 25;
    private const float PullsUpBeforeRope = 2;

    /// <summary>Of two who come this near to each other only the first runs on.</summary>
    private const float Apart = 6;

    /// <summary>He runs at where the ball will be, up to so many seconds on.</summary>
    private const float LooksAhead = 1.5f;

    private readonly Chaser[] chasers = new Chaser[FieldingSide.Eleven];
    private Vector3 direction;
    private bool hasSlid;

    private enum Chase
    {
        Watching,
        Waiting,
        Running,
        Beaten,
    }

    /// <summary>The ball is over the rope.</summary>
    public bool IsGivenUp { get; set; }

    /// <param name="landing">The man nearest to the first bounce joins in wherever he stands; none for a six.</param>
    public void Begin(Vector3 bat, Vector3 hit, Vector3? landing)
    {
        (direction, hasSlid, IsGivenUp) = (hit, false, false);
        var nearest = landing is { } bounce ? FieldingSide.Nearest(side.Outfielders, bounce) : null;
        var bearing = Turf.GetAngle(bat + hit * Pitch.Rope);
        foreach (var man in side.Outfielders)
        {
            var aside = Turf.RightOf(bat, hit, man.Place);
            var isAhead = Vector3.Dot(man.Place - bat, hit) > 0;
            var isNear = isAhead && MathF.Abs(aside) < (Turf.FromCentre(man.Place) > DeepFrom ? JoinsInDeep : JoinsInRing);
            var joins = landing != null ? isNear || man == nearest : isNear && Turf.FromCentre(man.Place) > RiderFrom;
            chasers[man.Id] = new Chaser(joins ? Chase.Waiting : Chase.Watching, aside);
            if (!joins && Turf.GetResionBasedOnAngle(Turf.GetAngle(man.Place)) == Turf.GetResionBasedOnAngle(bearing))
                chasers[man.Id] = chasers[man.Id] with { WatchesItGo = true, IsMirrored = Turf.GetAngle(man.Place) > bearing };
        }
    }

    public void Tick(float seconds, Vector3 ball, Vector3 velocity)
    {
        foreach (var man in side.Outfielders)
        {
            ref var chaser = ref chasers[man.Id];
            if (chaser.Chase == Chase.Waiting)
                chaser.Chase = Start(man, chaser.Aside, ball);
            if (chaser.Chase == Chase.Running)
                chaser.Chase = Run(man, seconds, ball, velocity);
            if (chaser.Chase != Chase.Running)
                man.Stand(ball, seconds, chaser.Chase == Chase.Waiting && !IsGivenUp ? Fielder.Ready : Fielder.AtEase);
            if (chaser.WatchesItGo && Turf.FromCentre(ball) > RiderFrom && !man.Animator.IsIn(Fielder.Stepping))
            {
                chaser.WatchesItGo = false;
                man.Gesture("AfterSix", isMirrored: chaser.IsMirrored);
            }
        }
    }

    private static float ReachOf(Fielder man) => Turf.FromCentre(man.Place) < RingEnds ? RunsInRing : RunsInDeep;

    private Chase Start(Fielder man, float aside, Vector3 ball)
    {
        var way = Turf.Between(man.Place, ball);
        var isBehindHit = Turf.IsInCordon(man.Place) && direction.Z >= 0;
        if (way >= ReachOf(man) || IsGivenUp || isBehindHit)
            return Chase.Waiting;
        if (MathF.Abs(aside) > DivesWithin || Turf.FromCentre(man.Place) > RiderFrom)
            return Chase.Running;
        if (way >= DivesFrom)
            return Chase.Waiting;
        if (ball.Y >= HighestDive)
            return Chase.Running;
        engine.AskForCommentary(CoreEngineInterfaceScript.TriggerCommentaryType.DIVE_AND_MISS);
        // He faces the ball, so its line passes on his right when he stands on the ball's right.
        man.Act(aside > 0 ? "r_dive_from_place_fieldmiss" : "l_dive_from_place_fieldmiss");
        return Chase.Beaten;
    }

    private Chase Run(Fielder man, float seconds, Vector3 ball, Vector3 velocity)
    {
        var way = Turf.Between(man.Place, ball);
        // The slide carries him on, and must not take him through the boards.
        if (!hasSlid && way < SlidesWithin && Turf.FromCentre(ball) is > SlidesFrom and < SlidesUpTo && Turf.FromCentre(man.Place) > RiderFrom
            && Turf.Angle(velocity, ball - man.Place) < SlidesAside && Turf.FromCentre(man.Place + Vector3.Normalize(Turf.Under(velocity)) * SlideCarries) < Pitch.Rope)
        {
            hasSlid = true;
            man.TurnTo(Turf.YawOf(velocity));
            man.Act("r_sliding_save");
            return Chase.Beaten;
        }
        var target = Turf.Within(Pitch.Rope - PullsUpBeforeRope, Turf.Under(ball + velocity * MathF.Min(LooksAhead, way / Fielder.Sprint)));
        if (IsBehindAnother(man, target))
            return Chase.Beaten;
        if (IsGivenUp || way > ReachOf(man) + 1)
        {
            man.Gesture("give_up");
            return Chase.Beaten;
        }
        if (!man.GoTo(target, Fielder.Sprint, seconds))
            man.Stand(ball, seconds, Fielder.Ready);
        return Chase.Running;
    }

    private bool IsBehindAnother(Fielder man, Vector3 target)
    {
        foreach (var other in side.Outfielders)
            if (other != man && chasers[other.Id].Chase == Chase.Running
                && Turf.Between(other.Place, man.Place) < Apart && Turf.Between(other.Place, target) < Turf.Between(man.Place, target))
                return true;
        return false;
    }

    /// <param name="Aside">How far he stood to the right of the ball's line.</param>
    private record struct Chaser(Chase Chase, float Aside, bool WatchesItGo = false, bool IsMirrored = false);
}
