/*
 * Takes the game from its start scene to the home screen, or to the dialog that stops it, under
 * good and bad conditions: no server, a locked or damaged database, maintenance, a ban, a clock
 * that jumps, an account used on two machines. Most tests prepare the server or its files, call
 * Start, and read the player, the active scene and the texts on screen. Start makes a new world
 * over the same folder, so preferences and the database are what one start hands to the next. Time
 * passes only as the world is ticked, except where a test moves a clock.
 */
using System.Text;
using Framework;
using Framework.Stores;
using Game.App.Scenes;
using Game.App.Screens;
using Game.App.Timers;
using Game.Backend;
using Game.Data;
using Game.Data.Stores;
using Game.Home;
using Game.Launch;
using Game.Pvp;
using Game.Services;
using Microsoft.Data.Sqlite;

namespace Game.Tests.Account;

/// <summary>The start of the game, on good days and on bad ones.</summary>
public sealed class SignInTests : IDisposable
{
    private readonly OwnServer server = new();

    private static ProfileManager Player => ProfileManager.Instance;

    private static UiDialog? Dialog => World.Current.Scenes.FindFirst<UiDialog>();

    private static bool IsAtHome => World.Current.Scenes.FindFirst<UiHome>() != null;

    public void Dispose() => server.Dispose();

    [Fact]
    public void A_newcomer_is_a_guest_with_his_first_coins_and_the_same_one_next_time()
    {
        Start();
        Assert.True(IsAtHome && Player.IsInitizlized());
        Assert.Equal((500, 20, 10, 0), (Player.GetCurrGrindCurrencyCnt(), Player.GetCurrPremiumCurrencyCnt(), Player.GetCurrPlayoffTokenCnt(), Player.GetTournamentTickets()));
        var items = StaticGameData.Instance.pGlobalDataInstance;
        // The three kinds of ticket are given three apiece.
        Assert.All([items._StoreItemIdForEventTicket, items._StoreItemIdForLeagueTicket, items._StoreItemIdForFriendsTicket], ticket => Assert.Equal(3, Player.GetInventoryItemCount(ticket)));

        var first = GWHelper.Instance.nimboPlayerID;
        // Without the stored id the game has to find the account again by what else the machine
        // keeps. A new registration would give another id.
        Preferences.Store.Delete(GWUser.KEY_NIMBO_ID);
        Start();
        Assert.Equal(first, GWHelper.Instance.nimboPlayerID);
    }

    [Fact]
    public void The_tutorials_reward_comes_once()
    {
        server.Play().SetLegendaryFtueCompleted();
        Start();
        Start();
        // The first 20 premium and a reward of 10. Paid at both starts it would be 40.
        Assert.Equal((true, 30, 25, 100), (IsAtHome, Player.GetCurrPremiumCurrencyCnt(), Player.GetCurrUserXP(), Player.GetCurrUserRP()));
    }

    [Fact]
    public void Without_a_server_he_is_told_and_goes_home_offline()
    {
        server.Stop();
        Start(seconds: 2);
        Assert.True(IsAtHome && Player is { isGameOffline: true, isServerErrorOffline: false });
        Assert.Contains("offline", World.Current.Scenes.FindFirst<Toast>()!._Text.Text);
        // Offline even a payment of 0 is refused, and PayOnce returns false without running its
        // action, which would fail the test.
        Assert.False(Player.ConsumeGrindCurrency(0) || Player.PayOnce("cup", static () => Assert.Fail()) || InternetReachabilityVerifier.IsVerified);
    }

