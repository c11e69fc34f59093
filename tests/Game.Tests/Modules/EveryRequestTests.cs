/*
 * Checks what each request in a table sends and how it reports failure. A row of All holds the
 * name of a failure event, the expected start of the request and a lambda that sends it, using the
 * static users, groups and maps declared above the table. The test puts a transport in place that
 * answers badly in four ways, and runs the whole table against each. Its last step searches the
 * event hubs for failure events without a row, so an event added to a listed hub needs a row here.
 */
using Game.Backend;
using Game.Backend.Gifts;
using Game.Backend.Groups;
using Game.Backend.Quests;
using Game.Backend.Sessions;
using static Game.Backend.ActivityFeed.GWActivityRecord.Scopes;
using Clubs = Game.Backend.Groups.Manager;
using Hub = Game.Backend.Events;

namespace Game.Tests.Modules;

/// <summary>What every request of the further modules puts on the wire, and how each ends when it can't succeed.</summary>
public class EveryRequestTests
{
    /// <summary>
    /// The id as 32 hex digits without hyphens. The groups below are built from it, and clan paths
    /// are expected to carry it in this form.
    /// </summary>
    private const string G = "0b5f6c0e6d0f4a1c9a6e2f8d7c31a001";
    /// <summary>
    /// The same id with hyphens, for the two places where the form changes. Clan.Join is given this
    /// one as invite id and must send G, while GetFactionDetails is given G and must send this one.
    /// </summary>
    private const string Hyphens = "0b5f6c0e-6d0f-4a1c-9a6e-2f8d7c31a001";
    /// <summary>
    /// A well-formed refusal. The error that reaches the failure event is its code_str,
    /// ERR_NOT_YOURS; neither the number nor the message is expected there.
    /// </summary>
    private const string Refusal = """{"status":"error","error":{"code":4000003,"code_str":"ERR_NOT_YOURS","message":"no"}}""";

    /// <summary>
    /// The user who asks in nearly all rows. He appears either in the path, as guest/anna, or as
    /// the fields mode=guest&amp;id=anna, and in chat and group messages as sender:mode and
    /// sender:id. The static fields are initialised in the order of their text, so this one has to
    /// stay above Session, which is built from it.
    /// </summary>
    private static readonly GWUser Me = new("guest", "anna");
    /// <summary>
    /// The other party, whose fields take a prefix that depends on his part: oppn:, next:, user: or
    /// friend:. His mode goes out unchanged as fb, whereas the row that removes a clan member shows
    /// a user made with deviceid going out as guest.
    /// </summary>
    private static readonly GWUser Bob = new("fb", "b1");
    /// <summary>
    /// Carries its own user besides the id. ReplyChallenge is handed only the opponent, and the
    /// guest/anna in its expected path comes from here.
    /// </summary>
    private static readonly GWSession Session = new("s1", Me);
    /// <summary>
    /// Its requests go under groups/clan. Items and several lambdas share this one instance, so
    /// rows shouldn't rely on its being fresh.
    /// </summary>
    private static readonly GWClan Clan = new(G);
    /// <summary>
    /// Has the same id as Clan, so only the path tells the two kinds apart. Its membership
    /// requests, inventory and wallet are expected under clanz, also when Leave is called through
    /// the base type GWClan. Its scores, stored state and lock are expected under clan.
    /// </summary>
    private static readonly GWClanZ Second = new(G);
    /// <summary>
    /// The third kind of group, with the same id again. Its join, leave, activity and message paths
    /// carry the id without hyphens, and only the details request has them.
    /// </summary>
    private static readonly GWFaction Faction = new(G);
    /// <summary>
    /// Built from Clan, so it must stay below it: were Clan declared later, it would still be null
    /// when this line runs. The kind of group decides the path, which is why the debit and transfer
    /// rows build inventories of their own from Second and Faction.
    /// </summary>
    private static readonly GWGroupInventory Items = new(Clan);
    /// <summary>
    /// In a gift request its attributes are wrapped as the item, next to the two processing flags:
    /// {"processed":false,"auto_process":false,"item":{"a":1}}. The 1 stays a number there.
    /// </summary>
    private static readonly GWGiftItem Bat = new() { attribs = new() { ["a"] = 1 } };
    /// <summary>
    /// Text values for attributes and custom data. As fields they get a prefix, as in attrib:a=1 or
    /// custom:a=1; in the inventory update they become a JSON object, where "1" keeps its quotes.
    /// The blank in "x y" shows that the wire text is compared in readable form, not
    /// percent-encoded.
    /// </summary>
    private static readonly Dictionary<string, string> Map = new() { ["a"] = "1", ["b"] = "x y" };
    /// <summary>
    /// One value each of text, number and bool, because the two ways of sending differ. As fields
    /// they read title=Red&amp;level=3&amp;open=true; as extra_data or msg they form a JSON object
    /// that keeps the number and the bool unquoted. A bool inside this map is written true, unlike
    /// options such as force, which are sent as 1.
    /// </summary>
    private static readonly Dictionary<string, object?> Things = new() { ["title"] = "Red", ["level"] = 3, ["open"] = true };
    /// <summary>
    /// Users given as plain maps, which go out as a JSON array of mode and id. Friend requests and
    /// gifts take GWUser objects and must come out in the same shape. Rows that pass an empty list
    /// expect users=[], so the field is sent even when there is nobody in it.
    /// </summary>
    private static readonly Dictionary<string, string>[] Users = [new() { ["mode"] = "fb", ["id"] = "b1" }];
    /// <summary>
    /// A request from Bob to join. The membership row passes it twice to show the grouping: both
    /// ids land in one entry with accept true, not in an entry each. It must stay below Bob for the
    /// same reason that Items stays below Clan.
    /// </summary>
    private static readonly GWClanMembershipRequest Asking = new(new(G), Bob, null);

