/*
 * Turns store categories into a list of products and shows them as tiles. The three ways to fill a
 * tab differ only in how they gather products; all end in Show, which sets the category, the store
 * type and the tile list together. In the PvP and lobby stores, RefreshTab then decides which
 * tiles can be bought and which are hidden, partly from the state that SocialShop keeps by tile
 * position. Tick runs it again when the rest of the friends ticket begins or ends.
 */
using Framework.Ui;
using static Game.Data.StoreCategory;

namespace Game.Economy;

/// <summary>One page of a store. A few products stand side by side as large tiles, more in a grid that scrolls.</summary>
public sealed class UIStoreTab : Component
{
    /// <summary>
    /// Four products still stand as large tiles; a fifth moves them all into the grid.
    /// </summary>
    private const int MostLargeTiles = 4;

    public Rows _LargeTiles = null!;
    public Rows _SmallTiles = null!;
    public SceneObject _Grid = null!;

    /// <summary>Shown again when its pause is over; only the lobby's page has one.</summary>
    private StoreProductData? ticketForVideo;
    /// <summary>
    /// What the tiles were last drawn with, so that Tick can compare it with SocialShop's present
    /// answer.
    /// </summary>
    private bool isTicketResting;

    public StoreType mCurrentStoreType { get; private set; }

    public string pCategoryName { get; private set; } = "";

    public IReadOnlyList<UIStoreMultiItemProduct> pUIStoreProductList { get; private set; } = [];

    /// <summary>
    /// Can be lower than the number Show returned, because RefreshTab hides tiles without taking
    /// them off the list.
    /// </summary>
    public int pActiveInstances => pUIStoreProductList.Count(static tile => tile.Object.IsActive);

    /// <summary>A page of the general store.</summary>
    /// <returns>Whether anything is on it.</returns>
    public bool InitializeTab(string aCategory, Predicate<StoreProductData>? only = null)
    {
        // Has to be read before Show, which overwrites pCategoryName.
        var isNew = aCategory != pCategoryName;
        Show(aCategory, StoreType.eStoreForCommon, StorePages.On(aCategory).FindAll(only ?? (static _ => true)));
        // Only a change of category sends the grid back to its top, so refilling the same page
        // keeps the player's place in it.
        if (isNew && _Grid.IsActive)
            _SmallTiles.ScrollTo(0);
        return pUIStoreProductList.Count > 0;
    }

    /// <param name="aCurrentPvPTeamId">−1 for none, and so is the cricketer.</param>
    /// <returns>How many tiles it has.</returns>
    public int InitializeTabForPVP(string[] aCategory, bool aIsBestPackOnly, int aDeficitAmount, int aCurrentPvPTeamId, int aCricketerId)
    {
        // The deficit matters only when the best pack alone is wanted. Any category not named here
        // is taken for a kind of PvP pack.
        var products = aCategory.SelectMany(category => category switch
        {
            Coins or Gems => Currency(category, aIsBestPackOnly, aDeficitAmount),
            TournamentTickets or LeagueTickets => StaticGameData.Instance.GetStoreProductList(category),
            _ => PvpPackOffers.For(category, aCurrentPvPTeamId, aCricketerId),
        });
        // Several categories may share the page, but it takes the name of the last one, or "" if
        // there are none.
        return Show(aCategory.LastOrDefault(""), StoreType.eStoreForPvP, [.. products.Where(static product => product._Launch)]);
    }

    /// <returns>How many tiles it has.</returns>
    public int InitializeTabForLobby(string[] aCategory, bool aIsBestPackOnly, int aDeficitAmount)
    {
        // Unlike the PvP store, a category that isn't named here adds nothing.
        var products = aCategory.SelectMany(category => category switch
        {
            SocialItem => SocialShop.GetProductForSocialShop(isRefreshStore: false),
            FriendsTicket => StaticGameData.Instance.GetSocialStoreProductList(category),
            Coins or Gems => Currency(category, aIsBestPackOnly, aDeficitAmount).Where(static product => product._Launch),
            _ => [],
        });
        return Show(aCategory.LastOrDefault(""), StoreType.eStoreForLobby, [.. products]);
    }

