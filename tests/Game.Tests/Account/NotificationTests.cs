/*
 * Checks what becomes of messages from the server: how they are parsed, how a poll hands them on,
 * and what a reward already credited does to the player's holdings. The parsing test gives
 * hand-written JSON to GWNotificationMessage.Parse in a world without a server of its own. The
 * other two start a player on an OwnServer first, since the polled messages have to be stored
 * there and the reward needs a wallet and an inventory to land in. What the game reports is
 * collected through handlers added to the backend's events.
 */
using System.Text.Json.Nodes;
using Game.Backend;
using Game.Backend.Gifts;
using Game.Backend.Groups;
using Game.Backend.Sessions;
using static Game.Backend.GWMsgType;
using static Game.Tests.Account.Visitor;

namespace Game.Tests.Account;

public class NotificationTests
{
    /// <summary>
    /// Written with single quotes, which the test turns into double ones before parsing, so no
    /// value in these fragments may contain an apostrophe.
    /// </summary>
    private const string From = "'from':{'mode':'guest','id':'7','nick':'Oke'}";

    private const string Clan =
        "'id':'5d0c7be1a94f4e6c8b23f07a61c9d3e8','name':'Tailenders','description':null,'image_url':null,'membership':'open','attributes':{}," +
        "'member_count':1,'admin_count':1,'min_member_count':1,'max_member_count':30";

    /// <summary>
    /// The first two rows show that the case of 'msg' makes no difference, while 'League_Started'
    /// as an event's type is not recognised. In the second row an empty 'from_user' stands before
    /// 'late': the sender read before it is kept as 'oppn', and 'late' is missing from the result.
    /// </summary>
    [Theory]
    [InlineData("{'msg':'USER_ACTION','custom':{" + From + ",'move':1}}", MSG_TYPE_USER_ACTION, "oppn move", null)]
    [InlineData("{'msg':'user_action','custom':{" + From + ",'from_user':{},'late':1}}", MSG_TYPE_USER_ACTION, "oppn", null)]
    [InlineData("{'event':{'type':'league_started','event':{'league':{'id':'7','name':'','description':'','lb_scoring_field':'','status':''},'x':1}}}", MSG_TYPE_LEAGUE_STARTED, "league x", typeof(GWLeague))]
    [InlineData("{'event':{'type':'League_Started','event':{}}}", MSG_TYPE_NONE, "", null)]
    [InlineData("{'msg':'rewards_received','custom':{'league_id':'a','rewards':[]}}", MSG_TYPE_REWARDS_RECEIVED, "", typeof(List<GWRewardEntry>))]
    [InlineData("{'msg':'timer','event':{'event':{'timer_id':'t','status':'odd','at_time':5,'timer_type':'x'}}}", MSG_TYPE_NONE, "timer_id status timer_type timestamp", null)]
    [InlineData("{'msg':'team_dissolved','custom':{'a':1}}", MSG_TYPE_GROUP_DISSOLVED, "", null)]
    [InlineData("{'msg':'session_closed','event':{}}", MSG_TYPE_SESSION_CLOSED, "", null)]
    [InlineData("{'msg':'friend_request','custom':{'a':1}}", MSG_TYPE_FRIEND_REQUEST, "a", null)]
    [InlineData("{'msg':'challenge_reply','custom':{" + From + ",'result':'WIN','time_str':'x'}}", MSG_TYPE_CHALLENGE_REPLY, "result oppn", typeof(GWSession))]
    [InlineData("{'msg':'clan_invite','custom':{'clan':{" + Clan + "},'invite':{'id':'5d0c7be1a94f4e6c8b23f07a61c9d3e8','sent_time':'2026-01-02 03:04:05 +05:30'}}}", MSG_TYPE_GROUP_INVITE, "", typeof(GWGroupInvite))]
    [InlineData("{'event':{'type':'gift_received','event':{" + From + ",'req_id':'r'}}}", MSG_TYPE_GIFT_RECEIVED, "", typeof(GWGiftRequest))]
    public void A_message_keeps_what_could_be_read_of_it(string json, GWMsgType type, string attributes, Type? record)
    {
        Game.Launch.Startup.CreateWorld(seed: 1);
        var message = GWNotificationMessage.Parse(JsonNode.Parse(json.Replace('\'', '"'))!.AsObject(), new());
        // The keys are joined in their order, so a changed order fails as well as a missing key.
        // An empty string means that no attribute was kept.
        Assert.Equal((type, attributes, record), (message.type, string.Join(' ', message.custom_attrs.Keys), message.data_type));
    }

