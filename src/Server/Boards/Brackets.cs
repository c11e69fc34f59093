namespace Server.Boards;

/// <summary>
/// The prizes of a board: some for single ranks, then some for shares of all who are ranked behind those.
/// </summary>
/// <param name="settings">Each has "rank", or "upTo" a percentage, and what it "gives".</param>
/// <param name="isShareOfAll">The shares count everybody, also those who stand before them.</param>
internal sealed class Brackets(JsonArray settings, bool isShareOfAll = false)
{
    /// <summary>None when that rank wins nothing.</summary>
    public JsonNode? Of(long rank, long total)
    {
        var single = 0L;
        foreach (var bracket in settings)
            if (bracket!["rank"] is { } only)
            {
                if (rank == (long)only)
                    return bracket;
                single = isShareOfAll ? 0 : (long)only;
            }
            else if (total > single && (rank - single) * 100 / (double)(total - single) <= (double)bracket["upTo"]!)
            {
                return bracket;
            }
        return null;
    }

    public JsonObject Describe()
    {
        var (ranks, shares, least) = (new JsonArray(), new JsonArray(), 0);
        foreach (var bracket in settings)
        {
            var reward = new JsonObject
            {
                ["name"] = (string?)bracket!["name"] ?? "",
                ["reward_items"] = bracket["gives"]!.DeepClone(),
            };
            if (bracket["upTo"] is not { } most)
            {
                ranks.Add(new JsonObject { ["rank"] = (int)bracket["rank"]!, ["reward"] = reward });
                continue;
            }
            shares.Add(new JsonObject { ["min"] = least, ["max"] = (int)most, ["reward"] = reward });
            least = (int)most;
        }
        return new() { ["absolute_number"] = ranks, ["percentage"] = shares };
    }
}
