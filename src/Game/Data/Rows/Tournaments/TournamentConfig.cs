namespace Game.Data;

/// <summary>A cup that is on offer: who takes part and how it is played out.</summary>
public sealed class TournamentConfig
{
    public TournamentType ID;

    /// <summary>The file that holds the player's state of this cup.</summary>
    public string PersistentFile = "";
    public TournamentFormat Format;
    public KnockoutType KnockOutType;
    public int NoOfTeams;
    public int NoOfGroups;
    public int TeamsFromEachGrouptoKnockout;
    public int TeamsFromEachGrouptoSuperSeries;
    public int KnockoutMatches;
    public bool IsHomeAway;

    /// <summary>Empty: the fixtures are drawn up by the rules.</summary>
    public string FixturesFile = "";
    public string TrophyImageName = "";

    /// <summary>Group by group.</summary>
    public int[] TeamIDs = [];
}
