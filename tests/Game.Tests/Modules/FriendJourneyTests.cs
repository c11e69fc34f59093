/*
 * Drives the backend client through friendship, gifts, chat, activities and invitations, and
 * checks what its events report. One TwoPlayers instance carries the server, and Play makes the
 * named player the current one, so the tests read as turns taken by Anna and Bob. Results are not
 * returned: a test adds a handler to a Hub event, then runs the call inside Succeed or Fail, then
 * asserts on the local variable the handler filled. A handler added after the call would miss its
 * answer. xUnit builds a new instance for each test, so the players field carries nothing from one
 * to the next.
 */
using System.Text.Json.Nodes;
using Game.Backend;
using Game.Backend.Chat;
using Game.Backend.Gifts;
using Game.Backend.Sessions;
using Game.Backend.Social;
using Game.Tests.Account;
using static Game.Tests.Modules.TwoPlayers;
using Hub = Game.Backend.Events;

namespace Game.Tests.Modules;

/// <summary>Two players become friends, give, chat and invite, at the real server.</summary>
public sealed class FriendJourneyTests : IDisposable
{
    private static readonly GWUser ToAnna = new("guest", Anna);
    private static readonly GWUser ToBob = new("guest", Bob);

    private readonly TwoPlayers players = new();

    public void Dispose() => players.Dispose();

    [Fact]
    public void Friends_find_each_other_give_and_part()
    {
        var anna = players.Play(Anna);
        var found = 0L;
        Hub.Social.OnFriendRequestsSent.Add((count, _) => found = count);
        // Two recipients but a count of 1: Bob can be found before he has played in this test,
        // while the guest called nobody does not exist and is left out without failing the call.
        players.Succeed(() => anna.SendFriendRequests([ToBob, new("guest", "nobody")]));
        players.Succeed(() => anna.UpdateToken("a token of another service"));
        Assert.Equal(1, found);

        var bob = players.Play(Bob);
        var requests = new List<GWFriendRequest>();
        GWNotificationMessage? news = null;
        Hub.Social.OnFriendRequestsRetrieved.Add((told, _) => requests = told);
        Hub.Notifications.OnNotificationMsgsReceived.Add((messages, _) => news = messages.Single());
        players.Succeed(() => bob.ListFriendRequests());
        players.Succeed(static () => GWManager.PollNotifications(onetime: true, null));
        Assert.Equal((requests[0].req_id, true, true), (((GWFriendRequest)news!.data!).req_id, requests[0].sender!.Equals(ToAnna), requests[0].expiry > DateTime.UtcNow));
        players.Succeed(() => bob.FriendRequestReply(requests[0], accept: true));
        players.Fail("ERR_NOT_FOUND", () => bob.FriendRequestReply(requests[0], accept: true));
        Assert.True(Friends(bob).Single().user!.attribs.ContainsKey("displayname"));

        anna = players.Play(Anna);
        var friend = Friends(anna).Single();
        Assert.Equal((GWFriendStatus.REGISTERED, "guest", Bob, ""), (friend.status, friend.mode, friend.id, friend.attrs["picture_url"]));
        // Bob is the one other player to draw. Excluding friends, the helper's default, therefore
        // gives 0, and letting them in gives 1.
        Assert.Equal([0, 1], new[] { Random(anna), Random(anna, excludeFriends: false) });
        (int all, int friends) = (0, 0);
        Hub.Lobby.OnOppnsFound.Add((players, known, _) => (all, friends) = (players.Count, known.Count));
        players.Succeed(() => anna.FindOpponents());
        Assert.Equal((1, 1), (all, friends));
        players.Succeed(() => anna.SendGiftRequest([new() { attribs = new JsonObject { ["item"] = "bat", ["count"] = 2 } }]));

        bob = players.Play(Bob);
        var asked = new List<GWGiftRequest>();
        Hub.Gifts.OnListGiftsSuccess.Add((told, _) => asked = told);
        players.Succeed(() => bob.ListGiftRequests());
        var item = asked.Single().items!.Single();
        Assert.Equal(("""{"item":"bat","count":2}""", false), (item.attribs.ToJsonString(), item.processed));
        // The request lasts a day, 86400 seconds. The ten seconds of slack cover the time since it
        // was sent: read three seconds later, the difference is 86397.
        Assert.InRange(asked[0].expiry_timestamp - Game.Backend.Timer.ConvertToUnixTime(DateTime.UtcNow), 86390, 86400);
        players.Succeed(() => bob.GiftRequestReply(asked[0]));
        players.Fail("ERR_NOT_FOUND", () => bob.GiftRequestReply(asked[0]));
        Dictionary<string, object?>? sent = null;
        Hub.Gifts.OnSendGiftsSuccess.Add((_, gifts, _, _) => sent = gifts.Single());
        // This gift goes out apart from the reply above, so Anna has two messages waiting in her
        // next turn, both marked GIFT_REPLY.
        players.Succeed(() => bob.SendGifts([item], [ToAnna]));
        Assert.True(((GWUser)sent!["receiver"]!).Equals(ToAnna));

        anna = players.Play(Anna);
        var gifts = new List<GWGiftRequest?>();
        Hub.Notifications.OnNotificationMsgsReceived.Add((messages, _) => gifts = messages.ConvertAll(static message => message.data as GWGiftRequest));
        players.Succeed(static () => GWManager.PollNotifications(onetime: true, null));
        Assert.Equal([(GWGiftRequestDirection.GIFT_REPLY, "bat"), (GWGiftRequestDirection.GIFT_REPLY, "bat")], gifts.Select(static gift => (gift!.dir, (string)gift.items!.Single().attribs["item"]!)));
        Assert.Equal(500, anna.wallet.currencies["GRIND"]);
        players.Succeed(() => GWManager.Unfriend(anna, ToBob));
        players.Fail("ERR_NOT_FOUND", () => GWManager.Unfriend(anna, ToBob));
        // With the friendship gone Bob is drawn again although friends are still excluded: 1 here
        // against 0 before.
        Assert.Equal(1, Random(anna));
    }

