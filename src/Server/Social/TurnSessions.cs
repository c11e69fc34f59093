/*
 * Keeps sessions, their attributes, members and scores in two tables, and answers the requests
 * that create, play, change, join, leave and close them. Most handlers on an existing session go
 * through Known first; Join asks only that the session exists, and Close asks Challenges before it
 * asks for membership. Begin must run before AddMember, because a member's row refers to its
 * session. MoveTurn is the step that hands the turn on, for Act, SwitchTurn and Leave alike. News
 * reaches the other members through Tell, or from Close directly.
 */
using Server.Accounts;
using Server.Mail;

namespace Server.Social;

/// <summary>
/// Matches that several play in turns. Who is a member acts; the turn goes round in the order in which they joined.
/// </summary>
internal static class TurnSessions
{
    /// <summary>
    /// Of the path, this class reads only the session part. Farewell takes the caller out of each
    /// of his sessions through Leave: the cascade from players would only drop his member rows,
    /// without passing the turn on or deleting a session that is left empty.
    /// </summary>
    public static readonly Module Module = new("turn sessions",
        """
        create table turn_sessions (id text primary key, is_turn_based integer not null, league text, attributes text not null, started bigint not null);
        create table turn_members (
            session text not null references turn_sessions on delete cascade, player text not null references players on delete cascade, number bigint not null,
            state text not null, score double precision not null default 0, round double precision not null default 0, primary key (session, player));
        create index turns_of_player on turn_members (player)
        """)
    {
        Routes =
        [
            Routes.Post("session/{mode}/{id}/new", Create),
            Routes.Post("session/{session}/{mode}/{id}/action", Act),
            Routes.Post("session/{session}/{mode}/{id}/delete", static call => Close(call, call.Part("session"))),
            Routes.Post("session/{session}/{mode}/{id}/update", Update),
            Routes.Post("session/{session}/{mode}/{id}/join", Join),
            Routes.Post("session/{session}/{mode}/{id}/leave", static call => Leave(call, Known(call))),
            Routes.Post("session/{session}/{mode}/{id}/switch_turn", SwitchTurn),
            Routes.Post("session/{mode}/{id}/bulk_delete", CloseSeveral),
        ],
        Farewell = static call => call.Db.Query<string>(
            "select session from turn_members where player = @Player",
            new { call.Player }).ToList().ForEach(session => Leave(call, session)),
    };

    /// <summary>
    /// MoveTurn swaps these two states. A member in any other state keeps it, unless the turn goes
    /// to him.
    /// </summary>
    public const string Playing = "play";
    public const string Waiting = "waiting";

    private const int MostMembers = 30;
    /// <summary>
    /// Bounds both the rows of a caller who adds himself and the ids that CloseSeveral takes from
    /// one request.
    /// </summary>
    private const int MostPerPlayer = 100;
    private const int LongestAttributes = 4096;

    /// <summary>The session of the path, if the caller is a member.</summary>
    public static string Known(Call call) => Known(call, call.Part("session"));

    /// <summary>
    /// Inserts the session without members, so Known refuses everybody until AddMember has run. The
    /// league and the attributes come from the fields of the call.
    /// </summary>
    public static string Begin(Call call, bool isTurnBased)
    {
        var id = Secrets.NewId();
        call.Db.Execute(
            "insert into turn_sessions values (@id, @isTurnBased, @league, @attributes, @Now)",
            new
            {
                id,
                isTurnBased,
                league = Input.Text(call.Field("league_id"), "The league", Input.LongestName),
                attributes = Attributes(call, []),
                call.Now,
            });
        return id;
    }

