/*
 * Turns the server's reply into two sorted lists, gifts and news, and works out the rewards of
 * each gift. The constructor parses the letters, Sorted splits them by type, and Rewards reads the
 * raw reward items with the help of Counts. UserInbox makes a new instance for each successful
 * fetch, so letters held from before are then other objects with the same id; Find leads from one
 * to the other.
 */
using System.Text.Json.Nodes;
using Game.Backend;
using static Game.App.Content.RewardTypeEnum;

namespace Game.Home;

/// <summary>The player's letters, gifts and news apart, each with what still wants him first.</summary>
public sealed class InboxData
{
    /// <summary>The first of these that the name of a currency or score contains tells its kind.</summary>
    private static readonly (string Fragment, RewardTypeEnum Kind)[] Currencies =
    [
        ("PREMIUM", ePremium), ("GRIND", eGrind), ("SOCIALPOINTS", eSocialPoint), ("XP", eXp), ("RP", eRP), ("FP", eFanPoint),
        ("scores.scores['energy']", eEnergy), ("PLAYOFFTOKEN", ePlayoffToken), ("TOURNAMENTTICKETS", eTournamentTickets),
    ];

    public InboxData(JsonNode? reply)
    {
        var results = reply.Need("results").Elements().Select(static message => JsonHelper.RecordFromJson<Message>(message.ToJsonString())!).ToList();
        // A letter of any other type lands in neither list.
        rewardMessages = Sorted(results, InboxMessageType.REWARD, static message => message.is_claimed);
        infoMessages = Sorted(results, InboxMessageType.NEWS, static message => message.is_read);
        // The blocks are made once, with the claim state of the reply; marking a letter as claimed
        // later does not rebuild them.
        foreach (var message in rewardMessages)
            message.attrib.rewards.reward_BlockList = [.. Rewards(message.content.reference_id?["reward_items"], message.is_claimed)];
    }

    public List<Message> rewardMessages { get; }

    public List<Message> infoMessages { get; }

    /// <summary>
    /// A gift that has yet to open counts too, so this may be true while nothing can be claimed.
    /// </summary>
    public bool HasGifts => rewardMessages.Exists(static message => message.HasGift);

    public bool HasUnreadNews => infoMessages.Exists(static message => message.IsUnreadNews);

    public Message? Find(string id) => rewardMessages.Concat(infoMessages).FirstOrDefault(message => message.id == id);

    /// <summary>
    /// Done letters go last, except those of priority 0, which keep their place; within each group
    /// the lower number comes first, and equals stay in the server's order. Pending 2, done 1 and
    /// done 0 thus come out as done 0, pending 2, done 1.
    /// </summary>
    private static List<Message> Sorted(List<Message> all, InboxMessageType type, Func<Message, bool> isDone) =>
    [
        .. all.Where(message => message.message_type == type)
            .OrderBy(message => isDone(message) && message.attrib.priority != 0).ThenBy(static message => message.attrib.priority),
    ];

    private static IEnumerable<RewardBlock> Rewards(JsonNode? items, bool isClaimed)
    {
        var tables = StaticGameData.Instance;
        // An item in neither product table, or one described as none, is left out without an
        // error.
        foreach (var (item, count) in Counts(items?["inventory"]))
            if (tables.TryGetStoreProductInfo(item, out var product) || tables.TryGetStoreCricketerCardProductInfo(item, out product))
                if (new PvpSingleReward(product._ProductId, count) is var gift && Gifts.Describe(isClaimed ? gift : Gifts.Due(gift)) is { _Type: not None } reward)
                    yield return reward;
        // The match minds case. When nothing fits, Find gives a default pair whose fragment is
        // null, and the pattern drops it.
        foreach (var (name, count) in Counts(items?["currency"]).Concat(Counts(items?["score"])))
            if (Array.Find(Currencies, known => name.Contains(known.Fragment, StringComparison.Ordinal)) is (not null, var kind))
                yield return new(kind, count);
    }

    /// <summary>
    /// Zero and negative counts are dropped here, so that no reward block is made for them.
    /// </summary>
    private static IEnumerable<(string Name, int Count)> Counts(JsonNode? items) =>
        items.Members().Select(static item => (item.Key, Count: (int)item.Value.Whole())).Where(static item => item.Count > 0);
}
