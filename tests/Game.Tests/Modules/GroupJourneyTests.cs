/*
 * Checks group play in clans of both kinds and in factions: joining, offices, invitations, feeds,
 * shared wallets and items, locks, and what survives a killed server. A clan or wallet object
 * stays in the test while Play changes who is acting, so the same call on the same object can be
 * allowed for one player and refused for the next. Found makes the clan a test begins with, and
 * Details refreshes that object in place before its counts are read. Handlers go onto the events
 * before the call whose answer they catch.
 */
using Game.Backend;
using Game.Backend.Groups;
using static Game.Tests.Modules.TwoPlayers;
using Hub = Game.Backend.Events.Groups;

namespace Game.Tests.Modules;

/// <summary>Two players and a clan, at the real server.</summary>
public sealed class GroupJourneyTests : IDisposable
{
    private static readonly Dictionary<string, string>[] BobAlone = [new() { ["mode"] = "guest", ["id"] = Bob }];

    private readonly TwoPlayers players = new();

    public void Dispose() => players.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_clan_of_either_kind_is_joined_led_and_handed_over(bool isSecond)
    {
        var anna = players.Play(Anna);
        var clan = Found(anna, isSecond, "approval");
        players.Succeed(() => clan.ListMembers());

        var bob = players.Play(Bob);
        string? request = null;
        Hub.Clan.OnClanJoined.Add((_, _, id, _) => request = id);
        Hub.ClanZ.OnClanZJoined.Add((_, _, id, _) => request = id);
        players.Succeed(() => clan.Join(bob));
        Assert.NotNull(request);
        players.Fail("ERR_NOT_YOURS", () => clan.ListMembers());

        anna = players.Play(Anna);
        // The list uses the GWClanZ request type because it has to take in the requests of both
        // kinds. The GWClan event alone fills failed, so it stays empty for the other kind.
        var (asking, failed) = (new List<GWClanZMembershipRequest>(), new List<GWClanMembershipRequest>());
        Hub.Clan.OnClanMembershipRequestsRetrieved.Add((_, requests, _) => asking.AddRange(requests));
        Hub.ClanZ.OnClanZMembershipRequestsRetrieved.Add((_, requests, _) => asking.AddRange(requests));
        Hub.Clan.OnClanMembershipsUpdated.Add((_, _, requests, _) => failed = requests);
        players.Succeed(() => clan.ListMembershipRequests(anna));
        Assert.True(Assert.Single(asking).user.Equals(new GWUser("guest", Bob)));
        players.Succeed(() => clan.UpdateMemberships(anna, accepted: asking));
        Assert.Empty(failed);
        // Answering a request a second time differs by kind: for GWClanZ the whole call fails,
        // while for GWClan it succeeds and hands the request back in failed with its flag set.
        if (isSecond)
            players.Fail("ERR_NOT_FOUND", () => clan.UpdateMemberships(anna, rejected: asking));
        else
            players.Succeed(() => clan.UpdateMemberships(anna, rejected: asking));
        Assert.Equal(isSecond ? [] : [(asking[0].request_id, asking[0].user, true)], failed.Select(static answer => (answer.request_id, answer.user, answer.failed)));

        players.Succeed(() => Details(clan));
        Assert.Equal((2, 1, true, "captain"), (clan.member_count, clan.admin_count, clan.owner!.Equals(anna), clan.member_role.name));
        Assert.Equal(isSecond ? ["0", "1"] : ["1", "0"], new[] { Total(isSecond: false), Total(isSecond: true) });

        var (admins, roles) = (new List<int>(), new List<string?>());
        Hub.Clan.OnClanAdminsUpdated.Add((_, _, now, _) => admins.Add(now.Count));
        Hub.ClanZ.OnClanZAdminsUpdated.Add((_, _, now, _) => admins.Add(now.Count));
        Hub.Clan.OnClanMemberListRetrieved.Add((_, members, _) => roles.AddRange(members.Values));
        Hub.ClanZ.OnClanZMemberListRetrieved.Add((_, members, _) => roles.AddRange(members.Values));
        players.Succeed(() => clan.AddAdmins(anna, BobAlone));
        players.Succeed(() => clan.RemoveAdmins(anna, BobAlone));
        // Bob is named by deviceid here, though his request came from a guest; the listing that
        // follows shows him as vice-captain, so both names must lead to one player.
        players.Succeed(() => clan.PromoteMember(new("deviceid", Bob), "vice-captain"));
        players.Succeed(() => clan.ListMembers());
        players.Succeed(() => clan.DemoteMember(new("guest", Bob), "member"));
        Assert.Equal([2, 1], admins);
        Assert.Equal(["captain", "vice-captain"], roles);

        // A captain cannot leave while holding the office. Ownership goes to Bob first, which
        // turns the role in this clan object into member, and then Anna may go.
        players.Fail("ERR_IS_CAPTAIN", () => clan.Leave(anna));
        players.Succeed(() => clan.TransferOwnership(new("guest", Bob)));
        Assert.Equal("member", clan.member_role.name);
        players.Succeed(() => clan.Leave(anna));
        bob = players.Play(Bob);
        Assert.Equal((isSecond, "captain"), (bob.groups.Single() is GWClanZ, ((GWClan)bob.groups.Single()).member_role.name));
        players.Succeed(() => clan.Delete(bob));
        players.Fail("ERR_NOT_FOUND", () => Details(clan));

        // Counts clans of the asked kind with at least two members and a name matching TAIL;
        // Tailenders matches although the case differs. The start value of -1 keeps a missing
        // event from passing as a count of 0.
        string Total(bool isSecond)
        {
            var total = -1L;
            Hub.Clan.OnClanSearchCompleted.Add((_, count, _) => total = count);
            Hub.ClanZ.OnClanZSearchCompleted.Add((_, count, _) => total = count);
            var queries = new Dictionary<string, string> { ["member_count"] = ">=2", ["name"] = "~=TAIL" };
            players.Succeed(() => (isSecond ? (Action)(() => GWClanZ.Search(queries)) : () => GWClan.Search(queries))());
            return $"{total}";
        }
    }

