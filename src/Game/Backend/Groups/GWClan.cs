/*
 * Holds what is known of a clan and refills it when a reply brings newer data. The constructor
 * from JSON and ClanModule's callbacks go through update, while the virtual Module sends a clan's
 * requests to the module of its kind. GWClanZ shares all this state and changes just the role's
 * type and the module.
 */
using System.Text.Json.Nodes;

namespace Game.Backend.Groups;

public partial class GWClan : GWUserGroup
{
    /// <summary>
    /// ClanModule's new() constraint requires a constructor without arguments.
    /// </summary>
    public GWClan()
    {
    }

    /// <summary>
    /// Knows the clan by its id alone: the counts are 0 and the owner null until update runs.
    /// </summary>
    public GWClan(string clan_id, GWUser? member = null)
        : base(clan_id, "clan") => this.member = member;

    /// <summary>
    /// No member is set yet at this point, so a role in the data is passed over.
    /// </summary>
    public GWClan(JsonNode data) => update(data);

    public long member_count { get; private set; }

    public long admin_count { get; private set; }

    public long min_member_count { get; private set; }

    public long max_member_count { get; private set; }

    public GWUser? owner { get; private set; }

    /// <summary>Whose view of the clan this is, if anybody's.</summary>
    public GWUser? member { get; internal set; }

    /// <summary>That member's.</summary>
    public GWClanRole member_role { get; internal set; } = new();

    internal virtual IClanModule Module => Manager.Clans;

    public override void update(JsonNode data)
    {
        base.update(data);
        member_count = data.Need("member_count").Whole();
        admin_count = data.Need("admin_count").Whole();
        min_member_count = data.Need("min_member_count").Whole();
        max_member_count = data.Need("max_member_count").Whole();
        // Owner and role may be missing from a reply, and then keep their earlier values. The
        // counts are needed each time.
        if (data["owner"] is { } person)
            owner = UserReader.PersonOrBot(person);
        if (member != null && data["role"] is { } role)
            member_role = GWClanRole.Read(role);
    }
}

/// <summary>A clan of the second kind. The server keeps the two kinds apart.</summary>
public sealed partial class GWClanZ : GWClan
{
    public GWClanZ()
    {
    }

    public GWClanZ(string clan_id, GWUser? member = null)
        : base(clan_id, member)
    {
    }

    public GWClanZ(JsonNode data)
        : base(data)
    {
    }

    /// <summary>
    /// Wraps the base's role anew at each reading, so it follows changes made there. It can't be
    /// set; ClanModule writes the role through a variable of type GWClan.
    /// </summary>
    public new GWClanZRole member_role => new(base.member_role);

    internal override IClanModule Module => Manager.ClansZ;
}

/// <param name="perms">None when the role came without.</param>
/// <param name="conditions">Likewise.</param>
public record GWClanRole(
    string? name = null, string? description = null, IReadOnlyList<string>? perms = null, IReadOnlyDictionary<string, string>? conditions = null)
{
    internal static GWClanRole Read(JsonNode role) => new(
        role.NeedTextOrNull("name"), role.NeedTextOrNull("description"), role["perms"]?.Elements().Select(Json.Text).ToList(), role["conditions"]?.Texts());
}

public sealed record GWClanZRole : GWClanRole
{
    internal GWClanZRole(GWClanRole role)
        : base(role)
    {
    }
}
