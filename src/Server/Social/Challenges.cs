/*
 * Runs score challenges between two players and keeps finished matches as history. Begin opens a
 * turn session in which the challenger has already played; Reply compares the two scores, writes
 * the history and deletes the session. Report takes in a match that is already finished, without a
 * turn session. Reply and Report write history through Note, and all three notify the other player
 * through Tell and build the caller's reply with Answer. Scores and states are given from the
 * reader's side, so the pairs are turned round between notice and reply.
 */
using Server.Accounts;
using Server.Mail;

namespace Server.Social;

/// <summary>
/// Matches that two play one after the other. The higher score wins; what is finished stands in the history of both.
/// </summary>
internal static class Challenges
{
    /// <summary>
    /// One match makes two rows, each numbered within its own player's history. When an opponent is
    /// removed, the row stays and names nobody. The session is plain text and no reference, because
    /// Reply deletes the session that it names.
    /// </summary>
    public static readonly Module Module = new("challenges",
        """
        create table match_history (
            player text not null references players on delete cascade, number bigint not null, opponent text references players on delete set null, session text not null,
            result text not null, league text not null, score double precision not null, opponent_score double precision not null, is_creator integer not null,
            custom text not null, at bigint not null, primary key (player, number))
        """)
    {
        Routes =
        [
            Routes.Post("session/challenge/{mode}/{id}/new", Begin),
            Routes.Post("session/challenge/{session}/{mode}/{id}/reply", Reply),
            Routes.Post("session/{mode}/{id}/new_completed", Report),
            Routes.Get("profile/{mode}/{id}/history", List),
        ],
    };

    private const string Over = "game_over";
    /// <summary>
    /// Counted for each player. HasPlayed searches the same rows, so a session that has dropped out
    /// of them no longer counts as played.
    /// </summary>
    private const int MostInHistory = 100;
    private const int LongestCustom = 1024;

    private static readonly Dictionary<string, string> Opposite = new()
    {
        ["win"] = "loss",
        ["loss"] = "win",
        ["tie"] = "tie",
    };

    /// <summary>The session is gone, and stands in his history.</summary>
    public static bool HasPlayed(Call call, string session) =>
        call.Db.ExecuteScalar<bool>(
            "select count(*) from match_history where player = @Player and session = @session",
            new { call.Player, session });

    private static JsonObject Begin(Call call)
    {
        var (opponent, score) = (People.Need(call, "oppn:"), Input.Number(call.Field("score"), "The score"));
        var session = TurnSessions.Begin(call, isTurnBased: true);
        // The challenger's score is stored with his membership, where Reply finds it later. The
        // states set here are what lets the opponent reply and keeps the challenger from doing so.
        TurnSessions.AddMember(call, session, call.Player, TurnSessions.Waiting, score);
        TurnSessions.AddMember(
            call, session, opponent == call.Player
                ? throw Refusal.NotFound("opponent")
                : opponent, TurnSessions.Playing);
        Tell(call, opponent, "new_challenge", session, TurnSessions.Playing, TurnSessions.Waiting, new()
        {
            ["score"] = score,
            ["sess_scores"] = Both(0, score),
            ["time_str"] = Output.Date(call.Now),
        });
        return Answer(call, session, TurnSessions.Waiting, TurnSessions.Playing, new()
        {
            ["sess_scores"] = new JsonObject { ["you"] = Points(score), ["oppn"] = Points(0) },
        });
    }

    private static JsonObject Reply(Call call)
    {
        var (session, score) = (TurnSessions.Known(call), Input.Number(call.Field("score"), "The score"));
        var members = TurnSessions.Members(call, session);
        // A session without a second member leaves the opponent null. The call is refused unless
        // it is the caller's turn and the opponent he names is the one in the session.
        var (opponent, _, opponents, _) = members.Find(member => member.Player != call.Player);
        if (members.Find(member => member.Player == call.Player).State != TurnSessions.Playing
            || opponent == null
            || opponent != People.Need(call, "oppn:"))
            throw Refusal.NotFound("open challenge");
        var result = score > opponents ? "win" : score < opponents ? "loss" : "tie";
        Note(call, opponent, session, result, score, opponents, isCreator: false);
        // From here on the session is known through the history alone. Its chat messages go with
        // it, as their table cascades from this one.
        call.Db.Execute("delete from turn_sessions where id = @session", new { session });
        Tell(call, opponent, "challenge_reply", session, Over, Over, new()
        {
            ["result"] = Opposite[result],
            ["score"] = score,
            ["sess_scores"] = Both(opponents, score),
        });
        return Answer(call, session, Over, Over, new()
        {
            ["result"] = result,
            ["score"] = Both(score, opponents),
            ["sess_scores"] = new JsonObject { ["you"] = Points(score), ["oppn"] = Points(opponents) },
        });
    }

    private static JsonObject Report(Call call)
    {
        var (opponent, session, result) = (People.Need(call, "oppn:"), Secrets.NewId(), call.Field("result"));
        // Opposite is indexed with this result further on, so a word outside its keys has to be
        // stopped here.
        if (!Opposite.ContainsKey(result) || opponent == call.Player)
            throw Refusal.Malformed("The result is \"win\", \"loss\" or \"tie\".");
        var score = Input.Number(call.Field("my_score"), "The score");
        // An opponent's score sent as empty or as the word "null" counts as 0.
        var opponents = call.Field("oppn_score") is "null" or "" ? 0 : Input.Number(call.Field("oppn_score"), "The score");
        Note(call, opponent, session, result, score, opponents, isCreator: true);
        Tell(call, opponent, "new_completed_session", session, Over, Over, new()
        {
            ["result"] = Opposite[result],
            ["score"] = Both(opponents, score),
            ["time_str"] = Output.Date(call.Now),
            ["league_id"] = call.Field("league_id"),
        });
        return Answer(call, session, Over, Over, new()
        {
            ["result"] = result,
            ["score"] = Both(score, opponents),
            ["sess_scores"] = Both(score, opponents),
            ["league_id"] = call.Field("league_id"),
            ["start_time"] = Output.Date(call.Now),
            ["start_time_timestamp"] = call.Now,
            ["end_time"] = Output.Date(call.Now),
            ["end_time_timestamp"] = call.Now,
        });
    }

