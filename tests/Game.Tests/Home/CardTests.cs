/*
 * Tests the cricketer cards from their data to the screens that show them: pictures, prices and
 * line-ups, buying, stamina, hired men, achievements and the scrolling list. Most tests open a
 * Hub, reach the collection through OpenCollection, find a card's view with ViewOf and press its
 * buttons as a player would. Many steps finish only after a reply or some ticks, so hub.Await and
 * hub.Until stand between an action and its check. Two tests need no hub: one reads the clubs'
 * tables, the other cuts win streaks into rounds.
 */
using System.Numerics;
using System.Text.Json.Nodes;
using Framework;
using Framework.Input;
using Game.App.Screens;
using Game.App.Timers;
using Game.Backend;
using Game.Data;
using Game.Economy;
using Game.Match;
using Game.Presentation.Cards;
using Game.Services;

namespace Game.Tests.Home;

public sealed class CardTests
{
    private const int Star = 1;

    /// <summary>
    /// Read afresh from the profile at each use, so a test that compares before and after must keep
    /// the earlier amount itself.
    /// </summary>
    private static (int Coins, int Gems) Purse => (ProfileManager.Instance.GetCurrGrindCurrencyCnt(), ProfileManager.Instance.GetCurrPremiumCurrencyCnt());

    [Fact]
    public void Every_card_has_its_pictures_and_a_new_player_has_a_whole_side()
    {
        using var hub = new Hub();
        var cards = hub.Player.pList_AllCard;
        Assert.Equal(Enumerable.Range(1, 120), cards.Select(card => card.pCricketer!._CricketerId));
        Assert.All(cards, card => Assert.True(card.Portrait != CardPictures.NoPortrait && CardPictures.Flag(card.pCricketer!._Nationality) != ""));

        var owned = hub.Player.GetOwnedCricketerCards();
        // Counted in the order of the Mode values; 3 + 4 + 3 + 1 makes the eleven a side needs.
        Assert.Equal([3, 4, 3, 1], Enum.GetValues<Cricketer.Mode>().Select(trade => owned.Count(card => card.pCricketer!._PlayingMode == trade)));
        // The owned cards must already come sorted, rarest first and then by batting power.
        // OrderBy is stable, so equal cards may stand in the order they have.
        Assert.Equal(owned.OrderByDescending(card => card.GetRarity()).ThenByDescending(card => card.pCricketer!._BaseBattingPower), owned);

        var others = hub.Player.GetNotOwnedCricketerCards();
        // Owned and not owned together must leave no card out.
        Assert.Equal(cards.Count, owned.Union(others).Count());
        // Pairs of price and the level that unlocks the card, in the order in which they first
        // turn up. The sequence of the list is checked along with its prices.
        Assert.Equal([(500, 1), (1500, 1), (0, 1), (4000, 5), (0, 10)], others.Select(card => (card.GetCostOfPurchaseInGrindCurrency(), card.UnlockAtLevel())).Distinct());
    }

    [Theory]
    [InlineData(GameMode.SEASON)]
    [InlineData(GameMode.LEGEND)]
    public void Each_club_fields_a_keeper_and_five_bowlers_at_a_ground_that_exists(GameMode mode)
    {
        using var tables = Data.GameTables.WithEverythingRead();
        Assert.All(Enumerable.Range(1, 8).Select(id => tables.Store.GetTeamInfo(id, mode, false)!), club =>
        {
            // The clubs' tables count players from 1 and the store counts from 0, so player 1 is
            // found at 0.
            var eleven = club._PlayerList.Select(row => tables.Store.GetCricketerInfo(row - 1, mode)!).ToList();
            Assert.Equal(11, eleven.Distinct().Count());
            // The star opens the list of club 1, and no other club may have him first.
            Assert.Equal(club._TeamId == 1, eleven[0]._CricketerId == Star);
            Assert.Contains(eleven, man => man._PlayingMode == Cricketer.Mode.WICKET_KEEPER);
            Assert.True(eleven.Count(man => man._BaseBowlingPower >= 100) >= 5);
            Assert.True(File.Exists(Framework.Stores.ContentFolder.PathOf($"stadiums/{club._StadiumScene}.json")));
        });
    }

