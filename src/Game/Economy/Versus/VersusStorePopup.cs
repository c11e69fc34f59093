/*
 * Gives the versus stores their common page: a tab of tiles, a title and a text for when nothing
 * is left to buy. A derived popup first stores what its FillTab needs and then calls Fill, which
 * draws the tab and checks HasOffer. While enabled, the popup redraws the tab after purchases and
 * store status changes.
 */
using Framework.Ui;

namespace Game.Economy;

/// <summary>One page of a store, over a screen of play against others.</summary>
public abstract class VersusStorePopup : StoreDialog
{
    private const int NarrowTiles = 3;
    private const float NarrowWidth = 1344;

    public UIStoreTab _Tab = null!;
    public Label _NoProductExistText = null!;

    /// <summary>Something on it can still be bought.</summary>
    protected virtual bool HasOffer => _Tab.pUIStoreProductList.Any(static tile => tile.Object.IsActive && !(tile.pAssignedProduct._Category is StoreCategory.PvpPacks or StoreCategory.Packs && tile.pAssignedProduct.IsPurchasedPreviously()));

    /// <summary>Shows the page anew after something has been bought.</summary>
    protected abstract int FillTab();

    /// <summary>
    /// An override should do its own marking before it calls this, because HasOffer is asked right
    /// after the redraw.
    /// </summary>
    protected virtual void OnProductPurchaseSuccess(StoreProductData product)
    {
        _Tab.RefreshTab();
        SayWhetherEmpty();
    }

    protected void Fill(LocalizationKey title)
    {
        SetTitleText($"{title}");
        // FillTab draws the tiles and returns the number compared here. With 3 the panel gets the
        // narrow width; with 4 it keeps the width it has.
        if (FillTab() <= NarrowTiles)
            _MainPanel!.Object.GetComponent<Widget>()!.Width = NarrowWidth;
        PurchaseReports.Funnel("Store_Impression");
        SayWhetherEmpty();
    }

    protected void SayWhetherEmpty() => _NoProductExistText.Object.IsActive = !HasOffer;

    protected override void Enabled()
    {
        base.Enabled();
        InGameStoreManager.RegisterOnProductPurchaseSuccessfulCallBack(OnProductPurchaseSuccess);
        InGameStoreManager.RegisterOnIapStatusChangeCallBack(OnIapStatusChange);
    }

    protected override void Disabled()
    {
        base.Disabled();
        InGameStoreManager.UnRegisterOnProductPurchaseSuccessfulCallBack(OnProductPurchaseSuccess);
        InGameStoreManager.UnRegisterOnIapStatusChangeCallBack(OnIapStatusChange);
    }

    private void OnIapStatusChange(InGameStoreManager.IapStatus status) => _Tab.RefreshTab();
}
