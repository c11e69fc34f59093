/*
 * Turns what is asked about clans into requests to the server, and the replies into events, for
 * both kinds of clan. Each Operation pairs an endpoint (Row) with the signal raised on success
 * (Done). A method checks its arguments, fills the endpoint's path through Ask, adds the fields
 * and gives Execute a callback, which reads the reply, in some cases changes the clan object, and
 * then raises the signal. The request methods return nothing, so a caller learns the result from
 * the signals. GWClan reaches the module of its own kind through IClanModule.
 */
using System.Text.Json.Nodes;
using Game.Backend.ActivityFeed;
using static Game.Backend.Endpoint;
using static Game.Backend.ModuleRequest;
using Attributes = System.Collections.Generic.IReadOnlyDictionary<string, object?>;
using Entries = System.Collections.Generic.IReadOnlyList<System.Collections.Generic.IReadOnlyDictionary<string, string>>;

namespace Game.Backend.Groups;

/// <summary>What a clan can be asked, whichever kind it is of.</summary>
internal interface IClanModule
{
    void FetchDetails(GWUserGroup group, string id, string? TAG);
    void Leave(GWUserGroup group, GWUser user, string? TAG);
    /// <summary>
    /// A caller can thin out the records of a reply with pick: ClanActivityPoll passes one that
    /// drops the activities it has already seen.
    /// </summary>
    void FetchActivities(GWUserGroup group, ulong since, uint start, uint limit, string? TAG, Func<List<GWActivityRecord>, List<GWActivityRecord>>? pick = null);
    void PostActivity(GWUserGroup group, GWUser user, string type, GWActivityRecord.Scopes[]? scopes, Attributes? extra, string? TAG);
    void PostMessage(GWUserGroup group, GWUser user, Attributes msg, string? TAG);
    void Update(GWClan clan, GWUser user, Attributes? attributes, bool isToReplace, string? TAG);
    void Delete(GWClan clan, GWUser user, bool force, string? TAG);
    void Join(GWClan clan, GWUser user, string? invite_id, string? role, string? TAG);
    void ListMembers(GWClan clan, string? TAG);
    void ListAdmins(GWClan clan, string? TAG);
    void ChangeAdmins(GWClan clan, GWUser user, Entries users, bool isToRemove, string? TAG);
    void ListRequests(GWClan clan, GWUser user, string? TAG);
    void AnswerRequests(GWClan clan, GWUser user, string? role, IReadOnlyList<GWClanZMembershipRequest> accepted, IReadOnlyList<GWClanZMembershipRequest> rejected, string? TAG);
    void RemoveMember(GWClan clan, GWUser admin, GWUser member, string? TAG);
    void TransferOwnership(GWClan clan, GWUser owner, GWUser next, string? ownersNewRole, string? TAG);
    void ChangeRole(GWClan clan, GWUser caller, GWUser member, string role, bool isPromotion, string? TAG);
    void FetchTrail(GWUser user, GWClan? clan, string? evt_type, ulong start, ulong limit, string? TAG);
    void Invite(GWClan clan, GWUser user, Entries invitees, string? TAG);
}

