/*
 * Holds the data that clans and factions share and fills it from server replies. A record starts
 * empty or with an id alone; update then writes a reply into it, along with its scores and, once
 * told of, its wallet. Both of these point back to the group, so that their own requests can name
 * it. The methods for texts go by way of GWManager and those for locks straight to GroupResources;
 * none of them returns a result.
 */
using System.Text.Json.Nodes;

namespace Game.Backend.Groups;

/// <summary>What a clan and a faction have in common. A reply is read into the very record that the request was about.</summary>
public abstract class GWUserGroup
{
    protected GWUserGroup() => scores = new(this);

    /// <summary>
    /// A null or empty id throws ArgumentException and a malformed one FormatException, so a record
    /// made here has a parsed id before it is used in a path.
    /// </summary>
    protected GWUserGroup(string id, string what)
        : this() => this.id = id is { Length: > 0 } ? Guid.Parse(id) : throw new ArgumentException($"{what} id cannot be null/empty");

    /// <summary>
    /// Guid.Empty in a record made without an id, until update has read one.
    /// </summary>
    public Guid id { get; private set; }

    public string? name { get; private set; }

    public string? description { get; private set; }

    public string? image_url { get; private set; }

    /// <summary>Who may join.</summary>
    public string? membership { get; private set; }

    public Dictionary<string, JsonNode?> attributes { get; } = [];

    public string? join_credits { get; private set; }

    public string? join_taxes { get; private set; }

    public string? activity_credits { get; private set; }

    public string? activity_taxes { get; private set; }

    public string? resources { get; private set; }

    public GWGroupProfileScores scores { get; }

    /// <summary>None until a reply has told of it.</summary>
    public GWGroupWallet? wallet { get; private set; }

    public bool npc { get; private set; }

    /// <summary>An empty record of that kind; none when there is no such kind.</summary>
    internal static GWUserGroup? Named(string kind, GWUser member) => kind switch
    {
        "clan" => new GWClan { member = member },
        "clanz" => new GWClanZ { member = member },
        "faction" => new GWFaction(),
        _ => null,
    };

    /// <summary>As it stands in paths and fields.</summary>
    public string IdToString() => id.ToString(GWManager.GUID_FORMAT_STRING);

    public void ListGroupStateKeys(string version = GWAppState.Latest, string? TAG = null) => GWManager.ListGroupStateKeys(this, version, TAG);

    public void FetchGroupState(GWUser? user = null, string version = GWAppState.Latest, IEnumerable<string>? keys = null, string? TAG = null) =>
        GWManager.FetchGroupState(this, user, version, keys, TAG);

    public void UpdateGroupState(GWUser? user, IReadOnlyDictionary<string, string> states, string version = GWAppState.Latest, string? TAG = null) =>
        GWManager.UpdateGroupState(this, user, states, version, TAG);

    /// <summary>Until then nobody else changes what the group has.</summary>
    /// <param name="timeout">In seconds.</param>
    public void Lock(GWUser user, long timeout = 60, string? TAG = null) => GroupResources.Lock(this, user, timeout, TAG);

    public void Unlock(GWUser user, string? TAG = null) => GroupResources.Unlock(this, user, TAG);

    /// <summary>
    /// Overwrites this record in place, so whoever holds it sees the new values. The members are
    /// set one after another; if reading fails midway, those before it stay changed.
    /// </summary>
    public virtual void update(JsonNode data)
    {
        id = Guid.Parse(data.Need("id").Text());
        name = data.NeedTextOrNull("name");
        description = data.NeedTextOrNull("description");
        image_url = data.NeedTextOrNull("image_url");
        membership = data.NeedTextOrNull("membership");
        // Emptied first, so that attributes missing from the reply don't linger from an earlier
        // one.
        attributes.Clear();
        foreach (var (attribute, value) in data.Need("attributes").Members())
            attributes[attribute] = value;
        // From here on a field that the reply leaves out keeps its old value, so a shorter reply
        // doesn't wipe what a fuller one told.
        join_credits = data["join_credits"]?.Text() ?? join_credits;
        join_taxes = data["join_taxes"]?.Text() ?? join_taxes;
        activity_credits = data["activity_credits"]?.Text() ?? activity_credits;
        activity_taxes = data["activity_taxes"]?.Text() ?? activity_taxes;
        resources = data["resources"]?.Text() ?? resources;
        if (data["profile_scores"] is { } told)
            scores.set(told);
        // The wallet is made once and then refilled, so references to it stay good.
        if (data["wallet"] is { } balances)
            (wallet ??= new(this)).set(balances);
        npc = data["npc"]?.Flag() ?? npc;
    }
}
