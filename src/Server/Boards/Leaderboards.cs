using System.Globalization;

namespace Server.Boards;

/// <summary>Boards of one kind, which belong to a module.</summary>
/// <param name="Prefix">What the names of their scores begin with. A player's changes of such a score go to a board.</param>
/// <param name="Find">The board of an event or a season; none when that id isn't of this kind.</param>
/// <param name="Change">Never refuses: it ignores what is closed, and keeps the rest within bounds.</param>
/// <param name="Open">The caller's scores that count now, and on which board each of them does.</param>
internal sealed record BoardKind(
    string Prefix,
    Func<Call, string, Board?> Find,
    Action<Call, string, Func<double, double>> Change,
    Func<Call, IEnumerable<(string Score, string Board)>> Open)
{
    public static IEnumerable<BoardKind> All => Modules.All.Select(static module => module.Boards).OfType<BoardKind>();

    /// <summary>The caller's, on all boards that are open.</summary>
    public static IEnumerable<(string Name, double Score)> ScoresOf(Call call) =>
        from kind in All
        from open in kind.Open(call)
        let score = Standings.Score(call, open.Board)
        where score != null
        select (open.Score, (double)score);

    public static BoardKind? OfScore(string name) =>
        All.FirstOrDefault(kind => name.StartsWith(kind.Prefix, StringComparison.Ordinal));
}

/// <summary>Shows a board page by page. Of a player others learn his name, his country and his score.</summary>
internal static class Leaderboards
{
    public static readonly Module Module = new("leaderboards")
    {
        Routes =
        [
            Route.Get(Route.Game + "leaderboard/display/overall", Show),
            Route.Get(Route.V1 + "leaderboards", ShowAll),
            Route.Get(Route.V1 + "leaderboards/user/{mode}/{id}/{board}/entry", ShowOwn),
        ],
    };

    private const int MostRows = 100;
    private const int UsualRows = 20;

    /// <summary>Of the rows around the caller, those ahead of him.</summary>
    private const double ShareAhead = 0.3;

    public static Board Find(Call call, string id) =>
        BoardKind.All.Select(kind => kind.Find(call, id)).FirstOrDefault(static board => board != null)
            ?? throw Refusal.NotFound("board");

    private static JsonObject Show(Call call)
    {
        var board = Find(call, call.Field("event_id") is { Length: > 0 } id ? id : call.Field("lb_id"));
        var (total, own) = (Standings.Total(call, board), Standings.Own(call, board));
        var count = board.IsWhole ? (int)total : Limit(call);
        var first = board.IsWhole
            ? 1
            : First(call) ?? Math.Clamp(own.Rank - (long)(count * ShareAhead), 1, Math.Max(1, total - count + 1));
        var reply = new JsonObject
        {
            ["local"] = new JsonObject { ["rank"] = own.Rank, ["score"] = own.Score },
            ["overall"] = Describe(call, Standings.Rows(call, board, first, count), first),
            ["total_entries"] = total,
        };
        if (board.Group != null)
            reply["group"] = board.Group;
        return reply;
    }

    public static JsonArray Describe(Call call, List<Standing> rows, long first)
    {
        var described = rows.Select((row, index) => new JsonObject
        {
            ["rank"] = first + index,
            ["score"] = row.Score,
            ["profile_id"] = row.Id == call.Player ? row.Id : "",
            ["attrib"] = DescribePerson(row),
        });
        return new([.. described]);
    }

    private static JsonObject DescribePerson(Standing row)
    {
        var person = new JsonObject { ["is_bot"] = row.IsInvented };
        if (row.Name != null)
            person["displayname"] = row.Name;
        if (row.IsInvented)
            person["username"] = row.Name;
        if (row.Country != null)
            person["country"] = row.Country;
        return person;
    }

    // The older form of the same page, under the kind of its scores.
    private static JsonObject ShowAll(Call call)
    {
        var board = Find(call, call.Field("event_id"));
        var kind = call.Field("type") is { Length: > 0 } type ? type : "score";
        var first = First(call) ?? 1;
        var rows = Standings.Rows(call, board, first, Limit(call)).Select((row, index) => new JsonObject
        {
            ["rank"] = first + index,
            [kind] = row.Score,
            ["user"] = DescribePerson(row),
        });
        return new()
        {
            ["leaderboards"] = new JsonObject
            {
                [kind] = new JsonObject
                {
                    ["all"] = new JsonArray([.. rows]),
                    ["total_entries"] = Standings.Total(call, board),
                },
            },
        };
    }

    private static JsonObject ShowOwn(Call call)
    {
        if (!Accounts.Players.IsCaller(call, call.Part("mode"), call.Part("id")))
            throw Refusal.NotYours();
        var board = Find(call, call.Part("board"));
        var (rank, score) = Standings.Own(call, board);
        return new()
        {
            ["you"] = new JsonObject { ["rank_global"] = rank, ["score"] = score },
            ["total_entries"] = Standings.Total(call, board),
        };
    }

    private static long? First(Call call) =>
        call.Field("start") is { Length: > 0 } start ? Math.Max(1, Number(start)) : null;

    private static int Limit(Call call) =>
        call.Field("limit") is { Length: > 0 } limit ? Math.Clamp(Number(limit), 0, MostRows) : UsualRows;

    private static int Number(string text) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw Refusal.Malformed("That is no whole number.");
}
