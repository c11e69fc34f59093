using System.Text.Json.Nodes;
using Game.Backend;

namespace Game.Tests.Account;

/// <summary>A player who speaks to the server himself, past the game's own client and all that the game checks.</summary>
/// <param name="Secret">Of his machine.</param>
internal sealed record Stranger(OwnServer Server, string Id, string Token, string Secret = "")
{
    private readonly string writer = Guid.NewGuid().ToString("N");
    private int number;

    /// <summary>Whoever plays in the game, with his own token.</summary>
    public static Stranger WhoPlays(OwnServer server) => new(server, GWUser.GetNimboPlayerId(), GWManager.instance.nimbo_user_token);

    /// <param name="path">Such as "wallet/update".</param>
    public (int Status, JsonNode Reply) Ask(string method, string path, string? body = "{}") =>
        Server.Ask(method, "v2/play/1/" + path, body, ("Authorization", Token), ("writer", writer), ("write-number", $"{++number}"));
}