    [Fact]
    public void A_vice_captain_lets_others_in_but_gives_them_no_office()
    {
        var anna = players.Play(Anna);
        var clan = Found(anna, isSecond: false, "open");
        players.Succeed(() => clan.Join(players.Play(Bob)));
        players.Succeed(() => clan.AddAdmins(players.Play(Anna), BobAlone));
        // Bob could walk into the open clan; from here a join makes a request instead, so Carol
        // has to be let in by someone with an office.
        players.Succeed(() => clan.Update(GWManager.User!, new Dictionary<string, object?> { ["membership"] = "approval" }));
        players.Succeed(() => clan.Join(players.Play("carol")));

        var bob = players.Play(Bob);
        List<GWClanMembershipRequest> asking = [];
        Hub.Clan.OnClanMembershipRequestsRetrieved.Add((_, requests, _) => asking = requests);
        players.Succeed(() => clan.ListMembershipRequests(bob));
        // The same requests are tried twice. Giving an office with them is beyond Bob's rights,
        // and that refusal must leave them pending, because the next call lets them in without
        // one.
        players.Fail("ERR_NOT_YOURS", () => clan.UpdateMemberships(bob, "vice-captain", asking));
        players.Succeed(() => clan.UpdateMemberships(bob, accepted: asking));
        players.Succeed(() => Details(clan));
        Assert.Equal((3, 2), (clan.member_count, clan.admin_count));
    }

