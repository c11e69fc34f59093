/*
 * Carries news of the score to displays through two static signals that all cards share. UpdateHud
 * hands listeners the whole card, while Tell raises single events with a milestone and a value.
 * FnBallResultEvent picks the event for a ball and FnScoreEvent the level of a total. That level
 * is where the total stands, not a crossing: 48 and 4 more give 50, but so do 60 and 1 more.
 */
namespace Game.Match;

/// <summary>Who hears of the score. The lists outlive the card: who joins one leaves it when hidden.</summary>
public partial class ScoreCard
{
    private static readonly Signal<ScoreCard> mScoreUpdateCallBack = new();
    /// <summary>
    /// Listeners get the event, then the milestone, then the value.
    /// </summary>
    private static readonly Signal<ScoreEvent, int, int> mScoreEventCallBack = new();

    public enum ScoreEvent
    {
        NONE,
        BATSMAN_SCORE,
        BATSMAN_MISS,
        BOWLER_WICKET,
        BOWLER_HATTRICK,
        BOWLER_WIDE,
        BOWLER_NO_BALL,
        TEAM_SCORE,
        PARTNERSHIP_SCORE,
        NOSTRIKER_SCORE,
        BOUNDARY_FOUR,
        BOUNDARY_SIX,
        DOT_BALL,
        RUN_ONE,
        RUN_TWO,
        RUN_THREE,
    }

    public static void RegisterScoreUpdateCallBack(Action<ScoreCard> d) => mScoreUpdateCallBack.Add(d);

    public static void UnRegisterScoreUpdateCallBack(Action<ScoreCard> d) => mScoreUpdateCallBack.Remove(d);

    public static void RegisterScoreEventCallBack(Action<ScoreEvent, int, int> d) => mScoreEventCallBack.Add(d);

    public static void UnRegisterScoreEventCallBack(Action<ScoreEvent, int, int> d) => mScoreEventCallBack.Remove(d);

    /// <summary>The level a score has reached with a ball: 200, 100, 50, 1 for the first run, else 0.</summary>
    public static int FnScoreEvent(int aCurrRun, int runs) => (aCurrRun + runs) switch
    {
        >= 200 => 200,
        >= 100 => 100,
        >= 50 => 50,
        > 0 when aCurrRun < 1 => 1,
        _ => 0,
    };

    /// <summary>What is worth telling of a ball; the first that fits.</summary>
    public static ScoreEvent FnBallResultEvent(BallResultParameterStruct ball, out int value)
    {
        (var told, value) = ball switch
        {
            { _IsFour: true } => (ScoreEvent.BOUNDARY_FOUR, 1),
            { _IsSix: true } => (ScoreEvent.BOUNDARY_SIX, 1),
            { _Run: 1 } => (ScoreEvent.RUN_ONE, 1),
            { _Run: 2 } => (ScoreEvent.RUN_TWO, 2),
            { _Run: 3 } => (ScoreEvent.RUN_THREE, 3),
            { _Run: 0 } => (ScoreEvent.DOT_BALL, 0),
            { _IsNoBall: true } => (ScoreEvent.BOWLER_NO_BALL, 1),
            { _IsWide: true } => (ScoreEvent.BOWLER_WIDE, 1),
            { _IsMissed: true } => (ScoreEvent.BATSMAN_MISS, 1),
            _ => (ScoreEvent.NONE, 0),
        };
        // Boundaries are matched before run counts, so a four is told with value 1, not 4, while a
        // two is told with 2.
        return told;
    }

    /// <summary>Tells every score display.</summary>
    public void UpdateHud() => mScoreUpdateCallBack.Raise(this);

    /// <summary>
    /// Raises three events a call, in a fixed order: team, batsman, then the ball's own. Value
    /// comes before the milestones here but after the milestone in the overload below; both are
    /// int, so the compiler won't notice a swap.
    /// </summary>
    private static void Tell(ScoreEvent told, int value, int teamMilestone, int batsmansMilestone)
    {
        Tell(ScoreEvent.TEAM_SCORE, teamMilestone, value);
        Tell(ScoreEvent.BATSMAN_SCORE, batsmansMilestone, value);
        // NONE is not held back, so a listener has to expect it, as for five runs that were no
        // boundary. The milestone sent along is the batsman's, not the team's.
        Tell(told, batsmansMilestone, value);
    }

    private static void Tell(ScoreEvent happened, int milestone, int value) => mScoreEventCallBack.Raise(happened, milestone, value);
}
