using System.Text.Json.Nodes;

namespace Game.Backend.Groups;

public sealed class GWFaction : GWUserGroup
{
    public GWFaction()
    {
    }

    public GWFaction(string faction_id)
        : base(faction_id, "faction")
    {
    }

    public GWFaction(JsonNode data) => update(data);

    public long member_count { get; private set; }

    public bool geo_auto_allocate { get; private set; }

    public override void update(JsonNode data)
    {
        base.update(data);
        member_count = data.Need("member_count").Whole();
        geo_auto_allocate = data.Need("geo_auto_allocate").Flag();
    }
}