/// <summary>Both kinds of clan: they differ in their path, their records and their events.</summary>
internal sealed class ClanModule<TClan, TRole, TRequest>(string path) : GroupModule<TClan>(path, "clan"), IClanModule
    where TClan : GWClan, new()
    where TRole : GWClanRole
    where TRequest : GWClanZMembershipRequest
{
    /// <summary>
    /// Ask fills the slots of a path in order, where a clan takes one and a user two.
    /// "{0}/user/{1}/{2}/join" is therefore asked with the clan first and the user second.
    /// </summary>
    public readonly Operation<Signal<GWUser, TClan, string?>> Creation = new(Post(path + "user/{0}/{1}/new"));
    public readonly Operation<Signal<GWUser, TClan, string?>> Updating = new(Post(path + "{0}"));
    public readonly Operation<Signal<GWUser, TClan, bool, string?>> Deletion = new(Post(path + "{0}/delete"));
    /// <summary>
    /// The number is the total that the server counted, or -1 when the reply didn't tell it.
    /// </summary>
    public readonly Operation<Signal<List<TClan>, long, string?>> Searching = new(Post(path + "search"));
    public readonly Operation<Signal<List<GWGroupConfig>, string?>> Configs = new(Get(path + "configs"));
    public readonly Operation<Signal<List<TRole>, string?>> Roles = new(Get(path + "roles"));
    public readonly Operation<Signal<Dictionary<string, bool>, string?>> Permissions = new(Get(path + "perms"));

    /// <summary>The text is the request's id when somebody has to agree first.</summary>
    public readonly Operation<Signal<GWUser, TClan, string?, string?>> Joining = new(Post(path + "{0}/user/{1}/{2}/join"));
    /// <summary>
    /// Maps each member to the name of his role, or to null when the reply gives none.
    /// </summary>
    public readonly Operation<Signal<TClan, Dictionary<GWUser, string?>, string?>> Members = new(Get(path + "{0}/members"));
    public readonly Operation<Signal<TClan, List<GWUser>, string?>> Admins = new(Get(path + "{0}/admins"));
    /// <summary>
    /// Serves both adding and removing. It has the path of Admins, but is posted.
    /// </summary>
    public readonly Operation<Signal<GWUser, TClan, List<GWUser>, string?>> AdminChange = new(Post(path + "{0}/admins"));
    public readonly Operation<Signal<TClan, List<TRequest>, string?>> Requests = new(Get(path + "{0}/membership/requests"));

    /// <summary>With those whose answer couldn't be booked.</summary>
    public readonly Operation<Signal<GWUser, TClan, List<GWClanMembershipRequest>, string?>> Answers = new(Post(path + "{0}/membership/requests"));
    /// <summary>
    /// The path names the admin who acts, and the member to be removed goes in the fields. The
    /// signal carries the admin first, then the member.
    /// </summary>
    public readonly Operation<Signal<TClan, GWUser, GWUser, string?>> Removal = new(Post(path + "{0}/user/{1}/{2}/remove"));
    public readonly Operation<Signal<TClan, GWUser, GWUser, string?>> Transfer = new(Post(path + "{0}/{1}/{2}/ownership/transfer"));
    /// <summary>
    /// The path names the caller, but the signal carries the member whose role changed, and the new
    /// role.
    /// </summary>
    public readonly Operation<Signal<TClan, GWUser, string, string?>> Promotion = new(Post(path + "{0}/{1}/{2}/promote"));
    public readonly Operation<Signal<TClan, GWUser, string, string?>> Demotion = new(Post(path + "{0}/{1}/{2}/demote"));
    public readonly Operation<Signal<GWUser, List<GWGroupInvite>, string?>> Invites = new(Get(path + "user/{0}/{1}/invites"));
    public readonly Operation<Signal<GWUser, TClan, string?>> Inviting = new(Post(path + "{0}/invites"));
    public readonly Operation<Signal<List<GWGroupTrailRecord>, string?>> Trail = new(Post(path + "user/{0}/{1}/history"));

    /// <summary>
    /// Roles are read as plain GWClanRole records and then converted with this, so that one reader
    /// serves both kinds.
    /// </summary>
    public required Func<GWClanRole, TRole> RoleOf { get; init; }

    public required Func<GWClanMembershipRequest, TRequest> RequestOf { get; init; }

    public void Create(GWUser owner, Attributes? attributes, string? TAG) =>
        AddAttributes(Creation.Row.Ask(TAG, owner), attributes).Execute(data => Creation.Done.Raise(owner, Read(data.Need("clan")), TAG));

    /// <summary>
    /// The signal gets the page that was asked for along with the total, so the list may be shorter
    /// than the number says.
    /// </summary>
    public void Search(IReadOnlyDictionary<string, string> queries, int start, int? limit, string? TAG) =>
        Searching.Row.Ask(TAG).AddQueries(queries).AddField("start", start).AddIfGiven("limit", limit).Execute(data =>
            Searching.Done.Raise(ReadAll(data), data!["total_count"]?.Whole() ?? -1, TAG));

    public void ListConfigs(string? TAG) => Configs.Row.Ask(TAG).Execute(data =>
        Configs.Done.Raise([.. data.Need("configs").Elements().Select(GWGroupConfig.Read)], TAG));

    /// <summary>
    /// Asks for one config by adding a slot to a copy of the list's endpoint; the shared row stays
    /// as it was. The answer comes through the same signal as the full list, with one entry, or
    /// with none when the reply has no config. Listeners can't take each list for the complete one.
    /// </summary>
    public void FetchConfig(string type, string? TAG) => (Configs.Row with { Path = Configs.Row.Path + "/{0}" }).Ask(TAG, type).Execute(data =>
        Configs.Done.Raise(data.NeedOrNull("config") is { } config ? [GWGroupConfig.Read(config)] : [], TAG));

    public void ListRoles(string? TAG) => Roles.Row.Ask(TAG).Execute(data =>
        Roles.Done.Raise([.. data.Need("roles").Elements().Select(role => RoleOf(GWClanRole.Read(role)))], TAG));

    /// <summary>
    /// Each element is a pair with the name at 0 and the flag at 1. A name that came twice would
    /// make ToDictionary throw.
    /// </summary>
    public void ListPermissions(string? TAG) => Permissions.Row.Ask(TAG).Execute(data =>
        Permissions.Done.Raise(data.Need("available_perms").Elements().ToDictionary(static pair => pair[0].Text(), static pair => pair[1].Flag()), TAG));

    /// <summary>
    /// The switch for replacing attributes is sent just for the first kind; for a GWClanZ it is
    /// dropped without a word.
    /// </summary>
    public void Update(GWClan clan, GWUser user, Attributes? attributes, bool isToReplace, string? TAG) =>
        AddAttributes(Updating.Row.Ask(TAG, clan).AddUser(user), attributes).AddIfSet("replace_attrs", isToReplace && clan is not GWClanZ).Execute(data =>
        {
            // The caller's own object is refreshed before the signal, so listeners already see the
            // new values. The cast below needs a clan of this module's kind, which holds when the
            // module was taken from the clan's Module property.
            clan.update(data.Need("clan"));
            Updating.Done.Raise(user, (TClan)clan, TAG);
        });

    /// <summary>
    /// A missing user throws before anything is sent. The clan object itself is left unchanged
    /// after the deletion.
    /// </summary>
    public void Delete(GWClan clan, GWUser user, bool force, string? TAG) =>
        Deletion.Row.Ask(TAG, clan).AddUser(user ?? throw new ArgumentException("user object is null?")).AddIfSet("force", force)
            .Execute(_ => Deletion.Done.Raise(user, (TClan)clan, force, TAG));

    public void Join(GWClan clan, GWUser user, string? invite_id, string? role, string? TAG)
    {
        // Null or empty text means joining without an invite. Other text has to be a GUID, or
        // Parse throws before the request is made; it is then written anew in the one format used
        // for sending.
        var invite = string.IsNullOrEmpty(invite_id) ? Guid.Empty : Guid.Parse(invite_id);
        Joining.Row.Ask(TAG, clan, user)
            .AddIfGiven("invite_id", invite == Guid.Empty ? null : invite.ToString(GWManager.GUID_FORMAT_STRING)).AddIfFilled("role", role)
            .Execute(data =>
            {
                var request = data?["membership_request_id"]?.Text();
                // Without a request id the user is a member at once, so the clan becomes his view
                // of it. Only the role's name is replaced, by the one asked for, even if that is
                // null; description, perms and conditions stay as they were until a later update
                // reads the role.
                if (request == null)
                    (clan.member, clan.member_role) = (user, clan.member_role with { name = role });
                // Raised in both cases: a null request tells listeners that the user has joined,
                // an id that he is waiting for approval.
                Joining.Done.Raise(user, (TClan)clan, request, TAG);
            });
    }

    /// <summary>
    /// The users are the keys, so two entries that compare equal would make ToDictionary throw.
    /// </summary>
    public void ListMembers(GWClan clan, string? TAG) => Members.Row.Ask(TAG, clan).Execute(data =>
        Members.Done.Raise((TClan)clan, data.Need("members").Elements().ToDictionary(UserReader.Person, static member => member["role"]?.Text()), TAG));

    public void ListAdmins(GWClan clan, string? TAG) => Admins.Row.Ask(TAG, clan).Execute(data => Admins.Done.Raise((TClan)clan, ReadAdmins(data), TAG));

    public void ChangeAdmins(GWClan clan, GWUser user, Entries users, bool isToRemove, string? TAG)
    {
        // Runs before the request is built, so one bad entry stops the whole change.
        NeedEntries(users);
        AdminChange.Row.Ask(TAG, clan).AddUser(user).AddIfGiven("users", ListOf(users)).AddIfSet("remove", isToRemove)
            .Execute(data => AdminChange.Done.Raise(user, (TClan)clan, ReadAdmins(data), TAG));
    }

    public void ListRequests(GWClan clan, GWUser user, string? TAG) => Requests.Row.Ask(TAG, clan).AddUser(user).Execute(data =>
        Requests.Done.Raise((TClan)clan, [.. data.Need("membership_requests").Elements().Select(GWClanMembershipRequest.Read).Select(RequestOf)], TAG));

    /// <summary>
    /// Accepts and rejects in one request. Neither list may be null, as both are counted, but
    /// either may be empty.
    /// </summary>
    public void AnswerRequests(
        GWClan clan, GWUser user, string? role, IReadOnlyList<GWClanZMembershipRequest> accepted, IReadOnlyList<GWClanZMembershipRequest> rejected, string? TAG)
    {
        // Gets one object per list that isn't empty. Two accepted requests and no rejected one
        // give a single object, with "accept" true and two ids.
        var answers = new JsonArray();
        foreach (var (isAccepted, requests) in new[] { (true, accepted), (false, rejected) })
            if (requests.Count > 0)
                answers.Add(new JsonObject
                {
                    ["accept"] = isAccepted,
                    ["request_ids"] = new JsonArray([.. requests.Select(static request => (JsonNode)request.request_id.ToString(GWManager.GUID_FORMAT_STRING))]),
                });
        Answers.Row.Ask(TAG, clan).AddUser(user).AddIfGiven("requests", answers).AddIfFilled("role", role).Execute(data =>
        {
            // The second kind books all answers, or fails.
            if (clan is GWClanZ second)
            {
                // This kind has its own event without a list of failures, so Answers.Done is not
                // raised for it.
                Events.Groups.ClanZ.OnClanZMembershipsUpdated.Raise(user, second, TAG);
                return;
            }
            // The reply names failures by id alone, so the requests are looked up again for their
            // user and expiry time. A lookup accepts the same id twice and gives nothing for an
            // unknown one, where a dictionary would throw; Take(1) then keeps it to one record per
            // failure. The records are new ones marked as failed, and those passed in stay
            // unchanged.
            var asked = accepted.Concat(rejected).ToLookup(static request => request.request_id);
            Answers.Done.Raise(
                user, (TClan)clan,
                [
                    .. from failure in (data?["failed_requests"]).Elements()
                       from request in asked[Guid.Parse(failure.Need("request_id").Text())].Take(1)
                       select new GWClanMembershipRequest(request.request_id, request.user, request.expiry_time, failed: true, failure["extra"]?.AsObject()),
                ],
                TAG);
        });
    }

    public void RemoveMember(GWClan clan, GWUser admin, GWUser member, string? TAG)
    {
        NeedLogin(member, "target_user");
        NeedLogin(admin, "admin user's");
        // A mode listed in ID_ATTRS is translated to its service, and any other is sent as it
        // stands.
        var service = GWUser.ID_ATTRS.Contains(member.mode) ? GWUser.getServiceForMode(member.mode) : member.mode;
        Removal.Row.Ask(TAG, clan, admin).AddField("user:mode", service).AddField("user:id", member.id)
            .Execute(_ => Removal.Done.Raise((TClan)clan, admin, member, TAG));
    }

    public void TransferOwnership(GWClan clan, GWUser owner, GWUser next, string? ownersNewRole, string? TAG)
    {
        NeedLogin(next, "new_owner");
        NeedLogin(owner, "cur_owner's");
        // The present owner goes into the path and the next one into fields that begin with
        // "user:", which keeps the two users apart.
        Transfer.Row.Ask(TAG, clan, owner).AddUser(next, "user:").AddIfFilled("new_role", ownersNewRole).Execute(data =>
        {
            // The reply brings the clan after the transfer, so its owner is up to date before
            // listeners are told.
            clan.update(data.Need("clan"));
            Transfer.Done.Raise((TClan)clan, owner, next, TAG);
        });
    }

    public void ChangeRole(GWClan clan, GWUser caller, GWUser member, string role, bool isPromotion, string? TAG)
    {
        Need(role, "new role cannot be empty");
        NeedLogin(member, "target user's");
        NeedLogin(caller, "caller's");
        // One choice settles both the endpoint and the signal, so a demotion can't be announced as
        // a promotion.
        var operation = isPromotion ? Promotion : Demotion;
        operation.Row.Ask(TAG, clan, caller).AddUser(member, "user:").AddField("target_role", role)
            .Execute(_ => operation.Done.Raise((TClan)clan, member, role, TAG));
    }

    /// <summary>
    /// An invite may come without its clan, and then carries null in its place.
    /// </summary>
    public void ListInvites(GWUser user, string? TAG) => Invites.Row.Ask(TAG, user).Execute(data =>
        Invites.Done.Raise(
            user, [.. data.NeedOrNull("clan_invites").Elements().Select(static invite => GWGroupInvite.Read(invite, invite["clan"] is { } clan ? Read(clan) : null))], TAG));

    public void Invite(GWClan clan, GWUser user, Entries invitees, string? TAG)
    {
        NeedEntries(invitees);
        Inviting.Row.Ask(TAG, clan).AddUser(user).AddIfGiven("users", ListOf(invitees)).Execute(_ => Inviting.Done.Raise(user, (TClan)clan, TAG));
    }

    /// <param name="clan">Without one, of all his clans.</param>
    public void FetchTrail(GWUser user, GWClan? clan, string? evt_type, ulong start, ulong limit, string? TAG) =>
        Trail.Row.Ask(TAG, user).AddIfGiven("clan_id", clan?.IdToString()).AddIfFilled("evt", evt_type).AddPage((long)start, (long)limit)
            .Execute(data => Trail.Done.Raise([.. data.Need("events").Elements().Select(GWGroupTrailRecord.Read)], TAG));

    /// <summary>
    /// Sends each attribute as a field of its own. Text goes without quotes and everything else as
    /// JSON, so "red" is sent as red, 5 as 5 and null as null; the text "5" and the number 5 look
    /// the same on the wire. The names "mode" and "id" are refused with an exception, which comes
    /// before Execute and so before anything is sent.
    /// </summary>
    private static BaseRequest AddAttributes(BaseRequest request, Attributes? attributes)
    {
        foreach (var (name, value) in ObjectOf(attributes ?? new Dictionary<string, object?>()))
            request.AddField(
                name is "mode" or "id" ? throw new ArgumentException($"an attribute cannot be called {name}") : name,
                value is JsonValue text && text.TryGetValue(out string? plain) ? plain : value?.ToJsonString() ?? "null");
        return request;
    }

    /// <summary>
    /// Shared by the listing and the changing of admins, whose replies have the same form.
    /// </summary>
    private static List<GWUser> ReadAdmins(JsonNode? reply) => [.. reply.Need("admins").Elements().Select(UserReader.Person)];

    private static void NeedEntries(Entries users)
    {
        foreach (var user in users)
        {
            // The key is looked for first because the indexer below would throw its own exception
            // for a missing one, without this message. "there" merely stands for any text that
            // isn't empty.
            Need(user.ContainsKey("mode") ? "there" : null, "mode key missing");
            Need(user.ContainsKey("id") ? "there" : null, "id key missing");
            Need(user["mode"], "mode value is empty");
            Need(user["id"], "id value is empty");
        }
    }
}
