using System.Text.Json.Nodes;
using static Game.Backend.REQ_TYPE;
using Hub = Game.Backend.Events.PvpSeason;

namespace Game.Backend;

/// <summary>A season of play against others. Times are UTC.</summary>
public readonly record struct GWPvpSeason
{
    private const string ScoreTag = "SCORE";

    private static readonly Endpoint Join = new("PvpSeasonJoinRequest", HTTP_POST, "event/join/{0}");
    private static readonly Endpoint FindOpponents = new("PvpSeasonMatchMakingRequest", HTTP_POST, "match/rule/apply/{0}/?event_id={1}");

    public string? season_id { get; init; }

    public string? name { get; init; }

    public string? description { get; init; }

    public DateTime start_time { get; init; }

    public DateTime end_time { get; init; }

    /// <summary>The number of its highest league.</summary>
    public int season_max_tier { get; init; }

    /// <summary>The length of a round.</summary>
    public double advancement_hours { get; init; }

    /// <summary>The sides that everybody may take; none when the season doesn't tell.</summary>
    public int[]? team_id { get; init; }

    /// <summary>Those for subscribers.</summary>
    public int[]? premimum_team_id { get; init; }

    /// <summary>The score that its boards rank by.</summary>
    public string? lb_scoring_field { get; init; }

    /// <summary>"past", "running" or "future".</summary>
    public string? status { get; init; }

    /// <summary>Which rule finds opponents for which rating and winning streak.</summary>
    public List<JsonNode>? matchmaking { get; init; }

    public static GWPvpSeason Read(JsonNode season) => new()
    {
        season_id = season["id"]?.GetValue<string>(),
        name = season["name"]?.GetValue<string>(),
        description = season["description"]?.GetValue<string>(),
        lb_scoring_field = season["lb_scoring_field"]?.GetValue<string>(),
        status = season["status"]?.GetValue<string>(),
        season_max_tier = season.Count("max_tier"),
        advancement_hours = season["advancement_hours"]?.Number() ?? 0,
        start_time = season["start_time"].AnyDate(),
        end_time = season["end_time"].AnyDate(),
        team_id = Numbers(season["attribs"]?["team_id"]),
        premimum_team_id = Numbers(season["attribs"]?["premium_team_id"]),
        matchmaking = season["attribs"]?["matchmaking"] is { } rules ? [.. rules.Elements()] : null,
    };

    /// <summary>Somebody who is in it already counts as joined too.</summary>
    public void JoinSeason(GWUser user, string? tag)
    {
        const int alreadyAdded = 2800016;
        GWLeague.CheckIdentity(user);
        var id = season_id!;
        new BaseRequest(Join, tag, id) { Body = new JsonObject() }.Execute(
            _ => Hub.OnSeasonJoined.Raise(true, id, tag),
            (error, _) =>
            {
                if (error is { err_code: alreadyAdded, err_str: "ERR_ALREADY_ADDED" })
                    Hub.OnSeasonJoined.Raise(true, id, tag);
                else
                    Hub.OnSeasonJoinFailed.Raise(error, default, default, 0);
            });
    }

    /// <param name="lbId">The score whose new total is told.</param>
    /// <param name="data">A JSON object of changes.</param>
    public static void UpdateScore(string lbId, string data, GWUser user) =>
        user.Writes.Add(new(WriteKind.SeasonScores, JsonNode.Parse(data)!.AsObject(), ScoreTag, lbId));

    /// <param name="mmID">The rule.</param>
    /// <param name="page">So many answers he has had before, for the same match.</param>
    public void MatchMaking(GWUser user, string mmID, int page, string? tag) => user.Writes.Ask(
        new(FindOpponents, tag, mmID, season_id!) { Body = new JsonObject { ["page"] = page } },
        data => Hub.OnSeasonMMRetrieved.Raise([.. data.Elements().Select(opponent => GWPvpSeasonMatchMaking.Read(opponent, tag))], tag),
        Hub.OnSeasonMMFailed.Raise);

    public static void FetchHOF(string seasonId, GWUser user, string? tag) => GWManager.FetchHOF(seasonId, user, tag);

    public static void FetchAllHOF(string seasonId, GWUser user, int limit, int lbLimit, string? tag) => GWManager.FetchAllHOF(seasonId, user, limit, lbLimit, tag);

    private static int[]? Numbers(JsonNode? list) => list is JsonArray numbers ? [.. numbers.Select(static number => (int)number.Whole())] : null;
}
