/*
 * Keeps groups and their members in two tables and serves the routes that list, search, create,
 * edit and delete them. Routes that name a group resolve it through Named, which refuses an id of
 * another kind, and changes are then checked against the caller's role. What a role may do and how
 * many a clan holds are read from the content file, while the captain's part is fixed in code.
 * Create and Update share Write for the fields and attributes, and Describe builds the picture of
 * a group for replies, profiles and notifications. HandOver runs as the module's Farewell, while
 * the player's memberships still stand.
 */
using Server.Mail;

namespace Server.Social;

/// <summary>
/// Clans of two kinds, and factions. A player is in one of each. Who may do what in a clan stands in
/// content/server/Clans.json.
/// </summary>
internal static class Groups
{
    public const string Clan = "clan";
    public const string ClanZ = "clanz";
    public const string Faction = "faction";
    /// <summary>
    /// Create hands out this role and ListPermissions looks up Member, so the "roles" of the
    /// content file must contain both names exactly.
    /// </summary>
    public const string Captain = "captain";
    public const string ViceCaptain = "vice-captain";
    public const string Member = "member";

    /// <summary>
    /// The key (player, kind) is what holds a player to one group of each kind, with "clan" and
    /// "clanz" counting as different kinds. Deleting a group removes its members by cascade, so no
    /// code deletes them one by one.
    /// </summary>
    public static readonly Module Module = new("groups",
        """
        create table groups (
            id text primary key, kind text not null, name text not null, description text, image_url text, membership text not null,
            attributes text not null default '{}', lock_holder text references players on delete set null, locked_until bigint not null default 0);
        create table group_members (
            player text not null references players on delete cascade, group_id text not null references groups on delete cascade,
            kind text not null, role text not null, number bigint not null, primary key (player, kind));
        create index members_of_group on group_members (group_id);
        insert into groups (id, kind, name, description, membership) values
            ('0b5f6c0e6d0f4a1c9a6e2f8d7c31a001', 'faction', 'Batters', 'Runs win matches.', 'open'),
            ('0b5f6c0e6d0f4a1c9a6e2f8d7c31a002', 'faction', 'Bowlers', 'Wickets win matches.', 'open'),
            ('0b5f6c0e6d0f4a1c9a6e2f8d7c31a003', 'faction', 'Keepers', 'Somebody has to stop the ball.', 'open')
        """)
    {
        Routes =
        [
            Routes.Get("groups/{kind}/list", static call => Listing(call, "1 = 1", new())),
            Routes.Get("groups/{kind}/{group}", static call => Reply(call, Named(call))),
            Routes.Post("groups/{kind}/user/{mode}/{id}/new", Create),
            Routes.Post("groups/{kind}/{group}", Update),
            Routes.Post("groups/{kind}/{group}/delete", Delete),
            Routes.Post("groups/{kind}/search", SearchThem),
            Routes.Get("groups/{kind}/configs", static call => new JsonObject { ["configs"] = Configs(call) }),
            Routes.Get("groups/{kind}/configs/{type}", DescribeConfig),
            Routes.Get("groups/{kind}/roles", ListRoles),
            Routes.Get("groups/{kind}/perms", ListPermissions),
        ],
        Farewell = HandOver,
        Describe = static (call, profile) => profile["groups"] = new JsonObject(
            OfPlayer(call, call.Player).Select(
                id => KeyValuePair.Create(KindOf(call, id), (JsonNode?)Describe(call, id)))),
    };

    /// <summary>
    /// Stands in for a column when searching. It refers to groups.id, so it works only inside a
    /// query that selects from groups.
    /// </summary>
    private const string MemberCount = "(select count(*) from group_members where group_id = groups.id)";
    private const int MostInList = 100;
    private const int LongestText = 1024;
    private const int LongestAttributes = 4096;

