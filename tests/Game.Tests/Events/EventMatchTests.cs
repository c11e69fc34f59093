/*
 * Plays matches of an event against the test's own server and checks what they book: trophies,
 * milestone points, streak, coins and stamina. Most of the matches are dictated ball by ball as a
 * string, after the target has been set by hand, so that the sums can be foretold. Other tests
 * walk through the screens as a player would, or ask the event classes directly. Tests in which an
 * event runs out make a second server with a clock that can be moved and give that clock to the
 * world as well. Progress is read through the profile and event singletons, which need an open
 * world and a chosen event.
 */
using Framework;
using Framework.Input;
using Game.App.Screens;
using Game.Backend;
using Game.Data;
using Game.Events;
using Game.Hud;
using Game.Launch;
using Game.Match;
using Game.Modes;
using Game.Presentation.Cards;
using Game.Tests.Account;
using Game.Tests.Modes;
using Game.Tests.Tournaments;
using Game.Tests.Walk;
using Tests;
using Hub = Game.Backend.Events.Leagues;

namespace Game.Tests.Events;

/// <summary>A match of an event: a chase that is booked the moment it is decided.</summary>
public sealed class EventMatchTests : IDisposable
{
    // A Monday: the plainest of the daily events.
    private readonly OwnServer server = new(new StandingClock { Now = new(2026, 3, 2, 9, 0, 0, TimeSpan.Zero) });

    private static ProfileManager Player => ProfileManager.Instance;

    /// <summary>
    /// Holds a value once an event has been opened or chosen; before that the null would surface at
    /// the first member that is read.
    /// </summary>
    private static EventData Playing => EventFrameworkManager.Instance.mPlayingEvent!;

    public void Dispose() => server.Dispose();

    /// <summary>
    /// Reads the first man of the event team and lets him stand for the eleven.
    /// </summary>
    private static int Stamina() => Player.GetCrickterCardInfo(Player.mUserData.pEventModeUserTeam[0])!.pCurrentStamina;

    // 20 for the win, 2 a four, 4 a six, 1 a ball left, 3 less a wicket; 1, 2, 5 and 8 points a run, 2 a wicket in hand, 25 the win.
    [Theory]
    [InlineData("4 4 4 6 W W 6", GameResult.WON, 20 + 6 + 8 + 5 - 6, 15 + 16 + 16 + 25, 1, 100, "UiEventModeWin", "Win streak: 1")]
    [InlineData("4 4 4 6 1 1 1 1 1 . . .", GameResult.TIE, 0, 15 + 8 + 5 + 20, 0, 100, "UiEventModeDraw", "")]
    [InlineData("4 W W W W W W W W W W", GameResult.LOST, 0, 5, 0, 0, "UiEventModeLose", " XI LOST BY 19 RUNS")]
    public void A_chase_is_booked_once_in_the_tick_of_its_decision(string balls, GameResult result, int trophies, int points, int streak, int coins, string screen, string told)
    {
        var world = server.CreateWorld();
        GameScenes.Open(new StagedEvent());
        using var match = new DictatedMatch(new ModelMatch(world));
        // The target must be set before the first ball is entered. In the first case 4 4 4 6 W W 6
        // makes 24 from 7 of the 12 balls: 33 trophies, and 72 points with 8 wickets in hand. The
        // second case ends on 23, one short, which is a tie. The third is all out for 4, and 23
        // less 4 gives the 19 runs of its text.
        Player.mCurrPlayingMatchData!._TargetScore = 24;
        Player.mCurrPlayingMatchData._BallsToPlay = 12;
        var before = Player.GetCurrGrindCurrencyCnt();

        match.Enter(balls);
        Assert.Equal(result, match.Game.Playing.mGameResult);
        var progress = Playing.Progress;
        // Nothing ticks between the last ball and this line, so the booking cannot depend on the
        // result screen, which is awaited further down.
        Assert.Equal((trophies, (ulong)points, streak, coins), (progress._TrophyCnt, progress._mileStonePoints, progress._WinStreakCnt, Player.GetCurrGrindCurrencyCnt() - before));

        match.Game.Until(() => world.Scenes.FindFirst<EventResultScreen>() is { Object.IsActive: true });
        var shown = world.Scenes.FindFirst<EventResultScreen>()!;
        Assert.Equal(screen, shown.GetType().Name);
        Assert.EndsWith(told, shown._Streak.Text);
        GWManager.instance.WaitForReplies();
        // The coins are compared again after the server has answered, because a payment booked
        // locally and once more by the reply would show up here.
        Assert.Equal(coins, Player.GetCurrGrindCurrencyCnt() - before);
        // The same trophies must also have reached the profile, in the scoring field that the
        // league names.
        Assert.Equal(trophies, Player.mUserProfile!._ProfilData.GetScore(Playing.mGWLeague!.Value.lb_scoring_field));
    }

