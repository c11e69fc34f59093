/*
 * Holds a faction's member count and geo_auto_allocate flag on top of what GWUserGroup keeps.
 * Joining, leaving and posting hand the faction to Manager, and update refills the fields from the
 * server's data.
 */
using System.Text.Json.Nodes;
using Game.Backend.ActivityFeed;
using Attributes = System.Collections.Generic.IReadOnlyDictionary<string, object?>;

namespace Game.Backend.Groups;

public sealed class GWFaction : GWUserGroup
{
    public GWFaction()
    {
    }

    /// <summary>
    /// Until update runs, the count is 0 and the flag false, whatever the server has.
    /// </summary>
    public GWFaction(string faction_id)
        : base(faction_id, "faction")
    {
    }

    public GWFaction(JsonNode data) => update(data);

    public long member_count { get; private set; }

    public bool geo_auto_allocate { get; private set; }

    public void Join(GWUser user, string? TAG = null) => Manager.JoinFaction(this, user, TAG);

    public void Leave(GWUser user, string? TAG = null) => Manager.LeaveFaction(this, user, TAG);

    public void PostActivity(
        GWUser user, string activity_type, GWActivityRecord.Scopes[]? scopes = null, Attributes? extra_data = null, string? TAG = null) =>
        Manager.PostFactionActivity(this, user, activity_type, scopes, extra_data, TAG);

    public void PostMessage(GWUser user, Attributes msg, string? TAG = null) => Manager.PostFactionMessage(this, user, msg, TAG);

    /// <summary>
    /// Both fields are needed in the data, so a partial record won't do here.
    /// </summary>
    public override void update(JsonNode data)
    {
        base.update(data);
        member_count = data.Need("member_count").Whole();
        geo_auto_allocate = data.Need("geo_auto_allocate").Flag();
    }
}
