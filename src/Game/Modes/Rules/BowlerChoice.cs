using Game.Match;

namespace Game.Modes;

/// <summary>Who may bowl the next over: not who bowled the last, and nobody beyond his share of the innings.</summary>
public static class BowlerChoice
{
    private const int BowlersOfAnInnings = 5;

    /// <summary>The most that one bowler may bowl of so many overs.</summary>
    public static int QuotaOf(int overs) => (overs + BowlersOfAnInnings - 1) / BowlersOfAnInnings;

    public static bool IsBowlerQuotaOver(Bowler bowler) =>
        StaticGameData.Instance._MaxOver is > 0 and var most && bowler.GetTotalOver(out _) >= most;

    public static bool MayBowl(BowlingLineup side, int index, int last) => index != last && !IsBowlerQuotaOver(side._ListBowler[index]);

    /// <summary>The best who may bowl.</summary>
    public static int Best(BowlingLineup side, int last) => Candidates(side, last)[0];

    /// <summary>The best five take turns, as long as one of them may bowl.</summary>
    public static int InTurn(BowlingLineup side, int last) =>
        Candidates(side, last).MinBy(index => (index >= BowlersOfAnInnings, side._ListBowler[index].mBall, index));

    // When the laws leave nobody, the one who has bowled least has to.
    private static int[] Candidates(BowlingLineup side, int last)
    {
        var all = Enumerable.Range(0, side._ListBowler.Length).ToArray();
        var allowed = Array.FindAll(all, index => MayBowl(side, index, last));
        return allowed.Length > 0 ? allowed : [all.MinBy(index => index == last ? int.MaxValue : side._ListBowler[index].mBall)];
    }
}