    /// <summary>
    /// The kind of error picks the advice, and the words of the exception itself are shown beside
    /// it.
    /// </summary>
    [Theory]
    [InlineData(HttpRequestError.ConnectionError, "Nobody answers at https://cricket.example.org/")]
    [InlineData(HttpRequestError.SecureConnectionError, "has to trust the server's certificate")]
    [InlineData(HttpRequestError.ResponseEnded, "joined with https://")]
    public void Who_cannot_join_a_server_is_told_why_before_anything_else(HttpRequestError error, string words)
    {
        server.Transport = _ => throw new HttpRequestException(error, "The umpire shakes his head.");
        server.CreateWorld();
        // Only marks the link as one to a joined server. The client stays the same, so the
        // requests still end in the transport above.
        ServerLink.Current = ServerLink.Current! with { Joined = new("https://cricket.example.org") };
        GameScenes.Open("start");
        World.Current.Tick(3 * World.TicksPerSecond);
        Assert.True(Visitor.Reads(words) && Visitor.Reads("The umpire shakes his head."));
        // The start waits in its own scene until the dialog is answered.
        Assert.Equal(SceneNames.Startup, World.Current.Scenes.FindFirst<LoadHome>()!.Object.Scene.Name);

        // He goes on offline, and as the tutorial isn't done yet the way leads into a match and
        // not home.
        Dialog!.ButtonClick(UiDialog.BTN_YES);
        World.Current.Tick(5 * World.TicksPerSecond);
        Assert.Equal(SceneNames.Match, World.Current.Scenes.Active.Name);

        // The end of the tutorial takes the same way home, and he has been told.
        Player.SetLegendaryFtueCompleted();
        new SceneObject("Tutorial's end").AddComponent(new LoadHome { IsAfterTutorial = true });
        World.Current.Tick(5 * World.TicksPerSecond);
        Assert.True(IsAtHome && !Visitor.Reads(words));
    }

    [Fact]
    public void A_server_that_never_answers_holds_up_no_tick_and_is_given_up()
    {
        // A task that nobody completes: neither an answer nor an error ever comes.
        server.Transport = static _ => new TaskCompletionSource<HttpResponseMessage>().Task;
        // With isAwaited false the ticks run on without the reply.
        server.CreateWorld(isAwaited: false);
        GameScenes.Open("start");
        Player.SetLegendaryFtueCompleted();
        // The sign-in is still open after 19 seconds and given up by 21.
        World.Current.Tick(19 * World.TicksPerSecond);
        Assert.False(Player.mIsInitUserProfileResult);
        World.Current.Tick(2 * World.TicksPerSecond);
        Assert.True(Player.isServerErrorOffline);
    }

    [Fact]
    public void With_a_locked_database_he_is_told_plays_offline_and_has_lost_nothing_next_time()
    {
        server.Play().AddGrindCurrency(1);
        // Lets the added coin reach the server before the database is locked.
        World.Current.Tick(3);
        // Without pooling the file is really closed at the end of the block. A pooled connection
        // would keep it open.
        using (var other = new SqliteConnection($"Data Source={server.DatabasePath};Pooling=false"))
        {
            other.Open();
            // Takes the write lock at once and is rolled back when disposed, so the server can't
            // write in between and finds its data unchanged afterwards.
            using var transaction = other.BeginTransaction();
            Start(seconds: 2);
            Assert.True(Player.isServerErrorOffline && !IsAtHome && Visitor.Reads("Nothing can be saved"));
            Dialog!.ButtonClick(UiDialog.BTN_YES);
        }
        World.Current.Tick(2 * World.TicksPerSecond);
        Assert.True(IsAtHome && Visitor.Reads("Make room, then press Retry"));
        // 500 + 1: the coin earned before the lock is still on the server.
        Assert.Equal(501, server.Play().GetCurrGrindCurrencyCnt());
    }

    [Theory]
    [InlineData("../server.db", "cut")]
    [InlineData("../server.db", "emptied")]
    [InlineData("../server.db", "rubbish")]
    [InlineData("preferences", "emptied")]
    [InlineData("preferences", "one bit of the secret")]
    public void A_damaged_file_costs_nobody_his_account_and_he_is_told_where_it_lies(string file, string damage)
    {
        Start();
        Player.AddGrindCurrency(1);
        World.Current.Tick(3);
        // Game and server are both ended before the file is touched, so neither can write over the
        // damage.
        Startup.End(World.Current);
        server.Stop();
        var path = DataFolder.PathOf(file);
        // A leftover log beside the database could bring back pages that the test is about to
        // destroy.
        Assert.False(File.Exists(path + "-wal"));
        var content = File.ReadAllBytes(path);
        // One changed bit keeps the length and the form of the file, so only its content gives it
        // away. "cut" keeps the first half, "emptied" nothing, and "rubbish" the length with a 'b'
        // for each byte.
        if (damage == "one bit of the secret")
            content[content.AsSpan().IndexOf(Encoding.ASCII.GetBytes(Credentials.DeviceSecret))] ^= 1;
        else
            content = damage switch { "cut" => content[..(content.Length / 2)], "emptied" => [], _ => [.. content.Select(static _ => (byte)'b')] };
        File.WriteAllBytes(path, content);

        server.Start();
        server.CreateWorld();
        GameScenes.Open("start");
        World.Current.Tick(4 * World.TicksPerSecond);
        // The second line of the dialog is the path where the damaged file was put.
        var kept = Dialog!._TextBody!.Text.Split('\n')[1];
        // It is kept byte for byte, not repaired or shortened.
        Assert.Equal(content, File.ReadAllBytes(kept));
        Dialog!.ButtonClick(UiDialog.BTN_OK);
        World.Current.Tick(2 * World.TicksPerSecond);
        // 501 and not 500: the last coin came back too, so this is the old account and not a new
        // one.
        Assert.Equal((true, 501), (IsAtHome, Player.GetCurrGrindCurrencyCnt()));
    }

