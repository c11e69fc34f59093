/*
 * Checks the top bar's counters and the reward flights that feed them, along with the energy offer
 * opened from the bar. The player's balance and the count on the bar are separate: tests change
 * the first through hub.Player and read the second with hub.Shown. RewardFlight.Play does not
 * credit anything here; it brings the bar up to a gain that was added beforehand, and reports its
 * end through a callback. Time moves only by ticks, so tests tick, strike keys or wait with
 * hub.Until between an action and its check.
 */
using Framework;
using Framework.Input;
using Framework.Tweens;
using Framework.Ui;
using Game.App.Content;
using Game.App.Scenes;
using Game.Home;
using Game.Services;
using Tests;
using static Game.App.Content.SetRewardType;

namespace Game.Tests.Home;

public sealed class TopBarTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test case, so each one starts with its
    /// own hub and Dispose ends it.
    /// </summary>
    private readonly Hub hub = new();

    public void Dispose() => hub.Dispose();

    [Fact]
    public void A_spend_shows_at_once_and_a_gain_when_it_has_flown_in()
    {
        var coins = hub.Shown(GRINDCURRENCY);
        hub.Player.ConsumeGrindCurrency(100);
        hub.World.Tick(3);
        Assert.Equal(coins - 100, hub.Shown(GRINDCURRENCY));

        // The gain is in the balance at once, but the bar holds it back and still shows the count
        // after the spend.
        hub.Player.AddGrindCurrency(300);
        hub.World.Tick(3);
        Assert.Equal(coins - 100, hub.Shown(GRINDCURRENCY));

        // In a match nobody sees a spend.
        hub.Player.ConsumeGrindCurrency(50);
        // Collects what the bar shows at each poll. From a start of 1000 coins, the balance goes
        // to 900, 1200 and 1150, while the bar must begin at 850, without the gain, and climb to
        // 1150.
        var (seen, isOver) = (new List<int>(), false);
        RewardFlight.Play([new(GRINDCURRENCY, null, 100), new(GRINDCURRENCY, null, 200)], () => isOver = true);
        hub.Until(() =>
        {
            seen.Add(hub.Shown(GRINDCURRENCY));
            return isOver;
        });
        Assert.Equal(seen.Order(), seen);
        Assert.Equal((coins - 150, coins + 150), (seen[0], seen[^1]));
        // A value strictly between the start and the old count proves that the bar counts upwards
        // and does not jump to the end.
        Assert.Contains(seen, count => count > coins - 150 && count < coins);
    }

    [Fact]
    public void A_gain_that_nobody_flies_in_is_shown_all_the_same()
    {
        hub.Player.AddPremiumCurrency(7);
        // No flight is played, so after three seconds the bar has to show the gain by itself.
        hub.World.Tick(3 * World.TicksPerSecond);

        Assert.Equal(hub.Player.GetCurrPremiumCurrencyCnt(), hub.Shown(PREMIUMCURRENCY));
    }

    [Fact]
    public void Flights_take_turns_and_each_ends_once_with_the_bar_back_in_its_place()
    {
        var (place, ended) = (hub.Bar.Transform.SiblingIndex, new List<string>());
        // A reward whose source object is already destroyed must still fly and end, like the empty
        // flight queued before it.
        var gone = new SceneObject("gone");
        gone.Destroy();

        RewardFlight.Play([new(ENERGY, null, 5), new(BOOSTER_FREE_HIT, null, 2), new(CARD, null, 40)], () => ended.Add("all sorts"));
        RewardFlight.Play([], () => ended.Add("nothing"));
        RewardFlight.Play([new(TOURNAMENT_TICKETS, gone, 9)], () => ended.Add("no source"));
        hub.World.Tick(10);
        Assert.True(hub.Bar._EnergyBar.IsActive);
        // During a flight the bar is taken out of the home object, which is why its parent, its
        // place among the siblings and its layout are all compared afterwards.
        Assert.NotSame(hub.Home.Object, hub.Bar.Object.Parent);
        hub.Until(() => !RewardFlight.IsPlaying);
        // The extra ticks would let a second call of a callback show up as a repeated entry in the
        // list.
        hub.World.Tick(200);

        Assert.Equal(["all sorts", "nothing", "no source"], ended);
        Assert.Equal((hub.Home.Object, place, TopBarLayout.Home), (hub.Bar.Object.Parent, hub.Bar.Transform.SiblingIndex, hub.Bar.Layout));
        Assert.True(hub.Bar._BtnSetting.AcceptsInput);
    }

    [Theory]
    [InlineData(Key.MouseLeft)]
    [InlineData(Key.Space)]
    [InlineData(Key.Enter)]
    public void A_click_or_a_key_brings_all_rewards_in_at_once_and_presses_nothing_behind_them(Key key)
    {
        var (coins, gems, isOver, home) = (hub.Shown(GRINDCURRENCY), hub.Shown(PREMIUMCURRENCY), false, hub.Home.ShownScreenId);
        hub.Player.AddGrindCurrency(300);
        hub.Player.AddPremiumCurrency(7);
        // The pointer rests on the quick match tile, so a click that passes through the flight
        // would open that mode.
        hub.World.Input.MovePointer(hub.Home.mUiHomeMiddleBar.TileOf(HomeEntries.QuickMatch)!.Button.ScreenPosition);
        RewardFlight.Play([new(GRINDCURRENCY, null, 300), new(PREMIUMCURRENCY, null, 7), new(BOOSTER_FREE_HIT, null, 2)], () => isOver = true);
        hub.World.Tick(30);

        // The first strike completes the counts while the flight is still up, and the second one
        // ends it.
        hub.World.Strike(key, after: 4);
        Assert.Equal((coins + 300, gems + 7), (hub.Shown(GRINDCURRENCY), hub.Shown(PREMIUMCURRENCY)));
        hub.World.Strike(key, after: 30);
        Assert.True(isOver);

        hub.World.Tick(60);
        Assert.Equal(home, hub.Home.ShownScreenId);
        // The counter-check: the same click at the same spot does leave home once no flight is in
        // the way. Without it, a badly placed pointer would let the test pass.
        hub.World.Strike(Key.MouseLeft, after: 60);
        Assert.NotEqual(home, hub.Home.ShownScreenId);
    }

    [Fact]
    public void Every_icon_of_every_flight_reaches_its_counter()
    {
        // Repeating the flight shows that icons are neither lost nor left over from one to the
        // next. Each must show six different pictures and leave none visible.
        for (var flight = 0; flight < 3; flight++)
        {
            var (icons, isDone) = (new HashSet<Picture>(), false);
            hub.Player.AddGrindCurrency(50);
            RewardFlight.Play([new(GRINDCURRENCY, null, 50)], () => isDone = true);
            hub.Until(() =>
            {
                icons.UnionWith(Flying());
                return isDone;
            });
            Assert.Equal((6, 0), (icons.Count, Flying().Count()));
        }

        IEnumerable<Picture> Flying()
        {
            var pictures = new List<Picture>();
            hub.World.Scenes.FindAll(pictures);
            return pictures.Where(static icon => icon.IsVisible && icon.Object.Name.StartsWith("FlyInIcon", StringComparison.Ordinal));
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_card_that_was_won_is_seen_as_itself(bool isHurried)
    {
        // For a card, the number in the reward is the id of the card and not an amount, so ids 7
        // and 30 must both turn up, even when a key hurries the flight.
        var (seen, isDone) = (new HashSet<int>(), false);
        RewardFlight.Play([new(SetRewardType.CARD, null, 7), new(SetRewardType.CARD, null, 30)], () => isDone = true);
        if (isHurried)
            hub.World.Strike(Key.Space, after: 2);
        hub.Until(() =>
        {
            var cards = new List<Game.Presentation.Cards.UiCricketerCard>();
            hub.World.Scenes.FindAll(cards);
            seen.UnionWith(cards.Select(static card => card.GetMyId()));
            return isDone;
        });
        Assert.Equal([7, 30], seen.Order());
    }

    [Fact]
    public void Counts_end_also_when_nothing_is_added_or_the_level_overflows()
    {
        // Two edge cases of counting: more XP than the level holds must stop the level bar at
        // exactly 1, and a gain of 0 must not leave the counter running.
        hub.Player.AddXp(5000);
        hub.Bar.SetRewardAnimation(SetRewardType.XP, 5000, 0.5f);
        hub.Bar.SetRewardAnimation(SetRewardType.GRINDCURRENCY, 0, 0.5f);
        hub.World.Tick(60);
        Assert.Equal((1f, false), (hub.Bar._Level._ImageLevelBar.Amount, hub.Bar.ViewOf(SetRewardType.GRINDCURRENCY)!.Score.IsCounting));
    }

    [Fact]
    public void A_flight_ends_when_its_scene_does_and_the_next_needs_no_bar()
    {
        var ended = 0;
        RewardFlight.Play([new(GRINDCURRENCY, null, 5), new(PREMIUMCURRENCY, null, 5)], () => ended++);
        hub.World.Tick(10);
        // Leaving the scene in mid-flight must still call back, once for the whole flight and not
        // once per reward, or whoever waits for it would hang.
        hub.World.Scenes.Load(SceneNames.Loading);
        hub.Until(() => ended == 1);

        // There is no top bar in this scene, and the flight has to end all the same.
        RewardFlight.Play([new(XP, null, 5)], () => ended++);
        hub.Until(() => ended == 2);
        Assert.Null(UiTopBar.Current);
    }

    [Fact]
    public void A_fee_keeps_the_pointer_off_the_screen_only_while_it_drops()
    {
        var tile = hub.Home.mUiHomeMiddleBar.TileOf(HomeEntries.QuickMatch)!.Button;
        hub.Bar.AnimateCurrencyDeduction(RewardTypeEnum.eGrind, 250);
        hub.World.Tick(5);
        Assert.True(hub.Reads("-250"));
        // While the fee drops, something else lies over the tile and takes the pointer.
        Assert.NotSame(tile, hub.World.Ui.WidgetAt(tile.ScreenPosition));

        // Whatever else begins to move, and never rests.
        for (var tick = 0; tick < World.TicksPerSecond; tick++)
        {
            // A new tween starts on each tick, so there is no moment at which all movement rests.
            // The screen must be given back when the fee's own drop is over, whatever else still
            // moves.
            Tween.Start(tile.Object, 1, static _ => { }, Clocks.Screen);
            hub.World.Tick();
        }
        Assert.False(hub.Reads("-250"));
        Assert.Same(tile, hub.World.Ui.WidgetAt(tile.ScreenPosition));
    }

    [Fact]
    public void Energy_is_refilled_for_gems_once_and_not_without_them()
    {
        hub.Player.ConsumeEnergy(3);
        var gems = hub.Player.GetCurrPremiumCurrencyCnt();
        hub.Bar.OnEnergy();
        var offer = hub.Await<NoEnergyPopup>();
        offer.BuyEnergyWithGems();
        // The second call must change nothing: energy goes from 2 to 5 for 15 gems, charged once.
        offer.BuyEnergyWithGems();
        Assert.Equal((5, gems - 15), (hub.Player.GetCurrEnergyCnt(), hub.Player.GetCurrPremiumCurrencyCnt()));

        hub.Await<UiHome>();
        hub.Player.ConsumeEnergy(5);
        // Leaves 14 gems, one less than the refill above cost. The purchase must then lead to the
        // popup about missing currency, with energy still 0, the gems untouched and the offer
        // still open beneath it.
        hub.Player.ConsumePremiumCurrency(gems - 15 - 14);
        hub.Bar.OnEnergy();
        offer = hub.Await<NoEnergyPopup>();
        offer.BuyEnergyWithGems();
        hub.Await<Game.App.Screens.NotCurrencyPopup>();
        Assert.Equal((0, 14, true), (hub.Player.GetCurrEnergyCnt(), hub.Player.GetCurrPremiumCurrencyCnt(), offer.IsAlive));
    }

    [Fact]
    public void Nothing_is_sold_when_the_last_unit_has_come_by_itself()
    {
        hub.Player.ConsumeEnergy(1);
        var gems = hub.Player.GetCurrPremiumCurrencyCnt();
        hub.Bar.OnEnergy();
        var offer = hub.Await<NoEnergyPopup>();
        // The missing unit arrives while the offer is open, so the need has to be judged again at
        // the purchase. The full energy popup then comes up and no gems are taken.
        hub.Player.AddEnergy(1);
        offer.BuyEnergyWithGems();
        hub.Until(() => hub.Top is { } top && top.Object.Name.StartsWith("PfFullEnergyPopup", StringComparison.Ordinal));
        Assert.Equal(gems, hub.Player.GetCurrPremiumCurrencyCnt());
    }

    [Fact]
    public void An_advert_gives_one_unit_however_often_it_was_asked_for()
    {
        hub.Player.ConsumeEnergy(5);
        hub.Bar.OnEnergy();
        var offer = hub.Await<NoEnergyPopup>();
        offer.WatchAd();
        // Asked for twice before the first advert is over; energy must go from 0 to 1 and not to
        // 2.
        offer.WatchAd();
        hub.Until(() => !offer.IsAlive);

        Assert.Equal(1, hub.Player.GetCurrEnergyCnt());
    }
}
