/*
 * Turns a finished transfer into either a payload or a GWException, for BaseRequest to pass on.
 * Parse lets a transport error through first, then reads the text by the envelope of the endpoint.
 */
using System.Text.Json.Nodes;

namespace Game.Backend;

public enum ResponseStatus
{
    OK,
    ERR,
}

/// <summary>A reply taken out of its envelope: the payload, or what went wrong.</summary>
public sealed record BaseResponse(JsonNode? raw_data, GWException? Error)
{
    private const int Success = 200;
    /// <summary>
    /// Asked only when the body can't be read: an HTML page with status 502 gives a server error,
    /// with 200 an unreadable reply. A readable body decides for itself, whatever the HTTP status.
    /// </summary>
    private const int FirstBadStatus = 400;
    private const string Maintenance = "maintenance";

    public static BaseResponse Parse(Transfer transfer, Envelope envelope)
    {
        if (transfer.Error != null)
            return new(null, transfer.Error);
        try
        {
            var whole = JsonNode.Parse(transfer.Text);
            return envelope == Envelope.V1 ? FromV1(whole) : FromV2(whole);
        }
        catch (Exception fault) when (Json.IsWrongShape(fault))
        {
            return new(null, transfer.Status >= FirstBadStatus ? GWException.ServerError($"Server error: {transfer.DescribeStatus()}") : GWException.Unreadable());
        }
    }

    private static BaseResponse FromV1(JsonNode? whole)
    {
        // The word goes on to ErrorOf, since "maintenance" is told by it and not by the error
        // object.
        var word = whole.Need("status").GetValue<string>().ToLowerInvariant();
        return word is "ok" or "success" ? new(whole, null) : new(null, ErrorOf(whole.Need("error"), word));
    }

    private static BaseResponse FromV2(JsonNode? whole)
    {
        var status = whole.Need("status");
        // Tells a missing "data" from one that is null: null is a valid payload, a missing one
        // makes the reply unreadable.
        if (!whole!.AsObject().TryGetPropertyValue("data", out var data))
            throw new FormatException("\"data\" is missing.");
        return status.Need("code").Whole() == Success ? new(data, null) : new(null, ErrorOf(status, status["message"].Text()));
    }

    /// <summary>
    /// Only the code is required; without it Need throws, and Parse reports the reply as unreadable
    /// or as a server error.
    /// </summary>
    internal static GWException ErrorOf(JsonNode error, string word = "") =>
        new((int)error.Need("code").Whole(), error["code_str"].Text(), error["message"].Text(), error["extra_data"])
        {
            IsMaintenance = word.Equals(Maintenance, StringComparison.OrdinalIgnoreCase),
        };
}