    [Fact]
    public void An_older_game_leaves_the_account_of_a_newer_one_alone_and_says_so()
    {
        server.Play();
        server.Stop();
        // A number beyond those this server knows marks the database as a newer version's. The
        // server is stopped while the file is changed.
        server.Rewrite("insert into migrations values ('wallets', 99)");
        server.Start();
        Start(seconds: 2);
        Assert.True(Visitor.Reads("You have played on with a newer version"));
        server.Stop();
        // A server that listens for others refuses to start on such a database, while the one
        // inside the game starts and lets the player be told.
        var refused = Assert.Throws<IOException>(() => Server.GameServer.Listen(new(server.DatabasePath, ContentFolder.Root) { Complain = static _ => { } }, "http://127.0.0.1:0"));
        Assert.Contains("newer version", refused.Message);

        server.Rewrite("delete from migrations where number = 99");
        server.Start();
        // With the mark gone the account opens as it was, so the older game wrote nothing into it.
        Assert.Equal(500, server.Play().GetCurrGrindCurrencyCnt());
    }

    [Fact]
    public void An_update_opens_the_players_of_the_version_before_also_who_is_in_the_middle_of_a_match()
    {
        // Registered first so that the rows below belong to a player who exists.
        var id = server.Register("batsman").Id;
        server.Stop();
        // Taking away the record of step 4 makes the next start run it again for both modules,
        // this time over rows of somebody who is in a tournament, a season and three matches.
        server.Rewrite($"""
            insert into entrants (player, tournament, ends, energy) values ('{id}', 'week', 1, 1);
            insert into season_players (player, season, tier, round, ends, has_played) values ('{id}', 'season', 1, 1, 1, 1);
            insert into begun_matches (player, boards, begun) values ('{id}', 'ES_', 1), ('{id}', 'PVP_', 1), ('{id}', 'HOF_', 1);
            delete from migrations where module in ('tournaments', 'seasons') and number = 4
            """);
        server.Start();
        Assert.Equal(500, server.Play().GetCurrGrindCurrencyCnt());
        // A step that failed on those rows would have left a complaint.
        Assert.Empty(server.Complaints);
    }

    [Fact]
    public void When_the_copy_is_damaged_too_both_are_kept_and_a_new_account_begins()
    {
        Start();
        server.Stop();
        // The database and its copy are filled with different letters, so that the kept files can
        // be told apart.
        File.WriteAllText(server.DatabasePath, new string('a', 8192));
        File.WriteAllText(server.DatabasePath + ".good", new string('b', 8192));
        server.Start();
        Start(seconds: 2);
        Assert.True(Player.IsInitizlized());
        Assert.Contains("new one", World.Current.Scenes.FindFirst<Toast>()!._Text.Text);
        // The database itself is set aside first, as number 1, and the copy after it.
        Assert.StartsWith("aaa", File.ReadAllText(server.DatabasePath + ".damaged-1"));
        Assert.StartsWith("bbb", File.ReadAllText(server.DatabasePath + ".damaged-2"));
    }