    /// <summary>
    /// Write puts these names into its SQL as column names, so each must be a real column of groups
    /// that a player may set.
    /// </summary>
    private static readonly string[] OwnFields = ["name", "description", "image_url", "membership"];
    /// <summary>
    /// Form fields that steer the request. Without this list Write would store them as attributes
    /// of the group.
    /// </summary>
    private static readonly string[] OtherFields = ["mode", "id", "replace_attrs"];

    /// <summary>The group of the path, if it is of the path's kind.</summary>
    public static string Named(Call call) => Known(call, call.Part("group"), call.Part("kind"));

    /// <param name="kind">Some modules call both kinds of clan "clan".</param>
    public static string Known(Call call, string id, string kind) =>
        Guid.TryParse(id, out var guid)
            && KindOf(call, guid.ToString("N")) is { } known
            && (known == kind || (known == ClanZ && kind == Clan))
            ? guid.ToString("N")
            : throw Refusal.NotFound("group");

    /// <summary>
    /// Null when the player isn't in the group, which is how the other methods test for membership.
    /// </summary>
    public static string? RoleOf(Call call, string group, string player) =>
        call.Db.ExecuteScalar<string?>(
            "select role from group_members where group_id = @group and player = @player", new { group, player });

    /// <summary>Only who is in it may see or change what it has.</summary>
    public static void NeedMember(Call call, string group)
    {
        if (RoleOf(call, group, call.Player) == null)
            throw Refusal.NotYours();
    }

    /// <summary>The caller may do that there, and nobody else has locked the group.</summary>
    public static void NeedRight(Call call, string group, string permission)
    {
        if (RoleOf(call, group, call.Player) is not { } role || !May(call, role, permission))
            throw Refusal.NotYours();
        // Comes after the check of the role, so somebody without the right is refused for that and
        // isn't told of a lock.
        NeedUnlocked(call, group);
    }

    /// <summary>
    /// The holder passes his own lock, and a lock ends by itself: with locked_until 100 it holds at
    /// 99 and is gone at 100. When the holder's account is deleted, lock_holder becomes null, the
    /// comparison with null isn't true, and the lock no longer counts.
    /// </summary>
    public static void NeedUnlocked(Call call, string group)
    {
        if (call.Db.ExecuteScalar<bool>(
                "select count(*) from groups where id = @group and locked_until > @Now and lock_holder <> @Player",
                new { group, call.Now, call.Player }))
            throw new Refusal(409, 4000020, "ERR_LOCKED", "Another member has locked the group.");
    }

    /// <summary>A role that somebody may be given; there is one captain.</summary>
    public static string Grantable(Call call, string role) =>
        role != Captain && Content(call, "roles").Any(known => (string?)known!["name"] == role)
            ? role
            : throw Refusal.NotFound("role");

    /// <summary>
    /// Reads only the first entry of the first config, so one limit holds for both kinds of clan
    /// and the order in the content file matters.
    /// </summary>
    public static int MostMembers(Call call) => (int)Content(call, "configs")[0]!["config_data"]![0]!["max_members"]!;

    /// <summary>
    /// Ordered by when they joined. HandOver relies on this to find the heir.
    /// </summary>
    public static IEnumerable<string> MembersOf(Call call, string group) =>
        call.Db.Query<string>(
            "select player from group_members where group_id = @group order by number", new { group });

    /// <summary>
    /// Both kinds of clan are told under "clan"; only a faction has a key of its own.
    /// </summary>
    public static JsonObject Reply(Call call, string group) =>
        new() { [call.Part("kind") == Faction ? Faction : Clan] = Describe(call, group) };

