using Game.Services;

namespace Game.Economy;

/// <summary>Offers the one pack that best makes up the coins or gems that are missing.</summary>
public sealed class PurchaseItemPopup : StoreDialog
{
    public const int Failed = 0;
    public const int Bought = 1;
    public const int Closed = 2;

    public UIStoreSingleProduct mUIStoreSingleProduct = null!;

    private Action<int>? onResult;
    private PurchaseCallScreenFrom? mPurchaseScreenFrom;
    private Cost needed;

    public enum PurchaseCallScreenFrom
    {
        eCHANGE_TEAM,
        eMATCH_FIXTURE_PLAY,
    }

    /// <summary>What the reports call the fixture or the team for which it is bought.</summary>
    public (int MatchIndex, string Team) Occasion { get; set; } = (0, "");

    public static string GetItemName(int storeItemId) => StoreItems.KindOf(storeItemId) == RewardTypeEnum.eGrind ? "Coins" : "Gem";

    /// <param name="callback">Hears of each attempt, and of the cross. The popup stays after a failed one, and else goes.</param>
    /// <param name="screen">The screen of the career that asks, where one does.</param>
    public void SetInfo(int count, int storeItemId, Action<int>? callback, PurchaseCallScreenFrom? screen, StoreProductData? product)
    {
        (needed, onResult, mPurchaseScreenFrom) = (new(StoreItems.KindOf(storeItemId), count), callback, screen);
        var stem = needed.Kind == RewardTypeEnum.eGrind ? "KEY_NOCOIN_PURCHASE_POPUP" : "KEY_NOGEM_PURCHASE_POPUP";
        SetTitleText(stem + "_TITLE");
        SetBodyText(I2Utility.Format(stem + "_INFO", needed.Missing));
        if (product != null)
            mUIStoreSingleProduct.AssignProduct(product);
        else
            End(Failed);
    }

    protected override void OnResult(int button)
    {
        if (button == BTN_BACK)
            End(Closed);
    }

    protected override void Created()
    {
        base.Created();
        mUIStoreSingleProduct.PurchaseBegan.Add(CallAnalytics);
        mUIStoreSingleProduct.PurchaseEnded.Add(OnPurchaseEnded);
    }

    private void OnPurchaseEnded(bool isBought)
    {
        if (isBought)
            End(Bought);
        else
            onResult?.Invoke(Failed);
    }

    private void End(int result)
    {
        // Told first, the asker can take back what he has laid into the popup.
        onResult?.Invoke(result);
        HideImmediately();
    }

    private void CallAnalytics()
    {
        var (pack, currency) = (mUIStoreSingleProduct.pAssignedProduct._Title, GetItemName(StaticGameData.Instance.GetStoreProductId(needed.Kind)));
        var deficit = Math.Abs(needed.Amount - needed.Balance);
        if (mPurchaseScreenFrom == PurchaseCallScreenFrom.eMATCH_FIXTURE_PLAY)
            AnalyticsEvent.IAPMatchFeeEvent(Occasion.MatchIndex, "", pack, "Clicks", currency, deficit, 0, 0, 0, 0, 0);
        else if (mPurchaseScreenFrom == PurchaseCallScreenFrom.eCHANGE_TEAM)
            AnalyticsEvent.IAPTournamentChangeTeamEvent(Occasion.Team, "", pack, "Clicks", currency, deficit, 0, 0, 0, 0, 0);
    }
}
