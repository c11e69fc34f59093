/*
 * Forwards requests about clans to the module that serves their kind and keeps one module for each
 * of the two kinds. Methods given a clan ask clan.Module, so they also serve a GWClanZ passed as a
 * GWClan. Methods without one, and the user's trail, where the clan is optional, name Clans and so
 * concern the first kind only. The methods return nothing and take a TAG that travels along with
 * the request.
 */
using Game.Backend.ActivityFeed;
using Attributes = System.Collections.Generic.IReadOnlyDictionary<string, object?>;
using Entries = System.Collections.Generic.IReadOnlyList<System.Collections.Generic.IReadOnlyDictionary<string, string>>;
using Requests = System.Collections.Generic.IReadOnlyList<Game.Backend.Groups.GWClanZMembershipRequest>;

namespace Game.Backend.Groups;

/// <summary>The way in to all requests about clans and factions. A clan's own kind decides where its request goes.</summary>
public static partial class Manager
{
    /// <summary>
    /// The first kind uses roles and membership requests as they are read, so both conversions give
    /// back what they get.
    /// </summary>
    internal static readonly ClanModule<GWClan, GWClanRole, GWClanMembershipRequest> Clans =
        new("groups/clan/") { RoleOf = static role => role, RequestOf = static request => request };

    /// <summary>
    /// The second kind has its own role type and a plainer request. Roles are wrapped in a new
    /// GWClanZRole, and requests pass through WithoutScores.
    /// </summary>
    internal static readonly ClanModule<GWClanZ, GWClanZRole, GWClanZMembershipRequest> ClansZ =
        new("groups/clanz/") { RoleOf = static role => new(role), RequestOf = WithoutScores };

    public static void ListClans(string? TAG = null) => Clans.List(TAG);

    /// <summary>
    /// Asking clan.Module, not Clans, keeps a GWClanZ on its own addresses. The id goes in the
    /// format of IdToString, whereas factions use hyphens in this request.
    /// </summary>
    public static void GetClanDetails(GWClan clan, string? TAG = null) => clan.Module.FetchDetails(clan, clan.IdToString(), TAG);

    /// <summary>
    /// An id alone doesn't tell the kind, and this makes a GWClan of it; for the second kind
    /// GetClanZDetails has to be called.
    /// </summary>
    public static void GetClanDetails(string clan_id, string? TAG = null) => GetClanDetails(new GWClan(clan_id), TAG);

    public static void CreateClan(GWUser owner, Attributes? attributes, string? TAG = null) => Clans.Create(owner, attributes, TAG);

    /// <summary>
    /// A null limit means that the caller sets none; it is handed on as null.
    /// </summary>
    public static void SearchClans(IReadOnlyDictionary<string, string> queries, int start = 0, int? limit = null, string? TAG = null) =>
        Clans.Search(queries, start, limit, TAG);

    public static void ListAvailableClanPermissions(string? TAG = null) => Clans.ListPermissions(TAG);

    public static void ListClanConfigs(string? TAG = null) => Clans.ListConfigs(TAG);

    public static void ListConfigDetails(string config_type, string? TAG = null) => Clans.FetchConfig(config_type, TAG);

    public static void ListAvailableClanRoles(string? TAG = null) => Clans.ListRoles(TAG);

    public static void ListClanInvites(GWUser user, string? TAG = null) => Clans.ListInvites(user, TAG);

    /// <summary>
    /// Without a clan the trail isn't narrowed to one. Because of that null the module can't come
    /// from the clan, so even a GWClanZ given here is asked for through Clans.
    /// </summary>
    public static void FetchUserTrail(GWUser user, GWClan? clan = null, string? evt_type = null, ulong start = 0, ulong limit = 10, string? TAG = null) =>
        Clans.FetchTrail(user, clan, evt_type, start, limit, TAG);

    public static void DeleteClan(GWClan clan, GWUser user, bool force = false, string? TAG = null) => clan.Module.Delete(clan, user, force, TAG);

    /// <summary>
    /// Overwriting attributes by force has to be asked for; the default is false, and UpdateClanZ
    /// relies on that.
    /// </summary>
    public static void UpdateClan(GWClan clan, GWUser user, Attributes? new_attribs, bool force_overwrite_attribs = false, string? TAG = null) =>
        clan.Module.Update(clan, user, new_attribs, force_overwrite_attribs, TAG);

    public static void JoinClan(GWClan clan, GWUser user, string? invite_id = null, string? role = null, string? TAG = null) =>
        clan.Module.Join(clan, user, invite_id, role, TAG);