    /// <summary>
    /// The first value belongs to whoever reads the object. After 120 against 100 the caller gets
    /// Both(120, 100), and the notice to his opponent Both(100, 120).
    /// </summary>
    private static JsonObject Both(double you, double opponent) => new() { ["you"] = you, ["oppn"] = opponent };

    private static JsonObject Points(double score) => new() { ["xp"] = 0, ["hp"] = 0, ["rp"] = 0, ["score"] = score };

    private static JsonObject States(string you, string opponent) => new() { ["you"] = you, ["oppn"] = opponent };

    private static JsonObject Answer(Call call, string session, string own, string others, JsonObject reply)
    {
        (reply["sess_id"], reply["states"], reply["custom"]) = (session, States(own, others), Custom(call));
        // A JSON node can have just one parent, so the scores are cloned out of the description
        // before they join the reply.
        reply["your_profile_scores"] = People.Describe(call, call.Player)["profile_scores"]!.DeepClone();
        return reply;
    }

    private static JsonObject Custom(Call call)
    {
        var custom = call.FieldsUnder("custom:", LongestCustom);
        // Called for its check, as the result is dropped: the extras together, written as JSON,
        // are held to the length.
        Input.Text(custom.ToJsonString(), "All extras", LongestCustom);
        return custom;
    }

    private static void Tell(
        Call call, string player, string news, string session, string own, string others, JsonObject told)
    {
        if (call.Field("send_notification") != "1")
            return;
        // The caller's extras go in first, so a value set below replaces an extra of the same
        // name, such as "score" or "from". The told values are cloned because they still belong to
        // their own object.
        var custom = Custom(call);
        foreach (var (name, value) in told)
            custom[name] = value?.DeepClone();
        (custom["from"], custom["sessid"], custom["timestamp"], custom["states"]) =
            (People.DescribeWithLogin(call, call.Player), session, call.Now, States(own, others));
        Notifications.Send(call, player, new() { ["msg"] = news, ["custom"] = custom });
    }

    private static void Note(
        Call call, string opponent, string session, string result, double score, double opponents, bool isCreator)
    {
        // The second row mirrors the first: 120 against 100 gives the caller a win with 120 and
        // 100, and the opponent a loss with 100 and 120. The max yields a row even for an empty
        // history, so the first match gets number 1; at number 101 the delete removes number 1.
        // The extras stay with the caller's row, and the other gets an empty object.
        foreach (var (player, other, ending, own, others, began) in new[]
        {
            (call.Player, opponent, result, score, opponents, isCreator),
            (opponent, call.Player, Opposite[result], opponents, score, !isCreator),
        })
            call.Db.Execute(
                """
                insert into match_history
                    select @player, coalesce(max(number), 0) + 1,
                        @other, @session, @ending, @league, @own, @others, @began, @custom, @Now
                    from match_history where player = @player;
                delete from match_history where player = @player
                    and number <= (select max(number) from match_history where player = @player) - @MostInHistory
                """,
                new
                {
                    player,
                    other,
                    session,
                    ending,
                    league = Input.Text(call.Field("league_id"), "The league", Input.LongestName),
                    own,
                    others,
                    began,
                    custom = player == call.Player ? Custom(call).ToJsonString() : "{}",
                    call.Now,
                    MostInHistory,
                });
    }

    private static JsonObject List(Call call)
    {
        var (start, limit) = (call.Count("start", 0), call.Count("limit", MostInHistory, MostInHistory));
        // One row more than the page is read to learn whether another follows: with a limit of 20,
        // 21 rows mean that the next page starts 20 further on, and the extra row is neither
        // counted nor sent. Unless the order is "desc", the oldest match comes first.
        var rows = call.Db.Query<(
            string? Opponent, string Session, string Result, string League,
            double Score, double Others, bool IsCreator, string Custom, long At)>(
            $"""
            select opponent, session, result, league, score, opponent_score, is_creator, custom, at
            from match_history where player = @Player
            order by number {(call.Field("order") == "desc" ? "desc" : "")} limit @more offset @start
            """,
            new { call.Player, more = limit + 1, start }).ToList();
        return new()
        {
            ["paging"] = rows.Count > limit
                ? new JsonObject { ["next"] = new JsonObject { ["start"] = start + limit } }
                : null,
            ["history"] = new JsonObject
            {
                ["count"] = Math.Min(rows.Count, limit),
                ["data"] = rows.Take(limit).ToList(row => new JsonObject
                {
                    ["sess_id"] = row.Session,
                    ["result"] = row.Result,
                    ["league_id"] = row.League.Length > 0 ? row.League : null,
                    ["score"] = row.Score,
                    ["oppn_score"] = row.Others,
                    ["extra"] = new JsonObject { ["custom"] = JsonNode.Parse(row.Custom) },
                    ["oppn_extra"] = null,
                    ["start_time"] = Output.Date(row.At),
                    ["end_time"] = Output.Date(row.At),
                    ["creator"] = row.IsCreator,
                    ["oppn"] = row.Opponent == null ? null : People.Describe(call, row.Opponent),
                }),
            },
        };
    }
}