    /// <param name="viewer">Without one, the caller. Members alone are told what it has.</param>
    public static JsonObject Describe(Call call, string group, string? viewer = null)
    {
        // The tuple is filled by position, so the selected columns must keep the order of the
        // names on the left.
        var (kind, name, description, image, membership, attributes) = call.Db
            .QuerySingle<(string, string, string?, string?, string, string)>(
                "select kind, name, description, image_url, membership, attributes from groups where id = @group",
                new { group });
        var members = call.Db.Query<(string Player, string Role)>(
            "select player, role from group_members where group_id = @group order by number", new { group }).ToList();
        var told = new JsonObject
        {
            ["id"] = group,
            ["name"] = name,
            ["description"] = description,
            ["image_url"] = image,
            ["membership"] = membership,
            ["attributes"] = JsonNode.Parse(attributes),
            ["member_count"] = members.Count,
            ["npc"] = false,
        };
        if (kind == Faction)
            told["geo_auto_allocate"] = false;
        else
        {
            // Everybody above a plain member counts, the captain too: a captain, two vice-captains
            // and five members give 3.
            told["admin_count"] = members.Count(static member => member.Role != Member);
            (told["min_member_count"], told["max_member_count"]) = (1, MostMembers(call));
            // Find gives an empty tuple when there is no captain. Its Player is null, so the owner
            // is told as null.
            told["owner"] = members.Find(static member => member.Role == Captain).Player is { } owner
                ? People.Describe(call, owner)
                : null;
        }
        // For a viewer outside the group the role is null, and the role, wallet and scores are
        // left out of the answer altogether.
        if (members.Find(member => member.Player == (viewer ?? call.Player)).Role is { } role)
        {
            // A JSON node can have only one parent, so the role must be copied out of the content
            // before it is put in here.
            told["role"] = Content(call, "roles").First(known => (string?)known!["name"] == role)!.DeepClone();
            (told["wallet"], told["profile_scores"]) =
                (GroupHoldings.Wallet(call, group), GroupHoldings.Numbers(call, group, GroupHoldings.Scores));
        }
        return told;
    }

    /// <summary>
    /// Checks neither the caller's rights nor whether the role may be given; whoever calls it has
    /// to do that first, for instance with Grantable.
    /// </summary>
    public static void AddMember(Call call, string group, string player, string role)
    {
        var kind = KindOf(call, group);
        // Asked beforehand so that the player gets a clear refusal instead of a broken primary
        // key.
        if (call.Db.ExecuteScalar<bool>(
                "select count(*) from group_members where player = @player and kind = @kind", new { player, kind }))
            throw new Refusal(409, 4000021, "ERR_IN_GROUP", "The player is in such a group already.");
        // Factions have no limit. With a limit of 50, the fiftieth member still gets in, as 49 are
        // found, and the next is refused.
        if (kind != Faction && MembersOf(call, group).Count() >= MostMembers(call))
            throw new Refusal(409, 4000022, "ERR_GROUP_FULL", "The group is full.");
        // The new number is one above the highest in the group, so the newest member sorts last:
        // after 1, 2 and 5 comes 6. An aggregate gives a row even for an empty group, where
        // coalesce makes the first number 1.
        call.Db.Execute(
            "insert into group_members select @player, @group, @kind, @role, coalesce(max(number), 0) + 1 "
            + "from group_members where group_id = @group",
            new { player, group, kind, role });
        GroupTrail.Note(call, group, "joined", player);
    }

    /// <summary>All members hear of it, except the caller.</summary>
    public static void Tell(Call call, string group, string news)
    {
        foreach (var member in MembersOf(call, group).Where(member => member != call.Player).ToList())
            Tell(call, member, group, news);
    }

    /// <summary>
    /// The message's name is made of the kind and the news, such as "clan_dissolved", and a "clanz"
    /// also goes by "clan" here.
    /// </summary>
    public static void Tell(Call call, string player, string group, string news, JsonObject? invite = null)
    {
        var kind = KindOf(call, group) == Faction ? Faction : Clan;
        // Described anew for each recipient, since the recipient's own role decides whether the
        // wallet and scores are included.
        var custom = new JsonObject { [kind] = Describe(call, group, viewer: player) };
        if (invite != null)
            custom["invite"] = invite;
        Notifications.Send(call, player, new() { ["msg"] = $"{kind}_{news}", ["custom"] = custom });
    }