    [Fact]
    public void An_invited_player_follows_the_clan_and_misses_nothing_when_the_plug_is_pulled()
    {
        var anna = players.Play(Anna);
        var clan = Found(anna, isSecond: false, "invite");
        players.Succeed(() => clan.SendInvites(anna, BobAlone));
        players.Succeed(() => clan.PostActivity(anna, "century"));

        var bob = players.Play(Bob);
        players.Fail("ERR_NOT_YOURS", () => clan.Join(bob));
        GWGroupInvite? invite = null;
        var news = new List<GWNotificationMessage>();
        Game.Backend.Events.Notifications.OnNotificationMsgsReceived.Add((messages, _) => news = messages);
        players.Succeed(static () => GWManager.PollNotifications(onetime: true, null));
        // The raw message names the clan but must not carry its wallet, as Bob is not a member
        // yet.
        Assert.Equal((true, false), (news.Single().raw_msg.ToJsonString().Contains("Tailenders"), news.Single().raw_msg.ToJsonString().Contains("wallet")));
        Hub.Clan.OnClanInvitesRetrieved.Add((_, invites, _) => invite = invites.Single());
        players.Succeed(() => GWClan.ListClanInvites(bob));
        Assert.Equal(("Tailenders", "member"), (invite!.Value.group!.name, invite.Value.role));
        players.Succeed(() => clan.Join(bob, invite.Value.id.ToString()));

        var heard = new List<string?>();
        Hub.Clan.OnClanActivityFeedRetrieved.Add((_, activities, tag) => heard.AddRange(activities.Select(activity => $"{tag} {activity.activity_type}")));
        // The first poll brings the activity posted before Bob joined. While unplugged the poll
        // reports one failure and must keep running, since the message posted after reconnecting
        // has to arrive without a new start.
        ClanActivityManager.StartActivityPoll(clan, TAG: "poll");
        Account.Visitor.Pass(1);
        GWManager.instance.IsUnplugged = true;
        Account.Visitor.Pass(30);
        Assert.Equal("OnClanActivityFeedFailed", Assert.Single(players.Failures).Event);
        players.Failures.Clear();
        GWManager.instance.IsUnplugged = false;
        clan.PostMessage(bob, new Dictionary<string, object?> { ["text"] = "Well played" });
        Account.Visitor.Pass(60);
        // One poll at a time: a second start throws while the first is running, even with the same
        // clan and tag.
        Assert.Throws<InvalidOperationException>(() => ClanActivityManager.StartActivityPoll(clan, TAG: "poll"));
        ClanActivityManager.StopActivityPoll();
        clan.PostActivity(bob, "duck");
        Account.Visitor.Pass(60);
        // The two checks work together: Distinct must give these two entries in order, and the
        // count of 2 rules out repeats and the duck posted after the stop.
        Assert.Equal(["poll CENTURY", "poll MESSAGE"], heard.Distinct());
        Assert.Equal(2, heard.Count);

        var trail = new List<string>();
        Hub.Clan.OnClanTrailRetrieved.Add((events, _) => trail.AddRange(events.Select(static entry => entry.event_name)));
        players.Succeed(() => clan.FetchUserTrail(bob));
        Assert.Equal(["joined", "joined"], trail);
    }

    [Fact]
    public void Each_player_is_in_one_faction_and_its_feed_is_its_members_own()
    {
        var bob = players.Play(Bob);
        var all = new List<GWFaction>();
        Hub.Faction.OnFactionListRetrieved.Add((factions, _) => all = factions);
        players.Succeed(() => Manager.ListFactions());
        Assert.Equal(["Batters", "Bowlers", "Keepers"], all.Select(static faction => faction.name));
        players.Fail("ERR_NOT_YOURS", () => all[1].PostActivity(bob, "yorker"));
        players.Succeed(() => all[1].Join(bob));
        players.Fail("ERR_IN_GROUP", () => all[0].Join(bob));
        players.Succeed(() => Manager.GetFactionDetails(all[1]));
        Assert.Equal(1, all[1].member_count);

        var feed = new List<string?>();
        Hub.Faction.OnFactionActivityFeedRetrieved.Add((_, activities, _) => feed.AddRange(activities.Select(static activity => activity.activity_type)));
        players.Succeed(() => all[1].PostActivity(bob, "yorker"));
        players.Succeed(() => all[1].PostMessage(bob, new Dictionary<string, object?> { ["text"] = "Full and straight" }));
        players.Succeed(() => Manager.FetchFactionActivities(all[1]));
        // The feed comes newest first: the message was posted after the yorker.
        Assert.Equal(["MESSAGE", "YORKER"], feed);
        players.Succeed(() => all[1].Leave(bob));
    }

