namespace Server.Core;

internal enum Access
{
    /// <summary>Needs a token, and acts on that token's player.</summary>
    Player,

    /// <summary>A way in: the route itself checks the secret of a machine or of a club account.</summary>
    Credentials,

    /// <summary>Tells nothing of any player; it answers also during maintenance.</summary>
    Public,

    /// <summary>Only for the game in whose process the server runs.</summary>
    Owner,
}

/// <param name="Run">Returns the payload, or throws a <see cref="Refusal"/>.</param>
internal sealed record Route(string Method, string Path, Access Access, Func<Call, Task<JsonNode?>> Run)
{
    /// <summary>What paths begin with. Replies under <see cref="V1"/> come in the older envelope.</summary>
    public const string Game = "/v2/play/{app}/";
    public const string Admin = "/v2/play/nimbo-admin/";
    public const string V1 = "/v1/app/{app}/";

    /// <summary>Replies come in the older envelope.</summary>
    public bool IsV1 { get; init; } = Path.StartsWith(V1, StringComparison.Ordinal);

    /// <summary>The payload is sent without an envelope.</summary>
    public bool IsBare { get; init; }

    /// <summary>A server that is hosted for others doesn't have it.</summary>
    public bool IsOnlyForOwner { get; init; } = Access == Access.Owner;

    public static Route Get(string path, Func<Call, JsonNode?> handle, Access access = Access.Player) =>
        InOneTransaction("GET", path, handle, access);

    public static Route Post(string path, Func<Call, JsonNode?> handle, Access access = Access.Player) =>
        InOneTransaction("POST", path, handle, access);

    public static Route Put(string path, Func<Call, JsonNode?> handle, Access access = Access.Player) =>
        InOneTransaction("PUT", path, handle, access);

    public static Route InOneTransaction(
        string method, string path, Func<Call, JsonNode?> handle, Access access = Access.Player) =>
        new(method, path, access, call => call.InTransaction(() => handle(call)));
}
