/*
 * Picks the bowlers by the kind of match, turns those who have not bowled into empty rows, and
 * lets CellsOf write either figures or placeholders.
 */
using Game.Match;
using Game.Modes;

namespace Game.MatchScreens;

/// <summary>The five best bowlers of a full match; in the other modes all, in the order in which they bowl.</summary>
public sealed class UIBowlingScoreTable : InningsTable
{
    private const int Ranked = 5;
    /// <summary>
    /// Must equal the number of cells CellsOf writes for a bowler.
    /// </summary>
    private const int Columns = 8;

    protected override void Reset(GamePlayBase match)
    {
        var (side, team) = (match.mBowlingLineup, match.mBowlingTeam);
        _TableHeading.Show(team);
        if (GameManager.pGameMode is GameMode.LOBBY or GameMode.PVP_ESPORTS)
            _TableHeading._textTeam.Text = I2Utility.GetTermValue(team._DisplayNameForOpponent);
        // Outside a full match each entry of _List_BowlerIndex is a position in _ListBowler, so
        // the index list sets the order.
        var bowlers = match is GamePlayFullMatch full ? full.SortBowler() : [.. side._List_BowlerIndex.Select(index => side._ListBowler[index])];
        // The number of rows is fixed beforehand. If a full match has three bowlers used, the
        // places without one become null and show as faint rows; one extra ball is enough to count
        // as having bowled.
        var rows = Enumerable.Range(0, match is GamePlayFullMatch ? Ranked : side._ListBowler.Length)
            .Select(row => bowlers.ElementAtOrDefault(row) is { } bowler && bowler.mBall + bowler.mExtraBall > 0 ? bowler : null);
        _InningsRows.Show(rows, CellsOf, isFaint: static bowler => bowler == null);
    }

    private static string[] CellsOf(Bowler? bowler) => bowler == null
        ? [.. Enumerable.Repeat(Words.Nothing, Columns)]
        : [
            bowler.mAssignedCricketer._Name, bowler.Overs, $"{bowler.mMadenOver}", $"{bowler.mRun}", $"{bowler.mWicket}", $"{bowler.mNoBall}",
            $"{bowler.mWide}", Words.Of(bowler.GetEconomyRate()),
        ];
}