    [Fact]
    public void A_card_is_paid_once_and_a_short_purse_is_told_what_is_missing()
    {
        using var hub = new Hub();
        var screen = OpenCollection(hub);
        // Leaves exactly 1500 coins, the price of one uncommon card, so the first purchase empties
        // the purse.
        hub.Player.ConsumeGrindCurrency(Purse.Coins - 1500);
        var uncommon = hub.Player.GetNotOwnedCricketerCards().Where(card => card.GetRarity() == Cricketer.Rarity.UNCOMMON).ToArray();
        screen.OnAcquiredCard();
        ViewOf(screen, uncommon[0]).OnPurchaseClick();
        var popup = hub.Await<CricketerPurchasePopup>();
        // The second press comes before the first is answered and has to be refused, or the card
        // would be paid twice.
        Assert.Equal([true, false], [popup.OnButton1Click(), popup.OnButton1Click()]);
        hub.Until(() => popup.isPurchased);
        Assert.True(hub.Reads("Congratulations"));
        hub.Press(Key.Enter);
        hub.Await<UiPlayerCards>();
        // Nothing is left of the 1500, and the eleven cards of a new player have become twelve.
        Assert.Equal((0, 12), (Purse.Coins, hub.Player.GetOwnedCricketerCards().Length));
        Assert.True(hub.Player.mUserProfile!._UserInventory.HasItemCount(uncommon[0].pProduct!._ProductId));

        var bought = ViewOf(screen, uncommon[0]);
        Assert.True(bought._BadgeNewCricketerAdded.IsActive);
        bought.OnCricketerClick();
        hub.Await<CricketerInfoPopup>().HideImmediately();
        // Opening the card's details clears the mark on the card itself and on the view that shows
        // it.
        Assert.False(uncommon[0].pIsBadgeNewCardShowing || bought._BadgeNewCricketerAdded.IsActive);

        // The purse is empty now, so the whole price of 1500 is missing. The offer opens the popup
        // for a short purse instead of the purchase, and Enter leads from there to the coins page
        // of the store.
        CricketerPurchasePopup.Offer(uncommon[1]);
        hub.Await<NotCurrencyPopup>();
        Assert.True(hub.Reads("1,500 more to sign him"));
        hub.Press(Key.Enter);
        Assert.Equal((UiScreenID.SCREEN_STORE, StoreCategory.Coins), (hub.Home.ShownScreenId, hub.Home.StorePage));
    }

    [Fact]
    public void A_card_whose_coins_another_machine_has_spent_is_refused_in_so_many_words()
    {
        using var hub = new Hub();
        OpenCollection(hub);
        var card = hub.Player.GetNotOwnedCricketerCards().First(card => card.GetCostOfPurchaseInGrindCurrency() == 500);
        // Takes all coins but one at the backend under another writer's name: with 2000 coins the
        // change is -1999. The game isn't told, so it still believes it can pay and offers the
        // purchase.
        new BaseRequest(Endpoints.UpdateWallet, null) { Body = new JsonObject { ["GRIND"] = 1 - Purse.Coins } }
            .AddHeader("writer", "other").AddHeader("write-number", "1").Execute(static _ => { }, static (error, _) => Assert.Fail(error.err_msg));
        // The other writer's change must have arrived before the purchase is sent, or there would
        // be nothing to refuse.
        GWManager.instance.WaitForReplies();

        CricketerPurchasePopup.Offer(card);
        var popup = hub.Await<CricketerPurchasePopup>();
        Assert.True(popup.OnButton1Click());
        // isPurchased also turns true on a refusal: it tells that the answer is there, not that
        // the card was bought.
        hub.Until(() => popup.isPurchased);

        // The refusal also brings the purse to the one coin the backend has left.
        Assert.Equal(("Not signed", false, 1), (popup._TextTitle!.Text, card.IsOwnedByUser(), Purse.Coins));
        hub.Press(Key.Enter);
        hub.Await<UiPlayerCards>();
    }

    [Fact]
    public void Stamina_comes_back_with_time_or_for_a_gem_a_point()
    {
        using var hub = new Hub();
        var card = hub.Player.GetOwnedCricketerCards()[0];
        var view = ViewOf(OpenCollection(hub), card);
        // Asking for 9 of 5 points takes him down to 0 and still succeeds; only a man with none
        // left is refused.
        Assert.Equal([true, false], [card.ConsumeStamina(9), card.ConsumeStamina(1)]);
        Assert.Equal(("<color=red>0</color>/5", true), (view._TextCurrentStamina.Text, view._ImageLowStaminaTag.IsActive));

        // Moves the clock on by two recovery periods and a little more, which is worth two points.
        // UpdateProperties then passes the new time on to the cards.
        GlobalTimer.Instance.OnGetTimeSuccess(GlobalTimer.Instance.mRunningTime + 2 * card.TimeToIncrementStamina() + 5);
        GlobalTimer.Instance.UpdateProperties(error: false);
        Assert.Equal("2/5", view._TextCurrentStamina.Text);

        var gems = Purse.Gems;
        view.OnCricketerClick();
        var popup = hub.Await<CricketerInfoPopup>();
        popup.OnButton2Click();
        // The first press fills the three missing points for three gems. The second finds him
        // full, so it costs nothing.
        popup.OnButton2Click();
        Assert.Equal((5, gems - 3), (card.pCurrentStamina, Purse.Gems));
        // Single also demands that the second press wrote no line of its own.
        Assert.Contains($"3.{gems - 3}", Services.AnalyticsTests.Written("attribution").Single(static line => line.Name == "Team_recharge_Funnel").Values.Values);
    }