    [Fact]
    public void A_damaged_file_of_the_game_that_only_its_server_reads_is_named()
    {
        server.Stop();
        // Lies inside the server's own folder, so Dispose removes it with the rest.
        server.Content = Directory.CreateDirectory(server.FolderOf("content")).FullName;
        // These two stay as they are, so links will do.
        foreach (var part in (string[])["tables", "texts"])
            Directory.CreateSymbolicLink(Path.Combine(server.Content, part), ContentFolder.PathOf(part));
        // The files of this part are copied, because one of them gets damaged; written through a
        // link, the damage would reach the real content.
        var files = Directory.CreateDirectory(Path.Combine(server.Content, "server")).FullName;
        foreach (var path in Directory.GetFiles(ContentFolder.PathOf("server")))
            File.Copy(path, Path.Combine(files, Path.GetFileName(path)));
        // Breaks off inside a list, so it can't be read as JSON.
        File.WriteAllText(Path.Combine(files, "Calendar.json"), "{\"events\":[");

        // The content folder is read from the property at this call, so it had to be set while the
        // server was stopped.
        server.Start();
        Start();
        Assert.True(Visitor.Reads("server/Calendar.json"));
    }

    [Fact]
    public void Maintenance_waits_for_a_retry_that_gets_through()
    {
        Start();
        Switch(static () => ServerSwitches.SetMaintenance(true));
        // Thirty seconds in which the game must not get past the dialog by itself.
        Start(seconds: 30);
        // A retry during maintenance is refused again, and the sign-in stays without a result.
        Dialog!.ButtonClick(UiDialog.BTN_OK);
        World.Current.Tick(World.TicksPerSecond);
        Assert.False(Player.mIsInitUserProfileResult);

        Switch(static () => ServerSwitches.SetMaintenance(false));
        Dialog!.ButtonClick(UiDialog.BTN_OK);
        World.Current.Tick(3 * World.TicksPerSecond);
        Assert.True(IsAtHome && Player.IsInitizlized());
    }

    [Fact]
    public void A_restart_into_maintenance_waits_for_a_retry_as_well()
    {
        Start();
        Switch(static () => ServerSwitches.SetMaintenance(true));
        // Unlike Start this begins from within the running game, and it has to stop at the same
        // dialog.
        Startup.Restart();
        World.Current.Tick(5 * World.TicksPerSecond);
        Assert.True(Dialog is { IsAlive: true } && !IsAtHome);

        Switch(static () => ServerSwitches.SetMaintenance(false));
        Dialog!.ButtonClick(UiDialog.BTN_OK);
        World.Current.Tick(5 * World.TicksPerSecond);
        Assert.True(IsAtHome && Player.IsInitizlized());
    }

    [Fact]
    public void A_banned_player_can_write_to_the_host_or_leave()
    {
        Start();
        Switch(static () => ServerSwitches.SetBan(true));
        Start();
        Assert.True(Player.pIsUserBlock && !IsAtHome);
        // Copies a text with his id for the host and leaves the dialog open, so the other button
        // can still be pressed.
        Dialog!.ButtonClick(UiDialog.BTN_YES);
        Assert.Contains($"UID: {GWUser.GetNimboPlayerId()}", World.Current.Input.Clipboard.Text);
        Dialog!.ButtonClick(UiDialog.BTN_NO);
        Assert.True(World.Current.IsQuitting);
    }

    [Fact]
    public void The_host_reads_once_of_a_trouble_that_lasts_and_again_when_it_has_come_back()
    {
        var clock = new StandingClock { Now = DateTimeOffset.UtcNow };
        using var hosted = new OwnServer(clock);
        // Opens the database for use before the lock, so the trouble below starts with the first
        // question.
        hosted.Register("opener");
        using var other = new SqliteConnection($"Data Source={hosted.DatabasePath};Pooling=false");
        other.Open();
        using var transaction = other.BeginTransaction();
        // The first refusal brings a complaint, the second at the same moment none, and one ten
        // minutes later the second complaint. The asker gets 503 each time.
        foreach (var (minutes, complaints) in ((int, int)[])[(0, 1), (0, 1), (10, 2)])
        {
            clock.Now += TimeSpan.FromMinutes(minutes);
            Assert.Equal((503, complaints), (hosted.Ask("GET", "getTimestamp.php").Status, hosted.Complaints.Count));
        }
    }

