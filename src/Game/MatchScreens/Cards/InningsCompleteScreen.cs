/*
 * Sums up the match at the end of either innings, with IsBreak deciding between the two forms. In
 * the break it shows the target and a side still to bat; afterwards it shows the result and both
 * totals. The sides have swapped by then, so the bowling team is the one that made the first
 * total.
 */
using Framework.Ui;
using Game.Match;

namespace Game.MatchScreens;

/// <summary>The best of both innings, and the target or the result.</summary>
public class InningsCompleteScreen : MatchChildScreen
{
    private const int RowsOfAnInnings = 4;

    public Label _textHeader = null!;
    public Label _textGameResult = null!;
    public TeamHeading _FirstHeading = null!;
    public TeamHeading _SecondHeading = null!;
    public Rows _firstInning = null!;
    public Rows _secondInning = null!;

    private bool IsBreak => MatchData._matchInning == Inning.FIRST;

    protected override void SetInfo()
    {
        var card = GamePlay.mScoreCard;
        var (batting, bowling) = (GamePlay.mBattingTeam, GamePlay.mBowlingTeam);
        _textHeader.Term = IsBreak ? "KEY_END_OF_FIRST_INNING" : "KEY_END_OF_SECOND_INNING";
        if (IsBreak)
        {
            // The chasers must pass the total, not equal it: after 150 runs they need 151.
            _textGameResult.Text = $"{Words.NameOf(bowling)} NEED {I2Utility.Format("KEY_BY_RUNS", Score.mRun + 1)} TO WIN";
            _FirstHeading.Show(batting, Words.Total(Score), Words.InOvers(Score));
            _SecondHeading.Show(bowling, Words.Nothing, I2Utility.GetTermValue("KEY_TO_BE_PLAYED"));
        }
        else
        {
            _textGameResult.Text = Words.Result(GamePlay.mGameResult, MatchData, Score);
            // The stored score is cut at its first double space, so "150/6  20.0" gives the total
            // and the overs. Without a summary the total comes from the target, 151 giving 150,
            // and the overs stay blank.
            var first = card.mMatchSummaryFirstInning.FirstOrDefault()?.score.Split("  ", 2) ?? [$"{MatchData._TargetScore - 1}"];
            _FirstHeading.Show(bowling, first[0], first.ElementAtOrDefault(1) ?? "");
            _SecondHeading.Show(batting, Words.Total(Score), Words.InOvers(Score));
        }
        // In the break the second list is shown empty, so its rows are still set, to no entries.
        Unfold([.. List(_firstInning, card.mMatchSummaryFirstInning), .. List(_secondInning, IsBreak ? [] : card.mMatchSummarySecondInning)]);
    }

    protected override void GoOn()
    {
        // After the first innings it stays, and goes with the scene.
        var isBreak = IsBreak;
        // The screen is not hidden here, so it is set to not ready instead. IsBreak reads the live
        // match and was taken above, so that a change of innings inside InningCompleteScreenOver
        // cannot alter the choice below.
        SetReady(false);
        FullMatch.InningCompleteScreenOver();
        if (isBreak)
            FullMatch.BeginSecondInnings();
    }

    private static IReadOnlyList<Component> List(Rows rows, List<ScoreCard.InningData> summary) =>
        rows.Show(summary.Take(RowsOfAnInnings), static (UISeasonModeInningCompleteRow row, ScoreCard.InningData entry) => row.SetData(entry));
}