    [Fact]
    public void What_a_group_has_is_counted_by_the_server_locked_and_kept_from_strangers()
    {
        var anna = players.Play(Anna);
        var clan = Found(anna, isSecond: false, "open");
        var (wallet, items) = (clan.wallet!, new GWGroupInventory(clan));
        // 10 less 2.5 leaves 7.5, so a debit of 8 is refused and must change nothing. These values
        // are exact as floats, which lets the test compare them without a tolerance.
        players.Succeed(() => wallet.Credit(new Dictionary<string, float> { ["gold"] = 10 }));
        players.Succeed(() => wallet.Debit(new Dictionary<string, float> { ["gold"] = 2.5f }));
        players.Fail("ERR_NOT_ENOUGH", () => wallet.Debit(new Dictionary<string, float> { ["gold"] = 8 }));
        players.Succeed(() => wallet.Refresh());
        Assert.Equal(7.5f, wallet.get("gold"));

        players.Succeed(() => clan.scores.UpdateScores(anna, new Dictionary<string, string> { ["runs"] = "10" }));
        // The plus sign adds to the score: 10 and +5 give 15, where overwriting would leave 5.
        players.Succeed(() => clan.scores.UpdateScores(anna, new Dictionary<string, string> { ["runs"] = "+5" }));
        players.Succeed(() => clan.scores.Refresh(anna));
        Assert.Equal(15, clan.scores.scores["runs"]);

        var other = Found(anna, isSecond: true, "open");
        players.Succeed(() => items.CreditItem(anna, "bat", 3));
        // No number is given and one unit moves: 3 become 2, which is why the later debit of 3 is
        // refused.
        players.Succeed(() => items.TransferItem(anna, "clanz", other.IdToString(), "bat"));
        players.Succeed(() => items.items["bat"].UpdateState(clan, anna, new Dictionary<string, string> { ["wood"] = "willow" }, new Dictionary<string, long> { ["oil"] = 2 }));
        players.Fail("ERR_NOT_ENOUGH", () => items.DebitItem(anna, "bat", 3));
        players.Succeed(() => items.Refresh(anna));
        Assert.Equal((2, "willow", 2), (items.items["bat"].Units, items.items["bat"].Attribs["wood"], items.items["bat"].resources["oil"]));

        GWGroupState? state = null;
        List<string>? keys = null;
        Hub.Storage.OnGroupStateRetrieved.Add((_, _, told, _) => state = told);
        Hub.Storage.OnGroupStateKeysRetrieved.Add((_, _, told, _) => keys = told);
        players.Succeed(() => clan.UpdateGroupState(anna, new Dictionary<string, string> { ["motto"] = "Play straight", ["song"] = "Howzat" }));
        players.Succeed(() => clan.FetchGroupState(anna, keys: ["motto"]));
        players.Succeed(() => clan.ListGroupStateKeys());
        Assert.Equal(("Play straight", "motto song"), (state!.entries.Single().value, string.Join(' ', keys!)));

        var bob = players.Play(Bob);
        players.Fail("ERR_NOT_YOURS", () => wallet.Refresh());
        players.Fail("ERR_NOT_YOURS", () => clan.FetchGroupState());
        players.Fail("ERR_NOT_YOURS", () => wallet.Credit(new Dictionary<string, float> { ["gold"] = 1 }));
        players.Succeed(() => clan.Join(bob));
        players.Play(Anna);
        players.Succeed(() => clan.Lock(anna));
        bob = players.Play(Bob);
        // Bob is a member by now, so it is Anna's lock that stops him, and he cannot lift it
        // himself.
        players.Fail("ERR_LOCKED", () => items.CreditItem(bob, "bat"));
        players.Fail("ERR_LOCKED", () => clan.Unlock(bob));
        var own = Found(bob, isSecond: true, "open");
        players.Succeed(() => new GWGroupInventory(own).CreditItem(bob, "bat"));
        // The item would leave Bob's own unlocked group, so it is the lock on the receiving clan
        // that refuses the transfer.
        players.Fail("ERR_LOCKED", () => new GWGroupInventory(own).TransferItem(bob, "clan", clan.IdToString(), "bat"));
        // Nobody unlocks the clan. Moving the clock 61 seconds is enough for Anna's lock to lapse,
        // after which Bob may credit items and take the lock himself.
        players.Succeed(() => ServerSwitches.MoveClock(61));
        players.Succeed(() => items.CreditItem(bob, "bat"));
        players.Succeed(() => clan.Lock(bob));
        players.Succeed(() => clan.Unlock(bob));
    }

