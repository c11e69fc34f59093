/*
 * Turns the JSON of an event's rewards into brackets, each with a range and its reward blocks.
 * Read walks the kinds and their rows, takes the range from Bracket and the contents from
 * FatchRewardData, which hands its entries to Item or Currency. A null from one of these helpers
 * means "not recognised", and that row or entry is left out.
 */
using System.Text.Json.Nodes;
using Game.Backend;
using static Game.Data.EventSections;

namespace Game.Data;

/// <summary>Reads what the ranks of an event win: "absolute_number" are single ranks, "percentage" shares of the players.</summary>
internal static class EventRewardReader
{
    private static StaticGameData Tables => StaticGameData.Instance;

    public static List<EventRewardData> Read(JsonNode? rewards)
    {
        var brackets = new List<EventRewardData>();
        // The brackets keep the order of the JSON, and EventRewardData.IndexOf depends on it: the
        // first match wins, and shares are counted after the last single rank before them.
        foreach (var (kind, _) in rewards as JsonObject ?? [])
            foreach (var row in Objects(rewards, kind))
                if (row["reward"] is JsonObject reward && reward["reward_items"] is JsonObject items && Bracket(kind, row) is { } range)
                    brackets.Add(new(range.Type, reward["name"].Text(), range.Min, range.Max, FatchRewardData(items)));
        return brackets;
    }

    /// <summary>Items by what the server calls them, and currencies.</summary>
    public static List<RewardBlock> FatchRewardData(JsonObject items)
    {
        var blocks = new List<RewardBlock>();
        // A group that is no object gives no blocks.
        foreach (var (kind, group) in items)
            foreach (var (name, _) in group as JsonObject ?? [])
                if ((kind.Contains("inventory") ? Item(name, Int(group, name)) : kind.Contains("currency") ? Currency(name, Int(group, name)) : null) is { } block)
                    blocks.Add(block);
        return blocks;
    }

    /// <summary>
    /// The lower bound is exclusive, so rank 3 becomes 2 to 3 and only 3 fits. A missing rank reads
    /// as 0 and gives -1 to 0, which no rank from 1 up can match. Percentages pass unchanged.
    /// </summary>
    private static (RewardBracketTypeEnum Type, int Min, int Max)? Bracket(string kind, JsonObject row) =>
        kind.Contains("absolute_number") ? (RewardBracketTypeEnum.eRank, Int(row, "rank") - 1, Int(row, "rank"))
        : kind.Contains("percentage") ? (RewardBracketTypeEnum.ePercentage, Int(row, "min"), Int(row, "max"))
        : null;

    // A card is named by its product, as there is only ever one of it.
    private static RewardBlock? Item(string serverId, int count)
    {
        // Cards are tried first, since their block carries the product id where others carry the
        // count.
        if (Tables.TryGetStoreCricketerCardProductInfo(serverId, out var card))
            return new(RewardTypeEnum.eCricketerCard, card._ProductId);
        return Tables.TryGetStoreProductInfo(serverId, out var product) && Tables.GetRewardType(product._ProductId) is var kind and not RewardTypeEnum.None ? new(kind, count) : null;
    }

    /// <summary>
    /// Matching is by part of the name, in upper or lower case as written, and the first hit
    /// decides.
    /// </summary>
    private static RewardBlock? Currency(string name, int amount) =>
        name.Contains("PREMIUM") ? new(RewardTypeEnum.ePremium, amount)
        : name.Contains("GRIND") ? new(RewardTypeEnum.eGrind, amount)
        : name.Contains("SOCIALPOINTS") ? new(RewardTypeEnum.eSocialPoint, amount)
        : name.Contains("scores.scores['xp']") ? new(RewardTypeEnum.eXp, amount)
        : null;
}