    [Fact]
    public void The_star_and_eleven_men_of_one_country_are_achievements()
    {
        using var hub = new Hub();
        // False sorts before true, so the cards he owns come first. Taking ten and giving him
        // those he lacks leaves him one short of eleven, whichever he started with.
        var indians = hub.Player.pList_AllCard.Where(static card => card.pCricketer!._Nationality == "India").OrderBy(static card => !card.IsOwnedByUser()).ToList();
        foreach (var card in indians.Take(10).Where(static card => !card.IsOwnedByUser()))
            Give(card);
        Assert.False(GPGSAdapter.IsUnlocked(Achievement.Patriot));
        Give(indians[10]);
        Give(hub.Player.GetCrickterCardInfo(Star)!);
        Assert.Equal((true, true), (GPGSAdapter.IsUnlocked(Achievement.Patriot), GPGSAdapter.IsUnlocked(Achievement.StarCard)));

        void Give(CricketerCard card)
        {
            hub.Player.AddItemToInventory(card.pProduct!, 1);
            // Waits until the gift has been synchronised, so that the next gift or check finds it
            // settled.
            hub.Until(static () => !SyncPoint.pInstance.IsBusy());
        }
    }

    [Fact]
    public void A_video_watched_to_its_end_brings_one_point_and_a_view_follows_only_its_own_card()
    {
        using var hub = new Hub();
        var (card, other) = (hub.Player.GetOwnedCricketerCards()[0], hub.Player.GetOwnedCricketerCards()[1]);
        var view = ViewOf(OpenCollection(hub), card);
        card.ConsumeStamina(3);
        view.OnCricketerClick();
        var popup = hub.Await<CricketerInfoPopup>();
        popup.OnButton1Click();
        // Two seconds aren't the whole video, so leaving it with Escape must bring nothing: 5 - 3
        // stays at 2.
        hub.World.Tick(2 * World.TicksPerSecond);
        hub.Press(Key.Escape);
        hub.Until(() => hub.Top == popup);
        Assert.Equal(2, card.pCurrentStamina);
        popup.OnButton1Click();
        hub.Until(() => !popup.IsAlive);
        Assert.Equal("3/5", view._TextCurrentStamina.Text);

        var lineUp = new LineUp();
        // The view now shows another card. A change to the first may no longer reach the line-up,
        // while the second is told as 5 - 1 = 4, so exactly one entry is expected.
        view.SetInfo(other, screen: lineUp);
        card.AddStamina(1);
        other.ConsumeStamina(1);
        Assert.Equal([(other.pCricketer!._CricketerId, 4)], lineUp.Told);
    }

    [Fact]
    public void A_side_is_ready_with_a_hired_man_while_he_has_a_match_left_and_he_can_be_signed_on_the_spot()
    {
        using var hub = new Hub();
        var stranger = hub.Player.GetNotOwnedCricketerCards()[0];
        var hire = new HiredCricketerInfo { _HiredCricketerId = stranger.pCricketer!._CricketerId, _HiredCricketerMatchCount = 1 };
        // The stranger takes the place of the first owned man, so ten owned cards and one he has
        // no right to yet make up the side.
        hub.Player.SetPvpModeUserTeam([hire._HiredCricketerId, .. hub.Player.GetOwnedCricketerCards()[1..].Select(static card => card.pCricketer!._CricketerId)]);
        Assert.False(hub.Player.GetPvpModeTeamReady());
        StaticGameData.Instance.GetPvpModeData().GetPvpModeGwData()._hireCrickterList.Add(hire);
        Assert.True(hub.Player.GetPvpModeTeamReady());
        hire._HiredCricketerMatchCount = 0;
        // With no match left the hire no longer makes the side ready, though the man still counts
        // as hired when the matches are ignored.
        Assert.Equal((false, true), (hub.Player.GetPvpModeTeamReady(), stranger.IsHireByUser(IsIgnoreMatchCount: true)));

        var popup = CricketerInfoPopup.Open()!;
        popup.SetInfoPvp(stranger);
        popup.OnClickBuyButton();
        hub.Await<CricketerPurchasePopup>().OnButton1Click();
        hub.Until(() => popup._PvpOwned.IsActive);
        // Once signed he is owned, so the side is ready although the hire has run out, and the
        // button to buy him is gone.
        Assert.Equal((true, false), (hub.Player.GetPvpModeTeamReady(), popup._PvpBuy.Object.IsActive));
    }

