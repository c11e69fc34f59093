/*
 * Answers questions about an innings by figure name, reading the score card it was made with.
 * Figures of the whole side are computed together on the first request and kept until FlushData,
 * so a ball entered in between stays unseen until then. Figures of one batsman or bowler are read
 * from the lineups at each call and need no flush. The booster counts come from the constructor
 * and stay the same for the object's life.
 */
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Match;

/// <summary>Figures of an innings that challenges, result screens and analytics ask for by name.</summary>
public sealed partial class MatchStats(
    ScoreCard card, int aBoosterBonusBall = 0, int aBoosterDoubleScore = 0, int aBoosterFreeHit = 0, int aTotalUsedBoosters = 0)
{
    /// <summary>
    /// Null until a side's figure is first asked for, and again after a flush.
    /// </summary>
    private Dictionary<EStatType, int>? stats;

    public enum EStatType
    {
        NORUN,
        ONERUN,
        TWORUNS,
        FOURRUNS,
        SIXRUNS,
        WICKETS_SAVED,
        BALL_MISSED,
        /// <summary>
        /// Wides and no-balls are included, unlike in the card's count of valid balls.
        /// </summary>
        BALLS_PLAYED,
        POWER_SHOT,
        TOTAL_RUNS,
        HALF_CENTURIES,
        CENTURIES,
        BOOSTER_BONUS_BALL,
        BOOSTER_DOUBLE_SCORE,
        BOOSTER_FREE_HIT,
        ANY_BOOSTERS,
        /// <summary>
        /// A place in the batting order, not a count.
        /// </summary>
        MAN_OF_THE_MATCH,
        WICKETS_TAKEN,
        CATCH_OUTS,
        WICKET_HIT,
        OVERS,
        OVERS_PLAYED,
        DELIVERIES,
        CATCHES_MISSED,
        NO_BALLS,
        WIDE_BALLS,
    }

    private BatsMan[] Batsmen => card.mBattingLineup._ListBatsMan;

    /// <summary>A figure of the whole side; 0 for those that belong to one player.</summary>
    public int GetMatchStat(EStatType type) => Found((stats ??= Compute()).TryGetValue(type, out var value) ? value : null, type);

    /// <summary>A batsman's figure, by his place in the order.</summary>
    public int GetBatsManStat(EStatType type, int index) => Found(
        Batsmen.ElementAtOrDefault(index) is not { } batsman ? null : type switch
        {
            EStatType.TOTAL_RUNS => batsman.mRun,
            EStatType.SIXRUNS => batsman.m6s,
            EStatType.FOURRUNS => batsman.m4s,
            _ => null,
        },
        type);

    /// <summary>A bowler's figure, by his place among the bowlers.</summary>
    public int GetBowlerStat(EStatType type, int index) => Found(
        card.mBowlingLineup._ListBowler.ElementAtOrDefault(index) is not { } bowler ? null : type switch
        {
            EStatType.WICKETS_TAKEN => bowler.mWicket,
            EStatType.CATCH_OUTS => bowler.mCatchOuts,
            EStatType.WICKET_HIT => bowler.mBowledOuts,
            EStatType.OVERS => bowler.GetTotalOver(out _),
            EStatType.DELIVERIES => bowler.mBall,
            EStatType.CATCHES_MISSED => bowler.mCatchesMissed,
            _ => null,
        },
        type);

    /// <summary>The innings has gone on: work the figures out again when they are next asked for.</summary>
    public void FlushData() => stats = null;

    /// <summary>
    /// Null means that the figure isn't offered by that query or that the index is outside the
    /// lineup; both end as 0 with a warning. A real 0 passes silently.
    /// </summary>
    private static int Found(int? value, EStatType type)
    {
        if (value == null)
            Log.Warning($"There is no such figure of the match: {type}");
        return value ?? 0;
    }

    /// <summary>
    /// Half-centuries and centuries exclude each other: 99 runs count as the first, 100 only as the
    /// second. For the man of the match the highest score decides, and on a tie the earlier in the
    /// order.
    /// </summary>
    private Dictionary<EStatType, int> Compute()
    {
        var balls = card.mScore.mOverDataList.Sum(static over => over._ListBall.Count);
        return new()
        {
            [EStatType.ONERUN] = Saved(CEI_RUNSTATE.ONERUN),
            [EStatType.TWORUNS] = Saved(CEI_RUNSTATE.TWORUNS),
            [EStatType.FOURRUNS] = Saved(CEI_RUNSTATE.FOURRUNS),
            [EStatType.SIXRUNS] = Saved(CEI_RUNSTATE.SIXRUNS),
            [EStatType.WICKETS_SAVED] = Matchscore.WicketsOfAnInnings - card.mScore.mWicket,
            [EStatType.BALL_MISSED] = Batsmen.Sum(static batsman => batsman.mMissedBall),
            [EStatType.BALLS_PLAYED] = balls,
            [EStatType.POWER_SHOT] = Batsmen.Sum(static batsman => batsman.mPowerShots),
            [EStatType.TOTAL_RUNS] = card.mScore.mRun,
            [EStatType.HALF_CENTURIES] = Batsmen.Count(static batsman => batsman.mRun is >= 50 and < 100),
            [EStatType.CENTURIES] = Batsmen.Count(static batsman => batsman.mRun >= 100),
            [EStatType.BOOSTER_BONUS_BALL] = aBoosterBonusBall,
            [EStatType.BOOSTER_DOUBLE_SCORE] = aBoosterDoubleScore,
            [EStatType.BOOSTER_FREE_HIT] = aBoosterFreeHit,
            [EStatType.ANY_BOOSTERS] = aTotalUsedBoosters,
            [EStatType.MAN_OF_THE_MATCH] = Array.IndexOf(Batsmen, Batsmen.MaxBy(static batsman => batsman.mRun)),
            [EStatType.OVERS_PLAYED] = balls / CurrentOver.BallsInOver,
            [EStatType.NO_BALLS] = Kinds(CurrentOver.BallResultType.NOBALL),
            [EStatType.WIDE_BALLS] = Kinds(CurrentOver.BallResultType.WIDE),
        };
    }

    /// <summary>
    /// Counts kept balls, not runs. In an innings taken over at a given score, TOTAL_RUNS holds the
    /// starting runs, while these counts begin with the first ball kept.
    /// </summary>
    private int Saved(CEI_RUNSTATE state) => card.mSavedBallList.Count(ball => ball._RunState == (int)state);

    /// <summary>
    /// Matches one exact kind: a wide with byes is entered as WIDEBYE, so asking for WIDE doesn't
    /// count it.
    /// </summary>
    private int Kinds(CurrentOver.BallResultType kind) => card.mScore.mOverDataList.Sum(over => over._ListBall.Count(ball => ball == kind));
}
