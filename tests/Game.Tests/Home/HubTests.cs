/*
 * Tests cover the home screen and what opens from it: tiles and tabs, locks, level and name
 * popups, offers, the profile, badges and the deletion of the account. Each starts a Hub, usually
 * at the level where the matter in question is open or just still shut, and acts through the same
 * handlers and keys as a player. Results come after some ticks, so a test waits with Until or
 * Await, or ticks a fixed time where it has to prove that nothing comes.
 */
using Framework.Input;
using Game.App.Screens;
using Game.Backend;
using Game.Data;
using Game.Home;
using Game.Match;
using Game.Services;

namespace Game.Tests.Home;

public sealed class HubTests
{
    [Fact]
    public void Every_tile_and_tab_leads_somewhere_from_where_the_back_key_leads_home()
    {
        using var hub = new Hub(level: 12);
        // Without a name the events would ask for one first and not open.
        GWHelper.Instance.SetDisplayName("Opener7", null);
        hub.Player.WelocmeEventCompleted();
        hub.Player.SaveLobbyModeFtue(4);
        hub.Player.SavePvpModeFtue(1);
        // An entry is either a tile in the middle bar or a tab in the bottom bar; where there is
        // no tile, the tab is pressed.
        foreach (var entry in HomeEntries.All.Where(static entry => entry.IsShown && entry != HomeEntries.Practice))
        {
            ((Framework.Ui.Control?)hub.Home.mUiHomeMiddleBar.ButtonOf(entry) ?? hub.Home.GetBottomBar().TabOf(entry)!.Toggle).Submit();
            hub.World.Tick(60);
            Assert.True(hub.Top != hub.Home, $"{entry.Name} leads nowhere.");
            Assert.Equal(entry.TopBar.Counters, hub.Bar.Layout.Counters);

            // Some screens lie several steps deep. Four presses are the most that the way home may
            // take.
            for (var press = 0; press < 4 && hub.Top != hub.Home; press++)
            {
                hub.Press(Key.Escape);
                hub.World.Tick(60);
            }
            // Here one screen has to be taken off by hand before home can be checked.
            if (entry == HomeEntries.Presets)
                UiScreenManager.pInstance!.PopScreen();
            Assert.True(hub.Top == hub.Home && hub.Home.IsHomeMiddlebarActive(), $"{entry.Name} ends on {hub.Top?.Object.Name}.");
            Assert.Same(TopBarLayout.Home, hub.Bar.Layout);
        }
    }

    [Fact]
    public void A_store_that_a_purse_has_opened_leads_one_step_back_and_one_from_the_tabs_leads_home()
    {
        using var hub = new Hub(level: 12);
        hub.Home.OnClickTournament();
        hub.World.Tick(60);
        // The first store is opened from the tournaments by a purse and must lead back there with
        // the mode kept. The second round starts from that same screen, but without a key, as the
        // tab does, and must lead home and drop the mode.
        foreach (var (way, back) in new[] { ("KEY_STORE_COINS", HomeEntries.Tournaments.Screen), (null, UiScreenID.SCREEN_HOME) })
        {
            hub.Home.OnClickStore(way);
            hub.World.Tick(60);
            hub.Press(Key.Escape);
            Assert.Equal((back, GameMode.TOURNAMENTS == hub.Player.mCurrGameMode), (hub.Home.ShownScreenId, way != null));
        }
    }

    [Fact]
    public void Who_has_no_name_gives_himself_one_on_the_way_into_the_events()
    {
        using var hub = new Hub(level: 12);
        hub.Home.OnClickEvents();
        var popup = hub.Await<UIDisplayNamepopup>();
        // The question lies over the tiles, and the events have not opened behind it.
        Assert.True(hub.Home.IsHomeMiddlebarActive());
        popup._DisplayNameInput.Text = "Opener7";
        hub.Press(Key.Enter);

        // Nothing more is clicked: once the name is accepted, the way he had begun goes on by
        // itself.
        hub.Until(() => hub.Home.ShownScreenId == HomeEntries.Events.Screen);
    }

