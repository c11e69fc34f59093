/*
 * Keeps only the hash of each token: Begin stores it and hands out the token itself, and PlayerOf
 * and End hash the Authorization header in the same way to find the row again.
 */
namespace Server.Accounts;

/// <summary>The tokens that a login gives out.</summary>
internal static class Sessions
{
    /// <summary>Enough for all the machines of one player; each start of the game takes one.</summary>
    private const int MostPerPlayer = 20;

    /// <summary>
    /// Needs call.Player to be set. Numbers count up per player from 1; after number 21 is
    /// inserted, 21 - 20 = 1, so number 1 goes and 2 to 21 stay.
    /// </summary>
    public static string Begin(Call call)
    {
        var token = Secrets.NewToken();
        call.Db.Execute(
            """
            insert into sessions select @hash, @Player, coalesce(max(number), 0) + 1 from sessions
                where player = @Player;
            delete from sessions where player = @Player
                and number <= (select max(number) from sessions where player = @Player) - @MostPerPlayer
            """,
            new { hash = Secrets.Hash(token), call.Player, MostPerPlayer });
        return token;
    }

    public static string PlayerOf(Call call)
    {
        var (player, isBanned) = call.Db.QuerySingleOrDefault<(string?, bool)>(
            "select id, banned from sessions join players on id = player where token_hash = @hash",
            new { hash = HashOfToken(call) });
        // An unknown token yields the default row, null and false, and so ends in NoToken.
        return isBanned ? throw Refusal.Banned() : player ?? throw Refusal.NoToken();
    }

    public static JsonNode? End(Call call)
    {
        call.Db.Execute("delete from sessions where token_hash = @hash", new { hash = HashOfToken(call) });
        return Clubs.SignOut(call);
    }

    private static string HashOfToken(Call call) => Secrets.Hash(call.Header("Authorization"));
}
