/*
 * Shows the bowling side's figures as a table, with the batting side's extras, overs, total and
 * falls of wicket as lines of text. All of it is read anew from the match in SetInfo. Going on
 * returns to the HUD and reports to the full match.
 */
using Framework.Ui;

namespace Game.MatchScreens;

/// <summary>Every bowler of the innings with his figures, and when the wickets fell.</summary>
public class BowlingCardScreen : MatchChildScreen
{
    public TeamHeading _Heading = null!;
    public TableView _table = null!;
    public Label _textWicket = null!;
    public Label _textExtra = null!;
    public Label _textOver = null!;
    public Label _textScore = null!;

    protected override bool IsGlance => IsRepeatedByScoreBoard;

    protected override void SetInfo()
    {
        _Heading.ShowBowling(GamePlay.mBowlingTeam, GamePlay.mBattingTeam, Score);
        _textExtra.Text = $"{I2Utility.GetTermValue("KEY_EXTRAS")}: {Score.mExtra}";
        _textOver.Text = $"{I2Utility.GetTermValue("KEY_OVERS")}: {Score.Overs}";
        _textScore.Text = $"{I2Utility.GetTermValue("KEY_TOTAL")}: {Words.Total(Score)}";
        _textWicket.Object.IsActive = Score.mWicket > 0;
        // Wickets are numbered from 1 in list order: falls at 23 and 40 read " 1-23 (4.2 OV), 2-40
        // (6.1 OV)" after the label.
        _textWicket.Text = $"{I2Utility.GetTermValue("KEY_FW")}:"
            + string.Join(",", Score.mFallOfWicketList.Select(static (fall, index) => $" {index + 1}-{fall._Run} ({fall._Over} OV)"));
        // A bowler whose one delivery was an extra has mBall 0 but mExtraBall 1, so his row is not
        // faint.
        Unfold(_table.Show(
            GamePlay.mBowlingLineup._ListBowler,
            static bowler =>
            [
                Words.RoleIcon(bowler.mAssignedCricketer), bowler.mAssignedCricketer._Name, bowler.Overs, $"{bowler.mMadenOver}", $"{bowler.mRun}",
                $"{bowler.mWicket}", Words.Of(bowler.GetEconomyRate()),
            ],
            isFaint: static bowler => bowler is { mBall: 0, mExtraBall: 0 }));
    }

    protected override void GoOn()
    {
        BackToHud();
        FullMatch.BowlingScoreCardScreenOver();
    }
}
