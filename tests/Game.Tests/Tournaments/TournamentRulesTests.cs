/*
 * Checks the tournament rules from the drawing of fixtures to the saving of a cup. The constructor
 * builds a world and loads the tournament rows, which has to happen before a test reads Schedule,
 * and Dispose ends that world. Some tests play a cup through CupRun and look at the result; others
 * call FixtureDraw, LaterStages and TournamentResults themselves, to fix the exact pairings.
 * Recount works the points tables out again from the fixtures alone, so a mistake in the running
 * totals can't hide behind itself.
 */
using Framework;
using Framework.Stores;
using Game.Data;
using Game.Data.Stores;
using Game.Launch;
using Game.Tournaments;
using static Game.Data.TournamentType;
using static Game.Tests.Tournaments.CupRun;
using static Game.Tournaments.TournamentScheduler;
using Fixture = Game.Tournaments.TournamentScheduler.Match;

namespace Game.Tests.Tournaments;

public sealed class TournamentRulesTests : IDisposable
{
    /// <summary>
    /// A field initializer runs before the constructor's body, so the world is there when the
    /// lasting objects are created. xUnit makes a new instance for each test case, so no case
    /// inherits another's world.
    /// </summary>
    private readonly World world = Startup.CreateWorld(seed: 5);

    public TournamentRulesTests()
    {
        LastingObjects.Create();
        StaticGameData.Instance.FetchTournamentQMRelatedData();
    }

    private static List<TournamentConfig> Schedule => StaticGameData.Instance.mList_TournamentConfig;

    public void Dispose() => Startup.End(world);

    [Fact]
    public void Every_kind_has_its_teams_its_trophy_its_rank_and_its_list()
    {
        Assert.Equal(TournamentFamilies.All.Order(), Schedule.Select(row => row.ID).Order());
        // Cups are saved under this name, so two rows sharing one would overwrite each other.
        Assert.Distinct(Schedule.Select(row => row.PersistentFile));
        Assert.All(Schedule, row =>
        {
            // Intersect yields each ID once, so a team listed twice fails here just as an unknown
            // one does. The zero remainder means that the groups come out equal in size.
            Assert.Equal((row.NoOfTeams, 0), (row.TeamIDs.Intersect(StaticGameData.Instance.mDict_GlobalTeamData.Keys).Count(), row.NoOfTeams % row.NoOfGroups));
            Assert.Equal(row.ID.Product.TournamentTrophyImage, row.TrophyImageName);
            Assert.Contains(row.ID, TournamentKinds.OfList(row.ID.ListScreen));
        });
    }

    [Fact]
    public void Every_kind_reaches_a_champion_with_tables_that_an_independent_count_confirms()
    {
        // Null names no fixed outcome. It stands here four times, so each row is played eight
        // times in all.
        Outcome?[] habits = [Outcome.Win, Outcome.Loss, Outcome.Tie, Outcome.Forfeit, null, null, null, null];
        foreach (var row in Schedule)
        {
            foreach (var habit in habits)
            {
                var cup = new CupRun(row).PlayOut(habit);
                Assert.True(cup.isTournamentFinished && cup.fixtures.TrueForAll(match => match.IsDecided && match.Team1 != match.Team2), $"{row.ID}, {habit}");
                Assert.Equal([cup.tournamentWinner], cup.teamsInKnockoutStage);
                // A user who wins throughout must take the cup, and one who loses or forfeits
                // throughout must not. With a tie among the fixtures nothing is claimed about the
                // champion.
                if (habit is Outcome.Win or Outcome.Loss or Outcome.Forfeit && !cup.fixtures.Exists(match => match.Winner == MATCH_TIE))
                    Assert.Equal(habit == Outcome.Win, cup.tournamentWinner == cup.userTeam);
                Recount(cup, cup.standings, match => match.StageType == TournamentStage.League);
                // In the T10 league the second table also counts the league matches; elsewhere it
                // counts the super series alone.
                Recount(cup, cup.standingsSuperSeries, match => match.StageType == TournamentStage.SuperSeries || (row.ID == T10_LEAGUE && match.StageType == TournamentStage.League));
            }
        }
    }

    [Theory]
    [InlineData(TRI_SERIES, 3, 0, 1)]
    [InlineData(T20_World_Cup, 24, 0, 7)]
    [InlineData(WESTINDIES_LEAGUE, 30, 0, 4)]
    [InlineData(WORLD_CUP, 30, 9, 3)]
    [InlineData(T10_LEAGUE, 12, 12, 4)]
    public void A_player_who_loses_everything_sees_all_stages_played(TournamentType type, int league, int super, int knockouts)
    {
        // A stage without matches has no key after CountBy. Only the super series may be absent
        // and then counts as 0; a missing league or knockout stage throws.
        var stages = new CupRun(Row(type)).PlayOut(Outcome.Loss).fixtures.CountBy(match => match.StageType).ToDictionary();
        Assert.Equal((league, super, knockouts), (stages[TournamentStage.League], stages.GetValueOrDefault(TournamentStage.SuperSeries), stages[TournamentStage.KnockOut]));
    }

