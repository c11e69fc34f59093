namespace Game.Data;

/// <summary>What the store does for the floors below it. Every callback is answered once, when the popups have gone.</summary>
public interface IStoreFront
{
    bool CanTurnToPage { get; }

    void TurnToPage(string category);

    void OfferSubscription(ESubscriptionRewards feature, Action<bool> ended);

    void OfferBestFit(Cost cost, Action<bool> ended);

    void OfferPack(Cost cost, StoreProductData pack, Action? buying, Action<bool> ended);

    void ShowGoldPass();

    /// <summary>Tells all about a card. False when that is being done for one already.</summary>
    /// <param name="isForRace">Nobody tires there, and he can be bought on the spot.</param>
    bool ShowCard(CricketerCard card, bool isForRace = false);

    /// <summary>Tells all about a card that the player will be given.</summary>
    void ShowGift(CricketerCard card);

    void OfferCard(CricketerCard card);
}

/// <summary>How a match, or anything else below the store, asks for it.</summary>
public static class StoreFront
{
    private static readonly PerWorld<IStoreFront?> Open = new();

    public static ref IStoreFront? Current => ref Open.Value;

    /// <summary>The store screen is within reach: no match is being played.</summary>
    public static bool CanTurnToPage => Current is { CanTurnToPage: true };

    public static void TurnToPage(string category) => Current?.TurnToPage(category);

    /// <summary>Offers the premium membership for one of its features.</summary>
    /// <param name="ended">Is told whether he has subscribed.</param>
    public static void OfferSubscription(ESubscriptionRewards feature, Action<bool>? ended = null)
    {
        if (Current is { } store)
            store.OfferSubscription(feature, bought => ended?.Invoke(bought));
        else
            ended?.Invoke(false);
    }

    /// <summary>The same unasked: only while he lacks the feature, and only as often as its row allows.</summary>
    public static void SuggestSubscription(ESubscriptionRewards feature, Action<bool>? ended = null)
    {
        var player = ProfileManager.Instance;
        if (player.IsUserSubscribedForFeature(feature) || player.GetSubscriptionInfoPopupFrequency(feature) == 0)
        {
            ended?.Invoke(false);
            return;
        }
        player.UpdateSubscriptionInfoPopupFrequency(feature);
        OfferSubscription(feature, ended);
    }

    /// <summary>Offers the pack of coins or gems that best makes up what is missing.</summary>
    /// <param name="ended">Is told whether he has bought it.</param>
    public static void OfferBestFit(Cost cost, Action<bool> ended)
    {
        if (Current is { } store)
            store.OfferBestFit(cost, ended);
        else
            ended(false);
    }

    /// <summary>The same with a pack of the asker's choice.</summary>
    /// <param name="buying">Hears of each attempt to buy it.</param>
    public static void OfferPack(Cost cost, StoreProductData pack, Action buying, Action<bool> ended)
    {
        if (Current is { } store)
            store.OfferPack(cost, pack, buying, ended);
        else
            ended(false);
    }

    /// <summary>Shows how far his fan points have brought him.</summary>
    public static void ShowGoldPass() => Current?.ShowGoldPass();
}
