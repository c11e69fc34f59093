using Microsoft.AspNetCore.Http;

namespace Server.Core;

/// <summary>The two shapes of a reply. Under /v1 the payload's members stand beside a status word; elsewhere it lies under "data".</summary>
internal static class Envelopes
{
    public static JsonObject Success(PathString path, JsonNode? payload)
    {
        if (!IsV1(path))
            return new() { ["status"] = new JsonObject { ["code"] = 200, ["code_str"] = "OK", ["message"] = "ok" }, ["data"] = payload };
        var reply = payload?.AsObject() ?? [];
        reply["status"] = "ok";
        return reply;
    }

    public static JsonObject Failure(PathString path, Refusal refusal)
    {
        var error = new JsonObject { ["code"] = refusal.Code, ["code_str"] = refusal.Name, ["message"] = refusal.Message, ["extra_data"] = refusal.ExtraData };
        return IsV1(path)
            ? new() { ["status"] = refusal.Message == "maintenance" ? "maintenance" : "error", ["error"] = error }
            : new() { ["status"] = error, ["data"] = null };
    }

    private static bool IsV1(PathString path) => path.StartsWithSegments("/v1");
}
