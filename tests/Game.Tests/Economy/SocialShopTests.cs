/*
 * Tests the set of goods that changes once a day, its early change for gems, and the rest that
 * follows three videos. The constructor loads the tables the shop needs and gives social points to
 * spend; only then can Open show the popup. Buy carries a purchase through until the shop is on
 * top again, and GoodsOf and OnSale read the tiles by place, so that sets can be compared before
 * and after the clock is moved. PassDays moves the server's clock, so no test waits for real
 * hours.
 */
using Game.App.Screens;
using Game.Data;
using Game.Economy;
using Game.Tests.Account;

namespace Game.Tests.Economy;

/// <summary>The shop of friends: a set for a day, or another one at once for gems.</summary>
public sealed class SocialShopTests : IDisposable
{
    private const int RefreshCost = 5, VideosInARow = 3;

    private readonly Shopper shopper = new();

    public SocialShopTests()
    {
        // The shopper has already reached home, since field initialisers run before this body.
        // Both groups of tables must have arrived before the shop is opened.
        var tables = StaticGameData.Instance;
        tables.FetchBeforeAnyModeClickRelatedData();
        tables.FetchLobbyRelatedData();
        Visitor.Until(() => tables.FetchBeforeAnyModeClickRelatedDataSuccess() && tables.FetchLobbyRelatedDataSuccess());
        shopper.Player.AddSocialPoints(500);
    }

    public void Dispose() => shopper.Dispose();

    [Fact]
    public void A_set_stays_for_a_day_and_what_is_bought_of_it_stays_bought()
    {
        var shop = Open(StoreCategory.SocialItem);
        var set = GoodsOf(shop);
        Buy(shop, place: 1);
        Assert.Equal([true, false, true, true], OnSale(shop));
        shopper.PassDays(0.9);
        // Opening the shop anew must bring back the same set and remember what was bought.
        shop = Reopen(shop, StoreCategory.SocialItem);
        Assert.Equal(set, GoodsOf(shop));
        Assert.Equal([true, false, true, true], OnSale(shop));

        // Now 1.1 days have passed in all. The shop stays open and must change its set by itself,
        // with all four places on sale again.
        shopper.PassDays(0.2);
        shopper.Until(() => !GoodsOf(shop).SequenceEqual(set));
        Assert.Equal([true, true, true, true], OnSale(shop));
    }

    [Fact]
    public void Another_set_costs_gems_comes_in_the_same_moment_and_has_its_whole_day()
    {
        var shop = Open(StoreCategory.SocialItem);
        // Half a day is used up first, so that nearly 24 hours left afterwards show that the new
        // set has its own day.
        shopper.PassDays(0.5);
        var (set, gems) = (GoodsOf(shop), shopper.Has.Gems);
        shop.OnRefreshSocialShopItemsClicked();
        Assert.Equal(gems - RefreshCost, shopper.Has.Gems);
        // Compares place by place: no tile may show the product it showed before.
        Assert.All(set.Zip(GoodsOf(shop)), static goods => Assert.NotEqual(goods.First, goods.Second));
        Assert.InRange(SocialShop.TimeLeft.TotalHours, 23.9, 24);

        // The second click of two comes before he has seen the new set.
        shop.OnRefreshSocialShopItemsClicked();
        Assert.Equal(gems - RefreshCost, shopper.Has.Gems);
        // The button has to be active again, or the next click would be ignored for that reason
        // and not for the lack of gems.
        shopper.Until(() => shop._Refresh.Button.IsInteractable);

        shopper.Player.ConsumePremiumCurrency(shopper.Has.Gems);
        set = GoodsOf(shop);
        shop.OnRefreshSocialShopItemsClicked();
        Assert.Equal(set, GoodsOf(shop));
    }

    [Fact]
    public void After_three_videos_the_ticket_for_one_rests()
    {
        var shop = Open(StoreCategory.FriendsTicket);
        var (offers, tickets) = (shop._Tab.pActiveInstances, Tickets);
        for (var video = 1; video <= VideosInARow; video++)
        {
            // The offer must still stand before each of the three videos and vanish only after the
            // last.
            Assert.Equal(offers, shop._Tab.pActiveInstances);
            Buy(shop, place: 0);
        }
        Assert.Equal((offers - 1, tickets + VideosInARow), (shop._Tab.pActiveInstances, Tickets));
        // 0.2 days are 4.8 hours, after which the offer has to be back.
        shopper.PassDays(0.2);
        shopper.Until(() => shop._Tab.pActiveInstances == offers);
    }

    /// <summary>
    /// A cost of 0 is made only to read the balance of its currency.
    /// </summary>
    private static int Tickets => new Cost(Game.App.Content.RewardTypeEnum.eFriendsTicket, 0).Balance;

    private static int[] GoodsOf(LobbyStorePopup shop) => [.. shop._Tab.pUIStoreProductList.Select(static tile => tile.pAssignedProduct._ProductId)];

    private static bool[] OnSale(LobbyStorePopup shop) => [.. shop._Tab.pUIStoreProductList.Select(static tile => tile.Button.IsInteractable)];

    private LobbyStorePopup Open(string category)
    {
        LobbyStorePopup.Open(category);
        return shopper.Await<LobbyStorePopup>();
    }

    private LobbyStorePopup Reopen(LobbyStorePopup shop, string category)
    {
        shop.Close();
        // The old popup must be gone first, or the wait in Open could find it instead of the new
        // one.
        shopper.Until(() => !shop.IsAlive);
        return Open(category);
    }

    private void Buy(LobbyStorePopup shop, int place)
    {
        shop._Tab.pUIStoreProductList[place].OnClickReceiver();
        // Long enough for a video to reach its end; goods with a price show a question instead,
        // which is answered below.
        Visitor.Pass(6);
        if (shopper.Reads("Buy this?"))
            ((UiDialog)shopper.Top!).ButtonClick(UiDialog.BTN_YES);
        shopper.Settle();
        // Dialogs that follow a purchase must be gone before the next tile is pressed.
        shopper.Until(() => shopper.Top == shop);
        Visitor.Pass(0.1f);
    }
}
