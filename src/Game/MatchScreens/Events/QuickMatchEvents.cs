/*
 * Sends toss, forfeit, end and detail events for quick matches and both kinds of tournament. The
 * base class decides when each step runs; the methods here choose the event by the game mode that
 * is current at that moment, with the quick match as the fallback. The figures come from the
 * MatchReport, while difficulty, input type and tournament facts are looked up as the event is
 * sent. QuickMatchRevives borrows the journey and series for its own event.
 */
using Game.Match;
using Game.Services;
using static Game.Services.AnalyticsEvent;

namespace Game.MatchScreens;

/// <summary>A quick match, a tournament and a live tournament each have events of their own.</summary>
internal sealed class QuickMatchEvents : MatchEvents
{
    /// <summary>
    /// Read anew on each use and not taken from the report, so the mode must still be that of the
    /// match when its events are sent.
    /// </summary>
    private static GameMode Mode => GameManager.pGameMode;

    private static string Difficulty => DifficultyOf(Mode);

    private static bool UsesStick => ProfileManager.Instance.GetInputType() == 0;

    /// <summary>
    /// Asks for the current tournament, so callers read this and the series only in tournament
    /// mode.
    /// </summary>
    internal static string Journey => ModeFacts.Now.Tournament().Journey;

    internal static string Series => ModeFacts.Now.Tournament().Type.ToString();

    public override void Toss(TwoInningsMatchData match, bool hasWon, TossDecision decision)
    {
        var (team, opponent) = (match.GetUserTeamInfo()!, match.GetOppoTeamInfo()!);
        // Null when the mode has no such card. Only the quick match event uses it, to tell whether
        // that cricketer is in the user's team.
        var star = StaticGameData.Instance.GetRavloCard(Mode)?._CricketerId;
        if (Mode == GameMode.TOURNAMENTS)
            TournamentTossEvent(match._MatchIndexInFixture, hasWon, $"{decision}");
        else if (Mode == GameMode.LIVETOURNAMENT_EVENT)
            LiveTournament_MatchStartEvent(team._DisplayName, opponent._DisplayName, hasWon, $"{decision}", Difficulty, match._BallsToPlay / CurrentOver.BallsInOver);
        else
            QMStartEvent(
                match._MatchIndexInFixture, team._DisplayName, opponent._DisplayName, hasWon, $"{decision}",
                team.GetCricketerList().Any(cricketer => cricketer._CricketerId == star), Difficulty);
    }

    /// <summary>
    /// Reached both when the player plays on and when he forfeits; the report's answer tells the
    /// two apart as Continue or Forfeit.
    /// </summary>
    protected override void Answer(MatchReport r)
    {
        if (Mode == GameMode.TOURNAMENTS)
            QMTournamentForefitPopUpEvent(Journey, "", Series, r.Id, r.Answer, r.Target, r.Wides, r.NoBalls, r.WicketsSaved, r.Fours, r.Sixes, r.Data._BallsToPlay);
        else
            QMForefitPopUpEvent(r.Answer, r.Id, r.Target, r.Wides, r.NoBalls, r.WicketsSaved, r.Fours, r.Sixes, r.Data._BallsToPlay);
    }

    protected override void End(MatchReport r)
    {
        // Taken from the score as it stands, so a forfeit reports the runs, balls and wickets
        // reached up to then.
        var (runs, balls, wickets) = (r.Score.mRun, r.Score.mBall, r.Score.mWicket);
        if (Mode == GameMode.TOURNAMENTS)
            QMTournamentMatchEndEvent(
                Journey, "", Series, r.Id, r.Side, r.Team, r.Opponent, r.Target, runs, balls, wickets, r.LossReason, r.Missed, UsesStick, r.Fours, r.Sixes,
                r.Result, Difficulty, 0, 0, 0);
        else if (Mode == GameMode.LIVETOURNAMENT_EVENT)
            LiveTournament_MatchEndEvent(
                r.Side, r.Team, r.Opponent, r.Target, runs, balls, wickets, r.LossReason, r.Missed, UsesStick, r.Fours, r.Sixes, r.Result, Difficulty, r.Overs, 0, 0, 0);
        else
            QMEndEvent(
                r.Id, r.Side, r.Team, r.Opponent, r.Target, runs, balls, wickets, r.LossReason, r.Missed, UsesStick, r.Fours, r.Sixes, r.Result, Difficulty, 0, 0, 0);
    }

    /// <summary>
    /// Runs after the end event, but also when the player declines to give up. These events can
    /// therefore go out in the middle of a match, when the result is still empty, and again at its
    /// end.
    /// </summary>
    protected override void Details(MatchReport r)
    {
        if (Mode == GameMode.TOURNAMENTS)
        {
            // Looked up inside this branch because only the tournament's detail event carries
            // points and net run rate.
            var (points, netRunRate) = ModeFacts.Now.TournamentStanding();
            Centuries(r, "Newtournament", GameMode.TOURNAMENTS);
            QMTournamentMatchEndDetailsEvent(
                Journey, "", Series, r.Id, r.Side, r.Team, r.Opponent, r.Dropped, r.Catches, r.Reviews, UsesStick, points, netRunRate, Difficulty, r.Result);
            QMTournamentOverDetailsEvent(Journey, "", Series, r.Id, r.Target, r.Wides, r.NoBalls, r.WicketsSaved, r.Fours, r.Sixes);
        }
        else if (Mode == GameMode.LIVETOURNAMENT_EVENT)
        {
            // The stored number is cast to the enum so that the event gets the name of the value;
            // a number without a name is sent as digits.
            var overs = (GameOvers)ProfileManager.Instance.GetQMTGameOvers(Mode);
            Centuries(r, "LIVETOURNAMENT_EVENT", GameMode.TOURNAMENTS);
            LiveTournament_MatchEndDetailsEvent(r.Side, r.Team, r.Opponent, r.Dropped, r.Catches, r.Reviews, UsesStick, Difficulty, $"{overs}", r.Result);
            LiveTournament_OverDetailsEvent(r.Target, r.Wides, r.NoBalls, r.WicketsSaved, r.Fours, r.Sixes);
        }
        else
        {
            Centuries(r, "Quickmatch", GameMode.QUICK_MATCH);
            QMEndDetailsEvent(r.Id, r.Side, r.Team, r.Opponent, r.Dropped, r.Catches, r.Reviews, UsesStick, Difficulty);
            QMOverDetailsEvent(r.Id, r.Target, r.Wides, r.NoBalls, r.WicketsSaved, r.Fours, r.Sixes);
        }
    }

    /// <summary>
    /// The last parameter is the mode whose difficulty setting is looked up, not a difficulty
    /// itself.
    /// </summary>
    private static void Centuries(MatchReport r, string modeName, GameMode difficulty) =>
        Legendary_CenturiesEvent(r.Id, "0", r.Centuries, r.HalfCenturies, r.Score.mBall, 0, r.Fours, r.Sixes, modeName, DifficultyOf(difficulty), 0, 0, 0, 0, 0);
}
