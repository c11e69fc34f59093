/*
 * Keeps the items of a player as one row for each product, with its units and two JSON texts, and
 * answers the routes that list, book and annotate them. Bookings resolve an item id to a product
 * through the catalogue and end in Change, which guards the amounts; Clear deletes rows instead.
 * Goods that may be currencies pass through Give, which sends those to the wallet. The replies are
 * built afterwards by reading the rows again, so they show what was really stored. Refusals thrown
 * midway undo the steps before them, and several methods rely on that by writing first and
 * checking limits after.
 */
namespace Server.Economy;

/// <summary>What a player owns: cards, tickets, boosters, and the packs that he has opened.</summary>
internal static class Inventories
{
    /// <summary>
    /// A product that is used up keeps its row with 0 units, and with it its attributes. The later
    /// column, details, holds the "resources" and "location" that the game sends.
    /// </summary>
    public static readonly Module Module = new("inventories",
        """
        create table items (
            player text not null references players on delete cascade, product integer not null,
            units bigint not null check (units >= 0), attributes text not null default '{}', primary key (player, product))
        """,
        "alter table items add column details text not null default '{}'")
    {
        Routes =
        [
            Route.Get(Route.Game + "inventory/user/get", Listing),
            Route.Post(Route.V1 + "inventory/user/{mode}/{id}/{item}", KeepAttributes),
            Route.Get(Route.V1 + "inventory/list", ListProducts) with { IsOnlyForOwner = true },
            Route.Get(Route.V1 + "inventory/item/{item}", DescribeProduct) with { IsOnlyForOwner = true },
            Route.Post(Route.V1 + "inventory/items", DescribeProducts) with { IsOnlyForOwner = true },
        ],
        Writes =
        [
            new("credit", "PUT", ToUser + "credit/item/{target}", Credit, TellOfItem) { TellsOfTarget = true },
            new("debit", "PUT", ToUser + "debit/item/{target}", Debit, TellOfItem) { TellsOfTarget = true },
            new("bundle", "PUT", ToUser + "credit/bundle/{target}", OpenPack, TellOfPack) { TellsOfTarget = true },
            new("acquire", "POST", OneItem + "acquire", Credit, TellOfOne) { TellsOfTarget = true },
            new("release", "POST", OneItem + "release", Debit, TellOfOne) { TellsOfTarget = true },
            new("transfer", "POST", OneItem + "transfer", Transfer, TellOfOne) { TellsOfTarget = true },
            new("clear", "POST", Route.V1 + "inventory/user/{mode}/{id}/clear", Clear, static (_, _, _) => null),
        ],
        Welcome = static call => Give(call, call.Catalogue.NewAccount),
        Describe = static (call, profile) => profile["inventory"] = Listing(call),
    };

    /// <summary>
    /// The handlers act on call.Player, and don't read the {mode} and {id} of these paths.
    /// </summary>
    private const string ToUser = Route.Game + "inventory/user/";
    private const string OneItem = Route.V1 + "inventory/user/{mode}/{id}/{target}/";
    private const int MostItems = 5000;
    /// <summary>
    /// Bounds the attributes and details of one item together, and also the text of the list that
    /// Clear takes.
    /// </summary>
    private const int LongestAttributes = 4096;
    private const int LongestOfAll = 1024 * 1024;

    /// <summary>Currencies go into the wallet, all else into the inventory.</summary>
    public static void Give(Call call, IEnumerable<(int Product, int Count)> goods)
    {
        // Wallets.Change refuses a currency without a balance row, so a new player's balances must
        // be opened before the goods of a new account are given, if currencies are among them.
        foreach (var (product, count) in goods)
            if (call.Catalogue.CurrencyOf(product) is { } currency)
                Wallets.Change(call, currency, count);
            else
                Change(call, product, count);
    }

    /// <summary>In place of a card that the player has already he gets coins.</summary>
    public static void GiveOrRefund(Call call, int product, int count)
    {
        // The check reads the table anew for each call, so a pack with the same card twice gives
        // the card first and coins for the second. A card worth 2 gems and no coins, at the usual
        // 50 percent, pays 2 * 50 * 50 / 100 = 50 coins.
        if (call.Catalogue.IsCard(product) && Holds(call, product))
            Wallets.Change(call, Wallets.Coins, call.Catalogue.CoinsForSpare(product));
        else
            Give(call, [(product, count)]);
    }

