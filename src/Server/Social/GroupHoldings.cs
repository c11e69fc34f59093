/*
 * Keeps a group's currencies, items and scores as named numbers in group_numbers, told apart by
 * their shelf, and its texts in group_texts. A route handler first calls Open, which finds the
 * group named in the route, checks that the caller belongs to it and, before a change, looks at
 * the group's lock. Changes to numbers then go through Add, which starts from the held amount, or
 * straight to Write, which stores a given one. Handlers that change holdings end by reading the
 * tables again, so the answer shows what was stored. Receive takes in an item for callers that
 * bring the group themselves.
 */
using System.Security.Cryptography;
using System.Text;

namespace Server.Social;

/// <summary>
/// What a group has: currencies, items, scores and texts. Members change it; nothing goes below 0, and nothing reaches
/// a player's own wallet.
/// </summary>
internal static class GroupHoldings
{
    /// <summary>
    /// The one shelf that Add lets go below 0. The value is stored in the rows, so changing it here
    /// would leave old scores unread.
    /// </summary>
    public const string Scores = "score";

    /// <summary>
    /// The key includes the shelf, so a currency and an item may share a name. The upserts in Write
    /// and StoreTexts name these primary keys in their on conflict clauses, so keys and clauses
    /// must change together. Details are written for items; the other shelves keep the default.
    /// </summary>
    public static readonly Module Module = new("group holdings",
        """
        create table group_numbers (
            group_id text not null references groups on delete cascade, shelf text not null, name text not null, amount double precision not null,
            details text not null default '{}', primary key (group_id, shelf, name));
        create table group_texts (
            group_id text not null references groups on delete cascade, name text not null, data text not null, modified bigint not null, primary key (group_id, name))
        """)
    {
        Routes =
        [
            Routes.Get("wallet/groups/{kind}/{group}", TellWallet),
            Routes.Post("wallet/groups/{kind}/{group}/debit", static call => ChangeWallet(call, -1)),
            Routes.Post("wallet/groups/{kind}/{group}/credit", static call => ChangeWallet(call, 1)),
            Routes.Get(
                "scores/groups/{kind}/{group}/user/{mode}/{id}",
                static call => TellScores(call, Open(call, toChange: false))),
            Routes.Post("scores/groups/{kind}/{group}/user/{mode}/{id}/set", SetScores),
            Routes.Get("inventory/groups/{kind}/{group}/user/{mode}/{id}/list", ListItems),
            Routes.Post("inventory/groups/{kind}/{group}/user/{mode}/{id}/credit", static call => ChangeItem(call, 1)),
            Routes.Post("inventory/groups/{kind}/{group}/user/{mode}/{id}/debit", static call => ChangeItem(call, -1)),
            Routes.Post("inventory/groups/{kind}/{group}/user/{mode}/{id}/transfer", TransferItem),
            Routes.Post("inventory/groups/{kind}/{group}/user/{mode}/{id}/item/{item}", DescribeItem),
            Routes.Get("storage/groups/{kind}/{group}/{version}/keys", ListKeys),
            Routes.Get("storage/groups/{kind}/{group}/{version}", ListTexts),
            Routes.Post("storage/groups/{kind}/{group}/{version}", StoreTexts),
            Routes.Get("groups/{kind}/{group}/user/{mode}/{id}/lock", Lock),
            Routes.Get(
                "groups/{kind}/{group}/user/{mode}/{id}/unlock",
                static call => SetLock(call, Open(call, toChange: true), null, 0)),
        ],
    };

    private const string Currency = "currency";
    private const string Item = "item";
    private const string Latest = "latest";
    /// <summary>
    /// Holds for each shelf of a group by itself, and again for its texts.
    /// </summary>
    private const int MostOfAKind = 200;
    private const int LongestText = 32 * 1024;
    private const int LongestDetails = 4096;
    private const int SecondsLocked = 60;
    private const int MostSecondsLocked = 3600;

    public static JsonObject Wallet(Call call, string group) =>
        new() { ["currencies"] = Numbers(call, group, Currency) };

    public static JsonObject Numbers(Call call, string group, string shelf) =>
        call.Db.Query<(string, double)>(
            "select name, amount from group_numbers where group_id = @group and shelf = @shelf order by name",
            new { group, shelf }).ToObject();

    /// <summary>A player's item goes to a group of his.</summary>
    public static void Receive(Call call, string kind, string group, string item, double units)
    {
        // The group comes as an argument, not from the route, so the checks of Open are made here
        // again. The units go in as given, without Positive, and just the group's side is booked:
        // taking the item from the player is left to the caller.
        var known = Groups.Known(call, group, kind);
        Groups.NeedMember(call, known);
        Groups.NeedUnlocked(call, known);
        Add(call, known, Item, item, units);
    }