    [Fact]
    public void A_request_can_be_answered_for_thirty_days()
    {
        players.Play(Anna);
        players.Succeed(static () => GWManager.User!.SendFriendRequests([ToBob]));
        var bob = players.Play(Bob);
        var requests = new List<GWFriendRequest>();
        Hub.Social.OnFriendRequestsRetrieved.Add((told, _) => requests = told);
        players.Succeed(() => bob.ListFriendRequests());
        var request = requests.Single();
        // Moves the clock 31 days, 2678400 seconds, one day past the limit. The request was
        // fetched before that, so Bob still holds it and the server has to refuse it.
        players.Succeed(static () => ServerSwitches.MoveClock((int)TimeSpan.FromDays(31).TotalSeconds));
        bob = players.Play(Bob);
        players.Fail("ERR_NOT_FOUND", () => bob.FriendRequestReply(request, accept: true));
        Assert.Empty(Friends(bob));
    }

    [Fact]
    public void A_busy_chat_comes_in_order_in_pieces_and_each_message_once()
    {
        var bob = players.Play(Bob);
        players.Succeed(() => GWSession.Create(bob));
        players.Play(Anna);
        players.Fail("ERR_NOT_FOUND", () => GWManager.PostSessChatMsg(GWManager.User!, bob.active_sessions.Keys.Single(), "Let me in"));
        bob = players.Play(Bob);
        // The lambda captures the loop variable itself, not a copy, so each post has to run before
        // number goes up; otherwise the texts would not be 1 to 25.
        for (var number = 1; number <= 25; number++)
            players.Succeed(() => ToAnna.PostChatMsg(bob, $"{number}"));

        var chat = new Listener(players.Play(Anna));
        chat.Start();
        Visitor.Pass(1);
        Assert.Equal([10], chat.Pieces);
        // Starting again must resume after the ten messages already handed over. The 15 still
        // waiting come as 10 and 5, and the message posted afterwards comes as a piece of 1.
        chat.Stop();
        Visitor.Pass(100);
        chat.Start();
        Visitor.Pass(61);
        GWManager.PostBroadcastChatMsg(GWManager.User!, "26");
        Visitor.Pass(30);
        chat.Stop();
        // No zero stands in this list, so a poll that finds nothing must not call the handler.
        Assert.Equal([10, 10, 5, 1], chat.Pieces);
        Assert.Equal(Enumerable.Range(1, 26).Select(static number => $"{number}"), chat.Texts);
        Assert.Empty(players.Failures);
    }

