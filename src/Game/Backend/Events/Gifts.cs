using System.Text.Json.Nodes;
using Game.Backend.Gifts;

namespace Game.Backend.Events;

/// <summary>The object before the tag is whatever else the server had to say.</summary>
public static class Gifts
{
    public static readonly Signal<List<GWGiftRequest>, string?> OnListGiftsSuccess = new();
    public static readonly Signal<GWException, string?> OnListGiftsFailed = new();
    public static readonly Signal<GWGiftRequest, JsonObject?, string?> OnNewGiftRequestSuccess = new();
    public static readonly Signal<GWException, string?> OnNewGiftRequestFailed = new();

    /// <summary>The request that was answered, whether it was accepted, and what was given.</summary>
    public static readonly Signal<GWGiftRequest, bool, List<GWGiftItem>?, JsonObject?, string?> OnGiftReplySuccess = new();
    public static readonly Signal<GWException, string?> OnGiftReplyFailed = new();

    /// <summary>One entry a gift: its "txn_id", "item" and "receiver".</summary>
    public static readonly Signal<GWUser, List<Dictionary<string, object?>>, JsonObject?, string?> OnSendGiftsSuccess = new();
    public static readonly Signal<GWException, string?> OnSendGiftsFailed = new();
}
