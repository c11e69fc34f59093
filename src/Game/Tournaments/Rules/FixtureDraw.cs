/*
 * Lays out a whole tournament as one list in playing order: league, super series, knockouts. Make
 * works out the sizes, then builds or reads the fixtures, then fills both tables. Drawn league
 * fixtures get their teams at once; the later ones start as NOT_DECIDED until LaterStages finds
 * them by stage and group. The order matters, because deciding the last fixture in the list ends
 * the tournament.
 */
using static Game.Tournaments.TournamentScheduler;

namespace Game.Tournaments;

/// <summary>Gives a new tournament its fixtures and its empty tables. The later stages get fixtures without teams.</summary>
public static class FixtureDraw
{
    private const int Bye = -1;

    public static void Make(TournamentPrefs cup)
    {
        cup.NoOfTeamsInTournament = cup.teamsInTournament.Count;
        var size = cup.totalGroups == 0 ? 0 : cup.NoOfTeamsInTournament / cup.totalGroups;
        // Four teams meet in 4 * 3 / 2 = 6 matches, or 12 with return matches.
        cup.matchesInEachGroup = size * (size - 1) / (cup.IsHomeAndAwayLeague ? 1 : 2);
        var goingOn = cup.totalGroups * cup.NoOfTeamsInSuperSeriesFromEachGroup;
        var hasSuperSeries = cup.tournamentFormat == TournamentFormat.LeagueSuperAndKnockout;
        // Counts pairs of one group too: 2 groups sending 2 each give 4 * 3 / 2 = 6.
        // PairSuperSeries lowers it later.
        cup.matchesInSuperSeries = hasSuperSeries ? goingOn * (goingOn - 1) / 2 : 0;

        cup.fixtures = cup.fixturesFileName.Length > 0 ? GetMatchFixtureData(cup.fixturesFileName) :
        [
            .. League(cup, size),
            .. Enumerable.Range(0, cup.matchesInSuperSeries).Select(_ => Open(TournamentStage.SuperSeries, cup.totalGroups)),
            .. Knockouts(cup, firstGroup: cup.totalGroups + (hasSuperSeries ? 1 : 0)),
        ];
        // Relies on teams listed group by group: with size 4, place 5 is in group 5 / 4 = 1.
        cup.standings = [.. cup.teamsInTournament.Select((team, place) => new TeamPerformance { Team = team, group = size == 0 ? 0 : place / size })];
        // With carriesPoints the rows need teams now, as league results are entered here too.
        cup.standingsSuperSeries =
        [
            .. Enumerable.Range(0, goingOn).Select(place => new TeamPerformance { Team = cup.carriesPoints ? cup.teamsInTournament[place] : NOT_DECIDED, group = cup.totalGroups }),
        ];
    }

    /// <summary>Everybody against everybody, round by round: the first stays where he is and the others circle around him.</summary>
    public static List<(int First, int Second)> CreateMatchCombinations(IEnumerable<int> teamList)
    {
        List<int> circle = [.. teamList];
        // With an odd count, whoever is paired with the bye rests that round.
        if (circle.Count % 2 == 1)
            circle.Add(Bye);
        List<(int, int)> pairs = [];
        for (var round = 1; round < circle.Count; round++)
        {
            pairs.AddRange(circle.Zip(Enumerable.Reverse(circle)).Take(circle.Count / 2).Where(static pair => pair.First != Bye && pair.Second != Bye));
            // From 0 1 2 3 the circle becomes 0 3 1 2, then 0 2 3 1, which pairs 0-3 1-2, then 0-2
            // 3-1, then 0-1 2-3.
            circle = [circle[0], circle[^1], .. circle[1..^1]];
        }
        return pairs;
    }

    private static List<Fixture> GetMatchFixtureData(string fileName) => [.. JsonHelper.FromJson<Fixture>(ContentFiles.Read("Tournaments/Fixtures", fileName)) ?? []];

    /// <summary>The groups take turns.</summary>
    private static IEnumerable<Fixture> League(TournamentPrefs cup, int size)
    {
        var pairs = CreateMatchCombinations(Enumerable.Range(0, size));
        if (cup.IsHomeAndAwayLeague)
            pairs = [.. pairs, .. pairs.Select(static pair => (pair.Second, pair.First))];
        return
            from pair in pairs
            from number in Enumerable.Range(0, cup.totalGroups)
            select new Fixture { Team1 = cup.teamsInTournament[number * size + pair.First], Team2 = cup.teamsInTournament[number * size + pair.Second], Group = number };
    }

    /// <summary>Each round of a bracket is a group, half as large as the one before. The other kinds are one group.</summary>
    private static IEnumerable<Fixture> Knockouts(TournamentPrefs cup, int firstGroup)
    {
        for (var (left, group) = (cup.knockoutMatches, firstGroup); left > 0; group++)
        {
            // Seven eliminator matches split into rounds of 4, 2 and 1.
            var round = cup.knockoutType == KnockoutType.Eliminator ? (left + 1) / 2 : left;
            for (var match = 0; match < round; match++)
                yield return Open(TournamentStage.KnockOut, group);
            left -= round;
        }
    }

    private static Fixture Open(TournamentStage stage, int group) => new() { Team1 = NOT_DECIDED, Team2 = NOT_DECIDED, StageType = stage, Group = group };
}
