/*
 * Turns the overs of both innings into pairs of bars on a common scale. SetInfo fills the headings
 * and walks the first innings' list; BarsOf adds the chase's bar from the same place in the second
 * list, and BarOf decides whether an over counts as bowled. The length of the match sets both the
 * scale and the number of bars. Going on returns to the HUD and reports to the full match.
 */
using Framework.Ui;
using Game.Match;

namespace Game.MatchScreens;

/// <summary>The runs of both innings over by over, as bars side by side with a mark for every wicket.</summary>
public class ManhattanScreen : MatchChildScreen
{
    /// <summary>
    /// The top of the chart lies five and a half scale steps up: with a step of 20 a full bar is
    /// 110 runs.
    /// </summary>
    private const float StepsOfFullBar = 5.5f;
    private const float ContinueAfter = 0.5f;

    /// <summary>A shorter match hardly makes a chart.</summary>
    private const int OversWorthReading = 5;

    public TeamHeading _FirstInning = null!;
    public TeamHeading _SecondInning = null!;
    public Bars _Chart = null!;

    // Who has opened it in the pause wants to read it.
    protected override bool IsGlance => !Engine.isPaused && MatchData._BallsToPlay < OversWorthReading * CurrentOver.BallsInOver;

    private bool IsChase => MatchData._matchInning != Inning.FIRST;

    /// <summary>Runs from one line of the scale to the next.</summary>
    private int DIFF => MatchData._BallsToPlay switch
    {
        >= 66 and <= 125 => 20,
        >= 126 and <= 245 => 25,
        >= 246 and <= 305 => 30,
        _ => 10,
    };

    protected override void SetInfo()
    {
        var card = GamePlay.mScoreCard;
        var firstTotal = card.mMatchSummaryFirstInning is [var summary, ..] ? $"{summary.teamRuns}/{summary.teamWickets}" : "0/0";
        // In the chase the side that batted first is bowling, so the first heading takes the
        // bowling team and its total from the summary; the live score moves to the second heading.
        Show(_FirstInning, IsChase ? GamePlay.mBowlingTeam : GamePlay.mBattingTeam, IsChase ? firstTotal : Words.Total(Score));
        Show(_SecondInning, IsChase ? GamePlay.mBattingTeam : GamePlay.mBowlingTeam, IsChase ? Words.Total(Score) : "0/0");
        _SecondInning._textCaption!.Term = IsChase ? "KEY_MANHATTAN_CHASE" : "KEY_TO_BE_PLAYED";
        var overs = MatchData._BallsToPlay / CurrentOver.BallsInOver;
        // Stops at the first bar that starts beyond the last over, so the list must run in rising
        // order. In a match of 5 overs a bar starting at over 6 is dropped.
        _Chart.Show([.. card.mFirstInningManhattanList.TakeWhile(bar => bar._MinOver <= overs).Select(BarsOf)], DIFF, DIFF * StepsOfFullBar);
        ReadyAfter(ContinueAfter);
    }

    protected override void GoOn()
    {
        BackToHud();
        FullMatch.ManhattanScreenOver();
    }

    private static void Show(TeamHeading heading, TeamDataContainer team, string total)
    {
        heading.Show(team, total);
        // Show comes first and the short name then replaces the team text, so the two lines must
        // keep their order.
        heading._textTeam.Text = team._CountryShortName;
    }

    /// <summary>
    /// Null runs mark overs not yet reached, while 0 is a bowled over without runs. With six balls
    /// to the over, over 4 stays null at 18 balls and becomes 0 at the 19th.
    /// </summary>
    private static Bar BarOf(ScoreCard.ManhattanData overs, int ballsBowled, bool isFirstInnings) => new(
        overs._Run > 0 || ballsBowled > (overs._MinOver - 1) * CurrentOver.BallsInOver ? overs._Run : null,
        overs._MinOver == overs._MaxOver ? $"{overs._MinOver}" : $"{overs._MinOver}-{overs._MaxOver}",
        overs._Wicket,
        StandsOut: isFirstInnings);

    private Bar[] BarsOf(ScoreCard.ManhattanData first, int place)
    {
        var card = GamePlay.mScoreCard;
        // Before the chase, or where the second list has no entry at this place, the first
        // innings' bar stands alone.
        if (!IsChase || card.mSecondInningManhattanList.ElementAtOrDefault(place) is not { } second)
            return [BarOf(first, Score.mBall, isFirstInnings: true)];
        // The live score now counts the chase, so the balls of the first innings come from its
        // summary. Without one they count as 0, and overs without runs are left null.
        var firstBalls = card.mMatchSummaryFirstInning.FirstOrDefault()?.teamBallsFaced ?? 0;
        return [BarOf(first, firstBalls, isFirstInnings: true), BarOf(second, Score.mBall, isFirstInnings: false)];
    }
}
