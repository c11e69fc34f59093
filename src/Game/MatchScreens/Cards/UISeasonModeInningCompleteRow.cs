/*
 * Fills a table row from one InningData entry, with a batsman's figures on the left and a bowler's
 * on the right.
 */
using Framework.Ui;
using Game.Match;

namespace Game.MatchScreens;

/// <summary>One of an innings' best batsmen beside one of its best bowlers.</summary>
public sealed class UISeasonModeInningCompleteRow : Component
{
    public Label _textBatsmanName = null!;
    public Label _textBatsmanScore = null!;
    public Label _textBowlerName = null!;
    public Label _textBowlerState = null!;

    public void SetData(ScoreCard.InningData entry)
    {
        _textBatsmanName.Text = entry.batsmanName;
        // An empty name blanks the figures too, so a half-filled row doesn't show something like
        // 0(0).
        _textBatsmanScore.Text = entry.batsmanName == "" ? "" : $"{entry.batsmanRun}({entry.batsmanBall})";
        _textBowlerName.Text = entry.bowlerName;
        _textBowlerState.Text = entry.bowlerName == "" ? "" : $"{entry.bowlerState} ({entry.bowlerOver})";
    }
}
