/*
 * Gives listeners the signals of requests about the second kind of clan, laid out like those in
 * Clan but with the GWClanZ types. The properties store nothing and hand out the Done or Failed
 * signal of an operation in ClansZ. The exception is OnClanZMembershipsUpdated, a signal created
 * and kept here. Handlers for the two kinds of clan are not interchangeable where a clan, role or
 * membership request is carried, but the failure signals have the same type in both.
 */
using Game.Backend.ActivityFeed;
using Game.Backend.Groups;
using static Game.Backend.Groups.Manager;

namespace Game.Backend.Events.Groups;

/// <summary>What comes of the requests about clans of the second kind.</summary>
public static class ClanZ
{
    public static Signal<List<GWClanZ>, string?> OnClanZListRetrieved => ClansZ.Listing.Done;
    public static Signal<GWException, string?> OnClanZListFailed => ClansZ.Listing.Failed;
    public static Signal<GWUser, GWClanZ, string?> OnClanZCreated => ClansZ.Creation.Done;
    public static Signal<GWException, string?> OnClanZCreationFailed => ClansZ.Creation.Failed;
    public static Signal<GWClanZ, string?> OnClanZDetailsRetrieved => ClansZ.Details.Done;
    public static Signal<GWException, string?> OnClanZDetailsFailed => ClansZ.Details.Failed;
    /// <summary>
    /// Takes four arguments, the last two both nullable strings. Keep their order in a handler,
    /// since a swap compiles; the tag is the last.
    /// </summary>
    public static Signal<GWUser, GWClanZ, string?, string?> OnClanZJoined => ClansZ.Joining.Done;
    public static Signal<GWException, string?> OnClanZJoinFailed => ClansZ.Joining.Failed;
    public static Signal<GWUser, GWClanZ, string?> OnClanZLeft => ClansZ.Leaving.Done;
    public static Signal<GWException, string?> OnClanZLeaveFailed => ClansZ.Leaving.Failed;
    /// <summary>
    /// The value beside a player may be null, so test it before use. Finding a player in the
    /// dictionary depends on how GWUser defines equality.
    /// </summary>
    public static Signal<GWClanZ, Dictionary<GWUser, string?>, string?> OnClanZMemberListRetrieved => ClansZ.Members.Done;
    public static Signal<GWException, string?> OnClanZMemberListFailed => ClansZ.Members.Failed;
    public static Signal<GWClanZ, List<GWUser>, string?> OnClanZAdminListRetrieved => ClansZ.Admins.Done;
    public static Signal<GWException, string?> OnClanZAdminListFailed => ClansZ.Admins.Failed;
    public static Signal<GWClanZ, List<GWActivityRecord>, string?> OnClanZActivityFeedRetrieved => ClansZ.Feed.Done;
    public static Signal<GWException, string?> OnClanZActivityFeedFailed => ClansZ.Feed.Failed;
    public static Signal<GWUser, GWClanZ, string?> OnClanZActivityPosted => ClansZ.Activity.Done;
    public static Signal<GWException, string?> OnClanZActivityPostFailed => ClansZ.Activity.Failed;
    public static Signal<GWUser, GWClanZ, string?> OnClanZMsgPosted => ClansZ.Message.Done;
    public static Signal<GWException, string?> OnClanZMsgPostFailed => ClansZ.Message.Failed;
    /// <summary>
    /// The long comes before the tag and is missing from OnClanZListRetrieved, so the two need
    /// separate handlers.
    /// </summary>
    public static Signal<List<GWClanZ>, long, string?> OnClanZSearchCompleted => ClansZ.Searching.Done;
    public static Signal<GWException, string?> OnClanZSearchFailed => ClansZ.Searching.Failed;
    /// <summary>
    /// Carries GWGroupConfig, the same type as for clans, so one handler can serve both kinds; the
    /// roles below have a type of their own.
    /// </summary>
    public static Signal<List<GWGroupConfig>, string?> OnClanZConfigRetrieved => ClansZ.Configs.Done;
    public static Signal<GWException, string?> OnClanZConfigListFailed => ClansZ.Configs.Failed;
    public static Signal<List<GWClanZRole>, string?> OnClanZRolesRetrieved => ClansZ.Roles.Done;
    public static Signal<GWException, string?> OnClanZRoleListFailed => ClansZ.Roles.Failed;
    public static Signal<Dictionary<string, bool>, string?> OnClanZPermissionsRetrieved => ClansZ.Permissions.Done;
    public static Signal<GWException, string?> OnClanZPermissionListFailed => ClansZ.Permissions.Failed;
    public static Signal<GWUser, List<GWGroupInvite>, string?> OnClanZInvitesRetrieved => ClansZ.Invites.Done;
    public static Signal<GWException, string?> OnClanZInviteListFailed => ClansZ.Invites.Failed;
    public static Signal<List<GWGroupTrailRecord>, string?> OnClanZTrailRetrieved => ClansZ.Trail.Done;
    public static Signal<GWException, string?> OnClanZTrailFailed => ClansZ.Trail.Failed;
    /// <summary>
    /// The bool stands between the clan and the tag; handlers for leaving or updating, which lack
    /// it, do not fit.
    /// </summary>
    public static Signal<GWUser, GWClanZ, bool, string?> OnClanZDeleted => ClansZ.Deletion.Done;
    public static Signal<GWException, string?> OnClanZDeletionFailed => ClansZ.Deletion.Failed;
    public static Signal<GWUser, GWClanZ, string?> OnClanZUpdated => ClansZ.Updating.Done;
    public static Signal<GWException, string?> OnClanZUpdateFailed => ClansZ.Updating.Failed;
    public static Signal<GWUser, GWClanZ, List<GWUser>, string?> OnClanZAdminsUpdated => ClansZ.AdminChange.Done;
    public static Signal<GWException, string?> OnClanZAdminsUpdateFailed => ClansZ.AdminChange.Failed;
    public static Signal<GWClanZ, List<GWClanZMembershipRequest>, string?> OnClanZMembershipRequestsRetrieved => ClansZ.Requests.Done;
    public static Signal<GWException, string?> OnClanZMembershipReqListingFailed => ClansZ.Requests.Failed;
    /// <summary>
    /// The only signal this class owns: it is not ClansZ.Answers.Done, so a handler added here
    /// hears nothing unless this very field is raised. It carries player, clan and tag but no list
    /// of requests, where the clans' counterpart has one. Making it a forwarding property like its
    /// neighbours would only compile if the types agreed.
    /// </summary>
    public static readonly Signal<GWUser, GWClanZ, string?> OnClanZMembershipsUpdated = new();
    /// <summary>
    /// Failure still comes from ClansZ.Answers, so the two outcomes of one operation reach
    /// listeners through signals held in different places.
    /// </summary>
    public static Signal<GWException, string?> OnClanZMembershipUpdateFailed => ClansZ.Answers.Failed;
    public static Signal<GWUser, GWClanZ, string?> OnClanZInvitesSent => ClansZ.Inviting.Done;
    public static Signal<GWException, string?> OnClanZInvitesFailed => ClansZ.Inviting.Failed;
    /// <summary>
    /// The clan leads and two players of the same type follow, so check their order where
    /// ClansZ.Removal is raised before relying on it. OnClanZOwnershipTransferred is built alike.
    /// </summary>
    public static Signal<GWClanZ, GWUser, GWUser, string?> OnClanZMemberRemoved => ClansZ.Removal.Done;
    public static Signal<GWException, string?> OnClanZMemberRemovalFailed => ClansZ.Removal.Failed;
    public static Signal<GWClanZ, GWUser, GWUser, string?> OnClanZOwnershipTransferred => ClansZ.Transfer.Done;
    public static Signal<GWException, string?> OnClanZOwnershipTransferFailed => ClansZ.Transfer.Failed;
    public static Signal<GWClanZ, GWUser, string, string?> OnClanZPromotionSucceeded => ClansZ.Promotion.Done;
    public static Signal<GWException, string?> OnClanZPromotionFailed => ClansZ.Promotion.Failed;
    /// <summary>
    /// Matches the promotion signal in its types, including the non-nullable string before the tag,
    /// so only the signal itself shows that this was a demotion.
    /// </summary>
    public static Signal<GWClanZ, GWUser, string, string?> OnClanZDemotionSucceeded => ClansZ.Demotion.Done;
    public static Signal<GWException, string?> OnClanZDemotionFailed => ClansZ.Demotion.Failed;
}
