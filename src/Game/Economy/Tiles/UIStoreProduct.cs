using Framework.Ui;
using Game.App.Screens;
using Game.Backend;
using Game.Presentation.Sound;

namespace Game.Economy;

/// <summary>A button that buys one product: a tile of a store, or the button of an offer.</summary>
public abstract class UIStoreProduct : Component
{
    private static readonly int[] PacksThatStay = [5069, 5078, 5103, 5104, 5105, 5106, 5107, 5108];

    public readonly Signal PurchaseBegan = new();

    /// <summary>Follows every click, with whether he has bought it.</summary>
    public readonly Signal<bool> PurchaseEnded = new();

    /// <summary>It is the button of a popup that has shown what is in the product.</summary>
    public bool IsPopupItem;
    public StoreType mCurrentStoreType;

    private UiDialog? refStorePopup;

    public StoreProductData pAssignedProduct { get; private set; } = null!;

    public Button Button => GetComponent<Button>()!;

    public void AssignProduct(StoreProductData aProduct)
    {
        pAssignedProduct = aProduct;
        RefreshData();
    }

    public abstract void RefreshData();

    /// <summary>Whether the general store shows it.</summary>
    public static bool Validate(StoreProductData product) =>
        product._Launch && product.IsUnlocked() && !IsUsedUp(product)
        && Array.Exists(product._ItemList, static item => FeaturePlaces.IsInTheGame(StoreItems.KindOf(item)))
        && (product.IsSubscriptionProduct ? !Ownership.Hides(product) : !product.IsTimeBound() || product.GetProductStatus() == StoreProductData.ProductStatus.LAUNCH);

    public void OnClickReceiver()
    {
        if (pAssignedProduct is not { } product || refStorePopup is { IsAlive: true } || InGameStoreManager.pInstance.IsBuying)
            return;
        PurchaseBegan.Raise();
        if (IsPopupItem || product._ItemList.Length == 1 || product.IsNoAdsProduct)
            InGameStoreManager.pInstance.BuyProduct(this, mCurrentStoreType);
        else
            refStorePopup = StorePopup.Open(product, isPurchased: false, result => OnStorePopupResult(product, result));
        if (product._ItemList is [var item] && StoreItems.KindOf(item) is (RewardTypeEnum.eGrind or RewardTypeEnum.ePremium) and var kind)
            SoundManager.Instance?.PlayUISound(kind == RewardTypeEnum.eGrind ? SoundManager.UISOUND.COINS_SELECT : SoundManager.UISOUND.GEM_SELECT, false, 1);
    }

    protected override void Created() => Button.Clicked!.Add(OnClickReceiver);

    private static bool IsUsedUp(StoreProductData product) =>
        product._Category is StoreCategory.Packs or StoreCategory.PvpPacks && product.IsPurchasedPreviously() && !PacksThatStay.Contains(product._ProductId);

    // By now the offer may have ended under the open popup, or its tile has gone with the server.
    private void OnStorePopupResult(StoreProductData shown, int aResult)
    {
        refStorePopup!.HideImmediately();
        if (aResult == UiDialog.BTN_CANCEL && IsActive && pAssignedProduct == shown)
        {
            InGameStoreManager.pInstance.BuyProduct(this, mCurrentStoreType);
            return;
        }
        if (aResult == UiDialog.BTN_CANCEL && !InternetReachabilityVerifier.IsVerified)
            AtHome.SayNoConnection();
        else if (aResult == UiDialog.BTN_CANCEL)
            Dialogs.Tell("KEY_OFFER_OVER", new("KEY_OFFER_OVER_INFO", shown.Title));
        PurchaseEnded.Raise(false);
    }
}
