using System.Globalization;
using System.Text.Json.Serialization;
using Game.Services;

namespace Game.Data;

/// <content>What a product is to this player, and what it costs him.</content>
public sealed partial class StoreProductData
{
    private const int CoinsPerGem = 50;
    private const string DefaultPicture = "pictures/Store/cardpack_default";

    /// <summary>With how many he has now.</summary>
    [JsonIgnore]
    public readonly Signal<int> OnAddedToInventory = new();

    [JsonIgnore]
    public StoreType mCurrentStoreType;

    [JsonIgnore]
    public PVPPackTimerStatusFor mPvpTimerStatusFor;

    /// <summary>It is offered for one PvP team or cricketer.</summary>
    [JsonIgnore]
    public bool mSpecificCricketerPack;

    /// <summary>The product at its full price, in whose place this one is on sale.</summary>
    [JsonIgnore]
    public StoreProductData? Replaces;

    public string Title => I2Utility.Format(_Title, Amount);

    /// <summary>What it gives, where its contents don't say so; else empty.</summary>
    public string Description => Terms.Find(IsTournamentProduct ? "KEY_PRODUCT_TOURNAMENT_INFO" : _Title + "_INFO") ?? "";

    /// <summary>The source of its picture. A tournament shows its trophy, a card its portrait.</summary>
    public string Picture => field ??= (_IconUrl.Contains('/') ? CardPictures.Portrait(_IconUrl) : ContentFiles.FindPicture(IsTournamentProduct ? "trophies" : "Store", _IconUrl))
        ?? DefaultPicture;

    /// <summary>How many it brings of its first item.</summary>
    public int Amount => _ItemCountList.FirstOrDefault();

    public IEnumerable<(int Item, int Count)> Contents => _ItemList.Zip(_ItemCountList);

    public bool IsSubscriptionProduct => _ProductType == Subscription;

    public bool IsTournamentProduct => _ProductGroup == StoreCategory.TournamentGroup;

    public bool IsNoAdsProduct => _ProductId == StaticGameData.noAdsIAPStoreId;

    /// <summary>The first of its prices in the game's currencies; none when it names none.</summary>
    public Cost? Cost =>
        _GrindCurrency > 0 ? new(RewardTypeEnum.eGrind, _GrindCurrency)
        : _PremiumCurrency > 0 ? new(RewardTypeEnum.ePremium, _PremiumCurrency)
        : _SocialCurrency > 0 ? new(RewardTypeEnum.eSocialPoint, _SocialCurrency)
        : _TournamentTicketsCurrency > 0 ? new(RewardTypeEnum.eTournamentTickets, _TournamentTicketsCurrency)
        : null;

    /// <summary>What a card pays that he has already.</summary>
    public int CoinsForSpare => (_GrindCurrency > 0 ? _GrindCurrency : _PremiumCurrency * CoinsPerGem) * _LiquidatePercentage / 100;

    private static ProfileManager? Player => ProfileManager.Instance is { IsAlive: true } player ? player : null;

    /// <summary>It may be offered.</summary>
    public static bool ValidateStoreProduct(StoreProductData product) =>
        !(product._Category == StoreCategory.Packs && product.IsPurchasedPreviously()) && product.IsOnOffer();

    /// <summary>It counts for the badge of the store.</summary>
    public static bool ValidateStoreProductForSaleTag(StoreProductData product) =>
        !(product._Category == StoreCategory.Packs && product.IsAlReadyAdded()) && product.IsOnOffer();

    public bool IsUnlocked() => ProfileManager.Instance.GetUserLevel() >= _UnlockLevel;

    /// <summary>A wrapping of other things; the row of a ticket itself is none.</summary>
    public bool IsPack() => _CategoryType switch
    {
        "PACK" or "COINS" or "GEMS" or "ENERGY" or "TOURNAMENT_TICKET" => true,
        "EVENT_TICKET" or "PVP_TICKET" => _ItemList is [var first, ..] && first != _ProductId,
        _ => false,
    };

    public bool IsPurchasedPreviously() => IsPack() ? Player?.CheckPackPurchasedPreviously(_ProductId) == true : IsAlReadyAdded();

    public bool IsAlReadyAdded() => Player?.IsInventoryHasItem(_ProductId) == true;

    public void ItemIsAddedToInventory() => OnAddedToInventory.Raise(ProfileManager.Instance.GetInventoryItemCount(_ProductId));

    /// <summary>Its price at the till; empty while that isn't known.</summary>
    public string GetCostString() => IAPManager.Instance.GetProductLocalizedCostString(_PlayStoreId);

    public decimal GetDecimalCost() => IAPManager.Instance.GetProductLocalizedCost(_PlayStoreId);

    public string GetCost() => GetDecimalCost().ToString(CultureInfo.InvariantCulture);

    public string GetCurrencyCode() => IAPManager.Instance.GetISOCurrencyCode(_PlayStoreId);

    private bool IsOnOffer() => _Launch && IsUnlocked() && (!IsTimeBound() || GetProductStatus() == ProductStatus.LAUNCH);
}
