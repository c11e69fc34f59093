using System.Text.Json.Nodes;

namespace Game.Backend;

/// <summary>The tournament that is on, as it stands for the player. Times are UTC.</summary>
public readonly record struct GWPvpEsportsTournament
{
    private const string ScoreTag = "SCORE";

    public string? id { get; init; }

    public bool is_registered_user { get; init; }

    public PvpEsportsTournamentUserEnergy tournament_energy { get; init; }

    public DateTime start_time { get; init; }

    public DateTime end_time { get; init; }

    public DateTime user_registration_expiry { get; init; }

    public float unregister_hours { get; init; }

    /// <summary>Hours until the energy is full again.</summary>
    public float auto_refill_time { get; init; }

    public int refill_units { get; init; }

    /// <summary>Full energy.</summary>
    public int max_refill { get; init; }

    /// <summary>The score to which a match's points are added. The server counts them for the week too.</summary>
    public string? daily_leaderboard_scoring_field { get; init; }

    public string? global_leaderboard_scoring_field { get; init; }

    public int daily_lb_level { get; init; }

    /// <param name="lbId">The score whose new total is told.</param>
    /// <param name="data">A JSON object of changes.</param>
    public static void UpdatePvpEsportsScore(string lbId, string data, GWUser user) =>
        user.Writes.Add(new(WriteKind.TournamentScores, JsonNode.Parse(data)!.AsObject(), ScoreTag, lbId));

    internal static GWPvpEsportsTournament Read(JsonNode? tournament) => new()
    {
        id = tournament?["id"]?.GetValue<string>(),
        is_registered_user = tournament.Need("is_registered_user").Flag(),
        tournament_energy = tournament?["tournament_energy"] is { } energy ? new((int)energy.Need("units").Whole(), energy["next_update"].AnyDate()) : default,
        unregister_hours = (float)(tournament?["unregister_days"]?.Number() ?? 0),
        auto_refill_time = (float)(tournament?["auto_refill_time"]?.Number() ?? 0),
        refill_units = tournament.Count("refill_units"),
        max_refill = tournament.Count("max_refill"),
        start_time = tournament?["start_time"].AnyDate() ?? default,
        end_time = tournament?["end_time"].AnyDate() ?? default,
        user_registration_expiry = tournament?["user_registration_expiry"].AnyDate() ?? default,
        daily_leaderboard_scoring_field = tournament?["daily_leaderboard_scoring_field"]?.GetValue<string>(),
        global_leaderboard_scoring_field = tournament?["global_leaderboard_scoring_field"]?.GetValue<string>(),
        daily_lb_level = tournament.Count("daily_lb_level"),
    };
}

/// <param name="next_update">When it is full again.</param>
public readonly record struct PvpEsportsTournamentUserEnergy(int units, DateTime next_update);

/// <summary>A code for the sign-up.</summary>
/// <param name="extra_data">The code itself: the game shows it.</param>
/// <param name="OTP_expiry">Seconds until another can be had.</param>
public readonly record struct PvpEsportsTournamentOtp(bool otp_sent, string extra_data, int OTP_expiry)
{
    internal static PvpEsportsTournamentOtp Read(JsonNode? code) =>
        new(code.Need("otp_sent").Flag(), code.Need("extra_data").Text(), (int)code.Need("OTP_expiry").Whole());
}

/// <param name="lbRows">None when the board is empty.</param>
public readonly record struct GWPvpEsportsTournamentLB(string lbType, List<GWPvpEsportsTournamentLBRow>? lbRows);

public readonly record struct GWPvpEsportsTournamentLBRow(bool local_user, int rank, long score, string? profile_id, string? displayname, string? country, bool isBot)
{
    internal static GWPvpEsportsTournamentLBRow Read(JsonNode row)
    {
        var read = GWPvpSeasonLB.Read(row, tier: 0);
        return new(read.local_user, read.rank, read.trophy, read.profile_id, read.displayname, read.country, read.isBot);
    }

    /// <summary>Of a knock-out list, which tells less.</summary>
    internal static GWPvpEsportsTournamentLBRow ReadStage(JsonNode row) => new() { rank = row.Count("rank"), score = row.Count("score"), displayname = row["displayname"]?.Text() };
}
