using System.Text.Json.Nodes;

namespace Game.Backend;

public enum LBType
{
    WINS,
    PLAYED,
    LEVEL,
    WIN_LOSS_RATIO,
    RP,
    XP,
    HP,
}

/// <summary>A row of a board.</summary>
public sealed class LBEntry(GWUser user)
{
    public GWUser user { get; } = user;

    /// <summary>From 1; 0 for somebody who isn't on the board.</summary>
    public ulong rank { get; private set; }

    public ulong rank_friends { get; }

    public double score { get; private set; }

    /// <summary>By how many places it has moved.</summary>
    public long? pos_delta { get; private set; }

    /// <summary>Where the signed-in player stands.</summary>
    internal static LBEntry Own(GWUser user, JsonNode? own) => new(user)
    {
        rank = (ulong)((own?["rank"] ?? own?["rank_global"])?.Whole() ?? 0),
        score = own?["score"]?.Number() ?? 0,
        pos_delta = own?["global_delta"]?.Whole(),
    };

    internal static LBEntry Read(JsonNode row, string person = "attrib", string points = "score")
    {
        var (described, user) = (row.Need(person), new GWUser(id: row["profile_id"].Text()));
        user.update_attribs(described);
        if (described["profile_scores"] is { } scores)
            user.profile_scores.set(scores);
        return new(user) { rank = (ulong)(row["rank"]?.Whole() ?? 0), score = row[points]?.Number() ?? 0, pos_delta = row["delta"]?.Whole() };
    }
}

/// <summary>A page of a board.</summary>
public sealed class GWLeaderboard
{
    public string lb_id { get; init; } = "";

    public LBType? type { get; init; }

    /// <summary>The kind of its scores, when it is none of the types.</summary>
    public string? field { get; init; }

    public List<LBEntry> entries { get; init; } = [];

    /// <summary>On the whole board; -1 when the server doesn't tell.</summary>
    public long total_entries { get; init; } = -1;
}
