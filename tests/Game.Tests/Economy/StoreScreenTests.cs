/*
 * Drives the store and the offers on the home screen the way a player would, through a Shopper
 * that holds the running game, its server and the purse. A test puts the game into a state, with a
 * drag, a moved clock, an unplugged server or a purchase, and then reads tiles, price tags and
 * timers. Input and time go through World.Current, so nothing changes on screen until ticks pass
 * by Pass, Until or Drag. OfferTile and Drag are the shared helpers for finding an offer at home
 * and for moving the pointer.
 */
using System.Numerics;
using Framework;
using Framework.Input;
using Game.App.Content;
using Game.App.Screens;
using Game.Backend;
using Game.Data;
using Game.Economy;
using Game.Home;
using Game.Match;
using Game.Services;
using static Game.Tests.Account.Visitor;
using static Game.Tests.Economy.Shopper;

namespace Game.Tests.Economy;

public sealed class StoreScreenTests : IDisposable
{
    private const int FullEnergy = 6121, StarterPack = 6001, BoosterPack = 5069, AllTournaments = 70057, Tickets = 10004;

    /// <summary>
    /// xUnit builds a new instance of the class for each test and each data row, so no purchase or
    /// clock change carries over in this field. Dispose ends the Shopper after each one.
    /// </summary>
    private readonly Shopper shopper = new();

    private static PlayerInput Input => World.Current.Input;

    public void Dispose() => shopper.Dispose();

    [Fact]
    public void A_drag_turns_the_page_and_buys_nothing_and_neither_wheel_nor_keys_leave_it()
    {
        var store = shopper.OpenStore(StoreCategory.Coins);
        // The grip lies on a product's button, so a drag taken for a click would start a purchase.
        // The check that the store is still the top screen would then fail.
        var grip = store.Tab.pUIStoreProductList[1].Button.ScreenPosition;
        // Speed decides here, not length: 50 over 10 ticks is 5 a tick and the page stays, while
        // the same 50 over 2 ticks is 25 a tick and turns it.
        Drag(grip, 50, ticks: 10);
        Assert.Equal(StoreCategory.Coins, store.Page);
        Drag(grip, 50, ticks: 2);
        Assert.Equal(StoreCategory.Gems, store.Page);
        Drag(grip, -300, ticks: 30);
        Assert.Equal((StoreCategory.Coins, store), (store.Page, shopper.Top));

        Input.TurnWheel(-1);
        World.Current.Ui.SetFocus(store.Tab.pUIStoreProductList[0].Button);
        // Eight presses of Right and then 22 of Tab, starting from the first tile, are meant to
        // run the focus past the last tile. The page must not follow it.
        for (var press = 0; press < 30; press++)
            Press(press < 8 ? Key.Right : Key.Tab);
        Assert.Equal(StoreCategory.Coins, store.Page);

        store.OnProductGroupToggleClick(0);
        Pass(0.5f);
        // Comparing the whole list of active tabs shows both that Bundle is open and that the page
        // left behind is no longer active.
        Assert.Equal([StoreCategory.Bundle], store.Object.GetComponentsInChildren<UIStoreTab>().Where(static tab => tab.IsActive).Select(static tab => tab.pCategoryName));
    }

    [Fact]
    public void Nothing_is_sold_that_he_has_no_use_for()
    {
        var store = shopper.OpenStore(StoreCategory.Energy);
        Assert.Equal(("YOUR ENERGY IS FULL", false), (Tile(store, FullEnergy)._ItemPrice.Text, Tile(store, FullEnergy).Button.IsInteractable));
        // One point below full is enough to make the refill worth selling. The price tag is built
        // again, so it sees the new energy.
        shopper.Player.ConsumeEnergy(1);
        Assert.True(PriceTag.Of(Product(FullEnergy)).CanBuy);

        // The expected value comes from HomeEntries and is not fixed, so these checks hold whether
        // or not a mode can be reached. What they demand is that store, top bar and home agree.
        Assert.Equal(HomeEntries.LeadTo(GameMode.EVENT), StorePages.On(StoreCategory.EventTickets).Count > 0);
        Assert.Equal(HomeEntries.LeadTo(GameMode.EVENT), UiHome.Current!._RefUiTopBar.ViewOf(SetRewardType.INVENTORY_ITEM)!._Plus.IsActive);
        Assert.Equal(HomeEntries.LeadTo(GameMode.PVP), StorePages.On(StoreCategory.Packs).Contains(Product(BoosterPack)));
    }

    [Fact]
    public void A_clock_that_was_a_year_ahead_hides_no_starter_pack()
    {
        // Stores an unlock time one year in the future, as a wrong clock would have written it.
        // The reply is awaited before the restart, so that the start meets the stored date.
        shopper.Player.mUserProfile!._ProfilData.UpdateUserAttribs(
            $"{StoreProductData.PRODUCT_UNLOCKED_DATETIME}_{StarterPack}", UtcText.Write(DateTime.UtcNow.AddYears(1)), true, SyncPoint.TAG_USER_ATTRIB);
        GWManager.instance.WaitForReplies();
        shopper.Start();

        Assert.Equal(StoreProductData.ProductStatus.LAUNCH, Product(StarterPack).GetProductStatus());
        // Counted from the stored date, the offer would end more than a year from now. Two to
        // three days show that its time runs from the present.
        Assert.InRange(Product(StarterPack).pExpiryTimer!.GetTimeSpan(), TimeSpan.FromDays(2), TimeSpan.FromDays(3));
    }