    /// <summary>
    /// The session must exist already. Adding a member a second time changes nothing: his number,
    /// state and scores stay as they are.
    /// </summary>
    public static void AddMember(Call call, string session, string player, string state, double score = 0)
    {
        // The new number is one above the highest in the session, or 1 in an empty one, so whoever
        // leaves and comes back is last in the round. The score given is also the first round's
        // score.
        call.Db.Execute(
            "insert into turn_members select @session, @player, coalesce(max(number), 0) + 1, @state, @score, @score "
            + "from turn_members where session = @session on conflict do nothing",
            new { session, player, state, score });
        // Counted after the insert: the 30th member passes and a 31st is refused, while somebody
        // who is in a full session already may join again.
        if (call.Db.ExecuteScalar<long>(
                "select count(*) from turn_members where session = @session", new { session }) > MostMembers)
            throw Refusal.TooLarge($"A session has at most {MostMembers} members.");
        // Only a caller who adds himself is held to the limit here, not a player whom somebody
        // else adds.
        if (player == call.Player)
            call.LimitRows("turn_members", MostPerPlayer);
    }

    /// <summary>
    /// Sorted by number, which both the round of turns in MoveTurn and the creator in Describe rely
    /// on.
    /// </summary>
    public static List<(string Player, string State, double Score, double Round)> Members(Call call, string session) =>
        [.. call.Db.Query<(string, string, double, double)>(
            "select player, state, score, round from turn_members where session = @session order by number",
            new { session })];

    /// <summary>
    /// The primary key allows one row for each session and player, so the count is 0 or 1 and reads
    /// as a bool. An unknown session and one of which the caller isn't a member get the same
    /// refusal.
    /// </summary>
    private static string Known(Call call, string session) =>
        call.Db.ExecuteScalar<bool>(
            "select count(*) from turn_members where session = @session and player = @Player",
            new { session, call.Player })
            ? session
            : throw Refusal.NotFound("session");

    /// <summary>
    /// Merges the fields sent into what is held and gives back the JSON text to store. With a and b
    /// held and only b sent, a stays and b is replaced. The held object itself is changed.
    /// </summary>
    private static string Attributes(Call call, JsonObject held)
    {
        // A JsonNode can have only one parent, hence the copy.
        foreach (var (name, value) in call.FieldsUnder("attrib:", LongestAttributes))
            held[name] = value!.DeepClone();
        // The limit holds for the merged text too, so many small updates can't add up to more than
        // one large one.
        return Input.Text(held.ToJsonString(), "All attributes", LongestAttributes);
    }

    private static JsonObject Create(Call call)
    {
        var session = Begin(call, call.Field("turn_based") == "1");
        AddMember(call, session, call.Player, Playing);
        return Describe(call, session);
    }

    /// <summary>
    /// Expects an existing session, since QuerySingle throws without a row. Callers add their
    /// member first, so that he is in the reply.
    /// </summary>
    private static JsonObject Describe(Call call, string session)
    {
        var (isTurnBased, league, attributes, started) = call.Db.QuerySingle<(bool, string, string, long)>(
            "select is_turn_based, league, attributes, started from turn_sessions where id = @session",
            new { session });
        // Each person is described once here and then used in three lists below, which is why
        // those copy his nodes instead of placing them directly.
        var members = Members(call, session).ConvertAll(
            member => (Person: People.Describe(call, member.Player), member));
        return new()
        {
            ["session"] = new JsonObject
            {
                ["sess_id"] = session,
                ["has_rounds"] = true,
                ["is_turn_based"] = isTurnBased,
                ["league_id"] = league,
                ["attribs"] = JsonNode.Parse(attributes),
                ["start_time"] = Output.Date(started),
                ["start_time_timestamp"] = started,
                ["end_time"] = null,
                ["end_time_timestamp"] = null,
                ["users"] = members.ToList(static entry =>
                {
                    // The copy gets the profile's scores under a second name, and the member's
                    // state in this session.
                    var user = entry.Person.DeepClone();
                    (user["scores"], user["state"]) = (user["profile_scores"]!.DeepClone(), entry.member.State);
                    return user;
                }),
                ["session_scores"] = members.ToList(static entry => new JsonObject
                {
                    ["user"] = Identity(entry.Person),
                    ["score"] = entry.member.Score,
                }),
                ["round_scores"] = members.ToList(entry => new JsonObject
                {
                    ["user"] = new JsonObject
                    {
                        ["attribs"] = Identity(entry.Person),
                        ["creator"] = entry == members[0],
                    },
                    ["score"] = entry.member.Round,
                }),
            },
        };
    }

