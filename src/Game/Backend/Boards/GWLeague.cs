/*
 * Models a timed event and lets a user or a group join it. GWLeague.Read builds the event from the
 * server's JSON; a JoinLeague overload then checks the user's identity, builds its request and
 * passes it to Send. Send raises the outcome as an event, with the segment parsed by
 * GWLeagueSegmentInfo when the reply holds one.
 */
using System.Text.Json.Nodes;
using Game.Backend.Groups;

namespace Game.Backend;

/// <summary>A named section of an event's settings.</summary>
public readonly record struct GWLeagueConfig(string config_type, List<JsonNode> config_data);

/// <summary>A timed event as the server tells of it. Times are UTC.</summary>
public readonly record struct GWLeague
{
    /// <summary>
    /// Fills the {0} in the path of both join endpoints, so it must be set before JoinLeague is
    /// called.
    /// </summary>
    public string league_id { get; init; }

    public string name { get; init; }

    public string description { get; init; }

    public DateTime start_time { get; init; }

    /// <summary>The score that its board ranks by.</summary>
    public string lb_scoring_field { get; init; }

    public string status { get; init; }

    public string? entry_rewards { get; init; }

    public DateTime end_time { get; init; }

    /// <summary>
    /// Still a node of the reply's tree, so it has to be cloned before it can be added to another
    /// JSON object.
    /// </summary>
    public JsonNode? event_rewards { get; init; }

    public List<GWLeagueConfig> configs { get; init; }

    /// <summary>
    /// Fields read through Need are required, while the rewards are null when absent. The config
    /// sections are looked for under "attribs" first, and on the league itself when there is no
    /// "attribs".
    /// </summary>
    public static GWLeague Read(JsonNode league) => new()
    {
        league_id = league.Need("id").GetValue<string>(),
        name = league.Need("name").GetValue<string>(),
        description = league.Need("description").GetValue<string>(),
        lb_scoring_field = league.Need("lb_scoring_field").GetValue<string>(),
        status = league.Need("status").GetValue<string>(),
        entry_rewards = league["entry_rewards"]?.GetValue<string>(),
        event_rewards = league["league_rewards"],
        start_time = league["start_time"].AnyDate(),
        end_time = league["end_time"].AnyDate(),
        configs =
        [
            .. (league["attribs"] ?? league)["config"].Elements()
                .Select(static section => new GWLeagueConfig(section.Need("config_type").Text(), [.. section.Need("config_data").Elements()])),
        ],
    };

    /// <summary>Takes part alone.</summary>
    public void JoinLeague(GWUser user, string? tag)
    {
        // Throws before a request exists, so a user without mode or id reaches the caller as an
        // exception and raises no failure event.
        CheckIdentity(user);
        Send(new BaseRequest(GWManager.JoinEvent, tag, league_id).AddField("check_eligibility", "false"));
    }

    /// <summary>Takes part for his clan or faction.</summary>
    public void JoinLeague(GWUserGroup group, GWUser caller, string? tag)
    {
        CheckIdentity(caller);
        // A group that matches neither clan type is sent as a faction, so a new kind of group
        // needs its own arm here.
        var kind = group switch
        {
            GWClanZ => "groups:clanz",
            GWClan => GWLeagueSegmentInfo.Clan,
            _ => "groups:faction",
        };
        Send(new BaseRequest(GWManager.JoinEventWithGroup, tag, league_id)
            .AddField("mode", kind)
            .AddField("id", group.IdToString())
            .AddField("caller", new JsonObject { ["mode"] = caller.mode, ["id"] = caller.id }.ToJsonString()));
    }

    internal static void CheckIdentity(GWUser user)
    {
        if (user.mode.Length == 0)
            throw new ArgumentException("user mode cannot be empty");
        if (user.id.Length == 0)
            throw new ArgumentException("user id cannot be empty");
    }

    private void Send(BaseRequest request)
    {
        // A lambda inside a struct can't capture this, so it gets a copy, which also goes out with
        // the event.
        var joined = this;
        request.Execute(
            data => Events.Leagues.OnLeagueJoined.Raise(joined, data?["segment"] is { } segment ? GWLeagueSegmentInfo.Read(segment) : null, request.TAG),
            Events.Leagues.OnLeagueJoinFailed.Raise);
    }
}

/// <summary>The group of players into which somebody came when he joined.</summary>
/// <param name="members">Users or clans; others are none, but counted.</param>
public sealed record GWLeagueSegmentInfo(
    Guid segment_id, string event_id, string segment_hint, bool is_full, DateTime created_at, List<object?> members)
{
    /// <summary>
    /// Serves both ways: as the mode sent when a clan joins, and as the member_type that marks
    /// clans in a segment.
    /// </summary>
    internal const string Clan = "groups:clan";

    /// <summary>
    /// The member_type stands once on the segment and holds for all its members. A malformed
    /// segment_id or a created_at without a date throws here.
    /// </summary>
    internal static GWLeagueSegmentInfo Read(JsonNode segment) => new(
        Guid.Parse(segment.Need("segment_id").Text()), segment.Need("evt_id").Text(), segment.Need("segment_hint").Text(), segment.Need("is_full").Flag(),
        segment.Need("created_at").Date()!.Value,
        [.. segment.Need("members").Elements().Select(member => Read(member, segment["member_type"].Text()))]);

    /// <summary>
    /// Gives null for an unknown kind, which keeps its place in the list, so that members.Count
    /// still matches the reply. Users of the list must check for null.
    /// </summary>
    private static object? Read(JsonNode member, string kind)
    {
        if (kind == Clan)
        {
            var clan = new GWClan();
            clan.update(member);
            return clan;
        }
        if (kind != "user")
            return null;
        var user = new GWUser();
        user.update_attribs(member);
        return user;
    }
}