    [Fact]
    public void A_slow_click_that_cuts_the_way_of_the_next_bowler_calls_no_ball()
    {
        var world = server.CreateWorld();
        GameScenes.Open(new StagedEvent());
        using var match = new DictatedMatch(new ModelMatch(world));
        // Five balls without a run leave one ball of the over, so the next one brings on another
        // bowler.
        match.Enter(". . . . .");
        match.Game.AwaitBall();
        // The automatic player is switched off so that the clicks below are the test's own.
        match.Game.Player.IsEnabled = false;
        world.Tick(World.TicksPerSecond);
        // What earlier balls have shown is dropped, so that the wait below ends with something
        // new.
        match.Shown.Clear();
        world.Input.MovePointer(new(900, 500));
        world.Strike(Key.MouseLeft, held: 6);
        match.Game.Until(() => match.Shown.Count > 0);
        world.Tick(20);

        var prompt = world.Scenes.FindFirst<MatchHud>()!._Prompt;
        // A long press must leave the prompt standing, and the short one after it must take it
        // away. If the long press were also taken as an answer to the prompt, the first check
        // would fail.
        world.Strike(Key.MouseLeft, held: 30, after: 30);
        Assert.True(prompt.IsShown);
        world.Strike(Key.MouseLeft, held: 6);
        Assert.False(prompt.IsShown);
    }

    [Fact]
    public void A_streak_is_counted_on_past_the_last_line_of_its_rewards()
    {
        var world = server.CreateWorld();
        GameScenes.Open(new StagedEvent());
        using var match = new DictatedMatch(new ModelMatch(world));
        // The copy changes the streak and keeps the rest of the progress. A four against a target
        // of 4 then wins at once and must make 12 out of 11.
        Player.SaveEventProgression(Playing.Progress with { _WinStreakCnt = 11 }, updateOnServer: false);
        Player.mCurrPlayingMatchData!._TargetScore = 4;
        match.Enter("4");
        Assert.Equal(12, Playing.Progress._WinStreakCnt);
    }

    [Fact]
    public void The_first_event_is_learned_when_its_match_is_decided_and_not_when_the_result_is_read()
    {
        var world = server.CreateWorld();
        GameScenes.Open(new StagedEvent());
        using var match = new DictatedMatch(new ModelMatch(world));
        Player.mCurrPlayingMatchData!._TargetScore = 6;
        EventFrameworkManager.Instance.SetAsPlayingEvent(new(StaticGameData.Instance._EventSpecificFTUE));
        match.Enter("6");
        // The default is 1, so a key that was never written fails the test. The value is read
        // straight after the deciding ball, before a result screen has been awaited.
        Assert.Equal(0, Game.Data.Stores.PlayerPrefsPlus.GetInt("EVENT_TUTORIAL_2", 1));
    }

    [Fact]
    public void An_event_that_ends_on_its_screen_offers_no_further_match_and_no_video()
    {
        var clock = new WalkClock();
        using var other = new OwnServer(clock);
        using var player = new HomePlayer(other.CreateWorld());
        // The world must follow the same clock as the server, otherwise the event would be over
        // for one and still running for the other.
        player.World.RealTime = clock;
        GameScenes.Open("event");
        var screen = player.Await<UiEventLeaderBoard>();
        Assert.True(screen._Play.IsInteractable && screen._Booster.Object.IsActive);

        clock.PassHours(25);
        // The screen stays open and is not shown again, so it has to notice the end by itself
        // during these ticks.
        player.World.Tick(60);

        Assert.True(Playing.HasEnded);
        // Both must be gone: the button may not be pressed and the booster may not be visible.
        Assert.False(screen._Play.IsInteractable || screen._Booster.Object.IsActive);
    }

