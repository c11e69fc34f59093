namespace Server.Core;

/// <summary>
/// The two shapes of a reply. In the older one the payload's members stand beside a status word; in the other it lies
/// under "data".
/// </summary>
internal static class Envelopes
{
    public static JsonObject Success(bool isV1, JsonNode? payload)
    {
        if (!isV1)
            return new()
            {
                ["status"] = new JsonObject { ["code"] = 200, ["code_str"] = "OK", ["message"] = "ok" },
                ["data"] = payload,
            };
        var reply = payload?.AsObject() ?? [];
        reply["status"] = "ok";
        return reply;
    }

    public static JsonObject Failure(bool isV1, Refusal refusal)
    {
        var error = new JsonObject
        {
            ["code"] = refusal.Code,
            ["code_str"] = refusal.Name,
            ["message"] = refusal.Message,
            ["extra_data"] = refusal.ExtraData,
        };
        return isV1
            ? new() { ["status"] = refusal.Message == "maintenance" ? "maintenance" : "error", ["error"] = error }
            : new() { ["status"] = error, ["data"] = null };
    }
}
