/*
 * Moves players in and out of groups and between roles, and keeps the open requests from players
 * and invites to them. Handlers find the group with Groups.Named, check membership, a role or a
 * right, and then write, often through TakeOut, SetRole or Answer. Joining directly and having a
 * request accepted both end in Groups.AddMember. Requests and invites lapse by their expires time,
 * which is compared when they are listed or used, so a lapsed row may still be in the table.
 * NeedOrdinary keeps removals and role changes away from the captain, who goes through Transfer or
 * Leave instead.
 */
namespace Server.Social;

/// <summary>Who is in a group: joining, leaving, asking, inviting, and the roles.</summary>
internal static class GroupMembers
{
    /// <summary>
    /// The unique pair of group and player leaves room for one request and one invite between them.
    /// Join and Invite rely on it to renew a row instead of adding a second.
    /// </summary>
    public static readonly Module Module = new("group members",
        """
        create table group_requests (
            id text primary key, group_id text not null references groups on delete cascade, player text not null references players on delete cascade,
            expires bigint not null, unique (group_id, player));
        create table group_invites (
            id text primary key, group_id text not null references groups on delete cascade, player text not null references players on delete cascade,
            sender text not null references players on delete cascade, sent bigint not null, expires bigint not null, unique (group_id, player))
        """)
    {
        Routes =
        [
            Routes.Post("groups/{kind}/{group}/user/{mode}/{id}/join", Join),
            Routes.Post("groups/{kind}/{group}/user/{mode}/{id}/leave", Leave),
            Routes.Get(
                "groups/{kind}/{group}/members",
                static call => new JsonObject { ["members"] = List(call, static _ => true) }),
            Routes.Get("groups/{kind}/{group}/admins", static call => Admins(call)),
            Routes.Post("groups/{kind}/{group}/admins", ChangeAdmins),
            Routes.Get("groups/{kind}/{group}/membership/requests", ListRequests),
            Routes.Post("groups/{kind}/{group}/membership/requests", AnswerRequests),
            Routes.Post("groups/{kind}/{group}/user/{mode}/{id}/remove", Remove),
            Routes.Post("groups/{kind}/{group}/{mode}/{id}/ownership/transfer", Transfer),
            Routes.Post("groups/{kind}/{group}/{mode}/{id}/promote", ChangeRole),
            Routes.Post("groups/{kind}/{group}/{mode}/{id}/demote", ChangeRole),
            Routes.Get("groups/{kind}/user/{mode}/{id}/invites", ListInvites),
            Routes.Post("groups/{kind}/{group}/invites", Invite),
        ],
    };

    private const int SecondsToAnswer = 7 * 86400;
    private const int MostAtOnce = 30;
    /// <summary>
    /// Also caps the requests listed at once and the ids taken from one answer.
    /// </summary>
    private const int MostInvites = 100;

    private static JsonObject? Join(Call call)
    {
        var group = Groups.Named(call);
        // The delete is itself the check: a row goes just when the invite is for this player and
        // group and has not expired, and it is used up in the same step. Any other invite_id is
        // refused, even if the group is open; an empty one counts as no invite.
        var invited = call.Field("invite_id") is { Length: > 0 } invite
            && (call.Db.Execute(
                "delete from group_invites "
                + "where id = @invite and group_id = @group and player = @Player and expires > @Now",
                new { invite, group, call.Player, call.Now }) == 1
                ? true
                : throw Refusal.NotFound("invite"));
        if (call.Field("role") is not ("" or Groups.Member))
            throw Refusal.NotYours();
        var membership = call.Db.ExecuteScalar<string>(
            "select membership from groups where id = @group", new { group });
        if (!invited && membership == "invite")
            throw Refusal.NotYours();
        // An invite overrides the group's membership setting. A request still waiting is dropped,
        // since joining has overtaken it.
        if (invited || membership == "open")
        {
            Groups.AddMember(call, group, call.Player, Groups.Member);
            call.Db.Execute(
                "delete from group_requests where group_id = @group and player = @Player", new { group, call.Player });
            return null;
        }
        if (Groups.RoleOf(call, group, call.Player) != null)
            return null;
        // Asking again keeps the row and its id and moves just the expiry. The new id is then not
        // stored, which is why the answer reads the id back from the table.
        call.Db.Execute(
            "insert into group_requests values (@id, @group, @Player, @expires) "
            + "on conflict (group_id, player) do update set expires = @expires",
            new { id = Guid.NewGuid().ToString("N"), group, call.Player, expires = call.Now + SecondsToAnswer });
        call.LimitOpen("group_requests", "player", MostAtOnce);
        return new()
        {
            ["membership_request_id"] = call.Db.ExecuteScalar<string>(
                "select id from group_requests where group_id = @group and player = @Player",
                new { group, call.Player }),
        };
    }