    [Fact]
    public void Nobody_bowls_two_overs_running_and_the_order_is_drawn()
    {
        var world = server.CreateWorld();
        GameScenes.Open(new StagedEvent());
        using var game = new ModelMatch(world);
        game.AwaitBall();
        var match = game.Playing;
        var bowlers = Enumerable.Range(0, 40).Select(_ => match.mBowlingLineup.GetNextBowler()._CricketerId).ToList();
        // Zipping the list with itself shifted by one pairs each bowler with his successor, 39
        // pairs for 40 overs.
        Assert.DoesNotContain(bowlers.Zip(bowlers.Skip(1)), static pair => pair.First == pair.Second);
        // Nobody in the lineup may be left out over the 40 draws.
        Assert.Equal(match.mBowlingLineup._ListBowler.Length, bowlers.Distinct().Count());
    }

    [Fact]
    public void A_win_after_the_end_of_the_event_brings_coins_but_no_trophies()
    {
        var clock = new WalkClock();
        using var other = new OwnServer(clock);
        var world = other.CreateWorld();
        world.RealTime = clock;
        GameScenes.Open(new StagedEvent());
        using var match = new DictatedMatch(new ModelMatch(world));
        Player.mCurrPlayingMatchData!._TargetScore = 24;
        // Three sixes make 18 of 24, so the match is still open when the event ends; the fourth
        // six wins it an hour or more too late.
        match.Enter("6 6 6");
        clock.PassHours(25);
        match.Enter("6");
        var won = EventFrameworkManager.Instance.LastResult!;
        // The win still counts for the streak and the coins, while the trophies stay at 0 both in
        // the result and in the progress.
        Assert.Equal((GameResult.WON, 0, 0, 1), (won.Result, won.Trophies.Total, Playing.Progress._TrophyCnt, Playing.Progress._WinStreakCnt));
        Assert.Equal(100, won.Coins);

        match.Game.Until(() => world.Scenes.FindFirst<EventResultScreen>() is { Object.IsActive: true });
        var screen = world.Scenes.FindFirst<EventResultScreen>()!;
        Assert.Equal((false, "The event ended before your match did, so there are no trophies."), (screen._Trophies.Object.IsActive, screen._Info.Text));
    }

    [Fact]
    public void Whoever_leaves_a_match_has_lost_it()
    {
        var world = server.CreateWorld();
        GameScenes.Open(new StagedEvent());
        // Trophies and a streak are given beforehand, so that it can be seen which of them a
        // surrender takes away.
        Player.SaveEventProgression(Playing.Progress with { _TrophyCnt = 50, _WinStreakCnt = 3 }, updateOnServer: true);
        using var match = new DictatedMatch(new ModelMatch(world));
        Player.mCurrPlayingMatchData!._TargetScore = 24;
        match.Enter("4 4");
        ((GamePlayEventMode)match.Game.Playing).GiveUp();
        match.Game.Until(() => world.Scenes.FindFirst<EventResultScreen>() is { Object.IsActive: true });
        Assert.IsType<UiEventModeLose>(world.Scenes.FindFirst<EventResultScreen>());
        // Two fours at 5 points a boundary make the 10 points. They are kept and the 50 trophies
        // are untouched, but the streak falls from 3 to 0.
        Assert.Equal((50, 0, 10UL), (Playing.Progress._TrophyCnt, Playing.Progress._WinStreakCnt, Playing.Progress._mileStonePoints));
    }

