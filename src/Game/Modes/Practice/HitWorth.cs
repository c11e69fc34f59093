using System.Numerics;
using Framework;
using Game.App.Texts;
using Game.Engine;

namespace Game.Modes;

/// <summary>What a hit would have been worth in a match: in the nets it doesn't get far.</summary>
public static class HitWorth
{
    private const float LongestFlight = 15;
    private const float UnitsPerMetre = 1.35f;

    /// <summary>"Six", "Four", or how many metres it would have rolled if nobody had stopped it.</summary>
    public static string Of(Vector3 from, Vector3 velocity, float damping)
    {
        var ball = new BallMotion(from, velocity, damping);
        var hasBounced = false;
        for (var seconds = 0f; seconds < LongestFlight; seconds += World.TickSeconds)
        {
            ball.Step(World.TickSeconds, BallMotion.Gravity);
            hasBounced |= ball.TouchesGround;
            if (new Vector2(ball.Position.X, ball.Position.Z).Length() > Pitch.Rope)
                return I2Utility.GetTermValue(hasBounced ? "KEY_FOUR" : "KEY_SIX");
        }
        return string.Format(I2Utility.GetTermValue("KEY_METRES"), MathF.Round(Vector3.Distance(from, ball.Position) / UnitsPerMetre));
    }
}
