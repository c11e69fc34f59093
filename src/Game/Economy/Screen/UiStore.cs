using Framework.Ui;
using Game.App.Screens;
using Game.Backend;
using Game.Home;
using Game.Services;

namespace Game.Economy;

/// <summary>The general store: a row of groups, the pages of the chosen group, and the tiles of the chosen page.</summary>
public sealed class UiStore : ModeScreen
{
    public Choices _GroupTabs = null!;
    public Rows _ProductGroupParent = null!;
    public Choices _PageTabs = null!;
    public Rows _TabBtnParent = null!;
    public Label _PageNote = null!;
    public UIStoreTab _Tab = null!;
    public SceneObject _SeeMoreBtn = null!;
    public Button _PurseBtn = null!;
    public Label _PurseText = null!;

    /// <summary>Only pages with something on them, and only groups with such a page.</summary>
    private (string Group, string[] Pages)[] groups = [];
    private bool isAllSubscriptionSetShown;

    public string Page { get; private set; } = "";

    protected override int Id => UiScreenID.SCREEN_STORE;

    private int GroupIndex => Array.FindIndex(groups, group => group.Pages.Contains(Page));

    /// <summary>A page that has nothing to show gives way to the first that has.</summary>
    public void ShowTab(string aCategory)
    {
        if (!IsReady)
            return;
        groups =
        [
            .. StorePages.Groups
                .Select(static group => (group.Group, Pages: Array.FindAll(group.Pages, static page => StorePages.On(page).Count > 0)))
                .Where(static group => group.Pages.Length > 0),
        ];
        Page = StorePages.PageOf(aCategory);
        if (GroupIndex < 0)
            Page = groups is [var first, ..] ? first.Pages[0] : "";
        ShowTabs();
        ShowTiles();
        ShowPurse();
    }

    public void OnProductGroupToggleClick(int index) => ShowTab(index < groups.Length ? groups[index].Pages[0] : Page);

    public void OnPageToggleClick(int index) => ShowTab(GroupIndex >= 0 ? groups[GroupIndex].Pages[index] : Page);

    public void OnClickSeeMoreBtn()
    {
        isAllSubscriptionSetShown = true;
        RefreshStore();
    }

    public void OnClickPurse() => IAPManager.Instance.pStoreListnerRef.ShowSheet();

    public void RefreshStore() => ShowTab(Page);

    public override void OnBack() => mUiHome.OnClickHome();

    protected override void Fill()
    {
        DiscountOffers.PutOnSale();
        ProfileManager.Instance.InitEventModeSpecific();
        ProfileManager.Instance.InitStoreSpecific();
        ShowTab(mUiHome.StorePage ?? StoreCategory.Bundle);
        PurchaseReports.Funnel("Store_Impression");
    }

    protected override void Enabled()
    {
        base.Enabled();
        InGameStoreManager.RegisterOnIapStatusChangeCallBack(OnIapStatusChangeCallBack);
        InGameStoreManager.RegisterOnProductPurchaseSuccessfulCallBack(OnProductPurchase);
        StoreProductData.RegisterOnProductStatusUpdateCallBack(OnProductPurchase);
    }

    protected override void Disabled()
    {
        base.Disabled();
        InGameStoreManager.UnRegisterOnIapStatusChangeCallBack(OnIapStatusChangeCallBack);
        InGameStoreManager.UnRegisterOnProductPurchaseSuccessfulCallBack(OnProductPurchase);
        StoreProductData.UnRegisterOnProductStatusUpdateCallBack(OnProductPurchase);
    }

    private void OnIapStatusChangeCallBack(InGameStoreManager.IapStatus status) => ShowPurse();

    private void OnProductPurchase(StoreProductData product) => RefreshStore();

    private void ShowTabs()
    {
        var pages = GroupIndex < 0 ? [] : groups[GroupIndex].Pages;
        _ProductGroupParent.Show(groups, static (UIStoreTabButton tab, (string Group, string[] Pages) group) => tab.SetText(group.Group, group.Pages.Any(StorePages.IsSaleRunning)));
        _GroupTabs.SetWithoutTelling(GroupIndex);
        _TabBtnParent.Show(pages, static (UIStoreTabButton tab, string page) => tab.SetText(page, StorePages.IsSaleRunning(page)));
        _PageTabs.SetWithoutTelling(Array.IndexOf(pages, Page));
        _PageTabs.Object.IsActive = pages.Length > 1;
        _PageNote.Text = Terms.Find(Page + "_NOTE") ?? "";
    }

    private void ShowTiles()
    {
        var isCollapsed = Page == StoreCategory.Monthly && !isAllSubscriptionSetShown;
        _SeeMoreBtn.IsActive = isCollapsed;
        _Tab.InitializeTab(Page, isCollapsed ? StorePages.IsMainSubscription : null);
    }

    private void ShowPurse()
    {
        var till = IAPManager.Instance.pStoreListnerRef.State;
        _PurseBtn.Object.IsActive = till != null;
        _PurseText.Text = TillState.Words(till?.Purse ?? 0);
    }
}