    public static void LeaveClan(GWClan clan, GWUser user, string? TAG = null) => clan.Module.Leave(clan, user, TAG);

    public static void ListClanMembers(GWClan clan, string? TAG = null) => clan.Module.ListMembers(clan, TAG);

    public static void ListClanAdmins(GWClan clan, string? TAG = null) => clan.Module.ListAdmins(clan, TAG);

    /// <summary>
    /// Shares ChangeAdmins with RemoveClanAdmins; only isToRemove tells the two apart, so a swapped
    /// flag would turn one into the other.
    /// </summary>
    public static void AddClanAdmins(GWClan clan, GWUser user, Entries new_admins, string? TAG = null) =>
        clan.Module.ChangeAdmins(clan, user, new_admins, isToRemove: false, TAG);

    public static void RemoveClanAdmins(GWClan clan, GWUser user, Entries admins_to_remove, string? TAG = null) =>
        clan.Module.ChangeAdmins(clan, user, admins_to_remove, isToRemove: true, TAG);

    public static void ListClanMembershipRequests(GWClan clan, GWUser user, string? TAG = null) => clan.Module.ListRequests(clan, user, TAG);

    /// <summary>
    /// Null lists are replaced by empty ones, so AnswerRequests can go through both without testing
    /// for null.
    /// </summary>
    public static void UpdateClanMemberships(
        GWClan clan, GWUser user, string? accepted_role = null, Requests? accepted = null, Requests? rejected = null, string? TAG = null) =>
        clan.Module.AnswerRequests(clan, user, accepted_role, accepted ?? [], rejected ?? [], TAG);

    /// <summary>
    /// The acting admin goes first and the member to be removed second; both are GWUser, so swapped
    /// arguments would still compile.
    /// </summary>
    public static void RemoveClanMember(GWClan clan, GWUser admin, GWUser target_user, string? TAG = null) =>
        clan.Module.RemoveMember(clan, admin, target_user, TAG);

    /// <summary>
    /// Here too the order matters: caller first, then new_owner. Null for old_owner_new_role names
    /// no role for the former owner.
    /// </summary>
    public static void TransferClanOwnership(GWClan clan, GWUser caller, GWUser new_owner, string? old_owner_new_role = null, string? TAG = null) =>
        clan.Module.TransferOwnership(clan, caller, new_owner, old_owner_new_role, TAG);

    /// <summary>
    /// Differs from DemoteMember only in the flag. The new role isn't compared with the member's
    /// present one here, so the caller has to choose the method that fits the role.
    /// </summary>
    public static void PromoteMember(GWClan clan, GWUser caller, GWUser member, string new_role, string? TAG = null) =>
        clan.Module.ChangeRole(clan, caller, member, new_role, isPromotion: true, TAG);

    public static void DemoteMember(GWClan clan, GWUser caller, GWUser member, string new_role, string? TAG = null) =>
        clan.Module.ChangeRole(clan, caller, member, new_role, isPromotion: false, TAG);

    public static void SendClanInvites(GWClan clan, GWUser user, Entries invitees, string? TAG = null) => clan.Module.Invite(clan, user, invitees, TAG);

    /// <summary>
    /// By default asks for the first 100 activities; for the next 100 a caller passes start as 100
    /// and keeps the limit.
    /// </summary>
    public static void FetchClanActivities(GWClan clan, ulong since_ts = 0, uint start = 0, uint limit = 100, string? TAG = null) =>
        clan.Module.FetchActivities(clan, since_ts, start, limit, TAG);

    /// <summary>
    /// Scopes and extra data are optional and go on to the module as null when not given.
    /// </summary>
    public static void PostClanActivity(
        GWClan clan, GWUser user, string activity_type, GWActivityRecord.Scopes[]? scopes = null, Attributes? extra_data = null, string? TAG = null) =>
        clan.Module.PostActivity(clan, user, activity_type, scopes, extra_data, TAG);

    public static void PostClanMessage(GWClan clan, GWUser user, Attributes msg, string? TAG = null) => clan.Module.PostMessage(clan, user, msg, TAG);

    /// <summary>
    /// Turns a request of the first kind into the plainer one of the second, keeping its id, user
    /// and expiry. The failed mark and extra_data have no place there and are dropped.
    /// </summary>
    private static GWClanZMembershipRequest WithoutScores(GWClanMembershipRequest request)
    {
        // Empties the scores of the very user object in the request, not of a copy, so the request
        // passed in loses them as well.
        request.user.profile_scores.scores.Clear();
        return new(request.request_id, request.user, request.expiry_time);
    }
}
