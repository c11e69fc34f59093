using System.Numerics;
using Game.Engine;

namespace Game.Fielding;

/// <summary>Where and when a fielder gets his hand to the ball. It is found with the ball's own steps, so the ball will be there.</summary>
/// <param name="Place">Where the ball is then.</param>
/// <param name="Time">Seconds after the hit.</param>
/// <param name="WasOnTheFull">He could have had it before it bounced. That is no catch, so he takes it on the half-volley.</param>
/// <param name="IsAtRope">He cuts it off in the last yards.</param>
internal readonly record struct Meeting(Vector3 Place, float Time, bool WasOnTheFull, bool IsAtRope)
{
    /// <summary>From here on a fielder counts as in the deep: he reaches further and throws overarm.</summary>
    public const float Deep = 45;

    private const float LastYardsFrom = 78;
    private const float BoundaryRiderFrom = 60;

    /// <summary>Seconds that getting up to speed costs him. He makes up for them with a lunge, unless the ball is slow enough to wait.</summary>
    private const float StandingStart = 0.22f;
    private const float SlowBall = 4;

    /// <summary>He sets off so as to reach the chosen place with the ball, and takes it as soon as it is within his reach.</summary>
    public static Meeting Of(Candidate chosen, Vector3 standing, BallMotion ball)
    {
        var reach = Turf.FromCentre(standing) > Deep ? 2 : 1;
        var (runner, target) = (standing, Turf.Under(chosen.Place));
        var latest = MathF.Max(chosen.BallTime, chosen.FielderTime) - World.TickSeconds / 2;
        var (hasBounced, couldHaveIt) = (false, false);
        for (var step = 1; ; step++)
        {
            var time = step * World.TickSeconds;
            if (time >= MathF.Max(StandingStart, chosen.BallTime - chosen.FielderTime))
                runner = Turf.MoveTowards(runner, time < latest ? target : Turf.Under(ball.Position), Fielder.Sprint * World.TickSeconds);
            ball.Step(World.TickSeconds, BallMotion.Gravity);
            hasBounced |= ball.TouchesGround;
            var isInReach = ball.Position.Y <= FielderChoice.HighestPickUp && Vector3.Distance(runner, ball.Position) <= reach;
            var isGettingAway = time >= latest && (Turf.Under(ball.Velocity).Length() > SlowBall || Turf.FromCentre(ball.Position) > LastYardsFrom);
            if (hasBounced && (couldHaveIt || isInReach || isGettingAway))
                return new Meeting(ball.Position, time, couldHaveIt, Turf.FromCentre(ball.Position) > LastYardsFrom && Turf.FromCentre(standing) > BoundaryRiderFrom);
            couldHaveIt |= !hasBounced && (isInReach || isGettingAway);
        }
    }
}
