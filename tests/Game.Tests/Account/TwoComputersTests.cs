/*
 * Starts the game against a server of its own and checks whose record survives when two machines
 * write to one account. Begin and BeginAtHome build a fresh world, which stands for a new start of
 * the game; Keep and Rename write through that game, while PlayElsewhere and Stranger write to the
 * server directly. Stopping the server or calling LoseWrites leaves writes unsent or unanswered,
 * and a later start shows what becomes of them. The clock and server.Transport are shared by all
 * steps of a test, so Transport must be null again before a write can be answered.
 */
using System.Text.Json.Nodes;
using Framework;
using Game.Backend;
using Game.Career;
using Game.Data;
using Game.Data.Stores;
using Game.Home;
using Game.Launch;
using static Game.Tests.Account.Visitor;

namespace Game.Tests.Account;

/// <summary>One player at two computers: this game, and another that has written to his account meanwhile.</summary>
public sealed class TwoComputersTests : IDisposable
{
    private const string Career = "KEY_SEASON";

    private readonly StandingClock clock = new() { Now = DateTimeOffset.UtcNow };
    private readonly OwnServer server;

    public TwoComputersTests() => server = new(clock);

    private static ProfileManager Player => ProfileManager.Instance;

    public void Dispose() => server.Dispose();

    /// <summary>
    /// In the first case "match 1" has reached the server before the other computer writes "match
    /// 5"; in the second this game has stored no such record yet, and its late writes arrive
    /// without it hearing so. Either way "match 5" has to stay.
    /// </summary>
    [Theory]
    [InlineData("match 1", false)]
    [InlineData(null, true)]
    public void What_a_game_left_open_has_kept_unsent_takes_the_place_of_no_newer_record_at_its_next_start(string? before, bool isOnlyTheAnswerLost)
    {
        Begin();
        if (before != null)
            Keep(before);
        PlayElsewhere("""{"KEY_SEASON": {"data": "match 5"}}""");
        server.Stop();
        Keep("match 2", "match 3");
        Keep("match 4");
        server.Start();

        LoseWrites(areDelivered: isOnlyTheAnswerLost);
        Begin();
        Keep("match 4, and what he has done since");
        server.Transport = null;
        if (isOnlyTheAnswerLost)
            Begin();
        Pass(6);
        Keep("match 4, and what he does before he is home");
        // The queue must be empty, not merely stuck: the late writes are given up, and IsOutdated
        // stays set until the next start.
        Assert.Equal(("match 5", 0, true), (Stored(), GWManager.User!.Writes.Pending.Count, GWManager.User.storage.IsOutdated));

        Begin();
        Assert.Equal("match 5", Player.mUserProfile!._UserData.GetData(Career));
        Keep("match 6");
        Assert.Equal(("match 6", false), (Stored(), GWManager.User!.storage.IsOutdated));
    }