    /// <summary>
    /// Null for an unknown id in spite of the declared type. Known depends on that to refuse such a
    /// group.
    /// </summary>
    public static string KindOf(Call call, string group) =>
        call.Db.ExecuteScalar<string?>("select kind from groups where id = @group", new { group })!;

    /// <summary>
    /// At most one group of each kind comes back, so the profile can use the kinds as keys without
    /// a duplicate.
    /// </summary>
    public static IEnumerable<string> OfPlayer(Call call, string player) =>
        call.Db.Query<string>(
            "select group_id from group_members where player = @player order by kind", new { player });

    private static JsonObject DescribeConfig(Call call)
    {
        // An unknown type isn't refused: the reply then has a null config.
        var config = Configs(call).FirstOrDefault(config => (string?)config!["config_type"] == call.Part("type"));
        return new() { ["config"] = config?.DeepClone() };
    }

    private static JsonObject ListRoles(Call call) => new() { ["roles"] = Content(call, "roles").DeepClone() };

    /// <summary>
    /// Each permission is told as a pair of its name and whether a plain member has it, whatever
    /// the caller's own role.
    /// </summary>
    private static JsonObject ListPermissions(Call call)
    {
        var permissions = Content(call, "perms");
        return new()
        {
            ["available_perms"] = permissions.ToList(
                permission => new JsonArray((string?)permission, May(call, Member, (string)permission!))),
        };
    }

    /// <summary>
    /// The result still belongs to the content's tree, so callers clone whatever they put into a
    /// reply or alter.
    /// </summary>
    private static JsonArray Content(Call call, string list) => call.ReadContent("server/Clans.json")[list]!.AsArray();

    /// <summary>
    /// The role must be in the content file. First throws for one that is stored with a member but
    /// no longer listed there, so a role can't be renamed in the file alone.
    /// </summary>
    private static bool May(Call call, string role, string permission) =>
        Content(call, "roles").First(
            known => (string?)known!["name"] == role)!["perms"]!.AsArray().Any(perm => (string?)perm == permission);

    private static JsonArray Configs(Call call) => Content(call, "configs").ToList(config =>
    {
        // Copied first, as the kind of the path is written into it and mustn't end up in the
        // content.
        var told = config!.DeepClone();
        told["group_type"] = call.Part("kind");
        return told;
    });

    /// <summary>
    /// The condition becomes part of the SQL text, so it may only be a constant or what
    /// Search.Conditions has built, with the player's values passed as parameters.
    /// </summary>
    private static JsonObject Listing(Call call, string condition, DynamicParameters values)
    {
        values.AddDynamicParams(
            new { kind = call.Part("kind"), start = call.Count("start", 0), limit = call.Count("limit", MostInList, MostInList) });
        // The id breaks ties between equal names. Without it a group could show up on two pages or
        // on none.
        var found = call.Db.Query<string>(
            $"select id from groups where kind = @kind and {condition} order by name, id limit @limit offset @start",
            values);
        return new() { [call.Part("kind") == Faction ? "factions" : "clans"] = found.ToList(id => Describe(call, id)) };
    }

    private static JsonObject SearchThem(Call call)
    {
        var (condition, values) = Search.Conditions(
            call.FieldsNamed("query"),
            new() { ["name"] = "name", ["membership"] = "membership", ["description"] = "description" },
            new() { ["member_count"] = MemberCount });
        // Must run before the count, because Listing adds the kind to the values that the count
        // uses as well. The count ignores the limit: 230 matches and a limit of 100 give 100
        // groups and a total of 230.
        var found = Listing(call, condition, values);
        found["total_count"] = call.Db.ExecuteScalar<long>(
            $"select count(*) from groups where kind = @kind and {condition}", values);
        return found;
    }

