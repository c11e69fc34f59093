/*
 * Gives listeners one place to find the signals of clan requests. Each property stores nothing and
 * hands out the Done or Failed signal of the matching operation in Clans, so adding a handler here
 * adds it to the signal that Clans holds. The success signals differ in what they carry before the
 * final tag, while the failure signals share one type, so a single handler can serve several of
 * them.
 */
using Game.Backend.ActivityFeed;
using Game.Backend.Groups;
using static Game.Backend.Groups.Manager;

namespace Game.Backend.Events.Groups;

/// <summary>What comes of the requests about clans.</summary>
public static class Clan
{
    public static Signal<List<GWClan>, string?> OnClanListRetrieved => Clans.Listing.Done;
    public static Signal<GWException, string?> OnClanListFailed => Clans.Listing.Failed;
    public static Signal<GWUser, GWClan, string?> OnClanCreated => Clans.Creation.Done;
    public static Signal<GWException, string?> OnClanCreationFailed => Clans.Creation.Failed;
    public static Signal<GWClan, string?> OnClanDetailsRetrieved => Clans.Details.Done;
    public static Signal<GWException, string?> OnClanDetailsFailed => Clans.Details.Failed;
    /// <summary>
    /// Two nullable strings follow the clan, so a handler that mixes them up still compiles. The
    /// tag is the last one, as in the other signals.
    /// </summary>
    public static Signal<GWUser, GWClan, string?, string?> OnClanJoined => Clans.Joining.Done;
    public static Signal<GWException, string?> OnClanJoinFailed => Clans.Joining.Failed;
    public static Signal<GWUser, GWClan, string?> OnClanLeft => Clans.Leaving.Done;
    public static Signal<GWException, string?> OnClanLeaveFailed => Clans.Leaving.Failed;
    /// <summary>
    /// Keyed by player, with a value that may be null, so a member can be present without one. The
    /// admin list below is a plain list of players and needs a different handler.
    /// </summary>
    public static Signal<GWClan, Dictionary<GWUser, string?>, string?> OnClanMemberListRetrieved => Clans.Members.Done;
    public static Signal<GWException, string?> OnClanMemberListFailed => Clans.Members.Failed;
    public static Signal<GWClan, List<GWUser>, string?> OnClanAdminListRetrieved => Clans.Admins.Done;
    public static Signal<GWException, string?> OnClanAdminListFailed => Clans.Admins.Failed;
    public static Signal<GWClan, List<GWActivityRecord>, string?> OnClanActivityFeedRetrieved => Clans.Feed.Done;
    public static Signal<GWException, string?> OnClanActivityFeedFailed => Clans.Feed.Failed;
    public static Signal<GWUser, GWClan, string?> OnClanActivityPosted => Clans.Activity.Done;
    public static Signal<GWException, string?> OnClanActivityPostFailed => Clans.Activity.Failed;
    /// <summary>
    /// Has the same shape as OnClanActivityPosted. A handler added to both cannot tell from its
    /// arguments which of the two was posted.
    /// </summary>
    public static Signal<GWUser, GWClan, string?> OnClanMsgPosted => Clans.Message.Done;
    public static Signal<GWException, string?> OnClanMsgPostFailed => Clans.Message.Failed;
    /// <summary>
    /// A long stands between the clans and the tag, so a handler written for OnClanListRetrieved
    /// does not fit here.
    /// </summary>
    public static Signal<List<GWClan>, long, string?> OnClanSearchCompleted => Clans.Searching.Done;
    public static Signal<GWException, string?> OnClanSearchFailed => Clans.Searching.Failed;
    public static Signal<List<GWGroupConfig>, string?> OnClanConfigRetrieved => Clans.Configs.Done;
    public static Signal<GWException, string?> OnClanConfigListFailed => Clans.Configs.Failed;
    public static Signal<List<GWClanRole>, string?> OnClanRolesRetrieved => Clans.Roles.Done;
    public static Signal<GWException, string?> OnClanRoleListFailed => Clans.Roles.Failed;
    /// <summary>
    /// Looked up by permission name. The dictionary's indexer throws for a name that is not in it,
    /// so use TryGetValue where a name may be absent.
    /// </summary>
    public static Signal<Dictionary<string, bool>, string?> OnClanPermissionsRetrieved => Clans.Permissions.Done;
    public static Signal<GWException, string?> OnClanPermissionListFailed => Clans.Permissions.Failed;
    public static Signal<GWUser, List<GWGroupInvite>, string?> OnClanInvitesRetrieved => Clans.Invites.Done;
    public static Signal<GWException, string?> OnClanInviteListFailed => Clans.Invites.Failed;
    public static Signal<List<GWGroupTrailRecord>, string?> OnClanTrailRetrieved => Clans.Trail.Done;
    public static Signal<GWException, string?> OnClanTrailFailed => Clans.Trail.Failed;
    /// <summary>
    /// Carries a bool that OnClanLeft does not have, although player and clan come first in both.
    /// </summary>
    public static Signal<GWUser, GWClan, bool, string?> OnClanDeleted => Clans.Deletion.Done;
    public static Signal<GWException, string?> OnClanDeletionFailed => Clans.Deletion.Failed;
    public static Signal<GWUser, GWClan, string?> OnClanUpdated => Clans.Updating.Done;
    public static Signal<GWException, string?> OnClanUpdateFailed => Clans.Updating.Failed;
    public static Signal<GWUser, GWClan, List<GWUser>, string?> OnClanAdminsUpdated => Clans.AdminChange.Done;
    public static Signal<GWException, string?> OnClanAdminsUpdateFailed => Clans.AdminChange.Failed;
    public static Signal<GWClan, List<GWClanMembershipRequest>, string?> OnClanMembershipRequestsRetrieved => Clans.Requests.Done;
    public static Signal<GWException, string?> OnClanMembershipReqListingFailed => Clans.Requests.Failed;
    /// <summary>
    /// Brings the list of membership requests along with player and clan; the counterpart in ClanZ
    /// has no such list.
    /// </summary>
    public static Signal<GWUser, GWClan, List<GWClanMembershipRequest>, string?> OnClanMembershipsUpdated => Clans.Answers.Done;
    public static Signal<GWException, string?> OnClanMembershipUpdateFailed => Clans.Answers.Failed;
    public static Signal<GWUser, GWClan, string?> OnClanInvitesSent => Clans.Inviting.Done;
    public static Signal<GWException, string?> OnClanInvitesFailed => Clans.Inviting.Failed;
    /// <summary>
    /// The clan comes first here, not the player, and two players follow. As both have the same
    /// type, the compiler does not notice if a handler swaps them; their order is set where
    /// Clans.Removal is raised. The ownership transfer below has the same shape.
    /// </summary>
    public static Signal<GWClan, GWUser, GWUser, string?> OnClanMemberRemoved => Clans.Removal.Done;
    public static Signal<GWException, string?> OnClanMemberRemovalFailed => Clans.Removal.Failed;
    public static Signal<GWClan, GWUser, GWUser, string?> OnClanOwnershipTransferred => Clans.Transfer.Done;
    public static Signal<GWException, string?> OnClanOwnershipTransferFailed => Clans.Transfer.Failed;
    /// <summary>
    /// The string before the tag is not nullable, unlike the tag. Promotion and demotion have the
    /// same shape, so a handler shared by both needs another way to know the direction.
    /// </summary>
    public static Signal<GWClan, GWUser, string, string?> OnClanPromotionSucceeded => Clans.Promotion.Done;
    public static Signal<GWException, string?> OnClanPromotionFailed => Clans.Promotion.Failed;
    public static Signal<GWClan, GWUser, string, string?> OnClanDemotionSucceeded => Clans.Demotion.Done;
    public static Signal<GWException, string?> OnClanDemotionFailed => Clans.Demotion.Failed;
}
