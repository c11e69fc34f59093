/*
 * Turns a score card into one text, a line per fact, so that two cards can be compared with a
 * single string comparison that also shows where they differ.
 */
using Game.Match;

namespace Game.Tests.Modes;

/// <summary>
/// A batsman is listed if he faced a ball or is out, so one run out before facing still appears.
/// Partnerships and run bars cover both innings, the first before the second.
/// </summary>
internal static class WholeCard
{
    /// <summary>All that a card says of its innings and of the one before, as a text to compare.</summary>
    public static string Of(ScoreCard card) => string.Join('\n', (IEnumerable<string>)
    [
        $"{card.mScore.mRun}/{card.mScore.mWicket} in {card.mScore.Overs}, extras {card.mScore.mExtra}",
        .. card.Batted.Where(static one => one.mBall > 0 || one.mIsOut).Select(static one => $"{one.mAssignedCricketer._Name} {one.mOutStatus} {one.mRun} ({one.mBall})"),
        .. card.Bowled.Select(static one => $"{one.mAssignedCricketer._Name} {one.Overs}-{one.mMadenOver}-{one.mRun}-{one.mWicket}"),
        .. card.mSavedPartnerShipListFirstInning.Concat(card.mSavedPartnerShipListSecondInning).Where(static pair => pair.isSet)
            .Select(static pair => $"{pair.firstBatsmanId}: {pair.firstBatsmanRun}, {pair.secondBatsmanId}: {pair.secondBatsmanRun} to {pair.run}"),
        string.Join(' ', card.mFirstInningManhattanList.Concat(card.mSecondInningManhattanList).Select(static bar => $"{bar._Run}/{bar._Wicket}")),
    ]);
}