    [Fact]
    public void The_long_list_scrolls_without_garbage_and_the_keys_reach_its_end()
    {
        // Level 12 is above 10, the highest level a card asks for.
        using var hub = new Hub(level: 12);
        var screen = OpenCollection(hub);
        screen.OnAcquiredCard();
        hub.World.Tick(2);
        // A first pass does the work that comes only once, such as compiling methods and filling
        // buffers. The second has to manage without a single byte allocated on this thread.
        ScrollThrough();
        var before = GC.GetAllocatedBytesForCurrentThread();
        ScrollThrough();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        var cards = hub.Player.GetNotOwnedCricketerCards();
        hub.World.Ui.SetFocus(ViewOf(screen, cards[0])._ButtonCard);
        CricketerCard? last = null;
        // At six cards a row even all 120 would fill only 20 rows, so 40 presses are enough to
        // reach the end.
        for (var step = 0; step < 40; step++)
        {
            // Below the last row the keys go on to the bar of tabs.
            last = hub.World.Ui.Focused?.Object.GetComponentInParents<UiCricketerCard>()?.GetMyCricketerCard() ?? last;
            hub.Press(Key.Down);
            hub.World.Tick(12);
        }
        // The focus goes straight down the first column, so it ends on the first card of the last
        // row: with 20 cards, 19 / 6 * 6 = 18.
        Assert.Equal(cards[(cards.Length - 1) / 6 * 6], last);

        void ScrollThrough()
        {
            for (var points = -8000; points <= 8000; points += 100)
            {
                // Goes from 0 down to 8000 and back to 0 in steps of 100, so each pass ends where
                // it began and both cover the same way.
                screen._Cards.View.ScrollTo(new Vector2(0, 8000 - Math.Abs(points)));
                hub.World.Ui.UpdateLayout();
            }
        }
    }

    [Fact]
    public void Win_streaks_are_cut_into_rounds_of_seven_without_their_unsound_rows()
    {
        _ = new World();
        // Row 2 belongs to another tier. Row 3 names two rewards but only one count, which makes
        // it unsound. The cost equals the index, so the costs below tell which rows were kept.
        var rows = Enumerable.Range(1, 10).Select(index => new PvPModeWinStreakData
        {
            TierId = index == 2 ? 2 : 1,
            Index = index,
            RewardIds = "5001, 5002",
            RewardCnt = index == 3 ? "1" : $"{index},1",
            WinStreakSecureCost = index,
        });
        var tiers = PvpTierWinstreakData.From(rows);
        // Tier 1 keeps eight rows: 1 and 4 to 10. Seven fill the first round and row 10 starts a
        // second, while tier 2 has a round of its own.
        Assert.Equal([[1, 4, 5, 6, 7, 8, 9], [10], [2]], tiers.SelectMany(tier => tier.lstPvpWinstreakGroups).Select(round => round.lstPvpWinstreakRewards.Select(step => step.winstreakSecureCost).ToArray()).ToArray());
    }

    private static UiPlayerCards OpenCollection(Hub hub)
    {
        GWManager.instance.WaitForReplies();
        hub.Home.OnClickPlayerCards();
        return hub.Await<UiPlayerCards>();
    }

    /// <summary>
    /// First throws if no active view shows the card, so the card must be on the page that is open.
    /// </summary>
    private static UiCricketerCard ViewOf(UiPlayerCards screen, CricketerCard card) =>
        screen.Object.GetComponentsInChildren<UiCricketerCard>().First(view => view.IsActive && view.GetMyCricketerCard() == card);

    private sealed class LineUp : ILineUpScreen
    {
        /// <summary>
        /// Keeps every call in order, so a test sees calls too many as well as missing ones.
        /// </summary>
        public List<(int Cricketer, int Stamina)> Told { get; } = [];

        public void UpdateBlockStamina(int cricketerId, int stamina) => Told.Add((cricketerId, stamina));
    }
}
