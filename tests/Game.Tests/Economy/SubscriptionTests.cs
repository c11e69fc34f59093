/*
 * Follows subscriptions from the offer through payment, rewards and renewal to their end.
 * Shopper.Subscribe buys one, the till sheet stops its renewal, PassDays or
 * ServerSwitches.MoveClock moves time, and Shopper.Start restarts the game so that it has to work
 * from what was stored. The tests then compare the player's rights, his rewards and the purse. The
 * purse starts at 5 and gains 0.5 over an absence, which the expected sums have to include.
 * Replies and popups take ticks to arrive, so steps that depend on them wait with Until, Await or
 * Pass.
 */
using Framework.Input;
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;
using Game.Data;
using Game.Economy;
using Game.Services;
using static Game.Data.ESubscriptionRewards;
using static Game.Tests.Account.Visitor;
using static Game.Tests.Economy.Shopper;

namespace Game.Tests.Economy;

public sealed class SubscriptionTests : IDisposable
{
    private const int Premium = 8000, Yearly = 8013, Vip = 8001, AdFreeMonth = 8002, MiniWeek = 8003, MiniMonth = 8004, AllWeek = 8011;

    private readonly Shopper shopper = new();

    private ProfileManager Player => shopper.Player;

    public void Dispose() => shopper.Dispose();

    [Fact]
    public void Premium_opens_its_features_pays_once_and_ends_when_it_is_stopped()
    {
        shopper.Subscribe(Premium);
        Assert.True(Player.IsUserSubscribedForFeature(BATTING_PRESETS_PREMIUM_FEATURE) && ModeFacts.Now.IsSubscribed());
        // Covers other subscriptions as well as single products: whatever Premium includes must
        // not be offered for money again.
        Assert.All((int[])[AdFreeMonth, MiniWeek, 5282, 70048, 70101], static id => Assert.Equal("In your subscription", PriceTag.Of(Product(id)).Text));

        shopper.Start();
        var status = shopper.Await<SubscriptionPurchasePopup>();
        // With a reward waiting and the server there, Escape must not close the popup.
        // A_claim_without_the_server_lets_him_go_and_keeps_the_reward covers the opposite case.
        Press(Key.Escape);
        Assert.True(status.IsAlive);
        status.ButtonClick(UiDialog.BTN_CANCEL);
        // Pressed a second time on purpose. The sums checked after the next start must still show
        // a single payment.
        status.ButtonClick(UiDialog.BTN_CANCEL);
        shopper.Await<GoldPassPopup>();
        Assert.True(Reads("200/1,000"));

        shopper.Start();
        // Premium costs 4.99, which leaves 0.01 of the 5. Neither restart may charge or book
        // anything more.
        Assert.Equal(((500, 120), 0.01m), (shopper.Booked, shopper.Purse));
        Assert.Empty(Player.GetRecurringRewards());

        IAPManager.Instance.pStoreListnerRef.ShowSheet();
        shopper.Await<TillSheet>().StopRenewing(Product(Premium)._PlayStoreId);
        // Stopping ends only the renewal: after 29 days the paid month still runs, and after 31 it
        // is over.
        shopper.PassDays(29);
        Assert.True(Player.IsSubscribedUser());
        shopper.PassDays(2);
        Assert.False(Player.IsSubscribedUser() || Player.IsUserSubscribedForFeature(BATTING_PRESETS_PREMIUM_FEATURE));
        // A subscription that he stopped himself is not recorded as lapsed, so there is nothing to
        // tell him.
        Assert.Null(Player.LapsedSubscription);
    }

    [Fact]
    public void One_that_he_has_stopped_is_no_matter_of_money_though_the_game_was_closed_at_once()
    {
        shopper.Subscribe(MiniWeek);
        shopper.Start();
        IAPManager.Instance.pStoreListnerRef.ShowSheet();
        shopper.Await<TillSheet>().StopRenewing(Product(MiniWeek)._PlayStoreId);
        // The game learns of the stop only some ticks later. Moving the clock before that would
        // test a different case.
        Until(() => Player.IsCancelledFromSubscriptionPack(Product(MiniWeek)._PlayStoreId));

        // Eight days are one more than the week he paid for. The restart follows directly, so the
        // end is first met while starting.
        ServerSwitches.MoveClock((int)TimeSpan.FromDays(8).TotalSeconds);
        shopper.Start();

        // A message that must not come can only be ruled out after giving it time to appear.
        Pass(4);
        Assert.False(Player.IsSubscribedToSubscriptionPack(MiniWeek) || Reads("too little play money"));
    }

