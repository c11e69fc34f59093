/*
 * Turns scores, batsmen and bowlers into the short texts that the match screens share. The methods
 * hold no state: they read the match objects passed in and fetch translated terms where needed.
 * Bigger texts are built from smaller ones, as Result uses PlayersTeam and NameOf, and
 * OversAndRate uses InOvers and Rate.
 */
using System.Globalization;
using Game.Match;

namespace Game.MatchScreens;

/// <summary>How the screens of a match put figures into words.</summary>
internal static class Words
{
    public const string Nothing = "-";

    /// <summary>
    /// The invariant culture keeps a point as decimal sign whatever the device's language.
    /// </summary>
    public static string Of(float number) => number.ToString(CultureInfo.InvariantCulture);

    public static string NameOf(TeamDataContainer team) => I2Utility.GetTermValue(team._DisplayName);

    public static string Total(Matchscore score) => $"{score.mRun}/{score.mWicket}";

    public static string InOvers(Matchscore score) => $"({score.Overs} OVERS)";

    /// <summary>
    /// Before the first ball the rate reads 0, where Rate alone would give a dash. With six balls
    /// to the over, 45 runs off 30 balls go into the rounding as 270 and 30.
    /// </summary>
    public static string OversAndRate(Matchscore score) => $"{InOvers(score)}  CRR:{(score.mBall == 0 ? "0" : Rate(score.mRun, score.mBall))}";

    /// <summary>Runs an over.</summary>
    public static string Rate(int runs, int balls) => balls <= 0 ? Nothing : Of(Figures.Rounded(runs * CurrentOver.BallsInOver, balls));

    public static bool IsNotOut(BatsMan batsman) => batsman is { mIsOut: false, mIsOnField: true };

    /// <summary>
    /// Empty for a man who is neither out nor on the field.
    /// </summary>
    public static string StateOf(BatsMan batsman) => batsman.mIsOut ? batsman.mOutStatus : batsman.mIsOnField ? BatsMan.NotOut : "";

    /// <summary>
    /// The star marks the striker, and only while he is not out.
    /// </summary>
    public static string NameOf(BatsMan batsman, BattingLineup side) =>
        batsman.mAssignedCricketer._Name + (IsNotOut(batsman) && batsman == side._BatsManOnStrike ? "*" : "");

    public static string FallOf(BatsMan batsman) => batsman.mIsOut ? $"{batsman.mFallOfRun}/{batsman.mFallOfWicket}" : Nothing;

    /// <summary>
    /// A value outside the enum gives null, so no path is built for it.
    /// </summary>
    public static string? RoleIcon(Cricketer cricketer) => Enum.IsDefined(cricketer._PlayingMode) ? $"icons/trades/{cricketer._PlayingMode}" : null;

    /// <summary>
    /// Any type not listed is called fast.
    /// </summary>
    public static string StyleOf(Cricketer bowler) => I2Utility.GetTermValue(bowler._BowlingType switch
    {
        Cricketer.BOWLING_TYPE.FAST_MEDIUM => "KEY_DEL_TYPE_FAST_MEDIUM",
        Cricketer.BOWLING_TYPE.MEDIUM_FAST => "KEY_DEL_TYPE_MEDIUM_FAST",
        Cricketer.BOWLING_TYPE.MEDIUM => "KEY_DEL_TYPE_MEDIUM",
        Cricketer.BOWLING_TYPE.LEG_SPIN or Cricketer.BOWLING_TYPE.LEG_SPIN_WENDROW => "KEY_DEL_TYPE_LEG_SPIN",
        Cricketer.BOWLING_TYPE.OFF_SPIN or Cricketer.BOWLING_TYPE.OFF_SPIN_SCARPO => "KEY_DEL_TYPE_OFF_SPIN",
        _ => "KEY_DEL_TYPE_FAST",
    });

    /// <summary>Whether he bats or bowls now.</summary>
    public static TeamDataContainer PlayersTeam(MatchDataBase match) =>
        (match._currentGamePlayMode == GamePlayMode.BOWLING ? match.GetOppoTeamInfo() : match.GetUserTeamInfo())!;

    /// <summary>By how much the player's team won or lost the chase; empty while nothing is decided.</summary>
    public static string Result(GameResult result, MatchDataBase match, Matchscore score)
    {
        if (result == GameResult.TIE)
            return I2Utility.GetTermValue("KEY_LEAGUE_SCORE_BOARD_DRAW_TEXT");
        if (result is not (GameResult.WON or GameResult.LOST))
            return "";
        var hasWon = result == GameResult.WON;
        // The player's side chased unless it is bowling now, so a win while batting and a loss
        // while bowling both mean that the chasers won.
        var chasersWon = hasWon != (match._currentGamePlayMode == GamePlayMode.BOWLING);
        // The score must be that of the chase. Chasers win by wickets left: with ten to an
        // innings, 4 down gives 6. Defenders win by the runs short of a tie: target 151 and score
        // 140 give 10.
        var margin = chasersWon ? I2Utility.Format("KEY_BY_WICKETS", Matchscore.WicketsOfAnInnings - score.mWicket) : I2Utility.Format("KEY_BY_RUNS", match._TargetScore - score.mRun - 1);
        return NameOf(PlayersTeam(match)) + (hasWon ? " WON BY " : " LOST BY ") + margin;
    }
}
