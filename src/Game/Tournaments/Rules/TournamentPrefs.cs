using static Game.Tournaments.TournamentScheduler;

namespace Game.Tournaments;

/// <summary>All that is kept of one tournament. Its shape is copied from the schedule, so a changed schedule leaves it as it began.</summary>
[StoredRecord]
public sealed class TournamentPrefs
{
    public int userTeam = NOT_DECIDED;
    public TournamentFormat tournamentFormat;
    public KnockoutType knockoutType;

    /// <summary>Group by group.</summary>
    public List<int> teamsInTournament = [];

    /// <summary>In playing order.</summary>
    public List<Fixture> fixtures = [];
    public List<TeamPerformance> standings = [];
    public List<TeamPerformance> standingsSuperSeries = [];

    /// <summary>Who is still alive in the knockouts, the best seed first.</summary>
    public List<int> teamsInKnockoutStage = [];
    public List<int> teamsInSuperSeries = [];
    public int NoOfTeamsInSuperSeriesFromEachGroup;
    public int NoOfTeamsInKnockoutStageFromEachGroup;
    public bool IsHomeAndAwayLeague;
    public int knockoutMatches;
    public int NoOfTeamsInTournament;
    public int totalGroups;
    public int matchesInEachGroup;
    public int matchesInSuperSeries;
    public bool isTournamentFinished;
    public string fixturesFileName = "";
    public TournamentSettings tournamentSettings = new();
    public int tournamentWinner = NOT_DECIDED;
    public int tournamentRunnerUp = NOT_DECIDED;
    public string PersistentFile = "";
    public string trophyImageName = "";

    /// <summary>A match has been begun and isn't booked yet.</summary>
    public bool isMatchActive;

    /// <summary>The elevens of that match, as places in their squads.</summary>
    public List<int> userSquadIndices = [];
    public List<int> oppSquadIndices = [];

    /// <summary>Every side goes on to the super series and takes its points along.</summary>
    public bool carriesPoints;

    /// <summary>Names this very entry in the marks of its fee and its prize.</summary>
    public string entryId = Guid.NewGuid().ToString("N");

    /// <summary>The tickets that it cost; 0 for a player who owns the tournament.</summary>
    public int entryFee;

    /// <summary>How it ended has been told to the achievements.</summary>
    public bool isEndReported;

    public static TournamentPrefs Of(TournamentConfig row) => new()
    {
        teamsInTournament = [.. row.TeamIDs],
        tournamentFormat = row.Format,
        knockoutType = row.KnockOutType,
        NoOfTeamsInTournament = row.NoOfTeams,
        totalGroups = row.NoOfGroups,
        IsHomeAndAwayLeague = row.IsHomeAway,
        knockoutMatches = row.KnockoutMatches,
        NoOfTeamsInKnockoutStageFromEachGroup = row.TeamsFromEachGrouptoKnockout,
        NoOfTeamsInSuperSeriesFromEachGroup = row.TeamsFromEachGrouptoSuperSeries,
        fixturesFileName = row.FixturesFile,
        carriesPoints = row.ID == TournamentType.T10_LEAGUE,
    };
}