    private static JsonNode? Leave(Call call)
    {
        var group = Groups.Named(call);
        Groups.NeedMember(call, group);
        // Counted before TakeOut, as the player himself would be missing afterwards. A captain may
        // go when he is the last one; with others there he must hand over first.
        var isAlone = Groups.MembersOf(call, group).Count() == 1;
        if (Groups.RoleOf(call, group, call.Player) == Groups.Captain && !isAlone)
            throw new Refusal(409, 4000024, "ERR_IS_CAPTAIN", "The captain hands the clan over before he leaves.");
        TakeOut(call, group, call.Player, "left");
        // Deleting the empty group takes its requests, invites, holdings and trail along by
        // cascade. A faction stays, even without members.
        if (isAlone && call.Part("kind") != Groups.Faction)
            call.Db.Execute("delete from groups where id = @group", new { group });
        return null;
    }

    private static JsonNode? Remove(Call call)
    {
        var (group, player) = (Groups.Named(call), People.Need(call, "user:"));
        Groups.NeedRight(call, group, "remove");
        NeedOrdinary(call, group, player);
        TakeOut(call, group, player, "removed");
        Groups.Tell(call, player, group, "member_removed");
        return null;
    }

    /// <summary>
    /// The word in how goes into the trail as it is and into the message with a prefix: left
    /// becomes member_left. The group is told after the delete, when the player is no longer a
    /// member, so Remove tells him separately.
    /// </summary>
    private static void TakeOut(Call call, string group, string player, string how)
    {
        GroupTrail.Note(call, group, how, player);
        call.Db.Execute(
            "delete from group_members where group_id = @group and player = @player", new { group, player });
        Groups.Tell(call, group, $"member_{how}");
    }

    // There is always a captain, and only he himself can name another.
    private static void NeedOrdinary(Call call, string group, string player)
    {
        // Null means the player is not in the group. A vice-captain passes as ordinary, so he can
        // be removed or given another role.
        if (Groups.RoleOf(call, group, player) is null or Groups.Captain)
            throw Refusal.NotFound("ordinary member");
    }

    private static JsonArray List(Call call, Func<string, bool> isWanted)
    {
        var group = Groups.Named(call);
        Groups.NeedMember(call, group);
        return Groups.MembersOf(call, group).Where(
            member => isWanted(Groups.RoleOf(call, group, member)!)).ToList(member =>
        {
            var person = People.Describe(call, member);
            person["role"] = Groups.RoleOf(call, group, member);
            return person;
        });
    }

    private static JsonObject Admins(Call call) =>
        new() { ["admins"] = List(call, static role => role != Groups.Member) };

    private static JsonObject ChangeAdmins(Call call)
    {
        var group = Groups.Named(call);
        Groups.NeedRight(call, group, "promote");
        // Anything but 1 in the remove field makes the players vice-captains.
        foreach (var player in Players(call))
            SetRole(call, group, player, call.Field("remove") == "1" ? Groups.Member : Groups.ViceCaptain);
        return Admins(call);
    }

    /// <summary>
    /// Serves promote and demote alike: target_role decides the outcome, not the route, and both
    /// need the promote right.
    /// </summary>
    private static JsonNode? ChangeRole(Call call)
    {
        var group = Groups.Named(call);
        Groups.NeedRight(call, group, "promote");
        SetRole(call, group, People.Need(call, "user:"), Groups.Grantable(call, call.Field("target_role")));
        return null;
    }

    private static void SetRole(Call call, string group, string player, string role)
    {
        NeedOrdinary(call, group, player);
        call.Db.Execute(
            "update group_members set role = @role where group_id = @group and player = @player",
            new { role, group, player });
        GroupTrail.Note(call, group, $"made {role}", player);
    }

    private static JsonObject Transfer(Call call)
    {
        var (group, next) = (Groups.Named(call), People.Need(call, "user:"));
        if (Groups.RoleOf(call, group, call.Player) != Groups.Captain)
            throw Refusal.NotYours();
        // Refuses the captain too, so he cannot hand over to himself and the update below concerns
        // two different players.
        NeedOrdinary(call, group, next);
        var role = call.Field("new_role") is { Length: > 0 } wanted ? Groups.Grantable(call, wanted) : Groups.Member;
        // One statement swaps both roles, so at no point are there two captains or none. The old
        // captain becomes a plain member unless new_role names another role that Grantable
        // accepts.
        call.Db.Execute(
            "update group_members set role = case player when @next then @Captain else @role end "
            + "where group_id = @group and player in (@next, @Player)",
            new { next, Groups.Captain, role, group, call.Player });
        GroupTrail.Note(call, group, "handed over", next);
        return Groups.Reply(call, group);
    }

    private static JsonObject ListRequests(Call call)
    {
        var group = Groups.Named(call);
        Groups.NeedRight(call, group, "accept");
        var rows = call.Db.Query<(string Id, string Player, long Expires)>(
            "select id, player, expires from group_requests "
            + "where group_id = @group and expires > @Now order by expires limit @MostInvites",
            new { group, call.Now, MostInvites });
        return new()
        {
            ["membership_requests"] = rows.ToList(row =>
                new JsonObject
                {
                    ["request_id"] = row.Id,
                    ["user"] = People.Describe(call, row.Player),
                    ["expiry_time"] = Output.Date(row.Expires),
                }),
        };
    }

