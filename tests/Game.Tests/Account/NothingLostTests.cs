/*
 * Plays the real game against a real server while the link, the game or the server fails, and
 * compares what both hold afterwards with a sum worked out by hand. OwnServer runs the server and
 * starts the game with Play; a second Play stands for closing the game and opening it again.
 * Changes wait in the game's queue of writes and go out as World ticks, so a test has to tick
 * before it looks at the server. Most expected numbers start from a new player's 500 coins, 20
 * premium and 3 tickets. The long random test keeps its own account in Sums, and the others each
 * stage one mishap.
 */
using Framework;
using Game.Backend;
using Game.Data;
using Game.Data.Stores;

namespace Game.Tests.Account;

/// <summary>Whatever happens between the game and its server, both end with exactly the sum of what was done.</summary>
public sealed class NothingLostTests : IDisposable
{
    private const int Ticket = 5006;

    private readonly OwnServer server = new();

    /// <summary>
    /// Read afresh at each use, because tests start the game several times and must not hold on to
    /// an earlier manager.
    /// </summary>
    private static ProfileManager Player => ProfileManager.Instance;

    public void Dispose() => server.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Thousands_of_writes_over_a_bad_way_with_both_sides_killed_add_up(int seed)
    {
        // The same seed drives the steps and the faults of the way, so a failing run can be
        // repeated.
        var random = new Random(seed);
        var way = new BadTransport(server, seed);
        server.Play();
        // Set only after the first sign-in, which therefore goes over a good way.
        server.Transport = way.Carry;
        // What must survive a kill: the sums as of the last finished tick. Within a step, sums
        // runs ahead of it.
        var stored = Sums.OfPlayer();
        var (asked, ended) = CountRefreshes();
        for (var step = 0; step < 2500; step++)
        {
            var sums = stored;
            // One or two actions, as the upper bound is left out; two of them share a tick and so
            // are kept or lost together.
            for (var count = random.Next(1, 3); count > 0; count--)
                sums = DoSomething(random, sums, asked);
            Assert.Equal(sums, Sums.OfPlayer());

            // Killed in the middle of a tick, the game loses all of that tick and nothing else.
            if (random.Next(100) == 0)
            {
                StartAgain();
                (asked, ended) = CountRefreshes();
                // Compared with stored and not with sums: what was done since the last tick is
                // gone, and all before it is still there.
                Assert.Equal(stored, Sums.OfPlayer());
                // Skips the line that moves stored on, since this step's actions never happened.
                continue;
            }
            World.Current.Tick(random.Next(1, 4));
            stored = sums;
            if (random.Next(500) == 0)
            {
                // Lets the requests under way finish before the server dies; the ticks that follow
                // run without it, and what they write has to wait.
                GWManager.instance.WaitForReplies();
                server.Kill();
                World.Current.Tick(3);
                server.Start();
            }
        }

        // Old requests arrive after newer ones have been booked, and must not count a second time.
        way.DeliverAllThatIsLate();
        server.Transport = null;
        World.Current.Tick(6 * World.TicksPerSecond);
        Player.mUserProfile!.SaveAll();
        GWManager.instance.WaitForReplies();
        // Each refresh asked for with a tag ends exactly once, as done or as failed. Sorted,
        // because the order in which they end doesn't matter.
        Assert.Equal(asked.Order(), ended.Order());
        Assert.Empty(GWManager.User!.Writes.Pending);
        Assert.Equal(stored, Sums.OfPlayer());
        // Starts once more, so that the sums come from what was kept and not from the memory of
        // the running game.
        server.Play();
        Assert.Equal(stored, Sums.OfPlayer());
        Assert.Equal(stored.Coins, (int)server.Profile()["wallet"]!["GRIND"]!);
        Assert.Empty(server.Complaints);
    }

