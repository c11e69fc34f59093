using System.Numerics;

namespace Game.Fielding;

/// <summary>What the eight do who don't get the ball: close in behind the man who does, point him the way, back up his throw, run to embrace him.</summary>
internal sealed class FieldSupport(FieldingSide side)
{
    private const float Pace = 6;

    // Who is this near the ball comes to help, until the chosen man has all but got it.
    private const float DeepFrom = 40;
    private const float HelpsInRing = 25;
    private const float HelpsInDeep = 35;
    private const float AllButThere = 7;

    /// <summary>Helpers leave him this much room.</summary>
    private const float Room = 6;
    private const float BacksUpBehind = 13;
    private const float EmbracesWithin = 45;
    private const float EmbraceRoom = 2.4f;

    private bool isHelpWanted;
    private bool hasPointed;
    private bool isEmbracing;
    private Vector3 backingUpAt;

    /// <summary>Who runs to stand behind the stumps that the throw goes to.</summary>
    public Fielder? Backer { get; private set; }

    public void Reset() => (isHelpWanted, hasPointed, isEmbracing, Backer) = (true, false, false, null);

    public void Watch(Fielder? chosen, Vector3 ball, float seconds)
    {
        foreach (var man in side.Outfielders)
            if (man != chosen)
                man.Stand(ball, seconds);
    }

    /// <param name="meetsAt">Where the chosen man will have the ball.</param>
    public void Help(Fielder chosen, Vector3 ball, Vector3 meetsAt, float seconds)
    {
        isHelpWanted &= Turf.Between(chosen.Place, ball) > AllButThere;
        var radius = Turf.FromCentre(ball) > DeepFrom ? HelpsInDeep : HelpsInRing;
        foreach (var man in side.Outfielders)
        {
            if (man == chosen)
                continue;
            var isNear = Turf.Between(man.Place, meetsAt) < radius;
            var helps = isHelpWanted && isNear && !Turf.IsInCordon(man.Place) && Turf.Between(man.Place, meetsAt) > Room;
            var post = meetsAt + Turf.Towards(meetsAt, man.Place) * Room;
            if (helps && !IsBehindSomebody(man, post, Room) && man.GoTo(post, Pace, seconds))
                continue;
            if (!isNear && isHelpWanted)
                Point(man, ball);
            man.Stand(ball, seconds);
        }
    }

    public void BackUp(Fielder thrower, Vector3 stumps, Vector3 ball, float seconds)
    {
        if (Backer == null)
        {
            backingUpAt = stumps + Turf.Towards(thrower.Place, stumps) * BacksUpBehind;
            Backer = FieldingSide.Nearest(side.Outfielders, backingUpAt, except: thrower);
        }
        foreach (var man in side.Outfielders)
            if (man != thrower && !(man == Backer && man.GoTo(backingUpAt, Pace, seconds)))
                man.Stand(ball, seconds, man == Backer ? Fielder.Ready : Fielder.AtEase);
    }

    /// <summary>No throw will come, so the bowler leaves his stumps too.</summary>
    public void Embrace(Fielder catcher, float seconds)
    {
        foreach (var man in side.All)
        {
            if (man == catcher)
                continue;
            if (!isEmbracing)
                man.TakeOver();
            var way = Turf.Between(man.Place, catcher.Place);
            var target = way < EmbracesWithin ? catcher.Place + Turf.Towards(catcher.Place, man.Place) * EmbraceRoom : Turf.MoveTowards(Turf.Striker, man.Place, Room * 2);

            // The keeper's way would take him through the striker, who is only just pulling up.
            if (way > EmbraceRoom && man != side.Keeper && !IsBehindSomebody(man, target, EmbraceRoom) && man.GoTo(target, way < EmbracesWithin ? Pace : Pace * 0.7f, seconds))
                continue;
            if (!man.IsBusy)
                man.Gesture("cheer01");
            man.Stand(catcher.Place, seconds);
        }
        isEmbracing = true;
    }

    private bool IsBehindSomebody(Fielder man, Vector3 goal, float room) =>
        FieldingSide.Nearest(side.All, man.Place, except: man) is { } next
        && Turf.Between(next.Place, man.Place) < room && Turf.Between(next.Place, goal) < Turf.Between(man.Place, goal);

    /// <summary>Once a ball, a man in the ring who is out of it shows where it has gone.</summary>
    private void Point(Fielder man, Vector3 ball)
    {
        if (hasPointed || man.IsBusy || man.IsMoving || Turf.FromCentre(man.Place) > DeepFrom || Turf.FromCentre(ball) < HelpsInRing)
            return;
        hasPointed = true;
        man.Gesture(Turf.TurnBetween(man.Yaw, Turf.YawOf(ball - man.Place)) >= 0 ? "giving_direction_to_ball" : "giving_direction_to_ball_l");
    }
}
