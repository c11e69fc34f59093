/*
 * Advances one hit per tick. While no fielder is chosen, only the boundary chase runs; otherwise
 * throw, catch and ground work move first, and their state then decides what the other fielders
 * do. A catch hero outranks a throw, a throw outranks a pending catch, and helping is the
 * fallback.
 */
using System.Numerics;
using Game.Engine;

namespace Game.Fielding;

/// <summary>Plays one hit out, tick by tick, with whichever of chase, catch, throw and support it calls for.</summary>
internal sealed class FieldPlay
{
    private readonly CoreFieldingScript field;
    private readonly FieldingSide side;

    public FieldPlay(CoreFieldingScript field, FieldingSide side, CoreEngineInterfaceScript engine)
    {
        (this.field, this.side) = (field, side);
        // Built first because Ground and Catch take it; Ground hands the ball to it at the
        // pick-up.
        Throw = new ReturnThrow(field, engine);
        Ground = new GroundFielding(engine, Throw);
        Catch = new CatchPlay(field, engine, Ground, Throw);
        Boundary = new BoundaryChase(side, engine);
        Support = new FieldSupport(side);
    }

    public ReturnThrow Throw { get; }

    public GroundFielding Ground { get; }

    public CatchPlay Catch { get; }

    public BoundaryChase Boundary { get; }

    public FieldSupport Support { get; }

    public void Reset()
    {
        Throw.Reset();
        Ground.Reset();
        Catch.Reset();
        // Without this, BackUp would keep the last Backer and his old spot.
        Support.Reset();
    }

    public void Tick(float seconds, Vector3 ball)
    {
        // A negative id can't index side.All, so this returns before the lookup.
        if (field.fielderId < 0)
        {
            Boundary.Tick(seconds, ball, field.ballVelocity);
            return;
        }
        var chosen = side.All[field.fielderId];
        // Ticked before Ground, so a throw begun by a pick-up in this tick is first advanced here
        // in the next.
        Throw.Tick(seconds);
        Catch.Tick(seconds, ball);
        Ground.Tick(seconds, ball);
        if (Catch.Hero != null)
            Support.Embrace(chosen, seconds);
        else if (Throw.Thrower != null)
            Support.BackUp(chosen, Throw.Target, ball, seconds);
        else if (field.catchFielderId >= 0)
            Support.Watch(chosen, ball, seconds);
        else
            Support.Help(chosen, ball, field.ballEndPos, seconds);
    }
}
