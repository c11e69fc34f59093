/*
 * Describes a cricketer's card as a product of the store. Product takes the price from the rarity
 * and the way to get the card from the id and the starting eleven, and the two together fill the
 * row. IdOf is the one place where the id is read, and CardCountries uses it too.
 */
using System.Text.Json.Nodes;

namespace Teams;

/// <summary>The cards are the squads of the first eight countries. A card's product id is its cricketer's id and his row in the common table.</summary>
internal static class Cards
{
    public const int Count = 120;

    private const int Star = 1;
    private const int HirePercent = 10;
    private const int HireOfLegend = 1000;

    private static readonly Dictionary<string, (int Coins, int Gems, int Level)> Prices = new()
    {
        ["COMMON"] = (500, 0, 1),
        ["UNCOMMON"] = (1500, 0, 1),
        ["RARE"] = (4000, 0, 5),
        ["LEGENDARY"] = (0, 200, 10),
    };

    public static int IdOf(JsonObject cricketer) => (int)cricketer["_CricketerId"]!;

    public static JsonObject Product(JsonObject cricketer, int[] startingEleven)
    {
        var id = IdOf(cricketer);
        var (coins, gems, level) = Prices[(string)cricketer["_Rarity"]!];
        // The order matters: the star stays a legend's card even if he is in the starting eleven.
        // Only the remaining cards are sold, and just those get a store category and the unlock
        // level of their rarity.
        var via = id == Star ? "IN_LEGEND" : startingEleven.Contains(id) ? "FREE" : "IN_GAME_CURRENCY";
        var isSold = via == "IN_GAME_CURRENCY";
        // Hiring costs a tenth of the price in coins, so a rare card at 4000 costs 400. A
        // legendary one has no price in coins and takes the fixed 1000 instead.
        return new()
        {
            ["_ProductId"] = id,
            ["_Title"] = (string)cricketer["_Name"]!,
            ["_Launch"] = true,
            ["_ProductType"] = 1,
            ["_Category"] = isSold ? "KEY_STORE_CARD" : "",
            ["_CategoryType"] = "CRICKTER_CARD",
            ["_IconUrl"] = $"ab/Atlas_Card1/{id}",
            ["_PurchaseVia"] = via,
            ["_UnlockLevel"] = isSold ? level : 1,
            ["_GrindCurrency"] = coins,
            ["_PremiumCurrency"] = gems,
            ["_HiringCost"] = coins > 0 ? coins * HirePercent / 100 : HireOfLegend,
            ["_BackendInventoryID"] = $"item_{id}",
            ["_ItemList"] = Table.Numbers([id]),
            ["_ItemIdList"] = Table.Numbers([id]),
            ["_ItemCountList"] = Table.Numbers([1]),
        };
    }
}
