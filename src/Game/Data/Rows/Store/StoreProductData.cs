namespace Game.Data;

/// <summary>One row of the store: what it is, how it is paid, what is in it and when it is offered.</summary>
public sealed partial class StoreProductData : IAPProduct
{
    public int _ProductId;

    /// <summary>Only launched products are offered.</summary>
    public bool _Launch;

    /// <summary>The tab of the store, as in "KEY_STORE_PACKS".</summary>
    public string _Category = "";

    /// <summary>What kind of product it is, as in "PACK" or "COINS".</summary>
    public string _CategoryType = "";

    public string _ProductGroup = "";
    public string _IconUrl = "";
    public string _IconUrl2 = "";
    public string _CurrencyIconUrl = "";
    public string _HomeIconUrl = "";
    public string _Title = "";

    /// <summary>Contents: one store item id per entry, its count at the same place of <see cref="_ItemCountList"/>.</summary>
    public int[] _ItemList = [];
    public int[] _ItemIdList = [];
    public int[] _ItemCountList = [];

    public ConsumeVia _PurchaseVia;

    /// <summary>Prices in coins, gems, social points and tournament tickets.</summary>
    public int _GrindCurrency;
    public int _PremiumCurrency;
    public int _SocialCurrency;
    public int _TournamentTicketsCurrency;

    /// <summary>Percent; above 0 it is on sale.</summary>
    public float _SellDiscount;

    public int _UnlockLevel;

    /// <summary>Start of the launch window in UTC, and its length; 0 seconds: no window.</summary>
    public string _StartDateAndTime = "";
    public double _ValidForSeconds;

    /// <summary>Percent of a card's price that is paid in coins when a pack brings it a second time.</summary>
    public int _LiquidatePercentage = 50;

    /// <summary>The pack that a card sold only inside one belongs to.</summary>
    public int _InWhichPack;

    /// <summary>Price of the card's cricketer for one match.</summary>
    public int _HiringCost;

    /// <summary>Positions in the table of subscription rewards, from 1.</summary>
    public int[] _SubscriptionRewards = [];
    public bool _DoesTrialPeriodExist;
    public int _TrialPeriod;

    public enum ConsumeVia
    {
        AD,
        IN_GAME_CURRENCY,
        IN_APP,
        IN_EVENT,
        IN_LEGEND,
        FREE,
        IN_STORE_PACK,
    }
}
