/*
 * Tests drive the daily reward, the inbox, the gifts and the video ladder through the game's own
 * screens, while an OwnServer keeps the player's account. Arrive is the way in: it may move the
 * server's clock, ends the game that is running and opens a new one on the same server, so what is
 * checked after it has outlasted a restart. A test then presses buttons, lets the world tick until
 * a screen has come or gone, and compares the purse or the saved data. Setting server.Transport
 * replaces the delivery of requests, to get lost, empty or silent replies; null restores it.
 */
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Dapper;
using Framework;
using Framework.Input;
using Framework.Stores;
using Game.App.Content;
using Game.App.Timers;
using Game.Backend;
using Game.Data;
using Game.Home;
using Game.Launch;
using Game.Services;
using Game.Tests.Account;
using Game.Tests.Tournaments;
using Microsoft.Data.Sqlite;

namespace Game.Tests.Home;

/// <summary>The daily reward, the inbox and the rewards for videos, against a server whose clock the tests move.</summary>
public sealed partial class GiftTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so no two cases share a server.
    /// </summary>
    private readonly OwnServer server = new();
    /// <summary>
    /// Replaced at each Arrive, so a popup that a test still holds from before belongs to a game
    /// that has ended.
    /// </summary>
    private HomePlayer home = null!;

    private static ProfileManager Player => ProfileManager.Instance;

    private static (int Coins, int Gems) Purse => (Player.GetCurrGrindCurrencyCnt(), Player.GetCurrPremiumCurrencyCnt());

    public void Dispose() => server.Dispose();

    /// <summary>
    /// The rows stand on both sides of each limit: 24 hours is already ready, 48 already missed. A
    /// clock that has gone back a year (-8760 hours) counts as ready, so that nobody waits a year
    /// for his next day. Day 28 is the last, and claiming it leads back to day 1.
    /// </summary>
    [Theory]
    [InlineData(23.9, EDailyRewardStatus.InProgress)]
    [InlineData(24, EDailyRewardStatus.ReadyToClaim)]
    [InlineData(47.9, EDailyRewardStatus.ReadyToClaim)]
    [InlineData(48, EDailyRewardStatus.Missed)]
    [InlineData(-8760, EDailyRewardStatus.ReadyToClaim)]
    public void A_day_opens_after_one_day_and_is_missed_after_two(double hours, EDailyRewardStatus status)
    {
        var (saved, claimed) = (new DailyRewardSaveData { currentDay = 28 }, new DateTime(2027, 1, 1, 10, 0, 0));
        saved.Claim(claimed);
        Assert.Equal((1, status), (saved.currentDay, saved.StatusAt(claimed.AddHours(hours))));
    }

    /// <summary>
    /// One account goes through five claims. Day 1 gives 200 coins, which a video doubles to 400;
    /// day 2 gives 5 gems. The purse after each claim therefore tells which day was paid and how
    /// often.
    /// </summary>
    [Fact]
    public void A_doubled_day_is_paid_once_and_a_missed_one_starts_over_or_is_recovered_as_it_was()
    {
        Arrive();
        home.Await<UiDailyReward>().ButtonClick(2);
        WatchToItsEnd();
        home.Until(() => home.Find<UiDailyReward>() == null);
        Assert.Equal((900, 20), Purse);

        // The same hour again, in a new game: the day is claimed, so no popup may come.
        Arrive();
        Assert.Null(home.Find<UiDailyReward>());
        Arrive(hoursLater: 25);
        var claimed = home.Await<UiDailyReward>();
        claimed.ButtonClick(1);
        Assert.Equal((false, true), (claimed._claimButton.IsActive, claimed._timer.Object.IsActive));
        // A second click on the claimed day must pay nothing: the gems go from 20 to 25 and not to
        // 30.
        claimed.ButtonClick(1);
        home.Until(() => home.Find<UiDailyReward>() == null);
        Assert.Equal((900, 25), Purse);

        Arrive(hoursLater: 49);
        var popup = home.Await<UiDailyReward>();
        Assert.True(popup._claimMissButton.IsActive && !popup._claimButton.IsActive);
        // Button 22 lets the missed day go, and button 1 then claims day 1 anew: 200 coins, from
        // 900 to 1100.
        popup.ButtonClick(22);
        popup.ButtonClick(1);
        Assert.Equal((1100, 25), Purse);

        Arrive(hoursLater: 49);
        // Button 21 recovers the missed day for a video. Day 2 is paid as it would have been,
        // undoubled: 5 gems, from 25 to 30.
        home.Await<UiDailyReward>().ButtonClick(21);
        WatchToItsEnd();
        home.Until(() => home.Find<UiDailyReward>() == null);
        Assert.Equal((1100, 30), Purse);

        // The clock was ahead and is put right: a date comes again on which he was paid.
        Arrive(hoursLater: -49);
        home.Await<UiDailyReward>().ButtonClick(1);
        home.Until(() => home.Find<UiDailyReward>() == null);
        // currentDay is the day to be claimed next. Paid were 1, 2, 1 again, 2 recovered and now
        // 3, which leaves 4.
        Assert.Equal(4, UiHome.Current!.Daily.pSavedData.currentDay);
    }

    [Fact]
    public void Whatever_a_table_gives_flies_in_as_what_the_player_has_more()
    {
        Arrive(greeted: false);
        Player.InitEventModeSpecific();
        var named = Directory.EnumerateFiles(ContentFolder.PathOf("tables"), "*.json", SearchOption.AllDirectories).Append(ContentFolder.PathOf("server/Calendar.json"))
            .SelectMany(static path => GiftInTable().Matches(File.ReadAllText(path)))
            .SelectMany(static match => match.Groups[1].Value.Split(',')).Select(int.Parse).Distinct().ToList();
        // Guards the search itself: if the pattern no longer fitted the tables, the loop below
        // would run over nothing and pass.
        Assert.Superset(new HashSet<int> { 5001, 5002, 5006, 70001, 16 }, named.ToHashSet());
        // Ids below 5000 are given a second time. A card already held counts 1 before and after,
        // so the second round can pass for it just when Gifts.Due names something else in its
        // place.
        foreach (var item in named.Concat(named.Where(static item => item < 5000)))
        {
            // Asked before Give, because what is due may change once the player holds the item.
            var gift = Gifts.Describe(Gifts.Due(new(item, 3)));
            var before = Held(gift);
            Gifts.Give(item, 3);
            Assert.Equal((item, before + (gift._Type == RewardTypeEnum.eCricketerCard ? 1 : gift._Value)), (item, Held(gift)));
        }

        // For a card _Value is the id of the item and not an amount, so holding it counts as 1.
        // That is why the check above adds 1 for a card and _Value for the rest.
        static int Held(RewardBlock gift) => gift._Type switch
        {
            RewardTypeEnum.eCricketerCard => Player.IsInventoryHasItem(gift._Value) ? 1 : 0,
            RewardTypeEnum.eFanPoint => Player.GetCurrUserFanPoints(),
            _ => Counter.Of(gift._Type)!.Balance,
        };
    }

    [Fact]
    public void The_wheel_stops_at_the_tournament_that_it_opens()
    {
        Arrive();
        // Puts the account on day 7 with the present moment as its start. The restart 25 hours
        // later finds that day ready, and its claim leads on to the wheel.
        GWHelper.Instance.SetDailyRewardData($$"""{"currentDay": 7, "startTime": {{GlobalTimer.Instance.GetCurrentDateTime().Ticks}}}""", null);
        Arrive(hoursLater: 25);
        var popup = home.Await<UiDailyReward>();
        popup.ButtonClick(1);
        popup.ButtonClick(23);
        home.Until(() => popup.HasSpun);
        // The tile whose middle lies highest on the screen is the one at which the wheel has
        // stopped. Its picture is taken now, since the next click closes the popup.
        var top = popup._spinWheelTiles.MinBy(static tile => tile.ScreenBounds.Y + tile.ScreenBounds.Height / 2)!.Source;
        popup.ButtonClick(-1);
        home.Until(() => !popup.IsAlive);

        // Assert.Single also fails if the spin has opened two tournaments or none.
        var won = (TournamentType)Assert.Single(UiHome.Current!.Daily.pSavedData.collectedTournamentId);
        Assert.Equal(TournamentEconomyHandler.Instance.TournamentProductInfoDict[won].TrophyPicture, top);
        Assert.True(Player.IsTournamentDependentProductPurchased(won));
    }

    [Fact]
    public void A_gift_is_collected_once_also_when_the_reply_is_lost()
    {
        Arrive(greeted: false);
        // The server receives the claim and carries it out, and the exception comes after that.
        // The game sees a failure for a gift that is already booked.
        server.Transport = async request =>
        {
            var reply = await server.Deliver(request);
            return request.RequestUri!.AbsolutePath.Contains("claim") ? throw new HttpRequestException("lost") : reply;
        };
        UiHome.Current!.OnClickUserInbox();
        var inbox = home.Await<UiUserInbox>();
        inbox.OnClickCollectAll();
        home.Until(() => !inbox.pIsPlayingRewardAnimation && !UserInbox.Instance.mInboxData!.HasGifts);
        Assert.Equal((1500, 40), Purse);

        server.Transport = null;
        bool? isPaidAgain = null;
        // Asks again for the same letter by its id alone. The answer must be false and the purse
        // unchanged; null means that no answer has come yet.
        UserInbox.Instance.ClaimReward(new Message { id = "welcome" }, isClaimed => isPaidAgain = isClaimed);
        home.Until(() => isPaidAgain != null);
        Assert.Equal((false, (1500, 40)), (isPaidAgain, Purse));
    }

    [Fact]
    public void A_prize_that_has_come_while_the_game_was_open_is_there_when_the_inbox_opens()
    {
        Arrive(greeted: false);
        // The letter is written straight into the database after the game has loaded, so it can be
        // seen only if opening the inbox fetches again.
        server.Rewrite("insert into letters (player, id, kind, message) select player, 'prize', 'prize', json_set(message, '$.content.title', 'The round is over') from letters where id = 'welcome'");
        UiHome.Current!.OnClickUserInbox();
        home.Await<UiUserInbox>();
        home.Until(() => home.Reads("The round is over"));
    }

    [Theory]
    [InlineData("effective_endtime", "2001-01-01", 404)]
    [InlineData("scheduled_starttime", "2999-01-01", 404)]
    [InlineData("effective_endtime", "2999-01-01", 200)]
    public void The_server_itself_pays_a_gift_only_in_its_time(string limit, string day, int status)
    {
        Arrive(greeted: false);
        // Without pooling, the connection lets go of the database file as soon as the block ends,
        // before the server is asked.
        using (var database = new SqliteConnection($"Data Source={server.DatabasePath};Pooling=false"))
            Assert.Equal(1, database.Execute($"update letters set message = json_set(message, '$.content.attrib.{limit}', @day) where id = 'welcome'", new { day }));
        // The claim is sent as a bare request and not through UserInbox, so a refusal must be the
        // server's own and not a check in the game.
        var player = Stranger.WhoPlays(server);
        if (status != 200)
            player.IsRefused(status, "PUT", "inbox/claim/welcome");
        else
            Assert.Equal(200, player.Ask("PUT", "inbox/claim/welcome").Status);
    }

    /// <summary>
    /// Both replies arrive with HTTP status 200, so the fault lies in the body: the first has no
    /// data, the second an error code beside an empty list. Neither may be taken for an empty
    /// inbox.
    /// </summary>
    [Theory]
    [InlineData("""{"status": {"code": "200"}}""")]
    [InlineData("""{"status": {"code": "500"}, "data": {"results": []}}""")]
    public void A_fetch_without_letters_fails_once_and_leaves_those_that_were_there(string reply)
    {
        Arrive(greeted: false);
        server.Transport = _ => Task.FromResult(new HttpResponseMessage { Content = new StringContent(reply) });
        var answers = new List<bool>();
        UserInbox.Instance.FetchInboxData(answers.Add);
        home.Until(() => answers.Count > 0);
        // One more second, in which a second answer to the same fetch would show up in the list.
        World.Current.Tick(World.TicksPerSecond);
        Assert.Equal([false], answers);
        Assert.True(UserInbox.Instance.mInboxData!.HasGifts);
    }

    /// <summary>Each question alone is given up after twenty seconds.</summary>
    [Fact]
    public void Where_the_server_is_silent_all_that_wait_for_it_are_told_together()
    {
        Arrive(greeted: false);
        // A task that is never completed: the request neither fails nor returns, and the time
        // limit alone can end it.
        server.Transport = static _ => new TaskCompletionSource<HttpResponseMessage>().Task;
        ServerLink.Current = new(server.Client, IsAwaited: false);
        var answers = new List<bool>();
        UserInbox.Instance.ClaimReward(new Message { id = "welcome" }, answers.Add);
        UserInbox.Instance.FetchInboxData(answers.Add);
        UserInbox.Instance.FetchInboxData(answers.Add);
        // Waiting one after another, three questions of twenty seconds would need sixty. Three
        // answers after 21 seconds prove that the waits run side by side.
        World.Current.Tick(21 * World.TicksPerSecond);
        Assert.Equal([false, false, false], answers);
    }

    [Fact]
    public void A_reply_marks_the_letter_that_it_is_about_and_an_id_cannot_leave_its_path()
    {
        Arrive(greeted: false);
        var paths = new List<string>();
        server.Transport = request =>
        {
            paths.Add(request.RequestUri!.AbsolutePath);
            return server.Deliver(request);
        };
        var (news, answers) = (UserInbox.Instance.mInboxData!.infoMessages, 0);
        UserInbox.Instance.ChangeMessageStatus(news[1], _ => answers++);
        // If the id went into the address as it is, the dots would climb out of the folder and the
        // request would become a claim. The paths recorded above show what was really sent.
        UserInbox.Instance.ChangeMessageStatus(new Message { id = "../claim/welcome" }, _ => answers++);
        home.Until(() => answers == 2);
        Assert.Equal((false, true), (news[0].is_read, news[1].is_read));
        Assert.DoesNotContain(paths, static path => path.Contains("/claim/", StringComparison.Ordinal));
    }

    [Fact]
    public void What_greets_a_new_player_comes_once_and_never_again_in_a_later_game()
    {
        foreach (var expected in (Type[][])[[typeof(UICommentaryOncePopUp), typeof(UiDailyReward)], [typeof(Game.Tournaments.QMTModeRewardPopup), typeof(Game.Tournaments.QMTLevelUpPopup)], []])
        {
            Arrive(isNew: true);
            var met = new List<Type>();
            // Enter closes each greeting, and two seconds are left for the next to come up. The
            // loop ends once none has followed in that time.
            while (home.Find<Game.App.Screens.UiDialog>() is { } greeting)
            {
                met.Add(greeting.GetType());
                home.Until(() => !greeting.IsAlive, Key.Enter);
                World.Current.Tick(2 * World.TicksPerSecond);
            }
            Assert.Equal(expected, met);
            // A finished match and rank 1 are what the second game greets him for. They are set
            // again after it, and the third game must still stay silent.
            Player.SetMatchFinishedFlag();
            Player.SetTournamentCurrRank(1, true, null);
        }
        // The tickets come with the welcome; a second welcome would have raised them above 2000.
        Assert.Equal(2000, Player.GetTournamentTickets());
    }

    [Fact]
    public void A_day_and_the_welcome_are_paid_once_when_the_game_ends_before_the_server_has_heard()
    {
        Arrive(isNew: true);
        home.Await<UICommentaryOncePopUp>().ButtonClick(1);
        var daily = home.Await<UiDailyReward>();
        // From here on no request gets through, so both rewards are known to this game alone when
        // it ends.
        server.Transport = static _ => throw new HttpRequestException("lost");
        daily.ButtonClick(1);
        Game.Tournaments.QMTModeRewardPopup.Welcome();
        home.Await<Game.Tournaments.QMTModeRewardPopup>().ButtonClick(1);
        Player.SetMatchFinishedFlag();
        Startup.End(World.Current);

        server.Transport = null;
        Arrive(isNew: true);
        // A single day 1 brings 200 coins on top of the first 500. Paid again on return it would
        // be 900, and forgotten it would be 500.
        Assert.Equal((700, 2000), (Purse.Coins, Player.GetTournamentTickets()));
    }

    [Fact]
    public void Who_is_short_of_tokens_gets_three_a_day()
    {
        Arrive(greeted: false);
        Player.ConsumePlayOffToken(10);
        // Hours passed since the last visit, and tokens held after it. The second visit on the
        // same day adds nothing. A day later 3 tokens still count as short and become 6; another
        // day later 6 no longer do.
        foreach (var (hours, tokens) in ((int, int)[])[(0, 3), (0, 3), (24, 6), (24, 6)])
        {
            Arrive(hours, greeted: false);
            UiHome.Current!.OnClickUserInbox();
            var inbox = home.Await<UiUserInbox>();
            inbox.OnClickCollectAll();
            home.Until(() => !inbox.pIsPlayingRewardAnimation);
            Assert.Equal(tokens, Player.GetCurrPlayoffTokenCnt());
        }
    }

    /// <summary>
    /// A letter without times can be claimed. In the third row the end of the schedule is not a
    /// date, and the letter counts as ended, although its effective end lies far ahead.
    /// </summary>
    [Theory]
    [InlineData("", InboxTimerStatus.eNoTimer, true)]
    [InlineData("\"scheduled_starttime\": \"2999-01-01\"", InboxTimerStatus.eWaitingForScheduleStart, false)]
    [InlineData("\"scheduled_endtime\": \"soon\", \"effective_endtime\": \"2999-01-01\"", InboxTimerStatus.eScheduleEnd, false)]
    [InlineData("\"effective_starttime\": \"2999-01-01\"", InboxTimerStatus.eWaitingForEffectiveStart, false)]
    [InlineData("\"effective_endtime\": \"2999-01-01\"", InboxTimerStatus.eEffectiveTimerRunning, true)]
    [InlineData("\"effective_endtime\": \"2001-01-01\"", InboxTimerStatus.eEffectiveEnd, false)]
    public void A_letter_keeps_its_times(string times, InboxTimerStatus status, bool canBeClaimed)
    {
        server.Play();
        // An amount may come as text ("250") or as a number. A zero and an unknown name are
        // dropped, so two of the four entries remain.
        var gifts = """{"reward_items": {"currency": {"GRIND": "250", "PREMIUM": 0}, "score": {"MY_XP": 5, "OTHER": 1}}}""";
        var letter = new InboxData(JsonNode.Parse($$"""{"results": [{"message_type": 1, "content": {"reference_id": {{gifts}}, "attrib": { {{times}} } } }]}""")).rewardMessages[0];
        Assert.Equal((status, canBeClaimed), (letter.attrib.currentTimerStatus, letter.CanBeClaimed));
        Assert.Equal([new(RewardTypeEnum.eGrind, 250), new RewardBlock(RewardTypeEnum.eXp, 5)], letter.attrib.rewards.reward_BlockList);
    }

    [Fact]
    public void Five_videos_are_paid_across_a_restart_and_then_they_rest()
    {
        // Three videos before the restart and two after it make the five of a set. In both games
        // the first advert is broken off with Escape, and that one must not count.
        foreach (var videos in (int[])[3, 2])
        {
            Arrive(greeted: false);
            home.Await<StoreHomeScreen>().OnClickProduct();
            var popup = home.Await<UiHomeVideoRewardPopup>();
            popup.WatchAds();
            home.Await<AdvertCard>();
            home.Press(Key.Escape);
            for (var video = 0; video < videos; video++)
            {
                home.Until(() => popup._CanvasGroup!.IsInteractable);
                popup.WatchAds();
                WatchToItsEnd();
            }
        }
        Assert.Equal(((750, 27), true), (Purse, VideoLadder.IsResting));

        // After four hours the rest is over, and the next set begins with nothing collected.
        Arrive(hoursLater: 4, greeted: false);
        Assert.Equal((1, 0, false), (VideoLadder.SetIndex, VideoLadder.Collected, VideoLadder.IsResting));
    }

    /// <summary>The ids of the store that a season, a streak, a video, an event or a day of the daily reward gives.</summary>
    [GeneratedRegex("\"(?:RewardStoreItemIds|RewardIds|rewardIds|milestoneRewards|key)\": *\"?([0-9]+(?:,[0-9]+)*)")]
    private static partial Regex GiftInTable();

    /// <summary>
    /// An advert must have been asked for already. After six seconds it has either closed by itself
    /// or waits to be closed; the last second lets the popup beneath take over.
    /// </summary>
    private void WatchToItsEnd()
    {
        home.Await<AdvertCard>();
        World.Current.Tick(6 * World.TicksPerSecond);
        if (home.Find<AdvertCard>() == null)
            return;
        home.Press(Key.Escape);
        World.Current.Tick(World.TicksPerSecond);
    }

    /// <summary>
    /// Starts the game anew for the same account. hoursLater is counted from the server's present
    /// time and may be negative; greeted: false keeps the daily reward away; isNew leaves out the
    /// steps that make him a returning player, so the first greetings come.
    /// </summary>
    private void Arrive(int hoursLater = 0, bool greeted = true, bool isNew = false)
    {
        if (hoursLater != 0)
            ServerSwitches.MoveClock(hoursLater * 3600, static _ => { });
        if (GWManager.IsIntanceCreated())
        {
            // Requests still under way are answered before the old game ends; otherwise its last
            // changes might be missing in the next one.
            GWManager.instance.WaitForReplies();
            Startup.End(World.Current);
        }
        home = new(server.CreateWorld());
        GameScenes.Open("own-home");
        if (!isNew)
            ReturningPlayer.Arrive();
        // Set before home is awaited, because the daily reward comes up as the player arrives
        // there.
        StaticGameData.Instance.OfPlayer.pIsDailyRewardShown = !greeted;
        home.Await<UiHome>();
    }
}