    [Fact]
    public void An_offer_at_home_stands_still_while_it_is_bought_and_goes_when_it_is_his()
    {
        var (main, cups) = (OfferTile(DiscountOffers.MainKey), OfferTile(DiscountOffers.TournamentKey));
        // Covers the 350 gems that the second offer costs.
        shopper.Player.AddPremiumCurrency(400);
        main._ScrollSnap.JumpTo(1);
        Assert.Equal(Product(Tickets), main.mPaginationList[1].pAssignedProduct);
        main.mPaginationList[1].OnClickReceiver();
        // The tile turns its pages by itself, as the wait for page 0 below shows. Six seconds with
        // the purchase open must leave it on page 1, or he would be buying something other than
        // what he sees.
        Pass(6);
        Assert.Equal(1, main._ScrollSnap.Page);
        shopper.Dismiss("for <color=amber>350 gems");
        shopper.Until(() => main._ScrollSnap.Page == 0);

        Assert.Equal(Product(AllTournaments), cups.mPaginationList.Single().pAssignedProduct);
        cups.mPaginationList[0].OnClickReceiver();
        shopper.PayAtTheTill();
        shopper.Dismiss("All tournaments: all yours");
        // The purse starts at 5, so a price of 4.99 leaves 0.01. Single above made sure that this
        // was the only offer, hence the empty panel now.
        Assert.Equal((true, 0.01m), (cups._PanelNoProducts.IsActive, shopper.Purse));
        Assert.Equal("In \"All tournaments\"", PriceTag.Of(Product(70101)).Text);
    }

    [Fact]
    public void The_offers_at_home_go_with_the_server_and_come_back_with_it()
    {
        var starter = UiHome.Current!.Object.GetComponentInChildren<StarterPackHomeScreen>()!;
        // The order matters: the server goes first and returns second, so the same screens must
        // also recover.
        foreach (var isAway in (bool[])[true, false])
        {
            shopper.Unplug(isAway);
            Assert.Equal((isAway, isAway, !isAway), (OfferTile(DiscountOffers.MainKey)._PanelNotInternet.IsActive, starter._SaleTileNoInternet.IsActive, starter.IsStartUpPackAvailable()));
        }
    }

    [Theory]
    [InlineData(true, "no longer on sale")]
    [InlineData(false, "doesn't answer")]
    public void An_offer_that_goes_under_its_open_popup_says_why_it_is_not_sold(bool isOver, string why)
    {
        UiHome.Current!.Object.GetComponentInChildren<StarterPackHomeScreen>()!.ShowStarterPack();
        var popup = shopper.Await<StorePopup>();
        // The popup is already open when the offer goes. Four days are enough, since a starter
        // pack has at most three left.
        if (isOver)
            shopper.PassDays(4);
        else
            shopper.Unplug();
        popup.ButtonClick(UiDialog.BTN_CANCEL);
        shopper.Until(() => shopper.Reads(why));
    }

    [Fact]
    public void A_till_that_does_not_open_keeps_no_offer_waiting()
    {
        // Only requests to the till fail; the rest still reach the server, so this differs from
        // being unplugged.
        shopper.Server.Transport = request =>
            request.RequestUri!.AbsolutePath.EndsWith("/till", StringComparison.Ordinal) ? throw new HttpRequestException("Cut off.") : shopper.Server.Deliver(request);
        InGameStoreManager.Instance.Object.Destroy();
        IAPManager.Instance.Object.Destroy();
        // Read only for its effect: after both managers are destroyed, the store has to start
        // again with the failing till in place.
        _ = InGameStoreManager.Instance;
        Pass(11);

        Assert.True(OfferTile(DiscountOffers.MainKey)._PanelNotInternet.IsActive);
        Assert.False(PriceTag.Of(Product(AllTournaments)).CanBuy);
    }

    [Fact]
    public void Before_a_match_a_page_offers_the_pack_that_fits_and_no_video()
    {
        var tab = shopper.OpenStore(null).Tab;
        tab.InitializeTabForPVP([StoreCategory.Coins, StoreCategory.PvpPacks], aIsBestPackOnly: true, 1600, -1, -1);
        Assert.Equal([6104], tab.pUIStoreProductList.Select(static tile => tile.pAssignedProduct._ProductId));
        // Fills the same tab a second time. The exact list also proves that the pack from the
        // first call is gone.
        tab.InitializeTabForLobby([StoreCategory.Gems], aIsBestPackOnly: false, 0);
        Assert.Equal([6111, 6002, 6112, 6113, 6114], tab.pUIStoreProductList.Select(static tile => tile.pAssignedProduct._ProductId));
    }

    /// <summary>
    /// Single throws when no tile or more than one has the key, so a missing offer fails here and
    /// not in a later check.
    /// </summary>
    private static UIStoreDiscountTile OfferTile(string key) => UiHome.Current!.Object.GetComponentsInChildren<UIStoreDiscountTile>().Single(tile => tile._RemoteConfigKey == key);

    private static void Drag(Vector2 from, float across, int ticks)
    {
        Input.MovePointer(from);
        Input.Press(Key.MouseLeft);
        for (var tick = 1; tick <= ticks; tick++)
        {
            World.Current.Tick();
            // Moves in equal steps: 50 over 2 ticks puts the pointer at 25 and then at 50. The
            // tick after the loop lets the last position be seen before the button is released.
            Input.MovePointer(from + new Vector2(across * tick / ticks, 0));
        }
        World.Current.Tick();
        Input.Release(Key.MouseLeft);
        Pass(0.5f);
    }
}
