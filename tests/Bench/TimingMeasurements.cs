using Game.Engine;
using Game.Match;
using Game.Modes;
using Game.Tests.Modes;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Bench;

/// <summary>When a batsman should let go, by what he sees: in seconds after the ball has pitched, over the balls that the computer bowls.</summary>
internal static class TimingMeasurements
{
    private const int Innings = 8;

    /// <summary>Of all balls, that count as the fullest.</summary>
    private const int Fullest = 5;

    private static readonly Series<Ball[]> Played = new("timing", Innings, Play);

    public static IEnumerable<Series> AllSeries => [Played];

    public static IEnumerable<Measurement> All =>
    [
        new("timing_against_bounce", "s after the bounce, the median (-0.08 to 0.04)", static () => Median(Balls)),
        new("timing_against_bounce_full", "s, of the fullest fifth (-0.22 or nearer)", static () => Median([.. Balls.OrderBy(static ball => ball.PitchesAt).Take(Balls.Length / Fullest)])),
    ];

    private static Ball[] Balls => field ??= [.. Played.Results.SelectMany(static balls => balls)];

    private static double Median(Ball[] balls) => balls.Select(static ball => ball.BestMoment).Order().ElementAt(balls.Length / 2);

    private static Ball[] Play(ulong seed)
    {
        var balls = new List<Ball>();
        var isInAir = false;
        using var match = new ModelMatch(new Friendly { Overs = 5, Difficulty = GameDifficulty.MEDIUM }, seed);
        match.Watch = () =>
        {
            var wasInAir = isInAir;
            isInAir = match.Engine is { currGameState: CEI_GAMESTATE.BALLRELEASE, isReplayOn: false };
            if (!isInAir || wasInAir)
                return;
            var path = match.Engine.ballPhysicsScriptRef.mBallPathController;
            var (spot, toBounce) = (path.mActualPointerPos.Z, path.Flight.ArrivalAtZ(path.mActualPointerPos.Z) - path.mActualBallTravelTime);
            balls.AddRange(Enum.GetValues<ShotType>().Select(shot => new Ball(spot, path.SecondsToBestMoment(shot, ShotChoice.Straight) - toBounce)));
        };
        match.PlayInnings();
        return [.. balls];
    }

    /// <param name="PitchesAt">Along the pitch: the lowest is the fullest.</param>
    /// <param name="BestMoment">Seconds after the bounce at which one kind of shot is timed best.</param>
    private sealed record Ball(float PitchesAt, double BestMoment);
}