    [Fact]
    public void A_locked_tile_says_how_far_it_is_and_no_lock_lies_over_what_is_open()
    {
        using var hub = new Hub(level: 1);
        var (career, rivals) = (hub.Home.mUiHomeMiddleBar.TileOf(HomeEntries.Career)!, hub.Home.mUiHomeMiddleBar.TileOf(HomeEntries.Pvp)!);

        Assert.Equal((true, "Opens at level 3, 145 XP away"), (career._Cover.IsActive, career._Note.Text));
        Assert.Equal((false, "Play a friend by code"), (rivals._Cover.IsActive, rivals._Note.Text));

        // The match against strangers is still locked on this screen, but playing a friend is
        // open. That is why the tile has no cover, and why Enter leads on to the friends.
        hub.Home.GetBottomBar().TabOf(HomeEntries.Pvp)!.Toggle.Submit();
        var choice = hub.Await<Game.Pvp.UiPvpLobbyLandingScreen>();
        Assert.Equal((true, true), (choice._PanelLockPvp.IsActive, hub.Home.GetBottomBar().TabOf(HomeEntries.Pvp)!.Toggle.IsOn));
        hub.Press(Key.Enter);
        hub.Until(() => hub.Home.ShownScreenId == HomeEntries.Friends.Screen);
    }

    /// <summary>
    /// The last level at which the entry is shut and the first at which it is open.
    /// </summary>
    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void An_entry_opens_at_its_level(int level, bool isOpen)
    {
        using var hub = new Hub(level);
        hub.Home.OnClickCustom();
        hub.World.Tick(20);

        Assert.Equal(isOpen, hub.Top is not NotCurrencyPopup);
        Assert.Equal(isOpen, !hub.Reads("opens at level 3"));
    }

    [Fact]
    public void Offline_the_modes_are_shut_until_a_retry_finds_the_server()
    {
        using var hub = new Hub(isOffline: true);
        // Popups that came up at the start would lie over home and take the place of what is
        // checked.
        while (hub.Top is UiDialog greeting)
            greeting.HideImmediately();
        hub.Home.OnClickQuickMatch();
        // The server is still out of reach, so this retry must leave him at home, with a dash for
        // a name.
        hub.Home.OnClickRetry();
        hub.World.Tick(240);
        Assert.Equal((true, "-"), (hub.Home.IsHomeMiddlebarActive(), hub.Bar._TextPlayerName.Text));

        GWManager.instance.IsUnplugged = false;
        // Nothing is pressed before this: the game has to notice by itself that the server is
        // back. Enter then takes up the offer, and the profile is loaded.
        hub.Until(() => hub.Home.mUiHomeMiddleBar._OfflineText.Text.StartsWith("The server answers again", StringComparison.Ordinal));
        hub.Press(Key.Enter);
        hub.Until(() => hub.Player.mUserProfile != null);
    }

    [Fact]
    public void Two_levels_at_once_are_one_popup_that_pays_for_both()
    {
        using var hub = new Hub(level: 1);
        var gems = hub.Player.GetCurrPremiumCurrencyCnt();
        // Brings the XP to 180 in all, which leads from level 1 past level 2 into level 3 at one
        // go.
        hub.Player.AddXp(180 - hub.Player.GetCurrUserXP());
        hub.Player.ConsumeEnergy(4);

        hub.ComeHome();
        // A second click on home while the popup is due must not bring up another one.
        hub.Home.OnClickHome();
        var popup = hub.Await<LevelUpPopup>();
        // Escape must not close this popup, and Enter works only after the button has been
        // released.
        hub.Press(Key.Escape);
        Assert.Equal(("Rookie 3", false), (popup._TextLevelName.Text, popup.IsClosing));
        hub.Until(() => popup._Continue.IsInteractable);
        hub.Press(Key.Enter);
        hub.Await<UiHome>();

        // Four gems for the two levels together, and the energy is full again after four were
        // spent.
        Assert.Equal((3, gems + 4, 5), (hub.Player.GetUserLevel(), hub.Player.GetCurrPremiumCurrencyCnt(), hub.Player.GetCurrEnergyCnt()));
        Assert.Equal(gems + 4, hub.Shown(Game.App.Content.SetRewardType.PREMIUMCURRENCY));
        // Both levels are settled, so there is nothing left to show.
        Assert.False(hub.Home.ShowLevelUpPopup());
    }

    [Theory]
    [InlineData(3, "career")]
    [InlineData(4, "Coast Road Trophy")]
    [InlineData(5, "Live season")]
    [InlineData(6, "events, Iron and Ash")]
    [InlineData(7, "")]
    public void A_new_level_says_what_it_opens(int level, string opened)
    {
        using var hub = new Hub(level - 1);
        // Adds just the XP that is missing, so the new level is reached and not passed.
        hub.Player.AddXp(LevelProgress.RowOf(level).mUserXPRequired - hub.Player.GetCurrUserXP());
        hub.ComeHome();
        var popup = hub.Await<LevelUpPopup>();

        (bool IsTold, string What)[] lines = [(popup._Career.IsActive, "career"), (popup._Events.IsActive, "events"), (popup._Seasons.IsActive, popup._TextSeasons.Text)];
        Assert.Equal(opened, string.Join(", ", lines.Where(static line => line.IsTold).Select(static line => line.What)));
    }

