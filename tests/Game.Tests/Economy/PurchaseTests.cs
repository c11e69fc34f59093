/*
 * Buys things as a player would and checks that money and goods change together, once or not at
 * all. A test opens a store page or calls BuyProduct, answers the dialogs that follow, and lets
 * Settle wait until neither the store nor the sync is busy. Then it compares Has, the balance in
 * the running game, with Booked, the wallet on the test's own server; the purse holds the play
 * money. Failures are made by restarting the game, by replacing the server's Transport, or by
 * writing to the server directly. The expected sums all start from the 500 coins, 20 gems and 5.00
 * of a new Shopper.
 */
using Framework;
using Framework.Input;
using Game.App.Content;
using Game.App.Screens;
using Game.Backend;
using Game.Data;
using Game.Economy;
using Game.Home;
using Game.Services;
using static Game.Tests.Account.Visitor;
using static Game.Tests.Economy.Shopper;

namespace Game.Tests.Economy;

public sealed class PurchaseTests : IDisposable
{
    /// <summary>
    /// Product ids. As the sums below show, FewCoins gives 500 coins for 10 gems, FewGems gives 25
    /// gems for 0.99, and GemChest holds 150 gems.
    /// </summary>
    private const int FewCoins = 6101, CoinChest = 6102, FewGems = 6002, GemForVideo = 6110, GemChest = 6113, StarterPack = 6001, FullEnergy = 6121, NoAds = 5282, RareCard = 2;

    private readonly Shopper shopper = new();

    private static InGameStoreManager Store => InGameStoreManager.pInstance;

    public void Dispose() => shopper.Dispose();

    [Fact]
    public void Coins_are_bought_for_gems_once_and_what_is_too_dear_takes_nothing()
    {
        var store = shopper.OpenStore(StoreCategory.Coins);
        Tile(store, FewCoins).OnClickReceiver();
        // Dismiss closes the question with the back key, which must count as a no.
        shopper.Dismiss("A stack of coins for");
        Assert.Equal((500, 20), shopper.Has);

        // Two presses on the tile and two on yes may make only one purchase: 500 more coins and 10
        // fewer gems.
        Tile(store, FewCoins).OnClickReceiver();
        Tile(store, FewCoins).OnClickReceiver();
        var question = shopper.Await<UiDialog>();
        question.ButtonClick(UiDialog.BTN_YES);
        question.ButtonClick(UiDialog.BTN_YES);
        shopper.Settle();
        Assert.Equal((1000, 10), shopper.Has);

        // The chest costs 50 gems and 10 are left, hence the 40 in the notice. Its OK button leads
        // to the page where gems are sold.
        Tile(store, CoinChest).OnClickReceiver();
        var notice = shopper.Await<NotCurrencyPopup>();
        Assert.True(Reads("You need 40 more"));
        notice.ButtonClick(UiDialog.BTN_OK);
        Assert.Equal(StoreCategory.Gems, store.Page);
        // After a restart the server's wallet must still show the one purchase.
        shopper.Start();
        Assert.Equal((1000, 10), shopper.Booked);
    }

