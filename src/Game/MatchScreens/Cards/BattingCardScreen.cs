/*
 * Fills the heading and a table of nine columns from the batting lineup, then unfolds the rows.
 * Going on returns to the HUD and reports to the full match that the card is done.
 */
using Framework.Ui;

namespace Game.MatchScreens;

/// <summary>Every batsman of the innings, with how he is out and what he made.</summary>
public class BattingCardScreen : MatchChildScreen
{
    public TeamHeading _Heading = null!;
    public TableView _table = null!;

    protected override bool IsGlance => IsRepeatedByScoreBoard;

    protected override void SetInfo()
    {
        var side = GamePlay.mBattingLineup;
        _Heading.Show(GamePlay.mBattingTeam, Score);
        // The cells must keep the order of the table's columns. A batsman neither out nor on the
        // field, such as one still waiting to bat, gets a faint row.
        Unfold(_table.Show(
            side._ListBatsMan,
            batsman =>
            [
                Words.RoleIcon(batsman.mAssignedCricketer), Words.NameOf(batsman, side), Words.StateOf(batsman), $"{batsman.mRun}", $"{batsman.mBall}",
                Words.Of(batsman.GetStrikeRate()), $"{batsman.m4s}", $"{batsman.m6s}", Words.FallOf(batsman),
            ],
            Words.IsNotOut,
            isFaint: static batsman => !batsman.mIsOut && !batsman.mIsOnField));
    }

    protected override void GoOn()
    {
        BackToHud();
        FullMatch.BattingScoreCardScreenOver();
    }
}
