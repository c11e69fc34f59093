/*
 * Books gifts for a player, or describes them for a notification, from one JSON object with the
 * optional parts "inventory", "currency" and "score". Both ways read the parts through the same
 * filter, so they agree on which entries count. They can still differ in one thing: a card that
 * the player holds is described as a card but paid in coins.
 */
using Server.Profiles;

namespace Server.Economy;

/// <summary>Pays what a letter or a prize names: items, currencies and scores, each with its amount.</summary>
internal static class Gifts
{
    public static void Pay(Call call, JsonNode gifts)
    {
        // An id that the catalogue can't resolve throws, and the refusal takes back the gifts
        // booked before it.
        foreach (var (item, count) in Counts(gifts["inventory"]))
            Inventories.GiveOrRefund(call, call.Catalogue.ProductOf(item), count);
        foreach (var (currency, count) in Counts(gifts["currency"]))
            Wallets.Change(call, currency, count);
        foreach (var (score, count) in Counts(gifts["score"]))
            Scores.Add(call, score, count);
    }

    /// <summary>As a reward of a notification, which has one list for all.</summary>
    public static JsonObject Describe(Call call, JsonNode gifts)
    {
        var items = Counts(gifts["inventory"]).Select(item => ($"{ShelfOf(item.Name)}:{item.Name}", item.Count));
        var currencies = Counts(gifts["currency"])
            .Select(static currency => ($"currency:{currency.Name.ToLowerInvariant()}", currency.Count));
        var scores = Counts(gifts["score"])
            .Select(static score => ($"scores.scores['{score.Name.ToLowerInvariant()}']", score.Count));
        return items.Concat(currencies).Concat(scores).ToObject();

        string ShelfOf(string item) => call.Catalogue.IsCard(call.Catalogue.ProductOf(item)) ? "card" : "vault";
    }

    /// <summary>
    /// A missing part counts as empty. Amounts of 0 or less are dropped, so a gift can't take
    /// anything away.
    /// </summary>
    private static IEnumerable<(string Name, int Count)> Counts(JsonNode? gifts) =>
        (gifts?.AsObject() ?? []).Select(
            static gift => (gift.Key, (int)gift.Value!)).Where(static gift => gift.Item2 > 0);
}