    [Theory]
    [InlineData(3, 1, false, "BC AC AB")]
    [InlineData(4, 1, true, "AD BC AC DB AB CD DA CB CA BD BA DC")]
    [InlineData(8, 2, false, "AD EH BC FG AC EG DB HF AB EF CD GH")]
    public void The_league_is_drawn_by_the_circle_and_the_groups_take_turns(int teams, int groups, bool isHomeAndAway, string fixtures)
    {
        // The IDs are the character codes from 'A' on, so that a pairing reads as two letters. Of
        // three teams one rests in each round: BC, AC, AB. Home and away repeats the first half
        // with the sides swapped, AD becoming DA. Two groups of four alternate: AD, EH, BC, FG.
        var cup = TournamentPrefs.Of(new() { TeamIDs = [.. Enumerable.Range('A', teams)], NoOfGroups = groups, IsHomeAway = isHomeAndAway });
        FixtureDraw.Make(cup);
        Assert.Equal(fixtures, string.Join(' ', cup.fixtures.Select(match => $"{(char)match.Team1}{(char)match.Team2}")));
    }

    [Theory]
    [InlineData(KnockoutType.Qualifier, 4, "12 34 14 24")]
    [InlineData(KnockoutType.BTTQualifier, 4, "43 42 41")]
    [InlineData(KnockoutType.Eliminator, 8, "18 27 36 45 87 65 86")]
    public void The_knockouts_pair_by_seed_when_every_outsider_wins(KnockoutType kind, int teams, string fixtures)
    {
        var cup = TournamentPrefs.Of(new()
        {
            TeamIDs = [.. Enumerable.Range(1, teams)],
            NoOfGroups = 1,
            Format = TournamentFormat.LeagueAndKnockuot,
            KnockOutType = kind,
            TeamsFromEachGrouptoKnockout = teams,
            KnockoutMatches = fixtures.Split(' ').Length,
        });
        cup.tournamentSettings.Overs = 2;
        FixtureDraw.Make(cup);
        foreach (var match in cup.fixtures)
        {
            // Knockout matches are in the list from the draw on, but without teams until the
            // results before them are known. Pair has to fill those same objects, because adding
            // to or removing from the list would break the running foreach.
            if (!match.HasTeams)
                new LaterStages(cup).Pair();
            // The lower number wins in the league, so each team's number is also its seed. From
            // then on the higher number wins. For the Qualifier, 2 beats 1 and 4 beats 3, then the
            // beaten 1 loses to 4, and the final is 24.
            var winner = match.StageType == TournamentStage.League ? Math.Min(match.Team1, match.Team2) : Math.Max(match.Team1, match.Team2);
            new TournamentResults(cup).SetMatchWinner(match, new(winner, 20, 12, 0), new(match.OpponentOf(winner), 10, 12, 0));
        }
        Assert.Equal(fixtures, string.Join(' ', cup.fixtures.Where(match => match.StageType == TournamentStage.KnockOut).Select(match => $"{match.Team1}{match.Team2}")));
    }

    [Fact]
    public void A_file_of_fixtures_is_played_in_its_own_order()
    {
        var file = DataFolder.PathOf("tour.json");
        // The last entry has -1 for both teams: it holds the place of the final until the league
        // is over.
        File.WriteAllText(file, """{"Items": [{"Team1": 3, "Team2": 1, "Overs": 5}, {"Team1": 2, "Team2": 1}, {"Team1": -1, "Team2": -1, "StageType": 1, "Group": 1}]}""");
        TournamentConfig row = new()
        {
            TeamIDs = [1, 2, 3],
            NoOfGroups = 1,
            Format = TournamentFormat.LeagueAndKnockuot,
            TeamsFromEachGrouptoKnockout = 2,
            KnockoutMatches = 1,
            FixturesFile = file,
        };

        var cup = new CupRun(row, team: 1).PlayOut(Outcome.Win);

        // The 3 and the 2 keep the order of the file. The final's 1 is the user's team, which won
        // both league matches.
        Assert.Equal([3, 2, 1], cup.fixtures.Select(match => match.Team1));
        Assert.Equal(1, cup.tournamentWinner);
    }

    [Fact]
    public void A_tied_final_goes_to_the_better_net_run_rate()
    {
        var run = new CupRun(Row(TRI_SERIES), overs: 2);
        run.Play(Outcome.Win);
        run.Play(Outcome.Win);
        var (final, tables) = (run.Next!, new PointsTables(run.Cup));
        var opponent = final.OpponentOf(run.Cup.userTeam);
        // This must come after the league matches and before the tied final, so that the opponent
        // is ahead by exactly 1 when the tie is settled.
        tables.GetTeamPerformance(opponent).NetRunRate = tables.GetTeamPerformance(run.Cup.userTeam).NetRunRate + 1;
        run.Play(Outcome.Tie);
        // The match itself stays a tie; only the cup has a winner, and the user still counts as
        // the losing side.
        Assert.Equal((MATCH_TIE, opponent, run.Cup.userTeam), (final.Winner, run.Cup.tournamentWinner, final.LosingSide));
        StaticGameData.Instance.FetchTournamentQMRelatedData();
        Assert.EndsWith($"gives {CupWords.Name(CupWords.Team(opponent))} the cup.", CupWords.Tie(run.Cup));
    }

