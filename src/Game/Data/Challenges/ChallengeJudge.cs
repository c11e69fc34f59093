/*
 * Decides how far one challenge has come, from a list of figures that the caller refills between
 * calls. Judge leaves a complete challenge alone; a WIN figure sends it to JudgeResult, and
 * otherwise a player who fits goes to JudgePlayer. There the player's figure is added to the
 * progress so far, OfBowler or OfBatsman turns the sum into a Verdict, and that is written to the
 * progress. The innings must be judged before the result, because a win completes only what
 * already stands at 1 or asks for the win itself.
 */
using static Game.Data.ConditionsEnum;

namespace Game.Data;

/// <summary>Holds one challenge against the figures of one player, or against the result of the match.</summary>
internal readonly struct ChallengeJudge(SocialChallange_ChallangesFetch challenge, List<SocialChallange_ConditionsV> figures)
{
    public const int Batting = 0;
    public const int Bowling = 1;

    private enum Verdict
    {
        Unchanged,
        Met,
        Missed,

        /// <summary>The next player carries on from here.</summary>
        AddsUp,
    }

    private ConditionsEnum Metric => (ConditionsEnum)challenge.progressionMatrixId;

    private int Target => Asked(Metric) ?? 0;

    private bool IsBowling => Asked(CHALLENGE_TYPE) == Bowling;

    /// <summary>Only some players count, and each of them for himself.</summary>
    private bool IsFiltered => Asked(IsBowling ? BOWLER_TYPE : BATSMEN_TYPE) != null || Asked(CRICKETER_RARITY) != null;

    private bool IsMetricCounted => IsBowling
        ? Metric is WICKETS_TAKEN or CATCH_OUTS or WICKET_HIT or DELIVERIES or OVERS
        : Metric is SIX or FOUR or RUNS_SCORED or WICKETS_SAVED or DELIVERIES or OVERS;

    /// <summary>
    /// Unfiltered runs, and the unfiltered overs or balls of a bowling challenge, come from the
    /// whole side's figures, which stay the same from player to player. With a filter the player's
    /// own figure is taken.
    /// </summary>
    private ConditionsEnum Measure => Metric switch
    {
        RUNS_SCORED when IsFiltered => BATSMAN_SCORE,
        OVERS when IsBowling && !IsFiltered => OVERS_PLAYED,
        DELIVERIES when IsBowling && !IsFiltered => BALLS_PLAYED,
        var metric => metric,
    };

    public void Judge()
    {
        if (challenge.isChallangeComplete)
            return;
        if (Figure(WIN) is { } win)
            JudgeResult(hasWon: win == 1);
        else if (IsForThisPlayer())
            JudgePlayer();
    }

    private static Verdict MetIf(bool isMet) => isMet ? Verdict.Met : Verdict.Missed;

    private int? Asked(ConditionsEnum name) => challenge.conditions.ValueOf(name);

    private int? Figure(ConditionsEnum name) => figures.ValueOf(name);

    /// <summary>
    /// An asked value of null or 0, or a figure that isn't set, is no difference and so excludes
    /// nobody. A 0 still makes IsFiltered true, since that looks only for null.
    /// </summary>
    private bool Differs(ConditionsEnum name, int? asked) => asked is not (null or 0) && Figure(name) is { } figure && figure != asked;

    // One number stands for a rarity or for a playing mode.
    private bool IsForThisPlayer()
    {
        if (Asked(CHALLENGE_TYPE) is { } side && Figure(CHALLENGE_TYPE) is { } playing && side != playing)
            return false;
        // Rarity excludes only when the number matches neither meaning: with 3 asked, a batsman of
        // rarity 1 and mode 3 still counts.
        var (rarity, kind) = (Asked(CRICKETER_RARITY), IsBowling ? BOWLER_TYPE : BATSMEN_TYPE);
        return !(Differs(CRICKETER_RARITY, rarity) && Differs(CRICKETER_MODE, rarity)) && !Differs(kind, Asked(kind));
    }

    private void JudgeResult(bool hasWon)
    {
        if (challenge.Progress is not { isConditionComplete: false } progress)
            return;
        // A challenge for 50 runs and a win waits at progression 1 after the innings: a win
        // completes it, a defeat sets it to 0. Progress below 1 goes to 0 even after a win.
        if (hasWon && (progress.name == WIN || progress.progression >= 1))
            progress.Set(progress.name == WIN ? 1 : Target, 1, isComplete: true);
        else
            progress.Set(0, 0);
        challenge.Show(0, progress.updatedValue);
    }

    private void JudgePlayer()
    {
        var hasSide = Asked(CHALLENGE_TYPE) is Batting or Bowling;
        if (!hasSide)
            Log.Warning($"The challenge {challenge.TextID} is neither for batting nor for bowling.");
        // A metric of WIN isn't counted here and waits for JudgeResult. Progress that has reached
        // 1 is left alone, so a later player can't undo it.
        if (!hasSide || !IsMetricCounted || challenge.Progress is not { isConditionComplete: false, progression: < 1 } progress)
        {
            challenge.Show(0, 0);
            return;
        }
        if (Figure(Measure) is not { } figure)
        {
            // Wickets in hand are counted only when the innings is over.
            if (Metric != WICKETS_SAVED)
                Log.Warning($"The challenge {challenge.TextID} counts {Metric}, and the match has no such figure.");
            return;
        }
        var (before, sum) = (progress.updatedValue, progress.updatedValue + figure);
        // A sum of 0 reaches nothing, even when Target is 0.
        var isReached = sum != 0 && sum >= Target;
        var verdict = IsBowling ? OfBowler(isReached) : OfBatsman(isReached);
        if (verdict == Verdict.Met || (verdict == Verdict.AddsUp && isReached))
            progress.Set(Target, 1, isComplete: Asked(WIN) == null);
        else if (verdict == Verdict.AddsUp)
            progress.Set(sum, (float)figure / Target);
        else if (verdict == Verdict.Missed)
            progress.Set(0, 0);
        challenge.Show(before, progress.updatedValue);
    }

    private Verdict OfBowler(bool isReached)
    {
        // When both limits are asked for, OVERS decides and DELIVERIES isn't looked at.
        var (limit, played) = Asked(OVERS) != null ? (OVERS, OVERS_PLAYED) : (DELIVERIES, BALLS_PLAYED);
        if (Asked(limit) == null)
            return IsFiltered ? MetIf(isReached) : Verdict.AddsUp;
        if (IsFiltered)
            return Figure(limit) != null ? Verdict.AddsUp : Verdict.Unchanged;
        // Where the metric is itself the limit, staying within it is the goal: 15 overs asked and
        // 12 played is Met, though 12 is short of 15, and 16 played is Missed.
        return Within(limit, played, isReached || Metric == limit) ?? Verdict.Unchanged;
    }

    /// <summary>
    /// For runs, only null passes on to the next limit, so the first one that applies decides alone
    /// and the order matters.
    /// </summary>
    private Verdict OfBatsman(bool isReached) => Metric switch
    {
        WICKETS_SAVED => WithWicketsInHand(isReached) ?? Verdict.Unchanged,
        RUNS_SCORED => WithWicketsInHand(isReached) ?? Within(OVERS, OVERS_PLAYED, isReached) ?? Within(DELIVERIES, BALLS_PLAYED, isReached) ?? MetIf(isReached),
        _ => IsFiltered ? MetIf(isReached) : Verdict.AddsUp,
    };

    /// <summary>None when the challenge sets no such limit.</summary>
    private Verdict? Within(ConditionsEnum limit, ConditionsEnum played, bool isReached) =>
        Asked(limit) is not { } most || Figure(played) is not { } used ? null : isReached ? MetIf(used <= most) : Verdict.Unchanged;

    /// <summary>
    /// Too few wickets in hand miss even when the runs are made: at least 4 asked and 3 in hand is
    /// Missed.
    /// </summary>
    private Verdict? WithWicketsInHand(bool isReached) =>
        Asked(WICKETS_SAVED) is not { } least || Figure(WICKETS_SAVED) is not { } inHand ? null
        : inHand < least ? Verdict.Missed
        : isReached ? Verdict.Met : Verdict.Unchanged;
}