    [Fact]
    public void What_was_confirmed_outlives_a_kill_and_a_deleted_player_leaves_no_row()
    {
        var anna = players.Play(Anna);
        var id = anna.attribs["id"];
        var clan = Found(anna, isSecond: false, "open");
        players.Play(Bob);
        players.Succeed(() => clan.Join(GWManager.User!));
        players.Succeed(() => clan.wallet!.Credit(new Dictionary<string, float> { ["gold"] = 10 }));
        players.Play("carol");
        players.Play(Bob);
        players.Succeed(() => clan.SendInvites(GWManager.User!, [new Dictionary<string, string> { ["mode"] = "guest", ["id"] = "carol" }]));
        // The server gets no orderly stop, so whatever is read after the restart must have been
        // stored by the time its call succeeded.
        players.Server.Kill();
        players.Server.Start();

        anna = players.Play(Anna);
        players.Succeed(() => Details(clan));
        Assert.Equal((2, 10f), (clan.member_count, clan.wallet!.get("gold")));
        // Anna leaves traces of several sorts, an activity, a friend request, a challenge and a
        // chat message, so that her deletion has different kinds of data to clear.
        players.Succeed(() => clan.PostActivity(anna, "century"));
        players.Succeed(() => anna.SendFriendRequests([new("guest", Bob)]));
        players.Succeed(() => Game.Backend.Sessions.GWSession.NewChallenge(anna, new("guest", Bob), 42));
        players.Succeed(() => GWManager.PostBroadcastChatMsg(anna, "Goodbye"));
        players.Succeed(() => anna.DeleteUserProfile(static _ => { }));

        var bob = players.Play(Bob);
        Assert.Equal("captain", ((GWClan)bob.groups.Single()).member_role.name);
        // The tables are searched once the server has stopped, for Anna's id and for her guest
        // name, since a row may refer to her by either.
        players.Server.Stop();
        Assert.Empty(players.Server.TablesWith(id).Concat(players.Server.TablesWith(Anna)));
    }

    private static void Details(GWClan clan)
    {
        // GWClanZ has to be tested for because it is a GWClan too; without the check it would be
        // asked for as the other kind.
        if (clan is GWClanZ second)
            Manager.GetClanZDetails(second);
        else
            Manager.GetClanDetails(clan);
    }

    /// <summary>
    /// Founds a clan and returns the object from the created event; had no event come, clan would
    /// be null and setting its member would throw. The membership value decides how others get in:
    /// open at once, approval through a request, invite with an invite id. The clans share one
    /// name, so a test with two of them tells them apart by object or id.
    /// </summary>
    private GWClan Found(GWUser owner, bool isSecond, string membership)
    {
        GWClan? clan = null;
        Hub.Clan.OnClanCreated.Add((_, made, _) => clan = made);
        Hub.ClanZ.OnClanZCreated.Add((_, made, _) => clan = made);
        var attributes = new Dictionary<string, object?> { ["name"] = "Tailenders", ["membership"] = membership, ["level"] = 3 };
        players.Succeed(() => (isSecond ? (Action)(() => GWClanZ.Create(owner, attributes)) : () => GWClan.Create(owner, attributes))());
        clan!.member = owner;
        return clan;
    }
}