    [Fact]
    public void The_poll_brings_each_message_once_every_half_minute_until_it_is_stopped()
    {
        using var server = new OwnServer();
        server.Play();
        var heard = new List<string>();
        // A batch becomes one entry with '+' between its messages, so the list tells two messages
        // in one batch from two batches. An empty batch gives an empty string.
        Game.Backend.Events.Notifications.OnNotificationMsgsReceived.Add((messages, _) =>
            heard.Add(string.Join('+', messages.Select(static message => $"{message.type} {message.custom_attrs["over"]}"))));
        Game.Backend.Events.Notifications.OnPostNotificationFailed.Add((error, _) => heard.Add(error.err_str));
        // This receiver is not the one who plays, so the post is refused and its error is the
        // first entry heard.
        Post(new("guest", "stranger"), "over", "0");
        Post(GWManager.User!, "over", "1");
        // The handler looks up "over" for this message too, so the prefix 'custom:' has to be gone
        // by the time it arrives.
        Post(GWManager.User!, "custom:over", "2");
        GWManager.PollNotifications(onetime: false, null);
        // Long enough for two polls half a minute apart: the first brings both messages together,
        // the second an empty batch. After the stop another 31 seconds add no fourth entry.
        Pass(31);
        GWManager.StopNotificationLoop();
        Pass(31);
        Assert.Equal(["ERR_NOT_YOURS", "MSG_TYPE_TEST 1+MSG_TYPE_TEST 2", ""], heard);

        // Waits for the replies before returning, so the refusal and the two messages come in a
        // fixed order.
        static void Post(GWUser receiver, string name, string value)
        {
            GWManager.PostNotification(receiver, "test_msg", new Dictionary<string, string> { [name] = value }, null, null, 0, false, null);
            GWManager.instance.WaitForReplies();
        }
    }

    [Fact]
    public void What_the_server_has_credited_of_a_reward_shows_at_once_and_only_for_him_who_plays()
    {
        using var server = new OwnServer();
        var (player, other) = (server.Play(), new GWUser());
        var ticket = Game.Data.UserInventory.pInstance!.GetInventoryItem(5006)!._ExternalID1;
        // With two dollar signs single braces are plain JSON and only the doubled ones insert the
        // ticket's id. PLAYOFFTOKEN is left out of 'processed' on purpose: the server hasn't
        // credited it yet.
        var json = $$"""
            {"msg":"rewards_received","custom":{"rewards":[{"id":"5d0c7be1a94f4e6c8b23f07a61c9d3e8","name":"Cup",
              "reward_items":{"currency:GRIND":50,"wallet.currencies[PREMIUM]":4,"inventory:{{ticket}}":2.9,"currency:PLAYOFFTOKEN":7,"item:unheld":1,"wallet.x":1},
              "processed":{"currency:GRIND":true,"wallet.currencies[PREMIUM]":true,"inventory:{{ticket}}":true,"item:unheld":true,"wallet.x":true} }]} }
            """;
        var entry = Assert.Single((List<GWRewardEntry>)GWNotificationMessage.Parse(JsonNode.Parse(json)!.AsObject(), GWManager.User!).data!);

        // In the order of reward_items: two currencies and the ticket are credited here. The token
        // isn't processed, and the last two are processed but change nothing that the player
        // holds.
        Assert.Equal([true, true, true, false, false, false], entry.reward_items.Values.Select(static item => item.locally_updated));
        // 500 + 50 coins, 20 + 4 premium, and 3 + 2 tickets, because 2.9 is cut to 2. The tokens
        // stay at the 10 he began with.
        Assert.Equal((550, 24, 5, 10), (player.GetCurrGrindCurrencyCnt(), player.GetCurrPremiumCurrencyCnt(), player.GetInventoryItemCount(5006), player.GetCurrPlayoffTokenCnt()));
        Assert.Empty(other.wallet.currencies);
        // The server has credited all this already. A pending write would send it back and count
        // it twice.
        Assert.Empty(GWManager.User!.Writes.Pending);
    }
}
