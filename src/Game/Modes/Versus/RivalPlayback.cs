using System.Globalization;
using Game.Match;
using static Game.Match.eOpponentBroadCastState;
using static Game.Match.GamePlayEventBroadcasting;

namespace Game.Modes;

/// <summary>
/// The innings of a rival who doesn't play now, made from its totals. While the player bats, one of its balls comes
/// some seconds after each run-up; later they follow one another. Now and then there is other news of him.
/// </summary>
public sealed class RivalPlayback(GamePlayVersusMode match) : Component
{
    private const int Wicket = -1;

    /// <summary>Percent of the overs that he takes a power play of his own accord, and of the balls after which he keeps everybody waiting.</summary>
    private const int CallsPowerPlay = 60;
    private const int KeepsWaiting = 10;
    private const int SecondsBeforePowerPlay = 2;
    private const int SecondsBeforeWaiting = 3;

    // Whole seconds on the clock that no pause stops.
    private static readonly (int From, int To) BesidePlayer = (6, 8);
    private static readonly (int From, int To) AfterPlayer = (5, 7);

    private readonly RivalInnings rival = match.Race.Rival;
    private readonly PowerPlayCalls powerPlays = new(match.Race._BallsToPlay / CurrentOver.BallsInOver, match.Race.PowerPlaysToCall);
    private PlayerRunList innings;
    private double? nextBallAt;
    private (eOpponentBroadCastState What, double At)? news;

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
        OverBegins();
    }

    protected override void Enabled() => RegisterGamePlayEventCallback(Hear);

    protected override void Disabled() => UnRegisterGamePlayEventCallback(Hear);

    protected override void Tick()
    {
        if (IsOver || match.mGameLoading)
            return;
        var now = Clocks.Screen.Now;
        if (now >= news?.At)
        {
            rival.News.Raise(news.Value.What);
            news = null;
        }
        if (now >= nextBallAt)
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
        var isOverComplete = !isInsideBall && balls % CurrentOver.BallsInOver == 0;
        news = null;
        rival.Add(new RealtimeScoreData(
            run == Wicket ? "W" : run.ToString(CultureInfo.InvariantCulture),
            boosters[part],
            BatsMan.OutResult.NOT_OUT,
            rival.Runs + Math.Max(0, run),
            balls,
            rival.Wickets + (run == Wicket ? 1 : 0),
            overStart: !isInsideBall && balls % CurrentOver.BallsInOver == 1,
            overEnd: isOverComplete));
        if (isOverComplete)
            OverBegins();
        else if (RandomSource.Play.Range(0, 100) < KeepsWaiting)
            news = (ConnectingToOpponent, Clocks.Screen.Now + SecondsBeforeWaiting);
    }

    // It changes nothing for him: his runs are known. But he plays like anybody else.
    private void OverBegins()
    {
        var over = rival.Balls / CurrentOver.BallsInOver;
        if (match.Race.CallsPowerPlay)
        {
            if (powerPlays.Left == 0 || !(powerPlays.MustCall(over) || RandomSource.Play.Range(0, 100) < CallsPowerPlay))
                return;
            powerPlays.Call();
        }
        else if (!match.GetOverPowerPlayStatus(over + 1))
        {
            return;
        }
        news = (PowerPlayUsed, Clocks.Screen.Now + SecondsBeforePowerPlay);
    }
}
