/*
 * Keeps friendships and friend requests, and finds other players by score or profile. Ask stores a
 * request and notifies the player; Reply deletes it and, if accepted, writes the friendship in
 * both directions, so that Are and Of need to look at one alone. The opponent routes go through
 * Near, which picks players whose score lies within a tolerance of the caller's. The names that
 * can be searched or compared are the keys of Texts and Numbers, whose values are pieces of SQL.
 */
using Server.Accounts;
using Server.Mail;

namespace Server.Social;

/// <summary>Friends, the requests by which players become friends, and opponents who are about as good.</summary>
internal static class Friends
{
    /// <summary>
    /// Being unique on sender and player lets a repeated request renew the old row. It holds for
    /// one direction, so two players can have open requests to each other.
    /// </summary>
    public static readonly Module Module = new("friends",
        """
        create table friends (player text not null references players on delete cascade, friend text not null references players on delete cascade, primary key (player, friend));
        create table friend_requests (
            id text primary key, sender text not null references players on delete cascade, player text not null references players on delete cascade,
            expires bigint not null, unique (sender, player));
        create table social_tokens (player text primary key references players on delete cascade, token_hash text not null, expires bigint not null)
        """)
    {
        Routes =
        [
            Routes.Post("social/graph/{mode}/{id}/token", KeepToken),
            Routes.Get("social/graph/{mode}/{id}", List),
            Routes.Post("social/graph/{mode}/{id}/friend_requests", Ask),
            Routes.Get("social/graph/{mode}/{id}/friend_requests", ListRequests),
            Routes.Post("social/graph/{mode}/{id}/friend_requests/reply", Reply),
            Routes.Post("social/graph/{mode}/{id}/friend_requests/unfriend", Unfriend),
            Routes.Get("lobby/{mode}/{id}", FindOpponents),
            Routes.Get("lobby/{mode}/{id}/random", DrawOpponents),
            Routes.Post("profile/search", SearchProfiles),
        ],
    };

    private const int SecondsToAnswer = 30 * 86400;
    private const int MostAtOnce = 50;
    private const int MostFriends = 500;

    /// <summary>
    /// Takes players.id from the query around it, so that query has to read from players. The same
    /// goes for Name and ScoreOf.
    /// </summary>
    private const string Country = "(select value from attributes where player = players.id and name = 'country')";
    private const string Name = "(select value from attributes where player = players.id and name = 'displayname')";

    private static readonly Dictionary<string, string> Texts = new() { ["displayname"] = Name, ["country"] = Country };
    /// <summary>
    /// Maps a name to SQL, for example "xp" to the score stored as 'XP', or 0 when the player has
    /// none. ScoreOf puts the name into the SQL as it is, so it must be given fixed names such as
    /// these three.
    /// </summary>
    private static readonly Dictionary<string, string> Numbers =
        new[] { "level", "rp", "xp" }.ToDictionary(static name => name, ScoreOf);

    public static bool Are(Call call, string other) =>
        call.Db.ExecuteScalar<bool>(
            "select count(*) from friends where player = @Player and friend = @other", new { call.Player, other });

    public static IEnumerable<string> Of(Call call) =>
        call.Db.Query<string>("select friend from friends where player = @Player order by friend", new { call.Player });

    private static string ScoreOf(string name) =>
        $"coalesce((select value from scores where player = players.id and name = '{name.ToUpperInvariant()}'), 0)";

    // The token opens an account at another service, so it isn't kept itself.
    private static JsonNode? KeepToken(Call call)
    {
        call.Db.Execute(
            "insert into social_tokens values (@Player, @hash, @expires) "
            + "on conflict (player) do update set token_hash = @hash, expires = @expires",
            new { call.Player, hash = Secrets.Hash(call.Field("token")), expires = call.Count("expires", 0) });
        return null;
    }

    private static JsonObject List(Call call)
    {
        // Asking for unregistered friends gives an empty list, since each friend is a row in
        // players. Of sorts by friend, which gives the pages a fixed order.
        var all = call.Field("show") == "unregistered"
            ? []
            : Of(call).Skip(call.Count("start", 0)).Take(call.Count("limit", MostAtOnce, MostAtOnce));
        return new() { ["friends"] = all.ToList().ToList(friend => DescribeFriend(call, friend)) };
    }

    private static JsonObject DescribeFriend(Call call, string friend)
    {
        var person = People.DescribeWithLogin(call, friend);
        person["attribs"] = new JsonObject { ["displayname"] = (string?)person["displayname"] };
        person["status"] = "registered";
        person["picture"] = new JsonObject { ["data"] = new JsonObject { ["url"] = null } };
        return person;
    }

    private static JsonObject Ask(Call call)
    {
        // OfType drops the nulls that Find leaves, so an unknown player is passed over. The limit
        // of 50 applies to the entries as sent, before unknown, repeated and own ones fall out.
        // Those who are friends already get no request below but still count in "found".
        var found = call.JsonField("friends").List("The friends").Take(MostAtOnce)
            .Select(
                entry => People.Find(
                    call, entry.Object("A friend")["mode"].Text("The mode"), entry!["id"].Text("The id")))
            .OfType<string>().Distinct().Where(player => player != call.Player).ToList();
        foreach (var player in found.Where(player => !Are(call, player)))
        {
            call.Db.Execute(
                "insert into friend_requests values (@id, @sender, @player, @expires) "
                + "on conflict (sender, player) do update set expires = @expires",
                new { id = Secrets.NewId(), sender = call.Player, player, expires = call.Now + SecondsToAnswer });
            // On a conflict the old row keeps its id and just the expiry moves, so the id made
            // above may not be the stored one. It is read back because Reply looks the request up
            // by it.
            var id = call.Db.ExecuteScalar<string>(
                "select id from friend_requests where sender = @sender and player = @player",
                new { sender = call.Player, player });
            Notifications.Send(call, player, new()
            {
                ["msg"] = "friend_request",
                ["custom"] = new JsonObject { ["req_id"] = id, ["from"] = People.Describe(call, call.Player) },
            });
        }
        call.LimitOpen("friend_requests", "sender", MostFriends);
        return new() { ["found"] = found.Count };
    }

