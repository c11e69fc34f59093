using Game.Match;
using Game.Services;

namespace Game.Career;

/// <summary>What finishing a set brings: one thing, and perhaps fan points beside it.</summary>
public sealed class SetReward
{
    /// <summary>Of several in one set, the first of these counts.</summary>
    private static readonly Kind[] Kinds =
    [
        new(SetRewardType.GRINDCURRENCY, "KEY_COINS", "KEY_REWARD_COIN_POPUP_TITLE", "Currency", "pictures/Store/coins_3", static set => set.GetRewardItemCnt(Ids._StoreItemIdForGrindCurrency)),
        new(SetRewardType.PREMIUMCURRENCY, "KEY_GEMS", "KEY_REWARD_GEM_POPUP_TITLE", "Currency", "pictures/Store/gems_3", static set => set.GetRewardItemCnt(Ids._StoreItemIdForPremiumCurrency)),
        new(SetRewardType.ENERGY, "KEY_ENERGY_FULL", "KEY_REWARD_ENERGY_POPUP_TITLE", "Energy", "pictures/Store/energy", static set => set.GetRewardItemCnt(Ids._StoreItemIdForEnergy)),
        new(SetRewardType.INVENTORY_ITEM, "KEY_EVENT_TICKETS", "KEY_REWARD_EVENTTICKET_POPUP_TITLE", "Currency", "pictures/Store/event_2", static set => set.GetRewardItemCnt(Ids._StoreItemIdForEventTicket)),
        new(SetRewardType.RP, "KEY_REPUTATION_POINT", "KEY_REWARD_RP_POPUP_TITLE", "RP", "icons/rewards/eRP", static set => set.GetRewardItemCnt(Ids._StoreItemIdForRP)),
        new(SetRewardType.CARD, "KEY_PLAYER_CARDS", "KEY_REWARD_CARD_POPUP_TITLE", "CARD", "icons/rewards/eCricketerCard", static set => set.GetRewardedCricketerList().FirstOrDefault()),
    ];

    private static readonly Kind Nothing = new(SetRewardType.NONE, "KEY_REWARD", "KEY_REWARD", "", "icons/gifts/open", static _ => 0);

    private readonly int set;

    public SetReward(int set)
    {
        this.set = set;
        var row = StaticGameData.Instance.GetLegendarySetOfMatchesInfo(set);
        What = Array.Find(Kinds, kind => kind.ValueIn(row) > 0) ?? Nothing;
        (Value, FanPoints) = (What.ValueIn(row), row.GetRewardItemCnt(Ids._StoreItemIdForFanPoint));

        // A card that he has bought meanwhile comes as coins.
        if (Card is { pProduct: { } spare } && State != SetRewardState.Claimed && spare.IsAlReadyAdded())
            (What, Value) = (Kinds[0], spare.CoinsForSpare);
    }

    public Kind What { get; }

    /// <summary>How many; of a card, whose.</summary>
    public int Value { get; }

    public int FanPoints { get; }

    public int FanPointsOfSubscriber => 2 * FanPoints;

    public CricketerCard? Card => What.Type == SetRewardType.CARD ? Player.GetCrickterCardInfo(Value) : null;

    public SetRewardState State => Player.GetSetRewardState(set);

    /// <summary>Of energy that he can't hold as a whole some would be lost.</summary>
    public bool HasNoRoom => What.Type == SetRewardType.ENERGY && !Player.HasUnlimitedEnergy && Player.GetCurrEnergyCnt() > Math.Max(0, Player.GetMaxEnergy() - Value);

    /// <summary>It waits until he has spent his own.</summary>
    public bool IsKept => State == SetRewardState.Ready && HasNoRoom;

    /// <summary>Perhaps at another computer, of which the record here doesn't know yet.</summary>
    public bool IsPaid => Player.IsPaid(Mark);

    /// <summary>Energy never reaches the server, and a card shows itself when it does.</summary>
    public bool WaitsForServer => FanPoints > 0 || What.Type is not (SetRewardType.ENERGY or SetRewardType.CARD);

    private string Mark => $"legend-set-{set}";

    private static GlobalData Ids => StaticGameData.Instance.pGlobalDataInstance;

    private static ProfileManager Player => ProfileManager.Instance;

    /// <summary>Credits it and marks it as claimed, both or neither.</summary>
    public void Claim(bool isByAd) => Player.Together(() =>
    {
        Player.PayOnce(Mark, Credit);
        Player.ClaimedLegendaryModeSetReward(set, isByAd, What.ReportedAs, What.Name, Value);
    });

    private void Credit()
    {
        switch (What.Type)
        {
            case SetRewardType.GRINDCURRENCY:
                Player.AddGrindCurrency(Value, aTag: SyncPoint.TAG_WALLET);
                break;
            case SetRewardType.PREMIUMCURRENCY:
                Player.AddPremiumCurrency(Value, aTag: SyncPoint.TAG_WALLET);
                break;
            case SetRewardType.ENERGY:
                Player.AddEnergy(Value);
                break;
            case SetRewardType.INVENTORY_ITEM:
                Player.AddItemToInventory(Ids._StoreItemIdForEventTicket, Value, aTag: $"{Ids._StoreItemIdForEventTicket}");
                break;
            case SetRewardType.RP:
                Player.AddReputationPoint(Value, aTag: SyncPoint.TAG_PROFILE_SCORE);
                break;
            case SetRewardType.CARD when Card is { pProduct: { } product } card:
                Player.AddCardToInventoryForAddOrLiquid(product, 1, aTag: "TAG_SET_REWARD_SYNCED");
                AnalyticsEvent.CardAvailableToPlayEvent(card.pCricketer!._Name, "Set_Reward");
                break;
        }
        if (FanPoints > 0)
            Player.AddFanPoints(Player.IsSubscribedUser() ? FanPointsOfSubscriber : FanPoints, aTag: SyncPoint.TAG_PROFILE_SCORE);
    }

    /// <param name="Name">The key of its name; <paramref name="Title"/> is that of its popup's title.</param>
    public sealed record Kind(SetRewardType Type, string Name, string Title, string ReportedAs, string Picture, Func<LegendaryModeSetOfMatchData, int> ValueIn);
}