    /// <summary>
    /// Walks up to the opponent's innings three times and turns back twice. The popup of the third
    /// visit stays open for the second half, in which the match is really begun.
    /// </summary>
    [Fact]
    public void Who_turns_back_before_the_match_has_paid_nothing_and_finds_the_same_target_but_not_the_same_balls()
    {
        using var player = new HomePlayer(server.CreateWorld());
        GameScenes.Open("event");
        var screen = player.Await<UiEventLeaderBoard>();
        var (targets, balls) = (new List<string>(), new List<float>());
        for (var visit = 0; visit < 3; visit++)
        {
            // A different seed for each visit: the target must stay the same in spite of it, and
            // the number drawn after the popup has opened must differ, which it would not if the
            // popup left the shared source in a fixed state.
            RandomSource.Play.Seed((ulong)visit);
            screen.OnContinue();
            targets.Add(player.Await<OpponentInningPopup>()._Target.Text);
            balls.Add(RandomSource.Play.Unit());
            // Until the match begins the stamina stays at 5 and no unfinished match is noted.
            Assert.Equal((5, ""), (Stamina(), Game.Data.Stores.PlayerPrefsPlus.GetString(EventFrameworkManager.UnfinishedMatchKey)));
            if (visit < 2)
                player.Press(Framework.Input.Key.Escape);
            player.World.Tick(60);
        }
        Assert.Single(targets.Distinct());
        Assert.Equal(3, balls.Distinct().Count());
        var popup = player.Find<OpponentInningPopup>()!;
        popup._Video.IsOn = true;
        popup.ButtonClick(Game.App.Screens.UiDialog.BTN_OK);
        player.Await<Game.Services.AdvertCard>();
        // Leaving the advert early clears the tick for the video and brings the player back to the
        // popup, with nothing spent.
        player.Press(Framework.Input.Key.Escape);
        player.Until(() => !popup._Video.IsOn);
        Assert.Equal(5, Stamina());
        popup.ButtonClick(Game.App.Screens.UiDialog.BTN_OK);
        // This second OK begins the match: one stamina is taken, and the event is noted as
        // unfinished until it is decided.
        Assert.Equal((4, Playing.mEventId), (Stamina(), Game.Data.Stores.PlayerPrefsPlus.GetString(EventFrameworkManager.UnfinishedMatchKey)));
    }

    /// <summary>
    /// The event runs out at one of two moments, either while the popup waits for its OK or while
    /// the advert is running. Both must end with the same message and without a match.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_event_that_ends_before_its_match_begins_costs_no_stamina_and_its_video_pays_all_the_same(bool isInVideo)
    {
        var clock = new WalkClock();
        using var other = new OwnServer(clock);
        using var player = new HomePlayer(other.CreateWorld());
        player.World.RealTime = clock;
        GameScenes.Open("event");
        player.Await<UiEventLeaderBoard>().OnContinue();
        var popup = player.Await<OpponentInningPopup>();
        popup._Video.IsOn = isInVideo;
        var gems = Player.GetCurrPremiumCurrencyCnt();
        // With the video, OK is pressed before the clock moves; without it, only after the event
        // has ended.
        if (isInVideo)
        {
            popup.ButtonClick(UiDialog.BTN_OK);
            player.Await<Game.Services.AdvertCard>();
        }
        clock.PassHours(25);
        player.World.Tick(60);
        if (!isInVideo)
            popup.ButtonClick(UiDialog.BTN_OK);
        player.Until(() => player.Reads("event is over"));
        Assert.Equal((5, ""), (Stamina(), Game.Data.Stores.PlayerPrefsPlus.GetString(EventFrameworkManager.UnfinishedMatchKey)));
        // The video was watched for nothing, so its reward is paid in premium currency; without a
        // video the balance must not move.
        Assert.Equal(isInVideo ? StaticGameData.Instance.pGlobalDataInstance._RewardAmountAfterWatchAdEvent : 0, Player.GetCurrPremiumCurrencyCnt() - gems);
    }

    [Fact]
    public void Nobody_meets_himself_and_the_eleven_that_is_picked_for_him_bats_in_order()
    {
        server.Play();
        var played = StagedEvent.Choose();
        int[] own = [1, 2, 3, 4, 16, 17, 31, 32, 46, 61, 76];
        // Eleven cards from several teams; none of these men may turn up among the opponents.
        Player.SetEventModeUserTeam(own);
        var met = new HashSet<int>();
        for (var match = 0; match < 60; match++)
        {
            var drawn = played.DrawMatch(RandomSource.Play);
            met.Add(drawn._OpponentTeamId);
            var men = drawn.GetOppoTeamInfo()!.GetCricketerList();
            // Counting by id shows that the gap left by a man whom the player owns is not filled
            // with one who is already in the side.
            Assert.Equal(11, men.DistinctBy(static man => man._CricketerId).Count());
            Assert.DoesNotContain(men, man => own.Contains(man._CricketerId));
        }
        // Over 60 draws exactly 8 different opponents must be met.
        Assert.Equal(8, met.Count);
        // Now the eleven are the cards 1 to 11, and with them team 1 must no longer be drawn.
        Player.SetEventModeUserTeam([.. Enumerable.Range(1, 11)]);
        Assert.All(Enumerable.Range(0, 30), _ => Assert.NotEqual(1, played.DrawMatch(RandomSource.Play)._OpponentTeamId));

        var picked = EventTeam.Pick(Player.pList_AllCard);
        int[] batting = [.. picked.Select(static card => card.pCricketer!._BaseBattingPower)];
        Assert.Equal(11, picked.Distinct().Count());
        Assert.Equal(batting.OrderDescending(), batting);
        // The order by batting alone could leave a side without bowling, so at least five men must
        // have a bowling power above 100.
        Assert.True(picked.Count(static card => card.pCricketer!._BaseBowlingPower > 100) >= 5);
    }

