using System.Text.Json.Nodes;
using Game.Backend;
using static Game.Backend.GWMsgType;
using static Game.Tests.Account.Visitor;

namespace Game.Tests.Account;

public class NotificationTests
{
    private const string From = "'from':{'mode':'guest','id':'7','nick':'Oke'}";

    [Theory]
    [InlineData("{'msg':'USER_ACTION','custom':{" + From + ",'move':1}}", MSG_TYPE_USER_ACTION, "oppn move", null)]
    [InlineData("{'msg':'user_action','custom':{" + From + ",'from_user':{},'late':1}}", MSG_TYPE_USER_ACTION, "oppn", null)]
    [InlineData("{'event':{'type':'league_started','event':{'league':{},'x':1}}}", MSG_TYPE_LEAGUE_STARTED, "league x", typeof(JsonObject))]
    [InlineData("{'event':{'type':'League_Started','event':{}}}", MSG_TYPE_NONE, "", null)]
    [InlineData("{'msg':'rewards_received','custom':{'league_id':'a','rewards':[{}]}}", MSG_TYPE_REWARDS_RECEIVED, "", typeof(List<JsonNode>))]
    [InlineData("{'msg':'timer','event':{'event':{'timer_id':'t','status':'odd','at_time':5,'timer_type':'x'}}}", MSG_TYPE_NONE, "timer_id status timer_type timestamp", null)]
    [InlineData("{'msg':'team_dissolved','custom':{'a':1}}", MSG_TYPE_GROUP_DISSOLVED, "", null)]
    [InlineData("{'msg':'session_closed','event':{}}", MSG_TYPE_SESSION_CLOSED, "", null)]
    [InlineData("{'msg':'friend_request','custom':{'a':1}}", MSG_TYPE_FRIEND_REQUEST, "a", null)]
    [InlineData("{'msg':'challenge_reply','custom':{" + From + ",'result':'WIN','time_str':'x'}}", MSG_TYPE_CHALLENGE_REPLY, "result oppn", typeof(GWSession))]
    [InlineData("{'msg':'clan_invite','custom':{'clan':{},'invite':{'id':'5d0c7be1a94f4e6c8b23f07a61c9d3e8','sent_time':'2026-01-02 03:04:05 +05:30'}}}", MSG_TYPE_GROUP_INVITE, "", typeof(GWGroupInvite))]
    [InlineData("{'event':{'type':'gift_received','event':{" + From + ",'req_id':'r'}}}", MSG_TYPE_GIFT_RECEIVED, "", typeof(GWGiftRequest))]
    public void A_message_keeps_what_could_be_read_of_it(string json, GWMsgType type, string attributes, Type? record)
    {
        Game.Launch.Startup.CreateWorld(seed: 1);
        var message = GWNotificationMessage.Parse(JsonNode.Parse(json.Replace('\'', '"'))!.AsObject(), new());
        Assert.Equal((type, attributes, record), (message.type, string.Join(' ', message.custom_attrs.Keys), message.data_type));
    }

    [Fact]
    public void The_poll_asks_every_half_minute_until_it_is_stopped()
    {
        using var server = new OwnServer();
        server.Play();
        server.Transport = request => request.RequestUri!.AbsolutePath.EndsWith("/notification")
            ? Task.FromResult(new HttpResponseMessage { Content = new StringContent("""{"status":{"code":200},"data":{"count":1,"notification":[{"msg":"test_msg"}]}}""") })
            : server.Deliver(request);
        var heard = new List<GWMsgType>();
        Game.Backend.Events.Notifications.OnNotificationMsgsReceived.Add((messages, _) => heard.Add(messages.Single().type));
        GWManager.PollNotifications(onetime: false, null);
        Pass(31);
        GWManager.StopNotificationLoop();
        Pass(31);
        Assert.Equal([MSG_TYPE_TEST, MSG_TYPE_TEST], heard);
    }
}
