/*
 * Puts teams into the fixtures that were drawn without them, working straight on the lists of the
 * given cup. TournamentResults calls Pair when no fixture with teams is left to play, and Advance
 * after each decided knockout. The two share teamsInKnockoutStage: PairKnockouts fills it once,
 * Advance reorders or shortens it, and its order decides the next pairs.
 */
namespace Game.Tournaments;

/// <summary>Who plays whom after the league: in the super series and in the knockouts.</summary>
internal readonly struct LaterStages(TournamentPrefs cup)
{
    private PointsTables Tables => new(cup);

    private List<int> Alive => cup.teamsInKnockoutStage;

    /// <summary>Gives teams to the next fixtures. It is asked when all that had teams are decided.</summary>
    public void Pair()
    {
        if (Undecided(TournamentStage.SuperSeries) is [_, ..] superSeries)
            PairSuperSeries(superSeries);
        else if (Undecided(TournamentStage.KnockOut) is [_, ..] knockouts)
            PairKnockouts(knockouts);
    }

    /// <summary>Moves the winner of a knockout on.</summary>
    public void Advance(Fixture match)
    {
        var (winner, loser) = (match.WinningSide, match.LosingSide);
        // Once a team is out, the count falls below this number and nobody gets a second chance.
        var qualified = cup.NoOfTeamsInKnockoutStageFromEachGroup * (cup.standingsSuperSeries.Count > 0 ? 1 : cup.totalGroups);
        if (cup.knockoutType == KnockoutType.Qualifier && Alive.Count == qualified && Alive.IndexOf(loser) is 0 or 1)
        {
            // The first qualifier: its loser gets another chance.
            Alive.Remove(winner);
            // If B beats A, A B C D becomes B A C D. When D then goes out, B waits while A meets
            // C.
            Alive.Insert(0, winner);
            return;
        }
        Alive.Remove(loser);
        if (cup.knockoutType != KnockoutType.Eliminator || cup.fixtures.FindAll(other => other.Group == match.Group + 1) is not [_, ..] nextRound)
            return;
        // Counting from 0, match 3 gives (1, 1): its winner becomes Team2 of match 1 in the next
        // round.
        var (next, slot) = Math.DivRem(cup.fixtures.FindAll(other => other.Group == match.Group).IndexOf(match), 2);
        (slot == 0 ? ref nextRound[next].Team1 : ref nextRound[next].Team2) = winner;
    }

    private static void Give(IEnumerable<Fixture> fixtures, IEnumerable<(int, int)> pairs)
    {
        foreach (var (match, pair) in fixtures.Zip(pairs))
            (match.Team1, match.Team2) = pair;
    }

    private List<Fixture> Undecided(TournamentStage stage) => cup.fixtures.FindAll(match => match.StageType == stage && !match.IsDecided);

    // Sides of one group have met already. Where all go on, those of the same rank don't meet either.
    private void PairSuperSeries(List<Fixture> open)
    {
        var (tables, allGoOn) = (Tables, cup.carriesPoints);
        cup.teamsInSuperSeries = tables.BestOfEachGroup(cup.NoOfTeamsInSuperSeriesFromEachGroup);
        if (!allGoOn)
            foreach (var (row, team) in cup.standingsSuperSeries.Zip(cup.teamsInSuperSeries))
                row.Team = team;
        Give(open, FixtureDraw.CreateMatchCombinations(cup.teamsInSuperSeries).Where(pair =>
            tables.GetGroupOfTeam(pair.First) != tables.GetGroupOfTeam(pair.Second) && !(allGoOn && tables.GetRankInGroup(pair.First) == tables.GetRankInGroup(pair.Second))));
        // With 2 groups sending 2 each, only 4 of 6 fixtures get teams. The other 2 must go, or
        // Pair would keep coming back here and never reach the knockouts.
        cup.matchesInSuperSeries -= cup.fixtures.RemoveAll(static match => match.StageType == TournamentStage.SuperSeries && !match.HasTeams);
    }

    private void PairKnockouts(List<Fixture> open)
    {
        var count = cup.NoOfTeamsInKnockoutStageFromEachGroup;
        // The count is for the whole table after a super series, but for each group without one.
        if (Alive.Count == 0)
            Alive.AddRange(cup.teamsInSuperSeries.Count > 0 ? Tables.GetSuperSeriesStandings().Take(count).Select(static row => row.Team) : Tables.BestOfEachGroup(count));
        var lastFirst = Enumerable.Reverse(Alive);
        // Eliminator pairs only its first round, so A1 A2 B1 B2 gives A1-B2 and A2-B1, and Advance
        // fills the rest. In the last case the lowest two meet: D plays C, and the winner then
        // plays B.
        Give(open, cup.knockoutType switch
        {
            KnockoutType.Eliminator => open.Count == cup.knockoutMatches ? Alive.Zip(lastFirst).Take(Alive.Count / 2) : [],
            KnockoutType.Qualifier => Alive.Skip(Alive.Count % 2).Chunk(2).Select(static pair => (pair[0], pair[1])),
            _ => lastFirst.Zip(lastFirst.Skip(1)).Take(1),
        });
    }
}
