/*
 * Builds the store from StorePages and keeps the group tabs, the page tabs and the pager in step.
 * OpenAt works out groups, pages and mTabList together, so one place number fits the page list,
 * the tab list and the pager. A tap on a tab only moves the pager; the turned page then arrives in
 * OnPageTurned, which sets Page, redraws the tabs and fills the tiles. A purchase or a changed
 * product status runs OpenAt again for the same page.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;
using Game.Home;
using Game.Services;

namespace Game.Economy;

/// <summary>The general store: a row of groups, the tabs of the chosen group, and all pages side by side. Only a page in sight is filled.</summary>
public sealed class UiStore : ModeScreen
{
    public Choices _GroupTabs = null!;
    public Rows _ProductGroupParent = null!;
    public Choices _PageTabs = null!;
    public Rows _TabBtnParent = null!;
    public Label _PageNote = null!;
    public Pager _Pager = null!;
    public Rows _TabParent = null!;
    public SceneObject _SeeMoreBtn = null!;
    public Button _PurseBtn = null!;
    public Label _PurseText = null!;

    /// <summary>Only pages with something on them, and only groups with such a page.</summary>
    private (string Group, string[] Pages)[] groups = [];
    /// <summary>
    /// The pages of all groups in one row. If only bundles and subscriptions have products, place 0
    /// is Bundle and place 1 is Monthly.
    /// </summary>
    private string[] pages = [];
    private IReadOnlyList<UIStoreTab> mTabList = [];
    /// <summary>
    /// Stays set once he has asked for more, so later refreshes keep the full list.
    /// </summary>
    private bool isAllSubscriptionSetShown;

    public string Page { get; private set; } = "";

    public UIStoreTab Tab => mTabList[_Pager.Page];

    protected override int Id => UiScreenID.SCREEN_STORE;

    /// <summary>
    /// −1 while Page belongs to no group, as before the first page is shown.
    /// </summary>
    private int GroupIndex => Array.FindIndex(groups, group => group.Pages.Contains(Page));

    public void ShowTab(string aCategory)
    {
        if (IsReady)
            _Pager.GoTo(PlaceOf(aCategory));
    }

    public void OnPageTurned(int place)
    {
        Page = pages[place];
        ShowTabs();
        ShowTiles(place);
    }

    public void OnSettled(int place)
    {
        // Hiding the pages out of sight also marks them as unfilled: Tick fills a page anew when
        // it comes back inactive.
        foreach (var (index, tab) in mTabList.Index())
            tab.Object.IsActive = index == place;
    }

    /// <summary>
    /// An index past the last group falls back to the current page.
    /// </summary>
    public void OnProductGroupToggleClick(int index) => ShowTab(index < groups.Length ? groups[index].Pages[0] : Page);

    public void OnPageToggleClick(int index) => ShowTab(GroupIndex >= 0 ? groups[GroupIndex].Pages[index] : Page);

    public void OnClickSeeMoreBtn()
    {
        // Set before the refresh, because ShowTiles asks IsCollapsed which products to leave out.
        isAllSubscriptionSetShown = true;
        RefreshStore();
    }

    public void OnClickPurse() => IAPManager.Instance.pStoreListnerRef.ShowSheet();

    public void RefreshStore() => OpenAt(Page);

    public override void OnBack() => mUiHome.LeaveStore();

    protected override void Fill()
    {
        DiscountOffers.PutOnSale();
        ProfileManager.Instance.InitEventModeSpecific();
        ProfileManager.Instance.InitStoreSpecific();
        // Without a wish from the home screen it opens at the bundles, and if there are none,
        // PlaceOf leads to the first page.
        OpenAt(mUiHome.StorePage ?? StoreCategory.Bundle);
        PurchaseReports.Funnel("Store_Impression");
    }

    protected override void Tick()
    {
        // Fills a page while it is still sliding in, before the pager counts it as the current
        // one. ShowTiles makes it active, so this happens once for each approach and not with
        // every tick.
        if (_Pager.Incoming is var place && place != _Pager.Page && !mTabList[place].Object.IsActive)
            ShowTiles(place);
    }

    protected override void Enabled()
    {
        // These three registrations and the three removals in Disabled must stay in pairs, or a
        // closed store would go on refreshing.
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

    /// <summary>A page that has nothing to show gives way to the first that has.</summary>
    private int PlaceOf(string category) => Math.Max(0, Array.IndexOf(pages, StorePages.PageOf(category)));

    /// <summary>Looks anew which pages have something on them.</summary>
    private void OpenAt(string category)
    {
        if (!IsReady)
            return;
        groups =
        [
            .. StorePages.Groups
                .Select(static group => (group.Group, Pages: Array.FindAll(group.Pages, static page => StorePages.On(page).Count > 0)))
                .Where(static group => group.Pages.Length > 0),
        ];
        pages = [.. groups.SelectMany(static group => group.Pages)];
        mTabList = _TabParent.Show<UIStoreTab>(pages.Length);
        UiBadgeManager.Instance.SalesAreSeen();
        ShowPurse();
        // PlaceOf gives 0 even for an empty list, so going on would reach for a first page that
        // doesn't exist.
        if (pages.Length == 0)
            return;
        // The pager's place is read before the jump. If it was there already, no turn is to be
        // expected, so OnPageTurned is called by hand to redraw the page with the new lists.
        var (place, before) = (PlaceOf(category), _Pager.Page);
        _Pager.JumpTo(place);
        if (place == before)
            OnPageTurned(place);
    }

    private void ShowTabs()
    {
        // Page must be in one of the groups, or the index is −1 and this throws; OnPageTurned
        // ensures it by taking Page from pages first.
        var ofGroup = groups[GroupIndex].Pages;
        _ProductGroupParent.Show(groups, static (UIStoreTabButton tab, (string Group, string[] Pages) group) => tab.SetText(group.Group, group.Pages.Any(StorePages.IsSaleRunning)));
        // Set silently, since a reported choice would come back as a click and move the pager
        // again.
        _GroupTabs.SetWithoutTelling(GroupIndex);
        _TabBtnParent.Show(ofGroup, static (UIStoreTabButton tab, string page) => tab.SetText(page, StorePages.IsSaleRunning(page)));
        _PageTabs.SetWithoutTelling(Array.IndexOf(ofGroup, Page));
        _PageTabs.Object.IsActive = ofGroup.Length > 1;
        // A note is optional: a page whose name with _NOTE has no term gets an empty text.
        _PageNote.Text = Terms.Find(Page + "_NOTE") ?? "";
        _SeeMoreBtn.IsActive = IsCollapsed(Page);
    }

    private bool IsCollapsed(string page) => page == StoreCategory.Monthly && !isAllSubscriptionSetShown;

    private void ShowTiles(int place)
    {
        mTabList[place].Object.IsActive = true;
        mTabList[place].InitializeTab(pages[place], IsCollapsed(pages[place]) ? StorePages.IsMainSubscription : null);
    }

    private void ShowPurse()
    {
        var till = IAPManager.Instance.pStoreListnerRef.State;
        // With no till state the button is hidden and the text is written for a purse of 0.
        _PurseBtn.Object.IsActive = till != null;
        _PurseText.Text = TillState.Words(till?.Purse ?? 0);
    }
}