    [Fact]
    public void A_disk_that_refuses_for_a_moment_is_no_news()
    {
        server.Play();
        World.Current.Tick(5);
        var file = Path.Combine(server.FolderOf("home"), "preferences");
        File.Delete(file);
        // A folder in the place of the file makes writing to it fail.
        Directory.CreateDirectory(file);
        PlayerPrefsPlus.SetInt("RUNS", 1);
        // After half a second of failing he hears nothing; after one and a half he does.
        World.Current.Tick(World.TicksPerSecond / 2);
        Assert.Null(World.Current.Scenes.FindFirst<Toast>());
        World.Current.Tick(World.TicksPerSecond);
        Assert.Contains("Nothing can be saved", World.Current.Scenes.FindFirst<Toast>()!._Text.Text);
    }

    [Fact]
    public void A_computer_that_wakes_up_has_the_energy_of_its_sleep_at_once()
    {
        var clock = new StandingClock { Now = DateTimeOffset.UtcNow };
        using var here = new OwnServer(clock);
        here.CreateWorld();
        // Set before the lasting objects are made, so that they begin on this clock.
        World.Current.RealTime = clock;
        LastingObjects.Create();
        Player.ConsumeEnergy(3);
        World.Current.Tick(World.TicksPerSecond);
        Assert.Equal(2, Player.GetCurrEnergyCnt());
        // The machine's clock jumps while the world gets only two ticks, as after a sleep.
        clock.Now += TimeSpan.FromHours(8);
        World.Current.Tick(2);
        // Asks for the server's time now, instead of waiting until the game does so by itself.
        GlobalTimer.Instance.UpdateProperties(error: false);
        // Eight hours fill the energy to its limit of 5 and no further.
        Assert.Equal(5, Player.GetCurrEnergyCnt());
    }

    [Fact]
    public void Energy_spent_while_the_clock_was_ahead_fills_up_again_once_it_is_right()
    {
        var clock = new StandingClock { Now = DateTimeOffset.UtcNow };
        using var here = new OwnServer(clock);
        // All 5 are spent at a time that turns out ten days ahead. Set back, the clock leaves him
        // at 0, and half a day later he has 5 again instead of waiting out the ten days.
        foreach (var (days, spent, left) in ((double, int, int)[])[(0, 5, 0), (-10, 0, 0), (0.5, 0, 5)])
        {
            clock.Now += TimeSpan.FromDays(days);
            here.CreateWorld().RealTime = clock;
            LastingObjects.Create();
            // Spending 0 succeeds even with nothing left.
            Assert.True(Player.ConsumeEnergy(spent));
            GlobalTimer.Instance.UpdateProperties(error: false);
            World.Current.Tick(3);
            Assert.Equal(left, Player.GetCurrEnergyCnt());
        }
    }

    [Fact]
    public void Energy_and_the_time_of_day_follow_the_servers_clock()
    {
        Start();
        Assert.True(Player.ConsumeEnergy(3));
        var before = (GlobalTimer.Instance.mRunningTime, GWTime.Instance.Now());
        Switch(static () => ServerSwitches.MoveClock(3700));
        GlobalTimer.Instance.UpdateProperties(error: false);
        // The lower bound allows for rounding, the upper one for a slow test run.
        Assert.InRange(GlobalTimer.Instance.mRunningTime - before.mRunningTime, 3699, 3730);
        Assert.InRange((GWTime.Instance.Now() - before.Item2).TotalSeconds, 3698, 3730);
        // 5 - 3 leaves 2, and 3700 seconds bring back two more.
        Assert.Equal(4, Player.GetCurrEnergyCnt());
    }

    [Fact]
    public void A_club_account_carries_the_profile_to_another_machine_and_a_second_account_gets_its_own()
    {
        server.Play().AddGrindCurrency(77);
        var first = Join(ClubAccount.Create, "First");
        // Ties the guest's profile to the club account. The wait after it matters: the profile has
        // to be stored under the account before the machine changes hands.
        Player.mUserProfile!._ProfilData.UpdateUserAttribs("fbid", first.UserId, syncForcibly: true);
        GWManager.instance.WaitForReplies();
        // The second account finds no profile and starts one with 500, not with the first one's
        // 577.
        PlayAs(Join(ClubAccount.Create, "Second"));
        Assert.Equal(500, Player.GetCurrGrindCurrencyCnt());

        // Another folder, which knows nothing of the machine at home. The account is found by
        // 'first' although it was created as 'First'.
        server.Play("away");
        PlayAs(Join(ClubAccount.SignIn, "first"));
        Assert.Equal((577, first.UserId), (Player.GetCurrGrindCurrencyCnt(), Player.GetLoggedInModeId()));

        // Deleted there, the account opens nothing here either, and the machine is left to its guest.
        GWManager.User!.DeleteUserProfile(static status => Assert.Equal(ResponseStatus.OK, status));
        GWManager.instance.WaitForReplies();
        PlayAs(first);
        // With the profile deleted the machine falls back to a guest with the first 500 coins, and
        // the stored account id is cleared.
        Assert.Equal((500, GWHelper.GuestMode, ""), (Player.GetCurrGrindCurrencyCnt(), GWManager.User!.mode, GWHelper.ClubAccountId));
        Assert.True(!ClubAccountWrapper.Instance.isLoggedIn && Visitor.Reads("signed out of your club account"));
    }

