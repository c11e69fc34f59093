/*
 * Draws the rival's current over: Show keeps the balls and hands their count to Draw, and BallAt
 * turns each ballAction into a kind and its runs.
 */
using System.Globalization;
using Game.Hud;
using Game.Match;

namespace Game.VersusUi;

/// <summary>The over that the rival faces.</summary>
public sealed class RivalOver : OverStrip
{
    private IReadOnlyList<RealtimeScoreData> over = [];

    public void Show(IReadOnlyList<RealtimeScoreData> balls)
    {
        // Set before Draw, since BallAt looks balls up in this list by index.
        over = balls;
        Draw(balls.Count);
    }

    protected override (string Text, Kind Kind, int Runs, eBoosterType Booster) BallAt(int index)
    {
        var ball = over[index];
        var kind = ball.ballAction switch
        {
            "W" => Kind.Wicket,
            "WD" => Kind.Wide,
            "NB" => Kind.NoBall,
            _ => Kind.Plain,
        };
        // "4" gives 4 runs; "W", "WD" and "NB" give 0.
        return (ball.ballAction, kind, RunsOf(ball), ball.boosterUse);
    }

    /// <summary>0 for what isn't a number.</summary>
    internal static int RunsOf(RealtimeScoreData ball) => int.TryParse(ball.ballAction, CultureInfo.InvariantCulture, out var runs) ? runs : 0;
}