    [Fact]
    public void A_membership_counts_down_to_its_next_reward_and_once_stopped_to_its_end()
    {
        shopper.Subscribe(Premium);
        InGameStoreManager.pInstance.ShowMembership();
        // Claims the first reward, so that the countdown has a next one to run to.
        shopper.Await<SubscriptionPurchasePopup>().ButtonClick(UiDialog.BTN_CANCEL);
        shopper.Await<GoldPassPopup>();
        Assert.StartsWith("Next reward in ", Shown());

        IAPManager.Instance.pStoreListnerRef.ShowSheet();
        shopper.Await<TillSheet>().StopRenewing(Product(Premium)._PlayStoreId);
        Until(() => Player.IsCancelledFromSubscriptionPack(Product(Premium)._PlayStoreId));
        Assert.StartsWith("Ends in ", Shown());

        string Shown()
        {
            // Each reading restarts the game and opens the membership afresh. A hidden countdown
            // gives no text, so both StartsWith checks fail on it.
            shopper.Start();
            InGameStoreManager.pInstance.ShowMembership();
            var countdown = shopper.Await<SubscriptionPurchasePopup>()._NextReward.Object;
            return countdown.IsActive ? countdown.GetComponentInChildren<Label>()!.Text : "";
        }
    }

    [Fact]
    public void A_clock_that_was_a_year_ahead_and_is_put_right_keeps_nobody_from_the_news_of_the_till()
    {
        shopper.PassDays(365);
        ServerSwitches.MoveClock(0);
        Pass(2);
        // Both values are in seconds, and a minute either way allows for the ticks between them. A
        // till still living a year ahead would be off by about 31,536,000.
        Assert.InRange(IAPManager.Instance.pStoreListnerRef.State!.Now - Game.App.Timers.GlobalTimer.Instance.mRunningTime, -60, 60);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(70, true)]
    public void A_trial_costs_nothing_and_is_renewed_only_from_a_purse_that_covers_it(int daysOfSaving, bool isRenewed)
    {
        // Saving goes day by day because a single long absence brings only 0.5. With the purse
        // looked at daily, 70 days add 35 to the first 5, and 40 covers the price of 39.99.
        for (var day = 0; day < daysOfSaving; day++)
        {
            ServerSwitches.MoveClock((int)TimeSpan.FromDays(1).TotalSeconds);
            Pass(0.1f);
            _ = shopper.Purse;
        }
        shopper.Start();
        var saved = shopper.Purse;
        shopper.Subscribe(Yearly);
        Assert.Equal(saved, shopper.Purse);
        // The trial opens the features but owes no reward until the first paid period.
        Assert.Empty(Player.GetRecurringRewards());
        Assert.Equal("In your subscription", PriceTag.Of(Product(MiniWeek)).Text);
        Assert.False(shopper.OpenStore(null).Object.GetComponentInChildren<SubscriptionTrigger>()!.txtSubscribeNow.IsActive);

        shopper.PassDays(4);
        Assert.Equal(isRenewed, Player.IsSubscribedUser());
        // The trial is over after four days. With 40 saved the purse ends at 40.5 - 39.99 = 0.51;
        // with 5 it grows to 5.5 and nothing is taken.
        Assert.Equal(saved + 0.5m - (isRenewed ? 39.99m : 0), shopper.Purse);
        // A missing entry reads as (0, 0), which equals the default expected when there was no
        // renewal.
        Assert.Equal(isRenewed ? (1, 1200) : default, Player.GetRecurringRewards().GetValueOrDefault(5002));
        // Holds in both rows: a trial once used is not offered again, even if no payment followed.
        Assert.False(SubscriptionWords.HasTrial(Product(Yearly)));
        shopper.Start();
        if (!isRenewed)
            shopper.Dismiss("Annual Premium: there was too little play money");
        // The failed renewal is reported at one start only; this second start must stay silent.
        shopper.Start();
        Pass(4);
        Assert.False(Reads("too little play money"));
    }