    public void ShowNextSetInLobbySocialShop()
    {
        // SocialShop locks places, not products, so the places of the old set are freed before the
        // new one moves in. Otherwise a locked place would lock whatever stands there next.
        for (var place = 0; place < pUIStoreProductList.Count; place++)
            SocialShop.SetInteractable(place, true);
        Show(SocialItem, StoreType.eStoreForLobby, SocialShop.GetProductForSocialShop(isRefreshStore: true));
    }

    public void DisablePurchaseBtn(int aItemIndex) => SetItemBtnInteractiveStatus(aItemIndex, isInteractive: false);

    public void EnablePurchaseBtn(int aItemIndex) => SetItemBtnInteractiveStatus(aItemIndex, isInteractive: true);

    public void RefreshTab()
    {
        foreach (var (place, tile) in pUIStoreProductList.Index())
        {
            var product = tile.pAssignedProduct;
            // Only social items can be locked here; for other categories the condition is false,
            // whatever SocialShop says of the place.
            tile.DisablePurchaseBtn(product._Category == SocialItem && !SocialShop.IsItemInteractable(place), I2Utility.GetTermValue("KEY_PRICE_PURCHASED"));
            tile.Object.IsActive = !(product._Category == PvpOffers && product.IsPurchasedPreviously()) && !(IsTicketForVideo(product) && isTicketResting);
        }
    }

    /// <summary>He has watched all videos that bring a friends ticket: their tile rests for so long.</summary>
    public void ActivateFTViaAdResetTimer(int validForSeconds) => SocialShop.RestTicketForVideo(validForSeconds);

    protected override void Tick()
    {
        // Acts on a change alone, so the tiles aren't refreshed with every tick.
        if (ticketForVideo == null || SocialShop.IsResting(ticketForVideo) == isTicketResting)
            return;
        // Flipping is enough because the two values are known to differ, and it must come first
        // because RefreshTab reads the flag.
        isTicketResting = !isTicketResting;
        RefreshTab();
    }

    private static bool IsTicketForVideo(StoreProductData product) => product is { _Category: FriendsTicket, _PurchaseVia: StoreProductData.ConsumeVia.AD };

    /// <summary>
    /// BestFit may find nothing; OfType drops that null, so the result is empty. The full list
    /// leaves out what is earned by watching an ad.
    /// </summary>
    private static IEnumerable<StoreProductData> Currency(string category, bool isBestOnly, int deficit) => isBestOnly
        ? new[] { StaticGameData.Instance.GeneralStore.BestFit(category, deficit) }.OfType<StoreProductData>()
        : StaticGameData.Instance.GetStoreProductList(category).Where(static product => product._PurchaseVia != StoreProductData.ConsumeVia.AD);

    private void SetItemBtnInteractiveStatus(int aItemIndex, bool isInteractive)
    {
        SocialShop.SetInteractable(aItemIndex, isInteractive);
        RefreshTab();
    }

    private int Show(string category, StoreType storeType, List<StoreProductData> products)
    {
        (pCategoryName, mCurrentStoreType, ticketForVideo) = (category, storeType, products.Find(IsTicketForVideo));
        // Settled before RefreshTab below, which hides the resting ticket by this flag.
        isTicketResting = ticketForVideo != null && SocialShop.IsResting(ticketForVideo);
        _Grid.IsActive = products.Count > MostLargeTiles;
        _LargeTiles.Object.IsActive = !_Grid.IsActive;
        pUIStoreProductList =
        [
            .. (_Grid.IsActive ? _SmallTiles : _LargeTiles).Show(products, (UIStoreMultiItemProduct tile, StoreProductData product) =>
            {
                tile.mCurrentStoreType = storeType;
                tile.AssignProduct(product);
            }),
        ];
        if (storeType != StoreType.eStoreForCommon)
            RefreshTab();
        // Counts the products given, including those whose tiles RefreshTab has just hidden.
        return products.Count;
    }
}
