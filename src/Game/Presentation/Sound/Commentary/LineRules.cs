/*
 * Turns the facts of one ball into the commentary event to speak, or into null where no line fits.
 * The rules are switch expressions and conditionals read from the top, so the order of the arms is
 * their priority and moving one changes which line wins. OnFour and OnSix hand a ball of the last
 * over to InLastOver, and OnSix hands other balls of an unfinished over to AfterSixes. Nothing is
 * kept between calls; the one outside influence is the random draw in EvenChance.
 */
using Game.Engine;
using Game.Match;
using static Game.Data.Cricketer.BOWLING_DELIVERY_TYPE;
using static Game.Engine.BallPathController.BallLengthEnum;
using static Game.Engine.CoreEngineInterfaceScript;
using static Game.Presentation.Sound.CommentaryData;
using static Game.Presentation.Sound.CommentaryData.COMMENTARY_EVENT;

namespace Game.Presentation.Sound;

/// <summary>Which line fits what was seen. No line is silence.</summary>
internal static class LineRules
{
    /// <summary>
    /// Compared with the absolute direction, so it holds on both sides of the pitch; exactly 150
    /// doesn't count.
    /// </summary>
    private const float FineBehind = 150;
    /// <summary>
    /// Both limits are exclusive and the sign matters: 36 is midwicket, while 35, 95 and -60 are
    /// not.
    /// </summary>
    private const float MidwicketFrom = 35;
    private const float MidwicketTo = 95;

    /// <summary>
    /// Indexed by the sixes already hit in a row: 0 gives BOUNDARY_SIX, 1 gives SIXES_TWO and 5
    /// gives SIXES_SIX.
    /// </summary>
    private static readonly COMMENTARY_EVENT[] SixesInARow = [BOUNDARY_SIX, SIXES_TWO, SIXES_THREE, SIXES_FOUR, SIXES_FIVE, SIXES_SIX];

    /// <summary>
    /// Draws anew at each call, so two calls within one decision can differ.
    /// </summary>
    public static bool EvenChance() => World.Current.ShowRandom.Range(0, 2) == 0;

    public static COMMENTARY_EVENT OnFour(in BallFacts ball, bool isOverInfield)
    {
        // The charge over the infield is heard only in a replay, because the arms for a free hit
        // and a charge below take such a ball first.
        var plain = isOverInfield && ball.IsCharge ? BOUNDARY_FOUR_OVERINFIELD : MathF.Abs(ball.Direction) > FineBehind ? CHEEKY_SHOT : BOUNDARY_FOUR;
        // A replay ignores edge, free hit and match situation. In the last over an edge is passed
        // over, so that what the four means for the result can be told instead.
        return ball switch
        {
            { IsReplay: true } => plain,
            { Edge: Edge.InSide, IsLastOver: false } => BOUNDARY_FOUR_INSIDEEDGE,
            { Edge: Edge.OutSide, IsLastOver: false } => BOUNDARY_FOUR_OUTSIDEEDGE,
            { IsFreeHit: true } => HIT_ON_FREEHIT_FOUR,
            { IsCharge: true } => CHARGE_FOUR,
            { IsLastOver: true } => InLastOver(ball, 4),
            { Over._ListBallRun: [.., 4] } => ball.IsLegendMatch ? RAVLO_FOUR : ball.IsLofted ? LOFT_FOUR : BOUNDARY_FOUR,
            _ => plain,
        };
    }

    /// <summary>
    /// The null check on Over is part of the pattern, so a ball without an over, or with a
    /// completed one, falls to the plain line.
    /// </summary>
    public static COMMENTARY_EVENT OnSix(in BallFacts ball) => ball switch
    {
        { IsReplay: true } => REPLAY_SIX,
        { IsFreeHit: true } => HIT_ON_FREEHIT_SIX,
        { IsCharge: true } => CHARGE_SIX,
        { IsLastOver: true } => InLastOver(ball, 6),
        { Over: { IsComplete: false } over } => AfterSixes(over),
        _ => BOUNDARY_SIX,
    };

    /// <summary>
    /// A failed draw doesn't end the search: the ball falls on to the general lines. A straight
    /// ball from a spinner thus gets STRAIGHT_MISS half the time, and SPIN_MISS or
    /// BATSMAN_MISS_SPINNER a quarter each.
    /// </summary>
    public static COMMENTARY_EVENT? OnMiss(in BallFacts ball) => ball switch
    {
        { IsWide: true } or { IsNoBall: true } or { IsReplay: true } => null,
        { IsFreeHit: true } => MISS_ON_FREEHIT,
        { IsCharge: true } => CHARGE_MISS,
        { Delivery: STRAIGHT } when EvenChance() => STRAIGHT_MISS,
        { Delivery: IN_SWING } when EvenChance() => IN_SWING_MISS,
        { Delivery: OUT_SWING } when EvenChance() => OUT_SWING_MISS,
        { IsSpinner: false } => BATSMAN_MISS_FAST,
        _ => EvenChance() ? SPIN_MISS : BATSMAN_MISS_SPINNER,
    };

