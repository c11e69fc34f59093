/*
 * Sends the season's events, most of them through analytics calls named after tournaments. The
 * base class sets the order: a forfeit sends the answer, the end and then the details, and playing
 * on sends the answer and the details.
 */
using Game.Match;
using static Game.Services.AnalyticsEvent;

namespace Game.MatchScreens;

internal sealed class SeasonEvents : MatchEvents
{
    private static string Difficulty => DifficultyOf(GameMode.SEASON);

    /// <summary>
    /// Read from the player's data when an event is sent, not from the report, so the count must
    /// not be reset before the end and detail events have gone out.
    /// </summary>
    private static int Revives => StaticGameData.Instance.OfPlayer.mLastSeasonModeReviveCount;

    public override void Toss(TwoInningsMatchData match, bool hasWon, TossDecision decision) =>
        TournamentTossEvent(match._MatchIndexInFixture, hasWon, decision.ToString());

    protected override void Answer(MatchReport report) => TournamentForefitMatchPopUpEvent(report.Answer, report.Id, report.Target, report.Data._BallsToPlay);

    protected override void End(MatchReport report) => TournamentMacthEndEvent(
        report.Id, report.Side, report.Team, report.Opponent, report.Target, report.Score.mRun, report.Score.mBall, report.Score.mWicket,
        report.LossReason, Revives, report.Missed, report.PowerShots, report.Fours, report.Sixes, report.Result, Difficulty, 0, 0, 0);

    protected override void Details(MatchReport report)
    {
        // The mode is sent as "Tournament", the text that tells these centuries from those of the
        // other modes.
        Legendary_CenturiesEvent(
            report.Id, "0", report.Centuries, report.HalfCenturies, report.Score.mBall, Revives, report.Fours, report.Sixes, "Tournament", Difficulty, 0, 0, 0, 0, 0);
        TournamentMacthEndDetailsEvent(report.Id, report.Side, report.Team, report.Opponent, report.Dropped, report.Catches, report.Reviews, Difficulty);
        TournamentOverDetailsEvent(report.Id, report.Wides, report.NoBalls, report.Fours, report.Sixes);
    }
}
