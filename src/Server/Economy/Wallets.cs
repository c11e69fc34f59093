/*
 * Keeps one row for each player and currency, and changes it through Change, whether for a route,
 * a gift or a pack. The rows are opened at 0 when a player is welcomed, and later bookings update
 * them but don't create any. A request may name several currencies; if one of them is refused, the
 * changes before it are taken back too.
 */
namespace Server.Economy;

/// <summary>A player's five balances. None goes below 0, and none above what the game can count.</summary>
internal static class Wallets
{
    /// <summary>
    /// These names are stored in the table and are keys in the replies, so changing one would lose
    /// touch with the rows already written.
    /// </summary>
    public const string Coins = "GRIND";
    public const string Gems = "PREMIUM";
    public const string SocialPoints = "SOCIALPOINTS";
    public const string PlayOffTokens = "PLAYOFFTOKEN";
    public const string TournamentTickets = "TOURNAMENTTICKETS";

    public static readonly Module Module = new("wallets",
        """
        create table balances (
            player text not null references players on delete cascade, currency text not null,
            amount bigint not null check (amount >= 0), primary key (player, currency))
        """)
    {
        Routes =
            [Route.Get(Route.Game + "wallet/get", static call => new JsonObject { ["wallet_data"] = Balances(call) })],
        Writes =
        [
            new("wallet", "PUT", Route.Game + "wallet/update", Update, Tell),
            new("wallet debit", "PUT", Route.Game + "wallet/debit", Spend, Tell),
        ],
        Welcome = Open,
        Describe = static (call, profile) => profile["wallet"] = Balances(call),
    };

    public static JsonObject Balances(Call call) =>
        call.Db.Query<(string, long)>(
            "select currency, amount from balances where player = @Player", new { call.Player }).ToObject();

    /// <param name="change">Below 0 for what is spent.</param>
    public static void Change(Call call, string currency, long change)
    {
        // A missing row means an unknown currency. It is refused, not opened, so a misspelt name
        // can't start a balance.
        var held = call.Db.ExecuteScalar<long?>(
            "select amount from balances where player = @Player and currency = @currency",
            new { call.Player, currency })
            ?? throw Refusal.NotFound("currency");
        if (held + change < 0)
            throw Refusal.NotEnough(currency);
        // Above the cap the rest is lost without an error: 2147483000 + 1000 is stored as
        // 2147483647.
        call.Db.Execute(
            "update balances set amount = @amount where player = @Player and currency = @currency",
            new { amount = Math.Min(held + change, int.MaxValue), call.Player, currency });
    }

    private static void Open(Call call)
    {
        // A plain insert: a second run for the same player would break the primary key.
        foreach (var currency in (string[])[Coins, Gems, SocialPoints, PlayOffTokens, TournamentTickets])
            call.Db.Execute("insert into balances values (@Player, @currency, 0)", new { call.Player, currency });
    }

    private static JsonObject Tell(Call call, string target, JsonObject changes) =>
        new() { ["wallet"] = Balances(call) };

    private static void Update(Call call, string target, JsonObject changes)
    {
        // Changes may have either sign here, while Spend takes amounts of at least 0 and negates
        // them.
        foreach (var (currency, change) in changes)
            Change(call, currency, change.Whole("A change"));
    }

    private static void Spend(Call call, string target, JsonObject amounts)
    {
        // {"GRIND": 30} becomes a change of -30. Without the check a negative amount would add to
        // the balance.
        foreach (var (currency, amount) in amounts)
            Change(
                call, currency, amount.Whole("An amount") is >= 0 and var spent
                    ? -spent
                    : throw Refusal.Malformed("An amount is at least 0."));
    }
}