    [Fact]
    public void Activities_and_invitations_reach_those_they_are_for()
    {
        var anna = players.Play(Anna);
        var code = anna.attribs["id"];
        players.Succeed(() => anna.PostActivity("century", extra_data: new Dictionary<string, object?> { ["runs"] = 100 }));
        Dictionary<string, string>[] invitees = [new() { ["mode"] = "guest", ["id"] = Bob }, new() { ["mode"] = "email", ["id"] = "new@club.example" }];
        var counts = new List<int>();
        // Adds three numbers per call. The first call gives 1, 0, 1 and the repeat 0, 1, 1: the
        // email address moves from invited to known, while Bob counts as playing both times.
        Hub.Invites.OnInviteUsersSuccess.Add((invited, known, playing, _) => counts.AddRange([invited.Count, known.Count, playing.Count]));
        players.Succeed(() => GWManager.InviteUsers(anna, invitees));
        players.Succeed(() => GWManager.InviteUsers(anna, invitees));
        Assert.Equal([1, 0, 1, 0, 1, 1], counts);

        var bob = players.Play(Bob);
        players.Succeed(() => GWManager.TrackInvite(bob, code));
        players.Fail("ERR_NOT_FOUND", () => GWManager.TrackInvite(bob, "nobody"));
        var feeds = new List<string>();
        Hub.ActivityFeed.OnAppActivityFeedRetrieved.Add((feed, _) => feeds.Add($"app {feed.Count} {feed[0].activity_type} {feed[0].extra_data!["runs"]} {feed[0].creator.is_bot}"));
        Hub.ActivityFeed.OnUserActivityInboxRetrieved.Add((feed, _) => feeds.Add($"in {feed.Count}"));
        Hub.ActivityFeed.OnUserActivityOutboxRetrieved.Add((feed, _) => feeds.Add($"out {feed.Count}"));
        players.Succeed(static () => GWManager.FetchAppActivityFeed());
        players.Succeed(() => bob.FetchActivityInbox());
        players.Succeed(() => bob.FetchActivityOutbox());
        Assert.Equal(["app 1 CENTURY 100 False", "in 0", "out 0"], feeds);
    }

    private List<GWFriend> Friends(GWUser user)
    {
        var friends = new List<GWFriend>();
        Hub.Social.OnFriendListRetrieved.Add((told, _) => friends = told);
        players.Succeed(() => user.FetchFriends());
        return friends;
    }

    private int Random(GWUser user, bool excludeFriends = true)
    {
        // Starts at -1 so that an event that never came is not taken for a draw of no opponents.
        var drawn = -1;
        Hub.Lobby.OnRandomOppnsFound.Add((told, _) => drawn = told.Count);
        players.Succeed(() => user.FindRandomOpponents(exclude_friends: excludeFriends));
        return drawn;
    }

    private sealed class Listener(GWUser owner) : ChatHandler(owner)
    {
        public List<int> Pieces { get; } = [];

        public List<string?> Texts { get; } = [];

        protected override void HandleChatMsgs(List<ChatMessage> msg_list)
        {
            Pieces.Add(msg_list.Count);
            Texts.AddRange(msg_list.Select(static message => message.message_text));
        }
    }
}