    [Fact]
    public void What_a_machine_sends_late_leaves_what_another_has_written_since()
    {
        var player = server.Register("shared");
        var numbers = new Dictionary<string, int>();
        // Machine, value written, age of the write in seconds, and value expected afterwards.
        // Home's 3 is an hour old, so the laptop's 2 stays. The laptop's 4 is a minute old but
        // follows only its own 2, so it holds.
        foreach (var (machine, word, ago, holds) in ((string, int, int, int)[])[("home", 1, 0, 1), ("laptop", 2, 0, 2), ("home", 3, 3600, 2), ("laptop", 4, 60, 4), ("home", 5, 0, 5)])
        {
            Put("PUT", "profile/update", $$"""{"packs": "{{word}}"}""");
            Put("POST", "storage/user-state/set-many", $$$"""{"SEASON": {"data": "{{{word}}}"}}""");
            Put("PUT", "scores/set", $$$"""{"override": {"LEVEL": {{{word}}}}, "XP": 1}""");
            var profile = server.Profile(player.Token);
            Assert.Equal(($"{holds}", $"{holds}", holds), ((string)profile["packs"]!, (string)profile["storage"]![0]!["value"]!["data"]!, (int)profile["scores"]!["LEVEL"]!));

            // Every write takes the next number of its own machine, so home's first round uses 1
            // to 3 and its second 4 to 6. The late write is answered with 200 too, though its
            // value is passed over: a refusal isn't what the machine gets.
            void Put(string method, string path, string body) => Assert.Equal(200, server.Ask(
                method, "v2/play/1/" + path, body, ("Authorization", player.Token), ("writer", machine), ("write-number", $"{numbers[machine] = numbers.GetValueOrDefault(machine) + 1}"), ("written-ago", $"{ago}")).Status);
        }
    }

