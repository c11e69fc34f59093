using System.Globalization;
using Wire;

namespace Server.Accounts;

/// <summary>
/// The ways in. A guest is known by his machine's secret, a member by the token of his club account; an id alone opens
/// nothing.
/// </summary>
internal static class Players
{
    public static readonly Module Module = new("players",
        """
        create table players (
            id text primary key, device text unique, device_secret_hash text, account text unique,
            joined bigint not null, banned integer not null default 0);
        create table sessions (token_hash text primary key, player text not null references players on delete cascade, number bigint not null);
        create index sessions_of_player on sessions (player)
        """,
        // A game that was open during the host's update signs in again, and so tells its version.
        "delete from sessions")
    {
        Routes =
        [
            Route.Post(Route.Game + "profile/register", Register, Access.Credentials),
            Route.Get(Route.Game + "profile/login", Login, Access.Credentials),
            Route.Get(Route.Game + "profile/find/{mode}/{id}", static call => new JsonObject
            {
                ["user_id"] = FindOwn(call, call.Part("mode"), call.Part("id")),
            }, Access.Credentials),
            Route.Put(Route.Game + "profile/delete", Delete),

            // A guest asks it before he trusts a server with his secret.
            Route.Get(Route.Admin + "knows/{device}/{question}", ProveToKnow, Access.Public) with { IsBare = true },
            Route.Get(Route.V1 + "profile/{mode}/{id}/logout", Sessions.End),
        ],
    };

    private const string Guest = "guest";
    private const string Member = "fb";

    /// <summary>Makes a player with all that a new one gets. The call is his from here on.</summary>
    public static void Create(Call call, string? device, string? account)
    {
        call.AdmitNewcomer();
        call.Player = Secrets.NewId();
        call.Db.Execute(
            "insert into players (id, device, device_secret_hash, account, joined) "
            + "values (@Player, @device, @hash, @account, @Now)",
            new { call.Player, device, hash = device == null ? null : HashOfDeviceSecret(call), account, call.Now });
        if (account != null)
            Profiles.Profile.TakeNameOf(call, account);
        foreach (var module in Modules.All)
            module.Welcome?.Invoke(call);
    }

    public static string? OfAccount(Call call, string account) =>
        call.Db.ExecuteScalar<string?>("select id from players where account = @account", new { account });

    public static string? AccountOf(Call call) =>
        call.Db.ExecuteScalar<string?>("select account from players where id = @Player", new { call.Player });

    /// <summary>That way of signing in leads to the player who calls.</summary>
    public static bool IsCaller(Call call, string mode, string id) => mode is Guest or Member
        && call.Db.ExecuteScalar<string?>(
            $"select {(mode == Guest ? "device" : "account")} from players where id = @Player",
            new { call.Player }) == id;

    private static JsonObject Register(Call call)
    {
        var (mode, id) = (call.Json["mode"].Text("The mode"), Input.Name(call.Json["device"].Text("The device")));
        if (FindOwn(call, mode, id) is { } known)
            throw new Refusal(200, 1100010, "ERR_USER_EXISTS", "This player is registered already.", known);
        Create(call, mode == Guest ? id : null, mode == Member ? id : null);
        if (call.Json["attributes"] is { } attributes)
            Profiles.Profile.Update(call, "", attributes.Object("The attributes"));
        return new() { ["id"] = call.Player, ["token"] = Sessions.Begin(call) };
    }

    private static JsonObject Login(Call call)
    {
        var (player, secretHash, account, isBanned) = call.Db.QuerySingleOrDefault<(string?, string?, string?, bool)>(
            "select id, device_secret_hash, account, banned from players where id = @id",
            new { id = call.Header("user") });
        call.Player = player ?? throw new Refusal(200, 1100001, "ERR_NO_PROFILE", "There is no such player.");
        if (secretHash != HashOfDeviceSecret(call) && !Clubs.IsSignedInTo(call, account))
            throw Refusal.NotYours();
        if (call.IsShared && VersionOf(call) is var version && version != GameVersion.Current)
            throw version < GameVersion.Current ? Refusal.TooOld() : Refusal.TooNew();
        return isBanned ? throw Refusal.Banned() : new() { ["token"] = Sessions.Begin(call) };
    }

    // The first games didn't tell.
    private static int VersionOf(Call call) =>
        int.TryParse(call.Header(GameVersion.Header), NumberStyles.None, CultureInfo.InvariantCulture, out var version)
            ? version
            : 0;

    /// <summary>
    /// The player of the caller's own machine or club account, if there is one. Anybody else's is refused.
    /// </summary>
    private static string? FindOwn(Call call, string mode, string id)
    {
        if (mode == Member)
            return Clubs.IsSignedInTo(call, id) ? OfAccount(call, id) : throw Refusal.NotYours();
        if (mode != Guest)
            throw Refusal.Malformed($"The mode is \"{Guest}\" or \"{Member}\".");
        var (player, secretHash) = call.Db.QuerySingleOrDefault<(string?, string?)>(
            "select id, device_secret_hash from players where device = @id", new { id });
        var isOwn = call.Header("device-secret").Length >= Secrets.LeastLength
            && (player == null || secretHash == HashOfDeviceSecret(call));
        return isOwn ? player : throw Refusal.NotYours();
    }

    private static JsonNode? ProveToKnow(Call call) => call.Db.ExecuteScalar<string?>(
        "select device_secret_hash from players where device = @device", new { device = call.Part("device") }) is { } hash
        ? Secrets.Prove(hash, call.Part("question"))
        : "";

    // Every other table lets go of him by itself.
    private static JsonNode? Delete(Call call)
    {
        foreach (var module in Modules.All)
            module.Farewell?.Invoke(call);
        Clubs.DeleteAccounts(call);
        call.Db.Execute("delete from players where id = @Player", new { call.Player });
        return null;
    }

    private static string HashOfDeviceSecret(Call call) => Secrets.Hash(call.Header("device-secret"));
}
