/*
 * Offers the requests about clans as methods that take a GWClanZ. Those that need no existing
 * clan, such as listing, creating and searching, go straight to the ClansZ module. Most of those
 * about a given clan call their counterparts for GWClan, which is possible because GWClanZ derives
 * from it, and clan.Module then leads to the right module. A change to such a counterpart
 * therefore reaches both kinds.
 */
using Game.Backend.ActivityFeed;
using Attributes = System.Collections.Generic.IReadOnlyDictionary<string, object?>;
using Entries = System.Collections.Generic.IReadOnlyList<System.Collections.Generic.IReadOnlyDictionary<string, string>>;
using Requests = System.Collections.Generic.IReadOnlyList<Game.Backend.Groups.GWClanZMembershipRequest>;

namespace Game.Backend.Groups;

/// <content>Clans of the second kind.</content>
public static partial class Manager
{
    /// <summary>
    /// There is no clan here whose Module could be asked, so the module is named outright; the same
    /// holds for creating, searching, permissions, configurations, roles and invites.
    /// </summary>
    public static void ListClansZ(string? TAG = null) => ClansZ.List(TAG);

    /// <summary>
    /// The reply is read into the clan passed in, so the caller can go on using that record.
    /// </summary>
    public static void GetClanZDetails(GWClanZ clan, string? TAG = null) => clan.Module.FetchDetails(clan, clan.IdToString(), TAG);

    /// <summary>
    /// Makes a new record, which the caller gets to see only through the event. An empty or
    /// malformed id throws here, before the request.
    /// </summary>
    public static void GetClanZDetails(string clan_id, string? TAG = null) => GetClanZDetails(new GWClanZ(clan_id), TAG);

    public static void CreateClanZ(GWUser owner, Attributes? attributes, string? TAG = null) => ClansZ.Create(owner, attributes, TAG);

    public static void SearchClansZ(IReadOnlyDictionary<string, string> queries, int start = 0, int? limit = null, string? TAG = null) =>
        ClansZ.Search(queries, start, limit, TAG);

    public static void ListAvailableClanZPermissions(string? TAG = null) => ClansZ.ListPermissions(TAG);

    public static void ListClanZConfigs(string? TAG = null) => ClansZ.ListConfigs(TAG);

    public static void ListClanZConfigDetails(string config_type, string? TAG = null) => ClansZ.FetchConfig(config_type, TAG);

    public static void ListAvailableClanZRoles(string? TAG = null) => ClansZ.ListRoles(TAG);

    public static void ListClanZInvites(GWUser user, string? TAG = null) => ClansZ.ListInvites(user, TAG);

    /// <summary>
    /// The clan may be null, so its Module can't be relied on and ClansZ is named instead.
    /// </summary>
    public static void FetchUserTrailClanZ(GWUser user, GWClanZ? clan = null, string? evt_type = null, ulong start = 0, ulong limit = 10, string? TAG = null) =>
        ClansZ.FetchTrail(user, clan, evt_type, start, limit, TAG);

    public static void DeleteClanZ(GWClanZ clan, GWUser user, bool force = false, string? TAG = null) => DeleteClan(clan, user, force, TAG);

    /// <summary>
    /// TAG is passed by name because force_overwrite_attribs stands before it in UpdateClan. That
    /// one isn't offered here and stays false.
    /// </summary>
    public static void UpdateClanZ(GWClanZ clan, GWUser user, Attributes? new_attribs, string? TAG = null) => UpdateClan(clan, user, new_attribs, TAG: TAG);

    /// <summary>
    /// Both invite_id and role may be left null; they are handed on as they are.
    /// </summary>
    public static void JoinClanZ(GWClanZ clan, GWUser user, string? invite_id = null, string? role = null, string? TAG = null) =>
        JoinClan(clan, user, invite_id, role, TAG);

    public static void LeaveClanZ(GWClanZ clan, GWUser user, string? TAG = null) => LeaveClan(clan, user, TAG);

    public static void ListClanZMembers(GWClanZ clan, string? TAG = null) => ListClanMembers(clan, TAG);

    public static void ListClanZAdmins(GWClanZ clan, string? TAG = null) => ListClanAdmins(clan, TAG);

    /// <summary>
    /// Adding and removing end in the same ChangeAdmins of the module, told apart by a flag that
    /// the two GWClan methods set.
    /// </summary>
    public static void AddClanZAdmins(GWClanZ clan, GWUser user, Entries new_admins, string? TAG = null) => AddClanAdmins(clan, user, new_admins, TAG);

    public static void RemoveClanZAdmins(GWClanZ clan, GWUser user, Entries admins_to_remove, string? TAG = null) =>
        RemoveClanAdmins(clan, user, admins_to_remove, TAG);

    public static void ListClanZMembershipRequests(GWClanZ clan, GWUser user, string? TAG = null) => ListClanMembershipRequests(clan, user, TAG);

    /// <summary>
    /// Lists left null become empty ones in UpdateClanMemberships, so a caller may give only the
    /// accepted or only the rejected.
    /// </summary>
    public static void UpdateClanZMemberships(
        GWClanZ clan, GWUser user, string? accepted_role = null, Requests? accepted = null, Requests? rejected = null, string? TAG = null) =>
        UpdateClanMemberships(clan, user, accepted_role, accepted, rejected, TAG);

    /// <summary>
    /// Both people are of the same type, so the compiler can't catch a mix-up: the one who acts
    /// comes first, the one to be removed second.
    /// </summary>
    public static void RemoveClanZMember(GWClanZ clan, GWUser admin, GWUser target_user, string? TAG = null) => RemoveClanMember(clan, admin, target_user, TAG);

    /// <summary>
    /// The present caller comes before the new owner, and the old owner's next role may be left
    /// open with null.
    /// </summary>
    public static void TransferClanZOwnership(GWClanZ clan, GWUser caller, GWUser new_owner, string? old_owner_new_role = null, string? TAG = null) =>
        TransferClanOwnership(clan, caller, new_owner, old_owner_new_role, TAG);

    public static void SendClanZInvites(GWClanZ clan, GWUser user, Entries invitees, string? TAG = null) => SendClanInvites(clan, user, invitees, TAG);

    /// <summary>
    /// A since_ts of 0 is the default and stands for no lower bound in time; start and limit choose
    /// the page.
    /// </summary>
    public static void FetchClanZActivities(GWClanZ clan, ulong since_ts = 0, uint start = 0, uint limit = 100, string? TAG = null) =>
        FetchClanActivities(clan, since_ts, start, limit, TAG);

    public static void PostClanZActivity(
        GWClanZ clan, GWUser user, string activity_type, GWActivityRecord.Scopes[]? scopes = null, Attributes? extra_data = null, string? TAG = null) =>
        PostClanActivity(clan, user, activity_type, scopes, extra_data, TAG);

    /// <summary>
    /// The message is passed as named values, and the overload for GWClan hands it to the clan's
    /// module.
    /// </summary>
    public static void PostClanZMessage(GWClanZ clan, GWUser user, Attributes msg, string? TAG = null) => PostClanMessage(clan, user, msg, TAG);
}