    /// <param name="change">Below 0 for what is used up.</param>
    public static void Change(Call call, int product, long change)
    {
        // Null means that there is no row yet, which differs from a row with 0 units; the row
        // limit below depends on it.
        var held = call.Db.ExecuteScalar<long?>(
            "select units from items where player = @Player and product = @product", new { call.Player, product });
        var units = (held ?? 0) + change;
        // With 3 held, a change of -5 gives -2 and is refused before anything is written; -3 gives
        // 0 and passes.
        if (units < 0)
            throw Refusal.NotEnough($"of item {product}");
        // An existing row changes in its units alone, so attributes and details survive. What goes
        // beyond int.MaxValue is dropped without an error.
        call.Db.Execute(
            "insert into items (player, product, units) values (@Player, @product, @units) "
            + "on conflict (player, product) do update set units = @units",
            new { call.Player, product, units = Math.Min(units, int.MaxValue) });
        // Only a new row can raise the number of rows. The check comes after the insert, and a
        // refusal takes the insert back.
        if (held == null)
            call.LimitRows("items", MostItems);
    }

    /// <summary>
    /// No row reads as 0, so an item that was used up counts as not held, just like one that was
    /// never owned.
    /// </summary>
    public static bool Holds(Call call, int product) =>
        call.Db.ExecuteScalar<long>(
            "select units from items where player = @Player and product = @product", new { call.Player, product }) > 0;

    private static void Credit(Call call, string item, JsonObject body) =>
        Change(call, call.Catalogue.ProductOf(item), Units(body));

    private static void Debit(Call call, string item, JsonObject body) =>
        Change(call, call.Catalogue.ProductOf(item), -Units(body));

    /// <summary>
    /// Any other status gives an empty list, not an error. The products come with 0 units, since
    /// they describe the store and not the player.
    /// </summary>
    private static JsonObject ListProducts(Call call) =>
        All(call, call.Field("status") is "" or "active" ? call.Catalogue.Products : []);

    private static JsonObject DescribeProduct(Call call) =>
        new() { ["item"] = call.Catalogue.Describe(call.Catalogue.ProductOf(call.Part("item")), 0, []) };

    private static JsonObject DescribeProducts(Call call) =>
        All(call, call.FieldsNamed("item_id").Select(call.Catalogue.ProductOf));

    /// <summary>
    /// Debit and Transfer negate this number, so a value below 0 would turn taking into giving; 0
    /// is refused too.
    /// </summary>
    private static long Units(JsonObject body) =>
        body["units"].Whole("The units") is > 0 and var units
            ? units
            : throw Refusal.Malformed("The units must be more than 0.");

    // The pack itself stays as the proof that it was bought, unless it is its own content.
    private static void OpenPack(Call call, string item, JsonObject body)
    {
        // Cards that are held already turn into coins here, and currencies go to the wallet.
        var pack = call.Catalogue.ProductOf(item);
        foreach (var (product, count) in call.Catalogue.Unpack(pack))
            GiveOrRefund(call, product, count);
        // If pack 900 lists itself 3 times, the loop has already added 3 units, and one more would
        // be wrong. A currency that lists itself went to the wallet, so it still gets its unit
        // here.
        if (!call.Catalogue.Unpack(pack).Any(part => part.Product == pack && call.Catalogue.CurrencyOf(pack) == null))
            Change(call, pack, 1);
    }

    private static void Transfer(Call call, string item, JsonObject body)
    {
        // The player pays first, so one who has too few is refused before the group receives
        // anything.
        Change(call, call.Catalogue.ProductOf(item), -Units(body));
        Social.GroupHoldings.Receive(
            call, body["target_type"].Text("The kind of group"), body["target_id"].Text("The group"), item,
            Units(body));
    }

    private static void Clear(Call call, string target, JsonObject body)
    {
        // Either the word "all" or a JSON list inside a string, such as ["item_12"].
        var ids = body["item_ids"].Text("The items", LongestAttributes);
        // Null stands for no filter and deletes everything; an empty list must stay a list,
        // because it deletes nothing.
        var products = ids == "all"
            ? null
            : Call.Parse(ids).List("The items").Select(id => call.Catalogue.ProductOf(id.Text("An item"))).ToList();
        // Rows go entirely, attributes included, unlike a debit down to 0. The ids travel as
        // parameters; the text put into the statement is fixed.
        call.Db.Execute(
            $"delete from items where player = @Player {(products == null ? "" : "and product in @products")}",
            new { call.Player, products });
    }

