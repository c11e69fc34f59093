/*
 * Drives the home screen of a simulated game through its mode tabs, settings, news and store, and
 * checks what is left showing. Each test builds its own Hub, which the using declaration disposes
 * of at the end, and reaches the screens through hub.Home, hub.Bar and hub.Top. Actions take
 * effect over simulated time, so tests advance it with World.Tick or hub.Until before reading a
 * screen that needs time to open. Lit turns the state of the bottom bar into names, so that one
 * comparison shows both which tab is on and that no other is.
 */
using Framework;
using Framework.Ui;
using Game.App.Content;
using Game.App.Screens;
using Game.Data;
using Game.Economy;
using Game.Events;
using Game.Home;

namespace Game.Tests.Home;

public sealed class ModesAtHomeTests
{
    [Fact]
    public void The_tabs_stay_below_a_mode_and_lead_from_one_into_the_next()
    {
        // Level 12 is passed wherever a test in this class opens a mode; the test that only
        // chooses events uses the default Hub.
        using var hub = new Hub(level: 12);
        hub.Home.OnClickSeason(false);
        Assert.Equal(["SERIES"], Lit(hub));

        hub.Home.GetBottomBar().TabOf(HomeEntries.Tournaments)!.Toggle.Submit();
        hub.World.Tick(30);
        Assert.Equal((UiScreenID.SCREEN_TOURNAMENT_MAIN_SCREEN, TopBarLayout.QMTournament), (hub.Home.ShownScreenId, hub.Bar.Layout));
        Assert.Equal(["TOURNAMENT"], Lit(hub));

        // Going from the choice of tournaments into one of them must not move the light, because
        // both belong to the same tab.
        hub.Home.OnClickTournamentPremier();
        Assert.Equal(["TOURNAMENT"], Lit(hub));

        hub.Home.GetBottomBar()._HomeTab.Submit();
        Assert.Equal(["HOME"], Lit(hub));
    }

    /// <summary>
    /// Back depends on the path taken: with OnClickTournament first, it returns to the tournament
    /// main screen; when the premier tournament is opened straight from home, it returns to home.
    /// </summary>
    [Theory]
    [InlineData(true, UiScreenID.SCREEN_TOURNAMENT_MAIN_SCREEN)]
    [InlineData(false, UiScreenID.SCREEN_HOME)]
    public void Back_leads_to_the_choice_that_he_came_through_or_home(bool comesThroughChoice, int before)
    {
        using var hub = new Hub(level: 12);
        if (comesThroughChoice)
            hub.Home.OnClickTournament();
        hub.Home.OnClickTournamentPremier();
        hub.World.Tick(30);
        ((ModeScreen)hub.Top!).OnBack();
        Assert.Equal(before, hub.Home.ShownScreenId);
    }

    [Fact]
    public void A_tab_that_opens_a_popup_leaves_the_screen_its_own()
    {
        using var hub = new Hub(level: 12);
        hub.Home.OnClickLegendary();
        // The Field tab opens a popup over the legendary screen, so the light has to stay on
        // LEGEND instead of following the tab that was pressed.
        hub.Home.GetBottomBar().TabOf(HomeEntries.Field)!.Toggle.Submit();

        Assert.Equal(["LEGEND"], Lit(hub));
    }

    /// <summary>
    /// The limit is three tiles in each case. An empty filter gives the first three of the six.
    /// "^b" matches B3 to B6 regardless of case, one more than fits, and the last three are kept.
    /// "^c" matches nothing and gives the same tiles as no filter, so the strip is not left empty.
    /// </summary>
    [Theory]
    [InlineData("", "a1 a2 b3")]
    [InlineData("^b", "b4 b5 b6")]
    [InlineData("^c", "a1 a2 b3")]
    public void The_settings_choose_which_events_are_seen_at_home(string filter, string shown)
    {
        using var hub = new Hub();
        (StaticGameData.Instance.pEventModeGlobalData._HomeScreen_EventTilesFilter, StaticGameData.Instance.pEventModeGlobalData._HomeScreen_MaxEventTiles) = (filter, 3);
        var events = "A1 A2 B3 B4 B5 B6".Split(' ').Select(static name => new ModeNews(name)).ToList();

        Assert.Equal(shown, string.Join(' ', EventCarousel.Choose(events).Select(static news => news.Title)).ToLowerInvariant());
    }

    [Fact]
    public void When_a_live_match_ends_its_tile_asks_for_the_next()
    {
        using var hub = new Hub(level: 12);
        // The match ends one second from now on the screen clock, and TimeLeft is worked out anew
        // at each call. Half a second of ticks must therefore ask for nothing, and the request may
        // come only later.
        var end = Clocks.Screen.Now + 1;
        HomeNews.Tell(HomeEntries.LiveTournament, new ModeNews("Rapids v Mariners") { TimeLeft = () => TimeSpan.FromSeconds(end - Clocks.Screen.Now) });
        var isAsked = false;
        // The |= keeps the flag set once the live tournament was asked for, even if another entry
        // is asked for afterwards.
        HomeNews.Wanted.Add(asked => isAsked |= asked == HomeEntries.LiveTournament);
        hub.World.Tick(World.TicksPerSecond / 2);
        Assert.False(isAsked);
        hub.Until(() => isAsked);
    }

    [Fact]
    public void The_strip_of_events_at_home_opens_them_as_large_as_the_screen()
    {
        using var hub = new Hub(level: 12);
        HomeNews.Tell(HomeEntries.Events, [new("Monday sprint"), new("Island nights")]);
        // Single throws unless exactly one active _SeeAll button exists under home, so a second
        // visible strip would also fail here.
        hub.Home.Object.GetComponentsInChildren<Button>().Single(static button => button is { Object.Name: "_SeeAll", Object.IsActive: true }).Submit();
        hub.Until(() => hub.Top is UiEventMainScreen { IsReady: true });
        Assert.Equal(["EVENTS"], Lit(hub));

        ((UiEventMainScreen)hub.Top!).OnBack();
        Assert.Equal(["HOME"], Lit(hub));
    }

    [Fact]
    public void In_the_store_a_balance_leads_to_the_page_where_it_is_sold()
    {
        using var hub = new Hub(level: 12);
        hub.Home.OnClickStore(null);
        hub.Until(() => hub.Top is UiStore);
        hub.World.Tick(30);
        hub.Bar.TopUp(SetRewardType.PREMIUMCURRENCY);

        Assert.Equal(StoreCategory.Gems, ((UiStore)hub.Top!).Page);
    }

    /// <summary>
    /// Names the entries whose tab is on, in the order of HomeEntries.All, with HOME last. An entry
    /// without a tab in the bar counts as not lit, since TabOf then gives null.
    /// </summary>
    private static string[] Lit(Hub hub)
    {
        var bar = hub.Home.GetBottomBar();
        return [.. HomeEntries.All.Where(entry => bar.TabOf(entry)?.Toggle.IsOn == true).Select(static entry => entry.Name), .. bar._HomeTab.IsOn ? ["HOME"] : Array.Empty<string>()];
    }
}
