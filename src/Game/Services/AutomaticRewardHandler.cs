/*
 * Turns the server's notifications into rewards that wait on disk until a screen has shown them.
 * LookForRewards polls, and the handler listens to the notifications from Created to Destroyed. A
 * message about a started league raises OnNewEvent; one about a paid reward goes to Keep, which
 * translates its items into blocks, stores a holder and raises OnRewardReady. A screen then takes
 * the holder from GetReadyEventRewardHolderObj and gives it to RemoveObj once it has been shown.
 * The list of finished events is stored separately and doesn't change with the holders.
 */
using System.Text.Json.Nodes;
using Game.Backend;
using static Game.App.Content.RewardTypeEnum;

namespace Game.Services;

/// <summary>
/// What events have brought the player while he was away. The server has paid it already; here it waits to be shown.
/// Both lists belong to the account that plays.
/// </summary>
public sealed class AutomaticRewardHandler : Component
{
    private const string HolderKey = "AUTO_REWARD_HOLDER_FILE";
    private const string TimerOverKey = "Msg_Auto_Reward_File";
    private const string strPremium = "currency:premium";
    private const string strGrind = "currency:grind";
    private const string strXP = "scores.scores['xp']";
    private const string strVault = "vault:";
    private const string strCard = "card:";

    /// <summary>A reward can be shown.</summary>
    public readonly Signal OnRewardReady = new();

    /// <summary>Brings the id of an event that has just begun.</summary>
    public readonly Signal<string> OnNewEvent = new();

    /// <summary>
    /// Only an assignment stores the list, so each change builds a new list and assigns it. Adding
    /// to what the getter returns would bypass SetObject.
    /// </summary>
    private static List<EventRewardHolder> Holders
    {
        get => PlayerPrefsPlus.GetObject<List<EventRewardHolder>>(HolderKey, []);
        set => PlayerPrefsPlus.SetObject(HolderKey, value);
    }

    private static List<string> TimersOver
    {
        get => PlayerPrefsPlus.GetObject<List<string>>(TimerOverKey, []);
        set => PlayerPrefsPlus.SetObject(TimerOverKey, value);
    }

    /// <summary>Asks the server once. It pays what is due before it answers.</summary>
    public void LookForRewards() => GWManager.PollNotifications(onetime: true, TAG: null);

    /// <summary>The event counts no more, and its prize may be had.</summary>
    public void AddEventIdToTimerOverList(string eventId)
    {
        // An event that is listed already causes neither a second entry nor another poll.
        if (IsEventIdInTimerOverList(eventId))
            return;
        TimersOver = [.. TimersOver, eventId];
        LookForRewards();
    }

    public void RemoveEventIdFromTimerOverList(string eventId)
    {
        if (IsEventIdInTimerOverList(eventId))
            TimersOver = [.. TimersOver.Where(id => id != eventId)];
    }

    public bool IsEventIdInTimerOverList(string eventId) => TimersOver.Contains(eventId);

    public List<string> GetEventOverIdList() => TimersOver;

    public EventRewardHolder? GetEventRewardHolder(string eventId) => Holders.Find(holder => holder.GetEventId() == eventId);

    /// <summary>
    /// The first match in stored order, thus the one kept longest ago; null when none is ready.
    /// </summary>
    public EventRewardHolder? GetReadyEventRewardHolderObj() => Holders.Find(static holder => holder.GetRewardReadyStatus());

    /// <summary>It has been shown.</summary>
    public void RemoveObj(EventRewardHolder shown) => Holders = [.. Holders.Where(holder => holder.GetEventId() != shown.GetEventId())];

    protected override void Created()
    {
        base.Created();
        Backend.Events.Notifications.OnNotificationMsgsReceived.Add(OnNotificationMsgsReceived);
    }

    protected override void Destroyed()
    {
        Backend.Events.Notifications.OnNotificationMsgsReceived.Remove(OnNotificationMsgsReceived);
        base.Destroyed();
    }

    /// <summary>
    /// The first kind found in the key decides, and a key of no known kind adds nothing. Vault and
    /// card keys carry a product id after the prefix: "card:abc" is looked up as "abc". A vault
    /// product counts only if it is tickets. A card's block holds the product id where the others
    /// hold the quantity.
    /// </summary>
    private static void AddValidBlocksInList(List<RewardBlock> blocks, string key, int quantity)
    {
        if (quantity < 1)
            return;
        if (Has(strPremium))
            blocks.Add(new(ePremium, quantity));
        else if (Has(strGrind))
            blocks.Add(new(eGrind, quantity));
        else if (Has(strXP))
            blocks.Add(new(eXp, quantity));
        else if (Has(strVault))
        {
            if (StaticGameData.Instance.TryGetStoreProductInfo(key[strVault.Length..], out var product) && StoreItems.KindOf(product._ProductId) == eTickets)
                blocks.Add(new(eTickets, quantity));
        }
        else if (Has(strCard) && StaticGameData.Instance.TryGetStoreCricketerCardProductInfo(key[strCard.Length..], out var card))
            blocks.Add(new(eCricketerCard, card._ProductId));

        bool Has(string kind) => key.Contains(kind, StringComparison.OrdinalIgnoreCase);
    }

    // The news are gone from the server, so what they bring is stored before anything is waited for.
    private void OnNotificationMsgsReceived(List<GWNotificationMessage> messages, string? tag)
    {
        // Messages of other types or shapes are passed over. A reward needs a league id, since
        // holders are found and replaced by it, and only the first entry of its list is read.
        foreach (var message in messages)
            if (message is { type: GWMsgType.MSG_TYPE_LEAGUE_STARTED, data: GWLeague league })
                OnNewEvent.Raise(league.league_id);
            else if (message is { type: GWMsgType.MSG_TYPE_REWARDS_RECEIVED, data: List<GWRewardEntry> and [var reward, ..] } && message.raw_msg["custom"] is { } custom && custom["league_id"] != null)
                Keep(custom, reward);
    }

    private void Keep(JsonNode custom, GWRewardEntry reward)
    {
        var blocks = new List<RewardBlock>();
        foreach (var (key, state) in reward.reward_items)
            AddValidBlocksInList(blocks, key, (int)state.quantity);
        // Nothing that can be shown: an earlier holder of the same event stays, and neither the
        // refreshes nor the signal follow.
        if (blocks.Count == 0)
            return;
        var holder = new EventRewardHolder(custom.Count("rank"), custom["name"].Text(), custom["league_id"].Text())
        {
            WinningClub = custom.Count("winner"),
            WinnersPoints = custom.Count("winner_points"),
            LosersPoints = custom.Count("loser_points"),
        };
        holder.SetRewards(blocks);
        // An event has one holder at most, so a repeated message replaces the earlier one and
        // moves it to the end. Storing comes before the signal, because a listener that looks for
        // a ready holder reads the stored list.
        RemoveObj(holder);
        Holders = [.. Holders, holder];
        // The server has paid already, so the wallet and inventory held here are out of date until
        // they are asked for again.
        GWManager.User?.wallet.Refresh(null);
        GWManager.User?.inventory.Refresh(null);
        OnRewardReady.Raise();
    }
}
