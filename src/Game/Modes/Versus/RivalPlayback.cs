using System.Globalization;
using Game.Match;
using static Game.Match.GamePlayEventBroadcasting;

namespace Game.Modes;

/// <summary>
/// The innings of a rival who doesn't play now, made from its totals. While the player bats, one of its balls comes
/// some seconds after each run-up; later they follow one another.
/// </summary>
public sealed class RivalPlayback(GamePlayVersusMode match) : Component
{
    private const int Wicket = -1;

    // Whole seconds on the clock that no pause stops.
    private static readonly (int From, int To) BesidePlayer = (6, 8);
    private static readonly (int From, int To) AfterPlayer = (5, 7);

    private readonly RivalInnings rival = match.Race.Rival;
    private PlayerRunList innings;
    private double? nextBallAt;

    /// <summary>A bonus ball has been bowled, and the ball itself is still to come.</summary>
    private bool isInsideBall;

    public bool IsOver => match.IsDecided || rival.IsOver || rival.Balls >= innings.runsPerBallList.Count;

    /// <summary>Time has gone by in which nothing ran: the balls that were due come at once.</summary>
    public void FastForward(double seconds)
    {
        for (var balls = (int)(seconds / RandomSource.Play.Range(AfterPlayer.From, AfterPlayer.To + 1)); balls > 0 && !IsOver; balls--)
            BowlBall();
    }

    protected override void Created()
    {
        var data = match.Race;
        var balls = data._OpponentWicketLost >= Matchscore.WicketsOfAnInnings && data._OpponentPlayedBalls > 0 ? data._OpponentPlayedBalls : data._BallsToPlay;
        InningsExpansionUtility.DistributeRunsPerBalls(made => innings = made, balls, data._TargetScore, data._OpponentWicketLost, data._BoosterPerMatch);
    }

    protected override void Enabled() => RegisterGamePlayEventCallback(Hear);

    protected override void Disabled() => UnRegisterGamePlayEventCallback(Hear);

    protected override void Tick()
    {
        if (IsOver || match.mGameLoading)
            return;
        if (Clocks.Screen.Now >= nextBallAt)
        {
            nextBallAt = null;
            BowlBall();
        }
        if (match.IsInningsOver)
            nextBallAt ??= In(AfterPlayer);
    }

    private static double In((int From, int To) seconds) => Clocks.Screen.Now + RandomSource.Play.Range(seconds.From, seconds.To + 1);

    private void Hear(Event happened)
    {
        if (happened == Event.BOWLER_RUNNING && !IsOver)
            nextBallAt ??= In(BesidePlayer);
    }

    private void BowlBall()
    {
        var (runs, boosters) = (innings.runsPerBallList[rival.Balls], innings._BoostersList[rival.Balls]);
        var part = isInsideBall ? 1 : 0;
        isInsideBall = part + 1 < runs.Count;
        var (run, balls) = (runs[part], rival.Balls + (isInsideBall ? 0 : 1));
        rival.Add(new RealtimeScoreData(
            run == Wicket ? "W" : run.ToString(CultureInfo.InvariantCulture),
            boosters[part],
            BatsMan.OutResult.NOT_OUT,
            rival.Runs + Math.Max(0, run),
            balls,
            rival.Wickets + (run == Wicket ? 1 : 0),
            overStart: !isInsideBall && balls % CurrentOver.BallsInOver == 1,
            overEnd: !isInsideBall && balls % CurrentOver.BallsInOver == 0));
    }
}