    /// <summary>The event of its failure, what it sends, and how it is asked.</summary>
    private static readonly (string Failure, string Wire, Action<string> Ask)[] All =
    [
        ("OnNewSessionFailed", "POST session/guest/anna/new turn_based=1&has_rounds=1&auto_switch_turn=1&attrib:a=1&attrib:b=x y", tag => GWSession.Create(Me, Map, TAG: tag)),
        ("OnUserActionFailed", "POST session/s1/guest/anna/action action=hit&score=2.5&switch_turn=1&send_notification=1&custom:a=1&custom:b=x y", tag => Session.PostAction(Me, "hit", Map, 2.5, TAG: tag)),
        ("OnSessionCloseFailed", "POST session/s1/guest/anna/delete", tag => Session.Close(Me, tag)),
        ("OnSessionAttribsUpdateFailed", "POST session/s1/guest/anna/update attrib:c=2", tag => Session.UpdateAttribs(Me, new Dictionary<string, string> { ["attrib:c"] = "2" }, TAG: tag)),
        ("OnSessionJoinFailed", "POST session/s1/guest/anna/join", tag => Session.JoinSession(Me, tag)),
        ("OnSessionLeaveFailed", "POST session/s1/guest/anna/leave", tag => Session.LeaveSession(Me, tag)),
        ("OnSwitchTurnFailed", "POST session/s1/guest/anna/switch_turn next:mode=fb&next:id=b1", tag => Session.SwitchTurn(Me, Bob, tag)),
        ("OnBulkSessionsCloseFailed", """POST session/guest/anna/bulk_delete sessions=["a","b"]""", tag => GWSession.BulkClose(Me, ["a", "b"], tag)),
        ("OnNewChallengeFailed", "POST session/challenge/guest/anna/new oppn:mode=fb&oppn:id=b1&score=0.100000001490116", tag => GWSession.NewChallenge(Me, Bob, 0.1f, null, false, tag)),
        ("OnChallengeReplyFailed", "POST session/challenge/s1/guest/anna/reply oppn:mode=fb&oppn:id=b1&score=2.5&send_notification=1&custom:a=1&custom:b=x y", tag => Session.ReplyChallenge(Bob, 2.5f, Map, TAG: tag)),
        ("OnNewCompletedSessionFailed", "POST session/guest/anna/new_completed oppn:mode=fb&oppn:id=b1&my_score=3&result=tie&oppn_score=null&send_notification=1&reply=1", tag => GWSession.NewCompletedSession(Me, Bob, 3, 0, SessionResult.TIE, "", true, TAG: tag)),

        ("OnClanListFailed", "GET groups/clan/list", tag => Clubs.ListClans(tag)),
        ("OnClanCreationFailed", "POST groups/clan/user/guest/anna/new title=Red&level=3&open=true", tag => GWClan.Create(Me, Things, tag)),
        ("OnClanDetailsFailed", $"GET groups/clan/{G}", tag => Clubs.GetClanDetails(G, tag)),
        ("OnClanUpdateFailed", $"POST groups/clan/{G} mode=guest&id=anna&title=Red&level=3&open=true&replace_attrs=1", tag => Clan.Update(Me, Things, true, tag)),
        ("OnClanDeletionFailed", $"POST groups/clan/{G}/delete mode=guest&id=anna&force=1", tag => Clan.Delete(Me, true, tag)),
        ("OnClanSearchFailed", "POST groups/clan/search query=name=wolves&query=member_count>=10&start=0", tag => GWClan.Search(new Dictionary<string, string> { ["name"] = "wolves", ["member_count"] = ">=10" }, TAG: tag)),
        ("OnClanConfigListFailed", "GET groups/clan/configs", tag => GWClan.ListClanConfigs(tag)),
        ("OnClanConfigListFailed", "GET groups/clan/configs/limits", tag => GWClan.ListConfigDetails("limits", tag)),
        ("OnClanRoleListFailed", "GET groups/clan/roles", tag => GWClan.ListAvailableRoles(tag)),
        ("OnClanPermissionListFailed", "GET groups/clan/perms", tag => GWClan.ListAvailablePermissions(tag)),
        ("OnClanJoinFailed", $"POST groups/clan/{G}/user/guest/anna/join invite_id={G}&role=member", tag => Clan.Join(Me, Hyphens, "member", tag)),
        ("OnClanLeaveFailed", $"POST groups/clan/{G}/user/guest/anna/leave", tag => Clan.Leave(Me, tag)),
        ("OnClanMemberListFailed", $"GET groups/clan/{G}/members", tag => Clan.ListMembers(tag)),
        ("OnClanAdminListFailed", $"GET groups/clan/{G}/admins", tag => Clan.ListAdmins(tag)),
        ("OnClanAdminsUpdateFailed", $$"""POST groups/clan/{{G}}/admins mode=guest&id=anna&users=[{"mode":"fb","id":"b1"}]""", tag => Clan.AddAdmins(Me, Users, tag)),
        ("OnClanAdminsUpdateFailed", $$"""POST groups/clan/{{G}}/admins mode=guest&id=anna&users=[{"mode":"fb","id":"b1"}]&remove=1""", tag => Clan.RemoveAdmins(Me, Users, tag)),
        ("OnClanMembershipReqListingFailed", $"GET groups/clan/{G}/membership/requests mode=guest&id=anna", tag => Clan.ListMembershipRequests(Me, tag)),
        ("OnClanMembershipUpdateFailed", $$"""POST groups/clan/{{G}}/membership/requests mode=guest&id=anna&requests=[{"accept":true,"request_ids":["{{G}}","{{G}}"]}]&role=member""", tag => Clan.UpdateMemberships(Me, "member", [Asking, Asking], null, tag)),
        ("OnClanMemberRemovalFailed", $"POST groups/clan/{G}/user/guest/anna/remove user:mode=guest&user:id=d", tag => Clubs.RemoveClanMember(Clan, Me, new("deviceid", "d"), tag)),
        ("OnClanOwnershipTransferFailed", $"POST groups/clan/{G}/guest/anna/ownership/transfer user:mode=fb&user:id=b1&new_role=member", tag => Clubs.TransferClanOwnership(Clan, Me, Bob, "member", tag)),
        ("OnClanPromotionFailed", $"POST groups/clan/{G}/guest/anna/promote user:mode=fb&user:id=b1&target_role=vice-captain", tag => Clubs.PromoteMember(Clan, Me, Bob, "vice-captain", tag)),
        ("OnClanDemotionFailed", $"POST groups/clan/{G}/guest/anna/demote user:mode=fb&user:id=b1&target_role=member", tag => Clubs.DemoteMember(Clan, Me, Bob, "member", tag)),
        ("OnClanInviteListFailed", "GET groups/clan/user/guest/anna/invites", tag => GWClan.ListClanInvites(Me, tag)),
        ("OnClanInvitesFailed", $$"""POST groups/clan/{{G}}/invites mode=guest&id=anna&users=[{"mode":"fb","id":"b1"}]""", tag => Clan.SendInvites(Me, Users, tag)),
        ("OnClanActivityFeedFailed", $"GET groups/clan/{G}/activities start=0&limit=100&since=7", tag => Clan.FetchActivities(7, TAG: tag)),
        ("OnClanActivityPostFailed", $$"""POST groups/clan/{{G}}/activities mode=guest&id=anna&type=CENTURY&extra_data={"title":"Red","level":3,"open":true}&scopes=app,friends""", tag => Clan.PostActivity(Me, "century", [APP, FRIENDS], Things, tag)),
        ("OnClanMsgPostFailed", $$"""POST groups/clan/{{G}}/msg/post sender:mode=guest&sender:id=anna&msg={"title":"Red","level":3,"open":true}""", tag => Clan.PostMessage(Me, Things, tag)),
        ("OnClanTrailFailed", $"POST groups/clan/user/guest/anna/history clan_id={G}&evt=joined&start=0&limit=10", tag => Clan.FetchUserTrail(Me, "joined", TAG: tag)),

        ("OnClanZListFailed", "GET groups/clanz/list", tag => Clubs.ListClansZ(tag)),
        ("OnClanZCreationFailed", "POST groups/clanz/user/guest/anna/new title=Red&level=3&open=true", tag => GWClanZ.Create(Me, Things, tag)),
        ("OnClanZDetailsFailed", $"GET groups/clanz/{G}", tag => Clubs.GetClanZDetails(G, tag)),
        ("OnClanZUpdateFailed", $"POST groups/clanz/{G} mode=guest&id=anna&title=Red&level=3&open=true", tag => Clubs.UpdateClanZ(Second, Me, Things, tag)),
        ("OnClanZDeletionFailed", $"POST groups/clanz/{G}/delete mode=guest&id=anna", tag => Clubs.DeleteClanZ(Second, Me, TAG: tag)),
        ("OnClanZSearchFailed", "POST groups/clanz/search query=name~=wol&start=5&limit=3", tag => GWClanZ.Search(new Dictionary<string, string> { ["name"] = "~=wol" }, 5, 3, tag)),
        ("OnClanZConfigListFailed", "GET groups/clanz/configs", tag => GWClanZ.ListClanConfigs(tag)),
        ("OnClanZConfigListFailed", "GET groups/clanz/configs/limits", tag => GWClanZ.ListConfigDetails("limits", tag)),
        ("OnClanZRoleListFailed", "GET groups/clanz/roles", tag => GWClanZ.ListAvailableRoles(tag)),
        ("OnClanZPermissionListFailed", "GET groups/clanz/perms", tag => GWClanZ.ListAvailablePermissions(tag)),
        ("OnClanZJoinFailed", $"POST groups/clanz/{G}/user/guest/anna/join", tag => Clubs.JoinClanZ(Second, Me, new string('0', 32), "", tag)),
        ("OnClanZLeaveFailed", $"POST groups/clanz/{G}/user/guest/anna/leave", tag => ((GWClan)Second).Leave(Me, tag)),
        ("OnClanZMemberListFailed", $"GET groups/clanz/{G}/members", tag => Clubs.ListClanZMembers(Second, tag)),
        ("OnClanZAdminListFailed", $"GET groups/clanz/{G}/admins", tag => Clubs.ListClanZAdmins(Second, tag)),
        ("OnClanZAdminsUpdateFailed", $"POST groups/clanz/{G}/admins mode=guest&id=anna&users=[]", tag => Clubs.AddClanZAdmins(Second, Me, [], tag)),
        ("OnClanZAdminsUpdateFailed", $"POST groups/clanz/{G}/admins mode=guest&id=anna&users=[]&remove=1", tag => Clubs.RemoveClanZAdmins(Second, Me, [], tag)),
        ("OnClanZMembershipReqListingFailed", $"GET groups/clanz/{G}/membership/requests mode=guest&id=anna", tag => Clubs.ListClanZMembershipRequests(Second, Me, tag)),
        ("OnClanZMembershipUpdateFailed", $"POST groups/clanz/{G}/membership/requests mode=guest&id=anna&requests=[]", tag => Clubs.UpdateClanZMemberships(Second, Me, TAG: tag)),
        ("OnClanZMemberRemovalFailed", $"POST groups/clanz/{G}/user/guest/anna/remove user:mode=fb&user:id=b1", tag => Clubs.RemoveClanZMember(Second, Me, Bob, tag)),
        ("OnClanZOwnershipTransferFailed", $"POST groups/clanz/{G}/guest/anna/ownership/transfer user:mode=fb&user:id=b1", tag => Clubs.TransferClanZOwnership(Second, Me, Bob, TAG: tag)),
        ("OnClanZPromotionFailed", $"POST groups/clanz/{G}/guest/anna/promote user:mode=fb&user:id=b1&target_role=r", tag => Clubs.PromoteMember(Second, Me, Bob, "r", tag)),
        ("OnClanZDemotionFailed", $"POST groups/clanz/{G}/guest/anna/demote user:mode=fb&user:id=b1&target_role=r", tag => Clubs.DemoteMember(Second, Me, Bob, "r", tag)),
        ("OnClanZInviteListFailed", "GET groups/clanz/user/guest/anna/invites", tag => GWClanZ.ListClanInvites(Me, tag)),
        ("OnClanZInvitesFailed", $"POST groups/clanz/{G}/invites mode=guest&id=anna&users=[]", tag => Clubs.SendClanZInvites(Second, Me, [], tag)),
        ("OnClanZActivityFeedFailed", $"GET groups/clanz/{G}/activities start=0&limit=100", tag => Clubs.FetchClanZActivities(Second, TAG: tag)),
        ("OnClanZActivityPostFailed", $"POST groups/clanz/{G}/activities mode=guest&id=anna&type=A&scopes=", tag => Clubs.PostClanZActivity(Second, Me, "a", [], TAG: tag)),
        ("OnClanZMsgPostFailed", $$"""POST groups/clanz/{{G}}/msg/post sender:mode=guest&sender:id=anna&msg={}""", tag => Clubs.PostClanZMessage(Second, Me, new Dictionary<string, object?>(), tag)),
        ("OnClanZTrailFailed", "POST groups/clanz/user/guest/anna/history start=0&limit=10", tag => GWClanZ.FetchUserTrailForAllClans(Me, TAG: tag)),

        ("OnFactionListFailed", "GET groups/faction/list", tag => Clubs.ListFactions(tag)),
        ("OnFactionDetailsFailed", $"GET groups/faction/{Hyphens}", tag => Clubs.GetFactionDetails(G, tag)),
        ("OnFactionJoinFailed", $"POST groups/faction/{G}/user/guest/anna/join", tag => Faction.Join(Me, tag)),
        ("OnFactionLeaveFailed", $"POST groups/faction/{G}/user/guest/anna/leave", tag => Faction.Leave(Me, tag)),
        ("OnFactionActivityFeedFailed", $"GET groups/faction/{G}/activities start=0&limit=100", tag => Clubs.FetchFactionActivities(Faction, TAG: tag)),
        ("OnFactionActivityPostFailed", $"POST groups/faction/{G}/activities mode=guest&id=anna&type=A", tag => Faction.PostActivity(Me, "a", TAG: tag)),
        ("OnFactionMsgPostFailed", $$"""POST groups/faction/{{G}}/msg/post sender:mode=guest&sender:id=anna&msg={}""", tag => Faction.PostMessage(Me, new Dictionary<string, object?>(), tag)),

        ("OnGroupInventoryListFailed", $"GET inventory/groups/clan/{G}/user/guest/anna/list", tag => Items.Refresh(Me, tag)),
        ("OnGroupInventoryItemCreditFailed", $"POST inventory/groups/clan/{G}/user/guest/anna/credit item_id=bat&units=1", tag => Items.CreditItem(Me, "bat", TAG: tag)),
        ("OnGroupInventoryItemDebitFailed", $"POST inventory/groups/clanz/{G}/user/guest/anna/debit item_id=bat&units=2", tag => new GWGroupInventory(Second).DebitItem(Me, "bat", 2, tag)),
        ("OnGroupInventoryItemTransferFailed", $"POST inventory/groups/faction/{G}/user/guest/anna/transfer item_id=bat&units=1&target_type=clan&target_id=x", tag => new GWGroupInventory(Faction).TransferItem(Me, "clan", "x", "bat", TAG: tag)),
        ("OnGroupInventoryItemUpdateFailed", $$"""POST inventory/groups/clan/{{G}}/user/guest/anna/item/bat attribs={"a":"1","b":"x y"}&resources={"oil":2}""", tag => new GWGroupInventoryItem("bat").UpdateState(Clan, Me, Map, new Dictionary<string, long> { ["oil"] = 2 }, TAG: tag)),
        ("OnGroupWalletRetrievalFailed", $"GET wallet/groups/clanz/{G}", tag => new GWGroupWallet(Second).Refresh(tag)),
        ("OnGroupWalletDebitFailed", $"POST wallet/groups/clan/{G}/debit gold=2.5", tag => new GWGroupWallet(Clan).Debit(new Dictionary<string, float> { ["gold"] = 2.5f }, tag)),
        ("OnGroupWalletCreditFailed", $"POST wallet/groups/clan/{G}/credit gold=12345678&silver=300000000", tag => new GWGroupWallet(Clan).Credit(new Dictionary<string, float> { ["gold"] = 12345678, ["silver"] = 3e8f }, tag)),
        ("OnGroupScoreUpdateFailed", $"POST scores/groups/clan/{G}/user/guest/anna/set league_id=7&runs=+5", tag => Second.scores.UpdateScores(Me, new Dictionary<string, string> { ["runs"] = "+5" }, "7", tag)),
        ("OnGroupScoreRefreshFailed", $"GET scores/groups/clan/{G}/user/guest/anna", tag => Clan.scores.Refresh(Me, tag)),
        ("OnGroupStateKeyRetrievalFailed", $"GET storage/groups/clan/{G}/latest/keys", tag => Clan.ListGroupStateKeys(TAG: tag)),
        ("OnGroupStateRetrievalFailed", $"""GET storage/groups/clan/{G}/latest mode=guest&id=anna&keys=["motto"]""", tag => Second.FetchGroupState(Me, keys: ["motto"], TAG: tag)),
        ("OnGroupStateUpdateFailed", $$"""POST storage/groups/clan/{{G}}/latest mode=guest&id=anna&version=latest&checksum_method=sha1&states=[{"key":"motto","value":"Play straight"}]&checksum=6df9915cf75e3280a316e5effb67b3ec016b6f14""", tag => Clan.UpdateGroupState(Me, new Dictionary<string, string> { ["motto"] = "Play straight" }, TAG: tag)),
        ("OnGroupLockFailed", $"GET groups/clan/{G}/user/guest/anna/lock timeout=60", tag => Second.Lock(Me, TAG: tag)),
        ("OnGroupUnlockFailed", $"GET groups/clan/{G}/user/guest/anna/unlock", tag => Clan.Unlock(Me, tag)),

        ("OnTokenUpdateFailed", "POST social/graph/guest/anna/token token=t&expires=0", tag => Me.UpdateToken("t", 0, tag)),
        ("OnFriendListRetrievalFailed", "GET social/graph/guest/anna show=all&start=0&limit=10", tag => Me.FetchFriends(TAG: tag)),
        ("OnFriendRequestSendFailed", """POST social/graph/guest/anna/friend_requests friends=[{"mode":"fb","id":"b1"}]""", tag => Me.SendFriendRequests([Bob], tag)),
        ("OnFriendRequestRetrievalFailed", "GET social/graph/guest/anna/friend_requests", tag => Me.ListFriendRequests(tag)),
        ("OnFriendRequestReplyFailed", "POST social/graph/guest/anna/friend_requests/reply req_id=r&friend:mode=fb&friend:id=b1&reply=deny", tag => Me.FriendRequestReply(new("r", Bob), TAG: tag)),
        ("OnUnfriendFailed", "POST social/graph/guest/anna/friend_requests/unfriend confirm=0&friend:mode=fb&friend:id=b1", tag => GWManager.Unfriend(Me, Bob, TAG: tag)),
        ("OnOppnSearchFailed", "GET lobby/guest/anna compare=level&delta=3&start=0&limit=25", tag => Me.FindOpponents(limit: 25, TAG: tag)),
        ("OnRandomOppnSearchFailed", "GET lobby/guest/anna/random compare=level&delta=3&epsilon=5&limit=5&exclude_friends=0&limit=9", tag => Me.FindRandomOpponents(custom_queries: new Dictionary<string, string> { ["limit"] = "9" }, TAG: tag)),
        ("OnListGiftsFailed", "GET gifts/guest/anna/list start=0&limit=100&sort=asc", tag => Me.ListGiftRequests(TAG: tag)),
        ("OnNewGiftRequestFailed", """POST gifts/guest/anna/request/new expiry=86400&items=[{"processed":false,"auto_process":false,"item":{"a":1}}]&request_from=clan""", tag => GWGiftRequest.Create(Me, GWGiftRequestTarget.CLAN, Users, [Bat], TAG: tag)),
        ("OnGiftReplyFailed", "POST gifts/guest/anna/request/reply request_id=r&resp=deny&items=[]", tag => Me.GiftRequestReply(new("r"), accept: false, TAG: tag)),
        ("OnSendGiftsFailed", """POST gifts/guest/anna/send items=[]&to=[{"mode":"fb","id":"b1"}]""", tag => Me.SendGifts([], [Bob], tag)),

        ("OnChatPostFailed", "POST chat/user/fb/b1/post sender:mode=guest&sender:id=anna&msg=hi", tag => Bob.PostChatMsg(Me, "hi", tag)),
        ("OnChatPostFailed", "POST chat/session/s9/post sender:mode=guest&sender:id=anna&msg=hi", tag => GWManager.PostSessChatMsg(Me, "s9", "hi", tag)),
        ("OnChatPostFailed", "POST chat/broadcast/post sender:mode=guest&sender:id=anna&msg=hi", tag => GWManager.PostBroadcastChatMsg(Me, "hi", tag)),
        ("OnChatRetrivalFailed", "GET chat/user/guest/anna since=5&limit=10", tag => GWManager.FetchChat(Me, 5, 10, tag)),
        ("OnAppActivityFeedFailed", "GET activity start=0&limit=100", tag => GWManager.FetchAppActivityFeed(TAG: tag)),
        ("OnUserActivityInboxRetrievalFailed", "GET activity/guest/anna/inbox start=0&limit=100", tag => Me.FetchActivityInbox(TAG: tag)),
        ("OnUserActivityOutboxRetrievalFailed", "GET activity/guest/anna/outbox start=3&limit=4", tag => Me.FetchActivityOutbox(3, 4, tag)),
        ("OnActivityPostFailed", "POST activity/guest/anna/post type=CENTURY&scopes=all", tag => Me.PostActivity("century", TAG: tag)),
        ("OnInviteUsersFailed", """POST invites/guest/anna/send to=[{"mode":"fb","id":"b1"}]""", tag => GWManager.InviteUsers(Me, Users, tag)),
        ("OnInviteTrackbackFailed", "GET invites/trackback/c mode=guest&id=anna", tag => GWManager.TrackInvite(Me, "c", tag)),
        ("OnAppConfigFetchFailed", "GET config", tag => GWManager.FetchAppConfig(tag)),
        ("OnAppConfigFetchFailed", "GET config/k", tag => GWManager.FetchAppConfig("k", tag)),

        ("OnQuestsListFailed", "GET quests deleted=0", tag => GWManager.FetchAllQuests(false, tag)),
        ("OnUserQuestsListFailed", "GET quests/guest/anna", tag => Me.FetchQuests("", tag)),
        ("OnUserQuestStatusUpdateFailed", $"POST quests/{new string('0', 32)}/guest/anna status=active", tag => new GWUserQuestProgress(Me, new GWQuest()).UpdateStatus("active", tag)),
        ("OnUserQuestProgressUpdateFailed", $"POST quests/{new string('0', 32)}/guest/anna/progress runs=2.5", tag => new GWUserQuestProgress(Me, new GWQuest()).UpdateProgress(new Dictionary<string, double> { ["runs"] = 2.5 }, tag)),
        ("OnRewardsFetchFailed", "POST rewards/user/guest/anna/activity activity=nets&field=balls&value=60&nonce=", tag => GWManager.GetRewards(Me, "nets", "balls", "60", TAG: tag)),
        ("OnAllAchievementsFailed", "GET achievements", tag => GWManager.FetchAllAchievements(tag)),
        ("OnUserAchievementsFailed", "GET achievements/user/guest/anna", tag => Me.FetchAchievements(tag)),

        ("OnProfileSearchFailed", "POST profile/search query=level>=10&query=country=IN", tag => GWManager.SearchProfiles(new Dictionary<string, string> { ["level"] = ">=10", ["country"] = "IN" }, tag)),
        ("OnHistoryRequestFailed", "GET profile/guest/anna/history start=0&limit=5&order=desc", tag => Me.FetchHistory(0, 5, SortOrder.SORT_DESC, tag)),
        ("OnTimerAddFailed", "GET timer/guest/anna/add period=60", tag => Game.Backend.Timer.AddTimer(Me, 60, 2, tag)),
        ("OnTimerCancelFailed", "GET timer/t/cancel", tag => new Game.Backend.Timer(Me, "t", 0, 1).Cancel(tag)),
        ("OnGlobalInventoryListFailed", "GET inventory/list status=active", tag => new GWInventory().Refresh("active", tag)),
        ("OnGlobalItemDetailsFailed", "GET inventory/item/item_5006", tag => GWInventory.FetchGlobalItemDetails("item_5006", tag)),
        ("OnGlobalItemsFailed", "POST inventory/items item_id=1&item_id=2", tag => GWInventory.FetchMultipleItems(["1", "2"], tag)),
    ];