    [Fact]
    public void What_he_has_made_of_it_and_kept_for_later_comes_too_late_too()
    {
        Begin();
        server.Stop();
        Keep("match 1");
        server.Start();
        PlayElsewhere("""{"KEY_SEASON": {"data": "match 5"}}""");
        LoseWrites(areDelivered: false);
        Begin();
        foreach (var record in (string[])["match 2", "match 3"])
        {
            Player.mUserProfile!._UserData.AddOrUpdateUserData(Career, record);
            Player.mUserProfile._UserData.CacheServerData();
        }
        Pass(0.1);
        server.Transport = null;
        Pass(6);

        Begin();
        Assert.Equal(("match 5", 0), (Stored(), GWManager.User!.Writes.Pending.Count));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void With_one_computer_every_record_counts_whatever_was_sent_late_or_never_answered(bool isKeptByAnOlderGame)
    {
        Begin();
        Keep("match 1");
        server.Stop();
        Keep("match 2");
        server.Start();
        // Has to happen before the next start, which reads the kept writes from the preferences.
        if (isKeptByAnOlderGame)
            ForgetWhatItWasMadeFrom();

        // The server carries out each write but the game hears of none, so it can't know at the
        // next start which have arrived. They mustn't be taken for another computer's.
        LoseWrites(areDelivered: true);
        Begin();
        Keep("match 3");
        Keep("match 4", "match 5");
        Begin();
        Keep("match 6");
        server.Transport = null;

        Begin();
        Assert.Equal(("match 6", false), (Stored(), GWManager.User!.storage.IsOutdated));
        Keep("match 7");
        Assert.Equal(("match 7", false), (Stored(), GWManager.User.storage.IsOutdated));
    }

    [Theory]
    [InlineData(true, -5, 0)]
    [InlineData(false, -5, 0)]
    [InlineData(false, 0, 5)]
    public void With_one_computer_the_newest_counts_whatever_its_clock_says(bool isItsOwnServer, int hoursAhead, int hoursAheadAtNextStart)
    {
        // With its own server the two are one object and jump together; otherwise only the game's
        // clock goes wrong.
        var here = isItsOwnServer ? clock : new StandingClock { Now = clock.Now };
        Begin(here);
        Rename("Opener1");
        Keep("match 1");
        here.Now += TimeSpan.FromHours(hoursAhead);
        Begin(here);
        LoseWrites(areDelivered: false);
        Rename("Opener2");
        Keep("match 2");
        server.Transport = null;
        // Relative to the first jump: 0 - (-5) moves five hours forward and undoes it, while 5 - 0
        // puts a clock that was right five hours ahead.
        here.Now += TimeSpan.FromHours(hoursAheadAtNextStart - hoursAhead);

        Begin(here);
        Assert.Equal(("match 2", "Opener2"), (Stored(), (string?)server.Profile()["displayname"]));
    }

    [Fact]
    public void With_one_computer_the_newest_counts_also_if_the_server_was_slow_to_tell_its_time()
    {
        Begin();
        LoseWrites(areDelivered: false);
        Keep("match 1");
        server.Transport = async request =>
        {
            // The question for the time fails, and the clock jumps 15 seconds after the profile
            // was delivered, so the game gets the reply later than the server gave it.
            var path = request.RequestUri!.AbsolutePath;
            var reply = path.EndsWith("currentTime", StringComparison.Ordinal) ? null : await server.Deliver(request).ConfigureAwait(false);
            if (path.EndsWith("profile/with-storage", StringComparison.Ordinal))
                clock.Now += TimeSpan.FromSeconds(15);
            return reply ?? throw new HttpRequestException("The line is dead.");
        };
        server.CreateWorld().RealTime = clock;
        LastingObjects.Create();
        Pass(0.1);
        Assert.Equal("match 1", Stored());
        LoseWrites(areDelivered: false);
        Keep("match 2");
        server.Transport = null;

        Begin();
        Assert.Equal("match 2", Stored());
    }

    [Theory]
    [InlineData(5, false)]
    [InlineData(-5, true)]
    public void A_name_from_a_computer_whose_clock_was_wrong_takes_the_place_of_no_newer_one(int hoursAhead, bool isPutRightWhileHePlays)
    {
        var here = new StandingClock { Now = clock.Now.AddHours(hoursAhead) };
        Begin(here);
        // Either five hours ahead and still wrong when he renames, or five behind and put right
        // after the start but before the new name.
        if (isPutRightWhileHePlays)
            PutRight();
        LoseWrites(areDelivered: false);
        Rename("Opener1");
        server.Transport = null;
        clock.Now += TimeSpan.FromMinutes(1);
        Assert.Equal(200, Stranger.WhoPlays(server).Ask("PUT", "profile/update", """{"displayname": "Opener2"}""").Status);
        clock.Now += TimeSpan.FromMinutes(1);

        PutRight();
        Begin(here);
        Assert.Equal("Opener2", (string?)server.Profile()["displayname"]);

        void PutRight()
        {
            here.Now = clock.Now;
            Pass(0.1);
        }
    }

    [Fact]
    public void A_win_of_the_story_counts_though_he_never_heard_that_he_had_won_more_elsewhere()
    {
        Begin();
        StagedStory.Win(1);
        Pass(0.1);
        PlayElsewhere("""{"KEY_LEGENDARY_DATA": {"data": "{\"pLegendaryModeProgressionDataWin\":[1,1]}"}}""");
        LoseWrites(areDelivered: true);
        Player.UpdateLegendaryModeWinString(3);
        Player.SaveLegendaryProgressionData(true);
        Pass(0.1);
        server.Transport = null;

        Begin();
        StagedStory.Win(0);
        // Marks 0 and 1 come from the other computer and 3 from this one; the late record must not
        // have wiped out either.
        Assert.Equal([1, 1, 0, 1, 0], Player.pUserData.pLegendaryModeProgressionDataWin[..5]);
    }

    [Fact]
    public void Packs_that_he_buys_at_either_stay_his_with_those_from_older_games()
    {
        Begin();
        Assert.Equal(200, Stranger.WhoPlays(server).Ask("PUT", "profile/update", """{"packs": "[11]"}""").Status);
        Pass(0.1);
        Directory.CreateDirectory(server.FolderOf("laptop"));
        foreach (var file in Directory.GetFiles(server.FolderOf("home")))
            File.Copy(file, Path.Combine(server.FolderOf("laptop"), Path.GetFileName(file)));

        Begin();
        // Pack 12 is bought without a server and waits at home while the laptop buys 13, so
        // neither list holds both until the later starts.
        server.Stop();
        Buy(12);
        server.Start();
        Begin("laptop");
        Buy(13);
        Begin();
        Begin("laptop");
        Assert.Equal([11, 12, 13], Player.mUserProfile!._ProfilData.UserOwnPackList().Order());
        Assert.Contains("13", (string?)server.Profile()["packs"]);

        static void Buy(int pack)
        {
            Player.SavePackInProfile(pack);
            World.Current.Tick(3);
        }
    }

    [Fact]
    public void What_he_won_and_collected_of_the_story_elsewhere_stays_when_a_countdown_ends_here_before_he_opens_it()
    {
        BeginAtHome();
        StagedStory.Win(3);
        Assert.True(Player.UpdateTimerLegendaryModeSetReward(0));
        Pass(2);
        PlayElsewhere("""{"KEY_LEGENDARY_DATA": {"data": "{\"pLegendaryModeProgressionDataWin\":[1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1],\"pLegendaryModeSetReward\":[3]}"}}""");
        Assert.Equal(200, Stranger.WhoPlays(server).Ask("PUT", "writes", """{"writes":[{"kind":"paid","target":"","body":{"mark":"legend-set-0"}}]}""").Status);

        clock.Now += TimeSpan.FromHours(1);
        BeginAtHome();
        Player.ConsumeEnergy(5);
        // Ready is what this game makes of its own countdown; the reward was already claimed
        // elsewhere, so nothing may be handed out for it.
        Until(static () => Player.GetSetRewardState(0) == SetRewardState.Ready);
        Pass(2);
        Assert.Equal((false, null), (StoryRewards.Instance.AreWaiting, StoryRewards.Instance.FindEnergy()));
        BeginAtHome();
        StagedStory.Win(0);
        // Sixteen marks of 1 were written elsewhere, so a sum of 16 means that none was lost.
        Assert.Equal((16, SetRewardState.Claimed), (Player.pUserData.pLegendaryModeProgressionDataWin.Sum(static mark => mark), Player.GetSetRewardState(0)));
    }

    [Fact]
    public void It_begins_anew_once_for_all_that_came_too_late()
    {
        BeginAtHome();
        Player.ConsumeEnergy(1);
        Pass(0.1);
        PlayElsewhere("""{"TIMER_KEY_ENERGY": {"data": "2 0"}}""");
        LoseWrites(areDelivered: false);
        BeginAtHome();
        var restarts = 0;
        UiHome.OnRestartAsked.Add(() => restarts++);
        Player.ConsumeEnergy(1);
        Pass(1);

        server.Transport = null;
        Until(() => restarts > 0);
        AwaitHome();
        // Long enough for a second restart to show, as two late writes could each ask for one.
        Pass(10);
        Assert.Equal((2, 1), (Player.GetCurrEnergyCnt(), restarts));
    }

    /// <summary>
    /// Records given in one call are all saved before the world ticks; separate calls leave three
    /// ticks between them. Needs a world with a profile, so Begin comes first.
    /// </summary>
    private static void Keep(params string[] records)
    {
        foreach (var record in records)
        {
            Player.mUserProfile!._UserData.AddOrUpdateUserData(Career, record);
            Player.mUserProfile._UserData.Save();
        }
        World.Current.Tick(3);
    }

    private string? Stored() => (string?)server.Profile()["storage"]!.AsArray().FirstOrDefault(static entry => (string?)entry!["key"] == Career)?["value"]!["data"];

    /// <summary>
    /// A minute passes on either side, so the record is plainly newer than what came before and
    /// older than what follows. Uses the current player's id and token, so a game must have begun.
    /// </summary>
    private void PlayElsewhere(string records)
    {
        clock.Now += TimeSpan.FromMinutes(1);
        Assert.Equal(200, Stranger.WhoPlays(server).Ask("POST", "storage/user-state/set-many", records).Status);
        clock.Now += TimeSpan.FromMinutes(1);
    }

    private static void Rename(string name)
    {
        Player.mUserProfile!._ProfilData.UpdateUserAttribs("displayname", name, syncForcibly: true);
        World.Current.Tick(3);
    }

    private void Begin(string machine = "home") => Begin(clock, machine);

    private void Begin(StandingClock here, string machine = "home")
    {
        // A set, so that one clock given twice moves one minute, not two.
        foreach (var each in new HashSet<StandingClock> { clock, here })
            each.Now += TimeSpan.FromMinutes(1);
        server.CreateWorld(machine).RealTime = here;
        LastingObjects.Create();
    }

    private void BeginAtHome()
    {
        server.CreateWorld().RealTime = clock;
        GameScenes.Open("own-home");
        ReturningPlayer.Arrive();
        AwaitHome();
    }

    /// <summary>
    /// Only requests with a write-number are lost; reading still works. With areDelivered the
    /// server acts on the write before the exception, otherwise it never sees it. Lasts until
    /// Transport is set again.
    /// </summary>
    private void LoseWrites(bool areDelivered) => server.Transport = async request =>
    {
        var isWrite = request.Headers.Contains("write-number");
        var reply = isWrite && !areDelivered ? null : await server.Deliver(request).ConfigureAwait(false);
        return isWrite ? throw new HttpRequestException("The line is dead.") : reply!;
    };

    /// <summary>
    /// Takes "since" and "made" out of the first kept write. FIRST holds its number: with 3 there
    /// the key ends in _3, and without an entry in _0. A write must be waiting, with the career
    /// record in its body.
    /// </summary>
    private static void ForgetWhatItWasMadeFrom()
    {
        var prefix = $"KEY_WRITES_{GWUser.GetNimboPlayerId()}_";
        var key = prefix + Preferences.Store.Get(prefix + "FIRST", 0);
        var writes = JsonNode.Parse(Preferences.Store.Get(key, ""))!;
        writes[0]!["body"]![Career]!.AsObject().Remove("since");
        writes[0]!.AsObject().Remove("made");
        Preferences.Store.Set(key, writes.ToJsonString());
        Preferences.Store.Flush();
    }
}
