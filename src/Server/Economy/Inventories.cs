using System.Globalization;

namespace Server.Economy;

/// <summary>What a player owns: cards, tickets, boosters, and the packs that he has opened.</summary>
internal static class Inventories
{
    public static readonly Module Module = new("inventories",
        """
        create table items (
            player text not null references players on delete cascade, product integer not null,
            units bigint not null check (units >= 0), attributes text not null default '{}', primary key (player, product))
        """)
    {
        Routes = [Route.Get(Route.Game + "inventory/user/get", Listing), Route.Post(Route.V1 + "inventory/user/{mode}/{id}/{item}", KeepAttributes)],
        Writes =
        [
            new("credit", "PUT", Route.Game + "inventory/user/credit/item/{target}", static (call, item, body) => Change(call, call.Catalogue.ProductOf(item), Units(body)), TellOfItem),
            new("debit", "PUT", Route.Game + "inventory/user/debit/item/{target}", static (call, item, body) => Change(call, call.Catalogue.ProductOf(item), -Units(body)), TellOfItem),
            new("bundle", "PUT", Route.Game + "inventory/user/credit/bundle/{target}", OpenPack, TellOfPack),
        ],
        Welcome = static call => Give(call, call.Catalogue.NewAccount),
        Describe = static (call, profile) => profile["inventory"] = Listing(call),
    };

    private const int MostItems = 5000;
    private const int LongestAttributes = 4096;

    /// <summary>Currencies go into the wallet, all else into the inventory.</summary>
    public static void Give(Call call, IEnumerable<(int Product, int Count)> goods)
    {
        foreach (var (product, count) in goods)
            if (call.Catalogue.CurrencyOf(product) is { } currency)
                Wallets.Change(call, currency, count);
            else
                Change(call, product, count);
    }

    /// <summary>In place of a card that the player has already he gets coins.</summary>
    public static void GiveOrRefund(Call call, int product, int count)
    {
        if (call.Catalogue.IsCard(product) && Holds(call, product))
            Wallets.Change(call, Wallets.Coins, call.Catalogue.CoinsForSpare(product));
        else
            Give(call, [(product, count)]);
    }

    /// <param name="change">Below 0 for what is used up.</param>
    public static void Change(Call call, int product, long change)
    {
        var held = call.Db.ExecuteScalar<long?>("select units from items where player = @Player and product = @product", new { call.Player, product });
        var units = (held ?? 0) + change;
        if (units < 0)
            throw Refusal.NotEnough($"of item {product}");
        call.Db.Execute(
            "insert into items (player, product, units) values (@Player, @product, @units) on conflict (player, product) do update set units = @units",
            new { call.Player, product, units = Math.Min(units, int.MaxValue) });
        if (held == null)
            call.LimitRows("items", MostItems);
    }

    public static bool Holds(Call call, int product) =>
        call.Db.ExecuteScalar<long>("select units from items where player = @Player and product = @product", new { call.Player, product }) > 0;

    private static long Units(JsonObject body) => body["units"].Whole("The units") is > 0 and var units ? units : throw Refusal.Malformed("The units must be more than 0.");

    // The pack itself stays as the proof that it was bought, unless it is its own content.
    private static void OpenPack(Call call, string item, JsonObject body)
    {
        var pack = call.Catalogue.ProductOf(item);
        foreach (var (product, count) in call.Catalogue.Unpack(pack))
            GiveOrRefund(call, product, count);
        if (!call.Catalogue.Unpack(pack).Any(part => part.Product == pack && call.Catalogue.CurrencyOf(pack) == null))
            Change(call, pack, 1);
    }

    private static JsonObject KeepAttributes(Call call)
    {
        var product = call.Catalogue.ProductOf(call.Part("item"));
        var attributes = call.JsonField("attribs").Object("The attributes").Select(static member => (member.Key, member.Value.Text("An attribute"))).ToObject().ToJsonString();
        if (attributes.Length > LongestAttributes)
            throw Refusal.TooLarge($"An item has at most {LongestAttributes} letters of attributes.");
        return call.Db.Execute("update items set attributes = @attributes where player = @Player and product = @product", new { attributes, call.Player, product }) == 1
            ? new() { ["item"] = Items(call, held => held == product).Single() }
            : throw Refusal.NotFound("item");
    }

    private static JsonObject Listing(Call call) => new() { ["owned_items"] = new JsonArray([.. Items(call, static _ => true)]) };

    private static JsonObject TellOfItem(Call call, string item, JsonObject body)
    {
        var product = call.Catalogue.ProductOf(item);
        return new() { ["updated_items"] = new JsonArray([.. Items(call, held => held == product)]) };
    }

    private static JsonObject TellOfPack(Call call, string item, JsonObject body)
    {
        var pack = call.Catalogue.ProductOf(item);
        var touched = call.Catalogue.Unpack(pack).Select(static part => part.Product).Append(pack).ToHashSet();
        return new() { ["updated_items"] = new JsonArray([.. Items(call, touched.Contains)]), ["updated_wallet"] = Wallets.Balances(call) };
    }

    private static IEnumerable<JsonObject> Items(Call call, Func<int, bool> isWanted)
    {
        foreach (var (product, units, stored) in call.Db.Query<(int, long, string)>("select product, units, attributes from items where player = @Player order by product", new { call.Player }))
        {
            if (!isWanted(product))
                continue;
            var attributes = JsonNode.Parse(stored)!;
            attributes["game_id"] = product.ToString(CultureInfo.InvariantCulture);
            yield return new()
            {
                ["item_id"] = call.Catalogue.ItemIdOf(product),
                ["item_class"] = call.Catalogue.IsCard(product) ? "card" : "product",
                ["units"] = units,
                ["level"] = 0,
                ["attribs"] = attributes,
            };
        }
    }
}
