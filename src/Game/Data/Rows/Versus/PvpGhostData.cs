namespace Game.Data;

/// <summary>A result as other players meet it.</summary>
public sealed class PvpGhostData
{
    public PvpScore score = new();
    public int win_streak;
    public double team_rating;
    public double run_rate;

    /// <summary>Points for the hall of fame.</summary>
    public long hof;
    public PvpAttrib custom_attrib = new();
}

public sealed class PvpScore
{
    /// <summary>League points, added or taken away as the action says.</summary>
    public long trophy;
    public string action = "";
}

public sealed class PvpAttrib
{
    /// <summary>Ids separated by commas.</summary>
    public string teamLineUp = "";
    public int teamId;
    public int run;
    public int ballplay;
    public int wicket;
    public int battingStrength;
    public int ballingStrength;
}
