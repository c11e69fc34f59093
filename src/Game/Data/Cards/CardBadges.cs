/*
 * Keeps two badges for a card, "new" and "on sale", in PlayerPrefsPlus under keys made from the
 * product ID. The constructor listens for the card being added to the inventory and, while it
 * isn't owned, for a level-up or a pack launch that could put it on sale. ChkIfUnlockedForPurchase
 * answers the latter two and stops waiting once the card can be bought. StopListening has to be
 * called when the card is dropped, or the signals keep calling it.
 */
using Game.App.Screens;
using static Game.App.Screens.UiBadgeManager.BADGE_TYPE;

namespace Game.Data;

/// <summary>What is news about a card: that it has just come, or that it can be bought now. The starting eleven is never news.</summary>
internal sealed class CardBadges
{
    private readonly CricketerCard card;
    private readonly StoreProductData product;
    private readonly bool mIsDefaultCard;
    private readonly string newKey;
    private readonly string saleKey;

    public CardBadges(CricketerCard card, StoreProductData product)
    {
        (this.card, this.product) = (card, product);
        (newKey, saleKey) = ($"BADGE_FOR_NEW_CARD{product._ProductId}", $"BADGE_AVAILABLE_FOR_PURCHASE{product._ProductId}");
        mIsDefaultCard = StaticGameData.Instance.pEventModeGlobalData._FTUE_CricketerCardReward.Contains(product._ProductId);
        product.OnAddedToInventory.Add(OnAddedToInventory);
        if (card.IsOwnedByUser())
            return;
        // A product that is already unlocked gains nothing from a level-up, so the signal is
        // joined only for a locked one.
        if (!product.IsUnlocked())
            ProfileManager.OnProfileLevelUp.Add(ChkIfUnlockedForPurchase);
        card.pContainerStorePack?.OnProductStatusLaunch.Add(ChkIfUnlockedForPurchase);
    }

    public bool IsNew
    {
        get => !mIsDefaultCard && PlayerPrefsPlus.GetBool(newKey);
        set
        {
            // An unchanged value returns early, so the badge manager hears of real changes only.
            if (mIsDefaultCard || value == IsNew)
                return;
            PlayerPrefsPlus.SetBool(newKey, value);
            UiBadgeManager.Instance.BadgeUpdated(NEW_CRICKETER);
        }
    }

    /// <summary>Once cleared it never comes back.</summary>
    public bool IsOnSale
    {
        // Until a value is stored the answer is worked out from CanBeBought; from then on the
        // stored value decides, even if the card's state changes.
        get => !mIsDefaultCard && (PlayerPrefsPlus.HasKey(saleKey) ? PlayerPrefsPlus.GetBool(saleKey) : CanBeBought);
        set
        {
            // True is stored only if nothing was stored before, so a badge once cleared stays
            // cleared. False is stored only while the badge shows.
            if (mIsDefaultCard || (value ? PlayerPrefsPlus.HasKey(saleKey) : !IsOnSale))
                return;
            PlayerPrefsPlus.SetBool(saleKey, value);
            if (!value)
                UiBadgeManager.Instance.BadgeUpdated(CRICKETER_AVAILABLE_FOR_PURCHASE);
        }
    }

    /// <summary>
    /// Two ways count for a card not owned: a price other than 0 in either currency on an unlocked
    /// product, or a pack that passes validation now.
    /// </summary>
    private bool CanBeBought => !card.IsOwnedByUser()
        && ((product is { _PurchaseVia: StoreProductData.ConsumeVia.IN_GAME_CURRENCY } and ({ _GrindCurrency: not 0 } or { _PremiumCurrency: not 0 }) && product.IsUnlocked())
            || (card.pContainerStorePack is { } pack && StoreProductData.ValidateStoreProduct(pack)));

    public void OnAddedToInventory(int count)
    {
        if (mIsDefaultCard)
            return;
        IsNew = true;
        // Written directly, because the setter would skip it: an owned card already reads as not
        // on sale, and no value would be stored.
        PlayerPrefsPlus.SetBool(saleKey, false);
        UiBadgeManager.Instance.BadgeUpdated(CRICKETER_AVAILABLE_FOR_PURCHASE);
    }

    public void ChkIfUnlockedForPurchase()
    {
        // Stays subscribed when the card can't be bought yet, so a later level-up or launch tries
        // again.
        if (!CanBeBought)
            return;
        IsOnSale = true;
        StopWaiting();
    }

    public void StopListening()
    {
        product.OnAddedToInventory.Remove(OnAddedToInventory);
        StopWaiting();
    }

    private void StopWaiting()
    {
        ProfileManager.OnProfileLevelUp.Remove(ChkIfUnlockedForPurchase);
        card.pContainerStorePack?.OnProductStatusLaunch.Remove(ChkIfUnlockedForPurchase);
    }
}
