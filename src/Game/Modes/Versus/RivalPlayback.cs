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

    private static readonly BatsMan.OutResult[] WaysOut =
        [BatsMan.OutResult.BOWLED, BatsMan.OutResult.CATCH, BatsMan.OutResult.LBW, BatsMan.OutResult.RUNOUT, BatsMan.OutResult.STUMPING];

    // Whole seconds on the clock that no pause stops.
    private static readonly (int From, int To) BesidePlayer = (6, 8);
    private static readonly (int From, int To) AfterPlayer = (5, 7);

    private readonly RivalInnings rival = match.Race.Rival;
    private readonly PowerPlayCalls powerPlays = new(match.Race._BallsToPlay / CurrentOver.BallsInOver, match.Race.PowerPlaysToCall);
    private List<RealtimeScoreData> innings = [];
    private int next;
    private double? nextBallAt;
    private (eOpponentBroadCastState What, double At)? news;

    public bool IsOver => match.IsDecided || rival.IsOver || next >= innings.Count;

    /// <summary>Time has gone by in which nothing ran: the balls that were due come at once.</summary>
    public void FastForward(double seconds)
    {
        for (var balls = (int)(seconds / RandomSource.Play.Range(AfterPlayer.From, AfterPlayer.To + 1)); balls > 0 && !IsOver; balls--)
            BowlBall();
    }

    /// <summary>The player doesn't wait any longer.</summary>
    public void BatOut()
    {
        while (!IsOver)
            BowlBall();
    }

    protected override void Created()
    {
        var data = match.Race;
        var balls = data._OpponentWicketLost >= Matchscore.WicketsOfAnInnings && data._OpponentPlayedBalls > 0 ? data._OpponentPlayedBalls : data._BallsToPlay;
        InningsExpansionUtility.DistributeRunsPerBalls(made => innings = Record(made), balls, data._TargetScore, data._OpponentWicketLost, data._BoosterPerMatch);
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

    /// <summary>The whole innings is written down before it begins. A bonus ball stands before the ball that it was given for.</summary>
    private static List<RealtimeScoreData> Record(PlayerRunList innings)
    {
        var (record, total, wickets) = (new List<RealtimeScoreData>(), 0, 0);
        foreach (var (ball, parts) in innings.runsPerBallList.Index())
            foreach (var (part, runs) in parts.Index())
            {
                var isWhole = part == parts.Count - 1;
                var balls = ball + (isWhole ? 1 : 0);
                total += Math.Max(0, runs);
                wickets += runs == Wicket ? 1 : 0;
                record.Add(new RealtimeScoreData(
                    runs == Wicket ? "W" : runs.ToString(CultureInfo.InvariantCulture),
                    innings._BoostersList[ball][part],
                    runs == Wicket ? RandomSource.Play.Pick(WaysOut) : BatsMan.OutResult.NOT_OUT,
                    total,
                    balls,
                    wickets,
                    overStart: isWhole && balls % CurrentOver.BallsInOver == 1,
                    overEnd: isWhole && balls % CurrentOver.BallsInOver == 0));
            }
        return record;
    }

    private void BowlBall()
    {
        var ball = innings[next++];
        news = null;
        rival.Add(ball);
        if (ball.overEnd)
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