    /// <summary>
    /// Cuts a described person down to the two keys that identify him; a key he lacks is left out.
    /// </summary>
    private static JsonObject Identity(JsonObject person) =>
        new(
            person.Where(static member => member.Key is "deviceid" or "fbid").Select(
                static member => KeyValuePair.Create(member.Key, member.Value?.DeepClone())));

    private static JsonObject Act(Call call)
    {
        var session = Known(call);
        // A missing or empty score counts as 0, so an action without one leaves the total alone
        // but sets the round to 0.
        var score = call.Field("score") is { Length: > 0 } text ? Input.Number(text, "The score") : 0;
        // The total grows while the round holds only the latest score: after 10 and then 5, score
        // is 15 and round is 5.
        call.Db.Execute(
            "update turn_members set score = score + @score, round = @score "
            + "where session = @session and player = @Player",
            new { score, session, call.Player });
        var next = call.Field("switch_turn") == "1" ? MoveTurn(call, session, null) : null;
        // Sent after the turn has moved, so the news can name the next player; without a switch it
        // carries null. The node is copied because the reply needs it as well.
        if (call.Field("send_notification") == "1")
            Tell(call, session, "user_action", new()
            {
                ["next_turn"] = next?.DeepClone(),
                ["action"] = new JsonObject
                {
                    ["action"] = Input.Text(call.Field("action"), "The action", Input.LongestName),
                    ["params"] = new JsonObject
                    {
                        ["extra"] = new JsonObject { ["custom"] = call.FieldsUnder("custom:", LongestAttributes) },
                    },
                },
            });
        return new() { ["next_turn"] = next };
    }

    /// <param name="next">Without one, whoever joined after the caller.</param>
    private static JsonObject MoveTurn(Call call, string session, string? next)
    {
        // The caller must be a member, as his place decides who is next when no name is given.
        // Callers of this method check that first.
        var members = Members(call, session).ConvertAll(static member => member.Player);
        // With members A, B and C, the caller C has index 2, and (2 + 1) % 3 = 0 leads back to A.
        // A lone member gets the turn himself.
        next ??= members[(members.IndexOf(call.Player) + 1) % members.Count];
        if (!members.Contains(next))
            throw Refusal.NotFound("member");
        // The next player is tested first, so he ends up playing even if he was already. Whoever
        // else was playing now waits, which leaves one player at turn.
        call.Db.Execute(
            "update turn_members set state = "
            + "case when player = @next then @Playing when state = @Playing then @Waiting else state end "
            + "where session = @session",
            new { next, Playing, Waiting, session });
        return People.Describe(call, next);
    }

    /// <summary>
    /// Membership is checked before the named player is looked up; MoveTurn then refuses one who
    /// isn't in the session.
    /// </summary>
    private static JsonObject SwitchTurn(Call call) =>
        new()
        {
            ["next"] = MoveTurn(
                call, Known(call), call.Field("next:id").Length > 0 ? People.Need(call, "next:") : null),
        };

    private static JsonNode? Update(Call call)
    {
        var session = Known(call);
        // Read first because Attributes merges into the held object; writing only the new fields
        // would lose the others.
        var held = JsonNode.Parse(
            call.Db.ExecuteScalar<string>(
                "select attributes from turn_sessions where id = @session", new { session })!)!.AsObject();
        call.Db.Execute(
            "update turn_sessions set attributes = @text where id = @session",
            new { text = Attributes(call, held), session });
        return null;
    }

