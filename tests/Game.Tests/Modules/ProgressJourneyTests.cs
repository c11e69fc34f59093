/*
 * Plays rewards, quests, achievements, inventory, wallet, timers, profile search and config
 * through the client calls, against the server that TwoPlayers starts. A test lets a player in
 * with Play, subscribes to the Hub events whose answers it wants, and then makes its calls through
 * Succeed or Fail. Both wait for the replies, so the locals that the handlers fill are ready when
 * the next line reads them. Calls that reject their arguments throw at once and are checked with
 * Assert.Throws instead, since no reply is involved.
 */
using Game.Backend;
using Game.Backend.Groups;
using Game.Backend.Quests;
using static Game.Tests.Modules.TwoPlayers;
using Hub = Game.Backend.Events;

namespace Game.Tests.Modules;

/// <summary>What a player reaches, owns and sets by himself, at the real server.</summary>
public sealed class ProgressJourneyTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so each has its own server, which
    /// Dispose stops again.
    /// </summary>
    private readonly TwoPlayers players = new();

    public void Dispose() => players.Dispose();

    [Fact]
    public void A_reward_is_paid_once_also_when_its_reply_is_lost()
    {
        var anna = players.Play(Anna);
        var rewards = new List<int>();
        Hub.Rewards.OnRewardsFetched.Add((_, told, _) => rewards.Add(told.Count));
        // The same reward is asked for twice. The event is raised both times, first with one
        // reward and then with an empty list, so the second call is a success that pays nothing
        // and not an error.
        players.Succeed(() => GWManager.GetRewards(anna, "nets", "balls", "60"));
        players.Succeed(() => GWManager.GetRewards(anna, "nets", "balls", "60"));
        Assert.Equal([1, 0], rewards);
        Assert.Equal(550, anna.wallet.currencies["GRIND"]);

        var bob = players.Play(Bob);
        var carry = players.Server.Transport!;
        // The request is delivered first and the exception comes afterwards, so the server has
        // done its work while the client sees only a network failure. Throwing before the delivery
        // would test a lost request instead.
        players.Server.Transport = async request =>
        {
            await carry(request);
            throw new HttpRequestException("The reply is lost.");
        };
        players.Fail("E_NO_NETWORK", () => GWManager.GetRewards(bob, "nets", "balls", "60"));
        // Delivery has to be restored before the retry, or that would lose its reply as well.
        players.Server.Transport = carry;
        players.Succeed(() => GWManager.GetRewards(bob, "nets", "balls", "60"));
        // The reply to the first request never reached the client, so the balance is read afresh
        // from the server. It equals Anna's 550, who also asked twice, so the retry was not paid a
        // second time.
        players.Succeed(() => bob.wallet.Refresh(null));
        Assert.Equal(550, bob.wallet.currencies["GRIND"]);
    }

    [Fact]
    public void The_signature_covers_every_field_and_the_key()
    {
        players.Play(Anna);
        // Do is used and not Succeed, because only the text on the wire matters here and not what
        // the server makes of the activity.
        var sent = players.Do(() => GWManager.GetRewards(GWManager.User!, "nets", "balls", "1", new Dictionary<string, string> { ["a"] = "b" }));
        // Each field is cut at its first equals sign only, because the Base64 signature can end in
        // such signs: "signature=abc==" has to give "abc==" as its value.
        var fields = sent[sent.IndexOf("activity=", StringComparison.Ordinal)..].Split('&').Select(static field => field.Split('=', 2)).ToDictionary(static field => field[0], static field => field[1]);
        // The signed text has the fields in alphabetical order with the key in its place among
        // them, and an ampersand after each, also after the last. A changed order or a missing
        // final ampersand gives another digest.
        var message = $$"""activity=nets&extra_data={"a":"b"}&field=balls&nonce={{fields["nonce"]}}&secret_key={{GWManager.NimboAppSecretKey}}&value=1&""";
        // The nonce is part of the HMAC key as well as of the message, so the key differs from one
        // nonce to the next.
        var digest = System.Security.Cryptography.HMACSHA256.HashData(System.Text.Encoding.UTF8.GetBytes($"ravlo:{GWManager.NimboAppSecretKey}:{fields["nonce"]}"), System.Text.Encoding.UTF8.GetBytes(message));
        // What is sent is the Base64 of the digest's lower-case hex text, not of its raw bytes: 32
        // bytes become 64 hex characters, and those 88 characters of Base64.
        Assert.Equal((Convert.ToHexStringLower(digest), "sha256"), (System.Text.Encoding.ASCII.GetString(Convert.FromBase64String(fields["signature"])), fields["signature_algo"]));
    }

    [Fact]
    public void Quests_and_achievements_stand_as_the_player_left_them()
    {
        var anna = players.Play(Anna);
        (List<GWQuest> quests, List<GWUserQuestProgress> own) = ([], []);
        // The handlers replace the lists and do not add to them, so each holds the answer to the
        // latest fetch only.
        Hub.Quests.OnQuestsListRetrieved.Add((told, _) => quests = told);
        Hub.Quests.OnUserQuestsListRetrieved.Add((told, _) => own = told);
        players.Succeed(static () => GWManager.FetchAllQuests());
        Assert.Equal((3, 1, 1), (quests.Count, quests.Count(static quest => quest.repeatable), quests.Count(static quest => quest.deleted)));
        players.Succeed(() => anna.FetchQuests());
        var nets = own.Single(static progress => progress.quest!.repeatable);
        Assert.Equal(
            "status string 'done' not one of complete, active, in_progress, inactive", Assert.Throws<ArgumentException>(() => nets.UpdateStatus("done")).Message);
        // Progress is sent before the status, and the fetch below shows that completing the quest
        // raises its count to 1 and keeps the 42.5.
        players.Succeed(() => nets.UpdateProgress(new Dictionary<string, double> { ["balls"] = 42.5 }));
        players.Succeed(() => nets.UpdateStatus("complete"));
        players.Succeed(() => anna.FetchQuests("complete"));
        Assert.Equal(("complete", 42.5, 1), (own.Single().status, own[0].progress["balls"], own[0].completion_count));

        players.Succeed(() => anna.profile_scores.UpdateScores([new("LEVEL", "5")], null, null));
        var steps = new List<string>();
        Hub.Achievements.OnAllAchievementsRetrieved.Add((told, _) => steps.AddRange(told.Select(static each => $"{each.name} {each.goals.Count}")));
        // For LEVEL 5, "2 67 10" reads: two of three goals reached, 66.7 percent rounded to 67,
        // and the next goal asks for 10. "0 0 1000" is the achievement with one goal, not reached
        // yet.
        Hub.Achievements.OnUserAchievementsRetrieved.Add((told, _) => steps.AddRange(told.Select(static each => $"{each.completed_goals.Count} {each.completion_percentage:0} {each.next_goal?.requirement.value}")));
        players.Succeed(static () => GWManager.FetchAllAchievements());
        players.Succeed(() => anna.FetchAchievements());
        Assert.Equal(["Rising 3", "Seasoned 1", "2 67 10", "0 0 1000"], steps);
    }

    [Fact]
    public void Items_and_coins_change_through_the_queue_and_the_catalogue_tells_what_there_is()
    {
        var anna = players.Play(Anna);
        var told = new List<string>();
        Hub.Inventory.OnUserInventoryItemAcquired.Add((_, item, tag) => told.Add($"{tag} {item.Units}"));
        Hub.Inventory.OnUserInventoryItemReleased.Add((_, item, tag) => told.Add($"{tag} {item.Units}"));
        Hub.Inventory.OnUserInventoryItemTransferred.Add((item, kind, _, tag) => told.Add($"{tag} {item.Units} {kind}"));
        Hub.Inventory.OnUserInventoryClearSuccess.Add((inventory, _, ids, _) => told.Add($"cleared {ids}"));
        Hub.Wallet.OnWalletDebitSuccess.Add((wallet, tag) => told.Add($"{tag} {wallet.currencies["GRIND"]}"));
        // Inventory calls take the server's Item_id, while PendingChange takes the game's own
        // number, 5006, which the item carries as an attribute.
        var ticket = anna.inventory.items.Values.Single(static item => item.Attribs["game_id"] == "5006").Item_id;
        var held = anna.inventory.items[ticket].Units;

        // Called directly and not through Succeed, so that the change can be seen as pending
        // before WaitForReplies settles it.
        anna.inventory.AcquireItem(ticket, 3, "got");
        Assert.Equal(3, anna.inventory.PendingChange(5006));
        GWManager.instance.WaitForReplies();
        var clan = NewClan(anna);
        players.Succeed(() => anna.inventory.ReleaseItem(ticket, 1, "gave up"));
        players.Succeed(() => anna.inventory.TransferItem("clan", clan.IdToString(), ticket, 1, "shared"));
        players.Succeed(() => anna.wallet.Debit([new("GRIND", 20)], "paid"));
        players.Fail("ERR_NOT_ENOUGH", () => anna.wallet.Debit([new("GRIND", 1000)], "broke"));
        Assert.Throws<ArgumentException>(() => anna.inventory.ClearInventory(["nothing"], null));
        players.Succeed(() => anna.inventory.ClearInventory([ticket], null));
        players.Succeed(() => anna.inventory.Refresh(null));
        Assert.False(anna.inventory.items.ContainsKey(ticket));
        // The units run from what was held at the start: 3 got, 1 released and 1 shared leave held
        // + 2 and then held + 1. The wallet stood at 500 before the 20 were paid. The refused
        // debit adds no entry, as only successes are noted.
        Assert.Equal([$"got {held + 3}", $"gave up {held + 2}", $"shared {held + 1} clan", "paid 480", $"cleared [\"{ticket}\"]"], told);

        // The unit given to the clan is still there after Anna has cleared her own inventory.
        var shared = new GWGroupInventory(clan);
        players.Succeed(() => shared.Refresh(anna));
        Assert.Equal(1, shared.items[ticket].Units);
        (GWInventory all, int some, string one) = (new(), 0, "");
        Hub.Inventory.OnGlobalItemsRetrieved.Add((items, _) => some = items.Count);
        Hub.Inventory.OnGlobalItemDetailsRetrieved.Add((item, _) => one = item.Attribs["game_id"]);
        players.Succeed(() => all.Refresh());
        players.Succeed(() => GWInventory.FetchMultipleItems([ticket, all.Items[0].Item_id], null));
        players.Succeed(() => GWInventory.FetchGlobalItemDetails(ticket, null));
        Assert.Equal((true, 2, "5006"), (all.Items.Count > 100, some, one));
    }

    [Fact]
    public void A_timer_goes_off_with_the_news_and_a_search_finds_a_new_player()
    {
        var anna = players.Play(Anna);
        Game.Backend.Timer? timer = null;
        var news = new List<GWMsgType>();
        Hub.Timer.OnTimerAddSuccess.Add((made, _) => timer = made);
        Hub.Notifications.OnNotificationMsgsReceived.Add((messages, _) => news.AddRange(messages.Select(static message => message.type)));
        players.Succeed(() => Game.Backend.Timer.AddTimer(anna, 60));
        // The handler keeps the timer made last, so this second one is what gets cancelled below.
        players.Succeed(() => Game.Backend.Timer.AddTimer(anna, 60, type: 2));
        players.Succeed(static () => GWManager.PollNotifications(onetime: true, null));
        // One second more than the 60 makes both timers run out. The poll before this must bring
        // nothing, since the final list has room for two completions and one cancellation only.
        players.Succeed(static () => ServerSwitches.MoveClock(61));
        players.Succeed(static () => GWManager.PollNotifications(onetime: true, null));
        players.Succeed(() => timer!.Cancel());
        players.Fail("ERR_NOT_FOUND", () => timer!.Cancel());
        players.Succeed(static () => GWManager.PollNotifications(onetime: true, null));
        Assert.Equal([GWMsgType.MSG_TYPE_TIMER_COMPLETED, GWMsgType.MSG_TYPE_TIMER_COMPLETED, GWMsgType.MSG_TYPE_TIMER_CANCELLED], news);

        GWUser? made = null;
        var found = new List<GWUser>();
        Hub.UserProfile.OnProfileCreated.Add((user, _) => made = user);
        Hub.UserProfile.OnProfileSearchCompleted.Add((users, _) => found = users);
        players.Succeed(static () => GWUser.CreateGuestWithRandomID(new Dictionary<string, string> { ["displayname"] = "Nightwatch", ["country"] = "NZ" }, null));
        // The value carries the operator: "~=WATCH" finds "Nightwatch", so it matches inside the
        // name whatever the case, and "<=3" compares the level.
        players.Succeed(static () => GWManager.SearchProfiles(new Dictionary<string, string> { ["displayname"] = "~=WATCH", ["country"] = "NZ", ["level"] = "<=3" }));
        Assert.True(found.Single().Equals(made));
        // Creating a guest does not change who is logged in.
        Assert.Same(anna, GWManager.User);
        players.Fail("ERR_BAD_REQUEST", static () => GWManager.SearchProfiles(new Dictionary<string, string> { ["id' or '1"] = "1" }));
    }

    [Fact]
    public void What_the_server_is_tuned_by_can_be_read_whole_and_by_key()
    {
        players.Play(Anna);
        var counts = new List<int>();
        Hub.AppConfig.OnAppConfigFetched.Add((config, _) => counts.Add(config.entries.Count));
        players.Succeed(static () => GWManager.FetchAppConfig());
        players.Succeed(static () => GWManager.FetchAppConfig("KEY_QMT_REVIVE_GEMS", null));
        // The whole config has more than one entry, and asking by key brings that one alone.
        Assert.True(counts is [> 1, 1]);
        Assert.Equal("config key cannot be empty", Assert.Throws<ArgumentException>(static () => GWManager.FetchAppConfig("", null)).Message);
    }

    private GWClan NewClan(GWUser owner)
    {
        GWClan? clan = null;
        // Succeed waits for the reply, so the handler has set the clan before it is returned.
        Hub.Groups.Clan.OnClanCreated.Add((_, made, _) => clan = made);
        players.Succeed(() => GWClan.Create(owner, new Dictionary<string, object?> { ["name"] = "Tailenders" }));
        return clan!;
    }
}
