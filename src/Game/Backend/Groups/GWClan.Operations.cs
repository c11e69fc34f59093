/*
 * Lets callers ask things of a clan object instead of going to Manager. The methods fill in
 * defaults and pass the clan and the arguments on; FetchUserTrail alone goes to the clan's Module
 * directly. None returns a result, since replies arrive as events. The static methods concern no
 * particular clan, and GWClanZ hides each of them with one that asks about its own kind. The
 * methods on an instance are inherited.
 */
using Game.Backend.ActivityFeed;
using Attributes = System.Collections.Generic.IReadOnlyDictionary<string, object?>;
using Entries = System.Collections.Generic.IReadOnlyList<System.Collections.Generic.IReadOnlyDictionary<string, string>>;
using Requests = System.Collections.Generic.IReadOnlyList<Game.Backend.Groups.GWClanZMembershipRequest>;

namespace Game.Backend.Groups;

/// <content>The requests about clans, from a clan itself. A clan of the second kind inherits those about one clan.</content>
public partial class GWClan
{
    public static void Create(GWUser owner, Attributes? attributes, string? TAG = null) => Manager.CreateClan(owner, attributes, TAG);

    /// <summary>
    /// The limit has no number as its default, unlike those of the trail and the activities; null
    /// is passed on as it is.
    /// </summary>
    public static void Search(IReadOnlyDictionary<string, string> queries, int start = 0, int? limit = null, string? TAG = null) =>
        Manager.SearchClans(queries, start, limit, TAG);

    public static void ListAvailablePermissions(string? TAG = null) => Manager.ListAvailableClanPermissions(TAG);

    public static void ListClanConfigs(string? TAG = null) => Manager.ListClanConfigs(TAG);

    /// <summary>
    /// ClanModule answers this with the signal it also uses for the whole list of configs, holding
    /// one entry or none.
    /// </summary>
    public static void ListConfigDetails(string config_type, string? TAG = null) => Manager.ListConfigDetails(config_type, TAG);

    public static void ListAvailableRoles(string? TAG = null) => Manager.ListAvailableClanRoles(TAG);

    public static void ListClanInvites(GWUser user, string? TAG = null) => Manager.ListClanInvites(user, TAG);

    /// <summary>
    /// The missing clan is what widens the trail to all clans of the user. FetchUserTrail passes
    /// this clan instead.
    /// </summary>
    public static void FetchUserTrailForAllClans(GWUser user, string? evt_type = null, ulong start = 0, ulong limit = 10, string? TAG = null) =>
        Manager.FetchUserTrail(user, null, evt_type, start, limit, TAG);

    public void Delete(GWUser user, bool force = false, string? TAG = null) => Manager.DeleteClan(this, user, force, TAG);

    /// <summary>
    /// On a clan of the second kind force_overwrite_attribs has no effect, because ClanModule
    /// leaves it out of the request.
    /// </summary>
    public void Update(GWUser user, Attributes? new_attribs, bool force_overwrite_attribs = false, string? TAG = null) =>
        Manager.UpdateClan(this, user, new_attribs, force_overwrite_attribs, TAG);

    /// <summary>
    /// When nobody has to agree first, ClanModule sets member and member_role on this object before
    /// the event. Otherwise both stay unchanged and the event carries the request's id.
    /// </summary>
    public void Join(GWUser user, string? invite_id = null, string? role = null, string? TAG = null) => Manager.JoinClan(this, user, invite_id, role, TAG);

    public void Leave(GWUser user, string? TAG = null) => Manager.LeaveClan(this, user, TAG);

    public void ListMembers(string? TAG = null) => Manager.ListClanMembers(this, TAG);

    public void ListAdmins(string? TAG = null) => Manager.ListClanAdmins(this, TAG);

    /// <summary>
    /// Each entry needs a "mode" and an "id", both with a value; ClanModule refuses the whole list
    /// otherwise.
    /// </summary>
    public void AddAdmins(GWUser user, Entries new_admins, string? TAG = null) => Manager.AddClanAdmins(this, user, new_admins, TAG);

    public void RemoveAdmins(GWUser user, Entries admins_to_remove, string? TAG = null) => Manager.RemoveClanAdmins(this, user, admins_to_remove, TAG);

    public void ListMembershipRequests(GWUser user, string? TAG = null) => Manager.ListClanMembershipRequests(this, user, TAG);

