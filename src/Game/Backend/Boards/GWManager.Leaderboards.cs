/*
 * Fetches pages of boards and a player's own place on them, and raises the results through Hub.
 * The public methods build a request, with PageOf and AddAll where paging or extra fields are
 * wanted, and hand it to Ask, which decides whether it must wait. Replies come in two shapes: the
 * global board keeps its rows under the name of the score, while ReadPage handles those with an
 * "overall" list.
 */
using System.Text.Json.Nodes;
using static Game.Backend.REQ_TYPE;
using Hub = Game.Backend.Events.Leaderboards;

namespace Game.Backend;

/// <content>Boards. Each request takes its turn behind the writes, so that a board holds the score that was just posted.</content>
public sealed partial class GWManager
{
    private static readonly Endpoint GlobalLB = new("GlobalLBRequest", HTTP_GET, "leaderboards", Api.V1);
    private static readonly Endpoint UserLB = new("UserLBRequest", HTTP_GET, "leaderboard/display/overall/");
    private static readonly Endpoint UserLBEntry = new("UserLBEntryRequest", HTTP_GET, "leaderboards/user/{0}/{1}/{2}/entry", Api.V1);
    private static readonly Endpoint UserLBNearbyEntries = new("UserLBNearbyEntriesRequest", HTTP_GET, "leaderboard/display/overall/");

    public static void FetchGlobalLeaderboards(
        string event_id, LBType? type, long start, long limit, string lb_id, IReadOnlyDictionary<string, string>? extra_params, string? tag) => Ask(
        PageOf(GlobalLB, event_id, type, start, limit, lb_id, extra_params, tag),
        data =>
        {
            var boards = data.Need("leaderboards");
            // A given lb_id outweighs the type: the result then has a null type and names its
            // score in field instead.
            var isTyped = type != null && lb_id.Length == 0;
            // For LBType.XP and an empty lb_id the kind is "xp". With an lb_id the name isn't
            // known beforehand, so the first member of the reply decides, and First throws if
            // there is none.
            var kind = isTyped ? NameOf(type!.Value) : boards.Members().First().Key;
            var board = boards.Need(kind);
            // In these rows the score stands under the kind itself, such as "xp", and the person
            // under "user", hence the two names passed to LBEntry.Read.
            Hub.OnGlobalLBRetrieved.Raise(
                new()
                {
                    lb_id = lb_id,
                    type = isTyped ? type : null,
                    field = isTyped ? null : kind,
                    entries = [.. board["all"].Elements().Select(row => LBEntry.Read(row, "user", kind))],
                    total_entries = board["total_entries"]?.Whole() ?? -1,
                },
                tag);
        },
        Hub.OnGlobalLBFailed.Raise);

    public static void FetchUserLeaderboards(
        string event_id, GWUser user, LBType? type, long start, long limit, string lb_id, IReadOnlyDictionary<string, string>? extra_params, string? tag) => Ask(
        PageOf(UserLB, event_id, type, start, limit, lb_id, extra_params, tag),
        data => Hub.OnUserLBRetrieved.Raise(LBEntry.Own(user, data?["local"]), ReadPage(data, lb_id, type), tag),
        Hub.OnUserLBFailed.Raise);

    /// <summary>The server knows how many rows above and below the player it sends.</summary>
    public static void FetchUserLBNearbyEntries(
        GWUser user, string lb_id, string event_id, long top_count, long limit, long higher_count, long lower_count, IReadOnlyDictionary<string, string>? extra_params, string? tag) => Ask(
        new BaseRequest(UserLBNearbyEntries, tag).AddField("limit", limit).AddField("event_id", event_id),
        data =>
        {
            // Kept in a variable because its total is used again for the third argument, a board
            // without rows.
            var nearby = ReadPage(data, lb_id);
            Hub.OnUserLBNearbyEntriesRetrieved.Raise(LBEntry.Own(user, data?["local"]), nearby, new() { lb_id = lb_id, total_entries = nearby.total_entries }, tag);
        },
        Hub.OnUserLBNearbyEntriesFailed.Raise);

    /// <summary>
    /// Unlike the paged boards, the player's row comes under "you" and is required. A total of -1
    /// means that the reply held none.
    /// </summary>
    public static void FetchUserLBEntry(GWUser user, string lb_id, IReadOnlyDictionary<string, string>? extra_params, string? tag) => Ask(
        AddAll(new(UserLBEntry, tag, user.mode, user.id, lb_id), extra_params),
        data => Hub.OnUserLBEntryRetrieved.Raise(LBEntry.Own(user, data.Need("you")), data?["total_entries"]?.Whole() ?? -1, lb_id, tag),
        Hub.OnUserLBEntryFailed.Raise);

    /// <summary>
    /// A null reply gives an empty page with a total of -1, not an exception. The live player board
    /// is read here too.
    /// </summary>
    internal static GWLeaderboard ReadPage(JsonNode? data, string lb_id, LBType? type = null) => new()
    {
        lb_id = lb_id,
        type = type,
        entries = [.. data?["overall"].Elements().Select(static row => LBEntry.Read(row)) ?? []],
        total_entries = data?["total_entries"]?.Whole() ?? -1,
    };

    /// <summary>
    /// The queue of writes belongs to the signed-in player. With nobody signed in there is no queue
    /// to wait for, so the request goes out at once.
    /// </summary>
    private static void Ask(BaseRequest request, Action<JsonNode?> read, Action<GWException, string?> failed)
    {
        if (User is { } player)
            player.Writes.Ask(request, read, failed);
        else
            request.Execute(read, failed);
    }

    private static BaseRequest PageOf(
        Endpoint endpoint, string event_id, LBType? type, long start, long limit, string lb_id, IReadOnlyDictionary<string, string>? extra_params, string? tag)
    {
        // The request is filled in place. The lb_id must not be null, as its length decides
        // whether event_id goes along.
        var request = new BaseRequest(endpoint, tag);
        if (type != null)
            request.AddField("type", NameOf(type.Value));
        request.AddField("start", start).AddField("limit", limit);
        if (lb_id.Length > 0)
            request.AddField("event_id", event_id);
        return AddAll(request, extra_params);
    }

    private static BaseRequest AddAll(BaseRequest request, IReadOnlyDictionary<string, string>? fields)
    {
        // Null stands for no extra fields. The same request is returned, so that calls can be
        // chained.
        foreach (var (name, value) in fields ?? new Dictionary<string, string>())
            request.AddField(name, value);
        return request;
    }

    /// <summary>
    /// Gives both the value sent as "type" and the key looked up in the global reply, so renaming a
    /// member of LBType changes both. WIN_LOSS_RATIO becomes "win_loss_ratio".
    /// </summary>
    private static string NameOf(LBType type) => type.ToString().ToLowerInvariant();
}
