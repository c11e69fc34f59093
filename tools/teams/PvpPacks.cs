/*
 * Turns the cards, sorted by id, into rows of the shop's table, four for each country. Rows cuts
 * the list into countries, drops the given cards, ranks the rest by their worth in gems and deals
 * them out; Row then prices and describes each pack. IdOf numbers the products, and TurnsOf and
 * OfferOf give out the same numbers, so that other tables can name a pack without reading its row.
 */
using System.Text.Json.Nodes;

namespace Teams;

/// <summary>Packs of cards of one country, sold in the season against others: three that take turns for a day, and one that always stands.</summary>
internal static class PvpPacks
{
    private const int FirstId = 7100;
    private const int IdsOfCountry = 10;
    private const int CardsInPack = 3;
    private const int CardsInOffer = 5;
    private const int Turns = 3;
    private const int SecondsOfTurn = 24 * 60 * 60;
    /// <summary>
    /// Applied to the summed worth of the cards. Halves round to the even number: 5 + 10 + 10 gems
    /// come to 22.5, so that pack costs 22.
    /// </summary>
    private const double Rebate = 0.9;

    private static readonly string[] Pictures = ["pack_starter", "pack_boosters", "pack_tournaments"];

    private static readonly Dictionary<string, int> Gems = new() { ["COMMON"] = 5, ["UNCOMMON"] = 10, ["RARE"] = 20, ["LEGENDARY"] = 130 };

    public static int[] TurnsOf(int country) => [.. Enumerable.Range(1, Turns).Select(turn => IdOf(country, turn))];

    public static int OfferOf(int country) => IdOf(country, Turns + 1);

    /// <param name="given">Cards that everybody has, or that can't be bought.</param>
    public static IEnumerable<JsonObject> Rows(List<JsonObject> cards, int squad, int[] given) => cards.Chunk(squad).SelectMany((men, index) =>
    {
        var sold = men.Where(man => !given.Contains(Cards.IdOf(man))).OrderByDescending(Worth).ToList();
        // Legendary cards are kept for the offer, which takes the five dearest. Turn 2 gets the
        // fourth to sixth of the usual ones; when cards run short, a pack is smaller.
        var usual = sold.Where(static man => Worth(man) < Gems["LEGENDARY"]).ToList();
        return Enumerable.Range(1, Turns)
            .Select(turn => Row(index + 1, turn, "KEY_STORE_PACKS_PVP", [.. usual.Skip((turn - 1) * CardsInPack).Take(CardsInPack)]))
            .Append(Row(index + 1, Turns + 1, "KEY_STORE_OFFER_PACKS_PVP", [.. sold.Take(CardsInOffer)]));
    });

    /// <summary>
    /// Countries and places count from 1: country 2 has the packs 7121 to 7123 and the offer 7124.
    /// </summary>
    private static int IdOf(int country, int place) => FirstId + country * IdsOfCountry + place;

    private static int Worth(JsonObject man) => Gems[(string)man["_Rarity"]!];

    private static JsonObject Row(int country, int place, string page, List<JsonObject> men)
    {
        var (id, ids) = (IdOf(country, place), men.ConvertAll(Cards.IdOf));
        return new()
        {
            ["_ProductId"] = id,
            ["_Title"] = place > Turns ? "KEY_PRODUCT_PVP_OFFER" : $"KEY_PRODUCT_PVP_PACK_{place}",
            ["_Launch"] = true,
            ["_UnlockLevel"] = 1,
            ["_IconUrl"] = Pictures[(place - 1) % Pictures.Length],
            ["_Category"] = page,
            ["_CategoryType"] = "PACK",
            ["_PurchaseVia"] = "IN_GAME_CURRENCY",
            ["_PremiumCurrency"] = (int)Math.Round(men.Sum(Worth) * Rebate),
            ["_ValidForSeconds"] = place > Turns ? 0 : SecondsOfTurn,
            ["_BackendInventoryID"] = $"item_{id}",
            ["_ItemList"] = Table.Numbers(ids),
            ["_ItemCountList"] = Table.Numbers(ids.Select(static _ => 1)),
        };
    }
}
