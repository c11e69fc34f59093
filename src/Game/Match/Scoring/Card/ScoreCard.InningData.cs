namespace Game.Match;

public partial class ScoreCard
{
    /// <summary>The summary of an innings, one line a pair of players; its mode writes it when the innings ends.</summary>
    public List<InningData> mMatchSummaryFirstInning = [];
    public List<InningData> mMatchSummarySecondInning = [];

    public void ClearMatchSummaryListFirstInning() => mMatchSummaryFirstInning.Clear();

    public void ClearMatchSummaryListSecondInning() => mMatchSummarySecondInning.Clear();

    public void ResumeMatchSummaryFirstInning(List<InningData>? list) => mMatchSummaryFirstInning = list ?? mMatchSummaryFirstInning;

    [StoredRecord]
    public sealed record InningData(
        string batsmanName,
        string batsmanRun,
        string batsmanBall,
        string bowlerName,
        string bowlerState,
        string bowlerOver,
        string score,
        int teamBallsFaced,
        int teamRuns,
        int teamWickets)
    {
        private InningData()
            : this("", "", "", "", "", "", "", 0, 0, 0)
        {
        }
    }
}