    [Theory]
    [InlineData(Premium, 4.99)]
    [InlineData(Yearly, 0)]
    public void The_till_asks_for_the_price_of_today(int subscription, decimal price)
    {
        InGameStoreManager.pInstance.BuyProduct(Product(subscription));
        shopper.Await<SubscriptionDetailsInfoPopup>().mUIStoreSingleProduct.OnClickReceiver();
        Assert.Equal(price.ToString("0.00"), shopper.Await<TillSheet>()._Price.Text);
    }

    [Fact]
    public void What_a_subscription_lends_him_can_still_be_won_for_good()
    {
        shopper.Subscribe(AllWeek);
        // Twenty-five hours back puts the saved day safely in the past, so that the daily reward
        // is due again.
        var yesterday = Game.App.Timers.GlobalTimer.Instance.GetCurrentDateTime().AddHours(-25);
        GWHelper.Instance.SetDailyRewardData($$"""{"currentDay": 7, "startTime": {{yesterday.Ticks}}}""", null);
        GWManager.instance.WaitForReplies();
        shopper.Start();
        Game.Home.UiHome.Current!.OnClickDailyReward();
        var wheel = shopper.Await<Game.Home.UiDailyReward>();
        wheel.ButtonClick(1);
        wheel.ButtonClick(23);
        // The last button may be pressed only once the wheel has come to rest with a result.
        Until(() => wheel.HasSpun);
        wheel.ButtonClick(11);
        var won = (TournamentType)Assert.Single(Game.Home.UiHome.Current!.Daily.pSavedData.collectedTournamentId);
        // The tournament is now his twice, lent by the subscription and owned through the win. The
        // loan must not keep it from being won.
        Assert.True(Player.IsTournamentSubscriptionActive(won) && Player.IsTournamentDependentProductPurchased(won));
    }

    [Fact]
    public void A_pass_covers_its_twin_and_a_long_absence_costs_one_period()
    {
        shopper.Subscribe(MiniWeek);
        Assert.Equal("SUBSCRIBED", PriceTag.Of(Product(MiniMonth)).Text);
        Assert.True(Player.IsTournamentSubscriptionActive(TournamentType.WORLD_CUP) && !Player.IsSubscribedUser());
        shopper.PassDays(60);
        // Sixty days span more than eight weeks, yet only one renewal is charged: 5 - 0.99 + 0.5 -
        // 0.99 = 3.52.
        Assert.Equal(5 - 0.99m + 0.5m - 0.99m, shopper.Purse);
        Assert.True(Player.IsSubscribedToSubscriptionPack(MiniWeek));
    }

    [Fact]
    public void Premium_promises_nothing_for_a_mode_that_home_does_not_lead_to()
    {
        InGameStoreManager.pInstance.BuyProduct(Product(Premium));
        var offer = shopper.Await<SubscriptionDetailsInfoPopup>();
        var promised = offer.txtDescription.Text;
        Assert.Contains("Every tournament is open", promised);
        // The text has to match what home shows, whichever way that is, so opening or closing a
        // mode needs no change here.
        Assert.Equal(Game.Home.HomeEntries.Career.IsShown, promised.Contains("career", StringComparison.OrdinalIgnoreCase));
        Assert.Equal(Game.Home.HomeEntries.Legendary.IsShown, promised.Contains("story match", StringComparison.OrdinalIgnoreCase));

        // The overview must describe the page that is turned to, and it takes the place of the
        // detailed text.
        offer.scrollSnap.JumpTo(1);
        offer.ShowOverview();
        Assert.Equal(("200 fan points every month", false), (offer.imgFeatureOVerview._FeatureCaption.Text, offer.objDetailDescription.IsActive));
    }

    [Fact]
    public void A_claim_without_the_server_lets_him_go_and_keeps_the_reward()
    {
        shopper.Subscribe(Premium);
        InGameStoreManager.pInstance.ShowMembership();
        var status = shopper.Await<SubscriptionPurchasePopup>();
        shopper.Unplug();
        status.ButtonClick(UiDialog.BTN_CANCEL);
        // Gives the claim time to fail. Only then does Escape close the popup, and the reward of
        // 100 stays pending for a later try.
        Pass(5);
        Press(Key.Escape);

        Assert.Equal((false, (1, 100)), (status.IsAlive, Player.GetRecurringRewards()[5002]));
    }