    /// <summary>
    /// Follows a newcomer from home to the popup before his match, in the order in which the
    /// screens must appear. The waits between the steps matter, because tiles, spotlight and cards
    /// arrive some ticks after their screen.
    /// </summary>
    [Fact]
    public void A_newcomer_is_shown_how_to_pick_a_team_and_led_on_to_his_match()
    {
        using var player = new HomePlayer(server.CreateWorld());
        GameScenes.Open(new HomeVisit(static home =>
        {
            Veteran.Make();
            Player.mUserProfile!._ProfilData.UpdateUserAttribs("displayname", "Sampler");
            Player.WelocmeEventCompleted();
            home.OnClickEvents();
        }));
        player.Await<UiEvents>();
        GWManager.instance.WaitForReplies();
        player.Until(() => player.Find<UiEventLandingTile>() != null);
        player.Find<UiEventLandingTile>()!.OnEventTileClick();
        var team = player.Await<UiEventCricketerSelection>();
        player.Until(() => player.Find<Spotlight>() != null);
        player.Find<Spotlight>()!.Advance();
        // The automatic choice is pressed once a place holds a card, not as soon as the screen is
        // there.
        player.Until(() => team._Places.Object.GetComponentsInChildren<UiCricketerBlock>().Any(static place => place.mCricketerCard != null));
        team.OnClickAutoSelect();
        team.OnContinue();
        player.Await<OpponentInningPopup>();
    }

    [Fact]
    public void News_of_an_event_that_come_between_two_lists_hold_nobody_up()
    {
        server.Play();
        var events = EventFrameworkManager.Instance;
        // The handler puts the news into the middle of a request, at the moment when the list of
        // future events has come in.
        Hub.OnFutureLeaguesRetrieved.Add((_, _) => events.OnReceiveNewEventMsg("0"));
        var shown = 0;
        for (var times = 1; times <= 2; times++)
        {
            events.UnloadEvent();
            events.RequestForEvent(RequestTypeEnum.eEventLandingPage, events, (_, found) => shown += found.Count > 0 ? 1 : 0);
            GWManager.instance.WaitForReplies();
            // The answer must come exactly once for each request: a lost one leaves the count
            // behind, a doubled one puts it ahead.
            Assert.Equal(times, shown);
        }
    }

    [Fact]
    public void A_match_that_is_never_decided_breaks_the_streak()
    {
        server.Play();
        var played = StagedEvent.Choose();
        Player.SaveEventProgression(played.Progress with { _TrophyCnt = 50, _WinStreakCnt = 3 }, updateOnServer: true);
        // The match is begun and then abandoned without a result; the new world on the same server
        // stands for the next start of the game.
        EventFrameworkManager.Instance.MatchBegins(played);
        World.Current.Tick();
        Assert.EndsWith($"{played.mEventName} was over, so that match is lost.\nYour streak fell from 3 to 0.", HomePlayer.FirstWords(server.CreateWorld()));
        server.Play();
        played = StagedEvent.Choose();
        EventFrameworkManager.Instance.RequestForEvent(RequestTypeEnum.eHomePage, EventFrameworkManager.Instance, static (_, _) => { });
        // The 50 trophies remain and the streak is gone, also when the progress is read in yet
        // another session.
        Assert.Equal((50, 0), (played.Progress._TrophyCnt, played.Progress._WinStreakCnt));
    }
}