    private static JsonObject AnswerRequests(Call call)
    {
        var (group, failed) = (Groups.Named(call), new JsonArray());
        Groups.NeedRight(call, group, "accept");
        // One role holds for all requests accepted in the call. A role above plain member needs
        // the promote right as well, or accepting would be a way round it.
        var role = call.Field("role") is { Length: > 0 } wanted ? Groups.Grantable(call, wanted) : Groups.Member;
        if (role != Groups.Member)
            Groups.NeedRight(call, group, "promote");
        foreach (var answer in call.JsonField("requests").List("The requests"))
        {
            var ids = answer.Object("An answer")["request_ids"].List("The ids").Select(static id => id.Text("An id"));
            // Just the JSON value true accepts; a missing field, a 1 or the text "true" rejects.
            var isAccepted = answer!["accept"]?.GetValueKind() == System.Text.Json.JsonValueKind.True;
            foreach (var id in ids.Take(MostInvites))
                try
                {
                    Answer(call, group, id, isAccepted ? role : null);
                }
                catch (Refusal refusal) when (call.Part("kind") == Groups.Clan)
                {
                    // For a clan, a refused request is noted here and the rest go on. For other
                    // kinds the filter lets the refusal through, and it ends the call.
                    failed.Add(new JsonObject
                    {
                        ["request_id"] = id,
                        ["extra"] = new JsonObject { ["reason"] = refusal.Name },
                    });
                }
        }
        return new() { ["failed_requests"] = failed };
    }

    /// <summary>
    /// A null role means rejection. The request must belong to this group and be unexpired, so an
    /// id from another group is not found even if it exists.
    /// </summary>
    private static void Answer(Call call, string group, string id, string? role)
    {
        var player = call.Db.ExecuteScalar<string?>(
            "select player from group_requests where id = @id and group_id = @group and expires > @Now",
            new { id, group, call.Now })
            ?? throw Refusal.NotFound("request");
        // Comes before the request is deleted, so that a refusal from AddMember leaves the request
        // standing.
        if (role != null)
            Groups.AddMember(call, group, player, role);
        call.Db.Execute("delete from group_requests where id = @id", new { id });
        Groups.Tell(call, player, group, role == null ? "membership_rejected" : "membership_accepted");
    }

    private static JsonNode? Invite(Call call)
    {
        var group = Groups.Named(call);
        Groups.NeedRight(call, group, "invite");
        foreach (var player in Players(call))
        {
            // A second invite to the same player renews the times but keeps the first one's id and
            // sender, whoever sends it.
            call.Db.Execute(
                "insert into group_invites values (@id, @group, @player, @sender, @Now, @expires) "
                + "on conflict (group_id, player) do update set sent = @Now, expires = @expires",
                new
                {
                    id = Guid.NewGuid().ToString("N"),
                    group,
                    player,
                    sender = call.Player,
                    call.Now,
                    expires = call.Now + SecondsToAnswer,
                });
            // Single holds because group and player are unique together and the row has just been
            // written with an expiry ahead.
            Groups.Tell(call, player, group, "invite", Invites(call, player, group).Single());
        }
        call.LimitOpen("group_invites", "sender", MostInvites);
        return null;
    }

    private static JsonObject ListInvites(Call call) => new()
    {
        ["clan_invites"] = Invites(call, call.Player, null).ToList(invite =>
        {
            var group = (string)invite["group"]!;
            invite.Remove("group");
            invite["clan"] = Groups.Describe(call, group);
            return invite;
        }),
    };

    /// <summary>
    /// With a group given, finds the player's invite to it; with null, his invites to groups of the
    /// route's kind, oldest first. The objects are built anew on each pass through the result, so
    /// changes made to them, as in ListInvites, must happen in the pass that uses them.
    /// </summary>
    private static IEnumerable<JsonObject> Invites(Call call, string player, string? group)
    {
        var rows = call.Db.Query<(string Id, string Group, long Sent, long Expires)>(
            """
            select group_invites.id, group_id, sent, expires from group_invites join groups on groups.id = group_id
            where player = @player and expires > @Now and (group_id = @group or (@group is null and kind = @kind))
            order by sent limit 100
            """,
            new { player, call.Now, group, kind = call.Part("kind") }).ToList();
        return rows.Select(static row => new JsonObject
        {
            ["id"] = row.Id,
            ["group"] = row.Group,
            ["role"] = Groups.Member,
            ["sent_time"] = Output.Date(row.Sent),
            ["expiry_time"] = Output.Date(row.Expires),
        });
    }

    /// <summary>
    /// The number of users is checked at the call, but each player is looked up when the caller's
    /// loop reaches him, after the work on those before him.
    /// </summary>
    private static IEnumerable<string> Players(Call call) =>
        call.JsonField("users").List("The users") is { Count: <= MostAtOnce } users
        ? users.Select(user => People.Need(call, user))
        : throw Refusal.TooLarge($"At most {MostAtOnce} players come together.");
}
