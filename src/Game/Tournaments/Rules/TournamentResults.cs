using Game.Modes;
using static Game.Tournaments.TournamentScheduler;

namespace Game.Tournaments;

/// <summary>Books the results of a tournament, and plays the matches in which the player has no part.</summary>
public readonly struct TournamentResults(TournamentPrefs cup)
{
    /// <param name="winner">In a tie, either side.</param>
    /// <param name="battedFirst">Which team did; none in a match that nobody played.</param>
    public void SetMatchWinner(Fixture currentMatch, PlayedMatch.Side winner, PlayedMatch.Side loser, bool isMatchTie = false, int? battedFirst = null)
    {
        var (match, tables) = (currentMatch, new PointsTables(cup));
        var isKnockout = match.StageType == TournamentStage.KnockOut;
        if (isMatchTie && isKnockout && tables.GetTeamPerformance(winner.TeamId).NetRunRate < tables.GetTeamPerformance(loser.TeamId).NetRunRate)
            (winner, loser) = (loser, winner);
        match.Winner = isMatchTie ? MATCH_TIE : winner.TeamId;
        (match.WinningSide, match.WinnerRuns, match.WinnerBallsPlayed, match.WinnerWickets) = winner;
        (_, match.LoserRuns, match.LoserBallsPlayed, match.LoserWickets) = loser;
        if (battedFirst != null)
            (match.WinnerInnings, match.LoserInnings) = battedFirst == winner.TeamId ? (0, 1) : (1, 0);
        match.IsOutOfGamePlay = true;

        if (isKnockout)
            new LaterStages(cup).Advance(match);
        else
            tables.Enter(match);
        if (match == cup.fixtures[^1])
            Finish(match);
    }

    /// <summary>Goes on up to the player's next match, or to the end when he has none.</summary>
    public void DecideNonUserWinner()
    {
        while (NextToPlay() is { } match && !match.Has(cup.userTeam))
        {
            var (winner, loser) = UnplayedMatch.Draw(match, cup.tournamentSettings.Overs);
            SetMatchWinner(match, winner, loser);
        }
    }

    private static bool IsPending(Fixture match) => match is { HasTeams: true, IsDecided: false };

    private Fixture? NextToPlay()
    {
        if (!cup.fixtures.Exists(IsPending))
            new LaterStages(cup).Pair();
        return cup.fixtures.Find(IsPending);
    }

    private void Finish(Fixture last)
    {
        cup.isTournamentFinished = true;
        if (cup.tournamentFormat != TournamentFormat.League)
        {
            (cup.tournamentWinner, cup.tournamentRunnerUp) = (last.WinningSide, last.LosingSide);
            return;
        }
        var table = cup.standings = PointsTables.Ranked(cup.standings);
        var isDrawnSeries = table.Count == 2 && table[0].points == table[1].points;
        (cup.tournamentWinner, cup.tournamentRunnerUp) = isDrawnSeries ? (MATCH_TIE, MATCH_TIE) : (table[0].Team, table[1].Team);
    }
}