    private static JsonObject ListRequests(Call call)
    {
        var rows = call.Db.Query<(string Id, string Sender, long Expires)>(
            "select id, sender, expires from friend_requests "
            + "where player = @Player and expires > @Now order by expires limit @MostAtOnce",
            new { call.Player, call.Now, MostAtOnce }).ToList();
        return new()
        {
            ["count"] = rows.Count,
            ["requests"] = rows.ToList(row => new JsonObject
            {
                ["id"] = row.Id,
                ["expiry"] = Output.Date(row.Expires),
                ["sender"] = People.Describe(call, row.Sender),
            }),
        };
    }

    private static JsonNode? Reply(Call call)
    {
        var id = call.Field("req_id");
        var sender = call.Db.ExecuteScalar<string?>(
            "select sender from friend_requests where id = @id and player = @Player and expires > @Now",
            new { id, call.Player, call.Now });
        // The request must be for the caller, still open, and from the friend he names; each
        // failure gives the same refusal.
        if (sender == null || sender != People.Find(call, call.Field("friend:mode"), call.Field("friend:id")))
            throw Refusal.NotFound("request");
        // Either answer uses the request up, and anything but "accept" declines.
        call.Db.Execute("delete from friend_requests where id = @id", new { id });
        if (call.Field("reply") != "accept")
            return null;
        call.Db.Execute(
            "insert into friends values (@Player, @sender), (@sender, @Player) on conflict do nothing",
            new { call.Player, sender });
        // Counted after the insert: 500 friends pass, and 501 raise the refusal.
        if (Of(call).Count() > MostFriends)
            throw Refusal.TooLarge($"A player has at most {MostFriends} friends.");
        return null;
    }

    /// <summary>
    /// Removes both directions at once. The number of deleted rows tells whether there was a
    /// friendship.
    /// </summary>
    private static JsonNode? Unfriend(Call call) =>
        call.Db.Execute(
            "delete from friends where (player = @Player and friend = @friend) or (player = @friend "
            + "and friend = @Player)",
            new { call.Player, friend = People.Need(call, "friend:") }) > 0
        ? null
        : throw Refusal.NotFound("friend");

    private static JsonObject FindOpponents(Call call)
    {
        var near = Near(call, "delta", "1 = 1", new(), "id");
        var friends = Near(call, "delta", "id in (select friend from friends where player = @Player)", new(), "id");
        return new()
        {
            ["all"] = new JsonObject
            {
                ["data"] = near.ToList().ToList(player => People.DescribeWithLogin(call, player)),
            },
            ["friends"] = new JsonObject { ["data"] = friends.ToList().ToList(player => DescribeFriend(call, player)) },
        };
    }

    private static JsonObject DrawOpponents(Call call)
    {
        var condition = call.Field("exclude_friends") == "1"
            ? "id not in (select friend from friends where player = @Player)"
            : "1 = 1";
        if (call.Field("online_only") == "1")
            condition += " and id in (select player from sessions)";
        // Each filter field that isn't empty becomes a term like "level=5", which Conditions turns
        // into SQL and its parameters.
        var (further, values) = Search.Conditions(
            Texts.Keys.Concat(Numbers.Keys).Where(name => call.Field(name).Length > 0).Select(
                name => $"{name}={call.Field(name)}"),
            Texts,
            Numbers);
        // The second tolerance is tried when the first finds nobody. At level 20, with a delta of
        // 5 and an epsilon of 50, the draw is from levels 15 to 25, and if that is empty from
        // those up to 70.
        var drawn = Near(call, "delta", $"{condition} and {further}", values, "random()").ToList();
        if (drawn.Count == 0)
            drawn = [.. Near(call, "epsilon", $"{condition} and {further}", values, "random()")];
        return new()
        {
            ["random"] = new JsonObject { ["data"] = drawn.ToList(player => People.DescribeWithLogin(call, player)) },
        };
    }

    private static IEnumerable<string> Near(
        Call call, string tolerance, string condition, DynamicParameters values, string order)
    {
        // The field picks a piece of SQL from Numbers, and a name that isn't there is refused, so
        // the caller's own text doesn't enter the query.
        var score = Numbers.GetValueOrDefault(call.Field("compare")) ?? throw Refusal.Malformed(
            "Players are compared by level, rp or xp.");
        values.AddDynamicParams(new
        {
            call.Player,
            within = Input.Number(call.Field(tolerance), tolerance),
            limit = call.Count("limit", 10, MostAtOnce),
            start = call.Count("start", 0),
            own = call.Db.ExecuteScalar<double>($"select {score} from players where id = @Player", new { call.Player }),
        });
        return call.Db.Query<string>(
            $"select id from players where id <> @Player and banned = 0 and abs({score} - @own) <= @within "
            + $"and {condition} order by {order} limit @limit offset @start",
            values);
    }

    private static JsonObject SearchProfiles(Call call)
    {
        var (condition, values) = Search.Conditions(call.FieldsNamed("query"), Texts, Numbers);
        // Conditions hands back parameters along with its SQL, and the limit has to join them for
        // the query below.
        values.Add("MostAtOnce", MostAtOnce);
        var found = call.Db.Query<string>(
            $"select id from players where {condition} order by id limit @MostAtOnce", values).ToList();
        return new() { ["count"] = found.Count, ["profiles"] = found.ToList(player => People.Describe(call, player)) };
    }
}
