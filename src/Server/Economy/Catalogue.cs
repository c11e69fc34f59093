using System.Globalization;

namespace Server.Economy;

/// <summary>
/// What there is to own, read from the tables of the game's store. An item is kept by its product id.
/// </summary>
internal sealed class Catalogue
{
    /// <summary>
    /// Every item also answers to this and its product id, so that one without a row can be owned too.
    /// </summary>
    private const string ByNumber = "item_";

    private const int CoinsPerGem = 50;
    private const int UsualLiquidatePercentage = 50;

    private static readonly string[] StoreTables =
        ["StoreData", "StoreData_CricketerCards", "StoreData_PvP_Packs", "SocialStore"];

    private readonly Dictionary<string, int> products = [];
    private readonly Dictionary<int, string> itemIds = [];
    private readonly Dictionary<int, (int Product, int Count)[]> contents = [];
    private readonly Dictionary<int, int> coinsForSpareCards = [];
    private readonly Dictionary<int, string> currencies;
    private readonly int energy;
    private readonly int firstAfterCards;

    public Catalogue(Func<string, JsonNode> readContent)
    {
        var global = Rows("GlobalData").First();
        energy = (int)global["_StoreItemIdForEnergy"]!;
        firstAfterCards = (int)global["_StoreItemCardRangeTo"]!;
        currencies = new()
        {
            [(int)global["_StoreItemIdForGrindCurrency"]!] = Wallets.Coins,
            [(int)global["_StoreItemIdForPremiumCurrency"]!] = Wallets.Gems,
            [(int)global["_StoreItemIdForSocialCurrency"]!] = Wallets.SocialPoints,
            [(int)global["_StoreItemIdForPlayoffToken"]!] = Wallets.PlayOffTokens,
            [(int)global["_StoreItemIdForTournamentTickets"]!] = Wallets.TournamentTickets,
        };
        foreach (var row in StoreTables.SelectMany(Rows))
            Add(row);
        var cards = Numbers(
            Rows("EventMode_GlobalData").First()["_FTUE_CricketerCardReward"]).Select(static card => (card, 1));
        NewAccount = [.. Contents(readContent("server/NewAccount.json")), .. cards];

        IEnumerable<JsonNode> Rows(string table) =>
            readContent($"tables/{table}.json")["Items"]!.AsArray().OfType<JsonNode>();
    }

    /// <summary>What every player starts with.</summary>
    public (int Product, int Count)[] NewAccount { get; }

    /// <summary>What the till sells, by its ids.</summary>
    public Dictionary<string, Till.Ware> Wares { get; } = [];

    public int ProductOf(string itemId) =>
        products.TryGetValue(itemId, out var product)
        || (itemId.StartsWith(ByNumber, StringComparison.Ordinal)
            && int.TryParse(
                itemId.AsSpan(ByNumber.Length), NumberStyles.None, CultureInfo.InvariantCulture, out product))
            ? product
            : throw Refusal.NotFound("item");

    public string ItemIdOf(int product) => itemIds.GetValueOrDefault(product) ?? ByNumber + product;

    public IEnumerable<int> Products => products.Values.Distinct();

    /// <param name="attributes">Beside the product id.</param>
    public JsonObject Describe(int product, long units, JsonObject attributes)
    {
        attributes["game_id"] = product.ToString(CultureInfo.InvariantCulture);
        return new()
        {
            ["item_id"] = ItemIdOf(product),
            ["item_class"] = IsCard(product) ? "card" : "product",
            ["units"] = units,
            ["level"] = 0,
            ["attribs"] = attributes,
        };
    }

    public bool IsCard(int product) => product < firstAfterCards;

    /// <summary>What a pack pays in place of a card that the player has already.</summary>
    public int CoinsForSpare(int card) => coinsForSpareCards.GetValueOrDefault(card);

    /// <summary>None when the product is no currency.</summary>
    public string? CurrencyOf(int product) => currencies.GetValueOrDefault(product);

    /// <summary>What a pack gives. Energy isn't among it: the game counts that itself.</summary>
    public IEnumerable<(int Product, int Count)> Unpack(int pack) =>
        contents.GetValueOrDefault(pack, []).Where(part => part.Product != energy);

    private static IEnumerable<int> Numbers(JsonNode? list) =>
        (list?.AsArray() ?? []).Select(static number => (int)number!);

    private static (int, int)[] Contents(JsonNode row) =>
        [.. Numbers(row["_ItemList"]).Zip(Numbers(row["_ItemCountList"]))];

    private void Add(JsonNode row)
    {
        var product = (int)row["_ProductId"]!;
        if ((string?)row["_BackendInventoryID"] is { Length: > 0 } itemId && products.TryAdd(itemId, product))
            itemIds.TryAdd(product, itemId);

        if (Till.Ware.From(row) is { } ware)
            Wares.TryAdd(ware.StoreId, ware);

        // A card's list names its cricketer, not something that is in it.
        if (IsCard(product))
            coinsForSpareCards.TryAdd(
                product, Worth(row) * ((int?)row["_LiquidatePercentage"] ?? UsualLiquidatePercentage) / 100);
        else
            contents.TryAdd(product, Contents(row));
    }

    private static int Worth(JsonNode card) =>
        (int?)card["_GrindCurrency"] is > 0 and var coins ? coins : ((int?)card["_PremiumCurrency"] ?? 0) * CoinsPerGem;
}