    [Fact]
    public void The_subscription_is_offered_once_after_every_third_match_and_a_discount_once_for_its_reason()
    {
        using var hub = new Hub();
        // Starts the count of matches from nothing, so that the numbers below hold.
        Game.Data.Stores.PlayerPrefsPlus.DeleteKey("KEY_MATCHED_FINISHED");
        // Due hands an offer out once, so two calls in a row must give one together. The query
        // runs when ToArray is called; a second pass over it would play seven more matches.
        var offeredAfter = Enumerable.Range(1, 7).Where(_ =>
        {
            hub.Player.SetMatchFinishedFlag();
            return ReturnOffers.Due().Count() + ReturnOffers.Due().Count() == 1;
        });
        Assert.Equal([1, 4, 7], offeredAfter.ToArray());

        StaticGameData.Instance.OfPlayer.bShowDiscountedTournamentTicketPopup = true;
        // The offer carries the discounted product and the one at full price beside it. Asking
        // again brings nothing, because the reason is used up.
        Assert.Equal([(10004, 10003)], ReturnOffers.Due().Select(static offer => (offer.Product._ProductId, offer.AtFullPrice._ProductId)).ToArray());
        Assert.Empty(ReturnOffers.Due());

        // The first visit to the store brings no offer, the second and the third one each.
        Assert.Equal([0, 1, 1], Enumerable.Range(1, 3).Select(static _ =>
        {
            ReturnOffers.StoreIsVisited();
            return ReturnOffers.Due().Count();
        }).ToArray());

        hub.Player.GetUserSubscriptionsData().AddOrUpdateUserSubscriptionList(hub.Player.GetYearlyPremiumSubscriptionProduct()!, updateToServer: true);
        // Three matches, because one among any three in a row would bring the offer to a player
        // without a subscription.
        for (var match = 0; match < 3; match++)
        {
            hub.Player.SetMatchFinishedFlag();
            Assert.Empty(ReturnOffers.Due());
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_offer_keeps_until_nothing_else_meets_him_and_Escape_closes_it_without_buying(bool isNewDay)
    {
        using var hub = new Hub(level: 1);
        Game.Data.Stores.PlayerPrefsPlus.DeleteKey("KEY_MATCHED_FINISHED");
        // The first match makes the subscription offer due. The daily reward or the new level then
        // takes up this return, and the offer has to wait.
        hub.Player.SetMatchFinishedFlag();
        if (isNewDay)
        {
            StaticGameData.Instance.OfPlayer.pIsDailyRewardShown = false;
            hub.World.Scenes.Load(Game.App.Scenes.SceneNames.Home);
            hub.Await<UiDailyReward>().ButtonClick(1);
            hub.Await<UiHome>();
            hub.ComeHome();
        }
        else
        {
            hub.Player.AddXp(70);
            hub.ComeHome();
            var level = hub.Await<LevelUpPopup>();
            hub.Until(() => level._Continue.IsInteractable);
            Assert.Same(level, hub.Top);
            hub.Press(Key.Enter);
            hub.Await<UiHome>();
        }
        hub.World.Tick(120);
        Assert.Same(hub.Home, hub.Top);

        // The second match brings no offer of its own, since the next turn would be the fourth.
        // What comes now is the one kept from the first.
        hub.Player.SetMatchFinishedFlag();
        hub.ComeHome();
        // A player who is moving is not interrupted: each move within 90 ticks puts the offer off
        // again. It comes once the pointer rests.
        for (var way = 1; way <= 3; way++)
        {
            hub.World.Input.MovePointer(new(way, 1));
            hub.World.Tick(90);
            Assert.Same(hub.Home, hub.Top);
        }
        hub.Await<Game.Economy.StorePopupSubscriptionItems>();
        hub.Press(Key.Escape);
        hub.Await<UiHome>();

        Assert.False(hub.Player.IsSubscribedToSubscriptionPack(8000));
    }

    /// <summary>
    /// A name with accents is not refused but turned into plain letters and proposed. It is not
    /// taken until he agrees, so the bar still shows the guest. The space after "Opener7 " is cut
    /// off.
    /// </summary>
    [Theory]
    [InlineData("ab", "ab is not a valid name: take 3 to 16 plain letters or digits.", "Guest User")]
    [InlineData("Open er", "Open er is not a valid name: take 3 to 16 plain letters or digits.", "Guest User")]
    [InlineData("अनिल", "अनिल is not a valid name: take 3 to 16 plain letters or digits.", "Guest User")]
    [InlineData("Łukasz", "Names go by plain letters here. Press OK, and you are Lukasz.", "Guest User")]
    [InlineData("Nguyễn", "Names go by plain letters here. Press OK, and you are Nguyen.", "Guest User")]
    [InlineData("BigBastard9", "BigBastard9 is not a valid name.", "Guest User")]
    [InlineData(" ", "First type a name: 3 to 16 letters or digits.", "Guest User")]
    [InlineData("Opener7 ", "Name Updated Successfully.", "Opener7")]
    public void A_name_is_checked_before_it_stands_in_the_bar(string name, string answer, string shown)
    {
        using var hub = new Hub();
        UIDisplayNamepopup.Ask(static () => { });
        var popup = hub.Await<UIDisplayNamepopup>();
        popup._DisplayNameInput.Text = name;
        hub.Press(Key.Enter);
        hub.World.Tick(20);

        Assert.Equal((answer, shown), (popup.errorText.Text, hub.Bar._TextPlayerName.Text));
        // After a refusal or a proposal the field stays open for typing; after success it does
        // not.
        Assert.Equal(shown == "Guest User", popup._DisplayNameInput.IsEditing);
    }

    [Fact]
    public void The_profile_shows_the_way_to_the_next_level_and_not_the_key_of_a_guest()
    {
        using var hub = new Hub(level: 2);
        hub.Bar.OnProfile();
        var profile = hub.Await<PlayerProfilePopup>();

        // He stands halfway through the level: 110 less the 55 he has leaves 55.
        Assert.Equal(("55/110", "Next level in 55 XP"), (profile._TextXp.Text, profile._TextNextLevelIn.Text));
        Assert.True(hub.Reads(GWUser.GetNimboPlayerId()));
        Assert.False(hub.Reads(GWHelper.DeviceId));
    }

    [Fact]
    public void The_profile_has_tabs_only_for_the_modes_that_have_a_tile()
    {
        using var hub = new Hub(level: 12);
        hub.Bar.OnProfile();
        var tabs = hub.Await<PlayerProfilePopup>()._Tabs.Toggles;

        // The first tab belongs to no mode and is skipped. The rest must stand in the order of
        // this list.
        Assert.Equal([HomeEntries.Legendary.IsShown, HomeEntries.Career.IsShown, HomeEntries.Events.IsShown, HomeEntries.Pvp.IsShown], tabs.Skip(1).Select(static tab => tab.Object.IsActive));
        Assert.True(hub.Reads("11/120"));
    }

    [Fact]
    public void The_profile_adds_up_every_season_also_before_the_career_is_opened()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        using (var hub = new Hub(level: 12, dataFolder: folder))
        {
            hub.Home.OnClickSeason(false);
            hub.Until(() => hub.Top is ModeScreen { IsReady: true });
            foreach (var season in StaticGameData.Instance.mSeasonModeData.Take(3))
            {
                // The 100 runs come before ForgetFiguresOfRun and must live on in the total; the
                // 11 belong to the run that follows. That makes 111 for each season and 333 for
                // three.
                var record = new SeasonModeGWData { _CurrentSeasonID = season.SeasonId, _TotalRuns = 100 };
                record.ForgetFiguresOfRun();
                record._TotalRuns = 11;
                season.SaveSeasonModeGwData(record, updateOnServer: true);
            }
            // The game must not end before the server has the records, because the second game
            // reads them from the same folder.
            GWManager.instance.WaitForReplies();
        }
        using (var hub = new Hub(level: 12, dataFolder: folder))
        {
            hub.Bar.OnProfile();
            var profile = hub.Await<PlayerProfilePopup>();
            // Tab 2 is the career, which this second game has not opened, so the profile must get
            // the figures of the seasons by itself.
            profile._Tabs.Chosen = 2;
            Assert.True(hub.Reads("333"));
            profile._Tabs.Chosen = 1;
            Assert.True(hub.Reads("0 / 36"));
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void The_achievements_name_no_mode_that_cannot_be_played()
    {
        using var hub = new Hub();
        GameSocialAdapter.Instance.ShowAchievementsUI();
        hub.Await<AchievementsPopup>();
        // The event achievement may be named exactly when home has a way into the events, so the
        // test holds whether or not that mode is on.
        Assert.Equal((true, HomeEntries.LeadTo(Game.Match.GameMode.EVENT)), (hub.Reads("Hit 5 fours"), hub.Reads("in an event")));
    }

    [Fact]
    public void The_store_tab_counts_the_sales_until_the_player_has_been_in_the_store()
    {
        using var hub = new Hub(level: 12);
        hub.World.Tick(120);
        var badge = hub.Home.GetBottomBar().TabOf(HomeEntries.Store)!._Badge;

        Assert.True(badge._BageSprite.IsActive);
        Assert.Equal($"{UiBadgeManager.Instance.ChkForBadge(UiBadgeManager.BADGE_TYPE.SALE_TAG)}", badge._BageText!.Text);

        hub.Home.OnClickStore(null);
        hub.Until(() => !badge._BageSprite.IsActive);
        // A product that is on no sale yet, so that its discount is a new one. The sales he has
        // already seen must not be counted again: the badge says 1.
        var regular = StaticGameData.Instance.mList_AllStoreProduct.First(static product => product is { _SellDiscount: 0, _Launch: true, _ValidForSeconds: 0 } && product.IsUnlocked());
        regular._SellDiscount = 20;
        UiBadgeManager.Instance.BadgeUpdated(UiBadgeManager.BADGE_TYPE.SALE_TAG);
        Assert.Equal((true, "1"), (badge._BageSprite.IsActive, badge._BageText.Text));
    }

    [Fact]
    public void The_cards_tab_counts_the_cards_that_have_come_and_not_those_on_sale()
    {
        using var hub = new Hub(level: 12);
        var badge = hub.Home.GetBottomBar().TabOf(HomeEntries.Cards)!._Badge;
        Assert.False(badge._BageSprite.IsActive);

        // The badge was off although there are cards he does not own; one that is added to his
        // inventory turns it on.
        hub.Player.AddItemToInventory(hub.Player.GetNotOwnedCricketerCards()[0].pProduct!._ProductId, 1);
        hub.Until(() => badge._BageSprite.IsActive);

        Assert.Equal("1", badge._BageText!.Text);
    }

    [Fact]
    public void A_card_is_news_until_its_list_has_been_left_and_again_once_it_is_bought()
    {
        using var hub = new Hub(level: 12);
        hub.Home.OnClickPlayerCards();
        var cards = hub.Await<Game.Economy.UiPlayerCards>();
        cards.OnAcquiredCard();
        var card = hub.Player.GetNotOwnedCricketerCards().First(static card => card.pIsBadgeAvailableForPurchase);
        hub.Player.AddItemToInventory(card.pProduct!._ProductId, 1);
        // Changing to the other list is what marks the first as seen: no card there is news any
        // more, while the one just bought is news in the list of his own.
        cards.OnOwnedCard();
        Assert.Equal((true, 0), (card.pIsBadgeNewCardShowing, UiBadgeManager.Instance.ChkForBadge(UiBadgeManager.BADGE_TYPE.CRICKETER_AVAILABLE_FOR_PURCHASE)));
        cards.OnAcquiredCard();
        Assert.False(card.pIsBadgeNewCardShowing);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_account_is_deleted_whole_or_not_at_all(bool doesServerAnswer)
    {
        using var hub = new Hub(level: 12);
        new QuickMatchPrefs().Save(Game.Match.GameMode.QUICK_MATCH);
        // Kept to see whether the game has put a new ProfileManager in its place, which shows that
        // it has started over.
        var before = hub.Player;
        GWManager.instance.IsUnplugged = !doesServerAnswer;

        // BTN_NO is the button that goes through with the deletion.
        AccountDeletion.Ask().ButtonClick(UiDialog.BTN_NO);
        hub.Until(() => doesServerAnswer ? hub.Player != before && hub.Player.mUserProfile != null : hub.Reads("nothing was deleted"));

        // With an answer he is back at level 1 and his saved match settings are gone. Without one,
        // both the account and the settings must be untouched.
        Assert.Equal(doesServerAnswer ? (1, false) : (12, true), (hub.Player.GetUserLevel(), QuickMatchPrefs.Load(Game.Match.GameMode.QUICK_MATCH) != null));
    }
}
