using Game.Match;
using Game.MatchScreens;
using static Game.Match.ScoreCard;

namespace Game.Modes;

/// <summary>An innings at a glance: its best batsmen beside its best bowlers, and the bars of its chart.</summary>
public static class InningsSummary
{
    private const int Rows = 4;
    private const int Bars = 10;
    private const int MostBallsForABarAnOver = 65;

    /// <summary>Most runs first; of two with as many, who is higher in the order.</summary>
    public static BatsMan[] SortBatsMan(BattingLineup side) => [.. side._ListBatsMan.OrderByDescending(static batsman => batsman.mRun)];

    /// <summary>Those who have bowled: most wickets first, then the more thrifty.</summary>
    public static Bowler[] SortBowler(BowlingLineup side) =>
    [
        .. side._ListBowler
            .Where(static bowler => bowler.mBall > 0 || bowler.mExtraBall > 0)
            .OrderByDescending(static bowler => bowler.mWicket)
            .ThenBy(static bowler => bowler.GetEconomyRate()),
    ];

    public static List<InningData> Of(ScoreCard card)
    {
        var (batsmen, bowlers) = (SortBatsMan(card.mBattingLineup), SortBowler(card.mBowlingLineup));
        return [.. Enumerable.Range(0, Rows).Select(row => Row(batsmen.ElementAtOrDefault(row), bowlers.ElementAtOrDefault(row), card.mScore))];
    }

    /// <summary>Ten empty bars, each of so many overs that they cover the innings.</summary>
    public static List<ManhattanData> EmptyBars(int balls)
    {
        var overs = balls / CurrentOver.BallsInOver;
        var width = balls <= MostBallsForABarAnOver ? 1 : overs % 5 == 0 ? (overs + Bars - 1) / Bars : overs / 5;
        return [.. Enumerable.Range(0, Bars).Select(bar => new ManhattanData(0, 0, (bar * width) + 1, (bar + 1) * width))];
    }

    private static InningData Row(BatsMan? batsman, Bowler? bowler, Matchscore score)
    {
        var (name, runs, balls) = batsman is { mIsOut: true } or { mIsOnField: true }
            ? (batsman.mAssignedCricketer._Name, $"{batsman.mRun}{(batsman.mIsOut ? "" : "*")}", $"{batsman.mBall}")
            : ("", "", "");
        return new InningData(
            name,
            runs,
            balls,
            bowler?.mAssignedCricketer._Name ?? "",
            bowler == null ? "" : $"{bowler.mWicket} - {bowler.mRun}",
            bowler?.Overs ?? "",
            $"{Words.Total(score)}  {Words.InOvers(score)}",
            score.mBall,
            score.mRun,
            score.mWicket);
    }
}
