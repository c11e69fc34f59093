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
        """,
        """
        alter table club_accounts drop column tries;
        alter table club_accounts drop column last_try;
        alter table club_tokens add column number bigint not null default 0;
        create table club_tries (
            account text not null references club_accounts on delete cascade, address text not null, tries integer not null, last_try bigint not null,
            primary key (account, address))
        """,
        "alter table club_accounts add column maker text",
        // The addresses in it were kept in plain.
        "delete from club_tries")
    {
        // Hashing a password is slow on purpose, so it is done between two transactions, where nobody else waits for it.
        Routes =
        [
            new("POST", Route.Game + "club/create", Access.Player, Create),
            new("POST", Route.Game + "club/sign-in", Access.Player, SignIn),
            Route.Post(Route.Game + "club/sign-out", SignOut),
        ],
    };

    public const int MostTries = 5;
    public const int SecondsLocked = 300;

    private const int MostTokens = 20;
    private const int LeastName = 3;
    private const int LongestName = 20;
    private const int LeastPassword = 8;

    private static readonly PasswordHasher<string> Hasher = new();

    /// <summary>Of nobody's password: a name that doesn't exist takes as long as one that does.</summary>
    private static readonly Lazy<string> HashOfNobody = new(static () => Hasher.HashPassword("", Secrets.NewToken()));

    /// <summary>The request brings a token of that account.</summary>
    public static bool IsSignedInTo(Call call, string? account) => call.Db.ExecuteScalar<bool>(
        "select count(*) from club_tokens where token_hash = @hash and account = @account",
        new { hash = Secrets.Hash(call.Header("account-token")), account });

    /// <summary>
    /// A player has one account for good, and an account one player: a second link would strand the first.
    /// </summary>
    public static void Link(Call call, string account)
    {
        if (Players.AccountOf(call) is var linked && linked == account)
            return;
        if (linked != null || !IsSignedInTo(call, account) || Players.OfAccount(call, account) != null)
            throw Refusal.NotYours();
        call.Db.Execute("update players set account = @account where id = @Player", new { account, call.Player });
        Profiles.Profile.TakeNameOf(call, account);
    }

    /// <summary>
    /// With the caller go the account that he plays for, and one that he has made and nobody plays for.
    /// </summary>
    public static void DeleteAccounts(Call call) => call.Db.Execute(
        """
        delete from club_accounts where id = (select account from players where id = @Player)
            or (maker = @Player and not exists (select 1 from players where account = club_accounts.id))
        """,
        new { call.Player });

    private static async Task<JsonNode?> Create(Call call)
    {
        var (name, password) = await call.InTransaction(() => NameAndPassword(call));
        if (name.Length is < LeastName or > LongestName
            || !name.All(static letter => char.IsLetterOrDigit(letter) || letter is ' ' or '_' or '-' or '.'))
            throw new Refusal(
                400, 4000010, "ERR_BAD_NAME", $"A name has {LeastName} to {LongestName} letters or digits.");
        if (password.Length < LeastPassword)
            throw new Refusal(400, 4000011, "ERR_BAD_PASSWORD", $"A password has at least {LeastPassword} characters.");
        call.AdmitNewcomer();
        var (id, hash) = (Secrets.NewId(), Hasher.HashPassword(name, password));
        return await call.InTransaction(() =>
            call.Db.Execute(
                "insert into club_accounts (id, name, plain_name, password_hash, maker) "
                + "values (@id, @name, @plain, @hash, @Player) on conflict do nothing",
                new { id, name, plain = name.ToLowerInvariant(), hash, call.Player }) == 1
            ? Admit(call, id, name)
            : throw new Refusal(409, 4000012, "ERR_NAME_TAKEN", "Somebody has this name already."));
    }

    private static async Task<JsonNode?> SignIn(Call call)
    {
        var (id, name, hash) = await call.InTransaction(() => CountTry(call));
        var password = NameAndPassword(call).Password;
        var verdict = Hasher.VerifyHashedPassword(name, hash ?? HashOfNobody.Value, password);
        if (verdict == PasswordVerificationResult.Failed || hash == null)
            throw WrongPassword();
        return await call.InTransaction(() =>
            call.Db.Execute(
                "delete from club_tries where account = @id and address = @Address", new { id, call.Address }) == 1
                ? Admit(call, id, name)
                : throw WrongPassword());
    }

    /// <summary>Ends the token of this machine. The player who plays here goes on.</summary>
    public static JsonNode? SignOut(Call call)
    {
        call.Db.Execute(
            "delete from club_tokens where token_hash = @hash",
            new { hash = Secrets.Hash(call.Header("account-token")) });
        return null;
    }

    // Counted before the password is looked at, so that many tries at once get no further than one after the other. Each
    // address is counted by itself: whoever guesses can't lock the member out.
    private static (string Id, string Name, string? Hash) CountTry(Call call)
    {
        var (id, name, hash) = call.Db.QuerySingleOrDefault<(string?, string, string)>(
            "select id, name, password_hash from club_accounts where plain_name = @plain",
            new { plain = NameAndPassword(call).Name.ToLowerInvariant() });
        if (id == null)
            return ("", "", null);
        call.Db.Execute(
            "delete from club_tries where last_try <= @Now - @SecondsLocked or last_try > @Now",
            new { call.Now, SecondsLocked });
        var tries = call.Db.ExecuteScalar<int>(
            "select tries from club_tries where account = @id and address = @Address", new { id, call.Address }) + 1;
        if (tries > MostTries)
            throw new Refusal(
                429, 4290000, "ERR_TOO_MANY_TRIES", "Too many wrong passwords. Try again in a few minutes.");
        call.Db.Execute(
            "insert into club_tries values (@id, @Address, @tries, @Now) "
            + "on conflict (account, address) do update set tries = @tries, last_try = @Now",
            new { id, call.Address, tries, call.Now });
        return (id, name, hash);
    }

    private static JsonObject Admit(Call call, string account, string name)
    {
        // A second person at this machine: the profile that plays here is taken, so he gets his own.
        if (Players.OfAccount(call, account) == null && Players.AccountOf(call) != null)
            Players.Create(call, device: null, account);
        var token = Secrets.NewToken();
        call.Db.Execute(
            """
            insert into club_tokens select @hash, @account, coalesce(max(number), 0) + 1 from club_tokens
                where account = @account;
            delete from club_tokens where account = @account
                and number <= (select max(number) from club_tokens where account = @account) - @MostTokens
            """,
            new { hash = Secrets.Hash(token), account, MostTokens });
        return new() { ["user_id"] = account, ["name"] = name, ["token"] = token };
    }

    private static (string Name, string Password) NameAndPassword(Call call) =>
        (call.Json["name"].Text("The name").Trim(), call.Json["password"].Text("The password"));

    private static Refusal WrongPassword() =>
        new(403, 4000013, "ERR_WRONG_PASSWORD", "The name or the password is wrong.");
}