    [Fact]
    public void The_till_takes_play_money_and_nothing_when_cancelled_or_short()
    {
        // Collects the outcome of the three purchases in turn: cancelled, paid, refused.
        var ends = new List<bool>();
        Store.BuyProduct(Product(FewGems), ended: ends.Add);
        shopper.Await<TillSheet>();
        Press(Key.Escape);
        Store.BuyProduct(Product(FewGems), ended: ends.Add);
        shopper.PayAtTheTill();
        shopper.Settle();
        Store.BuyProduct(Product(GemChest), ended: ends.Add);
        shopper.PayAtTheTill();
        shopper.Dismiss("Your purse is short");

        Assert.Equal([false, true, false], ends);
        // Only the second went through: 20 + 25 gems, and 5.00 - 0.99 = 4.01 in the purse, which
        // is too little for the chest.
        Assert.Equal(((500, 45), (500, 45), 4.01m), (shopper.Has, shopper.Booked, shopper.Purse));
        // XTS is the ISO currency code reserved for tests. The refused chest must not replace the
        // last purchase.
        Assert.Equal(("XTS", 0.99m), ModeFacts.Now.LastPurchase());
        shopper.PassDays(3);
        // Three days have added 0.50 to the purse.
        Assert.Equal(4.51m, shopper.Purse);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Wherever_the_game_is_killed_it_takes_nothing_or_delivers_all_once(bool isAtTheTill)
    {
        var bought = 0;
        // Makes 120 gems, enough for five rounds at 10 each. Five rounds at the till cost 4.95 of
        // the 5.00.
        shopper.Player.AddPremiumCurrency(100);
        for (var ticks = 0; ticks < 5; ticks++)
        {
            shopper.Settle();
            Store.BuyProduct(Product(isAtTheTill ? FewGems : FewCoins));
            shopper.Await<UiDialog>().ButtonClick(isAtTheTill ? UiDialog.BTN_OK : UiDialog.BTN_YES);
            // The restart comes 0 to 4 ticks after the yes, so it falls into different stages of
            // the purchase.
            World.Current.Tick(ticks);
            shopper.Start();
            shopper.Settle();

            // How many purchases went through is worked out from what was paid, and the goods are
            // then held against it. A purse of 4.01 means one purchase, so 145 gems are expected;
            // 110 gems left mean one, so 1000 coins.
            bought = isAtTheTill ? (int)((5 - shopper.Purse) / 0.99m) : (120 - shopper.Booked.Gems) / 10;
            Assert.Equal(isAtTheTill ? (500, 120 + 25 * bought) : (500 + 500 * bought, 120 - 10 * bought), shopper.Booked);
            Assert.Equal(shopper.Booked, shopper.Has);
        }
        // If no round had got as far as paying, the comparisons above would have proved nothing.
        Assert.NotEqual(0, bought);
    }

    [Fact]
    public void Energy_that_has_come_while_he_was_asked_is_not_sold()
    {
        shopper.Player.ConsumeEnergy(1);
        Store.BuyProduct(Product(FullEnergy));
        var question = shopper.Await<UiDialog>();
        // Energy is full again while the question is still open, so the yes must be checked
        // against the present state, not the one when it was asked.
        shopper.Player.AddEnergy(1);
        question.ButtonClick(UiDialog.BTN_YES);
        shopper.Settle();
        Assert.Equal((500, 20), shopper.Has);
    }

    [Fact]
    public void Energy_that_has_come_during_a_match_counts_when_it_is_needed_there()
    {
        shopper.Player.ConsumeEnergy(5);
        StaticGameData.Instance.SetCurretnSceneAsBallphysicsStatus(open: true);
        StaticGameData.Instance.SetGamePlayRunningStatus(running: true);
        // 0.03 days are about 43 minutes, time enough for one energy. During a match it isn't
        // added by the clock alone, so the count still reads 0.
        shopper.PassDays(0.03);
        Assert.Equal(0, shopper.Player.GetCurrEnergyCnt());
        // Require brings in the energy that is due before it decides, and doesn't spend it, as the
        // count of 1 afterwards shows.
        Assert.True(EnergyOffer.Require(EnergyOffer.ToRetry));
        Assert.Equal(1, shopper.Player.GetCurrEnergyCnt());
    }

    [Fact]
    public void A_ticket_for_a_video_is_there_also_when_the_free_gems_of_the_day_are_gone()
    {
        var tickets = shopper.Player.GetInventoryItemCount(5009);
        for (var video = 0; video < 5; video++)
        {
            // The price is asked before each count, so all five videos are allowed and only a
            // sixth is not.
            Assert.True(PriceTag.Of(Product(GemForVideo)).CanBuy);
            DailyCaps.Count($"{AdsManager.AdsPlacementName.free_gem}");
        }
        Assert.False(PriceTag.Of(Product(GemForVideo)).CanBuy);
        // The ticket is also paid by video but must not fall under the cap of the free gems used
        // up above.
        Store.BuyProduct(StaticGameData.Instance.GetSocialStoreProductList(StoreCategory.FriendsTicket).First(static product => product._PurchaseVia == StoreProductData.ConsumeVia.AD));
        Pass(6);
        shopper.Settle();
        Assert.Equal(tickets + 1, shopper.Player.GetInventoryItemCount(5009));
    }

    [Fact]
    public void The_way_to_more_opens_the_store_of_where_he_is_with_nothing_over_it()
    {
        UiTopBar.Current!.Lay(TopBarLayout.Lobby);
        GetMore();
        shopper.Await<LobbyStorePopup>();
        Assert.False(AtHome.IsInStore);

        UiTopBar.Current.Lay(TopBarLayout.Home);
        GetMore();
        shopper.Await<UiStore>();
        Assert.False(UiScreenManager.pInstance!.GetDialog());

        void GetMore()
        {
            // 350 gems are more than he has, so the notice appears; its OK button picks the store
            // by the current layout of the top bar.
            new Cost(RewardTypeEnum.ePremium, 350).SayMissing();
            shopper.Await<NotCurrencyPopup>().ButtonClick(UiDialog.BTN_OK);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_back_key_waits_until_the_goods_have_flown_in(bool isPressedAtOnce)
    {
        bool? isBought = null;
        Store.OfferPack(new(RewardTypeEnum.eGrind, 900), Product(FewCoins), null, answer => isBought = answer);
        shopper.Await<PurchaseItemPopup>().mUIStoreSingleProduct.OnClickReceiver();
        // The pack popup is itself a dialog, so this waits until another one has taken its place
        // on top.
        shopper.Until(() => Top is not PurchaseItemPopup and UiDialog);
        ((UiDialog)Top!).ButtonClick(UiDialog.BTN_YES);
        // The key comes either right after the yes or a moment into the animation of the goods. In
        // both cases the purchase must end as bought.
        if (!isPressedAtOnce)
        {
            shopper.Until(static () => Store.pIsPlayingAnimation);
            Pass(0.2f);
        }
        Press(Key.Escape);
        shopper.Until(() => isBought != null);
        Assert.Equal((true, (1000, 10)), (isBought, shopper.Has));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_paid_order_whose_answer_is_lost_arrives_by_itself(bool isInMatch)
    {
        // The request reaches the server before the answer is thrown away, so the order is paid
        // there while the game sees a failure. Only till/buy is treated this way.
        shopper.Server.Transport = async request =>
        {
            var reply = await shopper.Server.Deliver(request);
            return request.RequestUri!.AbsolutePath.Contains("till/buy", StringComparison.Ordinal) ? throw new HttpRequestException("Cut off.") : reply;
        };
        Store.BuyProduct(Product(FewGems));
        shopper.PayAtTheTill();
        shopper.Dismiss("On its way");
        Assert.Equal((500, 20), shopper.Has);

        StaticGameData.Instance.SetCurretnSceneAsBallphysicsStatus(isInMatch);
        StaticGameData.Instance.SetGamePlayRunningStatus(isInMatch);
        // About 86 seconds pass and the timers are updated, which must be enough for the order to
        // be fetched, in a match as well as at home.
        shopper.PassDays(0.001);
        shopper.Until(() => shopper.Has.Gems == 45);
        shopper.Start();
        // 45 gems mean one delivery; a second one would make 70.
        Assert.Equal((500, 45), shopper.Booked);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_booking_that_is_not_confirmed_is_called_pending_and_is_made_once(bool isCard)
    {
        shopper.Player.AddGrindCurrency(1000);
        // The extra coins have to be booked before the connection is cut, or they would wait
        // together with the purchase.
        shopper.Settle();
        var card = shopper.Player.GetNotOwnedCricketerCards()[0];
        if (isCard)
            CricketerPurchasePopup.Offer(card);
        else
            Store.BuyProduct(Product(FewCoins));
        var question = shopper.Await<UiDialog>();
        // Here the answers to all requests are lost, though the server carries them out. A
        // repeated booking must therefore be recognised there.
        shopper.Server.Transport = async request =>
        {
            await shopper.Server.Deliver(request);
            throw new HttpRequestException("Cut off.");
        };
        if (question is CricketerPurchasePopup offer)
            offer.OnButton1Click();
        else
            question.ButtonClick(UiDialog.BTN_YES);
        Pass(8);
        shopper.Await<NotCurrencyPopup>().ButtonClick(UiDialog.BTN_OK);
        shopper.Dismiss(isCard ? "Almost there" : "On its way");

        shopper.Server.Transport = null;
        shopper.Settle();
        // From 1500 coins and 20 gems, the card takes 500 coins, while the other product adds 500
        // coins for 10 gems.
        var expected = isCard ? (1000, 20) : (2000, 10);
        Assert.Equal((expected, expected, isCard), (shopper.Has, shopper.Booked, card.IsOwnedByUser()));
    }

    [Fact]
    public void A_cricketer_from_the_store_is_his_and_is_not_sold_again()
    {
        var card = shopper.Player.GetNotOwnedCricketerCards()[0];
        var store = shopper.OpenStore(StoreCategory.Cards);
        Tile(store, card.pProduct!._ProductId).OnClickReceiver();
        shopper.Await<UiDialog>().ButtonClick(UiDialog.BTN_YES);
        shopper.Settle();

        // The card costs all 500 coins. One copy is in the inventory and it is marked as new.
        Assert.Equal(((0, 20), 1, true), (shopper.Booked, shopper.Player.GetInventoryItemCount(card.pProduct._ProductId), card.pIsBadgeNewCardShowing));
        Assert.Equal((StoreCategory.Cards, "PURCHASED"), (store.Page, Tile(store, card.pProduct._ProductId)._ItemPrice.Text));
    }

    [Fact]
    public void A_price_that_another_machine_has_spent_brings_no_goods()
    {
        Store.BuyProduct(Product(FewCoins));
        var question = shopper.Await<UiDialog>();
        // Another writer takes 15 gems straight from the server's wallet. The game still believes
        // in 20, but only 5 are left for a price of 10.
        shopper.Server.Ask("PUT", "v2/play/1/wallet/update", """{"PREMIUM": -15}""", ("Authorization", GWManager.instance.nimbo_user_token), ("writer", "other"), ("write-number", "1"));
        question.ButtonClick(UiDialog.BTN_YES);
        shopper.Dismiss("Nothing was bought");
        // The game must take over the server's 5 gems, not only give back its own 10.
        Assert.Equal(((500, 5), (500, 5)), (shopper.Has, shopper.Booked));
    }

    /// <summary>
    /// The pack brings 2000 coins; when the card is already owned, its spare copy adds another
    /// 2000.
    /// </summary>
    [Theory]
    [InlineData(false, 2500)]
    [InlineData(true, 4500)]
    public void The_starter_pack_is_sold_once_and_a_spare_card_comes_as_coins(bool hasTheCard, int coins)
    {
        // The pack costs 25 gems, so 20 would not do: 30 - 25 leaves the 5 expected below.
        shopper.Player.AddPremiumCurrency(10);
        if (hasTheCard)
            shopper.Player.AddItemToInventory(Product(RareCard), 1);
        var tile = UiHome.Current!.Object.GetComponentInChildren<StarterPackHomeScreen>()!;
        tile.ShowStarterPack();
        // The cancel button of this popup doesn't close the offer but leads on to the question
        // whether to buy.
        shopper.Await<StorePopup>().ButtonClick(UiDialog.BTN_CANCEL);
        shopper.Await<UiDialog>().ButtonClick(UiDialog.BTN_YES);
        shopper.Settle();

        Assert.Equal((coins, 5), shopper.Booked);
        Assert.Equal((8, 1), (new Cost(RewardTypeEnum.eTickets, 0).Balance, shopper.Player.GetInventoryItemCount(RareCard)));
        Assert.True(shopper.Player.GetCrickterCardInfo(RareCard)!.pIsBadgeNewCardShowing);
        Assert.False(tile.IsStartUpPackAvailable());
        Assert.DoesNotContain(Product(StarterPack), StorePages.On(StoreCategory.Packs));
    }

    [Fact]
    public void The_starter_pack_stands_three_days_however_often_the_game_starts()
    {
        shopper.PassDays(2);
        shopper.Start();
        // A day is left after two days and a restart, so starting the game doesn't begin the three
        // days anew.
        Assert.InRange(Product(StarterPack).pExpiryTimer!.GetTimeSpan().TotalHours, 23.9, 24);
        shopper.PassDays(1);
        Assert.DoesNotContain(Product(StarterPack), StorePages.On(StoreCategory.Packs));
        Assert.False(UiHome.Current!.Object.GetComponentInChildren<StarterPackHomeScreen>()!.IsStartUpPackAvailable());
    }

    [Fact]
    public void What_is_sold_once_reads_purchased_and_the_till_refuses_it_again()
    {
        var tile = Tile(shopper.OpenStore(null), NoAds);
        tile.OnClickReceiver();
        shopper.PayAtTheTill();
        shopper.Settle();
        Assert.Equal(("PURCHASED", false), (tile._ItemPrice.Text, tile.Button.IsInteractable));

        // The tile can no longer be pressed, so the server is asked directly with a new order
        // name. It has to refuse by itself, and the purse stays at 5.00 - 1.99 = 3.01.
        var again = shopper.Server.Ask("PUT", "v2/play/1/till/buy/product_5282", """{"order": "again"}""", ("Authorization", GWManager.instance.nimbo_user_token));
        Assert.Equal(("DuplicateTransaction", 3.01m), ((string?)again.Reply["data"]!["declined"], shopper.Purse));
    }

    [Fact]
    public void A_video_pays_its_gem_only_when_it_is_watched_to_the_end()
    {
        Store.BuyProduct(Product(GemForVideo));
        // The video is still running at this point, so the back key breaks it off and no gem is
        // paid.
        Pass(2);
        Press(Key.Escape);
        shopper.Settle();
        Assert.Equal((500, 20), shopper.Has);

        Store.BuyProduct(Product(GemForVideo));
        Pass(6);
        shopper.Settle();
        Assert.Equal((500, 21), shopper.Booked);
    }

    [Fact]
    public void A_slot_of_the_social_shop_shows_all_its_products_before_any_again()
    {
        for (var round = 0; round < 3; round++)
            Assert.Equal([0, 1, 2, 3], Enumerable.Range(0, 4).Select(static _ => SocialShop.GetNextRewardIndex(0, 4)).Order());
    }

    [Fact]
    public void A_code_is_shown_and_granted_once()
    {
        Till.Redeem(Product(GemChest)._PlayStoreId, IAPManager.Instance.pStoreListnerRef.Take, static failure => Assert.Fail(failure.err_msg));
        Pass(1);
        // The first call shows what the code has brought, and the second finds nothing left to
        // show.
        Assert.True(Store.ShowPromocodePurchases());
        shopper.Settle();
        shopper.Dismiss("150 gems");
        Assert.False(Store.ShowPromocodePurchases());
        Assert.Equal(((500, 170), 5m), (shopper.Booked, shopper.Purse));
    }

    [Fact]
    public void Every_page_opens_and_every_product_has_its_picture_its_name_and_a_price()
    {
        var store = shopper.OpenStore(null);
        // With full energy the refill could not be bought and its tile would fail the check below.
        shopper.Player.ConsumeEnergy(1);
        // Event tickets are looked at only when the home screen has a way to the event mode.
        foreach (var page in StorePages.Groups.SelectMany(static group => group.Pages).Where(static page => page != StoreCategory.EventTickets || HomeEntries.LeadTo(Game.Match.GameMode.EVENT)))
        {
            store.ShowTab(page);
            Assert.Equal(page, store.Page);
            Assert.All(store.Tab.pUIStoreProductList, static tile => Assert.True(tile.Button.IsInteractable || tile.pAssignedProduct.IsPurchasedPreviously(), tile._ItemPrice.Text));
        }
        Assert.All(StaticGameData.Instance.GeneralStore.All, static product =>
        {
            Assert.Contains(product._IconUrl, product.Picture, StringComparison.Ordinal);
            Assert.DoesNotContain("KEY_", product.Title, StringComparison.Ordinal);
        });
        Assert.All(TournamentEconomyHandler.Instance.TournamentProductInfoDict.Values, static row => Assert.Equal(row.TournamentName, Product(row.ProductId).Title));
        Assert.Equal(("350", "500"), (PriceTag.Of(Product(10004)).Text, PriceTag.Before(Product(10004))));
        Assert.Equal("7.99", PriceTag.Before(Product(70057)));
        // The smallest offer that covers the need is chosen: 25 missing gems still fit the 25 of
        // 6002, and 26 need the 150 of 6113. A need of 9999 gets 6114.
        Assert.Equal([6002, 6002, 6113, 6114], ((int[])[1, 25, 26, 9999]).Select(static deficit => StaticGameData.Instance.GeneralStore.BestFit(StoreCategory.Gems, deficit)!._ProductId));
    }
}