    // The id can't be guessed: whoever has it was told by a member.
    private static JsonObject Join(Call call)
    {
        var session = call.Part("session");
        if (!call.Db.ExecuteScalar<bool>("select count(*) from turn_sessions where id = @session", new { session }))
            throw Refusal.NotFound("session");
        // A newcomer waits, so joining doesn't disturb whose turn it is.
        AddMember(call, session, call.Player, Waiting);
        Tell(call, session, "session_joined", new() { ["user"] = People.DescribeWithLogin(call, call.Player) });
        return Describe(call, session);
    }

    private static JsonNode? Leave(Call call, string session)
    {
        // The turn is passed on before the row is deleted, because MoveTurn needs the caller's
        // place in the order. A lone member has nobody to pass it to.
        if (Members(call, session) is { Count: > 1 } members
            && members.Find(member => member.Player == call.Player).State == Playing)
            MoveTurn(call, session, null);
        // The second statement depends on the first: only once the caller's row is gone can the
        // session prove empty and go too.
        call.Db.Execute(
            """
            delete from turn_members where session = @session and player = @Player;
            delete from turn_sessions where id = @session
                and not exists (select 1 from turn_members where session = @session)
            """,
            new { session, call.Player });
        // The caller is out of the list by now, and if he was the last, nobody is told.
        Tell(call, session, "session_left", new() { ["user"] = People.DescribeWithLogin(call, call.Player) });
        return null;
    }

    private static JsonNode? Close(Call call, string session)
    {
        // An answered challenge has ended by itself, and each of the two closes it in his own list.
        if (Challenges.HasPlayed(call, session))
            return null;
        // Known throws before anything is sent or deleted. Any member may close, and the others
        // are told while their rows still exist.
        foreach (var (player, _, _, _) in Members(call, Known(call, session)).Where(member => member.Player != call.Player))
            Notifications.Send(call, player, new()
            {
                ["msg"] = "session_closed",
                ["event"] = new JsonObject
                {
                    ["event"] = new JsonObject
                    {
                        ["sessid"] = session,
                        ["by_user"] = People.Describe(call, call.Player),
                        ["time"] = call.Now,
                        ["time_str"] = Output.Date(call.Now),
                    },
                },
            });
        // The member rows go with it by the cascade.
        call.Db.Execute("delete from turn_sessions where id = @session", new { session });
        return null;
    }

    private static JsonObject CloseSeveral(Call call)
    {
        var failed = new JsonArray();
        var sessions = call.JsonField("sessions").List("The sessions").Select(static id => id.Text("An id"));
        // Without Distinct, an id given twice would be closed once and then reported as not found.
        // Ids beyond the first 100 different ones are left alone.
        foreach (var id in sessions.Distinct().Take(MostPerPlayer))
            try
            {
                // A refusal is noted for its own id and the loop goes on; any other exception ends
                // the request.
                Close(call, id);
            }
            catch (Refusal refusal)
            {
                failed.Add(new JsonObject
                {
                    ["sess_id"] = id,
                    ["error"] = new JsonObject
                    {
                        ["code"] = refusal.Code,
                        ["message"] = refusal.Message,
                        ["code_str"] = refusal.Name,
                    },
                });
            }
        return new() { ["failed_requests"] = failed };
    }

    /// <summary>
    /// Adds the session and the sender to the news object it is given. The caller himself gets
    /// nothing.
    /// </summary>
    private static void Tell(Call call, string session, string news, JsonObject custom)
    {
        (custom["sessid"], custom["from"]) = (session, People.DescribeWithLogin(call, call.Player));
        // One copy for each recipient, as the same node can't hang in several messages.
        foreach (var (player, _, _, _) in Members(call, session).Where(member => member.Player != call.Player))
            Notifications.Send(call, player, new() { ["msg"] = news, ["custom"] = custom.DeepClone() });
    }
}