    /// <summary>
    /// A hat-trick outranks the line for the dismissal, except for a run-out. Without an over the
    /// comparison with true fails and the line stays.
    /// </summary>
    public static COMMENTARY_EVENT OnOut(in BallFacts ball, COMMENTARY_EVENT line) =>
        line != OUT_RUN && ball.Over?.OnHattrick() == true ? BWOLER_HATTRICK : line;

    /// <summary>
    /// Any edge, the inside one too, leads to CATCH_OUTSIDEEDGE.
    /// </summary>
    public static COMMENTARY_EVENT OnCaught(in BallFacts ball) => ball.Edge == Edge.None ? OUT_CATCH : CATCH_OUTSIDEEDGE;

    public static COMMENTARY_EVENT OnCatchDrop(in BallFacts ball) => ball switch
    {
        { KeeperHasIt: true } => DROP_CATCH_WK,
        { BowlerHasIt: true } => DROP_CATCH_BOWLER,
        { IsDive: true } => DROP_CATCH_DIVING,
        _ => DROP_CATCH_IDLE,
    };

    /// <summary>The ball is at the end that the non-striker, so far along the pitch, has yet to reach.</summary>
    public static bool RunOutChance(in BallFacts ball, float z) => (ball.KeeperHasIt && z is > -4 and < -3) || (ball.BowlerHasIt && z is > 3 and < 4);

    /// <summary>
    /// Dismissals other than these three start their replay in silence.
    /// </summary>
    public static COMMENTARY_EVENT? OnGameReplayStart(in BallFacts ball) => ball.Out switch
    {
        CEI_OUTSTATE.OUTCATCH => ball.Edge == Edge.None ? REPLAY_CATCH : REPLAY_CATCH_OUTSIDEEDGE,
        CEI_OUTSTATE.OUTBOWLED => ball.Edge == Edge.None ? REPLAY_BOWLED : REPLAY_BOWLED_INSIDEEDGE,
        CEI_OUTSTATE.LBWOUT => REPLAY_LBW,
        _ => null,
    };

    public static COMMENTARY_EVENT OnFourReplay(in BallFacts ball) => ball.Edge switch
    {
        Edge.InSide => REPLAY_BOUNDARY_FOUR_INSIDEEDGE,
        Edge.OutSide => REPLAY_BOUNDARY_FOUR_OUTSIDEEDGE,
        _ => REPLAY_BOUNDARY,
    };

    /// <summary>
    /// For a spinner only the length counts, and just two lengths have a line. For the others swing
    /// and length must both match, so a straight ball gets null.
    /// </summary>
    public static COMMENTARY_EVENT? AboutDelivery(in BallFacts ball) => (ball.IsSpinner, ball.Delivery, ball.Length) switch
    {
        (true, _, eGoodLength) => SPIN_GOOD,
        (true, _, eSortLength) => SPIN_SHORT,
        (false, IN_SWING, eSortLength) => IN_SWING_SHORT,
        (false, IN_SWING, eFullLength) => IN_SWING_FULL,
        (false, IN_SWING, eGoodLength) => IN_SWING_GOOD,
        (false, IN_SWING, eYorker) => IN_SWING_YORKER,
        (false, OUT_SWING, eSortLength) => OUT_SWING_SHORT,
        (false, OUT_SWING, eFullLength) => OUT_SWING_FULL,
        (false, OUT_SWING, eGoodLength) => OUT_SWING_GOOD,
        (false, OUT_SWING, eYorker) => OUT_SWING_YORKER,
        _ => null,
    };

    /// <summary>When the ball is on the card.</summary>
    public static COMMENTARY_EVENT? AboutFielding(in BallFacts ball) => ball switch
    {
        { Over._ListBallRun: [.., > 3, 0 or 1] } => BOWLER_DOT_AFTER_BOUNDARY,
        { Over._ListBallRun: [.., 1 or 2], Direction: > MidwicketFrom and < MidwicketTo } => FIELDING_IN_MIDWICKET,
        { Over._ListBallRun: [.., _, 0] } => EvenChance() ? FIELDING_NO_RUN : DOT_BALL,
        _ => null,
    };

    /// <summary>
    /// The win is tested first and on any ball of the over: with 5 needed, a four off a no-ball
    /// gives 4 + 1 and wins. Needed is null when there is nothing to chase, which makes both
    /// comparisons fail and leaves BOWLER_DEATH_BOWLING. The loss line needs one valid ball short
    /// of a full over on the count.
    /// </summary>
    private static COMMENTARY_EVENT InLastOver(in BallFacts ball, int runs) =>
        runs + (ball.IsNoBall ? 1 : 0) >= ball.Needed ? LAST_BALL_BOUNDARY_WIN
        : ball is { Needed: not null, Over._ValidBallCount: CurrentOver.BallsInOver - 1 } ? LAST_BALL_BOUNDARY_LOSS
        : BOWLER_DEATH_BOWLING;

    /// <summary>
    /// The length check keeps a run of six or more earlier sixes from reading past the table.
    /// </summary>
    private static COMMENTARY_EVENT AfterSixes(CurrentOver over) => over.SixesInARow is var sixes && sixes < SixesInARow.Length ? SixesInARow[sixes] : BOUNDARY_SIX;
}
