/*
 * Sends gift items from one player to others, and passes the fetching of gift requests straight on
 * to GWGiftRequest. A send checks each receiver, posts the items and the receivers' logins, and
 * turns the reply into one dictionary per gift for the success event.
 */
using System.Text.Json.Nodes;
using Hub = Game.Backend.Events.Gifts;

namespace Game.Backend.Gifts;

public static class Manager
{
    private static readonly Endpoint Send = Endpoint.Post("gifts/{0}/{1}/send", Hub.OnSendGiftsFailed);

    public static void FetchGiftRequests(GWUser user, int start, int limit, SortOrder ordering = SortOrder.SORT_ASC, string? TAG = null) =>
        GWGiftRequest.FetchGiftRequests(user, start, limit, ordering, TAG);

    public static void SendGifts(GWUser sender, List<GWGiftItem>? items, IReadOnlyList<GWUser>? users, string? TAG = null)
    {
        // No list at all passes as an empty one here, but stays null further down for the "to"
        // field.
        foreach (var receiver in users ?? [])
        {
            ModuleRequest.Need(receiver.mode, "SendGiftsRequest: receiver user mode should not be empty");
            ModuleRequest.Need(receiver.id, "SendGiftsRequest: receiver user id should not be empty");
        }
        Send.Ask(TAG, sender).AddIfGiven("items", Sent(items)).AddIfGiven("to", users == null ? null : ModuleRequest.LoginsOf(users)).Execute(data =>
            Hub.OnSendGiftsSuccess.Raise(sender, [.. data.Need("gifts").Elements().Select(Read)], data!["extra_info"]?.AsObject(), TAG));
    }

    /// <summary>
    /// Null stays null while an empty list becomes an empty array, so that AddIfGiven can tell the
    /// two apart.
    /// </summary>
    internal static JsonArray? Sent(List<GWGiftItem>? items) => items == null ? null : [.. items.Select(static item => item.ToDictionary())];

    private static Dictionary<string, object?> Read(JsonNode gift) => new()
    {
        ["txn_id"] = gift.NeedTextOrNull("id"),
        ["item"] = GWGiftItem.Read(gift.Need("extra")),
        ["receiver"] = UserReader.Person(gift.Need("receiver")),
    };
}