    [Fact]
    public void Two_periods_that_were_missed_are_both_paid()
    {
        shopper.Subscribe(Premium);
        var id = Product(Premium)._PlayStoreId;
        // Sets two periods as owed without waiting for them. At 100 a period, Pay must return 200
        // and add the same to his gems.
        Player.GetUserSubscriptionsData().GetData().Entry(id)!.subscriptionDailyRewardsTracker.ForEach(static tracker => tracker.pendingRewardCount = 2);
        var gems = shopper.Has.Gems;
        Assert.Equal(200, RecurringRewards.Pay(id)[Game.App.Content.RewardTypeEnum.ePremium]);
        Assert.Equal(gems + 200, shopper.Has.Gems);
    }

    [Fact]
    public void Two_memberships_are_pointed_out()
    {
        shopper.Subscribe(Vip);
        shopper.Subscribe(Yearly);
        Player.CheckMulSubscription();
        shopper.Dismiss("Annual Premium opens all that VIP does");
    }

    [Fact]
    public void The_membership_whose_reward_waits_opens_first()
    {
        shopper.Subscribe(Premium);
        // Yearly is bought last but is still in its trial and owes nothing, so Premium, with its
        // reward due, has to come first.
        shopper.Subscribe(Yearly);
        InGameStoreManager.pInstance.ShowMembership();
        Assert.Equal(Product(Premium), shopper.Await<SubscriptionPurchasePopup>().SubscriptionProduct);
    }

    [Fact]
    public void What_the_till_still_lists_is_kept_though_the_clock_here_is_ahead()
    {
        shopper.Subscribe(Premium);
        var timer = Game.App.Timers.GlobalTimer.Instance;
        // Moves only the game's own timer, 32 days on and past the paid month. The till's list
        // does not change, and it outweighs the local clock.
        timer.OnGetTimeSuccess(timer.mRunningTime + (long)TimeSpan.FromDays(32).TotalSeconds);
        Player.AddOrUpdateUserSubscriptionList(IAPManager.Instance.Subscriptions);
        Assert.True(Player.IsSubscribedUser());
    }

    [Fact]
    public void An_offer_that_comes_by_itself_comes_once_and_always_answers()
    {
        var answers = new List<bool>();
        StoreFront.SuggestSubscription(QMT_FREE_REVIVE, answers.Add);
        shopper.Await<SubscriptionDetailsInfoPopup>().mUIStoreSingleProduct.OnClickReceiver();
        shopper.Await<TillSheet>();
        // Clears the screens away while the till is open, so no button ever gives an answer. The
        // callback must still be called with false.
        UiScreenManager.pInstance!.ClearStack(aIsHomeScreen: false);
        Pass(0.1f);
        // The second suggestion opens nothing and answers false at once, which makes two answers
        // in all.
        StoreFront.SuggestSubscription(QMT_FREE_REVIVE, answers.Add);

        Assert.Equal([false, false], answers);
        Assert.False(InGameStoreManager.pInstance.IsBuying);
        Assert.Equal(5m, shopper.Purse);
    }

    [Theory]
    [InlineData(1200, 0, 1)]
    [InlineData(999, 200, 0)]
    [InlineData(150, 150, 0)]
    public void The_end_of_the_month_turns_fan_points_into_a_gold_pass_or_cuts_them_back(int points, int left, int passes)
    {
        Player.AddFanPoints(points);
        shopper.Settle();
        shopper.Start();
        Assert.Equal(points, Player.GetCurrUserFanPoints());
        // No month has 32 days, so a month's end is certain to be crossed.
        shopper.PassDays(32);
        // The second round comes after a restart and shows that the month is settled only once.
        for (var start = 0; start < 2; start++)
        {
            Assert.Equal((left, passes), (Player.GetCurrUserFanPoints(), Player.GetCurrUserGoldPass()));
            shopper.Start();
        }
    }
}
