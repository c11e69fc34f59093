using System.Numerics;
using Game.Engine;

namespace Game.Modes;

/// <summary>What a hit would have been worth in a match: in the nets it doesn't get far.</summary>
public static class HitWorth
{
    private const float LongestFlight = 15;
    private const float UnitsPerMetre = 1.35f;
    private const int Farthest = (int)(2 * Pitch.Rope / UnitsPerMetre);

    private static Distances? distances;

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
        return InMetres((int)MathF.Round(Vector3.Distance(from, ball.Position) / UnitsPerMetre));
    }

    private static string InMetres(int metres)
    {
        var format = I2Utility.GetTermValue("KEY_METRES");
        if (distances?.Format != format)
            distances = Distances.In(format);
        return distances!.Texts[Math.Min(metres, Farthest)];
    }

    /// <summary>Every distance as a text, written once for a language and not during play.</summary>
    private sealed record Distances(string Format, string[] Texts)
    {
        public static Distances In(string format) => new(format, [.. Enumerable.Range(0, Farthest + 1).Select(metres => string.Format(format, metres))]);
    }
}