    private static JsonObject KeepAttributes(Call call)
    {
        var product = call.Catalogue.ProductOf(call.Part("item"));
        var (held, more) = call.Db.QuerySingleOrDefault<(string?, string)>(
            "select attributes, details from items where player = @Player and product = @product",
            new { call.Player, product });
        // The column can't be null, so null here means that the player has no row for the product.
        if (held == null)
            throw Refusal.NotFound("item");
        var details = JsonNode.Parse(more)!;
        // A part that isn't sent keeps its stored value. The clone is needed because a JsonNode
        // can have only one parent.
        foreach (var name in (string[])["resources", "location"])
            if (call.JsonField(name) is { } told)
                details[name] = told.Object(name).DeepClone();
        // Sent attributes replace the stored ones as a whole, and each value must be text; without
        // the field the old text stays.
        var attributes = call.JsonField("attribs") is { } texts
            ? texts.Object("The attributes").Select(
                static member => (member.Key, member.Value.Text("An attribute"))).ToObject().ToJsonString()
            : held;
        // Measured on the JSON as it will be stored, so quotes, braces and escapes count as well.
        if (attributes.Length + details.ToJsonString().Length > LongestAttributes)
            throw Refusal.TooLarge($"An item has at most {LongestAttributes} letters of attributes.");
        call.Db.Execute(
            "update items set attributes = @attributes, details = @details "
            + "where player = @Player and product = @product",
            new { attributes, details = details.ToJsonString(), call.Player, product });
        call.LimitLetters("items", "attributes || details", LongestOfAll);
        return TellOfOne(call, call.Part("item"), []);
    }

    /// <summary>
    /// Single throws unless exactly one row is found. That holds after Change, which writes a row
    /// even for 0 units, and after KeepAttributes, which has checked for one.
    /// </summary>
    private static JsonObject TellOfOne(Call call, string item, JsonObject body) =>
        new() { ["item"] = Items(call, [call.Catalogue.ProductOf(item)]).Single() };

    private static JsonObject All(Call call, IEnumerable<int> products) =>
        new() { ["items"] = products.ToList(product => call.Catalogue.Describe(product, 0, [])) };

    private static JsonObject Listing(Call call) => new() { ["owned_items"] = new JsonArray([.. Items(call)]) };

    private static JsonObject TellOfItem(Call call, string item, JsonObject body) =>
        new() { ["updated_items"] = new JsonArray([.. Items(call, [call.Catalogue.ProductOf(item)])]) };

    /// <summary>
    /// The contents are worked out again, not handed over from OpenPack. Currencies and refunded
    /// cards show in the wallet, and a product without a row is simply left out of the items.
    /// </summary>
    private static JsonObject TellOfPack(Call call, string item, JsonObject body)
    {
        var pack = call.Catalogue.ProductOf(item);
        var touched = call.Catalogue.Unpack(pack).Select(static part => part.Product).Append(pack).ToArray();
        return new()
        {
            ["updated_items"] = new JsonArray([.. Items(call, touched)]),
            ["updated_wallet"] = Wallets.Balances(call),
        };
    }

    /// <param name="wanted">Without any, all.</param>
    private static IEnumerable<JsonObject> Items(Call call, int[]? wanted = null)
    {
        // The query runs when the result is enumerated, so callers must do that while the
        // transaction is open; those here do it at once. Duplicate ids in the filter don't repeat
        // a row.
        var rows = call.Db.Query<(int, long, string, string)>(
            "select product, units, attributes, details from items where player = @Player "
            + $"{(wanted == null ? "" : "and product in @wanted")} order by product",
            new { call.Player, wanted });
        foreach (var (product, units, stored, more) in rows)
        {
            var attributes = JsonNode.Parse(stored)!.AsObject();
            // Describe adds "game_id" to these attributes. They were parsed just now for the
            // reply, so the stored text doesn't change.
            var item = call.Catalogue.Describe(product, units, attributes);
            // The details land beside "units" and "level", not within "attribs".
            foreach (var (name, value) in JsonNode.Parse(more)!.AsObject())
                item[name] = value?.DeepClone();
            yield return item;
        }
    }
}
