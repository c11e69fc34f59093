/*
 * Checks what events pay after they are over or when a milestone is reached, and that it is paid
 * once. The usual course is to earn something, move the clock, open home in a new world on the
 * same server, and read the popups and the change in currency. The server therefore has to outlive
 * the worlds, and its replies must have been awaited before the clock moves. Helpers win a board,
 * reach a milestone and come home.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;
using Game.Data;
using Game.Events;
using Game.Home;
using Game.Launch;
using Game.Tests.Account;
using Game.Tests.Modes;
using Game.Tests.Tournaments;
using Game.Tests.Walk;

namespace Game.Tests.Events;

public sealed class EventPrizeTests
{
    [Fact]
    public void After_events_home_says_one_by_one_and_once_what_they_have_paid()
    {
        var clock = new StandingClock { Now = new(2026, 3, 2, 9, 0, 0, TimeSpan.Zero) };
        using var server = new OwnServer(clock);
        server.Play();
        // Two events are won on the same day, the staged one and the last current league event in
        // the list, so that home has two prizes to tell.
        WinTrophies(StagedEvent.Choose());
        EventFrameworkManager.Instance.RequestForEvent(RequestTypeEnum.eEventLandingPage, EventFrameworkManager.Instance, static (_, all) =>
            WinTrophies(all.Last(static each => each is { mEventType: EventTypeEnum.eCurrent, Config.eventCatagory: EventCatagory.LEAGUES_EVENT })));
        clock.Now += TimeSpan.FromDays(7);

        var gems = 0;
        using (var player = ComeHome())
        {
            var told = new List<string>();
            for (var prize = 1; prize <= 2; prize++)
            {
                var popup = player.Await<EventRewardsBlockPopup>();
                Assert.Contains("#1", popup._Rank.Text);
                told.Add(popup._TextTitle!.Text);
                player.All<Button>().Last(static button => button.Object.Name == "Close").Submit();
                // The next popup may be awaited only when this one is gone; otherwise the same
                // prize could be found twice.
                player.Until(() => !popup.IsAlive);
            }
            // Different titles prove that the two popups belong to different events.
            Assert.Equal(2, told.Distinct().Count());
            gems = ProfileManager.Instance.GetCurrPremiumCurrencyCnt();
        }
        using (var again = ComeHome())
        {
            // A second visit gets 600 ticks to show a popup, and neither a popup nor more gems may
            // come.
            again.World.Tick(600);
            Assert.Null(again.Find<EventRewardsBlockPopup>());
            Assert.Equal(gems, ProfileManager.Instance.GetCurrPremiumCurrencyCnt());
        }

        HomePlayer ComeHome() => EventPrizeTests.ComeHome(server);
    }

    [Fact]
    public void An_event_that_ends_while_its_player_is_at_home_pays_him_there()
    {
        var clock = new WalkClock();
        using var server = new OwnServer(clock);
        using var player = new HomePlayer(server.CreateWorld());
        player.World.RealTime = clock;
        GameScenes.Open(new StagedEvent(static home => home.OnClickEvents()));
        player.Await<UiEvents>();
        WinTrophies(EventFrameworkManager.Instance.mPlayingEvent!);
        var gems = ProfileManager.Instance.GetCurrPremiumCurrencyCnt();

        clock.PassHours(24);
        player.World.Tick(60);
        // The event has ended while home was open, and the player goes back to its first page
        // without a new start of the game; the gems must arrive there.
        UiHome.Current!.OnClickHome();
        Visitor.Until(() => ProfileManager.Instance.GetCurrPremiumCurrencyCnt() > gems);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void A_milestone_that_was_reached_and_not_collected_is_paid_however_late_he_comes(int days)
    {
        var clock = new StandingClock { Now = new(2026, 3, 2, 9, 0, 0, TimeSpan.Zero) };
        using var server = new OwnServer(clock);
        // The second round starts where the first ended, some days on, so a milestone collected
        // once must not keep the next event from paying.
        for (var played = 1; played <= 2; played++)
        {
            ReachMilestone(server);
            clock.Now += TimeSpan.FromDays(days);

            using var player = ComeHome(server);
            var (reward, before) = (player.Await<MilestoneRewardPopup>(), ProfileManager.Instance.GetCurrGrindCurrencyCnt());
            reward.ButtonClick(UiDialog.BTN_OK);
            player.World.Tick(600);
            Assert.Equal(100, ProfileManager.Instance.GetCurrGrindCurrencyCnt() - before);
            // After the 100 coins there must be no second popup, even after 600 ticks.
            Assert.Null(player.Find<MilestoneRewardPopup>());
        }
    }

    [Fact]
    public void Milestones_of_two_events_wait_also_for_who_closes_the_game_before_he_collects_them()
    {
        var clock = new StandingClock { Now = new(2026, 3, 2, 9, 0, 0, TimeSpan.Zero) };
        using var server = new OwnServer(clock);
        for (var day = 1; day <= 2; day++, clock.Now += TimeSpan.FromDays(1))
            ReachMilestone(server);
        clock.Now += TimeSpan.FromDays(21);
        // This visit sees the popup and ends without pressing OK, so the reward must still be open
        // for the next one.
        using (var hurried = ComeHome(server))
            hurried.Await<MilestoneRewardPopup>();

        using var player = ComeHome(server);
        var before = ProfileManager.Instance.GetCurrGrindCurrencyCnt();
        for (var milestone = 1; milestone <= 2; milestone++)
        {
            var reward = player.Await<MilestoneRewardPopup>();
            reward.ButtonClick(UiDialog.BTN_OK);
            player.Until(() => !reward.IsAlive);
        }
        player.World.Tick(600);
        // Two milestones of 100 coins, each collected by its own popup, one after the other.
        Assert.Equal(200, ProfileManager.Instance.GetCurrGrindCurrencyCnt() - before);
        Assert.Null(player.Find<MilestoneRewardPopup>());
    }

    [Fact]
    public void A_booster_that_ends_while_its_event_is_open_says_that_it_rests()
    {
        var clock = new WalkClock();
        using var server = new OwnServer(clock);
        using var player = new HomePlayer(server.CreateWorld());
        player.World.RealTime = clock;
        GameScenes.Open("event");
        var screen = player.Await<UiEventLeaderBoard>();
        EventFrameworkManager.Instance.mPlayingEvent!.Booster.ActivateBooster();
        // The screen was open before the booster was started, so it is shown again to take up the
        // new state.
        screen.Show();
        player.Until(() => player.Reads("Double points for"));

        clock.PassHours(1);
        // One hour is enough to end the booster while the event itself still runs.
        player.Until(() => player.Reads("Ready again in"));
    }

    [Fact]
    public void After_a_match_the_ladder_fills_rung_by_rung_and_pays_each_that_is_full()
    {
        using var server = new OwnServer(new StandingClock { Now = new(2026, 3, 2, 9, 0, 0, TimeSpan.Zero) });
        using var player = new HomePlayer(server.CreateWorld());
        GameScenes.Open("event-ladder");
        var ladder = player.Await<EventMilestones>();
        // No reward may be offered yet: the bars have still to fill, and a popup at this point
        // would run ahead of them.
        Assert.Null(player.Find<MilestoneRewardPopup>());
        for (var milestone = 1; milestone <= 2; milestone++)
        {
            var reward = player.Await<MilestoneRewardPopup>();
            Assert.EndsWith($" {milestone}", reward._TextBody!.Text, StringComparison.Ordinal);
            // When the popup for a milestone opens, its bar must already be full. The steps count
            // from 0, the milestones from 1.
            Assert.Equal(1, ladder._Steps.At<MilestoneUITemplate>(milestone - 1).milestoneProgressBar.Amount);
            reward.ButtonClick(UiDialog.BTN_OK);
            player.Until(() => !reward.IsAlive);
        }
        player.World.Tick(120);
        Assert.Null(player.Find<MilestoneRewardPopup>());
        // The third bar stops at 0.4 and pays nothing, so the collected index stays at 2.
        Assert.Equal(0.4f, ladder._Steps.At<MilestoneUITemplate>(2).milestoneProgressBar.Amount, tolerance: 0.001f);
        Assert.Equal(2, EventFrameworkManager.Instance.mPlayingEvent!.Progress._milestoneRewardCollectedIndex);
    }

    /// <summary>
    /// Gives the player 2000 trophies in the given event, both in his progress and on its board.
    /// The board gets ten scores, 200, 400 and so on up to 2000, each after the beginning of a
    /// match.
    /// </summary>
    private static void WinTrophies(EventData played)
    {
        var won = played.Progress with { _Id = played.mEventId, _TrophyCnt = 2000 };
        ProfileManager.Instance.SaveEventProgression(won, updateOnServer: true);
        for (var trophies = 200; trophies <= won._TrophyCnt; trophies += 200)
        {
            played.Board.MatchBegins();
            played.Board.PostScore(trophies);
        }
        // Pending writes are sent and answered before returning, so that callers can move the
        // clock or close the world.
        GWManager.User!.Writes.SendAll();
        GWManager.instance.WaitForReplies();
    }

    /// <summary>The first of the day's event, by a match.</summary>
    private static void ReachMilestone(OwnServer server)
    {
        var world = server.CreateWorld();
        GameScenes.Open(new StagedEvent());
        var playing = EventFrameworkManager.Instance.mPlayingEvent!;
        // The event is set to 65 points. The match below adds 5 for its one four and nothing for a
        // win or for wickets in hand, since it is lost all out, and that makes 70.
        ProfileManager.Instance.SaveEventProgression(playing.Progress with { _mileStonePoints = 65 }, updateOnServer: true);
        var match = new DictatedMatch(new ModelMatch(world));
        ProfileManager.Instance.mCurrPlayingMatchData!._TargetScore = 24;
        match.Enter("4 W W W W W W W W W W");
        GWManager.instance.WaitForReplies();
    }

    /// <summary>
    /// A new world on the old server acts as a new start of the game; what was saved there is what
    /// the player finds.
    /// </summary>
    private static HomePlayer ComeHome(OwnServer server)
    {
        var world = server.CreateWorld();
        GameScenes.Open("home");
        return new(world);
    }
}
