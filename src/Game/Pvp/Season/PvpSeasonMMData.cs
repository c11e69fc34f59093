using Game.Backend;

namespace Game.Pvp;

/// <summary>Somebody to bat against: a recorded player, or a bot whose side and innings the game has made up.</summary>
public sealed record PvpSeasonMMData
{
    public bool is_bot { get; init; }

    public string display_name { get; init; } = "";

    public string country { get; init; } = "";

    /// <summary>The name of his picture; none when he has none.</summary>
    public string profilePic { get; init; } = "";

    /// <summary>Eleven cricketers in batting order.</summary>
    public int[] teamLineUp { get; init; } = [];

    public int teamId { get; init; }

    /// <summary>What his innings ends on.</summary>
    public int run { get; init; }

    public int ballplay { get; init; }

    public int wicket { get; init; }

    public int battingStrength { get; init; }

    public int bowlingStrength { get; init; }

    public double team_rating { get; init; }

    /// <summary>Runs an over.</summary>
    public double run_rate { get; init; }

    /// <summary>Among those whom the server has named, counted from 0; −1 for nobody of them.</summary>
    public int place { get; init; } = -1;

    /// <summary>As the server tells of him. Nothing of it has been checked.</summary>
    public static PvpSeasonMMData From(GWPvpSeasonMatchMaking found, int place) => new()
    {
        place = place,
        is_bot = found.is_bot,
        display_name = found.display_name ?? "",
        country = found.country ?? "",
        profilePic = found.profilePic ?? "",
        teamLineUp = found.teamLineUp ?? [],
        teamId = found.teamId,
        wicket = found.wicket,
        run_rate = found.run_rate,
    };
}
