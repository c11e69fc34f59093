using System.Text.Json.Nodes;

namespace Game.Backend;

/// <summary>One change to what the server keeps of the player.</summary>
/// <param name="Target">Fills the path of its kind: an item, a version, a league.</param>
/// <param name="ItemId">The game's own id of the item that it changes.</param>
public sealed record Write(WriteKind Kind, JsonObject Body, string? Tag, string Target = "", int ItemId = 0)
{
    /// <summary>Its writer has heard of a failure, and needn't with every further try.</summary>
    internal bool HasFailed { get; set; }

    /// <summary>By an earlier start of the game, which couldn't send it.</summary>
    internal bool IsLeftOver { get; private init; }

    /// <summary>When it was made, in seconds by this machine's clock.</summary>
    internal long At { get; set; }

    /// <summary>The same by the server's clock, and never earlier than that of the write before it. Older games didn't keep it.</summary>
    internal long? Made { get; set; }

    internal static Write FromJson(JsonNode stored) => new(
        WriteKind.Named(stored.Need("kind").Text()),
        stored.Need("body").DeepClone().AsObject(),
        Tag: null,
        stored.Need("target").Text(),
        (int)stored.Need("item").Whole())
    {
        At = stored["at"]?.Whole() ?? 0,
        Made = stored["made"]?.Whole(),
        IsLeftOver = true,
    };

    /// <summary>Without the tag: whoever waited for it is gone when the write is read again.</summary>
    internal JsonObject ToJson() => new() { ["kind"] = Kind.Name, ["target"] = Target, ["item"] = ItemId, ["body"] = Body.DeepClone(), ["at"] = At, ["made"] = Made };
}