    [Fact]
    public void A_game_left_open_joins_its_wins_of_the_story_to_those_from_elsewhere_and_puts_no_old_record_over_a_newer()
    {
        // Stands still until a test moves it, which puts the writes of the two sides in a known
        // order.
        var clock = new StandingClock { Now = DateTimeOffset.UtcNow };
        using var hosted = new OwnServer(clock);
        Begin();
        Keep("KEY_SEASON", "match 1");
        clock.Now += TimeSpan.FromMinutes(1);
        var elsewhere = """{"KEY_LEGENDARY_DATA": {"data": "{\"pLegendaryModeProgressionDataWin\":[1,1]}"}, "KEY_SEASON": {"data": "match 5"}}""";
        Assert.Equal(200, Stranger.WhoPlays(hosted).Ask("POST", "storage/user-state/set-many", elsewhere).Status);

        clock.Now += TimeSpan.FromMinutes(1);
        // Won in a game that has not heard of the wins from elsewhere. Saving must add it to them:
        // [1,1] and the win at index 3 give [1,1,0,1,0].
        Player.UpdateLegendaryModeWinString(3);
        Player.SaveLegendaryProgressionData(true);
        // Later than "match 5" by the clock, but from a game that started before it and still goes
        // by "match 1", so neither may replace it.
        Keep("KEY_SEASON", "match 2");
        Keep("KEY_SEASON", "match 3");

        Begin();
        Assert.Equal([1, 1, 0, 1, 0], Player.pUserData.pLegendaryModeProgressionDataWin[..5]);
        Assert.Equal("match 5", Player.mUserProfile!._UserData.GetData("KEY_SEASON"));
        // This start has loaded "match 5", so the game now builds on the newest record and its own
        // next one counts.
        Keep("KEY_SEASON", "match 6");
        Assert.Contains("match 6", $"{hosted.Profile()["storage"]}");

        void Begin()
        {
            hosted.Play();
            Game.Launch.StagedStory.Win(0);
            World.Current.Tick(3);
        }

        static void Keep(string key, string value)
        {
            Player.mUserProfile!._UserData.AddOrUpdateUserData(key, value);
            Player.mUserProfile._UserData.Save();
            World.Current.Tick(3);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_win_of_the_story_that_was_not_sent_counts_with_those_from_elsewhere(bool isFromAfterThem)
    {
        var clock = new StandingClock { Now = DateTimeOffset.UtcNow };
        using var hosted = new OwnServer(clock);
        Begin();
        Game.Launch.StagedStory.Win(1);
        World.Current.Tick(3);
        if (isFromAfterThem)
            PlayElsewhere();
        // With the server gone the win can only wait in the queue. The flag decides whether the
        // wins from elsewhere are older or newer than it; the outcome must be the same.
        hosted.Stop();
        Player.UpdateLegendaryModeWinString(3);
        Player.SaveLegendaryProgressionData(true);
        World.Current.Tick(3);
        hosted.Start();
        if (!isFromAfterThem)
            PlayElsewhere();

        // The first start sends what waited, and the second has to read the joined wins back.
        Begin();
        World.Current.Tick(10);
        Begin();
        Game.Launch.StagedStory.Win(0);
        Assert.Equal([1, 1, 0, 1, 0], Player.pUserData.pLegendaryModeProgressionDataWin[..5]);

        void Begin()
        {
            hosted.CreateWorld().RealTime = clock;
            Game.Launch.LastingObjects.Create();
        }

        void PlayElsewhere()
        {
            // A minute on either side keeps the moment of this write apart from those of the game.
            clock.Now += TimeSpan.FromMinutes(1);
            var elsewhere = """{"KEY_LEGENDARY_DATA": {"data": "{\"pLegendaryModeProgressionDataWin\":[1,1]}"}}""";
            Assert.Equal(200, Stranger.WhoPlays(hosted).Ask("POST", "storage/user-state/set-many", elsewhere).Status);
            clock.Now += TimeSpan.FromMinutes(1);
        }
    }

    [Fact]
    public void A_clock_that_was_ahead_and_is_put_right_keeps_no_other_machine_from_writing()
    {
        var clock = new StandingClock { Now = new(2027, 3, 1, 9, 0, 0, TimeSpan.Zero) };
        using var hosted = new OwnServer(clock);
        var player = hosted.Register("shared");
        // The days are added one after the other, so the clock goes ten days ahead and then back
        // to where it began. The laptop's write bears the earlier time but comes last, and must
        // hold.
        foreach (var (machine, days) in ((string, int)[])[("home", 10), ("laptop", -10)])
        {
            clock.Now += TimeSpan.FromDays(days);
            hosted.Ask("PUT", "v2/play/1/profile/update", $$"""{"packs": "{{machine}}"}""", ("Authorization", player.Token), ("writer", machine), ("write-number", "1"));
        }
        Assert.Equal("laptop", (string?)hosted.Profile(player.Token)["packs"]);
    }

    [Fact]
    public void What_is_won_while_the_server_is_gone_is_booked_at_the_next_start()
    {
        server.Play();
        server.Stop();
        Player.AddGrindCurrency(100);
        // Not asking for a save to the server doesn't keep the coins out of the books: 500 + 100 -
        // 30 = 570.
        Player.ConsumeGrindCurrency(30, aSaveToServer: false);
        Player.AddItemToInventory(5010, 2);
        // These ticks find no server, so the writes have to outlast them and the game's end.
        World.Current.Tick(10);
        server.Start();

        server.Play();
        Assert.Equal((570, 2), (Player.GetCurrGrindCurrencyCnt(), Player.GetInventoryItemCount(5010)));
        Assert.Equal(570, (int)server.Profile()["wallet"]!["GRIND"]!);
        Assert.Empty(GWManager.User!.Writes.Pending);
    }

    [Fact]
    public void An_older_copy_put_back_while_he_plays_costs_him_what_came_after_it_and_no_more()
    {
        server.Play().AddGrindCurrency(100);
        // Books the 100 before the copy is made, so that they are in it.
        World.Current.Tick(3);
        PlayOnAndPutOlderCopyBack();
        Assert.True(InternetReachabilityVerifier.IsVerified);
        Assert.Empty(GWManager.User!.Writes.Pending);
        // 500 + 100 from the copy and the 2 won after it; the 40 in between are lost on both sides
        // alike.
        Assert.Equal((602, 602), (Player.GetCurrGrindCurrencyCnt(), (int)server.Profile()["wallet"]!["GRIND"]!));
    }

    [Fact]
    public void Who_came_after_that_copy_was_made_is_told_to_start_again_and_then_is_a_new_player()
    {
        // Here the copy is made before the first Play, so it doesn't know the player at all.
        PlayOnAndPutOlderCopyBack();
        Game.App.Screens.Dialogs.AskToRetry(static () => { }, leave: null);
        Assert.True(Visitor.Reads("start it anew"));

        // Neither the 40 nor the 2 coins come along: the new player has just his 500.
        Assert.Equal(500, server.Play().GetCurrGrindCurrencyCnt());
        Player.AddGrindCurrency(2);
        World.Current.Tick(3);
        Assert.Equal(502, (int)server.Profile()["wallet"]!["GRIND"]!);
    }

    [Fact]
    public void What_was_booked_but_not_yet_answered_when_the_game_was_killed_counts_once()
    {
        server.Play();
        using var booked = new ManualResetEventSlim();
        // Lets every request through to the server, but for a write the reply never comes back, as
        // if the game died between the booking and the answer.
        server.Transport = async request =>
        {
            var reply = await server.Deliver(request).ConfigureAwait(false);
            if (!request.Headers.Contains("write-number"))
                return reply;
            booked.Set();
            return await new TaskCompletionSource<HttpResponseMessage>().Task.ConfigureAwait(false);
        };
        // Play would otherwise wait for a reply that never comes.
        ServerLink.Current = new(server.Client, IsAwaited: false);
        Player.AddGrindCurrency(100);
        World.Current.Tick(2);
        // These stay behind the unanswered write, which is why the server has 600 and not 570
        // below.
        Player.ConsumeGrindCurrency(30);
        Player.AddItemToInventory(Ticket, 2);
        World.Current.Tick(2);
        Assert.True(booked.Wait(TimeSpan.FromSeconds(20), TestContext.Current.CancellationToken));
        server.Transport = null;
        Assert.Equal(600, (int)server.Profile()["wallet"]!["GRIND"]!);

        // The new game can't know that the 100 were booked and sends them again; counted twice,
        // they would make 670.
        server.Play();
        World.Current.Tick(10);
        Assert.Empty(GWManager.User!.Writes.Pending);
        server.Play();
        Assert.Equal((570, 5), (Player.GetCurrGrindCurrencyCnt(), Player.GetInventoryItemCount(Ticket)));
        Assert.Equal(570, (int)server.Profile()["wallet"]!["GRIND"]!);
    }

    [Fact]
    public void Copies_of_his_folder_on_two_machines_lose_nothing_and_count_once_what_both_waited_with()
    {
        server.Play();
        PlayOffline(1);
        Directory.CreateDirectory(server.FolderOf("copy"));
        // Copied while one coin still waits to be sent, so both folders hold the same unsent
        // write.
        foreach (var file in Directory.GetFiles(server.FolderOf("home")))
            File.Copy(file, Path.Combine(server.FolderOf("copy"), Path.GetFileName(file)));

        foreach (var machine in (string[])["home", "copy", "home", "copy", "home"])
        {
            server.Play(machine).AddGrindCurrency(10);
            World.Current.Tick(3);
            PlayOffline(20);
        }
        // Both folders still have 20 coins waiting from their last round, and each start sends its
        // own. 500 + 1 + 5 * 10 + 5 * 20 = 651; the shared coin counted twice would give 652.
        server.Play("copy");
        server.Play("home");
        Assert.Equal((651, 651), ((int)server.Profile()["wallet"]!["GRIND"]!, Player.GetCurrGrindCurrencyCnt()));

        void PlayOffline(int coins)
        {
            server.Stop();
            Player.AddGrindCurrency(coins);
            World.Current.Tick(3);
            server.Start();
        }
    }

    [Fact]
    public void A_reward_that_fails_half_way_is_not_paid_at_all()
    {
        server.Play();
        Player.AddPremiumCurrency(1);
        // Coins were added before the throw, yet 500 must remain and the mark must be missing, so
        // that the reward can still be paid later. The one premium coin added before it stays.
        Assert.Throws<InvalidOperationException>(() => Player.PayOnce("cup", () =>
        {
            Player.AddGrindCurrency(100);
            throw new InvalidOperationException();
        }));
        World.Current.Tick(5);
        server.Play();
        Assert.Equal((500, 21, false), (Player.GetCurrGrindCurrencyCnt(), Player.GetCurrPremiumCurrencyCnt(), Player.IsPaid("cup")));
    }

    [Fact]
    public void What_another_machine_has_been_paid_or_has_spent_is_refused_whole_and_holds_nothing_up()
    {
        server.Play();
        var elsewhere = """{"writes":[{"kind":"wallet","target":"","body":{"GRIND":-500}},{"kind":"paid","target":"","body":{"mark":"cup"}}]}""";
        // Spends all 500 coins and marks the cup as paid under another writer's name, without the
        // running game hearing of it.
        server.Ask("PUT", "v2/play/1/writes", elsewhere, ("Authorization", GWManager.instance.nimbo_user_token), ("writer", "other"), ("write-number", "1"));

        // The game still believes in 500 coins and allows this. The server can't, and the 5
        // tickets fall with it; the 50 premium fall with the mark already taken. The 7 XP after
        // them still count.
        Player.ConsumeGrindCurrency(400);
        Player.AddItemToInventory(Ticket, 5);
        Player.PayOnce("cup", static () => Player.AddPremiumCurrency(50));
        Player.AddXp(7);
        bool? isBooked = null;
        SyncPoint.pInstance.ShowSyncPopup(result => isBooked = result);
        World.Current.Tick(2 * World.TicksPerSecond);

        Assert.Equal((false, 3, 20, 7, true), (isBooked, Player.GetInventoryItemCount(Ticket), Player.GetCurrPremiumCurrencyCnt(), Player.GetCurrUserXP(), Player.IsPaid("cup")));
        Assert.Equal(0, Player.GetCurrGrindCurrencyCnt());
    }

    /// <summary>
    /// Hands out an empty list for the tags asked, which DoSomething fills, and one that the
    /// wallet's events fill. Needed anew after each kill, since what the dead game asked for gets
    /// no answer.
    /// </summary>
    private static (List<string> Asked, List<string> Ended) CountRefreshes()
    {
        List<string> ended = [];
        Game.Backend.Events.Wallet.OnWalletUpdated.Add((_, tag) => Note(tag));
        Game.Backend.Events.Wallet.OnWalletUpdateFailed.Add((_, tag) => Note(tag));
        return ([], ended);

        // The game asks by itself too, without a tag.
        void Note(string? tag)
        {
            if (tag != null)
                ended.Add(tag);
        }
    }

    /// <summary>
    /// Does one random thing in the game and returns what the sums should then be. It works them
    /// out from the old sums, not by reading the game, or a wrong balance would confirm itself.
    /// </summary>
    private static Sums DoSomething(Random random, Sums sums, List<string> refreshes)
    {
        // Amounts run from 1 to 199, and one time in four the change is made without asking for it
        // to be sent.
        var (amount, send, profile) = (random.Next(1, 200), random.Next(4) > 0, Player.mUserProfile!);
        switch (random.Next(10))
        {
            case 0:
                Player.AddGrindCurrency(amount, send);
                return sums with { Coins = sums.Coins + amount };
            case 1:
                // Must succeed just when the coins suffice: an amount of 100 takes 300 coins, and
                // with 299 nothing may change.
                Assert.Equal(sums.Coins >= 3 * amount, Player.ConsumeGrindCurrency(3 * amount, send));
                return sums.Coins >= 3 * amount ? sums with { Coins = sums.Coins - 3 * amount } : sums;
            case 2:
                Player.AddItemToInventory(Ticket, 2, send);
                return sums with { Tickets = sums.Tickets + 2 };
            case 3:
                return Player.ConsumeItemFromInvetory(Ticket, 3, send) ? sums with { Tickets = sums.Tickets - 3 } : sums;
            case 4:
                Player.AddXp(amount, null, send);
                return sums with { Xp = sums.Xp + amount };
            case 5:
                profile._UserData.AddOrUpdateUserData("season", $"round {amount}");
                profile._UserData.Save();
                return sums with { State = $"round {amount}" };
            case 6:
                profile._ProfilData.UpdateUserAttribs("displayname", $"Opener{amount}", syncForcibly: true);
                return sums with { Name = $"Opener{amount}" };
            case 7:
                // Many a reward is asked for again and again.
                return Player.PayOnce($"match-{amount}", static () =>
                {
                    Player.AddGrindCurrency(10);
                    Player.AddXp(1);
                    PlayerPrefsPlus.SetInt("rewards", PlayerPrefsPlus.GetInt("rewards") + 1);
                }) ? sums with { Coins = sums.Coins + 10, Xp = sums.Xp + 1, Marks = sums.Marks + 1, Rewards = sums.Rewards + 1 } : sums;
            case 8:
                // Numbered by the length of the list, so no two tags since the last start are the
                // same.
                refreshes.Add($"refresh {refreshes.Count}");
                profile._UserWallet.Sync(refreshes[^1]);
                return sums;
            default:
                profile._ProfilData.RefreshProfile();
                return sums;
        }
    }

    /// <summary>Of the forty coins that he wins the copy knows nothing; two more come after it.</summary>
    private void PlayOnAndPutOlderCopyBack()
    {
        // The server is down both while its file is read and while it is replaced, but the game
        // runs on and only notices afterwards.
        server.Stop();
        var copy = File.ReadAllBytes(server.DatabasePath);
        server.Start();
        server.Play().AddGrindCurrency(40);
        World.Current.Tick(3);
        server.Stop();
        File.WriteAllBytes(server.DatabasePath, copy);
        server.Start();

        Player.AddGrindCurrency(2);
        // Twelve seconds of game time, for the game to find out what has become of the server and
        // settle it.
        World.Current.Tick(12 * World.TicksPerSecond);
    }

    // The sign-in takes the bad way too.
    private void StartAgain()
    {
        // A sign-in may be lost on the way, and the game then starts offline; it is started again
        // until one gets through.
        while (server.Play().isGameOffline)
            World.Current.Tick();
    }

    /// <summary>
    /// A record, so that one comparison covers every field and a failure prints them all.
    /// </summary>
    private sealed record Sums(int Coins, int Tickets, int Xp, string State, string Name, int Marks, int Rewards)
    {
        /// <summary>
        /// Marks are counted by asking for each possible match; 1 to 200 covers every amount drawn.
        /// The rewards are counted in the preferences, apart from the profile, and must keep step
        /// with the marks.
        /// </summary>
        public static Sums OfPlayer() => new(
            Player.GetCurrGrindCurrencyCnt(),
            Player.GetInventoryItemCount(Ticket),
            Player.GetCurrUserXP(),
            Player.mUserProfile!._UserData.GetData("season"),
            Player.GetUserName(),
            Enumerable.Range(1, 200).Count(static match => Player.IsPaid($"match-{match}")),
            PlayerPrefsPlus.GetInt("rewards"));
    }
}
