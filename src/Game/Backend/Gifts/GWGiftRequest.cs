/*
 * Asks for gifts, lists such requests and answers them through the server. Create and
 * FetchGiftRequests build GWGiftRequest objects from the reply, and Reply works on one that has an
 * id. None of the three returns a result: it comes through the signals in Hub, with the caller's
 * tag. An item's attributes travel as raw JSON and are cloned on the way in and out.
 */
using System.Text.Json.Nodes;
using static Game.Backend.Endpoint;
using Hub = Game.Backend.Events.Gifts;

namespace Game.Backend.Gifts;

/// <summary>
/// The member's name goes to the server in lower case, FACTION as "faction", so renaming one
/// changes what is sent.
/// </summary>
public enum GWGiftRequestTarget
{
    FRIENDS,
    USERS,
    FACTION,
    CLAN,
    TEAM,
}

public enum GWGiftRequestDirection
{
    GIFT_REQUEST,
    GIFT_REPLY,
}

/// <summary>One thing of a gift. What it is stands in its attributes; nobody on the way looks into them.</summary>
public sealed class GWGiftItem
{
    public JsonObject attribs { get; init; } = [];

    public bool auto_process { get; set; }

    public bool processed { get; set; }

    /// <summary>As it is sent.</summary>
    public JsonObject ToDictionary() => new() { ["processed"] = processed, ["auto_process"] = auto_process, ["item"] = attribs.DeepClone() };

    internal static List<GWGiftItem> ReadAll(JsonNode? list) => [.. list.Elements().Select(Read)];

    /// <summary>An item comes back with its attributes beside the two flags.</summary>
    internal static GWGiftItem Read(JsonNode told)
    {
        // A flag that is missing counts as false: {"auto_process": true, "coins": 5} gives
        // auto_process true, processed false and coins as the only attribute.
        var item = new GWGiftItem { auto_process = told["auto_process"]?.Flag() ?? false, processed = told["processed"]?.Flag() ?? false };
        // A JsonNode can have only one parent, so each value is cloned before it goes into
        // attribs; adding it directly would throw.
        foreach (var (name, value) in told.Members().Where(static member => member.Key is not ("auto_process" or "processed")))
            item.attribs[name] = value?.DeepClone();
        return item;
    }
}

/// <summary>Somebody asks others for items, or answers such a request.</summary>
public sealed class GWGiftRequest(string? request_id = null)
{
    /// <summary>
    /// Each address is tied to its failure signal here, which is why the methods below hand Execute
    /// only what to do on success.
    /// </summary>
    private static readonly Endpoint List = Get("gifts/{0}/{1}/list", Hub.OnListGiftsFailed);
    private static readonly Endpoint New = Post("gifts/{0}/{1}/request/new", Hub.OnNewGiftRequestFailed);
    private static readonly Endpoint Answer = Post("gifts/{0}/{1}/request/reply", Hub.OnGiftReplyFailed);

    public string? request_id { get; } = request_id;

    public GWUser? sender { get; init; }

    public GWGiftRequestDirection dir { get; init; }

    /// <summary>In seconds since 1970; -1 in an answer.</summary>
    public long expiry_timestamp { get; init; }

    /// <summary>
    /// Null when Create was given no items and the reply has a request without "extra".
    /// </summary>
    public List<GWGiftItem>? items { get; init; } = [];

    /// <param name="specific_users">Only for friends and users.</param>
    /// <param name="expiry">In seconds.</param>
    public static void Create(
        GWUser sender, GWGiftRequestTarget request_from = GWGiftRequestTarget.FRIENDS, IEnumerable<IReadOnlyDictionary<string, string>>? specific_users = null,
        List<GWGiftItem>? items = null, long expiry = 86400, string? TAG = null)
    {
        // The null check covers both targets, as "is ... or ..." is a single pattern. For a
        // faction, a clan or a team the given users are left out.
        var isForSome = specific_users != null && request_from is GWGiftRequestTarget.FRIENDS or GWGiftRequestTarget.USERS;
        New.Ask(TAG, sender).AddField("expiry", expiry).AddIfGiven("items", Manager.Sent(items)).AddField("request_from", request_from.ToString().ToLowerInvariant())
            .AddIfGiven("users", isForSome ? ModuleRequest.ListOf(specific_users!) : null)
            .Execute(data =>
            {
                var request = data!["request"];
                // Without a "request" in the reply the expiry is 0 and the items are empty; with
                // one that lacks "extra", the caller's own list is kept.
                var made = new GWGiftRequest(data.NeedTextOrNull("request_id"))
                {
                    sender = sender,
                    expiry_timestamp = request?["expiry_time"]?.Need("timestamp").Whole() ?? 0,
                    items = request == null ? [] : request["extra"] is { } told ? GWGiftItem.ReadAll(told) : items,
                };
                Hub.OnNewGiftRequestSuccess.Raise(made, request == null ? null : data["extra_info"]?.AsObject(), TAG);
            });
    }

    public static void FetchGiftRequests(GWUser user, int start = 0, int limit = 100, SortOrder ordering = SortOrder.SORT_ASC, string? TAG = null) =>
        List.Ask(TAG, user).AddPage(start, limit).AddField("sort", ordering == SortOrder.SORT_ASC ? "asc" : "desc")
            .Execute(data => Hub.OnListGiftsSuccess.Raise([.. data.Need("requests").Elements().Select(Read)], TAG));

    public void Reply(GWUser respondent, List<GWGiftItem>? items, bool accept = true, string? TAG = null)
    {
        // The id may be null, in a request that Create or Read made too, so it is checked before
        // the answer is built.
        ModuleRequest.Need(request_id, "gift request id cannot be null");
        Answer.Ask(TAG, respondent).AddField("request_id", request_id!).AddField("resp", accept ? "accept" : "deny").AddIfGiven("items", Manager.Sent(items))
            .Execute(data => Hub.OnGiftReplySuccess.Raise(this, accept, items, data?["extra_info"]?.AsObject(), TAG));
    }

    private static GWGiftRequest Read(JsonNode request) => new(request.NeedTextOrNull("id"))
    {
        sender = UserReader.Person(request.Need("user")),
        expiry_timestamp = request.Need("expiry_time").Need("timestamp").Whole(),
        items = GWGiftItem.ReadAll(request.Need("extra")),
    };
}