    /// <summary>
    /// Each row is sent four times, once for each kind of bad answer. A row passes if the request
    /// starts with its wire text and exactly one failure follows, with the row's event name, the
    /// error of that round and the tag that was handed in. No request succeeds here, so nothing is
    /// said about success events or parsed results.
    /// </summary>
    [Fact]
    public void Each_is_sent_as_the_server_wants_it_and_ends_once_in_its_own_failure_with_its_tag()
    {
        using var players = new TwoPlayers();
        // The requests need a player who is signed in, but the users in the paths are the static
        // ones above and don't come from this account.
        players.Play(TwoPlayers.Anna);
        // Kept in a local before it is replaced. If the lambda below read Transport when it runs,
        // it would find itself and call itself without end.
        var carry = players.Server.Transport!;
        // A proper refusal passes on its own code. A body that isn't JSON and an error status
        // without details both become E_SERVER_ERROR. Null stands for no answer at all: the
        // transport throws, and the caller must hear E_NO_NETWORK.
        foreach (var (reply, error) in new[] { (Refusal, "ERR_NOT_YOURS"), ("<html>", "E_SERVER_ERROR"), ("""{"status":"error"}""", "E_SERVER_ERROR"), (null, "E_NO_NETWORK") })
        {
            // Set once for each round. The lambda captures the reply of its own round, since
            // foreach makes a new variable each time.
            players.Server.Transport = async request =>
            {
                // The request still goes through the usual transport, and only the answer is
                // dropped and replaced. Even in the round without a network it has been handed
                // over before the exception is thrown.
                await carry(request);
                // A new HttpResponseMessage has status 200, so the refusals arrive as successful
                // HTTP replies and must be recognised from the body alone.
                return reply == null ? throw new HttpRequestException() : new() { Content = new StringContent(reply) };
            };
            // Rows run in the order of the table and share the static objects above. Several rows
            // may name the same event, as with the clan config list and the details of one config,
            // because two calls can end in one event.
            foreach (var (failure, wire, ask) in All)
            {
                // Without this the failures of earlier rows would still be in the list, and the
                // exact comparison two lines below would fail from the second row on.
                players.Failures.Clear();
                // The wire text also serves as the tag, so a wrong tag in a failure shows which
                // request it came from. Only the start is compared: the rewards row ends at nonce=
                // because the value after it isn't fixed. The price is that extra fields at the
                // end go unnoticed. Numbers are pinned closely: 0.1f goes out as
                // 0.100000001490116, the float widened to a double and cut to 15 digits, while
                // 3e8f goes out in full as 300000000, without an exponent.
                Assert.StartsWith(wire, players.Do(() => ask(wire)));
                // Compares the whole list, so an event raised twice, a second event beside the
                // right one, or none at all fails here.
                Assert.Equal([(failure, error, wire)], players.Failures);
            }
        }

        // The hubs whose failure events must all be covered. The list is kept by hand, so a new
        // hub is searched only after it is added here.
        Type[] hubs =
        [
            typeof(Hub.Sessions), typeof(Hub.Groups.Clan), typeof(Hub.Groups.ClanZ), typeof(Hub.Groups.Faction), typeof(Hub.Groups.Inventory), typeof(Hub.Groups.Wallet),
            typeof(Hub.Groups.Scores), typeof(Hub.Groups.Storage), typeof(Hub.Groups.Lock), typeof(Hub.Social), typeof(Hub.Lobby), typeof(Hub.Gifts), typeof(Hub.Chat),
            typeof(Hub.ActivityFeed), typeof(Hub.Invites), typeof(Hub.AppConfig), typeof(Hub.Quests), typeof(Hub.Rewards), typeof(Hub.Achievements),
        ];
        // Works in one direction only: Except leaves the events that have no row, while a row
        // whose event lies in none of these hubs goes unnoticed here. Names are compared without
        // their hub, so one row covers events of the same name in two hubs.
        Assert.Empty(TwoPlayers.FailureEventsOf(hubs).Except(All.Select(static row => row.Failure)));
    }
}