    private static JsonObject TellWallet(Call call) => new() { ["wallet"] = Wallet(call, Open(call, toChange: false)) };

    private static JsonObject ListItems(Call call) =>
        new() { ["items"] = Items(call, Open(call, toChange: false), null) };

    private static JsonObject ListKeys(Call call)
    {
        var texts = Texts(call, Open(call, toChange: false));
        return new() { ["version"] = Latest, ["keys"] = texts.ToList(static entry => entry["key"]!.DeepClone()) };
    }

    /// <summary>
    /// A handler gets the group's id from here, after the checks have passed. With toChange false
    /// the lock is not looked at, so a locked group can still be read.
    /// </summary>
    private static string Open(Call call, bool toChange)
    {
        // Storage routes carry a version, and latest is the one that exists. Routes without that
        // part pass as the empty string.
        if (call.Part("version") is not ("" or Latest))
            throw Refusal.NotFound("version");
        var group = Groups.Known(call, call.Part("group"), call.Part("kind"));
        Groups.NeedMember(call, group);
        if (toChange)
            Groups.NeedUnlocked(call, group);
        return group;
    }

    /// <summary>
    /// A name without a row counts as 0, so a credit creates it and a debit is refused. With 50
    /// held, a change of -30 writes 20, while -60 gives -10, which is refused unless the shelf is
    /// scores.
    /// </summary>
    private static void Add(Call call, string group, string shelf, string name, double change)
    {
        var amount = change + call.Db.ExecuteScalar<double>(
            "select amount from group_numbers where group_id = @group and shelf = @shelf and name = @name",
            new { group, shelf, name });
        if (amount < 0 && shelf != Scores)
            throw Refusal.NotEnough(name);
        Write(call, group, shelf, name, amount);
    }

    /// <summary>
    /// Sets the amount outright, whatever was held, and leaves an existing row's details alone. The
    /// rule about going below 0 sits in Add, not here.
    /// </summary>
    private static void Write(Call call, string group, string shelf, string name, double amount)
    {
        call.Db.Execute(
            "insert into group_numbers (group_id, shelf, name, amount) values (@group, @shelf, @name, @amount) "
            + "on conflict (group_id, shelf, name) do update set amount = @amount",
            new { group, shelf, name = Input.Name(name), amount });
        // Counted after the insert, so a group with 200 names can still change any of them: the
        // count stays 200. A new name makes it 201 and is refused.
        if (call.Db.ExecuteScalar<long>(
                "select count(*) from group_numbers where group_id = @group and shelf = @shelf",
                new { group, shelf }) > MostOfAKind)
            throw Refusal.TooLarge($"A group has at most {MostOfAKind} of a kind.");
    }

    /// <summary>
    /// Whether an amount is added or taken is decided by the route, so the text must be above 0;
    /// otherwise a debit of -5 would add 5.
    /// </summary>
    private static double Positive(string text) =>
        Input.Number(text, "An amount") is > 0 and var amount
            ? amount
            : throw Refusal.Malformed("An amount is more than 0.");

    private static JsonObject ChangeWallet(Call call, int sign)
    {
        var group = Open(call, toChange: true);
        foreach (var (currency, amount) in call.Form)
            Add(call, group, Currency, currency, sign * Positive(amount));
        return new() { ["updated_wallet"] = Wallet(call, group) };
    }

    private static JsonObject TellScores(Call call, string group) =>
        new() { ["profile_scores"] = Numbers(call, group, Scores) };

    private static JsonObject SetScores(Call call)
    {
        var group = Open(call, toChange: true);
        // A sign in front makes the value a change, no sign makes it the new score: with 10 held,
        // +5 gives 15, -5 gives 5, and 5 gives 5. The league_id field comes in the same form but
        // is no score.
        foreach (var (name, change) in call.Form.Where(static field => field.Key != "league_id"))
            if (change.StartsWith('+') || change.StartsWith('-'))
                Add(call, group, Scores, name, Input.Number(change, name));
            else
                Write(call, group, Scores, name, Input.Number(change, name));
        return TellScores(call, group);
    }

    private static JsonArray Items(Call call, string group, string? only) => call.Db.Query<(string Name, double Amount, string Details)>(
        "select name, amount, details from group_numbers "
        + "where group_id = @group and shelf = @Item and (@only is null or name = @only) order by name",
        new { group, Item, only }).ToList(row =>
        {
            // Id and units are put over whatever the stored details hold under those names, so the
            // columns decide. The cast cuts off a fraction.
            var item = JsonNode.Parse(row.Details)!;
            (item["item_id"], item["units"]) = (row.Name, (long)row.Amount);
            return item;
        });

    /// <summary>
    /// An item debited to 0 keeps its row and is still told, with 0 units. The clone is needed
    /// because a JsonNode can have just one parent, and this one already sits in the array from
    /// Items.
    /// </summary>
    private static JsonObject TellItem(Call call, string group, string item) =>
        new() { ["item"] = Items(call, group, item) is [{ } told] ? told.DeepClone() : throw Refusal.NotFound("item") };

