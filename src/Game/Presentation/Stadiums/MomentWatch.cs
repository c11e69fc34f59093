using System.Numerics;
using Game.Engine;
using static Game.Match.GamePlayEventBroadcasting;

namespace Game.Presentation.Stadiums;

/// <summary>The match tells a boundary as the ball leaves the bat. What celebrates it waits until the ball is at the rope.</summary>
internal sealed class MomentWatch
{
    private const float NearRope = Pitch.Rope - 2;

    private Event? awaited;
    private Transform? ball;

    public void Await(Event happened)
    {
        awaited = happened;
        ball ??= World.Current.Scenes.FindFirst<ballphysicsScript>()?.Transform;
    }

    public void Forget() => awaited = null;

    /// <summary>Gives what was awaited, once, when it can be seen.</summary>
    public Event? HasCome()
    {
        if (awaited is Event.RUN_FOUR or Event.RUN_SIX && ball != null && new Vector2(ball.Position.X, ball.Position.Z).Length() < NearRope)
            return null;
        (var happened, awaited) = (awaited, null);
        return happened;
    }
}