    private static JsonObject Create(Call call)
    {
        // The same form without hyphens into which Known brings an id before it looks for it.
        var (group, kind) = (Guid.NewGuid().ToString("N"), call.Part("kind"));
        // Players can't found factions; those that exist are inserted along with the tables.
        if (kind is not (Clan or ClanZ))
            throw Refusal.NotFound("kind of clan");
        // The group has to exist before AddMember, which reads its kind and inserts a row that
        // refers to it. "open" holds unless the form names another membership, which Write then
        // stores.
        call.Db.Execute(
            "insert into groups (id, kind, name, membership) values (@group, @kind, @name, 'open')",
            new { group, kind, name = Input.Name(call.Field("name")) });
        AddMember(call, group, call.Player, Captain);
        return Write(call, group);
    }

    private static JsonObject Update(Call call)
    {
        var group = Named(call);
        NeedRight(call, group, "edit");
        return Write(call, group);
    }

    private static JsonObject Write(Call call, string group)
    {
        // Only fields that were sent are changed. The column name comes from OwnFields and not
        // from the form, which keeps a player's text out of the SQL.
        foreach (var field in OwnFields.Where(call.Form.ContainsKey))
            call.Db.Execute($"update groups set {field} = @value where id = @group", new
            {
                group,
                value = field == "membership" && call.Field(field) is not ("open" or "approval" or "invite")
                    ? throw Refusal.Malformed("The membership is \"open\", \"approval\" or \"invite\".")
                    : field == "name"
                        ? Input.Name(call.Field(field))
                        : Input.Text(call.Field(field), field, LongestText),
            });
        // Without "replace_attrs" the sent attributes are merged into the stored ones:
        // {"a":"1","b":"2"} and b=3 give {"a":"1","b":"3"}. Leaving an attribute out doesn't
        // remove it; that takes a replacement of them all.
        var attributes = call.Field("replace_attrs") == "1"
            ? new JsonObject()
            : JsonNode.Parse(
                call.Db.ExecuteScalar<string>("select attributes from groups where id = @group", new { group })!)!;
        // Every other form field becomes an attribute. The comparison ignores case, so "Name"
        // isn't stored as one beside the real name.
        foreach (var (name, value) in call.Form.Where(
                static field => !OwnFields.Concat(OtherFields).Contains(field.Key, StringComparer.OrdinalIgnoreCase)))
            attributes[Input.Name(name)] = value;
        // The limit applies to the merged whole, so attributes can't grow past it through many
        // small updates.
        call.Db.Execute(
            "update groups set attributes = @text where id = @group",
            new { group, text = Input.Text(attributes.ToJsonString(), "All attributes", LongestAttributes) });
        return Reply(call, group);
    }

    private static JsonNode? Delete(Call call)
    {
        var group = Named(call);
        // Tied to the captain's role itself and not to a permission, so the content file can't
        // give this to others.
        if (RoleOf(call, group, call.Player) != Captain)
            throw Refusal.NotYours();
        // The captain is among the members, hence more than one.
        if (call.Field("force") != "1" && MembersOf(call, group).Count() > 1)
            throw new Refusal(409, 4000023, "ERR_HAS_MEMBERS", "The clan has other members.");
        // Has to come before the delete: it reads the members and describes the group, and both
        // are gone afterwards.
        Tell(call, group, "dissolved");
        call.Db.Execute("delete from groups where id = @group", new { group });
        return null;
    }

    // The one who has been there longest becomes captain, and an empty clan ends.
    private static void HandOver(Call call)
    {
        // Listed in full first, since the loop changes the tables that the query reads.
        foreach (var group in OfPlayer(call, call.Player).ToList())
        {
            var (role, kind) = (RoleOf(call, group, call.Player), KindOf(call, group));
            // With a captain at number 1 and others at 2 and 4, the heir is number 2, whatever
            // role he had.
            var heir = MembersOf(call, group).FirstOrDefault(member => member != call.Player);
            // Factions stay even when empty. In a clan that has an heir nothing changes unless the
            // one who leaves is captain.
            if (heir == null && kind != Faction)
                call.Db.Execute("delete from groups where id = @group", new { group });
            else if (role == Captain)
                call.Db.Execute(
                    "update group_members set role = @Captain where player = @heir and group_id = @group",
                    new { Captain, heir, group });
        }
    }
}