    private static long Units(Call call) => (long)Positive(call.Field("units"));

    private static JsonObject ChangeItem(Call call, int sign)
    {
        var group = Open(call, toChange: true);
        Add(call, group, Item, call.Field("item_id"), sign * Units(call));
        return TellItem(call, group, call.Field("item_id"));
    }

    private static JsonObject TransferItem(Call call)
    {
        var (group, target) =
            (Open(call, toChange: true), Groups.Known(call, call.Field("target_id"), call.Field("target_type")));
        Groups.NeedUnlocked(call, target);
        // Taking comes first: if the group has too little, Add refuses before the target gets
        // anything. Just the units move; the details stay with the giving group's row.
        Add(call, group, Item, call.Field("item_id"), -Units(call));
        Add(call, target, Item, call.Field("item_id"), Units(call));
        return TellItem(call, group, call.Field("item_id"));
    }

    private static JsonObject DescribeItem(Call call)
    {
        var (group, item) = (Open(call, toChange: true), call.Part("item"));
        // Starts from what is told now, so fields missing from the request keep their values, and
        // an item without a row is refused here. The id and units get stored along with the rest,
        // but Items overwrites both on reading.
        var details = TellItem(call, group, item)["item"]!.AsObject();
        foreach (var field in (string[])["attribs", "resources", "location"])
            if (call.JsonField(field) is { } told)
                details[field] = told.Object(field).DeepClone();
        call.Db.Execute(
            "update group_numbers set details = @text where group_id = @group and shelf = @Item and name = @item",
            new { text = Input.Text(details.ToJsonString(), "All about an item", LongestDetails), group, Item, item });
        return TellItem(call, group, item);
    }

    private static IEnumerable<JsonObject> Texts(Call call, string group) =>
        call.Db.Query<(string Name, string Data, long Modified)>(
            "select name, data, modified from group_texts where group_id = @group order by name", new { group })
            .Select(static row => new JsonObject
            {
                ["key"] = row.Name,
                ["value"] = new JsonObject { ["data"] = row.Data },
                ["last_modified"] = Output.Date(row.Modified),
                ["version"] = Latest,
            });

    /// <summary>
    /// Without a set, the Contains call yields null, which differs from false, so all texts are
    /// told. An empty set gives none.
    /// </summary>
    private static JsonObject TellTexts(Call call, string group, string list, HashSet<string>? wanted) =>
        new()
        {
            ["version"] = Latest,
            [list] = Texts(call, group).Where(
                entry => wanted?.Contains((string)entry["key"]!) != false).ToList(static entry => entry),
        };

    private static JsonObject ListTexts(Call call) =>
        TellTexts(
            call, Open(call, toChange: false), "states",
            call.JsonField("keys")?.List("The keys").Select(static key => key.Text("A key")).ToHashSet());

    private static JsonObject StoreTexts(Call call)
    {
        var (group, text, written) = (Open(call, toChange: true), call.Field("states"), new HashSet<string>());
        // The checksum covers the states field as it was sent, before parsing, and must be
        // lower-case hex, since the comparison is exact.
        if (call.Field("checksum_method") != "sha1"
            || call.Field("checksum") != Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes(text))))
            throw Refusal.Damaged();
        foreach (var entry in call.JsonField("states").List("The states"))
        {
            var (name, data) =
                (Input.Name(entry.Object("A state")["key"].Text("The key")), entry!["value"].Text("The value", LongestText));
            call.Db.Execute(
                "insert into group_texts values (@group, @name, @data, @Now) "
                + "on conflict (group_id, name) do update set data = @data, modified = @Now",
                new { group, name, data, call.Now });
            written.Add(name);
        }
        if (Texts(call, group).Count() > MostOfAKind)
            throw Refusal.TooLarge($"A group keeps at most {MostOfAKind} texts.");
        return TellTexts(call, group, "updated_states", written);
    }

    private static JsonObject Lock(Call call) =>
        SetLock(
            call, Open(call, toChange: true), call.Player,
            call.Now + call.Count("timeout", SecondsLocked, MostSecondsLocked));

    /// <summary>
    /// Locking and unlocking are the same update; unlocking passes no holder and 0. Both come
    /// through Open with toChange, so NeedUnlocked decides who may renew or lift a standing lock.
    /// </summary>
    private static JsonObject SetLock(Call call, string group, string? holder, long until)
    {
        call.Db.Execute(
            "update groups set lock_holder = @holder, locked_until = @until where id = @group",
            new { holder, until, group });
        return new() { ["lock_time"] = new JsonObject { ["from"] = call.Now, ["until"] = until } };
    }
}