    [Fact]
    public void His_elevens_the_wait_for_a_free_one_energy_and_stamina_follow_the_player_to_another_machine()
    {
        server.Play();
        var account = Join(ClubAccount.Create, "First");
        Player.mUserProfile!._ProfilData.UpdateUserAttribs("fbid", account.UserId, syncForcibly: true);
        GWManager.instance.WaitForReplies();
        PlayAs(account);
        StagedPvp.JoinWithoutSide();
        int[] eleven = [.. Enumerable.Range(1, 11)];
        Player.SetEventModeUserTeam(eleven);
        PvpTeam.TakeReadyEleven(teamId: 1);
        Assert.True(Player.ConsumeEnergy(2) && Player.GetCrickterCardInfo(1)!.ConsumeStamina(1));
        // Read after the stamina was used, so it is the lowered value that has to turn up on the
        // other machine.
        var stamina = Player.GetCrickterCardInfo(1)!.pCurrentStamina;
        // What hasn't reached the server by now could not be found from the other machine.
        GWManager.instance.WaitForReplies();
        var season = PvpTeam.LineUp;
        Assert.True(PvpTeam.IsReady && !PvpHiring.IsFree);

        server.Play("away");
        PlayAs(Join(ClubAccount.SignIn, "first"));
        StagedPvp.JoinWithoutSide();

        // 5 - 2 energy, and the lowered stamina of card 1.
        Assert.Equal((3, stamina), (Player.GetCurrEnergyCnt(), Player.GetCrickterCardInfo(1)!.pCurrentStamina));
        Assert.Equal(eleven, Player.mUserData.pEventModeUserTeam);
        Assert.Equal(season, PvpTeam.LineUp);
        Assert.True(PvpTeam.IsReady && !PvpHiring.IsFree);
    }

    /// <summary>
    /// Returns once the replies are in, so the next line finds the server already changed.
    /// </summary>
    private static void Switch(Action ask)
    {
        ask();
        GWManager.instance.WaitForReplies();
    }

    /// <summary>
    /// Takes Create or SignIn, which are called alike. The callback has run by the time Switch
    /// returns, so the account is set; a refusal is thrown as an exception.
    /// </summary>
    private static ClubAccount Join(Action<string, string, Action<ClubAccount>, Action<GWException>> way, string name)
    {
        ClubAccount? account = null;
        Switch(() => way(name, "straight bat", done => account = done, static error => throw error));
        return account!;
    }

    private static void PlayAs(ClubAccount account)
    {
        // The account's id is stored and the player's own deleted, so the restart has to look the
        // profile up by the account.
        PlayerPrefsPlus.SetString(GWHelper.ClubAccountKey, account.UserId);
        Preferences.Store.Delete(GWUser.KEY_NIMBO_ID);
        // Without this the restart could lead into the tutorial, and the check for the home scene
        // would fail.
        ReturningPlayer.SkipLessons();
        Startup.Restart();
        World.Current.Tick(3 * World.TicksPerSecond);
        Assert.Equal(SceneNames.Home, World.Current.Scenes.Active.Name);
    }

    private void Start(int seconds = 4)
    {
        // Has to come before the new world, which opens the preferences from disk and would miss
        // what is still waiting to be written.
        Preferences.Store.Flush();
        server.CreateWorld();
        GameScenes.Open("start");
        // Asked after the scene is opened and before the first tick, while the way home or into
        // the tutorial is still undecided.
        if (!Player.IsLegendaryFtueCompleted())
            ReturningPlayer.SkipLessons();
        World.Current.Tick(seconds * World.TicksPerSecond);
    }
}