    /// <summary>
    /// Both answers can go in one call. The role is meant for the accepted ones and is sent once
    /// for all of them.
    /// </summary>
    public void UpdateMemberships(GWUser user, string? accepted_role = null, Requests? accepted = null, Requests? rejected = null, string? TAG = null) =>
        Manager.UpdateClanMemberships(this, user, accepted_role, accepted, rejected, TAG);

    /// <summary>This and the next three act for the signed-in player.</summary>
    public void RemoveMember(GWUser member_to_remove, string? TAG = null) => Manager.RemoveClanMember(this, Caller, member_to_remove, TAG);

    /// <summary>
    /// This object is updated from the reply, so owner changes only once the server has answered.
    /// </summary>
    public void TransferOwnership(GWUser new_owner, string? old_owner_new_role = null, string? TAG = null) =>
        Manager.TransferClanOwnership(this, Caller, new_owner, old_owner_new_role, TAG);

    /// <summary>
    /// The event names the member and the new role, but not the player who made the change.
    /// </summary>
    public void PromoteMember(GWUser member, string new_role, string? TAG = null) => Manager.PromoteMember(this, Caller, member, new_role, TAG);

    public void DemoteMember(GWUser member, string new_role, string? TAG = null) => Manager.DemoteMember(this, Caller, member, new_role, TAG);

    public void SendInvites(GWUser user, Entries invitees, string? TAG = null) => Manager.SendClanInvites(this, user, invitees, TAG);

    /// <summary>
    /// since_ts counts seconds in Unix time. To follow a feed use ClanActivityManager, which asks
    /// repeatedly and leaves out what it has already brought.
    /// </summary>
    public void FetchActivities(ulong since_ts = 0, uint start = 0, uint limit = 100, string? TAG = null) =>
        Manager.FetchClanActivities(this, since_ts, start, limit, TAG);

    public void PostActivity(GWUser user, string activity_type, GWActivityRecord.Scopes[]? scopes = null, Attributes? extra_data = null, string? TAG = null) =>
        Manager.PostClanActivity(this, user, activity_type, scopes, extra_data, TAG);

    public void PostMessage(GWUser user, Attributes msg, string? TAG = null) => Manager.PostClanMessage(this, user, msg, TAG);

    /// <summary>
    /// Module is virtual, so this one method serves both kinds: a GWClanZ lands at its own path and
    /// its own event.
    /// </summary>
    public void FetchUserTrail(GWUser user, string? evt_type = null, ulong start = 0, ulong limit = 10, string? TAG = null) =>
        Module.FetchTrail(user, this, evt_type, start, limit, TAG);

    /// <summary>
    /// Read while the arguments are put together, so without a signed-in player the call throws
    /// before Manager is reached.
    /// </summary>
    private static GWUser Caller => GWManager.User ?? throw new InvalidOperationException("Nobody is signed in.");
}

public sealed partial class GWClanZ
{
    /// <summary>
    /// Chosen over the inherited Update when no overwrite flag is given. A call with the flag still
    /// binds to the inherited one.
    /// </summary>
    public void Update(GWUser user, Attributes? new_attribs, string? TAG = null) => Manager.UpdateClanZ(this, user, new_attribs, TAG);

    /// <summary>
    /// Static methods are picked by the type written in the call. Without this one and those below,
    /// GWClanZ.Create and the like would compile and quietly ask about the first kind.
    /// </summary>
    public static new void Create(GWUser owner, Attributes? attributes, string? TAG = null) => Manager.CreateClanZ(owner, attributes, TAG);

    public static new void Search(IReadOnlyDictionary<string, string> queries, int start = 0, int? limit = null, string? TAG = null) =>
        Manager.SearchClansZ(queries, start, limit, TAG);

    public static new void ListAvailablePermissions(string? TAG = null) => Manager.ListAvailableClanZPermissions(TAG);

    public static new void ListClanConfigs(string? TAG = null) => Manager.ListClanZConfigs(TAG);

    public static new void ListConfigDetails(string config_type, string? TAG = null) => Manager.ListClanZConfigDetails(config_type, TAG);

    public static new void ListAvailableRoles(string? TAG = null) => Manager.ListAvailableClanZRoles(TAG);

    public static new void ListClanInvites(GWUser user, string? TAG = null) => Manager.ListClanZInvites(user, TAG);

    public static new void FetchUserTrailForAllClans(GWUser user, string? evt_type = null, ulong start = 0, ulong limit = 10, string? TAG = null) =>
        Manager.FetchUserTrailClanZ(user, null, evt_type, start, limit, TAG);
}