    [Fact]
    public void A_series_of_two_that_ends_level_is_drawn()
    {
        var run = new CupRun(new() { TeamIDs = [1, 2], NoOfGroups = 1, IsHomeAway = true });
        run.Play(Outcome.Win);
        run.Play(Outcome.Loss);
        // One win each and no final: the series is finished, and both the winner and the runner-up
        // hold MATCH_TIE.
        Assert.Equal((true, MATCH_TIE, MATCH_TIE), (run.Cup.isTournamentFinished, run.Cup.tournamentWinner, run.Cup.tournamentRunnerUp));
    }

    [Theory]
    [InlineData(-0.004f, "0.00")]
    [InlineData(-0.5f, "-0.50")]
    public void A_net_run_rate_is_never_minus_nought(float rate, string text) => Assert.Equal(text, PointsTables.Text(rate));

    [Fact]
    public void A_damaged_file_costs_only_its_own_tournament_and_a_fee_is_taken_once()
    {
        var scheduler = TournamentScheduler.Instance;
        ProfileManager.Instance.AddTournamentTickets(2000);
        // Neither the 7 nor the unreadable x may survive: afterwards the list holds just the two
        // cups started below.
        PlayerPrefsPlus.SetString("KEY_ACTIVE_TOURNAMENT_LIST", "7,x");
        foreach (var type in (TournamentType[])[CHAMPIONS_CUP, SOUTHERN_T20])
        {
            // As a game leaves it that was killed between writing the file and taking the fee.
            var cup = new CupRun(Row(type)).Cup;
            cup.entryFee = 500;
            ObjectPrefsManager.Instance.Save(cup, Row(type).PersistentFile);
            for (var opening = 0; opening < 2; opening++)
            {
                scheduler.SetTournamentType(type);
                scheduler.StartTournament();
            }
        }
        // Two fees of 500 leave 1000 of the 2000 tickets. Charging at each of the four openings
        // would leave none.
        Assert.Equal((1000, "2,3"), (ProfileManager.Instance.GetTournamentTickets(), PlayerPrefsPlus.GetString("KEY_ACTIVE_TOURNAMENT_LIST")));

        var file = Directory.GetFiles(DataFolder.Root, "Tournament_CHAMPIONS_CUP*").Single();
        // Without its last 40 characters the save breaks off in the middle.
        File.WriteAllText(file, File.ReadAllText(file)[..^40]);
        scheduler.SetTournamentType(CHAMPIONS_CUP);
        Assert.False(scheduler.HasTournamentStarted());
        // The broken save is kept under another name, not deleted, and the other cup stays active.
        Assert.Single(Directory.GetFiles(DataFolder.Root, "Tournament_CHAMPIONS_CUP*damaged*"));
        scheduler.SetTournamentType(SOUTHERN_T20);
        Assert.True(scheduler.HasTournamentStarted());
        Assert.Equal([SOUTHERN_T20], ActiveTournaments.All);
    }

    private static TournamentConfig Row(TournamentType type) => Schedule.Single(row => row.ID == type);

    private static void Recount(TournamentPrefs cup, List<TeamPerformance> table, Func<Fixture, bool> counts)
    {
        foreach (var row in table)
        {
            var played = cup.fixtures.Where(match => counts(match) && match.Has(row.Team)).ToList();
            Assert.Equal((played.Count, played.Sum(match => match.Winner == row.Team ? 2 : match.Winner == MATCH_TIE ? 1 : 0)), (row.matchesPlayed, row.points));
            // The net run rate is the sum of the leads, not their average. With 20 runs against
            // 10, both off 12 balls, the winner gains 10 - 5 = 5 and the loser drops 5.
            var lead = played.Sum(match =>
                (match.Winner == row.Team ? 1 : -1) * (Rate(match.WinnerRuns, match.WinnerBallsPlayed, match.WinnerWickets) - Rate(match.LoserRuns, match.LoserBallsPlayed, match.LoserWickets)));
            Assert.Equal(lead, row.NetRunRate, 0.01);
        }

        // A side that is all out is rated over its full overs: 30 runs in 20 balls of a five-over
        // match give 6, not 9. The same divisor avoids dividing by zero when no ball was played.
        double Rate(int runs, int balls, int wickets) => 6.0 * runs / (wickets == 10 || balls == 0 ? 6 * cup.tournamentSettings.Overs : balls);
    }
}
