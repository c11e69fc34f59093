/*
 * Lists the batting side from the scorecard's lineup, with name, state and six figures for each
 * batsman.
 */
using Game.Match;

namespace Game.MatchScreens;

/// <summary>The batsmen of the innings, in short.</summary>
public sealed class UIBattingScoreTable : InningsTable
{
    /// <summary>
    /// Must match the number of cells FiguresOf gives for a batsman with figures, or the rows
    /// differ in length.
    /// </summary>
    private const int Figures = 6;

    protected override void Reset(GamePlayBase match)
    {
        var side = match.mScoreCard.mBattingLineup;
        _TableHeading.Show(match.mBattingTeam);
        _InningsRows.Show(
            side._ListBatsMan,
            batsman => [Words.NameOf(batsman, side), Words.StateOf(batsman), .. FiguresOf(batsman)],
            Words.IsNotOut,
            isFaint: static batsman => !batsman.mIsOut && !batsman.mIsOnField);
    }

    /// <summary>
    /// A batsman not out who has faced no ball gets placeholders; one run out before facing a ball
    /// still shows his figures.
    /// </summary>
    private static IEnumerable<string> FiguresOf(BatsMan batsman) => batsman is { mBall: < 1, mIsOut: false }
        ? Enumerable.Repeat(Words.Nothing, Figures)
        : [$"{batsman.mRun}", $"{batsman.mBall}", Words.Of(batsman.GetStrikeRate()), $"{batsman.m4s}", $"{batsman.m6s}", Words.FallOf(batsman)];
}
