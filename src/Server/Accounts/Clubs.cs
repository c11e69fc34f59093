using Microsoft.AspNetCore.Identity;

namespace Server.Accounts;

/// <summary>Club accounts: a name and a password by which a player finds his profile from any machine.</summary>
internal static class Clubs
{
    public static readonly Module Module = new("clubs",
        """
        create table club_accounts (
            id text primary key, name text not null, plain_name text not null unique, password_hash text not null,
            tries integer not null default 0, last_try bigint not null default 0);
        create table club_tokens (token_hash text primary key, account text not null references club_accounts on delete cascade)
        """)
    {
        // Hashing a password is slow on purpose, so it is done between two transactions, where nobody else waits for it.
        Routes = [new("POST", Route.Game + "club/create", Access.Player, Create), new("POST", Route.Game + "club/sign-in", Access.Player, SignIn)],
    };

    public const int MostTries = 5;
    public const int SecondsLocked = 300;

    private const int LeastName = 3;
    private const int LongestName = 20;
    private const int LeastPassword = 8;

    private static readonly PasswordHasher<string> Hasher = new();

    /// <summary>The request brings a token of that account.</summary>
    public static bool IsSignedInTo(Call call, string? account) => call.Db.ExecuteScalar<bool>(
        "select count(*) from club_tokens where token_hash = @hash and account = @account", new { hash = Secrets.Hash(call.Header("account-token")), account });

    /// <summary>A player has one account for good, and an account one player: a second link would strand the first.</summary>
    public static void Link(Call call, string account)
    {
        if (Players.AccountOf(call) is var linked && linked == account)
            return;
        if (linked != null || !IsSignedInTo(call, account) || Players.OfAccount(call, account) != null)
            throw Refusal.NotYours();
        call.Db.Execute("update players set account = @account where id = @Player", new { account, call.Player });
    }

    private static async Task<JsonNode?> Create(Call call)
    {
        var (name, password) = await call.InTransaction(() => NameAndPassword(call));
        if (name.Length is < LeastName or > LongestName || !name.All(static letter => char.IsLetterOrDigit(letter) || letter is ' ' or '_' or '-' or '.'))
            throw new Refusal(400, 4000010, "ERR_BAD_NAME", $"A name has {LeastName} to {LongestName} letters or digits.");
        if (password.Length < LeastPassword)
            throw new Refusal(400, 4000011, "ERR_BAD_PASSWORD", $"A password has at least {LeastPassword} characters.");
        var (id, hash) = (Secrets.NewId(), Hasher.HashPassword(name, password));
        return await call.InTransaction(() =>
            call.Db.Execute(
                "insert into club_accounts (id, name, plain_name, password_hash) values (@id, @name, @plain, @hash) on conflict do nothing",
                new { id, name, plain = name.ToLowerInvariant(), hash }) == 1
            ? Admit(call, id, name)
            : throw new Refusal(409, 4000012, "ERR_NAME_TAKEN", "Somebody has this name already."));
    }

    private static async Task<JsonNode?> SignIn(Call call)
    {
        var (id, name, hash) = await call.InTransaction(() => CountTry(call));
        if (Hasher.VerifyHashedPassword(name, hash, NameAndPassword(call).Password) == PasswordVerificationResult.Failed)
            throw WrongPassword();
        return await call.InTransaction(() =>
            call.Db.Execute("update club_accounts set tries = 0 where id = @id", new { id }) == 1 ? Admit(call, id, name) : throw WrongPassword());
    }

    // Counted before the password is looked at, so that many tries at once get no further than one after the other.
    private static (string Id, string Name, string Hash) CountTry(Call call)
    {
        var (id, name, hash, tries, lastTry) = call.Db.QuerySingleOrDefault<(string?, string, string, int, long)>(
            "select id, name, password_hash, tries, last_try from club_accounts where plain_name = @plain",
            new { plain = NameAndPassword(call).Name.ToLowerInvariant() });
        if (id == null)
            throw WrongPassword();
        tries = call.Now - lastTry >= SecondsLocked ? 1 : tries + 1;
        if (tries > MostTries)
            throw new Refusal(429, 4290000, "ERR_TOO_MANY_TRIES", "Too many wrong passwords. Try again in a few minutes.");
        call.Db.Execute("update club_accounts set tries = @tries, last_try = @Now where id = @id", new { tries, call.Now, id });
        return (id, name, hash);
    }

    private static JsonObject Admit(Call call, string account, string name)
    {
        // A second person at this machine: the profile that plays here is taken, so he gets his own.
        if (Players.OfAccount(call, account) == null && Players.AccountOf(call) != null)
            Players.Create(call, device: null, account);
        var token = Secrets.NewToken();
        call.Db.Execute("insert into club_tokens values (@hash, @account)", new { hash = Secrets.Hash(token), account });
        return new() { ["user_id"] = account, ["name"] = name, ["token"] = token };
    }

    private static (string Name, string Password) NameAndPassword(Call call) => (call.Json["name"].Text("The name").Trim(), call.Json["password"].Text("The password"));

    private static Refusal WrongPassword() => new(403, 4000013, "ERR_WRONG_PASSWORD", "The name or the password is wrong.");
}
