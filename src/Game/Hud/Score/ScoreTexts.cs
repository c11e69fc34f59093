/*
 * Turns a score card and the data of its match into the texts that ScoreBar shows, working each
 * out when it is read. A LegendaryModeMatchData match, reached through History, changes the
 * wickets, the target and the striker's score.
 */
using Game.Match;
using static System.FormattableString;

namespace Game.Hud;

/// <summary>How an innings stands, in the words of the score bar.</summary>
internal readonly struct ScoreTexts(ScoreCard card, MatchDataBase match)
{
    public bool HasTarget => match.HasTarget;

    public string Total => Invariant($"{Score.mRun}/{History?._WicketGone ?? Score.mWicket}");

    /// <summary>
    /// The order of the cases matters: a target reached with the last ball gives (0, 0) and must
    /// read as reached, not as the end of the innings.
    /// </summary>
    public string Target => (RunsNeeded, BallsLeft) switch
    {
        _ when History != null => Invariant($"{RunsNeeded} ({BallsLeft})"),
        (0, _) => I2Utility.GetTermValue("KEY_HUD_TARGET_REACHED"),
        (_, 0) => I2Utility.GetTermValue("KEY_HUD_INNINGS_OVER"),
        _ => I2Utility.Format("KEY_HUD_TARGET", RunsNeeded, BallsLeft),
    };

    /// <summary>
    /// With six balls to an over, 45 runs off 30 balls give 9; before the first ball the division
    /// is left out.
    /// </summary>
    public float CurrentRate => Score.mBall > 0 ? Score.mRun * (float)CurrentOver.BallsInOver / Score.mBall : 0;

    /// <summary>0 when no ball is left.</summary>
    public float RequiredRate => BallsLeft > 0 ? RunsNeeded * (float)CurrentOver.BallsInOver / BallsLeft : 0;

    public string CurrentRateText => Invariant($"CRR {CurrentRate:0.00}");

    /// <summary>
    /// With no ball left the current rate stands here in place of a 0.
    /// </summary>
    public string RequiredRateText => HasTarget
        ? Invariant($"RRR {(BallsLeft > 0 ? RequiredRate : CurrentRate):0.00}")
        : I2Utility.Format("KEY_HUD_MATCH_LENGTH", match._BallsToPlay / CurrentOver.BallsInOver);

    public string StrikersName => NameOf(card.mBattingLineup._BatsManOnStrike) + "*";

    public string PartnersName => NameOf(card.mBattingLineup._BatsManNonStrike);

    public string StrikersScore => ScoreOf(card.mBattingLineup._BatsManOnStrike);

    public string PartnersScore => ScoreOf(card.mBattingLineup._BatsManNonStrike);

    public int BallsLeft => match.LastBall - Score.mBall;

    /// <summary>
    /// In a historical match only the striker's own runs and the extras count towards the target.
    /// </summary>
    private int RunsNeeded => Math.Max(0, match._TargetScore - (History == null ? Score.mRun : card.mBattingLineup._BatsManOnStrike.mRun + Score.mExtra));

    private Matchscore Score => card.mScore;

    private LegendaryModeMatchData? History => match as LegendaryModeMatchData;

    /// <summary>In a historical match the star has made some of it before the player took over.</summary>
    public string ScoreOf(BatsMan batsman) => History is { } start && batsman == card.mBattingLineup._BatsManOnStrike
        ? Invariant($"{start._RavloStartScore + batsman.mRun} ({start._RavloStartballFaced + batsman.mBall})")
        : Invariant($"{batsman.mRun} ({batsman.mBall})");

    /// <summary>
    /// A star in the name itself would look like the striker's mark.
    /// </summary>
    private static string NameOf(BatsMan batsman) => batsman.mAssignedCricketer._Name.Replace("*", "", StringComparison.Ordinal);
}
