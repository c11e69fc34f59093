/*
 * Sends the events of the offline league: the answer to the question of giving up, and the end of
 * the match. It replaces the base order of Ended, so the end event comes first and a forfeit adds
 * the answer and a second end event.
 */
using static Game.Services.AnalyticsEvent;

namespace Game.MatchScreens;

internal sealed class OfflineEvents : MatchEvents
{
    /// <summary>A forfeit is told twice: as the innings stood, and as a forfeit without figures.</summary>
    public override void Ended(MatchReport report)
    {
        End(report);
        if (!report.IsForfeited)
            return;
        Answer(report);
        // Only runs, balls and wickets are set to 0 here; boundaries, missed balls and the result
        // still come from the report.
        End(report, runs: 0, balls: 0, wickets: 0, "Forfeited");
    }

    protected override void Answer(MatchReport report) => OfflineLeagueForefitMatch_PopUp(report.Answer, report.Id, report.Target, report.Data._BallsToPlay);

    protected override void End(MatchReport report) => End(report, report.Score.mRun, report.Score.mBall, report.Score.mWicket, report.Match.loseReason);

    private static void End(MatchReport report, int runs, int balls, int wickets, string reason) => OfflineLeagueMatchEnd(
        report.Id, report.Team, report.Opponent, report.Target, runs, balls, wickets, reason, report.Missed, report.PowerShots, report.Fours, report.Sixes, report.Result);
}
